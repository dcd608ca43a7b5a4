#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "livestream/model/levels/live_stream_character.h"

// What a viewer would like to see.
struct LiveStreamRequest {
  static constexpr int32_t AnyDog = -1;

  LiveStreamActionType ActionType = LiveStreamActionType::Any;
  int32_t TargetDog = AnyDog;             // an index of the stream's relevant dogs
  PropertyDictionary ExpectedProperties;  // the item needs all of them
  int32_t Duration = 0;                   // seconds of its card's bar; it doesn't expire
  float DelayToNext = 0;
  int32_t Complexity = 1;  // 1 or 2 for dog and action, and one for each expected property
  LiveStreamCharacterRef Character;
};

struct LiveStreamRequestSet {
  std::vector<std::shared_ptr<const LiveStreamRequest>> Requests;  // in the order in which they come
};
