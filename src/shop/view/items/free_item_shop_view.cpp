/*
 * Shows one place in the day's list of free items and lets the player take it. Each update copies
 * the saved offer, rewrites the time and derives the state from the save and the clock; ShowState
 * touches the objects only when that state has changed. A tap repeats the check and then buys the
 * item as a free pack through the purchase controller.
 */
#include "shop/view/items/free_item_shop_view.h"

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "shop/model/i_shop_pack_purchase_controller.h"

void FreeItemShopView::SetElements(int32_t freeItemIndex) {
  _freeItemIndex = freeItemIndex;
  _buyButton->OnButtonTap.Add<&FreeItemShopView::Take>(*this);
  FollowOffer();
}

void FreeItemShopView::OnUpdate() {
  FollowOffer();
  _timeText->SetText(ShortTime(TimeLeft(), GetContainer().Get<ILocalisationManager>()));
  ShowState(GetState());
}

const ShopData& FreeItemShopView::Saved() const { return GetContainer().Get<GameServerData>().ShopData; }

TimeSpan FreeItemShopView::TimeLeft() const {
  return Saved().FreeItemTimer.DateTime() - GetContainer().Get<TimeManager>().GetTime();
}

// The next day's items may be drawn while the shop is open.
void FreeItemShopView::FollowOffer() {
  // When the saved list is too short for this index, the entry keeps the item it showed last.
  if (_freeItemIndex >= std::ssize(Saved().FreeShopItemList)) return;
  const auto& offer = Saved().FreeShopItemList[static_cast<size_t>(_freeItemIndex)];
  // The picture and name are rebuilt only for a different item; the quantity is copied each time,
  // as the same item may come back in another number.
  if (offer.K != _item.ID) ShowItem({offer.K, offer.V});
  _item.Quantity = offer.V;
  if (_dogItem) _countText->SetText(ShownNumber(offer.V));
}

FreeItemShopView::State FreeItemShopView::GetState() const {
  // Items are taken in order, so the number taken is also the index of the next. With 2 taken,
  // entries 0 and 1 are COLLECTED, entry 2 is WAITING or READY, and entry 3 is WAITING_FOR_PREV.
  const int32_t taken = Saved().FreeItemState.GetCount("Index");
  if (_freeItemIndex < taken) return State::COLLECTED;
  if (_freeItemIndex > taken) return State::WAITING_FOR_PREV;
  // The time must have passed: with exactly zero left it is still WAITING.
  return TimeLeft() < TimeSpan() ? State::READY : State::WAITING;
}

void FreeItemShopView::ShowState(State state) {
  // Stores the new state and compares the old one in a single step. Without the early return the
  // clips would start again on every update.
  if (std::exchange(_lastState, state) == state) return;
  _soldOut->SetActive(state == State::COLLECTED);
  _notSoldOut->SetActive(state != State::COLLECTED);
  _waiting->SetActive(state == State::WAITING);
  _waitingForNext->SetActive(state == State::WAITING_FOR_PREV);
  for (const Handle<Object>& part : _showReady) part->SetActive(state == State::READY);
  Animate(state);
}

void FreeItemShopView::Animate(State state) const {
  _animation->Stop();
  if (state == State::COLLECTED) _animation->Play("FreeItem@ReadyToCollected");
  if (state == State::WAITING) _animation->Play("FreeItem@WaitNextToWait");
  if (state == State::READY) {
    _animation->Play("FreeItem@WaitingToReady");
    _animation->Queue("FreeItem@ReadyBump");
  }
}

void FreeItemShopView::Take(IButtonView&) {
  // The offer may have changed since the last update, and the pack must hold the item that is on
  // offer now.
  FollowOffer();
  if (GetState() != State::READY || !_dogItem) return;
  // The cost is only carried along: for price type Free, ShopPackPurchaseManager::Pay takes
  // nothing.
  const ShopPackDefinition pack = MakePack("Free", CurrencyType::Free, _dogItem->DefaultCostSC);
  GetContainer().Get<IShopPackPurchaseController>().BuyPack(pack, {}, true);
  // Shown at once, without waiting for an answer; the next update returns to whatever GetState
  // reads from the save.
  ShowState(State::COLLECTED);
}
