/*
 * Hands the client prepared response bodies and checks what its callbacks receive, above all when
 * a body is partly or wholly unusable. Ask plants a body for a single request, makes the call and
 * returns the one reply that comes back. An unusable item is dropped without losing its
 * neighbours, and an unreadable body becomes an error code. The last test looks at what the client
 * has stored instead, by restarting it without a connection.
 */
#include "tests/platform/platform_fixture.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class RepliesTest : public PlatformTest {
 protected:
  // Ask doesn't say which request its body is for, so the login has to be over before one is
  // planted.
  RepliesTest() { LogIn(); }

  // Reply stands only in the return type and must be named by the caller, while Call is deduced.
  // The collector lives until One() has returned, so the callback can still reach it when the
  // reply arrives.
  template <class Reply, class Call>
  Reply Ask(const std::string& body, const Call& call) {
    Server->Add({.Times = 1, .Body = body});
    Replies<Reply> replies;
    call(replies.Callback());
    return replies.One();
  }
  MailboxData Mailbox(const std::string& body) {
    return Ask<MailboxData>(body, [&](auto callback) { Client->CheckMailbox(callback); });
  }

  const LogRecorder _log;
};

TEST_F(RepliesTest, MailsOfUnknownKindsAreLeftOut) {
  const MailboxData mailbox = Mailbox(R"({"errors":[],"mailItems":[
    {"id":1,"created_on":5,"sender":"Friend","data":{"mailType":0,"fromName":"F","friendPicUrl":"p","giftId":"g"}},
    {"id":2,"created_on":6,"sender":"Support","data":{"mailType":1,"message":"Sorry!","data":"HC","amount":50}},
    {"id":3,"created_on":7,"sender":"Unknown","data":{"mailType":3}},
    {"id":4,"created_on":8,"sender":"Coupon","data":{"mailType":6,"data":
      {"mailType":6,"Hollowmere":{"fromName":"C","giftID":"Item|biscuit"},"Other":7}}},
    {"id":5}]})");
  // Mails 1, 2 and 4 remain, in their order: 3 has a kind that isn't known and 5 has no data at
  // all. The checks below index into the list, so a wrong size must end the test here.
  ASSERT_EQ(mailbox.mailItems.size(), 3u);
  EXPECT_EQ(std::get<SocialMailBody>(mailbox.mailItems[0].data).giftId, "g");
  EXPECT_EQ(mailbox.mailItems[1].sender, "Support");
  EXPECT_EQ(std::get<SupportMailBody>(mailbox.mailItems[1].data).amount, 50);
  const auto& coupons = std::get<CouponMailBody>(mailbox.mailItems[2].data).coupons;
  // Each key of the inner object becomes a coupon, in the order of the text and with "mailType"
  // among them. That one has no gift, whereas the bare 7 under "Other" is taken as the gift's id.
  ASSERT_EQ(coupons.size(), 3u);
  EXPECT_EQ(coupons[0].second.giftId, "");
  EXPECT_EQ(coupons[1].first, "Hollowmere");
  EXPECT_EQ(coupons[1].second.giftId, "Item|biscuit");
  EXPECT_EQ(coupons[1].second.messageText, "");
  EXPECT_EQ(coupons[2].second.giftId, "7");

  EXPECT_FALSE(Mailbox("{}").HasErrors());
  EXPECT_THAT(Mailbox(R"({"errors":[4]})").errors, ElementsAre(4));
  // The request itself succeeded, so only the added code 5 tells that the body couldn't be read.
  const MailboxData unreadable = Mailbox("{");
  EXPECT_TRUE(unreadable.IsSuccessStatusCode);
  EXPECT_THAT(unreadable.errors, ElementsAre(5));
}

