#pragma once
#include "engine/core/run/container.h"
#include "livestream/model/levels/live_stream_data_instance.h"

class DogModel;
class GameServerData;
class LiveStreamManager;

// Takes the player and a stream's dogs to the studio and home again, behind the closed circle. Nothing that is saved
// knows of the studio: a game that ends there begins in the sanctuary, with the dogs where they were.
class LiveStreamSceneChanger : public Tracked, public IInitializable {
 public:
  explicit LiveStreamSceneChanger(Container& container);
  void Initialize() override;

 private:
  void BehindCircle(void (LiveStreamSceneChanger::*change)(const LiveStreamDataInstance&), const LiveStreamRef& stream);
  void Enter(const LiveStreamDataInstance& stream);
  void Exit(const LiveStreamDataInstance& stream);
  void PlaceIndoors(DogModel& dog);

  Container& _container;
  LiveStreamManager& _liveStreamManager;
  GameServerData& _gameServerData;
};
