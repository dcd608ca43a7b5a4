#include "crafting/view/kitchen/oven_stub.h"

#include "app/audio/i_audio_interface.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "engine/core/clock.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "ui/buttons/i_button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/items/item_renderer.h"
#include "ui/slots/item_slot.h"
#include "utility/values/time_span_extension.h"

namespace {
constexpr float TimerInterval = 0.05f;
}

void OvenStub::Initialise(Container&) {
  _ovenEmpty = Owner().Find("OvenEmpty");
  _recipeCooking = Owner().Find("RecipeCooking");
  _timer = _recipeCooking->Find("TimerBacking/Timer")->Get<Label>();
  _hurryPrice = _recipeCooking->Find("HurryItemButton/Text")->Get<Label>();
  _recipeCooking->Find("HurryItemButton")->Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) {
    OnOvenItemHurryRequested();
  });
}

void OvenStub::SetElements(std::string_view message) {
  _recipeCooking->SetActive(false);
  _ovenEmpty->SetActive(true);
  _ovenEmpty->Find("Text")->Get<LocalisedText>()->SetKeyAndUpdate(message);
}

void OvenStub::SetItemData(const InventoryItem& recipeItem, const Recipe& data) {
  _recipe = &data;
  _recipeCooking->SetActive(true);
  _ovenEmpty->SetActive(false);
  OnOvenOn(true);
  const InventoryItem dish = recipeItem.WithID(data.Outcome);
  _itemView->SetItemInformation(dish, {}, true);
  _recipeCooking->Find("Image")->Get<ItemRenderer>()->SetItemInformation(dish);
  _dishName->SetKeyAndUpdate(data.GetNameID());
  ShowTimer();
}

SpriteRef OvenStub::GetCookingItemIcon() const {
  return _recipeCooking->Find("Image")->GetInChildren<Image>()->Picture;
}

void OvenStub::OnUpdate() {
  if (!_recipe || GetContainer().Get<KitchenRecipeManager>().IsQueueEmpty()) return;
  updateTime += Clock::Delta();
  if (updateTime < TimerInterval) return;
  updateTime = 0;
  if (TimeLeft() > TimeSpan())
    ShowTimer();
  else
    Finish();
}

TimeSpan OvenStub::TimeLeft() const {
  Container& container = GetContainer();
  return container.Get<KitchenRecipeManager>().GetItemFinishedTime(0) - container.Get<TimeManager>().GetTime();
}

// The bar moves with the seconds, so that nothing is laid out in between.
void OvenStub::ShowTimer() {
  Container& container = GetContainer();
  const KitchenRecipeManager& oven = container.Get<KitchenRecipeManager>();
  const int32_t price = container.Get<ConstantsManager>().Game.CalculateInstantCost(
      oven.GetItemFinishedTime(0), container.Get<TimeManager>().GetTime());
  const bool isFree = oven.IsSkipFree || price == 0;
  _hurryPrice->SetText(isFree ? container.Get<ILocalisationManager>().GetString("FREE") : ToText(price));

  const TimeSpan left = TimeLeft();
  const std::string text = TimeSpanExtension::ToPrettyString(left);
  if (text == _timer->Text()) return;
  _timer->SetText(text);
  const double whole = oven.GetCraftTime(*_recipe).TotalSeconds();
  _progress->SetValue(whole > 0 ? static_cast<float>(1 - left.TotalSeconds() / whole) : 1);
}

// The oven hands the dish out at its next tick.
void OvenStub::Finish() {
  OnOvenOn(false);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/RewardItem");
  _timer->Owner().SetActive(false);
  OnOvenItemFinishedRequested();
  Owner().Destroy();
}
