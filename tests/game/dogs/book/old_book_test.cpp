/*
 * Covers the older dog book and some cells that are made straight from their templates. The first
 * test opens the book in two ways and closes it in two, with the gallery in between. The second
 * creates each cell by its factory on a page of the newer book, which lends them a window, and
 * checks how they look and answer a tap.
 */
#include "dogs/controller/book/woof_book_controller.h"
#include "dogs/view/book/friendship/friendship_heart_view.h"
#include "dogs/view/book/old/woof_book_gallery_view.h"
#include "dogs/view/book/old/woof_book_item_view.h"
#include "dogs/view/book/profile/woof_book_gallery_item_view.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/dogs/book/dog_book_fixture.h"

// The older book, and the cells that no window uses yet.
namespace {

using OldDogBook = DogBookTest;

TEST_F(OldDogBook, ItShowsMackAndLetsNewPhotosAppearOnATap) {
  LoadAlbum();
  // Two photos are unlocked, and one of these still waits to be revealed. Photo 0 is therefore
  // visible, photo 1 has a button, and photo 2 is locked.
  Dog(Mack).GalleryPhotosUnlocked = 2;
  Dog(Mack).GalleryPhotosPendingUnlock = 1;
  Get<InputController>().OpenOldWoofBook();
  Play("until DogProfilePicture");
  const SpriteRef picture = ImageAt("DogProfilePicture").Picture;
  Tap("GalleryTabButton");
  EXPECT_FALSE(Shows("BookWindow", "ProfileTab"));

  auto& gallery = *Shown("GalleryTab").Get<WoofBookGalleryView>();
  // Created out of order on purpose: lookOf reads the children by position, so the gallery has to
  // sort the photos by their index.
  for (const int32_t index : {2, 0, 1}) gallery.CreateGalleryPhoto(picture, index);
  Play("frames 2");
  const std::vector<Object*> photos = Shown("GalleryTab/Viewport/Content").Children();
  // In this order: how opaque the photo is, whether it can be unlocked, whether it shows a lock.
  const auto lookOf = [&](int32_t index) {
    const Object& photo = *photos.at(index);
    return std::tuple(photo.Find("Photo")->Get<Image>()->Tint.a, photo.Find("UnlockButton")->IsActive(),
                      photo.Find("LockImage")->IsActive());
  };
  EXPECT_EQ(lookOf(0), std::tuple(1.f, false, false));
  EXPECT_EQ(lookOf(1), std::tuple(0.f, true, false));
  EXPECT_EQ(lookOf(2), std::tuple(0.f, false, true));
  // The photos are copies of one template, so this one needs a name of its own for the script to
  // find its button.
  photos[1]->Name = "New";
  Play("tap New/UnlockButton", "seconds 1");
  EXPECT_EQ(lookOf(1), std::tuple(1.f, false, false));

  Tap("GalleryTabButton");
  // The second tap closes the tab, which also has to clear out its photos, or they would pile up
  // with each opening.
  EXPECT_THAT(NamesIn("GalleryTab/Viewport/Content"), testing::IsEmpty());
  Tap("CloseUIButton");
  EXPECT_FALSE(IsOpen(UIScene::WoofBookUI));

  Get<WoofBookController::Factory>().FireAndForget(Get<InputController>());
  Play("until DogProfilePicture");
  // Closes the book through its controller, where the first half used the button.
  Get<InputController>().GetChildController<WoofBookController>()->OnCloseRequested();
  Play("frames 3");
  EXPECT_FALSE(IsOpen(UIScene::WoofBookUI));
}

TEST_F(OldDogBook, TheSpareCellsWorkOutOfTheirTemplates) {
  LoadAlbum();
  Open(WoofBookPages::Profile, Mack);
  Object& page = Shown("OffsetPanel");
  Container& window = page.GetContainer();

  auto& heart = window.Get<FriendshipHeartView::Factory>().Create(page, true);
  heart.Animate();
  Play("seconds 0.2");
  // The heart swells to more than twice its size at first, then settles near 1.1. The wide
  // tolerance, about 0.8 to 1.4, leaves room for it to go on beating.
  EXPECT_GT(heart.Owner().Find("FullHeart")->LocalScale().x, 2);
  Play("seconds 2");
  EXPECT_NEAR(heart.Owner().Find("FullHeart")->LocalScale().x, 1.1, 0.301);
  EXPECT_FALSE(heart.Owner().Find("DarkHeart")->IsActive());
  // An item without a picture must switch its image off, or an empty box would be drawn.
  EXPECT_FALSE(window.Get<WoofBookItemView::Factory>()
                   .Create(page, SpriteRef(), false)
                   .Owner()
                   .Find("Image")
                   ->Get<Image>()
                   ->IsEnabled());
  // Nothing is asked of this row; that its template can be copied is all there is to see.
  Template(Get<SceneFiles>(), "friendshipRow").Copy(page);

  DogStoryElement element(Mack, 1, 2);
  auto& cell =
      WoofBookGalleryItemView::Factory{{Get<SceneFiles>(), "bookGalleryItem"}}.Create(page, Dog(Mack), element);
  const Image& photo = *cell.Owner().Find("PhotoPanel/Photo")->Get<Image>();
  EXPECT_FALSE(photo.Owner().IsActive());

  // Story photos aren't in the dogs' bundles, so this one is fetched for a "dog" named after theirs.
  DogModel album;
  album.ID = "storyimages";
  // The same cell is shown again with an unlocked story, so ShowElement must also work on a cell
  // in use.
  element.Unlocked = true;
  cell.ShowElement(album, element);
  std::string tapped;
  cell.OnStoryTapped.Add(*this, [&](const DogStoryElement& story) { tapped = story.StoryCode(); });
  cell.Owner().Name = "Cell";
  Play("seconds 0.2", "tap Cell/PhotoPanel");
  EXPECT_TRUE(photo.Picture);
  // Find also returns hidden objects, so the lock must be gone altogether.
  EXPECT_FALSE(cell.Owner().Find("PhotoPanel/UnlockImage"));
  // The code is put together from the dog, the chapter 1 as SC01 and the part 2 as SCS02.
  EXPECT_EQ(tapped, "DOG001_SC01_SCS02");
}

}  // namespace
