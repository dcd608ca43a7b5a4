/*
 * Fills the debug menu with labelled buttons and carries out what they do. RegisterButtons ties a
 * label to an action and to whether the menu closes afterwards; the services an action needs are
 * mostly looked up at the press, not at registration. Actions that need a choice open a list
 * through OptionSelectionManager, and those that need table rows go on in a callback from the
 * database. Playing a yarn chains both: SelectDog leads to SelectYarn, and that to PlayYarn.
 */
#include "debug/controller/menu/debug_menu_buttons.h"

#include "app/audio/ambience_manager.h"
#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "debug/controller/menu/debug_graphy_controller.h"
#include "debug/controller/menu/option_selection_manager.h"
#include "debug/controller/reset/debug_save_loader.h"
#include "debug/controller/reset/game_replacer.h"
#include "debug/view/interfaces/i_debug_menu_view.h"
#include "economy/model/i_reward_manager.h"
#include "livestream/controller/launch/live_stream_launch_controller.h"
#include "quests/controller/checklist/milestone_checklist_display_controller.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/tasks/task_manager.h"
#include "services/controller/cat/video_ad_offer_controller.h"
#include "services/model/videos/video_ad_player.h"
#include "stories/controller/yarn_player.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/atmosphere/atmospheric_controller.h"

namespace {

// Treats Christmas as the end of the cycle and goes back to Summer from there. From the other
// seasons it adds one to the enum's value, so the order of the enumerators is the order of the
// seasons, and one placed after Christmas would not be reached by stepping.
Seasons SeasonAfter(Seasons season) {
  return season == Seasons::Christmas ? Seasons::Summer : static_cast<Seasons>(static_cast<int32_t>(season) + 1);
}

}  // namespace

DebugMenuButtons::DebugMenuButtons(Container& container)
    : _container(container), _gameServerData(container.Get<GameServerData>()) {}

// Builds an action that looks the service up when it runs. std::invoke accepts a pointer to a
// member function, as for CompleteAllTasks, and also a callable that takes the service, as the
// lambda for the snapshot button does.
template <class Service, class Method>
std::function<void()> DebugMenuButtons::Call(Method method) {
  return [this, method] { std::invoke(method, _container.Get<Service>()); };
}

