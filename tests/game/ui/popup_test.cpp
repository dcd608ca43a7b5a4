/*
 * Runs the popup controller in a scene whose popup windows carry a view that writes down what it
 * is given. A test asks for popups, runs frames so that their scenes load or close, then reads
 * Said for what reached the view and the diary for the callbacks that ran. ReadDiary also empties
 * the diary, so an expectation lists just the entries since the last reading. The fixture takes
 * the part of the program too, which turns quitting the game into one more diary entry.
 */
#include "app/audio/ambience_manager.h"
#include "app/audio/audio_controller.h"
#include "app/commands/command_manager.h"
#include "app/i_program.h"
#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "engine/outside/device.h"
#include "engine/scene/touch/touch.h"
#include "platform/settings/platform_settings_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/deeds.h"
#include "tests/game/ui_fixture.h"
#include "tutorial/tutorial_installer.h"
#include "ui/hud/back_button_controller.h"
#include "ui/hud/back_button_manager.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/hud_features.h"
#include "ui/hud/input_controller.h"
#include "ui/ongoing_show.h"
#include "ui/popups/i_popup_video_cat_view.h"
#include "ui/popups/popup_controller.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Notes what it is told to show.
struct DialogView : Component, virtual IPopupView, virtual IPopupVideoCatView {
  // Entries stand in the order of the calls, so a test checks the sequence as well as the content.
  // An image of None and a visible close button leave no entry, and a message that must not be
  // translated starts with a quote mark: "b" becomes "'b".
  std::vector<std::string> Said;
  std::vector<PopupButton> Buttons;
  void SetTitle(const std::string& title) override { Said.push_back(title); }
  void SetMessage(const std::string& message, bool skip) override { Said.push_back((skip ? "'" : "") + message); }
  void AddButtons(const std::vector<PopupButton>& buttons) override {
    Buttons = buttons;
    for (const PopupButton& button : buttons) Said.push_back("[" + button.ButtonText + "]");
  }
  void AddCurrencyButton(const PopupButton&) override {}
  void AddCloseButton(Callback<>) override {}
  void UpdateCloseButton(const std::string&) override {}
  void DisplayPopupImg(PopupImg img) override {
    if (img != PopupImg::None) Said.push_back(NameOf(img));
  }
  void ShowCloseButton(bool show) override {
    if (!show) Said.push_back("no close button");
  }
  void SetBlockerAlpha(float alpha) override { Said.push_back("alpha " + ToText(alpha)); }

  // Plays a tap on a button: the window asks to be closed first, and the button's own callback
  // runs after that. The callback is copied beforehand, so it can still be called whatever closing
  // does to Buttons.
  void Tap(std::size_t button) {
    const Callback<> callback = Buttons.at(button).OnClickCallback;
    OnCloseRequested();
    callback();
  }
};

struct ShopMenu : Tracked, IInputTriggerable {
  void Open(const ContextualOpenParams& openParams) override { Sections.push_back(openParams.SubMenu); }
  void Close() override { Sections.push_back("closed"); }
  bool IsOpen() const override { return !Sections.empty() && Sections.back() != "closed"; }
  std::vector<std::string> Sections;
};

class PopupControllerTest : public UiTest, public IProgram {
 protected:
  // The scene makers must be in place before a popup is asked for, and EnterScene must come before
  // the Get calls, which need the services that Install binds. Four windows share one canvas name,
  // while the gift's canvas is named after its scene.
  PopupControllerTest() {
    for (const UIScene ui :
         {UIScene::PopupUI, UIScene::PopupCertificateUI, UIScene::VideoAdCatPopupUI, UIScene::PopupItemUI})
      Scenes_[NameOf(ui)] = [](Scene& scene) { Object::Create("PopupCanvas", scene).Add<DialogView>(); };
    Scenes_["PopupBetaGiftUI"] = [](Scene& scene) { Object::Create("PopupBetaGiftUI", scene).Add<DialogView>(); };
    EnterScene();
    Get<InputController>().RegisterMenu(ButtonIDs::SHOP, Shop);
    OpenShopAndDonations(true);
  }
  ~PopupControllerTest() override { Scenes::End(); }  // before what the scene uses

