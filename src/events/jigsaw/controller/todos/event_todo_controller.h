#pragma once
#include "events/common/model/i_provide_event_notification_badge_data.h"
#include "events/jigsaw/model/todos/event_todo_list_manager.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"
#include "ui/i_view.h"
#include "ui/items/generic_item_side_view_factory.h"

class ISceneLoader;
class JigsawAndRaffleEvent;
class Scene;

// The to-do list before the player, while its event runs: the window, the HUD's button once that has been seen, and a
// notice for each step. What a claim earns it leaves to the event to pay.
class EventTodoController : public Tracked, public IProvideEventNotificationBadgeData {
 public:
  static constexpr const char* NoticeFactoryID = "launch event todo";
  using NoticeFactory = GenericItemSideViewFactoryNoDisplay<RewardItemToDoParams>;

  explicit EventTodoController(Container& container);

  Event<int32_t> OnCurrencyAwarded;

  void Activate(std::string uniqueID);
  void Deactivate();
  void ShowTodos();
  void HideLeftButton();
  bool DoShowNotification() const override { return _doShowNotification; }

 private:
  void AnnounceNotice();
  void UpdateNotification();
  void AddLeftButton();
  void CreateLeftButton(const Callback<Handle<IExtensibleHUDElement>>& created);
  void HandleTodoClaimed(const EventTodoListTodoConfig& config, EventTodoSlotInstance& slot);
  void ShowProgress(IEventTodo& todo, const EventTodoListTodoConfig& config, float from);

  void TakeWindow(const Handle<ICloseRequester>& window, const Handle<Scene>& scene);
  void CloseWindow();
  void ExplainRaffle();

  Container& _container;
  ISceneLoader& _sceneLoader;
  IExtensibleHUDSectionData& _leftPanel;
  EventTodoListManager& _eventTodoListManager;
  JigsawAndRaffleEvent& _eventConfig;

  std::string _uniqueID;
  bool _doShowNotification = false, _isLoading = false;
  Handle<Scene> _scene;
};
