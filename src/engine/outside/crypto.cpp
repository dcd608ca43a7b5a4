/*
 * Wraps OpenSSL for hashing, AES-128 in CBC mode, Base64 and random bytes, with strings as byte
 * buffers throughout. Both AES directions go through one function, and failures there, in decoding
 * Base64 or in drawing random bytes become exceptions.
 */
#include "engine/outside/crypto.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <memory>

#include "engine/core/log/errors.h"

namespace {

unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

std::string ToHex(std::string_view bytes) {
  static constexpr char Digits[] = "0123456789abcdef";
  std::string text;
  for (const unsigned char byte : bytes) {
    text += Digits[byte >> 4];
    text += Digits[byte & 15];
  }
  return text;
}

std::string RunAes(std::string_view bytes, std::string_view key, std::string_view vector, bool isEncrypting) {
  // OpenSSL gets key and vector as bare pointers and reads 16 bytes from each, so shorter ones
  // must be refused first.
  if (key.size() != 16) throw OutOfRangeError("key", "The key must have 16 bytes.");
  if (vector.size() != 16) throw OutOfRangeError("vector", "The initialisation vector must have 16 bytes.");
  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(),
                                                                               &EVP_CIPHER_CTX_free);
  // Padding adds 1 to 16 bytes, so 16 more are enough: 5 bytes become 16, and 16 become 32.
  std::string result(bytes.size() + 16, '\0');
  int written = 0, last = 0;
  if (!EVP_CipherInit_ex(cipher.get(), EVP_aes_128_cbc(), nullptr, Bytes(key), Bytes(vector), isEncrypting) ||
      !EVP_CipherUpdate(cipher.get(), Bytes(result), &written, Bytes(bytes), static_cast<int>(bytes.size())) ||
      !EVP_CipherFinal_ex(cipher.get(), Bytes(result) + written, &last))
    throw InvalidDataError("The bytes don't decrypt with this key.");
  result.resize(static_cast<std::size_t>(written + last));
  return result;
}

}  // namespace

std::string Crypto::Md5(std::string_view bytes) {
  std::string digest(16, '\0');
  EVP_Digest(bytes.data(), bytes.size(), Bytes(digest), nullptr, EVP_md5(), nullptr);
  return ToHex(digest);
}

std::string Crypto::EncryptAes(std::string_view bytes, std::string_view key, std::string_view vector) {
  return RunAes(bytes, key, vector, true);
}

std::string Crypto::DecryptAes(std::string_view bytes, std::string_view key, std::string_view vector) {
  return RunAes(bytes, key, vector, false);
}

std::string Crypto::ToBase64(std::string_view bytes) {
  // One byte more for the zero that EVP_EncodeBlock puts at the end; the resize cuts it off. 5
  // bytes need 8 characters, so 9 are reserved.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
  text.resize(static_cast<std::size_t>(EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size()))));
  return text;
}

std::string Crypto::FromBase64(std::string_view text) {
  const std::size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
  std::string bytes(text.size() / 4 * 3, '\0');
  // EVP_DecodeBlock itself skips white space around the text, so that is refused here, as is "="
  // before the end.
  if (text.size() % 4 != 0 ||
      text.substr(0, text.size() - padding).find_first_of("= \t\r\n") != std::string_view::npos ||
      EVP_DecodeBlock(Bytes(bytes), Bytes(text), static_cast<int>(text.size())) < 0)
    throw InvalidDataError("The text is not Base64.");
  // Padding is decoded as zero bytes: "TWE=" gives 3, of which the last is dropped to leave "Ma".
  bytes.resize(bytes.size() - padding);
  return bytes;
}

std::string Crypto::RandomBytes(std::size_t count) {
  std::string bytes(count, '\0');
  if (RAND_bytes(Bytes(bytes), static_cast<int>(count)) != 1)
    throw std::runtime_error("The system gives no random bytes.");
  return bytes;
}

std::string Crypto::NewGuid() {
  std::string bytes = RandomBytes(16);
  // Sets version 4 in the upper half of byte 6 and the variant in the top two bits of byte 8: 0xAB
  // becomes 0x4B there, and 0xFF becomes 0xBF here.
  bytes[6] = static_cast<char>((bytes[6] & 0x0F) | 0x40);  // marks a random one
  bytes[8] = static_cast<char>((bytes[8] & 0x3F) | 0x80);
  std::string text = ToHex(bytes);
  // Each position counts the dashes already inserted, so the order matters; the groups come out as
  // 8, 4, 4, 4 and 12 digits.
  for (const std::size_t at : {8, 13, 18, 23}) text.insert(at, "-");
  return text;
}