  void Quit() override { Diary().push_back("over"); }
  void Install(Container& container) override {
    container.BindInstance<IProgram>(*this);
    // Bound as the fixture's own object, so what a test writes to Game is what the services read.
    container.BindInstance(Game);
    container.Bind<TimeManager>();
    container.Bind<AmbienceManager>();
    container.Bind<AudioController>();
    container.Bind<ApplicationSettings>();
    container.Get<ApplicationSettings>().EnableDebugDLCDelay = false;
    container.BindMade<DatabaseManager>([] { return std::make_shared<DatabaseManager>(); });  // empty
    container.Bind<UnlockManager>();
    BindDeeds(container);
    container.Bind<HudFeatures>();
    container.Bind<ButtonManager>();
    container.Bind<BackButtonManager>();
    container.Bind<InputController>();
    container.Bind<CommandManager>();
    container.BindMade<ConstantsManager>(
        [&] { return std::make_shared<ConstantsManager>(container.Get<DatabaseManager>()); });
    InstallGuidance(container);
    container.Bind<OngoingShow>();
    container.Bind<Visitors>();
    container.TickInOrder<Visitors>();
    container.Bind<PopupController, IPopupController>();
    container.Bind<BackButtonController>();
  }

  static PopupController& Popups() { return Get<PopupController>(); }
  static void OpenShopAndDonations(bool areOpen) {
    for (const ButtonIDs feature : {ButtonIDs::SHOP, ButtonIDs::DONATION})
      Get<ButtonManager>().UnlockButton(feature, areOpen);
  }
  // The popup that is on the screen.
  static Handle<DialogView> Shown(const char* scene = "PopupUI") {
    const Handle<Scene> found = Scenes::Find(scene);
    return found ? found->GetInRoots<DialogView>() : nullptr;
  }
  static std::vector<std::string> Said() { return Shown() ? Shown()->Said : std::vector<std::string>(); }
  bool IsHeard(const std::string& path) {
    return std::ranges::any_of(Get<Sounds>().WhatSounds(),
                               [&](const auto& heard) { return heard.Path == "event:/SFX/UI/" + path; });
  }
  static Callback<> Note(const std::string& what) {
    return [what] { Diary().push_back(what); };
  }

  GameServerData Game;
  ShopMenu Shop;
};

// The second dialog is loaded after the first has gone. When A closes, OnViewClosed fires before
// A's own OnCloseTap, and by then A's scene is no longer there, which is why that callback notes
// False.
TEST_F(PopupControllerTest, DialogsWaitForEachOther) {
  Popups().OnViewClosed.Add(Shop, [] { Diary().push_back("a view has gone"); });
  Popups().ShowDialog({.Title = "A", .Message = "a", .OnCloseTap = [] {
                         Diary().push_back("A closed, " + ToText(Shown() != nullptr));
                       }});
  Popups().ShowDialog({.Title = "B",
                       .Message = "b",
                       .SkipMessageLocalisation = true,
                       .Img = PopupImg::Gift,
                       .Buttons = {{"YES", Note("yes")}},
                       .ShowCloseButton = false,
                       .DimBackground = false});
  RunFrames(2);
  EXPECT_THAT(Said(), ElementsAre("A", "a"));
  EXPECT_TRUE(Popups().IsPopupOpen());
  EXPECT_TRUE(Dragger.IsLocked);
  EXPECT_TRUE(IsHeard("PopupPanel_SadDog"));
  EXPECT_FALSE(IsHeard("NewMessage"));

  const Handle<DialogView> first = Shown();
  first->OnCloseRequested();
  first->OnCloseRequested();  // twice is no more than once
  RunFrames(3);
  EXPECT_THAT(ReadDiary(), ElementsAre("a view has gone", "A closed, False"));
  // B's options arrive in the order the controller applies them: image before message, the hidden
  // close button before the buttons, and last the alpha, which is 0 because the background isn't
  // dimmed.
  EXPECT_THAT(Said(), ElementsAre("B", "Gift", "'b", "no close button", "[YES]", "alpha 0"));
  EXPECT_TRUE(IsHeard("NewMessage"));

  Shown()->Tap(0);
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("yes", "a view has gone"));
  EXPECT_FALSE(Popups().IsPopupOpen());
}

