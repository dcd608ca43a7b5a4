/*
 * Carries out a story's commands on sprites, skeletons, people and light. An add command asks the
 * world view for an actor and waits; the view's callback puts the actor into the registry of its
 * kind, and only then does the command end. Later commands find the actor there by its ID and pass
 * parsed numbers and places to it. A story therefore has to wait for an add before it addresses
 * the new actor, or the lookup finds nothing and the command has no effect.
 */
#include "stories/stage/controller/dog_interaction_world_controller.h"

#include "content/tables/database_manager.h"
#include "engine/core/run/answer.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"
#include "stories/stage/stage_words.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"

using StageWords::Number;

namespace {

// Makes the callback that the world view calls with a finished actor. It registers first and
// answers second: the waiting command goes on after the answer, and whatever follows must already
// find the actor. The lambda holds its own copy of the answer, but only a reference to the
// registry, which is a member of the owner given to the callback.
template <class Actor>
Callback<Actor&> Registering(Tracked& owner, ActorRegistry<Actor>& registry, const Answer<>& added) {
  return {owner, [&registry, added](Actor& actor) {
            registry.Add(actor);
            added();
          }};
}

}  // namespace

DogInteractionWorldController::DogInteractionWorldController(Container& container)
    : _worldView(container.Get<IDogInteractionWorldView>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _yarnDogListController(container.Get<YarnDogListController>()),
      _spriteViews(container.Get<IYarnSpriteHolderView>()),
      _spineViews(container.Get<IYarnSpineHolderView>()),
      _yarnNPCViews(container.Get<IYarnNPCHolderView>()) {}

Vector2 DogInteractionWorldController::GetPositionFromString(const std::string& targetPosition) const {
  return _yarnDogListController.GetPositionFromString(targetPosition);
}

// --- sprites

Task DogInteractionWorldController::AddSprite(std::string id, std::string spriteBundleID, std::string spriteName,
                                              std::string spritePosition, std::string spriteScale,
                                              std::string spriteAlpha) {
  // The command ends once the sprite is registered, and OnLoadingComplete comes after that, so its
  // listeners can already find the sprite. An ID that is in use isn't refused: with two sprites
  // named "tree", moves and fades reach the older one until it is gone.
  const Answer<> added;
  _worldView.AddSprite(id, spriteBundleID, spriteName, GetPositionFromString(spritePosition), Number(spriteScale),
                       Number(spriteAlpha), Registering(*this, _spriteViews, added));
  co_await added.Arrival();
  OnLoadingComplete(*this);
}

Task DogInteractionWorldController::MoveSprite(std::string spriteID, std::string spritePosition,
                                               std::string moveSpeed) {
  // Place and duration are read once, before the view starts to move. If the place is a dog's, the
  // sprite goes to where the dog was at that moment.
  if (const auto sprite = _spriteViews.Find(spriteID))
    co_await sprite->SetPosition(GetPositionFromString(spritePosition), Number(moveSpeed));
}

Task DogInteractionWorldController::ScaleSprite(std::string spriteID, std::string spriteScale, std::string scaleSpeed) {
  if (const auto sprite = _spriteViews.Find(spriteID))
    co_await sprite->SetScale(Number(spriteScale), Number(scaleSpeed));
}

Task DogInteractionWorldController::FadeSprite(std::string spriteID, std::string spriteAlpha, std::string fadeSpeed) {
  if (const auto sprite = _spriteViews.Find(spriteID))
    co_await sprite->SetAlpha(Number(spriteAlpha), Number(fadeSpeed));
}

// Waits for the next frame whether or not a sprite had this ID, so the command takes a frame even
// when there was nothing to remove.
Task DogInteractionWorldController::RemoveSprite(std::string spriteID) {
  _spriteViews.Remove(spriteID);
  co_await NextFrame();
}

void DogInteractionWorldController::FlipSprite(const std::string& spriteID) {
  if (const auto sprite = _spriteViews.Find(spriteID)) sprite->FlipSprite();
}

void DogInteractionWorldController::OrderSprite(const std::string& spriteID, const std::string& spriteOrder) {
  if (const auto sprite = _spriteViews.Find(spriteID))
    sprite->OrderSprite(StageWords::Whole(spriteOrder));
  else
    Log::Plain("#YARN# sprite is null cannot order");
}

void DogInteractionWorldController::SetSpriteMaterial(const std::string& spriteID, const std::string& bundleID,
                                                      const std::string& materialID) {
  if (const auto sprite = _spriteViews.Find(spriteID)) sprite->SetSpriteMaterial(bundleID, materialID);
}

// --- skeletons

Task DogInteractionWorldController::AddSpine(std::string id, std::string spineBundleID, std::string spineName,
                                             std::string spinePosition, std::string spineScale) {
  // Runs as AddSprite does, with the registry of skeletons. The IDs of the kinds are kept apart,
  // so a sprite and a skeleton may share a name.
  const Answer<> added;
  _worldView.AddSpine(id, spineBundleID, spineName, GetPositionFromString(spinePosition), Number(spineScale),
                      Registering(*this, _spineViews, added));
  co_await added.Arrival();
  Log::Plain(Format("Loaded spine {0} from {1}|{2}", {id, spineBundleID, spineName}));
  OnLoadingComplete(*this);
}

Task DogInteractionWorldController::AnimateSpine(std::string spineID, std::string animationName,
                                                 std::string loopSpine) {
  const auto spine = _spineViews.Find(spineID);
  if (!spine) co_return Log::Plain("spine doesnt exist yet");
  // Shows the skeleton, which stays hidden until now, and then starts the animation. The wait is
  // the length that SetAnimation returns: 1.5 holds the command for 1.5 seconds. Nothing here
  // stops the animation afterwards, so a looping one plays on while the story continues.
  spine->SetActive(true);
  co_await Seconds(spine->SetAnimation(animationName, StageWords::Truth(loopSpine)));
}

Task DogInteractionWorldController::MoveSpine(std::string spineID, std::string spinePosition, std::string moveSpeed) {
  if (const auto spine = _spineViews.Find(spineID))
    co_await spine->SetPosition(GetPositionFromString(spinePosition), Number(moveSpeed));
}

Task DogInteractionWorldController::ScaleSpine(std::string spineID, std::string spineScale, std::string scaleSpeed) {
  if (const auto spine = _spineViews.Find(spineID)) co_await spine->SetScale(Number(spineScale), Number(scaleSpeed));
}

Task DogInteractionWorldController::MoveScaleSpine(std::string spineID, std::string spritePosition,
                                                   std::string spriteScale, std::string scaleSpeed) {
  // One call with one duration, so that place and size change together; MoveSpine followed by
  // ScaleSpine, each awaited, would do one after the other.
  if (const auto spine = _spineViews.Find(spineID))
    co_await spine->SetPositionScale(GetPositionFromString(spritePosition), Number(spriteScale), Number(scaleSpeed));
}

Task DogInteractionWorldController::RemoveSpine(std::string spineID) {
  _spineViews.Remove(spineID);
  co_await NextFrame();
}

void DogInteractionWorldController::SetSpineSkin(const std::string& spineID, const std::string& skinID) {
  if (const auto spine = _spineViews.Find(spineID)) spine->SetSkin(skinID);
}

void DogInteractionWorldController::FlipSpine(const std::string& spineID) {
  if (const auto spine = _spineViews.Find(spineID)) spine->FlipSpine();
}

void DogInteractionWorldController::OrderSpine(const std::string& spineID, const std::string& spineOrder) {
  // The order goes to the view as text, while OrderSprite and OrderNPC turn theirs into a whole
  // number first.
  if (const auto spine = _spineViews.Find(spineID))
    spine->OrderSpine(spineOrder);
  else
    Log::Plain("#YARN# spine is null cannot order");
}

// --- people

Task DogInteractionWorldController::AddNPC(std::string customID, std::string poseID, std::string position,
                                           std::string scale) {
  // The place is taken before the wait for the table, so a dog that moves during loading doesn't
  // shift the person's place.
  const Vector2 place = GetPositionFromString(position);
  // The synchronous lookup below relies on the table being loaded, and so does SetNPCPose later.
  co_await _databaseManager.YarnNPCs.PreloadData();
  const Maybe<const YarnNPC> pose = _databaseManager.YarnNPCs.GetItemSynchronous(poseID);
  // Without a pose nothing is asked of the world view, so the command must end here: no callback
  // would ever answer it. Unlike the other two adds, this one doesn't raise OnLoadingComplete.
  if (!pose) co_return;
  const Answer<> added;
  _worldView.AddNPC(customID, *pose, place, Number(scale), Registering(*this, _yarnNPCViews, added));
  co_await added.Arrival();
}

Task DogInteractionWorldController::SetNPCPose(std::string customID, std::string poseID) {
  // Two different IDs: customID is the story's name for the person, as "vet", and poseID is a row
  // of the table, as "VET_calm".
  const auto person = _yarnNPCViews.Find(customID);
  const Maybe<const YarnNPC> pose = _databaseManager.YarnNPCs.GetItemSynchronous(poseID);  // loaded with the person
  // Both are checked before the answer is made, since only SetPose can bring it and the wait would
  // otherwise not end.
  if (!person || !pose) co_return;
  const Answer<> posed;
  person->SetPose(*pose, posed);
  co_await posed.Arrival();
}

Task DogInteractionWorldController::PositionNPC(std::string customID, std::string position, std::string scaleTime) {
  if (const auto person = _yarnNPCViews.Find(customID))
    co_await person->SetPosition(GetPositionFromString(position), Number(scaleTime));
}

Task DogInteractionWorldController::ScaleNPC(std::string customID, std::string scale, std::string scaleTime) {
  if (const auto person = _yarnNPCViews.Find(customID)) co_await person->ScaleNPC(Number(scale), Number(scaleTime));
}

// Unlike the removal of sprites and skeletons, this doesn't wait a frame.
void DogInteractionWorldController::RemoveNPC(const std::string& customID) { _yarnNPCViews.Remove(customID); }

void DogInteractionWorldController::OrderNPC(const std::string& customID, const std::string& order) {
  if (const auto person = _yarnNPCViews.Find(customID)) person->OrderNPC(StageWords::Whole(order));
}

void DogInteractionWorldController::FlipNPC(const std::string& npcID) {
  if (const auto person = _yarnNPCViews.Find(npcID)) person->FlipNPC();
}

// --- the light

Task DogInteractionWorldController::FadeLight(std::string colour, std::string time) {
  // A colour that can't be read leaves the light alone, and the command ends without waiting out
  // the time.
  if (const std::optional<Color> target = StageWords::Colour(colour))
    co_await _worldView.FadeLight(*target, Number(time));
}
