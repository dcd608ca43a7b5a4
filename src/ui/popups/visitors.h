#pragma once
#include <deque>
#include <functional>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class InputController;
class ISceneLoader;
class OngoingShow;

// Who may come unasked in a scene, as offers and new dogs do. Each has its turn once the player has seen the dogs and
// lifted the finger, and the windows, the dialogs, the guides and the one before it have gone. After each the player is
// left alone for a while, or until they close a window of their own. Whoever wants a turn keeps a PopupVisit; whoever
// shows something says for how long nobody may come:
//
//   container.Get<Visitors>().KeepWaitingWhile(*this, [this] { return IsGuidanceVisible(); });
class Visitors : public Tracked {
 public:
  static constexpr double REST_AFTER_VISIT = 120;  // seconds
  // One that is awaited waits neither for the rest nor for the dog book or the shop, one that comes soon not for the
  // rest, the last ones also for the end of all lessons.
  enum class Turn { Awaited, Soon, Usual, Last };

  explicit Visitors(Container& container);
  void Initialise(Container& container);
  void Tick();

  void KeepWaitingWhile(const Tracked& owner, std::function<bool()> isBusy, Turn from = Turn::Awaited);
  bool IsAnybodyHere() const { return _isAnybodyHere; }
  bool IsPlayerBusy() const;  // with a finger or in a window, a drawer or a dog's card

 private:
  friend class PopupVisit;
  void Add(Callback<> open, Turn turn);
  void TakeLeave();

  bool IsKeptWaiting(Turn turn) const;
  bool IsTimeFor(Turn turn) const;
  void LetNextIn();
  void ShortenRest();

  struct Visitor {
    Callback<> Open;  // one that has ended meanwhile doesn't come
    Turn When;
  };
  struct Reason {
    Handle<const Tracked> Owner;
    std::function<bool()> Holds;
    Turn From;
  };

  ISceneLoader& _sceneLoader;
  OngoingShow& _ongoingShow;
  Maybe<InputController> _inputController;
  std::vector<Reason> _reasons;
  std::deque<Visitor> _visitors;
  double _restsUntil = 0;  // the player
  bool _hasBegun = true, _isAnybodyHere = false, _wereKeptWaiting = false;
};
