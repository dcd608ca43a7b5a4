/*
 * Draws the clip from the seconds left at each change of the video, and silences the game from its
 * first showing until it is gone.
 */
#include "services/view/phone/phone_video_view.h"

#include <cmath>

#include "engine/core/data/text.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/sound/sounds.h"

namespace {
constexpr float Speed = 180;  // pixels a second
}

void PhoneVideoView::Connect(Container& container) {
  _sounds = &container.Get<Sounds>();
  _close->Clicked.Add<&PhoneScreen::GoBack>(Screen());
  _clip->Clicked.Add(*this, [this] { Screen().GetVideo()->Clicked(); });
}

bool PhoneVideoView::Show() {
  const auto& video = Screen().GetVideo();
  if (!video) {
    _seconds.reset();
    _sounds->SetSilent(false);
    return false;
  }
  // Taken only at the first change of a clip: the full length must stay fixed while SecondsLeft
  // runs down.
  if (!_seconds) Begin(video->SecondsLeft);
  _countdown->SetText(ToText(ToInt(std::ceil(video->SecondsLeft))));
  // In a clip of 10 seconds the dog goes from 900 through 0 to -900, so it is in the middle at
  // half time.
  const float fromMiddle = static_cast<float>(*_seconds / 2 - video->SecondsLeft);
  _dog->Owner().GetRect()->SetAnchoredPosition({-fromMiddle * Speed, 0});  // the way it faces
  return true;
}

void PhoneVideoView::Begin(double seconds) {
  _seconds = seconds;
  _sounds->SetSilent(true);
  // The figure stays from an earlier clip and isn't loaded twice.
  if (_dog->GetSkeleton()) return;
  Figure::Load(GetContainer().Get<AssetSource>(), _dogID, _dogID + "_SkeletonData",
               {*this, [this](auto figure) { ShowDog(figure); }});
}

void PhoneVideoView::ShowDog(std::shared_ptr<const Figure> figure) {
  if (!figure) return;
  _dog->SetFigure(std::move(figure));
  Skeleton& dog = *_dog->GetSkeleton();
  dog.Wear(std::vector<std::string>{"01"});
  // The same speed as the movement in Show, so that the steps fit the way covered.
  dog.SetGroundSpeed(Speed);
  dog.Play("Stand_Side/Walk", Repeat::Loop);
}
