#pragma once
#include <memory>
#include <string_view>

#include "engine/core/data/shared_bytes.h"
#include "engine/core/run/callback.h"
#include "engine/draw/sprite.h"

// Where scene files, figures and sounds get what they show: pictures and files by bundle and name. The
// bundle "" is what comes with the program and is always open. Bound in the app's container.
class AssetSource {
 public:
  virtual ~AssetSource() = default;

  // At once, from a bundle that is open; nothing when it isn't, or hasn't such an asset.
  virtual SharedBytes GetFile(std::string_view bundle, std::string_view name) = 0;
  virtual std::shared_ptr<const Sprite> GetSprite(std::string_view bundle, std::string_view name) = 0;

  // Whether GetSprite would answer without decoding a page, which holds up the frame.
  virtual bool IsSpriteReady(std::string_view bundle, std::string_view name) {
    return GetSprite(bundle, name) != nullptr;
  }

  // In a later frame, with the bundle fetched and the picture decoded in the background.
  virtual void LoadFile(std::string_view bundle, std::string_view name, Callback<SharedBytes> then) = 0;
  virtual void LoadSprite(std::string_view bundle, std::string_view name,
                          Callback<std::shared_ptr<const Sprite>> then) = 0;
};
