/*
 * Brings stored games of versions 1 to 14 up to version 15 and checks what is left of them. The
 * fixture logs in, puts small tables in the place of the real ones and answers the dialogs by
 * itself. Upgrade() starts UpgradeDataSchema(), and where that asks for a restart the game is
 * loaded again and the upgrade begins anew, while Answers and Dialogs gather what was reported on
 * the way. Describe() turns the result into a text that a test compares as a whole.
 */
#include "engine/core/data/text.h"
#include "tests/game/state_fixture.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// DOG009 and DOG_OF_AN_EVENT, which appear in the expected texts, aren't listed here: dogs without
// a description must survive the upgrade too.
constexpr std::string_view Descriptions = R"({"DataValid": true, "_items": [
  {"ID": "DOG001", "ChapterRewardBundleIDs": [{"Level": 2}, {"Level": 4}, {"Level": 5}]},
  {"ID": "DOG002"}, {"ID": "DOG005", "ChapterRewardBundleIDs": [{"Level": 2}, {"Level": 3}]}, {"ID": "DOG006"}]})";
constexpr std::string_view Emails = R"({"DataValid": true, "_items": [
  {"ID": "Story_1", "MessageIDs": ["MAIL_STORY_1"]}, {"ID": "Story_2", "IsPlayerMessage": true}]})";

class StateUpgrade : public StateTest {
 protected:
  StateUpgrade() {
    LogInAndLoad();
    Game->Get<DatabaseManager>().DogDescriptions.ReadText(Descriptions);
    Game->Get<DatabaseManager>().BespokeEmailEntries.ReadText(Emails);
    auto& upgrades = Game->Get<DataUpgradeManager>();
    const auto close = [this](const std::string& title, const std::string&, const Callback<>& onClose) {
      Dialogs.push_back(title);
      // Posted and not called, so the dialog closes only after the code that raised it has
      // returned, as one on the screen would.
      MainThread::Post(onClose);
    };
    upgrades.OnUpgradePopupRequired.Add(State(), close);
    upgrades.OnUpgradeInfoPopupRequired.Add(State(), close);
    upgrades.OnOptionPopupRequred.Add(
        State(), [this](const std::string& title, const std::string&, const auto& keep, const auto& reset) {
          Dialogs.push_back(title);
          MainThread::Post((WantsReset ? reset : keep).OnChosen);
        });
  }

  // As the start does it, with its restarts.
  void Upgrade() {
    // The load replaces the state by what is stored, so changes that an upgrade hasn't saved
    // before it restarts are gone. Upgrade() then runs again, until no restart is asked for.
    const auto restart = [this] { Persistence().LoadGame([this] { Upgrade(); }); };
    Game->Get<DataUpgradeManager>().UpgradeDataSchema(restart, [this](bool isReady) { Answers.push_back(isReady); });
  }
  void Upgrade(int version) {
    // Cleared here and not in the other Upgrade(), which restarts call too: the answers and
    // dialogs of one upgrade must add up over its restarts.
    Dialogs.clear();
    Answers.clear();
    State().ReplaceBy(StoredGame(version));
    Upgrade();
    Settle();
  }

  // What most upgrades change, a line for each kind of thing that there is.
  std::string Describe() {
    std::string text;
    // A kind with nothing in it leaves no line, so an empty game is described by an empty text.
    // Two sofas of a kind give "furniture: 2 Sofa_Used3x2".
    const auto add = [&](std::string_view name, const auto& things, const auto& describe) {
      std::vector<std::string> parts;
      for (const auto& thing : things) parts.push_back(describe(thing));
      if (!parts.empty()) text += std::string(name) + ": " + Join(parts, ", ") + "\n";
    };
    const auto itself = [](const std::string& id) { return id; };
    const auto counted = [](const SerializableKeyIntPair& pair) { return ToText(pair.V) + " " + pair.K; };
    add("dogs", State().DogData.ActiveDogs, [](const auto& dog) {
      std::string facts = dog->ID + " level " + ToText(dog->Level.Value());
      for (const int32_t level : dog->CollectedLevelRewards) facts += " reward " + ToText(level);
      for (const char* fav : {"food_fav", "toy_fav"})
        if (dog->GetUnlockStageForFavID(fav) == UnlockStages::Hidden) facts += std::string(" ") + fav;
      return facts;
    });
    add("items", State().Inventory.Items(), [](const auto& item) { return ToText(item.Quantity) + " " + item.ID; });
    add("furniture", State().FurnitureInventory, counted);
    for (const ZoneMap& zone : State().ZoneData.ZoneMaps)
      add(zone.ZoneID, zone.Furniture, [](const auto& piece) { return piece->FurnitureID; });
    add("stories", State().ProfileData.UnlockedStories, [](const auto& story) { return story.ID; });
    add("recipes", State().RecipeData.PurchasedRecipes, counted);
    add("unlocked", State().RecipeData.UnlockedRecipes, itself);
    add("tutorials", State().TutorialData.ActiveTutorials, itself);
    return text;
  }

