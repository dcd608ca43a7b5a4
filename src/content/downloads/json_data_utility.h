/*
 * Adds typed reading and writing on top of the plain text calls. Loading goes from the text
 * through JsonToData into a record, and saving from the record through DataToJson into the text
 * call. A failed load is passed along as an empty text, which JsonToData turns into nothing.
 */
#pragma once
#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/json.h"
#include "utility/serializable/json_helper.h"

// Texts of the game's data folder and of what comes with the program, as they are or read into
// described records. What is missing or unreadable is logged and answered with nothing.
//
//   const auto texts = JsonDataUtility::LoadFromResources<SerializableStringDictionary>("localisation/Core_English");
namespace JsonDataUtility {

std::optional<std::string> LoadFromFile(const std::string& path);
std::optional<std::string> LoadFromPersistentDataPath(std::string_view assetName);
std::optional<std::string> LoadFromResources(std::string_view assetName);

bool SaveToFile(const std::string& path, std::string_view contents);
bool SaveToPersistentDataPath(std::string_view assetName, std::string_view contents);

void ReportUnreadable(std::string_view reason);

template <class T>
std::string DataToJson(const T& data) {
  return WriteJson(data);
}

template <class T>
std::optional<T> JsonToData(std::string_view json) {
  // No report here, as the loaders above have already logged why there is no text.
  if (json.empty()) return std::nullopt;
  try {
    T data;
    ReadJson(json, data);
    // Reached only if the whole text could be read; after an exception the half-filled record is
    // dropped.
    return data;
  } catch (const std::exception& error) {
    ReportUnreadable(error.what());
    return std::nullopt;
  }
}

template <class T>
std::optional<std::vector<T>> JsonToDataList(std::string_view json) {
  const auto list = JsonToData<JsonHelper::Wrapper<T>>(json);
  // Items is itself optional, so a readable text without a list also gives nothing.
  return list ? list->Items : std::nullopt;
}

template <class T>
std::optional<T> LoadFromPersistentDataPath(std::string_view assetName) {
  return JsonToData<T>(LoadFromPersistentDataPath(assetName).value_or(""));
}
template <class T>
std::optional<std::vector<T>> LoadFromPersistentDataPathAsList(std::string_view assetName) {
  return JsonToDataList<T>(LoadFromPersistentDataPath(assetName).value_or(""));
}
template <class T>
std::optional<T> LoadFromResources(std::string_view assetName) {
  return JsonToData<T>(LoadFromResources(assetName).value_or(""));
}
template <class T>
  requires(!std::convertible_to<const T&, std::string_view>)
bool SaveToPersistentDataPath(std::string_view assetName, const T& data) {
  // The cast picks the text overload, and the temporary JSON string lives until that call returns.
  return SaveToPersistentDataPath(assetName, std::string_view(DataToJson(data)));
}

}  // namespace JsonDataUtility
