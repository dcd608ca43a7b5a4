/*
 * Moves a stream's dogs and the player into the studio and home again when the manager signals it.
 * Both directions run through BehindCircle, which shows the loading view and makes the change in
 * its callback, so dogs and zone change together. Enter marks a dog by its EventZone and doesn't
 * assign CurrentZone, which Exit reads to tell which dogs need a place indoors.
 */
#include "livestream/controller/live_stream_scene_changer.h"

#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "app/state/game_server_data.h"
#include "livestream/model/live_stream_manager.h"
#include "utility/values/math_extensions.h"
#include "world/controller/zone/zone_controller.h"
#include "world/model/dog_places.h"

namespace {

constexpr char StreamZone[] = "ZONE_LIVE_STREAM", HomeZone[] = "ZONE_INDOOR";
constexpr Vector2Int DogPlacements[] = {{3, 8}, {6, 8}, {2, 12}, {5, 12}};

}  // namespace

LiveStreamSceneChanger::LiveStreamSceneChanger(Container& container)
    : _container(container),
      _liveStreamManager(container.Get<LiveStreamManager>()),
      _gameServerData(container.Get<GameServerData>()) {}

void LiveStreamSceneChanger::Initialize() {
  _liveStreamManager.OnStreamEntering.Add(
      *this, [this](const LiveStreamRef& stream) { BehindCircle(&LiveStreamSceneChanger::Enter, stream); });
  _liveStreamManager.OnStreamExiting.Add(
      *this, [this](const LiveStreamRef& stream) { BehindCircle(&LiveStreamSceneChanger::Exit, stream); });
}

void LiveStreamSceneChanger::BehindCircle(void (LiveStreamSceneChanger::*change)(const LiveStreamDataInstance&),
                                          const LiveStreamRef& stream) {
  // The lambda holds its own copy of stream until the callback runs; change is either Enter or
  // Exit.
  _container.Get<ILoadingUIView>().ShowUI(true, false, {*this, [=, this] { (this->*change)(*stream); }});
}

// Each dog keeps its seat at home meanwhile. One that the player lacks leaves its place empty.
void LiveStreamSceneChanger::Enter(const LiveStreamDataInstance& stream) {
  const std::vector<std::string>& dogs = stream.GetRelevantDogs();
  for (std::size_t i = 0; i < dogs.size(); ++i) {
    const auto dog = _gameServerData.DogData.ActiveDogs.GetDog(dogs[i]);
    if (!dog) continue;
    dog->EventZone = StreamZone;
    // The places repeat after four dogs: the fifth, with i = 4, gets index 0 and so {3, 8} like
    // the first.
    dog->SetCurrentGridPosition(DogPlacements[i % std::size(DogPlacements)]);
  }
  _container.Get<ZoneController>().SwitchZone(
      StreamZone, {}, _liveStreamManager.LoadTutorialScene() ? "LiveStreamTutorialScene" : "LiveStreamScene",
      ZoneController::Stay::Temporary);
}

// A dog that lives in the garden is simply back there.
void LiveStreamSceneChanger::Exit(const LiveStreamDataInstance& stream) {
  for (const std::string& id : stream.GetRelevantDogs()) {
    const auto dog = _gameServerData.DogData.ActiveDogs.GetDog(id);
    if (!dog) continue;
    dog->EventZone.clear();
    // Only a dog whose CurrentZone is indoors is given a new place; for the others clearing
    // EventZone is enough.
    if (dog->CurrentZone == HomeZone) PlaceIndoors(*dog);
  }
  _container.Get<ZoneController>().SwitchZone(HomeZone, {}, "GameScene", ZoneController::Stay::ForGood);
}

void LiveStreamSceneChanger::PlaceIndoors(DogModel& dog) {
  DogPlaces& places = _container.Get<DogPlaces>();
  // Called with the piece of furniture found, or with none; in that case a second search looks for
  // a free cell, which is converted to a vector before the dog is set on it.
  const auto place = [&places, &dog](const std::shared_ptr<FurnitureLocation>& piece, int32_t spot) {
    if (piece) return dog.SetGridPosition(*piece, spot);
    places.GetFreeSpot({dog, [&dog](Vector2Int cell) { dog.SetGridPosition(MathExtensions::ToVector2(cell)); }},
                       {.ZoneID = HomeZone});
  };
  places.GetFreeFurnitureSpot({dog, place}, {.IgnoredDogID = dog.ID, .ZoneID = HomeZone});
}
