#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/data/described.h"
#include "livestream/model/levels/live_stream_character.h"

// One kind of request. A stream's kinds take turns.
struct RequestStream {
  float MinTimeBetweenRequests = 0, MaxTimeBetweenRequests = 0;  // seconds until the next one may start
  int32_t MinComplexity = 0, MaxComplexity = 0;  // how many properties it expects; the upper end is never drawn
  std::vector<std::string> validProperties;      // of its viewer's favourites
  int32_t RequestTime = 0;                       // seconds in which its card's bar fills
  DESCRIBE(MinTimeBetweenRequests, MaxTimeBetweenRequests, MinComplexity, MaxComplexity, validProperties, RequestTime)
};

// The rules of one stream.
struct LiveStreamLevelConfig {
  std::vector<LiveStreamActionType> Actions{LiveStreamActionType::Pat, LiveStreamActionType::Feed,
                                            LiveStreamActionType::Toy};
  float AnyActionChance = 0.5f, AnyDogChance = 0.5f;
  int32_t ToySlots = 1, ItemsRequiredPerToySlot = 1;
  int32_t FoodSlots = 1, ItemsRequiredPerFoodSlot = 1;
  std::vector<LiveStreamCharacterRef> Characters;  // by their names in the file
  int32_t CharactersToSelect = 0;
  std::vector<std::string> ForcedDogs;
  int32_t TotalDogs = 0;         // no rule reads it
  int32_t RandomGennedDogs = 0;  // drawn from the player's other dogs
  int32_t ActiveRequests = 3;    // that can be answered at once
  int32_t TotalRequests = 100;   // of each thread
  std::vector<RequestStream> RequestThreads;
  bool SkipEnabled = true;
  float TotalTime = 0;                  // seconds
  float AutoCompletePower = 0;          // with which the stream wins itself
  float LeastShare = 0;                 // of that power; with less, good play doesn't win either
  bool FailAll = false;                 // an action ends every active request, met or not
  int32_t ShowWaiting = 1;              // requests that are shown before their turn
  std::vector<int32_t> Goals{0, 0, 0};  // ascending; the first is the pass mark

  int32_t GoalScore() const { return Goals.at(0); }
  int32_t MaxScore() const { return Goals.at(Goals.size() - 1); }
  bool ShowToySlots() const { return ToySlots > 0; }
  bool ShowFoodSlots() const { return FoodSlots > 0; }

  // For authors.
  void CalculateGoalScoreFromAutoComplete();
  void ClearBonuses() { Goals.resize(1); }

  DESCRIBE(Actions, AnyActionChance, AnyDogChance, ToySlots, ItemsRequiredPerToySlot, FoodSlots,
           ItemsRequiredPerFoodSlot, CharactersToSelect, ForcedDogs, TotalDogs, RandomGennedDogs, ActiveRequests,
           TotalRequests, RequestThreads, SkipEnabled, TotalTime, AutoCompletePower, LeastShare, FailAll, ShowWaiting,
           Goals)
};
