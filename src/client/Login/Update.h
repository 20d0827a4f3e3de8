// The update screen: it shows how far the version check and the download are. NetUpdate fills its record.
#pragma once
#include "core/Files.h"
#include "ui/AccountState.h"

enum UpdateStatus { Update_checkMD5 = 1, Update_download, Update_patch, Update_loadDate };

struct UpdateState {
    // What the server offered.
    int pid = 0;
    int version = 1, nextversion = 1; // before and after the patch
    int compresstype = 1;             // 2: a packed patch, to be unpacked
    int patchfilesize = 0;
    std::string md5, path, patchfilename;

    std::shared_ptr<OutputFile> curpatchfilept; // open while a patch is offered or comes
    int curpatchfilepos = 0;                    // bytes of it that are stored
    int recvFileSize = 0;                       // bytes of this download, for the screen
    int currState = 0;
};
extern RunState<UpdateState> Update;

void Update_SetShowStatus(int status); // checkMD5 connects to the update server
void Update_UpdateProgress(int bytes); // so many more have come
void Update_SetCovered(bool covered);  // by the question whether to download
