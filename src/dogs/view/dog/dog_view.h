/*
 * Joins the figure that DogViewBase loads and animates with a bubble, a loyalty heart and effects.
 * Callers steer it through the two interfaces, while events of the model, the marker and the
 * bubble's button enter at the private handlers. The protected virtual methods for the bubble form
 * one chain, so a derived view can replace a step and keep the others. The parts named in
 * DESCRIBE_MORE belong to the template, and the remaining fields are found or changed while the
 * game runs.
 */
#pragma once
#include "dogs/model/dog_desire_state.h"
#include "dogs/view/dog/dog_view_base.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "dogs/view/interfaces/i_dog_view_world.h"
#include "dogs/view/loyalty/loyalty_view.h"
#include "dogs/view/needs/dog_state_emote_view.h"
#include "engine/motion/particle_view.h"
#include "engine/motion/skeleton_view.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/sorting_group.h"
#include "engine/sound/sound_emitter.h"
#include "ui/buttons/button_view.h"
#include "world/view/camera/screen_edge_marker.h"

class MapManager;
struct AffectionEventParams;
struct DogItem;

// A dog in the sanctuary or in a story. It follows its model over the grid, shows in a bubble what it wants, and
// answers food, toys and strokes with sounds, hearts and the loyalty that they bring.
class DogView : public DogViewBase, public virtual IDogViewInteract, public virtual IDogViewWorld {
 public:
  void SetIsInYarn(bool isInYarn) override;
  DogDesireState CurrentDogState() const;

  // A fixed answer, even while the model moves the dog. The walk itself is driven by the model's
  // velocity in HandleVelocityChanged.
  bool IsWalking() const override { return false; }
  bool IsOnScreen() const override { return _marker->IsOnScreen(); }
  int32_t IsAboveOrBelowCamera() const { return _marker->IsAboveOrBelowCamera(); }
  void SetGridPosition(Vector2Int cell) override;
  void SetPositionOnFurniture(Handle<FurnitureLocation> furnitureLocation, Handle<IFurnitureItemView> furnitureItemView,
                              int32_t spotID) override;
  int32_t SortOrder() const override;
  Object& Transform() const override { return Owner(); }
  // A point 300 above the dog's place, in world units and without regard to its scale.
  Vector3 GetInteractPos() const override { return Owner().Position() + Vector3{0, 300, 0}; }
  void SetTouchable(bool isTouchable) override;

  bool HideBubble() const override { return _hideBubble; }
  void SetHideBubble(bool hideBubble) override;
  Handle<RectTransform> GetThoughtBubble() const override { return _thoughtBubbleParent; }
  Handle<RectTransform> GetAffectionUIRect() override;
  void FocusDog() override { _focussed = true; }
  // There is no zoom in this view. The callback runs before the call returns, so a caller must be
  // ready for it by then.
  void ZoomToDog(Callback<> onZoomComplete) override { onZoomComplete(); }
  void UnFocus(Callback<> onZoomComplete) override;
  void UpdateTimer(std::string_view) override {}

  void RunShortAudio(DogAnimations animation) override;
  void PlayEmoteAt(std::string_view emoteName) override;
  void PlayPettingTutorial() override;
  void SetDuringPettingParticlesRate(float rate) override;
  void ShowStroke(float share, float seconds) override;
  void PlayAffectionGainParticles(float strength) override;
  void PlayCrit(const std::vector<FavoriteMapItem>& crit) override;
  void PlayLoyaltyCollectionAnimation(float from, float to, float max) override;
  // Shows a toy without telling the model, so the next change of the model's play item replaces
  // it. Before the skeleton has loaded it does nothing.
  void ForcePlayItemDisplay(const InventoryItem& item) override { ShowPlayItem(item); }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnLateUpdate() override;

