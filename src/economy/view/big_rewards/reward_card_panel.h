#pragma once
#include <memory>
#include <variant>
#include <vector>

#include "economy/view/big_rewards/reward_card_view.h"

// What the panels of an opening share: a list of things to make cards of, be they paid rewards or rows of a table.
class RewardCardPanel : public Component {
 public:
  void Initialise(Container& container) override { _cardFactory = &container.Get<RewardCardView::Factory>(); }

 protected:
  using Rewards = std::vector<std::shared_ptr<RewardItemBaseParams>>;

  void SetItems(const Rewards& rewards) { _items.assign(rewards.begin(), rewards.end()); }
  // The row must outlive the panel. Where nothing was gained, the card has no counts.
  void QueueItem(const IDisplayableData& item, int32_t ownedQuant, int32_t gainedQuant);
  void QueueUnlock(const IDisplayableData& item) { QueueItem(item, 0, 0); }

  std::size_t ItemCount() const { return _items.size(); }
  RewardCardView& CreateCard(std::size_t index, Object& parent) const;

 private:
  struct QueuedItem {
    const IDisplayableData* Item;
    RewardCardView::Counts Counts;
  };

  Maybe<RewardCardView::Factory> _cardFactory;
  std::vector<std::variant<std::shared_ptr<RewardItemBaseParams>, QueuedItem>> _items;
};
