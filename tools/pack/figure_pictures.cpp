#include "figure_pictures.h"

#include <algorithm>

#include "engine/core/document.h"
#include "engine/core/errors.h"
#include "engine/core/text.h"
#include "engine/motion/skeleton.h"
#include "engine/outside/files.h"

namespace {

Picture Portray(const PaintedFigure& figure, const PortraitRule& rule, const std::filesystem::path& assets) {
  Skeleton skeleton(SkeletonData::Parse(figure.skeleton));
  skeleton.Wear(rule.Skins);
  skeleton.Play(rule.Animation, Repeat::Loop, Transition::Immediate);
  skeleton.Update(rule.Time);
  const auto bone = skeleton.Bone(rule.Around);
  if (!bone || rule.Area.size() != 4) throw InvalidDataError("The portrait " + rule.Name + " needs a bone and an area");

  const float size = std::abs(bone->Scale().x);
  const float left = bone->tx + rule.Area[0] * size, top = bone->ty + (rule.Area[1] + rule.Area[3]) * size;
  const float width = rule.Area[2] * size, height = rule.Area[3] * size;
  const float zoom = static_cast<float>(rule.Fit) / std::max(width, height);
  const Affine toPicture{zoom, 0, 0, -zoom, -left * zoom, top * zoom};
  Picture portrait(RoundToInt(width * zoom), RoundToInt(height * zoom));
  if (!rule.Behind.empty()) {
    const auto& area = rule.BehindArea;
    const float scale = static_cast<float>(portrait.Width) / area.at(2);
    Drawing(Files::Read((assets / rule.Behind).string()).value())
        .DrawOver(portrait, {scale, 0, 0, scale, -area[0] * scale, -area[1] * scale}, {});
  }
  for (const Skeleton::Drawn& drawn : skeleton.Pictures()) {
    const auto part =
        std::ranges::find(figure.pictures, skeleton.Data().pictures[drawn.picture], &PaintedPicture::name);
    const auto partWidth = static_cast<float>(part->width), partHeight = static_cast<float>(part->height);
    const Affine fromPixels{1, 0, 0, -1, -part->pivot.x * partWidth, (1 - part->pivot.y) * partHeight};
    Drawing(part->svg).DrawOver(portrait, toPicture * drawn.place * fromPixels, drawn.tint);
  }
  if (rule.IsSilhouette) MakeSilhouette(portrait);
  return portrait;
}

// The same square portrait from nearer, so that a small dog's scarf can be made out too.
PortraitRule CloserOn(const Picture& portrait, PortraitRule rule) {
  constexpr float Air = 1.08f;
  int32_t left = portrait.Width, right = 0, top = portrait.Height, bottom = 0;
  for (int32_t y = 0; y < portrait.Height; ++y)
    for (int32_t x = 0; x < portrait.Width; ++x) {
      if (portrait.At(x, y).a == 0) continue;
      std::tie(left, right) = std::pair(std::min(left, x), std::max(right, x + 1));
      std::tie(top, bottom) = std::pair(std::min(top, y), y + 1);
    }
  const float unit = static_cast<float>(rule.Area[2]) / portrait.Width;
  const int32_t side = RoundToInt(std::max(right - left, bottom - top) * unit * Air);
  if (side <= 0 || side >= rule.Area[2]) return rule;
  rule.Area = {rule.Area[0] + RoundToInt((left + right) * unit / 2) - side / 2,
               rule.Area[1] + RoundToInt((portrait.Height - bottom) * unit), side, side};
  return rule;
}

}  // namespace

void AddParts(const PaintedFigure& figure, AtlasBuilder& atlas) {
  for (const PaintedPicture& part : figure.pictures) {
    const Drawing drawing(part.svg);
    atlas.Add({.Name = part.name, .PivotX = part.pivot.x, .PivotY = part.pivot.y}, drawing.Draw({}, drawing.Whole()));
  }
}

void AddPortrait(const PaintedFigure& figure, const PortraitRule& rule, const std::filesystem::path& assets,
                 AtlasBuilder& atlas) {
  const std::string name = Document::Parse(figure.skeleton)["figure"]["name"].AsText();
  const std::string shortName = name.substr(name.rfind(' ') + 1);
  atlas.Add({.Name = Replace(Replace(rule.Name, "{figure}", figure.id), "{name}", shortName)},
            Portray(figure, rule.ClosesIn ? CloserOn(Portray(figure, rule, assets), rule) : rule, assets));
}
