#pragma once
#include <cstdint>

// The kinds of reward. Tables name them, saved games and mails hold their numbers.
enum class RewardTypes : int32_t {
  Unknown,
  HC,  // hard currency
  SC,  // soft currency: coins
  Item,
  Loyalty,              // friendship of the dog that the ID names
  UnlockFunctionality,  // a HUD button
  UnlockRecipe,
  UnlockAnimation,  // "dog|animation"
  Dog,              // without an ID: a random one that can move in
  Furniture,
  DonationPackage,
  DogSkin,       // "dog|skin"
  ToDo,          // shown only
  Notification,  // shown only
  EventRelated,  // points of the event under way
  MaterialGacha,
  Recipe,       // a recipe, presented as such
  DonationSCM,  // coins worth this many minutes of donations
  RandomPool,
  InventoryItem,  // a stack with properties
  Buff,
  Bundle = 512,
};