TEST_F(PopupControllerTest, NoPopupHoldsUpTheOthers) {
  LogRecorder log;
  // Three dialogs are queued at once, and the scene's maker is swapped between them: the first
  // load throws, the second gives a canvas without a view, the third works. Each swap sits in the
  // OnCloseTap of the dialog before, so the test relies on that callback running even for a popup
  // that failed to appear.
  const auto good = Scenes_["PopupUI"];
  Scenes_["PopupUI"] = [](Scene&) { throw std::runtime_error("torn"); };
  Popups().ShowDialog({.Title = "torn", .OnCloseTap = [&] {
                         Diary().push_back("torn closed");
                         Scenes_["PopupUI"] = [](Scene& scene) { Object::Create("PopupCanvas", scene); };
                       }});
  Popups().ShowDialog({.Title = "viewless", .OnCloseTap = [&] {
                         Scenes_["PopupUI"] = good;
                         // An exception from a callback must not end the queue, or the third
                         // dialog would stay away.
                         throw std::runtime_error("clumsy listener");
                       }});
  Popups().ShowDialog({.Title = "good"});
  RunFrames(8);
  EXPECT_THAT(ReadDiary(), ElementsAre("torn closed"));
  EXPECT_THAT(Said(), ElementsAre("good", ""));
}

TEST_F(PopupControllerTest, OtherPopupsNeitherWaitNorHoldUp) {
  Popups().ShowDialog({.Title = "A"});
  // The gift does wait: it isn't loaded until dialog A has closed. The certificate and the video
  // popup load beside A.
  Popups().ShowBetaRewardPrompt(Note("gift taken"));
  Popups().ShowCerificate(Note("certificate closed"));
  Popups().ShowVideoCatDialog(Note("video"), Note("no video"));
  RunFrames(2);
  Popups().ShowVideoCatDialog(Note("again"), {});  // it is there already
  EXPECT_TRUE(Shown("PopupCertificateUI"));
  EXPECT_FALSE(Shown("PopupBetaGiftUI"));
  Shown("VideoAdCatPopupUI")->OnAccept();
  Shown("PopupCertificateUI")->OnCloseRequested();
  Shown()->OnCloseRequested();
  RunFrames(3);
  // Neither "again" nor "no video" is here: the second request left the open popup's callbacks
  // alone, and accepting doesn't call the one for refusing.
  EXPECT_THAT(ReadDiary(), ElementsAre("video", "certificate closed"));
  EXPECT_FALSE(Shown("VideoAdCatPopupUI"));
  EXPECT_TRUE(IsHeard("ItemSuccessBig"));
  Shown("PopupBetaGiftUI")->OnCloseRequested();
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("gift taken"));
}

TEST_F(PopupControllerTest, ListsSayAllAtOnce) {
  Texts.Texts["DOGS"] = "Dogs";
  Popups().ShowDialogList("TITLE", "DOGS", {"Mack", "Leo"}, Note("read"));
  RunFrames(2);
  // The heading is translated and set in bold, then each name gets a line of its own. The joined
  // text is passed on as already translated, hence the quote mark.
  EXPECT_THAT(Said(), ElementsAre("TITLE", "'<b>Dogs</b>\nMack\nLeo"));
  Shown()->OnCloseRequested();
  EXPECT_THAT(ReadDiary(), ElementsAre("read"));
}

