#pragma once
#include "ui/theme/ui_configured_item_base.h"

enum class UICurrencyType : int32_t { SoftCurrency, HardCurrency, Package, SanctuaryEXP };
enum class UILabelType : int32_t {
  Affection,
  Loyalty,
  Timer,
  Speedup,
  FoodType,
  ToyType,
  FurnitureType,
  IngredientType,
  MaterialType
};

// The picture beside an amount.
class UIConfiguredCurrencyIcon : public UIConfiguredItemBase {
 public:
  UICurrencyType CurrencyType{};

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  DESCRIBE_MORE(UIConfiguredItemBase, CurrencyType)
};

// The picture beside a time, a measure or a kind of item.
// Nothing in the game uses it yet.
class UIConfiguredLabelIcon : public UIConfiguredItemBase {
 public:
  UILabelType LabelType{};

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  DESCRIBE_MORE(UIConfiguredItemBase, LabelType)
};
