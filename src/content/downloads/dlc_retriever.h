#pragma once
#include <cstdint>
#include <deque>
#include <functional>
#include <optional>
#include <string>

#include "content/downloads/dlc_data_manager.h"
#include "content/downloads/dlc_settings.h"
#include "engine/core/run/event.h"
#include "engine/core/run/task.h"
#include "engine/outside/http.h"

// Downloads the manifest of the data files, and of the files that it lists those that are missing or
// have changed, one after another. What arrives replaces a stored file only if it is what the manifest
// says. Without network the stored files may do.
class DLCRetriever : public Tracked {
 public:
  DLCRetriever(DLCDataManager& dataManager, const DLCSettings& settings, std::function<bool()> isOnline);

  // Of the content version: "https://content.example/12".
  const std::string& DLCEndPoint() const { return _dLCEndPoint; }
  void SetDLCEndPoint(std::string endPoint);

  // True when all files are there. Once the manifest is, later calls answer so at once: a file that can't be had would
  // hold up every scene.
  void RetrieveManifestAndRequiredDLC(bool forceAll, Callback<bool> resultCallback);
  void AllowRetry() { _isOver = false; }  // the next call asks the server again
  void StopDLCDownload();
  void AddFileToRetrievalQueue(ManifestItemData item);  // for the retrieval under way, or the next

  bool InProgress() const { return _inProgress; }
  int32_t TotalFilesToDownload() const { return _totalFilesToDownload; }
  int32_t Remaining() const { return static_cast<int32_t>(_requiredDLC.size()); }
  int32_t CurrentDLCIndex() const { return _totalFilesToDownload - Remaining(); }

  Event<> OnBeginRetrieveDLC;
  Event<std::string, int32_t> OnBeginRetrieveNextDLC;  // the file, and how many wait behind it
  Event<bool> OnResult;

 private:
  enum class Outcome { Done, WrongContent, Failed };

  Task Retrieve(bool forceAll);
  Task RetrieveManifest();
  Task RetrieveFile(ManifestItemData item);
  Task Download(std::string name);
  Outcome TakeFile(const ManifestItemData& item);
  bool MayRetry();
  void FinishedDownload(bool result);

  bool IsStored(const ManifestItemData& item) const;
  bool RequiresDownload(const ManifestItemData& item) const;
  bool AllItemsListedInManifestExistLocally() const;

  DLCDataManager& _dlcDataManager;
  DLCSettings _dlcSettings;
  std::function<bool()> _isOnline;
  HttpClient _httpClient;
  std::string _dLCEndPoint;

  std::deque<ManifestItemData> _requiredDLC;  // still to fetch
  int32_t _totalFilesToDownload = 0;
  bool _inProgress = false, _isStopped = false;
  bool _isOver = false;     // calls answer at once
  int32_t _errorCount = 0;  // since the last success
  Callback<bool> _resultCallback;
  std::optional<HttpReply> _reply;   // to the last download
  Outcome _outcome = Outcome::Done;  // of the last file
};
