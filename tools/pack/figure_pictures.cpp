/*
 * Makes atlas pictures of painted figures, either part by part or posed as a whole. A PosedFigure
 * dresses its skeleton, starts an animation and moves it to the wanted time; Portray then frames
 * it around a bone and draws it over what lies behind. For a rule that closes in, AddPortrait has
 * it portrayed twice: CloserOn measures the first picture, and the second uses the narrowed area.
 * The rig's y points up and a picture's down, so each mapping between them flips it.
 */
#include "figure_pictures.h"

#include <algorithm>

#include "engine/core/data/document.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "source_file.h"

namespace {

Picture Portray(const PaintedFigure& figure, const PortraitRule& rule, const std::filesystem::path& assets) {
  if (rule.Area.size() != 4 || (!rule.Behind.empty() && rule.BehindArea.size() != 4))
    throw InvalidDataError("The portrait " + rule.Name + " needs an area, and one for what lies behind it");
  PosedFigure posed(figure, rule.Skins, rule.Animation, rule.Time);
  const Affine bone = posed.Bone(rule.Around);

  // A mirrored bone has a negative scale, but the frame needs a positive size.
  const float size = std::abs(bone.Scale().x);
  const float left = bone.tx + rule.Area[0] * size, top = bone.ty + (rule.Area[1] + rule.Area[3]) * size;
  const float width = rule.Area[2] * size, height = rule.Area[3] * size;
  // The longer side becomes Fit: a frame of 200 by 100 with a Fit of 128 has a zoom of 0.64 and
  // gives 128 by 64 pixels.
  const float zoom = static_cast<float>(rule.Fit) / std::max(width, height);
  const Affine toPicture{zoom, 0, 0, -zoom, -left * zoom, top * zoom};
  Picture portrait(RoundToInt(width * zoom), RoundToInt(height * zoom));
  if (!rule.Behind.empty()) {
    const auto& area = rule.BehindArea;
    const float scale = static_cast<float>(portrait.Width) / area.at(2);
    Drawing(ReadSource(assets / rule.Behind))
        .DrawOver(portrait, {scale, 0, 0, scale, -area[0] * scale, -area[1] * scale}, {});
  }
  posed.DrawOver(portrait, toPicture);
  if (rule.IsSilhouette) MakeSilhouette(portrait);
  return portrait;
}

// The same square portrait from nearer, so that a small dog's scarf can be made out too.
PortraitRule CloserOn(const Picture& portrait, PortraitRule rule) {
  constexpr float Air = 1.08f;
  // Starts inside out, so that the first visible pixel sets all the edges; right and bottom lie
  // one past the last pixel.
  int32_t left = portrait.Width, right = 0, top = portrait.Height, bottom = 0;
  for (int32_t y = 0; y < portrait.Height; ++y)
    for (int32_t x = 0; x < portrait.Width; ++x) {
      if (portrait.At(x, y).a == 0) continue;
      std::tie(left, right) = std::pair(std::min(left, x), std::max(right, x + 1));
      std::tie(top, bottom) = std::pair(std::min(top, y), y + 1);
    }
  const float unit = static_cast<float>(rule.Area[2]) / portrait.Width;
  // With 300 units on 150 pixels, a figure 50 pixels long gets a side of 50 * 2 * 1.08 = 108.
  const int32_t side = RoundToInt(std::max(right - left, bottom - top) * unit * Air);
  // An empty portrait gives a negative side. That, or a side no smaller than before, leaves the
  // rule as it is, so the view never moves away.
  if (side <= 0 || side >= rule.Area[2]) return rule;
  // The new square is centred on the figure from left to right and stands on its lowest visible
  // row.
  rule.Area = {rule.Area[0] + RoundToInt((left + right) * unit / 2) - side / 2,
               rule.Area[1] + RoundToInt((portrait.Height - bottom) * unit), side, side};
  return rule;
}

}  // namespace

PosedFigure::PosedFigure(const PaintedFigure& figure, const std::vector<std::string>& skins,
                         const std::string& animation, float time)
    : _figure(figure), _skeleton(SkeletonData::Parse(figure.skeleton)) {
  _skeleton.Wear(skins);
  _skeleton.Play(animation, Repeat::Loop, Transition::Immediate);
  if (_skeleton.Playing().empty()) throw InvalidDataError("there is no animation \"" + animation + "\"");
  _skeleton.Update(time);
}

Affine PosedFigure::Bone(const std::string& name) {
  if (const auto bone = _skeleton.Bone(name)) return *bone;
  throw InvalidDataError("there is no bone \"" + name + "\"");
}

void PosedFigure::DrawOver(Picture& picture, const Affine& place, const Color& light) {
  for (const Skeleton::Drawn& drawn : _skeleton.Pictures()) {
    // Relies on the figure having every picture that its skeleton can show.
    const auto part =
        std::ranges::find(_figure.pictures, _skeleton.Data().pictures[drawn.picture], &PaintedPicture::name);
    const auto width = static_cast<float>(part->width), height = static_cast<float>(part->height);
    // Moves the pivot to (0, 0) and turns y upwards: for 40 by 20 pixels and a pivot of (0.5,
    // 0.25), pixel (20, 15) lands there.
    const Affine fromPixels{1, 0, 0, -1, -part->pivot.x * width, (1 - part->pivot.y) * height};
    const Color tint{drawn.tint.r * light.r, drawn.tint.g * light.g, drawn.tint.b * light.b, drawn.tint.a};
    Drawing(part->svg).DrawOver(picture, place * drawn.place * fromPixels, tint);
  }
}

void AddParts(const PaintedFigure& figure, float scale, AtlasBuilder& atlas) {
  for (const PaintedPicture& part : figure.pictures) {
    const Drawing drawing(part.svg);
    atlas.Add({.Name = part.name, .PivotX = part.pivot.x, .PivotY = part.pivot.y, .Scale = scale},
              drawing.Draw({}, drawing.Whole(), scale));
  }
}

void AddPortrait(const PaintedFigure& figure, const PortraitRule& rule, const std::filesystem::path& assets,
                 AtlasBuilder& atlas) {
  const std::string name = Document::Parse(figure.skeleton)["figure"]["name"].AsText();
  // The last word of the name; a name without a blank is kept whole, since npos + 1 is 0.
  const std::string shortName = name.substr(name.rfind(' ') + 1);
  atlas.Add({.Name = Replace(Replace(rule.Name, "{figure}", figure.id), "{name}", shortName)},
            Portray(figure, rule.ClosesIn ? CloserOn(Portray(figure, rule, assets), rule) : rule, assets));
}
