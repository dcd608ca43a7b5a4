/*
 * Gives the tests of both dog books one album to start from and short ways to use it. Tap and Open
 * also let time pass, so that the next line sees a settled window; the static helpers look at
 * once.
 */
#pragma once
#include "dogs/controller/book/woof_book_pages.h"
#include "engine/scene/drawing/image.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

// The dog book of album.json: Mack has played his fifth story and left three gifts, Bagel has just moved in.
class DogBookTest : public DogLifeTest {
 protected:
  static constexpr const char *Mack = "DOG001", *Bagel = "DOG006";

  void LoadAlbum() {
    LoadGame("album");
    ListenToDeeds();
  }
  void Tap(const std::string& path) { Play("tap " + path, "seconds 0.7"); }
  void Open(const std::string& page, const std::string& dogID) {
    Get<InputController>().TriggerButton(ButtonIDs::WOOF_BOOK, {page, page, dogID});
    Play("seconds 1.3");
  }

  static bool IsOpen(UIScene ui) { return Get<ISceneLoader>().IsUILoaded(ui); }
  static Object& Shown(const std::string& path) { return Script::FindShown(path); }
  // The part may be hidden but has to exist, since the result of Find is used unchecked.
  static bool Shows(const std::string& path, std::string_view part) { return Shown(path).Find(part)->IsActive(); }
  static Image& ImageAt(const std::string& path) { return *Shown(path).Get<Image>(); }
  // Keeps the order of the children, which the tests compare with the order on the page.
  static std::vector<std::string> NamesIn(const std::string& path) {
    std::vector<std::string> names;
    for (const Object* child : Shown(path).Children()) names.push_back(child->Name);
    return names;
  }
};
