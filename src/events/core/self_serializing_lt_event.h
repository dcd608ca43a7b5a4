#pragma once
#include <concepts>

#include "engine/core/data/json.h"
#include "events/core/lt_event_base.h"
#include "events/core/lt_event_saved_state.h"

// An event with a tuning and a save record, which come and go as JSON. Where its scene's container has such records
// it takes those, and shares them with its controllers and views: they are only ever filled in place.
template <class TTuning, std::derived_from<LTEventSavedState> UServer>
class SelfSerializingLTEvent : public LTEventBase {
 public:
  const std::string& UniqueID() const override { return _uniqueLTEventID; }
  const std::string& ConfigID() const override { return _configID; }
  const std::string& BundleID() const override { return _bundleID; }

  void Initialise(Container& container) override {
    if (const auto shared = container.Find<TTuning>()) _tuningData = &*shared;
    if (const auto shared = container.Find<UServer>()) _serverData = &*shared;
  }

  void LoadConfigData(const LTEventScheduleData& scheduleData, Callback<> onComplete) override {
    _uniqueLTEventID = scheduleData.ID;
    _configID = scheduleData.LTEventConfigID;
    _bundleID = scheduleData.LTEventBundleID;
    _preStartTime = scheduleData.PreStartTime;
    _startTime = scheduleData.StartTime;
    _endTime = scheduleData.EndTime;
    if (!scheduleData.LTEventTuningData.empty()) ReadJson(scheduleData.LTEventTuningData, *_tuningData);
    onComplete();
  }
  void LoadFromServerData(std::string_view data, Callback<> onComplete) override {
    if (!data.empty()) ReadJson(data, *_serverData);
    onComplete();
  }
  void InitialiseFresh(Callback<> onComplete) override { onComplete(); }
  std::string SerializeServerData() const override { return WriteJson(*_serverData); }

 private:
  std::string _uniqueLTEventID, _configID, _bundleID;
  TTuning _ownTuningData;
  UServer _ownServerData;

 protected:
  TTuning* _tuningData = &_ownTuningData;
  UServer* _serverData = &_ownServerData;
  DateTime _preStartTime, _startTime, _endTime;
};
