#pragma once
#include "engine/draw/sprite.h"

// A texture whose pixels also stay in main memory: fetching a photo back from the graphics memory takes many frames.
//
//   const auto photo = Sprite::Of(std::make_shared<KeptTexture>(std::move(picture)));
//   SavePicture(KeptTexture::PixelsOf(*photo), path);
class KeptTexture : public Texture {
 public:
  explicit KeptTexture(Picture picture) : Texture(picture), _pixels(std::make_shared<Picture>(std::move(picture))) {}

  // Of any sprite; at no cost where it is the whole of such a texture.
  static std::shared_ptr<const Picture> PixelsOf(const Sprite& sprite) {
    const auto* const kept = dynamic_cast<const KeptTexture*>(sprite.Page.get());
    const bool isWhole = kept && sprite.Uv() == Rect{0, 0, 1, 1};
    return isWhole ? kept->_pixels : std::make_shared<const Picture>(sprite.Read());
  }

 private:
  std::shared_ptr<const Picture> _pixels;
};
