/*
 * Composes the pictures of a rig's figures as SVG text from parts that are drawn once and then
 * coloured, marked or dressed for each figure. PaintFigures loads the parts, the rig and the list
 * of figures, joins rig and figure into one skeleton text and learns from the parsed skeleton
 * which pictures are needed. Each picture's name is split into garment and part, and Paint builds
 * it in the box that the rig gives for the part. Shapes carry classes and the style sheet carries
 * the colours, so the same drawing serves different figures.
 */
#include "tools/pack/dog_art.h"

#include <simdjson.h>

#include <algorithm>
#include <map>
#include <pugixml.hpp>
#include <sstream>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/motion/skeleton_data.h"
#include "source_file.h"

namespace {

using simdjson::dom::array;
using simdjson::dom::element;
using simdjson::dom::object;

// Compares whole words of the attribute, so "shape" isn't found in "shape-low".
bool HasClass(const pugi::xml_node& node, std::string_view wanted) {
  std::istringstream classes(node.attribute("class").value());
  return std::find(std::istream_iterator<std::string>(classes), {}, wanted) != std::istream_iterator<std::string>();
}

// The nodes are gathered first, so PaintPart can remove them while it walks the list. The dot in
// the query keeps the search below this node; without it the whole document would be searched.
std::vector<pugi::xml_node> PathsOf(const pugi::xml_node& picture, std::string_view wanted) {
  std::vector<pugi::xml_node> paths;
  for (const pugi::xpath_node& found : picture.select_nodes(".//path"))
    if (HasClass(found.node(), wanted)) paths.push_back(found.node());
  return paths;
}

void CopyChildren(const pugi::xml_node& from, pugi::xml_node to) {
  for (const pugi::xml_node& child : from) to.append_copy(child);
}

// The drawn parts: each <g id> at the top of a file in parts/ is a picture with its pivot at 0 0. Their
// classes are colours.
class Parts {
 public:
  explicit Parts(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& file : std::filesystem::directory_iterator(folder))
      if (file.path().extension() == ".svg") files.push_back(file.path());
    // Folders are listed in no fixed order. Sorting keeps the order of the styles the same, and
    // also which file wins if two have a part of the same id: the last.
    std::ranges::sort(files);
    for (const auto& path : files) {
      pugi::xml_document& file = _files.emplace_back();
      if (const auto result = file.load_file(path.c_str()); !result)
        throw InvalidDataError(path.string() + ": " + result.description());
      // The first child is the file's <svg>, so parts are found directly below it and not deeper.
      for (const pugi::xml_node& child : file.first_child()) {
        if (std::string_view(child.name()) == "style") Styles += child.text().get();
        if (const std::string id = child.attribute("id").value(); !id.empty()) _pictures[id] = child;
      }
    }
  }

  // Gives an empty node for an unknown name, which suits markings that a part may lack; Get throws
  // instead.
  pugi::xml_node Find(const std::string& name) const {
    const auto found = _pictures.find(name);
    return found == _pictures.end() ? pugi::xml_node() : found->second;
  }
  pugi::xml_node Get(const std::string& name) const {
    if (const pugi::xml_node found = Find(name)) return found;
    throw InvalidDataError("No part is called \"" + name + "\"");
  }

  std::string Styles;

 private:
  // The nodes in the map point into these documents. A deque leaves its elements in place as it
  // grows, so they stay valid.
  std::deque<pugi::xml_document> _files;
  std::map<std::string, pugi::xml_node> _pictures;
};

// A group that shows only inside the paths.
pugi::xml_node InsertClipped(pugi::xml_node into, const pugi::xml_node& after,
                             const std::vector<pugi::xml_node>& paths) {
  // The id is fixed, so a document can hold one such clip; Paint starts a new document for each
  // picture. Just the outlines are copied, without their classes.
  pugi::xml_node clip = into.insert_child_after("clipPath", after);
  clip.append_attribute("id") = "clip";
  for (const pugi::xml_node& path : paths)
    clip.append_child("path").append_attribute("d") = path.attribute("d").value();
  pugi::xml_node group = into.insert_child_after("g", clip);
  group.append_attribute("clip-path") = "url(#clip)";
  return group;
}

