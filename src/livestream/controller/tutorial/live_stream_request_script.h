#pragma once
#include <map>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "livestream/model/play/live_stream_request_instance.h"

class GuidanceController;
class IGuidanceTargetManager;
class LiveStreamExecutor;
class LiveStreamManager;

// What teaches inside a real stream: puts requests of its own before the generated ones, and acts when they become
// active and when they end. Made with the scene, before the stream starts. Each action runs once, not in a second take.
class LiveStreamRequestScript : public Tracked {
 protected:
  explicit LiveStreamRequestScript(Container& container);

  // With the viewer, the bar and the delay of the stream's first request.
  LiveStreamRequest LikeFirstRequest() const;
  void AddRequestStep(int32_t index, LiveStreamRequest request, Callback<> onStart, Callback<> onComplete);

  LiveStreamManager& _liveStreamManager;
  LiveStreamExecutor& _executor;
  GuidanceController& _guidanceController;
  IGuidanceTargetManager& _pointer;

 private:
  using Actions = std::map<const LiveStreamRequest*, Callback<>>;
  static void Run(Actions& actions, const LiveStreamRequestInstance& request);

  Actions _requestStartToActionMap, _requestToActionMap;
};
