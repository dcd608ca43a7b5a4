/*
 * Places one marker per goal in proportion to the last goal, which has to be the largest, and
 * hides the markers left over.
 */
#include "livestream/view/play/live_stream_goal_positioner.h"

#include <algorithm>

#include "engine/scene/objects/object.h"

void LiveStreamGoalPositioner::SetGoals(const std::vector<int32_t>& goals) {
  for (std::size_t i = 0; i < _goalTransforms.size(); ++i) {
    RectTransform& marker = *_goalTransforms[i];
    marker.Owner().SetActive(i < goals.size());
    if (i >= goals.size()) continue;
    // Goals of 100, 250 and 500 on a bar 400 wide give x 80, 200 and 400. A last goal of 0 is
    // divided by 1.
    const float share = static_cast<float>(goals[i]) / static_cast<float>(std::max(goals.back(), 1));
    const Vector2 place{_fillRect->Size().x * share, marker.AnchoredPosition().y};
    if (place != marker.AnchoredPosition()) marker.SetAnchoredPosition(place);
  }
}
