/*
 * Shows one dog's food, toy and petting slots with their timers, and a word on each need. SetDog
 * builds the rows, writes the texts and subscribes to the dog's events; the handlers then refresh
 * the part that changed, while OnUpdate moves what depends on the clock. Refilling a row replaces
 * its slot handles, so the new slots have to be filled again after a spawn. Initialise must run
 * before SetDog, since texts and timers use the managers it fetches.
 */
#include "dogs/view/needs/dog_needs_component_view.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/needs/item_view_timed.h"
#include "dogs/view/needs/petting_charge_stub.h"
#include "utility/values/time_span_extension.h"

namespace {

constexpr Color Wanting{200 / 255.f, 50 / 255.f, 31 / 255.f, 1};  // the theme's `missing`

// Destroys the row's old children before copying the template, so the caller must replace the
// handles it kept from an earlier call. A count of zero leaves the row empty.
template <class Element>
std::vector<Handle<Element>> FillRow(Object& row, const Template& element, int32_t count) {
  row.DestroyChildren();
  std::vector<Handle<Element>> elements;
  for (int32_t i = 0; i < count; ++i) elements.push_back(element.Copy(row).Get<Element>());
  return elements;
}

}  // namespace

void DogNeedsComponentView::Initialise(Container& container) {
  _localisationManager = &container.Get<ILocalisationManager>();
  _dogLoyaltyManager = &container.Get<DogLoyaltyManager>();
  _timeManager = &container.Get<TimeManager>();
  _dogItemCalculator = &container.Get<DogItemCalculator>();
  if (!_scaleInOutView) return;
  _scaleInOutView->OnOpening.Add(*this, [this] { OnOpening(); });
  _scaleInOutView->OnClosed.Add(*this, [this] { OnClosed(); });
}

void DogNeedsComponentView::SetDog(DogModel& dog) {
  if (!IsAlive()) return;
  _dog = &dog;
  SpawnRows();
  UpdateHungerText();
  UpdateLoyaltyText();
  UpdatePettingText();
  UpdateToyText();

  // Replacing the listener drops the handlers on a dog set earlier, so only the current dog
  // refreshes the view.
  _listener = std::make_unique<Listener>();
  const auto listen = [this](auto& event, void (DogNeedsComponentView::*handler)()) {
    event.Add(*_listener, [this, handler](const auto&...) {
      if (IsAlive()) (this->*handler)();
    });
  };
  listen(dog.OnCurrentPlayItemChanged, &DogNeedsComponentView::HandleToyChanged);
  listen(dog.OnStomachItemsChanged, &DogNeedsComponentView::HandleStomachChanged);
  listen(dog.OnPettingChargesChanged, &DogNeedsComponentView::HandlePettingChanged);
  listen(dog.Level.OnValueUpdated, &DogNeedsComponentView::SpawnRows);
}

void DogNeedsComponentView::DestroySelf() {
  _listener = nullptr;
  _dog = nullptr;
}

void DogNeedsComponentView::OnUpdate() {
  if (!_dog) return;
  UpdateTimers();
  UpdatePetting();
  // These two texts hold a time left; those on hunger and petting depend on counts and wait for
  // the dog's events.
  UpdateToyText();
  UpdateLoyaltyText();
}

void DogNeedsComponentView::HandleToyChanged() {
  UpdateToy();
  UpdateToyText();
}

void DogNeedsComponentView::HandleStomachChanged() {
  UpdateStomach();
  UpdateHungerText();
}

void DogNeedsComponentView::HandlePettingChanged() {
  SpawnPetting();
  UpdatePettingText();
}

// --- the rows, as long as the dog's level makes them

void DogNeedsComponentView::SpawnRows() {
  // Food comes first because SpawnToy ends in UpdateTimers, which walks the stomach slots.
  // UpdateStomach waits until the toy slot exists, as the timers touch that one too.
  SpawnFood();
  SpawnToy();
  SpawnPetting();
  UpdateStomach();
}

void DogNeedsComponentView::SpawnFood() {
  _stomachItems = FillRow<ItemViewTimed>(*_foodRow, _itemViewTimed, _dog->MaxFeedCharges());
}

void DogNeedsComponentView::SpawnToy() {
  _toyItem = FillRow<ItemViewTimed>(*_toyRow, _itemViewTimed, 1).front();
  UpdateToy();
}

void DogNeedsComponentView::SpawnPetting() {
  _pettingStubs = FillRow<PettingChargeStub>(*_pettingRow, _pettingStub, _dog->MaxPettingCharges());
  UpdatePetting();
}

// An overfed dog shows as many foods as there are slots.
void DogNeedsComponentView::UpdateStomach() {
  const std::vector<DogHeldItem>& eaten = _dog->StomachItems();
  for (std::size_t i = 0; i < _stomachItems.size(); ++i)
    ShowItem(*_stomachItems[i], i < eaten.size() ? eaten[i] : DogHeldItem());
  UpdateTimers();
}

void DogNeedsComponentView::UpdateToy() {
  ShowItem(*_toyItem, _dog->CurrentPlayItem());
  UpdateTimers();
}

