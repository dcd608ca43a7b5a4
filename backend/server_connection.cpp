#include "backend/server_connection.h"

#include <fcntl.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <string_view>

using namespace std::chrono_literals;

ServerConnection::ServerConnection(int socket) : _socket(socket) {
  fcntl(socket, F_SETFD, FD_CLOEXEC);  // a browser that the game opens must not keep it open
}

ServerConnection::~ServerConnection() { close(_socket); }

bool ServerConnection::WaitForRequest(std::size_t largest) {
  _allowed = largest;
  return !_isEnding && (_next < _end || (Poll(POLLIN, 60s) && !HasClientGone()));
}

bool ServerConnection::HasClientGone() const {
  char byte;
  return recv(_socket, &byte, 1, MSG_PEEK | MSG_DONTWAIT) == 0;
}

void ServerConnection::FallSilent() {
  // Without any reply on a kept connection clients repeat their request unasked, and nobody sees the fault.
  static constexpr std::string_view Interim = "HTTP/1.1 100 Continue\r\n\r\n";
  write(Interim.data(), Interim.size());
  _isSilent = _isEnding = true;
}

void ServerConnection::End() {
  shutdown(_socket, SHUT_WR);
  // Closing while the client still sends would take the last reply away from it.
  while (Poll(POLLIN, 1s) && recv(_socket, _buffer.data(), _buffer.size(), 0) > 0) {
  }
}

bool ServerConnection::is_readable() const { return _next < _end || Poll(POLLIN, 10s); }

bool ServerConnection::is_writable() const { return !_isSilent && Poll(POLLOUT, 10s); }

ssize_t ServerConnection::read(char* bytes, std::size_t size) {
  if (_allowed == 0) {
    _isEnding = true;
    return -1;
  }
  if (_next == _end) {
    const ssize_t received = is_readable() ? recv(_socket, _buffer.data(), _buffer.size(), 0) : -1;
    if (received <= 0) return received;
    _next = 0;
    _end = static_cast<std::size_t>(received);
  }
  const std::size_t taken = std::min({size, _end - _next, _allowed});
  _allowed -= taken;
  std::copy_n(_buffer.data() + _next, taken, bytes);
  _next += taken;
  return static_cast<ssize_t>(taken);
}

ssize_t ServerConnection::write(const char* bytes, std::size_t size) {
  return is_writable() ? send(_socket, bytes, size, MSG_NOSIGNAL) : -1;
}

bool ServerConnection::Poll(short events, std::chrono::milliseconds time) const {
  pollfd waiting{_socket, events, 0};
  return poll(&waiting, 1, static_cast<int>(time.count())) > 0;
}
