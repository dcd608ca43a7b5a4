/*
 * Draws vector drawings as pixels and sorts the results onto named atlases, which Build finally
 * turns into entries of the bundle. Add goes through a rule's file patterns and its emoji icons;
 * both end in AddDrawing, which settles layers, area and zoom and hands the picture on whole or in
 * chunks. An atlas comes into being when it is first named, so several rules and the users of
 * GetAtlas can fill the same one.
 */
#include "bundle_pictures.h"

#include <simdjson.h>

#include <algorithm>

#include "dye.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "source_file.h"

namespace {

// The drawings of a file of emojis, whose own form holds only what stands inside the <svg>.
class EmojiSet {
 public:
  explicit EmojiSet(const std::filesystem::path& file) {
    if (_parser.load(file.string()).get(_root))
      throw InvalidDataError("The pictures of the emoji set are missing (" + file.string() + "): run tools/install");
  }
  std::string Draw(const std::string& name) const {
    std::string_view body;
    // The lookups pass an error along, so a missing icon and an icon without a body both end here.
    if (_root["icons"][name]["body"].get(body)) throw InvalidDataError("The emoji set has no \"" + name + "\"");
    return "<svg xmlns='http://www.w3.org/2000/svg' width='32' height='32'>" + std::string(body) + "</svg>";
  }

 private:
  // The root points into the parser's memory, so the two have to live equally long.
  simdjson::dom::parser _parser;
  simdjson::dom::element _root;
};

// "{folder}_{file}" for "rooms/sofa.svg" gives "rooms_sofa".
std::string Fill(const std::string& pattern, const std::filesystem::path& file) {
  return Replace(Replace(pattern, "{file}", file.stem().string()), "{folder}", file.parent_path().filename().string());
}

// Both middles are laid on each other, then the face is moved; y is subtracted because it points
// up in the rule and down in SVG. A body of 200 x 300, a face of 80 x 60 and {10, 40} give
// translate(70 80): 60 + 10 and 120 - 40.
Drawing WithFace(const std::string& body, const std::filesystem::path& bodyFile, const std::vector<int32_t>& at) {
  const auto face = Files::Read(Replace(bodyFile.string(), "_body.svg", "_face.svg"));
  if (!face || at.size() != 2) throw InvalidDataError("It needs a face beside it, and the place of that");
  const Area whole = Drawing(body).Whole(), part = Drawing(*face).Whole();
  return Drawing(
      Format("<svg xmlns='http://www.w3.org/2000/svg' width='{0}' height='{1}'>{2}<g transform='translate({3} "
             "{4})'>{5}</g></svg>",
             {whole.width, whole.height, body, (whole.width - part.width) / 2 + at[0],
              (whole.height - part.height) / 2 - at[1], *face}));
}

// The area must lie inside the picture, as nothing here checks it.
bool IsEmpty(const Picture& picture, const Area& area) {
  for (int32_t y = area.y; y < area.y + area.height; ++y) {
    const auto row = picture.Pixels.begin() + std::ptrdiff_t(y) * picture.Width + area.x;
    if (std::any_of(row, row + area.width, [](uint32_t pixel) { return pixel != 0; })) return false;
  }
  return true;
}

// The sprite is a copy, so the caller's keeps its name. Both layers share its pivot and scale and
// therefore lie exactly on each other.
void AddDyeLayers(AtlasBuilder& atlas, AtlasSprite sprite, const Picture& picture) {
  const DyeLayers layers = SplitForDye(picture);
  const std::string name = sprite.Name;
  sprite.Name = name + "-dough";
  atlas.Add(sprite, layers.Dough);
  sprite.Name = name + "-trim";
  atlas.Add(sprite, layers.Trim);
}

}  // namespace

std::filesystem::path BundlePictures::EmojiFile(const std::filesystem::path& assets) {
  return assets / "../node_modules/@iconify-json/fluent-emoji-flat/icons.json";
}

std::string BundlePictures::Emoji(const std::filesystem::path& assets, const std::string& name) {
  // Loaded by the first call and kept until the program ends; threads that come meanwhile wait for
  // it. Later calls get the same set whatever assets they pass.
  static const EmojiSet emojis(EmojiFile(assets));
  return emojis.Draw(name);
}

void BundlePictures::Add(const PictureRule& rule, const std::string& bundle) {
  const std::string atlas = rule.Atlas.empty() ? bundle : rule.Atlas;
  for (const std::string& pattern : rule.From) {
    const auto files = FindFiles(_assets, pattern);
    if (files.empty()) throw InvalidDataError("There is no " + pattern);
    for (const std::filesystem::path& file : files) AddFile(rule, file, atlas);
  }
  for (const std::string& icon : rule.Icons) {
    // Without "=" this is npos: npos + 1 wraps to 0, so both the drawing and the picture get the
    // whole text as their name.
    const std::size_t equals = icon.find('=');
    AddDrawing(rule, Drawing(Emoji(_assets, icon.substr(equals + 1))), atlas, icon.substr(0, equals));
  }
}

