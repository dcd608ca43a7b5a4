#pragma once
#include <cstdint>
#include <string>

#include "engine/core/data/described.h"

enum class IDType : int32_t {  // flags
  FoodRecipeUnlock = 1,
  FurnitureRecipeUnlock = 2,
  RecipeUnlock = 3,
  RecipePurchase = 4,
  FunctionalityUnlock = 8,
  Unlock = 15,
  DogItem = 16,
  FurnitureDefinition = 32,
  Dog = 64,
  HardCurrency = 128,
  SoftCurrency = 256,
  DogSkin = 512,
  Bundle = 1024
};

// What kind of thing an id names. For data tools: the game has no table of these.
struct IDToType {
  std::string ID;
  ::IDType IDType{};

  void AfterLoad();

 private:
  std::string _idTypeString;
  DESCRIBE_AS("id", ID, "IDType", IDType, "idTypeString", _idTypeString)
};
