#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/story/story_program.h"

// Reads one line of a script from left to right. What doesn't fit throws InvalidDataError, in words for the writer.
//
//   StoryLineReader reader("set $seen = $seen + 1", {});
//   if (reader.TakeWord("set")) name = reader.Variable(), reader.Expect("="), value = reader.Expression();
class StoryLineReader {
 public:
  // `arguments`: the names of the scene's own.
  StoryLineReader(std::string_view line, std::span<const std::string> arguments) : _rest(line), _arguments(arguments) {}

  bool IsAtEnd();
  bool Peek(std::string_view sign) { return !IsAtEnd() && _rest.starts_with(sign); }
  bool Take(std::string_view sign);
  bool TakeWord(std::string_view word);  // not where it only begins a longer one
  void Expect(std::string_view sign);
  void ExpectEnd();

  std::string Name(std::string_view what);  // what is missing if there is none: "a scene's name"
  std::string Variable();
  StoryExpression Expression();
  std::vector<StoryExpression> Values();  // "(a, b)"; none without the bracket

  // Texts with values in braces, as Joined: plain text and values by turns, beginning and ending with text.
  StoryExpression RestAsText() { return TextUpTo(""); }
  StoryExpression CommandWord();  // up to a blank or "]", or what stands in quotes

 private:
  StoryExpression Operation(std::size_t level);
  StoryExpression Operand();
  StoryExpression Number();
  StoryExpression QuotedText();
  StoryExpression TextUpTo(std::string_view ends);
  std::string_view PeekWord();
  [[noreturn]] void ThrowExpected(std::string_view what);

  std::string_view _rest;
  std::span<const std::string> _arguments;
  int32_t _parts = 0;
};

// A Joined that holds only one text or only one value, as that.
StoryExpression Simplified(StoryExpression joined);
