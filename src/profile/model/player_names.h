#pragma once
#include <string>
#include <string_view>

#include "engine/outside/system_language.h"

class ILocalisationManager;

// Names and mottos are never typed: they are rolled from lists of keys, and stored as the texts of that moment.
namespace PlayerNames {

std::string TextOf(std::string_view entry, const ILocalisationManager& texts);  // empty where a list had no entry
std::string Compose(const std::string& title, const std::string& firstName, const std::string& surname,
                    SystemLanguage language);

}  // namespace PlayerNames
