#pragma once
#include <string>

#include "engine/core/event.h"

// Videos that pay when they are watched, as a phone's advertising component offers them. It loads them by
// itself; all events come on the main thread.
class IRewardedVideoService {
 public:
  virtual ~IRewardedVideoService() = default;
  virtual void Initialise(const std::string& appKey, const std::string& userId) = 0;
  virtual bool IsRewardedVideoAvailable() const = 0;
  virtual void ShowRewardedVideo(const std::string& placement) = 0;  // for which feature; "" for none
  virtual void SetPaused(bool isPaused) = 0;                         // with the app
  virtual void SetDataSharing(bool isAllowed) = 0;

  Event<> OnInitialised;
  Event<> OnAvailable, OnUnavailable;
  Event<> OnOpened, OnClosed;
  Event<const std::string&> OnRewarded;  // the placement; before or after the video closes
  Event<> OnShowFailed;
};

// Stands in where there is no such component: a video is a short wait, whose end a test may choose.
class LocalRewardedVideoService : public IRewardedVideoService, public Tracked {
 public:
  enum class Ending { Rewarded, ClosedFirst, Skipped, Failed, FailedWithoutClose };
  Ending Next = Ending::Rewarded;
  float Seconds = 3;  // that a video lasts

  void SetAvailable(bool isAvailable);

  void Initialise(const std::string& appKey, const std::string& userId) override;
  bool IsRewardedVideoAvailable() const override { return _isInitialised && _isAvailable; }
  void ShowRewardedVideo(const std::string& placement) override;
  void SetPaused(bool) override {}
  void SetDataSharing(bool) override {}

 private:
  void End(const std::string& placement, Ending ending);
  bool _isInitialised = false, _isAvailable = true;
};
