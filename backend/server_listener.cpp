#include "backend/server_listener.h"

#include <openssl/crypto.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/write.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/http.hpp>
#include <future>
#include <stdexcept>

#include "engine/core/data/text.h"
#include "engine/outside/web_address.h"

namespace http = boost::beast::http;
using boost::asio::ip::tcp;
using namespace std::chrono_literals;

namespace {

constexpr std::size_t LargestBody = 512 << 10;  // ten times the saved game of the highest level
constexpr std::size_t LargestHead = 64 << 10;
constexpr std::size_t MostConnections = 64;

// Below the ports that the system takes for outgoing connections.
constexpr int FirstPort = 20'000, PortCount = 10'000;

// Returns the socket, or -1 when the port is taken. Port 0 is any.
int Listen(int port) {
  const int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  const int yes = 1;  // the next server gets the port at once
  setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  const tcp::endpoint address(boost::asio::ip::address_v4::loopback(), static_cast<uint16_t>(port));
  if (bind(socket, address.data(), static_cast<socklen_t>(address.size())) == 0 && listen(socket, SOMAXCONN) == 0)
    return socket;
  close(socket);
  return -1;
}

// What stands before and after the first such sign.
std::pair<std::string, std::string> Cut(std::string_view text, char sign) {
  const std::size_t end = std::min(text.find(sign), text.size());
  return {std::string(text.substr(0, end)), std::string(text.substr(std::min(end + 1, text.size())))};
}

}  // namespace

// HTTP on one connection. It waits for the client until the listener shuts it down.
class ServerConnection {
 public:
  ServerConnection(boost::asio::io_context& context, int socket) : _socket(context, tcp::v4(), socket) {
    _socket.set_option(tcp::no_delay(true), _error);
  }

  int Socket() { return _socket.native_handle(); }
  bool HasClientGone() {
    char byte;
    return recv(Socket(), &byte, 1, MSG_PEEK | MSG_DONTWAIT) == 0;
  }

  // The next request, still without its body. There is none after one that was refused, or whose reply didn't arrive.
  std::optional<Backend::Request> ReadHead() {
    if (_isEnding || _error) return std::nullopt;
    _parser.emplace();
    _parser->header_limit(LargestHead);
    _parser->body_limit(LargestBody);
    http::read_header(_socket, _buffer, *_parser, _error);
    if (_error == http::error::end_of_stream) return std::nullopt;
    if (_error && _error != http::error::body_limit) {
      Refuse(400);
      return std::nullopt;
    }
    const auto& head = _parser->get();
    Backend::Request request{.Method = head.method_string(),
                             .Path = WebAddress::Unescape(Cut(head.target(), '?').first)};
    for (const auto& field : head) request.Headers.emplace_back(field.name_string(), field.value());
    return request;
  }

  ServerQuery Query() const {
    ServerQuery query;
    for (const std::string& part : Split(Replace(Cut(_parser->get().target(), '?').second, "+", " "), "&", false)) {
      const auto [name, value] = Cut(part, '=');
      query.emplace(WebAddress::Unescape(name), WebAddress::Unescape(value));
    }
    return query;
  }

  // Refuses the request when it is too large.
  bool ReadBody(Backend::Request& request) {
    if (!_error && _parser->get()[http::field::expect] == "100-continue") Promise();
    if (!_error) http::read(_socket, _buffer, *_parser, _error);
    if (_error) Refuse(_error == http::error::body_limit ? 413 : 400);
    request.Body = std::move(_parser->get().body());
    return !_isEnding;
  }

  void Refuse(int status) {
    _isEnding = true;  // what is left of the body would be taken for the next request
    Send({.Status = status});
  }

  void Send(ServerReply reply) {
    _isEnding = _isEnding || reply.IsCutShort || reply.IsLost || !_parser->keep_alive();
    // Without any reply on a kept connection clients repeat their request unasked, and nobody sees the fault.
    if (reply.IsLost) return Promise();
    http::response<http::string_body> response(static_cast<http::status>(reply.Status), _parser->get().version());
    response.keep_alive(!_isEnding);
    response.set(http::field::content_type, reply.Type);
    if (!reply.Range.empty()) response.set(http::field::content_range, reply.Range);
    response.content_length(reply.Body.size() + reply.FileSize);
    if (reply.IsCutShort) reply.Body.resize(reply.Body.size() / 2), reply.FileSize /= 2;
    const bool isHead = _parser->get().method() == http::verb::head;
    if (!isHead) response.body() = std::move(reply.Body);
    http::write(_socket, response, _error);
    if (!isHead) SendFile(reply.File, reply.FileSize);
  }

  // Closing while the client still sends would take the last reply away from it.
  void End() {
    _socket.shutdown(tcp::socket::shutdown_send, _error);
    _buffer.clear();
    while (!_error) _socket.read_some(_buffer.prepare(4096), _error);
  }

 private:
  void Promise() { http::write(_socket, http::response<http::string_body>(http::status::continue_, 11), _error); }

