/*
 * Registers what the profile feature consists of: controllers in a scene's container, windows with
 * the HUD under their button IDs, and view classes with ComponentTypes. The functions that add
 * windows fetch HudFeatures from the container, so it has to be available there first.
 * InstallProfileControllers includes the settings window but neither the shared controllers nor
 * the components, which have functions of their own.
 */
#include "profile/profile_installer.h"

#include "engine/scene/files/component_types.h"
#include "profile/controller/creation/profile_master_controller.h"
#include "profile/controller/editor/avatar_master_controller.h"
#include "profile/controller/news/about_controller.h"
#include "profile/controller/news/news_download_controller.h"
#include "profile/controller/news/shelf_controller.h"
#include "profile/controller/photo/snapshot_controller.h"
#include "profile/controller/settings/account_eraser.h"
#include "profile/controller/settings/settings_window_controller.h"
#include "profile/controller/window/profile_controller.h"
#include "profile/view/about/about_view.h"
#include "profile/view/creation/profile_creation_view.h"
#include "profile/view/editor/avatar_master_view.h"
#include "profile/view/editor/avatar_selection_view.h"
#include "profile/view/faces/avatar_display_view.h"
#include "profile/view/faces/random_portrait_from_seed.h"
#include "profile/view/help/zendesk_config_template.h"
#include "profile/view/photo/fake_camera_dragger.h"
#include "profile/view/photo/snapshot_frame.h"
#include "profile/view/photo/snapshot_frame_corner_dragger.h"
#include "profile/view/photo/snapshot_mask_fitter.h"
#include "profile/view/photo/snapshot_mode_view.h"
#include "profile/view/posts/dog_select_view.h"
#include "profile/view/posts/large_posts_view.h"
#include "profile/view/posts/profile_posts_view.h"
#include "profile/view/settings/delete_data_ui_view.h"
#include "profile/view/settings/manage_privacy_ui_view.h"
#include "profile/view/settings/rows/settings_item_button.h"
#include "profile/view/settings/rows/settings_item_checkbox.h"
#include "profile/view/settings/rows/settings_item_slider.h"
#include "profile/view/settings/rows/settings_item_text.h"
#include "profile/view/settings/settings_window_view.h"
#include "profile/view/shelf/shelf_view.h"
#include "profile/view/window/profile_info_view.h"
#include "profile/view/window/profile_view.h"
#include "ui/hud/hud_features.h"

// Five controllers are bound through their Factory types, so users ask the container for the
// Factory and not for the controller. AccountEraser is bound as itself.
void InstallProfileSharedControllers(Container& scene) {
  scene.BindFactory<ProfileInfoController::Factory, ProfileInfoController>();
  scene.BindFactory<ProfilePostsController::Factory, ProfilePostsController>();
  scene.BindFactory<LargePostsController::Factory, LargePostsController>();
  scene.BindFactory<ManagePrivacyUIController::Factory, ManagePrivacyUIController>();
  scene.BindFactory<DeleteDataUIController::Factory, DeleteDataUIController>();
  scene.Bind<AccountEraser>();
}

// Serves a scene that wants the settings without the other windows. InstallProfileControllers
// calls it too, so a scene that uses that one shouldn't call this as well.
void InstallSettingsWindow(Container& scene) {
  scene.Get<HudFeatures>().AddWindow<SettingsWindowController>(ButtonIDs::SETTINGS);
}

void InstallProfileControllers(Container& scene) {
  // A window is tied to the button ID given here; a new one needs an ID that no other window uses.
  scene.Get<HudFeatures>().AddWindow<ProfileController>(ButtonIDs::PROFILE);
  InstallSettingsWindow(scene);
  scene.Get<HudFeatures>().AddWindow<SnapshotController>(ButtonIDs::SNAPSHOT);
  // Bound directly, as it has no button that would open it.
  scene.Bind<NewsDownloadController>();
  scene.Get<HudFeatures>().AddWindow<AboutController>(ButtonIDs::ABOUT);
  scene.Get<HudFeatures>().AddWindow<ShelfController>(ButtonIDs::SHELF);
  // Creation and avatar editing have no button here either. Their controllers are reached through
  // factories, while ProfileMasterController is bound as itself.
  scene.BindFactory<ProfileCreationController::Factory, ProfileCreationController>();
  scene.Bind<ProfileMasterController>();
  scene.BindFactory<AvatarMasterController::Factory, AvatarMasterController>();
  scene.BindFactory<AvatarSelectionController::Factory, AvatarSelectionController>();
}

// Takes no container, because the types are registered with ComponentTypes and not with one scene.
// A new view class of this feature has to be added to these lists as well.
void AddProfileComponents() {
  ComponentTypes::Add<AvatarDisplayView, RandomPortraitFromSeed>();
  // AvatarCatagoryView is spelt as its class is declared; a corrected spelling here alone wouldn't
  // compile.
  ComponentTypes::Add<ViewInstaller_AvatarUI, AvatarMasterView, AvatarSelectionView, AvatarCatagoryView,
                      AvatarColorView>();
  ComponentTypes::Add<ViewInstaller_ProfileUI, ProfileInjection, ProfileView, ProfileInfoView, ProfileCreationView>();
  // The last two belong with the controllers whose factories InstallProfileSharedControllers
  // binds.
  ComponentTypes::Add<SettingsWindowView, ManagePrivacyUIView, DeleteDataUIView>();
  // One class for each kind of settings row; a further kind needs its entry here.
  ComponentTypes::Add<SettingsItemButton, SettingsItemCheckbox, SettingsItemSlider, SettingsItemText>();
  ComponentTypes::Add<ViewInstaller_HelpDesk, ZendeskConfigTemplate>();
  // DogStoryView has no include named after it and arrives through another header. Check these
  // lists before dropping an include that seems unused.
  ComponentTypes::Add<ProfilePostsView, DogStoryView, DogSelectView, LargePostsView>();
  ComponentTypes::Add<ViewInstaller_AboutUI, AboutView, SocialLinkView, SocialLinkParentView, GameLinkParentView>();
  ComponentTypes::Add<LinkPopupView, EmailInputPopupView, NewsPostView, NewsPostRewardDisplay, ShelfView>();
  ComponentTypes::Add<ViewInstaller_NativeShare, NativeShareView, ShareWithLogoView, GalleryPermissionPopup>();
  // The parts of the snapshot mode, whose window is added under ButtonIDs::SNAPSHOT.
  ComponentTypes::Add<SnapshotModeView, SnapshotFrame, SnapshotFrameCornerDragger, SnapshotMaskFitter,
                      FakeCameraDragger>();
}
