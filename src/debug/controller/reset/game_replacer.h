#pragma once
#include <functional>
#include <string>

#include "engine/core/run/container.h"

class GameLocalData;
class GameServerData;
class PersistenceManager;

// Puts another game in the place of the one that is being played. A scene's controllers and events hold on to their
// game and write into it to the last, so the scene is left for the title, and the game is changed between the two.
// The title then opens the sanctuary without a login, unless the program is over before.
//
//   _gameReplacer.Reset(scene, GameReplacer::Then::Quit);
class GameReplacer : public Tracked {
 public:
  enum class Then { PlayOn, Quit };  // it quits once the new game is saved, and not if that is refused

  explicit GameReplacer(Container& app);

  void Reset(Container& scene, Then then);                   // a new game; volumes and notifications as they came
  void Load(Container& scene, std::string json, Then then);  // throws InvalidDataError, and changes nothing then

 private:
  void Leave(Container& scene, std::function<void()> replace, Then then);
  void HandleSceneGone();

  Container& _app;
  GameServerData& _gameServerData;
  GameLocalData& _gameLocalData;
  PersistenceManager& _persistenceManager;
  std::function<void()> _replace;  // while the scene is being left
  Then _then = Then::PlayOn;
};