  // In pieces: clients may take their time, and whole files would fill the memory.
  void SendFile(std::ifstream& file, std::size_t size) {
    std::array<char, 64 << 10> piece;
    while (size > 0 && !_error) {
      file.read(piece.data(), static_cast<std::streamsize>(std::min(size, piece.size())));
      const auto count = static_cast<std::size_t>(file.gcount());
      if (count == 0) {  // the file has become shorter
        _isEnding = true;
        return;
      }
      boost::asio::write(_socket, boost::asio::buffer(piece, count), _error);
      size -= count;
    }
  }

  tcp::socket _socket;
  boost::beast::flat_buffer _buffer{LargestHead};  // the parser's limits leave out what stands between chunks
  std::optional<http::request_parser<http::string_body>> _parser;
  boost::system::error_code _error;
  bool _isEnding = false;
};

void ServerReply::ReadFile() {
  if (FileSize == 0) return;
  Body.resize(std::exchange(FileSize, 0));
  File.read(Body.data(), static_cast<std::streamsize>(Body.size()));
}

ServerListener::ServerListener(int port, std::string key, Handler handler)
    : _key(std::move(key)), _handler(std::move(handler)) {
  for (int tries = 0; tries < PortCount && _socket < 0; ++tries)
    _socket = Listen(FirstPort + (port + tries) % PortCount);
  if (_socket < 0) _socket = Listen(0);  // another user may have taken all of those
  if (_socket < 0) throw std::runtime_error("The server finds no free port");
  tcp::endpoint address;
  socklen_t size = sizeof(sockaddr_in);
  getsockname(_socket, address.data(), &size);
  _port = address.port();
}

void ServerListener::Start() {
  _thread = std::thread([this] { Accept(); });
}

ServerListener::~ServerListener() {
  {
    const std::lock_guard lock(_lock);
    _isEnding = true;
    for (const auto& [socket, standing] : _connections) shutdown(socket, SHUT_RDWR);
  }
  shutdown(_socket, SHUT_RDWR);
  if (_thread.joinable()) _thread.join();
  close(_socket);
}

void ServerListener::Accept() {
  boost::asio::io_context context;
  std::vector<std::future<void>> threads;  // waits for them in the end
  while (!_isEnding) {
    std::erase_if(threads, [](const auto& thread) { return thread.wait_for(0s) == std::future_status::ready; });
    const bool isRoom = threads.size() < 2 * MostConnections;  // who had to make room may still be at work
    const int socket = isRoom ? accept4(_socket, nullptr, nullptr, SOCK_CLOEXEC) : -1;
    if (socket < 0) {
      std::this_thread::sleep_for(1ms);  // too many files may be open, too
      continue;
    }
    try {
      threads.push_back(std::async(std::launch::async, [this, &context, socket] {
        ServerConnection connection(context, socket);
        Serve(connection);
      }));
    } catch (const std::system_error&) {  // too many threads run
      close(socket);
    }
  }
}

void ServerListener::Serve(ServerConnection& connection) {
  {
    const std::lock_guard lock(_lock);
    if (_isEnding) return;
    MakeRoom();
    _connections[connection.Socket()] = {.LastRequest = ++_requests};
  }
  try {
    while (auto request = connection.ReadHead()) {
      if (const int refusal = RefusalOf(*request, connection))
        connection.Refuse(refusal);
      else if (connection.ReadBody(*request))
        connection.Send(Answer(std::move(*request), connection));
    }
    connection.End();
  } catch (const std::exception&) {  // there is no memory: only this client goes without an answer
  }
  const std::lock_guard lock(_lock);
  _connections.erase(connection.Socket());
}

void ServerListener::MakeRoom() {
  if (_connections.size() < MostConnections) return;
  // Those who have shown nothing yet go first, but half of the room is theirs: it takes a moment to show it.
  const auto strangers = std::ranges::count_if(_connections, [](const auto& each) { return !each.second.HasKey; });
  const bool goes = strangers < static_cast<std::ptrdiff_t>(MostConnections / 2);
  const auto first = std::ranges::min_element(_connections, {}, [&](const auto& each) {
    return std::pair(each.second.HasKey != goes, each.second.LastRequest);
  });
  shutdown(first->first, SHUT_RDWR);  // its thread closes it
  _connections.erase(first);
}

int ServerListener::RefusalOf(const Backend::Request& asked, ServerConnection& connection) {
  const std::string sent = asked.Header("server-key");
  const bool hasKey =
      _key.empty() || (sent.size() == _key.size() && CRYPTO_memcmp(sent.data(), _key.data(), _key.size()) == 0);
  {
    const std::lock_guard lock(_lock);
    const auto known = _connections.find(connection.Socket());
    if (known == _connections.end()) return 408;  // it had to make room
    known->second = {hasKey || known->second.HasKey, ++_requests};
  }
  const bool isPost = asked.Method == "POST";
  if (asked.Method != "GET" && asked.Method != "HEAD" && !isPost) return 405;
  const bool isPage = !isPost && !asked.Path.starts_with("/hollowmere/");
  if (isPage && connection.HasClientGone()) return 408;  // nobody waits for it, and others do for theirs
  return isPage || hasKey ? 0 : 403;
}

ServerReply ServerListener::Answer(Backend::Request request, ServerConnection& connection) try {
  return _handler(std::move(request), connection.Query(), [&] { return connection.HasClientGone(); });
} catch (const std::exception&) {
  return {.Status = 500};
}
