#include "app/mail/server_mail_controller.h"
#include "app/settings/application_settings.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "mocks/mock_scene_loader.h"
#include "tests/game/state_fixture.h"
#include "ui/i_popup_controller.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Keeps the plain dialogs for the test to read and lets it pretend that a popup is open. The other
// kinds of popup are swallowed without a trace, so a test can't notice them here.
struct Dialogs : IPopupController {
  bool IsOpen = false;
  std::vector<PopupDialog> Shown;

  bool IsPopupOpen() const override { return IsOpen; }
  void ShowDialog(PopupDialog dialog) override { Shown.push_back(std::move(dialog)); }
  void ShowNotEnoughSC(UIScene, Handle<IView>, Callback<>, Callback<>) override {}
  void ShowNotEnoughHC(UIScene, Handle<IView>, Callback<>, Callback<>) override {}
  void ShowDialogList(std::string, std::string, std::vector<std::string>, Callback<>) override {}
  void ShowCerificate(Callback<>) override {}
  void ShowBuyItem(ParentSystem, std::string, Callback<>, Callback<>) override {}
  void ShowMissingItems(ParentSystem, const Recipe&, Callback<>, Callback<>) override {}
  void ShowConfirmAsk(std::string, std::string, CurrencyType, int32_t, Callback<>, Callback<>, Callback<>) override {}
  void ShowSpeedupConfirm(const InventoryItem&, DateTime, Callback<DateTime>, Callback<>) override {}
  void ShowSpeedupConfirm(const RewardBundleItem&, DateTime, Callback<DateTime>, Callback<>) override {}
  bool CloseIfActive() override { return false; }
};

// Reports GuidanceAvatarUI as loaded while IsSpeaking is set, and every other scene as not loaded.
struct Guide : MockSceneLoader {
  bool IsSpeaking = false;
  bool IsUILoaded(UIScene ui) const override { return IsSpeaking && ui == UIScene::GuidanceAvatarUI; }
};

// The scene around the mail.
class ServerMailTest : public StateTest, public IRewardManager {
 protected:
  ServerMailTest() { Enter(); }
  // The members die in reverse order, so _dialogs and _guide would go before _mail. Letting the
  // controller go first means that it ends while both still exist.
  ~ServerMailTest() override { _mail.reset(); }

  void Enter() {
    LogInAndLoad();
    Game->BindInstance<ServerMailTest, IRewardManager>(*this);
    Game->BindInstance<Dialogs, IPopupController>(_dialogs);
    Game->BindInstance<Guide, ISceneLoader>(_guide);
    _mail = Game->Make<ServerMailController>();
  }

  // An HC or SC payment has no item name, which leaves a space at the end: hence "1 HC " in the
  // expectations.
  void GiveReward(RewardTypes type, const std::string& item, int32_t amount, const Display&,
                  const Callback<>&) override {
    _paid.push_back(ToText(amount) + " " + NameOf(type) + " " + item);
  }
  // Mail has to pay by type, item and amount; a payment through one of these overloads fails the
  // test.
  void GiveReward(const std::string&, const Display&, const Callback<>&) override { FAIL(); }
  void GiveReward(const RewardBundle&, const Display&, const Callback<>&) override { FAIL(); }
  void GiveReward(const std::shared_ptr<RewardItemBaseParams>&, const RewardDisplayParams&,
                  const Callback<>&) override {
    FAIL();
  }
  void RegisterRewardHandler(IRewardHandler&) override {}
  void DeregisterRewardHandler(IRewardHandler&) override {}
  // What has been paid and shown since the last time, in words.
  std::vector<std::string> TakeSeen() {
    // The exchange empties the record, so a second call returns just what is new. Payments are
    // listed before dialogs, whichever came first.
    std::vector<std::string> seen = std::exchange(_paid, {});
    for (const PopupDialog& dialog : std::exchange(_dialogs.Shown, {})) {
      seen.push_back("\"" + dialog.Message + "\"");
      // If no dialog was shown, the callback of an earlier one stays in place.
      _close = dialog.OnCloseTap;
    }
    return seen;
  }

