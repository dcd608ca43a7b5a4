#pragma once
#include <string>

#include "engine/core/log/log.h"

// The tutorials' lines stand out in the log.
inline std::string InOrange(const std::string& text) { return "<color=orange>" + text + "</color>"; }
inline void LogTutorial(const std::string& text) { Log::Plain(InOrange(text)); }
