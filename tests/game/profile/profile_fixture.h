/*
 * Gives the profile tests their way in: it loads a game with Mack, merges in the profile fields a
 * test needs, opens the window and reads its parts by name. Open must come before Info, which
 * looks inside ProfileUI.
 */
#pragma once
#include "engine/scene/drawing/label.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "tests/game/profile/shown_face.h"

// The profile's windows in the real game, used by touches.
class ProfileTest : public DogLifeTest {
 protected:
  // With Mack, and with these fields of the profile.
  void OpenWith(const std::string& profile) {
    LoadGame("mack");
    Play("load {\"ProfileData\":{" + profile + "}}");
    Open();
  }
  void Open() {
    Play("seconds 1");
    Tap("ProfileButton");
    // Listening starts only now, so what happened on the way to the window isn't among the deeds a
    // test takes.
    ListenToDeeds();
  }
  // Takes a name, a path or a point such as "540,200".
  void Tap(const std::string& what) { Play("tap " + what, "seconds 0.7"); }
  void TapWhereTheHudCloses() {
    const Vector2 place = Script::PlaceOf(Part("GameButtonPanelUI", "ProfileButton"));
    Play(Format("tap {0},{1}", {place.x, place.y}), "seconds 1");
  }

  static PlayerProfileData& Profile() { return Get<GameServerData>().ProfileData; }
  static bool IsOpen(const std::string& window) { return static_cast<bool>(Scenes::FindObject(window)); }
  // Window and part must both exist, as the results are dereferenced. IsOpen is the way to ask
  // first.
  static Object& Part(const std::string& window, const std::string& name) {
    return *Scenes::FindObject(window)->FindDeep(name);
  }
  static std::string TextOf(const Object& label) { return label.Get<Label>()->Text(); }
  static std::string Info(const std::string& path) { return TextOf(*Part("ProfileUI", "Info").Find(path)); }
};
