// The nodes of a cell that shows an item or a hero. Layouts name them in their own ways, image_frame, img_fream
// or Image_Frame2: what a node is for is read from its name, whatever its case and the number at its end.
#pragma once
#include "engine/Widgets.h"
#include <string>
#include <string_view>

struct CellParts {
    std::shared_ptr<Image> ground, frame, icon, mark, star, job;
    NodePtr count, name, level; // a Label or a PictureLabel

    static CellParts of(const NodePtr& cell); // what it lacks is null
};

void writeText(const NodePtr& label, std::string_view text); // a Label or a PictureLabel; null is fine
// In one line that ends within the label's parent, or in as many as the label's own area holds: a longer text is
// cut and ends with "…".
void writeToFit(const NodePtr& label, std::string_view text);
void writeCount(const NodePtr& label, int count); // a long one is written smaller, for it can't be cut
// One after the other like the words of a sentence, `middle` in the middle of them all.
void setInRow(double middle, std::initializer_list<NodePtr> parts, double gap = 6);
// Without a picture the image is hidden. Null is fine.
void setOrHide(const std::shared_ptr<Image>& image, const std::string& picture,
               ResType type = ResType::Sheet);
