/*
 * Checks the player's posts: the follower formula, the list in the profile, and the viewer that
 * opens from it. PostsTest loads a profile with a fixed set of stories, then works through
 * ProfileUI and LargePostsUI by touch and reads names and label texts back. The list shows the
 * newest post first and can be filtered, while the viewer steps through all posts from the oldest
 * to the newest. Several checks depend on the order of the stories in OpenWithPosts.
 */
#include "profile/model/posts.h"

#include "content/texts/i_localisation_manager.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/drop_down.h"
#include "profile/view/posts/dog_select_view.h"
#include "profile/view/posts/large_posts_view.h"
#include "tests/game/profile/profile_fixture.h"

namespace {

using namespace testing;

TEST(FollowersTest, GrowWithTheSquareOfThePosts) {
  // The values fit 26.8 times the square of the posts, cut to a whole number: 3 posts give 241.2
  // and so 241.
  for (const auto& [posts, followers] : {std::pair(0, 0), {1, 26}, {2, 107}, {3, 241}, {5, 670}, {10, 2680}})
    EXPECT_EQ(Posts::Followers(posts), followers);
}

class PostsTest : public ProfileTest {
 protected:
  // The first story comes twice, and only its first entry is posted. DOG0010 begins with the whole
  // ID of DOG001, so a filter that compares beginnings would let it through.
  void OpenWithPosts() {
    OpenWith(R"("PlayerName":"Ada","PlayerMotto":"Sit.","UnlockedStories":[)"
             R"({"ID":"DOG001_SC01_SCS01","IsPosted":true,"CreationTime":{"_iDT":133604281800000000}},)"
             R"({"ID":"DOG0010_SC01_SCS01"},{"ID":"DOG001_SC01_SCS02"},{"ID":"DOG001_SC01_SCS01"},)"
             R"({"ID":"trophy","Bundle":"icons","IsPosted":true}])");
  }

