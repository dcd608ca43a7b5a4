/*
 * Composes pictures from a JSON list, each a background with drawings and posed figures laid over
 * it. The constructor reads the list and maps names to drawing files. AddTo draws the pictures in
 * parallel, in one or two sizes, and then adds them to the atlases one after another. Draw goes
 * from back to front and remembers the last figure, so that a later thing can hang on one of its
 * bones.
 */
#include "tableaux.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <set>
#include <utility>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "figure_pictures.h"
#include "parallel.h"
#include "source_file.h"

namespace {

namespace fs = std::filesystem;

constexpr Affine UpsideDown{1, 0, 0, -1, 0, 0};  // rigs have y up
constexpr std::string_view EmojiFolder = "emoji/";

std::string DrawingOf(const std::string& name) { return name.substr(0, name.find('#')); }

std::vector<std::string> LayersOf(const std::string& name) {
  const std::size_t mark = name.find('#');
  return mark == name.npos ? std::vector<std::string>() : Split(name.substr(mark + 1), " ");
}

Vector2 MiddleOf(const Area& area) { return {area.x + area.width / 2.f, area.y + area.height / 2.f}; }

Area Around(Vector2 middle, Vector2 size) {
  const auto whole = [](float pixels) { return static_cast<int32_t>(std::lround(pixels)); };
  return {whole(middle.x - size.x / 2), whole(middle.y - size.y / 2), whole(size.x), whole(size.y)};
}

// By night a dog is still to be made out against its room.
Color Softened(const Color& light) {
  // Only 40% of the way from white to the light: a channel of 0 becomes 0.6, one of 0.5 becomes
  // 0.8.
  constexpr float Share = 0.4f;
  return {std::lerp(1.f, light.r, Share), std::lerp(1.f, light.g, Share), std::lerp(1.f, light.b, Share)};
}

const PaintedFigure& FindFigure(const std::vector<PaintedFigure>& figures, const std::string& id) {
  const auto figure = std::ranges::find(figures, id, &PaintedFigure::id);
  if (figure == figures.end()) throw InvalidDataError("there is no figure \"" + id + "\"");
  return *figure;
}

}  // namespace

std::vector<fs::path> Tableaux::SourcesOf(const fs::path& assets, const std::string& list) {
  const Tableaux tableaux(assets, list);
  std::set<std::string> shown;
  for (const Tableau& tableau : tableaux._list.Pictures) {
    shown.insert(tableau.Behind);
    for (const Thing& thing : tableau.Things) shown.insert(DrawingOf(thing.Is));
  }
  std::vector<fs::path> sources{tableaux._file};
  for (const auto& [name, file] : tableaux._drawings)
    if (shown.contains(name)) sources.push_back(file);
  return sources;
}

Tableaux::Tableaux(const fs::path& assets, const std::string& list) : _assets(assets), _file(assets / list) {
  ReadJson(ReadSource(_file), _list);
  for (const std::string& pattern : _list.Drawings)
    for (const fs::path& file : FindFiles(assets, pattern)) {
      // Each file gets two names, such as "parts" and "ui/parts". emplace keeps the first entry,
      // so when two folders hold the same stem, the short name stays with the file found first.
      _drawings.emplace(file.stem().string(), file);
      _drawings.emplace((file.parent_path().filename() / file.stem()).string(), file);
    }
}

void Tableaux::AddTo(BundlePictures& pictures, const std::vector<PaintedFigure>& figures) const {
  std::vector<Picture> large(_list.Pictures.size()), small(large.size());
  // Each call writes only to its own index in vectors that already have their full size, so the
  // calls need no lock. The shared atlases are filled afterwards, in the order of the list.
  ForEachInParallel(large.size(), [&](std::size_t i) {
    const Tableau& tableau = _list.Pictures[i];
    try {
      large[i] = Draw(tableau, figures, _list.Side);
      if (_list.SmallSide > 0) small[i] = Draw(tableau, figures, _list.SmallSide);
    } catch (const InvalidDataError& error) {
      throw InvalidDataError(Locate(_file, Format("\"{0}\": {1}", {tableau.Name, error.what()})));
    }
  });
  for (std::size_t i = 0; i < large.size(); ++i) {
    const std::string& name = _list.Pictures[i].Name;
    const std::string family = name.substr(0, name.find('_'));  // those of one dog are listed together
    pictures.GetAtlas(name).Add({.Name = name}, std::exchange(large[i], {}));
    if (_list.SmallSide > 0) pictures.GetAtlas(family + "_thumbnails").Add({.Name = name + "_Small"}, small[i]);
  }
}

