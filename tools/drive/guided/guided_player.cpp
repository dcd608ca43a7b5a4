#include "tools/drive/guided/guided_player.h"

#include <algorithm>

#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/core/clock.h"
#include "engine/core/errors.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "tools/drive/script.h"
#include "tutorial/view/overlay/guidance_view.h"
#include "tutorial/view/panels/guidance_text_ui_view.h"
#include "ui/hud/input_controller.h"
#include "ui/items/inventory_item_view.h"
#include "world/controller/coordinate_calculator.h"
#include "world/model/map_manager.h"

namespace {

constexpr double Pause = 0.7;  // seconds: windows have arrived, and the hand has found its place

// The buttons with which a willing player leads on, where no hand shows them.
constexpr const char* Answers[] = {
    "GuidanceUI/MainContent/PopupWindow/CloseButton",
    "GuidanceAvatarUI/FullScreenButton",
    "RewardBigCanvas/FullScreenButton",
    "ProfileCreationUI/Stage/MainPanel/Footer/DoneButton",
    "SafeAreaFitter/MainPanel/ContentPanel/AcceptButton",
    "PopupSpeedupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/InstantButton",
    "PopupItemCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/FreeButton",
    "PopupItemCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/SCButton",
    "CoinDonationUI/Stage/Window/Collect/Buttons/CollectButton",
};

template <class Service>
Maybe<Service> Find() {
  return Scenes::Current().GetContainer().Find<Service>();
}

template <class View>
Handle<View> FindView() {
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots())
      if (const Handle<View> view = root->GetInChildren<View>()) return view;
  return nullptr;
}

const Object& RootOf(const Object& object) { return object.Parent() ? RootOf(*object.Parent()) : object; }

bool IsPlayable() {
  if (Scenes::IsChanging() || Scenes::Find(Program::FirstScene)) return false;
  return Find<StartableManager>()->IsGameStarted();
}

std::vector<const DogController*> Dogs() {
  std::vector<const DogController*> dogs;
  if (const auto list = Find<DogListController>())
    for (const auto& dog : list->CurrentDogs)
      if (dog->DogViewInteract()) dogs.push_back(dog.get());
  return dogs;
}

// That dog if he is here, or else any.
Maybe<const DogController> Dog(std::string_view dogID) {
  const auto dogs = Dogs();
  const auto found = std::ranges::find(dogs, dogID, &DogController::ID);
  return found != dogs.end() ? *found : dogs.empty() ? nullptr : dogs.front();
}

Vector2 BodyOf(const DogController& dog) {
  const auto bounds = dog.DogViewInteract()->GetBounds();
  return bounds ? Lerp((*bounds)[0], (*bounds)[1], 0.5f) : Vector2(dog.DogViewInteract()->GetTransform().Position());
}

bool IsWorldAt(Vector2 place) {
  const Handle<Object> hit = Touches::Find(place);
  return Finger::IsOnScreen(place) && (!hit || Finger::IsInWorld(*hit));
}

Vector2 MiddleOfScreen() { return Camera::Main()->Owner().Position(); }

}  // namespace

void GuidedPlayer::FinishTutorial(const std::string& tutorialID) {
  PlayUntil([&] { return Scenes::App().Get<GameServerData>().TutorialData.IsCompleted(tutorialID); });
}

void GuidedPlayer::PlayUntil(const std::function<bool()>& isDone, double longest) {
  constexpr std::ptrdiff_t Told = 12;
  for (const double end = Clock::RealTime() + longest; !isDone(); _script.CheckExceptions()) {
    if (Clock::RealTime() > end)
      throw InvalidOperationError(
          Format("The player doesn't get on in {0}. It last did: {1}",
                 {IsPlayable() ? _script.Do("tutorial") : Scenes::Current().Name(),
                  Join(std::vector(_deeds.end() - std::min(Told, std::ssize(_deeds)), _deeds.end()), "; ")}));
    Act();
  }
}

void GuidedPlayer::Act() {
  if (!HearStory() && IsPlayable()) {
    const bool hasActed =
        AnswerWindow() || TakeGift() || FollowHand() || FollowLineOfHelp() || CloseWindow() || ServeDogs();
    if (const auto dog = hasActed ? nullptr : Dog("DOG001")) Stroke(*dog);
  }
  _script.RunSeconds(Pause);
}

void GuidedPlayer::Say(const std::string& deed) {
  _deeds.push_back(deed);
  OnActing(deed);
}

// --- stories and windows

bool GuidedPlayer::HearStory() {
  if (Scenes::IsChanging() || Scenes::Current().Name() != "DogInteractionScene") return false;
  _deeds.emplace_back("hear a story");
  _script.Do("tell");
  return true;
}

bool GuidedPlayer::AnswerWindow() {
  for (const std::string path : Answers) {
    const Handle<Object> button = Finger::FindReachable(path);
    if (!button) continue;
    Say("answer " + RootOf(*button).Name);
    _finger.Tap(Finger::PlaceOf(*button));
    return true;
  }
  return false;
}

bool GuidedPlayer::TakeGift() {
  for (const Handle<Object>& gift : Finger::FindShown("Gift/Reward")) {
    const Object& heart = *gift->Parent()->Parent();
    if (!Finger::Reaches(heart)) continue;
    Say("take the gift of " + heart.Name);
    _finger.Tap(Finger::PlaceOf(heart));
    return true;
  }
  return false;
}

bool GuidedPlayer::CloseWindow() {
  const auto router = Find<InputController>();
  if (!router || (router->CurrentUI == ButtonIDs::EXIT && IsWorldAt(MiddleOfScreen()))) return false;
  Say("close");
  if (!_finger.TapIfReachable("CloseUIButton") && !_finger.TapIfReachable("CloseButton")) _script.Do("key Escape");
  return true;
}

