#pragma once
#include <functional>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <thread>

#include "backend/backend.h"
#include "backend/server_connection.h"

using ServerQuery = std::map<std::string, std::string>;  // what follows the "?" of an address, decoded

struct ServerReply {
  int Status = 200;
  std::string Body;
  std::string Type = "application/json";
  std::string Range = {};   // of the file, when the body is a part of it
  bool IsCutShort = false;  // the connection ends in the middle of the body
};

// HTTP on a loopback port. Each connection has a thread of its own, so that a late reply holds up
// nobody else; connections that are too many and requests that are too large are refused before they reach the handler.
class ServerListener : private httplib::Server {
 public:
  using Handler =
      std::function<ServerReply(Backend::Request request, const ServerQuery& query, ServerConnection& connection)>;

  // Takes this port, or the next free one; any number is brought into the range of ports that it uses.
  // Requests wait until Start.
  ServerListener(int port, Handler handler);
  ~ServerListener() override;

  void Start();
  int Port() const { return _port; }

 private:
  void Receive(const httplib::Request& asked, httplib::Response& response, const httplib::ContentReader& read);
  void Serve(const httplib::Request& asked, std::string body, httplib::Response& response);
  bool process_and_close_socket(int socket) override;

  Handler _handler;
  int _port = 0;
  std::thread _thread;
  std::mutex _lock;
  std::set<int> _connections;  // under the lock
  bool _isEnding = false;      // under the lock
};
