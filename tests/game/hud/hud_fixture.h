/*
 * Lets tests tap and question the HUD's parts by name and read back the ids reported meanwhile.
 */
#pragma once
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"
#include "ui/hud/input_controller.h"

// The sanctuary with its HUD, and a note of the deeds that are reported.
class HudTest : public GameTest, public Tracked {
 protected:
  HudTest() { Enter(); }

  // Needed again after a restart, as the handler belongs to the manager of the running game.
  void Enter() {
    Play("enter");
    Get<InteractionEventManager>().OnEventObserved.Add(
        *this, [this](std::string_view id, int32_t) { _reports.emplace_back(id); });
  }
  // Empties the note, so the next call gives only later deeds.
  std::vector<std::string> TakeReports() { return std::exchange(_reports, {}); }

  static InputController& Router() { return Get<InputController>(); }
  // The part must exist; IsShown takes a missing one as hidden.
  static Object& Part(const std::string& name) { return *Scenes::FindObject("GameButtonPanelUI")->FindDeep(name); }
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  void Tap(const std::string& what) { Play("tap " + what, "seconds 0.6"); }
  void PressBack() { Play("key Escape", "seconds 0.8"); }

 private:
  std::vector<std::string> _reports;
};
