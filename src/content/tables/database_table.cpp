/*
 * Moves a table between its states and answers those who wait for it. Requests queue up behind a
 * single load, and whatever ends that load, be it the bundle, a failure or a download, goes
 * through EndLoading, which sets the state and empties the queue. How rows are read is left to the
 * derived class.
 */
#include "content/tables/database_table.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_data_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "engine/outside/crypto.h"

namespace {
constexpr std::string_view BundleID = "Database";
}

void DatabaseTableBase::EnsureAssetLoaded(Callback<> onLoaded) {
  if (_state == State::Loaded || _state == State::Missing) return onLoaded();
  // Queued before the load starts, since the load may end inside this call.
  _waiting.push_back(std::move(onLoaded));
  if (_state == State::Loading) return;
  _state = State::Loading;
  if (!_bundles) return EndLoading(State::Missing);
  const auto read = [this](const auto& text) {
    if (_state != State::Loading) return;  // a download was faster
    EndLoading(text ? ReadAsset(*text) : OnAssetMissing());
  };
  _bundles->GetAssetFromBundleAsync<std::string>(BundleID, _assetName, {*this, read});
}

DatabaseTableBase::State DatabaseTableBase::OnAssetMissing() const {
  Log::Warning(Format("Unable to load DB Table {0} from bundle {1}", {_assetName, BundleID}));
  // Missing is final until an Unload, a download or ReadText. Unloaded lets the next request try
  // again.
  return _bundles->IsBundleLoaded(BundleID) ? State::Missing : State::Unloaded;
}

DatabaseTableBase::State DatabaseTableBase::ReadAsset(std::string_view text) {
  try {
    // A least count of 0 accepts an empty table from the bundle; a download needs at least one
    // row.
    if (ReadRows(text, 0)) return State::Loaded;
    Log::Error("Database invalid at " + _assetName);
  } catch (const InvalidDataError& error) {
    Log::Error(Format("Unable to load DB Table {0} from bundle {1}\n{2}", {_assetName, BundleID, error.what()}));
  }
  return State::Missing;
}

void DatabaseTableBase::EndLoading(State state) {
  // The state comes first, so a callback that asks again sees the result and not a load still
  // under way.
  _state = state;
  for (const Callback<>& onLoaded : std::exchange(_waiting, {})) Frame::Guard([&] { onLoaded(); });
}

Task DatabaseTableBase::PreloadData() {
  // Failure ends the wait too, as the state then is no longer Loading.
  EnsureAssetLoaded();
  while (_state == State::Loading) co_await NextFrame();
}

void DatabaseTableBase::UpdateDatabaseFromDLC() {
  if (!_downloads) return;
  const auto& listed = _downloads->DLCManifestItems.Items;
  const auto item = std::ranges::find(listed, _assetName, &ManifestItemData::file);
  if (item == listed.end() || (!_downloadMd5.empty() && item->md5 == _downloadMd5)) return;
  const auto text = _downloads->LoadAndDecrypt(_assetName + ".json");
  if (!text) return;
  const std::string md5 = Crypto::Md5(*text);
  // Noted before the rows are read, so a text that proves unusable isn't parsed again until it
  // changes or Unload clears the sum.
  if (std::exchange(_downloadMd5, md5) == md5) return;
  try {  // the rows that are there stay in use unless there are better ones
    if (!ReadRows(*text, 1)) return Log::Error("Downloaded database invalid at " + _assetName);
  } catch (const InvalidDataError& error) {
    return Log::Error(Format("Unable to read the downloaded DB Table {0}\n{1}", {_assetName, error.what()}));
  }
  Log::Plain(Format("{0} DLC loading found {1} items", {_assetName, Count()}));
  // Also ends a bundle load still under way, whose late text is then dropped.
  EndLoading(State::Loaded);
}

void DatabaseTableBase::Unload() {
  if (_state == State::Loading) return;  // it has no rows yet, and somebody waits for them
  _state = State::Unloaded;
  _downloadMd5.clear();
  ClearRows();
}

void DatabaseTableBase::ReadText(std::string_view text) { EndLoading(ReadAsset(text)); }

void WhenLoaded(const std::vector<DatabaseTableBase*>& tables, const Callback<>& onLoaded) {
  // The extra one is taken off by the last line. So two loaded tables count 3, 2, 1, 0, and an
  // empty list still answers.
  const auto awaited = std::make_shared<std::size_t>(tables.size() + 1);
  const auto countDown = [awaited, onLoaded] {
    if (--*awaited == 0) onLoaded();
  };
  for (DatabaseTableBase* table : tables) table->EnsureAssetLoaded(countDown);
  countDown();
}
