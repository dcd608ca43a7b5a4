#include "shop/view/packs/multi_currency_button.h"

#include <cmath>

#include "engine/core/data/text.h"
#include "shop/model/pack_price_localiser.h"
#include "utility/values/number_marks.h"

void MultiCurrencyButton::SetCurrency(CurrencyType type, std::string_view text) {
  for (const CurrencyToImage& currency : _currencyImageMap) currency.Image->SetActive(currency.Type == type);
  _costText->SetText(text);
}

void MultiCurrencyButton::SetCurrency(CurrencyType type, float amount) {
  SetCurrency(type, NumberMarks::ForPlayer(ToText(std::nearbyint(amount * 100.0) / 100)));
}

void MultiCurrencyButton::SetCurrency(const ShopPackDefinition& definition) {
  SetCurrency(definition.PriceType, GetContainer().Get<PackPriceLocaliser>().GetLocalisedPrice(definition));
}
