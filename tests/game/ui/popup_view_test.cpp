/*
 * Checks how popups and notices leave the screen. A close button's click goes to the window view,
 * which plays its closing motion, if it has one, and then asks to be closed; the loader in turn
 * lets a window finish its motion before the scene goes. Time is counted in frames here, so the
 * limits in the tests depend on the length of the motions.
 */
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/files/scene_components.h"
#include "engine/scene/layout/rect_transform.h"
#include "tests/game/ui_fixture.h"
#include "ui/elements/notify_text_view.h"
#include "ui/popups/basic_window_view.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Card : BasicWindowView {
  Card(Handle<ButtonView> closeButton, Handle<ClipPlayer> animationPanel) {
    _closeButton = closeButton;
    _animationPanel = animationPanel;
  }
};

class PopupBaseViewTest : public UiTest {
 protected:
  PopupBaseViewTest() {
    EnterScene();
    // The time of the last click is static and outlives a test. Set far back, it can't make the
    // first click here seem too soon after one in an earlier test.
    ButtonViewLimited::LastClickTime = -10;
    Close = &MakeElement("close").Add<ButtonView>();
  }
  ~PopupBaseViewTest() override {
    Clock::SetScale(1);
    Scenes::End();  // before what the scene uses
  }

  Card& Make(Handle<ClipPlayer> animationPanel) {
    Card& card = MakeElement("card").Add<Card>(Close, animationPanel);
    card.OnCloseRequested.Add(card, [] { Diary().push_back("wants to close"); });
    return card;
  }

  LogRecorder Log;  // the panel has no clip
  Handle<ButtonView> Close;
};

TEST_F(PopupBaseViewTest, APopupWithoutAMotionAsksToBeClosedAtOnce) {
  Make(nullptr);
  Close->TriggerPointerClick();
  EXPECT_THAT(ReadDiary(), ElementsAre("wants to close"));
  EXPECT_TRUE(Close->GetVisibleState());
}

TEST_F(PopupBaseViewTest, AMotionComesFirstAndRestsWithTheGame) {
  Make(&MakeElement("panel").Add<ClipPlayer>());
  Close->TriggerPointerClick();
  EXPECT_FALSE(Close->GetVisibleState());
  Clock::SetScale(0);
  RunFrames(60);
  Clock::SetScale(1);
  // The 60 frames at scale 0 don't count towards the wait. It ends between 28 and 32 frames of
  // running time, and the hidden button can't be clicked meanwhile.
  RunFrames(28);
  EXPECT_THAT(ReadDiary(), IsEmpty());
  RunFrames(4);
  EXPECT_THAT(ReadDiary(), ElementsAre("wants to close"));
}

TEST_F(PopupBaseViewTest, AWindowGoesWhenItsMotionIsOver) {
  AddSceneComponents();
  Scenes_["PopupUI"] = [](Scene& scene) {
    Object& canvas = Object::Create("PopupCanvas", scene);
    canvas.Add<Canvas>();
    Object& panel = Object::Create("panel", canvas);
    panel.Add<RectTransform>();
    panel.Add<AlphaGroup>();
    panel.Add<ClipPlayer>().Clips = {"Popup@ScaleOut"};
    canvas.Add<Card>(nullptr, panel.Get<ClipPlayer>());
  };
  Handle<IView> card;
  Loader().LoadUIAsync<IView>(UIScene::PopupUI, "PopupCanvas", [&](Handle<IView> view) { card = view; }, true);
  RunFrames(2);
  Loader().UnloadUIAsync(UIScene::PopupUI, card, [] { Diary().push_back("gone"); });
  EXPECT_FALSE(Loader().IsUILoaded(UIScene::PopupUI));
  RunFrames(8);
  // The window no longer counts as loaded, though it is still fading. A second request is answered
  // ahead of the first and doesn't start the motion afresh, so 13 frames in all are enough.
  Loader().UnloadUIAsync(UIScene::PopupUI, card, [] { Diary().push_back("going"); });
  EXPECT_LT(Scenes::FindObject("panel")->Get<AlphaGroup>()->Alpha, 0.5f);
  RunFrames(5);
  EXPECT_THAT(ReadDiary(), ElementsAre("going", "gone"));
  EXPECT_FALSE(Dragger.IsLocked);
}

TEST_F(PopupBaseViewTest, ANoticeRisesAndGoes) {
  Object& object = MakeElement("notice");
  object.Add<RectTransform>().SetAnchoredPosition({0, -250});
  object.Add<NotifyTextView>();
  const Handle notice = &object;
  RunFrames(75);
  const float height = notice->GetRect()->AnchoredPosition().y;
  EXPECT_GT(height, -250);
  RunFrames(70);
  EXPECT_GT(notice->GetRect()->AnchoredPosition().y, height);
  EXPECT_LT(notice->GetRect()->AnchoredPosition().y, -50);
  RunFrames(10);
  EXPECT_FALSE(notice);
}

}  // namespace
