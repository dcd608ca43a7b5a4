#pragma once
#include <memory>
#include <string>

#include "engine/motion/figure.h"
#include "engine/motion/skeleton.h"
#include "engine/scene/files/references.h"
#include "engine/scene/objects/sorting_layer.h"

// Shows a figure that moves, in the world or on a canvas:
//
//   Figure::Load(assets, dog.ID, "DOG006_SkeletonData", {*this, [this](auto figure) { _rig->SetFigure(figure); }});
//   _rig->GetSkeleton()->Play("Sit_Front/Idle");
// It can be touched where the rig has its hit polygon.
class SkeletonView : public Component, public ITouchable {
 public:
  // In the world; on a canvas it lies where it stands among the other elements.
  SortingLayer Layer;
  int32_t Order = 0;
  // From this slot on, the figure has an order of its own, so that something can lie between its parts.
  std::string FrontSlot;
  int32_t FrontOrder = 0;

  Color Tint;
  float Light = 0.35f;  // how much of the room's light falls on it

  void SetFigure(std::shared_ptr<const Figure> figure);            // anew: what it wore and played is forgotten
  Maybe<Skeleton> GetSkeleton() const { return _skeleton.get(); }  // none before the first figure
  std::optional<Affine> BoneInWorld(std::string_view bone) const;

  void OnCreate() override;
  void Surround(Surroundings& now) const override;
  void OnDraw(Painter& painter) override;
  bool IsTouchedAt(Vector2 world) const override;

 private:
  std::shared_ptr<const Figure> _figure;
  std::shared_ptr<Skeleton> _skeleton;
  DESCRIBE(Layer, Order, FrontSlot, FrontOrder, Tint, Light)
};

// Keeps its object at a bone of a figure and turned like it: a toy in the mouth.
class BoneFollower : public Component {
 public:
  Handle<SkeletonView> Target;
  std::string Bone;
  bool Turns = true;  // without, it takes only the bone's place: a bubble over a head

  void OnLateUpdate() override;

 private:
  DESCRIBE(Target, Bone, Turns)
};
