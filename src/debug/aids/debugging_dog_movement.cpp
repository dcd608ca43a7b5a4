/*
 * Lets a developer choose a dog and send it about the map, while sort orders go to the log. Taps
 * on dogs arrive through events joined in Initialise, whereas the key and the lifted finger are
 * polled in OnUpdate. A lift becomes a grid cell, the current zone's map is asked for, and SendDog
 * picks the kind of walk. The map and the zone's definition arrive by callback, so the code that
 * receives them checks the state again before it acts.
 */
#include "debug/aids/debugging_dog_movement.h"

#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "dogs/view/interfaces/i_dog_view_world.h"
#include "engine/scene/touch/touch.h"
#include "world/controller/coordinate_calculator.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_decorate_grid_view.h"

namespace {

// Gives 0 for a null view as well as for one that isn't sortable, so a 0 in the log needn't be a
// real sort order.
int32_t SortOrderOf(const IView* view) {
  const auto* const sorted = dynamic_cast<const ISortableGameObject*>(view);
  return sorted ? sorted->SortOrder() : 0;
}

}  // namespace

// Its bubble and its body report their taps apart.
void DebuggingDogMovement::Initialise(Container& container) {
  for (const auto& dog : container.Get<DogListController>().CurrentDogs) {
    const Handle<IDogViewInteract>& view = dog->DogViewInteract();
    if (!view) continue;
    // The two events carry different arguments, a view and a model. Both are brought down to the
    // dog's ID, so that HandleDogTap can serve either.
    view->OnDogClick.Add(*this, [this](IDogView& tapped) { HandleDogTap(tapped.GetDogID()); });
    view->OnInfoRequested.Add(*this, [this](DogModel& tapped) { HandleDogTap(tapped.ID); });
  }
}

void DebuggingDogMovement::OnUpdate() {
  if (Touches::WentDown("M") && !Touches::Selected()) EnableDebugging(!_isDebugging);
  // Finger 0 alone sends the dog: when a second finger is lifted, nothing happens.
  if (!_isDebugging || !selectedDog || std::ranges::count(Touches::Lifted(), 0, &Touch::Finger) == 0) return;
  const Vector2Int cell = GetContainer().Get<CoordinateCalculator>().ScreenToGridPosition(Touches::Pointer());
  // The cell is worked out before the map is asked for and is captured by value, so a pointer that
  // moves in the meantime doesn't change the target.
  GetContainer().Get<MapManager>().GetCurrentZoneMap({*this, [this, cell](ZoneMap& map) { SendDog(map, cell); }});
}

void DebuggingDogMovement::EnableDebugging(bool isEnabled) {
  _isDebugging = isEnabled;
  Log::Plain(Format("#MOVEDEBUG# Setting Debugging {0}", {isEnabled ? "ENABLED" : "DISABLED"}));
  // Runs when switching on as well as off. Without it a second EnableDebugging(true) would keep
  // the old grid, because ShowGrid does nothing while gridView is set.
  if (gridView) std::exchange(gridView, nullptr)->DestroySelf();
  if (!isEnabled) return;
  // Takes the first dog that is in the world, so that a tap on the map has someone to send. If
  // there is none, the earlier selection stays.
  for (const auto& dog : GetContainer().Get<DogListController>().CurrentDogs) {
    if (dog->Dog().UnlockState != DogUnlockStates::InWorld) continue;
    DebugDog(dog->ID());
    break;
  }
  LogFurniture();
  ShowGrid();
}

void DebuggingDogMovement::HandleDogTap(std::string_view dogID) {
  if (_isDebugging) DebugDog(dogID);
}

void DebuggingDogMovement::DebugDog(std::string_view dogID) {
  // When no controller is found the selection becomes empty, the log names nobody, and OnUpdate
  // sends no dog until another is chosen.
  selectedDog = GetContainer().Get<DogListController>().GetDogController(dogID);
  Log::Plain(Format("#MOVEDEBUG# Selecting {0}", {selectedDog ? selectedDog->Dog().ToString() : ""}));
}

void DebuggingDogMovement::LogFurniture() const {
  for (const auto& piece : GetContainer().Get<MapFurnitureController>().FurnitureControllers)
    Log::Plain(
        Format("#MOVEDEBUG# {0} at {1}. SortOrder={2}",
               {piece->Location().FurnitureID, piece->Location().PositionText(), SortOrderOf(piece->GetView().Get())}));
}

void DebuggingDogMovement::ShowGrid() {
  const auto show = [this](Maybe<const ZoneDefinition> zone) {
    // The answer may come after debugging was switched off, or twice after on, off and on again.
    // The first case must show no grid, and the second must not make another over the one that is
    // there.
    if (!zone || !_isDebugging || gridView) return;
    gridView = GetContainer().Get<IDecorateGridViewFactory>().CreateGridView(*zone);
    gridView->DisplayGrid(true);
  };
  GetContainer().Get<DatabaseManager>().ZoneDefinitions.GetItemAsync(
      GetContainer().Get<MapManager>().GetCurrentZoneID(), {*this, show});
}

void DebuggingDogMovement::SendDog(const ZoneMap& map, Vector2Int cell) {
  if (!selectedDog || !selectedDog->DogViewWorld()) return;
  DogController& dog = *selectedDog;
  // Tied to the dog and not to this component, since the dog is what the callback uses when the
  // walk ends.
  const Callback<> done(dog, [&dog] {
    Log::Plain(
        Format("#MOVEDEBUG# Debug-Moving complete. Dog.SortOrder = {0}", {SortOrderOf(dog.DogViewWorld().Get())}));
    dog.EnablePathDebugging(false);
  });
  // Has to come before the walk is started: if done ran at once, a later call would leave path
  // debugging on.
  dog.EnablePathDebugging(true);
  // Furniture on the cell takes precedence, and the dog is sent to the piece. An empty cell is
  // itself the target.
  if (const auto piece = map.GetFurnitureAtLocation(cell)) {
    const auto view = GetContainer().Get<MapFurnitureController>().GetFurnitureView(*piece);
    Log::Plain(Format("#MOVEDEBUG# {0} Selected. SortOrder={1}", {piece->ToString(), SortOrderOf(view.Get())}));
    dog.WalkToFurniture(piece, 0, done);
  } else {
    Log::Plain(Format("#MOVEDEBUG# Debug-Moving {0} to ({1}, {2})", {dog.Dog().ToString(), cell.x, cell.y}));
    dog.WalkToCoord(cell, done);
  }
}
