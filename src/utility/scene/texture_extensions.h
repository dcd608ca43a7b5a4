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
// Puts such a copy in its place. Sprites keep the texture that they were cut from.
void Scale(std::shared_ptr<Texture>& src, int32_t width, int32_t height);

}  // namespace TextureExtensions
