/*
 * Turns an icon id into its themed picture through a table in enum order.
 */
#include "ui/theme/icon_locator.h"

#include <array>

SpriteRef IconLocator::GetSprite(InternalIcons id) const {
  const std::array pictures{&HCSprite,           &SCSprite,        &SanctuarySprite, &DecorateSprite,
                            &CoreRecepiesSprite, &MessagesSprite,  &ShopSprite,      &ProfileSprite,
                            &FriendsSprite,      &DonationsSprite, &SettingsSprite};
  // Unknown is 0 and HC is 1, so Unknown wraps to a huge index and gets none.
  const auto index = static_cast<std::size_t>(id) - static_cast<std::size_t>(InternalIcons::HC);
  return index < pictures.size() ? pictures[index]->Get() : SpriteRef();
}
