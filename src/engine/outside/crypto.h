#pragma once
#include <string>
#include <string_view>

// Digests, ciphers and codes, all over plain bytes.
namespace Crypto {

std::string Md5(std::string_view bytes);  // 32 lower-case hexadecimal digits

// AES with a 128-bit key in CBC mode, padded as PKCS7; key and initialisation vector are 16 bytes
// each. Decrypting throws InvalidDataError for what was not encrypted so.
std::string EncryptAes(std::string_view bytes, std::string_view key, std::string_view vector);
std::string DecryptAes(std::string_view bytes, std::string_view key, std::string_view vector);

std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);  // throws InvalidDataError

std::string RandomBytes(std::size_t count);  // unguessable, unlike those of Random
std::string NewGuid();                       // "0f8fad5b-d9cb-469f-a165-70867728950e"

}  // namespace Crypto
