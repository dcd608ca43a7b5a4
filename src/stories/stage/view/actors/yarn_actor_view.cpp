/*
 * Moves, scales and mirrors an actor's objects, at once or over a time.
 */
#include "stories/stage/view/actors/yarn_actor_view.h"

#include "engine/motion/tween.h"

void YarnActorView::Place(Vector2 position, float scale) {
  Owner().SetPosition(position);
  Owner().SetLocalScale(scale);
}

// Despite its name, speed is a length of time in seconds: 2 means that the actor arrives after two
// seconds, however far it goes. The wait is a timer of its own and doesn't depend on the tween.
Task YarnActorView::SetPosition(Vector2 position, float speed) {
  Tween::Move(Owner(), position, speed, Ease::Linear);
  co_await Seconds(speed);
}

Task YarnActorView::SetScale(float scale, float speed) {
  Tween::Scale(Owner(), scale, speed, Ease::Linear);
  co_await Seconds(speed);
}

void YarnActorView::Mirror(Object& part) {
  // Turns the sign of x alone, so the size stays and a second call restores the first look.
  const Vector3 scale = part.LocalScale();
  part.SetLocalScale({-scale.x, scale.y, scale.z});
}