void BundlePictures::AddFile(const PictureRule& rule, const std::filesystem::path& file, const std::string& atlas) {
  try {
    const std::string svg = ReadSource(file), name = Fill(rule.Name, file);
    // With FaceAt the pattern may match faces as well; they are passed over here, since WithFace
    // fetches each one for its body. "SIT_body" becomes "SIT".
    if (rule.FaceAt.empty())
      AddDrawing(rule, Drawing(svg), Fill(atlas, file), name);
    else if (name.ends_with("_body"))
      AddDrawing(rule, WithFace(svg, file, rule.FaceAt), Fill(atlas, file), Replace(name, "_body", ""));
  } catch (const InvalidDataError& error) {
    throw InvalidDataError(file.string() + ": " + error.what());
  }
}

void BundlePictures::AddDrawing(const PictureRule& rule, const Drawing& drawing, const std::string& atlas,
                                const std::string& name) {
  const auto add = [&](const std::vector<std::string>& layers, const Area& area, AtlasSprite sprite) {
    // Fit 128 for an area of 256 x 64 gives 0.5, and so a picture of 128 x 32.
    const double zoom = rule.Fit > 0 ? static_cast<double>(rule.Fit) / std::max(area.width, area.height) : 1;
    Picture picture = drawing.Draw(layers, area, zoom);
    if (rule.IsSilhouette) MakeSilhouette(picture);
    // Chunks leave here, so the pivot, Lift and dye settings below don't apply to them.
    if (!rule.Chunks.empty()) return AddChunks(rule, picture, atlas, name);
    // Pivots are fractions of the area with y up: an origin at (30, 90) in an area of 60 x 100
    // from (0, 0) gives 0.5 and 0.1.
    if (rule.IsAtOrigin)
      std::tie(sprite.PivotX, sprite.PivotY) =
          std::pair((drawing.Origin().x - area.x) / area.width, 1 - (drawing.Origin().y - area.y) / area.height);
    // Lift is measured before the zoom: 20 in an area 100 high lowers the pivot by 0.2.
    sprite.PivotY -= static_cast<float>(rule.Lift) / static_cast<float>(area.height);
    sprite.Scale = rule.Scale;
    if (rule.IsDyeable) AddDyeLayers(_atlases[atlas], sprite, picture);
    _atlases[atlas].Add(std::move(sprite), picture,
                        rule.IsTile ? AtlasBuilder::Beyond::OtherSide : AtlasBuilder::Beyond::Edge);
  };

  if (rule.Layers == "each" || rule.Layers == "cut") {
    for (const Drawing::Layer& layer : drawing.Layers())
      add({layer.id}, rule.Layers == "cut" ? drawing.AreaOf(layer.id) : drawing.Whole(),
          {.Name = Replace(name, "{layer}", layer.id), .Border = layer.border});
    return;
  }
  const std::vector<std::string> layers = rule.Layers.empty() ? std::vector<std::string>() : Split(rule.Layers, " ");
  const Area area =
      rule.Area.size() == 4 ? Area{rule.Area[0], rule.Area[1], rule.Area[2], rule.Area[3]} : drawing.Whole();
  add(layers, area, {.Name = name});
}

void BundlePictures::AddChunks(const PictureRule& rule, const Picture& picture, const std::string& atlas,
                               const std::string& name) {
  const int32_t columns = rule.Chunks.at(0), rows = rule.Chunks.at(1);
  const int32_t width = picture.Width / columns, height = picture.Height / rows;
  // The division drops the rest: 100 pixels in 3 columns give 33, and 99 isn't 100.
  if (width * columns != picture.Width || height * rows != picture.Height)
    throw InvalidDataError("It can't be cut into equal chunks");
  for (int32_t column = 0; column < columns; ++column)
    for (int32_t row = 0; row < rows; ++row) {
      // Rows count from the bottom but pixels from the top: in a picture 512 high with 2 rows, row
      // 0 starts at y 256.
      const Area area{column * width, picture.Height - (row + 1) * height, width, height};
      if (IsEmpty(picture, area)) continue;  // the game asks for it in vain, which costs nothing
      _atlases[atlas].Add({.Name = name + Format("{0:00}x{1:00}", {column + 1, row + 1}), .Scale = rule.Scale}, picture,
                          area, AtlasBuilder::Beyond::Drawing);
    }
}

void BundlePictures::Build(std::map<std::string, std::string>& files) {
  for (auto& [name, atlas] : _atlases) atlas.Build(name, files);
}
