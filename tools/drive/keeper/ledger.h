#pragma once
#include <cstdint>
#include <fstream>
#include <map>
#include <string>

#include "engine/core/run/lifetime.h"

// The books of the keeper's game: ledger.txt in the data folder has what the player owned in each moment and what of it
// was saved, and no kill can undo that. A payment for which nothing comes in the same frame, and a start with another
// game than the one that was saved, are exceptions in the log, which stop the keeper.
//
//   std::optional<Program> game(options);
//   const Ledger ledger;
class Ledger : public Tracked {
 public:
  Ledger();

 private:
  using Belongings = std::map<std::string, int32_t>;  // by item, and by what else counts

  static Belongings Count();
  void HandleLoaded();
  void HandleFrame();
  static void CheckPayment(const Belongings& before, const Belongings& now);
  void Write(const Belongings& owned, bool isSaved);

  std::ofstream _book;  // from the loaded game on
  Belongings _owned;
  double _lastEntry = 0;
  bool _isOnAir = false;
};
