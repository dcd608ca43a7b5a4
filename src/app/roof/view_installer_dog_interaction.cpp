/*
 * Fills the container of a dog interaction scene in one pass. The bindings shared with other
 * scenes come first, from the base's Install, then the views that already stand in the scene, then
 * the factories that make further views. The handles and templates are members declared in the
 * header and must be set before Install runs, since it dereferences each handle straight away.
 */
#include "app/roof/view_installer_dog_interaction.h"

#include "crafting/view/done/in_panel_done_view.h"
#include "dogs/view/book/friendship/friendship_heart_view.h"
#include "dogs/view/book/friendship/woof_book_detail_panel_friendship.h"
#include "stories/stage/view/dogs/displayed_dog_view.h"
#include "stories/stage/view/emotes/emote_view.h"
#include "stories/stage/view/scenery/dog_interaction_world_view.h"
#include "stories/stage/view/scenery/god_ray_view.h"
#include "ui/widgets/widget_templates.h"

void ViewInstaller_DogInteraction::Install(Container& scene) {
  ViewInstaller_Global::Install(scene);
  // No interface is named in these calls, so each view is bound as the type its handle is declared
  // with, such as IEmoteHolderView for EmoteViewInstance.
  scene.BindInstance(*SpineAnimationHolderViewInstance);
  scene.BindInstance(*DogInteractionCameraViewInstance);
  scene.BindInstance(*DogInteractionWorldViewInstance);
  scene.BindInstance(*EmoteViewInstance);
  scene.BindInstance(*YarnSpriteHolderViewInstance);
  scene.BindInstance(*YarnSpineHolderViewInstance);
  scene.BindInstance(*YarnNPCHolderViewInstance);
  scene.BindInstance(*DogInteractionViewInstance);
  scene.BindInstance(*BackgroundView);
  scene.BindInstance(*MainCamera);

  BindPrefabFactory<WoofBookDetailPanelFriendship>(scene, _friendshipPanel);
  BindPrefabFactory<FriendshipHeartView>(scene, _friendshipHeart);
  BindTemplateFactory<EmoteView>(scene, _emote, Owner());
  BindTemplateFactory<YarnSpineView>(scene, _spine, Owner());
  BindTemplateFactory<GodRayView>(scene, _godRay, Owner());
  BindTemplateFactory<YarnSpriteView>(scene, _sprite, Owner());
  BindTemplateFactory<YarnNPCView>(scene, _npc, Owner());
  BindTemplateFactory<DisplayedDogView>(scene, _displayedDog, Owner());
  BindTemplateFactory<InPanelDoneView>(scene, _inPanelDone, Owner());
}
