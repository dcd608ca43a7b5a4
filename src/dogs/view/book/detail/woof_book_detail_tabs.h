#pragma once
#include "ui/widgets/badge_view.h"

// The badges on the tabs of a dog's pages.
class WoofBookDetailTabs : public Component {
 public:
  void SetProfileAttention(bool isDue) { _profileBadge->ToggleVisible(isDue); }
  void SetFriendshipAttention(bool isDue) { _friendshipBadge->ToggleVisible(isDue); }

 private:
  Handle<BadgeView> _profileBadge, _friendshipBadge;
  DESCRIBE(_profileBadge, _friendshipBadge)
};
