/*
 * Runs one retrieval at a time as a coroutine: the manifest first, then the queued files one by
 * one, and at the end the callback and OnResult. Download leaves the server's answer in _reply;
 * the steps that wait for it judge the answer and set _outcome, by which the loop in Retrieve goes
 * on or ends. A file with wrong content is passed over, while one that still fails after its
 * retries ends the run. The end point must be set before a retrieval can start.
 */
#include "content/downloads/dlc_retriever.h"

#include <algorithm>
#include <chrono>

#include "content/bundles/plain_name.h"
#include "content/downloads/encryption_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/crypto.h"

namespace {

HttpTimeouts TimeoutsOf(const DLCSettings& settings) {
  const std::chrono::milliseconds time(settings.TimeoutMilliseconds);
  return {.Reply = time, .Body = time};
}

// Missing and empty content both give "", which no real digest equals.
std::string Md5Of(const std::optional<std::string>& content) {
  return content && !content->empty() ? Crypto::Md5(*content) : "";
}

}  // namespace

DLCRetriever::DLCRetriever(DLCDataManager& dataManager, const DLCSettings& settings, std::function<bool()> isOnline)
    : _dlcDataManager(dataManager),
      _dlcSettings(settings),
      _isOnline(std::move(isOnline)),
      _httpClient(TimeoutsOf(settings)) {}

void DLCRetriever::SetDLCEndPoint(std::string endPoint) {
  // Download puts its own slash between the end point and the file's name.
  if (endPoint.ends_with('/')) endPoint.pop_back();
  _dLCEndPoint = std::move(endPoint);
}

void DLCRetriever::RetrieveManifestAndRequiredDLC(bool forceAll, Callback<bool> resultCallback) {
  // Tested first, so once a run has ended with a manifest the answer is true, even if that run's
  // result was false.
  if (_isOver) return resultCallback(true);
  if (_dLCEndPoint.empty()) throw InvalidOperationError("DLC end point not set when trying to retrieve DLC");
  if (_inProgress) throw InvalidOperationError("Already retrieving");
  _resultCallback = std::move(resultCallback);
  _inProgress = true;
  _isStopped = false;
  _errorCount = 0;
  OnBeginRetrieveDLC();
  Frame::Tasks().Start(*this, Retrieve(forceAll));
}

void DLCRetriever::AddFileToRetrievalQueue(ManifestItemData item) {
  if (!IsPlainName(item.file) || !IsPlainName(item.type)) throw ArgumentError("That is no file name.", item.FullPath());
  _requiredDLC.push_back(std::move(item));
  // This keeps the total right for files added during the download loop; Retrieve counts anew once
  // the manifest is read.
  ++_totalFilesToDownload;
  _isOver = false;
}

void DLCRetriever::StopDLCDownload() {
  _isStopped = true;
  _httpClient.Abort();
}

Task DLCRetriever::Retrieve(bool forceAll) {
  if (!_isOnline()) {
    // The order matters: the manifest must be loaded before its items are looked at. Offline, a
    // stored file need only be readable and not empty; its MD5 isn't compared.
    FinishedDownload(_dlcSettings.CanUseOfflineDLC && _dlcDataManager.LoadDLCManifest() &&
                     AllItemsListedInManifestExistLocally());
    co_return;
  }
  co_await RetrieveManifest();
  bool isComplete = _outcome == Outcome::Done;
  if (isComplete) {
    for (const ManifestItemData& item : _dlcDataManager.DLCManifestItems.Items)
      if (forceAll || RequiresDownload(item)) _requiredDLC.push_back(item);
    // Files queued before the call are included. With 5 queued, taking out the first leaves 4, so
    // CurrentDLCIndex gives 1.
    _totalFilesToDownload = Remaining();
  }
  while (_outcome != Outcome::Failed && !_requiredDLC.empty()) {
    // A copy, because pop_front destroys the entry while the item is still needed.
    const ManifestItemData item = _requiredDLC.front();
    _requiredDLC.pop_front();
    Log::Plain("Downloading next DLC:" + item.FullPath());
    OnBeginRetrieveNextDLC(item.FullPath(), Remaining());
    co_await RetrieveFile(item);
    isComplete &= _outcome == Outcome::Done;
  }
  FinishedDownload(isComplete);
}

