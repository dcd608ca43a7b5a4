#pragma once
#include <string_view>
#include <vector>

#include "content/rows/items/shop_pack_definition.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"

// A button with a price in any of the game's currencies. The template `multiCurrencyButton` is one.
//
//   _buyButton->SetCurrency(*pack.Definition);
class MultiCurrencyButton : public ButtonView {
 public:
  void SetCurrency(CurrencyType type, std::string_view text);
  void SetCurrency(CurrencyType type, float amount);
  void SetCurrency(const ShopPackDefinition& definition);

 private:
  struct CurrencyToImage {
    CurrencyType Type = CurrencyType::Free;
    Handle<Object> Image;
    DESCRIBE(Type, Image)
  };

  std::vector<CurrencyToImage> _currencyImageMap;
  Handle<Label> _costText;
  DESCRIBE_MORE(ButtonView, _currencyImageMap, _costText)
};
