/*
 * Takes a notice from its first placing to its destruction. OnCreate puts the card off screen and
 * fills it, then Animate slides it in and holds it. The end of the hold and, unless overridden, a
 * tap both lead to CloseSideRewardView, which runs once, tells the listeners and destroys the
 * notice.
 */
#include "economy/view/notices/reward_item_side_base_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

constexpr Vector2 OffScreen{-1600, 0}, OnScreen{-300, 0};
constexpr double ReadingTime = 3;  // seconds

}  // namespace

void RewardItemSideBaseView::OnCreate() {
  _holder->SetLocalPosition(OffScreen);
  Fill();
}

Task RewardItemSideBaseView::Animate() {
  _slideIn = Tween::MoveLocal(*_holder, OnScreen, 1, Ease::InOutBack);
  co_await _slideIn;
  OnSlidIn();
  _staysUntil = Clock::Time() + ReadingTime;
  // Reads _staysUntil afresh, so an update can prolong the hold: slid in at 10, the card stays
  // until 13, but an update at 12 makes that 15.
  co_await Until([this] { return AllowedToClose && Clock::Time() >= _staysUntil; });
  OnHoldOver();
  // Runs as a task of its own because closing stops _animation, which is this very task.
  Start(CloseSideRewardView());
}

void RewardItemSideBaseView::UpdateAmountToShow(int32_t startAmount, int32_t addAmount) {
  ShowAmount(startAmount, addAmount);
  _staysUntil = Clock::Time() + ReadingTime;
}

void RewardItemSideBaseView::OnTap() {
  Log::Plain("RewardViewClicked");
  Start(CloseSideRewardView());
}

Task RewardItemSideBaseView::CloseSideRewardView() {
  // The exchange sets the flag and returns its old value, so a second tap, or a hold that ends
  // after a tap, goes no further.
  if (std::exchange(_closing, true)) co_return;
  Log::Plain("Closing reward View");
  // Ends the hold and any slide still under way, which would otherwise pull the card against the
  // slide out.
  _animation.Stop();
  _slideIn.Stop();
  Owner().Get<AlphaGroup>()->SetDeaf(true);
  Log::Plain("#REWARDS# running close sequesce");
  RectTransform& rect = *Owner().GetRect();
  const Vector2 flat{rect.SizeDelta().x, 0};
  // The card leaves during the first second; during the next the height shrinks to 0 while the
  // width stays.
  co_await Sequence(*this)
      .Insert(0, Tween::MoveLocal(*_holder, OffScreen, 1))
      .Insert(1, Tween::To(rect, &RectTransform::SizeDelta, &RectTransform::SetSizeDelta, flat, 1))
      .Insert(1, Tween::Scale(*_holder, Vector2{1, 0}, 1));
  Log::Plain("#REWARDS# sequence Completed");
  // Comes before DestroySelf, so listeners still find the view alive.
  OnCompletedAnimation();
  DestroySelf();
}

void RewardItemSideBaseView::LoadIcon(const Handle<Image>& icon, const std::string& bundle, const std::string& name,
                                      Callback<> onShown) {
  const auto show = [icon, onShown](const Asset<Sprite>& sprite) {
    // The picture may arrive after the icon has gone. In that case, or if loading failed, onShown
    // isn't called.
    if (!sprite || !icon) return;
    icon->SetPicture(sprite);
    onShown();
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundle, name, {*this, show});
}

void RewardItemSideBaseView::PlaySound(std::string_view eventID) const {
  GetContainer().Get<IAudioInterface>().PlayOneShot(eventID);
}

std::string RewardItemSideBaseView::AmountText(int32_t more) const {
  // Widened before adding: 2,000,000,000 + 2,000,000,000 wouldn't fit in 32 bits.
  return "+" + ShownNumber(int64_t{more} + GetRewardParams().AddAmount);
}
