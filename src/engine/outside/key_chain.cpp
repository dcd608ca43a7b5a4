/*
 * Each entry is a file of its own, named by a hash of the service, the access group and the key.
 * The functions for the user are the general ones, called with one reserved key. The service is
 * shared state: what was written under one name isn't found after SetService gives another, so it
 * has to be set before the first read or write.
 */
#include "engine/outside/key_chain.h"

#include "engine/core/data/json.h"
#include "engine/core/log/log.h"
#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"

namespace {

std::string currentService;
constexpr const char* UserEntry = "\nuser";  // which no other entry is called

bool IsAvailable() {
  if (!Device::Current().IsIPhone()) Log::Plain("Keychain not available on this platform");
  return Device::Current().IsIPhone();
}

// The line breaks keep the parts apart: without them group "a" with key "bc" and group "ab" with
// key "c" would share a file.
std::string FileOf(const std::string& key, const std::string& accessGroup) {
  return Files::ConfigurationFolder() + "/key-chain/" + Crypto::Md5(currentService + "\n" + accessGroup + "\n" + key);
}

}  // namespace

void KeyChain::SetService(const std::string& service) {
  if (IsAvailable()) currentService = service;
}

std::optional<std::string> KeyChain::GetKeyChainValue(const std::string& key, const std::string& accessGroup) {
  return IsAvailable() ? Files::Read(FileOf(key, accessGroup)) : std::nullopt;
}

void KeyChain::SetKeyChainValue(const std::string& key, const std::string& value, const std::string& accessGroup) {
  if (!IsAvailable()) return;
  try {
    Files::Write(FileOf(key, accessGroup), value, Files::Access::Private);
  } catch (const FileError& error) {
    // The caller isn't told of a failed write; only reading the value back shows it.
    Log::Advise(error.what());
  }
}

void KeyChain::DeleteKeyChainValue(const std::string& key, const std::string& accessGroup) {
  if (IsAvailable()) Files::Delete(FileOf(key, accessGroup));
}

std::optional<std::string> KeyChain::BindGetKeyChainUser(const std::string& accessGroup) {
  return GetKeyChainValue(UserEntry, accessGroup);
}

void KeyChain::BindSetKeyChainUser(const std::string& userId, const std::string& uuid, const std::string& accessGroup) {
  SetKeyChainValue(UserEntry, "{\"userId\":" + WriteJson(userId) + ",\"uuid\":" + WriteJson(uuid) + "}", accessGroup);
}

void KeyChain::BindDeleteKeyChainUser(const std::string& accessGroup) { DeleteKeyChainValue(UserEntry, accessGroup); }