// Markings lie on the coat, inside the part's shape.
void PaintPart(const Parts& parts, const std::string& name, const std::vector<std::string>& markings,
               pugi::xml_node into) {
  const pugi::xml_node part = parts.Get(name);
  CopyChildren(part, into);
  // Cloth outlines only tell where garments go, and would otherwise be painted over the coat.
  for (pugi::xml_node cloth : PathsOf(into, "cloth")) cloth.parent().remove_child(cloth);
  const std::vector<pugi::xml_node> shape = PathsOf(into, "shape");
  std::vector<pugi::xml_node> marks;
  // The marking "spots" on a part with data-paint "head" is the part "spots@head". Where there is
  // none, the marking is left out for this part.
  for (const std::string& marking : markings)
    if (const pugi::xml_node mark = parts.Find(marking + "@" + part.attribute("data-paint").value()))
      marks.push_back(mark);
  if (shape.empty() || marks.empty()) return;

  // The marks come right after the last shape, so what follows it in the drawing, such as lines,
  // still lies over them.
  pugi::xml_node coat = shape.back().parent(), marked = InsertClipped(coat, shape.back(), shape);
  for (const pugi::xml_node& mark : marks) CopyChildren(mark, marked);
  coat.insert_copy_after(marked, marked);  // or the coat would shine through at the soft edge
}

// A garment is a pattern, cut to the part's cloth and hemmed.
void PaintGarment(const Parts& parts, const std::string& pattern, const std::string& part, pugi::xml_node into) {
  const std::vector<pugi::xml_node> cloth = PathsOf(parts.Get(part), "cloth");
  if (cloth.empty()) throw InvalidDataError("\"" + part + "\" has no cloth to make \"" + pattern + "\" of");
  pugi::xml_node garment = InsertClipped(into, into.last_child(), cloth);
  CopyChildren(parts.Get(pattern), garment);
  // The hem comes after the pattern, to lie over it, and inside the clipped group, so it can't
  // reach beyond the cloth.
  for (const pugi::xml_node& path : cloth) {
    pugi::xml_node hem = garment.append_child("path");
    hem.append_attribute("class") = "hem";
    hem.append_attribute("d") = path.attribute("d").value();
  }
}

// A colour may name another one.
std::string ColourStyles(object rig, object figure) {
  std::map<std::string, std::string> colours;
  // The figure comes second, so its colours replace the rig's of the same name.
  for (const object source : {rig, figure}) {
    object given;
    if (source["colours"].get(given)) continue;
    for (const auto [name, colour] : given) colours[std::string(name)] = std::string_view(colour);
  }
  // With "ear": "coat" and "coat": "#a06030", the ear becomes "#a06030" too.
  for (auto& [name, colour] : colours)
    if (const auto other = colours.find(colour); other != colours.end()) colour = other->second;

  std::ostringstream styles;
  for (const auto& [name, colour] : colours) styles << '.' << name << "{fill:" << colour << '}';
  // Writes its rule only if the colour is given, so a rig without "nose" gets no rule for lines.
  const auto also = [&](const char* classes, const char* property, const char* name, const std::string& more = "") {
    if (colours.contains(name)) styles << classes << '{' << property << ':' << colours[name] << more << '}';
  };
  // Stays at 0.5 if the figure says nothing, which gives the ear tips an opacity of 0.25.
  double frost = 0.5;
  (void)figure["frost"].get(frost);
  also(".frost", "fill", "muzzle-grey", ";opacity:" + std::to_string(frost));
  also(".ear-tip", "fill", "muzzle-grey", ";opacity:" + std::to_string(frost / 2));
  also(".line", "stroke", "nose");
  also(".fold,.crease", "stroke", "shade");
  return styles.str();
}

