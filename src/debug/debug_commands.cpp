/*
 * Registers text commands that change or read the running game. The constructor registers them all
 * through AddCommand, which wraps a plain handler into the form with a completion callback that
 * CommandManager takes. Handlers get the split line, with the command's name at index 0, so
 * arguments start at 1. Word, Whole and Decimal read these and throw on bad input, and the
 * handlers leave that to whoever runs the command.
 */
#include "debug/debug_commands.h"

#include <cmath>

#include "app/commands/command_manager.h"
#include "app/commands/command_words.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "debug/controller/reset/debug_save_loader.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "services/controller/cat/video_ad_offer_controller.h"
#include "ui/i_popup_controller.h"
#include "utility/work/perf_timer.h"

using namespace CommandWords;

DebugCommands::DebugCommands(Container& container)
    : _container(container),
      _commandManager(container.Get<CommandManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()) {
  SetupCommands();
}

void DebugCommands::AddCommand(const std::string& name, std::function<void(const Words&)> handler,
                               std::string_view help) {
  // Handlers finish their work before they return, so completion is reported right after. If a
  // handler throws, onComplete isn't called and the exception goes on to the caller.
  const auto run = [handler = std::move(handler)](const Words& words, const Callback<>& onComplete) {
    handler(words);
    onComplete();
  };
  _commandManager.AddCommand(*this, name, run, help);
}

void DebugCommands::SetupCommands() {
  const auto setLevel = [this](const Words& words) {
    // Read before either field is written, so a bad number leaves both level and XP as they were.
    const int32_t level = Whole(words, 1);
    // Points earned in the old level don't carry over into the new one.
    _gameServerData.SanctuaryData.LevelXP = 0;
    _gameServerData.SanctuaryData.Level = level;
  };
  const auto tellUnlocked = [this](const Words& words) {
    const bool isUnlocked = _container.Get<DogItemManager>().IsItemShopUnlocked(Word(words, 1));
    // words[1] needs no check of its own here: Word has already thrown if it is missing.
    Log::Plain(Format("Is {0} unlocked: {1}", {words[1], isUnlocked ? "True" : "False"}));
  };
  const auto saveCurrent = [this](const Words& words) {
    // Find and not Get, because the loader is bound only where developer features are on.
    if (const auto loader = _container.Find<DebugSaveLoader>()) loader->SaveCurrent(Word(words, 1));
  };
  const auto benchPathFinder = [](const Words&) {
    {
      const PerfTimer timer("pathfinder test");
    }
    Log::Plain(Format("pathLength: {0}", {0}));
  };
  const auto callTheCat = [this](const Words&) {
    Log::Plain("Video cat requested!");
    _container.Get<VideoAdOfferController>().ForceVideo();
  };

  AddCommand("setlevel", setLevel, "Usage: setlevel <level>");
  AddTimeCommands();
  AddCommand("diunlock", tellUnlocked, "Checks if a dog item is unlocked\n Usage: diunlock <Item ID>");
  AddGiftCommands();
  AddRewardCommands();
  AddCommand("savecurrent", saveCurrent,
             "Saves the current savedata to the debug save files. Only works in editor\nUsage: savecurrent <name>");
  AddDonationCommands();
  AddCommand("benchpathfinder", benchPathFinder, "Benchmarks the pathfinder.\n Usage: benchpathfinder [old|new]");
  AddCommand("forcevideo", callTheCat, "Demands that the video ad cat arrives even if it shouldn't");
  AddCommand(
      "resetdigs", [this](const Words&) { _container.Get<LuckyDigController>().ForceResetEverything(); },
      "Resets the lucky digging minigame and sets a new seed");
  AddCommand(
      "showcertificate", [this](const Words&) { _container.Get<IPopupController>().ShowCerificate(); },
      "Shows the sanctuary cetificate");
}

void DebugCommands::AddTimeCommands() {
  const auto skipSeconds = [this](const Words& words) {
    // Fractions are taken too: skipdays 0.5 below moves the clock by 43200 seconds, as skiptime
    // 43200 does.
    _timeManager.CheatTime(TimeSpan::FromSeconds(Decimal(words, 1)));
  };
  const auto skipDays = [this](const Words& words) { _timeManager.CheatTime(TimeSpan::FromDays(Decimal(words, 1))); };
  // Skips back by all that has been skipped so far: after 90 seconds of skipping it skips -90,
  // which leaves 0.
  const auto reset = [this](const Words&) { _timeManager.CheatTime(-_timeManager.GetCheatedTime()); };

  AddCommand("skiptime", skipSeconds, "Skips time by seconds.\nUsage: skiptime <seconds>");
  AddCommand("skipdays", skipDays, "Skips time by days.\nUsage: skipdays <days>");
  AddCommand("resettime", reset, "Resets skipped time to 0");
}

