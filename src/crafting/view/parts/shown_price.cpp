/*
 * Writes a price into a label, with a localised word in place of zero.
 */
#include "crafting/view/parts/shown_price.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/object.h"

void ShowPrice(Label& cost, int32_t price, const ILocalisationManager& texts) {
  cost.SetText(price == 0 ? texts.GetString("FREE") : ShownNumber(price));
  // The picture is looked up under the label's parent, so the two must be siblings.
  cost.Owner().Parent()->Find("Currency")->SetActive(price != 0);
}