  // Gives the rest of a letter after its ID: it starts with a comma and closes both the data and
  // the letter itself. The texts go in unescaped, so they must not contain quotes or backslashes.
  static std::string AdminMail(const std::string& message, const std::string& payload, int amount) {
    return ",\"data\":{\"mailType\":1,\"message\":\"" + message + "\",\"data\":\"" + payload +
           "\",\"amount\":" + ToText(amount) + "}}";
  }
  void Deliver(const std::vector<std::string>& letters) {
    std::vector<std::string> items;
    // The ID is raised before use. A test that lowers _lastID by one first therefore sends the
    // last letter's ID again.
    for (const std::string& letter : letters) items.push_back("{\"id\":" + ToText(++_lastID) + letter);
    // The answer serves a single request, so a later look into the mailbox doesn't get these
    // letters again.
    Server->Add({.Requests = "*/api/mailbox", .Times = 1, .Body = "{\"mailItems\":[" + Join(items, ",") + "]}"});
    _mail->CheckForMail();
    Settle();
  }
  // Goes in quarter seconds, which a double holds exactly: Play(0.5) makes two rounds and Play(24)
  // makes 96.
  void Play(double seconds) {
    for (double time = 0; time < seconds; time += 0.25) {
      Clock::Step(0.25);
      _mail->UpdateController();
      Settle();
    }
  }
  // Counts since the last ForgetRequests, so tests call that first when earlier marks would get in
  // the way.
  std::ptrdiff_t Marks() const {
    return std::ranges::count_if(Server->Requests(), [](const Backend::Request& request) {
      return request.Body.find("mailItemRead") != std::string::npos;
    });
  }

  int _lastID = 0;
  const LogRecorder _log;
  std::shared_ptr<ServerMailController> _mail;
  Dialogs _dialogs;
  Guide _guide;
  std::vector<std::string> _paid;
  Callback<> _close;  // of the dialog seen last
};

// The payload is split at its first bar, so "DogSkin|rex|red" gives the item "rex|red". A type may
// also be a number: "3|biscuit" pays an Item. Even a letter that can't be understood is marked as
// read, once.
TEST_F(ServerMailTest, PaysWhatThePayloadSays) {
  struct {
    std::string payload;
    std::vector<std::string> paid;
    std::string error;
  } const cases[] = {
      {"hc", {"3 HC "}, ""},
      {"SC", {"3 SC "}, ""},
      {"", {}, ""},
      {"N", {}, ""},
      {"Item|biscuit", {"3 Item biscuit"}, ""},
      {"DogSkin|rex|red", {"3 DogSkin rex|red"}, ""},
      {"3|biscuit", {"3 Item biscuit"}, ""},
      {"n", {}, "Malformed Mail payload: n"},
      {"Buff|fast", {}, "Unhandled Mail payload RewardType: Buff|fast"},
      {"item|biscuit", {}, "Unknown Mail payload RewardType: item|biscuit"},
  };
  for (const auto& expected : cases) {
    Server->ForgetRequests();
    Deliver({AdminMail("", expected.payload, 3)});
    EXPECT_EQ(TakeSeen(), expected.paid) << expected.payload;
    // A case without an error text leaves the log unchecked.
    if (!expected.error.empty()) EXPECT_TRUE(_log.Contains(LogLevel::Error, expected.error));
    EXPECT_EQ(Marks(), 1) << expected.payload;
  }
}

// The second letter is neither paid nor shown while it waits. After the first is closed, 24
// seconds bring nothing, then an open popup and the speaking guide hold it up for two seconds
// each. Once both are gone it comes within half a second.
TEST_F(ServerMailTest, LettersWaitForTheOneThatIsShown) {
  Deliver({AdminMail("First", "HC", 1), AdminMail("Second", "HC", 2)});
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC ", "\"First\""));
  _mail->CheckForMail();  // asked for again once these are through
  _close();
  Play(24);
  EXPECT_THAT(TakeSeen(), IsEmpty());
  _dialogs.IsOpen = true;
  Play(2);
  EXPECT_THAT(TakeSeen(), IsEmpty());
  _dialogs.IsOpen = false;
  _guide.IsSpeaking = true;
  Play(2);
  EXPECT_THAT(TakeSeen(), IsEmpty());
  _guide.IsSpeaking = false;
  Server->ForgetRequests();
  Play(0.5);
  EXPECT_THAT(TakeSeen(), ElementsAre("2 HC ", "\"Second\""));
  _close();
  Play(1);
  EXPECT_EQ(Marks(), 1);
  // The check asked for while the second letter was waiting goes out last, after that letter's
  // mark.
  EXPECT_EQ(Arrived().back(), "GET /hollowmere/api/mailbox");
}

