/*
 * Draws the kind of network for one run from the seed, so that the same seed repeats it: 0 has no
 * network, 1 is undisturbed, and 2 stops the server once, for up to four minutes.
 */
#include "tools/drive/keeper/outages.h"

#include "app/roof/program.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/core/values/random.h"
#include "engine/outside/device.h"

Outages::Outages(Program& game, int32_t seed) : _game(game) {
  constexpr double MostSeconds = 4 * 60;
  Random random(seed);
  const int32_t kind = random.Next(3);
  if (kind == 0) Device::Current().Network = NetworkReachability::NotReachable;
  if (kind != 1) return;
  _begin = Clock::RealTime() + MostSeconds * random.NextDouble();
  _end = _begin + MostSeconds * random.NextDouble();
  Frame::Add(Step::Input, *this, [this] { HandleFrame(); });
}

void Outages::HandleFrame() {
  const bool isThere = Clock::RealTime() < _begin || Clock::RealTime() >= _end;
  // Only a change reaches the game, not each frame.
  if (isThere != std::exchange(_isServerThere, isThere)) _game.SetBackendRunning(isThere);
}
