/*
 * Keeps a stub in step with its to-do slot. Progress and replacement redraw it through
 * UpdateVisuals, a claim event goes to UpdateClaim, and a timer renews the text of the wait.
 * _wasClaimed holds the last known claim state, so the currency flies only when unclaimed turns to
 * claimed.
 */
#include "events/jigsaw/view/todos/event_todo_stub_view.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/every.h"
#include "events/core/i_event_data_access.h"
#include "events/jigsaw/model/todos/event_todo_list_config.h"

void EventTodoStubView::OnCreate() {
  // Taken from the slot, so that one claimed before the window opened isn't mistaken for a fresh
  // claim at the next OnClaimed.
  _wasClaimed = _data->IsClaimed();
  _data->OnClaimed.Add<&EventTodoStubView::UpdateClaim>(*this);
  _data->OnTodoReplaced.Add<&EventTodoStubView::UpdateVisuals>(*this);
  _data->OnProgressUpdated.Add(*this, [this](ITodoSlotDisplayData&, float, float) { UpdateVisuals(); });
  _refreshButton->OnButtonTap.Add(*this, [this](IButtonView&) { _data->TryHCRefresh(); });
  UpdateVisuals();
}

void EventTodoStubView::OnUpdate() {
  if (Every(1, _timer)) UpdateRefreshText();
}

void EventTodoStubView::UpdateVisuals() {
  const bool hasTodo = !_data->IsClaimed() && _data->DoDisplay();
  const bool isWaiting = _data->IsClaimed() && _data->IsHCRefreshable();
  // A claimed slot that can't be refreshed, or an unclaimed one without a to-do, hides the whole
  // stub.
  Owner().SetActive(hasTodo || isWaiting);
  _todoPanel->SetActive(hasTodo);
  _refreshPanel->SetActive(isWaiting);
  hasTodo ? ShowTodo() : UpdateRefreshText();
}

void EventTodoStubView::ShowTodo() {
  const std::string text = GetContainer().Get<ILocalisationManager>().GetString(_data->NameID());
  _requirementView->SetText(WithTodoGoal(text, _data->MaxProgress()));
  _requirementView->SetFillBarFillAmount(ToInt(_data->Progress()), ToInt(_data->MaxProgress()), true);
  _requirementView->EnableCheckmark(_data->IsComplete());
  _tokenCount->SetText("x" + ShownNumber(_data->TokenReward()));
  UpdateClaim();
}

void EventTodoStubView::UpdateRefreshText() {
  // OnUpdate calls this whatever the stub shows; only a claimed, refreshable slot has a wait to
  // write.
  if (!_data || !_data->IsHCRefreshable() || !_data->IsClaimed()) return;
  const ILocalisationManager& texts = GetContainer().Get<ILocalisationManager>();
  const TimeSpan wait = _data->TimeToRefresh();
  // With 5 hours to the refresh and 3 left of the event, waiting is pointless, so the text takes
  // the other key.
  const bool isWorthWaiting = wait < GetContainer().Get<IRemainingTimeProvider>().GetRemainingTime();  // of the event
  const std::string key = isWorthWaiting ? _refreshTimeLocalisationKey : "EVENT_TODO_REFRESH_HC_CONFIRM_TITLE";
  _refreshTimer->SetText(Replace(texts.GetString(key), "{TIME}", ShortTime(wait, texts)));
  _refreshCost->SetText(ShownNumber(_data->HCRefreshCost()));
}

void EventTodoStubView::UpdateClaim() {
  const bool wasClaimed = std::exchange(_wasClaimed, _data->IsClaimed());
  // A refresh that takes a claim back also lands here, as true turns to false, and just sets the
  // look of the button state.
  if (wasClaimed || !_data->IsClaimed()) return _data->IsClaimable() ? OnClaimable() : OnUnclaimable();
  GetContainer().Get<BasicEventCurrencyDisplay>().AnimateCurrency(static_cast<float>(_data->TokenReward()),
                                                                  _currencyFlyFrom->Position());
  OnClaimed();
  // Comes after the flight has read its start position, since this hides the to-do panel. It
  // doesn't lead back here, because a claimed slot skips ShowTodo.
  UpdateVisuals();
}
