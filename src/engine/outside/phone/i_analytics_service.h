#pragma once
#include <map>
#include <string>

#include "engine/core/run/callback.h"

// Counts what players do, as the phones' own component offers it. Nothing may be sent before it is ready.
class IAnalyticsService {
 public:
  enum class Status : int32_t { Available, Unavailable };
  using Parameters = std::map<std::string, std::string>;

  virtual ~IAnalyticsService() = default;
  virtual void Start(Callback<Status> done) = 0;  // answers in a later frame
  virtual void LogEvent(const std::string& name, const Parameters& parameters) = 0;
  virtual void SetUserId(const std::string& id) = 0;
  virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;

  // The property by which players allow advertisements to be chosen for them: "true" or "false".
  static constexpr std::string_view AllowAdPersonalizationSignals = "ad_personalisation";
};
