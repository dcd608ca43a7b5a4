/*
 * Holds the vocabulary of the story scripts: one table of commands and one of functions, each row
 * giving a name, the kinds of its arguments and how they are treated. The Find functions look up a
 * row by name, GetWrongCountError words the complaint about a command, and NameForWriters puts an
 * argument kind into plain words. MakeStoryGrammar boils the command table down to what a reader
 * of scripts needs and adds the speakers, so a new command row reaches the grammar without further
 * code.
 */
#include "content/stories/story_words.h"

#include <algorithm>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"

namespace {

// Shared by both tables; it needs only that a row has a Name. The comparison is exact, so "fadein"
// doesn't find "FadeIn". It takes the first match, so a second row with the same name in one table
// could not be reached. An unknown name gives null.
template <class Word>
Maybe<const Word> Find(std::span<const Word> words, std::string_view name) {
  const auto found = std::ranges::find(words, name, &Word::Name);
  return found == words.end() ? nullptr : &*found;
}

}  // namespace

// The table is a static local, built on the first call and kept until the program ends, so the
// span and the rows found through it stay valid between calls.
std::span<const StoryCommandWord> StoryCommands() {
  using enum StoryArgument;
  using enum StoryCommandWord::Rule;
  // The columns go by position: name, argument kinds in the order they are written, rule, and the
  // message for a wrong count. A row may leave out the message, and GetWrongCountError then makes
  // one from the name. The order of the kinds matters beyond the count, since MakeStoryGrammar
  // records positions from it.
  static const StoryCommandWord commands[] = {
      // The box, screens and flow.
      {"FadeIn", {}, Uncounted},
      {"FadeOut", {}, Uncounted},
      {"Fade", {Colour, Share, Seconds}, Flagged, "Not enough data to Fade ({0})"},
      {"HideDialogue", {}, Uncounted},
      {"TapToContinue", {}, Uncounted},
      {"ShowTitleScreen", {Shown, Shown, Shown, TitlePicture}, Counted, "Incorrect amount of data for title screen"},
      {"ShowOutroScreen", {Text, Text, Text}, Counted, "Incorrect amount of data for title screen"},
      {"ShowFriendship", {Dog}, Counted},
      {"SetDialogueBox", {Bundle, Picture}, Counted},
      {"SetAvatar", {PortraitBundle, Picture, Button}, Counted, "Incorrect AvatarData ({0})"},
      {"SetFontSize", {Whole}, Counted, "Incorrect amount of data for setting font size"},
      {"SetFontSpacing", {Number}, Counted},
      {"SetFontAsset", {}, Retired},
      {"SetFontAlignment", {}, Retired},
      {"GiveReward", {RewardType, Reward, Whole}, Flagged, "Incorrect amount of data for give reward"},
      {"WaitForRewards", {}, Uncounted},
      {"Wait", {Seconds}, Counted, "Not enough data for wait"},
      {"SetPortrait", {}, Retired},
      {"CloseDialogue", {}, Uncounted},
      // Dogs.
      {"AddDog", {NewDog}, Counted, "No DogID passed in ({0})"},
      {"Move", {StageDog, DogPoint, WalkSeconds}, Flagged, "Incorrect data for move comand"},
      {"SetPosition", {StageDog, DogPoint}, Counted, "No position passed in"},
      {"SetDogScale", {StageDog, Vector, Seconds}, Flagged, "Not enough data to scale dog ({0})"},
      {"FlipDog", {StageDog, Direction}, Counted, "FlipDog not specified correctly"},
      {"OrderDog", {StageDog, Whole}, Counted, "Incorrect dog order ({0})"},
      {"SetAnimation", {StageDog, DogAnimation}, Counted, "No animation passed in ({0})"},
      {"QueueAnimation", {StageDog, DogAnimation}, Counted, "No animation passed in ({0})"},
      {"SetDogSkin", {StageDog, DogSkin}, Counted, "Incorrect amount of data for SetDogSkin"},
      {"SetDogSkinDefault", {StageDog}, Counted, "Incorrect amount of data for setting DogSkin"},
      {"ReplaceDogSkin", {StageDog, Variable}, Counted, "Incorrect amount of data for replacing DogSkin"},
      {"GiveToy", {StageDog, Item}, Counted, "Incorrect amount of data for adding toy"},
      {"RemoveToy", {StageDog}, Uncounted},
      {"Transformation", {StageDog, DogSkin}, Counted, "Incorrect amount of data for Transformation"},
      // Sprites.
      {"AddSprite",
       {NewSprite, Bundle, Picture, Point, Number, Share},
       Counted,
       "Incorrect amount of data for Adding sprite"},
      {"MoveSprite", {Sprite, Point, Seconds}, Flagged, "Incorrect amount of data for move sprite"},
      {"ScaleSprite", {Sprite, Number, Seconds}, Flagged, "Incorrect amount of data for scale sprite"},
      {"FadeSprite", {Sprite, Share, Seconds}, Flagged},
      {"RemoveSprite", {LeavingSprite}, Counted, "Incorrect amount of data for removing sprite"},
      {"FlipSprite", {Sprite}, Counted, "Incorrect amount of data for flipping sprite"},
      {"OrderSprite", {Sprite, Whole}, Counted, "Incorrect amount of data for ordering sprite"},
      {"SetSpriteMaterial",
       {Sprite, Bundle, Material},
       Counted,
       "Incorrect amount of data for setting sprite Material"},
      // Skeletons.
      {"AddSpine",
       {NewSkeleton, Bundle, SkeletonName, Point, Number},
       Counted,
       "Incorrect amount of data for Adding Spine"},
      {"MoveSpine", {Skeleton, Point, Seconds}, Flagged, "Incorrect amount of data for move Spine"},
      {"ScaleSpine", {Skeleton, Number, Seconds}, Flagged, "Incorrect amount of data for scale Spine"},
      {"MoveScaleSpine",
       {Skeleton, Point, Number, Seconds},
       Flagged,
       "Incorrect amount of data for move position sprite"},
      {"AnimateSpine", {Skeleton, SkeletonAnimation, Truth}, Flagged},
      {"RemoveSpine", {LeavingSkeleton}, Counted, "Incorrect amount of data for removing Spine"},
      {"FlipSpine", {Skeleton}, Counted},
      {"OrderSpine", {Skeleton, Whole}, Counted, "Incorrect amount of data for OrderSpine"},
      {"SetSpineSkin", {Skeleton, SkeletonSkin}, Counted, "Incorrect amount of data for Setting Spine Skin"},
      // People.
      {"AddNPC", {NewPerson, Pose, Point, Number}, Counted, "Incorrect amount of data for adding NPC"},
      {"RemoveNPC", {LeavingPerson}, Counted},
      {"MoveNPC", {Person, Point, Seconds}, Flagged, "Incorrect amount of data for setting NPC position"},
      {"ScaleNPC", {Person, Number, Seconds}, Flagged, "Incorrect amount of data for setting NPC scale"},
      {"SetNPCPose", {Person, Pose}, Counted, "Incorrect amount of data for setting NPC pose"},
      {"OrderNPC", {Person, Whole}, Counted, "Incorrect amount of data for setting NPC order"},
      {"FlipNPC", {Person}, Counted},
      // Camera, background and light.
      {"Shake", {}, Uncounted},
      {"Swipe", {Seconds, Point}, Flagged, "Incorrect amount of data for swiping"},
      {"Zoom", {Number, Point, Seconds}, Flagged, "Incorrect amount of data for zooming"},
      {"SetBackground",
       {Bundle, Picture},
       Counted,
       "SetBackground - No background data passed in [BundleId] [SpriteName]"},
      {"SetBackgroundPosition", {Point}, Counted, "SetBackgroundPosition - position incorrect"},
      {"SetDefaultBackground", {}, Uncounted},
      {"FadeLight", {Colour, Seconds}, Flagged, "Incorrect amount of data for fading light"},
      // Emotes.
      {"PlayEmote", {NewEmote, Point, EmoteAnimation, Truth}, Flagged, "emote not specified correctly"},
      {"ScaleEmote", {Emote, Number, Seconds}, Flagged, "scale emote not specified correctly"},
      {"StopEmote", {LeavingEmote}, Counted, "stop emote not specified correctly"},
      {"FlipEmote", {Emote}, Counted, "Flip emote not specified correctly"},
      // The dog book and posts.
      {"UnlockDogBreed", {Dog}, Counted, "Incorrect amount of data for unlock dog breed"},
      {"UnlockDogPersonality", {Dog}, Counted, "Incorrect amount of data for unlock dog personality"},
      {"UnlockDogCoat", {Dog}, Counted, "Incorrect amount of data for unlock dog coat"},
      {"UnlockDogSex", {Dog}, Counted, "Incorrect amount of data for unlock dog sex"},
      {"UnlockDogDescription", {Dog, Text}, Counted, "Incorrect amount of data for unlock dog description"},
      {"UnlockDogFav", {Dog, Favourite}, Counted, "Incorrect amount of data for unlock dog Fav treat"},
      {"UnlockStoryElement", {Dog, Post}, Counted, "Incorrect amount of data for unlock story element"},
      {"UnlockStoryElementSilent", {Dog, Post}, Counted, "Incorrect amount of data for unlock story element"},
      {"UnlockEventStory", {Text, Bundle}, Counted, "Incorrect amount of data for unlock Event Story element"},
      {"UnlockEventStorySilent", {Text, Bundle}, Counted, "Incorrect amount of data for unlock Event Story element"},
  };
  return commands;
}

