#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/values/random.h"
#include "utility/collections/list_extensions.h"

class AssetBundleManager;

// Invented names and mottos, some of them drawn from a seed that always gives the same.
//
//   _names->GetRandomMotto({*this, [this](const std::string& motto) { _view->ShowMotto(motto); }});
class NameManager : public Tracked {
 public:
  explicit NameManager(Container& container);

  // An empty text where there is no list.
  void GetRandomTitle(Callback<std::string> onLoad) { GetRandomItem("Titles", std::move(onLoad)); }
  void GetRandomFirstName(Callback<std::string> onLoad) { GetRandomItem("FirstNames", std::move(onLoad)); }
  void GetRandomSurname(Callback<std::string> onLoad) { GetRandomItem("Surnames", std::move(onLoad)); }
  void GetRandomMotto(Callback<std::string> onLoad) { GetRandomItem("Mottos", std::move(onLoad)); }

  void LoadTwitterNames(Callback<bool> onLoad);                                   // tells whether there are any
  void GetTwitterNameFromSeed(int32_t seed, Callback<std::string> onLoad);        // no answer without a list
  void GetPostFromSeed(int32_t seed, Callback<std::string, std::string> onLoad);  // name and comment

  // Seeds the game's shared draws with it, which then go on from there. An empty item where the list has none.
  template <class T>
  static T GetItemFromSeed(int32_t seed, const std::vector<T>& list) {
    Random::Shared().Seed(seed);
    return ListExtensions::RandomItem(list);
  }

 private:
  using List = std::vector<std::string>;
  void GetRandomItem(std::string_view listName, Callback<std::string> onLoad);
  void LoadTextFile(std::string_view listName, Callback<const List&> onLoad);

  AssetBundleManager* _bundles;
  std::map<std::string, List, std::less<>> _lists;
};
