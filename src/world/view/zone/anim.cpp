/*
 * Repeats the wave over the state machines found when it began; one that has since gone is passed
 * over but keeps its pause, so by default ten take 10 × 0.05 + 0.5 = 1 second a round.
 */
#include "world/view/zone/anim.h"

#include "engine/motion/state_machine.h"

Task Anim::Wave() {
  const std::vector<Handle<StateMachine>> animators = Owner().GetAllInChildren<StateMachine>();
  while (true) {
    for (const auto& animator : animators) {
      if (animator) animator->SetTrigger("DoAnimation");
      co_await Seconds(WaitBetween);
    }
    co_await Seconds(WaitEnd);
  }
}
