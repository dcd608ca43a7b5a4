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

// The one user of an access group, which the games that share it all know: {"userId":"...","uuid":"..."}.
std::optional<std::string> BindGetKeyChainUser(const std::string& accessGroup);
void BindSetKeyChainUser(const std::string& userId, const std::string& uuid, const std::string& accessGroup);
void BindDeleteKeyChainUser(const std::string& accessGroup);

}  // namespace KeyChain
