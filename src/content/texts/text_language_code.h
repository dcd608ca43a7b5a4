#pragma once
#include <string_view>

#include "engine/outside/system_language.h"

// What the translations of stories go by: "ja", "zh-Hans"; "en" for a language that has no code of its own.
std::string_view TextLanguageCode(SystemLanguage language);
