#pragma once
#include <string_view>

#include "engine/core/run/container.h"
#include "tutorial/model/guidance_target_name.h"

class DogController;
class DogModel;

// Mack, on whom everything is taught. What is asked for a dog who isn't there does nothing.
class FirstDog {
 public:
  explicit FirstDog(Container& container) : _container(container) {}

  Maybe<DogModel> Saved() const;
  Maybe<DogModel> InZone() const;  // only while he is in the zone on the screen
  Handle<DogController> Controller() const;

  void TakeOverTarget(GuidanceTargetName name) const;  // all dogs have the same, and the last to come holds it

  void BringIntoView() const;  // whoever is to do something with him sees him

  // A locked dog can't be stroked, fed or tapped.
  static void Lock(Maybe<DogModel> dog);
  static void Release(Maybe<DogModel> dog);

  // A lesson can't wait for hours until a dog who has had enough takes more.
  static void AllowStroke(Maybe<DogModel> dog);
  static void AllowMeal(Maybe<DogModel> dog);

  // So much waits to be collected from then on that it fills the dog's level, or half of it.
  void BoostLoyaltyCollectionForDog(std::string_view dogID, bool boostToLevel) const;
  void BringStory(std::string_view storyID) const;  // within reach: it comes with his next level

 private:
  Handle<DogController> ControllerOf(std::string_view dogID) const;

  Container& _container;
};
