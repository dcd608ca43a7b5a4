#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/scene/objects/component.h"
#include "events/core/lt_event_schedule_data.h"
#include "services/model/notifications/notification_data.h"

// What the manager can ask of any limited-time event: a component on a root of the event's own scene. It is given its
// row, then its saved data or a fresh start, and is activated. Events derive from LTEvent.
class LTEventBase : public Component {
 public:
  Event<std::string> OnLTEventComplete;  // once, with its unique id; from then on it isn't saved and doesn't wake again

  virtual const std::string& UniqueID() const = 0;
  virtual const std::string& ConfigID() const = 0;
  virtual const std::string& BundleID() const = 0;

  // Both loads throw when their text can't be read.
  virtual void LoadConfigData(const LTEventScheduleData& scheduleData, Callback<> onComplete) = 0;
  virtual void LoadFromServerData(std::string_view data, Callback<> onComplete) = 0;
  virtual void InitialiseFresh(Callback<> onComplete) = 0;
  virtual std::string SerializeServerData() const = 0;

  void Activate(Callback<> onComplete) {
    _isEventActive = true;
    OnActivate(std::move(onComplete));
  }
  bool IsEventActive() const { return _isEventActive; }
  bool FollowsClock() const { return _isEventActive && !_isComplete; }
  void FlagFatalError() { _isEventActive = false; }
  virtual void ForceEnd(Callback<> onComplete) = 0;  // for developers: takes down what it shows

  virtual bool DoShowEventBoardAlert() const = 0;
  virtual std::vector<NotificationData> GetNextNotification() { return {}; }

 protected:
  virtual void OnActivate(Callback<> onComplete) = 0;
  void Complete() {
    _isComplete = true;
    OnLTEventComplete(UniqueID());
  }

 private:
  bool _isEventActive = false, _isComplete = false;
};

// An event that is one of these is ticked by the manager while it runs.
struct ITickableEvent {
  virtual ~ITickableEvent() = default;
  virtual void Tick() = 0;
};