  // Gives the names from top to bottom, and marks a post whose image isn't shown as unwritten.
  static std::vector<std::string> Listed() {
    std::vector<std::string> posts;
    for (const Object* post : Part("ProfileUI", "PostList").FindDeep("ContentPanel")->Children())
      posts.push_back(post->Name + (post->Find("Image")->Get<Image>()->IsShown() ? "" : " unwritten"));
    return posts;
  }
  static Object& Viewer(const std::string& name) { return Part("LargePostsUI", name); }
  static std::string PostText() { return TextOf(Viewer("TextContent")); }
  static int32_t Typed() {
    // The label's count includes the five letters of "Ada: " before the text, so they are taken
    // off.
    return Viewer("TextContent").Get<Label>()->VisibleLetters - static_cast<int32_t>(std::string_view("Ada: ").size());
  }
  static std::string Written(const std::string& id) {
    return "<b>Ada:</b> " + Get<ILocalisationManager>().GetString(id);
  }
};

TEST_F(PostsTest, TheListHasTheNewestFirstOnceEachAndFiltersByDog) {
  OpenWithPosts();
  // The stored order turned round, with the double story at its first, oldest place and still
  // posted.
  EXPECT_THAT(Listed(), ElementsAre("trophy", "DOG001_SC01_SCS02 unwritten", "DOG0010_SC01_SCS01 unwritten",
                                    "DOG001_SC01_SCS01"));
  DropDown& filter = *Part("ProfileUI", "Selection").Get<DropDown>();
  EXPECT_THAT(filter.Options(), ElementsAre("All #", "Mack #"));
  filter.SetValue(1);
  Play("frames 5");
  EXPECT_THAT(Listed(), ElementsAre("DOG001_SC01_SCS02 unwritten", "DOG001_SC01_SCS01"));

  Tap("DOG001_SC01_SCS01");
  EXPECT_EQ(PostText(), Written("DOG001_SC01_SCS01"));
  // Time zones differ by quarters of an hour at the finest, so a minute ending in 3 can only
  // become one ending in 3 or 8. The day may move on by one.
  EXPECT_THAT(TextOf(Viewer("DateText")), MatchesRegex("<b>05/1[78]/2024 ..:.[38]</b>"));  // local time
  EXPECT_FALSE(Viewer("Previous").IsActive());
  // The filter is still on Mack, but the viewer goes through the unfiltered posts.
  Tap("Next");  // another dog's
  EXPECT_THAT(PostText(), Not(HasSubstr("Ada")));
  EXPECT_FALSE(Viewer("ShareButton").IsActive());
  Tap("Next");
  Tap("Next");
  EXPECT_FALSE(Viewer("Next").IsActive());
  EXPECT_EQ(PostText(), "<b>Ada:</b> ");  // it has no text
}

TEST_F(PostsTest, TypingGoesByLettersAndStopsWithItsPost) {
  OpenWithPosts();
  Tap("DOG001_SC01_SCS02");
  // Played directly, because Tap would add its own 0.7 seconds and the count of letters below is
  // for one second of typing.
  Play("tap PostButton", "seconds 1");
  EXPECT_EQ(PostText(), Written("DOG001_SC01_SCS02"));
  EXPECT_NEAR(Typed(), 21, 1);
  // The third post after two that were posted already: 241 - 107 = 134.
  EXPECT_THAT(Play("tree RewardSmallCanvas"), HasSubstr("134 new followers"));

  Tap("Previous");
  EXPECT_EQ(PostText(), Get<ILocalisationManager>().GetString("POST_UNWRITTEN"));
  Tap("Next");
  EXPECT_EQ(PostText(), Written("DOG001_SC01_SCS02"));
  // The label holds the whole text from the start and typing only raises the number of visible
  // letters, so a high number means that nothing is hidden.
  EXPECT_GT(Typed(), 1000) << "a typed post that is opened again is there at once";
  EXPECT_FALSE(Viewer("PostButton").IsActive());
  Tap("Previous");
  Play("key Escape", "seconds 1");
  EXPECT_FALSE(IsOpen("LargePostsUI"));
  EXPECT_THAT(Listed(), Contains("DOG001_SC01_SCS02"));

  Tap("DOG0010_SC01_SCS01");
  const float height = Viewer("PostBackground").GetRect()->Size().y;
  Get<ILocalisationManager>().UpdateCurrentLanguage(SystemLanguage::Japanese);
  Play("seconds 0.5");
  Scenes::FindObject("LargePostsUI")
      ->Get<LargePostsView>()
      ->ShowPost({.ID = "PROFILE_NO_POSTS", .Bundle = "", .CreationTime = {}});
  Profile().PlayerName = "エイダ・ビスケット・アップルビー・メリーウェザー";
  // No time is added after the tap, so the background must already have grown for the whole text
  // while hardly a letter is visible.
  Play("tap PostButton");
  EXPECT_THAT(PostText(), EndsWith("並びます。"));
  EXPECT_GT(Viewer("PostBackground").GetRect()->Size().y, height);
}

TEST_F(PostsTest, ALatePictureIsNeitherShownNorShared) {
  OpenWithPosts();
  Tap("DOG001_SC01_SCS01");
  const Image& image = *Viewer("Mask").Find("Image")->Get<Image>();
  const SpriteRef picture = image.Picture;
  LargePostsView& view = *Scenes::FindObject("LargePostsUI")->Get<LargePostsView>();
  // Both calls fall in one frame, so the picture asked for first arrives when the viewer is back
  // at the first post. It must not replace that post's picture, on screen or in the share view.
  view.OnNextRequested(true);  // its picture has yet to be read
  view.OnNextRequested(false);
  EXPECT_FALSE(Viewer("ShareButton").IsActive());
  Play("frames 10");
  EXPECT_EQ(image.Picture, picture);
  EXPECT_EQ(view.Owner().GetInChildren<NativeShareView>()->ShareImage(), picture);
  EXPECT_TRUE(Viewer("ShareButton").IsActive());
}

TEST_F(PostsTest, ClosingTheProfileTakesTheViewerAlongAndFreesTheCamera) {
  OpenWithPosts();
  Tap("DOG001_SC01_SCS01");
  TapWhereTheHudCloses();
  EXPECT_FALSE(IsOpen("ProfileUI") || IsOpen("LargePostsUI"));
  const std::string before = OnScreen({});
  Play("drag 300,600 700,600", "seconds 0.5");
  // The drag must move the view again, so the closed windows no longer hold the camera.
  EXPECT_NE(OnScreen({}), before);
}

TEST_F(PostsTest, ADogsButtonShowsAndReportsItsDog) {
  OpenWithPosts();
  Object& window = *Scenes::FindObject("ProfileUI");
  DogSelectView& button = window.GetContainer().Get<DogSelectView::Factory>().Create(window, &Dog("DOG001"));
  button.Owner().Name = "DogButton";
  std::string chosen;
  button.OnDogSelectRequested.Add(*this, [&](Handle<DogModel> dog) { chosen = dog->ID; });
  button.SetActiveButton(&Dog("DOG001"));
  Play("frames 10");
  Tap("DogButton/Image");
  const auto shown = [&](const char* part) { return button.Owner().Find(part)->Get<Image>()->IsShown(); };
  EXPECT_EQ(chosen, "DOG001");
  EXPECT_TRUE(button.Owner().Get<Image>()->IsShown() && shown("Image") && !shown("EmptySlot"));

  // Without a dog the button falls back to its empty slot, and marking it active must not light it
  // up.
  button.SetElements(nullptr);
  button.SetActiveButton(&Dog("DOG001"));
  Play("frames 1");
  EXPECT_TRUE(!button.Owner().Get<Image>()->IsShown() && !shown("Image") && shown("EmptySlot"));
}

}  // namespace
