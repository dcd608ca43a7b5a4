/*
 * Runs the shop's tabs: it collects each list's sections once, follows the chosen tab, shows a
 * placeholder when the special tab ends up empty, and scrolls to a section on request. Tab changes
 * go through _tabs, whose Chosen event leads to HandleTabChosen, the only place that sets
 * _activeTab. The sections report back through LoadingComplete alone, which both the placeholder
 * and the scrolling wait for.
 */
#include "shop/view/window/shop_window_view.h"

#include <algorithm>

#include "crafting/model/grocery_manager.h"
#include "engine/core/data/text.h"

namespace {

constexpr float SnapSeconds = 0.83f;

}  // namespace

void ShopWindowView::OnCreate() {
  for (int32_t tab = 0; tab < TabCount; ++tab)
    for (const Object* child : ListOf(tab).Content->Owner().Children())
      if (const auto section = child->Get<ShopSection>()) _sections[tab].push_back(section);
  _couponBanner->SetActive(false);
  _tabs->Chosen.Add<&ShopWindowView::HandleTabChosen>(*this);
  GetContainer().Get<GroceryManager>().OnFreeItemClaimed.Add(*this, [this](int32_t) { OnCheckFreeItems(); });
}

void ShopWindowView::OnStart() {
  const auto raiseOnTap = [this](const Handle<ButtonView>& button, const Event<>& request) {
    if (button) button->OnButtonTap.Add(*this, [&request](IButtonView&) { request(); });
  };
  raiseOnTap(_guidanceButton, OnGuidanceRequested);
  raiseOnTap(_couponButton, OnCouponRequested);
  raiseOnTap(_donationStreamButton, OnDonationStreamRequested);
  // A tab chosen before the start stands; only without one is the special tab opened.
  if (_activeTab == NoTab) SetTabActive(SpecialTab);
}

void ShopWindowView::OnUpdate() {
  // While sections are still loading, a hidden one may yet show itself, so the placeholder waits.
  if (_activeTab != SpecialTab || !IsTabLoadingComplete(SpecialTab)) return;
  const auto isShown = [](const auto& section) { return section->Owner().IsActive(); };
  _emptyShelves->SetActive(std::ranges::none_of(_sections[SpecialTab], isShown));
}

void ShopWindowView::HandleTabChosen(int32_t tabIndex) {
  _couponBanner->SetActive(tabIndex == SpecialTab);
  _activeTab = tabIndex;
  OnCheckFreeItems();
}

bool ShopWindowView::IsTabLoadingComplete(int32_t tabIndex) const {
  // An index outside the tabs, such as NoTab, counts as loaded, so ScrollToSection doesn't wait
  // forever when no tab has been chosen.
  if (tabIndex < 0 || tabIndex >= TabCount) return true;
  return std::ranges::all_of(_sections[tabIndex], [](const auto& section) { return section->LoadingComplete; });
}

void ShopWindowView::ScrollTo(const std::string& posIndex) {
  if (posIndex.empty()) return;
  // A new request replaces the one under way, so two can't compete for the tab.
  _scrolling.Stop();
  _scrolling = Start(ScrollToSection(posIndex));
}

// The ID is taken by value, since the task goes on after ScrollTo has returned and the caller's
// string may be gone.
Task ShopWindowView::ScrollToSection(std::string id) {
  while (!IsTabLoadingComplete(_activeTab)) co_await NextFrame();
  for (int32_t tab = 0; tab < TabCount; ++tab) {
    for (const Handle<ShopSection>& section : _sections[tab]) {
      if (!EqualsIgnoreCase(section->SectionID, id)) continue;
      SetTabActive(tab);
      // Its place is known only when those above it are full. Meanwhile the player may choose another tab.
      co_await Until([this, tab] { return _activeTab != tab || IsTabLoadingComplete(tab); });
      if (_activeTab == tab && section->Owner().IsActive()) ListOf(tab).ScrollToTopOf(section->Owner(), SnapSeconds);
      co_return;
    }
  }
}

ScrollArea& ShopWindowView::ListOf(int32_t tabIndex) const {
  // The order gives the tabs their numbers: 0 is special, 1 dog items and 2 currency. With another
  // index at() throws.
  return *std::array{_scrollRectSpecial, _scrollRectDogItem, _scrollRectCurrency}.at(static_cast<size_t>(tabIndex));
}
