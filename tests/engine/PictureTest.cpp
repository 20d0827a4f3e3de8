#include "engine/Picture.h"
#include "engine/Theme.h"
#include "engine/Widgets.h"
#include "Written.h"

using PictureTest = Written;

TEST_F(PictureTest, AWordIsAPictureWithoutADrawing) {
    write("theme.json", R"({ "text": { "title": { "size": 30 } } })");
    write("Quest/words.json", R"({ "done": ["已完成", "title"], "broken": ["half"] })");
    EXPECT_TRUE(Pictures_Exists("Quest/done.png"));
    const auto image = Image::create("Quest/done.png");
    EXPECT_EQ(image->size(), measureText("已完成", Theme_Text("title")));
    EXPECT_DOUBLE_EQ(image->size().width, 90);
    EXPECT_FALSE(image->picture()->missing);
    for (const char* name : {"Quest/broken", "Quest/other", "done"}) {
        EXPECT_FALSE(Pictures_Exists(name)) << name;
        EXPECT_TRUE(Pictures_Get(name)->missing) << name;
    }
}
