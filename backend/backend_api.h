#pragma once
#include <mutex>
#include <optional>
#include <string>

#include "backend/authored.h"
#include "backend/backend.h"
#include "backend/identities.h"
#include "backend/server_database.h"

// What the server answers on the platform's paths. Each request is carried out in one transaction:
// what is refused changes nothing, and what was answered is stored. A database that can't be read is put aside, and an
// empty one takes its place.
class BackendApi {
 public:
  BackendApi(const std::string& dataFolder, const std::string& authoredFolder);

  struct Reply {
    int Status = 200;
    std::string Body;
  };
  Reply Answer(const Backend::Request& request, DateTime now);  // from any thread

  const Authored& Content() const { return _authored; }
  int Port() const { return _port; }                      // the one that this data folder had last; 0 at first
  void SetAddress(const std::string& address, int port);  // before the first request

 private:
  void OpenDatabase(const std::string& dataFolder);

  Authored _authored;
  std::string _address;
  int _port = 0;
  std::mutex _lock;
  std::optional<ServerDatabase> _database;  // under the lock
  Identities _identities;
};
