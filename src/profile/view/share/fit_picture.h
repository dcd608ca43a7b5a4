#pragma once
#include <algorithm>

#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/rect_transform.h"

// Shows a picture as large as fits the room, and gives the element its shape, so that a frame around it can follow.
inline void FitPicture(Image& image, SpriteRef picture, Vector2 room) {
  const Vector2 size = picture->Size;
  image.Owner().GetRect()->SetSize(size * std::min(room.x / size.x, room.y / size.y));
  image.SetPicture(std::move(picture));
}
