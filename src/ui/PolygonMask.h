// Cuts a picture to the shape of a mask.
#pragma once
#include "engine/Sprite.h"

inline std::shared_ptr<Sprite> PolygonMask_Create(std::string_view mask, std::string_view picture,
                                                  double maskScale = 1, double pictureScale = 1,
                                                  bool centred = false) {
    return maskedSprite(picture, pictureScale, mask, maskScale, centred);
}
