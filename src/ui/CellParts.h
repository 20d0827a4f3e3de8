// Finds the nodes in a cell that shows an item or a hero, such as its frame, icon and name. Layouts name them
// differently (image_frame, img_fream, Image_Frame2), so the names are looked up in a list, without regard to
// case and trailing digits.
#pragma once
#include "engine/Widgets.h"
#include <string>
#include <string_view>

struct CellParts {
    std::shared_ptr<Image> ground, frame, icon, mark, star, job;
    NodePtr count, name, level; // a Label or a PictureLabel

    static CellParts of(const NodePtr& cell); // parts that the cell lacks are null
};

// Writes on a Label or a PictureLabel. Does nothing if `label` is null.
void writeText(const NodePtr& label, std::string_view text);
// Writes a text on a label. If it is too long, cuts it and ends it with "…". A label with a fixed area has as
// many lines as fit into the area; any other label has one line, which must fit into the label's parent.
void writeToFit(const NodePtr& label, std::string_view text);
void writeCount(const NodePtr& label, int count); // scales the label down if the number is too wide
// Places the nodes side by side, centred on the x coordinate `middle`.
void centerInRow(double middle, std::initializer_list<NodePtr> parts, double gap = 6);
// Sets the image's picture, or hides the image if `picture` is empty. Does nothing if the image is null.
void setOrHide(const std::shared_ptr<Image>& image, const std::string& picture,
               ResType type = ResType::Sheet);
