#pragma once
#include <optional>
#include <string>

// The device's key chain: texts that outlive the game's own files, so that a game that is installed
// again finds them. Only iPhones have one; for them this stands in with a file in the user's
// configuration folder. Elsewhere each call logs that there is none, and reads give nothing.
namespace KeyChain {

void SetService(const std::string& service);
std::optional<std::string> GetKeyChainValue(const std::string& key, const std::string& accessGroup);
void SetKeyChainValue(const std::string& key, const std::string& value, const std::string& accessGroup);
void DeleteKeyChainValue(const std::string& key, const std::string& accessGroup);

}  // namespace KeyChain
