#pragma once
#include <fstream>

#include "engine/outside/phone/i_analytics_service.h"

// Stands in where there is no such component: writes the events of this run into "analytics.log" in the
// data folder, a line each.
class LocalAnalyticsService : public IAnalyticsService {
 public:
  Status Answer = Status::Available;

  void Start(Callback<Status> done) override;
  void LogEvent(const std::string& name, const Parameters& parameters) override;
  void SetUserId(const std::string& id) override;
  void SetUserProperty(const std::string& name, const std::string& value) override;

  static std::string Path();

 private:
  std::ofstream _file;
};
