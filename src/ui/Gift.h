// What is in a gift, beside the button that takes it and in the box afterwards; and the light around what waits for the
// player.
#pragma once
#include "engine/Views.h"
#include "ui/ItemCell.h"
#include "ui/MsgBox.h"
#include <functional>

// A copy of the cell for each thing, all in sight.
void Gift_FillStrip(ListView& strip, const NodePtr& cell, const std::vector<ItemCount>& contents);
void Gift_ShowBox(const std::vector<ItemCount>& contents, ItemLook look = ItemLook::Usual,
                  std::function<void()> closed = {});
void Gift_Preview(const std::vector<ItemCount>& contents); // of what isn't the player's yet

// A row with `button_take`, `text_taken` (Common/Taken) and the ground `image_bg`. Only what is ready can be taken.
enum class GiftState { ToCome, Ready, Taken };
void Gift_SetState(const NodePtr& row, GiftState state, std::function<void()> take);

void Gift_Light(const NodePtr& node); // runs around it until the node goes
