#pragma once
#include <string_view>

#include "engine/scene/objects/object.h"

class DogController;
class ZoneMap;
struct IDecorateGridView;

// After the key M the grid is shown, a tap on a dog chooses it, and each tap sends it to the cell or the piece of
// furniture there. Only the dogs that were there when it was made can be chosen.
class DebuggingDogMovement : public Component {
 public:
  bool IsDebugging() const { return _isDebugging; }
  void EnableDebugging(bool isEnabled);
  void DebugDog(std::string_view dogID);
  void LogFurniture() const;

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  void HandleDogTap(std::string_view dogID);
  void ShowGrid();
  void SendDog(const ZoneMap& map, Vector2Int cell);

  bool _isDebugging = false;
  Handle<DogController> selectedDog;
  Handle<IDecorateGridView> gridView;
};
