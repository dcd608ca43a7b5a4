#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/values/date_time.h"

// The server that the game plays against on one's own machine: accounts and saved games, mail, news,
// counters, coupons and the content folder. It answers from the end of its constructor until its
// destructor, on threads of its own, and can be killed at any moment: what it answered is stored.
//
//   Backend backend({.DataFolder = data, .ContentFolder = "build/content"});
//   PlatformServer server(backend.Address(), settings);
//
// Tests and scripted play have it fail, in the order in which they ask for it:
//
//   backend.Add({.Requests = "POST */api/user", .Times = 1, .Status = 503});
//   backend.Add({.Requests = "*/api/mailbox", .Errors = {4}});
//   backend.Add({.Requests = "*/content/*", .Happens = Backend::Mishap::ReplyCutShort});
class Backend {
 public:
  struct Options {
    std::string DataFolder;           // keeps the accounts and the port; made when it is missing
    std::string ContentFolder;        // holds a folder for each content version; served as /content/VERSION/...
    std::string AuthoredFolder = {};  // settings, events, news, mails ...; empty: backend/content
    std::optional<std::vector<std::string>> Events = {};  // the kinds that the schedule has, if not all
    std::string Key = {};  // with one, only who sends it as "server-key" gets more than pages and pictures
  };
  explicit Backend(const Options& options);  // throws std::runtime_error when the data folder can't be used
  ~Backend();
  Backend(const Backend&) = delete;

  // "http://127.0.0.1:PORT". The port stays the same for a data folder, since a game's cached
  // settings hold it; only when another program has taken it in the meantime is there a new one.
  const std::string& Address() const;

  enum class Mishap {
    None,
    RequestLost,    // the connection ends before the server has done anything
    ReplyLost,      // the server has done it, but nobody hears of it
    ReplyCutShort,  // the connection ends in the middle of the body
    ReplyGarbled    // the body arrives in full length, but it isn't what was sent
  };
  struct Fault {
    std::string Requests = "*";  // which ones: a pattern with * for "GET /hollowmere/api/user"
    int Times = 0;               // how many of them; 0: all until ClearFaults
    double Delay = 0;            // seconds until the reply, by the server's clock; the work is done before
    int Status = 0;              // with any of these three the request is answered, but not carried out
    std::vector<int> Errors = {};
    std::optional<std::string> Body = {};
    Mishap Happens = Mishap::None;
  };
  void Add(Fault fault);  // the oldest fault that fits a request is the one that counts
  void ClearFaults();     // late replies leave at once

  // From the first call on the server's time is what the caller says, and late replies wait for it.
  void SetClock(DateTime now);
  // How many replies do so. Who waits for all replies before a frame (PendingWork) leaves these out:
  // one that is due no longer counts when SetClock returns.
  int LateReplies() const;

  struct Request {
    std::string Method, Path, Body;
    std::vector<std::pair<std::string, std::string>> Headers;
    int Status = 0;  // of the reply; 0 while there is none

    std::string Header(std::string_view name) const;  // in any letter case; empty when it wasn't sent
  };
  std::vector<Request> Requests() const;  // in the order in which they arrived; the newest 8 MB of them
  void ForgetRequests();

 private:
  struct Server;
  std::unique_ptr<Server> _server;
};
