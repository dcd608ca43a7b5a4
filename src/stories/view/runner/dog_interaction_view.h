/*
 * Declares a debug panel with a single label that both setters write to, so the later call
 * replaces the earlier text.
 */
#pragma once
#include "engine/scene/objects/component.h"
#include "stories/view/interfaces/i_dog_interaction_view.h"

class Label;

// The stage's debug panel. Players don't see it.
class DogInteractionView : public Component, public virtual IDogInteractionView {
 public:
  void Initialise(Container& container) override;
  void SetDog(const DogModel& dog) override;
  void SetStoryDebug(std::string_view storyID) override;

 private:
  Handle<Label> _storyDebugText;
  DESCRIBE()
};