TEST_F(PopupControllerTest, TooLittleMoneyLeadsToTheShop) {
  // An item popup is opened by hand and entered as the current one, so that the dialog about
  // missing money has a window to close on the way to the shop.
  Loader().LoadUIAsync<IView>(
      UIScene::PopupItemUI, "PopupCanvas",
      [&](Handle<IView> view) {
        Popups().CurrentScene = UIScene::PopupItemUI;
        Popups().CurrentView = view;
      },
      true);
  RunFrames(2);
  Popups().ShowNotEnoughHC(Popups().CurrentScene, Popups().CurrentView);
  RunFrames(2);
  EXPECT_TRUE(Shown("PopupItemUI"));
  Shown()->Tap(0);
  RunFrames();
  EXPECT_FALSE(Shown("PopupItemUI"));
  EXPECT_THAT(Shop.Sections, ElementsAre("HC"));
  EXPECT_EQ(Get<InputController>().CurrentUI, ButtonIDs::SHOP);
  EXPECT_EQ(Popups().CurrentScene, UIScene::PopupUI);

  Popups().ShowNotEnoughSC(Popups().CurrentScene, Popups().CurrentView, Note("the shop's other page"), Note("closed"));
  RunFrames(2);
  // This dialog has the donations first and the shop second. A callback given for the shop takes
  // the place of opening it, so Shop gets no entry here, and the closing callback follows.
  Shown()->Tap(1);
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("the shop's other page", "closed"));

  Popups().ShowNotEnoughSC(Popups().CurrentScene, Popups().CurrentView);
  RunFrames(2);
  Shown()->Tap(0);  // donations
  EXPECT_THAT(Shop.Sections, ElementsAre("HC", "closed"));

  OpenShopAndDonations(false);
  RunFrames(2);
  Popups().ShowNotEnoughSC(Popups().CurrentScene, Popups().CurrentView);
  RunFrames(2);
  EXPECT_THAT(Shown()->Buttons, testing::IsEmpty()) << "there is neither a shop nor a box yet";
}

TEST_F(PopupControllerTest, PlayersAreAskedForAReviewNowAndThen) {
  DateTime::SetUtcNow(DateTime(2024, 3, 7, 12, 0, 0, DateTimeKind::Utc));
  // A refusal doesn't start the waiting time: the next call at the same moment succeeds, once the
  // quest is completed.
  EXPECT_FALSE(Popups().ShowReviewPrompt());  // before Mack's first story
  const auto mack = std::make_shared<DogModel>();
  mack->ID = "DOG001";
  mack->CompletedQuestYarns = {"MackC2P1"};
  Game.DogData.AddDog(mack);
  EXPECT_TRUE(Popups().ShowReviewPrompt());
  // The wait is 48 hours from the last prompt. Asked on the 7th at 12:00, it is refused on the 9th
  // at 11:59, after 47 hours 59 minutes, and granted one minute later.
  DateTime::SetUtcNow(DateTime(2024, 3, 9, 11, 59, 0, DateTimeKind::Utc));
  EXPECT_FALSE(Popups().ShowReviewPrompt());
  DateTime::SetUtcNow(DateTime(2024, 3, 9, 12, 0, 0, DateTimeKind::Utc));
  EXPECT_TRUE(Popups().ShowReviewPrompt());

  Game.SanctuaryData.Reviewed = true;
  DateTime::SetUtcNow(DateTime(2024, 4, 1, 12, 0, 0, DateTimeKind::Utc));
  EXPECT_FALSE(Popups().ShowReviewPrompt());
  DateTime::SetUtcNow(std::nullopt);
}

TEST_F(PopupControllerTest, TheBackKeyActsOnWhatIsInFront) {
  const WindowEvent escape{.What = WindowEvent::Kind::KeyDown, .Text = "Escape"},
      release{.What = WindowEvent::Kind::KeyUp, .Text = "Escape"};
  Touches::Begin();
  // The controller is updated between key-down and key-up, while Escape is held. The release
  // readies the key for the next press, and the frames let a dialog load or close.
  const auto press = [&] {
    Touches::Take({&escape, 1});
    Get<BackButtonController>().UpdateController();
    Touches::Take({&release, 1});
    RunFrames(2);
  };
  press();
  EXPECT_THAT(Said(), ElementsAre("EXIT_MODAL_TITLE", "EXIT_MODAL_BODY", "[EXIT_CONFIRM]"));
  press();  // the dialog only uses it up
  Shown()->Tap(0);
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("over"));

  Get<InputController>().TriggerButton(ButtonIDs::SHOP);
  press();
  EXPECT_THAT(Shop.Sections, ElementsAre("", "closed"));
  EXPECT_EQ(Get<InputController>().CurrentUI, ButtonIDs::EXIT);
  EXPECT_FALSE(Shown());

  // With nothing open, a press on this platform brings up no exit dialog. The device is shared
  // state, so it is set back before the test ends.
  Device::Current().Platform = "iPhone";
  press();
  Device::Current().Platform = "Android";
  EXPECT_FALSE(Shown());
}

}  // namespace
