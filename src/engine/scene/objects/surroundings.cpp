/*
 * Gathers what an object inherits by going up to its root and then applying each level on the way
 * down. Parents must come first, since a component may overwrite what came from above.
 */
#include "engine/scene/objects/surroundings.h"

#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/object.h"

void Surroundings::ClipTo(const Rect& area) {
  if (!Clip) {
    Clip = area;
    return;
  }
  const float x = std::max(Clip->x, area.x), y = std::max(Clip->y, area.y);
  // Areas that don't meet give a size of zero, never a negative one: 0 to 10 and 20 to 30 start at
  // 20 with a width of max(10 - 20, 0) = 0.
  Clip = {x, y, std::max(std::min(Clip->MaxX(), area.MaxX()) - x, 0.f),
          std::max(std::min(Clip->MaxY(), area.MaxY()) - y, 0.f)};
}

void Surroundings::Add(const Object& object) {
  Order.Z += object.OwnZ();
  for (const auto& component : object.Components())
    if (component->GetHooks().surround && component->IsActive()) component->Surround(*this);
}

Surroundings Surroundings::Of(const Object& object) {
  Surroundings all;
  if (const Object* parent = object.Parent())
    all = Of(*parent);
  else if (const Handle<Camera> camera = Camera::Main())
    all.Seen = camera->Layers.Bits;
  all.Add(object);
  return all;
}
