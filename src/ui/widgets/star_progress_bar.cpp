/*
 * Shows either stars or an XP bar, and lets the stars grow frame by frame. The first update of a
 * showing applies the fields and fixes how many stars grow; disabling forgets that number and
 * shrinks the stars to nothing, so that the next showing starts afresh.
 */
#include "ui/widgets/star_progress_bar.h"

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/image.h"

void StarProgressBar::Initialise(Container&) {
  _stars = {Owner().Find("Stars/Star0"), Owner().Find("Stars/Star1"), Owner().Find("Stars/Star2")};
}

void StarProgressBar::SetDisplay() {
  for (const char* part : {"XPBar", "XPBarBackground"}) Owner().Find(part)->SetActive(!displayStars);
  for (const char* part : {"Stars", "StarsBackground"}) Owner().Find(part)->SetActive(displayStars);
  // Written back into the field, so 5 becomes 3. OnUpdate copies it afterwards and uses it as the
  // bound for _stars.
  starLevel = std::min(starLevel, static_cast<int32_t>(_stars.size()));
  Owner().Find("XPBar")->Get<Image>()->SetAmount(xPfill);
}

void StarProgressBar::OnUpdate() {
  // An optional, so that a showing with 0 stars also counts as decided and isn't set up again in
  // each frame.
  if (!_growing) {
    SetDisplay();
    _growing = starLevel;
  }
  const float growth = Clock::Delta() * growFactor;
  for (int32_t i = 0; i < *_growing; ++i) {
    Object& star = *_stars[i];
    // The last step isn't cut off: a star at 0.9 that gains 0.2 in a frame ends at 1.1 with a
    // maxSize of 1.
    if (star.LocalScale().x < maxSize) star.SetLocalScale(star.LocalScale() + Vector3{growth, growth, growth});
  }
}

void StarProgressBar::OnDisable() {
  _growing.reset();
  for (const Handle<Object>& star : _stars)
    if (star) star->SetLocalScale(Vector3{});
}
