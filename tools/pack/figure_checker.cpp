/*
 * Compares the names used in a rig's folder with what its drawings and its rig offer, and adds a
 * suggestion to each problem. CheckPictures looks at the rig alone: what skins and animations show
 * must be listed under "pictures". CheckFigures then goes through the figures, testing markings
 * and colours against the names gathered from the drawings, and parts against those that
 * PartsOfKind derives from the rig.
 */
#include "figure_checker.h"

#include <algorithm>
#include <pugixml.hpp>
#include <set>

#include "bundle_rules.h"
#include "dog_art.h"
#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/values/values.h"
#include "engine/story/compiler/wording.h"
#include "source_file.h"

namespace {

using Names = std::set<std::string>;

// What the parts' drawings offer to figures: each class is a colour, and "mask@skull" is the marking "mask".
struct DrawnNames {
  Names Markings, Colours;

  explicit DrawnNames(const std::filesystem::path& parts) {
    for (const std::filesystem::path& file : FindFiles(parts, "*.svg")) {
      pugi::xml_document drawing;
      drawing.load_file(file.c_str());
      // Only ids directly below the root element count as markings, while classes are gathered at
      // any depth.
      for (const pugi::xpath_node& found : drawing.select_nodes("/*/*/@id[contains(., '@')]"))
        Markings.insert(Split(found.attribute().value(), "@").front());
      for (const pugi::xpath_node& found : drawing.select_nodes("//@class"))
        for (std::string& colour : Split(found.attribute().value(), " ")) Colours.insert(std::move(colour));
    }
  }
};

// Those drawn for "ear", which stands in the skins as "ear-{earL}".
Names PartsOfKind(const std::string& kind, const Document& rig) {
  Names parts;
  for (const Document& skin : rig["skins"].Items())
    for (const Document& slot : skin["slots"].Items())
      for (const std::string& place : {"{" + kind + "}", "{" + kind + "L}", "{" + kind + "R}"}) {
        // Without an '@', find gives npos, and adding 1 makes it 0, so the whole text is the stem.
        const std::string worn = slot.AsText(), stem = worn.substr(worn.find('@') + 1);
        if (!stem.ends_with(place)) continue;
        // For the stem "ear-{earL}" this is 10 - 6 = 4; the picture "ear-round.sit" begins with
        // the same "ear-", so "round" is a part of the kind "ear".
        const std::size_t start = stem.size() - place.size();
        for (const std::string& picture : rig["pictures"].Names())
          if (picture.starts_with(stem.substr(0, start)))
            parts.insert(picture.substr(start, picture.find('.') - start));
      }
  return parts;
}

// What its skins wear and its animations show, but for "tail-{tail}" and the like, which some figures lack on purpose.
std::vector<std::string> PicturesShown(const Document& rig) {
  std::vector<std::string> shown;
  const auto add = [&](const Document& picture) {
    // An empty name shows no picture, so there is nothing to look for.
    if (const std::string name = picture.AsText(); !name.empty() && name.find('{') == name.npos) shown.push_back(name);
  };
  for (const Document& skin : rig["skins"].Items()) std::ranges::for_each(skin["slots"].Items(), add);
  for (const char* moves : {"loops", "animations"})
    for (const Document& animation : rig[moves].Items())
      for (const Document& slot : animation["slots"].Items())
        for (const Document& key : slot["picture"].Items()) add(key[1]);
  return shown;
}

std::vector<std::string> CheckPictures(const std::string& file, const std::string& text, const Document& rig) {
  // Skins and animations leave out the ending, so it is cut off here. The problems are a set
  // because a picture may be shown many times, and each search starts at the top, giving the same
  // message again.
  Names known, problems;
  for (const std::string& name : rig["pictures"].Names()) known.insert(name.substr(0, name.find('.')));
  for (const std::string& name : PicturesShown(rig)) {
    std::size_t position = 0;
    if (!known.contains(name))
      problems.insert(Format("{0}:{1}: \"pictures\" has no size of \"{2}\"{3}",
                             {file, LineOf(text, name, position), name, Suggestion(name, known)}));
  }
  return {problems.begin(), problems.end()};
}

}  // namespace

std::vector<std::string> CheckFigures(const std::filesystem::path& folder) {
  const std::string rigFile = (folder / "rig.json").string(), rigText = ReadSource(rigFile);
  const std::string file = FigureListIn(folder).string(), text = ReadSource(file, "[]");
  const Document rig = Document::Parse(rigText), figures = Document::Parse(text);
  const DrawnNames drawn(folder / "parts");
  std::vector<std::string> problems = CheckPictures(rigFile, rigText, rig);
  std::size_t start = 0;  // of the figure
  const auto expect = [&](const std::string& kind, const std::string& name, const Names& known) {
    if (known.contains(name)) return;
    // A copy, so that looking for one name doesn't move the start for the figure's other names.
    std::size_t position = start;
    const int line = LineOf(text, name, position);
    problems.push_back(
        Format("{0}:{1}: there is no {2} \"{3}\"{4}", {file, line, kind, name, Suggestion(name, known)}));
  };
  for (const Document& figure : figures.Items()) {
    // Called only to move `start` on to this figure; otherwise a name that an earlier figure uses
    // too would be reported at that figure's line.
    LineOf(text, figure["id"].AsText(), start);
    const Document &parts = figure["parts"], &colours = figure["colours"];
    for (const std::string& kind : parts.Names()) expect(kind, parts[kind].AsText(), PartsOfKind(kind, rig));
    for (const Document& marking : figure["markings"].Items()) expect("marking", marking.AsText(), drawn.Markings);
    for (const std::string& name : colours.Names()) {
      expect("colour", name, drawn.Colours);
      const std::string colour = colours[name].AsText();
      // A colour's value is either a hex colour or the name of another colour in the drawings.
      // What begins with '#' but can't be read is looked up as a name and so reported.
      if (!colour.starts_with('#') || !Color::TryFromHex(colour)) expect("colour", colour, drawn.Colours);
    }
  }
  return problems;
}
