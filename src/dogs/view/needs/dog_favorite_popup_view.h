#pragma once
#include <vector>

#include "dogs/model/dog_favorites_data.h"
#include "engine/scene/files/references.h"

class DogModel;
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

  Handle<Object> _spawnAround;
  float _spawnDistance = 0;
  Template _popoutPrefab;

  Handle<DogModel> _dogModel;
  DESCRIBE(SpawnAngle, _spawnAround, _spawnDistance, _popoutPrefab)
};
