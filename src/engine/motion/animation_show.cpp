/*
 * Loads one figure when the component starts, then runs a task that puts it on the SkeletonView
 * beside it and steps through its animations in a circle, each beginning once the one before has
 * ended.
 */
#include "engine/motion/animation_show.h"

#include "engine/motion/skeleton_view.h"

void AnimationShow::Initialise(Container& container) { _assets = container.Find<AssetSource>(); }

void AnimationShow::OnStart() {
  Figure::Load(*_assets, Bundle, Name, {*this, [this](std::shared_ptr<const Figure> figure) {
                                          if (figure) Start(PlayAll(std::move(figure)));
                                        }});
}

Task AnimationShow::PlayAll(std::shared_ptr<const Figure> figure) {
  const Handle<SkeletonView> view = Owner().Get<SkeletonView>();
  view->SetFigure(figure);
  view->GetSkeleton()->Wear(Skins);
  // The index wraps round, so the condition is false only for a figure without animations.
  for (std::size_t i = 0; !figure->data->animations.empty(); i = (i + 1) % figure->data->animations.size()) {
    const std::string& name = figure->data->animations[i].name;
    if (Caption) Caption->SetText(name);
    co_await view->GetSkeleton()->Play(name, Repeat::Once).End();
  }
}
