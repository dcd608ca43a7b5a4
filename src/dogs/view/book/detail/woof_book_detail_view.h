#pragma once
#include "dogs/view/book/detail/woof_book_detail_tabs.h"
#include "dogs/view/interfaces/i_woof_book_detail_view.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/scroll_area.h"
#include "ui/buttons/button_view.h"
#include "ui/hud/hud_panel_close_view.h"
#include "ui/widgets/tab_view.h"

struct DogStoryElement;

// A dog's pages, which slide over the list from the right: a header and two tabs. Each visit to a tab builds its page
// anew; the header stays as it was when the dog was given.
class WoofBookDetailView : public HUDPanelCloseView, public virtual IWoofBookDetailView {
 public:
  Event<DogModel&, const DogStoryElement&> OnStoryOpenRequest;  // no page raises it yet

  void ShowDogDetail(Handle<DogModel> dog) override;
  void ShowDogFriendship(Handle<DogModel> dog) override;
  bool IsFriendshipTab() const override { return _detailTabsPanel->CurrentTab == WoofBookTabs::Friendship; }
  void ParentMoveOut(Callback<> callback) override;
  void HandleOnTabSelected(WoofBookTabs selectedTab);

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnUpdate() override;

 private:
  bool TurnTo(WoofBookTabs tab, const Handle<DogModel>& dog);  // false without a dog to show
  void ParentMoveIn();
  void LoadHeader();

  Handle<RectTransform> _parentNode;
  Handle<Image> _shade, _iconSprite, _loyaltyBar;
  Handle<Label> _dogName, _nextLevelText, _heartPerMinText;
  Handle<ButtonView> _backButton, _guidanceButton;
  Handle<TabView> _tabPanel;
  Handle<WoofBookDetailTabs> _detailTabsPanel;
  Handle<ScrollArea> _detailScrollPanel;

  Handle<DogModel> _dogModel;
  Vector2 _parentNodeOriPos;  // beside the screen
  bool _isMovedIn = false;
  TweenRun _slide;
  DESCRIBE_MORE(HUDPanelCloseView, _parentNode, _shade, _iconSprite, _loyaltyBar, _dogName, _nextLevelText,
                _heartPerMinText, _backButton, _guidanceButton, _tabPanel, _detailTabsPanel, _detailScrollPanel)
};
