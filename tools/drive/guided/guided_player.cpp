/*
 * Plays like somebody willing who does what the game shows. PlayUntil repeats Act until its
 * condition holds; Act goes down a chain of attempts, from stories and windows over the hand to
 * the wishes of the dogs, and ends the turn with Rest. An attempt returns true when it has used up
 * the turn, even if it only moved the view or closed something, and the next turn looks at
 * everything afresh. The deeds are kept in _deeds, by which PlayUntil notices tapping in vain and
 * tells what happened last.
 */
#include "tools/drive/guided/guided_player.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/rows/items/dog_item.h"
#include "content/stories/tutorial_ids.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "livestream/controller/tutorial/live_stream_skip_tutorial_controller.h"
#include "livestream/model/live_stream_executor.h"
#include "tools/drive/guided/sight.h"
#include "tools/drive/script.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/view/overlay/guidance_view.h"
#include "tutorial/view/panels/guidance_text_ui_view.h"
#include "ui/hud/input_controller.h"
#include "ui/items/inventory_item_view.h"
#include "world/controller/coordinate_calculator.h"
#include "world/model/map_manager.h"

using namespace Sight;

namespace {

constexpr double Pause = 0.7;  // seconds: windows have arrived, and the hand has found its place

constexpr const char* HelpPagesCross = "GuidanceUI/MainContent/PopupWindow/CloseButton";
constexpr const char* PhonesYes = "Question/Sheet/Yes";  // its questions outlast a scene

// The buttons with which a willing player leads on, where no hand shows them.
constexpr const char* Answers[] = {
    HelpPagesCross,
    "GuidanceAvatarUI/FullScreenButton",
    "RewardBigCanvas/FullScreenButton",
    "ProfileCreationUI/Stage/MainPanel/Footer/DoneButton",
    "SafeAreaFitter/MainPanel/ContentPanel/AcceptButton",
    "PopupSpeedupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/InstantButton",
    "PopupItemCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/FreeButton",
    "PopupItemCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel/SCButton",
    "CoinDonationUI/Stage/Window/Collect/Buttons/CollectButton",
    PhonesYes,
    "Summary/Window/NextButton",
    "Window/Buttons/ClaimButton",
    "Window/Buttons/LeaveButton",
    "Window/HomeButton",
};

// Kept apart from the answers above because its first button declines; CloseWindow uses it for
// that.
constexpr const char* Choices = "PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel";
constexpr const char* DialogsCross = "PopupCanvas/MainContent/PopupWindow/CloseButton";

// The first one in the order of the scenes and their roots, or null.
template <class View>
Handle<View> FindView() {
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots())
      if (const Handle<View> view = root->GetInChildren<View>()) return view;
  return nullptr;
}

// Two objects belong to the same window when their topmost parents are the same, which is how
// FollowHand compares them.
const Object& RootOf(const Object& object) { return object.Parent() ? RootOf(*object.Parent()) : object; }

// A guide is there before he comes into view.
bool IsSeen(const Object& window) {
  // A window without a group for its transparency counts as seen; one that fades in counts from
  // above one half.
  const Handle<AlphaGroup> all = window.Get<AlphaGroup>();
  return !all || all->Alpha > 0.5f;
}

// That dog if he is here, or else any.
Maybe<const DogController> Dog(std::string_view dogID) {
  // Null only when there is no dog at all, so callers may get another dog than they named.
  const auto dogs = Dogs();
  const auto found = std::ranges::find(dogs, dogID, &DogController::ID);
  return found != dogs.end() ? *found : dogs.empty() ? nullptr : dogs.front();
}

bool IsGuideSpeaking() { return Find<GuidanceController>()->IsGuidanceVisible(); }

Vector2 MiddleOfScreen() { return Camera::Main()->Owner().Position(); }

// The game helps on whoever does so, and a hand that points beside its target would never be found.
bool IsTappingInVain(const std::vector<std::string>& deeds) {
  // IsRepeated comes first, since it makes sure that there is a last deed to look at. Repeated
  // strokes or meals don't count, only taps.
  return IsRepeated(deeds, 6) && deeds.back().starts_with("tap ");
}

}  // namespace

bool IsRepeated(const std::vector<std::string>& deeds, std::ptrdiff_t times) {
  // The size is compared first, as the range would otherwise begin before the list. For "a", "b",
  // "b" the answer is true for 2 times and false for 3.
  return std::ssize(deeds) >= times && std::count(deeds.end() - times, deeds.end(), deeds.back()) == times;
}

