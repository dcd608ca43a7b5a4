#pragma once
#include <string>
#include <string_view>
#include <vector>

// What a dog wears is a list of skins: a body, which the bare dog is too, and perhaps a hat and something at its neck.
namespace DogSkins {

inline constexpr std::string_view Bare = "01";

// The last one of a kind ("Neck", "Hat" or "Body"), or nothing.
std::string Worn(const std::vector<std::string>& worn, std::string_view kind);
void Change(std::vector<std::string>& worn, std::string_view kind, std::string skinID);  // for another, or for nothing
void PutOn(std::vector<std::string>& worn, std::string skinID);

}  // namespace DogSkins
