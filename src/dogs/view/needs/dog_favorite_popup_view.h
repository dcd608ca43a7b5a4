#pragma once
#include <string>
#include <vector>

#include "dogs/model/dog_favorites_data.h"
#include "engine/scene/files/references.h"

class AssetBundleManager;
class DatabaseManager;
class DogItemManager;
class DogModel;
class LiveStreamFavoritePopout;
struct AffectionEventParams;

// Fans out the pictures of the favourites that something has hit, from left to right. It listens for the dog of the
// view that it lies in.
class DogFavoritePopupView : public Component {
 public:
  float SpawnAngle = 60;  // degrees between two neighbours

  void ProcessCrits(const std::vector<FavoriteMapItem>& crit);

  void Initialise(Container& container) override;

 private:
  void HandleAffectionAction(const AffectionEventParams& affection);
  Task PopOut(FavoriteMapItem favorite, Vector2 position, float delay);
  void FindIcon(const FavoriteMapItem& favorite, const Handle<LiveStreamFavoritePopout>& popout);
  void PlayWithIcon(const Handle<LiveStreamFavoritePopout>& popout, std::string_view bundle, std::string_view sprite);

  Handle<Object> _spawnAround;
  float _spawnDistance = 0;
  Template _popoutPrefab;

  Handle<DogModel> _dogModel;
  Maybe<AssetBundleManager> _assetBundleManager;
  Maybe<DogItemManager> _dogItemManager;
  Maybe<DatabaseManager> _databaseManager;
  DESCRIBE(SpawnAngle, _spawnAround, _spawnDistance, _popoutPrefab)
};
