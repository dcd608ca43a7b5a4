/*
 * Puts one dog on the stage and carries out a story's commands on it. BuildDogView asks the holder
 * for a view, TakeView prepares it when it comes, and the view's loading event ends the wait. From
 * then on commands turn words into places, animations and skins for the view; each checks that the
 * view is there. A flip that the view refuses is kept in FlipStorage, and UpdateController tries
 * it again.
 */
#include "stories/stage/controller/yarn_dog_controller.h"

#include "content/rows/items/dog_item.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/model/dog_animation_mapping.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/core/run/clock.h"
#include "engine/scene/objects/object.h"
#include "stories/stage/stage_words.h"
#include "stories/stage/view/interfaces/i_stage_dog_views.h"

namespace {

// The height shared by all named points, which differ only in x: "OnScreenLeft" is (-1.5, -2).
constexpr float Floor = -2;
constexpr std::pair<std::string_view, float> NamedPoints[] = {
    {"OffScreenLeft", -5}, {"OnScreenLeft", -1.5f}, {"StepLeft", -0.5f},  {"OnScreenCenter", 0},
    {"StepRight", 0.5f},   {"OnScreenRight", 1.5f}, {"OffScreenRight", 5}};

}  // namespace

YarnDogController::YarnDogController(Container& container, std::shared_ptr<DogModel> dog)
    : Dog(std::move(dog)), _container(container), _holder(container.Get<ISpineAnimationHolderView>()) {}

// --- its view

// Waits for the rig, too: the next command may ask where its head is.
Task YarnDogController::BuildDogView() {
  if (!Dog) co_return;
  // The controller may be gone before the rig has loaded. The handle lets the wait end in that
  // case and guards the call after it.
  const Handle<YarnDogController> self = this;
  _holder.AddSpineAnimation(*Dog, {*this, [this](IDogView& view) { TakeView(view); }});
  Log::Plain("Loading dog");
  co_await Until([self] { return !self || self->_isLoaded; });
  if (self) UpdateController();
}

void YarnDogController::TakeView(IDogView& view) {
  _dogView = &view;
  // Listens before ReloadSkeleton is called, so that a load that finishes at once isn't missed;
  // BuildDogView would wait on without it.
  view.OnLoadingComplete.Add(*this, [this] { _isLoaded = true; });
  view.SetIsInYarn(true);
  view.SetOrder(1);
  view.ReloadSkeleton();
  view.SetAnimation(DogAnimations::SitFrontIdle, true, true);
  SetPosition("OffScreenLeft");
  _dogAnimationController = _container.Make<DogAnimationController>(dynamic_cast<IDogViewInteract&>(view));
  InitialiseChildController(*_dogAnimationController);
}

void YarnDogController::UpdateController() {
  // Passes a copy, because FlipDog assigns FlipStorage from its argument.
  if (!FlipStorage.empty()) FlipDog(std::string(FlipStorage));
}

void YarnDogController::CleanupViews() {
  if (_dogView) _dogView->DestroySelf();
}

// --- its place

Vector2 YarnDogController::GetPositionFromString(const std::string& text) const {
  // Tried in this order: dog's ID, point, name. Names must match exactly. Other text gives (0, 0),
  // which is above the floor of the named points, and so does a dog's ID while there is no view.
  if (StageWords::NamesDog(text)) return GetDogHeadBonePosition();
  if (StageWords::IsPoint(text)) return StageWords::Point(text);
  for (const auto& [name, x] : NamedPoints)
    if (name == text) return {x, Floor};
  return {};
}

void YarnDogController::SetPosition(const std::string& position) {
  if (_dogView) _dogView->SetViewPosition(GetPositionFromString(position));
}

