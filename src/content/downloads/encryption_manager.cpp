/*
 * Takes the stored form apart by fixed positions to decipher it, and builds the same form when
 * enciphering.
 */
#include "content/downloads/encryption_manager.h"

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/outside/crypto.h"

namespace {

constexpr std::string_view KEY = DATA_FILE_KEY;
static_assert(KEY.size() == 16);

// Position 0 is a single character, 1 to 16 the vector, 17 another character, and the Base64 text
// starts at 18.
constexpr std::size_t VectorStart = 1, VectorSize = 16, ContentStart = 18;

}  // namespace

std::optional<std::string> EncryptionManager::Decrypt(std::string_view stored) {
  if (stored.size() < ContentStart) return std::nullopt;
  try {
    return Crypto::DecryptAes(Crypto::FromBase64(stored.substr(ContentStart)), KEY,
                              stored.substr(VectorStart, VectorSize));
  } catch (const InvalidDataError& error) {
    Log::Warning(std::string("A data file can't be deciphered: ") + error.what());
    return std::nullopt;
  }
}

std::string EncryptionManager::Encrypt(std::string_view content) {
  // The vector comes from the content's own MD5, cut to the 16 characters that Decrypt reads back.
  const std::string vector = Crypto::Md5(content).substr(0, VectorSize);
  return "<" + vector + ">" + Crypto::ToBase64(Crypto::EncryptAes(content, KEY, vector));
}