// A table apart from the commands, though some names occur in both with different arguments:
// UnlockDogDescription takes a dog and a text as a command, but only a dog as a function. A change
// to one table therefore doesn't carry over to the other.
std::span<const StoryFunctionWord> StoryFunctions() {
  using enum StoryArgument;
  using Gives = StoryFunctionWord::Result;
  using enum StoryFunctionWord::Rule;
  // The columns go by position: name, argument kinds, result, rule. A row that stops early takes
  // the defaults, which is why GiveReward spells out Gives::Nothing: it needs the place after it
  // for LastIsOptional.
  static const StoryFunctionWord functions[] = {
      {"GetLoyalty", {Dog}, Gives::Number},
      {"AdoptDog", {Dog}},
      {"UnlockDogItem", {Dog}},
      {"UnlockPettingAction", {Dog}},
      {"UnlockStoryElement", {Dog, Post}},
      {"UnlockDogBreed", {Dog}},
      {"UnlockDogPersonality", {Dog}},
      {"UnlockDogFav", {Dog, Favourite}},
      {"UnlockDogDescription", {Dog}},
      {"UnlockDogCoat", {Dog}},
      {"UnlockDogSex", {Dog}},
      {"UnlockDogAdoption", {Dog}},
      {"IsCurrentSkin", {Dog, DogSkin}, Gives::Truth},
      {"IsSpriteInScene", {Text}, Gives::Truth},
      {"ObserveQuestEvent", {Text}},
      {"AddQuest", {Quest}},
      {"GetMotto", {}, Gives::Text},
      {"GetSanctuaryName", {}, Gives::Text},
      {"SetQuestYarnCompleted", {Dog, Story}},
      {"IsQuestYarnCompleted", {Dog, Story}, Gives::Truth},
      {"UnlockYarn", {Story}},
      {"LockYarn", {Story}},
      {"IsYarnLocked", {Story}, Gives::Truth},
      {"IsSkinUnlocked", {Dog, DogSkin}, Gives::Truth},
      {"IsBlogPostUnlocked", {Dog, Post}, Gives::Truth},
      {"GetCurrentSkin", {Dog}, Gives::Text},
      {"StartTutorial", {Tutorial}},
      {"IsItemInInventory", {Item}, Gives::Truth},
      {"IncrementInventory", {Item, Number}, Gives::Truth},
      {"GetHC", {}, Gives::Number},
      {"GetSC", {}, Gives::Number},
      {"IncrementHC", {Number}, Gives::Truth},
      {"IsTimeOfDay", {TimeOfDay}, Gives::Truth},
      {"ChooseRandomString", {Text}, Gives::Text, LastRepeats},
      {"GetCurrentZone", {}, Gives::Text},
      {"SetCurrentZone", {Zone}},
      {"GetVariable", {Text}, Gives::Number},
      {"SetVariable", {Text, Number}},
      {"GiveReward", {RewardType, Reward, Whole, Dog}, Gives::Nothing, LastIsOptional},
      {"Debug", {Text}},
      {"PlaySound", {Sound}, Gives::Number},
      {"PlayOneShotSound", {Sound}},
      {"StopSound", {Number}},
      {"PlayMusic", {Sound}},
      {"StopMusic", {}},
  };
  return functions;
}

