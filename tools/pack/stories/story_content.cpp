/*
 * Decides whether a word in a story names something that exists, and words the complaint if it
 * doesn't. The constructor reads the few tables and settings that are needed beside the
 * References; Check then picks a test by the kind of argument and answers an empty text when the
 * word is right. Most kinds look in a list of names, and those that depend on earlier words of the
 * command find them in the Context. Kinds that are plain values, such as numbers and colours, go
 * on to CheckValue. Skeletons are parsed when a word first needs one and kept for later checks.
 */
#include "story_content.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "content/rows/dogs/dog_animations.h"
#include "content/rows/rewards/reward_types.h"
#include "content/stories/tutorial_ids.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/scene/drawing/material.h"
#include "engine/story/compiler/wording.h"
#include "tools/pack/source_file.h"

namespace {

using Argument = StoryArgument;

// Only dogs can be sent to these by name; CheckPoint tells other actors to write a pair of
// numbers.
constexpr std::string_view DogPoints[] = {"OffScreenLeft",  "OffScreenRight", "OnScreenLeft", "OnScreenRight",
                                          "OnScreenCenter", "StepLeft",       "StepRight"};
constexpr const char* EmoteBundle = "yarnsprites";

// The names must match exactly, upper and lower case included. They are gone through a second time
// for the suggestion, so the range has to allow that.
template <class Names>
std::string Among(const std::string& what, const std::string& word, Names&& names, const std::string& where = {}) {
  if (std::ranges::find(names, word) != std::ranges::end(names)) return "";
  return Format("there is no {0} \"{1}\"{2}{3}", {what, word, where, Suggestion(word, names)});
}

template <class Enum>
auto NamesOfEnum() {
  return TypeOf<Enum>().names | std::views::transform(&Type::Name::text);
}

// Turns a test into Check's form of answer, where an empty text means that the word is right.
std::string Unless(bool isRight, const std::string& word, std::string_view wanted) {
  return isRight ? "" : Format("\"{0}\" isn't {1}", {word, wanted});
}

// Case doesn't matter here, so "left" passes as Left, unlike the names that go through Among.
bool IsOneOf(const std::string& word, std::initializer_list<std::string_view> words) {
  return std::ranges::any_of(words, [&](std::string_view one) { return EqualsIgnoreCase(word, one); });
}

// A blank would reach the stage as "_".
double NumberIn(const std::string& word) { return word.find(' ') == word.npos ? ParseDouble(word).value_or(NAN) : NAN; }

// "(1.5,-2)" gives the parts 1.5 and -2 and passes; "(2, 2)" fails, because NumberIn takes no
// blank. One character can't be both brackets, so the word has at least two here and size() - 2
// can't wrap round.
bool IsVector(const std::string& word) {
  if (!word.starts_with('(') || !word.ends_with(')')) return false;
  const std::vector<std::string> parts = Split(word.substr(1, word.size() - 2), ",");
  return parts.size() == 2 && std::isfinite(NumberIn(parts[0])) && std::isfinite(NumberIn(parts[1]));
}

// A table without a file counts as one without rows, so assets that lack it can still be checked.
std::vector<SourceRow> RowsOf(const std::filesystem::path& assets, const std::string& table) {
  const std::filesystem::path file = assets / "tables" / (table + ".json");
  return std::filesystem::exists(file) ? ReadTable(file).rows : std::vector<SourceRow>();
}

}  // namespace

// The references are kept, not copied, and must outlive this object.
StoryContent::StoryContent(const std::filesystem::path& assets, const std::string& bundle, const References& references)
    : _references(references) {
  // Rows for other bundles are left out, or CheckRows would look for their scenes in a folder that
  // doesn't have them.
  for (const auto& [line, row] : RowsOf(assets, "DogYarn"))
    if (row["YarnBundleID"].AsText() == bundle)
      _rows.push_back({row["YarnFileName"].AsText(), row["YarnStartNode"].AsText(), row["DogID"].AsText(),
                       (assets / "tables/DogYarn.json").string(), static_cast<int32_t>(line)});
  for (const auto& [line, row] : RowsOf(assets, "StoryPosts"))
    _posts.push_back({row["ID"].AsText(), (assets / "tables/StoryPosts.json").string(), static_cast<int32_t>(line)});
  // The skeleton in the row of the Heart emote is the one that all emote animations are looked up
  // in.
  for (const auto& [line, row] : RowsOf(assets, "EmoteMetadata"))
    if (row["ID"].AsText() == "Heart") _emotes = row["SpineSkeletonID"].AsText();

  // The favourites of all dogs and the shared ones go into one set, so a favourite passes
  // whichever dog it belongs to.
  const Document favourites = Document::Parse(ReadSource(assets / "settings/dog_favorites.json", "{}"));
  for (const Document& dog : favourites["dogFavorites"].Items())
    for (const Document& favourite : dog["_favorites"].Items()) _favourites.insert(favourite["FavoriteID"].AsText());
  for (const Document& favourite : favourites["sharedFavorites"].Items())
    _favourites.insert(favourite["FavoriteID"].AsText());
}

