#pragma once
#include "dogs/controller/behaviours/dog_anticipation_behaviour_base.h"

class DogItemCalculator;
class LiveStreamExecutor;

// On air a dog takes whatever it is given, however full it is. It counts for the stream alone: the item stays in the
// tray, and earns no loyalty.
class DogAnticipationBehaviour_LS : public DogAnticipationBehaviourBase {
 public:
  explicit DogAnticipationBehaviour_LS(Container& container);

  void Cleanup() override;

 protected:
  bool WouldAccept(const DogItem&) const override { return true; }
  void HandleOnFeedPressed(const InventoryItem& item, const DogItem& dogItem) override;
  void HandleOnToyPressed(const InventoryItem& item, const DogItem& dogItem) override;

 private:
  bool Take(const InventoryItem& item);

  LiveStreamExecutor& _executor;
  const DogItemCalculator& _dogItemCalculator;
  bool _showsToy = false;
};
