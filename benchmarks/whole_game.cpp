#include <sys/resource.h>

#include <algorithm>
#include <array>
#include <cstdio>
#include <limits>
#include <vector>

#include "app/time/tick_manager.h"
#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/log/errors.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"

// The game at its highest level, with every dog and a full house.
namespace {

// Every kind of window: what leads to it, and at last the line that opens it.
struct Opening {
  std::vector<std::string> Lines;
  std::vector<std::string> Events = {};
  bool IsAwaited = false;  // by the last line, as it may lie in the scene's own file
};

constexpr char Level29[] = R"(load {"SanctuaryData": {"Level": {"_d": 29}}})";  // the last one with a boss

const Opening Openings[] = {
    // the HUD's
    {{"hud WOOF_BOOK"}},
    {{"hud PROFILE"}},
    {{"hud COMPUTER"}},
    {{"hud SHOP"}},
    {{"hud KITCHEN"}},
    {{"hud WORKSHOP"}},
    {{"hud TOYDESK"}},
    {{"hud FURN_INVENTORY"}},
    {{"hud FOOD_INVENTORY"}},
    {{"hud TOY_INVENTORY"}},
    {{"hud SETTINGS"}},
    {{"hud LIVESTREAM"}},
    {{"hud MILESTONECHECKLIST"}},
    {{"hud ABOUT"}},
    {{"hud SNAPSHOT"}},
    {{"hud NOTICEBOARD"}},
    {{"hud SHELF"}},
    // over another window
    {{"hud WOOF_BOOK", "seconds 1", "tap DOG001/Buttons/DetailButton"}},
    {{"hud PROFILE", "seconds 1", "tap ProfilePic"}},
    {{"hud COMPUTER", "seconds 1", "tap Tabs/ToDo"}},
    {{"hud SHOP", "seconds 1", "tap DogItemsTab"}},
    {{"hud SHOP", "seconds 1", "tap CurrencyTab"}},
    {{"hud KITCHEN", "seconds 1", "tap RecipesButton"}},
    {{"hud SETTINGS", "seconds 1", "tap LanguageMenu"}},
    // over the room
    {{"visit DOG001", "greet DOG001"}},
    {{"load tests/data/games/shop.json", "seconds 12", "look DigEntrance 768", "seconds 1", "tap DigEntrance/Display",
      "until LuckyDigUI"}},
    {{"info Item FOOD_CAN"}},
    {{"info SC SC"}},
    {{"info RandomPool POOL_SHED/1"}},
    {{"info MaterialGacha SILVER_CHEST"}},
    {{"info Furniture Sofa_Used3x2"}},
    {{"info Recipe RECIPE_SOFA_USED3X2"}},
    {{"info Bundle CHAPTER_DOG001_4"}},
    {{"info unlock Shop FOOD_CAN"}},
    {{"coupon"}},
    {{"confirm SC 10 SHOP SHOP"}},
    {{"speedup FOOD_CAN 600"}},
    {{"missing RECIPE_SPECIAL_LAMPARC2X1"}},
    {{"command showcertificate"}},
    {{"offerbox SILVER_CHEST 40"}},
    {{"guidance page WINDOW_KITCHEN"}},
    {{"guidance guide AVATAR_TOBIN_BAKE_FLAVOR"}},
    // rewards
    {{"open PARCEL SC:SC:120 Item:FOOD_CAN:3 Furniture:Sofa_Used3x2:1"}},
    {{"open LEVELUP SC:SC:120 HC:HC:5"}},
    // the events'
    // Tobin tells of the last one first, and whoever comes next waits until the player has closed a window.
    {{"event BakeOff", "until GuidanceAvatarUI", "nod", "hud SETTINGS", "seconds 1", "key Escape",
      "until BakeOffStartPopup"},
     {"BakeOff"}},
    {{"event BakeOff", "until GuidanceAvatarUI", "nod", "hud SETTINGS", "seconds 1", "key Escape",
      "until BakeOffStartPopup", "seconds 1", "tap BakeOffStartPopup/Stage/Panel/Buttons/AcceptButton", "seconds 1",
      "tap BakeOffButton"},
     {"BakeOff"}},
    {{"event JigsawA", "until JigsawStartPopup"}, {"Jigsaw"}},
    {{"event JigsawA", "until JigsawStartPopup", "seconds 1", "tap BeginButton", "seconds 1", "tap NoticeBoardButton"},
     {"Jigsaw"}},
    {{"event Fundraiser", "seconds 1", "tap NoticeBoardButton"}, {"Fundraiser"}},
    {{"event CommunityGoals", "seconds 1", "tap NoticeBoardButton"}, {"CommunityGoals"}},
    {{"event LoginBonus", "until GuidanceAvatarUI", "nod", "until LoginBonusUI"}, {"LoginBonus"}},
    {{"event ZurudeBonus", "seconds 1", "hud SHOP", "seconds 2", "tap SpecialTab", "seconds 1", "tap Bonus/Button"},
     {"ZurudeBonus"}},
    // the stories' and the studio's
    {{"stories real", "story BagelC1P1", "listen"}, {}, true},
    {{"stories real", "story BagelC1P1", "listen", "tap DialogueBG", "listen", "tap DialogueBG", "listen",
      "tap DialogueBG", "listen"},
     {},
     true},
    {{Level29, "hud LIVESTREAM", "seconds 1", "tap BossCard/Go"}},
    {{Level29, "stream boss", "onair"}, {}, true},
    {{Level29, "stream boss", "onair", "until LiveStreamSummaryView 120"}, {}, true},
    {{Level29, "stream boss", "onair", "until LiveStreamSummaryView 120", "seconds 1", "tap NextButton"}, {}, true},
};

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

void Load(PlayedGame& game) {
  for (const char* line : {"load assets/saves/highest_level.json", "load tests/data/games/furnished.json", "hud",
                           "seconds 2", "hud EXIT", "seconds 1"})
    game.Do(line);
}

// The longest frame from the last line until a second after it.
double Open(PlayedGame& game, const Opening& opening) {
  const std::vector<std::string>& lines = opening.Lines;
  const std::size_t before = Scenes::All().size();
  for (std::size_t i = 0; i + 1 < lines.size(); ++i) game.Do(lines[i]);
  const double longest = std::max(game.LongestFrameOf(lines.back()), game.LongestFrameOf("seconds 1"));
  if (!opening.IsAwaited && Scenes::All().size() <= before) {
    std::string open;
    for (const Scene* scene : Scenes::All()) open += scene->Name() + " ";
    throw InvalidOperationError(opening.Lines.back() + " hasn't opened a window over" + open);
  }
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
  return {.ours = frames[frames.size() / 2], .limit = 0.5};
}

// The longest frame at the first opening of the slowest of all windows, each in a game of its own. The slowest so far
// gets another chance, as the machine may have been at fault.
MEASURE(windows) {
  constexpr double Limit = 16;
  const int Chances = IsTakenOnce ? 1 : 3;
  struct Result {
    double Milliseconds = std::numeric_limits<double>::infinity();
    int Runs = 0;
  };
  std::array<Result, std::size(Openings)> results;
  for (;;) {
    const auto slowest = std::ranges::max_element(results, {}, &Result::Milliseconds);
    if (slowest->Runs == Chances) return {.ours = slowest->Milliseconds, .limit = Limit};
    const Opening& opening = Openings[slowest - results.begin()];
    const double longest = LeastOfProcesses(1, [&] {
      PlayedGame game({}, opening.Events);
      Load(game);
      return Open(game, opening);
    });
    slowest->Milliseconds = std::min(slowest->Milliseconds, longest);
    if (++slowest->Runs == Chances && slowest->Milliseconds > Limit)
      std::fprintf(stderr, "%s: %.1f ms\n", opening.Lines.back().c_str(), slowest->Milliseconds);
  }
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
          .limit = 50};
}

// The process's peak over every window, a story and a stream, all drawn. It holds the server too, and without a
// graphics card all textures.
MEASURE(memory) {
  PlayedGame game;
  Load(game);
  for (const Opening& opening : Openings) {
    if (opening.Lines.size() > 1 || !opening.Lines[0].starts_with("hud")) continue;
    const std::size_t before = Scenes::All().size();
    Open(game, opening);
    Display::Draw();
    game.Do("hud EXIT");
    game.Do("seconds 1");
    if (Scenes::All().size() == before) continue;
    game.Do("key Escape");  // which would ask whether to leave if nothing were open
    game.Do("seconds 1");
  }
  for (const char* line : {"stories real", "story MackC5P3", "listen", "tell", "stream 0", "onair"}) {
    game.Do(line);
    Display::Draw();
  }
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return {.ours = static_cast<double>(usage.ru_maxrss) / 1024, .limit = 500, .unit = "MB"};
}
