/*
 * Checks which tab the notice board opens on, when its button, badge and window show, and how a
 * start popup and a currency counter behave. The first fixture runs no events; Register hands the
 * board callbacks instead, which make a tab, make a window and look into Alerting. Tests steer the
 * badges through that set and read back with NamesIn what the board has put under its holders.
 */
#include "engine/scene/files/scene_files.h"
#include "events/common/controller/event_start_popup_controller.h"
#include "events/common/view/basic_event_currency_display.h"
#include "events/noticeboard/controller/notice_board_controller_mock.h"
#include "services/model/videos/video_ad_player.h"
#include "tests/game/events/event_fixture.h"
#include "tests/game/videos.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/input_controller.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

using testing::ElementsAre;

// Puts an object of its name on the board.
struct NamedWindow : NoticeBoardWindowController {
  explicit NamedWindow(std::string name) : Name(std::move(name)) {}
  // By this object NamesIn("EventUIHolder") can tell which window is open.
  void SetViewParent(Object& parent) override { Object::Create(Name, parent); }
  std::string Name;
};

class NoticeBoardTest : public EventTest {
 protected:
  NoticeBoardTest() : EventTest({}) {
    Play("step 50", "enter");
    // Even unlocked, the button stays hidden until an event is registered.
    Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, true);
  }

  void Register(const std::string& id, int32_t priority,
                INoticeBoardController& board = Get<INoticeBoardController>()) {
    const auto stub = [id](auto created) {
      Object& tab = Template(Get<SceneFiles>(), "loginBonusStub").Copy(*Scenes::Current().Find("Scene"));
      tab.Name = "Tab" + id;
      created(tab.Get<INoticeBoardStubView>());
    };
    const auto window = [id](auto created) { created(Scenes::Current().GetContainer().Make<NamedWindow>(id)); };
    // Alerting is looked up whenever the board asks, so a test can change it after registering.
    board.RegisterEvent(id, priority, stub, window, [this, id] { return Alerting.contains(id); });
  }
  // Lists the children in their order, hidden ones included, so the tests check the sorting too.
  static std::vector<std::string> NamesIn(const std::string& holder) {
    std::vector<std::string> names;
    for (const Object* child : Scenes::FindObject("NoticeBoard/SlideIn/MainContent/" + holder)->Children())
      names.push_back(child->Name);
    return names;
  }
  void OpenByButton() { Play("seconds 0.5", "tap NoticeBoardButton", "until NoticeBoard", "seconds 0.5"); }
  static bool HasBadge(const std::string& name) { return Scenes::FindObject(name)->Find("Badge")->IsActive(); }

  std::set<std::string> Alerting;
};

TEST_F(NoticeBoardTest, OpensOnWhatMattersMost) {
  EXPECT_FALSE(IsShown("NoticeBoardButton"));
  // The second A, with priority 9, changes nothing: A keeps its 1 and comes last. B and C share 3
  // and stay in the order of registering.
  for (const auto& [id, priority] : {std::pair("A", 1), {"B", 3}, {"C", 3}, {"D", 2}, {"A", 9}}) Register(id, priority);
  OpenByButton();
  EXPECT_THAT(NamesIn("Stubs/Viewport/Content"), ElementsAre("TabB", "TabC", "TabD", "TabA"));
  EXPECT_THAT(NamesIn("EventUIHolder"), ElementsAre("B"));
  Play("tap TabD");
  EXPECT_THAT(NamesIn("EventUIHolder"), ElementsAre("D"));
  Play("seconds 0.5", "key Escape", "seconds 0.5");
  EXPECT_FALSE(IsShown("NoticeBoard"));
  EXPECT_EQ(Get<InputController>().CurrentUI, ButtonIDs::EXIT);

  EXPECT_FALSE(HasBadge("NoticeBoardButton"));
  // Alerts go before priority: B has 3, but the board now opens on D, which has 2 against the 1 of
  // A.
  Alerting = {"A", "D"};
  // Nothing tells the board of the change, so it needs time to ask again.
  Play("seconds 5");
  EXPECT_TRUE(HasBadge("NoticeBoardButton"));
  OpenByButton();
  EXPECT_THAT(NamesIn("EventUIHolder"), ElementsAre("D"));
  EXPECT_TRUE(HasBadge("TabA") && !HasBadge("TabB"));

  // The open window is D's, yet taking C away closes the board as well.
  Get<INoticeBoardController>().DeregisterEvent("C");
  Play("seconds 0.5");
  EXPECT_FALSE(IsShown("NoticeBoard"));
  for (const char* id : {"A", "B", "D"}) Get<INoticeBoardController>().DeregisterEvent(id);
  NoticeBoardControllerMock mock;
  Register("E", 1, mock);
  EXPECT_FALSE(IsShown("NoticeBoardButton"));
  Register("E", 1);
  EXPECT_TRUE(IsShown("NoticeBoardButton"));
}

