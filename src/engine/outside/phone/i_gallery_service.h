#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/data/shared_bytes.h"
#include "engine/core/run/callback.h"

// The device's gallery of pictures, into which an app may write when the player lets it.
class IGalleryService {
 public:
  enum class Permission : int32_t { Denied, Granted, ShouldAsk };

  virtual ~IGalleryService() = default;
  virtual Permission GetPermission() const = 0;
  virtual void RequestPermission(Callback<Permission> done) = 0;
  virtual void OpenAppSettings() = 0;  // where a player takes back a refusal

  // Hears the picture's path, or nothing when it couldn't be saved.
  virtual void SaveImage(SharedBytes png, const std::string& album, const std::string& fileName,
                         Callback<std::optional<std::string>> done) = 0;
};
