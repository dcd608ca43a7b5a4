/*
 * Binds the templates from which the dog book's windows make their parts, and registers the
 * component types of those windows. Each of the three installers puts the factories for its own
 * window into the container it is given, taking the templates from the fields described in the
 * header. The installers are themselves among the registered types, so a scene file can hold them
 * beside the views they serve.
 */
#include "dogs/view/book/woof_book_injection.h"

#include "dogs/view/book/detail/woof_book_detail_tabs.h"
#include "dogs/view/book/detail/woof_book_detail_view.h"
#include "dogs/view/book/detail/woof_book_tab.h"
#include "dogs/view/book/friendship/collect_icon_wiggle_view.h"
#include "dogs/view/book/friendship/friendship_heart_view.h"
#include "dogs/view/book/friendship/woof_book_detail_panel_friendship.h"
#include "dogs/view/book/friendship/woof_book_friendship_row_view.h"
#include "dogs/view/book/list/woof_book_select_view.h"
#include "dogs/view/book/old/woof_book_gallery_view.h"
#include "dogs/view/book/old/woof_book_item_view.h"
#include "dogs/view/book/old/woof_book_profile_view.h"
#include "dogs/view/book/old/woof_book_view.h"
#include "dogs/view/book/profile/woof_book_detail_panel_stats.h"
#include "dogs/view/book/profile/woof_book_fact_view.h"
#include "dogs/view/book/profile/woof_book_favorite_display.h"
#include "dogs/view/book/profile/woof_book_gallery_item_view.h"
#include "engine/scene/files/component_types.h"
#include "profile/view/faces/avatar_display_view.h"
#include "ui/widgets/ui_text_line_image_view.h"
#include "ui/widgets/widget_templates.h"

void ViewInstaller_WoofBook::Install(Container& container) {
  BindPrefabFactory<DogSummaryView>(container, DogSummaryViewPrefab);
  BindPrefabFactory<DogLockedSummaryView>(container, DogLockedSummaryViewPrefab);
  // Unlike the prefab factories around it, this one is also given the installer's own object.
  BindTemplateFactory<UITextLineImageView>(container, UITextLineImageViewPrefab, Owner());
}

void WoofBookInjection::Install(Container& container) {
  BindPrefabFactory<WoofBookDetailPanelStats>(container, WoofBookDetailPanelStatsPrefab);
  BindPrefabFactory<WoofBookDetailPanelFriendship>(container, WoofBookDetailPanelFriendshipPrefab);
  BindPrefabFactory<WoofBookFriendshipStoryView>(container, WoofBookFriendshipStoryViewPrefab);
  BindPrefabFactory<FriendshipHeartView>(container, FriendshipHeartViewPrefab);
  BindPrefabFactory<WoofBookItemView>(container, WoofBookItemViewPrefab);
  // This view belongs to the profile code, so its type isn't among those registered below.
  BindPrefabFactory<AvatarDisplayView>(container, AvatarDisplayViewPrefab);
}

void ViewInstaller_WoofBookGallery::Install(Container& container) {
  BindPrefabFactory<GalleryPhotoView>(container, GalleryPhotoViewPrefab);
}

// Binding and registering serve different ends: a factory lets code make a view while the game
// runs, and the type list lets scene files contain it. A new card therefore needs its template
// field, its binding and its type here.
void AddWoofBookComponents() {
  ComponentTypes::Add<ViewInstaller_WoofBook, WoofBookSelectView, DogSummaryView, DogLockedSummaryView>();
  ComponentTypes::Add<WoofBookInjection, WoofBookDetailView, WoofBookDetailTabs, WoofBookTab>();
  ComponentTypes::Add<WoofBookDetailPanelStats, WoofBookFactView, WoofBookFavoriteDisplay, WoofBookGalleryItemView>();
  ComponentTypes::Add<WoofBookDetailPanelFriendship, WoofBookFriendshipStoryView, WoofBookFriendshipRowView,
                      FriendshipHeartView, CollectIconWiggleView>();
  ComponentTypes::Add<ViewInstaller_WoofBookGallery, WoofBookView, WoofBookProfileView, WoofBookGalleryView,
                      GalleryPhotoView, WoofBookItemView>();
}