void GuidedPlayer::FinishTutorial(const std::string& tutorialID) {
  // An unknown name would never be completed, so it is refused at once instead of being played for
  // until time runs out.
  if (std::ranges::count(TutorialIDs, tutorialID) == 0 && tutorialID != LiveStreamSkipTutorialController::TutorialID)
    throw InvalidOperationError(Format("There is no tutorial {0}", {tutorialID}));
  PlayUntil([&] { return Scenes::App().Get<GameServerData>().TutorialData.IsCompleted(tutorialID); });
}

void GuidedPlayer::PlayUntil(const std::function<bool()>& isDone, double longest) {
  constexpr std::ptrdiff_t Told = 12;
  std::string step;
  for (double since = Clock::RealTime(); !isDone(); _script.CheckExceptions()) {
    // The exchange stores the present step and gives back the last one. When they differ, the time
    // starts again, so the limit holds for a single step rather than for the whole tutorial.
    if (IsPlayable() && std::exchange(step, _script.Do("tutorial")) != _script.Do("tutorial"))
      since = Clock::RealTime();
    // Time also runs while the game isn't playable, so a story that doesn't end is noticed too.
    // The message tells the last 12 deeds, or all if there are fewer.
    if (Clock::RealTime() - since > longest || IsTappingInVain(_deeds))
      throw InvalidOperationError(
          Format("The player doesn't get on in {0}. It last did: {1}",
                 {step, Join(std::vector(_deeds.end() - std::min(Told, std::ssize(_deeds)), _deeds.end()), "; ")}));
    Act();
  }
}

void GuidedPlayer::Act() {
  if (!DoWhatIsShown()) Potter();
  Rest();
}

// Leaves out Potter, so where the game shows nothing to do, nothing is done.
void GuidedPlayer::ActAsShown() {
  DoWhatIsShown();
  Rest();
}

bool GuidedPlayer::DoWhatIsShown() { return FollowGame() || LookForGift() || ServeDogs(); }

bool GuidedPlayer::FollowGame() {
  // The order is that of what lies on top: a story hides everything, and a window has to go before
  // what is below it can be touched. While the game isn't playable the turn counts as used, so
  // nobody taps into a change of scenes.
  return HearStory() || !IsPlayable() || AnswerWindow() || HostStream() || TakeGift() || FollowHand() ||
         FollowLineOfHelp() || CloseWindow();
}

void GuidedPlayer::Rest() {
  _script.RunSeconds(Pause);
  const Handle<GuidanceView> hand = FindView<GuidanceView>();
  // After the fixed pause it waits up to 0.7 s more for the hand to settle, as a moving fingertip
  // would be missed. The handle is tested each time because the hand can go away during a frame.
  for (double waited = 0; hand && !hand->IsAtRest() && waited < Pause; waited += _script.Step()) _script.RunFrame();
  _script.RunFrame();
}

void GuidedPlayer::Say(const std::string& deed) {
  // The wording matters: IsTappingInVain looks for deeds that begin with "tap ".
  _deeds.push_back(deed);
  OnActing(deed);
}

// --- stories and windows

// Whoever hasn't read the question isn't heard.
void GuidedPlayer::Answer(const Handle<Object>& button) {
  if (Finger::AnswersQuestion(*button)) _script.RunSeconds(Finger::ReadingTime);
  // Tested again because the window may have closed during the reading time.
  if (button) _finger.Tap(Finger::PlaceOf(*button));
}

bool GuidedPlayer::HearStory() {
  // The change of scenes is tested first, so that the current scene is asked for its name only
  // when it is settled.
  if (Scenes::IsChanging() || Scenes::Current().Name() != "DogInteractionScene") return false;
  _deeds.emplace_back("hear a story");
  // The question can lie over the story, so it is answered before the story goes on.
  if (const Handle<Object> yes = Finger::FindReachable(PhonesYes)) Answer(yes);
  _script.Do("tell");
  return true;
}

