#pragma once
#include <mutex>
#include <string>

#include "backend/authored.h"
#include "backend/backend.h"
#include "backend/server_database.h"

// What the server answers on the platform's paths. Each request is carried out in one transaction:
// what is refused changes nothing, and what was answered is stored.
class BackendApi {
 public:
  BackendApi(const std::string& dataFolder, const std::string& authoredFolder);

  struct Reply {
    int Status = 200;
    std::string Body;
  };
  Reply Answer(const Backend::Request& request, DateTime now);  // from any thread

  int Port() const { return _port; }                      // the one that this data folder had last; 0 at first
  void SetAddress(const std::string& address, int port);  // before the first request

 private:
  Authored _authored;
  std::string _address;
  int _port = 0;
  std::mutex _lock;
  ServerDatabase _database;  // under the lock
};
