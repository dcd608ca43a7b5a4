/*
 * Opens an address on tap, reading it from the settings at that moment, not on creation.
 */
#include "shop/view/banners/material_gacha_info_button.h"

#include "app/settings/application_settings.h"
#include "engine/outside/device.h"

void MaterialGachaInfoButton::OnCreate() {
  _button->OnButtonTap.Add(*this, [this](IButtonView&) {
    Device::Current().OpenAddress(GetContainer().Get<ApplicationSettings>().LootboxInfoURL);
  });
}
