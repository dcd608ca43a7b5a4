#pragma once
#include "engine/core/run/container.h"
#include "engine/outside/phone/i_gallery_service.h"
#include "engine/outside/phone/local/kept_file.h"

class PhoneScreen;

// Stands in where there is no gallery: the folder "gallery" in the data folder, and the player's answer in
// "gallery.json".
class LocalGalleryService : public IGalleryService, public Tracked {
 public:
  explicit LocalGalleryService(Container& container);

  bool IsFull = false;  // then no picture is saved
  void SetPermission(Permission permission);

  Permission GetPermission() const override;
  void RequestPermission(Callback<Permission> done) override;
  void OpenAppSettings() override;
  void SaveImage(SharedBytes png, const std::string& album, const std::string& fileName,
                 Callback<std::optional<std::string>> done) override;

 private:
  struct Kept {
    std::optional<bool> IsAllowed;
    DESCRIBE(IsAllowed)
  };

  PhoneScreen& _screen;
  Kept _kept;
  KeptFile _file{"gallery.json", _kept};
  std::optional<BackgroundJobs> _writer;  // from the first picture on
};