// --- the hand

bool GuidedPlayer::FollowHand() {
  const Handle<GuidanceView> hand = FindView<GuidanceView>();
  const Handle<IGuidanceTarget> target = hand ? hand->PointedAt() : nullptr;
  if (!target) return false;
  const Object& object = target->GetTransform();
  const Vector2 place = object.Position();
  if (Finger::IsInWorld(object)) {
    if (!Approach(place)) return true;
  } else if (const Handle<Object> hit = Touches::Find(place); !hit || &RootOf(*hit) != &RootOf(object)) {
    return CloseWindow();
  }

  Say(ToLower(NameOf(hand->Gesture())) + " " + target->ID());
  if (hand->Gesture() == GuidanceType::TAP)
    _finger.Tap(place);
  else if (hand->Gesture() == GuidanceType::RUB)
    _finger.Rub(place);
  else if (target->ID().starts_with(NameOf(GuidanceTargetName::FURN_INV_STUB)))
    PlaceFurniture(place);
  else if (const Vector2 muzzle = Dog("DOG001")->DogViewInteract()->GetInteractPos(); IsWorldAt(muzzle))
    _finger.Carry(place, muzzle);
  else
    _finger.PanTo(muzzle);
  return true;
}

bool GuidedPlayer::Approach(Vector2 place) {
  if (IsWorldAt(place)) return true;
  if (!IsWorldAt(MiddleOfScreen())) return !CloseWindow();
  Say("look around");
  _finger.PanTo(place);
  return false;
}

// Somewhere else each time, should it not fit.
void GuidedPlayer::PlaceFurniture(Vector2 from) {
  std::vector<Vector2> places;
  for (const Vector2Int cell : Find<MapManager>()->GetFreeCells(BlockingLevel::Furniture))
    if (const Vector2 place = Find<CoordinateCalculator>()->CoordToWorldPosition(cell, true); IsWorldAt(place))
      places.push_back(place);
  constexpr std::size_t Stride = 37;
  if (!places.empty()) _finger.Carry(from, places[_deeds.size() * Stride % places.size()]);
}

// --- the dogs

// Only Tobin's dishes need reading: all else that the line asks for is in a bubble too.
bool GuidedPlayer::FollowLineOfHelp() {
  const Handle<GuidanceTextUIView> line = FindView<GuidanceTextUIView>();
  const std::string id = line ? line->ShownID() : "";
  const bool isColor = id == "TUTORIAL_FEED_COLOR";
  if (!isColor && id != "TUTORIAL_FEED_FLAVOR") return false;
  const auto dog = Dog(isColor ? "DOG006" : "DOG001");
  if (!dog) return false;
  Give(*dog, true, [isColor](const InventoryItem& dish) {
    return dish.GetPropertyValueOrDefault("flavor", "") == (isColor ? "FLAV_HONEY" : "FLAV_CHICKEN") &&
           dish.GetPropertyValueOrDefault("color", "") == (isColor ? "COLOR_RED" : "");
  });
  return true;
}

bool GuidedPlayer::ServeDogs() {
  for (const Handle<Object>& crate : Finger::FindShown("Crate/Box")) {
    const Vector2 place = Finger::PlaceOf(*crate->Parent());
    if (!Approach(place)) return true;
    Say("open the crate");
    _finger.Tap(place);
    return true;
  }
  return std::ranges::any_of(Dogs(), [this](const DogController* dog) { return Serve(*dog); });
}

bool GuidedPlayer::Serve(const DogController& dog) {
  using enum DogDesireState;
  const DogDesireState desire = dog.Dog().InteractionDisabled() ? None : dog.Dog().CurrentDesire();
  if (desire == None) return false;
  if (desire == WantsPetting) {
    Stroke(dog);
  } else if (desire == WantsFood || desire == WantsToy) {
    Give(dog, desire == WantsFood);
  } else if (const Handle<Object> cloud = dog.DogViewInteract()->GetTransform().FindDeep("Cloud");
             Approach(BodyOf(dog)) && cloud->IsActive() && Approach(Finger::PlaceOf(*cloud))) {
    Say("tap the bubble of " + dog.ID());
    _finger.Tap(Finger::PlaceOf(*cloud));
  }
  return true;
}

void GuidedPlayer::Stroke(const DogController& dog) {
  if (!Approach(BodyOf(dog))) return;
  Say("stroke " + dog.ID());
  _finger.Rub(BodyOf(dog));
}

void GuidedPlayer::Give(const DogController& dog, bool isFood,
                        const std::function<bool(const InventoryItem&)>& isWanted) {
  if (Find<InputController>()->CurrentUI != ButtonIDs::EXIT && !Scenes::Find("DogInventoryUI"))
    return static_cast<void>(CloseWindow());
  if (!Approach(dog.DogViewInteract()->GetInteractPos())) return;
  Say((isFood ? "feed " : "play with ") + dog.ID());
  if (!_finger.TapIfReachable(isFood ? "FoodButton" : "ToyButton")) return static_cast<void>(CloseWindow());
  _script.RunSeconds(Pause);
  if (const Handle<Object> drawer = Scenes::FindObject("DogInventoryUI"))
    for (const auto& cell : drawer->GetAllInChildren<InventoryItemView>())
      if (Finger::Reaches(cell->Owner()) && (!isWanted || isWanted(cell->GetItem())))
        return _finger.Carry(Finger::PlaceOf(cell->Owner()), dog.DogViewInteract()->GetInteractPos());
}
