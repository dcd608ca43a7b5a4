/*
 * Sends requests of the browser's HTTP client to the test server and checks the response for a
 * success, an error status and an address that can't be used, and that Abort silences a request
 * under way. The fixture sets the headers once, before the test body runs.
 */
#include "platform/web_gl_http_client.h"

#include "tests/platform/platform_fixture.h"

namespace {

class WebGLHttpClientTest : public PlatformTest {
 protected:
  WebGLHttpClientTest() {
    _client.Headers = {{"User-Agent", "browser"}};
    _client.CustomHeaders = {{"Authorization", "Bearer secret"}};
  }
  const LogRecorder _log;
  WebGLHttpClient _client;
};

TEST_F(WebGLHttpClientTest, AnswersWithTheBodyWhereThereIsOne) {
  const std::string settings = Server->Address() + "/hollowmere/api/settings";
  const auto get = [&](const std::string& uri) {
    Replies<WebGLHttpClient::Response> replies;
    _client.GetString(uri, replies.Callback());
    return replies.One();
  };
  const auto post = [&](const std::string& uri) {
    Replies<WebGLHttpClient::Response> replies;
    _client.Post(uri, "{}", replies.Callback());
    return replies.One();
  };
  Server->Add({.Times = 1, .Body = "{\"a\":\"ä\"}"});
  const auto text = get(settings);
  EXPECT_EQ(text.StatusCode, 200);
  EXPECT_EQ(text.Data, "{\"a\":\"ä\"}");
  // Characters and not bytes: the ä takes two bytes in UTF-8, so the body has 10 bytes but 9
  // characters.
  EXPECT_EQ(text.ContentLength, 9);
  EXPECT_EQ(Server->Requests().back().Header("User-Agent"), "browser");
  EXPECT_EQ(Server->Requests().back().Header("Authorization"), "Bearer secret");

  // One answer for the GET, which drops the body of a failure, and one for the POST, which keeps
  // it.
  Server->Add({.Times = 2, .Status = 500, .Body = "why"});
  EXPECT_EQ(get(settings).Data, "");
  const auto failed = post(settings);
  EXPECT_EQ(failed.StatusCode, 500);
  EXPECT_EQ(failed.Data, "why");
  EXPECT_FALSE(failed.ReasonPhrase.empty());
  EXPECT_EQ(Server->Requests().back().Header("accept"), "application/json");

  for (const auto& response : {get("nonsense"), post("nonsense")}) {
    EXPECT_TRUE(response.Exception);
    EXPECT_EQ(response.StatusCode, 0);
    EXPECT_EQ(response.ReasonPhrase, "");
  }
  // The recorder is a fixture member, so this covers the log of all requests above.
  EXPECT_FALSE(_log.Contains(LogLevel::Plain, "secret"));
}

TEST_F(WebGLHttpClientTest, AbortedRequestsNeverAnswer) {
  // With nothing under way, this must not disturb the request that follows.
  WebGLHttpClient::Abort();
  _client.GetString(Server->Address(), [](const WebGLHttpClient::Response&) { FAIL(); });
  WebGLHttpClient::Abort();
  // Leaves the aborted request time to answer, which would call FAIL.
  Settle();
  Replies<WebGLHttpClient::Response> replies;
  _client.GetString(Server->Address(), replies.Callback());
  EXPECT_EQ(replies.One().StatusCode, 200);
}

}  // namespace
