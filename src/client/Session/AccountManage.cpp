#include "client/Session/AccountManage.h"
#include "client/Session/UserInfo.h"
#include "engine/Action.h"
#include "ui/Screen.h"

RunState<AccountManageState> AccountManage;

namespace {
struct Widgets {
    std::shared_ptr<TextField> name, password;
    NodePtr nameBack, passwordBack;
};
ScreenLayer<Widgets> layer;

void acceptInput() {
    AccountManage->strLoginName = layer->name->text();
    AccountManage->strPassword = layer->password->text();
    bool complete = true;
    for (const auto& [field, back] :
         {std::pair{layer->name, layer->nameBack}, {layer->password, layer->passwordBack}}) {
        if (!field->text().empty()) continue;
        complete = false;
        constexpr int blinkTag = 1;
        back->run(act::blink(1, 3), blinkTag);
    }
    if (complete) UIManager_Hide("AccountManage");
}

NodePtr AccountManage_Load() {
    return layer.load(
        "Login/AccountManage",
        [](Widgets& ui, const NodePtr& root) {
            ui.name = find<TextField>(root, "text_field_name");
            ui.password = find<TextField>(root, "text_field_password");
            ui.nameBack = find(root, "image_name_bg");
            ui.passwordBack = find(root, "image_password_bg");
            onClick(root, "button_ok", acceptInput);
            if (AccountManage->strLoginName.empty())
                *AccountManage = {g_saveUserInfo.UserName, g_saveUserInfo.Password};
        },
        DimBackdrop);
}

void AccountManage_Show() {
    UIManager_UnLoad("Loading");
    layer->name->setText(AccountManage->strLoginName);
    layer->password->setText(AccountManage->strPassword);
}
} // namespace
extern const ScreenCode Screen_AccountManage{
    .load = AccountManage_Load, .show = AccountManage_Show, .closesOnOutsideTap = true};