void DebugMenuButtons::RegisterButtons(IDebugMenuView& view) {
  constexpr bool Closes = true, Stays = false;
  const auto add = [&](const std::string& label, bool closes, std::function<void()> action) {
    // The comma runs the action first and then returns closes, so the view learns whether to close
    // when the action has returned. Work that the action left to a callback may still be going on
    // by then.
    view.AddMenuButton(label, [closes, action = Callback<>(*this, std::move(action))] { return action(), closes; });
  };
  const auto command = [this](const char* line) {
    // Captures the bare pointer, not a copy of the text. That holds for string literals, which
    // last as long as the program; the text of a temporary string would be gone by the time of the
    // press.
    return [this, line] { _container.Get<CommandManager>().ExecuteCommand(line); };
  };

  add("DEBUG_RESET_GAME", Stays, [this] { ResetGame(); });
  add("DEBUG_COMMAND_WINDOW", Closes, command("opencommandwindow"));
  add("DEBUG_SKIP_10", Closes, [this] { SkipTime(10); });
  add("DEBUG_SKIP_60", Closes, [this] { SkipTime(60); });
  // SkipTime counts in minutes: 12 * 60 makes 720 for half a day, and 7 * 24 * 60 makes 10080 for
  // the week below.
  add("DEBUG_SKIP_12HR", Closes, [this] { SkipTime(12 * 60); });
  add("DEBUG_SKIP_7D", Closes, [this] { SkipTime(7 * 24 * 60); });
  add("DEBUG_REWARD_CURRENCY", Stays, [this] { GiveCurrency(); });
  add("DEBUG_REWARD_FURNITURE", Closes, [this] { GiveFurniture(); });
  add("DEBUG_UNLOCK_ALL_DOG_SKINS", Closes, [this] { UnlockAllDogSkins(); });
  add("DEBUG_PLAY_YARN", Closes, [this] { SelectDog(); });
  add("DEBUG_UNLOCK_POST", Closes, [this] { UnlockPost(); });
  // The label is worked out now, but the season is moved at the press. Since the button closes the
  // menu, one label doesn't have to serve for two steps.
  add(NextSeasonLabel(), Closes, [this] { MoveToNextSeason(); });
  // Sets the scale outright instead of multiplying it, so a second press still gives 5, and the
  // next button returns to 1 from there.
  add("DEBUG_FASTER", Closes, [] { Clock::SetScale(5); });
  add("DEBUG_NORMAL", Closes, [] { Clock::SetScale(1); });
  add("DEBUG_COMPLETE_DAILIES", Closes, Call<TaskManager>(&TaskManager::CompleteAllTasks));
  // The exception leaves through the wrapper in add, which doesn't catch it, so the view gets no
  // return value from this press.
  add("DEBUG_CRASH", Stays, [] { throw std::runtime_error("Test Crash"); });
  add("DEBUG_GRAPHY", Closes, Call<DebugGraphyController>(&DebugGraphyController::ToggleGraphy));
  add("DEBUG_RESET_SHOP", Stays, [this] { _gameServerData.ShopData.Clear(); });
  add("DEBUG_AUDIO_CLEAR", Closes, Call<AmbienceManager>(&AmbienceManager::SetWeatherClear));
  add("DEBUG_AUDIO_LIGHT", Closes, Call<AmbienceManager>(&AmbienceManager::SetWeatherLight));
  add("DEBUG_AUDIO_HEAVY", Closes, Call<AmbienceManager>(&AmbienceManager::SetWeatherHeavy));
  add("DEBUG_TUTORIAL_COMPLETE", Stays, [this] { CompleteTutorial(); });
  add("DEBUG_TUTORIAL_START", Closes, [this] { SelectTutorial(); });
  add("DEBUG_TUTORIAL_SHOW", Closes, [this] { ShowTutorials(); });
  add("DEBUG_REWARD_LOYALTY", Closes, command("giveallxp"));
  add("Test LS Launch", Closes, [this] { OpenLiveStreamLaunch(); });
  // Find allows for a container without the loader, and then there is no such button. SelectSave
  // can use Get because it is reached from here.
  if (_container.Find<DebugSaveLoader>()) add("LOAD_TESTING_SAVE", Closes, [this] { SelectSave(); });
  add("DEBUG_RELOAD_SCENE", Stays, [this] { _container.Get<ISceneLoader>().LoadSceneAsync("GameScene"); });
  add("Test Milestone Scene", Closes, [this] { OpenMilestoneDisplay(); });
  add("DEBUG_SNAPSHOT_UI", Closes,
      Call<InputController>([](InputController& router) { router.TriggerButton(ButtonIDs::SNAPSHOT); }));
  add("DEBUG_FORCE_VIDEO_CAT", Closes, Call<VideoAdOfferController>(&VideoAdOfferController::ForceVideo));
  // Writes to the log whether the video would pay, and gives no reward itself.
  add("Test Video", Stays, [this] {
    const auto tell = [](const VideoEventArgs& video) {
      Log::Plain(video.ShouldGiveReward ? "The video pays" : "The video doesn't pay");
    };
    _container.Get<VideoAdPlayer>().ShowVideo({*this, tell}, "TestVideo");
  });
  add("DEBUG_TEST_RECIPE_REWARD", Closes,
      [this] { _container.Get<IRewardManager>().GiveReward(RewardTypes::Recipe, "RECIPE_SOFA_CUTEYELLOW6X3", 1); });
  add("DEBUG_ADVANCE_BAKEOFF_QUEST", Closes, [this] {
    _container.Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::FEED_CHAINID_ANY("CinnamonBun"), 100);
  });
}

// --- the saved game

void DebugMenuButtons::ResetGame() { _container.Get<GameReplacer>().Reset(_container, GameReplacer::Then::Quit); }

void DebugMenuButtons::SelectSave() {
  DebugSaveLoader& loader = _container.Get<DebugSaveLoader>();
  // The name comes back after this method has returned, so the lambda refers to the loader itself,
  // which has to outlive the open list.
  SelectName("Select Save", loader.GetSaves(), [&loader](const std::string& name) { loader.LoadSave(name); });
}

void DebugMenuButtons::SkipTime(int32_t minutes) {
  Log::Plain(Format("Skip time {0}mins ", {minutes}));
  _container.Get<TimeManager>().CheatTime(TimeSpan::FromMinutes(minutes));
}

void DebugMenuButtons::GiveCurrency() {
  for (const RewardTypes type : {RewardTypes::SC, RewardTypes::HC})
    _container.Get<IRewardManager>().GiveReward(type, "ignored", 200);
}

