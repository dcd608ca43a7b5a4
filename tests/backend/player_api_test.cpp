/*
 * Plays through the calls that a logged-in game makes for its player: mail, coupons, news, shared
 * counters, hard currency and newsletters. Two players, Ada and Ben, show what belongs to one of
 * them and what is common to both. The expected texts, gifts and dates come from the small content
 * in tests/backend/authored, not from the shipped one. Time starts at noon on 11 January 2026 and
 * moves by Advance, and the tests read refusals from the numbers in errors.
 */
#include "engine/outside/wanted_language.h"
#include "tests/backend/backend_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr double Day = 24 * 60 * 60;

class PlayerApi : public BackendTest {
 protected:
  const Player Ada = NewPlayer("Ada"), Ben = NewPlayer("Ben");

  static Answer Read(const Player& player, int64_t mail) {
    return player.Post(
        "/user", "{ \"platformTasks\": { \"mailItemRead\": [{ \"mail_item_id\": " + std::to_string(mail) + " }]}}");
  }
  static Answer Redeem(const Player& player, const std::string& code) {
    // The code goes into the JSON as it is, so a test has to escape quotes itself.
    return player.Post("/coupon/redeem", R"({"code": ")" + code + "\"}");
  }
};

TEST_F(PlayerApi, MailComesOnItsDayAndGoesWhenItWasRead) {
  const Document first = Ada.Get("/mailbox")["mailItems"];
  ASSERT_EQ(first.Size(), 1u);
  EXPECT_EQ(first[0]["sender"].AsText(), "Percy");
  EXPECT_EQ(first[0]["data"].ToJson(), R"({"mailType":1,"message":"Hello.","data":"SC","amount":50})");
  EXPECT_EQ(Ada.Get("/mailbox")["mailItems"].Size(), 1u) << "unread, and not sent twice";

  const int64_t id = first[0]["id"].AsInt64();
  // Error 5 covers both a letter of someone else's and one that was read before.
  EXPECT_THAT(Read(Ben, id).Errors(), ElementsAre(5)) << "not his";
  EXPECT_THAT(Read(Ada, id).Errors(), IsEmpty());
  EXPECT_THAT(Read(Ada, id).Errors(), ElementsAre(5));
  EXPECT_EQ(Ada.Get("/mailbox")["mailItems"].Size(), 0u);

  Advance(2 * Day);
  const Document second = Ada.Get("/mailbox")["mailItems"];
  ASSERT_EQ(second.Size(), 1u);
  EXPECT_EQ(second[0]["data"]["data"].AsText(), "N");
}

TEST_F(PlayerApi, WhoBeganOnAClockThatRanAheadGetsTheirMailOnItsDay) {
  // Ada's account now begins a year in the future, yet she gets the first letter at once and the
  // second two days later. Neither was read, so both are there at the end.
  Advance(-365 * Day);
  EXPECT_EQ(Ada.Get("/mailbox")["mailItems"].Size(), 1u);
  Advance(2 * Day);
  EXPECT_EQ(Ada.Get("/mailbox")["mailItems"].Size(), 2u);
}

TEST_F(PlayerApi, MailIsWrittenInTheLanguageThatTheGameAsksFor) {
  WantedLanguage::Code = "de";
  EXPECT_EQ(Ada.Get("/mailbox")["mailItems"][0]["data"]["message"].AsText(), "Hallo.");
  // There is no French text, so the English one takes its place.
  WantedLanguage::Code = "fr";
  EXPECT_EQ(Ben.Get("/mailbox")["mailItems"][0]["data"]["message"].AsText(), "Hello.");
  // The code is shared by the whole process, so later tests would otherwise ask in French.
  WantedLanguage::Code = "en";
}

