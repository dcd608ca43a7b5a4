/*
 * Reads a small table of constants and works out the price in gems of finishing a wait at once,
 * checking how both round and limit their numbers.
 */
#include "content/tables/constants_manager.h"

#include <gtest/gtest.h>

#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"

namespace {

TEST(ConstantsManager, ReadsItsTable) {
  const LogRecorder log;
  DatabaseManager database;
  // IDs match in any case, fractions are cut for whole-number fields (12.9 gives 12), and 99 is
  // held to the limit of 10.
  database.GameConstants.ReadText(R"({"DataValid":true,"_items":[
      {"ID":"dlc_ver","Value":12.9},{"ID":"RewardSpeed","Value":2.7},{"ID":"DONATIONDAILYPARCELDURATION","Value":99},
      {"ID":"OPTIMISATIONVALUE3","Value":4.5},{"ID":"NOSUCHTHING","Value":1}]})");
  ConstantsManager constants(database);
  bool isComplete = false;
  constants.ImportConstantsAsync([&] { isComplete = true; });
  EXPECT_TRUE(isComplete);
  EXPECT_EQ(constants.DLCVersion, 12);
  EXPECT_EQ(constants.UI.RewardSpeed, 2);
  EXPECT_EQ(constants.Donations.DailyParcelDuration, 10);
  EXPECT_EQ(constants.Donations.OptimisationValues, (std::array<float, 4>{0, 0, 0, 4.5f}));
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Unknown GameConstant item NOSUCHTHING = 1"));
}

TEST(ConstantsManager, AHurryCostsWholeGemsAndNothingForTheFirst) {
  GameConstants constants;
  constants.SpeedupHCPerSecond = 0.5f;
  // At 0.5 a second, 3.98 seconds come to 1.99 and are free, while 5 come to 2.5 and cost 2.
  for (const auto& [seconds, cost] : {std::pair(2.0, 0), {3.98, 0}, {5.0, 2}, {-60.0, 0}, {1e12, INT32_MAX}})
    EXPECT_EQ(constants.CalculateInstantCost(seconds), cost) << seconds;
  const DateTime now(2026, 1, 1, 12, 0, 0);
  EXPECT_EQ(constants.CalculateInstantCost(now, now), 1);
  // The pair of times adds one: 10 * 0.5 + 1 = 6.
  EXPECT_EQ(constants.CalculateInstantCost(now + TimeSpan::FromSeconds(10), now), 6);
  constants.SpeedupHCPerSecond = 0.01f;  // a little less than a hundredth
  EXPECT_EQ(constants.CalculateInstantCost(300), 3);
}

}  // namespace
