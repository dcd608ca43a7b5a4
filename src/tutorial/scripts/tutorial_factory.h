#pragma once
#include <cstdint>
#include <set>
#include <string>
#include <string_view>

#include "engine/core/run/container.h"
#include "tutorial/runner/tutorial_node.h"
#include "tutorial/scripts/toolkit/first_dog.h"
#include "tutorial/scripts/toolkit/kitchen_gate.h"
#include "tutorial/scripts/toolkit/packing_boxes.h"
#include "tutorial/scripts/toolkit/tutorial_guide.h"
#include "tutorial/scripts/toolkit/tutorial_supplies.h"
#include "ui/hud/button_ids.h"

class GameServerData;
class InventoryItem;
enum class DogDesireState : int32_t;

// The dice of the profile window that the player has rolled, by their deeds. App-wide, and not saved.
struct ProfileTutorialProgress {
  std::set<std::string, std::less<>> Randomised;
};

// The game's tutorials, written as code: a file of this folder for each stretch. Every scene builds all of them, and
// a queued one begins anew in whatever scene comes next. So each set-up can be repeated, and does without what its
// scene lacks: then its step just waits.
class TutorialFactory : public Tracked {
 public:
  explicit TutorialFactory(Container& container);

  void BuildTutorials();  // before the manager listens, so that none starts

 private:
  // --- tutorial_factory.cpp: the scripts' words
  TutorialNode& Tutorial(std::string id);
  void WaitForMenus(TutorialNode& tutorial, std::string stepName, const std::vector<Pointer>& ways = {}) const;
  void UnlockButton(ButtonIDs button) const;
  void UnlockMilestone(const std::string& milestone) const;
  void Report(std::string_view interactionID) const;
  bool IsInSanctuary() const;
  void SetDesire(Maybe<DogModel> dog, DogDesireState desire) const;
  void EnsureWeHaveAToy() const;  // and the first dog hasn't
  void BuildStartupTutorials();

  // --- affection_loop.cpp
  void BuildAffectionLoopNode(std::string nodeID, std::string nextTutorial = {});
  void SetupAffectionLoopWatcher();
  bool AffectionLoopWatcher(std::string_view interactionID);

  // --- first_dog_tutorials.cpp
  void BuildArrivalTutorials();
  void AddFirstDog();
  void BuildCareTutorials();
  void BuildWoofBookTutorials();
  void BuildDetailTutorials();
  void BuildSecondStoryTutorials();

  // --- unpacking_tutorials.cpp
  void BuildUnpackingTutorials();

  // --- errand_tutorials.cpp
  void BuildKitchenTutorials();
  void BuildShopTutorials();
  void BuildDonationTutorials();
  void EndOfTutorialDemoReset();
  void PostFirstTutorialCleanup();

  // --- second_dog_tutorial.cpp
  void BuildSecondDogTutorial();

  // --- message_tutorials.cpp
  bool IsAnswered(std::string_view letter) const;
  void BuildMessageTutorials();
  void BuildToDoTutorials();

  // --- crafting_tutorials.cpp
  void BuildWorkshopTutorials();
  void SetWorkshopHurriesFree(bool isFree) const;
  void BuildBedTutorials();
  void BuildDressingTutorials();
  void BuildChecklistTutorial();

  // --- profile_tutorial.cpp
  void BuildProfileTutorial();
  bool IsProfileOpen() const;
  bool ObserveProfileRandomised(std::string_view interactionID, std::string_view awaited) const;

  // --- flavour_tutorials.cpp
  void BuildFlavourTutorials();
  void BuildColorTutorials();
  void AddTobinsInvitation(TutorialNode& tutorial, std::string stepName, std::string milestone, std::string avatar,
                           std::string text);
  bool LacksInAllTiers(const InventoryItem& dish) const;

  // --- live_stream_tutorials.cpp
  void BuildLiveStreamStartTutorial();
  void BuildLiveStreamEndTutorials();
  void PointToStart() const;
  void EnsureWeHaveStreamItems(int32_t treats, int32_t toys) const;
  void SetForceFirstLevels(bool isForced) const;

  Container& _container;
  ITutorialManager& _tutorialManager;
  GameServerData& _gameServerData;

  TutorialGuide _guide;
  TutorialSupplies _supplies;
  FirstDog _mack;
  PackingBoxes _boxes;
  KitchenGate _kitchen;

  bool _hasSeenJourney = false;  // Mack's, by the button on his card
  bool _affectionPetAction = false, _affectionFeedAction = false, _affectionToyAction = false;
  bool _flavorFedMackFood = false, _colorFedMackFood = false;  // the dish went to the dog that it was meant for
};
