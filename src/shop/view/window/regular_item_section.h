/*
 * Declares a section that starts its filling as a task in OnStart and needs no further calls; a
 * type and a currency filter, both part of its description, decide which items it takes.
 */
#pragma once
#include <cstdint>

#include "content/rows/items/dog_item.h"
#include "engine/core/run/task.h"
#include "shop/view/window/shop_section.h"

// The grocery's unlocked items of one type.
class RegularItemSection : public ShopSection {
 public:
  enum class IncludeCurrency : int32_t { All, OnlySC, OnlyHC };

  void OnStart() override { Start(Fill()); }

 private:
  Task Fill();
  void ReserveRoomFor(int32_t count) const;
  bool Lists(const DogItem& item) const;

  DogItemTypes _displayType = DogItemTypes::Ingredient;
  IncludeCurrency _includeCurrency = IncludeCurrency::All;
  DESCRIBE_MORE_AS(ShopSection, "_displayType", _displayType, "includeCurrency", _includeCurrency)
};
