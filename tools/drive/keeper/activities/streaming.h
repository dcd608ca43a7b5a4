#pragma once
#include "tools/drive/keeper/visit.h"

struct LiveStreamDataInstance;

// Goes on air: with the big stream once a visit when the power is enough, or else with a small one once a day. What
// the slots take is reserved, so that it is baked and not eaten; toys and tins it buys.
class Streaming : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  struct Bag {
    std::vector<std::string> Treats, Toys;  // one for each slot
    Visit::Counts All;
  };
  bool IsReadyForBoss() const;
  static std::optional<Bag> Pack(const LiveStreamDataInstance& stream);
  bool Provide(const Bag& bag);
  bool FillSlots(const std::string& row, const std::vector<std::string>& items);
};
