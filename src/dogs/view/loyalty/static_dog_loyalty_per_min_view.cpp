/*
 * Keeps a label on a dog's loyalty rate, worked out again whenever _updateDelay has passed and at
 * once when the dog's LevelXP changes. SetDog moves the subscription from the old dog to the new
 * one; with none, updates return early and the label keeps its last text.
 */
#include "dogs/view/loyalty/static_dog_loyalty_per_min_view.h"

#include "content/texts/shown_number.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/core/run/clock.h"

void StaticDogLoyaltyPerMinView::Initialise(Container& container) {
  _dogLoyaltyManager = &container.Get<DogLoyaltyManager>();
}

void StaticDogLoyaltyPerMinView::SetDog(Handle<DogModel> dog) {
  if (_dogModel) _dogModel->LevelXP.OnValueUpdated.Remove<&StaticDogLoyaltyPerMinView::HandleXPChanged>(*this);
  _dogModel = std::move(dog);
  if (_dogModel) _dogModel->LevelXP.OnValueUpdated.Add<&StaticDogLoyaltyPerMinView::HandleXPChanged>(*this);
  UpdateDisplay();
}

void StaticDogLoyaltyPerMinView::OnUpdate() {
  if (Clock::Time() - _lastUpdate <= _updateDelay) return;
  _lastUpdate = Clock::Time();
  UpdateDisplay();
}

void StaticDogLoyaltyPerMinView::UpdateDisplay() {
  if (!_dogModel) return;
  const float rate = _dogLoyaltyManager->CalculateLoyaltyPerSecond(*_dogModel, 0) * 60;
  // The new rate is stored before the event goes out, and an unchanged rate raises nothing.
  if (std::exchange(_previousLPM, rate) != rate) OnLoyaltyChanged(rate);
  _text->SetText(ShownNumber(rate, "#0.0"));
}