TEST_F(PlayerApi, ACouponSendsItsGiftOnce) {
  Ada.Get("/mailbox");  // brings the first day's letter
  // Blanks around the code and its case don't matter.
  EXPECT_THAT(Redeem(Ada, " bone ").Errors(), IsEmpty());
  const Document mail = Ada.Get("/mailbox")["mailItems"][1];
  EXPECT_EQ(mail["data"].ToJson(),
            R"({"mailType":6,"data":{"Hollowmere":{"fromName":"Tobin","messageText":"A bone.","friendPicUrl":"",)"
            R"("giftID":"Item|BONE"}}})");
  // Once read it leaves the mailbox, so the next gift again stands at index 1, behind the unread
  // letter of the first day.
  Read(Ada, mail["id"].AsInt64());
  // 51 means used up, for this player or, with COINS, for all. Below, 50 means that the coupon's
  // time is over and 49 that there is no such code.
  EXPECT_THAT(Redeem(Ada, "BONE").Errors(), ElementsAre(51));
  EXPECT_THAT(Redeem(Ben, "BONE").Errors(), IsEmpty());

  EXPECT_THAT(Redeem(Ada, "COINS").Errors(), IsEmpty());
  EXPECT_EQ(Ada.Get("/mailbox")["mailItems"][1]["data"]["amount"].AsInt(), 30);
  EXPECT_THAT(Redeem(Ben, "COINS").Errors(), ElementsAre(51)) << "there was one for all";

  EXPECT_THAT(Redeem(Ada, "EASTER").Errors(), IsEmpty());
  Advance(10 * Day);
  EXPECT_THAT(Redeem(Ben, "EASTER").Errors(), ElementsAre(50));
  EXPECT_THAT(Redeem(Ada, R"(\" OR 1=1)").Errors(), ElementsAre(49));
}

TEST_F(PlayerApi, NewsHoldTheirTextsAndRewardsAsTexts) {
  const Document post = Ada.Get("/news")["newsItems"][0];
  EXPECT_EQ(post["id"].AsInt(), 20260105);
  EXPECT_EQ(post["titleText"].AsText(), "Open");
  EXPECT_EQ(post["dateText"].AsText(), "5 January 2026");
  EXPECT_EQ(post["imageUrl"].AsText(), Server->Address() + "/pictures/gate.png");
  EXPECT_TRUE(post["isActive"].AsBool() && post["isInternational"].AsBool());
  // The body is JSON inside a JSON string, so it needs parsing a second time.
  EXPECT_EQ(Document::Parse(post["bodyText"].AsText())["de"].ToJson(),
            R"({"Title":"Offen","Body":"Herein.","Button":"Ja"})");
  EXPECT_EQ(post["rewardData"].AsText(), R"({"Rewards":[{"ItemTypeString":"HC","ItemID":"","ItemCount":5}]})");

  const Document global = Ada.Get("/v2/game-info/global-news")["news_items"][0];
  EXPECT_EQ(global["id"].AsInt(), 20260105);
  EXPECT_EQ(global["date_text"].AsText(), "5 January 2026 [Hollowmere]");
}

