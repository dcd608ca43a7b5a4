/*
 * Keeps a window's dog free of toys after each reload and lets a tap play one greeting, which ends
 * in the rest it began from.
 */
#include "dogs/view/dog/dog_view_canvas.h"

#include "dogs/model/dog_animation_mapping.h"
#include "engine/motion/skeleton.h"

void DogViewCanvas::ReloadSkeleton() {
  DogViewBase::ReloadSkeleton();
  RemoveAllToyAttachments();
}

void DogViewCanvas::RemoveAllToyAttachments() {
  if (const Maybe<Skeleton> skeleton = SkeletonInstance()) skeleton->SetPart(ToyAttachSlot, "");
}

// An empty name comes out as "NULL", so OnPointerClick compares real text in each case.
std::string_view DogViewCanvas::GetAnimationName() const {
  const std::string_view name = DogViewBase::GetAnimationName();
  return name.empty() ? "NULL" : name;
}

// Unless it is digging or on its way.
void DogViewCanvas::OnPointerClick() {
  // The return ends the search at the first match; in other animations a tap changes nothing.
  for (const DogAnimations rest : {DogAnimations::StandSideHappy, DogAnimations::SitFrontCurious}) {
    if (GetAnimationName() != DogAnimationMapping::Map(rest)) continue;
    SetAnimation(DogAnimations::Greet, false, false);
    return QueueAnimation(rest);
  }
}
