#pragma once
#include "livestream/controller/tutorial/live_stream_request_script.h"

class GameServerData;

// Teaches once that a request can be tapped away, with one that the player can hardly meet.
class LiveStreamSkipTutorialController : public LiveStreamRequestScript {
 public:
  static constexpr const char* TutorialID = "TUTORIAL_LS_SKIP";  // the stream itself teaches it
  static constexpr int32_t TRIGGER_LEVEL = 8;                    // in this level's boss stream

  explicit LiveStreamSkipTutorialController(Container& container);

 private:
  bool IsDue() const;
  void InitialSetup();
  void Explain();
  void Complete(int32_t activeRequests, int32_t showWaiting);

  GameServerData& _gameServerData;
};
