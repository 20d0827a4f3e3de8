#include "client/Login/Update.h"
#include "Samples.h"
#include "ui/StartScene.h"

static void offerPatch() {
    StartScene_ShowLayer("Update");
    Update_SetShowStatus(Update_download);
    Update->patchfilesize = 1'572'864;
    Update_UpdateProgress(1'048'576);
}
static const Sample update("Update", offerPatch), updateBox("UpdateBox", offerPatch);
