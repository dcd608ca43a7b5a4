#pragma once
#include <cstdint>
#include <memory>

#include "engine/draw/texture.h"

// Smaller or larger copies of a texture, made by the graphics card.
namespace TextureExtensions {

std::shared_ptr<Texture> CopyAndScale(const std::shared_ptr<Texture>& src, int32_t width, int32_t height);
// Of a part: its pixels, from the upper left corner.
std::shared_ptr<Texture> CopyAndScaleArea(const std::shared_ptr<Texture>& src, int32_t width, int32_t height,
                                          const Rect& sourceRect);

}  // namespace TextureExtensions
