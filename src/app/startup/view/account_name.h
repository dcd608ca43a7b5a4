#pragma once
#include <string>

#include "content/texts/i_localisation_manager.h"

// An account's name as players read it: one that is linked to nothing is a guest's.
inline std::string AccountName(const std::string& name, const ILocalisationManager& texts) {
  return name == "Guest" ? texts.GetString("ACCOUNT_GUEST") : name;
}