void DebugMenuButtons::GiveFurniture() {
  const auto give = [this](const std::vector<const FurnitureDefinition*>& rows) {
    for (const FurnitureDefinition* row : rows)
      _container.Get<IRewardManager>().GiveReward(RewardTypes::Furniture, row->ID, 4);
    // Saved once behind the loop, so that a single save takes in the whole batch of rewards.
    _gameServerData.SaveState(false);
  };
  _container.Get<DatabaseManager>().FurnitureDefinitions.GetItemsWhereAsync(&FurnitureDefinition::IsPlayerPlaceable,
                                                                            {*this, give});
}

void DebugMenuButtons::UnlockAllDogSkins() {
  const auto unlock = [this](const std::vector<const SkinDefinition*>& skins) {
    for (const auto& dog : _gameServerData.DogData.ActiveDogs)
      for (const SkinDefinition* skin : skins) {
        // A skin's ID starts with the dog's ID, and a bar sets off the part that is stored. For
        // example, "DOG001|RED" matches the dog DOG001 and adds "RED" to its skins; other dogs
        // pass over it.
        const std::vector<std::string> parts = Split(skin->ID, "|");
        if (parts.front() != dog->ID) continue;
        Log::Plain("HERE added " + parts.back());
        dog->UnlockedSkins.push_back(parts.back());
      }
  };
  _container.Get<DatabaseManager>().SkinDefinitions.GetAllItemsAsync({*this, unlock});
}

void DebugMenuButtons::UnlockPost() {
  // The creation time comes from TimeManager, the service that SkipTime moves, and not straight
  // from the system's clock.
  _gameServerData.ProfileData.UnlockedStories.push_back(
      {.ID = "DOG001_SC01_SCS01", .CreationTime = _container.Get<TimeManager>().GetTime()});
  _gameServerData.SaveState(false);
}

// --- stories

void DebugMenuButtons::SelectDog() {
  const auto offer = [this](const std::vector<const DogDescription*>& dogs) {
    std::vector<SelectOption> options;
    // The first half of an option is what comes back as the answer, and the second is its label.
    // Here the ID serves as both.
    for (const DogDescription* dog : dogs) options.emplace_back(dog->ID, dog->ID);
    options.emplace_back("", "Dog Free Yarns");
    _container.Get<OptionSelectionManager>().SelectObject(
        "Select Dog", std::move(options), {*this, [this](const SelectOption& dog) { SelectYarn(dog.first); }});
  };
  _container.Get<DatabaseManager>().DogDescriptions.GetAllItemsAsync({*this, offer});
}

void DebugMenuButtons::SelectYarn(const std::string& dogID) {
  const auto offer = [this](const std::vector<const DogYarn*>& yarns) {
    std::vector<SelectOption> options;
    for (const DogYarn* yarn : yarns) options.emplace_back(yarn->ID, yarn->ID + "-" + yarn->YarnStartNode);
    _container.Get<OptionSelectionManager>().SelectObject(
        "Select yarn", std::move(options), {*this, [this](const SelectOption& yarn) { PlayYarn(yarn.first); }});
  };
  // The filter holds its own copy of dogID, because the search may run when the caller's string no
  // longer exists.
  _container.Get<DatabaseManager>().DogYarns.GetItemsWhereAsync(
      [dogID](const DogYarn& yarn) { return yarn.DogID == dogID; }, {*this, offer});
}

void DebugMenuButtons::PlayYarn(const std::string& yarnID) {
  // Takes yarnID by value, since the row arrives later. An ID without a row ends in a log line,
  // and YarnPlayer isn't asked.
  const auto play = [this, yarnID](Maybe<const DogYarn> yarn) {
    Log::Plain("Attempting to play yarn " + yarnID);
    if (!yarn) return Log::Plain("yarn is null");
    _container.Get<YarnPlayer>().PlayYarn(yarn->ID, yarn->DogID);
    Log::Plain(yarn->YarnFileName);
  };
  _container.Get<DatabaseManager>().DogYarns.GetItemAsync(yarnID, {*this, play});
}

// --- seasons: Christmas belongs to events, and is only passed through

std::string DebugMenuButtons::NextSeasonLabel() const {
  const Seasons next = SeasonAfter(_container.Get<AtmosphericController>().CurrentSeason());
  // Names the season in which MoveToNextSeason will end up: where the step leads to Christmas, the
  // label says Summer.
  return Format("DEBUG_SEASON_{0}", {NameOf(next == Seasons::Christmas ? Seasons::Summer : next)});
}

