#pragma once
#include <vector>

#include "engine/core/described.h"
#include "engine/outside/device.h"

// What is decided for a build.
struct ApplicationSettings {
  bool SaveLocally = true;        // the game is saved to a file here, and nobody logs in to the server
  float CheckMailFrequency = 30;  // seconds between looks into the server's mailbox
  std::vector<SystemLanguage> SupportedLanguages = {SystemLanguage::English, SystemLanguage::German,
                                                    SystemLanguage::Japanese};  // in any other it is English
  bool OverrideLanguage = false;  // Language counts, not what the device is set to
  SystemLanguage Language = SystemLanguage::Afrikaans;

  SystemLanguage CurrentLanguage() const { return OverrideLanguage ? Language : Device::Current().Language; }

  DESCRIBE(SaveLocally, CheckMailFrequency, SupportedLanguages, OverrideLanguage, Language)
};
