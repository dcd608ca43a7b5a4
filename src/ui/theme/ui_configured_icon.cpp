/*
 * Shows the picture for a currency or label type on the element's own image, untinted by the
 * theme. The tables follow the order of the enums, so a new type needs its entry at the same
 * position.
 */
#include "ui/theme/ui_configured_icon.h"

#include <array>

#include "ui/theme/ui_configuration_data.h"

void UIConfiguredCurrencyIcon::OnSkinUI(const UIConfigurationData& theme) {
  const std::array icons{&theme.SCIcon, &theme.HCIcon, &theme.PackagelIcon, &theme.SanctuaryEXPIcon};
  // A value outside the enum makes at() throw std::out_of_range.
  Show(*icons.at(static_cast<std::size_t>(CurrencyType)), ImageKind::Simple);
}

void UIConfiguredLabelIcon::OnSkinUI(const UIConfigurationData& theme) {
  const std::array icons{&theme.AffectionIcon,     &theme.LoyaltyIcon,        &theme.TimerIcon,
                         &theme.SpeedupIcon,       &theme.FoodTypeIcon,       &theme.ToyTypeIcon,
                         &theme.FurnitureTypeIcon, &theme.IngredientTypeIcon, &theme.MaterialTypeIcon};
  Show(*icons.at(static_cast<std::size_t>(LabelType)), ImageKind::Simple);
}
