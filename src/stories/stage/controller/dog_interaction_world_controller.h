#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "stories/stage/controller/actor_registry.h"

class DatabaseManager;
class YarnDogListController;
struct IDogInteractionWorldView;

// The stage's sprites, skeletons and people, by the names that a story gives them, and its light. Arguments are the
// words of commands, speeds are seconds, and a command for an actor that isn't there ends at once.
//
//   co_await _stage.AddNPC("vet", "VET_calm", "(1.3,0)", "1");
//   co_await _stage.FadeLight("8370A9", "2");
class DogInteractionWorldController : public ControllerBase {
 public:
  explicit DogInteractionWorldController(Container& container);

  Event<DogInteractionWorldController&> OnLoadingComplete;  // of each sprite and skeleton

  Task AddSprite(std::string id, std::string spriteBundleID, std::string spriteName, std::string spritePosition,
                 std::string spriteScale, std::string spriteAlpha);
  Task MoveSprite(std::string spriteID, std::string spritePosition, std::string moveSpeed);
  Task ScaleSprite(std::string spriteID, std::string spriteScale, std::string scaleSpeed);
  Task FadeSprite(std::string spriteID, std::string spriteAlpha, std::string fadeSpeed);
  Task RemoveSprite(std::string spriteID);
  void FlipSprite(const std::string& spriteID);
  void OrderSprite(const std::string& spriteID, const std::string& spriteOrder);
  void SetSpriteMaterial(const std::string& spriteID, const std::string& bundleID, const std::string& materialID);

  // A skeleton is hidden until its first animation.
  Task AddSpine(std::string id, std::string spineBundleID, std::string spineName, std::string spinePosition,
                std::string spineScale);
  Task AnimateSpine(std::string spineID, std::string animationName, std::string loopSpine);  // lasts one round
  Task MoveSpine(std::string spineID, std::string spinePosition, std::string moveSpeed);
  Task ScaleSpine(std::string spineID, std::string spineScale, std::string scaleSpeed);
  Task MoveScaleSpine(std::string spineID, std::string spritePosition, std::string spriteScale, std::string scaleSpeed);
  Task RemoveSpine(std::string spineID);
  void SetSpineSkin(const std::string& spineID, const std::string& skinID);
  void FlipSpine(const std::string& spineID);
  void OrderSpine(const std::string& spineID, const std::string& spineOrder);

  Task AddNPC(std::string customID, std::string poseID, std::string position, std::string scale);
  Task SetNPCPose(std::string customID, std::string poseID);
  Task PositionNPC(std::string customID, std::string position, std::string scaleTime);
  Task ScaleNPC(std::string customID, std::string scale, std::string scaleTime);
  void RemoveNPC(const std::string& customID);
  void OrderNPC(const std::string& customID, const std::string& order);
  void FlipNPC(const std::string& npcID);

  Task FadeLight(std::string colour, std::string time);

 private:
  Vector2 GetPositionFromString(const std::string& targetPosition) const;

  IDogInteractionWorldView& _worldView;
  DatabaseManager& _databaseManager;
  YarnDogListController& _yarnDogListController;
  ActorRegistry<IYarnSpriteView> _spriteViews;
  ActorRegistry<IYarnSpineView> _spineViews;
  ActorRegistry<IYarnNPCView> _yarnNPCViews;
};
