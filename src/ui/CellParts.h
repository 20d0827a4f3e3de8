// Finds the nodes in a cell that shows an item or a hero, such as its frame, icon and name. Layouts name them
// differently (image_frame, img_fream, Image_Frame2), so the names are looked up in a list, without regard to
// case and trailing digits.
#pragma once
#include "engine/Widgets.h"
#include <string>

struct CellParts {
    std::shared_ptr<Image> ground, frame, icon, mark, star, job;
    NodePtr count, name, level; // a Label or a PictureLabel

    static CellParts of(const NodePtr& cell); // parts that the cell lacks are null
};

// Sets the image's picture, or hides the image if `picture` is empty. Does nothing if the image is null.
void setOrHide(const std::shared_ptr<Image>& image, const std::string& picture,
               ResType type = ResType::Sheet);
