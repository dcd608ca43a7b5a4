/*
 * Reads counters, labels and visibility from the live scene instead of the model, so a test can
 * hold what is shown against what the purse contains.
 */
#pragma once
#include "economy/model/i_reward_manager.h"
#include "engine/scene/drawing/label.h"
#include "tests/game/world/indoor_fixture.h"

// The living room, and what a player reads there of counters, rewards and dialogs.
class ShownRewardsTest : public IndoorTest {
 protected:
  using Texts = std::vector<std::string>;

  static IRewardManager& Rewards() { return Get<IRewardManager>(); }
  static GameCurrencies& Purse() { return Saved().Currencies; }

  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  // Of all labels that are shown in it; none when it isn't there.
  static Texts TextsIn(const Handle<Object>& object) {
    Texts texts;
    if (!object) return texts;
    object->ForEachInChildren<Label>([&](const Label& label) {
      if (label.Owner().IsActive() && !label.Text().empty()) texts.push_back(label.Text());
    });
    return texts;
  }
  static Texts TextsIn(const std::string& path) { return TextsIn(Scenes::FindObject(path)); }

  std::string Coins() { return Play("text " + Panel + "SCBlock/ScoreText"); }
  std::string Gems() { return Play("text " + Panel + "HCBlock/ScoreText"); }
  void TapDialogAway() { Play("tap PopupCanvas/MainContent/PopupWindow/CloseButton", "seconds 0.8"); }

  template <class Condition>
  double SecondsUntil(Condition holds, double longest = 20) {
    // The condition is asked before each frame, so one that already holds gives 0 without running
    // any. A result of longest or more means the time ran out.
    double seconds = 0;
    for (; seconds < longest && !holds(); seconds += Player->Step()) Player->RunFrame();
    return seconds;
  }

  // Panel ends in a slash because Coins and Gems append to it; SmallRewards is a whole path.
  const std::string Panel = "CurrencyUI/SafeAreaFitter/CurrencyPanel/", SmallRewards = "RewardSmallCanvas";
};
