/*
 * Reads, writes and deletes one key chain entry, under the key and access group from the settings.
 * Without settings _data is null: reads then give nullopt, while writes and deletes do nothing, so
 * callers need not ask first.
 */
#include "platform/accounts/key_chain_manager.h"

#include "engine/core/log/log.h"
#include "engine/outside/key_chain.h"

KeyChainManager::KeyChainManager(Container& container) : _data(container.Find<KeyChainAccessGroupData>().Get()) {
  // Set here so that the service is in place before the other methods reach the key chain.
  if (_data) KeyChain::SetService(_data->GeneratedKeyChainService);
}

std::optional<std::string> KeyChainManager::GetKeyChainAccessGroup() const {
  return _data ? std::optional(_data->GeneratedKeyChainAccessGroup) : std::nullopt;
}

std::optional<std::string> KeyChainManager::GetUserID() const {
  if (!_data) return std::nullopt;
  return KeyChain::GetKeyChainValue(_data->UserIDKey, _data->GeneratedKeyChainAccessGroup);
}

void KeyChainManager::StoreUserID(const std::string& userID) {
  if (_data) KeyChain::SetKeyChainValue(_data->UserIDKey, userID, _data->GeneratedKeyChainAccessGroup);
}

void KeyChainManager::ClearUserID() {
  if (_data) KeyChain::DeleteKeyChainValue(_data->UserIDKey, _data->GeneratedKeyChainAccessGroup);
}

bool KeyChainManager::RunKeyChainTests() {
  const std::string testID = "AKJH_TCNK_OX";
  Log::Plain(GetUserID() == testID ? "User ID already present!" : "User ID not present!");

  Log::Plain("Testing ID store and retrieve");
  StoreUserID(testID);
  // Without settings this gives an empty text, which counts as a mismatch.
  const std::string retrieved = GetUserID().value_or("");
  const bool works = retrieved == testID;
  if (works)
    Log::Plain("ID store and retrieve works!");
  else
    Log::Error("Stored ID: " + testID + ", retrieved ID: " + retrieved + " mismatch!");

  Log::Plain("Testing ID Deletion");
  ClearUserID();
  // The deletion is only logged; the result rests on storing and reading.
  if (!GetUserID()) Log::Plain("ID deletion works!");
  return works;
}