// Searches the commands only; a name that exists just as a function gives null here.
Maybe<const StoryCommandWord> FindStoryCommand(std::string_view name) { return Find(StoryCommands(), name); }

Maybe<const StoryFunctionWord> FindStoryFunction(std::string_view name) { return Find(StoryFunctions(), name); }

// Words the error for a command with the wrong number of arguments. The message "Not enough data
// to Fade ({0})" with the command text "Fade FF0000" becomes "Not enough data to Fade (Fade
// FF0000)"; a message without {0} has no place for the text and doesn't show it.
std::string StoryCommandWord::GetWrongCountError(std::string_view commandText) const {
  // Covers rows without a message: ShowFriendship gives "Incorrect amount of data for
  // ShowFriendship".
  if (WrongCount.empty()) return "Incorrect amount of data for " + std::string(Name);
  return Replace(WrongCount, "{0}", commandText);
}

// Several kinds share a word because a writer types the same sort of thing for them, so the word
// can't be turned back into a kind. The switch has no default, which lets a compiler warn when a
// new kind lacks a case; such a kind gets an empty text. The views point at literals and never
// expire.
std::string_view NameForWriters(StoryArgument kind) {
  using enum StoryArgument;
  // clang-format off
  switch (kind) {
    case Text: return "text";
    // The one kind that MakeStoryGrammar picks out, to record which arguments are words put on
    // show.
    case Shown: return "words";
    case Number: return "number";
    case Whole: return "whole number";
    case Share: return "0 to 1";
    case Seconds: case WalkSeconds: return "seconds";
    case Truth: return "true or false";
    case Colour: return "colour";
    case Direction: return "Left or Right";
    case Button: return "button";
    case TimeOfDay: return "time of day";
    case Variable: return "variable";
    case Vector: return "(x,y)";
    case Point: case DogPoint: return "point";
    case NewDog: case StageDog: case Dog: return "dog";
    // New, present and leaving things are separate kinds in the tables, but all of them are
    // written as a name.
    case NewSprite: case Sprite: case LeavingSprite: case NewSkeleton: case Skeleton: case LeavingSkeleton:
    case NewPerson: case Person: case LeavingPerson: case NewEmote: case Emote: case LeavingEmote: return "name";
    case Bundle: case PortraitBundle: return "bundle";
    case Picture: case TitlePicture: return "picture";
    case Material: return "material";
    case SkeletonName: return "skeleton";
    case SkeletonAnimation: case EmoteAnimation: case DogAnimation: return "animation";
    case SkeletonSkin: case DogSkin: return "skin";
    case Pose: return "pose";
    case Sound: return "sound";
    case Item: return "item";
    case Favourite: return "favourite";
    case Post: return "post";
    case Quest: return "quest";
    case Story: return "story";
    case Zone: return "zone";
    case Tutorial: return "tutorial";
    case RewardType: return "kind of reward";
    case Reward: return "reward";
  }
  // clang-format on
  return {};
}

