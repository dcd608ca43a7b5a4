#pragma once
#include <optional>

#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "events/core/i_event_data_access.h"

class ILocalisationManager;

// The time that its event has left, in its two largest units or as a clock shows it.
class RemainingTimeView : public Component {
 public:
  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  Handle<Label> _text;
  bool _useHrsMinsSec = true;

  Maybe<IRemainingTimeProvider> _remainingTimeProvider;
  Maybe<ILocalisationManager> _localisationManager;
  std::optional<int64_t> _shownSeconds;
  DESCRIBE(_text, _useHrsMinsSec)
};
