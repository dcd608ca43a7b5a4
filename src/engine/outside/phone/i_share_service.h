#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"

// The phone's share sheet, which hands a text or a picture to another app.
class IShareService {
 public:
  struct Request {
    std::string Text, File = {};  // each may be empty; the file has to be there
    std::string TargetApp = {};   // without one the player chooses
  };
  enum class Result : int32_t { Unknown, Shared, NotShared };
  struct Reply {
    Result What = Result::Unknown;
    std::string App;  // that was chosen
  };

  virtual ~IShareService() = default;
  virtual bool IsInstalled(const std::string& app) const = 0;  // by its package name
  virtual void Share(const Request& request, Callback<Reply> done) = 0;
};
