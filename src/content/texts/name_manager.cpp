/*
 * Serves random and seeded picks from named text lists in the "Database" bundle. Requests go
 * through LoadTextFile, which keeps what it has loaded in _lists and answers by callback, at once
 * when the list is there and otherwise after the bundle has answered. Callbacks hold references
 * into _lists across these waits, which works because a std::map never moves its elements and
 * nothing here erases one.
 */
#include "content/texts/name_manager.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "utility/serializable/json_helper.h"
#include "utility/values/random_extensions.h"

NameManager::NameManager(Container& container) : _bundles(&container.Get<AssetBundleManager>()) {}

void NameManager::LoadTextFile(std::string_view listName, Callback<const List&> onLoad) {
  List& list = _lists[std::string(listName)];
  if (!list.empty()) return onLoad(list);
  // A missing asset is logged and leaves the list empty; onLoad stands after the try, so it still
  // gets its answer. An empty list counts as not loaded, and the next request asks the bundle
  // again.
  const auto read = [&list, onLoad](const auto& text) {
    try {
      if (!text) throw InvalidDataError("There is no such asset.");
      list = JsonHelper::FromJson<std::string>(*text).value_or(List());
    } catch (const InvalidDataError& error) {
      Log::Warning("Error loading data blob:");
      Log::Plain(error.what());
    }
    onLoad(list);
  };
  _bundles->GetAssetFromBundleAsync<std::string>("Database", listName, {*this, read});
}

void NameManager::GetRandomItem(std::string_view listName, Callback<std::string> onLoad) {
  LoadTextFile(listName, [onLoad](const List& list) { onLoad(ListExtensions::RandomItem(list)); });
}

void NameManager::LoadTwitterNames(Callback<bool> onLoad) {
  LoadTextFile("TwitterNames", [onLoad](const List& names) {
    if (names.empty()) Log::Error("TwitterNames list was empty, couldn't generate quest properly.");
    onLoad(!names.empty());
  });
}

void NameManager::GetTwitterNameFromSeed(int32_t seed, Callback<std::string> onLoad) {
  LoadTwitterNames([this, seed, onLoad](bool hasNames) {
    // A generator of its own leaves the shared draws untouched.
    Random random(seed);
    if (hasNames) onLoad(RandomExtensions::NextItem(random, _lists["TwitterNames"]));
  });
}

void NameManager::GetPostFromSeed(int32_t seed, Callback<std::string, std::string> onLoad) {
  // The name is drawn first after seeding and the comment second, so swapping them would change
  // the post that belongs to a seed.
  const auto draw = [seed, onLoad](const List& names, const List& comments) {
    Random& shared = Random::Shared();
    const Random::State before = shared.GetState();  // the game's other draws go on as if there were none here
    const std::string name = GetItemFromSeed(seed, names), comment = ListExtensions::RandomItem(comments);
    shared.SetState(before);
    onLoad(name, comment);
  };
  const auto loadComments = [this, draw](const List& names) {
    LoadTextFile("TwitterComments", [&names, draw](const List& comments) { draw(names, comments); });
  };
  LoadTextFile("TwitterNames", loadComments);
}