  std::vector<std::string> Dialogs;
  std::vector<bool> Answers;
  bool WantsReset = false;
  const LogRecorder Quiet;
};

// Each case lists all that Describe() knows of, so a thing that an upgrade adds, renames or loses
// unexpectedly shows up as a difference. An older game passes through the later steps too, so a
// change to one step can alter several cases.
TEST_F(StateUpgrade, EveryOlderGameIsKept) {
  const struct {
    int Version;
    std::string Expected;
  } cases[] = {
      {2, R"(dogs: DOG001 level 1, DOG002 level 1
items: 5 FOOD_BISCUITS_T0, 3 FOOD_BISCUITS_T2, 1 TOY_SQ_T1, 7 INGREDIENT_BASIC_T0, 6 MATERIAL_CLAY
furniture: 2 Sofa_Used3x2, 1 Special_Steps2x1, 1 GardenPlanter3x2, 1 Wall_Yellow_DogPaw_Large, 1 Wall_Shiba_Small, 1 Wall_Schnauzer_Pattern_Small
ZONE_INDOOR: Bed_Blanket3x2
stories: DOG006_SC01_SCS01, DOG001_SC01_SCS17, DOG001_SC01_SCS02
tutorials: FLAVOURS
)"},
      {3, R"(dogs: DOG002 level 1
items: 4 FOOD_BISCUITS_T0, 9 MATERIAL_WOOD, 3 MATERIAL_FABRIC
furniture: 4 Carpet_Nature7x4
stories: DOG002_SC01_SCS01
tutorials: FLAVOURS
)"},
      {4, R"(dogs: DOG002 level 3 food_fav toy_fav, DOG006 level 1 food_fav
furniture: 1 Sofa_Used3x2, 1 StoryReward_Fan_2x1, 1 StoryReward_Umbrella_4x2
tutorials: OPEN_LIVESTREAM
)"},
      {5, R"(dogs: DOG005 level 2 reward 3
furniture: 1 CardsTable3x3, 2 TelephoneSeat6x2
)"},
      {6, R"(dogs: DOG001 level 4 reward 2 reward 5, DOG006 level 1, DOG_OF_AN_EVENT level 4 reward 2
furniture: 1 CardsTable3x3
)"},
      {7, R"(dogs: DOG001 level 4 reward 2
recipes: 0 RECIPE_PUPCAKE_T0, 0 RECIPE_PUPCAKE_T1, 0 RECIPE_PUPCAKE_T2, 0 RECIPE_PUPCAKE_T3
)"},
      {8, R"(dogs: DOG001 level 4
recipes: 0 RECIPE_DONUT_T0, 0 RECIPE_DONUT_T1, 0 RECIPE_DONUT_T2, 0 RECIPE_DONUT_T3, 0 RECIPE_BISCUITS_T0, 0 RECIPE_BISCUITS_T1, 0 RECIPE_BISCUITS_T2, 0 RECIPE_BISCUITS_T3
)"},
      {9, "dogs: DOG001 level 4\nrecipes: 0 RECIPE_DONUT_T0\n"},
      {10, "dogs: DOG001 level 5\nstories: DOG009_SC01_SCS25\n"},
      {11, "dogs: DOG009 level 2\nstories: DOG009_SC01_SCS24, DOG001_SC01_SCS23, DOG009_SC01_SCS26\n"},
      {12, "dogs: DOG001 level 5\nunlocked: RECIPE_BED_SUITCASE3X2, RECIPE_SPECIAL_CLOCK1X1\n"},
      {13, "dogs: DOG001 level 5\nfurniture: 3 TelephoneSeat6x2\nZONE_INDOOR: TelephoneSeat6x2\n"},
  };
  for (const auto& [version, expected] : cases) {
    Upgrade(version);
    EXPECT_EQ(Describe(), expected) << "from version " << version;
    EXPECT_EQ(State().SaveVersion, 15);
    EXPECT_EQ(State().ProfileData.PlayerName, "Old Mill");
    // One answer for the end, one more for versions below 5 and one more for those below 11:
    // version 4 gives 1 + 1 + 1 = 3, version 7 gives 2 and version 12 gives 1.
    EXPECT_EQ(Answers.size(), 1u + (version < 5) + (version < 11)) << "from version " << version;
    EXPECT_TRUE(Answers.back()) << "from version " << version;
    EXPECT_TRUE(State().ComputerData.EmailChains.empty());
    EXPECT_EQ(State().LiveStreamData.DoSanityCheckXP, version < 8);
    EXPECT_EQ(State().ComputerData.ResetRoutine, version < 10);
    std::vector<std::string> dialogs;
    if (version < 5) dialogs = {"LIVESTREAM_UPGRADE_DESC_TITLE", "LIVESTREAM_UPGRADE_TITLE"};
    if (version < 11) dialogs.emplace_back("POST_BETA_RESET_TITLE");
    EXPECT_EQ(Dialogs, dialogs) << "from version " << version;
  }
}