Picture Tableaux::Draw(const Tableau& tableau, const std::vector<PaintedFigure>& figures, int32_t side) const {
  if (tableau.View.size() != 3 || tableau.View[2] <= 0) throw InvalidDataError("a view is left, top and width");
  const float zoom = static_cast<float>(side) / tableau.View[2];
  // With the view [220, 520, 1000] and a side of 500 the zoom is 0.5, and the place (640, 1420)
  // comes to (210, 450) in the picture.
  const Affine view{zoom, 0, 0, zoom, -tableau.View[0] * zoom, -tableau.View[1] * zoom};
  const Color light = Color::FromHex(tableau.Light);
  // Height belongs to the full Side and shrinks with it: 600 at a Side of 1000 gives 120 at a side
  // of 200.
  Picture picture(side, _list.Height > 0 ? _list.Height * side / _list.Side : side);
  DrawOver(picture, {.Is = tableau.Behind}, view, light);

  std::optional<PosedFigure> figure;  // the last one drawn: things may be put on its bones
  Affine fromRig;
  for (const Thing& thing : tableau.Things) {
    if (thing.At.size() != 2) throw InvalidDataError(thing.Is + " needs a place");
    Vector2 at{thing.At[0], thing.At[1]};
    if (!thing.On.empty()) {
      if (!figure) throw InvalidDataError(thing.Is + " needs a figure before it");
      // The bone's origin, taken from the rig to background pixels, is where `At` starts; `At`
      // itself isn't turned with the bone. This comes before the emplace below, so a figure can
      // hang on the one it replaces.
      at = at + fromRig * figure->Bone(thing.On) * Vector2{};
    }
    const Affine place = Affine::Of(at, thing.Turn, {thing.IsFlipped ? -thing.Scale : thing.Scale, thing.Scale});
    const Color tint = thing.Tint.empty() ? (thing.Shines ? Color{} : Softened(light)) : Color::FromHex(thing.Tint);
    if (thing.Does.empty()) {
      DrawOver(picture, thing, view * place, tint);
      continue;
    }
    figure.emplace(FindFigure(figures, thing.Is), thing.Skins, thing.Does, thing.Time);
    // Kept without the view, because `At` counts in background pixels. The flip applies first: a
    // rig point (0, 100) at Scale 2, placed unturned at (640, 1420), lies at (640, 1220).
    fromRig = place * UpsideDown;
    figure->DrawOver(picture, view * fromRig, tint);
  }
  return picture;
}

void Tableaux::DrawOver(Picture& picture, const Thing& thing, const Affine& place, const Color& tint) const {
  const Drawing drawing(ReadDrawing(DrawingOf(thing.Is)));
  const std::vector<std::string> layers = LayersOf(thing.Is);
  if (!thing.Size.empty()) {
    if (thing.Size.size() != 2 || layers.size() != 1) throw InvalidDataError(thing.Is + ": a size is for one layer");
    // For a thing that isn't turned, place.d is the zoom times Scale, so the division leaves the
    // zoom. With zoom 0.5 and Scale 2, a Size of 300 by 100 covers 150 by 50, while the border is
    // drawn at scale 1.
    const Vector2 size = Vector2{thing.Size[0], thing.Size[1]} * (place.d / thing.Scale);
    return drawing.StretchOver(picture, layers[0], Around(place * Vector2{}, size), place.d, tint);
  }
  // The last choice that applies wins: the drawing's origin, the middle of the first layer, or for
  // an emoji the middle of the whole. The pivot is moved to (0, 0) before `place` applies, so the
  // thing turns and scales about it.
  Vector2 pivot = drawing.Origin();
  if (!layers.empty()) pivot = MiddleOf(drawing.AreaOf(layers[0]));
  if (thing.Is.starts_with(EmojiFolder)) pivot = MiddleOf(drawing.Whole());
  drawing.DrawOver(picture, place * Affine{1, 0, 0, 1, -pivot.x, -pivot.y}, tint, layers);
}

std::string Tableaux::ReadDrawing(const std::string& name) const {
  if (name.starts_with(EmojiFolder)) return BundlePictures::Emoji(_assets, name.substr(EmojiFolder.size()));
  const auto file = _drawings.find(name);
  if (file == _drawings.end()) throw InvalidDataError("there is no drawing \"" + name + "\"");
  return ReadSource(file->second);
}
