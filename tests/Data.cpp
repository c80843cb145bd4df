// Records, numbers, files, secrets and requests.

#include "DataFolder.h"
#include "WebServer.h"
#include "engine/Clock.h"
#include "engine/Enum.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Numbers.h"
#include "engine/Random.h"
#include "engine/Record.h"
#include "engine/Secrets.h"

#include <gtest/gtest.h>

#include <array>
#include <chrono>
#include <clocale>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <map>
#include <sys/stat.h>
#include <thread>

namespace {

// Values follow no order: Spring continues with 10001 after Winter, and Summer goes back to 5.
NAMED_ENUM(Season, None = -1, Winter = 10000, Spring, Summer = 5,)

struct Shop
{
    std::string name;
    Season season = Season::Winter;
    Vec2 at;

    // One function serves both directions, as the record passed in either writes or fills the
    // member. The order of the calls is the order in the JSON, and a member without a call is not
    // saved.
    void Members(auto& record)
    {
        record("name", name);
        record("season", season);
        record("at", at);
    }
};

struct Street
{
    // These starting values are what a reader keeps when the JSON lacks a member, so they are part
    // of the saved format.
    int64_t opened = 0;
    float width = 2.5f;
    double length = 12;
    bool isLit = true;
    std::vector<Shop> shops;
    std::vector<bool> lamps;
    std::array<int, 3> stages{1, 1, 1};
    std::optional<Shop> kiosk;
    // Pairs in a vector become a JSON object that keeps their order; a map would put "bus" before
    // "sled".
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
    // This is 2 to the power of 53 plus 1, which a double cannot hold. Passing through one would
    // turn the final 3 into a 2.
    street.opened = 9007199254740993;
    // Has to be written as 12.35; widened to double first, it would show the digits of the float's
    // error.
    street.width = 12.35f;
    street.length = 1e20;
    street.shops = {{"Bäckerei \"Süd\"\n", Season::Summer, {1.5f, -2}}, {}};
    street.lamps = {true, false};
    street.tolls = {{"sled", .1f}, {"bus", 12}};
    std::string text = ToJson(street);
    // Enums are written as numbers, an absent optional as null, and whole floating values keep
    // ".0", which tells them from integers.
    EXPECT_EQ(text, R"({"opened":9007199254740993,"width":12.35,"length":1e+20,"isLit":true,"shops":[)"
                    R"({"name":"Bäckerei \"Süd\"\n","season":5,"at":{"x":1.5,"y":-2.0}},)"
                    R"({"name":"","season":10000,"at":{"x":0.0,"y":0.0}}],"lamps":[true,false],"stages":[1,1,1],)"
                    R"("kiosk":null,"tolls":{"sled":0.1,"bus":12.0}})");
    std::optional<Street> read = FromJson<Street>(text);
    ASSERT_TRUE(read);
    // Writing the result again compares all members at once, including the float and the large
    // integer.
    EXPECT_EQ(ToJson(*read), text);
}

TEST(Records, AreReadFromWhatOthersWrite)
{
    // another order, unknown and missing members, null, numbers as texts and texts as numbers
    std::optional<Street> street = FromJson<Street>(
        "\xEF\xBB\xBF"
        R"({"new":{"a":[1]},"stages":[2],"shops":null,"length":"3.5","opened":4.0,"kiosk":{"name":17}})");
    ASSERT_TRUE(street);
    // A short array fills only its first places: [2] leaves the other two stages at 1. A whole
    // number such as 4.0 is accepted for an integer.
    EXPECT_EQ(ToJson(*street),
        R"({"opened":4,"width":2.5,"length":3.5,"isLit":true,"shops":[],"lamps":[],"stages":[2,1,1],)"
        R"("kiosk":{"name":"17","season":10000,"at":{"x":0.0,"y":0.0}},"tolls":{}})");

    // When the target is text, a nested object is kept as its own JSON, ready for a later reading.
    auto texts = FromJson<std::map<std::string, std::string>>(R"({"a":"x","b":1.5,"c":true,"d":{"e":[1,"f"]}})");
    EXPECT_EQ(texts,
        (std::map<std::string, std::string>{{"a", "x"}, {"b", "1.5"}, {"c", "true"}, {"d", R"({"e":[1,"f"]})"}}));
}

