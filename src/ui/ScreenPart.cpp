#include "ui/ScreenPart.h"
#include "core/Callback.h"
#include "ui/Screen.h"
#include <algorithm>

void ScreenPart_Show(ScreenName name) {
    const LayerStack stack = UIManager_GetCurLayerStack();
    if (std::ranges::find(stack, name.text, &ShownLayer::UIName) == stack.end()) return UIManager_Show(name);
    if (UIManager_IsLoaded(name)) guarded(screenCode(name.text)->show);
}
