/*
 * Gives the backend tests a real server in a temporary folder, and players who reach it over HTTP.
 * A Player builds requests, Pending sends one and runs the main thread's posted work until the
 * reply is there, and Answer pairs the raw reply with its parsed body. BackendTest owns the
 * folder, the server and the test's clock, which stands still until a test moves it.
 */
#pragma once
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <filesystem>
#include <optional>
#include <string>
#include <thread>

#include "backend/backend.h"
#include "engine/core/data/document.h"
#include "engine/core/run/main_thread.h"
#include "engine/outside/http.h"

struct Answer {
  HttpReply Reply;
  Document Body;

  int Status() const { return Reply.Status; }
  // The result may point into Body, so keep a copy of it when the Answer is a temporary.
  const Document& operator[](std::string_view member) const { return Body[member]; }
  std::vector<int> Errors() const {
    std::vector<int> errors;
    for (const Document& code : Body["errors"].Items()) errors.push_back(code.AsInt());
    return errors;
  }
};

// Waits for the reply to a request that was sent with it.
class Pending {
 public:
  explicit Pending(HttpRequest request) {
    // The callback shares ownership of _reply, so a reply that comes after this object is gone
    // still has a place to go.
    HttpClient().Send(std::move(request), [reply = _reply](HttpReply received) { *reply = std::move(received); });
  }
  bool IsAnswered() const {
    MainThread::RunPosted();
    return _reply->has_value();
  }
  // Has no time limit: a request that never ends hangs the test. A failed one does end the wait,
  // with status 0, and a body that isn't JSON becomes an empty Document.
  Answer Wait() const {
    while (!IsAnswered()) std::this_thread::sleep_for(std::chrono::microseconds(100));
    return {**_reply, Document::TryParse((*_reply)->Body).value_or(Document())};
  }

 private:
  std::shared_ptr<std::optional<HttpReply>> _reply = std::make_shared<std::optional<HttpReply>>();
};

// A device that talks to a server as the game does.
struct Player {
  // Copied when the player is made. Tests go on using it after Restart, which relies on the same
  // data folder getting the same port again.
  std::string Address;
  std::string Device;
  std::string Token = {}, UserID = {};
  int64_t GameID = 0;

  HttpRequest Request(const std::string& path) const {
    HttpRequest request{.Url = Address + "/hollowmere/api" + path, .Headers = {{"device-id", Device}}};
    if (!Token.empty()) request.Headers["Authorization"] = "Bearer " + Token;
    return request;
  }
  Answer Get(const std::string& path) const { return Pending(Request(path)).Wait(); }
  Answer Post(const std::string& path, const std::string& body) const {
    HttpRequest request = Request(path);
    request.Headers["Content-Type"] = "application/json";
    request.Body = body;
    return Pending(std::move(request)).Wait();
  }
  Answer Save(int64_t sequence, const std::string& body, const std::string& history = "") const {
    HttpRequest request = Request("/user");
    if (!history.empty()) request.Headers["save-history"] = history;
    request.Headers.insert({{"is-diff", "n"}, {"new-save", "y"}, {"save-seq", std::to_string(sequence)}});
    request.Body = body;
    return Pending(std::move(request)).Wait();
  }

  Answer LogIn(const std::string& account, int type = 6) {
    Answer answer =
        Post("/loginNative", R"({"userId":")" + account + R"(","storeUserId":"x","socialType":)" +
                                 std::to_string(type) + R"(,"access_token":null,"name":null,"email":null})");
    // The token has to be set before the Get below, whose request carries it.
    Token = answer["access_token"].AsText();
    UserID = answer["userAccount"]["user_id"].AsText();
    GameID = Get("/user")["userGame"]["id"].AsInt64();
    return answer;
  }
};

class BackendTest : public testing::Test {
 protected:
  // Ten days after the events of tests/backend/authored began.
  static DateTime Start() { return DateTime(2026, 1, 11, 12, 0, 0, DateTimeKind::Utc); }

  BackendTest() { Restart(); }
  ~BackendTest() override {
    // The server goes first, as its data lies in the folder.
    Server.reset();
    std::filesystem::remove_all(Folder);
  }

  void Restart() {
    Server.reset();
    Server.emplace(Backend::Options{.DataFolder = Folder + "/data",
                                    .ContentFolder = Folder + "/content",
                                    .AuthoredFolder = "tests/backend/authored"});
    // The new server knows nothing of the test's time, which may have been advanced.
    Server->SetClock(Now);
  }
  void Advance(double seconds) {
    Now = Now.AddSeconds(seconds);
    Server->SetClock(Now);
  }
  Player NewPlayer(const std::string& name) {
    Player player{.Address = Server->Address(), .Device = "device of " + name};
    player.LogIn("account of " + name);
    return player;
  }

  const std::string Folder = [] {
    // mkdtemp writes the final name over the X's, so it needs a buffer that it may change.
    std::string name = testing::TempDir() + "backend-XXXXXX";
    return std::string(mkdtemp(name.data()));
  }();
  DateTime Now = Start();
  std::optional<Backend> Server;
};
