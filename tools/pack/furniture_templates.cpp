/*
 * Turns each piece of the furniture file into one XML template, kept as text under the piece's id.
 * A PieceTemplate builds its whole document in the constructor: the root, view and layers nodes
 * come first because the later steps append to them, then layers and seats, and lamp, switch and
 * guidance target only where the piece calls for them. Text() just prints the finished document.
 * An InvalidDataError from a step goes on to the caller with the file and the id put before it.
 */
#include "furniture_templates.h"

#include <pugixml.hpp>
#include <sstream>
#include <vector>

#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "source_file.h"

namespace {

using Attributes = std::initializer_list<std::pair<const char*, std::string>>;

// Returns the new node, so that calls can be nested to build downwards. pugixml copies each value
// into the document, so the strings in the list may be temporaries.
pugi::xml_node Add(pugi::xml_node parent, const char* element, Attributes attributes = {}) {
  pugi::xml_node added = parent.append_child(element);
  for (const auto& [name, value] : attributes) added.append_attribute(name) = value.c_str();
  return added;
}

std::string Point(double x, double y) { return Format("{0} {1}", {x, y}); }
std::string Point(const Document& pair) { return Point(pair[0].AsDouble(), pair[1].AsDouble()); }

bool IsOn(const std::string& layer) { return layer.starts_with("on"); }  // "on", "on2" ...

// Above the piece's own order. A seated dog has 2 to 4 with its toy, and SortOrderFront is 10.
int32_t OrderOf(const std::string& layer) {
  if (layer == "shadow") return -1;
  if (layer == "back") return 0;
  // The off and on pictures share one order, as they take turns in the same place: AddLayer leaves
  // the on layers inactive.
  if (layer == "off" || IsOn(layer)) return 1;
  if (layer == "front") return 10;
  throw InvalidDataError("There is no kind of layer \"" + layer + "\"");
}

class PieceTemplate {
 public:
  // For the id "sofa" in the bundle "home" the pictures begin with "home:sofa_", to which each
  // layer adds its name.
  PieceTemplate(const Document& piece, const std::string& bundle)
      : _piece(piece), _pictures(bundle + ":" + piece["id"].AsText() + "_") {
    AddRoot();
    for (const Document& layer : piece["layers"].Items()) AddLayer(layer.AsText());
    AddSeats();
    if (piece["lamp"].Exists()) AddLamp(piece["lamp"]);
    // Only the loop over the layers fills _onLayers, so this has to come after it. A piece without
    // an on layer gets no switch, even if it has a lamp.
    if (!_onLayers.empty()) AddSwitch();
    if (piece["target"].Exists()) AddGuidanceTarget();
  }

  std::string Text() const {
    std::ostringstream text;
    _document.save(text, "  ", pugi::format_indent | pugi::format_no_declaration);
    return text.str();
  }

 private:
  static constexpr std::string_view Layers = "FurnitureRenderer/Layers";

  // Clips turn and swell it around the middle of its front edge.
  void AddRoot() {
    // Measured from the anchor: a piece 200 wide with its anchor at 80 has its middle at 200 / 2 -
    // 80 = 20, and the corner gets the opposite, -20.
    const double middle = _piece["size"][0].AsDouble() / 2 - _piece["anchor"][0].AsDouble();
    _root = Add(_document, "furniturePiece",
                {{"picture", _pictures + "back"}, {"middle", Point(middle, 0)}, {"corner", Point(-middle, 0)}});
    _view = Add(_root, "FurnitureItemView", {{"_isAlignedLeft", _piece["alignedLeft"].AsBool() ? "true" : "false"}});
    _layers = Add(_root, "at", {{"path", std::string(Layers)}});
    // A piece that doesn't say is touchable; only a false turns off the collider, which sits on
    // the back layer.
    if (!_piece["touchable"].AsBool(true))
      Add(Add(_layers, "at", {{"path", "back"}}), "FurnitureCollider", {{"enabled", "false"}});
  }