void DebugCommands::AddGiftCommands() {
  // The handlers capture these references and outlive this method. That is sound because they
  // refer to the members of GameServerData and not to the local names, so those members must stay
  // where they are for as long as the commands exist.
  GameCurrencies& currencies = _gameServerData.Currencies;
  InventoryData& inventory = _gameServerData.Inventory;
  // Both arguments are read before AddItem is entered, so a missing or bad quantity adds nothing.
  const auto giveItem = [&inventory](const Words& words) { inventory.AddItem(Word(words, 1), Whole(words, 2)); };
  const auto giveSC = [&currencies](const Words& words) { currencies.IncrementSC(Whole(words, 1)); };
  const auto giveHC = [&currencies](const Words& words) { currencies.IncrementHC(Whole(words, 1)); };
  const auto setCap = [&currencies](const Words& words) { currencies.SetSoftCurrencyCap(Whole(words, 1)); };

  AddCommand("giveitem", giveItem,
             "Used for giving food/toys/ingredients. Does not work for furniture, coins, etc.\nUsage: giveitem "
             "<itemID> <quantity>");
  AddCommand("givesc", giveSC, "Gives soft currency");
  AddCommand("givehc", giveHC, "Gives hard currency");
  AddCommand("setsccap", setCap, "Sets the Soft Currency cap");
}

void DebugCommands::AddRewardCommands() {
  const auto givePack = [this](const Words& words) {
    _container.Get<IRewardManager>().GiveReward(Word(words, 1), RewardDisplayParams{RewardDisplayTypes::PARCEL});
  };
  const auto giveJson = [this](const Words& words) {
    InventoryItem item;
    // The line was split into words, so the JSON is put together again from all words after the
    // command, with one space between them. If words 1 and 2 are {"ID": and 5}, the text read is
    // {"ID": 5}. An exception in reading comes before AddItem, so the inventory stays as it was.
    ReadJson(Join(Words(words.begin() + 1, words.end()), " "), item);
    _gameServerData.Inventory.AddItem(item);
  };
  const auto giveReward = [this](const Words& words) {
    // The type is the second argument and the ID the first: in "givereward EVENT_POINT
    // EventRelated 100", words[2] is EventRelated and words[1] is EVENT_POINT. Reading word 2
    // first also proves that words[1] exists for the call below.
    const auto type = ParseEnum<RewardTypes>(Word(words, 2), EnumReading::Exact, true);
    // An unknown type is logged and gives nothing; unlike a missing word, it doesn't throw, so the
    // command still completes.
    if (!type) return Log::Error("Error parsing RewardType " + words[2] + " while deserializing RewardItemBundle");
    _container.Get<IRewardManager>().GiveReward(*type, words[1], Whole(words, 3));
  };

  AddCommand("givepack", givePack,
             "Gives a reward bundle as configged in the database\nUsage: givepack <reward bundle id>");
  AddCommand(
      "givejson", giveJson,
      "Gives a json item generated from the item generator tool.\n Usage: givejson <json string with no spaces>");
  AddCommand("givereward", giveReward,
             "Can be used to give any reward in the game. Uses the reward bundle item format from the database.\n"
             "E.G., giveReward EVENT_POINT EventRelated 100\nE.G., giveReward Bed_Mack4x2 Furniture 1\n"
             "E.G., giveReward SC SC 9001\n Usage giveReward <id> <type> <quantity>");
}

void DebugCommands::AddDonationCommands() {
  // Captured by reference like the currencies above, so this too must stay in place inside
  // GameServerData.
  DonationData& donations = _gameServerData.DonationData;
  const auto read = [&donations](const Words&) {
    Log::Plain(Format("Accumed donations: {0}", {donations.AccumulatedCoins}));
  };
  const auto clear = [this, &donations](const Words&) {
    // Read once, so both times below are exactly equal.
    const DateTime now = _timeManager.GetTime();
    donations.AccumulatedCoins = 0;
    donations.LastCollectTime = now;
    donations.LastAccumTime = now;
  };
  const auto setBack = [this, &donations](const Words& words) {
    // Counted from now and not from the previous collection, so repeating the command doesn't add
    // up: minusclaim 3600 at 12:00 gives 11:00 each time. LastAccumTime and the coins are left
    // alone.
    donations.LastCollectTime = SerializableDateTime(_timeManager.GetTime().AddSeconds(-Decimal(words, 1)));
  };
  const auto checkNumbers = [](const Words& words) {
    // Reads one to three numbers only for the exception that a bad one throws. With no argument
    // size is 1 and the bound becomes 2, so the missing word 1 is still read and throws. Two
    // arguments give a bound of 3 and read words 1 and 2; from the fourth argument on, words are
    // ignored.
    for (std::size_t i = 1; i < std::clamp<std::size_t>(words.size(), 2, 4); ++i) Decimal(words, i);
  };

  AddCommand("readaccum", read, "Checks how many coins are accumulated in the coin donation bank.");
  AddCommand("clearaccum", clear, "Clears the accumulated donation coins.");
  AddCommand("minusclaim", setBack,
             "Sets the last collection for donations back by a number of seconds.\n Usage: minusclaim <seconds>");
  AddCommand("donationtest", checkNumbers, "Usage: donationtest <time> [buff time] [buff amount]");
}
