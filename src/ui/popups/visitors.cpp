#include "ui/popups/visitors.h"

#include <algorithm>

#include "app/startup/startable_manager.h"
#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "engine/core/run/clock.h"
#include "engine/scene/touch/touch.h"
#include "ui/hud/input_controller.h"
#include "ui/ongoing_show.h"
#include "ui/scenes/i_scene_loader.h"

Visitors::Visitors(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()), _ongoingShow(container.Get<OngoingShow>()) {}

void Visitors::Initialise(Container& container) {
  constexpr double LookAround = 1.5;  // until the scene is seen whole, and everybody has found their way
  _inputController = container.Find<InputController>();
  if (const auto screen = container.Find<ILoadingUIView>())  // nobody comes to somebody who is leaving
    KeepWaitingWhile(*this, [screen] { return screen->IsCovering(); });
  const auto start = container.Find<StartableManager>();
  if (!start) return;
  _hasBegun = false;
  start->OnGameStarted.Add(*this, [this] {
    _hasBegun = true;
    _ongoingShow.Last(LookAround);
  });
}

void Visitors::Tick() {
  ShortenRest();
  LetNextIn();
  _wereKeptWaiting = IsKeptWaiting(Turn::Last);
}

void Visitors::KeepWaitingWhile(const Tracked& owner, std::function<bool()> isBusy, Turn from) {
  _reasons.push_back({&owner, std::move(isBusy), from});
}

// Where one lesson has just ended the next may begin at once.
void Visitors::Add(Callback<> open, Turn turn) {
  const auto place = std::ranges::upper_bound(_visitors, turn, {}, &Visitor::When);
  _visitors.insert(place, {std::move(open), turn});
  if (!_wereKeptWaiting) LetNextIn();
}

// The next comes in a later frame: by then it is known whether this one had anything to show.
void Visitors::TakeLeave() {
  _isAnybodyHere = false;
  _restsUntil = Clock::Time() + REST_AFTER_VISIT;
}

void Visitors::LetNextIn() {
  std::erase_if(_visitors, [](const Visitor& visitor) { return !visitor.Open; });
  if (_visitors.empty() || _isAnybodyHere) return;
  if (const Turn turn = _visitors.front().When; IsKeptWaiting(turn) || !IsTimeFor(turn)) return;
  _isAnybodyHere = true;
  const double rest = _restsUntil;
  const Callback<> open = std::move(_visitors.front().Open);
  _visitors.pop_front();
  open();
  if (!_isAnybodyHere) _restsUntil = rest;  // it had nothing to show
}

bool Visitors::IsKeptWaiting(Turn turn) const {
  return std::ranges::any_of(
      _reasons, [turn](const Reason& reason) { return turn >= reason.From && reason.Owner && reason.Holds(); });
}

bool Visitors::IsTimeFor(Turn turn) const {
  if (!_hasBegun || !_ongoingShow.IsOver()) return false;
  if (turn != Turn::Awaited) return (turn == Turn::Soon || Clock::Time() >= _restsUntil) && !IsPlayerBusy();
  return Touches::All().empty() && !(_inputController && _inputController->IsWindowOpen());
}

bool Visitors::IsPlayerBusy() const {
  return !Touches::All().empty() || _sceneLoader.IsCameraLocked() || _sceneLoader.IsUILoaded(UIScene::DogInfoUI) ||
         (_inputController && (_inputController->CurrentUI != ButtonIDs::EXIT || _inputController->IsWindowOpen()));
}

// Who closes a window of their own is between two things.
void Visitors::ShortenRest() {
  constexpr double Breath = 0.5;
  if (Clock::Time() < _restsUntil && _inputController && _inputController->CurrentUI != ButtonIDs::EXIT)
    _restsUntil = Clock::Time() + Breath;
}
