#pragma once
#include <optional>
#include <string>
#include <string_view>

// The form in which data files are served and stored: a character, the 16 of the initialisation vector,
// another character, and the enciphered content in Base64. The two single characters mean nothing. The key is a
// setting of the build (CMakeLists.txt).
namespace EncryptionManager {

std::optional<std::string> Decrypt(std::string_view stored);  // nothing when it isn't of that form
std::string Encrypt(std::string_view content);                // the same text for the same content

}  // namespace EncryptionManager
