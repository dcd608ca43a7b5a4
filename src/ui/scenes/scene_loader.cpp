/*
 * Keeps a state for each window and lets one change of it run at a time: closed, loading, open,
 * closing. Whoever asks during a change is put in that window's queue and asks again once it has
 * settled, so requests are met in order against the state of that moment. Closing also gives back
 * the window's hold on the camera. Changes of the full scene have a queue of their own, which is
 * handed on to the loader of the new scene.
 */
#include "ui/scenes/scene_loader.h"

#include "app/settings/application_settings.h"
#include "app/startup/game_load_controller.h"
#include "app/state/game_server_data.h"
#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/run/frame.h"
#include "engine/scene/files/scene_files.h"
#include "ui/i_hud_panel_close_view.h"
#include "ui/popups/popup_base_view.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

// For developers: windows come and go as slowly as over a bad network.
double DebugWaitTime(Container& container) {
  const auto settings = container.Find<ApplicationSettings>();
  return settings && settings->EnableDebugDLCDelay ? 0.1 : 0;
}

}  // namespace

void ISceneLoader::WarnOfMissing(std::string_view type, const Object& object) {
  Log::Warning(
      Format("Unable to find component of type {0} in object {1} at path {2}", {type, object.Name, object.Path()}));
}

// --- windows

bool SceneLoader::IsUILoaded(UIScene ui) const {
  const auto window = _windows.find(ui);
  return window != _windows.end() && window->second.state == State::Open;
}

bool SceneLoader::IsCameraLocked() const {
  // Counts windows that hold the camera, not what LockCamera was last told directly.
  return std::ranges::any_of(_windows, [](const auto& window) { return window.second.locksCamera; });
}

void SceneLoader::LoadUI(UIScene ui, std::string objectPath, bool lockCamera, TakeObject onLoad) {
  WhenOpen(ui, [=, this] {
    // WhenOpen also calls back after a failed load, so being open has to be checked here. A window
    // that opened but lacks the object answers with none too, yet it stays open and may hold the
    // camera.
    if (!IsUILoaded(ui)) return onLoad(nullptr);
    if (lockCamera) LockCameraForUI(ui, true);
    const Handle<Object> object = FindInUI(ui, objectPath);
    if (!object) Log::Warning("Unable to find object at path " + objectPath);
    onLoad(object);
  });
}

void SceneLoader::ToggleUIAsync(UIScene ui, Callback<bool> onDone) {
  // During a change this waits and then makes sure that the window is open; it doesn't turn the
  // change round.
  if (IsUILoaded(ui))
    UnloadUIAsync(ui, nullptr, [onDone] { onDone(true); });
  else
    WhenOpen(ui, [=, this] { onDone(IsUILoaded(ui)); });
}

void SceneLoader::WhenOpen(UIScene ui, std::function<void()> onSettled) {
  Window& window = _windows[ui];
  if (window.state == State::Open) return onSettled();
  // Asks anew instead of taking the result: if the window has closed by then, this starts the next
  // load.
  if (window.state != State::Closed) return window.waiting.push_back([=, this] { WhenOpen(ui, onSettled); });
  // Set before the task starts, so a second request in the same frame queues up instead of loading
  // the scene twice.
  window.state = State::Loading;
  Frame::Tasks().Start(*this, Open(ui, std::move(onSettled)));
}

Task SceneLoader::Open(UIScene ui, std::function<void()> onOpen) {
  if (const double wait = DebugWaitTime(_container); wait > 0) co_await RealSeconds(wait);
  const auto settle = [=, this](Handle<Scene> scene) {
    if (!scene) Log::Error(Format("Attempted to load UI scene ({0}) failed", {NameOf(ui)}));
    _windows[ui].scene = scene;
    // A failed load goes back to Closed, so that a later request can try again.
    Settle(ui, scene ? State::Open : State::Closed, onOpen);
  };
  OpenIfThere({.name = NameOf(ui), .loaded = {*this, settle}});
}

// One that this build lacks is no reason to start the game anew.
void SceneLoader::OpenIfThere(const SceneLoad& load) {
  // Without a list of files the scene is simply tried. A scene known to be lacking is answered
  // through a post, not from within this call.
  if (const auto files = _container.Find<SceneFiles>(); !files || files->HasScene(load.name)) return Scenes::Open(load);
  Log::Error("There is no scene " + load.name);
  MainThread::Post(Callback<>(*this, [load] { load.loaded(nullptr); }));
}

// A window's own scene comes first: several windows call their roots alike.
Handle<Object> SceneLoader::FindInUI(UIScene ui, std::string_view objectPath) const {
  if (!IsUILoaded(ui)) return nullptr;
  if (const Handle<Object> object = _windows.at(ui).scene->Find(objectPath)) return object;
  return Scenes::FindObject(objectPath);
}

void SceneLoader::UnloadUIAsync(UIScene ui, Handle<IView> view, Callback<> onUnload) {
  Window& window = _windows[ui];
  // A view that is still there belongs to the one that is closing, not to the next, which somebody waits for.
  const bool isClosing = window.state == State::Closing && (view || window.waiting.empty());
  // Already closed, or closing with nobody to wait for: the caller is answered at once, possibly
  // before the window has gone.
  if (window.state == State::Closed || isClosing) return onUnload();
  // If it is still loading, it is let in first and closed after. If it is closing and somebody
  // waits to open it again, this call without a view lines up behind them and closes that next
  // one.
  if (window.state != State::Open) return window.waiting.push_back([=, this] { UnloadUIAsync(ui, view, onUnload); });
  window.state = State::Closing;
  if (view) view->DestroySelf();
  Frame::Tasks().Start(*this, Close(ui, view, onUnload));
}