  // What shines by itself is hardly darkened at night.
  void AddLayer(const std::string& layer) {
    const std::string path = Format("{0}/{1}", {Layers, layer});
    // Each layer gets this entry, the back too. An unknown layer name throws here, in OrderOf.
    Add(_view, "_renderData", {{"Renderer", path}, {"SortingOrder", std::to_string(OrderOf(layer))}});
    if (IsOn(layer)) _onLayers.push_back(path);
    // The root already carries the back's picture, so the back gets no layer node of its own.
    if (layer == "back") return;
    if (layer == "shadow") Add(Add(_layers, "at", {{"path", "back"}}), "FurnitureCollider", {{"_shadow", path}});
    Add(_layers, "furnitureLayer",
        {{"name", layer},
         {"picture", _pictures + layer},
         {"active", IsOn(layer) ? "false" : "true"},
         {"light", IsOn(layer) && _piece["lamp"].Exists() ? "0.4" : "1"}});
  }

  void AddSeats() {
    std::vector<std::string> names;
    // The name is formatted before the vector grows, so the seats count from DogSpot0.
    for (const Document& seat : _piece["seats"].Items())
      Add(_root, "object",
          {{"name", names.emplace_back(Format("DogSpot{0}", {names.size()}))}, {"position", Point(seat["at"])}});
    // In the order of the seats, as "DogSpot0, DogSpot1". Without seats the attribute is left out
    // altogether.
    if (!names.empty()) _view.append_attribute("DogSpots") = Join(names, ", ").c_str();
  }

  void AddLamp(const Document& lamp) {
    // The name has to match the Glow path in AddSwitch. The piece gives one colour, from which two
    // are made by different endings.
    Add(_root, "furnitureLamp",
        {{"name", "Glow"},
         {"position", Point(lamp["at"])},
         {"radius", lamp["radius"].ToJson()},
         {"day", lamp["colour"].AsText() + "1F"},
         {"color", lamp["colour"].AsText() + "66"}});
  }

  void AddSwitch() {
    // With a lamp, On becomes "FurnitureAnimator.Play; Glow/Object.SetActive(true)"; without one,
    // it is the first command alone.
    const auto glow = [&](const char* isOn) {
      return _piece["lamp"].Exists() ? Format("; Glow/Object.SetActive({0})", {isOn}) : "";
    };
    Add(_root, "FurnitureAnimator",
        {{"OffSprite", Format("{0}/off", {Layers})},
         {"OnSprites", Join(_onLayers, ", ")},
         {"AnimateRate", Format("{0}", {_piece["rate"].AsDouble(1)})}});
    Add(_root, "ClickToggleComponent",
        {{"On", "FurnitureAnimator.Play" + glow("true")}, {"Off", "FurnitureAnimator.Stop" + glow("false")}});
  }

  void AddGuidanceTarget() {
    Add(Add(_root, "at", {{"path", "FurnitureRenderer"}}), "furnitureTarget",
        {{"name", "GuidanceTarget"},
         {"position", Point(0, _piece["anchor"][1].AsDouble() / 2)},
         {"target", _piece["target"].AsText()}});
  }

  // Only a reference: the parsed file has to outlive this object, as it does in
  // MakeFurnitureTemplates, where the object is gone once its text is taken.
  const Document& _piece;
  const std::string _pictures;
  pugi::xml_document _document;
  pugi::xml_node _root, _view, _layers;
  std::vector<std::string> _onLayers;
};

}  // namespace

std::map<std::string, std::string> MakeFurnitureTemplates(const std::filesystem::path& data,
                                                          const std::string& bundle) {
  const Document file = Document::Parse(ReadSource(data));
  std::map<std::string, std::string> templates;
  for (const Document& piece : file["furniture"].Items()) {
    const std::string id = piece["id"].AsText();
    try {
      // emplace keeps the first template of an id and tells of the second by false. Thrown inside
      // the try, that error gets the file and id like the others.
      if (!templates.emplace(id, PieceTemplate(piece, bundle).Text()).second)
        throw InvalidDataError("It stands there twice");
    } catch (const InvalidDataError& error) {
      throw InvalidDataError(Locate(data, Format("\"{0}\": {1}", {id, error.what()})));
    }
  }
  return templates;
}
