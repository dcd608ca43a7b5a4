/*
 * Plays through the profile window and the creation of a new profile, by touch, and checks names,
 * mottos, faces, shares and hints. The tests read the result in three places: the stored
 * PlayerProfileData, the labels on screen and the list of deeds the game reports. ShareSheet
 * replaces the share service in one test, so that the outcome of a share can be chosen. The order
 * of taps matters, because a window opens its generators by itself when the name or motto is
 * missing.
 */
#include "content/texts/i_localisation_manager.h"
#include "engine/outside/phone/i_share_service.h"
#include "tests/game/profile/profile_fixture.h"
#include "tutorial/view/interfaces/i_guidance_target.h"
#include "ui/buttons/button_view.h"
#include "utility/serializable/json_helper.h"

namespace {

using namespace testing;

struct ShareSheet : IShareService {
  std::vector<std::string> Texts;
  Result Answer = Result::NotShared;

  bool IsInstalled(const std::string&) const override { return false; }
  // Replies before it returns, with the outcome the test has set, and keeps the text for a later
  // check.
  void Share(const Request& request, Callback<Reply> done) override {
    Texts.push_back(request.Text);
    done({.What = Answer, .App = ""});
  }
};

TEST_F(ProfileTest, ANameAFaceAndAPostAreThereAfterARestart) {
  OpenWith(R"("UnlockedStories":[{"ID":"DOG001_SC01_SCS01"}])");
  ShareSheet sheet;
  // Bound by reference before the post is opened, so the share buttons reach this object and a
  // change of Answer counts from the next share on.
  Scenes::Current().GetContainer().BindInstance<IShareService>(sheet);
  // Both generators are accepted once too early, the name before its last part is rolled and the
  // motto before any roll. The deeds below hold a single update for each, so the early taps
  // complete nothing.
  for (const char* button : {"GenerateTitleButton", "GenerateFirstButton", "NameGenerator/AcceptButton",
                             "GenerateLastButton", "NameGenerator/AcceptButton", "MottoGenerator/AcceptButton",
                             "GenerateButton", "MottoGenerator/AcceptButton", "ProfilePic", "Randomise"})
    Tap(button);
  const std::string name =
      Info("NameGenerator/Title") + " " + Info("NameGenerator/FirstName") + " " + Info("NameGenerator/Surname");
  // The face is read before it is accepted, and compared after the restart with the one in the
  // profile window.
  const std::string motto = Info("MottoGenerator/Motto"), face = ShownFace(Part("AvatarUI", "AvatarDisplay"));
  for (const char* button : {"ContentPanel/AcceptButton", "DOG001_SC01_SCS01", "PostButton"}) Tap(button);
  // The first post takes the followers from 0 to 26.
  EXPECT_THAT(Play("tree RewardSmallCanvas"), HasSubstr("26 new followers"));

  Tap("ShareButton");
  Tap("MoreButton");
  // The sheet still answers NotShared here, so the viewer must show the failure.
  EXPECT_EQ(TextOf(Part("LargePostsUI", "ShareResult")), Get<ILocalisationManager>().GetString("SHARE_FAIL"));
  sheet.Answer = IShareService::Result::Shared;
  Tap("SmsButton");
  Tap("540,200");
  EXPECT_EQ(TextOf(Part("LargePostsUI", "ShareResult")), "Shared");
  EXPECT_THAT(sheet.Texts, ElementsAre(_, EndsWith(".example/play #Hollowmere #OldDogs #Mack")));
  Tap("ExitButton");
  EXPECT_EQ(Info("Followers"), "Followers: <color=#FFF4C5FF>26</color>");
  // SHARE_ANY is there once for two shares, as the failed one is no deed. The post is reported
  // twice, in general and with its ID.
  EXPECT_THAT(TakeDeeds(),
              ElementsAre("PROFILE_RANDOM_TITLE", "PROFILE_RANDOM_FIRST", "PROFILE_RANDOM_LAST", "UPDATE_PROFILE_NAME",
                          "PROFILE_RANDOM_MOTTO", "UPDATE_PROFILE_MOTTO", "UPDATE_PROFILE_IMAGE", "PROFILE_STORY_POST",
                          "PROFILE_STORY_POST(DOG001_SC01_SCS01)", "SHARE_ANY"));

  // From here on the values come from what was saved, not from the windows used above.
  Restart();
  Play("enter");
  Open();
  EXPECT_EQ(Info("Name"), name);
  EXPECT_EQ(Info("Motto"), motto);
  EXPECT_EQ(Info("Posts"), "Posts: <color=#FFF4C5FF>1</color>");
  EXPECT_EQ(ShownFace(Part("ProfileUI", "AvatarDisplay")), face);
}

TEST_F(ProfileTest, CancellingKeepsANameButLeavesNobodyWithoutOne) {
  OpenWith("");
  Tap("NameGenerator/CancelButton");  // the lists come too late for this one
  EXPECT_EQ(Profile().PlayerName, "");
  Tap("NewName");
  // Cancelling without a name still gives the player one, of three words: title, first name and
  // surname.
  Tap("NameGenerator/CancelButton");
  const std::string name = Profile().PlayerName;
  EXPECT_THAT(Split(name, " "), SizeIs(3));

  // Now a name exists, so a part that was rolled and then cancelled must leave it as it was.
  for (const char* button : {"NewName", "GenerateLastButton", "NameGenerator/CancelButton"}) Tap(button);
  EXPECT_EQ(Profile().PlayerName, name);
  EXPECT_EQ(Info("Name"), name);
}

TEST_F(ProfileTest, TheHandFindsWhatCanBeTouchedAndHelpOpensItsPage) {
  OpenWith(R"("PlayerMotto":"Sit.","UnlockedStories":[{"ID":"DOG001_SC01_SCS01"},{"ID":"DOG001_SC01_SCS02"}])");
  // Gives the name of the button that the target belongs to, or an empty string if the target is
  // missing or inactive.
  const auto pointedAt = [](const std::string& id) -> std::string {
    const auto target = Get<ITargetRegistry<IGuidanceTarget>>().GetGuidanceByID(id);
    return target && target->IsActiveInHierarchy() ? target->GetTransform().GetInParents<ButtonView>()->Owner().Name
                                                   : "";
  };
  // The motto is set, so its generator is closed and has no active target until NewMotto is
  // tapped. The name is missing, so the name targets are there without a tap.
  EXPECT_EQ(pointedAt("PROFILE_MOTO"), "");
  Tap("NewMotto");
  const std::pair<const char*, const char*> targets[] = {{"PROFILE_TITLE", "GenerateTitleButton"},
                                                         {"PROFILE_FIRST_NAME", "GenerateFirstButton"},
                                                         {"PROFILE_LAST_NAME", "GenerateLastButton"},
                                                         {"PROFILE_SAVE_NAME", "AcceptButton"},
                                                         {"PROFILE_MOTO", "GenerateButton"},
                                                         {"PROFILE_SAVE_MOTO", "AcceptButton"},
                                                         {"PROFILE_IMG", "ProfilePic"},
                                                         {"SOME_PROFILE_STORY", "DOG001_SC01_SCS01"}};
  for (const auto& [id, button] : targets) EXPECT_EQ(pointedAt(id), button) << id;

  Tap("Selection");
  // The choice in the filter builds the list of posts anew. The hand must still find the first
  // unlocked story, though the newer one stands above it.
  Play("tap " + Part("ProfileUI", "List").Find("Viewport/Content")->Children().at(1)->Path(), "seconds 0.7");
  EXPECT_EQ(pointedAt("SOME_PROFILE_STORY"), "DOG001_SC01_SCS01");

  Tap("GuidanceButton");
  EXPECT_THAT(Play("tree"), HasSubstr("Your profile"));
}

TEST_F(ProfileTest, ANewPlayerRollsANameThatStaysInItsLanguage) {
  Play("enter");
  ListenToDeeds();
  // The language is changed before the profile is made, so that the first name and motto are
  // already Japanese.
  Get<ILocalisationManager>().UpdateCurrentLanguage(SystemLanguage::Japanese);
  Play("seconds 0.5", "newprofile", "seconds 1");
  const std::string first = Profile().PlayerName, motto = Profile().PlayerMotto;
  Tap("Name/RandomiseButton");
  const std::string name = Profile().PlayerName;
  // Parts of a Japanese name are joined by a middle dot and not by a space. The button rolls only
  // the name, so the motto stays.
  EXPECT_THAT(name, AllOf(Ne(first), HasSubstr("・"), Not(HasSubstr(" "))));
  EXPECT_EQ(TextOf(Part("ProfileCreationUI", "NamePlate")), name);
  EXPECT_THAT(Profile().PlayerMotto, AllOf(Eq(motto), EndsWith("。")));

  Play("key Escape", "seconds 0.7", "tap DoneButton", "seconds 1");
  EXPECT_FALSE(IsOpen("ProfileCreationUI"));
  // One deed in all, although a name was given at the start and another was rolled before Done.
  EXPECT_THAT(TakeDeeds(), ElementsAre("UPDATE_PROFILE_NAME"));
  Get<ILocalisationManager>().UpdateCurrentLanguage(SystemLanguage::English);
  Play("hud PROFILE", "seconds 1");
  // The stored name is plain text, so it stays Japanese after the change to English.
  EXPECT_EQ(Info("Name"), name);
}

TEST_F(ProfileTest, EveryEntryOfTheNameListsHasItsTexts) {
  Play("enter");
  auto& texts = Get<ILocalisationManager>();
  std::vector<std::string> keys;
  // The lists arrive later through the callback, during the first half second played below. That
  // is why their number is checked inside the loop.
  for (const char* list : {"Titles", "FirstNames", "Surnames", "Mottos"})
    Get<AssetBundleManager>().GetAssetFromBundleAsync<std::string>("Database", list, [&](const auto& text) {
      std::ranges::copy(JsonHelper::FromJson<std::string>(*text).value(), std::back_inserter(keys));
    });
  for (const SystemLanguage language : {SystemLanguage::German, SystemLanguage::Japanese, SystemLanguage::English}) {
    texts.UpdateCurrentLanguage(language);
    Play("seconds 0.5");
    ASSERT_THAT(keys, SizeIs(Gt(100)));
    for (const std::string& key : keys) EXPECT_TRUE(texts.DoesKeyExist(key)) << key << " in " << texts.LanguageCode();
  }
}

}  // namespace
