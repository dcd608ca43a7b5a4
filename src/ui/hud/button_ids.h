#pragma once
#include <cstdint>

// The buttons of the HUD and the windows that they open, a bit each. The numbers are stored, the names
// stand in content.
enum class ButtonIDs : int32_t {
  None = 0,
  WOOF_BOOK = 0x1,
  PROFILE = 0x2,
  COMPUTER = 0x4,
  QUESTS = 0x8,
  SHOP = 0x10,
  KITCHEN = 0x40,
  TOYDESK = 0x80,
  DONATION = 0x100,
  FURN_INVENTORY = 0x200,
  ACCESSORIES = 0x400,
  DEBUG = 0x800,
  WORKSHOP = 0x1000,
  CAMERA = 0x4000,
  FOOD_INVENTORY = 0x8000,
  TOY_INVENTORY = 0x10000,
  SETTINGS = 0x20000,
  WARDROBE = 0x40000,
  LIVESTREAM = 0x80000,
  MILESTONECHECKLIST = 0x100000,
  ABOUT = 0x200000,
  EVENT_PANEL = 0x400000,
  SNAPSHOT = 0x800000,
  NOTICEBOARD = 0x1000000,
  SHELF = 0x2000000,
  EXIT = 0x20000000,  // closes all windows; as the open window it means that there is none
  AllButtons = 0x3FFFFFFF,
};

constexpr ButtonIDs operator|(ButtonIDs a, ButtonIDs b) {
  return static_cast<ButtonIDs>(static_cast<int32_t>(a) | static_cast<int32_t>(b));
}
constexpr ButtonIDs operator&(ButtonIDs a, ButtonIDs b) {
  return static_cast<ButtonIDs>(static_cast<int32_t>(a) & static_cast<int32_t>(b));
}
constexpr ButtonIDs operator~(ButtonIDs a) { return static_cast<ButtonIDs>(~static_cast<int32_t>(a)); }
constexpr ButtonIDs& operator|=(ButtonIDs& a, ButtonIDs b) { return a = a | b; }
constexpr ButtonIDs& operator&=(ButtonIDs& a, ButtonIDs b) { return a = a & b; }
