#pragma once
#include <string>
#include <string_view>

#include "platform/platform_server_settings.h"

// Turns texts into the form in which the platform client keeps them: encrypted, and each byte written
// as three decimal digits. May be used from any thread.
class ReturnedDataSerialiser {
 public:
  explicit ReturnedDataSerialiser(const PlatformServerSettings& settings,
                                  bool encrypts = true);  // or keeps them as they are

  std::string Serialise(std::string_view text) const;
  std::string Deserialise(std::string_view digits) const;  // throws InvalidDataError

  static std::string BytesToString(std::string_view bytes);
  static std::string StringToBytes(std::string_view digits);  // throws InvalidDataError

 private:
  std::string _key, _vector;
  bool _encrypts;
};
