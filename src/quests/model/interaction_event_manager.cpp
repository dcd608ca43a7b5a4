/*
 * Passes each reported deed on to whoever listens to OnEventObserved, after logging it if verbose
 * logging is on.
 */
#include "quests/model/interaction_event_manager.h"

#include "app/settings/application_settings.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/tell.h"
#include "services/model/achievements/achievement_manager.h"

InteractionEventManager::InteractionEventManager(Container& container)
    : _applicationSettings(container.Get<ApplicationSettings>()) {
  // Members are initialised before this body runs, so the event is ready when the achievement
  // manager receives the object.
  container.Get<AchievementManager>().UpdateInteractionEventManager(*this);
}

void InteractionEventManager::ObserveInteraction(std::string_view eventID, int32_t eventCount) {
  if (_applicationSettings.VerboseDebugLogging())
    Log::Plain(Format("<color=pink>Registering quest event:{0} x {1}</color>", {eventID, eventCount}));
  // Listeners get a view of the caller's text, often a temporary, so one that keeps the ID must
  // copy it.
  Tell(OnEventObserved, eventID, eventCount);
}
