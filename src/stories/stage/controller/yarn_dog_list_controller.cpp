/*
 * Keeps the controllers of the dogs on the stage and passes a story's commands on to the one whose
 * ID matches. AddDog fills the list that GetDogController searches, so a command finds a dog only
 * once AddDog has got past its preloading. Skin commands go further: they also change the player's
 * saved DogModel, and ShowSkinsOf then dresses the matching dogs on the stage from it. AddDog
 * reads the same saved model, so a dog that joins later comes on in those skins.
 */
#include "stories/stage/controller/yarn_dog_list_controller.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_skins.h"
#include "stories/stage/stage_words.h"

YarnDogListController::YarnDogListController(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()),
      _yarnDogControllerFactory(container.Get<YarnDogController::Factory>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _gameServerData(container.Get<GameServerData>()) {}

// The ID is taken by value because the task still needs it after the first co_await, when the
// caller's string may be gone.
Task YarnDogListController::AddDog(std::string dogID) {
  // The synchronous lookup below relies on the rows that are loaded here.
  co_await _databaseManager.DogDescriptions.PreloadData();
  const Maybe<const DogDescription> row = _databaseManager.DogDescriptions.GetItemSynchronous(ToUpper(dogID));
  if (!row) co_return Log::Plain(dogID + " returned a null dog description");

  const auto dog = _yarnDogControllerFactory(std::make_shared<DogModel>(*row));
  // Asks by the row's ID and not by the word given, so "dog001" still finds what is saved for
  // DOG001.
  if (const auto saved = _gameServerData.DogData.GetDog(row->ID)) dog->WearSkinsOf(*saved);
  InitialiseChildController(*dog);
  // Listed before the view is built, so that commands can already find the dog while BuildDogView
  // is under way.
  _yarnDogControllers.push_back(dog);
  co_await dog->BuildDogView();
}

// The result owns nothing; the shared_ptr in the list keeps the controller alive.
Maybe<YarnDogController> YarnDogListController::GetDogController(std::string_view dogID) const {
  for (const auto& dog : _yarnDogControllers)
    if (dog->Dog->ID == dogID) return dog.get();
  return nullptr;
}

// --- places and animations

Task YarnDogListController::MoveDog(std::string dogID, std::string position, std::string speed) {
  if (const auto dog = GetDogController(dogID)) co_await dog->Move(position, speed);
}

Task YarnDogListController::ScaleDog(std::string dogID, std::string scale, std::string time) {
  if (const auto dog = GetDogController(dogID)) co_await dog->Scale(scale, time);
}

void YarnDogListController::SetDogPosition(const std::string& dogID, const std::string& position) {
  if (const auto dog = GetDogController(dogID)) dog->SetPosition(position);
}

void YarnDogListController::FlipDog(const std::string& dogID, const std::string& direction) {
  if (const auto dog = GetDogController(dogID)) dog->FlipDog(direction);
}

void YarnDogListController::OrderDog(const std::string& dogID, const std::string& sortOrder) {
  if (const auto dog = GetDogController(dogID))
    dog->OrderDog(sortOrder);
  else
    Log::Plain("#YARN# Dog is null cannot order");
}

void YarnDogListController::SetAnimationOnDog(const std::string& dogID, const std::string& animationName) {
  if (const auto dog = GetDogController(dogID)) dog->SetAnimation(animationName);
}

void YarnDogListController::QueueDogAnimation(const std::string& dogID, const std::string& animationID) {
  if (const auto dog = GetDogController(dogID)) dog->QueueDogAnimation(animationID);
}

Vector2 YarnDogListController::GetDogHeadBonePosition(std::string_view dogID) const {
  const auto dog = GetDogController(dogID);
  return dog ? dog->GetDogHeadBonePosition() : Vector2();
}

Vector2 YarnDogListController::GetPositionFromString(std::string_view targetPosition) const {
  // The test for a dog comes first, so a word with both "DOG" and a bracket is taken for a dog.
  // One that isn't on the stage gives Vector2(), just as a word like "OnScreenLeft" does, which is
  // neither dog nor point.
  if (StageWords::NamesDog(targetPosition)) return GetDogHeadBonePosition(targetPosition);
  return StageWords::IsPoint(targetPosition) ? StageWords::Point(targetPosition) : Vector2();
}

// --- skins

void YarnDogListController::SetDogSkin(const std::string& dogID, const std::string& skinID) {
  if (const auto dog = GetDogController(dogID)) dog->SetSkin(skinID);
  const auto saved = _gameServerData.DogData.GetDog(dogID);
  // An empty skin ID has reached the dog's controller above, but leaves the saved skins as they
  // are.
  if (!saved || skinID.empty()) return;
  DogSkins::PutOn(saved->SkinNames, skinID);
  ShowSkinsOf(*saved);
}

void YarnDogListController::SetSkinDefault(const std::string& dogID) {
  Log::Plain("#Skins# finding dog view for default dog skin");
  if (const auto dog = GetDogController(dogID)) dog->SetSkinDefault();
  const auto saved = _gameServerData.DogData.GetDog(dogID);
  if (!saved) return;
  saved->SkinNames = {std::string(DogSkins::Bare)};
  ShowSkinsOf(*saved);
}

void YarnDogListController::ReplaceDogSkin(const std::string& dogID, const std::string& skinNames) {
  if (const auto dog = GetDogController(dogID)) dog->ReplaceDogSkin(skinNames);
  const auto saved = _gameServerData.DogData.GetDog(dogID);
  if (!saved) return;
  saved->SkinNames.clear();
  // Keeps the first of equal names, in the order given: "01|Hat02|01" saves 01 and Hat02.
  for (const std::string& name : Split(skinNames, "|", false))
    if (!std::ranges::count(saved->SkinNames, name)) saved->SkinNames.push_back(name);
  ShowSkinsOf(*saved);
}

// Goes through the whole list instead of asking GetDogController, so that a dog added twice
// changes in both places.
void YarnDogListController::ShowSkinsOf(const DogModel& savedDog) {
  for (const auto& dog : _yarnDogControllers)
    if (dog->Dog->ID == savedDog.ID) dog->WearSkinsOf(savedDog);
}

// --- toys

void YarnDogListController::GiveToy(const std::string& dogID, const std::string& toyID) {
  // Runs once the item manager answers. The IDs are copied into it, since the caller's strings may
  // be gone by then, and the dog is looked up only at that moment, so it counts whether it is on
  // the stage then.
  const auto give = [=, this](Maybe<const DogItem> item) {
    if (!item) return Log::Plain("#DogItem# Item Not found");
    Log::Plain("#DogItem# Item name: " + toyID);
    if (const auto dog = GetDogController(dogID)) dog->GiveToy(item);
  };
  _dogItemManager.GetItemAsync(toyID, {*this, give});
}

void YarnDogListController::RemoveToy(const std::string& dogID) {
  // A null item stands for no toy. GiveToy returns before it would pass one on, so an unknown toy
  // ID doesn't take away what the dog has.
  if (const auto dog = GetDogController(dogID)) dog->GiveToy(nullptr);
}
