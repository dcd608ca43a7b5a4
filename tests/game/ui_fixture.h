/*
 * Builds a small scene for tests of the interface: a camera whose installer binds the services,
 * and a canvas to hang elements on. EnterScene hands BuildScene to Enter, and the installer binds
 * the loader and the sound classes next to three objects that the test itself owns: Dragger, Texts
 * and Assets. A test sets and reads these directly, while other code gets them from the container.
 * Get, Loader and MakeElement work on the current scene, so EnterScene comes first.
 */
#pragma once
#include <gmock/gmock.h>

#include <map>

#include "app/audio/audio_interface.h"
#include "app/audio/dog_sounds.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/sound/sounds.h"
#include "tests/scene/scene_fixture.h"
#include "tests/sound/sound_assets.h"
#include "ui/scenes/scene_loader.h"
#include "world/view/interfaces/i_camera_dragger.h"

// Texts of a test's own.
struct OwnTexts : Tracked, ILocalisationManager {
  std::map<std::string, std::string, std::less<>> Texts;
  SystemLanguage Current = SystemLanguage::English;

  // A key without a text comes back marked: "Title" gives "no Title", which a test can tell from
  // an empty text.
  std::string GetString(std::string_view key) const override {
    return DoesKeyExist(key) ? Texts.find(key)->second : "no " + std::string(key);
  }
  bool DoesKeyExist(std::string_view key) const override { return Texts.contains(key); }
  bool DoesKeyExistInFallback(std::string_view) const override { return false; }
  bool DoesKeyExistWithFallback(std::string_view key) const override { return DoesKeyExist(key); }
  std::array<std::string, 8> GetShortTimeSpanStrings() const override { return {}; }
  SystemLanguage Language() const override { return Current; }
  std::string_view LanguageCode() const override { return "en"; }
  std::vector<SystemLanguage> AvailableLanguages() const override { return {}; }
  // Assigns before it notifies, so a listener that asks Language() already gets the new one. The
  // callback is not called, so nothing may wait for it.
  void UpdateCurrentLanguage(SystemLanguage language, Callback<>) override { OnLanguageChanged(Current = language); }
  void LoadSystemStrings() override {}
  void LoadLanguageStrings(Callback<>) override {}
  void LoadDLCLanguageStrings() override {}
  float GetLineSpacing() const override { return 1; }
  int32_t GetMinFontSize() const override { return 1; }
  bool GetShouldDisableBestFit() const override { return false; }
  bool HasSpecialFontForLanguage(SystemLanguage, std::string_view, ForcedFontType) const override { return false; }
  std::string GetSpecialFontForLanguage(SystemLanguage, std::string_view name, ForcedFontType) const override {
    return std::string(name);
  }
};

// A scene with the services of the interface, and a camera that only notes what it is told.
class UiTest : public SceneTest {
 protected:
  // The scenes end in the destructor's body because that runs before the members are destroyed:
  // the container was given Dragger, Texts and Assets as instances, and they have to outlast it.
  ~UiTest() override { Scenes::End(); }

  struct StillCamera : Tracked, ICameraDragger {
    bool IsLocked = false;
    // Screen and world are the same here, so a place comes back unchanged in both directions.
    Vector2 ScreenToWorldPosition(Vector2 screen) const override { return screen; }
    Vector2 WorldToScreenPosition(Vector2 world) const override { return world; }
    void SetCameraPosition(Vector2, float) override {}
    void ZoomToPoint(Vector2, Callback<>) override {}
    void LockCamera(bool isLocked) override { IsLocked = isLocked; }
    void UnFocus(Callback<>) override {}
    void MoveToPoint(Vector2, float, Callback<>) override {}
    void SetBoundingRect(const Rect&) override {}
  };

  struct Services : Installer {
    explicit Services(std::function<void(Container&)> bind) : Bind(std::move(bind)) {}
    void Install(Container& container) override { Bind(container); }
    std::function<void(Container&)> Bind;
  };

  void EnterScene(const std::string& name = "GameScene") {
    Enter(name, [this](Scene& scene) { BuildScene(scene); });
  }
  void BuildScene(Scene& scene) {
    Object& camera = Object::Create("camera", scene);
    camera.Add<Camera>();
    camera.Add<Services>([this](Container& container) {
      container.Bind<SceneLoader, ISceneLoader>();
      container.BindInstance<StillCamera, ICameraDragger>(Dragger);
      container.BindInstance<OwnTexts, ILocalisationManager>(Texts);
      container.BindInstance<SoundAssets, AssetSource>(Assets);
      container.Bind<Sounds>();
      container.Bind<DogSounds>();
      container.Bind<AudioInterface, IAudioInterface>();
      Install(container);
    });
    Object::Create("canvas", scene).Add<Canvas>();
  }
  // For the bindings of a derived test; called at the end of the camera's installer, after the
  // shared ones.
  virtual void Install(Container&) {}

  template <class T>
  static T& Get() {
    return Scenes::Current().GetContainer().Get<T>();
  }
  static ISceneLoader& Loader() { return Get<ISceneLoader>(); }
  // Takes the canvas without a check, so a scene must have been entered before.
  static Object& MakeElement(const std::string& name) {
    return Object::Create(name, *Scenes::Current().Find("canvas"));
  }

  StillCamera Dragger;
  OwnTexts Texts;
  SoundAssets Assets;
};
