/*
 * Sends requests through HttpClient to small servers inside the test process, then checks both
 * what arrived and what came back. Replies are handed over by the main thread's posted work, so a
 * test has to keep running it: Until does so up to a time limit, and Fetch does the whole round
 * for one request. Sent collects replies in a list, which makes a missing or a second answer
 * visible. A server's function maps the request text to the bytes to send and a flag that ends the
 * connection afterwards; an empty Answer leaves the client waiting.
 */
#include "engine/outside/http.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <thread>

#include "engine/core/run/main_thread.h"
#include "engine/core/run/pending_work.h"
#include "tests/outside/socket_server.h"

using namespace std::chrono_literals;

namespace {

// Lets frames go by until the condition holds.
template <class Condition>
bool Until(const Condition& condition) {
  // The limit turns an answer that never comes into a failed check instead of a test that hangs.
  // Posted work runs before the condition is asked, so a reply that is ready counts at once.
  for (const auto end = std::chrono::steady_clock::now() + 20s; std::chrono::steady_clock::now() < end;) {
    MainThread::RunPosted();
    if (condition()) return true;
    std::this_thread::sleep_for(1ms);
  }
  return false;
}

struct Sent {
  std::vector<HttpReply> replies;
  // The callback keeps a pointer to this object, so a Sent must stay in place and outlive the
  // requests it was given to.
  Callback<HttpReply> Done() {
    return [this](HttpReply reply) { replies.push_back(std::move(reply)); };
  }
};

HttpReply Fetch(HttpRequest request, HttpTimeouts timeouts = {}) {
  Sent sent;
  // The client is a temporary and gone after this line, so a request has to finish without the
  // object that sent it.
  HttpClient(timeouts).Send(std::move(request), sent.Done());
  EXPECT_TRUE(sent.replies.empty()) << "answered inside the call";
  EXPECT_TRUE(Until([&] { return !sent.replies.empty(); }));
  // Gives a wrong second answer a little time to show up before the count is checked.
  std::this_thread::sleep_for(5ms);
  MainThread::RunPosted();
  EXPECT_EQ(sent.replies.size(), 1u);
  // Using at() makes a missing reply throw instead of reading past the end of the list.
  return sent.replies.at(0);
}

std::string FirstLine(const std::string& request) { return request.substr(0, request.find('\r')); }

TEST(Http, SendsWhatItIsGivenAndKeepsTheConnection) {
  // Six bytes, with a null byte first and a line break last: a body handled as a C string or as
  // lines of text would lose some of them.
  const std::string bytes("\0\xFF{}\r\n", 6);
  SocketServer server([&](const std::string&) { return SocketServer::Answer{SocketServer::Ok(bytes)}; });

  const HttpReply got = Fetch({.Url = server.Address() + "/a?b=c", .Headers = {{"device-id", "d"}}});
  EXPECT_TRUE(got.IsSuccess());
  EXPECT_EQ(got.Body, bytes);
  EXPECT_TRUE(got.WasSent);

  Fetch({.Url = server.Address() + "/p", .Headers = {{"Content-Type", "application/json"}}, .Body = bytes});
  // An empty body is still a body and makes a POST. Only a request without one, like the first, is
  // a GET.
  Fetch({.Url = server.Address() + "/empty", .Body = ""});

  const auto requests = server.Requests();
  ASSERT_EQ(requests.size(), 3u);
  EXPECT_EQ(FirstLine(requests[0]), "GET /a?b=c HTTP/1.1");
  EXPECT_NE(requests[0].find("\r\ndevice-id: d\r\n"), std::string::npos);
  EXPECT_EQ(FirstLine(requests[1]), "POST /p HTTP/1.1");
  EXPECT_NE(requests[1].find("\r\nContent-Type: application/json\r\n"), std::string::npos);
  EXPECT_TRUE(requests[1].ends_with("\r\n\r\n" + bytes));
  EXPECT_EQ(FirstLine(requests[2]), "POST /empty HTTP/1.1");
  // Three calls of Fetch mean three clients, yet one connection, so kept connections belong to no
  // single client.
  EXPECT_EQ(server.Connections(), 1);
}

TEST(Http, EveryFailureAnswersOnce) {
  SocketServer server([](const std::string& request) -> SocketServer::Answer {
    if (Has(request, "/hangs")) return {};
    if (Has(request, "/cut")) return {"HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf", true};
    if (Has(request, "/halts")) return {"HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"};
    if (Has(request, "/error")) return {"HTTP/1.1 503 Busy\r\nContent-Length: 4\r\n\r\nwait"};
    if (Has(request, "/garbage")) return {"\x01\x02 what?\r\n\r\n", true};
    // Reached by /silent: the connection ends without a single byte of reply.
    return {"", true};
  });
  std::string closed;
  {
    // The server lives just for this statement. Its port is closed afterwards, so connecting to
    // the address is refused.
    closed = SocketServer([](const std::string&) { return SocketServer::Answer{}; }).Address();
  }

  // WasSent tells whether the server may have acted on the request. It is false where no
  // connection came about, and true once the request went out, even if the reply was missing, cut
  // short or unreadable. The pair /cut and /halts both deliver 4 of 100 bytes; the first then
  // closes, while the second stays open and ends by the body timeout.
  struct {
    std::string url;
    int32_t status;
    std::string body;
    bool wasSent;
    HttpTimeouts timeouts = {};  // short only where they are what ends it: a busy machine takes its time
  } const cases[] = {
      {closed + "/refused", 0, "", false},
      {"http://nowhere.invalid/", 0, "", false, {.Reply = 1s}},
      {"file:///etc/passwd", 0, "", false},
      {"not an address", 0, "", false},
      {"", 0, "", false},
      {server.Address() + "/silent", 0, "", true},
      {server.Address() + "/hangs", 0, "", true, {.Reply = 1s}},
      {server.Address() + "/cut", 0, "", true},
      {server.Address() + "/halts", 0, "", true, {.Body = 100ms}},
      {server.Address() + "/garbage", 0, "", true},
      {server.Address() + "/error", 503, "wait", true},
  };
  for (const bool isPost : {false, true})
    for (const auto& expected : cases) {
      HttpRequest request = {.Url = expected.url};
      if (isPost) request.Body = "{}";
      const HttpReply reply = Fetch(request, expected.timeouts);
      EXPECT_EQ(reply.Status, expected.status) << expected.url;
      EXPECT_EQ(reply.Body, expected.body) << expected.url;
      EXPECT_EQ(reply.WasSent, expected.wasSent) << expected.url;
      // An error text and a status exclude each other: the 503 arrives with its body and no error,
      // though it is no success either.
      EXPECT_EQ(reply.Error.empty(), expected.status != 0) << expected.url;
      EXPECT_FALSE(reply.IsSuccess());
    }
  // A failed request must also give up its place in the count, or whoever waits for zero would
  // wait for good.
  EXPECT_EQ(PendingWork::Count(), 0);
}

TEST(Http, ALargeBodyMayTakeLongerThanTheReplyAndTellsItsProgress) {
  SocketServer server([](const std::string& request) -> SocketServer::Answer {
    // Promises 4 bytes and sends 2, so the progress stops at 2 / 4 = 0.5 until the body timeout
    // ends the request.
    if (Has(request, "/head")) return {"HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nab"};
    return {};
  });
  HttpClient client({.Reply = 1s, .Body = 1500ms});
  Sent sent;
  const auto start = std::chrono::steady_clock::now();
  const HttpProgress progress = client.Send({.Url = server.Address() + "/head"}, sent.Done());
  EXPECT_TRUE(Until([&] { return *progress > 0.f; }));
  EXPECT_EQ(*progress, 0.5f);
  EXPECT_TRUE(Until([&] { return !sent.replies.empty(); }));
  // The answer comes later than the reply limit of 1 s, so that limit no longer counts once the
  // head has arrived. The bound of 1200 ms leaves room below the 1500 ms for the body.
  EXPECT_GT(std::chrono::steady_clock::now() - start, 1200ms);
}

TEST(Http, AbortAnswersAllOfThisClientAsFailed) {
  SocketServer server([](const std::string& request) -> SocketServer::Answer {
    // Keeps the requests under way long enough for Abort to meet them.
    if (Has(request, "/slow")) std::this_thread::sleep_for(200ms);
    return {SocketServer::Ok("done")};
  });
  HttpClient client, other;
  Sent aborted, kept;
  client.Send({.Url = server.Address() + "/slow"}, aborted.Done());
  client.Send({.Url = server.Address() + "/slow", .Body = "{}"}, aborted.Done());
  other.Send({.Url = server.Address() + "/slow"}, kept.Done());
  // Ends the two requests above, but neither the one of the other client nor the one this client
  // sends next.
  client.Abort();
  client.Send({.Url = server.Address() + "/next"}, kept.Done());

  EXPECT_TRUE(Until([&] { return aborted.replies.size() == 2; }));
  // Kept replies may or may not be in by now, as the aborted ones need not wait for the server. If
  // one is, it has to be a success.
  EXPECT_TRUE(kept.replies.empty() || kept.replies[0].IsSuccess());
  for (const HttpReply& reply : aborted.replies) EXPECT_EQ(reply.Status, 0);
  EXPECT_TRUE(Until([&] { return kept.replies.size() == 2; }));
  for (const HttpReply& reply : kept.replies) EXPECT_EQ(reply.Body, "done");
}

TEST(Http, PostsToAHostArriveInOrderAndHoldUpNobodyElse) {
  // Atomic because the server's function reads it on another thread.
  std::atomic<bool> isReleased = false;
  // The space after /0 limits the wait to the first post; the other 19 pass as soon as they
  // arrive.
  SocketServer server([&](const std::string& request) {
    while (Has(request, "POST /0 ") && !isReleased) std::this_thread::sleep_for(1ms);
    return SocketServer::Answer{SocketServer::Ok("")};
  });
  HttpClient client;
  Sent posts, own, others;
  std::vector<std::string> expected;
  for (int i = 0; i < 20; ++i) {
    // Odd numbers go through one client and even ones through a new client each, so the order must
    // hold for the host and not just within a client.
    const std::string path = "/" + std::to_string(i);
    expected.push_back("POST " + path + " HTTP/1.1");
    (i % 2 ? client : HttpClient()).Send({.Url = server.Address() + path, .Body = "{}"}, posts.Done());
  }
  client.Send({.Url = server.Address() + "/own"}, own.Done());
  // A GET of another client and a post to another host have nothing to wait for. Both must be
  // answered while the first post is still held.
  HttpClient().Send({.Url = server.Address() + "/other"}, others.Done());
  SocketServer otherServer([](const std::string&) { return SocketServer::Answer{SocketServer::Ok("")}; });
  HttpClient().Send({.Url = otherServer.Address(), .Body = "{}"}, others.Done());
  ASSERT_TRUE(Until([&] { return others.replies.size() == 2; }));
  EXPECT_TRUE(posts.replies.empty());
  EXPECT_TRUE(own.replies.empty()) << "it would miss what its client has just changed";

  isReleased = true;
  ASSERT_TRUE(Until([&] { return posts.replies.size() == expected.size() && own.replies.size() == 1; }));
  std::vector<std::string> arrived;
  // GET requests are left out, since their place among the posts is not fixed.
  for (const std::string& request : server.Requests())
    if (FirstLine(request).starts_with("POST")) arrived.push_back(FirstLine(request));
  EXPECT_EQ(arrived, expected);
}

TEST(Http, APostIsNotRepeatedWhenAKeptConnectionBreaks) {
  SocketServer server([](const std::string& request) -> SocketServer::Answer {
    if (Has(request, "/breaks")) return {"", true};
    return {SocketServer::Ok("")};
  });
  // Opens the connection that the next request finds still in use.
  Fetch({.Url = server.Address() + "/first"});
  const HttpReply reply = Fetch({.Url = server.Address() + "/breaks", .Body = "{\"cost\":-50}"});
  EXPECT_EQ(reply.Status, 0);
  EXPECT_TRUE(reply.WasSent);
  // One request each for /first and /breaks. A repeated post would make it three, and the cost
  // might be charged twice.
  EXPECT_EQ(server.Requests().size(), 2u);
}

TEST(Http, APostIsNotLostOnAKeptConnectionThatHasEnded) {
  // The flag closes the connection after each reply, so the second and third post come upon a kept
  // connection that is already over. Three requests for three posts show that none was lost or
  // doubled.
  SocketServer server([](const std::string&) { return SocketServer::Answer{SocketServer::Ok(""), true}; });
  for (int i = 0; i < 3; ++i) EXPECT_EQ(Fetch({.Url = server.Address(), .Body = "{}"}).Error, "") << i;
  EXPECT_EQ(server.Requests().size(), 3u);
}

TEST(Http, OnlyAGetFollowsARedirectAndItsTokenStaysBehind) {
  // Listens on a port of its own, which makes it a different host for the token.
  SocketServer target([](const std::string&) { return SocketServer::Answer{SocketServer::Ok("moved")}; });
  SocketServer server([&](const std::string&) -> SocketServer::Answer {
    return {"HTTP/1.1 302 Found\r\nContent-Length: 0\r\nLocation: " + target.Address() + "/\r\n\r\n"};
  });
  const std::map<std::string, std::string> headers = {{"Authorization", "Bearer secret"}};
  EXPECT_EQ(Fetch({.Url = server.Address(), .Headers = headers}).Body, "moved");
  EXPECT_EQ(target.Requests().at(0).find("secret"), std::string::npos);
  EXPECT_EQ(Fetch({.Url = server.Address(), .Headers = headers, .Body = "{}"}).Status, 302);
  // Still the one GET from before: the post was not sent on, and its caller got the 302 itself.
  EXPECT_EQ(target.Requests().size(), 1u);
}

TEST(Http, AsksThisMachineWithoutItsProxy) {
  SocketServer server([](const std::string&) { return SocketServer::Answer{SocketServer::Ok("here")}; });
  // A request sent by way of this proxy would not reach the server and its "here".
  setenv("http_proxy", "http://127.0.0.1:1", 1);
  EXPECT_EQ(Fetch({.Url = server.Address()}).Body, "here");
  unsetenv("http_proxy");
}

TEST(Http, RefusesACertificateThatNobodyVouchesFor) {
  const auto folder = std::filesystem::temp_directory_path() / ("certificate-" + std::to_string(getpid()));
  std::filesystem::create_directories(folder);
  const std::string key = folder / "key.pem", certificate = folder / "certificate.pem";
  // The certificate is signed with its own key but carries the right name, localhost, so the
  // missing issuer is what remains to object to.
  ASSERT_EQ(std::system(("openssl req -x509 -newkey rsa:2048 -nodes -days 2 -subj /CN=localhost -keyout '" + key +
                         "' -out '" + certificate + "' 2>/dev/null")
                            .c_str()),
            0);
  std::string port;
  {
    // Borrows a free port and gives it back at the end of the block, for openssl to take. The last
    // colon is searched for because the address has another after its scheme.
    const SocketServer free([](const std::string&) { return SocketServer::Answer{}; });
    port = free.Address().substr(free.Address().rfind(':') + 1);
  }
  const pid_t server = fork();
  if (server == 0) {
    freopen("/dev/null", "w", stdout);
    freopen("/dev/null", "w", stderr);
    execlp("openssl", "openssl", "s_server", "-accept", port.c_str(), "-key", key.c_str(), "-cert", certificate.c_str(),
           "-www", nullptr);
    // Reached only if openssl could not be started. The child must leave here without running the
    // rest of the tests a second time.
    _exit(127);
  }
  HttpReply reply;
  for (int i = 0; i < 100; ++i) {  // until it listens
    reply = Fetch({.Url = "https://localhost:" + port + "/"});
    // An error about connecting means that openssl is still starting. Any other outcome is the one
    // to check.
    if (!Has(reply.Error, "connect")) break;
    std::this_thread::sleep_for(50ms);
  }
  EXPECT_EQ(reply.Status, 0);
  // The connection fails during the handshake, before anything of the request goes out.
  EXPECT_FALSE(reply.WasSent);
  EXPECT_TRUE(Has(reply.Error, "certificate")) << reply.Error;
  kill(server, SIGTERM);
  // Waiting after the signal collects the ended child, which would otherwise stay in the process
  // table.
  waitpid(server, nullptr, 0);
  std::filesystem::remove_all(folder);
}

}  // namespace
