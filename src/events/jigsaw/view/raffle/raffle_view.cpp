/*
 * Builds the raffle window and routes its buttons. Ticket and coupon taps leave as requests only
 * while no draw plays, and the animation controller's OnAllShown goes out as OnRewardsShown.
 * Costs, prizes and sold-out states come from IRaffleDisplayDataProvider, whose later sold-out
 * updates reach the shelf with a delay.
 */
#include "events/jigsaw/view/raffle/raffle_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"
#include "events/jigsaw/model/i_raffle_display_data_provider.h"
#include "events/jigsaw/model/jigsaw_and_raffle_save_data.h"
#include "ui/buttons/button_view.h"

void RaffleView::OnCreate() {
  PopupBaseView::OnCreate();
  RaiseUnlessDrawing(*_raffleButton, OnRaffleRequested);
  RaiseUnlessDrawing(*_raffleX10Button, OnMultiRaffleRequested);
  RaiseUnlessDrawing(*_earnCoupons, OnEarnCouponsClicked);
  _closeEarnCoupons->OnButtonTap.Add(*this, [this](IButtonView&) { _notEnoughCouponsCanvas->SetActive(false); });
  _animController->OnAllShown.Add(*this, [this] { OnRewardsShown(); });

  IRaffleDisplayDataProvider& raffle = GetContainer().Get<IRaffleDisplayDataProvider>();
  raffle.OnSoldoutUpdated.Add<&RaffleView::HandleSoldoutUpdated>(*this);
  _raffleCostText->SetText(ShownNumber(raffle.GetRaffleCost(1)));
  _raffleX10CostText->SetText(ShownNumber(raffle.GetRaffleCost(MultiRaffleCount)));
  BuildItemViews();
}

void RaffleView::RaiseUnlessDrawing(ButtonView& button, Event<>& request) {
  button.OnButtonTap.Add(*this, [this, &request](IButtonView&) {
    // Asked at each tap, not when the handler is added, so the buttons work again once the state
    // machine is back in an idle or intro state.
    if (!_animController->IsDrawing()) request();
  });
}

void RaffleView::BuildItemViews() {
  const IRaffleDisplayDataProvider& raffle = GetContainer().Get<IRaffleDisplayDataProvider>();
  for (int32_t index = 0; index < raffle.GetItemCount(); ++index) {
    RaffleItemView& entry = *_itemViews.emplace_back(GetContainer().Get<RaffleItemView::Factory>()());
    entry.Owner().SetParent(*_raffleItemViewParent, Object::Keep::LocalPlace);
    entry.SetItem(raffle.GetItem(index));
    // What had sold out before the window opened spoils no draw, so it is marked without the wait.
    if (raffle.GetItemSoldout(index)) entry.SetSoldout();
  }
}

void RaffleView::OnStart() {
  RaffleSaveData& save = GetContainer().Get<JigsawAndRaffleSaveData>().RaffleData;
  // The exchange reads the old flag and sets it in one step, so the intro plays only for a save
  // that has never opened the raffle.
  if (!std::exchange(save.HasOpenedRaffle, true)) _animController->PlayIntroAnimation();
  save.HasSeenAttentionBadgeForCurrentState = true;
}

void RaffleView::ShowNotEnoughCoupons() {
  _notEnoughCouponsCanvas->SetActive(true);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/PopupPanel_NotEnough");
}

void RaffleView::HandleSoldoutUpdated(int32_t index, bool soldout) {
  // With 8 entries on the shelf, index 8 or above is logged and dropped before it can reach
  // _itemViews.
  if (index >= std::ssize(_itemViews))
    return Log::Error(Format("Soldout index > count. idx: {0} count: {1}", {index, _itemViews.size()}));
  if (soldout) Start(ShowSoldoutLater(index));
}

// The shelf mustn't give away what the drum is about to show.
Task RaffleView::ShowSoldoutLater(int32_t index) {
  co_await Seconds(3);
  _itemViews[index]->SetSoldout();
}
