/*
 * Taps the cat when it is on the screen and accepts its video. Once a video was watched, the cat
 * is left alone.
 */
#include "tools/drive/keeper/activities/village_cat.h"

bool VillageCat::Do() {
  constexpr Vector2 Ahead{500, 0};  // it doesn't wait for the view
  const auto cats = Finger::FindShown("VideoCat/Rig");
  if (cats.empty() || _visit.HasDone("watch a video for the cat")) return false;
  const Handle<Object> cat = cats.front();
  _visit.Say("stop the cat");
  if (const auto place = Finger::FreePlaceOn(*cat)) _visit.Hand.Tap(*place);
  _visit.Pause();
  // Without a video the view moves ahead of the cat, if it is still there after the pause. The
  // place is worked out once, so the view heads for a fixed spot.
  if (_visit.WatchVideo("PopupWindow/Content/Buttons/AcceptButton"))
    _visit.Say("watch a video for the cat");
  else if (cat)
    _visit.PanTo([place = Finger::PlaceOf(*cat) + Ahead] { return place; });
  return true;
}
