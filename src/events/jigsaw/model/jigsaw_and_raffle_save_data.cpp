#include "events/jigsaw/model/jigsaw_and_raffle_save_data.h"

#include "engine/core/values.h"

void JigsawAndRaffleSaveData::SetCouponsCollected(int32_t coupons) {
  const float before = EventCurrency();
  _couponsCollected = coupons;
  OnCurrencyQuantUpdated(before, EventCurrency());
}

void JigsawAndRaffleSaveData::SetEventCurrency(float value) { SetCouponsCollected(ToInt(std::max(0.f, value))); }

void JigsawAndRaffleSaveData::SetYarnValue(std::string_view name, std::string value) {
  _yarnVariables.SetValue(name, std::move(value));
}

std::vector<std::string> JigsawAndRaffleSaveData::GetAllYarnKeys() const {
  std::vector<std::string> keys;
  for (const auto& variable : _yarnVariables) keys.push_back(variable.K);
  return keys;
}

void JigsawAndRaffleSaveData::SetCompletedPlayed(std::string_view node) {
  if (!IsYarnCompleted(node)) _playedYarns.emplace_back(node);
}
