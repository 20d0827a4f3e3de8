// Shows what a gift contains, in a strip beside the button that takes it and in a message box when the player
// has got it. Also draws the light around gifts that are ready to be taken.
#pragma once
#include "engine/Views.h"
#include "ui/ItemCell.h"
#include "ui/MsgBox.h"
#include <functional>

// Fills the strip with a copy of the cell for each item. The strip can't be scrolled.
void Gift_FillStrip(ListView& strip, const NodePtr& cell, const std::vector<ItemCount>& contents);
// Shows in a message box what the player has got. Calls `closed` after the box has closed.
void Gift_ShowBox(const std::vector<ItemCount>& contents, ItemLook look = ItemLook::Usual,
                  std::function<void()> closed = {});
// Shows in a message box what is in a gift that the player can't take yet, and what he has to do for it.
void Gift_Preview(const std::vector<ItemCount>& contents, const MsgBoxElement& condition);

enum class GiftState { NotReady, Ready, Taken };
// Shows a gift's state in its row of a list. The row has the nodes `button_take`, `text_taken` (layout
// Common/Taken) and the background `image_bg`. A tap on the button calls `take`, but only in the state Ready.
void Gift_SetState(const NodePtr& row, GiftState state, std::function<void()> take);

void Gift_Light(const NodePtr& node); // adds a light that keeps running around the node
