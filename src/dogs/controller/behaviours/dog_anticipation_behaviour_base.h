#pragma once
#include "dogs/controller/behaviours/i_basic_interaction_handler.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

class DogAnimationController;
class DogModel;
class DraggedItemManager;
class InventoryItem;
class ServerErrorLogger;
struct DogItem;
struct IDogViewInteract;

// A dog that has seen an item in the player's hand. It gets keener as the item comes closer, and goes back to what it
// did when the item goes elsewhere. What happens when it is let go over this dog is up to the scene's own class.
class DogAnticipationBehaviourBase : public IDogBehaviour {
 public:
  using Factory = std::function<std::shared_ptr<DogAnticipationBehaviourBase>()>;

  static constexpr float AnticipationRadius = 350;  // wider than where it begins, or it would flutter at the edge
  static constexpr float HypeRadius = 150;

  void SetReturnTo(std::shared_ptr<IDogBehaviour> returnTo);

  void Activate(DogController& controller) override;
  void Cleanup() override;

 protected:
  explicit DogAnticipationBehaviourBase(Container& container);

  virtual bool WouldAccept(const DogItem& dogItem) const;  // else it shows no interest
  virtual void HandleOnFeedPressed(const InventoryItem& item, const DogItem& dogItem) = 0;
  virtual void HandleOnToyPressed(const InventoryItem& item, const DogItem& dogItem) = 0;
  virtual void HandleShortAnimationFinished() { ExitBehaviour(); }

  // The dog has taken the item and begun its answer. It ends with that, or when the player begins something else.
  void ExitAfterShortAnimation();
  void ExitBehaviour() { ExitBehaviour(_returnTo); }
  void ExitBehaviour(std::shared_ptr<IDogBehaviour> exitTo);

  Handle<DogModel> _dogModel;
  Handle<IDogViewInteract> _dogViewInteract;
  Handle<DogAnimationController> _dogAnimationController;

 private:
  void HandleDragging(const InventoryItem& item, const DogItem& dogItem, Vector2 position, Handle<DogModel> closestDog);
  void HandleItemReleased(const InventoryItem& item, const DogItem& dogItem, Vector2 position,
                          Handle<DogModel> closestDog);
  void HandleDragCancelled() { ExitBehaviour(); }
  void HandleInterruptRequested(std::shared_ptr<IDogBehaviour> next) { ExitBehaviour(std::move(next)); }

  DraggedItemManager& _draggedItemManager;
  ServerErrorLogger& _serverErrorLogger;
  const IBasicInteractionHandlerFactory& _interactionHanderFactory;

  Handle<DogController> _dogController;  // while it runs
  std::shared_ptr<IDogBehaviour> _returnTo;
  std::shared_ptr<IBasicInteractionHandler> _basicInteractionHander;  // while the dog eats
};
