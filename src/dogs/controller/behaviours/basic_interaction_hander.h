/*
 * Declares the standard answers of a dog as virtual handlers, so that a derived class can replace
 * one and keep the rest. Apart from the two flags about the cat it holds no state of its own, only
 * references and handles to services, the dog and its view.
 */
#pragma once
#include "dogs/controller/behaviours/i_basic_interaction_handler.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

class DogFocusController;
class DogModel;
class DraggedItemManager;
class GameLocalData;
class InteractionEventManager;
class InventoryItem;
enum class ButtonIDs : int32_t;
struct DogItem;
struct IDogView;
struct IDogViewInteract;
struct IVideoAdCat;
struct Touch;

// How a dog in the sanctuary answers the player: a tap on its bubble fulfils the wish, rubbing it begins the petting,
// an item that comes near makes it look up, and so does the cat.
class BasicInteractionHander : public IBasicInteractionHandler {
 public:
  // Smaller than the 350 at which the anticipation ends: an item at 320 keeps a watching dog
  // watching but wakes no other.
  static constexpr float AnticipationRadius = 300;

  BasicInteractionHander(Container& container, Handle<IDogBehaviour> parentBehav, DogController& dogController);

  void Activate() override;
  void Cleanup() override { EndLife(); }
  void Update() override;

 protected:
  // Activate subscribes these by member pointer, which still reaches an override.
  virtual void HandleDogTappedNoLoop(IDogView& dogView);
  virtual void HandeOnStoryButtonPressed();
  virtual void HandleOnCollectLoyalty();
  virtual void HandleDogPetting(IDogView& dogView, const Touch& touch);
  virtual void HandleDragging(const InventoryItem& item, const DogItem& dogItem, Vector2 position,
                              Handle<DogModel> closestDog);

 private:
  void FulfilDesire();
  void OpenDrawer(ButtonIDs drawer);
  void HandleCatEntered() { _videoCatInSanc = true; }
  void HandleCatLeft() { _videoCatInSanc = false; }
  // Null is a valid parent and means that there is nothing to return to. Any other must be owned
  // by a shared_ptr, or shared_from_this throws.
  std::shared_ptr<IDogBehaviour> Parent() const { return _parentBehav ? _parentBehav->shared_from_this() : nullptr; }

  Container& _container;
  InteractionEventManager& _questManager;
  DogFocusController& _dogFocusController;
  GameLocalData& _gameLocalData;
  DraggedItemManager& _draggedItemManager;
  // Null if the container has no cat.
  Handle<IVideoAdCat> _videoCatController;

  Handle<IDogBehaviour> _parentBehav;
  DogController& _dogController;
  DogModel& _dogModel;
  Handle<IDogViewInteract> _dogView;
  bool _videoCatInSanc = false, _hasGreetedVideoCat = false;
};
