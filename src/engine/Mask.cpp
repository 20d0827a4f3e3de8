/*
 * Builds a picture whose texture is drawn by a function: first the content over the whole area,
 * then the mask, which only weakens what is there. Picture and sprite are measured in the units of
 * the layout, the texture in pixels, two for each unit. The function holds its own references to
 * both source pictures.
 */
#include "engine/Painter.h"
#include "engine/Sprite.h"
#include "engine/Texture.h"
#include <cmath>

// Returns a sprite that shows the picture cut to the shape of the mask: each pixel is multiplied by the
// mask's alpha, and nothing is drawn outside the mask.
std::shared_ptr<Sprite> maskedSprite(std::string_view picture, double scale, std::string_view mask,
                                     double maskScale, bool centred) {
    PicturePtr content = Pictures_Get(picture), shape = Pictures_Get(mask);
    Size size{content->size.width * scale, content->size.height * scale};
    auto sprite = Sprite::create();
    // Without a mask the picture is shown uncut, but still in the scaled size.
    if (shape->missing) {
        sprite->setPicture(content);
        sprite->setSize(size);
        return sprite;
    }
    auto cut = std::make_shared<Picture>();
    cut->name = content->name;
    cut->size = size;
    cut->trimmedRect = {0, 0, size.width, size.height};
    cut->uv = {0, 0, 1, 1};
    cut->missing = content->missing;
    constexpr double density = 2;
    auto texture = std::make_shared<Texture>();
    texture->width = std::max(1, static_cast<int>(std::ceil(size.width * density)));
    texture->height = std::max(1, static_cast<int>(std::ceil(size.height * density)));
    Rect whole{0, 0, double(texture->width), double(texture->height)};
    double factor = maskScale * density;
    Rect place{0, 0, shape->size.width * factor, shape->size.height * factor};
    if (centred) {
        place.x = (whole.width - place.width) / 2;
        place.y = (whole.height - place.height) / 2;
    }
    // The mask can weaken only pixels that it covers, so the content is clipped to this area
    // beforehand.
    Rect trimmed{place.x + shape->trimmedRect.x * factor, place.y + shape->trimmedRect.y * factor,
                 shape->trimmedRect.width * factor, shape->trimmedRect.height * factor};
    texture->render = [=](Painter& painter) {
        painter.pushClip(trimmed);
        painter.drawPicture(*content, whole);
        // The mask's own colors count for nothing: each pixel becomes what was there times the
        // mask's alpha, so 0.5 halves it.
        painter.look.source = BlendFactor::Zero;
        painter.look.destination = BlendFactor::SourceAlpha;
        painter.drawPicture(*shape, place);
        painter.popClip();
    };
    cut->texture = texture;
    sprite->setPicture(cut);
    return sprite;
}
