// Finds the nodes of a cell that shows an item or a hero. Layouts name them differently (image_frame,
// img_fream, Image_Frame2): the names are looked up in a list, without regard to case and trailing digits.
#pragma once
#include "engine/Widgets.h"
#include <string>
#include <string_view>

struct CellParts {
    std::shared_ptr<Image> ground, frame, icon, mark, star, job;
    NodePtr count, name, level; // a Label or a PictureLabel

    static CellParts of(const NodePtr& cell); // parts that the cell lacks are null
};

void writeText(const NodePtr& label, std::string_view text); // a Label or a PictureLabel; null is fine
// Writes one line that fits into the label's parent, or as many lines as the label's own area holds. Cuts a
// longer text and ends it with "…".
void writeToFit(const NodePtr& label, std::string_view text);
void writeCount(const NodePtr& label, int count); // scales the label down if the number is too wide
// Places the nodes side by side, centred on the x coordinate `middle`.
void setInRow(double middle, std::initializer_list<NodePtr> parts, double gap = 6);
// Hides the image if `picture` is empty. The image may be null.
void setOrHide(const std::shared_ptr<Image>& image, const std::string& picture,
               ResType type = ResType::Sheet);
