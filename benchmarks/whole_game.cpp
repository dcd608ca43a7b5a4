#include <sys/resource.h>

#include <algorithm>
#include <cstdio>

#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "content/rows/items/shop_pack_definition.h"
#include "economy/controller/coupon/coupon_window_controller.h"
#include "economy/model/inventory_item.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/info/info_popup_request_bus.h"

// The game at its highest level, with every dog and a full house.
namespace {

using enum ButtonIDs;
constexpr ButtonIDs Windows[] = {WOOF_BOOK, PROFILE,        COMPUTER,       SHOP,     KITCHEN,    WORKSHOP,
                                 TOYDESK,   FURN_INVENTORY, FOOD_INVENTORY, SETTINGS, LIVESTREAM, MILESTONECHECKLIST,
                                 ABOUT,     SNAPSHOT,       NOTICEBOARD,    SHELF};

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

void Load(PlayedGame& game) {
  for (const char* line : {"load assets/saves/highest_level.json", "load tests/data/games/furnished.json", "hud",
                           "seconds 2", "hud EXIT", "seconds 1"})
    game.Do(line);
}

struct Opening {
  std::string window;
  std::function<void()> ask;
};

Opening OfHud(ButtonIDs window) {
  return {NameOf(window), [window] { Get<InputController>().TriggerButton(window); }};
}

Opening OfInfo(RewardTypes kind, const std::string& id) {
  return {"information on " + id, [=] { Get<InfoPopupRequestBus>().ShowInfoPopup(id, kind); }};
}

// The HUD's windows, and one of each kind that opens over the room or another window.
std::vector<Opening> AllOpenings() {
  std::vector<Opening> openings;
  std::ranges::transform(Windows, std::back_inserter(openings), &OfHud);
  const Opening popups[] = {
      OfInfo(RewardTypes::Item, "FOOD_CAN"),
      OfInfo(RewardTypes::SC, "SC"),
      OfInfo(RewardTypes::RandomPool, "POOL_SHED/1"),
      OfInfo(RewardTypes::Furniture, "Sofa_Used3x2"),
      {"coupons", [] { Get<CouponWindowController>().OpenWindow(); }},
      {"a price", [] { Get<IPopupController>().ShowConfirmAsk("SHOP", "SHOP", CurrencyType::SC, 10, {}, {}, {}); }},
      {"hurrying",
       [] {
         const DateTime end = Get<TimeManager>().GetTime().AddSeconds(600);
         Get<IPopupController>().ShowSpeedupConfirm(InventoryItem("FOOD_CAN", 1), end, {}, {});
       }},
  };
  std::ranges::copy(popups, std::back_inserter(openings));
  return openings;
}

// The longest frame of a second.
double Open(PlayedGame& game, const Opening& opening) {
  const std::size_t before = Scenes::All().size();
  double longest = MillisecondsOnce(opening.ask);
  longest += game.RunFrame();
  for (int frame = 0; frame < 60; ++frame) longest = std::max(longest, game.RunFrame());
  if (Scenes::All().size() <= before) throw InvalidOperationError(opening.window + " hasn't opened");
  return longest;
}

}  // namespace

// A frame up to its draw list: the middle one of ten seconds.
MEASURE(logic) {
  PlayedGame game;
  Load(game);
  std::vector<double> frames(600);
  std::ranges::generate(frames, [&] { return game.RunFrame(); });
  std::ranges::sort(frames);
  return {.ours = frames[frames.size() / 2], .reference = 0.5};
}

// The longest frame at the first opening of the slowest of all windows, each in a game of its own.
MEASURE(windows) {
  constexpr double Limit = 16;
  double slowest = 0;
  for (const Opening& opening : AllOpenings()) {
    const double longest = LeastOfProcesses(2, [&] {
      PlayedGame game;
      Load(game);
      return Open(game, opening);
    });
    if (longest > Limit) std::fprintf(stderr, "%s: %.1f ms\n", opening.window.c_str(), longest);
    slowest = std::max(slowest, longest);
  }
  return {.ours = slowest, .reference = Limit};
}

// The frames in which the game catches up with thirty days.
MEASURE(away) {
  return {.ours = LeastOfProcesses(3,
                                   [] {
                                     PlayedGame game;
                                     Load(game);
                                     game.Do("focus off");
                                     game.Do("frames 5");
                                     DateTime::SetUtcNow(DateTime::UtcNow().AddDays(30));
                                     bool hasReplayed = false;
                                     Get<TickManager>().OnTimeChunkTick.Add(
                                         Get<TickManager>(), [&](DateTime, DateTime) { hasReplayed = true; });
                                     const double returning = MillisecondsOnce([&] { game.Do("focus on"); }) +
                                                              game.RunFrame() + game.RunFrame();
                                     if (!hasReplayed) throw InvalidOperationError("No time was replayed");
                                     return returning;
                                   }),
          .reference = 50};
}

// The process's peak over every window, a story and a stream, all drawn. It holds the server too, and without a
// graphics card all textures.
MEASURE(memory) {
  PlayedGame game;
  Load(game);
  for (const ButtonIDs window : Windows) {
    Open(game, OfHud(window));
    Display::Draw();
    game.Do("hud EXIT");
    game.Do("key Escape");
    game.Do("seconds 1");
  }
  for (const char* line : {"stories real", "story MackC5P3", "listen", "tell", "stream 0", "onair"}) {
    game.Do(line);
    Display::Draw();
  }
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return {.ours = static_cast<double>(usage.ru_maxrss) / 1024, .reference = 500, .unit = "MB"};
}
