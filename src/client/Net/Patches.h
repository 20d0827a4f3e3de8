// What was downloaded. It shadows what was installed, as a whole or not at all: a list in the folder names each file with
// its digest. Where something is missing, damaged or too much, the folder is set aside, and the update server brings all
// of it anew.
#pragma once
#include "core/Archive.h"
#include <string>

std::string Patches_Folder(); // with a separator at its end
int Patches_Version(); // locks it; of what was installed, when nothing is there or another game changes it
void Patches_Use(); // from now on: only an accepted version, for a faulty one must not stop the next update

// One game at a time changes the folder; the lock ends with the run.
bool Patches_Lock(); // false while another one has it
bool Patches_Locked();
void Patches_Unlock();

UnpackResult Patches_Apply(const std::string& archive);
