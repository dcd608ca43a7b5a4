#pragma once
#include <cstdint>
#include <span>
#include <string>

// Reads the words of a command line. One that is missing, or isn't what is asked for, throws an ArgumentError.
//
//   _dogData.GetDog(Word(words, 1))->Level = Whole(words, 2);
namespace CommandWords {

const std::string& Word(std::span<const std::string> words, std::size_t index);
int32_t Whole(std::span<const std::string> words, std::size_t index);
float Decimal(std::span<const std::string> words, std::size_t index);
bool Truth(std::span<const std::string> words, std::size_t index);

}  // namespace CommandWords
