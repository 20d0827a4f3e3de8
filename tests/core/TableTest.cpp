#include "core/Table.h"
#include "core/List.h"
#include <cmath>
#include <gtest/gtest.h>

TEST(Table, IsReadAsItWasWritten) {
    const Value hero = Value::Map{{"hp", 300}, {"name", "晴\"灯\\"}};
    const std::pair<Value, std::string> cases[] = {
        {Value(), "nil"},
        {-0.5, "-0.5"},
        {Value::List(), "{}"},
        {Value::List{5, "}, \n", true, -HUGE_VAL}, R"({[1]=5,[2]="}, \n",[3]=true,[4]=-math.huge})"},
        {Value::Map{{"7", 1}, {"object", std::make_shared<int>()}, {"way", "x"}}, R"({[7]=1,way="x"})"},
        {Value::Map{{"a", hero}, {"b", Value::List{1, hero, Value::List{hero}}}},
         R"({a={hp=300,name="晴\"灯\\"},b={[1]=1,[3]={}}}_.b[2]=_.a _.b[3][1]=_.a)"},
    };
    for (const auto& [value, text] : cases) {
        EXPECT_EQ(serialize(value), text);
        EXPECT_EQ(serialize(unserialize(text)), text);
    }
    for (const Value& broken : {Value(""), Value(5), Value("{"), Value("{a=}"), Value("{a=1"),
                                Value("{[1=2}"), Value("{a=1}_.b="), Value("{a=\"x}"), Value("{a=1 b=2}")})
        EXPECT_EQ(serialize(unserialize(broken)), "{}") << broken.toText();
}

TEST(Table, MergingReplacesAndAddsFields) {
    const Value own = Value::Map{{"a", 1}, {"b", Value::List{1, 2}}}, list = Value::List{1, 2, 3};
    EXPECT_EQ(merge2(own, Value::Map{{"a", 2}, {"c", 3}}).toText(), "{a = 2, b = {1, 2}, c = 3}");
    EXPECT_EQ(merge2(list, Value::List{9}).toText(), "{9, 2, 3}");
    EXPECT_EQ(copyShallow(own).toText(), "{a = 1, b = {}}");
    EXPECT_EQ(getn2(list), 3U);
    EXPECT_FALSE(getn2(Value()));
}

TEST(List, GrowsAtItsEndsAndInBetween) {
    List list;
    for (const char* value : {"a", "b", "c"}) list.Insert(value);
    list.Insert("d", 1);
    list.Insert("beyond", 5);
    EXPECT_EQ(list.Count(), 4);
    list.Delete("c");
    EXPECT_EQ(list.Tail(), Value("b"));
    list.pushleft("e");
    EXPECT_EQ(list.first(), -1);
    std::string all;
    while (list.Count() > 0) all += list.popleft().text();
    EXPECT_EQ(all, "eadb");
    EXPECT_THROW(list.popright(), std::out_of_range);
}
