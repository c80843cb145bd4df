// Records, numbers, files, secrets and requests.

#include "engine/Enum.h"
#include "engine/Numbers.h"
#include "engine/Record.h"

#include <gtest/gtest.h>

#include <array>
#include <clocale>
#include <cmath>
#include <map>

NAMED_ENUM(Season, None = -1, Winter = 10000, Spring, Summer = 5,)

namespace {

struct Shop
{
    std::string name;
    Season season = Season::Winter;
    Vec2 at;

    void Members(auto& record)
    {
        record("name", name);
        record("season", season);
        record("at", at);
    }
};

struct Street
{
    int64_t opened = 0;
    float width = 2.5f;
    double length = 12;
    bool isLit = true;
    std::vector<Shop> shops;
    std::vector<bool> lamps;
    std::array<int, 3> stages{1, 1, 1};
    std::optional<Shop> kiosk;
    std::vector<std::pair<std::string, float>> tolls;

    void Members(auto& record)
    {
        record("opened", opened);
        record("width", width);
        record("length", length);
        record("isLit", isLit);
        record("shops", shops);
        record("lamps", lamps);
        record("stages", stages);
        record("kiosk", kiosk);
        record("tolls", tolls);
    }
};

TEST(Records, AreWrittenInOrderAndReadBack)
{
    Street street;
    street.opened = 9007199254740993;
    street.width = 12.35f;
    street.length = 1e20;
    street.shops = {{"Bäckerei \"Süd\"\n", Season::Summer, {1.5f, -2}}, {}};
    street.lamps = {true, false};
    street.tolls = {{"sled", .1f}, {"bus", 12}};
    std::string text = ToJson(street);
    EXPECT_EQ(text, R"({"opened":9007199254740993,"width":12.35,"length":1e+20,"isLit":true,"shops":[)"
                    R"({"name":"Bäckerei \"Süd\"\n","season":5,"at":{"x":1.5,"y":-2.0}},)"
                    R"({"name":"","season":10000,"at":{"x":0.0,"y":0.0}}],"lamps":[true,false],"stages":[1,1,1],)"
                    R"("kiosk":null,"tolls":{"sled":0.1,"bus":12.0}})");
    std::optional<Street> read = FromJson<Street>(text);
    ASSERT_TRUE(read);
    EXPECT_EQ(ToJson(*read), text);
}

TEST(Records, AreReadFromWhatOthersWrite)
{
    // another order, unknown and missing members, null, numbers as texts and texts as numbers
    std::optional<Street> street = FromJson<Street>(
        "\xEF\xBB\xBF" R"({"new":{"a":[1]},"stages":[2],"shops":null,"length":"3.5","opened":4.0,"kiosk":{"name":17}})");
    ASSERT_TRUE(street);
    EXPECT_EQ(ToJson(*street), R"({"opened":4,"width":2.5,"length":3.5,"isLit":true,"shops":[],"lamps":[],"stages":[2,1,1],)"
                               R"("kiosk":{"name":"17","season":10000,"at":{"x":0.0,"y":0.0}},"tolls":{}})");

    auto texts = FromJson<std::map<std::string, std::string>>(R"({"a":"x","b":1.5,"c":true,"d":{"e":[1,"f"]}})");
    EXPECT_EQ(texts, (std::map<std::string, std::string>{{"a", "x"}, {"b", "1.5"}, {"c", "true"}, {"d", R"({"e":[1,"f"]})"}}));
}

TEST(Records, ThatAreDamagedAreNoneOrThrown)
{
    EXPECT_FALSE(FromJson<Street>(""));
    EXPECT_FALSE(FromJson<Street>("null"));
    for (const char* text : {"{", "12", "[1]x", R"({"shops":[{"season":"cold"}]})", R"({"shops":5})", R"({"stages":[3000000000]})",
                             R"({"stages":[1.5]})"}) {
        EXPECT_FALSE(FromJson<Street>(text)) << text;
        EXPECT_ANY_THROW(FromJsonOrThrow<Street>(text)) << text;
    }
}

TEST(Numbers, AreTheSameInEveryLocale)
{
    for (const char* locale : {"C", "de_DE.UTF-8"}) {
        setlocale(LC_ALL, locale);
        EXPECT_EQ(ParseNumber(" 1.5E+20 "), 1.5e20);
        EXPECT_EQ(NumberText(1.5e20, 15), "1.5E+20");
        EXPECT_EQ(ExactText(12.35f), "12.35");
    }
    setlocale(LC_ALL, "C");

    for (const char* text : {"", "abc", "1,5", "1.5x", "nan", "1e999", "+-1"})
        EXPECT_FALSE(ParseNumber(text)) << text;
    EXPECT_FALSE(ParseInteger("1.5"));

    struct { double value; const char *number, *decimal, *exact; } cases[] = {
        {0, "0", "0", "0.0"},
        {12, "12", "12", "12.0"},
        {-2.5, "-2.5", "-2.5", "-2.5"},
        {10.045, "10.045", "10.05", "10.045"},
        {-.001, "-0.001", "0", "-0.001"},
        {99.996, "99.996", "100", "99.996"},
        {100000, "100000", "100000", "100000.0"},
        {123456789, "1.234568E+08", "123456789", "123456789.0"},
        {1e15, "1E+15", "1000000000000000", "1e+15"},
        {INFINITY, "inf", "inf", "inf"},
    };
    for (auto& [value, number, decimal, exact] : cases) {
        EXPECT_EQ(NumberText(value), number);
        EXPECT_EQ(DecimalText(value), decimal);
        EXPECT_EQ(ExactText(value), exact);
    }
}

TEST(Enums, KnowTheirNames)
{
    EXPECT_EQ(NameOf(Season::Spring), "Spring");
    EXPECT_EQ(NameOf(Season(77)), "77");
    EXPECT_EQ(FromName<Season>("None"), Season::None);
    EXPECT_FALSE(FromName<Season>("Wint"));
    EXPECT_EQ(AllOf<Season>(), (std::vector{Season::None, Season::Winter, Season::Spring, Season::Summer}));
}

}
