#pragma once
#include <string>
#include <vector>

#include "content/rows/quests/milestone_to_unlocks.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/event.h"
#include "ui/slots/hold_source.h"

// A sign for one kind of unlock: a finger on it opens the popup that lists them.
class InfoPopupSource : public HoldSource {
 public:
  Event<UnlockDisplayTypes, const std::vector<std::string>&> OnShowInfoRequested;

  void SetDisplayIDs(std::vector<std::string> ids) { _displayIDs = std::move(ids); }
  void ShowInfo() override;

 private:
  double Now() const override { return Clock::UnscaledTime(); }

  UnlockDisplayTypes _displayType = UnlockDisplayTypes::None;
  std::vector<std::string> _displayIDs;
  DESCRIBE_MORE(HoldSource, _displayType, _displayIDs)
};
