/*
 * Holds a recipe as a table row: its prices, what goes in, what comes out and its place in a
 * series. Displays read it through IDisplayableData, with text keys built from the outcome and not
 * from the recipe's ID. Only the text of the rarity is a column, so Rarity stays None until
 * AfterLoad has run.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/i_displayable_data.h"
#include "content/tables/database_record.h"

struct RecipeIngredient {
  std::string DogItemID;
  int32_t ItemCount = 0;
  DESCRIBE(DogItemID, ItemCount)
};

// A recipe of the kitchen or of the workshop.
struct Recipe : DatabaseRecord, IDisplayableData {
  static constexpr std::string_view SlotBundle = "dogitems", SlotPrefabID = "RecipeSlot";

  std::string Icon;
  std::string PreviousRecipe, FollowingRecipe;  // in its series
  int32_t SeriesIndex = 0;
  int32_t Price = 0, CraftPrice = 0;  // coins: once for the recipe, and for each craft
  float Timer = 0;                    // seconds
  std::vector<RecipeIngredient> Ingredients;
  int32_t SequenceNum = 0;
  std::string Chain, ItemType;
  std::string Outcome;
  int32_t OutcomeCount = 0;
  std::string RecipeType;  // "Kitchen" or "Workshop"
  bool HideLocked = false;
  int32_t Priority = 0;
  Rarities Rarity = Rarities::None;

  std::string GetID() const override { return ID; }
  // An Outcome of "bone" gives the key "bone_NAME", so recipes with the same outcome share their
  // name.
  std::string GetNameID() const override { return Outcome + "_NAME"; }
  std::string GetDescriptionID() const { return Outcome + "_DESC"; }
  std::string GetIconName() const override { return Icon; }
  // The match is exact: a RecipeType other than "Kitchen", even an empty one, takes its icon from
  // "furnitureicons".
  std::string GetIconBundle() const override { return RecipeType == "Kitchen" ? "dogitems" : "furnitureicons"; }
  RewardTypes RewardType() const override { return RewardTypes::UnlockRecipe; }
  Rarities GetRarity() const override { return Rarity; }

  void AfterLoad();

 private:
  std::string _rarityString;
  DESCRIBE_MORE(DatabaseRecord, Icon, PreviousRecipe, FollowingRecipe, SeriesIndex, Price, CraftPrice, Timer,
                Ingredients, SequenceNum, Chain, ItemType, Outcome, OutcomeCount, RecipeType, HideLocked, Priority,
                _rarityString)
};
