#include "tutorial/view/overlay/guidance_view.h"

#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/object_life.h"
#include "engine/scene/objects/surroundings.h"
#include "engine/scene/touch/touch.h"
#include "engine/scene/touch/touch_box.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "ui/popups/popup_base_view.h"
#include "ui/slots/hold_source.h"
#include "utility/values/math_extensions.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

// A dog's bubble has a canvas too, but leaves the screen with the dog.
bool IsInWorld(const Object& object) {
  const Handle<Canvas> canvas = Canvas::Of(object);
  return !canvas || canvas->Type == Canvas::Kind::World;
}

// The HUD's cross lies among the buttons that its windows hide, any other in the window itself.
bool IsBehindWindow(const Object& target, GuidanceTargetName crossName, const Object& cross) {
  if (IsInWorld(target)) return true;
  if (crossName == GuidanceTargetName::HUD_CLOSE_BUTTON) return Canvas::Of(target) == Canvas::Of(cross);
  return Surroundings::Of(target).Order.Order < Surroundings::Of(cross).Order.Order;
}

// Where a tap is answered: a lamp or a dog may stand before a thing in the world. It may have a sign above it, too. A
// place that was found stays while there is some room, as a box that bounces would send the hand to and fro.
Vector2 FindFreePlace(const Object& target, Vector2 found) {
  constexpr float Parts[] = {0.1f, 0.2f, 0.3f, 0.5f, 0.7f, 0.8f, 0.9f};
  constexpr Vector2 Fingertip[] = {{0, 0}, {-40, 0}, {40, 0}, {0, -40}, {0, 40}};
  const Vector2 place = target.Position();
  const Handle<Object> thing = Touches::FindHandler<IClickHandler>(&target), hit = Touches::Find(place);
  if (!thing || !hit || !IsInWorld(*hit) || (found == place && hit->IsIn(*thing))) return place;
  const auto answers = [&](Vector2 at, float share = 1) {
    return std::ranges::all_of(Fingertip, [&](Vector2 aside) {
      const Handle<Object> there = Touches::Find(at + aside * share);
      return there && there->IsIn(*thing);
    });
  };
  if (answers(place)) return place;
  if (answers(found, 0.5f)) return found;
  std::optional<Vector2> nearest;
  thing->ForEachInChildren<TouchBox>([&](const TouchBox& part) {
    for (const float across : Parts)
      for (const float up : Parts) {
        const Rect& area = part.Area;
        const Vector2 at = part.Owner().ToWorld({area.x + area.width * across, area.y + area.height * up});
        const bool isNearer = !nearest || Distance(at, place) < Distance(*nearest, place);
        if (isNearer && answers(at)) nearest = at;
      }
  });
  return nearest.value_or(place);
}

}  // namespace

void GuidanceView::Initialise(Container& container) {
  GuidanceOverlay::Initialise(container);
  _manager = &container.Get<IGuidanceTargetManager>();
  _registry = &container.Get<IGuidanceTargetRegistry>();
  _cameraDragger = container.Find<ICameraDragger>();
}

void GuidanceView::OnCreate() {
  _defaultOrder = {_canvas->Type == Canvas::Kind::Overlay ? SortingLayer::Overlay : _canvas->Layer.Index,
                   _canvas->Order, 0};
  _spawnedOffscreenGuidance = &tapGuidancePrefab.Copy(_canvas->Owner());
  _spawnedOffscreenGuidance->Name = "EdgePointer";
  _spawnedOffscreenGuidance->SetActive(false);
  _manager->OnTargetsChanged.Add<&GuidanceView::HandleTargetsChanged>(*this);
  _registry->OnRegistryChanged.Add<&GuidanceView::RecheckSoon>(*this);
}

Handle<IGuidanceTarget> GuidanceView::PointedAt() const {
  return _currentGuidance && _currentGuidance->IsActive() && IsValid(_currentTarget) ? _currentTarget : nullptr;
}

// --- touches

void GuidanceView::OnUpdate() {
  for (const Touch& touch : Touches::All()) {
    if (touch.PressedAt <= _lastPress) continue;
    _lastPress = touch.PressedAt;
    if (!PointedAt() || !IsPointedAt(touch)) continue;
    // A question that has only just come over it still wants to be read.
    if (touch.Hit && Canvas::Of(*touch.Hit) == Canvas::Of(_currentTarget->GetTransform()))
      Touches::GiveClick(touch.Finger);
    _manager->OnTargetTouched();
    // A button that lies over it was taken for it: the view goes there once more.
    if (touch.Hit && !IsInWorld(*touch.Hit) && IsInWorld(_currentTarget->GetTransform())) _shownPlace = nullptr;
    // Whoever presses slowly would read what it is, again and again.
    if (const auto source = touch.Hit ? touch.Hit->GetInParents<HoldSource>() : nullptr) source->LeaveHold();
  }
}

