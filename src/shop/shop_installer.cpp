#include "shop/shop_installer.h"

#include "engine/scene/files/component_types.h"
#include "shop/view/packs/multi_currency_button.h"
#include "shop/view/popups/popup_item_view.h"

void AddShopComponents() { ComponentTypes::Add<MultiCurrencyButton, PopupItemView>(); }
