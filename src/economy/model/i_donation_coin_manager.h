#pragma once
#include <cstdint>

// What donations bring in. Looked for with Find: without it they bring nothing.
struct IDonationCoinManager {
  virtual ~IDonationCoinManager() = default;
  virtual int32_t GetCoinsForDonationTimeS(int32_t seconds) const = 0;  // while the game is open, without buffs
};