TEST(Records, ThatAreDamagedAreNoneOrThrown)
{
    EXPECT_FALSE(FromJson<Street>(""));
    EXPECT_FALSE(FromJson<Street>("null"));
    // Besides broken syntax these cover an unknown season name, a wrong kind of value, and numbers
    // that do not fit an int: 3000000000 exceeds 2147483647, and 1.5 would lose its fraction.
    for (const char* text : {"{", "12", "[1]x", R"({"shops":[{"season":"cold"}]})", R"({"shops":5})",
             R"({"stages":[3000000000]})", R"({"stages":[1.5]})"}) {
        EXPECT_FALSE(FromJson<Street>(text)) << text;
        EXPECT_ANY_THROW(FromJsonOrThrow<Street>(text)) << text;
    }
}

TEST(Numbers, AreTheSameInEveryLocale)
{
    for (const char* locale : {"C", "de_DE.UTF-8"}) {
        // German writes a decimal comma, which would break both reading and writing if the code
        // followed the locale. Where that locale is not installed, setlocale changes nothing and
        // the round repeats the first.
        setlocale(LC_ALL, locale);
        EXPECT_EQ(ParseNumber(" 1.5E+20 "), 1.5e20);
        EXPECT_EQ(NumberText(1.5e20, 15), "1.5E+20");
        EXPECT_EQ(ExactText(12.35f), "12.35");
    }
    // The locale belongs to the whole process, so it is put back before other tests run.
    setlocale(LC_ALL, "C");

    // Text must be a number from end to end, and finite: 1e999 overflows a double and is refused
    // along with "nan".
    for (const char* text : {"", "abc", "1,5", "1.5x", "nan", "1e999", "+-1"})
        EXPECT_FALSE(ParseNumber(text)) << text;
    EXPECT_FALSE(ParseInteger("1.5"));

    // The three forms differ in what they keep. The first rounds to seven significant digits, so
    // 123456789 becomes 1.234568E+08. The second has at most two decimals and no exponent: 99.996
    // becomes 100, and -.001 becomes 0 without a minus sign. The third keeps the full value.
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
    // A value without a name is shown as its number, so unknown values from a save can still be
    // reported.
    EXPECT_EQ(NameOf(Season(77)), "77");
    EXPECT_EQ(FromName<Season>("None"), Season::None);
    EXPECT_FALSE(FromName<Season>("Wint"));
    // Follows the declaration and not the values, or Summer with 5 would stand before Winter.
    EXPECT_EQ(AllOf<Season>(), (std::vector{Season::None, Season::Winter, Season::Spring, Season::Summer}));
}

class SavedFiles : public testing::Test, protected DataFolder
{
protected:
    // Only points Files at the folder; the first WriteFolder below has to make the directories
    // that it needs.
    SavedFiles() { Files::SetFolder(folder); }
};

TEST_F(SavedFiles, AreWrittenWholeOrNotAtAll)
{
    EXPECT_FALSE(Files::Read("Storage/svr/a.json"));
    EXPECT_TRUE(Files::WriteFolder("Storage/svr", {{"a.json", "one"}, {"b.json", ""}}));
    // Stored files begin with a byte order mark. Read returns it and ReadText strips it, so text
    // that goes to a parser should come from ReadText.
    EXPECT_EQ(Files::Read("Storage/svr/a.json"), "\xEF\xBB\xBFone");
    EXPECT_EQ(Files::ReadText("Storage/svr/a.json"), "one");

    // an interrupted write leaves half a file beside the real one, and does not stop the next write
    std::ofstream(folder + "/Storage/svr/a.json.new") << "tw";
    EXPECT_EQ(Files::ReadText("Storage/svr/a.json"), "one");
    EXPECT_TRUE(Files::Write("Storage/svr/a.json", "two"));
    EXPECT_EQ(Files::ReadText("Storage/svr/a.json"), "two");
    // The new content goes to the .new file first and then takes the place of the old one, so
    // nothing is left beside it.
    EXPECT_FALSE(Files::Exists("Storage/svr/a.json.new"));

    // a write that fails leaves the old file
    std::filesystem::create_directories(folder + "/Storage/svr/a.json.new/full");
    // A directory that is not empty now occupies the name of the .new file, so the content cannot
    // even be prepared.
    Files::Outcome outcome = Files::Write("Storage/svr/a.json", "three");
    EXPECT_FALSE(outcome);
    EXPECT_NE(outcome.fault.find("a.json"), std::string::npos) << outcome.fault;
    EXPECT_EQ(Files::ReadText("Storage/svr/a.json"), "two");
    // The second entry needs a folder that does not exist. The first one could be written, but a
    // folder with only half its files must not remain.
    EXPECT_FALSE(Files::WriteFolder("Storage/svr.new", {{"a.json", "four"}, {"no/such/folder", ""}}));
    EXPECT_FALSE(Files::Exists("Storage/svr.new"));

    EXPECT_TRUE(Files::Move("Storage/svr", "Storage/last"));
    EXPECT_TRUE(Files::Exists("Storage/last/a.json"));
    EXPECT_TRUE(Files::DeleteTree("Storage/last"));
    EXPECT_FALSE(Files::Exists("Storage/last"));
    // Deleting a tree leaves its parent in place.
    EXPECT_TRUE(Files::Exists("Storage"));
}

