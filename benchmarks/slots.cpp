#include "benchmarks/bench.h"
#include "engine/core/log/log.h"
#include "engine/draw/late_page.h"
#include "engine/scene/layout/layout.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"
#include "tools/drive/slot_gallery.h"
#include "ui/slots/item_slot.h"

namespace {

std::vector<RewardBundleItem> MixedRewards(Script& script, std::size_t count) {
  using enum RewardTypes;
  std::vector<std::vector<RewardBundleItem>> kinds;
  for (const RewardTypes type :
       {Item, Furniture, Item, Recipe, DogSkin, Item, Bundle, SC, HC, MaterialGacha, RandomPool, Dog})
    kinds.push_back(AllRewardsOf(script, type));
  std::vector<RewardBundleItem> rewards;
  for (std::size_t i = 0; i < count; ++i)
    rewards.push_back(kinds[i % kinds.size()][i % kinds[i % kinds.size()].size()]);
  return rewards;
}

double ShowSlots(Script& script, std::size_t count) {
  const std::vector<RewardBundleItem> rewards = MixedRewards(script, count);
  Object& grid = OpenSlotGallery();
  std::vector<Handle<ItemSlot>> slots;
  while (slots.size() < count) slots.push_back(grid.GetContainer().Get<ItemSlot::Factory>()(grid));
  const auto show = [&] {
    std::size_t loaded = 0;
    for (std::size_t i = 0; i < count; ++i) slots[i]->SetItemInformation(rewards[i], [&loaded] { ++loaded; });
    while (loaded < count) script.RunFrame();
    script.RunFrame();
    Layout::Update();
  };
  show();  // opens the bundles
  return MillisecondsOf(show);
}

}  // namespace

// 200 slots of mixed kinds in a scrolling grid over the sanctuary, from the first show call until one frame after
// the last callback, which brings the icons. The sanctuary's own frames and the end of the 200 pictures that the
// slots had before count too. Nothing is drawn; the limit is a frame.
MEASURE(slots) {
  const LogRecorder quiet;
  Program game({.Seed = 1, .IsScripted = true});
  LatePage::AreUsed = false;
  Script script(game);
  script.Do("enter");
  return {.ours = ShowSlots(script, 200), .limit = 16};
}
