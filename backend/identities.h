#pragma once
#include <cstdint>
#include <string>

// Who an account is, known without the database, so that a server that has lost it takes the games that the players'
// devices have kept. An account's ids follow from its type and key. Where they don't (it was linked to another
// player's, or erased), a small file says so.
class Identities {
 public:
  struct Account {
    int32_t Type;
    std::string Key;
  };
  struct Identity {
    std::string UserID;
    int64_t GameID;
    bool operator==(const Identity&) const = default;
  };

  explicit Identities(std::string folder) : _folder(std::move(folder)) {}

  Identity Of(const Account& account) const;
  void Set(const Account& account, const Identity& identity) const;
  Identity Renew(const Account& account) const;  // it is somebody new, to whom no kept game belongs

 private:
  std::string _folder;
};
