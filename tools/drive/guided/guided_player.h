#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/run/event.h"
#include "tools/drive/guided/finger.h"

class DogController;
class InventoryItem;

// Whether the last of these was done so many times in a row.
bool IsRepeated(const std::vector<std::string>& deeds, std::ptrdiff_t times);

// A willing player who does what the game shows, by real touches alone: hears stories and guides out, says yes where a
// window asks, takes the gifts in the dog book and follows the hand. Without a hand it goes by the line of help and
// the dogs' bubbles; without those it closes the open window, or strokes a dog.
//
//   GuidedPlayer(script).FinishTutorial("COLLECT_DONATIONS");
//   while (!IsDone()) if (!DoSomethingOfMyOwn()) player.Act();
class GuidedPlayer {
 public:
  explicit GuidedPlayer(Script& script) : _script(script), _finger(script) {}

  // Before it touches anything: what it is about to do, "tap KITCHEN_DOOR".
  Event<const std::string&> OnActing;

  // These throw, with the last things it did, when it taps the same thing again and again, or when one step of a
  // tutorial, or none, lasts for so many seconds. Between two lessons there may be three stories.
  void PlayUntil(const std::function<bool()>& isDone, double longest = 300);
  void FinishTutorial(const std::string& tutorialID);  // and all that lead to it

  void Act();         // one thing, and the pause after it
  void ActAsShown();  // the same, but where nothing is shown it only waits

  // The parts of Act, in its order. Each answers whether it found something to do.
  bool HearStory();
  bool AnswerWindow();
  bool HostStream();  // in the studio; while its clock stands, it waits for what is to be shown
  bool TakeGift();
  bool FollowHand();
  bool FollowLineOfHelp();
  bool CloseWindow();
  bool FollowGame();   // whichever of those above comes first
  bool LookForGift();  // between tutorials: opens the page of a dog who has one
  bool ServeDogs();    // one bubble's wish, if it can be met
  void Potter();

  bool Approach(Vector2 place);  // false when it had to clear the way there first
  void PlaceFurniture(Vector2 from);
  bool OpenCrate();  // false when there is none
  void TapBubble(const DogController& dog);
  void Stroke(const DogController& dog);
  // From the drawer, which it opens first: the first stack that `isWanted`.
  void Give(const DogController& dog, bool isFood, const std::function<bool(const InventoryItem&)>& isWanted = {});

 private:
  bool DoWhatIsShown();
  void Rest();
  void Answer(const Handle<Object>& button);
  void Say(const std::string& deed);
  bool Serve(const DogController& dog);

  Script& _script;
  Finger _finger;
  std::vector<std::string> _deeds;
};
