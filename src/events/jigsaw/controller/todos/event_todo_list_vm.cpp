/*
 * Turns the saved to-do slots into display data and handles paid refreshes. Once the list manager
 * is initialised, BuildSlots makes one adapter per slot, and each adapter picks the events of its
 * own slot out of those for the whole list. TryHCRefresh opens one dialog at a time: a
 * confirmation that leads to Refresh, or an offer that leads to the shop.
 */
#include "events/jigsaw/controller/todos/event_todo_list_vm.h"

#include <array>

#include "content/texts/i_localisation_manager.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

namespace {

constexpr const char* HC_HURRY_CONFIRMATION_TITLE = "EVENT_TODO_REFRESH_HC_CONFIRM_TITLE";
constexpr const char* HC_HURRY_CONFIRMATION_BODY = "EVENT_TODO_REFRESH_HC_CONFIRM_BODY";

}  // namespace

EventTodoListVM::EventTodoListVM(Container& container)
    : _container(container), _listManager(container.Get<EventTodoListManager>()) {
  _listManager.OnInitialized.Add<&EventTodoListVM::BuildSlots>(*this);
}

void EventTodoListVM::BuildSlots() {
  // The old adapters refer to slots of an earlier initialisation and must not stay beside the new
  // ones.
  _output.clear();
  const EventTodoListConfig& config = _container.Get<EventTodoListConfig>();
  for (const auto& slot : _container.Get<EventTodoListSaveData>().SlotInstances) {
    // Each saved SlotID must exist in the config, as the result is dereferenced at once.
    _output.push_back(_container.Make<SlotDisplayAdapter>(*slot, *config.GetSlot(slot->SlotID)));
    _output.back()->OnCloseUIRequested.Add(*this, [this] { OnCloseRequested(); });
  }
}

std::vector<Handle<ITodoSlotDisplayData>> EventTodoListVM::GetAllSlots() const {
  std::vector<Handle<ITodoSlotDisplayData>> slots;
  for (const auto& adapter : _output) slots.emplace_back(adapter.get());
  return slots;
}

// --- one slot

EventTodoListVM::SlotDisplayAdapter::SlotDisplayAdapter(Container& container, EventTodoSlotInstance& slot,
                                                        const EventTodoSlotConfig& slotConfig)
    : _container(container),
      _event(container.Get<JigsawAndRaffleEvent>()),
      _listManager(container.Get<EventTodoListManager>()),
      _slotInstance(slot),
      _slotConfig(slotConfig) {
  slot.OnClaimed.Add(*this, [this] { OnClaimed(); });
  _listManager.OnSlotRefreshed.Add(*this, [this](EventTodoSlotInstance& refreshed, const EventTodoSlotConfig&) {
    // The manager reports every slot to every adapter, so the address tells whether this one is
    // meant.
    if (&refreshed == &_slotInstance) OnTodoReplaced();
  });
  _listManager.OnTodoProgressMade.Add(*this, [this](IEventTodo& todo, const EventTodoListTodoConfig&, float from) {
    if (&todo == _slotInstance.Todo().Get()) OnProgressUpdated(*this, from, todo.CurrentProgress());
  });
}

int32_t EventTodoListVM::SlotDisplayAdapter::HCRefreshCost() const {
  return _event.GetToDoHCRefreshCostForTimeRemaining(TimeToRefresh());
}

bool EventTodoListVM::SlotDisplayAdapter::TryHCRefresh() {
  // A slot already due for a forced refresh opens no dialog and leaves the flag alone. Otherwise
  // the exchange sets it, and further taps do nothing until the dialog has gone.
  if (_slotInstance.ShouldForceRefresh || std::exchange(_popupRequested, true)) return true;
  // Taken once and handed on, because the cost depends on the time remaining: the player pays the
  // price that the dialog showed.
  const int32_t cost = HCRefreshCost();
  _container.Get<HardCurrencyManager>().CanAfford(cost) ? AskToRefresh(cost) : OfferGems();
  return true;
}

void EventTodoListVM::SlotDisplayAdapter::AskToRefresh(int32_t cost) {
  // The text is localised here, since the cost has to be put into it, and the popup is told to
  // skip that step. If formatting fails, the bare text is shown.
  const std::string body = _container.Get<ILocalisationManager>().GetString(HC_HURRY_CONFIRMATION_BODY);
  _container.Get<IPopupController>().ShowDialog(
      {.Title = HC_HURRY_CONFIRMATION_TITLE,
       .Message = TryFormat(body, std::array{FormatValue(cost)}).value_or(body),
       .SkipMessageLocalisation = true,
       .Buttons = {{"ACCEPT", {*this, [this, cost] { Refresh(cost); }}}, {"CANCEL"}},
       .ShowCloseButton = false,
       .OnCloseTap = WhenDialogHasGone()});
}

// While the player thought it over, the slot may have refreshed by itself, or the event ended.
void EventTodoListVM::SlotDisplayAdapter::Refresh(int32_t cost) {
  HardCurrencyManager& gems = _container.Get<HardCurrencyManager>();
  // A slot that has refreshed by itself is no longer claimed, so nothing is charged. The balance
  // is tested again because it may have changed since the dialog opened.
  if (!_listManager.IsInitialized() || !IsClaimed() || !gems.CanAfford(cost)) return;
  gems.SpendHC(cost, "Refresh event ToDo slot");
  _listManager.TryHCRefreshSlot(SlotID());
  _event.LogEventActionAnalytic("todo hc refreshed", {{"cost", ToText(cost)}});
}

void EventTodoListVM::SlotDisplayAdapter::OfferGems() {
  const auto goToShop = [this] {
    // The to-do window is asked to close before the shop's button is triggered.
    OnCloseUIRequested();
    _container.Get<InputController>().TriggerButton(ButtonIDs::SHOP, {.SubMenu = "HC"});
  };
  IPopupController& popups = _container.Get<IPopupController>();
  popups.ShowNotEnoughHC(popups.CurrentScene, popups.CurrentView, {*this, goToShop}, WhenDialogHasGone());
}

Callback<> EventTodoListVM::SlotDisplayAdapter::WhenDialogHasGone() {
  // Without this reset TryHCRefresh would never open another dialog for the slot.
  return {*this, [this] { _popupRequested = false; }};
}

std::string EventTodoListVM::SlotDisplayAdapter::ToString() const {
  // Returns before the to-do's own values are read, as there may be none.
  if (!DoDisplay()) return "SlotID: " + SlotID() + ", _slotInstance or ToDo is null";
  return Format(
      "SlotID: {0}, NameID: {1}, SlotTimeToStart: {2}, Progress: {3}/{4}, Claimed: {5}, Complete: {6}, DoDisplay: {7}, "
      "HCRefreshable: {8}",
      {SlotID(), NameID(), TimeToStart().ToString(), Progress(), MaxProgress(), IsClaimed(), IsComplete(), DoDisplay(),
       IsHCRefreshable()});
}
