/*
 * Switches a slot between an empty message and a working state, and counts the working one down.
 * Watch must come first, since the other methods use the handles it finds; ShowWorking then
 * supplies the recipe, without which OnUpdate does nothing. Each timed update either redraws the
 * hurry price and the remaining time or finishes the slot, which then destroys its own object.
 */
#include "crafting/view/parts/machine_slot.h"

#include "app/audio/i_audio_interface.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/model/recipe_manager.h"
#include "crafting/view/parts/shown_price.h"
#include "engine/core/run/every.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "ui/buttons/i_button_view.h"
#include "ui/elements/localised_text.h"
#include "utility/values/time_span_extension.h"

namespace {
constexpr float TimerInterval = 0.05f;
}

void MachineSlot::Watch(const RecipeManager& machine, std::string_view emptyPart) {
  _machine = &machine;
  _ovenEmpty = Owner().Find(emptyPart);
  _recipeCooking = Owner().Find("RecipeCooking");
  _timer = _recipeCooking->Find("TimerBacking/Timer")->Get<Label>();
  _hurryCost = _recipeCooking->Find("HurryItemButton/Text")->Get<Label>();
  _recipeCooking->Find("HurryItemButton")->Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) {
    OnHurry();
  });
}

void MachineSlot::SetElements(std::string_view message) {
  _recipeCooking->SetActive(false);
  _ovenEmpty->SetActive(true);
  _ovenEmpty->Find("Text")->Get<LocalisedText>()->SetKeyAndUpdate(message);
}

void MachineSlot::ShowWorking(const Recipe& recipe) {
  _stubData = &recipe;
  _recipeCooking->SetActive(true);
  _ovenEmpty->SetActive(false);
  OnWorking(true);
  _itemName->SetKeyAndUpdate(recipe.GetNameID());
  ShowTimer();
}

void MachineSlot::OnUpdate() {
  // Every comes last, so updateTime is left alone while there is no recipe or the queue is empty.
  if (!_stubData || _machine->IsQueueEmpty() || !Every(TimerInterval, updateTime)) return;
  if (TimeLeft() > TimeSpan())
    ShowTimer();
  else
    Finish();
}

TimeSpan MachineSlot::TimeLeft() const {
  return _machine->GetItemFinishedTime(0) - GetContainer().Get<TimeManager>().GetTime();
}

// The bar moves with the seconds, so that nothing is laid out in between.
void MachineSlot::ShowTimer() {
  Container& container = GetContainer();
  const int32_t price = container.Get<ConstantsManager>().Game.CalculateInstantCost(
      _machine->GetItemFinishedTime(0), container.Get<TimeManager>().GetTime());
  // A free skip passes price 0, which ShowPrice writes as the free text.
  ShowPrice(*_hurryCost, _machine->IsSkipFree ? 0 : price, container.Get<ILocalisationManager>());

  const TimeSpan left = TimeLeft();
  const std::string text = TimeSpanExtension::ToPrettyString(left);
  // The price above is written each time, but the label and the bar change only when the shown
  // text does.
  if (text == _timer->Text()) return;
  _timer->SetText(text);
  const double whole = _machine->GetCraftTime(*_stubData).TotalSeconds();
  // With 30 of 120 seconds left the bar stands at 1 - 30 / 120 = 0.75. A craft time of zero gives
  // a full bar instead of a division by zero.
  _progress->SetValue(whole > 0 ? static_cast<float>(1 - left.TotalSeconds() / whole) : 1);
}

// The machine hands it out at its next tick.
void MachineSlot::Finish() {
  OnWorking(false);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/RewardItem");
  _timer->Owner().SetActive(false);
  OnFinished();
  // This comes last, because the lines above still use the slot's container, timer and events.
  Owner().Destroy();
}
