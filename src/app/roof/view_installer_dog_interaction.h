/*
 * Declares what the dog interaction scene hands to its container: views that exist in the scene,
 * held by handles, and templates from which more can be made. The handles are typed by interface,
 * so code that asks the container for a view does not depend on its class. Install reads these
 * fields and assigns none of them.
 */
#pragma once
#include "app/roof/view_installer_global.h"
#include "stories/stage/view/interfaces/i_emote_views.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"
#include "stories/stage/view/interfaces/i_stage_dog_views.h"
#include "stories/view/interfaces/i_dog_interaction_view.h"

// The views of the story scene: its stage, and the templates of all that a story puts on it.
class ViewInstaller_DogInteraction : public ViewInstaller_Global {
 public:
  void Install(Container& scene) override;

 private:
  Handle<ISpineAnimationHolderView> SpineAnimationHolderViewInstance;
  Handle<IDogInteractionCameraView> DogInteractionCameraViewInstance;
  Handle<IDogInteractionWorldView> DogInteractionWorldViewInstance;
  Handle<IEmoteHolderView> EmoteViewInstance;
  Handle<IYarnSpriteHolderView> YarnSpriteHolderViewInstance;
  Handle<IYarnSpineHolderView> YarnSpineHolderViewInstance;
  Handle<IYarnNPCHolderView> YarnNPCHolderViewInstance;
  Handle<IDogInteractionView> DogInteractionViewInstance;
  Handle<IDogInteractionBackgroundView> BackgroundView;
  Handle<Camera> MainCamera;
  // Each of these feeds one factory in Install; a new one needs a binding there and a place in
  // DESCRIBE.
  Template _friendshipPanel, _friendshipHeart, _emote, _spine, _godRay, _sprite, _npc, _displayedDog, _inPanelDone;
  DESCRIBE(SpineAnimationHolderViewInstance, DogInteractionCameraViewInstance, DogInteractionWorldViewInstance,
           EmoteViewInstance, YarnSpriteHolderViewInstance, YarnSpineHolderViewInstance, YarnNPCHolderViewInstance,
           DogInteractionViewInstance, BackgroundView, MainCamera, _friendshipPanel, _friendshipHeart, _emote, _spine,
           _godRay, _sprite, _npc, _displayedDog, _inPanelDone)
};
