#pragma once
#include "engine/core/run/container.h"
#include "engine/core/run/task.h"

class PlatformServer;

// Keeps the platform client's state up to date by asking the server for a sign of life every few seconds,
// from the start of the load sequence to the end of the run.
class ConnectivityChecker : public Tracked {
 public:
  explicit ConnectivityChecker(Container& container);

  float CheckFrequency = 5;  // seconds; counts from the next start on

  void StartConnectionCheckingLoop();  // asks at once, too
  bool IsOnline() const;

 private:
  Task CheckRepeatedly(float frequency);

  PlatformServer& _platformServer;
  TaskRun _loop;
};
