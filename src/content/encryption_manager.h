#pragma once
#include <optional>
#include <string>
#include <string_view>

// The form in which data files are served and stored: a character, the 16 of the initialisation vector,
// another character, and the enciphered content in Base64. The two single characters mean nothing.
namespace EncryptionManager {

inline constexpr std::string_view KEY = "hollowmeregarden";

std::optional<std::string> Decrypt(std::string_view stored);  // nothing when it isn't of that form
std::string Encrypt(std::string_view content);                // the same text for the same content

}  // namespace EncryptionManager
