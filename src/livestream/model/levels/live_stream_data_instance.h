#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "economy/model/inventory_item.h"
#include "livestream/model/levels/live_stream_level_config.h"
#include "livestream/model/levels/live_stream_request.h"
#include "livestream/model/levels/live_stream_reward_pool.h"

// Who takes part in a stream.
struct LiveStreamGeneratedLevel {
  std::vector<std::string> SelectedDogs;  // the forced ones first
  std::vector<LiveStreamCharacterRef> SelectedCharacters;
};

// What the player brings: a stack for each slot, with the quantity that they owned.
struct LiveStreamPlayerSelected {
  std::vector<std::string> SelectedDogs;
  std::vector<InventoryItem> SelectedFood, SelectedToys;

  std::vector<InventoryItem> GetSelectedItems() const;  // treats, then toys, each once
};

// One stream that can be played. Its config and pool are copies, so a tutorial may change them.
struct LiveStreamDataInstance {
  LiveStreamLevelConfig Config;
  std::optional<LiveStreamGeneratedLevel> GennedLevel;
  std::optional<LiveStreamRequestSet> RequestSet;
  LiveStreamRewardPool RewardPool;
  std::optional<LiveStreamPlayerSelected> Selected;  // once the launch is confirmed
  int32_t Seed = 0;
  int32_t Level = 0;  // of the sanctuary
  bool IsBoss = false;
  int32_t ThreadIndex = 0, ConfigIndex = 0;

  // What a request's TargetDog counts in. Throws before the player has selected.
  const std::vector<std::string>& GetRelevantDogs() const;
  std::string ToString() const;

  mutable std::optional<std::vector<std::string>> RelevantDogsCache;
};

using LiveStreamRef = std::shared_ptr<LiveStreamDataInstance>;
