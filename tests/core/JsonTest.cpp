#include "core/Json.h"
#include <gtest/gtest.h>

TEST(Json, KeepsTheOrderOfKeysAndTheDigitsOfNumbers) {
    auto json = parseJson(R"({"z": 1, "a": 9223372036854775807, "f": 0.1, "t": "体"})");
    ASSERT_TRUE(json);
    EXPECT_EQ(writeJson(*json), R"({"z":1,"a":9223372036854775807,"f":0.1,"t":"体"})");
    EXPECT_EQ(jsonNumberText((*json)["a"]), "9223372036854775807");
    EXPECT_EQ(jsonNumberText((*json)["f"]), "0.1");
    EXPECT_EQ(jsonNumberText((*json)["t"]), "体");
    EXPECT_FALSE(jsonNumberText(*json));
    EXPECT_NO_THROW(writeJson(Json("\xFF")));
}

TEST(Json, ABadTextReturnsNothingAndNamesThePlace) {
    std::string error;
    EXPECT_FALSE(parseJson("{\n\"a\": }", &error));
    EXPECT_TRUE(error.starts_with("parse error at line 2, column 6")) << error;
    for (const std::string& text : {std::string(), std::string("{\"a\":1} x"), std::string("\"\xFF\""),
                                    std::string("[1e999]"), std::string(1000000, '[')})
        EXPECT_FALSE(parseJson(text)) << text.substr(0, 20);
    EXPECT_TRUE(parseJson(R"(["\"[[[[", "]"])"));
}

TEST(Json, MembersAreReturnedAsUnparsedText) {
    using Members = std::vector<std::pair<std::string, std::string_view>>;
    const struct {
        const char* text;
        Members members;
    } cases[] = {
        {R"({"a":{"x":[1,{"y":"}"}]},"b":"\",{","c":3})",
         {{"a", R"({"x":[1,{"y":"}"}]})"}, {"b", R"("\",{")"}, {"c", "3"}}},
        {"{}", {}},
        {"", {}},
        {R"({"a":{"b":1)", {{"a", R"({"b":1)"}}}, // a value that is cut short; parsing it fails later
        {R"({"a")", {}},
        {R"({"a":"\)", {{"a", R"("\)"}}},
    };
    for (const auto& it : cases) EXPECT_EQ(jsonMembers(it.text), it.members) << it.text;
}
