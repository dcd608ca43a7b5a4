/*
 * Puts a house into a game that is already under way, then has a guided player finish one named
 * tutorial while its deeds are noted. The static helpers read back what came of it from the saved
 * data, the guidance targets and the furniture controllers.
 */
#pragma once
#include "tests/game/dogs/dog_life_fixture.h"
#include "tools/drive/guided/guided_player.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"

// Single tutorials, begun in the middle of a game.
class TutorialScripts : public DogLifeTest {
 protected:
  void LoadHouse(const std::string& furniture = "") {
    // The furniture is pasted into a JSON array, so several pieces need commas between them; an
    // empty text gives an empty house.
    Play(R"(load {"ZoneData": {"CurrentZone": "ZONE_INDOOR", "ZoneMaps": [{"ZoneID": "ZONE_INDOOR",
                  "Furniture": {"_items": [)" +
         furniture + "]}}]}}");
  }
  void LoadMack() {
    LoadHouse();
    LoadGame("mack");
    Dog("DOG001").SetGridPosition(Vector2{12, 7});
  }

  static GameServerData& Saved() { return Get<GameServerData>(); }
  static std::vector<std::string> Pointers() { return Get<IGuidanceTargetManager>().CurrentTargets(); }
  static std::vector<std::string> Placed() {
    std::vector<std::string> ids;
    for (const auto& piece : Get<MapFurnitureController>().FurnitureControllers)
      ids.push_back(piece->Location().FurnitureID);
    return ids;
  }

  void FollowTo(const std::string& tutorialID) {
    GuidedPlayer player(*Player);
    // Deeds is not emptied here, so those of a second tutorial follow those of the first.
    player.OnActing.Add(*this, [this](const std::string& deed) { Deeds.push_back(deed); });
    player.FinishTutorial(tutorialID);
  }

  std::vector<std::string> Deeds;
};