bool GuidedPlayer::AnswerWindow() {
  for (const std::string path : Answers) {
    const Handle<Object> button = Finger::FindReachable(path);
    // A button that is still fading in is passed over, and the remaining paths are tried.
    if (!button || !IsSeen(RootOf(*button))) continue;
    Say("answer " + RootOf(*button).Name);
    Answer(button);
    return true;
  }
  if (!IsGuideSpeaking()) return false;  // nor about to
  const auto choices = Finger::FindShown(Choices);
  const bool hasChoice =
      !choices.empty() && !choices.front()->Children().empty() && Finger::Reaches(*choices.front()->Children().front());
  // A letter lies open while the guide has something to tap that can't be reached.
  const bool isBelowLetter =
      Scenes::Find("PopupUI") && Finger::FindReachable(DialogsCross) &&
      !(Finger::FindShown("GuidanceAvatarUI/FullScreenButton").empty() && Finger::FindShown(HelpPagesCross).empty());
  const bool isCovered = hasChoice || isBelowLetter;
  // While the guide speaks and nothing covers him, true without a tap means waiting for him. If
  // something does cover him, it is closed first.
  return !isCovered || CloseWindow();
}

bool GuidedPlayer::HostStream() {
  const auto stream = Find<LiveStreamExecutor>();
  // As long as there is a stream this method uses up every turn, so gifts, lines of help and dogs
  // further down the chain have to wait.
  if (!stream) return false;
  const Handle<GuidanceView> hand = FindView<GuidanceView>();
  if (_finger.TapIfReachable("CloseButton")) {
    Say("close a window");  // the office's letters come here too, and what a thing is can be read
  } else if (const auto blackout = Find<IGuidanceBlackoutManager>(); blackout->HasTarget()) {
    Say("tap around " + blackout->CurrentTargets().front());
    _finger.Tap(MiddleOfScreen());
  } else if (hand->PointedAt() && hand->Gesture() == GuidanceType::TAP) {
    FollowHand();
  } else if (stream->Started() && !stream->ActiveRequests().empty()) {
    const auto isExplained = [&] { return hand->PointedAt() || blackout->HasTarget() || IsGuideSpeaking(); };
    // With the timer paused an explanation may be on its way, so it waits up to four times 0.7 s
    // for one before it grants anything.
    for (int32_t waits = 0; stream->TimerPaused && waits < 4 && !isExplained(); ++waits) _script.RunSeconds(Pause);
    // The guide or the darkened screen is left to the next turn, which starts from the top of the
    // chain.
    if (blackout->HasTarget() || IsGuideSpeaking()) return true;
    Say(hand->PointedAt() ? ToLower(NameOf(hand->Gesture())) + " " + hand->PointedAt()->ID() : "grant a wish");
    _script.Do("grant");
  }
  return true;
}

bool GuidedPlayer::TakeGift() {
  for (const Handle<Object>& gift : Finger::FindShown("Gift/Reward")) {
    // The gift sits two levels below the heart, and it is the heart that takes the touch.
    const Object& heart = *gift->Parent()->Parent();
    if (gift->LocalRotation() == 0 || !Finger::Reaches(heart)) continue;  // only one that rocks can be had
    Say("take the gift of " + heart.Name);
    _finger.Tap(Finger::PlaceOf(heart));
    return true;
  }
  return false;
}

bool GuidedPlayer::LookForGift() {
  const auto dogs = Dogs();
  const auto dog = std::ranges::find_if(dogs, [](const DogController* one) { return one->Dog().RewardsPending(); });
  // During a tutorial the gift is left alone, so that looking it up doesn't lead away from the
  // step.
  if (dog == dogs.end() || Find<ITutorialManager>()->CurrentTutorial()) return false;
  const std::string dogID = (*dog)->ID();
  Say("look up " + dogID);
  // Without the button the turn isn't used up, and the dogs get their chance.
  if (!_finger.TapIfReachable("WoofBookButton")) return false;
  _script.RunSeconds(Pause);
  for (const Handle<Object>& journey : Finger::FindShown(dogID + "/Buttons/FriendshipButton"))
    if (_finger.ScrollTo(journey, Script::FindShown("ListPanel"))) _finger.Tap(Finger::PlaceOf(*journey));
  return true;
}

