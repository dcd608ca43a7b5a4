/*
 * Stores queued rows beside shared rewards and picks the factory call that fits each.
 */
#include "economy/view/big_rewards/reward_card_panel.h"

void RewardCardPanel::QueueItem(const IDisplayableData& item, int32_t ownedQuant, int32_t gainedQuant) {
  // Counts has gained before owned, the reverse of the arguments: owned 4 and gained 2 become {2,
  // 4}.
  _items.emplace_back(QueuedItem{&item, {gainedQuant, ownedQuant}});
}

RewardCardView& RewardCardPanel::CreateCard(std::size_t index, Object& parent) const {
  const auto* queued = std::get_if<QueuedItem>(&_items.at(index));
  if (!queued) return _cardFactory->Create(*std::get<0>(_items[index]), parent);
  return _cardFactory->Create(*queued->Item, queued->Counts.Gained == 0 ? std::nullopt : std::optional(queued->Counts),
                              parent);
}