// The Context must hold what the kind needs: the bundle for a picture, the bundle and skeleton for
// an animation, the dog for a post.
std::string StoryContent::Check(Argument kind, const std::string& word, const Context& context) const {
  switch (kind) {
    case Argument::Point:
    case Argument::DogPoint:
      return CheckPoint(word, kind == Argument::DogPoint);
    case Argument::Dog:
    case Argument::NewDog:
    case Argument::StageDog:
      return CheckListed("dog", "DogDescription", word);
    case Argument::PortraitBundle:
      // "player" is no bundle but is allowed for a portrait; any other word is checked like a
      // bundle.
      if (EqualsIgnoreCase(word, "player")) return "";
      [[fallthrough]];
    case Argument::Bundle:
      // Bundles are listed in lower case, so the word may be written in any.
      return CheckListed("bundle", "bundle", ToLower(word));
    case Argument::Picture:
      return CheckInBundle("picture", word, context.Bundle);
    case Argument::Material:
      return CheckMaterial(word, context.Bundle);
    case Argument::SkeletonName:
      return CheckInBundle("skeleton", word, context.Bundle);
    case Argument::TitlePicture:
      return CheckTitlePicture(word, context.StoryDog);
    case Argument::SkeletonAnimation:
    case Argument::SkeletonSkin:
      return CheckOfSkeleton(kind, word, context.Bundle, context.Skeleton);
    case Argument::EmoteAnimation:
      return CheckOfSkeleton(Argument::SkeletonAnimation, word, EmoteBundle, _emotes);
    case Argument::DogSkin:
      // A dog's skeleton has the dog's ID as its name and lies in a bundle of that name too.
      return CheckOfSkeleton(Argument::SkeletonSkin, word, context.Dog, context.Dog);
    case Argument::DogAnimation:
      return Among("dog animation", word, NamesOfEnum<DogAnimations>());
    case Argument::Pose:
      return CheckListed("pose", "YarnNPCs", word);
    case Argument::Sound:
      return CheckListed("sound", "sound", word);
    case Argument::Item:
      return CheckListed("item", "DogItem", word);
    case Argument::Favourite:
      return Among("favourite", word, _favourites);
    case Argument::Post:
      // A dog that isn't listed is no reason to complain about the post as well. For a known one,
      // the dog "Rex" and the word "Beach" ask for the ID "Rex_Beach".
      if (!IsDog(context.Dog) || _references.NamesOf("StoryPosts").contains(context.Dog + "_" + word)) return "";
      return Format("{0} has no post \"{1}\"", {context.Dog, word});
    case Argument::Quest:
      return CheckListed("quest", "BespokeQuests", word);
    case Argument::Story:
      return CheckListed("story", "DogYarn", word);
    case Argument::Zone:
      return CheckListed("zone", "ZoneDefinition", word);
    case Argument::Tutorial:
      return Among("tutorial", word, TutorialIDs);
    case Argument::RewardType:
      // Both are names of the enum and would pass the test below, so they have to be refused
      // first.
      if (word == NameOf(RewardTypes::Recipe) || word == NameOf(RewardTypes::UnlockRecipe))
        return "a story can't give a recipe: its scene has no recipe books";
      // The first name of the enum is dropped: it is neither accepted nor suggested.
      return Among("kind of reward", word, NamesOfEnum<RewardTypes>() | std::views::drop(1));
    case Argument::Reward:
      return CheckReward(context.RewardType, word);
    default:
      return CheckValue(kind, word);
  }
}

std::string StoryContent::CheckValue(Argument kind, const std::string& word) const {
  // NAN when the word is no number. Every comparison with it is false, so the ranges below refuse
  // such a word without a test of their own.
  const double number = NumberIn(word);
  switch (kind) {
    case Argument::Number:
      return Unless(std::isfinite(number), word, "a number");
    case Argument::Whole:
      return Unless(ParseInt(word).has_value(), word, "a whole number");
    case Argument::Share:
      return Unless(number >= 0 && number <= 1, word, "a number from 0 to 1");
    case Argument::WalkSeconds:
      // Zero is refused for walking only. Anything else goes on to the test for seconds, which
      // also turns down negative and infinite times.
      if (number == 0) return "a dog that moves in no time stays where it is: use SetPosition";
      [[fallthrough]];
    case Argument::Seconds:
      return Unless(number >= 0 && std::isfinite(number), word, "a time in seconds");
    case Argument::Truth:
      return Unless(ParseBool(word).has_value(), word, "true or false");
    case Argument::Colour:
      return Unless(IsStoryColour(word), word, "a colour: write six digits for red, green and blue, such as FFD9A0");
    case Argument::Direction:
      return Unless(IsOneOf(word, {"Left", "Right"}), word, "Left or Right");
    case Argument::Button:
      return Unless(IsOneOf(word, {"1", "2"}), word, "1 or 2");
    case Argument::TimeOfDay:
      return Unless(IsOneOf(word, {"Night", "Dawn", "Noon", "Dusk"}), word, "Night, Dawn, Noon or Dusk");
    case Argument::Variable:
      return Unless(word.starts_with('$'), word, "a variable's name, such as $worn");
    case Argument::Vector:
      return Unless(IsVector(word), word, "a pair of numbers such as (2,2)");
    // Kinds that neither switch knows have no rule, and any word passes.
    default:
      return "";
  }
}

