/*
 * Puts a price on a button. The overloads for an amount and for a pack make a text of it and end
 * in the first one, which sets the images and the label.
 */
#include "shop/view/packs/multi_currency_button.h"

#include "content/texts/shown_number.h"
#include "shop/model/pack_price_localiser.h"

void MultiCurrencyButton::SetCurrency(CurrencyType type, std::string_view text) {
  // A type that is missing from the map turns the mapped images off, and the price is still
  // written.
  for (const CurrencyToImage& currency : _currencyImageMap) currency.Image->SetActive(currency.Type == type);
  _costText->SetText(text);
}

void MultiCurrencyButton::SetCurrency(CurrencyType type, float amount) { SetCurrency(type, ShownNumber(amount)); }

void MultiCurrencyButton::SetCurrency(const ShopPackDefinition& definition) {
  SetCurrency(definition.PriceType, GetContainer().Get<PackPriceLocaliser>().GetLocalisedPrice(definition));
}