// Something else may lie over it and take the touch.
bool GuidanceView::IsPointedAt(const Touch& touch) const {
  constexpr float Near = 100;
  const Object& target = _currentTarget->GetTransform();
  return (touch.PressedObject && target.IsIn(*touch.PressedObject)) ||
         Distance(OnCanvas(touch.World()), OnCanvas(target.Position() + _aside)) < Near;
}

// --- choosing

void GuidanceView::HandleTargetsChanged(const std::vector<std::string>& ids, const std::vector<GuidanceType>&) {
  if (ids.empty()) _shownPlace = nullptr;
  Recheck();
}

// While a window is open, nothing in the world can be touched, and it hides the hand at a button of the HUD or the
// button itself: the way there begins with its cross.
void GuidanceView::Recheck() {
  const std::vector<std::string> ids = _manager->CurrentTargets();
  const std::size_t first = FirstShown(ids, *_registry);
  if (first == ids.size()) return RemovePointer();
  const Object& target = _registry->GetGuidanceByID(ids[first])->GetTransform();
  for (const GuidanceTargetName name : WindowCrosses)
    if (const auto cross = _registry->GetGuidanceByID(NameOf(name));
        IsValid(cross) && IsBehindWindow(target, name, cross->GetTransform()))
      return PointAt(NameOf(name), GuidanceType::TAP);
  PointAt(ids[first], _manager->CurrentGuidanceTypes()[first]);
}

void GuidanceView::PointAt(const std::string& id, GuidanceType type) {
  const Handle<IGuidanceTarget> target = _registry->GetGuidanceByID(id);
  if (target == _currentTarget && type == _currentType && id == _targetString) return;

  BeginGlide(_currentGuidance);
  RemovePointer();
  _currentTarget = target;
  _currentType = type;
  _targetString = id;
  _aside = {};
  _nextLook = 0;
  _spawnedGuidance = &TemplateOf(type).Copy(_canvas->Owner());
  _spawnedGuidance->Name = "Pointer";
  Place();
}

void GuidanceView::RemovePointer() {
  if (_currentGuidance) _glideStart = _currentGuidance->LocalPosition();
  if (_spawnedGuidance) _spawnedGuidance->Destroy();
  _spawnedOffscreenGuidance->SetActive(false);
  _room->SetActive(false);
  _currentTarget = nullptr;
  _manager->IsHandVisible = _manager->IsButtonHidden = false;
}

const Template& GuidanceView::TemplateOf(GuidanceType type) const {
  if (type == GuidanceType::RUB) return rubGuidancePrefab;
  return type == GuidanceType::DRAG ? dragGuidancePrefab : tapGuidancePrefab;
}

// --- placing

bool GuidanceView::IsShown() const { return !_isCovered && !_manager->IsButtonHidden && !_manager->HideGuidance; }

void GuidanceView::Place() {
  if (!_spawnedGuidance) return;
  if (_manager->HasTarget() && IsValid(_currentTarget)) {
    const Object& target = _currentTarget->GetTransform();
    const bool isInWorld = IsInWorld(target);
    const Surroundings window = Surroundings::Of(target);
    _manager->IsButtonHidden = !isInWorld && window.Alpha == 0;  // a screen that is wider than tall has no buttons
    SetOrder(isInWorld ? _defaultOrder : DrawOrder{window.Order.Layer, window.Order.Order + 1, 0});
    AvoidObstacles(target, isInWorld, window.Clip);
    const Pose destination = Destination(target, isInWorld, window.Clip);
    const bool wasAtEdge = std::exchange(_isAtEdge, destination.isAtEdge);
    if (!isInWorld && wasAtEdge != _isAtEdge) BeginGlide(_currentGuidance);  // it turns round
    Move(destination);
    KeepFree(destination);
    if (_currentType == GuidanceType::RUB) MakeWayForStrokes();
  }
  for (const Handle<Object>& pointer : {_spawnedGuidance, _spawnedOffscreenGuidance})
    pointer->SetActive(pointer == _currentGuidance && IsShown());
  _manager->IsHandVisible = IsShown();
  ObjectLife::StartWaiting();  // this late in the frame, a pointer that takes over would be seen only in the next
}

// What lies over the target: a window hides the hand, a button on the screen sends the view there, and past another
// thing in the world the hand points at a part that is free.
void GuidanceView::AvoidObstacles(const Object& target, bool isInWorld, const std::optional<Rect>& list) {
  constexpr double Pause = 0.25;
  if (Clock::Time() < _nextLook) return;
  _nextLook = Clock::Time() + Pause;
  if (isInWorld) StepAside(target);
  const Handle<Object> touched = FindInterfaceAtHand(Destination(target, isInWorld, list));
  const int32_t above = touched ? Surroundings::Of(*touched).Order.Order - _canvas->Order : 0;
  _isCovered = above > 0 && touched->GetInParents<PopupBaseView>();
  const bool isOfHUD = above < 0, isButton = touched && Touches::FindHandler<IClickHandler>(touched.Get());
  if (isInWorld && (isOfHUD || isButton) && !_isCovered) BringIntoView(target);
}