TEST_F(RepliesTest, NewsComeInThePlayersLanguageOrEnglish) {
  NewsData news = Ask<NewsData>(R"({"errors":[],"newsItems":[
    {"id":1,"titleText":"Plain","bodyText":"{\"fr\":{\"Title\":\"Bonjour\",\"Body\":\"b\",\"Button\":\"ok\"},\"en\":{\"Title\":\"Hello\"},\"xx\":5}",
     "isInternational":true,"rewardData":{"not":"a text"}},
    {"id":2,"titleText":"Broken","bodyText":"no JSON","isInternational":true},
    {"id":3,"titleText":"Everywhere","bodyText":"the same","rewardData":"r"}]})",
                                [&](auto callback) { Client->CheckNews(callback); });
  // Item 2 claims to be international, but its body isn't JSON, so it is dropped with a warning.
  // Item 3 makes no such claim and keeps its plain body.
  ASSERT_EQ(news.newsItems.size(), 2u);
  NewsItem& international = news.newsItems[0];
  EXPECT_EQ(international.ToString(), "NewsItem(id:1, Title:Plain)");
  // German is missing and falls back to English. French is asked for again afterwards because the
  // fallback must not have overwritten the texts it was chosen from.
  for (const auto& [language, title] :
       std::vector<std::pair<std::string, std::string>>{{"fr", "Bonjour"}, {"de", "Hello"}, {"fr", "Bonjour"}}) {
    international.CacheLocalisedText(language);
    EXPECT_EQ(international.LocalisedTitle, title);
  }
  // An object where a text belongs is read as empty and doesn't cost the whole item.
  EXPECT_EQ(international.rewardData, "");
  news.newsItems[1].CacheLocalisedText("fr");
  EXPECT_EQ(news.newsItems[1].LocalisedBody, "the same");
  EXPECT_TRUE(_log.Contains(LogLevel::Warning, "Got Exception while building localised newsItem (id:2)"));

  const GlobalNewsData global = Ask<GlobalNewsData>(
      R"({"news_items":[{"id":1,"title":null,"body":7,"date_text":"d","image_url":"i","link":"l"},{"id":2,"title":"no body"}]})",
      [&](auto callback) { Client->CheckGlobalNews(callback); });
  // Null becomes an empty title and the number 7 a text, but an item without any body is left out.
  ASSERT_EQ(global.globalNewsItems.size(), 1u);
  EXPECT_EQ(global.globalNewsItems[0].title, "");
  EXPECT_EQ(global.globalNewsItems[0].body, "7");
}

TEST_F(RepliesTest, CountersStandUnderTheirOwnKeys) {
  const auto check = [&](auto callback) { Client->PublicCounterCheck("c", callback); };
  const std::string counter = R"({"counter_key":"c","counter_value":12,"created_on":1700000000000,"id":3})";
  // The counter is found under the key that was asked for, beside "errors", and the empty "d"
  // doesn't disturb it.
  EXPECT_EQ(Ask<PublicCounterData>("{\"errors\":[],\"c\":" + counter + ",\"d\":{}}", check).Counter.counter_value, 12);
  EXPECT_EQ(Ask<PublicCounterData>("{\"errors\":[16]}", check).errors, std::vector<int32_t>{16});
  // An unreadable body gives code 0 here, not the 5 of the mailbox.
  EXPECT_EQ(Ask<PublicCounterData>("?", check).errors, std::vector<int32_t>{0});

  const auto all = Ask<PublicCountersListData>("{\"success\":true,\"counters\":{\"c\":" + counter + "}}",
                                               [&](auto callback) { Client->PublicCountersCheckAll(callback); });
  EXPECT_EQ(all.GetCounterValue("c"), 12);
  // A key that isn't in the list counts as 0 and is no failure.
  EXPECT_EQ(all.GetCounterValue("d"), 0);
}

TEST_F(RepliesTest, OnlyWholeRepliesReplaceWhatIsKept) {
  Replies<JsonData> settings;
  Client->GetSettings(settings.Callback());
  const std::string good = settings.One().jsonString;
  for (const std::string& bad : {"<html>", "{\"errors\":[3]}"}) {
    Server->Add({.Requests = "*/api/settings", .Times = 1, .Body = bad});
    Server->Add({.Requests = "*/api/loginNative", .Times = 1, .Body = bad});
    Server->Add({.Requests = "GET */api/user", .Times = 1, .Body = bad});
    // No callback is needed, since only what these replies leave behind in storage matters.
    Client->GetSettings(nullptr);
    Client->Login("device", {}, nullptr);
    Client->GetUser(nullptr);
    Settle();
  }
  // Without a connection a restarted client can answer only from what it has kept, so this shows
  // whether a bad body got in there.
  SetConnected(false);
  StartGame();
  Replies<JsonData> kept;
  Client->GetSettings(kept.Callback());
  EXPECT_EQ(kept.One().jsonString, good);
  EXPECT_NE(LogIn().userGame.id, 0u);
}

}  // namespace
