/*
 * Asks ShelfSite for pages by path and checks the text and status that come back. Page builds a
 * new site over the content folder for each request, so no request depends on an earlier one. The
 * folder is relative: the tests must run where backend/content/site can be found.
 */
#include "backend/shelf_site.h"

#include <gmock/gmock.h>

namespace {

using namespace testing;

ServerReply Page(const std::string& path, const ServerQuery& query = {}, const std::vector<Authored::Post>& news = {}) {
  return ShelfSite("backend/content/site").Read("http://site.example", path, query, news);
}

TEST(ShelfSite, HasItsPagesInThreeLanguagesAndNoOthers) {
  for (const std::string page : {"", "/home", "/news", "/subscribe", "/about", "/games/SlowPost", "/corners/Dogs"}) {
    EXPECT_THAT(Page(page).Body, AllOf(HasSubstr("About us"), Not(HasSubstr("{{")))) << page;
    EXPECT_THAT(Page("/de" + page).Body, AllOf(HasSubstr("Über uns"), HasSubstr("/shelf/de/home"))) << page;
    EXPECT_THAT(Page("/ja" + page).Body, HasSubstr("私たちについて")) << page;
    EXPECT_EQ(Page("/fr" + page).Body, Page(page).Body);
  }
  for (const char* page : {"/frame", "/words.json", "/games/Nothing", "/../news", "/title/en", "/pieces/game"})
    EXPECT_EQ(Page(page).Status, 404) << page;
}

TEST(ShelfSite, LetsNoQueryAndNoPostWriteItsPages) {
  EXPECT_THAT(Page("/home", {{"unclaimed", "<i>x,Slow Post"}}).Body,
              AllOf(HasSubstr("[gameVisited]Slow Post"), Not(HasSubstr("Goose")), Not(HasSubstr("<i>"))));
  Authored::Post post;
  // The braces must come out as they went in: text from a post is escaped, but not searched for
  // placeholders.
  post.Texts = {{"en", "<i>", "{{title}} & co", ""}};
  post.Link = "/a\" data-message-2=\"[gameVisited]Slow Post";
  EXPECT_THAT(Page("/de/news", {}, {post}).Body,
              AllOf(HasSubstr("&lt;i&gt;"), HasSubstr("{{title}} &amp; co"), Not(HasSubstr("\"[gameVisited]"))));
}

}  // namespace
