#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "content/downloads/json_data_utility.h"
#include "content/downloads/manifest_item_data.h"
#include "content/tables/item_provider.h"

// The data files that were downloaded: tables, texts, the event schedule. They are kept enciphered as
// they were served, in a folder of their own beside the game's files, and deciphered at each reading.
//
//   if (_dlcDataManager.ManifestContains("ShopPack")) Read(_dlcDataManager.LoadAndDecrypt("ShopPack.json"));
class DLCDataManager {
 public:
  static constexpr std::string_view MANIFEST_ASSET_NAME = "_manifest.json";

  ItemProvider<ManifestItemData> DLCManifestItems;

  bool LoadDLCManifest();                           // the stored one; whether it could be read
  bool UpdateDLCManifest(std::string_view stored);  // takes over a new one if that can be read
  bool IsManifestLoaded() const { return _manifestLoaded; }
  bool ManifestContains(std::string_view blobName) const;  // with or without an extension

  // Nothing when there is no such file, or none that can be read.
  std::optional<std::string> LoadAndDecrypt(std::string_view assetName) const;
  template <class T>
  std::optional<T> LoadAndDecrypt(std::string_view blobName) const {
    return JsonDataUtility::JsonToData<T>(LoadAndDecrypt(blobName).value_or(""));
  }
  template <class T>  // what was downloaded, or else what came with the program
  std::optional<T> LoadDLC(std::string_view blobName) const {
    if (ManifestContains(blobName)) return LoadAndDecrypt<T>(blobName);
    return JsonDataUtility::LoadFromResources<T>("Data/" + std::string(blobName));
  }
  bool SaveDLCToFile(std::string_view assetName, std::string_view stored);

  static std::string_view WithoutFileExtension(std::string_view name) { return name.substr(0, name.find('.')); }

 private:
  bool ReadManifest(std::string_view stored);

  bool _manifestLoaded = false;
};
