#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"

enum class SharePlatform : int32_t { Facebook, Twitter, Instagram, Native };
enum class ShareResult : int32_t {
  Success,
  Cancelled,
  SourceFileError,
  ServerPostError,
  ServerResponseError,
  InvalidProvider,
  LogInError
};

struct LocalImagePost {
  std::string FilePath, FileDisplayName = {}, Message = {}, HashTag = {};
};
using ShareCallback = Callback<ShareResult, std::string>;  // with a message

// Posts a file to one social network.
struct IShareProvider {
  virtual ~IShareProvider() = default;
  virtual bool ShareLocalImage(const LocalImagePost& post, ShareCallback resultCallback) = 0;  // true: it is under way
  virtual bool IsLoggedInForShare() = 0;
};
