#pragma once
#include "app/controllers/controller_base.h"
#include "profile/view/interfaces/i_about_view.h"
#include "ui/hud/contextual_open_params.h"

class ILocalisationManager;
class IPopupController;
class IRewardManager;
class ISceneLoader;
class NewsDownloadController;
struct ApplicationSettings;
struct SeenNewsData;

// The window of the maker's links and the game's news, which the HUD opens and closes. It pays what either promises,
// once in a saved game.
class AboutController : public ControllerBase {
 public:
  explicit AboutController(Container& container);

  Event<> OnLoadingComplete;

  void SetContextualOpenParams(const ContextualOpenParams& openParams) { _openToNews = openParams.SubMenu == "NEWS"; }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IAboutView>& view);
  void LoadNewsFromServer();
  void HandleNewsShown();
  void HandlePopupShown(const std::string& title, const std::string& message, const Callback<>& onCloseTap);
  void HandleIncentivisedLinkVisited(const std::string& linkID, Vector3 position);
  void HandleIncentivisedNewsVisited(const std::string& newsID, const std::vector<RewardBundleItem>& rewards,
                                     Vector3 position);

  ISceneLoader& _sceneLoader;
  SeenNewsData& _seen;
  IRewardManager& _rewardManager;
  const ApplicationSettings& _applicationSettings;
  NewsDownloadController& _news;
  ILocalisationManager& _localisationManager;
  IPopupController& _popupController;

  Handle<IAboutView> _view;
  bool _openToNews = false;
  int32_t _latestNewsID = 0;
};
