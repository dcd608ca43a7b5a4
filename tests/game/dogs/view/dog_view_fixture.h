#pragma once
#include "content/tables/database_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/core/data/text.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/game_fixture.h"

// The open sanctuary, and a Mack who isn't of its dogs: no controller moves him, and no time passes for him.
class DogViewsTest : public GameTest {
 protected:
  DogViewsTest() {
    Play("step 50", "enter");
    Dog.emplace(*Get<DatabaseManager>().DogDescriptions.GetItemSynchronous("DOG001"));
    Dog->RegisterManagers(Scenes::Current().GetContainer());
    Dog->SetCurrentGridPosition({7, 6});
    Log.emplace();
  }

  // In the middle of the screen.
  Object& Copy(const std::string& name) {
    Object& copy =
        Template(Get<SceneFiles>(), name).Copy(*Scenes::Current().Find("ZoneView/Dogs"), [this](Container& own) {
          own.BindInstance<DogModel>(*Dog);
        });
    copy.SetPosition(Seen().Center());
    return copy;
  }

  static Rect Seen() { return Camera::Main()->View().World(); }
  static std::string OnScreen(Vector2 world) {
    const Vector2 place = Camera::Main()->View().WorldToScreen(world);
    return Format("{0},{1}", {RoundToInt(place.x), RoundToInt(place.y)});
  }
  static bool IsShown(const Object& root, std::string_view name) { return root.FindDeep(name)->IsActive(); }
  static std::string TextOf(const Object& root, std::string_view path) { return root.Find(path)->Get<Label>()->Text(); }
  void Tap(Vector2 world) { Play("seconds 0.6", "tap " + OnScreen(world)); }  // after the debounce

  std::optional<DogModel> Dog;
};
