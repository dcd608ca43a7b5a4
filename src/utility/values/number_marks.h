#pragma once
#include <string>
#include <string_view>

#include "engine/outside/system_language.h"

// Numbers are written as "1,234.5" throughout, in files and in the log too. What a player reads gets the marks
// of the player's language:
//
//   _rate->SetText(NumberMarks::ForPlayer(FormatNumber(rate, "0.0")));  // "0,5" in German
namespace NumberMarks {

void SetLanguage(SystemLanguage language);
std::string ForPlayer(std::string_view number);  // whatever else stands around it has neither mark

}  // namespace NumberMarks
