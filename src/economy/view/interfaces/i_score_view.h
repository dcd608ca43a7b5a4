#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;
class RectTransform;

// The HUD's counter of coins or of gems. The score's type, "SC" or "HC", chooses the sound.
struct IScoreView : virtual IView {
  Event<> OnPurchaseCurrencyRequested;

  virtual void SetScoreImmediate(int32_t score) = 0;
  virtual void SetScoreImmediate(int32_t score, int32_t cap) = 0;
  virtual void UpdateScore(std::string_view scoreType, int32_t score) = 0;  // counts up to it
  virtual void UpdateScore(std::string_view scoreType, int32_t score, int32_t cap) = 0;
  // Counts up once the gain has flown in from that place in the world. Change the balance first.
  virtual void UpdateScore(std::string_view scoreType, int32_t from, int32_t to, Vector3 position) = 0;
  virtual void UpdateScore(std::string_view scoreType, int32_t from, int32_t to, int32_t cap, Vector3 position) = 0;
  virtual void ShowFullDisplay(Vector3 position) = 0;  // says there that the purse is full

  virtual int32_t ScoreValue() const = 0;        // whatever a count-up shows at the moment
  virtual Object& GetTransform() const = 0;      // its icon, where things fly to
  virtual Object& GetSelfTransform() const = 0;  // the whole block
};

// The sanctuary's level, and a bar of its power within the range that suits the level.
struct ISanctuaryScoreView : virtual IView {
  Event<> OnLiveStreamRequested;

  virtual void SetScoreImmediate(float total, float recommendedScore, float lastRecommended) = 0;
  virtual void SetScore(float total) = 0;  // the bar glides there
};

struct IMainCurrenciesView : virtual IView {
  virtual Handle<IScoreView> GetHCView() const = 0;
  virtual Handle<IScoreView> GetSCView() const = 0;
  virtual Handle<ISanctuaryScoreView> GetSanctuaryView() const = 0;
  virtual void CheckBubbleWithUI(std::string_view dogID, const RectTransform& bubble) = 0;
};