// Coupons are keyed by game. One for another game pays nothing, yet its letter is marked as read.
// The key matches in capitals and in small letters, so the second letter pays twice, 1 HC for each
// coupon.
TEST_F(ServerMailTest, ACouponPaysForThisGameOnly) {
  const auto coupon = [](const std::string& game, const std::string& message) {
    return "\"" + game + "\":{\"giftID\":\"HC\",\"messageText\":\"" + message + "\"}";
  };
  const auto letter = [](const std::string& coupons) {
    return ",\"data\":{\"mailType\":6,\"data\":{\"mailType\":6," + coupons + "}}}";
  };
  Deliver({letter(coupon("Other", "Not this"))});
  EXPECT_THAT(TakeSeen(), IsEmpty());
  EXPECT_EQ(Marks(), 1);
  Deliver({letter(coupon("HOLLOWMERE", "") + "," + coupon("hollowmere", "Enjoy!"))});
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC ", "1 HC ", "\"Enjoy!\""));
}

TEST_F(ServerMailTest, ALetterPaysOnceWheneverTheProgramEnds) {
  // Ends the program and sends the letter again under the same ID, as a server would that never
  // heard of the mark.
  const auto deliverAgain = [this] {
    _mail.reset();
    Restart();
    Enter();
    Server->ForgetRequests();
    --_lastID;
    Deliver({AdminMail("", "HC", 1)});
  };
  Deliver({AdminMail("", "HC", 1)});
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC "));
  EXPECT_EQ(Marks(), 1);
  deliverAgain();  // the mark was lost
  EXPECT_THAT(TakeSeen(), IsEmpty());
  EXPECT_EQ(Marks(), 1);

  // With saving off the gift is paid but no mark goes out. After the restart the payment is
  // forgotten, so paying again is right; a mark sent early would have lost the gift.
  Persistence().DisableSave(*_mail);
  Server->ForgetRequests();
  Deliver({AdminMail("", "HC", 1)});
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC "));
  EXPECT_EQ(Marks(), 0) << "the gift isn't saved yet";
  deliverAgain();
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC "));
  EXPECT_EQ(Marks(), 1);
}

TEST_F(ServerMailTest, ALetterThatWasPaidOfflineStaysInTheMailbox) {
  Deliver({AdminMail("First", "HC", 1), AdminMail("Second", "HC", 2)});
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC ", "\"First\""));
  SetConnected(false);
  _close();
  Play(30);
  EXPECT_THAT(TakeSeen(), ElementsAre("2 HC ", "\"Second\""));
  // From here a late mark for the second letter would be counted. None comes after the connection
  // returns; the letter is marked when it is delivered again, without a second payment.
  Server->ForgetRequests();
  SetConnected(true);
  Wait(60);
  Client->CheckConnectionStatus();
  Settle();
  EXPECT_TRUE(Client->IsOnline());
  EXPECT_EQ(Marks(), 0);
  _close();
  --_lastID;
  Deliver({AdminMail("Second", "HC", 2)});
  EXPECT_THAT(TakeSeen(), IsEmpty());
  EXPECT_EQ(Marks(), 1);
}

// Nothing is asked for in 29 seconds, one request has gone out by 31 and a second by 61. The
// failure in between is reported once and doesn't stop the checks.
TEST_F(ServerMailTest, LooksIntoTheMailboxNowAndThen) {
  int errors = 0;
  _mail->OnErrorDuringCheckMail.Add(*_mail, [&](const MailboxData&) { ++errors; });
  Server->ForgetRequests();
  Play(29);
  EXPECT_THAT(Arrived(), IsEmpty());
  Server->Add({.Times = 1, .Status = 500});
  Play(2);
  EXPECT_EQ(errors, 1);
  Play(30);
  EXPECT_EQ(Arrived().size(), 2u);
  EXPECT_FALSE(_mail->HasQueuedMail());
}

// The friend's letter pays and shows nothing here, but it is marked as read like the one after it.
TEST_F(ServerMailTest, AFriendsLetterHoldsUpNoOther) {
  Deliver({R"(,"data":{"mailType":0,"fromName":"Ada"}})", AdminMail("", "HC", 1)});
  EXPECT_THAT(TakeSeen(), ElementsAre("1 HC "));
  EXPECT_EQ(Marks(), 2);
}

}  // namespace