TEST_F(NoticeBoardTest, TheBoardOnTheWallOpensItAlsoWhenItIsEmpty) {
  Play(R"(load {"ZoneData": {"CurrentZone": "ZONE_INDOOR"}})");
  Get<ButtonManager>().UnlockButton(ButtonIDs::NOTICEBOARD, true);
  Get<ICameraDragger>().MoveToPoint(Scenes::FindObject("EVENT_PANEL")->ToWorld({}));
  Play("seconds 2", "tap EVENT_PANEL", "until NoticeBoard/SlideIn/MainContent/EventUIHolder/Empty");
}

TEST_F(NoticeBoardTest, AStartPopupThatIsNoneOrComesTooLateGoesAgain) {
  for (const auto& [scene, isTooLate] :
       {std::pair("LoginBonusUI", false), {"LoginBonusUI", true}, {"NoScene", false}}) {
    const auto popup = Scenes::Current().GetContainer().Make<EventStartPopupController>();
    // Added before the scene is asked for, so that a request to close which comes at once is not
    // missed.
    popup->OnCloseRequested.Add<&ControllerBase::Destroy>(*popup);
    Get<IMasterGameController>().InitialiseChildController(*popup);
    popup->ShowPopupScene(scene);
    if (isTooLate) popup->Destroy();
    Play("seconds 2");
    EXPECT_TRUE(popup->IsDestroyed());
    EXPECT_FALSE(Scenes::Find("LoginBonusUI"));
    Play("tap SettingsButton", "seconds 1", "key Escape", "seconds 1");  // or the next one would wait
  }
}

TEST_F(NoticeBoardTest, ACurrencyFollowsItsEventOrWaitsToBeMoved) {
  struct : IProvideEventCurrency {
    float Amount = 12345.6f;
    float EventCurrency() const override { return Amount; }
  } coupons;
  Object& counter =
      Template(Get<SceneFiles>(), "eventCurrency").Copy(*Scenes::Current().Find("Scene"), [&](Container& own) {
        own.BindInstance<IProvideEventCurrency>(coupons);
      });
  const Label& shown = *counter.GetInChildren<Label>();
  BasicEventCurrencyDisplay& display = *counter.Get<BasicEventCurrencyDisplay>();
  EXPECT_EQ(shown.Text(), "12,346");
  // std::exchange stores the new amount and passes the old one on, so the provider already answers
  // 3 when the display hears of it.
  coupons.OnCurrencyQuantUpdated(std::exchange(coupons.Amount, 3), 3);
  EXPECT_EQ(shown.Text(), "3");

  // From here the display ignores the updates: it keeps 3 while the amount is 8, until
  // AnimateCurrency adds the 5 between them.
  ReadJson(R"({"_autoUpdate": false})", display);
  coupons.OnCurrencyQuantUpdated(std::exchange(coupons.Amount, 8), 8);
  EXPECT_EQ(shown.Text(), "3");
  display.AnimateCurrency(5, {});
  Play("seconds 1.1");
  EXPECT_EQ(shown.Text(), "8");
  // The counter has to go before coupons, the local it was bound to, leaves the scope of the test.
  counter.Destroy();
  Play("frames 1");
}

struct FullNoticeBoardTest : EventTest {
  FullNoticeBoardTest() : EventTest({"Fundraiser"}) {
    Play("step 50", "enter", "load tests/data/games/dogs.json", "load tests/data/games/studio.json");
    Play("event Fundraiser");
  }
};

TEST_F(FullNoticeBoardTest, HoldsUpNoFrameAfterAVideoHasTakenItsPictures) {
  HaveShortVideos();
  Play("frames 2");
  Get<VideoAdPlayer>().ShowVideo([](const VideoEventArgs&) {}, "Any");
  Play("seconds 2", "tap NoticeBoardButton", "until FundraiserPanel");
  // The words must match the logged ones, as the test passes by their absence.
  EXPECT_FALSE(Log->Contains(LogLevel::Warning, "has held up a frame"));
}

}  // namespace