TEST_F(PlayerApi, CountersGrowWithAllPlayersAndStartAnewWithTheirEvent) {
  const auto buns = [&](const Player& player) {
    return player.Post("/counter/value", "{}")["counters"]["Buns"]["counter_value"].AsInt();
  };
  // The counter grows by 100 a day by itself, so noon on the first day gives 50.
  EXPECT_EQ(buns(Ada), 50) << "half a day after the second fair began";
  const Answer one = Ada.Post("/counter/increment", R"({"counter_key": "Buns", "increment": 3})");
  EXPECT_EQ(one.Body.Names(), (std::vector<std::string>{"errors", "Buns"}));
  EXPECT_EQ(one["Buns"]["counter_value"].AsInt(), 53);
  EXPECT_EQ(buns(Ben), 53);
  EXPECT_EQ(Ben.Post("/counter/value", R"({"counter_key": "Buns"})")["Buns"]["counter_key"].AsText(), "Buns");

  // Three times the largest 32-bit number must neither overflow nor count in full. The players
  // together add at most 100, a day's growth, which makes 50 + 100 = 150.
  for (int i = 0; i < 3; ++i) Ben.Post("/counter/increment", R"({"counter_key": "Buns", "increment": 2147483647})");
  EXPECT_EQ(buns(Ada), 150) << "nobody bakes more than all others do in a day";

  Advance(5 * Day);
  // Growth ended after two days at 200, and the players' 100 stay on top.
  EXPECT_EQ(buns(Ada), 300) << "the fair took two days";
  Advance(5 * Day);
  EXPECT_EQ(buns(Ada), 50);
  // Ten days back is noon on the first day of the last run, so a moment within a run is enough to
  // name it.
  const std::string lastRun = "{\"run_start\": " + std::to_string(Now.AddSeconds(-10 * Day).ToUnixSeconds()) + "}";
  EXPECT_EQ(Ada.Post("/counter/value", lastRun)["counters"]["Buns"]["counter_value"].AsInt(), 300);

  EXPECT_THAT(Ada.Post("/counter/value", R"({"counter_key": "Cats"})").Errors(), ElementsAre(16));
  EXPECT_THAT(Ada.Post("/counter/increment", R"({"counter_key": "Buns", "increment": -1})").Errors(), ElementsAre(16));
  EXPECT_EQ(buns(Ada), 50);
}

TEST_F(PlayerApi, HardCurrencyIsBookedForEachPlayer) {
  const auto balance = [](const Answer& answer) { return answer["current_hc"].AsInt(); };
  const Answer first = Ada.Post("/hc/initialise", R"({"source":"GameStart","amount":20,"last_transaction":0})");
  EXPECT_EQ(balance(first), 20);
  const Answer second = Ada.Post("/hc/earn", R"({"source":"Reward","amount":5,"last_transaction":1})");
  EXPECT_EQ(balance(second), 25);
  EXPECT_GT(second["hc_transaction_id"].AsInt64(), first["hc_transaction_id"].AsInt64());
  // Costs are negative: 20 + 5 - 8 = 17. Ben's 1 is booked apart.
  EXPECT_EQ(balance(Ada.Post("/hc/spend", R"({"item":"Sofa","cost":-8,"quantity":1,"last_transaction":2})")), 17);
  EXPECT_EQ(balance(Ben.Post("/hc/earn", R"({"source":"Reward","amount":1,"last_transaction":0})")), 1);

  // A cost that is above zero, written as text or left out is refused, and the balance afterwards
  // is still 17.
  for (const char* wrong : {R"({"item":"Sofa","cost":8,"quantity":1})", R"({"item":"Sofa","cost":"-8","quantity":1})",
                            R"({"item":"Sofa"})"})
    EXPECT_THAT(Ada.Post("/hc/spend", wrong).Errors(), ElementsAre(16)) << wrong;
  EXPECT_EQ(balance(Ada.Post("/hc/earn", R"({"source":"Reward","amount":0})")), 17);
}

TEST_F(PlayerApi, NewslettersNeedAnAddress) {
  const auto subscribe = [&](const std::string& email) {
    // The address is pasted in as JSON, so null can be tried too. A bad one causes no error and
    // only makes success false.
    const Answer answer = Ada.Post("/subscribe", R"({"email":)" + email + R"(,"lang":"en","list_id":8})");
    EXPECT_THAT(answer.Errors(), IsEmpty());
    return answer["success"].AsBool();
  };
  EXPECT_TRUE(subscribe(R"("ada@example.org")"));
  for (const char* wrong : {"null", R"("")", R"("ada")", R"("@example.org")", R"("ada@example")", R"("ada@example.")",
                            R"("a b@example.org")", R"("a@b@example.org")"})
    EXPECT_FALSE(subscribe(wrong)) << wrong;
  EXPECT_THAT(Ada.Post("/log", R"({"code":1,"msg":"Woof"})").Errors(), IsEmpty());
}

}  // namespace
