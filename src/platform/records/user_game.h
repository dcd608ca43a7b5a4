#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/data/described.h"

// What other players may see of a game.
struct GamePublicData {
  std::optional<std::string> PlayerName;
  int64_t level = 0;  // of the sanctuary
  int32_t GameBuild = 0;

  DESCRIBE(PlayerName, level, GameBuild)
};

// The platform's record of a player's game, beside the saved game itself.
struct UserGame {
  uint32_t created_on = 0;
  uint32_t id = 0;  // 0: none is assigned
  bool maintenance = false;
  GamePublicData Public;
  bool reset = false;
  std::optional<std::string> sponsor_parent_id;
  uint32_t updated_on = 0;
  bool gdpr_acceptance = false;
  uint32_t save_seq = 0;  // rises with the saves; of two copies of a game the higher one is newer
  bool allow_data_sharing = false;

  DESCRIBE_AS("created_on", created_on, "id", id, "maintenance", maintenance, "public", Public, "reset", reset,
              "sponsor_parent_id", sponsor_parent_id, "updated_on", updated_on, "gdpr_acceptance", gdpr_acceptance,
              "save_seq", save_seq, "allow_data_sharing", allow_data_sharing)
};