TEST_F(SavedFiles, StayInTheirFolderWhateverPathIsGiven)
{
    // The file lies beside the folder and its path begins with the folder's own path, so a check
    // that merely compares beginnings would let it through.
    std::ofstream(folder + ".outside") << "mine";
    std::string outside = "../" + std::filesystem::path(folder).filename().string() + ".outside";
    for (const std::string& path :
        {outside, "Patch/../" + outside, folder + ".outside", std::string("."), std::string()}) {
        EXPECT_FALSE(Files::Read(path)) << path;
        EXPECT_FALSE(Files::Write(path, "yours")) << path;
        // The result is not looked at; what counts is that the file and the folder still exist
        // after the loop.
        Files::DeleteTree(path);
    }
    // remove answers true only when there was something to remove, so this both proves that the
    // file survived and tidies up.
    EXPECT_TRUE(std::filesystem::remove(folder + ".outside"));
    EXPECT_TRUE(std::filesystem::exists(folder));
}

TEST(Secrets, AreDecipheredOrThrown)
{
    const char* Key = "0123456789abcdef";
    // A fixed result pins the cipher, its mode and its padding. The round trips below would still
    // pass if both directions changed together, but existing saves would become unreadable.
    EXPECT_EQ(Secrets::Encrypt("12345", Key), "+q868NRRHTMYsQG6UCeNHQ==");
    // Lengths matter here: one text has exactly 16 characters and one has characters of several
    // bytes.
    for (std::string plain : {"", "x", "sixteen letters!", "雪, und noch viel mehr Schnee"})
        EXPECT_EQ(Secrets::Decrypt(Secrets::Encrypt(plain, Key), Key), plain);
    std::string text = Secrets::Encrypt("sixteen letters!", Key);
    EXPECT_ANY_THROW(Secrets::Decrypt(text, "another key here"));
    // Dropping 1 character breaks the base64 groups of four, while dropping 4 keeps them whole but
    // loses 3 bytes of cipher. A brace is not base64 at all, and even a trailing line break is
    // refused.
    for (std::string damaged : {std::string(), text.substr(1), text.substr(4), "{" + text.substr(1), text + "\n"})
        EXPECT_ANY_THROW(Secrets::Decrypt(damaged, Key)) << damaged;
}

TEST(Secrets, SignaturesBelongToAContentAndAKey)
{
    const char* PublicKey = R"(-----BEGIN PUBLIC KEY-----
MCowBQYDK2VwAyEAqfqavAxeRI2wqj9IhM4wAvMhvGwdpLc/hwTkbXKQFRM=
-----END PUBLIC KEY-----)";
    // IsSigned takes the raw bytes, so the base64 text has to be converted first.
    std::string signature =
        Secrets::FromBase64("Fd3uX1ZaN1vG14OzGg1MoYvMyNlKQpJCxOuWBIbNLPsNla1Bg/OLWsmcqkLwlJj486VNQKCIEo8EV42iZUTlUk==");
    EXPECT_TRUE(Secrets::IsSigned("fresh snow", signature, PublicKey));
    // A mismatch answers false and does not throw, unlike deciphering.
    EXPECT_FALSE(Secrets::IsSigned("stale snow", signature, PublicKey));
    EXPECT_FALSE(Secrets::IsSigned("fresh snow", "", PublicKey));
    EXPECT_FALSE(Secrets::IsSigned("fresh snow", signature, ""));
}

