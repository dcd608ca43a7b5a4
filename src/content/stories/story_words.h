#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/lifetime.h"
#include "engine/story/compiler/story_compiler.h"

// Every command and function that a story may use, with what it takes. The runner counts words by this table, and the
// packer checks scripts against it.
//
//   if (const auto command = FindStoryCommand(words[0]); command && !command->Accepts(words.size())) ...

enum class StoryArgument : uint8_t {
  // Plain values.
  Text,
  Shown,  // words that the player reads; "_" stands for a blank
  Number,
  Whole,
  Share,        // 0 to 1
  Seconds,      // 0 or more
  WalkSeconds,  // more than 0
  Truth,
  Colour,     // RRGGBB
  Direction,  // Left or Right
  Button,     // 1 or 2
  TimeOfDay,
  Variable,  // its name, with the $
  Vector,    // (x,y)
  Point,     // (x,y), or a dog for its head
  DogPoint,  // (x,y), or a named point such as OnScreenLeft

  // Who is on the stage: brought by a command, needed by it, or taken away.
  NewDog,
  StageDog,
  NewSprite,
  Sprite,
  LeavingSprite,
  NewSkeleton,
  Skeleton,
  LeavingSkeleton,
  NewPerson,
  Person,
  LeavingPerson,
  NewEmote,
  Emote,
  LeavingEmote,

  // Content. What lies in a bundle follows that bundle's id.
  Bundle,
  PortraitBundle,  // or "player"
  Picture,
  TitlePicture,  // in the bundle of the story's dog
  Material,
  SkeletonName,
  SkeletonAnimation,
  SkeletonSkin,
  EmoteAnimation,
  DogAnimation,
  DogSkin,
  Pose,
  Sound,

  // Rows and other ids.
  Dog,
  Item,
  Favourite,
  Post,  // follows its dog
  Quest,
  Story,
  Zone,
  Tutorial,
  RewardType,
  Reward,  // follows its type
};
std::string_view NameForWriters(StoryArgument kind);  // "dog", "seconds"
bool IsStoryColour(std::string_view word);

struct StoryCommandWord {
  enum Rule : uint8_t {
    Counted,    // exactly these words
    Flagged,    // and after them the don't-wait flag, which the compiler writes
    Uncounted,  // the runner takes any number
    Retired,    // the same, and it only logs that it does nothing
  };

  std::string_view Name;
  std::vector<StoryArgument> Arguments;
  Rule Is = Counted;
  std::string_view WrongCount;  // {0}: the whole command

  bool HasFlag() const { return Is == Flagged; }
  std::size_t Tokens() const { return 1 + Arguments.size() + HasFlag(); }  // with the name and the flag
  bool Accepts(std::size_t tokens) const { return Is == Uncounted || Is == Retired || tokens == Tokens(); }
  std::string GetWrongCountError(std::string_view commandText) const;
};

struct StoryFunctionWord {
  enum Result : uint8_t { Nothing, Truth, Number, Text };
  enum Rule : uint8_t { Counted, LastIsOptional, LastRepeats };

  std::string_view Name;
  std::vector<StoryArgument> Arguments;
  Result Gives = Nothing;
  Rule Is = Counted;

  int32_t ArgumentCount() const { return Is == Counted ? static_cast<int32_t>(Arguments.size()) : -1; }  // -1: any
};

std::span<const StoryCommandWord> StoryCommands();
std::span<const StoryFunctionWord> StoryFunctions();  // in the order in which they are registered
Maybe<const StoryCommandWord> FindStoryCommand(std::string_view name);
Maybe<const StoryFunctionWord> FindStoryFunction(std::string_view name);

// For the compiler; the speakers come from assets/stories/speakers.json, given as its text.
StoryGrammar MakeStoryGrammar(std::string_view speakers = "{}");
