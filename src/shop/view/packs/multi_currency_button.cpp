#include "shop/view/packs/multi_currency_button.h"

#include <cmath>

#include "content/texts/i_localisation_manager.h"
#include "engine/core/text.h"

void MultiCurrencyButton::SetCurrency(CurrencyType type, std::string_view text) {
  for (const CurrencyToImage& currency : _currencyImageMap) currency.Image->SetActive(currency.Type == type);
  _costText->SetText(text);
}

void MultiCurrencyButton::SetCurrency(CurrencyType type, float amount) {
  SetCurrency(type, ToText(std::nearbyint(amount * 100.0) / 100));
}

void MultiCurrencyButton::SetCurrency(const ShopPackDefinition& definition) {
  const bool isFree = definition.PriceType == CurrencyType::Free || definition.PriceType == CurrencyType::Ad;
  SetCurrency(definition.PriceType,
              isFree ? GetContainer().Get<ILocalisationManager>().GetString("FREE") : ToText(definition.NonIAPCost));
}
