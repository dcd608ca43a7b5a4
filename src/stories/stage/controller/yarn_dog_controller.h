#pragma once
#include <functional>
#include <memory>
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/values/values.h"

class DogAnimationController;
class DogModel;
struct DogItem;
struct IDogView;
struct ISpineAnimationHolderView;

// One dog on the stage. It has a model of its own, since a story may show a dog that the player doesn't have.
// Arguments are the words of commands; until it has its view they do nothing.
class YarnDogController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<YarnDogController>(std::shared_ptr<DogModel>)>;
  YarnDogController(Container& container, std::shared_ptr<DogModel> dog);

  const std::shared_ptr<DogModel> Dog;
  std::string FlipStorage;  // a direction that the view has refused so far

  Task BuildDogView();  // it then sits in the left wings

  // A place is "(x,y)", a name such as "OnScreenLeft", or any dog's ID for this one's head.
  void SetPosition(const std::string& position);
  Task Move(std::string position, std::string speed);  // in so many seconds
  Task Scale(std::string scale, std::string time);
  void FlipDog(const std::string& direction);
  void OrderDog(const std::string& sortOrder);
  Vector2 GetDogHeadBonePosition() const;

  void SetAnimation(const std::string& name);
  void QueueDogAnimation(const std::string& name);

  void SetSkin(const std::string& skinID);
  void SetSkinDefault();
  void ReplaceDogSkin(const std::string& skinNames);  // "01|Hat02"
  void WearSkinsOf(const DogModel& savedDog);
  void GiveToy(Maybe<const DogItem> item);
  Task SetPortrait(std::string dogID, std::string portraitID);

  void UpdateController() override;

 protected:
  void CleanupViews() override;

 private:
  void TakeView(IDogView& view);
  Vector2 GetPositionFromString(const std::string& text) const;

  Container& _container;
  ISpineAnimationHolderView& _holder;
  Handle<IDogView> _dogView;
  std::shared_ptr<DogAnimationController> _dogAnimationController;
  bool _isLoaded = false;
};
