/*
 * Tells the real stories without a stage and checks that they fit together as a game. Telling runs
 * one scene to its end inside its constructor and keeps the lines, commands and deeds that came
 * up. EveryWay tells the stories of each dog in order, along each way through their choices and
 * twice in a row, against three different pasts; the lines and commands met are gathered and
 * compared with the scripts at the end. The other tests follow the gifts of dogs from level to
 * level, and replay a story after the game was stopped during it.
 */
#include <regex>

#include "content/stories/story_words.h"
#include "content/tables/database_manager.h"
#include "engine/story/story_runner.h"
#include "stories/model/i_yarn_function_loader.h"
#include "tests/game/stories/story_fixture.h"
#include "tools/pack/stories/story_folder.h"

namespace {

using testing::Each;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::Ne;
using testing::UnorderedElementsAreArray;
using Texts = std::vector<std::string>;

// What opens the rest of the game: each comes once, in this order, and no other story does anything of the kind.
const std::map<std::string, Texts> Chain = {
    {"MackC1P4", {"StartTutorial COLLECT_DONATIONS", "StartTutorial TUTORIAL_READ_REQUEST"}},
    {"MackC2P1", {"StartTutorial ACCESSORY"}},
    {"BagelC1P1", {"StartTutorial OPEN_LIVESTREAM"}},
    {"BagelC1P2", {"GiveReward Furniture Bed_Cushion2x2 1", "StartTutorial TUTORIAL_ADD_FURNITURE_BED"}},
    {"BagelC1P3", {"AddQuest MackC1P1Email1", "StartTutorial MESSAGES"}},
    {"LeoC1P1", {"GiveReward SC SC 350", "StartTutorial FLAVOURS"}}};
// The favourite that a story must reveal through UnlockDogFav. A story that isn't listed must not
// send that command at all.
const std::map<std::string, std::string> Favourites = {{"BagelC1P2", "food_fav"}, {"BagelC4P4", "toy_fav"},
                                                       {"LeoC1P3", "toy_fav"},    {"LeoC2P1", "food_fav"},
                                                       {"BabsC1P4", "food_fav"},  {"BabsC1P5", "toy_fav"}};

// "Biscuits" doesn't speak of a dog called Biscuit.
bool HasWord(const std::string& text, const std::string& word) {
  // The plain search spares building a pattern for texts without the word. The word goes into the
  // pattern as it stands, so it must hold no characters that a regular expression treats
  // specially.
  return text.find(word) != text.npos && std::regex_search(text, std::regex("\\b" + word + "\\b"));
}

// One telling without a stage. Bit n of `way` is the option taken at the n-th choice. The functions are the game's, but
// for those that would set something going beside the story.
class Telling : public IStoryPresenter {
 public:
  // The whole story is over when the constructor returns: the callbacks below answer at once, and
  // the runner is a local that is gone afterwards. Only results stay in the object, so it can be
  // returned and kept.
  Telling(std::shared_ptr<const StoryProgram> script, const std::string& scene, IYarnFunctionLoader& functions,
          uint32_t way)
      : _way(way) {
    StoryRunner runner;
    runner.SetPresenter(*this);
    runner.Add(std::move(script));
    functions.YarnFunctionLoader(runner);
    // Added after the game's own functions, so that these take their place and nothing is really
    // given or started. Only the first argument is noted, as in "StartTutorial ACCESSORY".
    for (const std::string name : {"StartTutorial", "AddQuest", "GiveReward", "AdoptDog", "IncrementHC"})
      runner.AddFunction(name, StoryRunner::AnyCount,
                         [this, name](StoryArguments values) { Deeds.push_back(name + " " + values[0].AsText()); });
    runner.StartDialogue(scene);
  }

  // The words after the name, of each such command.
  Texts Sent(const std::string& name) const {
    Texts sent;
    // The space keeps UnlockStoryElement from matching UnlockStoryElementSilent, but a command
    // with nothing after its name isn't found.
    for (const std::string& command : Commands)
      if (command.starts_with(name + " ")) sent.push_back(command.substr(name.size() + 1));
    return sent;
  }

  std::map<std::string, std::string> Lines;  // by their ids
  Texts Commands, Deeds;
  uint32_t Choices = 0;
  bool HasEnded = false;

