#pragma once
#include <string_view>

#include "engine/core/run/event.h"

// Tells models how the tutorials get on, by id and step name. Only the tutorial manager raises it.
//
//   container.Get<TutorialEventBus>().OnTutorialStepCompleted.Add(*this, [this](auto tutorial, auto step) { ... });
class TutorialEventBus : public Tracked {
 public:
  Event<std::string_view> OnTutorialStarted, OnTutorialCompleted;
  Event<std::string_view, std::string_view> OnTutorialStepStarted, OnTutorialStepCompleted;  // tutorial, step

  void InvokeOnTutorialStarted(std::string_view tutorial) const { OnTutorialStarted(tutorial); }
  void InvokeOnTutorialCompleted(std::string_view tutorial) const { OnTutorialCompleted(tutorial); }
  void InvokeOnTutorialStepStarted(std::string_view tutorial, std::string_view step) const {
    OnTutorialStepStarted(tutorial, step);
  }
  void InvokeOnTutorialStepCompleted(std::string_view tutorial, std::string_view step) const {
    OnTutorialStepCompleted(tutorial, step);
  }
};
