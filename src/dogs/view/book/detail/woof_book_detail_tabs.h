#pragma once
#include "dogs/view/interfaces/i_woof_book_detail_view.h"
#include "ui/widgets/badge_view.h"

// Which of a dog's pages is shown, and the badges on their tabs.
class WoofBookDetailTabs : public Component {
 public:
  WoofBookTabs CurrentTab = WoofBookTabs::Profile;
  Event<WoofBookTabs> OnTabSelected;  // not raised: the clicks are those of the TabView beside it

  void SetProfileAttention(bool isDue) { _profileBadge->ToggleVisible(isDue); }
  void SetFriendshipAttention(bool isDue) { _friendshipBadge->ToggleVisible(isDue); }

 private:
  Handle<BadgeView> _profileBadge, _friendshipBadge;
  DESCRIBE(_profileBadge, _friendshipBadge)
};
