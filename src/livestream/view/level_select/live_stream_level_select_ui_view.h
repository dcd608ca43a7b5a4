#pragma once
#include <vector>

#include "livestream/view/interfaces/i_live_stream_level_select_view.h"
#include "ui/buttons/button_view.h"
#include "ui/carousel/carousel.h"
#include "ui/hud/hud_panel_close_view.h"

class LevelCardView;

// The streams on offer: above the one that leads to the next level, below a carousel of those for prizes.
class LiveStreamLevelSelectUIView : public HUDPanelCloseView, public virtual ILiveStreamLevelSelectView {
 public:
  void Populate(int32_t level) override;
  void RequestClose() { OnCloseRequested(); }

  void OnCreate() override;

 private:
  void ShowBoss(const LiveStreamRef& boss);
  void ShowGrinds(const std::vector<LiveStreamRef>& grinds);
  void AddPage(Object& page);
  void Hook(LevelCardView& card);

  Handle<Object> _bossContent;
  Handle<Carousel> _grindCarousel;
  Template _lockedLevelStub;
  Handle<ButtonView> _guidanceButton;

  std::vector<Handle<Object>> _pages;
  DESCRIBE_MORE(HUDPanelCloseView, _bossContent, _grindCarousel, _lockedLevelStub, _guidanceButton)
  CALLABLE(&LiveStreamLevelSelectUIView::RequestClose)
};
