/*
 * Declares the stub that stands for one to-do slot. Initialise must run before OnCreate, which
 * uses _data at once. The stub claims nothing itself: a tap raises OnClaimPressed with the slot,
 * and the listener does the rest.
 */
#pragma once
#include "events/common/view/basic_event_currency_display.h"
#include "events/jigsaw/view/interfaces/i_event_todo_list_vm.h"
#include "quests/view/requirement/quest_requirement_view.h"
#include "ui/buttons/button_view.h"

// One slot of the to-do window: its to-do, which a tap anywhere claims, or the wait for the next.
class EventTodoStubView : public Component, public IClickHandler {
 public:
  using Factory = std::function<Handle<EventTodoStubView>(ITodoSlotDisplayData& data, Object& parent)>;

  Event<ITodoSlotDisplayData&> OnClaimPressed;

  void Initialise(Container& container) override { _data = &container.Get<ITodoSlotDisplayData>(); }
  void OnCreate() override;
  void OnStart() override { UpdateRefreshText(); }
  void OnUpdate() override;

 private:
  // No state is checked, so a tap during the wait raises this too; the listener must cope with a
  // slot that can't be claimed.
  void OnClick(Touch&) override { OnClaimPressed(*_data); }
  void UpdateVisuals();
  void ShowTodo();
  void UpdateRefreshText();
  void UpdateClaim();

  Handle<Object> _todoPanel, _refreshPanel, _currencyFlyFrom;
  Handle<QuestRequirementView> _requirementView;
  Handle<Label> _tokenCount, _refreshTimer, _refreshCost;
  Handle<ButtonView> _refreshButton;
  std::string _refreshTimeLocalisationKey = "EVENT_TODO_REFRESH_HC";
  // Each UpdateClaim runs exactly one of these three.
  Actions OnClaimed, OnClaimable, OnUnclaimable;

  Handle<ITodoSlotDisplayData> _data;
  bool _wasClaimed = false;
  float _timer = 0;
  DESCRIBE(_todoPanel, _refreshPanel, _currencyFlyFrom, _requirementView, _tokenCount, _refreshTimer, _refreshCost,
           _refreshButton, _refreshTimeLocalisationKey, OnClaimed, OnClaimable, OnUnclaimable)
};
