/*
 * Drives the avatar editor by taps and reads the result from the face in its preview, the part
 * counter and the outlined colour swatch. A test opens a profile with or without a saved avatar,
 * changes parts and colours, and then accepts or closes. Only accepting may reach the profile, so
 * the tests compare the face in the editor with the one the profile shows afterwards.
 */
#include "tests/game/profile/profile_fixture.h"

namespace {

using namespace testing;

class AvatarEditorTest : public ProfileTest {
 protected:
  // Head and hair are saved with colours, the nose without one and with a part the editor is never
  // asked to change.
  void OpenWithAnAvatar() {
    OpenWith(R"("Avatar":{"_dict":[{"K":"Head","V":"Head_Patches"},{"K":"Hair","V":"Hair_Wreath"},)"
             R"({"K":"Nose","V":"Nose_Gone"}]},)"
             R"("AvatarColors":{"_dict":[{"K":"Head","V":"Skin_Cocoa"},{"K":"Hair","V":"Hair_Teal"}]})");
    Tap("ProfilePic");
  }
  void Choose(const std::string& name) { Tap("Content/" + name); }

  static std::string Preview() { return ShownFace(Part("AvatarUI", "AvatarDisplay")); }
  static std::string Counter() { return TextOf(Part("AvatarUI", "PartNumber")); }
  static const std::vector<Object*>& Swatches() {
    return Part("AvatarUI", "ColorPicker").FindDeep("Content")->Children();
  }
  // The names are joined without a separator, so a single name as the result also proves that just
  // one swatch is outlined. An empty text means none is.
  static std::string Outlined() {
    std::string names;
    for (const Object* swatch : Swatches())
      if (swatch->Find("Outline")->IsActive()) names += swatch->Name;
    return names;
  }
};

TEST_F(AvatarEditorTest, AFirstAvatarCanOnlyBeAccepted) {
  OpenWith("");
  Tap("ProfilePic");
  EXPECT_FALSE(Part("AvatarUI", "CloseButton").IsActive());
  // Neither Escape nor a tap beside the window may close it as long as there is no avatar.
  Play("key Escape", "seconds 1", "tap 20,1800", "seconds 1");
  Tap("ContentPanel/GuidanceButton");
  EXPECT_THAT(Play("tree"), HasSubstr("Choose a part"));
  Play("key Escape", "seconds 1");
  ASSERT_TRUE(IsOpen("AvatarUI"));

  const std::string face = Preview();
  Tap("ContentPanel/AcceptButton");
  EXPECT_FALSE(IsOpen("AvatarUI"));
  EXPECT_EQ(Profile().Avatar.Count(), 8);
  EXPECT_EQ(Profile().AvatarColors.Count(), 8);
  EXPECT_EQ(ShownFace(Part("ProfileUI", "AvatarDisplay")), face);
}

TEST_F(AvatarEditorTest, AColourIsKeptAsLongAsThePartCanHaveIt) {
  OpenWithAnAvatar();
  EXPECT_EQ(Counter(), "9/9");
  // From the last head, 9/9, Next goes round to 1/9 and takes the colour along.
  Tap("Next");
  EXPECT_EQ(Counter() + " " + Outlined(), "1/9 Skin_Cocoa");
  Choose("Skin_Sand");
  Tap("Previous");
  EXPECT_EQ(Counter() + " " + Outlined(), "9/9 Skin_Sand");
  EXPECT_THAT(Preview(), HasSubstr("Head_Patches:Skin_Sand"));

  Choose("Hair");
  EXPECT_EQ(Counter() + " " + Outlined(), "13/19 Hair_Teal");
  // The bald head has no colours to offer, and the saved teal doesn't outlast it: the next hair
  // has some hair colour, but no swatch is outlined.
  Tap("Next");
  EXPECT_THAT(Preview(), EndsWith("Hair_Bald"));
  EXPECT_THAT(Swatches(), IsEmpty());
  Tap("Next");
  EXPECT_THAT(Preview(), HasSubstr("Hair_Perm:Hair_"));
  EXPECT_EQ(Outlined(), "");

  Tap("ContentPanel/AcceptButton");
  EXPECT_EQ(Profile().Avatar.GetValue("Hair"), "Hair_Perm");
  // Accepting keeps the saved nose, as nobody touched it.
  EXPECT_EQ(Profile().Avatar.GetValue("Nose"), "Nose_Gone");
}

TEST_F(AvatarEditorTest, TheDiceLeadBackToTheHeadAndClosingDropsWhatTheyRolled) {
  OpenWithAnAvatar();
  const std::string saved = Preview();
  Choose("Body");
  Tap("Randomise");
  EXPECT_NE(Preview(), saved);
  // The counter reads like "4/9"; stoi stops at the slash, and 4 - 1 is the row's index. This
  // needs the heads to be the first rows of the table.
  const AvatarPart& head = *Get<DatabaseManager>().AvatarParts.GetAllItemsSynchronous().at(std::stoi(Counter()) - 1);
  EXPECT_THAT(Counter(), EndsWith("/9"));
  EXPECT_THAT(Preview(), HasSubstr(head.ID + ":Skin_Cocoa"));

  Play("key Escape", "seconds 1");
  EXPECT_FALSE(IsOpen("AvatarUI"));
  EXPECT_EQ(ShownFace(Part("ProfileUI", "AvatarDisplay")), saved);  // and no second face on top
  EXPECT_THAT(TakeDeeds(), IsEmpty());
}

TEST_F(AvatarEditorTest, TypesAndCategoriesWithoutRowsAreLeftOut) {
  OpenWith("");
  // Leaves the table with one head, whose colour category has no colours, before the editor opens.
  // Noses then count 0/0, and Next must cope with the empty list.
  Get<DatabaseManager>().AvatarParts.ReadText(
      R"({"DataValid": true, "_items": [{"ID": "Head_Oval", "Type": "Head", "ColorCategory": "Tartan"}]})");
  Tap("ProfilePic");
  Choose("Nose");
  Tap("Next");
  EXPECT_EQ(Counter(), "0/0");
  Tap("ContentPanel/AcceptButton");
  EXPECT_EQ(ShownFace(Part("ProfileUI", "AvatarDisplay")), "Head_Oval");
}

}  // namespace
