/*
 * Places and clears the furniture of the moving-in lessons and turns its boxes into gifts. Both
 * room switches write the zone, the dog's place and the boxes into the saved game, and pieces are
 * added once MapManager hands over the zone's map. For the unpacking, suffixed boxes replace the
 * plain ones: each box's view, on arrival, gets a tap handler, and each tap grants a gift, removes
 * the box and moves the hand's target to another. No counter is kept, because the furniture
 * inventory alone tells which gift is next and when the unpacking is over.
 */
#include "tutorial/scripts/toolkit/packing_boxes.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/view/interfaces/i_guidance_target.h"
#include "utility/values/math_extensions.h"
#include "world/controller/cleanup/cleanup_master_controller.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"

namespace {

struct Box {
  const char* FurnitureID;
  Vector2Int Cell;
};
// The number fits GiveNextGift: a player with none of the gifts needs three taps for FirstGifts
// and a fourth for LastGift. With fewer boxes such a player could never reach IsUnpacked.
constexpr Box Boxes[] = {{"Special_BoxOpen2x2", {16, 5}},  // in the order in which the hand shows them
                         {"Special_BoxStack2x2", {13, 11}},
                         {TUTORIAL_BOX_FURNITURE, {11, 13}},
                         {TUTORIAL_BOX_FURNITURE, {5, 11}}};
// No box is put here, but RemovePackingFurniture clears this cell along with the others.
constexpr Vector2Int FormerBoxCell{15, 9};
// Appended to a box's ID, as in "Special_BoxOpen2x2_Collectable", so each ID in Boxes needs a twin
// with this ending. The ending is also how the handlers tell these boxes from other furniture.
constexpr const char* Collectable = "_Collectable";

constexpr const char* FirstGifts[] = {"Bed_Mack4x2", "Carpet_Check5x5", "Special_PlantDog1x1"};
// Given all together by one tap. The first entry must stay first: IsUnpacked and IsGiftPlaced look
// at it alone.
constexpr const char* LastGift[] = {"Special_LampUsed1x1", "Wall_Yellow_DogPaw_Large", "Wall_Shiba_Small",
                                    "Wall_Schnauzer_Pattern_Small"};

// Two unseen pieces: the first dog sits on one, and the other keeps the floor before him free.
constexpr const char* Placeholder = "Invisible3x2";
constexpr Vector2Int SeatCell{9, 6}, CellBeforeSeat{9, 4};
constexpr int32_t SeatSpot = 1;

}  // namespace

