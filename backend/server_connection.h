#pragma once
#include <httplib.h>

#include <array>
#include <chrono>

// The server's end of one connection. Unlike the library's own it can fall silent, and it can tell
// whether the client has gone.
class ServerConnection : public httplib::Stream {
 public:
  explicit ServerConnection(int socket);
  ~ServerConnection() override;
  ServerConnection(const ServerConnection&) = delete;

  bool WaitForRequest(std::size_t largest);  // false when there will be none; no more of it is read than this
  bool HasClientGone() const;
  void FallSilent();  // in place of a reply; the connection ends with it
  void EndAfterReply() { _isEnding = true; }
  void End();

  bool is_readable() const override;
  bool is_writable() const override;
  ssize_t read(char* bytes, std::size_t size) override;
  ssize_t write(const char* bytes, std::size_t size) override;
  void get_remote_ip_and_port(std::string&, int&) const override {}
  void get_local_ip_and_port(std::string&, int&) const override {}
  int socket() const override { return _socket; }

 private:
  bool Poll(short events, std::chrono::milliseconds time) const;

  int _socket;
  bool _isSilent = false, _isEnding = false;
  std::array<char, 16 * 1024> _buffer;  // the library reads headers letter by letter
  std::size_t _next = 0, _end = 0;
  std::size_t _allowed = 0;  // bytes that are left to the request
};
