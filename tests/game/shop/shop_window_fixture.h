/*
 * Sets up a loaded game with prices for tests of the shop window and gives them helpers that open
 * it, switch tabs, tap and read. Opening and choosing a tab both end in Settle, so a test goes on
 * with a filled tab. Paths are looked up among what is shown at the time of the call, so a tab has
 * to be open before its entries can be read.
 */
#pragma once
#include "economy/model/inventory_manager.h"
#include "engine/scene/drawing/label.h"
#include "shop/view/window/shop_window_view.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/shop/pack_fixture.h"
#include "ui/hud/input_controller.h"

// A game of level 10 and the shop's window.
class ShopWindowTest : public PackTest {
 protected:
  ShopWindowTest() {
    Play("enter", "step 50");
    LoadGame("mack");
    LoadGame("shop");
    UsePrices();
    Play("seconds 1");
    // Comes after the loading, so a test starts with a new Log.
    Log.emplace();
  }

  void Open(const std::string& section = "") {
    Get<InputController>().TriggerButton(ButtonIDs::SHOP, {.SubMenu = section});
    Play("until ShopUI");
    Settle();
  }
  void Close() { Play("key Escape", "seconds 1.2"); }
  void Settle() {
    // Finds the window again on each try, so no reference to an earlier one is kept.
    const auto isFull = [] {
      return Window().IsTabLoadingComplete(Window().Owner().GetInChildren<ToggleGroup>()->Current());
    };
    Play("frames 2");
    // A failed ASSERT leaves Settle alone; the calling test runs on.
    ASSERT_TRUE(PlayUntil(isFull, 10));
    Play("seconds 1");
  }
  void Choose(const std::string& tab) {
    Play("tap " + tab);
    Settle();
  }
  // Brings it into sight first, if it lies in a list.
  void Tap(const std::string& path) {
    Object& target = Script::FindShown(path);
    if (const auto list = target.GetInParents<ScrollArea>()) list->ScrollTo(target, 0);
    Play("frames 2", "tap " + path, "seconds 0.8");
  }

  static ShopWindowView& Window() { return *Script::FindShown("ShopUI").Get<ShopWindowView>(); }
  static std::string TextOf(const std::string& path) { return Script::FindShown(path).GetInChildren<Label>()->Text(); }
  static Texts EntriesOf(const std::string& section) {
    Texts names;
    for (const Object* entry : Script::FindShown(section + "/Entries").Children()) names.push_back(entry->Name);
    return names;
  }
  static std::string Entry(const std::string& section, std::size_t index) {
    // The name is read at the call, and at() throws if the section has too few entries.
    return section + "/Entries/" + EntriesOf(section).at(index);
  }
  static int32_t Owned(std::string_view itemID) { return Get<InventoryManager>().GetItemCount(itemID); }
};