bool GuidedPlayer::CloseWindow() {
  const auto router = Find<InputController>();
  // Nothing to close: the game names no window and the middle of the screen shows the world. If
  // either says otherwise, a way out is looked for.
  if (!router || (router->CurrentUI == ButtonIDs::EXIT && IsWorldAt(MiddleOfScreen()))) return false;
  Say("close");
  // Real buttons come first, then the declining choice and the Escape key, the last only where
  // something covers the middle.
  for (const char* button : {"CloseUIButton", "CloseButton", "DogInventoryUI/Stage/MainPanel/BackButton"})
    if (_finger.TapIfReachable(button)) return true;
  const auto choices = Finger::FindShown(Choices);
  if (!choices.empty() && !choices.front()->Children().empty())
    Answer(choices.front()->Children().front());  // the one that declines
  else if (!IsWorldAt(MiddleOfScreen()))
    _script.Do("key Escape");
  else
    return false;  // nothing is open, whatever the game thinks
  return true;
}

// --- the hand

bool GuidedPlayer::FollowHand() {
  const Handle<GuidanceView> hand = FindView<GuidanceView>();
  const Handle<IGuidanceTarget> target = hand ? hand->PointedAt() : nullptr;
  if (!target) return false;
  const Object& object = target->GetTransform();
  const Vector2 place = hand->Fingertip();
  // A target in the world may be out of view, and moving there takes the turn. One in a window
  // can't be panned to; if the touch would land in another window, that one is closed.
  if (Finger::IsInWorld(object)) {
    if (!Approach(place)) return true;
  } else if (const Handle<Object> hit = Touches::Find(place); !hit || &RootOf(*hit) != &RootOf(object)) {
    return CloseWindow();
  }

  const auto toRub = hand->Gesture() == GuidanceType::RUB ? object.GetInParents<IDogView>() : nullptr;
  if (toRub && !IsDogAt(place, *toRub) && OpenCrate()) return true;  // it stands in front of him

  Say(ToLower(NameOf(hand->Gesture())) + " " + target->ID());
  // The kinds are told apart in this order: a tap, a stroke on a dog, a piece of furniture. What
  // is left is carried to the muzzle of the dog, and if that is out of view the floor is dragged
  // there first, with the carrying left for a later turn.
  if (hand->Gesture() == GuidanceType::TAP)
    _finger.Tap(place);
  else if (toRub)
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
  constexpr float Margin = 0.2f;
  // A place counts as near in the middle 60 % of the width, so there is room around it for rubbing
  // and carrying.
  if (IsWorldAt(place) && Finger::IsOnScreen(place, Margin)) return true;
  // False tells the caller that the turn was spent on closing. If there was nothing to close, it
  // goes on.
  if (!IsWorldAt(MiddleOfScreen())) return !CloseWindow();
  Say("look around");
  // After a successful pan the answer is false, as the view may still be moving and the next turn
  // should look again. True remains for a view that can't go further while the place can be
  // touched as it is.
  return !_finger.PanTo(place) && IsWorldAt(place);
}

// Somewhere else each time, should it not fit.
void GuidedPlayer::PlaceFurniture(Vector2 from) {
  std::vector<Vector2> places;
  // Only cells that show the world are kept; a window or the HUD over the others would catch the
  // drop.
  for (const Vector2Int cell : Find<MapManager>()->GetFreeCells(BlockingLevel::Furniture))
    if (const Vector2 place = Find<CoordinateCalculator>()->CoordToWorldPosition(cell, true); IsWorldAt(place))
      places.push_back(place);
  constexpr std::size_t Stride = 37;
  // Every deed shifts the choice by 37 places: among 100 places, 3 deeds lead to number 11 and 4
  // deeds to number 48. So a second try goes far from the first.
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
  // All three must fit: the kind of dish, its flavor and its color. For the flavor step the color
  // has to be empty, so a colored dish of the right flavor is refused.
  Give(*dog, true, [isColor](const InventoryItem& dish) {
    return dish.ID.starts_with(isColor ? "FOOD_BISCUITS" : "FOOD_PUPCAKE") &&
           dish.GetPropertyValueOrDefault("flavor", "") == (isColor ? "FLAV_HONEY" : "FLAV_CHICKEN") &&
           dish.GetPropertyValueOrDefault("color", "") == (isColor ? "COLOR_RED" : "");
  });
  return true;
}

bool GuidedPlayer::OpenCrate() {
  for (const Handle<Object>& crate : Finger::FindShown("Crate/Box")) {
    const Vector2 place = Finger::PlaceOf(*crate->Parent());
    // Only the way there was made in this turn, and true keeps the others from acting on a moving
    // view.
    if (!Approach(place)) return true;
    Say("open the crate");
    // If no part of the crate is free, the bubble above it is tapped instead.
    _finger.Tap(Finger::FreePlaceOn(*crate->Parent()).value_or(Finger::PlaceOf(*crate->Parent()->FindDeep("Cloud"))));
    return true;
  }
  return false;
}

