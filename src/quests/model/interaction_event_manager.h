#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"

struct ApplicationSettings;

// Where everything that the player does is reported (InteractionIDs), and where quests, tutorials, achievements
// and events listen. Each listener decides what a deed means to it; one it doesn't know is no error.
class InteractionEventManager : public Tracked {
 public:
  explicit InteractionEventManager(Container& container);

  void ObserveInteraction(std::string_view eventID, int32_t eventCount);
  void ObserveQuestEvent(std::string_view eventID) { ObserveInteraction(eventID, 1); }  // for the stories' scripts

  Event<std::string_view, int32_t> OnEventObserved;

 private:
  const ApplicationSettings& _applicationSettings;
};
