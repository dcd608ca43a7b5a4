#pragma once
#include <string>
#include <vector>

#include "engine/scene/objects/object.h"
#include "ui/animated/i_spine_ui_view.h"

class SkeletonView;
struct Figure;

// A figure on a canvas that loops one animation at a time. When it names one, it fetches the figure for the
// SkeletonView beside it, and then plays what was asked for last.
//
//   <SkeletonView/><SpineUIView Bundle="cat" Name="Cat_SkeletonData" Animation="Idle"/>
class SpineUIView : public Component, public virtual ISpineUIView {
 public:
  void SetParent(Object& transform) override { Owner().SetParent(transform, Object::Keep::LocalPlace); }
  void SetPostion(Vector2 position) override { Owner().SetPosition(Vector3{position.x, position.y, 0}); }
  void SetAnimation(std::string_view animationName) override;
  std::vector<std::string> GetValidAnimations() const;  // none before the figure is there
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;

 private:
  void ShowFigure(std::shared_ptr<const Figure> figure);

  std::string _bundle, _name, _animation;
  Handle<SkeletonView> _skeletonGraphic;
  DESCRIBE_AS("Bundle", _bundle, "Name", _name, "Animation", _animation)
};
