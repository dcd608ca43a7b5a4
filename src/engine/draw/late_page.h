#pragma once
#include <memory>

#include "engine/draw/texture.h"

// An atlas page that is decoded when its pixels are first asked for. A run without a screen seldom looks, and would
// spend most of its time on pictures.
class LatePage : public Texture {
 public:
  static inline bool AreUsed = false;  // by Texture::Load, from now on

  explicit LatePage(SharedBytes file);  // throws InvalidDataError

 private:
  struct Decoded : Texture {
    using Texture::Name;
    using Texture::Texture;
  };
  uint32_t Name() const override;

  mutable SharedBytes _file;
  mutable std::unique_ptr<Decoded> _decoded;
};
