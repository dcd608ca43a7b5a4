#pragma once
#include <set>
#include <string>
#include <string_view>

#include "app/controllers/controller_base.h"

class DatabaseManager;
class DogModel;
class DogsList;
class GuidanceController;
class IPopupController;
class ISceneLoader;
class InteractionEventManager;
struct IGuidableObject;
struct IWoofBookSelectView;

// The dog book's list: a card for each dog that has moved in, after it those whom its friendship will bring, and
// at the end an empty place for each of the others.
class WoofBookSelectController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<WoofBookSelectController>(const DogsList&)>;
  static constexpr std::string_view GuidanceID = "WINDOW_WOOFBOOK_SELECT";

  WoofBookSelectController(Container& container, const DogsList& dogModels);

  Event<DogModel&> OnFriendshipRequested, OnWardrobeRequested, OnDetailRequested;
  Event<> OnLoadingComplete;  // all cards are there

  Handle<IGuidableObject> GetDogSummaryView(std::string_view dogID) const;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IWoofBookSelectView>& view);
  void AddCards();
  void AddFriendsOf(DogModel& dog, std::set<std::string>& lockedDogs);
  void AddUnknownDogs(int32_t count);
  void HandleOnVisitorsTabSelected();
  void BubbleUpOnCloseRequested();

  ISceneLoader& _sceneLoader;
  const DogsList& _dogModels;
  DatabaseManager& _databaseManager;
  GuidanceController& _guidanceController;
  InteractionEventManager& _questManager;
  IPopupController& _popupController;
  Handle<IWoofBookSelectView> _view;
  bool _popupRequested = false;
};