// Version 1 is reset without a choice, while 4 and 10 are reset because WantsReset picks that
// option. A reset game loses all that Describe() tells of, but the counts of packs bought survive
// it and appear in SkusToRepurchase as well, 2 for 2 with version 1.
TEST_F(StateUpgrade, AResetGivesBackWhatWasBought) {
  Upgrade(1);
  EXPECT_THAT(Dialogs, ElementsAre("UPDATE_DATA_SCHEMA_TITLE"));
  EXPECT_EQ(Answers, (std::vector{false, true}));
  EXPECT_EQ(State().SaveVersion, 15);
  EXPECT_EQ(Describe(), "");
  EXPECT_EQ(State().GameplayData.SkusPurchased.GetCount("HCPACK_SAVINGS"), 2);
  EXPECT_EQ(State().GameplayData.SkusToRepurchase.GetCount("HCPACK_SAVINGS"), 2);

  // Set before Upgrade(), because the handler reads it when the dialog comes up.
  WantsReset = true;
  Upgrade(4);
  EXPECT_EQ(Describe(), "");
  Upgrade(10);
  EXPECT_EQ(Describe(), "");
  EXPECT_EQ(State().GameplayData.SkusToRepurchase.GetCount("HCPACK_SAVINGS"), 3);
  EXPECT_TRUE(State().Currencies.HCServerBalanceSetup) << "the account is the same";
}

TEST_F(StateUpgrade, TheLastVersionEndsPacksAndEveryGameIsMended) {
  Upgrade(14);
  EXPECT_THAT(Dialogs, IsEmpty());
  EXPECT_EQ(Answers, std::vector{true});
  EXPECT_EQ(Describe(),
            "dogs: DOG001 level 1\n"
            "furniture: 1 Wall_Yellow_DogPaw_Large, 1 Wall_Shiba_Small, 1 Wall_Schnauzer_Pattern_Small\n");
  const ShopData& shop = State().ShopData;
  // The list and the start times must lose the same packs, or one would speak of a pack that the
  // other no longer has.
  EXPECT_TRUE(shop.BundleList.Count() == 1 && shop.BundleList.HasKey("BUNDLE_BAKER"));
  EXPECT_TRUE(shop.BundleStartTime.Count() == 1 && shop.BundleStartTime.HasKey("BUNDLE_BAKER"));
  EXPECT_EQ(shop.ExpiredBundles.size(), 7u);
  const GameplayData& gameplay = State().GameplayData;
  EXPECT_EQ(gameplay.ActiveButtons, ButtonIDs::SHOP | ButtonIDs::SNAPSHOT | ButtonIDs::NOTICEBOARD);
  EXPECT_TRUE(gameplay.DogWalkAfterGiveToy);
  EXPECT_TRUE(State().ZoneData.CleanlinessData.IsActive);
  EXPECT_TRUE(State().ComputerData.RoutineQuestData.QuestsActive);
}

// Whole stays: a quest names it, Own is stored with the game and Story_1 is found among the
// written e-mails. Broken goes although a quest names it, since Nowhere is in neither place.
// Alone, which no quest names, goes too. Of the entries, Stray, which no chain lists, is removed,
// while Kept stays even without its chain. One chain and three entries are left.
TEST_F(StateUpgrade, BrokenConversationsAreRemoved) {
  const auto game = R"({"ComputerData": {
      "QuestInstances": [{"ID": "Q1", "ChainID": "Whole"}, {"ID": "Q2", "ChainID": "Broken"}],
      "EmailChains": [{"ID": "Whole", "EmailEntries": ["Own", "Story_1"]}, {"ID": "Broken", "EmailEntries": ["Kept", "Nowhere", "Story_2"]},
                      {"ID": "Alone", "EmailEntries": ["Story_2"]}],
      "EmailEntries": [{"id": "Own"}, {"id": "Kept"}, {"id": "Stray"}]}})";
  State().ReplaceBy(game);
  Upgrade();
  std::vector<std::string> left;
  for (const auto& chain : State().ComputerData.EmailChains) left.push_back(chain->ID);
  for (const auto& entry : State().ComputerData.EmailEntries) left.push_back(entry->EmailEntryID);
  EXPECT_THAT(left, ElementsAre("Whole", "Own", "Kept", "Story_1"));
  // Story_1 wasn't stored in the game; its entry is made from the table, put last and given the
  // table's MessageIDs.
  EXPECT_EQ(State().ComputerData.EmailEntries.back()->TextIDs, std::vector<std::string>{"MAIL_STORY_1"});

  // Nobody knows what is missing as long as the written e-mails can't be loaded.
  Game->Get<DatabaseManager>().BespokeEmailEntries.ReadText(R"({"DataValid": true, "_items": []})");
  State().ReplaceBy(game);
  Upgrade();
  EXPECT_EQ(State().ComputerData.EmailChains.size(), 3u);
}

}  // namespace