PackingBoxes::PackingBoxes(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _mapManager(container.Get<MapManager>()) {}

// --- the two rooms

void PackingBoxes::SwitchToUnpackingZone() {
  _gameServerData.ZoneData.CurrentZone = TUTORIAL_START_ZONE;
  AddPackingFurniture(TUTORIAL_START_ZONE, "");
  // The rest waits for the callback because the dog needs the location of the piece it sits on. If
  // the cell is taken the callback still comes, with null, and the dog gets a place all the same.
  AddFurnitureAtLocation(TUTORIAL_START_ZONE, Placeholder, SeatCell,
                         {*this, [this](const auto& seat) {
                            AddFurnitureAtLocation(TUTORIAL_START_ZONE, Placeholder, CellBeforeSeat);
                            SeatFirstDog(seat);
                          }});
  if (const auto mess = _container.Find<CleanupMasterController>()) mess->EnableCleanup(false);
}

// Without a seat the dog goes to whatever free spot DogPlaces reports. If the player's data has no
// such dog, nothing happens.
void PackingBoxes::SeatFirstDog(const std::shared_ptr<FurnitureLocation>& seat) {
  const auto dog = _gameServerData.DogData.GetDog(TUTORIAL_DOG);
  if (!dog) return;
  dog->CurrentZone = TUTORIAL_START_ZONE;
  if (seat) return dog->SetGridPosition(*seat, SeatSpot);
  _container.Get<DogPlaces>().GetFreeSpot(
      [dog](Vector2Int cell) { dog->SetGridPosition(MathExtensions::ToVector2(cell)); });
}

void PackingBoxes::SwitchToMainZone() {
  Log::Plain("Switching to Main Zone");
  if (_gameServerData.ZoneData.CurrentZoneActual() == TUTORIAL_END_ZONE) return;
  // Runs when the map of the house is there. The zone is changed and the game saved after the dog
  // has been moved, so that the save has both in the same room.
  const auto moveIn = [this](ZoneMap&) {
    Log::Plain("Switching to Main Zone In Action");
    AddPackingFurniture(TUTORIAL_END_ZONE, "");
    const auto dog = _gameServerData.DogData.GetDog(TUTORIAL_DOG);
    if (dog && dog->CurrentZoneActual() != TUTORIAL_END_ZONE) {
      dog->CurrentZone = TUTORIAL_END_ZONE;
      // The dog keeps its coordinates, but no piece is named this time: its seat belongs to the
      // first room.
      dog->SetGridPosition(dog->CurrentPosition());
    }
    _gameServerData.ZoneData.CurrentZone = TUTORIAL_END_ZONE;
    _gameServerData.SaveState(false);
  };
  _mapManager.GetZoneMap(TUTORIAL_END_ZONE, {*this, moveIn});
}

void PackingBoxes::AddPackingFurniture(const std::string& zoneID, const std::string& postfix) {
  for (const Box& box : Boxes) AddFurnitureAtLocation(zoneID, box.FurnitureID + postfix, box.Cell);
}

void PackingBoxes::AddFurnitureAtLocation(const std::string& zoneID, const std::string& furnitureID,
                                          Vector2Int location, OnAdded onAddedAction) {
  // Captures copies, since the map may arrive after the caller's strings are gone. A taken cell is
  // left as it is, so adding the same box twice doesn't stack it.
  const auto add = [=, this](ZoneMap& map) {
    if (!map.IsCellOccupied(location, BlockingLevel::Furniture))
      return _mapManager.AddFurnitureAtLocation(zoneID, furnitureID, location, onAddedAction);
    Log::Warning(Format("Tutorial attempting to add furniture {0} to blocked position ({1}, {2}). Ignored",
                        {furnitureID, location.x, location.y}));
    onAddedAction(nullptr);
  };
  _mapManager.GetZoneMap(zoneID, {*this, add});
}

void PackingBoxes::RemovePackingFurniture(const std::string& zoneID) {
  if (const auto furniture = _container.Find<MapFurnitureController>())
    furniture->OnFurnitureViewArrived.Remove<&PackingBoxes::HandleViewArrived>(*this);
  // Goes by cell and not by ID, which clears plain boxes and their suffixed twins alike.
  for (const Box& box : Boxes) _mapManager.RemoveFurnitureAtLocation(zoneID, box.Cell);
  _mapManager.RemoveFurnitureAtLocation(zoneID, FormerBoxCell);
}

// --- unpacking

void PackingBoxes::ChangeFurnitureToUnpackables() {
  // Has to come first: the plain boxes stand on the same cells and would block the new ones. It
  // also drops an earlier subscription, so a repeated set-up doesn't leave two handlers.
  RemovePackingFurniture(TUTORIAL_END_ZONE);
  // Subscribed before the boxes are added, or a view that arrives at once would be missed and its
  // box would ignore taps.
  if (const auto furniture = _container.Find<MapFurnitureController>())
    furniture->OnFurnitureViewArrived.Add<&PackingBoxes::HandleViewArrived>(*this);
  AddPackingFurniture(TUTORIAL_END_ZONE, Collectable);
}

void PackingBoxes::HandleViewArrived(const FurnitureLocation& piece) {
  if (!piece.FurnitureID.ends_with(Collectable)) return;
  const auto box = _container.Get<MapFurnitureController>().GetFurnitureController(piece);
  box->OnFurnitureTapped.Add<&PackingBoxes::HandleFurnitureUnpack>(*this);
  SetUnboxingTapTarget();
}

// All boxes have the same target's name; the first that is left gets it.
void PackingBoxes::SetUnboxingTapTarget() {
  _container.Get<IGuidanceTargetRegistry>().DeregisterGuidance(NameOf(GuidanceTargetName::UNPACKABLE_BOX));
  // Boxes whose view is still loading are passed over; their own arrival calls this again. When no
  // box is left, the name stays deregistered.
  for (const auto& piece : _container.Get<MapFurnitureController>().FurnitureControllers)
    if (piece->Location().FurnitureID.ends_with(Collectable) && !piece->LoadingView())
      return piece->GetView()->GetGuidanceTarget()->Register();
}

// The gift must be given before the interaction is reported, because the unboxing step answers the
// report by asking IsUnpacked. The box must be gone before the target is set, or it could be
// chosen again. It is removed by instance, as two boxes share one furniture ID.
void PackingBoxes::HandleFurnitureUnpack(MapFurnitureItemController& furnitureController) {
  _container.Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/BoxOpen");
  GiveNextGift();
  _mapManager.RemoveFurnitureByInstanceID(TUTORIAL_END_ZONE, furnitureController.Location().InstanceID);
  _container.Get<InteractionEventManager>().ObserveInteraction("Removed Quest Furniture", 1);
  SetUnboxingTapTarget();
}

// With only the bed in the inventory, the loop passes over it, gives the carpet and returns. With
// all three but no lamp, the four last pieces follow; with the lamp too, nothing does.
void PackingBoxes::GiveNextGift() {
  auto& rewards = _container.Get<IRewardManager>();
  for (const char* gift : FirstGifts)
    if (_gameServerData.FurnitureInventory.GetCount(gift) == 0)
      return rewards.GiveReward(RewardTypes::Furniture, gift, 1);
  if (IsUnpacked()) return;
  for (const char* gift : LastGift) rewards.GiveReward(RewardTypes::Furniture, gift, 1);
}

bool PackingBoxes::IsGiftPlaced() const {
  const auto isGift = [](const auto& piece) {
    if (piece->RestingPosition) return false;  // the player still carries it, perhaps to where it has no room
    // Of the last four only the lamp counts; hanging up one of the other three doesn't make this
    // true.
    return std::ranges::count(FirstGifts, piece->FurnitureID) > 0 || piece->FurnitureID == LastGift[0];
  };
  return std::ranges::any_of(_gameServerData.ZoneData.ZoneMaps,
                             [&](const ZoneMap& map) { return std::ranges::any_of(map.Furniture, isGift); });
}

bool PackingBoxes::IsUnpacked() const { return _gameServerData.FurnitureInventory.GetCount(LastGift[0]) > 0; }
