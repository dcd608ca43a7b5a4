#pragma once
#include <map>
#include <string>
#include <string_view>

// Tells what players do (analytics_event.h has the names that are shared):
//
//   _analytics.LogAnalytic("VideoWatched", {{"Tag", tag}});
class IAnalytics {
 public:
  virtual ~IAnalytics() = default;
  virtual void SetItsTheFirstLoad() = 0;  // this run begins a new game
  virtual void LogAnalytic(std::string_view eventName, const std::map<std::string, std::string>& data = {}) = 0;
};
