/*
 * Runs the story checker over small scripts in a temporary folder, while pictures, dogs, items and
 * quests come from the game's real assets. Check writes the script as Mack.story, runs
 * CheckStories and cuts the folder's path from the messages, so that expectations can begin with a
 * bare file name and line. The translation tests build on this: a script is written,
 * UpdateStoryTranslations makes or refreshes the JSON files beside it, and a later Check holds the
 * two against each other. The order of these calls matters, because files stay in the folder until
 * TearDown.
 */
#include "tools/pack/stories/story_checker.h"

#include <gmock/gmock.h>
#include <unistd.h>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "tools/pack/stories/story_folder.h"

namespace {

namespace fs = std::filesystem;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;

// Scripts of its own, checked against the game's real content.
class StoryCheckerTest : public testing::Test {
 protected:
  // The path is relative, so the tests must be started in the folder that holds assets.
  void SetUp() override { Write("speakers.json", Files::Read("assets/stories/speakers.json").value()); }
  void TearDown() override { fs::remove_all(_folder); }

  void Write(const std::string& path, std::string_view text) const { Files::Write((_folder / path).string(), text); }
  std::string Read(const std::string& path) const { return Files::Read((_folder / path).string()).value(); }

  // Replaces the script of an earlier call but leaves shared scenes and translations where they
  // are, which lets a test change one side and see whether the other still fits.
  std::vector<std::string> Check(std::string_view script) const {
    Write("Mack.story", script);
    std::vector<std::string> problems = CheckStories(_folder, _content);
    // The folder's name holds the process number, so it has to go before messages can be compared
    // with fixed text.
    for (std::string& problem : problems) problem = Replace(problem, _folder.string() + "/", "");
    return problems;
  }
  // The lines begin at 3.
  static std::string Story(const std::string& lines) {
    return "scene MackC0P0\n  [AddDog DOG001]\n  " + Replace(lines, "\n", "\n  ") + "\n  [CloseDialogue]\n";
  }

  // Reads the file afresh at each call, so it shows what the last update or Translate wrote.
  std::vector<TranslatedText> Japanese() const {
    std::vector<TranslatedText> texts;
    ReadJson(Read("translations/Japanese/Mack.json"), texts);
    return texts;
  }
  void Translate(std::size_t place, const std::string& text) const {
    std::vector<TranslatedText> texts = Japanese();
    // Using at makes a wrong place throw instead of writing outside the list.
    texts.at(place).Text = text;
    Write("translations/Japanese/Mack.json", WriteJson(texts));
  }