TEST(Random, KeepsItsBounds)
{
    Random::Seed(7);
    std::map<int, int> drawn;
    for (int i = 0; i < 3000; i++) {
        // The upper end is left out for integers: -1, 0 and 1 come up about 1000 times each, and
        // 900 leaves room for chance.
        drawn[Random::Range(-1, 2)]++;
        float real = Random::Range(.5f, 1.f);
        // For floats the upper end itself is allowed.
        EXPECT_TRUE(real >= .5f && real <= 1);
    }
    EXPECT_EQ(drawn.size(), 3);
    EXPECT_GT(drawn[-1], 900);
    EXPECT_GT(drawn[1], 900);
    // An empty range gives its lower end.
    EXPECT_EQ(Random::Range(4, 4), 4);
}

TEST(Requests, AreAnsweredOnce)
{
    Clock clock;
    WebServer server([](const std::string& request) -> WebServer::Reply {
        if (request.starts_with("GET /slow"))
            return {};
        if (request.starts_with("GET /missing"))
            return {"404 Not Found", "sorry"};
        return {"200 OK", request.starts_with("GET") ? "hello" : WebServer::BodyOf(request)};
    });
    struct Asker : Owner {} asker;
    auto gone = MakeOwned<Asker>();
    std::map<std::string, std::vector<HttpReply>> replies;
    // The name is captured by value because the parameter is gone when the reply arrives; replies
    // outlives the requests and is captured by reference.
    auto keep = [&](const char* name) { return [&, name](HttpReply reply) { replies[name].push_back(reply); }; };
    // Replies are delivered during Frame, so waiting means running frames. The count is of
    // different names, so a second reply to one name does not end the wait early.
    auto run = [&](size_t answers, int milliseconds) {
        for (int i = 0; i < milliseconds && replies.size() < answers; i++) {
            clock.Frame();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    };

    Http::Post(asker, "", {}, keep("offline"));
    // Even a request that fails at once must not call back from inside Post.
    EXPECT_TRUE(replies.empty());
    clock.Frame();
    EXPECT_EQ(replies["offline"].size(), 1);

    testing::internal::CaptureStderr();
    Http::Post(asker, server.url, {{"name", "Zoë & co=1"}, {"id", "1234567890123456"}, {"last", "end"}}, keep("post"));
    Http::Get(asker, server.url, keep("get"));
    Http::Get(asker, server.url + "missing", keep("missing"));
    Http::Get(asker, "file:///etc/hostname", keep("file"));
    Http::Get(*gone, server.url, keep("gone"));
    // The owner disappears before a frame has run, so its reply must be dropped, not delivered to
    // a dead object.
    gone.reset();
    // Five names: offline, post, get, missing and file. The request of the vanished owner does not
    // count.
    run(5, 3000);
    Http::Get(asker, server.url + "slow", keep("slow"), 1);
    run(6, 3000);
    // 99 names are never reached, so this runs 20 more frames, in which a repeated reply or one
    // for the vanished owner would turn up.
    run(99, 20);
    std::string log = testing::internal::GetCapturedStderr();
    // The 16 digits of the id are masked in the log, while short values stay readable. In the
    // response the encoded name is long enough to be masked too.
    EXPECT_NE(log.find("Post url=" + server.url + " name=Zoë & co=1 id=*** last=end\n"), log.npos) << log;
    EXPECT_NE(log.find("Response=name=***&id=***&last=end\n"), log.npos) << log;

    // The "sorry" sent with the 404 is not passed on, so a caller cannot mistake an error page for
    // content. Status 0 means that no HTTP answer came.
    struct { const char* name; bool succeeded; int status; const char* body; } expected[] = {
        {"offline", false, 0, ""},
        {"post", true, 200, "name=Zo%C3%AB%20%26%20co%3D1&id=1234567890123456&last=end"},
        {"get", true, 200, "hello"},
        {"missing", false, 404, ""},
        {"file", false, 0, ""},
        {"slow", false, 0, ""},
    };
    // Checked before the lookups below, since operator[] would add a missing name.
    EXPECT_EQ(replies.size(), std::size(expected));
    for (auto& [name, succeeded, status, body] : expected) {
        ASSERT_EQ(replies[name].size(), 1) << name;
        HttpReply& reply = replies[name][0];
        EXPECT_EQ(reply.succeeded, succeeded) << name;
        EXPECT_EQ(reply.status, status) << name;
        EXPECT_EQ(reply.body, body) << name;
        // An error text is there exactly when the request failed.
        EXPECT_EQ(reply.error.empty(), succeeded) << name;
    }
}

}
