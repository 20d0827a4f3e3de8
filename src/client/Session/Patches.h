// The folder of downloaded patches. Its files override the installed ones. A list in the folder names each
// file with its digest: if a file is missing, damaged or not on the list, the whole folder is moved aside,
// and the update server sends all patches again.
#pragma once
#include "core/Archive.h"
#include <string>

std::string Patches_Folder(); // with a separator at its end
// Locks the patch folder and returns the version of its files. Returns the installed version if the folder is
// empty or another running game has locked it.
int Patches_Version();
// Puts the patches before the installed files in the search paths. Call it only after the update server has
// accepted the version, so that a faulty patch can't break the download of the next one.
void Patches_Use();

// The lock of the patch folder: only the running game that holds it may change the folder. It is released at
// the latest when that game ends.
bool Patches_Lock(); // tries to get the lock; false while another game holds it
bool Patches_Locked();
void Patches_Unlock();

// Unpacks a downloaded patch into the folder. The caller, NetUpdate.cpp, has already checked its digest.
UnpackResult Patches_Apply(const std::string& archive);