  // The process number keeps test programs that run at the same time out of each other's folder.
  const fs::path _folder = fs::temp_directory_path() / ("stories-" + std::to_string(getpid()));
  // Has to stand before _content, which takes it in its initialiser: members are made in the order
  // of their declaration.
  const References _references = References::OfPacked("assets", CONTENT_FOLDER);
  const StoryContent _content{"assets", "stories", _references};
};

TEST_F(StoryCheckerTest, FiveMistakesGetFiveMessages) {
  EXPECT_THAT(
      Check(R"(scene MackC0P0
  [SetBackground zones Story_Firesde]
  [AddDog DOG001]
  [Mvoe DOG001 OnScreenLeft 2]
  VTE: Who else has a key?
  set $asked = true
  if $askde
    [FlipDog DOG002 Left]
  [CloseDialogue]
)"),
      ElementsAre(
          R"(Mack.story:2: SetBackground: there is no picture "Story_Firesde" in zones (did you mean "Story_Fireside"?))",
          R"(Mack.story:4: there is no command "Mvoe" (did you mean "Move"?))",
          R"(Mack.story:5: there is no speaker "VTE" (did you mean "VET"?))",
          R"(Mack.story:7: $askde is read, but MackC0P0 never sets it (did you mean "$asked"?))",
          R"(Mack.story:8: FlipDog: the dog "DOG002" isn't on the stage on every way to this line (AddDog brings it))"));
}

TEST_F(StoryCheckerTest, EachMistakeGetsOneMessageWithItsLine) {
  const std::pair<std::string, std::string> cases[] = {
      {"do GetLoyality(\"DOG001\")", "3: there is no function"},
      {"do Wait(1)", "3: Wait is a command"},
      {"[Move DOG001 2]", "3: Move takes 3 words (dog, point, seconds), not 2"},
      {"do AdoptDog()", "3: AdoptDog takes 1 value"},
      {"[Wait long]", "3: Wait: \"long\" isn't a time"},
      {"[Move DOG001 StepLeft 0]", "3: Move: a dog that moves in no time"},
      {"[AddNPC vet VET_calm OnScreenLeft 1]", "3: AddNPC: \"OnScreenLeft\" is a point for dogs only"},
      {"[AddNPC vet VET_clam (0,0) 1]", "3: AddNPC: there is no pose"},
      {"[AddNPC vet VET_calm (0,0) 1]\n[RemoveNPC vet]\n[FlipNPC vet]", "5: FlipNPC: the person \"vet\" isn't on"},
      {"if GetHC() > 1\n  [AddDog DOG002]\n[FlipDog DOG002 Left]", "5: FlipDog: the dog \"DOG002\" isn't on"},
      {"[AddSprite it dogitems treat (0,0) 1 1]\n[SetSpriteMaterial it yarnsprites emotes_SkeletonData]",
       "4: SetSpriteMaterial: there is no material"},
      {"[SetAvatar yarnsprites NOBODY 1]", "3: SetAvatar: there is no picture"},
      {"[FlipSprite bowl]", "3: FlipSprite: the sprite"},
      {"[FlipSpine cat]", "3: FlipSpine: the skeleton"},
      {"[StopEmote joy]", "3: StopEmote: the emote"},
      {"[PlayEmote joy DOG001 Haert true]", "3: PlayEmote: there is no animation"},
      {"[SetAnimation DOG001 Juggle]", "3: SetAnimation: there is no dog animation"},
      {"[SetDogSkin DOG001 Armour]", "3: SetDogSkin: there is no skin"},
      {"[AddSpine guest dog002 DOG002 (0,0) 1]\n[SetSpineSkin guest Armour]", "4: SetSpineSkin: there is no skin"},
      {"[SetBackground zonse Story_Gate]", "3: SetBackground: there is no bundle"},
      {"do PlayMusic(\"event:/None\")", "3: PlayMusic: there is no sound"},
      {"[FadeLight red 1]", "3: FadeLight: \"red\" isn't a colour"},
      {"A <loud>bark</loud>.", "3: there is no tag"},
      {"[AddDog DOG999]", "3: AddDog: there is no dog"},
      {"[GiveToy DOG001 None]", "3: GiveToy: there is no item"},
      {"[GiveReward Furniture None 1]", "3: GiveReward: there is no furniture"},
      {"[GiveReward Recipe None 1]", "3: GiveReward: a story can't give a recipe"},
      {"[UnlockDogFav DOG001 None]", "3: UnlockDogFav: there is no favourite"},
      {"[UnlockStoryElement DOG001 None]", "3: UnlockStoryElement: DOG001 has no post"},
      {"do AddQuest(\"None\")", "3: AddQuest: there is no quest"},
      {"do StartTutorial(\"FLAVORS\")", "3: StartTutorial: there is no tutorial"},
      {"do UnlockYarn(\"None\")", "3: UnlockYarn: there is no story"},
      {"choose\n  One.\n  Two.\n  Three.", "3: there are buttons for two options"},
      {"choose\n  Skip", "3: \"Skip\" gets no button"},
      {"if GetHC() > 1\n  return", "4: the story can end here"},
      {"[Move DOG001 \"(1, -2)\" 2]", "3: Move: \"(1, -2)\" isn't a point"}};
  // ElementsAre with a single matcher also proves that no second message follows from the same
  // mistake.
  for (const auto& [lines, message] : cases)
    EXPECT_THAT(Check(Story(lines)), ElementsAre(StartsWith("Mack.story:" + message))) << lines;
  EXPECT_THAT(Check(Story("Hello.") + "scene Lost\n  Hello?\n"),
              ElementsAre(HasSubstr("5: nothing reaches the scene")));
  // A scene that goes back to itself with no way out. The Round scene further down also repeats,
  // but is accepted because one of its options leads on to the end.
  EXPECT_THAT(Check("scene MackC0P0\n  Hello.\n  go MackC0P0\n"), ElementsAre(HasSubstr("1: this story goes round")));
}

// The counterpart of the table of mistakes: a check that grows too strict shows up here. The order
// of the lines counts, since bone, guest, vet and joy must be brought in before other commands may
// use them.
TEST_F(StoryCheckerTest, WhatIsThereIsAccepted) {
  EXPECT_THAT(Check(Story(R"([SetAnimation DOG001 SitFrontIdle]
[SetDogSkin DOG001 Hat01]
[GiveToy DOG001 FOOD_BISCUITS_T0]
[AddNPC vet VET_calm (1.5,-1) 1]
[SetNPCPose vet VET_happy]
[AddSprite bone dogitems treat DOG001 1 0.5]
[SetSpriteMaterial bone yarnsprites Silhouette]
[SetAvatar player none 1]
[meanwhile FadeSprite bone 0 1]
[AddSpine guest dog002 DOG002 (0,-2) 2]
[AnimateSpine guest Lie_Front/Sleep true]
[meanwhile PlayEmote joy DOG001 Hearts true]
[StopEmote joy]
[Zoom 3 DOG001 1.5]
[FadeLight FFD9A0 1]
[GiveReward Furniture Sofa_Used3x2 1]
[GiveReward DogSkin DOG001|Hat01 1]
[UnlockDogFav DOG001 food_fav]
[UnlockStoryElement DOG001 SC01_SCS01]
do GiveReward("SC", "", 50)
do AddQuest("MackC1P1Email1")
do UnlockYarn("MackC1P1")
do SetCurrentZone("ZONE_INDOOR")
do PlayOneShotSound("event:/DogSFX/Beagle/Bark")
A <color=#ff0000>red</color>, <size=120%><b>big</b></size> ball.)")),
              IsEmpty());
}

TEST_F(StoryCheckerTest, FollowsGuestsLoopsAndSharedScenes) {
  // The dog's name is known only at the call, so the checker has to carry the value of $dog into
  // the scene.
  Write("shared/Staging.story", "scene Enter($dog)\n  [AddDog {$dog}]\n  [Move {$dog} OnScreenRight 2]\n");
  // DOG006 comes only if its loyalty is above 0, and the FlipDog in Round stands under the same
  // condition. The checker must link the two, also across the jump and the repeated rounds, or it
  // would report a dog that may be absent.
  EXPECT_THAT(Check(R"(scene MackC0P0
  set $rounds = 0
  if GetLoyalty("DOG006") > 0
    call Enter("DOG006")
  go Round
scene Round
  set $rounds = $rounds + 1
  if GetLoyalty("DOG006") > 0
    [FlipDog DOG006 Left]
  choose
    Again.
      go Round
    Enough.
  [CloseDialogue]
)"),
              IsEmpty());
  EXPECT_THAT(Check(Story("call Enter(\"DOG001\")")),
              ElementsAre("shared/Staging.story:2: DOG001 is on the stage already, and would be there twice, when "
                          "called from Mack.story:3"));
}

// Each of them doubles the ways.
TEST_F(StoryCheckerTest, FollowsAStoryWithHundredsOfConditions) {
  std::string lines;
  // 300 conditions make 2^300 ways, so a checker that walked them one by one would never end.
  // Neither arm touches DOG002, so a single message is due however the conditions fall.
  for (int i = 0; i < 300; ++i)
    lines += Format("if GetHC() > {0}\n  Rich.\nelse\n  [SetAnimation DOG001 Greet]\n", {i});
  EXPECT_THAT(Check(Story(lines + "[FlipDog DOG002 Left]")),
              ElementsAre(HasSubstr("the dog \"DOG002\" isn't on the stage")));
}

TEST_F(StoryCheckerTest, ARowOfTheGameNeedsItsSceneAndAPostItsStory) {
  // The post's name is put together from DOG001 and the value handed to $id, which gives
  // DOG001_SC01_SCS01. The checker has to follow the call to know that this post is unlocked.
  Write("Mack.story", Story("call Post(\"SC01_SCS01\")") + "scene Post($id)\n  [UnlockStoryElement DOG001 {$id}]\n");
  // StoriesWanted::All asks that the game's tables find their scenes as well. Check leaves this
  // argument out, and so its lone scripts can pass without the rest of the stories.
  const std::string problems = Join(CheckStories(_folder, _content, StoriesWanted::All), "\n");
  EXPECT_THAT(problems, testing::ContainsRegex("DogYarn.json:[0-9]+: there is no scene \"MackC1P1\" in Mack.story"));
  EXPECT_THAT(problems, HasSubstr("\"LeoC1P1\" in Leo.story"));
  // MackC0P0 is the one scene the script does have, so it must not be called missing.
  EXPECT_THAT(problems, testing::Not(HasSubstr("MackC0P0")));
  EXPECT_THAT(problems, HasSubstr("StoryPosts.json:5: no story unlocks the post \"DOG001_SC01_SCS02\""));
  EXPECT_THAT(problems, testing::Not(HasSubstr("DOG001_SC01_SCS01")));
}

TEST_F(StoryCheckerTest, TheGuidesExampleIsSoundAndItNamesEveryWord) {
  const std::string guide = Files::Read("assets/stories/README.md").value();
  // Takes the piece between the first two fences. The guide's first fenced block must therefore be
  // a whole script, and a word right behind the opening fence would be read as part of it.
  EXPECT_THAT(Check(Split(guide, "```").at(1)), IsEmpty());
  // A command or function added to the game fails here until the guide names it between
  // backquotes.
  for (const auto& command : StoryCommands()) EXPECT_THAT(guide, HasSubstr("`" + std::string(command.Name) + "`"));
  for (const auto& function : StoryFunctions()) EXPECT_THAT(guide, HasSubstr("`" + std::string(function.Name) + "`"));
}

// Takes one entry through its life, and each step uses the files left by the one before: made,
// translated, kept while its line moves, reported when it no longer fits, and at last emptied with
// the old words set aside.
TEST_F(StoryCheckerTest, ATranslationSurvivesEditsElsewhereAndIsNamedWhenItNoLongerFits) {
  const std::string line = "VET: The bowl was <i>empty</i>.";
  ASSERT_THAT(Check(Story(line + "\nchoose\n  Ask Mack.\n  Skip")), IsEmpty());
  UpdateStoryTranslations(_folder, {"Japanese"});
  ASSERT_EQ(Japanese().size(), 2u);  // neither the pause nor Skip
  EXPECT_EQ(Japanese()[0].Speaker, "VET");
  Translate(0, "<i>空</i>でした。");

  EXPECT_THAT(Check(Story("Morning came.\n" + line)), IsEmpty());
  const StoryProgram program = ReadStoryFolder(_folder).Scripts.at(0).Story.Program;
  EXPECT_THAT(program.GetText(Japanese()[0].ID, {}, "ja"), HasSubstr("<i>空</i>でした。"));
  // There is no German here, so the English text has to come back instead.
  EXPECT_THAT(program.GetText(Japanese()[0].ID, {}, "de"), HasSubstr("The bowl was"));

  EXPECT_THAT(Check(Story("Morning came.")), ElementsAre(HasSubstr("is left over")));
  // The English keeps its <i> while this text has lost it.
  Translate(0, "空でした。");
  EXPECT_THAT(Check(Story(line)), ElementsAre(HasSubstr("but its translation has none")));

  // Close enough to the old sentence to count as an edit of it, so the message differs from that
  // for a line which is gone.
  const std::string changed = Story("VET: The dish was <i>empty</i>.");
  EXPECT_THAT(Check(changed), ElementsAre(HasSubstr("the English has changed")));
  // With no language named, the update still refreshes the Japanese file that is there. The
  // outdated words move from Text to OldText, so that the translator can start from them.
  UpdateStoryTranslations(_folder, {});
  EXPECT_THAT(Check(changed), IsEmpty());
  EXPECT_EQ(Japanese().at(0).Text, "");
  EXPECT_EQ(Japanese().at(0).OldText, "空でした。");
}

TEST_F(StoryCheckerTest, PlayersCanReadEveryStoryInTheirLanguage) {
  // Works on a copy, so the update can't change the game's own files. SetUp has already put a
  // speakers.json there, and without overwrite_existing the copy would throw.
  fs::copy("assets/stories", _folder, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
  const Document settings = Document::Parse(Files::Read("assets/settings/application.json").value());
  std::vector<std::string> languages;
  // The scripts themselves are in English, so it needs no translation.
  for (const Document& language : settings["SupportedLanguages"].Items())
    if (language.AsText() != "English") languages.push_back(language.AsText());
  for (const auto& [language, missing] : UpdateStoryTranslations(_folder, languages))
    if (std::ranges::count(languages, language))  // nobody can choose one that is still growing
      EXPECT_EQ(missing, 0u) << language << ": run build/translate-stories assets/stories";
}

TEST_F(StoryCheckerTest, ATranslatorsSlipIsNamedWithTheLineOfItsEntry) {
  const std::string script = Story("One.\n<b>Two</b> and <i>three</i>.\nFour.");
  const std::string file = "translations/German/Mack.json";
  Write("Mack.story", script);
  UpdateStoryTranslations(_folder, {"German"});
  // Each slip starts from this untouched text, so that one doesn't add to another.
  const std::string fresh = Read(file);
  const auto translate = [&](const std::string& text) {
    // Ends inside the empty Text of the second entry, the only one whose English closes with an
    // <i>. This leans on how the JSON is laid out: if that changes, nothing is replaced and no
    // slip is found.
    constexpr std::string_view Before = "</i>.\",\n \"Text\": \"";
    Write(file, Replace(fresh, Before, std::string(Before) + text));
    return Check(script);
  };
  // Tags may change places, because the order of words differs between languages.
  EXPECT_THAT(translate("<i>Drei</i> und <b>zwei</b>."), IsEmpty());
  const std::pair<std::string, std::string> slips[] = {{"</b>Zwei<b> und <i>drei</i>.", ":5: .*closes a tag before"},
                                                       {" ", ":5: .*only blanks"},
                                                       {"Er sagte \"zwei\".", ":7: .*can't be read"}};
  for (const auto& [text, message] : slips)
    EXPECT_THAT(translate(text), ElementsAre(testing::ContainsRegex("^" + file + message)));
  // The file still holds the last slip. The update must refuse it, since writing over a file it
  // can't read would lose the translator's work.
  EXPECT_THROW(UpdateStoryTranslations(_folder, {}), InvalidDataError);
  EXPECT_THAT(Read(file), HasSubstr("Er sagte"));
  // Contains rather than ElementsAre, as the unreadable German file is still in the folder and may
  // bring a message of its own.
  EXPECT_THAT(Check(Story("<b>Two</i>.")), testing::Contains(HasSubstr("needs its closing tag")));
}

TEST_F(StoryCheckerTest, TheToolLeavesTranslationsAloneWhileAScriptIsBroken) {
  Write("Mack.story", Story("VET: Hello."));
  // The script is sound here, so the throw is due to the language's name.
  EXPECT_THROW(UpdateStoryTranslations(_folder, {"Doggish"}), InvalidDataError);
  UpdateStoryTranslations(_folder, {"Japanese"});
  Translate(0, "こんにちは。");
  Write("Mack.story", Story("VTE: Hello."));
  // VTE is no speaker, so the script fails and the update throws with the Japanese file left as it
  // was. A slip in a script can't cost a finished translation.
  EXPECT_THROW(UpdateStoryTranslations(_folder, {}), InvalidDataError);
  EXPECT_EQ(Japanese().at(0).Text, "こんにちは。");
}

}  // namespace
