/*
 * Runs the requests of all clients on one thread with libcurl's multi interface. Send wraps a
 * request in a Transfer and puts it into a list under a lock; the thread moves it to its own list,
 * begins it when IsDue and its gate allow, and drives it until it is done, late or aborted. Answer
 * then takes it out and hands the reply to PendingWork. Other threads touch only the locked list,
 * the atomics and the wake-up call, so the thread's own list needs no lock.
 */
#include "engine/outside/http.h"

#include <curl/curl.h>
#include <poll.h>

#include <algorithm>
#include <list>
#include <mutex>
#include <thread>

#include "engine/core/run/main_thread.h"
#include "engine/core/run/pending_work.h"
#include "engine/outside/wanted_language.h"

namespace {

using SteadyClock = std::chrono::steady_clock;

struct Transfer {
  HttpRequest request;
  Callback<HttpReply> done;  // belongs to the main thread: it is only moved here
  HttpTimeouts timeouts;
  // Shared by the requests a client sent since its last Abort; IsDue also compares the pointer to
  // tell whether two come from the same client.
  std::shared_ptr<std::atomic<bool>> isAborted;

  std::string host;
  HttpReply reply;
  std::shared_ptr<std::atomic<float>> progress = std::make_shared<std::atomic<float>>(0.f);
  // Must stay below timeouts, from which it is computed. It runs from the call of Send, so waiting
  // for a turn or a gate uses it up as well.
  SteadyClock::time_point deadline = SteadyClock::now() + timeouts.Reply;
  CURL* handle = nullptr;  // none while it waits for its turn
  curl_slist* headers = nullptr;
  std::size_t uploaded = 0;
  bool isCounted = true;  // as pending work
  bool needsNewConnection = false;
  uint64_t turn = 0;

