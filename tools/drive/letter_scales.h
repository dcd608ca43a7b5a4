#pragma once
#include <cstdint>

struct RewardBundleItem;
struct TaskInstance;

// What a letter asks for and what it pays, both in the shop's coins, for the keeper and for the letters' test.
//
//   EXPECT_GE(LetterScales::WorthOf(reward), LetterScales::PriceOf(task));
namespace LetterScales {

int32_t WorthOf(const RewardBundleItem& reward);
int32_t PriceOf(const TaskInstance& task);  // as cheaply as it can be done by now; kindness costs nothing

}  // namespace LetterScales
