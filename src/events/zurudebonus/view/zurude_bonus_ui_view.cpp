/*
 * Sets up the event's window and animates its bar. An empty ladder swaps the scroll view for a
 * note and stops there; otherwise the bar is divided by price, the list scrolls to the handle, and
 * the bar then climbs from zero to the current points.
 */
#include "events/zurudebonus/view/zurude_bonus_ui_view.h"

#include "events/common/model/i_provide_event_currency.h"
#include "events/zurudebonus/model/i_claimable_rewards_model.h"

namespace {
constexpr float Beat = 0.5f;  // seconds
}

void ZurudeBonusUIView::OnCreate() {
  PopupBaseView::OnCreate();
  _currency = &GetContainer().Get<IProvideEventCurrency>();
  if (GetContainer().Get<IClaimableRewardsModel>().GetClaimableItemCount() == 0) {
    _scrollView->Owner().SetActive(false);
    return _emptyNote->SetActive(true);
  }
  DivideBar();
  // The bar shows the real points while ScrollToHandle measures the handle; Introduce sets it to
  // zero only after the scroll has had its time.
  _progressBar->SetCurrentVolume(_currency->EventCurrency());
  _currency->OnCurrencyQuantUpdated.Add(*this, [this](float, float) { MoveBarToPoints(); });
  Start(Introduce());
}

void ZurudeBonusUIView::DivideBar() {
  std::vector<float> prices;
  for (const auto& reward : GetContainer().Get<IClaimableRewardsModel>().GetClaimableItems())
    prices.push_back(reward->Price());
  std::ranges::sort(prices);
  const auto rungs = static_cast<float>(prices.size());
  std::vector<SegmentedProgressBar::Segment> segments = {{0, 0}};
  // The leading {0, 0} makes size() start at 1. Prices 100, 300 and 1000 give {1/3, 100}, {2/3,
  // 300} and {1, 1000}.
  for (const float price : prices) segments.push_back({static_cast<float>(segments.size()) / rungs, price});
  _progressBar->SetSegments(std::move(segments));
  RectTransform& bar = *_progressBar->Owner().GetRect();
  bar.SetSizeDelta({rungs * _rungHeight, bar.SizeDelta().y});
}

Task ZurudeBonusUIView::Introduce() {
  co_await Seconds(Beat);
  ScrollToHandle(Beat);
  co_await Seconds(Beat);
  _progressBar->SetCurrentVolume(0);
  MoveBarToPoints();
}

// To the middle, as far as the content's ends allow.
void ZurudeBonusUIView::ScrollToHandle(float seconds) {
  RectTransform& content = *_scrollView->Content;
  const auto heightOf = [this](const Object& part) { return _scrollView->Owner().ToLocal(part.Position()).y; };
  const float inSight = content.Parent()->Size().y;
  // With 600 in sight, content of 1000, the anchor at -300 and the handle at 200, y is -300 - 200
  // + 300 = -200. A handle at 600 would give -600, which is held at 600 - 1000 = -400.
  const float y = std::max(heightOf(*_bottomAnchor) - heightOf(*_handle) + inSight / 2, inSight - content.Size().y);
  if (content.Size().y > inSight) Tween::Slide(content, {0, std::min(y, 0.f)}, seconds);
}

void ZurudeBonusUIView::MoveBarToPoints() {
  // Without this, an earlier tween could still be driving the same volume.
  _barMotion.Stop();
  _barMotion = Tween::To(*_progressBar, &SegmentedProgressBar::CurrentVolume, &SegmentedProgressBar::SetCurrentVolume,
                         _currency->EventCurrency(), Beat);
}
