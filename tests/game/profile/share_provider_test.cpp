/*
 * Checks how sharing a picture ends: turned down before it begins, stopped for want of permission,
 * or answered by Facebook's server. The fixture needs no running game, just a container, the local
 * Facebook service and the provider built on it. Share folds the returned flag and the callback's
 * words into one string, so a single comparison covers both. The last test feeds text messages to
 * the receiver of a plug-in's results and checks how they are taken apart.
 */
#include "profile/model/social/share_provider.h"

#include "engine/core/data/enums.h"
#include "engine/outside/packed_files.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "profile/model/social/share_callback_object.h"
#include "tests/platform/platform_fixture.h"

namespace {

using namespace testing;

class ShareProviderTest : public PlatformTest {
 protected:
  ShareProviderTest() {
    PackedFiles::SetFolder(CONTENT_FOLDER);
    Files::Write(File, "a picture");
  }
  void LogInToFacebook() {
    Facebook.LogIn({}, nullptr);
    Settle();
  }
  // What the call and its callback say.
  std::string Share(SharePlatform platform, const std::string& file) {
    // The callback writes into this local string, so Settle has to let it finish before the
    // return. Words are appended, so a second call of the callback would show. "no " with nothing
    // after it means that it was not called at all.
    std::string said;
    const bool isUnderWay = Provider.ShareLocalImage(
        platform, {file},
        [&](ShareResult result, const std::string& message) { said += NameOf(result) + ": " + message; });
    Settle();
    return (isUnderWay ? "yes " : "no ") + said;
  }

  // The order matters: each of the next two members is built from the one before it.
  Container Services;
  LocalFacebookService Facebook{Services};
  ShareProvider Provider{Facebook};
  const std::string File = Folder + "/picture.png";
};

TEST_F(ShareProviderTest, SaysWhyItCannotBegin) {
  EXPECT_EQ(Share(SharePlatform::Native, File), "no InvalidProvider: Native share platform not implemented");
  EXPECT_EQ(Share(SharePlatform::Twitter, File), "no LogInError: ShareProviderUser not logged in");
  Facebook.Starts = false;
  EXPECT_EQ(Share(SharePlatform::Facebook, File), "no LogInError: ShareProviderUser not logged in");
  Facebook.Starts = true;
  // A file that does not exist gives no callback, whereas a folder is reported as unreadable. Both
  // come before the question of being logged in, which nobody is here.
  EXPECT_EQ(Share(SharePlatform::Facebook, File + "x"), "no ");
  EXPECT_EQ(Share(SharePlatform::Facebook, Folder), "no SourceFileError: Unable to open image file");
  EXPECT_EQ(Share(SharePlatform::Facebook, File), "no LogInError: Not logged in to Facebook");
}

TEST_F(ShareProviderTest, PostsOnlyWithThePermissionAndReportsEachAnswer) {
  LogInToFacebook();
  Facebook.Player = LocalSignIn::Choice::Cancel;
  EXPECT_THAT(Share(SharePlatform::Facebook, File), EndsWith("publish permission (Logged in)/Cancelled flag"));
  Facebook.Player = LocalSignIn::Choice::GoOn;
  Facebook.GrantsPublishing = false;
  EXPECT_THAT(Share(SharePlatform::Facebook, File), EndsWith("publish permission (Logged in)/(not cancelled)"));
  EXPECT_THAT(Facebook.Posted, IsEmpty());

  Facebook.GrantsPublishing = true;
  // The first text outweighs the flag: "down" with true is a server error, not a cancelling. The
  // flag alone means cancelled, an empty answer is an error, and any of these still began with
  // "yes".
  const std::pair<IFacebookService::FeedResult, std::string> answers[] = {
      {{"down", true, "{}"}, "yes ServerResponseError: Null response from server"},
      {{"", true, ""}, "yes Cancelled: Unable to post file to Facebook"},
      {{}, "yes ServerResponseError: Empty response from server"},
      {{"", false, "{}"}, "yes Success: Success"}};
  for (const auto& [answer, said] : answers) {
    Facebook.FeedAnswer = answer;
    EXPECT_EQ(Share(SharePlatform::Facebook, File), said);
  }
}

TEST_F(ShareProviderTest, TheSelfTestPostsThePictureThatComesWithTheProgram) {
  LogInToFacebook();
  Provider.TestImageShare(SharePlatform::Facebook);
  Settle();
  ASSERT_THAT(Facebook.Posted, SizeIs(1));
  EXPECT_EQ(Facebook.Posted[0].Picture, "file://" + Files::DataFolder() + "/testimage.png");
  EXPECT_THAT(*Files::Read(Files::DataFolder() + "/testimage.png"), StartsWith("\x89PNG"));
  // A name that is not among the packed files is reported by false.
  EXPECT_FALSE(ShareProvider::CopyTestFile("nothing.png", File));
}

TEST(ShareCallbackObjectTest, ReadsWhatAPlugInSendsAndKeepsNothingOfTheMessageBefore) {
  ShareCallbackObject<int> receiver;
  receiver.SetOriginalObject(7);
  std::string heard;
  receiver.OnResultReceived.Add(receiver, [&](const int& object, const ShareMessage& message) {
    heard = Format("{0}|{1}|{2}|{3}|{4}",
                   {object, message.ActionName, NameOf(message.Result), message.Reason, message.Data});
  });
  // One receiver reads all cases in turn, so "fine" and "42" would show up in the second if they
  // were kept. Case does not matter in "CANCELLED" or "REASON", and an unknown result becomes
  // ServerPostError. The dash in "no-go" makes one part too many, and then not even the action is
  // taken.
  const std::pair<const char*, const char*> cases[] = {
      {"post-Success-REASON:fine-data:42", "7|post|Success|fine|42"},
      {"post-CANCELLED", "7|post|Cancelled||"},
      {"post-odd-Reason:a:b-Reason:c", "7|post|ServerPostError|Invalid format|Invalid format"},
      {"post", "7|post|ServerPostError||"},
      {"post-success-Reason:no-go-Data:1", "7||ServerPostError||"},
      {"", "7||ServerPostError||"}};
  for (const auto& [message, expected] : cases) {
    receiver.OnResultCallback(message);
    EXPECT_EQ(heard, expected);
  }
}

}  // namespace