// Sets the timer back to zero, so both callers run UpdateTimers afterwards. The favourite mark
// goes on last because SetItemInformation hides it; it needs a gain with at least one crit for
// this dog.
void DogNeedsComponentView::ShowItem(ItemViewTimed& slot, const DogHeldItem& item) const {
  slot.SetItemInformation(item.InventoryItem);
  slot.SetTimerFrac(0);
  if (item.InventoryItem.IsEmpty()) return;
  if (!_dogItemCalculator->CalculateLPMGain(item.InventoryItem, *_dog->Description).Crits.empty()) slot.SetFavourite();
}

void DogNeedsComponentView::UpdateTimers() {
  const std::vector<DogHeldItem>& eaten = _dog->StomachItems();
  for (std::size_t i = 0; i < std::min(eaten.size(), _stomachItems.size()); ++i)
    _stomachItems[i]->SetTimerFrac(
        Frac(eaten[i].StartTime, _dogLoyaltyManager->GetSimpleEndTimeForStomachItem(*_dog, eaten[i])));
  if (!_dog->HasPlayItem()) return;
  const DogHeldItem& toy = _dog->CurrentPlayItem();
  _toyItem->SetTimerFrac(Frac(toy.StartTime, _dogLoyaltyManager->GetSimpleEndTimeForToyItem(*_dog, toy)));
}

// The last stroke that it remembers is the one that fades.
void DogNeedsComponentView::UpdatePetting() {
  const int32_t charges = _dog->CurrentPettingCharges();
  const DateTime since = _dog->LastPettingChargeLoss;
  const TimeSpan cooldown = TimeSpan::FromSeconds(_dog->Description->PettingChargeCooldownForLevel(_dog->Level));
  // With 3 charges on 5 stubs, stubs 0 to 2 are checked and stub 2 alone carries the timer. With
  // no charges the index sought is -1, so no stub does.
  for (int32_t i = 0; i < std::ssize(_pettingStubs); ++i) {
    _pettingStubs[i]->SetChecked(i < charges);
    _pettingStubs[i]->SetTimerFrac(i == charges - 1 ? Frac(since, since + cooldown) : 0);
  }
}

// The share of the time that has passed: from 100 s to 160 s, at 115 s, it is 15 / 60 = 0.25. An
// end at or before the start counts as fully passed, which also avoids dividing by zero.
float DogNeedsComponentView::Frac(DateTime start, DateTime end) const {
  if (end <= start) return 1;
  return static_cast<float>((_timeManager->GetTime() - start).TotalSeconds() / (end - start).TotalSeconds());
}

// --- the words

void DogNeedsComponentView::UpdateHungerText() {
  // With 3 at most, a room of 3 gives HIGH and unmet, 2 or 1 gives MED and 0 gives LOW, both met.
  // A room outside 0 to 3 leaves the old text standing.
  const int32_t room = _dog->FeedChargesRemaining(), most = _dog->MaxFeedCharges();
  if (room < 0 || room > most) return;
  const std::string_view key = room == most ? "WANTS_FOOD_HIGH" : room > 0 ? "WANTS_FOOD_MED" : "WANTS_FOOD_LOW";
  ShowNeed(*_hungerTxt, _localisationManager->GetString(key), room < most);
}

void DogNeedsComponentView::UpdateToyText() {
  if (!_dog->HasPlayItem()) return ShowNeed(*ToyText, _localisationManager->GetString("WANTS_TOY"), false);
  const DateTime end = _dogLoyaltyManager->GetSimpleEndTimeForToyItem(*_dog, _dog->CurrentPlayItem());
  ShowNeed(*ToyText, TimeSpanExtension::ToPrettyString(std::max(end - _timeManager->GetTime(), TimeSpan())), true);
}

void DogNeedsComponentView::UpdatePettingText() {
  const int32_t charges = _dog->CurrentPettingCharges();
  // Thirds of the maximum, rounded down: of 5 charges, 1 gives 3 / 5 = 0, 3 gives 9 / 5 = 1, and 5
  // gives 3, clamped to 2. The inner max avoids dividing by zero, and _pettingTextStages needs
  // three entries, or at() throws.
  const int32_t stage = std::clamp(3 * charges / std::max(_dog->MaxPettingCharges(), 1), 0, 2);
  ShowNeed(*PettingText, _localisationManager->GetString(_pettingTextStages.at(stage)), charges != 0);
}

void DogNeedsComponentView::UpdateLoyaltyText() {
  const TimeSpan left = _dog->TimeTillNextLoyaltyCollection();
  LoyaltyText->SetText(left > TimeSpan() ? TimeSpanExtension::ToPrettyString(left)
                                         : _localisationManager->GetString("LOYALTY_READY"));
}

void DogNeedsComponentView::ShowNeed(Label& label, std::string_view text, bool isMet) const {
  label.SetText(text);
  label.Tint = isMet ? _satifiedColor : Wanting;
  // The tick is looked for under the label's parent; a label without one still gets its text and
  // colour.
  if (const Handle<Object> tick = label.Owner().Parent()->Find("Tick")) tick->SetActive(isMet);
}
