/*
 * Measures what the kitchen costs the main thread, first for its opening and then for a bake. Both
 * measurements load the same saved game with Prepare and open the screen with Open. The opening is
 * repeated in separate processes, because a game that has shown the screen once can't open it for
 * the first time again.
 */
#include <algorithm>
#include <array>

#include "app/state/game_server_data.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "content/bundles/asset_bundle_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/view/interfaces/i_kitchen_view.h"
#include "engine/core/log/errors.h"
#include "engine/scene/layout/layout.h"
#include "engine/scene/objects/scene.h"
#include "ui/hud/input_controller.h"

namespace {

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

// With all twelve chains unlocked and bought, and the largest oven.
void Prepare(PlayedGame& game) {
  game.Do("load tests/data/games/kitchen.json");
  game.Do("seconds 2");
  auto& oven = Get<KitchenRecipeManager>();
  // The second loop needs no body: the call itself does the upgrade, and its result ends the loop.
  for (const Recipe* recipe : oven.Recipes()) oven.PurchaseAllRecipeTiers(*recipe);
  while (oven.UpgradeQueueSize()) continue;
}

double Open(PlayedGame& game) {
  // The tap competes with the frames for the maximum and isn't added to them: 5 ms for the tap and
  // 9 ms for the slowest frame give 9.
  double longest = MillisecondsOnce([] { Get<InputController>().TriggerButton(ButtonIDs::KITCHEN); });
  longest += game.RunFrame();
  for (int frame = 0; frame < 60; ++frame) longest = std::max(longest, game.RunFrame());
  if (!Scenes::Find("KitchenUI")) throw InvalidOperationError("The kitchen hasn't opened");
  return longest;
}

}  // namespace

// The longest frame while the kitchen opens for the first time, with its files and letters; the pictures are there.
MEASURE(kitchen) {
  const auto longestFrame = [] {
    PlayedGame game;
    Prepare(game);
    // Holds the loaded pictures until Open has returned.
    std::vector<std::vector<Asset<Sprite>>> pictures;
    const std::array bundles{"", "dogitems", "icons"};
    for (const auto* bundle : bundles)
      Get<AssetBundleManager>().GetAllAssetsFromBundleAsync<Sprite>(bundle, [&](auto all) { pictures.push_back(all); });
    while (pictures.size() < bundles.size()) game.Do("frames 1");
    return Open(game);
  };
  return {.ours = LeastOfProcesses(5, longestFrame), .limit = 16};
}

// One bake with a flavour and a colour, up to the finished layout: the middle one of eight.
MEASURE(kitchen_bake) {
  PlayedGame game;
  Prepare(game);
  Open(game);
  for (const auto* itemID : {"FLAV_HONEY", "COLOR_RED"}) Get<GameServerData>().Inventory.AddItem(itemID, 8);
  game.Do("tap RECIPE_BISCUITS_T2/Dish");
  Get<GameServerData>().Inventory.AddItem("INGREDIENT_APPLE", 16);
  IKitchenView& view = *Scenes::FindObject("KitchenUI")->Get<IKitchenView>();
  view.OnFlavourRequested("FLAV_HONEY");
  view.OnColorRequested("COLOR_RED");
  std::vector<double> bakes;
  for (int place = 0; place < 8; ++place) {
    game.Do("seconds 0.5");
    // The layout is updated inside the timing, so the work that a bake leaves to it counts as
    // well.
    bakes.push_back(MillisecondsOnce([&] {
      view.OnBakeRecipeRequested();
      Layout::Update();
    }));
  }
  if (Get<KitchenRecipeManager>().GetQueueRecipeItems().size() != 8) throw InvalidOperationError("Nothing was baked");
  std::ranges::sort(bakes);
  // Index 4 of the eight sorted times is the fifth, the upper of the two middle ones.
  return {.ours = bakes[bakes.size() / 2], .limit = 4};
}