Task SceneLoader::Close(UIScene ui, Handle<IView> view, Callback<> onUnload) {
  if (const double wait = DebugWaitTime(_container); wait > 0) co_await RealSeconds(wait);
  const Handle<PopupBaseView> popup = dynamic_cast<PopupBaseView*>(view.Get());
  if (const float motion = popup ? popup->PlayClosing() : 0; motion > 0) co_await UnscaledSeconds(motion);
  if (const Handle<IHUDPanelCloseView> panel = dynamic_cast<IHUDPanelCloseView*>(view.Get())) {
    // The flag is shared because the panel may keep its callback longer than this task lives. The
    // wait also ends when the panel itself is gone, or the window would stay in Closing and its
    // queue with it.
    const auto isOut = std::make_shared<bool>(false);
    panel->CloseAction([isOut] { *isOut = true; });
    co_await Until([=] { return *isOut || !panel; });
  }
  Log::Plain(Format("Closing ui {0}", {NameOf(ui)}));
  const auto closed = [=, this] {
    // The camera is let go before the waiting ones get their turn, as one of them may open the
    // window again and lock it anew.
    LockCameraForUI(ui, false);
    Settle(ui, State::Closed, [=] { onUnload(); });
  };
  const Handle<Scene> scene = _windows[ui].scene;
  // A scene that has gone already still has to settle, or those in the queue would never be
  // answered.
  if (scene)
    Scenes::Close(*scene, {*this, closed});
  else
    closed();
}

// First whoever asked for it hears of it, then it's the turn of those who wait.
void SceneLoader::Settle(UIScene ui, State state, const std::function<void()>& answer) {
  Window& window = _windows[ui];
  window.state = state;
  Frame::Guard(answer);
  // Stops as soon as one of them starts another change. Say an opening and then a closing wait for
  // a window that has just closed: the first starts to load, and the second stays queued until
  // that has settled.
  while (!window.waiting.empty() && (window.state == State::Open || window.state == State::Closed)) {
    // Taken out before it runs, since it may add to this same queue.
    const auto next = std::move(window.waiting.front());
    window.waiting.pop_front();
    Frame::Guard(next);
  }
}

void SceneLoader::LockCamera(bool isLocked) { _container.Get<ICameraDragger>().LockCamera(isLocked); }

void SceneLoader::LockCameraForUI(UIScene ui, bool isLocked) {
  // Tells the camera only of real changes. With two windows holding it, the first to close changes
  // its own mark and leaves at the next line; the second one frees the camera.
  if (std::exchange(_windows[ui].locksCamera, isLocked) == isLocked) return;
  if (!isLocked && IsCameraLocked()) return;
  if (const auto camera = _container.Find<ICameraDragger>()) camera->LockCamera(isLocked);
}

// --- other scenes

// A later wish waits for the scene that is on its way, whose own loader then knows what has to end there.
void SceneLoader::LoadSceneAsync(std::string sceneName, Callback<> onLoad) {
  // That the list exists means a change is on its way; it is made before the download, so wishes
  // during the download are kept too.
  if (_laterScenes) return _laterScenes->push_back({std::move(sceneName), std::move(onLoad)});
  _laterScenes = std::make_shared<std::vector<LaterScene>>();
  const auto files = _container.Find<SceneFiles>();
  const auto bundles = _container.Find<AssetBundleManager>();
  if (!files || !bundles) return ChangeScene(sceneName, onLoad);
  const auto change = [=, this](bool isComplete) {
    if (isComplete) return ChangeScene(sceneName, onLoad);
    // Without this reset each later wish would be queued behind a change that has been given up.
    _laterScenes = nullptr;  // the player is asked to begin anew
    _container.Get<GameLoadController>().ShowContentError();
  };
  bundles->Download(files->BundlesOf(sceneName), {*this, change});  // while a loading screen is there to show it
}

void SceneLoader::ChangeScene(const std::string& sceneName, const Callback<>& onLoad) {
  // Listeners come before the saving, so what they still change in the state is saved with it.
  OnSceneUnloading();
  if (const auto gameServerData = _container.Find<GameServerData>()) gameServerData->SaveState(false);
  // Takes the list and not `this`, because the old scene's loader may have gone when the new scene
  // arrives.
  const auto goOn = [later = _laterScenes, sceneName, onLoad](Handle<Scene> scene) {
    // If SplashScene itself can't be loaded, it isn't asked for again.
    if (!scene && sceneName != "SplashScene") Scenes::Change({.name = "SplashScene"});  // or the screen stays empty
    if (!scene) return;
    onLoad();
    // The new loader starts the first of these and queues the others behind it, so their order is
    // kept.
    for (const LaterScene& next : *later)
      scene->GetContainer().Get<ISceneLoader>().LoadSceneAsync(next.name, next.onLoad);
  };
  Scenes::Change({.name = sceneName, .loaded = goOn});
}

void SceneLoader::LoadAdditive(AdditiveScene scene, Callback<Handle<Scene>> onLoad) {
  const SceneLoad load{.name = scene.SceneName,
                       .parentContainer = scene.ParentContract,
                       .containerName = scene.Contract,
                       .loaded = onLoad};
  // A scene from a bundle is looked up only after the bundle has been loaded.
  if (scene.BundleID.empty())
    OpenIfThere(load);
  else
    _container.Get<AssetBundleManager>().LoadSceneBundle(scene.BundleID, {*this, [=, this] { OpenIfThere(load); }});
}
