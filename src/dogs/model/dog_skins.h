#pragma once
#include <string>
#include <string_view>
#include <vector>

// What a dog wears is a list of skins: a body, which the bare dog is too, and perhaps a hat and something at its neck.
namespace DogSkins {

inline constexpr std::string_view Bare = "01";

void PutOn(std::vector<std::string>& worn, std::string skinID);  // in place of the last one of its kind

}  // namespace DogSkins
