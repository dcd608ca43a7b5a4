/*
 * Keeps downloaded data files and their manifest in encrypted form on disk and decrypts them when
 * read. A manifest, whether loaded from disk or newly arrived, passes through ReadManifest, which
 * replaces the item list only if the text can be parsed.
 */
#include "content/downloads/dlc_data_manager.h"

#include <algorithm>

#include "content/bundles/plain_name.h"
#include "content/downloads/encryption_manager.h"
#include "engine/core/log/log.h"

namespace {

// Names come from the server. In a folder of their own they can't be those of the game's own files.
std::string StoredName(std::string_view assetName) { return "DownloadedData/" + std::string(assetName); }

}  // namespace

bool DLCDataManager::LoadDLCManifest() {
  _manifestLoaded =
      ReadManifest(JsonDataUtility::LoadFromPersistentDataPath(StoredName(MANIFEST_ASSET_NAME)).value_or(""));
  return _manifestLoaded;
}

bool DLCDataManager::UpdateDLCManifest(std::string_view stored) {
  // Read before it is saved, so an unreadable manifest doesn't overwrite the stored one. If only
  // the saving fails, the answer is false although the new list is already in use.
  if (!ReadManifest(stored)) return false;
  _manifestLoaded = true;
  return SaveDLCToFile(MANIFEST_ASSET_NAME, stored);
}

bool DLCDataManager::ReadManifest(std::string_view stored) {
  const auto text = EncryptionManager::Decrypt(stored);
  auto items = JsonDataUtility::JsonToDataList<ManifestItemData>(text.value_or(""));
  if (!items) return false;
  // A bad entry, such as a file "../save", is dropped with a warning, and the rest of the manifest
  // still counts.
  std::erase_if(*items, [](const ManifestItemData& item) {
    if (IsPlainName(item.file) && IsPlainName(item.type)) return false;
    Log::Warning("The data manifest lists something that is no file name: " + item.FullPath());
    return true;
  });
  DLCManifestItems.SetItems(std::move(*items));
  return true;
}

bool DLCDataManager::ManifestContains(std::string_view blobName) const {
  return std::ranges::count(DLCManifestItems.Items, WithoutFileExtension(blobName), &ManifestItemData::file) > 0;
}

std::optional<std::string> DLCDataManager::LoadAndDecrypt(std::string_view assetName) const {
  const auto stored = JsonDataUtility::LoadFromPersistentDataPath(StoredName(assetName));
  // A missing or empty file gives nullopt without an attempt to decrypt it.
  return stored && !stored->empty() ? EncryptionManager::Decrypt(*stored) : std::nullopt;
}

bool DLCDataManager::SaveDLCToFile(std::string_view assetName, std::string_view stored) {
  return JsonDataUtility::SaveToPersistentDataPath(StoredName(assetName), stored);
}
