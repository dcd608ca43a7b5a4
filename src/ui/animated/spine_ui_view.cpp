/*
 * Loops animations on the SkeletonView beside it, whose figure is loaded through a callback when
 * one is named. SetAnimation plays at once if there is a skeleton, and otherwise keeps the name
 * for ShowFigure to play.
 */
#include "ui/animated/spine_ui_view.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/motion/skeleton_view.h"

void SpineUIView::Initialise(Container& container) {
  _skeletonGraphic = Owner().Get<SkeletonView>();
  if (!_name.empty())
    Figure::Load(container.Get<AssetSource>(), _bundle, _name, {*this, [this](auto figure) { ShowFigure(figure); }});
}

void SpineUIView::ShowFigure(std::shared_ptr<const Figure> figure) {
  if (!figure) return;
  _skeletonGraphic->SetFigure(std::move(figure));
  // Goes through SetAnimation, so a name given early is checked against the figure's animations
  // too.
  if (!_animation.empty()) SetAnimation(_animation);
}

void SpineUIView::SetAnimation(std::string_view animationName) {
  const Maybe<Skeleton> skeleton = _skeletonGraphic->GetSkeleton();
  // With a skeleton present, an unknown name is only logged, and Play isn't called.
  if (!skeleton)
    _animation = animationName;
  else if (std::ranges::count(skeleton->Data().animations, animationName, &SkeletonData::Animation::name) > 0)
    skeleton->Play(animationName, Repeat::Loop);
  else
    Log::Warning(Format("Animation does not exist: {0}", {animationName}));
}

std::vector<std::string> SpineUIView::GetValidAnimations() const {
  std::vector<std::string> names;
  if (const Maybe<Skeleton> skeleton = _skeletonGraphic->GetSkeleton())
    for (const SkeletonData::Animation& animation : skeleton->Data().animations) names.push_back(animation.name);
  return names;
}
