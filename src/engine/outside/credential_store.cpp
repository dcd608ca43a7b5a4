/*
 * Keeps each secret in its own file, encrypted with AES behind the 16 random bytes of its
 * initialisation vector. Set and Get log exceptions instead of passing them on.
 */
#include "engine/outside/credential_store.h"

#include <exception>

#include "engine/core/log/log.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"

namespace {

// The hash makes a valid file name from whatever characters the name holds.
std::string FileOf(std::string_view name) { return Files::DataFolder() + "/credentials/" + Crypto::Md5(name); }

std::string Key() {
  const std::string path = Files::ConfigurationFolder() + "/credentials.key";
  // A key of the wrong length is replaced, after which secrets stored under the former key are
  // lost.
  if (const auto key = Files::Read(path); key && key->size() == 16) return *key;
  const std::string key = Crypto::RandomBytes(16);
  Files::Write(path, key, Files::Access::Private);
  return key;
}

}  // namespace

void CredentialStore::Set(std::string_view name, std::string_view secret) {
  try {
    const std::string vector = Crypto::RandomBytes(16);
    Files::Write(FileOf(name), vector + Crypto::EncryptAes(secret, Key(), vector), Files::Access::Private);
  } catch (const std::exception& error) {
    Log::Advise(std::string("A credential can't be kept for the next start: ") + error.what());
  }
}

std::string CredentialStore::Get(std::string_view name) {
  try {
    const auto stored = Files::Read(FileOf(name));
    // 16 bytes or fewer hold no more than a vector, so they count as nothing stored.
    return stored && stored->size() > 16 ? Crypto::DecryptAes(stored->substr(16), Key(), stored->substr(0, 16)) : "";
  } catch (const std::exception& error) {
    Log::Warning(std::string("A stored credential can't be read: ") + error.what());
    return "";
  }
}

void CredentialStore::Delete(std::string_view name) { Files::Delete(FileOf(name)); }
