/*
 * Holds the texts by which deeds are reported and recognised. A deed without details is a
 * constant; one with details is a Pattern, which is called with values and returns a new string.
 * Two functions at the end build IDs from enum names instead. Constant and text often differ, so a
 * search through the data has to use the text.
 */
#pragma once
#include <string>
#include <string_view>

#include "content/rows/rarities.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "ui/hud/button_ids.h"

// What the player's deeds are called on the InteractionEventManager. The game's data names them too, so a text
// never changes. Who reports a deed goes from the most exact ID to the most general:
//
//   _events.ObserveInteraction(InteractionIDs::PET_DOGID_ANY(dog.ID), 1);
//   _events.ObserveInteraction(InteractionIDs::PET_ANY, 1);
namespace InteractionIDs {

// clang-format off
#define ID(name) inline constexpr std::string_view name = #name
// The macro turns the name itself into the text, so ID(PET_ANY) defines PET_ANY as "PET_ANY", and
// renaming a constant in this list would change its text. Names whose text differs are written out
// below the list. The macro is undefined afterwards because macros ignore namespaces and would
// reach the files that include this one.
ID(YARN_FINISH_ANY); ID(PACKAGE_START_DELIVER); ID(PACKAGE_HURRY); ID(PACKAGE_OPEN); ID(FEED_ANY_ANY); ID(PET_ANY);
ID(ITEM_ANY_ANY); ID(FREE_ITEM_CLAIMED); ID(DOG_TAP); ID(DOG_CLOSE_BUTTON); ID(BUTTON_TAP_SHOP_DELIVERIES);
ID(BUTTON_TAP_SHOP_DELIVERIES_SPEED); ID(BUTTON_TAP_DOG_STORY); ID(BUTTON_TAP_DOG_ACCESSORY); ID(COLLECT_DONATIONS);
ID(KITCHEN_OPEN); ID(KITCHEN_SELECT_FLAVOURS); ID(KITCHEN_SELECT_COLORS); ID(KITCHEN_BUTTON_RECIPES);
// KITCHEN_BAKE_START_ANY has two more exact forms further down, one by treat and one by rarity.
ID(KITCHEN_BAKE_START_ANY); ID(KITCHEN_UNLOCK_ANY); ID(KITCHEN_HURRY); ID(KITCHEN_SELECT_RECIPE);
ID(KITCHEN_OVEN_ANY); ID(BUTTON_TAP_WOOFBOOK); ID(WORKSHOP_CRAFT_ANY); ID(WORKSHOP_SELECT_RECIPE);
ID(COLLECT_SC_DONATION); ID(SANCTUARY_CLEAN_SINGLE); ID(CLEAN_SANCTUARY_PAWPRINT); ID(CLEAN_SANCTUARY_HOLES);
ID(CLEAN_SANCTUARY_PILES); ID(CLEAN_SANCTUARY_POOP); ID(CLEAN_SANCTUARY_WEEDS); ID(SANCTUARY_CLEAN_FULL);
ID(BUTTON_TAP_DOG_SUMMARY); ID(UPDATE_PROFILE_NAME); ID(UPDATE_PROFILE_MOTTO); ID(UPDATE_PROFILE_IMAGE);
ID(PROFILE_RANDOM_TITLE); ID(PROFILE_RANDOM_FIRST); ID(PROFILE_RANDOM_LAST); ID(PROFILE_RANDOM_MOTTO);
ID(PROFILE_STORY_POST); ID(QUEST_COMPLETED_ANY); ID(COLLECT_LOYALTY); ID(BUTTON_TAP_DOG_SEX);
ID(BUTTON_TAP_DOG_ADOPT); ID(BUTTON_TAP_DOG_BREED); ID(BUTTON_TAP_DOG_COAT); ID(BUTTON_TAP_CLOSE); ID(SHOP_OPEN);
ID(EMAIL_TASK_CLAIMED); ID(FOOD_INV_OPENED); ID(TOY_INV_OPENED); ID(FURNITURE_INV_OPENED); ID(MESSAGE_REPLY_TAPPED);
ID(MESSAGE_CLOSE); ID(WORKSHOP_CRAFT_HURRY); ID(WORKSHOP_CLOSE); ID(WORKSHOP_CRAFT_START_ANY);
ID(KITCHEN_BAKE_COMPLETE_ANY); ID(AVATAR_GUIDANCE_CLOSED); ID(BLACKOUT_GUIDANCE_CLOSED); ID(WORKSHOP_UNLOCK_ANY);
ID(LIVESTREAM_ENDED_ANY); ID(LIVESTREAM_ENDED_BOSS); ID(LIVESTREAM_ENDED_GRIND); ID(LIVESTREAM_LEVEL_SELECTED);
ID(LIVESTREAM_LEVEL_SELECTED_BOSS); ID(LIVESTREAM_START_STREAM); ID(LIVESTREAM_SUMMARY_OPEN);
ID(LIVESTREAM_MAINTUT_COMPLETE); ID(LIVESTREAM_TREAT_USED); ID(LIVESTREAM_TOY_USED); ID(LIVESTREAM_TREAT_SELECTED);
ID(LIVESTREAM_TOY_SELECTED); ID(TAP_AND_HOLD); ID(BIG_REWARD_CLOSE); ID(SHARE_ANY); ID(COLLECT_HC); ID(COLLECT_SC);
ID(DOG_SKIN_GET_ANY);
#undef ID
// clang-format on

inline constexpr std::string_view SHOP_BUY_ANY = "BUY_ANY";
// The exact form, ZONESPOT_TAP_ID, begins with this whole text, so the two can only be told apart
// by comparing complete IDs, not beginnings.
inline constexpr std::string_view ZONESPOT_TAP = "ZoneSpotTap";
// The text says PROFILE where WOOFBOOK_DETAIL_TAB_ID says DETAIL, so neither can be worked out
// from the other.
inline constexpr std::string_view WOOFBOOK_DETAIL_TAB = "WOOFBOOK_PROFILE_TAB_ANY";
inline constexpr std::string_view WOOFBOOK_STORY_TAB = "WoofBookStoryTab";
inline constexpr std::string_view PLACE_FURNITURE = "PLACE_FURNITURE_ANY";
inline constexpr std::string_view MESSAGE_TAPPED = "MESSAGE_OPEN_TAPPED";
inline constexpr std::string_view REQUEST_TAPPED = "REQUEST_OPEN_TAPPED";
// The constants say SUCCESS but the texts say COMPLETE, and it is the texts that appear in the
// log.
inline constexpr std::string_view LIVESTREAM_SUCCESS_BOSS = "LIVESTREAM_COMPLETE_BOSS";
inline constexpr std::string_view LIVESTREAM_SUCCESS_GRIND = "LIVESTREAM_COMPLETE_GRIND";

// An ID that says what the deed was done with.
struct Pattern {
  // Only a view, so the text must outlive the pattern. The string literals below do, as they last
  // for the whole program.
  std::string_view text;
  template <class... Values>
  std::string operator()(const Values&... values) const {
    // Values fill the slots by position: FEED_ID_ID("A", "B") gives FEED_A_B. The result is a
    // string of its own. Passed straight into a call it lasts until that call is over, but a
    // string_view kept from it would dangle.
    return Format(text, {values...});
  }
};
inline constexpr Pattern FOOD_UNIQUE_ID{"{0}|{1}|{2}"};
// A copy of the pattern above, so the same three values give the same ID through either name.
inline constexpr Pattern COLOR_FOOD_UNIQUE_ID = FOOD_UNIQUE_ID;
inline constexpr Pattern YARN_FINISH_ID{"YARN_FINISH_{0}"};
inline constexpr Pattern YARN_STARTED_ID{"YARN_START_{0}"};
// The name shows which place is open: "X" gives FEED_ANY_X here and FEED_X_ANY with the next
// pattern.
inline constexpr Pattern FEED_ANY_ID{"FEED_ANY_{0}"};
inline constexpr Pattern FEED_ID_ANY{"FEED_{0}_ANY"};
inline constexpr Pattern FEED_ID_ID{"FEED_{0}_{1}"};
// The word CHAIN keeps a chain apart from a single ID: "C1" gives FEED_CHAIN_C1_ANY here but
// FEED_C1_ANY through FEED_ID_ANY.
inline constexpr Pattern FEED_CHAINID_ANY{"FEED_CHAIN_{0}_ANY"};
inline constexpr Pattern FEED_CHAINID_ID{"FEED_CHAIN_{0}_{1}"};
inline constexpr Pattern PET_DOGID_ANY{"PET_{0}_ANY"};
inline constexpr Pattern ITEM_ANY_DOGID{"ITEM_ANY_{0}"};
// For DOG001 this is ITEM_ANY_DOG001_BEST, a separate ID, although it begins with the whole of
// ITEM_ANY_DOG001.
inline constexpr Pattern ITEM_ANY_DOGID_BEST{"ITEM_ANY_{0}_BEST"};
inline constexpr Pattern ITEM_ITEMID_ANY{"ITEM_{0}_ANY"};
inline constexpr Pattern ITEM_ITEMID_DOGID{"ITEM_{0}_{1}"};
inline constexpr Pattern ITEM_CHAINID_ANY{"ITEM_CHAIN_{0}_ANY"};
// The chain goes in first and the dog second; swapped values would still give a well-formed ID,
// only one for another deed.
inline constexpr Pattern ITEM_CHAINID_DOGID{"ITEM_CHAIN_{0}_{1}"};
inline constexpr Pattern SPECIAL_ID_ANY{"SPECIAL_{0}_ANY"};
inline constexpr Pattern SPECIAL_ID_ID{"SPECIAL_{0}_{1}"};
inline constexpr Pattern CHANGE_ACCESSORY_ID{"CHANGE_ACCESSORY_{0}"};
inline constexpr Pattern SHOP_BUY_ID{"BUY_{0}"};
// The constant's own name and the brackets belong to the text: "DOG001" gives DOG_TAP_ID(DOG001).
// Others, such as the accessory button below, join the value with an underscore, so the form has
// to be looked up for each.
inline constexpr Pattern DOG_TAP_ID{"DOG_TAP_ID({0})"};
inline constexpr Pattern BUTTON_TAP_DOG_STORY_ID{"BUTTON_TAP_DOG_STORY_ID({0})"};
inline constexpr Pattern BUTTON_TAP_DOG_ACCESSORY_ID{"BUTTON_TAP_DOG_ACCESSORY_{0}"};
inline constexpr Pattern ZONESPOT_TAP_ID{"ZoneSpotTap({0})"};
inline constexpr Pattern DOG_SKIN_GET{"DOG_SKIN_GET_{0}"};
inline constexpr Pattern WOOFBOOK_DETAIL_TAB_ID{"WOOFBOOK_DETAIL_TAB_{0}"};
inline constexpr Pattern WOOFBOOK_STORY_TAB_ID{"WoofBookStoryTab({0})"};
inline constexpr Pattern FURNITURE_TAP_ID{"FurnitureTap({0})"};
inline constexpr Pattern KITCHEN_SELECT_FLAVOUR_ID{"KITCHEN_SELECT_FLAVOUR_{0}"};
inline constexpr Pattern KITCHEN_SELECT_COLOR_ID{"KITCHEN_SELECT_COLOR_{0}"};
inline constexpr Pattern KITCHEN_BAKE_START_TREATID{"KITCHEN_BAKE_START_{0}"};
inline constexpr Pattern KITCHEN_BAKE_COMPLETE_TREATID{"KITCHEN_BAKE_COMPLETE_{0}"};
inline constexpr Pattern WORKSHOP_CRAFT_START_ID{"WORKSHOP_CRAFT_START_{0}"};
inline constexpr Pattern WORKSHOP_CRAFT_COMPLETE_ID{"WORKSHOP_CRAFT_COMPLETE_{0}"};
inline constexpr Pattern PLACE_FURNITURE_ID{"PLACE_FURNITURE_{0}"};
// The text speaks of DOG_SUMMARY and extends the constant BUTTON_TAP_DOG_SUMMARY, not
// BUTTON_TAP_WOOFBOOK.
inline constexpr Pattern BUTTON_TAP_WOOFBOOK_SUBMENU{"BUTTON_TAP_DOG_SUMMARY_{0}"};
inline constexpr Pattern QUEST_COMPLETED_ID{"QUEST_COMPLETED_{0}"};
inline constexpr Pattern COLLECT_LOYALTY_ID{"COLLECT_LOYALTY_{0}"};
inline constexpr Pattern PROFILE_STORY_POST_ID{"PROFILE_STORY_POST({0})"};
inline constexpr Pattern OPEN_EMAIL{"OPEN_EMAIL({0})"};
inline constexpr Pattern ADD_EMAIL_ENTRY{"ADD_EMAIL_ENTRY({0})"};
inline constexpr Pattern LIVESTREAM_SUMMARY_NEXT_INDEX{"LIVESTREAM_SUMMARY_NEXT_{0}"};
inline constexpr Pattern TAP_AND_HOLD_ID{"TAP_AND_HOLD_{0}"};

// The enumerator's name goes in unchanged, so renaming a button also changes the ID that is
// reported for it.
inline std::string BUTTON_TAP_ID(ButtonIDs button) { return "BUTTON_TAP_" + NameOf(button); }
inline std::string KITCHEN_BAKE_START_RARITY(Rarities rarity) {
  // The name is put in capitals to match the rest of the ID: a rarity called Rare would give
  // KITCHEN_BAKE_START_RARITY_RARE.
  return "KITCHEN_BAKE_START_RARITY_" + ToUpper(NameOf(rarity));
}

}  // namespace InteractionIDs
