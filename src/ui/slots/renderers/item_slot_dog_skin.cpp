/*
 * Draws an outfit with its rarity's colours and the icon that SkinIconName picks.
 */
#include "ui/slots/renderers/item_slot_dog_skin.h"

#include "content/rows/dogs/skin_definition.h"
#include "ui/items/skin_icon.h"

void ItemSlotDogSkin::SetItem(const SkinDefinition& dogSkin) {
  _rarityDisplay->UpdateDisplay(dogSkin);
  LoadIcon(dogSkin.GetIconBundle(), SkinIconName(dogSkin, GetContainer()));
}
