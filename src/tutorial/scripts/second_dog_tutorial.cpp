// Without Bagel there are no streams, and he hides behind a small gift in Mack's journey. Whoever has found him by
// themselves sees nothing of this.
#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "ui/popups/visitors.h"

using enum GuidanceTargetName;

namespace {

constexpr const char* HisLevel = "4";  // of Mack's friendship, whose gift he is
constexpr float TimeToLookAround = 15;

}  // namespace

void TutorialFactory::BuildSecondDogTutorial() {
  const auto bagel = [this] { return Maybe<DogModel>(_gameServerData.DogData.GetDog(SECOND_DOG).get()); };
  const auto isHere = [=] { return static_cast<bool>(bagel()); };
  const auto isAtHome = [=] { return bagel() && bagel()->UnlockState == DogUnlockStates::InWorld; };

  TutorialNode& tutorial = Tutorial("SECOND_DOG").MustBeFinished();
  tutorial.AddDelayStep("Let them find him", TimeToLookAround).AddSkipIfFunc(isAtHome).AwaitVisitor();
  tutorial
      .AddStep("Let others finish")  // only one guide is heard at a time
      .AddSkipIfFunc([this] {
        const auto visitors = _container.Find<Visitors>();
        return !visitors || !visitors->IsAnybodyHere();
      })
      .AwaitVisitor();
  tutorial.AddStep("Take the gift").AddSkipIfFunc(isHere).AwaitVisitor().AddOnSetupAction([this] {
    _guide.Avatar("AVATAR_SECOND_DOG", [this] {
      _guide.Point(
          {{WOOFBOOK_GIFT, HisLevel}, WOOFBOOK_JOURNEY, WOOFBOOK_BACK, WOOFBOOK_SELECT_FIRST, HUD_WOOFBOOK_BUTTON});
      _guide.Text("TUTORIAL_SECOND_DOG");
    });
  });
  tutorial.AddStep("Open the crate").AddSkipIfFunc(isAtHome).AwaitVisitor().AddOnSetupAction([=, this] {
    _guide.Point({DOG_CRATE});  // it comes with his first story, once no window is open
    if (bagel() && !bagel()->CompletedQuestYarns.empty()) _guide.Text("TUTORIAL_OPEN_CRATE");
  });
}
