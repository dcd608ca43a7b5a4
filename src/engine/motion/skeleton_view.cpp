/*
 * Brings a Skeleton into the scene: a callback in the motion step updates it, OnDraw paints its
 * pictures relative to the object, and IsTouchedAt tests a point against its hit polygon.
 * SetFigure replaces skeleton and figure together, because the picture numbers of the one index
 * the pictures of the other. Before that, nothing is updated, drawn or touched. BoneFollower asks
 * the view for a bone's place in its late update and moves its own object there.
 */
#include "engine/motion/skeleton_view.h"

#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/core/values/random.h"
#include "engine/scene/drawing/painter.h"

void SkeletonView::SetFigure(std::shared_ptr<const Figure> figure) {
  _skeleton = std::make_shared<Skeleton>(figure->data);
  _skeleton->SetLoopTime(Random::Looks().Range(0.f, 60.f));
  _figure = std::move(figure);
}

void SkeletonView::OnCreate() {
  Frame::Add(Step::Motion, *this, [this] {
    if (!IsActive() || !_skeleton) return;
    const auto skeleton = _skeleton;  // a completed animation may bring another figure
    skeleton->Update(Clock::Delta());
  });
}

std::optional<Affine> SkeletonView::BoneInWorld(std::string_view bone) const {
  const auto place = _skeleton ? _skeleton->Bone(bone) : std::nullopt;
  return place ? std::optional(Owner().World() * *place) : std::nullopt;
}

void SkeletonView::Surround(Surroundings& now) const {
  if (now.IsInterface) return;
  now.Order.Layer = Layer.Index;
  now.Order.Order = Order;
}

void SkeletonView::OnDraw(Painter& painter) {
  if (!_skeleton) return;
  Brush brush = painter.MakeBrush(*this, Tint);
  if (!painter.Now.IsInterface) brush.State.Light = Light;
  const Affine place = brush.Place;
  const Color tint = brush.Tint;
  const std::size_t front = _skeleton->CountBehind(FrontSlot);
  std::size_t drawn = 0;
  for (const Skeleton::Drawn& part : _skeleton->Pictures()) {
    // If three pictures lie behind the front slot, the fourth switches the order, and the brush
    // keeps it for the rest. Counting comes before the check for a missing picture, so that
    // skipped ones count too.
    if (drawn++ == front && !painter.Now.IsInterface) brush.Order.Order = FrontOrder;
    const auto& picture = _figure->pictures[part.picture];
    if (!picture) continue;
    brush.Place = place * part.place;
    brush.Tint = {tint.r * part.tint.r, tint.g * part.tint.g, tint.b * part.tint.b, tint.a * part.tint.a};
    brush.Paint(*picture);
  }
}

// A line from the point to the left crosses the outline an odd number of times if the point lies inside.
bool SkeletonView::IsTouchedAt(Vector2 world) const {
  const std::vector<Vector2> outline = _skeleton ? _skeleton->HitPolygon() : std::vector<Vector2>();
  const Vector2 point = Owner().ToLocal(world);
  bool isInside = false;
  for (std::size_t i = 0; i < outline.size(); ++i) {
    const Vector2 a = outline[i], b = outline[(i + 1) % outline.size()];
    // The first test also rules out level edges, which would divide by zero. For the edge (2, 0)
    // to (2, 4) and the point (3, 1), the crossing is at x = 2, left of the point, so it counts.
    if ((a.y > point.y) != (b.y > point.y) && point.x > a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y))
      isInside = !isInside;
  }
  return isInside;
}

void BoneFollower::OnLateUpdate() {
  const auto bone = Target ? Target->BoneInWorld(Bone) : std::nullopt;
  if (!bone) return;
  Owner().SetPosition(Vector2{bone->tx, bone->ty});
  if (!Turns) return;
  // A negative determinant, a * d - b * c, means that the place is mirrored.
  const bool isMirrored = bone->a * bone->d < bone->b * bone->c;
  Owner().SetRotation(bone->Degrees() + (isMirrored ? 180 : 0));
}
