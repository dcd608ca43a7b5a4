#include "backend/server_listener.h"

#include <openssl/crypto.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <future>
#include <stdexcept>

using namespace std::chrono_literals;

namespace {

constexpr std::size_t LargestBody = 512 << 10;  // ten times the saved game of the highest level
constexpr std::size_t LargestRequest = LargestBody + (256 << 10);
constexpr std::size_t MostConnections = 64;

// Below the ports that the system takes for outgoing connections.
constexpr int FirstPort = 20'000, PortCount = 10'000;

class ConnectionThreads : public httplib::TaskQueue {
 public:
  void enqueue(std::function<void()> serve) override {
    std::erase_if(_threads, [](const auto& thread) { return thread.wait_for(0s) == std::future_status::ready; });
    _threads.push_back(std::async(std::launch::async, std::move(serve)));
  }
  void shutdown() override { _threads.clear(); }  // waits for them

 private:
  std::vector<std::future<void>> _threads;
};

// The library tells its handlers nothing of the connection.
thread_local ServerConnection* Current = nullptr;

// What is left of the body would be taken for the next request.
void Refuse(httplib::Response& response, int status) {
  response.status = status;
  response.set_header("Connection", "close");
  Current->EndAfterReply();
}

}  // namespace

ServerListener::ServerListener(int port, std::string key, Handler handler)
    : _key(std::move(key)), _handler(std::move(handler)) {
  new_task_queue = [] { return new ConnectionThreads; };
  set_tcp_nodelay(true);
  set_keep_alive_timeout(60);
  set_keep_alive_max_count(1'000'000);
  set_socket_options([](int socket) {
    const int yes = 1;  // the library's own options would let two servers share a port
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  });
  set_pre_routing_handler([this](const auto& asked, auto& response) {  // the body isn't read yet
    NoteRequest(Current->socket(), HasKey(asked));
    const int refusal = RefusalOf(asked);
    if (refusal == 0) return HandlerResponse::Unhandled;
    Refuse(response, refusal);
    return HandlerResponse::Handled;
  });
  Get(".*", [this](const auto& asked, auto& response) { Serve(asked, "", response); });
  Post(".*", [this](const auto& asked, auto& response, const auto& read) { Receive(asked, response, read); });

  for (int tries = 0; tries < PortCount && !_port; ++tries) {
    const int next = FirstPort + (port + tries) % PortCount;
    if (bind_to_port("127.0.0.1", next)) _port = next;
  }
  if (!_port) _port = std::max(bind_to_any_port("127.0.0.1"), 0);  // another user may have taken all of those
  if (!_port) throw std::runtime_error("The server finds no free port");
  ::listen(svr_sock_, SOMAXCONN);  // the library lets five wait, and any more a second or longer
}

void ServerListener::Start() {
  _thread = std::thread([this] { listen_after_bind(); });
}

ServerListener::~ServerListener() {
  const int socket = svr_sock_.exchange(-1);
  ::shutdown(socket, SHUT_RDWR);
  {
    const std::lock_guard lock(_lock);
    _isEnding = true;
    for (const auto& [connection, standing] : _connections) ::shutdown(connection, SHUT_RDWR);
  }
  if (_thread.joinable()) _thread.join();
  close(socket);
}

int ServerListener::RefusalOf(const httplib::Request& asked) {
  const bool isPost = asked.method == "POST";
  if (asked.method != "GET" && asked.method != "HEAD" && !isPost) return 405;
  const bool isPage = !isPost && !asked.path.starts_with("/hollowmere/");
  if (isPage && Current->HasClientGone()) return 408;  // nobody waits for it, and others do for theirs
  return isPage || HasKey(asked) ? 0 : 403;
}

bool ServerListener::HasKey(const httplib::Request& asked) const {
  const std::string sent = asked.get_header_value("server-key");
  return _key.empty() || (sent.size() == _key.size() && CRYPTO_memcmp(sent.data(), _key.data(), _key.size()) == 0);
}

void ServerListener::NoteRequest(int socket, bool hasKey) {
  const std::lock_guard lock(_lock);
  const auto connection = _connections.find(socket);
  if (connection != _connections.end()) connection->second = {hasKey || connection->second.HasKey, ++_requests};
}

void ServerListener::MakeRoom() {
  if (_connections.size() < MostConnections) return;
  // Those who have shown nothing yet go first, but half of the room is theirs: it takes a moment to show it.
  const auto strangers = std::ranges::count_if(_connections, [](const auto& each) { return !each.second.HasKey; });
  const bool goes = strangers < static_cast<std::ptrdiff_t>(MostConnections / 2);
  const auto first = std::ranges::min_element(_connections, {}, [&](const auto& each) {
    return std::pair(each.second.HasKey != goes, each.second.LastRequest);
  });
  ::shutdown(first->first, SHUT_RDWR);  // its thread closes it
  _connections.erase(first);
}

void ServerListener::Receive(const httplib::Request& asked, httplib::Response& response,
                             const httplib::ContentReader& read) {
  std::string body;
  const bool isWhole = !asked.is_multipart_form_data() && read([&](const char* bytes, std::size_t size) {
    if (body.size() + size > LargestBody) return false;
    body.append(bytes, size);
    return true;
  });
  if (isWhole) return Serve(asked, std::move(body), response);
  Refuse(response, 413);
}

void ServerListener::Serve(const httplib::Request& asked, std::string body, httplib::Response& response) {
  Backend::Request request{.Method = asked.method, .Path = asked.path, .Body = std::move(body)};
  request.Headers.assign(asked.headers.begin(), asked.headers.end());
  ServerReply reply = _handler(std::move(request), {asked.params.begin(), asked.params.end()}, *Current);

  response.status = reply.Status;
  if (!reply.Range.empty()) response.set_header("Content-Range", reply.Range);
  if (!reply.IsCutShort) return response.set_content(reply.Body, reply.Type);
  const std::size_t length = reply.Body.size();
  response.set_content_provider(length, reply.Type,
                                [body = std::move(reply.Body)](std::size_t, std::size_t, httplib::DataSink& sink) {
                                  sink.write(body.data(), body.size() / 2);
                                  return false;
                                });
}

bool ServerListener::process_and_close_socket(int socket) {
  ServerConnection connection(socket);
  {
    const std::lock_guard lock(_lock);
    if (_isEnding) return false;
    MakeRoom();
    _connections[socket] = {.LastRequest = ++_requests};
  }
  Current = &connection;
  bool isLast = false;
  // The content folder takes the ranges, and checks them; the library doesn't.
  const auto prepare = [](httplib::Request& asked) { asked.ranges.clear(); };
  while (!isLast && connection.WaitForRequest(LargestRequest) && process_request(connection, false, isLast, prepare)) {
  }
  connection.End();
  const std::lock_guard lock(_lock);
  _connections.erase(socket);
  return true;
}
