/*
 * Draws active objects depth first, each before its children. Now carries order, opacity and state
 * downwards and is put back after each object, so siblings don't affect one another.
 */
#include "painter.h"

#include "scene.h"

void Painter::PaintAll() {
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots()) Paint(*root);
}

void Painter::Paint(const Object& object) {
  if (!object.IsActive()) return;
  const Context before = Now;
  Now.Order.Z += object.OwnZ();
  for (const auto& component : object.Components())
    if (component->IsDrawn()) component->OnDraw(*this);
  for (const Object* child : object.Children()) Paint(*child);
  // Closes only the groups begun since this object's start, and after its children, so that they
  // lie inside: from 1 before to 3 now, two are ended.
  for (; Now.Groups > before.Groups; --Now.Groups) List.EndGroup();
  Now = before;
}

Brush Painter::MakeBrush(const Component& component, const Color& tint) const {
  Brush brush{List, Now.Order, component.Owner().World()};
  brush.Tint = tint.WithAlpha(tint.a * Now.Alpha);
  brush.State = Now.State;
  return brush;
}

void Painter::BeginGroup(const DrawOrder& order) {
  List.BeginGroup(order);
  ++Now.Groups;
}
