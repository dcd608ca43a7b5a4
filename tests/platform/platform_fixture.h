/*
 * Gives each platform test a fresh data folder, a local server, a client connected to it and a
 * clock that moves only when told. Calls put their answers into Replies, and Settle runs
 * background work and posted callbacks until there is none left. The usual order is to call,
 * settle and then look, which One, LogIn, Load and Save do in one step. Device, data folder and
 * clock are global state, so tests in one process must not run at the same time.
 */
#pragma once
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <filesystem>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "backend/backend.h"
#include "engine/core/log/log.h"
#include "engine/core/run/main_thread.h"
#include "engine/core/run/pending_work.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "platform/platform_server.h"

// Lets frames go by until no request, file or answer is under way any more.
inline void Settle() {
  // A callback may start new work, so the count is looked at again after each pass that ran
  // something.
  do {
    while (PendingWork::Count() > 0) std::this_thread::sleep_for(std::chrono::microseconds(50));
  } while (MainThread::RunPosted());
}

// Collects what a call answers: GetUser(replies.Callback()).
template <class Reply>
struct Replies : std::vector<Reply> {
  ::Callback<Reply> Callback() {
    // Holds a pointer to this object, which must therefore stay where it is until the answer has
    // come.
    return [this](Reply reply) { this->push_back(std::move(reply)); };
  }
  // The one there is, when all has settled.
  Reply One() {
    Settle();
    // A missing answer fails the test but does not end it; the caller goes on with an empty reply.
    EXPECT_EQ(this->size(), 1u);
    return this->empty() ? Reply() : this->back();
  }
};

// A device with a data folder of its own, and the server that it plays against.
class PlatformTest : public testing::Test {
 protected:
  PlatformTest() {
    setenv("XDG_CONFIG_HOME", (Folder + "/configuration").c_str(), 1);
    Files::SetDataFolder(Folder + "/data");
    Device::Current().Network = NetworkReachability::ReachableViaLocalAreaNetwork;
    Device::Current().Platform = "Android";
    SetTime(Now);
    // The server comes after the folders and the clock are set, and before StartGame, which asks
    // it for its address.
    Server.emplace(Backend::Options{.DataFolder = Folder + "/server", .ContentFolder = Folder + "/content"});
    StartGame();
  }
  ~PlatformTest() override {
    // The client goes first, while its server still exists, and the folder goes last, when neither
    // uses it.
    Client.reset();
    Server.reset();
    DateTime::SetUtcNow(std::nullopt);
    std::filesystem::remove_all(Folder);
  }

  // As after a restart of the program.
  void StartGame(HttpTimeouts timeouts = {}) {
    Client.reset();
    // Server and data folder stay, so the new client knows just what the old one left on the disk.
    Client.emplace(Server->Address(), Settings, timeouts);
  }

  void SetTime(DateTime now) {
    Now = now;
    DateTime::SetUtcNow(Now);
  }
  // Moves the clock without sleeping; a negative number sets it back.
  void Wait(double seconds) { SetTime(Now.AddSeconds(seconds)); }
  void SetConnected(bool isConnected) {
    Device::Current().Network =
        isConnected ? NetworkReachability::ReachableViaLocalAreaNetwork : NetworkReachability::NotReachable;
  }

  // Logs a guest in and loads the game.
  UserData LogIn(const std::string& account = "guest") {
    Replies<LoginData> login;
    Client->Login("device", {.userId = account, .storeUserId = "device"}, login.Callback());
    const std::string token = login.One().access_token;
    // Offline the token comes back empty. The last one is kept, so that protected calls remain
    // possible.
    if (!token.empty()) Token = token;
    Client->AccessToken = Token;
    return Load();
  }
  UserData Load() {
    Replies<UserData> user;
    Client->GetUser(user.Callback());
    return user.One();
  }
  UserData Save(UserGame& game, const std::string& json) {
    Replies<UserData> saved;
    Client->SaveUser(game, json, saved.Callback());
    return saved.One();
  }

  std::vector<std::string> Arrived() const {  // "POST /hollowmere/api/hc/spend"
    std::vector<std::string> requests;
    for (const Backend::Request& request : Server->Requests()) requests.push_back(request.Method + " " + request.Path);
    return requests;
  }

  const std::string Folder = [] {
    // mkdtemp overwrites the six X in place, so it needs a string that can be changed.
    std::string name = testing::TempDir() + "platform-XXXXXX";
    return std::string(mkdtemp(name.data()));
  }();
  // Each has 32 hexadecimal digits, that is 16 bytes, as AES-128 requires for key and vector.
  const PlatformServerSettings Settings = {.CacheKey = "000102030405060708090a0b0c0d0e0f",
                                           .CacheVector = "f0f1f2f3f4f5f6f7f8f9fafbfcfdfeff"};
  DateTime Now = DateTime(2026, 1, 11, 12, 0, 0, DateTimeKind::Utc);
  std::optional<Backend> Server;
  std::optional<PlatformServer> Client;
  std::string Token;
};
