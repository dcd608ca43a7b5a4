#pragma once
#include <vector>

#include "app/controllers/controller_base.h"
#include "platform/records/news_item.h"

class ILocalisationManager;
class InputController;
class PlatformServer;
struct SeenNewsData;

// Asks once in each sanctuary for the maker's news and for the game's own, and shows the shelf's badge while either
// has something that the player hasn't seen.
class NewsDownloadController : public ControllerBase {
 public:
  explicit NewsDownloadController(Container& container);

  std::vector<NewsItem> NewsItems;  // the game's own, the newest first
  Event<> OnNewsItemsArrived;

  bool IsNewNews() const;         // while the badge is shown
  void HandleOnNewsopened();      // the shelf has shown them all
  void MarkSeen(int32_t newsID);  // and all before it

 protected:
  void SetupController() override;

 private:
  void OnGlobalNewsDownloaded(const GlobalNewsData& data);
  void OnNewsDownloaded(NewsData data);
  void UpdateAlert() const;

  SeenNewsData& _seen;
  PlatformServer& _platformServer;
  InputController& _inputController;
  ILocalisationManager& _localisationManager;
  int32_t _latestNewsID = 0;  // of either
};
