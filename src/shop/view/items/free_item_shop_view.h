/*
 * Declares a view that keeps no progress of its own: what has been taken and when the next item is
 * due are read from ShopData, and the members hold only the entry's index, its parts and the state
 * last drawn.
 */
#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/values/date_time.h"
#include "engine/motion/clip_player.h"
#include "shop/view/items/item_shop_view.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

struct ShopData;

// One of the day's free items, which are taken in turn.
class FreeItemShopView : public ItemShopView {
 public:
  using Factory = StubFactory<FreeItemShopView>;
  // GetState never returns NONE. It is the first value of _lastState, so the first ShowState finds
  // a difference and draws.
  enum class State : int32_t { NONE, COLLECTED, READY, WAITING, WAITING_FOR_PREV };

  void SetElements(int32_t freeItemIndex);
  State GetState() const;

  void OnStart() override { OnUpdate(); }
  void OnUpdate() override;

 private:
  const ShopData& Saved() const;
  TimeSpan TimeLeft() const;
  void FollowOffer();
  void ShowState(State state);
  void Animate(State state) const;
  void Take(IButtonView& button);

  Handle<Label> _countText, _timeText;
  Handle<ButtonView> _buyButton;
  Handle<Object> _soldOut, _notSoldOut, _waiting, _waitingForNext;
  // Active in READY and in no other state.
  std::vector<Handle<Object>> _showReady;
  Handle<ClipPlayer> _animation;
  // The place in FreeShopItemList, counted from 0.
  int32_t _freeItemIndex = 0;
  State _lastState = State::NONE;
  DESCRIBE_MORE(ItemShopView, _countText, _timeText, _buyButton, _soldOut, _notSoldOut, _waiting, _waitingForNext,
                _showReady, _animation)
};
