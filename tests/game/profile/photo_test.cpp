/*
 * Checks photo taking, from the arithmetic of picture sizes up to the files in the phone's gallery
 * and outbox. The size test calls PhotoPlan alone; the others load a saved game, open the photo
 * mode by touch and read the outcome back as pixels, files or text of the object tree. The
 * fixture's helpers look inside SnapshotModeUI, so that window has to be open when they are
 * called. Tests set ShareWithLogo directly where they need a known start, and answer the phone's
 * permission questions through PhoneScreen.
 */
#include "app/state/game_local_data.h"
#include "engine/draw/late_page.h"
#include "engine/outside/device.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_gallery_service.h"
#include "engine/outside/phone/local/local_share_service.h"
#include "engine/outside/phone/local/phone_screen.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/layout/rect_transform.h"
#include "profile/controller/photo/snapshot_controller.h"
#include "profile/view/share/native_share_view.h"
#include "tests/game/memory_in_use.h"
#include "tests/game/profile/profile_fixture.h"
#include "tutorial/view/overlay/guidance_view.h"

namespace {

using namespace testing;

TEST(PhotoPlanTest, SizesAreTruncatedAndCappedInSinglePrecision) {
  const PhotoPlan framed = PhotoPlan::OfFrame({100, 700}, {800.4f, 600.7f});
  // A frame gets two pixels per world unit, cut and not rounded: 2 * 800.4 = 1600.8 gives 1600,
  // and 2 * 600.7 = 1201.4 gives 1201. The orthographic size is half the height, 300.35, and the
  // camera stands that far below the frame's top edge: 700 - 300.35 = 399.65.
  EXPECT_EQ(framed.Pixels(), (Vector2Int{1600, 1201}));
  EXPECT_FLOAT_EQ(framed.OrthographicSize, 300.35f);
  EXPECT_FLOAT_EQ(framed.CameraPosition.y, 399.65f);
  // Doubled, this frame would be 4200 by 2000. The longer side is held to 4094 and the other
  // shrinks with it: 2000 * 4094 / 4200 = 1949.5, cut to 1949.
  EXPECT_EQ(PhotoPlan::OfFrame({}, {2100, 1000}).Pixels(), (Vector2Int{4094, 1949}));
  // A zone gets one pixel per unit until a side passes 4094. For the first one 3000 * 4094 / 5000
  // = 2456.4 gives 2456, yet its width comes to 4093, because the single-precision result lands
  // just under 4094 before it is cut. Doing the sum in double or in another order can move such a
  // size by a pixel.
  const std::pair<Vector2, Vector2Int> zones[] = {{{5000, 3000}, {4093, 2456}},
                                                  {{6000, 4000}, {4094, 2729}},
                                                  {{4095, 4095}, {4094, 4094}},
                                                  {{4094, 17}, {4094, 17}}};
  for (const auto& [size, pixels] : zones)
    EXPECT_EQ(PhotoPlan::OfZone({0, 0, size.x, size.y}).Pixels(), pixels) << size.x;
}

class PhotoTest : public ProfileTest {
 protected:
  void OpenPhotoMode() {
    LoadGame("furnished");
    Play("hud", "seconds 1");
    Tap("SnapshotButton");
  }
  static Object& Mode(const std::string& name) { return Part("SnapshotModeUI", name); }
  static RectTransform& Frame() { return *Mode("Frame").GetRect(); }
  // Reads the picture that ResultImage holds at this moment, so a later call sees what the logo
  // switch has changed.
  static Picture Result() { return Mode("ResultImage").Get<Image>()->Picture->Read(); }
  // The way is relative to where the part is now. The 0.6 seconds let the drag come to its end
  // before a test measures anything.
  void Drag(const std::string& what, Vector2 by) {
    const Vector2 from = Script::PlaceOf(Mode(what));
    Play(Format("drag {0},{1} {2},{3}", {from.x, from.y, from.x + by.x, from.y + by.y}), "seconds 0.6");
  }
  std::vector<std::string> FilesIn(const std::string& folder) const {
    std::vector<std::string> paths;
    // The iterator below throws on a missing folder, so a folder that isn't there yet counts as
    // one without files.
    if (!Files::Exists(Folder + folder)) return paths;
    for (const auto& file : std::filesystem::directory_iterator(Folder + folder))
      if (file.path().extension() == ".png") paths.push_back(file.path());
    // A directory is listed in no fixed order. Sorting by path lets the tests rely on the first
    // and the last entry.
    std::ranges::sort(paths);
    return paths;
  }
  std::vector<std::string> Album() const { return FilesIn("/gallery/HollowmereDogGame"); }
  static Vector2Int SizeOf(const std::string& path) {
    const Picture picture = Picture::Decode(*Files::Read(path));
    return {picture.Width, picture.Height};
  }
  // The share of a grid of points at which two pictures of one thing differ; the first may show more around it.
  static float Difference(const Picture& around, const Rect& part, const Picture& photo) {
    // Twenty steps of 0.05f add up to slightly more than 1, so each axis has 19 points, from 0.05
    // to 0.95. That is the 19 * 19 in the result.
    int32_t different = 0;
    for (float y = 0.05f; y < 1; y += 0.05f)
      for (float x = 0.05f; x < 1; x += 0.05f) {
        const Color a = around.At(ToInt(part.x + x * part.width), ToInt(part.y + y * part.height));
        const Color b = photo.At(ToInt(x * photo.Width), ToInt(y * photo.Height));
        // The comparison adds 0 or 1, so a point counts once however far its colours are apart.
        // Slight shifts pass: 0.04 in each of the three channels makes 0.12, which is under the
        // limit.
        different += std::abs(a.r - b.r) + std::abs(a.g - b.g) + std::abs(a.b - b.b) > 0.15f;
      }
    return static_cast<float>(different) / (19 * 19);
  }
};

TEST_F(PhotoTest, PhotosReachTheGalleryAndACardTheOutbox) {
  OpenPhotoMode();
  Tap("FrameSnapshotButton");
  const Picture framed = Result();
  Tap("ShareButton");
  EXPECT_FALSE(Mode("TwitterButton").IsActive());
  Tap("SaveButton");
  Get<PhoneScreen>().Answer(true);
  Play("seconds 1");
  EXPECT_THAT(Album(), IsEmpty()) << "the tap that asks saves nothing";

  // This button raises a question too, but here the answer alone is enough to produce the file.
  Tap("MoreButton");
  Get<PhoneScreen>().Answer(true);
  Play("seconds 1");
  ASSERT_THAT(FilesIn("/outbox"), SizeIs(1));
  // What is shared here is a card as large as the display, while the album gets the photo in its
  // own size, as checked at the end.
  EXPECT_EQ(SizeOf(FilesIn("/outbox")[0]), Display::Size());
  EXPECT_THAT(*Files::Read(Folder + "/outbox/share-1.txt"),
              AllOf(HasSubstr("An ordinary day"), EndsWith(".example/play #Hollowmere #OldDogs")));

  // The bare point comes first to leave the share panel, so that the switch can be reached.
  for (const char* button : {"540,200", "WithLogo/Switch", "ShareButton", "SaveButton"}) Tap(button);
  EXPECT_THAT(Play("tree SnapshotModeUI"), HasSubstr("Saved."));
  Play("key Escape", "seconds 1");
  for (const char* button : {"SanctuarySnapshotButton", "WithLogo/Switch", "ShareButton", "SaveButton"}) Tap(button);
  ASSERT_THAT(Album(), ElementsAre(ContainsRegex("/HMIMG[0-9]{18}\\.png$"), _));
  EXPECT_EQ(SizeOf(Album()[0]), (Vector2Int{framed.Width, framed.Height}));
  EXPECT_EQ(SizeOf(Album()[1]), (Vector2Int{4094, 1023})) << "the whole zone never comes on a card";
}

TEST_F(PhotoTest, APhotoShowsWhatWasInTheFrameAndTheLogoOnlyWhenWanted) {
  Play("clock 2026-05-12T23:00");
  OpenPhotoMode();
  for (const char* look : {"look 1700,700 768", "look 2500,600 500"}) {
    SCOPED_TRACE(look);
    Play(look, "frames 5");
    Drag("Handle", {-90, -60});
    Drag("Frame", {30, 70});
    Get<GameLocalData>().ShareWithLogo = false;
    // The screen has to be captured before the shutter, while the room is still in view, as it is
    // the model for the photo.
    const Picture screen = Display::Capture();
    const Rect world = Frame().WorldBounds();
    const CameraView camera = Camera::Main()->View();
    const Vector2 corner = camera.WorldToScreen({world.x, world.MaxY()});
    // Screen places count upwards from the bottom and picture rows downwards from the top, hence
    // the subtraction: on a screen 1920 high, a corner at 1500 is row 420.
    const Rect frame{corner.x, static_cast<float>(screen.Height) - corner.y, world.width * camera.PixelsPerUnit(),
                     world.height * camera.PixelsPerUnit()};
    Object& notice = Object::Create("Notice", *Scenes::FindObject("SnapshotModeUI"));
    notice.Add<RectTransform>().Stretch();
    notice.Add<Image>();  // whatever lies over the window
    // Pressed through its method and not by a touch, with the notice still lying over the window.
    // The notice must not get into the photo.
    Mode("FrameSnapshotButton").Get<ButtonView>()->TriggerPointerClick();
    notice.Destroy();
    const Picture plain = Result();
    EXPECT_NEAR(plain.Width, 2 * world.width, 1);
    // Photo and screen are drawn at different scales, so edges can't match exactly. Up to 21 of
    // the 361 points may differ.
    EXPECT_LT(Difference(screen, frame, plain), 0.06f);

    Play("seconds 1", "key Escape", "seconds 1");
    Get<GameLocalData>().ShareWithLogo = true;
    Tap("FrameSnapshotButton");
    const auto logoOf = [](const Picture& photo) {
      return photo.Part(photo.Width - 200, photo.Height - 120, 200, 120);
    };
    // Looks only at the lower right corner of both photos, where at least 55 of the 361 points
    // have to differ once the logo is on.
    EXPECT_GT(Difference(logoOf(plain), {0, 0, 200, 120}, logoOf(Result())), 0.15f);
    Play("key Escape", "seconds 1");
  }
}

TEST_F(PhotoTest, ThePlayersSwitchTakesTheLogoOutOfAPhotoAndPutsItBack) {
  OpenPhotoMode();
  Play("phone gallery allow");
  bool& withLogo = Get<GameLocalData>().ShareWithLogo;
  for (const char* shutter : {"FrameSnapshotButton", "SanctuarySnapshotButton"}) {
    SCOPED_TRACE(shutter);
    const auto photograph = [&](bool hasLogo) {  // twice in one frame: nobody has moved
      withLogo = hasLogo;
      Mode(shutter).Get<ButtonView>()->OnButtonTap(*Mode(shutter).Get<ButtonView>());
      return Result().Pixels;
    };
    // The declarators run from left to right, so afterwards the signed photo is the one on show
    // and the setting is true. The tap on the switch below depends on this to lead to the plain
    // one.
    const auto plain = photograph(false), signedOne = photograph(true);
    EXPECT_FALSE(plain == signedOne);
    Play("seconds 1");
    Tap("WithLogo/Switch");
    EXPECT_TRUE(Result().Pixels == plain);
    for (const char* button : {"ShareButton", "SaveButton", "MoreButton"}) Tap(button);
    // The gallery was allowed at the start, so the question answered here is the one from
    // MoreButton.
    Get<PhoneScreen>().Answer(true);
    Play("seconds 1");
    // With the logo off, both the album and the outbox must hold exactly the photo's own pixels.
    EXPECT_TRUE(Picture::Decode(*Files::Read(Album().back())).Pixels == plain);
    EXPECT_TRUE(Picture::Decode(*Files::Read(FilesIn("/outbox").back())).Pixels == plain);
    for (const char* button : {"540,200", "WithLogo/Switch"}) Tap(button);
    EXPECT_TRUE(Result().Pixels == signedOne);
    Play("key Escape", "seconds 1");
  }
}

TEST_F(PhotoTest, TheWholeZoneHasNoGapWhereverTheCameraStands) {
  OpenPhotoMode();
  // Magenta shows wherever the camera draws nothing over its background. Opaque magenta is
  // 0xFFFF00FF whether red or blue comes first in the pixel, so the count below finds each gap.
  Camera::Main()->Background = {1, 0, 1, 1};
  for (const char* look : {"look 0,700 500", "look 9000,700 768"}) {
    Play(look, "frames 2");
    Tap("SanctuarySnapshotButton");
    EXPECT_EQ(std::ranges::count(Result().Pixels, 0xFFFF00FF), 0) << look;
    Play("key Escape", "seconds 1");
  }
}

TEST_F(PhotoTest, TheRoomsSignsAreInNoPhoto) {
  OpenPhotoMode();
  Object& sign = *Scenes::FindObject("Attention");
  const auto photograph = [&sign](bool hasSign) {
    sign.SetActive(hasSign);
    // The sign goes to the middle of the frame, so its absence from the photo can't be a matter of
    // place.
    sign.SetPosition(Frame().WorldBounds().Center());
    Mode("FrameSnapshotButton").Get<ButtonView>()->OnButtonTap(*Mode("FrameSnapshotButton").Get<ButtonView>());
    return Result().Pixels;
  };
  Get<GameLocalData>().ShareWithLogo = false;
  // C++ doesn't fix which call runs first. That does no harm, as each call sets the sign's state
  // itself and the comparison is symmetric.
  EXPECT_TRUE(photograph(true) == photograph(false));
}

TEST_F(PhotoTest, TheFrameKeepsItsLeastSizeAndItsBounds) {
  OpenPhotoMode();
  Drag("Handle", {-800, -100});
  EXPECT_THAT(Frame().Size().x, AllOf(Gt(200), Lt(260)));
  EXPECT_NE(Frame().Size().y, 860) << "each side for itself";
  // The room left between the right edges of the frame and of its bounds, measured anew at each
  // call.
  const auto margin = [] { return Mode("Bounds").GetRect()->WorldBounds().MaxX() - Frame().WorldBounds().MaxX(); };
  Drag("Frame", {860, 0});
  EXPECT_THAT(margin(), AllOf(Ge(70), Lt(72)));
  const Vector2 size = Frame().Size();
  Drag("Handle", {30, 150});
  EXPECT_EQ(Frame().Size(), size) << "a move beyond the bounds ends the drag";
}

TEST_F(PhotoTest, TheHudAndTheCameraAreOffUntilItEnds) {
  OpenPhotoMode();
  const Vector2 place = Camera::Main()->View().Position;
  // The place of the last button under CurrencyUI is tapped as a bare point, so the touch goes to
  // whatever takes it there, as a player's would.
  const Vector2 plus =
      Script::PlaceOf(Scenes::FindObject("CurrencyUI")->GetAllInChildren<ButtonView>().back()->Owner());
  Play("drag 900,300 500,300", "pinch 540,1500 400 200", Format("tap {0},{1}", {plus.x, plus.y}), "seconds 1");
  EXPECT_EQ(Camera::Main()->View().Position, place);
  EXPECT_FALSE(IsOpen("ShopUI"));

  Play("hud SETTINGS", "seconds 1", "key Escape", "seconds 1", "key Escape", "seconds 1");
  ASSERT_FALSE(IsOpen("SnapshotModeUI"));
  // -1 has all bits set, so the main camera draws every layer again after the mode has ended.
  EXPECT_EQ(Camera::Main()->Layers.Bits, -1);
}

TEST_F(PhotoTest, NoLessonLiesOverThePicture) {
  OpenPhotoMode();
  Play("look 1242,1141 768", "frames 2");
  const Picture picture = Display::Capture();
  const Rect whole{0, 0, static_cast<float>(picture.Width), static_cast<float>(picture.Height)};
  Play("point DONATION_WORLD", "guidance line TUTORIAL_PET_MACK", "seconds 1");
  // Without this check the comparison below would also pass if no guidance had started at all.
  ASSERT_TRUE(Scenes::FindObject("Guidance")->GetInChildren<GuidanceView>()->PointedAt());
  EXPECT_LT(Difference(picture, whole, Display::Capture()), 0.01f);
}

TEST_F(PhotoTest, OnAnIPhoneTheGameExplainsBeforeItAsks) {
  const std::string platform = Device::Current().Platform;
  LoadGame("mack");
  Device::Current().Platform = "iPhone";
  Play("hud SNAPSHOT", "seconds 1", "phone gallery deny");
  // Put back as soon as the mode is open. The SaveIOSButton tapped below shows that the mode keeps
  // the choice it made when it opened.
  Device::Current().Platform = platform;
  // A reference, so each check below reads the value as it is then.
  const bool& dontAsk = Get<GameLocalData>().DontAskAgainPermissionStorageWrite;
  for (const char* button : {"FrameSnapshotButton", "SaveIOSButton", "DontAsk/Switch"}) Tap(button);
  EXPECT_TRUE(dontAsk);
  // Refusing also takes back the tick that was just set.
  Tap("DenyButton");
  EXPECT_FALSE(dontAsk);
  Tap("SaveIOSButton");
  Play("key Escape", "seconds 1");  // closes the question, not the photo

  // The player agrees this time, but the phone still denies the gallery, so the popup about the
  // locked album follows.
  for (const char* button : {"SaveIOSButton", "DontAsk/Switch", "Buttons/AcceptButton"}) Tap(button);
  EXPECT_THAT(Play("tree GalleryPopup"), HasSubstr("The album is locked")) << "and the question's end doesn't hide it";
  Tap("AppSettingButton");
  EXPECT_TRUE(dontAsk);
  EXPECT_TRUE(Get<PhoneScreen>().GetPage());
  Play("key Escape", "phone gallery full", "seconds 1");
  // The tick was kept, so no question comes in between. The save fails on the full gallery and
  // gets another message.
  Tap("SaveIOSButton");
  EXPECT_THAT(Play("tree SnapshotModeUI"), HasSubstr("wouldn’t stay"));
}

TEST_F(PhotoTest, APictureIsSavedThoughTheWindowClosesAtOnce) {
  OpenPhotoMode();
  Play("phone gallery allow");
  for (const char* button : {"FrameSnapshotButton", "ShareButton"}) Tap(button);
  // Tap would let 0.7 seconds pass, enough for the save to finish. Pressed this way, the window is
  // destroyed one frame later.
  Mode("SaveButton").Get<ButtonView>()->TriggerPointerClick();
  Play("frames 1");
  Scenes::FindObject("SnapshotModeUI")->Destroy();
  Play("frames 5");
  EXPECT_THAT(Album(), SizeIs(1));
}

TEST_F(PhotoTest, TwentyPhotosTakeNoMoreMemoryThanTen) {
  LatePage::AreUsed = false;  // pictures count
  OpenPhotoMode();
  Drag("Handle", {-400, 400});  // quicker to draw, and still two megabytes
  Play("step 100", "phone gallery allow");
  std::vector<int64_t> inUse;
  for (int photo = 0; photo < 20; ++photo) {
    for (const char* button : {"FrameSnapshotButton", "ShareButton"}) Tap(button);
    // Photos 0, 5, 10 and 15 are saved, which makes the four files counted below. The others only
    // leave the share panel.
    Tap(photo % 5 == 0 ? "SaveButton" : "540,200");
    Play("key Escape", "seconds 1");
    // The mode is reopened after photos 0, 4, 8, 12 and 16, and memory is read one photo later, so
    // each reading is taken in the same situation.
    if (photo % 4 == 0) Play("key Escape", "seconds 1", "hud SNAPSHOT", "seconds 1");
    if (photo % 4 == 1) inUse.push_back(MemoryInUse());
  }
  EXPECT_THAT(Album(), SizeIs(4));
  // The first few fill what the driver keeps for itself.
  EXPECT_LT(inUse.back() - inUse.at(2), 1'000'000) << PrintToString(inUse);
}

TEST_F(PhotoTest, EachKindOfContentHasItsFileAndABuildWithoutSharingHasNoPanel) {
  OpenPhotoMode();
  for (const char* button : {"FrameSnapshotButton", "ShareButton"}) Tap(button);
  const auto& shared = Get<LocalShareService>().Shared;
  using enum Sharingtype;
  // Five kinds are tried with no image given, but only three requests arrive, and just one of them
  // names a file. The list is a reference and grows during the loop.
  for (const Sharingtype type : {OnlyText, Snapshot, StaticImage, CompositeImage, SnapshotMode}) {
    Mode("NativeShare").Get<NativeShareView>()->SetShareContent("Look", type, SharingImgType::Custom, nullptr);
    Tap("MoreButton");
    if (Get<PhoneScreen>().GetQuestion()) Tap("Yes");
  }
  const auto withFile = [](const auto& file) { return Field(&IShareService::Request::File, file); };
  EXPECT_THAT(shared, ElementsAre(withFile(""), withFile(EndsWith("/ShareShot.png")), withFile("")));

  // The setting is changed before the restart, so the game starts with it. A photo can still be
  // taken, only the node for sharing stays off.
  Settings = R"({"EnableSharing":false})";
  Restart();
  Play("enter", "hud SNAPSHOT", "seconds 1");
  Tap("FrameSnapshotButton");
  EXPECT_TRUE(Mode("ResultImage").IsActive());
  EXPECT_FALSE(Mode("ShareNode").IsActive());
}

TEST_F(PhotoTest, ADevelopersPictureGoesAtATap) {
  OpenPhotoMode();
  Tap("FrameSnapshotButton");
  // Taken while the result is on show, since the mode is closed before the picture is displayed
  // again.
  const SpriteRef photo = Mode("ResultImage").Get<Image>()->Picture;
  Play("key Escape", "seconds 1", "key Escape", "seconds 1");
  SnapshotController::TestDisplaySprite(photo);
  Play("frames 2", "tap 540,960", "frames 2");
  EXPECT_FALSE(IsOpen("Snapshot Test Canvas"));
}

}  // namespace