// The order decides which message is given. A pair of numbers is right for everyone; after that a
// dog's word without a bracket has to be one of DogPoints. A broken pair such as "(1,2" goes on to
// the last line, which shows how a point is written.
std::string StoryContent::CheckPoint(const std::string& word, bool isOfDog) const {
  if (IsVector(word)) return "";
  if (isOfDog && !word.starts_with('(')) return Among("point", word, DogPoints);
  if (std::ranges::count(DogPoints, word)) return Format("\"{0}\" is a point for dogs only: write (x,y)", {word});
  if (NamesDog(word)) return CheckListed("dog", "DogDescription", word);
  return Unless(false, word, "a point such as (1.5,-2)");
}

// The set is asked first, and Among searches it again only to word the complaint.
std::string StoryContent::CheckListed(const std::string& what, const std::string& list, const std::string& word) const {
  const References::Names& names = _references.NamesOf(list);
  return names.contains(word) ? "" : Among(what, word, names);
}

// A bundle that isn't there has been named already.
std::string StoryContent::CheckInBundle(const std::string& what, const std::string& word,
                                        const std::string& bundle) const {
  // References keeps such lists under names like "picture in park", so this text is the key of the
  // list and not just part of a message.
  const std::string kind = what + " in " + bundle;
  if (!_references.Missing("bundle", bundle).empty() || _references.Missing(kind, word).empty()) return "";
  return Format("there is no {0} \"{1}\" in {2}{3}", {what, word, bundle, Suggestion(word, _references.NamesOf(kind))});
}

// Any other file of that name would be read as a material that changes nothing.
std::string StoryContent::CheckMaterial(const std::string& word, const std::string& bundle) const {
  if (!_references.Missing("bundle", bundle).empty() || _references.ReadFile(bundle, Material::FileOf(word))) return "";
  return Format("there is no material \"{0}\" in {1}", {word, bundle});
}

std::string StoryContent::CheckTitlePicture(const std::string& word, const std::string& dog) const {
  // With the story's dog known, the picture has to be in that dog's bundle. Without one, a picture
  // that passes for some dog will do.
  if (!dog.empty()) return CheckInBundle("picture", word, dog);
  const auto hasIt = [&](const std::string& any) { return CheckInBundle("picture", word, any).empty(); };
  return std::ranges::any_of(_references.NamesOf("DogDescription"), hasIt) ? ""
                                                                           : "no dog has a picture \"" + word + "\"";
}

std::string StoryContent::CheckOfSkeleton(Argument kind, const std::string& word, const std::string& bundle,
                                          const std::string& name) const {
  // The entry is made before the file is read and stays null if there is none, so each skeleton is
  // looked for only once.
  const auto [known, isNew] = _skeletons.try_emplace(bundle + "/" + name);
  if (const SharedBytes file = isNew ? _references.ReadFile(bundle, name + "_SkeletonData") : SharedBytes())
    known->second = SkeletonData::Parse(file);
  // Without the skeleton's data there are no names to compare with, so the word passes.
  if (!known->second) return "";
  if (kind == Argument::SkeletonSkin)
    return Among("skin", word, known->second->skins | std::views::transform(&SkeletonData::Skin::name), " of " + name);
  return Among("animation", word, known->second->animations | std::views::transform(&SkeletonData::Animation::name),
               " of " + name);
}

std::string StoryContent::CheckReward(const std::string& type, const std::string& word) const {
  // These three have lists of their own, which allow a suggestion. Other types are left to
  // MissingReward, which answers what is missing.
  if (type == NameOf(RewardTypes::Item)) return CheckListed("item", "DogItem", word);
  if (type == NameOf(RewardTypes::Furniture)) return CheckListed("furniture", "FurnitureDefinition", word);
  if (type == NameOf(RewardTypes::Loyalty)) return CheckListed("dog", "DogDescription", word);
  const std::string missing = _references.MissingReward(type, word);
  return missing.empty() ? "" : "there is no " + missing;
}