  bool IsPost() const { return request.Body.has_value(); }
  bool IsHeld() const { return request.Gate && !request.Gate->IsOpen(); }
  // The size comes from the handle, so this is false before Begin and again after Release.
  bool WasSent() const {
    long size = 0;
    if (handle) curl_easy_getinfo(handle, CURLINFO_REQUEST_SIZE, &size);
    return size > 0;
  }
};

std::string HostOf(const std::string& url) {
  const std::size_t scheme = url.find("://");
  return url.substr(0, url.find_first_of("/?#", scheme == std::string::npos ? 0 : scheme + 3));
}

// Returns 0 once the whole body has been copied, which tells the library that it has ended.
std::size_t ReadBody(char* buffer, std::size_t size, std::size_t count, void* object) {
  Transfer& transfer = *static_cast<Transfer*>(object);
  const std::size_t copied = transfer.request.Body->copy(buffer, size * count, transfer.uploaded);
  transfer.uploaded += copied;
  return copied;
}

// The library calls this when a connection is ready and before the request goes out on it. The
// poll doesn't wait: any event, a hang-up or an error, means that the connection is no longer
// usable.
int StopWhereTheHostHasLeft(void* handle, char*, char*, int, int) {
  curl_socket_t socket = CURL_SOCKET_BAD;
  curl_easy_getinfo(handle, CURLINFO_ACTIVESOCKET, &socket);
  pollfd connection{socket, POLLRDHUP, 0};
  return poll(&connection, 1, 0) > 0 ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
}

std::size_t WriteBody(char* bytes, std::size_t size, std::size_t count, void* object) {
  Transfer& transfer = *static_cast<Transfer*>(object);
  // The body never grows beyond MostBytes, so the subtraction can't wrap. With a limit of 100 and
  // 90 bytes there, 10 more fit and 11 end the transfer.
  if (size * count > transfer.request.MostBytes - transfer.reply.Body.size()) return 0;  // ends the transfer
  transfer.reply.Body.append(bytes, size * count);
  curl_off_t length = 0;
  curl_easy_getinfo(transfer.handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
  // The length is -1 when the host doesn't tell it, and progress then stays 0 until the end.
  if (length > 0) *transfer.progress = static_cast<float>(transfer.reply.Body.size()) / static_cast<float>(length);
  return size * count;
}

// Each header line replaces the deadline, so the time for the body counts from the last one.
std::size_t ReadHeader(char*, std::size_t size, std::size_t count, void* object) {
  Transfer& transfer = *static_cast<Transfer*>(object);
  transfer.deadline = SteadyClock::now() + transfer.timeouts.Body;
  return size * count;
}

// The one thread on which all requests run.
class Transfers {
 public:
  Transfers() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    _multi = curl_multi_init();
    curl_multi_setopt(_multi, CURLMOPT_MAX_HOST_CONNECTIONS, 16L);
    _thread = std::thread([this] { Run(); });
  }

  ~Transfers() {
    // The order matters: the flag is set before the wake-up, and the handles are released only
    // after the thread has ended, as it uses them until then. What is unfinished gets no reply any
    // more.
    _isEnding = true;
    curl_multi_wakeup(_multi);
    _thread.join();
    for (const auto& transfer : _transfers) Release(*transfer);
    curl_multi_cleanup(_multi);
  }

  void Add(std::unique_ptr<Transfer> transfer) {
    // The turn is taken and the work counted before the thread can see the transfer, so it can't
    // be answered uncounted.
    transfer->turn = PendingWork::TakeTurn();
    PendingWork::Begin();
    {
      const std::lock_guard lock(_lock);
      _added.push_back(std::move(transfer));
    }
    curl_multi_wakeup(_multi);
  }

  void Wake() { curl_multi_wakeup(_multi); }

 private:
  using List = std::list<std::unique_ptr<Transfer>>;

  void Run() {
    while (!_isEnding) {
      {
        const std::lock_guard lock(_lock);
        _transfers.splice(_transfers.end(), _added);
      }
      EndLateOnes();
      int running = 0;
      curl_multi_perform(_multi, &running);
      FinishDoneOnes();
      // After a start the loop goes round at once, so that curl_multi_perform takes up the new
      // handles; otherwise it sleeps until there is traffic, a wake-up or the next deadline.
      if (!StartDueOnes()) curl_multi_poll(_multi, nullptr, 0, MillisecondsToNextDeadline(), nullptr);
    }
  }

  void EndLateOnes() {
    for (auto transfer = _transfers.begin(); transfer != _transfers.end();) {
      // Fail erases the element, so its successor is fetched first.
      const auto next = std::next(transfer);
      if (*(*transfer)->isAborted)
        Fail(transfer, "Aborted");
      else if ((*transfer)->deadline <= SteadyClock::now())
        Fail(transfer, "Timed out");
      transfer = next;
    }
  }

  int MillisecondsToNextDeadline() const {
    auto next = SteadyClock::now() + std::chrono::hours(1);
    for (const auto& transfer : _transfers) next = std::min(next, transfer->deadline);
    // Rounded up, as 0.4 milliseconds cut to 0 would make the loop spin until the deadline.
    return static_cast<int>(std::chrono::ceil<std::chrono::milliseconds>(next - SteadyClock::now()).count());
  }

  bool StartDueOnes() {
    bool hasStarted = false;
    for (auto transfer = _transfers.begin(); transfer != _transfers.end(); ++transfer) {
      if ((*transfer)->handle || *(*transfer)->isAborted) continue;
      const bool isDue = IsDue(transfer);
      // Counted before the gate is looked at: a request that only its gate holds back is still
      // pending work.
      Count(**transfer, isDue);
      if (!isDue || (*transfer)->IsHeld()) continue;
      Begin(**transfer);
      hasStarted = true;
    }
    return hasStarted;
  }

  // What waits for another request isn't under way: that one's reply may itself wait for later frames.
  static void Count(Transfer& transfer, bool isUnderWay) {
    // Nothing happens unless the state changes, which keeps Begin and End in pairs.
    if (std::exchange(transfer.isCounted, isUnderWay) == isUnderWay) return;
    if (isUnderWay)
      PendingWork::Begin();
    else
      PendingWork::End();
  }

  // Only earlier transfers to the same host can hold one back. A POST waits until each earlier
  // POST has left the list, GETs don't wait for each other, and a GET and a POST of one client
  // wait only until the earlier one has begun to go out. After POST A and GET B of one client, a
  // POST C of another waits for A alone.
  bool IsDue(List::const_iterator position) const {
    const Transfer& transfer = **position;
    return std::none_of(_transfers.begin(), position, [&](const std::unique_ptr<Transfer>& earlier) {
      if (earlier->host != transfer.host) return false;
      if (earlier->IsPost() == transfer.IsPost()) return transfer.IsPost();
      return earlier->isAborted == transfer.isAborted && !earlier->WasSent();  // of the same client
    });
  }

  void Begin(Transfer& transfer) {
    CURL* const handle = transfer.handle = curl_easy_init();
    const HttpRequest& request = transfer.request;
    curl_easy_setopt(handle, CURLOPT_PRIVATE, &transfer);
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    // One that ends while its host's name is being looked up would hold up all others until the look-up gives up.
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);
    // The proxy of this machine's settings can't lead back to the game's own server.
    if (transfer.host.starts_with("http://127.0.0.1:")) curl_easy_setopt(handle, CURLOPT_PROXY, "");
    curl_easy_setopt(handle, CURLOPT_URL, request.Url.c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    // What began encrypted can't be redirected to plain http.
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, request.Url.starts_with("https:") ? "https" : "http,https");
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &WriteBody);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, &transfer);
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, &ReadHeader);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, &transfer);
    for (const auto& [name, value] : request.Headers)
      transfer.headers = curl_slist_append(transfer.headers, (name + ": " + value).c_str());
    if (transfer.IsPost()) {
      // From a function that can't start again: a body given as text would be sent a second time, unasked,
      // when a kept connection breaks before the reply.
      transfer.headers = curl_slist_append(transfer.headers, "Expect:");
      curl_easy_setopt(handle, CURLOPT_POST, 1L);
      curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.Body->size()));
      curl_easy_setopt(handle, CURLOPT_READFUNCTION, &ReadBody);
      curl_easy_setopt(handle, CURLOPT_READDATA, &transfer);
      // So it mustn't go out on one that has ended already, which the library looks for only now and then.
      curl_easy_setopt(handle, CURLOPT_PREREQDATA, handle);
      // A second attempt opens its own connection, so it needs no check and can't be turned back
      // again.
      if (transfer.needsNewConnection)
        curl_easy_setopt(handle, CURLOPT_FRESH_CONNECT, 1L);
      else
        curl_easy_setopt(handle, CURLOPT_PREREQFUNCTION, &StopWhereTheHostHasLeft);
    } else {
      // Only a GET follows redirections; for a POST the redirecting reply is itself the result.
      curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
      curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 10L);
    }
    // The library doesn't copy this list, so it lives until Release has cleaned up the handle.
    curl_easy_setopt(handle, CURLOPT_HTTPHEADER, transfer.headers);
    curl_multi_add_handle(_multi, handle);
  }

  void FinishDoneOnes() {
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(_multi, &left)) {
      if (message->msg != CURLMSG_DONE) continue;
      const CURLcode result = message->data.result;
      Transfer* done = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &done);
      const auto transfer = std::ranges::find(_transfers, done, &std::unique_ptr<Transfer>::get);
      // The transfer keeps its place in the list, and without a handle StartDueOnes takes it up
      // again.
      if (result == CURLE_ABORTED_BY_CALLBACK) {  // nothing has gone out: it begins anew
        done->needsNewConnection = true;
        Release(*done);
        continue;
      }
      if (result != CURLE_OK) {
        // A write error stands for the 0 that WriteBody returns at the limit.
        Fail(transfer, result == CURLE_WRITE_ERROR ? "The reply is too long" : curl_easy_strerror(result));
        continue;
      }
      long status = 0;
      curl_easy_getinfo(done->handle, CURLINFO_RESPONSE_CODE, &status);
      done->reply.Status = static_cast<int32_t>(status);
      if (const char* url = nullptr; curl_easy_getinfo(done->handle, CURLINFO_EFFECTIVE_URL, &url) == CURLE_OK && url)
        done->reply.Url = url;
      *done->progress = 1.f;
      Answer(transfer);
    }
  }

  void Fail(List::iterator transfer, const char* error) {
    (*transfer)->reply.Body.clear();
    (*transfer)->reply.Error = error;
    Answer(transfer);
  }

  void Answer(List::iterator position) {
    // Shared, as a closure that holds a unique_ptr couldn't be copied.
    std::shared_ptr<Transfer> transfer = std::move(*position);
    _transfers.erase(position);
    // Before Release, which drops the handle that knows it.
    transfer->reply.WasSent = transfer->WasSent();
    Release(*transfer);
    // Both are copied out, since the closure takes the transfer away.
    const bool isCounted = transfer->isCounted;
    const uint64_t turn = transfer->turn;
    PendingWork::Answer(turn, [transfer = std::move(transfer)] { transfer->done(std::move(transfer->reply)); });
    StartDueOnes();  // before this one no longer counts: there is no moment without the next
    if (isCounted) PendingWork::End();
  }

  void Release(Transfer& transfer) {
    if (!transfer.handle) return;
    // A handle must leave the multi handle before its clean-up. The exchanges leave null behind,
    // so a second call does nothing.
    curl_multi_remove_handle(_multi, transfer.handle);
    curl_easy_cleanup(std::exchange(transfer.handle, nullptr));
    curl_slist_free_all(std::exchange(transfer.headers, nullptr));
  }

  CURLM* _multi;
  std::atomic<bool> _isEnding = false;
  std::mutex _lock;
  List _added;      // under the lock
  List _transfers;  // of the thread, in the order in which they were asked for
  std::thread _thread;
};

Transfers& GetTransfers() {
  static Transfers transfers;
  return transfers;
}

}  // namespace

void HttpGate::Open() {
  _isOpen = true;
  GetTransfers().Wake();
}

HttpProgress HttpClient::Send(HttpRequest request, Callback<HttpReply> done) {
  // Has no effect where the caller has set this header under the same spelling.
  request.Headers.emplace("Accept-Language", WantedLanguage::Code);
  auto transfer = std::make_unique<Transfer>(std::move(request), std::move(done), _timeouts, _isAborted);
  transfer->host = HostOf(transfer->request.Url);
  HttpProgress progress = transfer->progress;
  GetTransfers().Add(std::move(transfer));
  return progress;
}

void HttpClient::Abort() {
  *_isAborted = true;
  // Earlier transfers keep the old flag, which stays set; later ones get a fresh one and aren't
  // aborted.
  _isAborted = std::make_shared<std::atomic<bool>>(false);
  GetTransfers().Wake();
}
