/*
 * Shows the to-do list while its event runs and passes on what a claim earns. Activate starts the
 * list manager and listens to it; Deactivate undoes this and unloads an open window. In between,
 * progress becomes notices and claimable slots become a badge. ShowTodos loads the window as a
 * scene, TakeWindow accepts or discards it, and CloseWindow may lead on to the raffle's tutorial.
 */
#include "events/jigsaw/controller/todos/event_todo_controller.h"

#include "content/texts/i_localisation_manager.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/section/i_extensible_hud_button_element.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// Joined to the event's unique ID to name the button; adding and removing must build the same
// name.
constexpr const char* ButtonSuffix = "_todo";
constexpr int32_t ButtonPriority = 1;

}  // namespace

EventTodoController::EventTodoController(Container& container)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _leftPanel(container.Get<IExtensibleHUDSectionData>()),
      _eventTodoListManager(container.Get<EventTodoListManager>()),
      _eventConfig(container.Get<JigsawAndRaffleEvent>()) {}

void EventTodoController::Activate(std::string uniqueID) {
  // The old ID is empty only at the first activation, so the notice factory is set up once, even
  // if the controller is activated again later. This needs an ID that isn't empty.
  if (std::exchange(_uniqueID, std::move(uniqueID)).empty()) AnnounceNotice();
  _eventTodoListManager.Initialize();
  _eventTodoListManager.OnTodoClaimed.Add<&EventTodoController::HandleTodoClaimed>(*this);
  _eventTodoListManager.OnClaimableUpdated.Add<&EventTodoController::UpdateNotification>(*this);
  _eventTodoListManager.OnTodoProgressMade.Add<&EventTodoController::ShowProgress>(*this);
  if (_eventConfig.SaveData().JigsawData.HasOpenedTodo) AddLeftButton();
  UpdateNotification();
}

// The scenes of runs that are over, or still to come, can be there too: the name belongs to the one that plays.
void EventTodoController::AnnounceNotice() {
  // The name has to be freed before this container's own factory is fetched.
  _container.Get<IRewardItemSideViewDynamicFactory>().DeregisterFactory(NoticeFactoryID);
  _container.Get<NoticeFactory>();
}

void EventTodoController::Deactivate() {
  HideLeftButton();
  _eventTodoListManager.OnTodoClaimed.Remove<&EventTodoController::HandleTodoClaimed>(*this);
  _eventTodoListManager.OnClaimableUpdated.Remove<&EventTodoController::UpdateNotification>(*this);
  _eventTodoListManager.OnTodoProgressMade.Remove<&EventTodoController::ShowProgress>(*this);
  _eventTodoListManager.Dispose();
  // The member is cleared before the unload starts, so the same scene can't be unloaded twice. No
  // callback is given, so the raffle isn't explained when the event ends.
  if (_scene) _sceneLoader.UnloadScene(*std::exchange(_scene, nullptr));
}

void EventTodoController::HandleTodoClaimed(const EventTodoListTodoConfig& config, EventTodoSlotInstance&) {
  OnCurrencyAwarded(config.Tokens);
}

void EventTodoController::ShowProgress(IEventTodo& todo, const EventTodoListTodoConfig& config, float from) {
  // Progress beyond the goal is not announced: with a goal of 5, a step from 4 to 5 gets a notice
  // and one from 5 to 6 doesn't.
  if (from >= todo.GoalProgress() || !_eventConfig.AreTicketsNeeded()) return;
  const auto notice = std::make_shared<RewardItemToDoParams>();
  notice->ItemID = todo.ConfigID();
  notice->StartAmount = ToInt(from);
  notice->AddAmount = notice->EndAmount = ToInt(todo.CurrentProgress());
  notice->GoalAmount = ToInt(todo.GoalProgress());
  notice->LocalisedText =
      WithTodoGoal(_container.Get<ILocalisationManager>().GetString(config.NameID), todo.GoalProgress());
  _container.Get<RewardDisplayController>().AddReward(notice,
                                                      RewardDisplayParams::DefaultParams().SetFactory(NoticeFactoryID));
}

// --- the HUD's button

void EventTodoController::AddLeftButton() {
  if (!_eventConfig.AreTicketsNeeded()) return;
  const auto create = [this](auto, auto created) { CreateLeftButton(created); };
  _leftPanel.AddElement(_uniqueID + ButtonSuffix, {*this, create}, ButtonPriority);
}

void EventTodoController::CreateLeftButton(const Callback<Handle<IExtensibleHUDElement>>& created) {
  const Handle<IExtensibleHUDButtonElement> button = _container.Get<IExtensibleHUDButtonElement::Factory>()();
  button->OnClick.Add<&EventTodoController::ShowTodos>(*this);
  created(button);
}

void EventTodoController::HideLeftButton() { _leftPanel.RemoveElement(_uniqueID + ButtonSuffix); }

void EventTodoController::UpdateNotification() {
  _doShowNotification = _eventTodoListManager.IsAnySlotClaimable();
  OnNotificationStatusChanged(_doShowNotification);
}

// --- the window

void EventTodoController::ShowTodos() {
  // An open window ends the test early; otherwise the exchange marks a load as begun, and a second
  // tap during it does nothing. TakeWindow clears the mark whatever the outcome.
  if (_scene || std::exchange(_isLoading, true)) return;
  _eventTodoListManager.CalcClaimableTodos();
  _sceneLoader.LoadSceneAdditiveAsync<ICloseRequester>(
      {.SceneName = _eventConfig.EventTodosUIScene, .ParentContract = _uniqueID},
      {*this, [this](auto window, auto scene) { TakeWindow(window, scene); }});
}

void EventTodoController::TakeWindow(const Handle<ICloseRequester>& window, const Handle<Scene>& scene) {
  _isLoading = false;
  if (!scene) return;
  // The list may have been disposed of during the load. The scene is then unloaded at once, and
  // _scene stays empty.
  if (!window || !_eventTodoListManager.IsInitialized()) return _sceneLoader.UnloadScene(*scene);
  _scene = scene;
  window->OnCloseRequested.Add<&EventTodoController::CloseWindow>(*this);
  // What follows happens at the first opening only. Later activations find the flag set and add
  // the button themselves.
  if (std::exchange(_eventConfig.SaveData().JigsawData.HasOpenedTodo, true)) return;
  _container.Get<GuidanceController>().ShowGuidanceAvatar("AVATAR_LAUNCH_EVENT_TODO");
  AddLeftButton();
}

void EventTodoController::CloseWindow() {
  // The raffle is explained only after the scene has gone. A second close request finds _scene
  // empty and does nothing.
  if (_scene) _sceneLoader.UnloadScene(*std::exchange(_scene, nullptr), {*this, [this] { ExplainRaffle(); }});
}

void EventTodoController::ExplainRaffle() {
  int32_t& shown = _eventConfig.SaveData().JigsawData.TutorialStepsShown;
  if (shown != JigsawData::TodosOpened || _eventConfig.IsRaffleDisabled()) return;
  _container.Get<GuidanceController>().ShowGuidanceAvatar("AVATAR_JIGSAW_TUTORIAL_RAFFLE",
                                                          {*this, [&shown] { shown = JigsawData::RaffleExplained; }});
}
