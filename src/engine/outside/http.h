#pragma once
#include <atomic>
#include <chrono>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/run/callback.h"

// Requests to other machines. Each gets exactly one reply, on the main thread, in a later frame:
//
//   _http.Send({.Url = address}, {*this, [this](HttpReply reply) { if (reply.IsSuccess()) Show(reply.Body); }});
//   _http.Send({.Url = address, .Headers = {{"Content-Type", "application/json"}}, .Body = json}, nullptr);
//
// All clients share their connections, which are kept open, sixteen to a host at most. A POST waits for
// the reply to the one before it, whoever sent that, so that the host sees changes in the order in which
// they were made. A client's own GETs and POSTs to a host go out in order, too; those of others wait for
// nobody, so that a slow save holds up no download and no sign of life.

// Keeps a request, and the POSTs behind it, from going out until another thread has done its part.
class HttpGate {
 public:
  void Open();
  bool IsOpen() const { return _isOpen; }

 private:
  std::atomic<bool> _isOpen = false;
};

struct HttpRequest {
  std::string Url;                                  // http or https; certificates are checked
  std::map<std::string, std::string> Headers = {};  // never logged: they hold tokens
  std::optional<std::string> Body = {};             // with one it is a POST, without a GET
  std::size_t MostBytes = SIZE_MAX;                 // a longer reply fails
  std::shared_ptr<const HttpGate> Gate = {};
};

constexpr std::size_t MostWebBytes = 8 << 20;  // for pages and pictures, which anybody may have written

struct HttpReply {
  int32_t Status = 0;    // 0 when no whole reply came: no connection, time-out, cut off, aborted
  std::string Body;      // text or bytes, of a failing status too
  std::string Error;     // what went wrong where the status is 0
  bool WasSent = false;  // if not even a part went out, the request may be repeated without harm
  std::string Url;       // where it came from, after all redirections

  bool IsSuccess() const { return Status >= 200 && Status <= 299; }
};

struct HttpTimeouts {
  std::chrono::milliseconds Reply{100'000};  // until the reply begins
  std::chrono::milliseconds Body{300'000};   // from then on
};

// How much of the reply's body is there, from 0 to 1; 0 while its length isn't known.
using HttpProgress = std::shared_ptr<const std::atomic<float>>;

class HttpClient {
 public:
  explicit HttpClient(HttpTimeouts timeouts = {}) : _timeouts(timeouts) {}

  HttpProgress Send(HttpRequest request, Callback<HttpReply> done);

  // Ends all that this client has under way; each still answers, as failed. Without this call
  // requests go on when their client ends.
  void Abort();

 private:
  HttpTimeouts _timeouts;
  std::shared_ptr<std::atomic<bool>> _isAborted = std::make_shared<std::atomic<bool>>(false);
};