// What of the interface the hand seems to mean, as its finger lies on it, or at the screen's edge its middle. The HUD
// lies below the hand, and every window that doesn't hold its target above it.
Handle<Object> GuidanceView::FindInterfaceAtHand(const Pose& pose) const {
  constexpr float Finger = 40, Hand = 90;
  const Vector2 hand = MathExtensions::DegreeToVector2(pose.degrees + 90, pose.isAtEdge ? Hand : Finger);
  for (const float aside : {0.f, -0.6f, 0.6f}) {
    const Vector2 place = pose.position + hand + Vector2{hand.y, -hand.x} * aside;
    const Handle<Object> touched = Touches::Find(_canvas->Owner().ToWorld(place));
    if (touched && !IsInWorld(*touched)) return touched;
  }
  return nullptr;
}

void GuidanceView::StepAside(const Object& target) {
  const Vector2 aside = FindFreePlace(target, target.Position() + _aside) - target.Position();
  if (Distance(std::exchange(_aside, aside), aside) > 1) BeginGlide(_currentGuidance);
}

void GuidanceView::SetOrder(DrawOrder order) {
  _canvas->Type = order.Layer == SortingLayer::Overlay ? Canvas::Kind::Overlay : Canvas::Kind::Camera;
  _canvas->Layer.Index = order.Layer;
  _canvas->Order = order.Order;
}

// What is scrolled away lies past its list's lower edge, and the hand points there. At the upper edge, where it would
// lie on the tabs, it turns round, with some play.
GuidanceView::Pose GuidanceView::Destination(const Object& target, bool isInWorld,
                                             const std::optional<Rect>& list) const {
  const Vector2 place = OnCanvas(target.Position() + _aside);
  Vector2 low = _canvas->Size() * -0.5f, high = low * -1;
  if (!isInWorld) {
    low = list ? OnCanvas({list->x, list->y}) - Vector2{0, 60} : place;
    high = list ? OnCanvas({list->MaxX(), list->MaxY()}) - Vector2{0, _isAtEdge ? 60.f : 48.f} : place;
  }
  const Vector2 inside{std::max(low.x, std::min(place.x, high.x)), std::max(low.y, std::min(place.y, high.y))};
  const bool isAtEdge = inside != place;
  const float degrees = TurnOf(isAtEdge ? inside - place : target.World().Direction({0, 1}));
  const auto wave = static_cast<float>(std::sin(3 * Clock::Time()) * 0.5 + 0.5);
  const float nod = isAtEdge || _currentType == GuidanceType::TAP ? wave * _canvas->Size().x / 20 : 0;
  return {inside, degrees, nod, isAtEdge};
}

// On its way the hand flies finger first.
void GuidanceView::Move(const Pose& destination) {
  const float share = GlideShare();
  _currentGuidance = IsGliding() || destination.isAtEdge ? _spawnedOffscreenGuidance : _spawnedGuidance;
  const Vector2 end = destination.position + MathExtensions::DegreeToVector2(destination.degrees + 90, destination.nod);
  const Vector2 way = end - _glideStart;
  _currentGuidance->SetLocalPosition(Lerp(_glideStart, end, share));
  _currentGuidance->SetLocalRotation(TurnTowards(TurnOf(way * -1), destination.degrees, share));
}

// It neither nods nor glides, so that nothing that makes way for it does.
void GuidanceView::KeepFree(const Pose& destination) {
  _room->SetLocalPosition(destination.position);
  _room->SetLocalRotation(destination.degrees);
  _room->SetActive(IsShown());
}

// Whoever strokes the dog wants to see its face, between two strokes as well.
void GuidanceView::MakeWayForStrokes() {
  constexpr double Pause = 0.8;
  if (std::ranges::any_of(Touches::All(), [this](const Touch& touch) { return IsPointedAt(touch); }))
    _strokedUntil = Clock::Time() + Pause;
  _spawnedGuidance->Get<AlphaGroup>()->SetAlpha(Clock::Time() < _strokedUntil ? 0.f : 1.f);
}

void GuidanceView::BringIntoView(const Object& target) {
  const bool isSeen = IsShown() && Surroundings::Of(Owner()).Alpha > 0;
  if (_shownPlace == _currentTarget || !isSeen || IsGliding() || !Touches::All().empty()) return;
  _shownPlace = _currentTarget;
  if (_cameraDragger) _cameraDragger->MoveToPoint(target.Position());
}
