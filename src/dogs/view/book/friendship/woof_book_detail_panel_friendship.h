#pragma once
#include <vector>

#include "dogs/view/book/friendship/woof_book_friendship_story_view.h"
#include "dogs/view/interfaces/i_woof_book_detail_view.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/stub_factory.h"

struct DogYarn;

// A dog's journey in the dog book: a heart for each of its stories but the first, along a path that winds down the
// page. Its figure stands on the last heart whose story is played, and walks there when the player comes from that
// story.
class WoofBookDetailPanelFriendship : public Component, public virtual IWoofBookDetailPanelFriendship {
 public:
  using Factory = StubFactory<WoofBookDetailPanelFriendship>;

  void SetElements(DogModel& dog);
  void DestroySelf() override { Owner().Destroy(); }

  void OnStart() override;

 private:
  void SetUpStoryViews();
  void SpawnViews(int32_t totalCount);
  void FillHearts();
  void PlaceRewards();
  void BubbleUpOnRewardRequested(int32_t level) { OnCollectRewardRequested(level); }

  int32_t CalculateDogIntendedPosition() const;  // the index of a heart
  void SetDogParent(Object& position);
  Task EnsureDogPosition();
  Task AnimateDogMove();
  void ScrollTo(const WoofBookFriendshipStoryView& heart) const;

  Handle<DogModel> _dogModel;
  std::vector<const DogYarn*> _allYarns;  // by chapter, from 0
  std::vector<Handle<WoofBookFriendshipStoryView>> _storyViews;
  Handle<WoofBookFriendshipStoryView> _currentHeart;  // none beyond the last one

  Handle<Object> _scrollContent, _dogHolder, _endBanner;
  Handle<LocalisedText> _dogName;
  Handle<Image> _faceIcon, _faceIconEnd, _dogIcon;
  int32_t COLUMN_COUNT = WoofBookFriendshipStoryView::HeartsInRow;
  DESCRIBE(_scrollContent, _dogHolder, _endBanner, _dogName, _faceIcon, _faceIconEnd, _dogIcon, COLUMN_COUNT)
};
