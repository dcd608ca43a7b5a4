/*
 * Walks the active objects of all scenes, parents before children, and lets their components draw.
 * Now and State carry what holds from above: each object adds its own, its components may change
 * State for those after them and for the children, and both are put back at the end, so nothing
 * leaks to a sibling.
 */
#include "engine/scene/drawing/painter.h"

#include "engine/scene/objects/scene.h"

void Painter::PaintAll() {
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots()) Paint(*root);
}

void Painter::Paint(const Object& object) {
  if (!object.IsActive()) return;
  const Surroundings surroundings = Now;
  const DrawState state = State;
  Now.Add(object);
  // A new clip is listed only where it changes; children without their own reuse the parent's.
  if (Now.Clip != surroundings.Clip) State.Clip = List.AddClip(*Now.Clip);
  // Opens just the groups this object added: with one above and two now, one is opened here and
  // one closed below. Both loops stand outside the alpha test so that they stay paired.
  for (int32_t group = surroundings.Groups.Count; group < Now.Groups.Count; ++group)
    List.BeginGroup(Now.Groups.Orders[static_cast<std::size_t>(group)]);
  if (Now.Alpha > 0) {
    for (const auto& component : object.Components())
      if (component->GetHooks().draw && component->IsShown()) component->OnDraw(*this);
    for (const Object* child : object.Children()) Paint(*child);
  }
  for (int32_t group = surroundings.Groups.Count; group < Now.Groups.Count; ++group) List.EndGroup();
  Now = surroundings;
  State = state;
}

Brush Painter::MakeBrush(const Component& component, const Color& tint) const {
  Brush brush{List, Now.Order, component.Owner().World()};
  // Alphas multiply: a tint of 0.5 in a group of 0.5 is drawn at 0.25.
  brush.Tint = tint.WithAlpha(tint.a * Now.Alpha);
  brush.State = State;
  return brush;
}
