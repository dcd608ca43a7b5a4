// A walk through the profile window. What the player has filled in already is passed over.
#include "app/state/game_server_data.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "ui/scenes/i_scene_loader.h"

using enum GuidanceTargetName;
using namespace InteractionIDs;

// After the opening step come title, first and last name, saving them, motto, saving it, a story,
// the picture and the closing. Each step between opening and closing has its own skip test, so the
// walk takes up wherever something is missing.
void TutorialFactory::BuildProfileTutorial() {
  TutorialNode& profile = Tutorial("OPEN_PROFILE").LeadsTo("UNBOXING");
  WaitForMenus(profile, "Wait for menus before opening profile");
  profile.AddStep("OpenProfile")
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::PROFILE);
        _guide.Avatar("AVATAR_PLAYER_PROFILE", [this] {
          _guide.Point({HUD_PROFILE_BUTTON});
          _guide.Text("TUTORIAL_PLAYER_PROFILE");
        });
      })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::PROFILE));

  // Must stay a reference into the game data. The skip tests below keep it and read it long after
  // this function has returned, when they need the values of that moment.
  const PlayerProfileData& saved = _gameServerData.ProfileData;
  // The steps keep savedText by reference, so hand in a field of the saved profile, never a
  // temporary. The two saving steps are skipped only by that text, as their IDs never enter
  // Randomised.
  const auto fillIn = [&](const char* stepName, GuidanceTargetName target, std::string_view awaited,
                          const std::string& savedText) {
    profile.AddStep(stepName)
        .AddOnSetupAction([this, target] { _guide.Point({target, HUD_PROFILE_BUTTON}); })
        .AddSkipIfFunc([this, awaited, &savedText] {
          return _container.Get<ProfileTutorialProgress>().Randomised.contains(awaited) || !savedText.empty();
        })
        .AddObserveInteractionFunc([=, this](std::string_view id) { return ObserveProfileRandomised(id, awaited); });
  };
  // Here the awaited ID counts only while the profile window is open; the steps made by fillIn
  // accept it either way.
  const auto inWindow = [this](std::string_view awaited) {
    return [this, awaited](std::string_view id) { return ObserveProfileRandomised(id, awaited) && IsProfileOpen(); };
  };
  // Title, first name, last name and the saving all look at PlayerName, so one saved name passes
  // over all four steps.
  fillIn("RandomiseProfileTitle", PROFILE_TITLE, PROFILE_RANDOM_TITLE, saved.PlayerName);
  fillIn("RandomiseProfileFirst", PROFILE_FIRST_NAME, PROFILE_RANDOM_FIRST, saved.PlayerName);
  fillIn("RandomiseProfileLast", PROFILE_LAST_NAME, PROFILE_RANDOM_LAST, saved.PlayerName);
  fillIn("SaveProfileNames", PROFILE_SAVE_NAME, UPDATE_PROFILE_NAME, saved.PlayerName);
  fillIn("RandomiseMoto", PROFILE_MOTO, PROFILE_RANDOM_MOTTO, saved.PlayerMotto);
  fillIn("SaveProfileMoto", PROFILE_SAVE_MOTO, UPDATE_PROFILE_MOTTO, saved.PlayerMotto);
  static const Pointer WritePost{SOME_PROFILE_STORY, "WRITE"}, ClosePost{SOME_PROFILE_STORY, "CLOSE"};
  // Only the front story is looked at, and the list is tested for emptiness before front() is
  // called. With no story, or with the front one not posted, the step stays.
  profile.AddStep("SaveStory")
      .AddOnSetupAction([this] { _guide.Point({WritePost, ClosePost, SOME_PROFILE_STORY, HUD_PROFILE_BUTTON}); })
      .AddSkipIfFunc([&saved] { return !saved.UnlockedStories.empty() && saved.UnlockedStories.front().IsPosted; })
      .AddObserveInteractionFunc(inWindow(PROFILE_STORY_POST));
  // ClosePost leads the list because the step before may have left a post open.
  profile.AddStep("OpenProfileImage")
      .AddOnSetupAction([this] { _guide.Point({ClosePost, PROFILE_IMG, HUD_PROFILE_BUTTON}); })
      .AddSkipIfFunc([&saved] { return saved.Avatar.Count() > 0; })
      .AddObserveInteractionFunc(inWindow(UPDATE_PROFILE_IMAGE));

  WaitForMenus(profile, "Close Profile", {ClosePost});
}

bool TutorialFactory::IsProfileOpen() const { return _container.Get<ISceneLoader>().IsUILoaded(UIScene::ProfileUI); }

// A die that is rolled before its turn isn't asked for again.
bool TutorialFactory::ObserveProfileRandomised(std::string_view interactionID, std::string_view awaited) const {
  Log::Plain(Format("Observed {0}", {interactionID}));
  // Rolls are noted whichever step is listening, but only with the window open. If the motto is
  // rolled while the title is awaited, this returns false and the title step goes on, yet
  // RandomiseMoto is skipped later.
  for (const auto die : {PROFILE_RANDOM_TITLE, PROFILE_RANDOM_FIRST, PROFILE_RANDOM_LAST, PROFILE_RANDOM_MOTTO})
    if (interactionID == die && IsProfileOpen()) _container.Get<ProfileTutorialProgress>().Randomised.emplace(die);
  return interactionID == awaited;
}
