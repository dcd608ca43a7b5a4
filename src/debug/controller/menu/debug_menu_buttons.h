#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class ControllerBase;
class GameServerData;
struct IDebugMenuView;

// The debug menu's buttons and what they do. It lasts as long as the scene, for most of them close the menu at once
// and go on with a list or a window.
class DebugMenuButtons : public Tracked {
 public:
  explicit DebugMenuButtons(Container& container);

  void RegisterButtons(IDebugMenuView& view);
  void PlayYarn(const std::string& yarnID);

 private:
  template <class Service, class Method>
  std::function<void()> Call(Method method);

  void ResetGame();
  void SkipTime(int32_t minutes);
  void GiveCurrency();
  void GiveFurniture();
  void UnlockAllDogSkins();
  void SelectDog();
  void SelectYarn(const std::string& dogID);
  void UnlockPost();
  std::string NextSeasonLabel() const;
  void MoveToNextSeason();
  void CompleteTutorial();
  void SelectTutorial();
  void ShowTutorials();
  void SelectSave();
  void OpenLiveStreamLaunch();
  void OpenMilestoneDisplay();

  void SelectName(std::string title, const std::vector<std::string>& names, std::function<void(std::string)> take);
  Handle<ControllerBase> OpenWindow(const std::shared_ptr<ControllerBase>& window, std::string name);

  Container& _container;
  GameServerData& _gameServerData;
  Handle<ControllerBase> _liveStreamLaunchController, _milestoneDisplayController;
};
