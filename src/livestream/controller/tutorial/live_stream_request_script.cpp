/*
 * Adds scripted requests to the current set and runs one action when such a request starts and
 * another when it ends. The constructor listens to the executor; AddRequestStep files both actions
 * under the request's address, and Run looks them up by the same address. Requests without an
 * action pass unnoticed.
 */
#include "livestream/controller/tutorial/live_stream_request_script.h"

#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_target_manager.h"

LiveStreamRequestScript::LiveStreamRequestScript(Container& container)
    : _liveStreamManager(container.Get<LiveStreamManager>()),
      _executor(container.Get<LiveStreamExecutor>()),
      _guidanceController(container.Get<GuidanceController>()),
      _pointer(container.Get<IGuidanceTargetManager>()) {
  _executor.OnRequestActivated.Add(
      *this, [this](const LiveStreamRequestRef& request) { Run(_requestStartToActionMap, *request); });
  _executor.OnRequestEnded.Add(
      *this, [this](const LiveStreamRequestRef& request, const LiveStreamRef&) { Run(_requestToActionMap, *request); });
}

LiveStreamRequest LiveStreamRequestScript::LikeFirstRequest() const {
  // at(0) throws if the set is empty.
  const LiveStreamRequest& first = *_liveStreamManager.CurrentRequestSet().Requests.at(0);
  return {.Duration = first.Duration, .DelayToNext = first.DelayToNext, .Character = first.Character};
}

void LiveStreamRequestScript::AddRequestStep(int32_t index, LiveStreamRequest request, Callback<> onStart,
                                             Callback<> onComplete) {
  auto& requests = _liveStreamManager.CurrentRequestSet().Requests;
  // index runs from 0 to the size of the list: in a list of two, 1 puts the step between them and
  // 2 at the end.
  const auto added = requests.insert(requests.begin() + index, std::make_shared<LiveStreamRequest>(std::move(request)));
  _requestStartToActionMap[added->get()] = std::move(onStart);
  _requestToActionMap[added->get()] = std::move(onComplete);
}

void LiveStreamRequestScript::Run(Actions& actions, const LiveStreamRequestInstance& request) {
  // extract takes the action out of the map before it is called, so it runs once and may itself
  // add steps.
  if (const auto action = actions.extract(request.Request.get())) action.mapped()();
}
