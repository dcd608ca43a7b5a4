#pragma once
#include "profile/view/interfaces/i_about_view.h"
#include "ui/hud/contextual_open_params.h"
#include "ui/window_controller.h"

class ILocalisationManager;
class IPopupController;
class IRewardManager;
class NewsDownloadController;
struct ApplicationSettings;
struct SeenNewsData;

// The window of the maker's links and the game's news, which the HUD opens and closes. It pays what either promises,
// once in a saved game.
class AboutController : public WindowController<IAboutView> {
 public:
  explicit AboutController(Container& container);

  void SetContextualOpenParams(const ContextualOpenParams& openParams) { _openToNews = openParams.SubMenu == "NEWS"; }

 private:
  void Fill(IAboutView& view) override;
  void LoadNewsFromServer();
  void HandleNewsShown();
  void HandlePopupShown(const std::string& title, const std::string& message, const Callback<>& onCloseTap);
  void HandleIncentivisedLinkVisited(const std::string& linkID, Vector3 position);
  void HandleIncentivisedNewsVisited(const std::string& newsID, const std::vector<RewardBundleItem>& rewards,
                                     Vector3 position);

  SeenNewsData& _seen;
  IRewardManager& _rewardManager;
  const ApplicationSettings& _applicationSettings;
  NewsDownloadController& _news;
  ILocalisationManager& _localisationManager;
  IPopupController& _popupController;

  bool _openToNews = false;
  int32_t _latestNewsID = 0;
};