 private:
  void RunLine(const StoryLine& line, const IStoryLineProvider& provider, Callback<> onComplete) override {
    Lines[line.ID] = provider.GetLocalisedTextForLine(line);
    onComplete();
  }
  void RunOptions(const StoryOptionSet& options, const IStoryLineProvider& provider,
                  Callback<int32_t> chooser) override {
    // Checked at each choice, so whatever a story does for the chain has to come after its last
    // one.
    EXPECT_THAT(Deeds, IsEmpty()) << "before a choice";
    for (const StoryLine& option : options.Options) RunLine(option, provider, [] {});
    // With way 2, binary 10, the first choice gives 2 >> 0 & 1 = 0 and the second 2 >> 1 & 1 = 1.
    // Only the first two options of a choice can be taken.
    chooser(static_cast<int32_t>(_way >> Choices++ & 1));
  }
  void RunCommand(const StoryCommand& command, Callback<> onComplete) override {
    Commands.push_back(command.Text);
    // The last word is cut off, so "GiveReward SC SC 350" in Chain stands for a command with one
    // more word behind the 350.
    if (command.Text.starts_with("GiveReward ")) Deeds.push_back(command.Text.substr(0, command.Text.rfind(' ')));
    onComplete();
  }
  void DialogueComplete() override { HasEnded = true; }

  uint32_t _way;
};

class AllStories : public GameTest {
 protected:
  AllStories() { Play("enter"); }

  static GameServerData& State() { return Get<GameServerData>(); }
  static DatabaseManager& Tables() { return Get<DatabaseManager>(); }

  static std::shared_ptr<DogModel> Adopt(const std::string& id) {
    const auto dog = std::make_shared<DogModel>(*Tables().DogDescriptions.GetItemSynchronous(id));
    State().DogData.AddDog(dog);
    return dog;
  }
};

// What a player has done before: the options taken in earlier stories, if any are remembered, and the other dogs.
struct Past {
  std::optional<uint32_t> Way;
  bool HasAllDogs;
};

class EveryWay : public AllStories {
 protected:
  EveryWay() {
    for (StoryScript& script : ReadStoryFolder("assets/stories").Scripts)
      _scripts[script.Name] = std::make_shared<StoryProgram>(std::move(script.Story.Program));
    for (const DogDescription* dog : Tables().DogDescriptions.GetAllItemsSynchronous()) Dogs.push_back(Adopt(dog->ID));
    Log.emplace();
  }

  // To a story, a dog at level 0 is one that the player hasn't got. Mack is at the level of the cushion, or past it.
  void WalkStoriesOf(DogModel& dog, const Past& past) {
    // The condition gives 1 or 0, which serves as the level. With all dogs present there are no
    // strangers, and the check of names in ExpectSound() has nothing to do.
    for (const auto& other : Dogs) other->Level = past.HasAllDogs || other.get() == &dog;
    Dogs[0]->Level = past.HasAllDogs ? 5 : 4;
    State().YarnVariables = {};
    int32_t post = 0;
    for (const DogYarn* story : dog.GetAllStoryYarns()) {
      // Each way has to start from the same variables, so they are kept here and put back after
      // both tellings.
      const SerializableIntDictionary before(State().YarnVariables);
      ++post;
      // The number of ways is found while telling. Way 0 of a story with 2 choices raises it to 1
      // << 2 = 4, so ways 1 to 3 follow; if one of them meets a third choice it becomes 8. Some
      // ways may then repeat a shorter telling, which does no harm.
      for (uint32_t way = 0, ways = 1; way < ways; ++way) {
        SCOPED_TRACE(story->ID + ", way " + ToText(way));
        for (UnlockStages* fact : FactsOf(dog, *story)) *fact = {};
        // The second starts with the variables that the first left behind, which is how a story
        // can know that it has done its part already.
        const Telling first = Tell(*story, way), second = Tell(*story, way);
        ways = std::max(ways, 1u << first.Choices);
        ExpectSound(first, *story, post);
        ExpectSound(second, *story, post);
        Texts chain = Chain.contains(story->ID) ? Chain.at(story->ID) : Texts();
        // With all dogs Mack is at level 5, past the cushion, so its tutorial is no longer due.
        if (past.HasAllDogs) std::erase(chain, "StartTutorial TUTORIAL_ADD_FURNITURE_BED");
        EXPECT_EQ(first.Deeds, chain);
        EXPECT_THAT(second.Deeds, IsEmpty());
        EXPECT_THAT(FactsOf(dog, *story), Each(testing::Pointee(UnlockStages::Hidden)));
        State().YarnVariables = SerializableIntDictionary(before);
      }
      // Told once more to leave its variables to the stories after it. Without a way nothing is
      // kept, and each story starts with no memory of the others.
      if (past.Way) Tell(*story, *past.Way);
    }
  }

