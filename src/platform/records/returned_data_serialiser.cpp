/*
 * Converts texts to and from their stored form. Serialise encrypts first and then spells the bytes
 * as digits; Deserialise undoes this in reverse order. Without encryption both hand the text back
 * unchanged, so the two sides must be set up alike.
 */
#include "platform/records/returned_data_serialiser.h"

#include <charconv>

#include "engine/core/log/errors.h"
#include "engine/outside/crypto.h"

namespace {

// Takes two hex digits for each byte: "0aff" gives the bytes 10 and 255.
std::string FromHex(std::string_view digits) {
  std::string bytes;
  for (std::size_t i = 0; i + 1 < digits.size(); i += 2) {
    unsigned char byte = 0;
    std::from_chars(&digits[i], &digits[i] + 2, byte, 16);
    bytes += static_cast<char>(byte);
  }
  return bytes;
}

}  // namespace

ReturnedDataSerialiser::ReturnedDataSerialiser(const PlatformServerSettings& settings, bool encrypts)
    : _key(FromHex(settings.CacheKey)), _vector(FromHex(settings.CacheVector)), _encrypts(encrypts) {}

std::string ReturnedDataSerialiser::Serialise(std::string_view text) const {
  if (!_encrypts) return std::string(text);
  return BytesToString(Crypto::EncryptAes(text, _key, _vector));
}

std::string ReturnedDataSerialiser::Deserialise(std::string_view digits) const {
  if (!_encrypts) return std::string(digits);
  return Crypto::DecryptAes(StringToBytes(digits), _key, _vector);
}

std::string ReturnedDataSerialiser::BytesToString(std::string_view bytes) {
  // Leading zeros are kept, so byte 7 becomes "007" and 65 becomes "065". StringToBytes relies on
  // this fixed width to cut the digits apart without separators.
  std::string digits(bytes.size() * 3, '0');
  char* next = digits.data();
  for (const unsigned char byte : bytes) {
    *next++ = static_cast<char>('0' + byte / 100);
    *next++ = static_cast<char>('0' + byte / 10 % 10);
    *next++ = static_cast<char>('0' + byte % 10);
  }
  return digits;
}

std::string ReturnedDataSerialiser::StringToBytes(std::string_view digits) {
  std::string bytes(digits.size() / 3, '\0');
  if (digits.size() % 3 != 0) throw InvalidDataError("The digits don't come in threes.");
  for (std::size_t i = 0; i < bytes.size(); ++i) {
    int byte = 0;
    for (const char digit : digits.substr(i * 3, 3)) {
      if (digit < '0' || digit > '9') throw InvalidDataError("There is more than digits.");
      byte = byte * 10 + (digit - '0');
    }
    // Three digits reach 999, but a byte ends at 255, so "256" is refused.
    if (byte > 255) throw InvalidDataError("Three digits are no byte.");
    bytes[i] = static_cast<char>(byte);
  }
  return bytes;
}