// However short the move or long the frame, it arrives.
Task YarnDogController::Move(std::string position, std::string speed) {
  // The handle turns null if the view is destroyed, which ends the loop. The target is read once,
  // at the start.
  const Handle<IDogView> view = _dogView;
  const float duration = StageWords::Number(speed);
  if (!view || duration <= 0) co_return;
  const Vector2 start = view->GetTransform().Position(), end = GetPositionFromString(position);
  for (float elapsed = Clock::Delta(); view; co_await NextFrame()) {
    elapsed += Clock::Delta();
    // Places the dog before testing the time, so the step that reaches the duration is still
    // drawn. From "OffScreenLeft" to "OnScreenCenter" in 2 seconds, x is -2.5 when elapsed is 1.
    view->SetViewPosition(Lerp(start, end, elapsed / duration));
    if (elapsed >= duration) break;
  }
}

Task YarnDogController::Scale(std::string scale, std::string time) {
  // The scale is read like a place, so x and y can differ, as in "(2,1)". A time that isn't a
  // number leaves the size alone.
  if (_dogView && ParseFloat(time))
    co_await _dogView->SetViewScale(GetPositionFromString(scale), StageWords::Number(time));
}

void YarnDogController::FlipDog(const std::string& direction) {
  const bool facesRight = EqualsIgnoreCase(direction, "RIGHT");
  // Words other than left and right, in either case, are ignored and leave a waiting flip as it
  // was.
  if (!_dogView || (!facesRight && !EqualsIgnoreCase(direction, "LEFT"))) return;
  // Success clears the waiting flip; a refusal stores this direction, replacing an older one.
  FlipStorage = _dogView->SetAnimationFlipped(facesRight) ? "" : direction;
}

void YarnDogController::OrderDog(const std::string& sortOrder) {
  // Text that isn't a whole number keeps the present order, which is 1 after TakeView.
  if (const std::optional<int32_t> order = ParseInt(sortOrder); order && _dogView) _dogView->SetOrder(*order);
}

Vector2 YarnDogController::GetDogHeadBonePosition() const {
  return _dogView ? _dogView->GetDogHeadBonePosition() : Vector2();
}

// --- what it does, wears and carries

void YarnDogController::SetAnimation(const std::string& name) {
  if (_dogView) _dogView->SetAnimation(DogAnimationMapping::GetAnimation(name), true, false);
}

void YarnDogController::QueueDogAnimation(const std::string& name) {
  if (_dogView) _dogView->QueueAnimation(DogAnimationMapping::GetAnimation(name));
}

void YarnDogController::SetSkin(const std::string& skinID) {
  if (_dogView) _dogView->ChangeSkin(skinID, false);
}

void YarnDogController::SetSkinDefault() {
  Log::Plain("#Skins# Setting default dog skin now");
  if (_dogView) _dogView->ChangeSkin("", true);
}

void YarnDogController::ReplaceDogSkin(const std::string& skinNames) {
  Log::Plain("#Dog Skins#" + skinNames);
  // Applies the names from left to right: "01|Hat02" calls SetSkin with "01" and then with
  // "Hat02".
  for (const std::string& name : Split(skinNames, "|", false)) SetSkin(name);
}

void YarnDogController::WearSkinsOf(const DogModel& savedDog) {
  // Changes only this dog's own model, even before there is a view; BuildDogView later hands that
  // model to the holder. A view that exists must reload to show the new skins.
  Dog->SkinNames = savedDog.SkinNames;
  if (_dogView) _dogView->ReloadSkeleton();
}

void YarnDogController::GiveToy(Maybe<const DogItem> item) {
  Log::Plain("#DogItem# Item changed");
  if (!_dogView) return;
  Log::Plain(item ? Format("#DogItem# Item is: {0}", {item->ID}) : "#DogItem# Item is: null");
  // No item still reaches the view, as a default InventoryItem.
  _dogView->SetAnimationItem(item ? InventoryItem(item->ID, 1) : InventoryItem());
}

// Accepts its two arguments but uses neither; the command just ends a frame later.
Task YarnDogController::SetPortrait(std::string, std::string) {
  Log::Plain("Portraits no longer being used");
  co_await NextFrame();
}