// A failed request ends this at once; only a manifest that arrived but can't be read is asked for
// again.
Task DLCRetriever::RetrieveManifest() {
  for (;;) {
    co_await Download(std::string(DLCDataManager::MANIFEST_ASSET_NAME));
    _outcome = Outcome::Failed;
    if (!_reply->IsSuccess()) co_return;
    if (_dlcDataManager.UpdateDLCManifest(_reply->Body)) break;
    if (!MayRetry()) co_return;
  }
  _errorCount = 0;
  _outcome = Outcome::Done;
}

// A queued file that is stored with the right MD5 causes no request, even under forceAll. The item
// is taken by value so that it lives in the coroutine across the waits.
Task DLCRetriever::RetrieveFile(ManifestItemData item) {
  _outcome = Outcome::Done;
  if (!IsStored(item)) {
    do {
      Log::Plain(Format("Retrieving DLC {0}", {item.ToString()}));
      co_await Download(item.FullPath());
      _outcome = TakeFile(item);
    } while (_outcome == Outcome::Failed && MayRetry());
  }
  if (_outcome == Outcome::Done) _errorCount = 0;
}

DLCRetriever::Outcome DLCRetriever::TakeFile(const ManifestItemData& item) {
  const std::string name = item.FullPath();
  if (!_reply->IsSuccess()) return Outcome::Failed;
  // The MD5 is compared with that of the deciphered content, before saving, so a wrong file never
  // replaces a stored one. What is saved is the body as it came, still enciphered; md5enc serves
  // only the log.
  if (const std::string md5 = Md5Of(EncryptionManager::Decrypt(_reply->Body)); md5 != item.md5) {
    Log::Warning("DLC item:" + name + " has invalid MD5:" + item.md5 + "=/=" + md5);
    Log::Warning("DLC item:" + name + " enc MD5:" + item.md5enc + "=/=" + Md5Of(_reply->Body));
    return Outcome::WrongContent;
  }
  if (!_dlcDataManager.SaveDLCToFile(name, _reply->Body)) return Outcome::Failed;
  Log::Plain(name + " DLC retrieved and saved to file (binary).");
  return Outcome::Done;
}

Task DLCRetriever::Download(std::string name) {
  // Emptied first, or the wait below would end at once with the previous download's reply.
  _reply = std::nullopt;
  _httpClient.Send({.Url = _dLCEndPoint + "/" + name}, {*this, [this](HttpReply reply) { _reply = std::move(reply); }});
  co_await Until{[this] { return _reply.has_value(); }};
  if (!_reply->IsSuccess()) Log::Warning("Error occured downloading " + name);
}

// Counting from 0 with 3 retries, the values 0, 1 and 2 pass and 3 is refused: four attempts at
// most.
bool DLCRetriever::MayRetry() { return !_isStopped && _errorCount++ < _dlcSettings.DownloadRetriesPerFile; }

void DLCRetriever::FinishedDownload(bool result) {
  _requiredDLC.clear();  // the next retrieval finds out anew what is missing
  _inProgress = false;
  _isOver = _dlcDataManager.IsManifestLoaded();
  // The callback is taken out and the state reset before it is called, so that it can start
  // another retrieval itself.
  std::exchange(_resultCallback, {})(result);
  OnResult(result);
}

bool DLCRetriever::IsStored(const ManifestItemData& item) const {
  // Without the first test, an item that has no MD5 would match a missing file, since both give
  // "".
  return !item.md5.empty() && Md5Of(_dlcDataManager.LoadAndDecrypt(item.FullPath())) == item.md5;
}

bool DLCRetriever::RequiresDownload(const ManifestItemData& item) const {
  if (IsStored(item)) return false;
  Log::Plain(
      Format("{0} asset missing locally OR MD5 differs from manifest MD5 - requires download", {item.FullPath()}));
  return true;
}

bool DLCRetriever::AllItemsListedInManifestExistLocally() const {
  return std::ranges::all_of(_dlcDataManager.DLCManifestItems.Items, [this](const ManifestItemData& item) {
    return !_dlcDataManager.LoadAndDecrypt(item.FullPath()).value_or("").empty();
  });
}
