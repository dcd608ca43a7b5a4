#pragma once
#include "ui/theme/internal_icons.h"
#include "ui/theme/themed_settings.h"

// The pictures that stand for the currencies and the parts of the game, from settings/icons.json. It stands in the
// app's container.
class IconLocator {
 public:
  IconLocator() = default;
  explicit IconLocator(Container& container) { ReadThemedSettings(container, "icons", *this); }

  SpriteRef GetSprite(InternalIcons id) const;  // none for Unknown

 private:
  ThemePicture HCSprite, SCSprite, SanctuarySprite, DecorateSprite, CoreRecepiesSprite, MessagesSprite, ShopSprite,
      ProfileSprite, FriendsSprite, DonationsSprite, SettingsSprite;
  DESCRIBE(HCSprite, SCSprite, SanctuarySprite, DecorateSprite, CoreRecepiesSprite, MessagesSprite, ShopSprite,
           ProfileSprite, FriendsSprite, DonationsSprite, SettingsSprite)
};
