#pragma once
#include <string_view>

#include "ui/i_view.h"

class DogModel;

// Tells developers which story is on the stage.
struct IDogInteractionView : virtual IView {
  virtual void SetDog(const DogModel& dog) = 0;
  virtual void SetStoryDebug(std::string_view storyID) = 0;
};
