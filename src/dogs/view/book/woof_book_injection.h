#pragma once
#include "engine/scene/files/references.h"

// The templates of which the dog book's windows make their cards, pages and cells. Each installer stands at the head of
// its window's file, so that their pictures come with the window.

class ViewInstaller_WoofBook : public Installer {  // the list
 public:
  Template DogSummaryViewPrefab, DogLockedSummaryViewPrefab, UITextLineImageViewPrefab;
  void Install(Container& container) override;

 private:
  DESCRIBE(DogSummaryViewPrefab, DogLockedSummaryViewPrefab, UITextLineImageViewPrefab)
};

class WoofBookInjection : public Installer {  // a dog's pages
 public:
  Template WoofBookDetailPanelStatsPrefab, WoofBookDetailPanelFriendshipPrefab, WoofBookFriendshipRowViewPrefab,
      WoofBookFriendshipStoryViewPrefab, FriendshipHeartViewPrefab, WoofBookItemViewPrefab, AvatarDisplayViewPrefab;
  void Install(Container& container) override;

 private:
  DESCRIBE(WoofBookDetailPanelStatsPrefab, WoofBookDetailPanelFriendshipPrefab, WoofBookFriendshipRowViewPrefab,
           WoofBookFriendshipStoryViewPrefab, FriendshipHeartViewPrefab, WoofBookItemViewPrefab,
           AvatarDisplayViewPrefab)
};

// Nothing in the game uses it yet.
class ViewInstaller_WoofBookGallery : public Installer {  // the older book
 public:
  Template GalleryPhotoViewPrefab;
  void Install(Container& container) override;

 private:
  DESCRIBE(GalleryPhotoViewPrefab)
};

void AddWoofBookComponents();  // for scene files