void DebugMenuButtons::MoveToNextSeason() {
  auto& atmosphere = _container.Get<AtmosphericController>();
  Log::Plain(Format("CurrentSeason = {0}", {NameOf(atmosphere.CurrentSeason())}));
  atmosphere.SetCurrentSeason(SeasonAfter(atmosphere.CurrentSeason()));
  Log::Plain(Format("UpdatedSeason = {0}", {NameOf(atmosphere.CurrentSeason())}));
  // From the season before Christmas the step first sets Christmas and then, here, Summer. Because
  // the log line above is written in between, it still names Christmas as the updated season.
  // Without this line the label and the result would differ.
  if (atmosphere.CurrentSeason() == Seasons::Christmas) atmosphere.SetCurrentSeason(Seasons::Summer);
}

// --- tutorials

void DebugMenuButtons::CompleteTutorial() {
  ITutorialManager& tutorials = _container.Get<ITutorialManager>();
  // Without a current tutorial nothing happens. As this button leaves the menu open, it can be
  // pressed again when another tutorial has begun.
  if (const auto current = tutorials.CurrentTutorial()) tutorials.ForceCompleteTutorial(current->ID);
}

void DebugMenuButtons::SelectTutorial() {
  // The IDs are written out here and not read from a table, so a new tutorial can be chosen once
  // it is added to this list.
  SelectName(
      "Select Tutorial",
      {"START", "FIRST_PETTING", "WOOFBOOK", "COLLECT_LOYALTY", "FIRST_FEEDING", "FIRST_TOY", "TUTORIAL_OPEN_SHOP",
       "COLLECT_DONATIONS", "OPEN_PROFILE", "FURNITURE", "MESSAGES", "CRAFTING", "ACCESSORY", "MESSAGES2", "FLAVOURS",
       "COLORS", "OPEN_LIVESTREAM", "TUTORIAL_LEVELUP_PART1", "TUTORIAL_LEVELUP_PART2"},
      [this](const std::string& id) { _container.Get<ITutorialManager>().StartTutorial(id, false); });
}

void DebugMenuButtons::ShowTutorials() {
  const auto& active = _gameServerData.TutorialData.ActiveTutorials;
  _container.Get<IPopupController>().ShowDialogList("CURRENT_TUTORIALS_TITLE", "CURRENT_TUTORIALS_DESC",
                                                    {active.begin(), active.end()});
}

// Offers plain names, each being both the answer and the label, and hands the chosen one to take.
void DebugMenuButtons::SelectName(std::string title, const std::vector<std::string>& names,
                                  std::function<void(std::string)> take) {
  std::vector<SelectOption> options;
  for (const std::string& name : names) options.emplace_back(name, name);
  // take is moved into the callback because the answer comes after this method has returned. An
  // option with an empty first half counts as no choice.
  const auto choose = [take = std::move(take)](const SelectOption& option) {
    if (!option.first.empty()) take(option.first);
  };
  _container.Get<OptionSelectionManager>().SelectObject(std::move(title), std::move(options), {*this, choose});
}

// --- other features' windows

void DebugMenuButtons::OpenLiveStreamLaunch() {
  // One window at a time. Nothing in this class resets the handle, so opening the window again
  // relies on the handle reading as empty once the first window is destroyed.
  if (_liveStreamLaunchController) return;
  const auto window = _container.Get<LiveStreamLaunchController::Factory>()();
  _liveStreamLaunchController = OpenWindow(window, "Live stream launch");
}

void DebugMenuButtons::OpenMilestoneDisplay() {
  if (_milestoneDisplayController) return;
  _milestoneDisplayController = OpenWindow(_container.Make<MilestoneChecklistDisplayController>(), "MilestoneDisplay");
}

// As a child of the router: one of the menu would end with it, before it has loaded.
Handle<ControllerBase> DebugMenuButtons::OpenWindow(const std::shared_ptr<ControllerBase>& window, std::string name) {
  // The callers keep just a Handle and let go of their shared_ptr, so the router has to be what
  // keeps the window alive from here on. This must therefore happen before they return.
  _container.Get<InputController>().InitialiseChildController(*window);
  // Captures a bare pointer, for a shared_ptr to the window stored in the window's own event would
  // be a cycle and keep it alive for good.
  window->OnCloseRequested.Add(*window, [opened = window.get(), name = std::move(name)] {
    Log::Plain("Received request to close " + name);
    opened->Destroy();
  });
  return window.get();
}
