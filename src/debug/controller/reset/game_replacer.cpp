/*
 * Swaps the played game for a new or a given one in two steps. Reset and Load only prepare the
 * change as a function; Leave stores it, stops saving and asks for the title scene.
 * HandleSceneGone then runs it once the scene has changed, and quits if told to.
 */
#include "debug/controller/reset/game_replacer.h"

#include "app/i_program.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "events/core/lt_event_manager.h"
#include "ui/scenes/i_scene_loader.h"

GameReplacer::GameReplacer(Container& app)
    : _app(app),
      _gameServerData(app.Get<GameServerData>()),
      _gameLocalData(app.Get<GameLocalData>()),
      _persistenceManager(app.Get<PersistenceManager>()) {
  Scenes::OnChanged.Add<&GameReplacer::HandleSceneGone>(*this);
}

void GameReplacer::Reset(Container& scene, Then then) {
  const auto reset = [this, then] {
    _gameServerData.ReplaceBy("{}");
    _gameServerData.SaveState(false);
    _gameLocalData.ResetState();
    _gameLocalData.LoadState();
    _gameLocalData.SetLoadComplete();
    _gameLocalData.SaveState(then == Then::Quit);
  };
  Leave(scene, reset, then);
}

void GameReplacer::Load(Container& scene, std::string json, Then then) {
  // Parsed into a throwaway object, so that bad JSON throws here, before the scene is left or the
  // present game touched.
  GameServerData().FromJson(json);
  const auto load = [this, json = std::move(json)] {
    _gameServerData.ReplaceBy(json);
    _gameServerData.Currencies.HCServerBalanceSetup = false;  // this account's server has yet to hear of these gems
    _gameServerData.SaveState(false);
  };
  Leave(scene, load, then);
}

void GameReplacer::Leave(Container& scene, std::function<void()> replace, Then then) {
  // While one change is waiting, a second request is dropped whole: the first keeps its game and
  // its Then.
  if (_replace) return;
  scene.Get<LTEventManager>().ShutdownForReset();
  _replace = std::move(replace);
  _then = then;
  _persistenceManager.DisableSave(*this);  // a last save of the old game could overtake the first of the new one
  scene.Get<ISceneLoader>().LoadSceneAsync("SplashScene");
}

void GameReplacer::HandleSceneGone() {
  // Scene changes that didn't come from Leave find nothing stored and end here.
  if (!_replace) return;
  _persistenceManager.EnableSave(*this);
  // Saving is allowed again beforehand, because the stored function calls SaveState. The field is
  // emptied before the call, so the change happens once.
  std::exchange(_replace, nullptr)();
  if (_then == Then::Quit) _persistenceManager.SaveGame({*this, [this] { _app.Get<IProgram>().Quit(); }});
}
