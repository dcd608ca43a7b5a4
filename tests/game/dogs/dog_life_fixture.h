/*
 * Gives tests of living dogs short ways to reach a dog by its ID, act on it through played
 * commands and observe what follows. A test loads a game first, because the lookups dereference
 * what DogListController returns for the ID. Deeds are gathered only once ListenToDeeds has been
 * called, and TakeDeeds hands them out.
 */
#pragma once
#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/view/dog/dog_view.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"

// Dogs in the sanctuary of the real game.
class DogLifeTest : public GameTest, public Tracked {
 protected:
  void LoadGame(const std::string& name) { Play("load tests/data/games/" + name + ".json"); }

  static DogController& ControllerOf(std::string_view id) { return *Get<DogListController>().GetDogController(id); }
  static DogModel& Dog(std::string_view id) { return ControllerOf(id).Dog(); }
  // Throws std::bad_cast if the view is of another type, whereas Does merely answers false.
  static DogView& ViewOf(std::string_view id) { return dynamic_cast<DogView&>(*ControllerOf(id).DogViewInteract()); }
  template <class Behaviour>
  static bool Does(std::string_view id) {
    return dynamic_cast<Behaviour*>(ControllerOf(id).Behaviour().get()) != nullptr;
  }

  static std::string OnScreen(Vector2 world) {
    const Vector2 pixel = Get<ICameraDragger>().WorldToScreenPosition(world);
    return Format("{0},{1}", {RoundToInt(pixel.x), RoundToInt(pixel.y)});
  }
  static std::string BodyOf(std::string_view id) {
    return OnScreen(Vector2(ViewOf(id).Owner().Position()) + Vector2{0, 60});
  }
  void TapBubble(std::string_view id) {
    const std::string cloud = ViewOf(id).Owner().Path() + "/Bubble/Shown/Pop/Cloud";
    Play("seconds 1.1");
    // A bubble hidden here has to come back before its cloud can be tapped, hence the second wait.
    if (ViewOf(id).HideBubble()) Play("until " + cloud, "seconds 0.3");  // it happens to bark
    Play("tap " + cloud);
  }

  // The condition is asked once more after the loop, so one met by the very last frame still
  // counts; it must bear repeated calls.
  template <class Condition>
  bool PlayUntil(Condition holds, double seconds) {
    for (; seconds > 0 && !holds(); seconds -= Player->Step()) Player->RunFrame();
    return holds();
  }

  void ListenToDeeds() {
    Get<InteractionEventManager>().OnEventObserved.Add(
        *this, [this](std::string_view id, int32_t) { Deeds.emplace_back(id); });
  }
  // Empties the list, so a call gives only the deeds since the previous one.
  std::vector<std::string> TakeDeeds() { return std::exchange(Deeds, {}); }

  std::vector<std::string> Warnings() const {
    std::vector<std::string> texts;
    // Keeps all levels but Plain, so errors come along with the warnings.
    for (const LogLine& line : Log->Lines())
      if (line.level != LogLevel::Plain) texts.push_back(line.text);
    return texts;
  }

  std::vector<std::string> Deeds;
};
