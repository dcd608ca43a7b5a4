/*
 * Works out from the game's clock where the band of light stands and sets it in the painter's
 * State for what is drawn after it.
 */
#include "engine/scene/drawing/shine_sweep.h"

#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"

void ShineSweep::OnDraw(Painter& painter) {
  // With a Period of 3 and a Duration of 0.8, second 3.4 gives 0.5, the middle; from 0.8 to 3
  // nothing shines.
  const float way = static_cast<float>(std::fmod(Clock::Time(), Period)) / Duration;
  if (Amount <= 0 || way >= 1) return;
  const Rect rect = Owner().GetRect()->GetRect();
  const float width = rect.width / 3;  // of the band, which leans to the right
  const Affine world = Owner().World();
  // Starts and ends one band's width outside: on a width of 300 it runs from -100 to 400, so it
  // doesn't pop up inside.
  const Vector2 middle{rect.x - width + way * (rect.width + 2 * width), rect.Center().y};
  painter.State.Shine = painter.List.AddShine({world * middle, world.Direction({width / 2, -width / 6}), Amount});
}
