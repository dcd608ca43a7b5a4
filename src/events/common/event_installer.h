#pragma once
#include "engine/core/run/container.h"
#include "engine/scene/objects/object.h"

// Binds the event that stands beside it in the scene's file, also under what its controllers and views know of it.
//
//   class ControllerInstaller_LoginBonusEvent
//       : public EventInstaller<LoginBonusEvent, IEventScheduleDataAccess, IRemainingTimeProvider> {};
template <class Event, class... Interfaces>
class EventInstaller : public Installer {
 public:
  void Install(Container& scene) override { scene.BindInstance<Event, Interfaces...>(*Owner().template Get<Event>()); }
};
