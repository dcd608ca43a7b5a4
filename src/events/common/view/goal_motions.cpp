/*
 * Builds the fill of a goal's bar and the bounce of its stamp, which is made visible before it
 * moves.
 */
#include "events/common/view/goal_motions.h"

#include "engine/scene/widgets/progress_bar.h"
#include "ui/elements/sound_cue.h"

TweenRun GoalMotions::Fill(ProgressBar& bar, int32_t current, int32_t target) {
  constexpr float SecondsToFull = 1.5f;
  // A target of 0 counts as full, which also avoids the division. With 50 of 200 the bar goes to
  // 0.25 in 0.375 seconds.
  const float fill = target > 0 ? std::clamp(static_cast<float>(current) / static_cast<float>(target), 0.f, 1.f) : 1;
  return Tween::To(bar, &ProgressBar::Value, &ProgressBar::SetValue, fill, fill * SecondsToFull, Ease::OutQuad);
}

Sequence GoalMotions::Stamp(Object& stamp) {
  stamp.SetActive(true);
  if (const auto sound = stamp.Get<SoundCue>()) sound->Play();
  return Sequence(stamp)
      .Append(Tween::Scale(stamp, 1.5f, 0.01f))
      .Append(Tween::Scale(stamp, 0.8f, 0.3f))
      .Append(Tween::Scale(stamp, 1.2f, 0.2f))
      .Append(Tween::Scale(stamp, 1.f, 0.1f));
}