  Texts LinesNeverShown() const {
    Texts lines;
    for (const auto& dog : Dogs)
      for (const StoryScene& scene : _scripts.at(dog->Description->YarnFile)->Scenes)
        for (const StoryStep& step : scene.Steps)
          if (step.Is == StoryStep::Type::Line && !_shown.contains(step.Values[0].Text))
            lines.push_back(scene.File + ":" + ToText(step.Line));
    return lines;
  }

  std::vector<std::shared_ptr<DogModel>> Dogs;
  std::set<std::string> UsedCommands;

 private:
  Telling Tell(const DogYarn& story, uint32_t way) {
    Telling telling(_scripts.at(story.YarnFileName), story.YarnStartNode, Get<IYarnFunctionLoader>(), way);
    for (const auto& [id, text] : telling.Lines) _shown.insert(id);
    for (const std::string& command : telling.Commands) UsedCommands.insert(command.substr(0, command.find(' ')));
    return telling;
  }

  void ExpectSound(const Telling& telling, const DogYarn& story, int32_t post) const {
    ASSERT_TRUE(telling.HasEnded);
    EXPECT_EQ(telling.Commands.back(), "CloseDialogue");
    EXPECT_GE(telling.Choices, story.UnlockLevel < 2 || story.ID == "MackC1P2" || story.ID == "MackC1P3" ? 1u : 2u);
    // Posts are numbered by the order of the dog's stories, in two digits: the third is
    // SC01_SCS03, the twelfth SC01_SCS12. A story put in between changes the number of each one
    // after it.
    EXPECT_EQ(telling.Sent("UnlockStoryElement"),
              Texts{story.DogID + (post < 10 ? " SC01_SCS0" : " SC01_SCS") + ToText(post)});
    EXPECT_EQ(telling.Sent("UnlockStoryElementSilent"), Texts());  // only what was told is written down
    EXPECT_EQ(telling.Sent("UnlockDogFav"),
              Favourites.contains(story.ID) ? Texts{story.DogID + " " + Favourites.at(story.ID)} : Texts());
    EXPECT_EQ(telling.Sent("ReplaceDogSkin").empty(),
              telling.Sent("SetDogSkin").empty() && telling.Sent("Transformation").empty())
        << "a costume comes between NoteClothes and OwnClothes";
    for (const auto& stranger : Dogs) {
      if (stranger->Level > 0) continue;
      EXPECT_THAT(telling.Sent("AddDog"), Each(Ne(stranger->ID)));
      const std::string& name = stranger->Description->YarnFile;
      for (const auto& [id, text] : telling.Lines)
        EXPECT_FALSE(HasWord(text, name))
            << "it names " << name << ", a dog that the player may not have yet: " << text;
    }
  }

  // The facts of the dog book that are due: four with the arrival, the other two with the second chapter.
  static std::vector<UnlockStages*> FactsOf(DogModel& dog, const DogYarn& story) {
    if (story.UnlockLevel == 0)
      return {&dog.UnlockedBreed, &dog.UnlockedSex, &dog.UnlockedDogCoat, &dog.UnlockedAdoption};
    if (story.ID.ends_with("C1P2")) return {&dog.UnlockedPersonality, &dog.UnlockedDescription};
    return {};
  }

