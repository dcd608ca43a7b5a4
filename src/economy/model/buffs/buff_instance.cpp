#include "economy/model/buffs/buff_instance.h"

#include "economy/model/buffs/buff_config.h"
#include "engine/core/log/log.h"
#include "engine/core/run/container.h"

void BuffInstance::StartBuff(const BuffConfig& config, Container& scene) {
  Buff = &config;
  _scene = &scene;
  _hasAdded = config.StartBuff(scene);
  Log::Plain("Buff Started: " + BuffID);
}

// The services of another scene have never had its amounts.
void BuffInstance::StopBuff() {
  if (const Handle<Container> scene = std::exchange(_scene, nullptr)) Buff->StopBuff(*scene, _hasAdded);
}
