#pragma once
#include <optional>
#include <string>

#include "engine/core/data/described.h"
#include "engine/core/run/container.h"

// The build's settings for the key chain: assets/settings/key_chain.json. A build without them doesn't use it.
struct KeyChainAccessGroupData {
  std::string UserIDKey;  // the entry that holds the account id
  std::string GeneratedKeyChainAccessGroup;
  std::string GeneratedKeyChainService;

  DESCRIBE(UserIDKey, GeneratedKeyChainAccessGroup, GeneratedKeyChainService)
};

// Keeps a guest's account id in the device's key chain, where a game that is installed again finds it.
class KeyChainManager {
 public:
  explicit KeyChainManager(Container& container);

  bool HasKeyChainAccessGroup() const { return static_cast<bool>(_data); }
  std::optional<std::string> GetKeyChainAccessGroup() const;

  std::optional<std::string> GetUserID() const;
  void StoreUserID(const std::string& userID);
  void ClearUserID();
  bool HasUserIDStored() const { return !GetUserID().value_or("").empty(); }

  bool RunKeyChainTests();  // stores, reads and clears an id of its own, and logs how that goes

 private:
  Maybe<const KeyChainAccessGroupData> _data;
};