bool GuidedPlayer::ServeDogs() {
  if (OpenCrate()) return true;
  auto dogs = Dogs();
  // Dogs with a story to tell come first. Partition doesn't keep the order within the two groups.
  std::ranges::partition(
      dogs, [](const DogController* dog) { return dog->Dog().CurrentDesire() == DogDesireState::WantsStory; });
  // Stops at the first dog that could be served, so one turn serves one dog.
  return std::ranges::any_of(dogs, [this](const DogController* dog) { return Serve(*dog); });
}

bool GuidedPlayer::Serve(const DogController& dog) {
  using enum DogDesireState;
  // A dog that can't be touched at present is treated like one without a wish.
  const DogDesireState desire = dog.Dog().InteractionDisabled() ? None : dog.Dog().CurrentDesire();
  if (desire == None) return false;
  if (desire == WantsPetting) {
    Stroke(dog);
  } else if (desire == WantsFood || desire == WantsToy) {
    const auto type = desire == WantsFood ? DogItemTypes::Food : DogItemTypes::Toy;
    // With nothing of that kind in store, false lets the next dog have the turn.
    if (Find<InventoryManager>()->GetItemsOfType(type).empty()) return false;
    Give(dog, desire == WantsFood);
  } else {
    TapBubble(dog);
  }
  return true;
}

void GuidedPlayer::TapBubble(const DogController& dog) {
  const Handle<Object> cloud = dog.DogViewInteract()->GetTransform().FindDeep("Cloud");
  // The dog is brought into view before its bubble is looked at. Each approach may use up the
  // turn, and then the bubble is left for the next.
  if (!Approach(BodyOf(dog)) || !cloud->IsActive() || !Approach(Finger::PlaceOf(*cloud))) return;
  Say("tap the bubble of " + dog.ID());
  _finger.Tap(Finger::FreePlaceOn(*cloud).value_or(Finger::PlaceOf(*cloud)));
}

// Some steps wait for any deed at all. A stroke is none when the dog has had enough.
void GuidedPlayer::Potter() {
  const auto mack = Dog("DOG001");
  // The dog has had enough when its charges are at their highest, so it is stroked only below
  // that. Otherwise a look at the treats serves as the deed.
  if (mack && mack->Dog().CurrentPettingCharges() < mack->Dog().MaxPettingCharges()) return Stroke(*mack);
  if (_finger.TapIfReachable("FoodButton")) Say("look at the treats");
}

void GuidedPlayer::Stroke(const DogController& dog) {
  if (!Approach(BodyOf(dog))) return;
  Say("stroke " + dog.ID());
  _finger.Rub(BodyOf(dog));
}

void GuidedPlayer::Give(const DogController& dog, bool isFood,
                        const std::function<bool(const InventoryItem&)>& isWanted) {
  // Another open window would cover the buttons and the dog. The list of treats and toys may stay,
  // as it is needed here.
  if (Find<InputController>()->CurrentUI != ButtonIDs::EXIT && !Scenes::Find("DogInventoryUI") && CloseWindow()) return;
  // The muzzle has to be in view before the list opens, because the item is dropped there.
  if (!Approach(dog.DogViewInteract()->GetInteractPos())) return;
  Say((isFood ? "feed " : "play with ") + dog.ID());
  if (!_finger.TapIfReachable(isFood ? "FoodButton" : "ToyButton")) return static_cast<void>(CloseWindow());
  _script.RunSeconds(Pause);
  const Handle<Object> list = Scenes::FindObject("DogInventoryUI/Stage/MainPanel/Page/List");
  if (!list) return;
  const auto cells = list->GetAllInChildren<InventoryItemView>();
  // Without a test the first cell is taken.
  const auto cell = std::ranges::find_if(cells, [&](const auto& one) { return !isWanted || isWanted(one->GetItem()); });
  // The list is scrolled until the item can be gripped; if it stays out of reach, nothing is
  // carried.
  if (cell != cells.end() && _finger.ScrollTo(&(*cell)->Owner(), *list))
    _finger.Carry(Finger::PlaceOf((*cell)->Owner()), dog.DogViewInteract()->GetInteractPos());
}