 protected:
  void HandleOnSkeletonLoaded() override;
  // Decides from the model and the flags whether a wish may show at all, and hands the result to
  // SetAlertStatus.
  virtual void CheckBubbleDisplayState();
  // Turns a wish into its object, or into none while the dog is focussed or in yarn.
  virtual void SetAlertStatus(DogDesireState state);
  // The last step, and the one place that changes _shownDesire. An override that skips it leaves
  // the bubble and that field out of step.
  virtual void SetBubbleShow(const Handle<Object>& desire);  // none: no bubble
  virtual void HandleAffectionAction(const AffectionEventParams& affection);
  virtual void PlayAffectionValueTextAnimation(float gain, const std::vector<FavoriteMapItem>& crit);

  Handle<SoundEmitter> _audioEmitter;

 private:
  void SetUpLoyalty();
  void SetUpBubble();
  void FollowDog();
  void ShowPlayItem(const InventoryItem& item);
  void HandlePlayItemChanged(const InventoryItem& item, Maybe<const DogItem>);
  void HandlePositionChanged(Vector2 from, Vector2 to, Maybe<const FurnitureLocation>, int32_t);
  void HandleVelocityChanged(Vector2, Vector2 to);
  void UpdateSortingOrder();
  Handle<Object> DesireObject(DogDesireState state) const;
  void HandleBubblePlaced(ScreenEdgeMarker::Placement placement);
  void MoveBubbleBelowFaces();
  bool CoversBubbleOf(const DogView& other) const;
  void HandleBubbleTapped(IButtonView&);
  void HoldGuidesBack(float seconds) const;

  Handle<RectTransform> _thoughtBubbleParent;
  // The button that is tapped. Its position also stands for the bubble's when distances to other
  // bubbles are measured.
  Handle<ButtonView> _desireBubble;
  Handle<Object> _desireLoyaltyCollection, _desireStory, _desirePet, _desireGreet, _desireItem, _desireFood;
  // Names the bone whose scale fits the crown to the head.
  Handle<BoneFollower> _headFollower;
  Handle<Object> _crown;  // below the follower: the top of the head, over which everything is shown
  Handle<Label> _gainValueText;
  Handle<ClipPlayer> _gainAnimation;
  Handle<ParticleView> _duringPettingParticles;

  // A template may leave these out.
  Handle<SortingGroup> _attentionSortingGroup;
  // Switched by its own flag in the model, apart from the wishes above.
  Handle<Object> _desireEventFood;
  Handle<LoyaltyView> _loyalty;
  Handle<ParticleView> _affectionParticles, _loyaltyParticles;
  Handle<DogStateEmoteView> _dogStateEmoteView;
  Handle<ClipPlayer> _pettingTutorial;
  Handle<ScaleInOutView> _stroke;

  Maybe<MapManager> _mapManager;
  // Sits on the object of _thoughtBubbleParent, where Initialise finds it.
  Handle<ScreenEdgeMarker> _marker;
  // The wish object now switched on, or none. It stays set while an emote covers the bubble, so
  // that the wish can return.
  Handle<Object> _shownDesire;
  Handle<RectTransform> _affectionUI;
  // The cell by which the dog is layered. On furniture it is the sort position of the piece, which
  // may differ from where the dog is drawn.
  Vector2Int _renderSortPosition;
  Vector2 _bubbleAside;            // at the screen's edge
  std::vector<Rect> _facesInView;  // kept, as it is filled anew in each frame
  float _walked = 0;               // in this frame
  bool _focussed = false, _hideBubble = false;

  DESCRIBE_MORE(DogViewBase, _thoughtBubbleParent, _desireBubble, _desireLoyaltyCollection, _desireStory, _desirePet,
                _desireGreet, _desireItem, _desireFood, _headFollower, _crown, _gainValueText, _gainAnimation,
                _duringPettingParticles, _audioEmitter, _attentionSortingGroup, _desireEventFood, _loyalty,
                _affectionParticles, _loyaltyParticles, _dogStateEmoteView, _pettingTutorial, _stroke)
};
