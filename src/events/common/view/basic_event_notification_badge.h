/*
 * Sets the badge at the start and after each change by asking the provider, so the bool that comes
 * with the event isn't used.
 */
#pragma once
#include "engine/scene/files/references.h"
#include "events/common/model/i_provide_event_notification_badge_data.h"

// Shows a badge while its event wants one.
class BasicEventNotificationBadge : public Component {
 public:
  void Initialise(Container& container) override { _modelData = &container.Get<IProvideEventNotificationBadgeData>(); }
  void OnStart() override {
    // Without a badge object it doesn't subscribe, so Refresh needs no check of its own.
    if (!_badgeObject) return;
    _modelData->OnNotificationStatusChanged.Add(*this, [this](bool) { Refresh(); });
    Refresh();
  }

 private:
  void Refresh() { _badgeObject->SetActive(_modelData->DoShowNotification()); }

  Handle<Object> _badgeObject;

  Maybe<IProvideEventNotificationBadgeData> _modelData;
  DESCRIBE(_badgeObject)
};
