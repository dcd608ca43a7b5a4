/*
 * Start opens the log, and the other calls each append a line and flush it, so what is logged
 * before Start is lost.
 */
#include "engine/outside/phone/local/local_analytics_service.h"

#include <filesystem>

#include "engine/core/data/json.h"
#include "engine/core/run/main_thread.h"
#include "engine/outside/files.h"

std::string LocalAnalyticsService::Path() { return Files::DataFolder() + "/analytics.log"; }

void LocalAnalyticsService::Start(Callback<Status> done) {
  std::error_code error;
  // Opening doesn't create folders. If this fails, the file stays closed and later lines go
  // nowhere.
  std::filesystem::create_directories(Files::DataFolder(), error);
  // This empties the log of the run before.
  _file.open(Path());
  MainThread::Post([done, answer = Answer] { done(answer); });
}

void LocalAnalyticsService::LogEvent(const std::string& name, const Parameters& parameters) {
  _file << name << ' ' << WriteJson(parameters) << std::endl;
}

void LocalAnalyticsService::SetUserId(const std::string& id) { _file << "user " << id << std::endl; }

void LocalAnalyticsService::SetUserProperty(const std::string& name, const std::string& value) {
  _file << "property " << name << '=' << value << std::endl;
}
