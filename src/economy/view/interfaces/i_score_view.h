#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/values.h"
#include "ui/i_view.h"

class RectTransform;

// The HUD's counter of coins or of gems.
struct IScoreView : virtual IView {
  // Counts up once the gain has flown in from that place in the world.
  virtual void UpdateScore(std::string_view scoreType, int32_t from, int32_t to, Vector3 position) = 0;
  virtual void UpdateScore(std::string_view scoreType, int32_t from, int32_t to, int32_t cap, Vector3 position) = 0;
};

struct IMainCurrenciesView : virtual IView {
  virtual Handle<IScoreView> GetHCView() const = 0;
  virtual Handle<IScoreView> GetSCView() const = 0;
  virtual void CheckBubbleWithUI(std::string_view dogID, const RectTransform& bubble) = 0;
};