// Accepts exactly six hex digits in either case, without a prefix: "ff8800" passes, while
// "#ff8800" has seven characters and "f80" three.
bool IsStoryColour(std::string_view word) {
  // The length test also turns away an empty word, in which find_first_not_of would find nothing
  // wrong.
  return word.size() == 6 && word.find_first_not_of("0123456789abcdefABCDEF") == word.npos;
}

// Builds the grammar from the command table and from speakers, which is JSON text. Functions play
// no part in it.
StoryGrammar MakeStoryGrammar(std::string_view speakers) {
  StoryGrammar grammar;
  for (const StoryCommandWord& word : StoryCommands()) {
    // The lookup by name creates the entry, so every row of the table gets one, retired commands
    // included, even if it has neither a flag nor shown words.
    StoryGrammar::Command& command = grammar.Commands[std::string(word.Name)];
    command.HasFlag = word.HasFlag();
    // Positions count from 0 and leave out the command's own name. ShowTitleScreen has three Shown
    // arguments and then a picture, so its set becomes 0, 1 and 2; ShowOutroScreen takes Text
    // arguments, so its set stays empty.
    for (std::size_t i = 0; i < word.Arguments.size(); ++i)
      if (word.Arguments[i] == StoryArgument::Shown) command.ShownWords.insert(i);
  }
  ReadJson(speakers, grammar.Speakers);
  return grammar;
}
