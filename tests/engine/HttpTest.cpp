#include "engine/Http.h"
#include "core/HttpServer.h"
#include "core/Text.h"
#include <gtest/gtest.h>

class HttpTest : public testing::Test {
  protected:
    void SetUp() override {
        setenv("no_proxy", "*", 1);
        const int port = server.listen();
        ASSERT_GT(port, 0);
        address = "http://127.0.0.1:" + std::to_string(port) + "/";
        server.onGet = [](const std::string& path, const std::map<std::string, std::string>& query) {
            if (path == "/large") return HttpReply{200, std::string(2'000'000, 'x')};
            if (path == "/throws") throw std::runtime_error("on purpose");
            return HttpReply{path == "/none" ? 404 : 200, query.contains("id") ? query.at("id") : "no id"};
        };
        Http_SetCompletion(
            [this](bool ok, const std::string& tag, const std::string& text, std::size_t bytes) {
                events += tag + (ok ? " ok " : " failed ") + (bytes < 100 ? text : "much") + ";";
            });
    }
    void TearDown() override { Http_SetCompletion(nullptr); }
    // Sends a request. Returns what was reported about it, such as "tag ok text;" or "tag failed text;".
    std::string get(const std::string& url) {
        EXPECT_TRUE(httpRequest("tag", url, "", kHttpGet));
        Http_WaitUntilIdle(5000);
        EXPECT_EQ(events, "") << "nothing is reported outside of the frame's own step";
        Http_Report(1);
        return std::exchange(events, "");
    }
    HttpServer server;
    std::string address, events;
};

TEST_F(HttpTest, GetsATextAndSaysWhenItFails) {
    EXPECT_EQ(get(address + "token.php?id=" + percentEncode("a b&体=%")), "tag ok a b&体=%;");
    EXPECT_EQ(get(address + "none"), "tag failed no id;");
    EXPECT_EQ(get(address + "throws"), "tag failed ;");
    EXPECT_EQ(get(address + "large"), "tag failed ;");
    server.stop();
    EXPECT_EQ(get(address), "tag failed ;");
    EXPECT_EQ(get("file:///etc/hostname"), "tag failed ;");
    EXPECT_FALSE(httpRequest("tag", address, "", kHttpPost));
    EXPECT_EQ(Http_Count(), 0);
}

TEST_F(HttpTest, TimesOutAfterTenSecondsOfFrameTime) {
    httpRequest("slow", address, "", kHttpGet); // nobody polls the server
    Http_Report(1);
    Http_Report(9'900'000);
    EXPECT_EQ(events, "");
    Http_Report(10'000'001);
    EXPECT_EQ(events, "slow failed ;");
}

TEST_F(HttpTest, ACompletionMayStartAnotherRequest) {
    Http_SetCompletion([&](bool ok, const std::string& tag, const std::string&, std::size_t) {
        events += tag + (ok ? " ok;" : " failed;");
        if (tag == "1") httpRequest("2", address, "", kHttpGet);
    });
    httpRequest("1", address, "", kHttpGet);
    for (int frame = 1; frame < 4; ++frame) {
        Http_WaitUntilIdle(5000);
        Http_Report(frame);
    }
    EXPECT_EQ(events, "1 ok;2 ok;");
}
