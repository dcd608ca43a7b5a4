#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "world/controller/coordinate_calculator.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/view/interfaces/i_touch_observer.h"

// A sofa is carried to and fro among 150 pieces: the mean of its steps to the next cell, each with the map's cells, the
// piece's view and tint and all tints of the grid.
MEASURE(decorate) {
  PlayedGame game;
  game.Do("load tests/data/games/crowded.json");
  Container& scene = Scenes::Current().GetContainer();
  game.Do("tap DecorateButton");
  game.Do("seconds 1");
  const Vector2 cell = Script::PlaceOf("FurnitureListItem(Sofa_CuteYellow6x3)");
  game.Do(Format("press {0},{1}", {cell.x, cell.y}));
  for (const float lift : {30.f, 300.f, 600.f}) game.Do(Format("move {0},{1}", {cell.x, cell.y + lift}));
  game.Do("seconds 0.5");

  constexpr int32_t Columns = 30;
  const CoordinateCalculator& grid = scene.Get<CoordinateCalculator>();
  const Event<Vector2>& move = scene.Get<ITouchObserver>().OnTouchMove;
  int32_t steps = 0;
  scene.Get<MapFurnitureController>().OnFurnitureMoved.Add(scene, [&](const FurnitureLocation&) { ++steps; });
  const double sweep = MillisecondsOf([&] {
    steps = 0;
    for (int32_t x = 1; x <= Columns; ++x) move(grid.CoordToScreenPosition({x, 7 + x % 2}, true));
  });
  if (steps != Columns) throw InvalidOperationError("The sofa wasn't carried");
  return {.ours = sweep / Columns, .limit = 1};
}
