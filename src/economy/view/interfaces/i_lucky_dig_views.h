#pragma once
#include <cstdint>
#include <functional>

#include "engine/core/run/container.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

struct RewardBundleItem;

enum class LuckyDigEntranceStatus : int32_t { Hidden, VideoFlag, CurrencyFlag, Dug };

// The molehill in the sanctuary, whose flag says what the next dig costs.
struct ILuckyDigEntranceView : virtual IView {
  using Factory = std::function<Handle<ILuckyDigEntranceView>()>;

  Event<> OnButtonTap;

  virtual void SetPosition(Vector2 position, Vector2Int intPos) = 0;  // in the world, and its cell
  virtual void SetEntranceStatus(LuckyDigEntranceStatus status) = 0;
  virtual void DestroyView() = 0;
};

// The garden bed with its six spots and a dog.
struct ILuckyDigWindowView : virtual IView, virtual ICloseRequester {
  Event<> OnFreeDigButtonTapped, OnPaidDigButtonTapped;
  Event<> OnDigAnimationStarted, OnShouldGiveDigReward, OnDigSequenceFinished;  // each once for a dig, in this order

  virtual void SetupUI(bool nextDigFree, int32_t digsRemaining, int32_t hcCost) = 0;
  virtual void SetupDigMound(int32_t index, const RewardBundleItem& item) = 0;
  virtual void StartDigSequenceForIndex(int32_t realIndex) = 0;  // the controls are gone until the next SetupUI
  virtual Vector3 GetCurrentDigSpotPosition() const = 0;         // in the world
};
