/*
 * Names the places that the hand and the blackout can pick out. The hand's names are enumerators,
 * turned into text ids with NameOf and lengthened where several things share one, so renaming an
 * enumerator changes its id. The blackout has texts of its own.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/data/enums.h"

// What the guiding hand shows.
enum class GuidanceType : int32_t { TAP, DRAG, RUB };

// What it can point at.
// clang-format off
enum class GuidanceTargetName : int32_t {
  // The values count up from 0 in this order: HUD_WOOFBOOK_BUTTON is 0, HUD_PROFILE_BUTTON 1. A
  // name put in the middle shifts all that follow, which matters wherever the number is kept; one
  // added at the end shifts none.
  HUD_WOOFBOOK_BUTTON, HUD_PROFILE_BUTTON, HUD_SHOP_BUTTON, HUD_MESSAGES_BUTTON, HUD_FOOD_INV, HUD_TOY_INV,
  HUD_FURNITURE_INV, WOOFBOOK_SELECT_FIRST, DETAIL_SEX, DETAIL_ADOPT_DATE, DETAIL_COAT, DETAIL_BREED, KITCHEN_DOOR,
  RECIPE_UNLOCK, BISCUIT_COOK, BISCUIT_HURRY, HUD_CLOSE_BUTTON, DOG_VIEW_TAP, DOG_VIEW_RUB, SOME_INV_STUB,
  KITCHEN_CLOSE, SHOP_ITEM, MESSAGE, MESSAGE_REPLY_BUTTON, MESSAGE_CLOSE_BUTTON, MESSAGE_REQUESTS_BUTTON,
  MESSAGE_SKIP, AVATAR_BUTTON, DONATION_WORLD, PROFILE_TITLE, PROFILE_FIRST_NAME, PROFILE_LAST_NAME, PROFILE_MOTO,
  PROFILE_IMG, PROFILE_SAVE_NAME, PROFILE_SAVE_MOTO, WORKSHOP_DOOR, WORKSHOP_CRAFT, WORKSHOP_CLOSE, WORKSHOP_HURRY,
  SOME_PROFILE_STORY, WOOFBOOK_WARDROBE, UNPACKABLE_BOX, CLOSE_DOG_INV, FURN_INV_STUB, KITCHEN_FLAVOUR,
  KITCHEN_RECIPE, KITCHEN_INGREDIENT, KITCHEN_BAKE, KITCHEN_SELECT_RECIPE, WORKSHOP_SELECT_RECIPE, WORKSHOP_RECIPE,
  KITCHEN_COLOR, HUD_LIVESTREAM_BUTTON, LIVESTREAM_GRIND_BUTTON, LIVESTREAM_START_STREAM_BUTTON,
  LIVESTREAM_TREATS_BUTTON, LIVESTREAM_TOY_BUTTON, LIVESTREAM_ITEMSELECT_BUTTON, CAROUSEL_LEFT,
  // WindowCrosses is a list of its own, so a new way out of a window has to be added there too, at
  // the right height.
  LIVESTREAM_REQUEST_VIEW, WOOFBOOK_BACK, SHOP_DOG_ITEMS_TAB, WOOFBOOK_GIFT, DOG_CRATE, WINDOW_CLOSE,
  UPPER_WINDOW_CLOSE, WOOFBOOK_JOURNEY
};
// clang-format on

// The ways out of windows, the upper ones first.
inline constexpr GuidanceTargetName WindowCrosses[] = {
    GuidanceTargetName::UPPER_WINDOW_CLOSE, GuidanceTargetName::HUD_CLOSE_BUTTON, GuidanceTargetName::KITCHEN_CLOSE,
    GuidanceTargetName::WORKSHOP_CLOSE, GuidanceTargetName::WINDOW_CLOSE};

// One of several things of a name: GuidanceTargetID(GuidanceTargetName::SHOP_ITEM, "FOOD_CAN") is "SHOP_ITEM_FOOD_CAN".
inline std::string GuidanceTargetID(GuidanceTargetName name, std::string_view which) {
  // The underscore is added even if which is empty, so the result "SHOP_ITEM_" differs from the
  // plain "SHOP_ITEM".
  return NameOf(name).append("_").append(which);
}

// What the blackout can leave in the light.
namespace GuidanceBlackoutTargetName {

// Spelt like the hand's target, but the two managers keep separate sets: setting it for one
// doesn't set it for the other.
inline constexpr std::string_view HUD_CLOSE_BUTTON = "HUD_CLOSE_BUTTON";
// One name for the blackout, where the hand tells DOG_VIEW_TAP from DOG_VIEW_RUB.
inline constexpr std::string_view DOG_VIEW = "DOG_VIEW";
inline constexpr std::string_view LIVESTREAM_ACTIONS = "LIVESTREAM_ACTIONS";
inline constexpr std::string_view LS_REQUEST_WINDOW = "LS_REQUEST_WINDOW";
inline constexpr std::string_view LS_TIMER = "LS_TIMER";
inline constexpr std::string_view LS_FOLLOWERS_DOGS = "LS_FOLLOWERS_DOGS";

}  // namespace GuidanceBlackoutTargetName