// "jumper-stripes@torso-low.sit": a garment and the part that it covers; a part alone has no garment.
struct PictureName {
  std::string garment, part;
  // Without "@" the search gives npos, and npos + 1 is 0, so the whole name is the part. The
  // example above has 28 characters and its part 13, which leaves 14 for the garment.
  explicit PictureName(const std::string& name) : part(name.substr(name.find('@') + 1)) {
    if (part.size() < name.size()) garment = name.substr(0, name.size() - part.size() - 1);
  }
};

PaintedPicture Paint(const Parts& parts, const PictureName& name, const std::vector<std::string>& markings,
                     object sizes, const std::string& styles) {
  constexpr int64_t margin = 2;  // for half-covered pixels
  // Width, height and how far the pivot lies from the left and upper edges. {100, 60, 50, 40}
  // becomes 104 x 64 with the pivot at (52, 42), so the viewBox is "-52 -42 104 64" and the part's
  // 0 0 falls on the pivot.
  const array box = sizes.at_key(name.part);
  const int64_t width = int64_t(box.at(0)) + 2 * margin, height = int64_t(box.at(1)) + 2 * margin;
  const int64_t x = int64_t(box.at(2)) + margin, y = int64_t(box.at(3)) + margin;

  pugi::xml_document document;
  pugi::xml_node svg = document.append_child("svg");
  svg.append_attribute("xmlns") = "http://www.w3.org/2000/svg";
  svg.append_attribute("width") = width;
  svg.append_attribute("height") = height;
  svg.append_attribute("viewBox") = Format("{0} {1} {2} {3}", {-x, -y, width, height}).c_str();
  svg.append_child("style").text() = styles.c_str();
  if (name.garment.empty())
    PaintPart(parts, name.part, markings, svg);
  else
    PaintGarment(parts, name.garment, name.part, svg);

  std::ostringstream text;
  document.save(text, "", pugi::format_raw | pugi::format_no_declaration);
  PaintedPicture painted{
      .svg = text.str(), .width = static_cast<int32_t>(width), .height = static_cast<int32_t>(height)};
  // As fractions with y up: the box above gives 0.5 and 1 - 42 / 64 = 0.34375.
  painted.pivot = {static_cast<float>(x) / width, 1 - static_cast<float>(y) / height};
  return painted;
}

}  // namespace

std::filesystem::path FigureListIn(const std::filesystem::path& folder) {
  return folder / (folder.filename().string() + ".json");
}

std::vector<PaintedFigure> PaintFigures(const std::filesystem::path& folder) {
  const Parts parts(folder / "parts");
  const std::string rigText = ReadSource(folder / "rig.json");
  // A parser's next document replaces its last one, and the rig is still read while the figures
  // are gone through, so each has its own.
  simdjson::dom::parser rigParser, listParser;
  const object rig = rigParser.parse(rigText);
  const array figures =
      listParser.parse(ReadSource(FigureListIn(folder), R"([{"id":")" + folder.filename().string() + "\"}]"));

  std::vector<PaintedFigure> painted;
  for (const object figure : figures) {
    PaintedFigure& added = painted.emplace_back();
    added.id = std::string_view(figure["id"]);
    // The rig's last brace is cut off and the figure put in as one more member: {"a":1} becomes
    // {"a":1,"figure":{...}}. The rig needs a member of its own, or the comma would come first.
    added.skeleton = rigText.substr(0, rigText.rfind('}')) + ",\"figure\":" + simdjson::minify(figure) + "}";

    std::vector<std::string> markings;
    if (array given; !figure["markings"].get(given))
      for (const std::string_view marking : given) markings.emplace_back(marking);
    const std::string styles = parts.Styles + ColourStyles(rig, figure);
    const auto data = SkeletonData::Parse(added.skeleton);
    for (const std::string& picture : data->pictures) {
      // The skeleton's names begin with the figure's id and one more character, which are cut off
      // to find the part; the finished picture gets the full name back.
      const PictureName name(picture.substr(added.id.size() + 1));
      added.pictures.push_back(Paint(parts, name, markings, rig["pictures"], styles));
      added.pictures.back().name = picture;
    }
  }
  return painted;
}
