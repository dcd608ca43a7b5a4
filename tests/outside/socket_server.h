#pragma once
#include <functional>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

inline bool Has(std::string_view text, std::string_view part) { return text.find(part) != std::string_view::npos; }

// A server that answers each request with exactly the bytes it is told to, so that a test can break
// every rule of HTTP. Each connection has a thread; a reply that sleeps holds up only its own.
class SocketServer {
 public:
  struct Answer {
    std::string Bytes;
    bool Closes = false;
  };
  explicit SocketServer(std::function<Answer(const std::string& request)> answer);
  ~SocketServer();

  std::string Address() const { return "http://127.0.0.1:" + std::to_string(_port); }
  std::vector<std::string> Requests() const;  // whole texts, in the order of arrival
  int Connections() const;

  static std::string Ok(const std::string& body) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
  }

 private:
  void Accept();
  void Serve(int connection);

  std::function<Answer(const std::string&)> _answer;
  int _listener = -1;
  int _port = 0;
  mutable std::mutex _lock;
  std::vector<std::string> _requests;
  std::vector<int> _connections;
  std::vector<std::thread> _threads;
  std::thread _acceptor;
};
