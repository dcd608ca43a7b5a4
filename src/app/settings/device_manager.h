#pragma once
#include <string>
#include <string_view>

#include "engine/core/run/container.h"
#include "engine/outside/system_language.h"

struct ApplicationSettings;

// What the game asks about the device it runs on, as the build's settings let it appear.
class DeviceManager : public Tracked {
 public:
  explicit DeviceManager(Container& container);

  SystemLanguage GetCurrentLanguage() const;
  std::string_view GetCurrentLanguageCode() const { return GetLanguageCode(GetCurrentLanguage()); }
  static std::string_view GetLanguageCode(SystemLanguage language) { return LanguageCode(language); }

  const std::string& GetVersion() const;
  static const std::string& GetDeviceModel();
  static bool IsTallScreen();  // more than twice as high as wide
  bool IsiOS() const;          // an iPhone, or it is simulated
  static bool IsAmazon();

 private:
  const ApplicationSettings& _globalSettings;
};
