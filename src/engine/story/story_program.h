#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"

struct StoryExpression {
  enum class Type : int32_t {
    Null,
    Text,
    Number,
    Bool,
    Variable,  // Text is its name
    Argument,  // of the scene; Number is its place
    Function,  // Text is its name
    Operator,  // Text is its sign; with one operand or two
    Joined,    // the texts of its operands, one after another
    Shown,     // Text is the id of a text that is translated, and the operands are its values
  };
  Type Is = Type::Null;
  std::string Text;
  double Number = 0;
  std::vector<StoryExpression> Operands;
  bool operator==(const StoryExpression&) const = default;
  DESCRIBE(Is, Text, Number, Operands)
};

struct StoryStep {
  enum class Type : int32_t {
    Line,        // Values: one that is Shown
    Choose,      // Values: the options, all Shown; Targets: where each goes on
    Command,     // Name; Values: a word each
    Set,         // Name = Values[0]
    Do,          // Values[0], for what it does
    Jump,        // to Targets[0]
    JumpUnless,  // to Targets[0], unless Values[0] holds
    Go,          // to the scene Name for good, with Values as its arguments
    Call,        // the same, and back
    Return,      // to the caller; without one the story ends
  };
  Type Is = Type::Return;
  std::string Name;
  std::vector<StoryExpression> Values;
  std::vector<int32_t> Targets;  // steps of the same scene
  int32_t Line = 0;              // in the source
  DESCRIBE(Is, Name, Values, Targets, Line)
};

struct StoryScene {
  std::string Name, File;
  int32_t Line = 0;
  bool IsStart = false;  // written as `story`: the game may start here although no list says so
  std::vector<std::string> Arguments;
  std::vector<StoryStep> Steps;
  DESCRIBE(Name, File, Line, IsStart, Arguments, Steps)
};

// What the player reads: a line, an option, words of a command, or a speaker's name.
struct StoryText {
  std::string English;                              // {0}, {1} stand for its values
  std::string Speaker;                              // the id of the text that is the speaker's name
  std::string Colour;                               // of a speaker's name: RRGGBB
  std::map<std::string, std::string> Translations;  // by language code
  DESCRIBE(English, Speaker, Colour, Translations)
};

// A compiled script, as it lies in a content bundle. It has all that it needs: shared scenes, speakers, translations.
//
//   _bundles.GetAssetFromBundleAsync<StoryProgram>("stories", "Prologue", {*this, [this](auto story) { ... }});
struct StoryProgram {
  static constexpr std::string_view Pause = ".";    // the id and the text of the line that waits for a tap
  static constexpr std::string_view Skip = "Skip";  // those of the option that gets no button

  std::vector<StoryScene> Scenes;
  std::map<std::string, StoryText> Texts;  // by id
  DESCRIBE(Scenes, Texts)

  Maybe<const StoryScene> FindScene(std::string_view name) const;
  // In the language, or else in English; empty for an unknown id.
  std::string GetText(const std::string& id, const std::vector<std::string>& values, const std::string& language) const;

  std::string Store() const;
  static std::shared_ptr<const StoryProgram> Parse(std::string_view stored);  // throws InvalidDataError if damaged
};
