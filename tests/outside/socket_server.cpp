/*
 * Binds a listening socket to a free loopback port and gives each accepted connection a thread of
 * its own, which cuts the received bytes into whole requests, records them and sends what the
 * callback returns. The lock guards the lists of requests and connections, as a test reads them
 * while these threads write.
 */
#include "tests/outside/socket_server.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

SocketServer::SocketServer(std::function<Answer(const std::string&)> answer) : _answer(std::move(answer)) {
  _listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  // With port 0 the system picks a free one, which getsockname then tells.
  sockaddr_in address = {.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}};
  socklen_t size = sizeof address;
  if (bind(_listener, reinterpret_cast<sockaddr*>(&address), size) != 0 || listen(_listener, 64) != 0 ||
      getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size) != 0)
    throw std::runtime_error("The test's server can't listen");
  _port = ntohs(address.sin_port);
  _acceptor = std::thread([this] { Accept(); });
}

SocketServer::~SocketServer() {
  // Ends the blocked accept. Once its thread is joined, nobody adds connections any more and the
  // lists can be walked without the lock.
  shutdown(_listener, SHUT_RDWR);
  _acceptor.join();
  for (const int connection : _connections) shutdown(connection, SHUT_RDWR);
  for (std::thread& thread : _threads) thread.join();
  for (const int connection : _connections) close(connection);
  close(_listener);
}

std::vector<std::string> SocketServer::Requests() const {
  const std::lock_guard lock(_lock);
  return _requests;
}

int SocketServer::Connections() const {
  const std::lock_guard lock(_lock);
  return static_cast<int>(_connections.size());
}

void SocketServer::Accept() {
  for (int connection; (connection = accept(_listener, nullptr, nullptr)) >= 0;) {
    const std::lock_guard lock(_lock);
    _connections.push_back(connection);
    _threads.emplace_back([this, connection] { Serve(connection); });
  }
}

void SocketServer::Serve(int connection) {
  std::string received;
  char buffer[4096];
  for (ssize_t count; (count = recv(connection, buffer, sizeof buffer, 0)) > 0;) {
    received.append(buffer, static_cast<std::size_t>(count));
    const std::size_t head = received.find("\r\n\r\n");
    if (head == std::string::npos) continue;
    const std::size_t length = received.find("Content-Length: ");
    // Without the header find gives npos, which isn't below head, so the body counts as empty. 16
    // is the length of "Content-Length: ".
    const std::size_t body = length < head ? std::stoul(received.substr(length + 16)) : 0;
    if (received.size() < head + 4 + body) continue;

    const std::string request = received.substr(0, head + 4 + body);
    received.erase(0, request.size());
    {
      const std::lock_guard lock(_lock);
      _requests.push_back(request);
    }
    const Answer answer = _answer(request);
    // MSG_MORE holds the last bytes back until shutdown sends them together with the end.
    const int together = answer.Closes ? MSG_MORE : 0;  // who has the answer knows of the end, too
    send(connection, answer.Bytes.data(), answer.Bytes.size(), MSG_NOSIGNAL | together);
    if (answer.Closes) break;
  }
  shutdown(connection, SHUT_RDWR);
}
