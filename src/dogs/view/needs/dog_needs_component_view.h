#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/values/date_time.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "ui/animated/scale_in_out_view.h"
#include "ui/i_view.h"

class DogItemCalculator;
class DogLoyaltyManager;
class DogModel;
class ILocalisationManager;
class ItemViewTimed;
class PettingChargeStub;
class TimeManager;
struct DogHeldItem;

// How a dog is doing: what it has eaten, its toy and the strokes that it remembers, each with the time that it still
// lasts and a word on it, and when its loyalty can be collected. It follows the dog that it is given.
//
//   <dogNeeds name="Needs"/>
//   _dataView->SetDog(dog);
class DogNeedsComponentView : public Component, public virtual IView {
 public:
  Event<> OnOpening, OnClosed;  // of its ScaleInOutView, if it has one

  Handle<Label> LoyaltyText, ToyText, PettingText;  // a "Tick" beside a text shows that the need is met

  void SetDog(DogModel& dog);
  void DestroySelf() override;  // lets go of the dog; its window takes it away

  void Initialise(Container& container) override;
  void OnUpdate() override;
  void OnDestroy() override { DestroySelf(); }

 private:
  void HandleToyChanged();
  void HandleStomachChanged();
  void HandlePettingChanged();
  void SpawnRows();

  void SpawnFood();
  void SpawnToy();
  void SpawnPetting();
  void UpdateStomach();
  void UpdateToy();
  void UpdatePetting();
  void UpdateTimers();
  void ShowItem(ItemViewTimed& slot, const DogHeldItem& item) const;
  float Frac(DateTime start, DateTime end) const;

  void UpdateHungerText();
  void UpdateToyText();
  void UpdatePettingText();
  void UpdateLoyaltyText();
  void ShowNeed(Label& label, std::string_view text, bool isMet) const;

  Handle<ScaleInOutView> _scaleInOutView;
  Handle<Label> _hungerTxt;
  std::vector<std::string> _pettingTextStages{"WANTS_PAT_HIGH", "WANTS_PAT_MED", "WANTS_PAT_LOW"};
  Template _itemViewTimed, _pettingStub;
  Handle<Object> _pettingRow, _foodRow, _toyRow;
  Color _satifiedColor{125 / 255.f, 78 / 255.f, 48 / 255.f, 1};

  Maybe<ILocalisationManager> _localisationManager;
  Maybe<DogLoyaltyManager> _dogLoyaltyManager;
  Maybe<TimeManager> _timeManager;
  Maybe<DogItemCalculator> _dogItemCalculator;

  struct Listener : Tracked {};
  std::unique_ptr<Listener> _listener;  // owns the handlers on the dog
  Handle<DogModel> _dog;
  std::vector<Handle<ItemViewTimed>> _stomachItems;
  std::vector<Handle<PettingChargeStub>> _pettingStubs;
  Handle<ItemViewTimed> _toyItem;

  DESCRIBE(LoyaltyText, ToyText, PettingText, _scaleInOutView, _hungerTxt, _pettingTextStages, _itemViewTimed,
           _pettingStub, _pettingRow, _foodRow, _toyRow, _satifiedColor)
};
