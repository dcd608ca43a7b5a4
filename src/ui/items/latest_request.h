#pragma once
#include <optional>

#include "engine/core/run/lifetime.h"

// For a view that is filled again while answers to its last fill are still on their way: what is bound to a
// request ends when the next one begins.
//
//   _bundles->GetAssetFromBundleAsync<Sprite>(bundle, name, {_fill.Begin(), [this](auto icon) { Show(icon); }});
class LatestRequest {
 public:
  const Tracked& Begin() { return _request.emplace(); }
  const Tracked& Current() const { return *_request; }

 private:
  struct Request : Tracked {};
  std::optional<Request> _request = Request();
};
