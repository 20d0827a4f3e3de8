// The update screen, which shows the progress of the version check and of the download of patches.
// NetUpdate.cpp, which talks to the update server, fills the record `Update`.
#pragma once
#include "core/Files.h"
#include "ui/AccountState.h"

enum UpdateStatus { Update_checkMD5 = 1, Update_download, Update_patch, Update_loadDate };

struct UpdateState {
    // The patch that the update server offers.
    int pid = 0;
    int version = 1, nextversion = 1; // before and after the patch
    int compresstype = 1;             // 2: the patch is packed and must be unpacked; 1: it isn't
    int patchfilesize = 0;
    std::string md5, path, patchfilename;

    // The local file for the patch. Opened when the server offers a patch, closed after its last byte.
    std::shared_ptr<OutputFile> curpatchfilept;
    int curpatchfilepos = 0; // bytes written to that file
    int recvFileSize = 0;    // bytes received, for the progress bar
    int currState = 0;
};
extern RunState<UpdateState> Update;

// Shows the current step of the update (an UpdateStatus). The step Update_checkMD5 also connects to the
// update server.
void Update_SetShowStatus(int status);
void Update_UpdateProgress(int bytes); // adds newly received bytes to the progress
void Update_SetCovered(bool covered);  // hides the title while UpdateBox lies over it
