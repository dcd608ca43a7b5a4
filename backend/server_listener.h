#pragma once
#include <atomic>
#include <cstdint>
#include <fstream>
#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <thread>

#include "backend/backend.h"

using ServerQuery = std::map<std::string, std::string>;  // what follows the "?" of an address, decoded
using HasClientGone = std::function<bool()>;

struct ServerReply {
  int Status = 200;
  std::string Body = {};
  std::string Type = "application/json";
  std::ifstream File = {};  // in place of the body, so many bytes of it from where it stands
  std::size_t FileSize = 0;
  std::string Range = {};   // of the file, when the body is a part of it
  bool IsCutShort = false;  // the connection ends in the middle of the body
  bool IsLost = false;      // the connection ends instead

  void ReadFile();  // into the body, if there is one
};

class ServerConnection;

// HTTP on a loopback port, which every user of the machine can reach. Each connection has a thread of its own, so that
// a late reply holds up nobody else. Where there are too many the one that has been quiet for longest makes room for
// the next; requests that are too large are refused before they reach the handler, and files are sent in pieces, as
// many clients may ask for them and never read.
class ServerListener {
 public:
  using Handler =
      std::function<ServerReply(Backend::Request request, const ServerQuery& query, const HasClientGone& hasGone)>;

  // Takes this port, or the next free one; any number is brought into the range of ports that it uses.
  // Requests wait until Start. With a key, whoever doesn't send it as "server-key" can only read pages.
  ServerListener(int port, std::string key, Handler handler);
  ~ServerListener();

  void Start();
  int Port() const { return _port; }

 private:
  struct Standing {
    bool HasKey = false;  // without one: whether anything was asked at all
    uint64_t LastRequest = 0;
  };

  void Accept();
  void Serve(ServerConnection& connection);
  void MakeRoom();
  int RefusalOf(const Backend::Request& asked, ServerConnection& connection);
  ServerReply Answer(Backend::Request request, ServerConnection& connection);

  std::string _key;
  Handler _handler;
  int _socket = -1, _port = 0;
  std::thread _thread;
  std::mutex _lock;
  std::map<int, Standing> _connections;  // under the lock, as what follows
  uint64_t _requests = 0;
  std::atomic<bool> _isEnding = false;
};
