/*
 * Shows either the full or the dark heart. OnStart looks at the flag once and starts the beat as a
 * task, which scales the full heart a little each frame.
 */
#include "dogs/view/book/friendship/friendship_heart_view.h"

namespace {

constexpr Color FilledBackground{0.8784314f, 0.85490197f, 0.5411765f, 1};
constexpr float FirstSize = 3, Largest = 1.4f, Smallest = 0.8f, StepPerFrame = 0.02f;

}  // namespace

void FriendshipHeartView::SetElements(bool filled) {
  _fullHeart->Owner().SetActive(filled);
  _darkHeart->Owner().SetActive(!filled);
  if (filled) _bG->Tint = FilledBackground;
}

void FriendshipHeartView::OnStart() {
  if (_animatingHeart) Start(Pulse());
}

Task FriendshipHeartView::Pulse() {
  co_await Seconds(0.1);
  float ratio = FirstSize;
  while (_animatingHeart) {
    for (const float goal : {Largest, Smallest}) {
      while (ratio != goal) {
        // Moves by at most 0.02 and lands exactly on the goal, so the comparison above can end the
        // loop: 3, 2.98 and so on to 1.4.
        ratio = std::clamp(goal, ratio - StepPerFrame, ratio + StepPerFrame);
        _fullHeart->Owner().SetLocalScale(ratio);
        co_await NextFrame();
      }
    }
  }
  _fullHeart->Owner().SetLocalScale(1);
}