  std::map<std::string, std::shared_ptr<const StoryProgram>> _scripts;
  std::set<std::string> _shown;
};

TEST_F(EveryWay, EndsAndDoesItsPartOfTheChainOnceAlsoWhenToldTwice) {
  // First options with other dogs missing, second options with all dogs, and no memory of earlier
  // stories. Lines and commands are gathered over the three, so the checks for unused ones must
  // come after the loop.
  for (const Past& past : {Past{0u, false}, Past{~0u, true}, Past{std::nullopt, false}})
    for (const auto& dog : Dogs) WalkStoriesOf(*dog, past);
  for (const LogLine& line : Log->Lines()) EXPECT_EQ(line.level, LogLevel::Plain) << line.text;
  EXPECT_THAT(LinesNeverShown(), IsEmpty());

  Texts unused;
  for (const StoryCommandWord& command : StoryCommands())
    if (!UsedCommands.contains(std::string(command.Name))) unused.emplace_back(command.Name);
  // The match is exact: a listed command that a story begins to use fails the test just like one
  // that falls out of use.
  EXPECT_THAT(unused, UnorderedElementsAreArray({"ShowOutroScreen", "ShowFriendship", "SetFontSpacing", "SetFontAsset",
                                                 "SetFontAlignment", "SetPortrait",  // these have no effect
                                                 "UnlockStoryElementSilent",         // all posts are announced
                                                 "UnlockEventStory", "UnlockEventStorySilent"}));  // for events' posts
}

TEST_F(AllStories, AndTheirGiftsLeadFromMackToEveryDog) {
  std::vector<std::shared_ptr<DogModel>> dogs{Adopt("DOG001")};
  std::map<std::string, std::string> newcomers;  // by the story that leads up to them
  std::set<std::string> told;
  // Goes by index because the vector grows inside the loop. The reference taken below is to the
  // model and not to its place in the vector, so adding a dog doesn't break it.
  for (std::size_t i = 0; i < dogs.size(); ++i) {
    DogModel& dog = *dogs[i];
    for (const DogYarn* arrival : dog.GetAllStoryYarnsForLevel(0)) dog.SetQuestYarnCompleted(arrival->ID);
    // Each round plays one level and then gives just the XP for the next. At the top the level no
    // longer rises, so both sides of the condition are equal and the loop ends.
    for (int32_t level = 0; level < dog.Level; dog.GiveXP(dog.XPToNextLevel())) {
      level = dog.Level;
      while (const auto story = dog.GetWaitingYarn()) dog.SetQuestYarnCompleted(story->ID);
      ASSERT_TRUE(dog.IsRewardAvailableForClaim(level)) << dog.ID << " at level " << level;
      const auto gift = Tables().RewardBundles.GetItemSynchronous(dog.Description->GetRewardForLevel(level));
      ASSERT_TRUE(gift) << dog.ID << " at level " << level;
      for (const RewardBundleItem& item : gift->Payload) {
        if (item.RewardType != RewardTypes::Dog) continue;
        ASSERT_FALSE(State().DogData.GetDog(item.ItemID)) << item.ItemID << " comes twice";
        dogs.push_back(Adopt(item.ItemID));
        // The story completed last before the gift is the one that leads up to the new dog.
        newcomers[dog.CompletedQuestYarns.back()] = dogs.back()->Description->YarnFile;
      }
    }
    told.insert(dog.CompletedQuestYarns.begin(), dog.CompletedQuestYarns.end());
  }
  // A story missing here isn't reached by this walk through levels and gifts, either because no
  // level asks for it or because its dog is never given.
  for (const DogYarn* story : Tables().DogYarns.GetAllItemsSynchronous())
    EXPECT_TRUE(told.contains(story->ID)) << story->ID;
  EXPECT_EQ(std::ssize(dogs), Tables().DogDescriptions.Count());
  EXPECT_THAT(newcomers, IsSupersetOf(std::map<std::string, std::string>{{"MackC1P4", "Bagel"},
                                                                         {"MackC2P1", "Tuppence"},
                                                                         {"MackC3P5", "Captain"},
                                                                         {"BagelC1P3", "Leo"},
                                                                         {"BagelC4P3", "Moss"},
                                                                         {"LeoC1P3", "Babs"},
                                                                         {"LeoC2P3", "Dumpling"},
                                                                         {"BabsC1P2", "Alma"},
                                                                         {"TuppenceC1P3", "Otto"},
                                                                         {"AlmaC1P3", "Bruno"},
                                                                         {"MossC1P3", "Greta"},
                                                                         {"OttoC1P3", "Waffles"},
                                                                         {"BrunoC1P3", "Pepper"}}));
}

TEST_F(StoryTest, ACostumeThatAKillLeftOnIsTakenOffByTheNextTelling) {
  Play("stories " + (Stories = "real"), "story MackC2P1");
  // A copy, to compare with after End() and Begin() have replaced the running game.
  const Texts own = Dog().SkinNames;
  // Taps until the costume is on, and gives up after six rounds so that a changed story can't hang
  // the test.
  for (int32_t taps = 0; taps < 6 && Dog().SkinNames == own; ++taps) Play("listen", "tap DialogueBG", "listen");
  Play("focus off", "seconds 1");
  End();
  Begin();
  Play("step 100", "enter");
  // If the costume hadn't outlasted the stop, the last check would pass without proving anything.
  ASSERT_THAT(Dog().SkinNames, testing::Contains("Neck03"));
  Play("story MackC2P1", "tell");
  EXPECT_EQ(Dog().SkinNames, own);
}

}  // namespace
