#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/scene/widgets/scroll_area.h"
#include "engine/scene/widgets/toggle.h"
#include "shop/view/interfaces/i_shop_window_view.h"
#include "shop/view/window/shop_section.h"
#include "ui/buttons/button_view.h"
#include "ui/hud/hud_panel_close_view.h"

// The shop: three tabs, each a list of the sections that the scene file puts into it.
class ShopWindowView : public HUDPanelCloseView, public virtual IShopWindowView {
 public:
  Event<> OnDestroySelf;

  void ScrollTo(const std::string& posIndex) override;
  void SetDogItemAttention(bool showAttention) override { _dogItemTabAttention->SetActive(showAttention); }
  void DestroySelf() override { OnDestroySelf(); }

  void SetTabActive(int32_t tabIndex) { _tabs->Choose(tabIndex); }
  bool IsTabLoadingComplete(int32_t tabIndex) const;

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  static constexpr int32_t NoTab = -1, SpecialTab = 0, TabCount = 3;

  void HandleTabChosen(int32_t tabIndex);
  Task ScrollToSection(std::string id);
  ScrollArea& ListOf(int32_t tabIndex) const;

  Handle<ToggleGroup> _tabs;  // each shows its own list
  Handle<ScrollArea> _scrollRectSpecial, _scrollRectDogItem, _scrollRectCurrency;
  Handle<Object> _dogItemTabAttention, _couponBanner;
  Handle<Object> _emptyShelves;  // in place of the special offers while there are none
  Handle<ButtonView> _guidanceButton, _couponButton, _donationStreamButton;
  std::array<std::vector<Handle<ShopSection>>, TabCount> _sections;  // of each tab
  int32_t _activeTab = NoTab;
  TaskRun _scrolling;
  DESCRIBE_MORE(HUDPanelCloseView, _tabs, _scrollRectSpecial, _scrollRectDogItem, _scrollRectCurrency,
                _dogItemTabAttention, _guidanceButton, _couponButton, _donationStreamButton, _couponBanner,
                _emptyShelves)
  CALLABLE(&ShopWindowView::SetTabActive)
};
