/*
 * Sets up a furnished room from a list of pieces and reads back what the game made of it. A test
 * begins with Enter, which writes a saved game as JSON and hands it to Load; that plays it, places
 * the camera and starts listening for reported events. The static helpers then show two sides of
 * the same pieces: Room and Piece the saved data, View and ViewCount the scene.
 */
#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/core/data/text.h"
#include "tests/game/world/indoor_fixture.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/coordinate_calculator.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/model/map_manager.h"
#include "world/view/furniture/furniture_item_view.h"
#include "world/view/interfaces/i_camera_dragger.h"

// The game in ZONE_INDOOR, with the camera on the living room: cells (4, 8) to (8, 8) are in sight.
class FurnitureFixture : public IndoorTest {
 protected:
  struct Placed {
    std::string ID;
    Vector2Int Cell;
  };
  using Counts = std::map<std::string, int32_t>;

  // Instance IDs follow the order of the list from 1, so the piece at index 0 has ID 1. This
  // method hides IndoorTest::Enter from the tests built on this fixture.
  void Enter(const std::vector<Placed>& placed, const Counts& owned = {}, const std::string& zone = "ZONE_INDOOR") {
    std::vector<std::string> pieces, counts;
    for (const auto& [id, cell] : placed)
      pieces.push_back(Format(R"({{"InstanceID":{0},"FurnitureID":"{1}","Position":{{"x":{2},"y":{3}}}}})",
                              {pieces.size() + 1, id, cell.x, cell.y}));
    for (const auto& [id, count] : owned) counts.push_back(Format(R"({{"K":"{0}","V":{1}}})", {id, count}));
    Load(
        R"({"GameplayData":{"ActiveButtons":1073741823,"GuidanceSeen":["WINDOW_FURNITURE_INVENTORY"]},"FurnitureInventory":{"_items":[)" +
        Join(counts, ",") + R"(]},"ZoneData":{"CurrentZone":")" + zone + R"(","ZoneMaps":[{"ZoneID":")" + zone +
        R"(","Furniture":{"_items":[)" + Join(pieces, ",") + "]}}]}}");
  }
  void Load(const std::string& game) {
    Play("load " + game);
    PanTo(1260);
    Listen();
  }
  void ReloadScene() {  // as a warp does
    Get<ISceneLoader>().LoadSceneAsync("GameScene");
    Play("enter");
  }
  void PanTo(float x) {
    Get<ICameraDragger>().SetCameraPosition({x, 768}, 768);
    Play("frames 1");
  }
  // TakeReported empties the whole record, so events without the part are dropped too and can't be
  // asked for afterwards.
  std::vector<std::string> TakeReportedWith(std::string_view part) {
    std::vector<std::string> ids = TakeReported();
    std::erase_if(ids, [&](const std::string& id) { return id.find(part) == id.npos; });
    return ids;
  }

  // Needs a saved map for the current zone, as the search result is dereferenced at once.
  static ZoneMap& Room() {
    auto& zones = Saved().ZoneData;
    return *std::ranges::find(zones.ZoneMaps, zones.CurrentZone, &ZoneMap::ZoneID);
  }
  static FurnitureLocation& Piece(int32_t index) { return *Room().Furniture[index]; }
  // The index counts along the saved list and is no instance ID. The view must have arrived, which
  // takes some frames after a piece is added.
  static FurnitureItemView& View(int32_t index) {
    return dynamic_cast<FurnitureItemView&>(*Get<MapFurnitureController>().GetFurnitureView(Piece(index)));
  }
  static std::size_t ViewCount() { return Scenes::FindObject("ZoneView/Furniture")->Children().size(); }
  static std::vector<std::string> PiecesAndCells() {
    std::vector<std::string> pieces;
    for (const auto& piece : Room().Furniture) pieces.push_back(piece->FurnitureID + piece->PositionText());
    return pieces;
  }
  // Copied into a sorted map, so a comparison doesn't depend on the order in the saved game.
  static Counts Inventory() {
    Counts counts;
    for (const auto& [id, count] : Saved().FurnitureInventory) counts[id] = count;
    return counts;
  }

  // For the lines that touch: the middle of a cell on the screen.
  static std::string At(Vector2Int cell) {
    return Point(Get<CoordinateCalculator>().CoordToScreenPosition(cell, true));
  }
  static std::string Point(Vector2 screen) { return Format("{0},{1}", {screen.x, screen.y}); }
};
