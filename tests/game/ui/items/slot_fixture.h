/*
 * Gives slot tests an entered game, an open slot gallery and short helpers to fill it and look at
 * it. NewSlot() and Copy() put their objects into Grid, which the constructor sets and a test may
 * point elsewhere. After a change a test calls Settle() and then reads texts, icons or the log.
 */
#pragma once
#include "content/tables/database_manager.h"
#include "engine/draw/asset_source.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/game_fixture.h"
#include "tools/drive/slot_gallery.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/slots/item_slot.h"

// The sanctuary, with slots in a scrolling grid over it.
class SlotTest : public GameTest {
 protected:
  SlotTest() {
    Play("enter");
    Grid = &OpenSlotGallery();
    EXPECT_THAT(TakeExceptions(), testing::IsEmpty());  // and the log begins anew
  }

  ItemSlot& NewSlot() { return *Get<ItemSlot::Factory>()(*Grid); }
  Object& Copy(const std::string& name) { return Template(Get<SceneFiles>(), name).Copy(*Grid); }
  void Settle() { Play("frames 6"); }

  static InventoryItem RedHoneyBiscuit() {
    InventoryItem stack("FOOD_BISCUITS_T0", 2);
    stack.SetProperty("flavor", "FLAV_HONEY");
    stack.SetProperty("color", "COLOR_RED");
    return stack;
  }

  // Writes a place as the script's tap, press and drag commands take it, such as 320,200. The
  // shift is added first, so {0, 60} aims 60 above the object's own place.
  static std::string At(const Object& object, Vector2 shift = {}) {
    const Vector2 place = Script::PlaceOf(object) + shift;
    return Format("{0},{1}", {ToInt(place.x), ToInt(place.y)});
  }
  // An object that doesn't exist counts as not shown, so closing by destroying and closing by
  // hiding both pass.
  static bool IsShown(std::string_view path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }

  // What can be read in it, from the top down.
  static std::vector<std::string> Texts(const Object& object) {
    std::vector<std::string> texts;
    // Inactive and empty labels are left out, so a hidden quantity gives no entry at all, not an
    // empty string.
    object.ForEachInChildren<Label>([&](const Label& label) {
      if (label.IsActive() && !label.Text().empty()) texts.push_back(label.Text());
    });
    return texts;
  }
  static std::vector<std::string> Texts(const std::string& path) { return Texts(Script::FindShown(path)); }

  static SpriteRef IconIn(const Object& object) {
    const Handle<Object> icon = object.FindDeep("Icon");
    // Yields an empty reference if there is no Icon or its image is inactive, which lets callers
    // use the result as a yes or no.
    return icon && icon->Get<Image>()->IsActive() ? icon->Get<Image>()->Picture : SpriteRef();
  }
  static SpriteRef Picture(std::string_view bundle, std::string_view name) {
    return Get<AssetSource>().GetSprite(bundle, name);
  }

  std::vector<std::string> Complaints() const {
    std::vector<std::string> texts;
    for (const LogLine& line : Log->Lines())
      if (line.level != LogLevel::Plain) texts.push_back(line.text);
    return texts;
  }

  Handle<Object> Grid;
};
