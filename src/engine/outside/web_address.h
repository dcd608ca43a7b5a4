#pragma once
#include <optional>
#include <string>

// Addresses on the web, as the requests read them. Only http and https count: all else gives nothing.
namespace WebAddress {

std::optional<std::string> Encode(const std::string& address);  // its blanks and foreign letters
std::optional<std::string> Resolve(const std::string& page, const std::string& reference);
std::string Unescape(const std::string& part);                // "%20" is a blank
bool IsSameSite(const std::string& a, const std::string& b);  // by scheme, host and port

}  // namespace WebAddress
