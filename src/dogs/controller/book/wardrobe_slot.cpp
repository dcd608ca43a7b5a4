/*
 * Opens the wardrobe for one dog as a child of the owning page, and holds it by a handle until it
 * asks to be closed. A set handle means that one is open, so a further Open does nothing.
 */
#include "dogs/controller/book/wardrobe_slot.h"

#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/controller/wardrobe/dog_accessory_controller.h"
#include "dogs/view/interfaces/i_dog_view_world.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

void WardrobeSlot::Open(const std::string& dogID) {
  const std::shared_ptr<DogModel> dog = _container.Get<GameServerData>().DogData.GetDog(dogID);
  if (_dogAccessoryController || !dog) return;
  const Handle<DogController> inZone = _container.Get<DogListController>().GetDogController(dogID);
  // A dog without a controller gets a wardrobe too, with a null view.
  const Handle<IDogView> dogView = inZone ? inZone->DogViewWorld().Get() : nullptr;
  const auto wardrobe = _container.Get<DogAccessoryController::Factory>()(dog, dogView);
  _dogAccessoryController = wardrobe.get();
  wardrobe->OnCloseRequested.Add(_owner, [this] { Close(); });
  _owner.InitialiseChildController(*wardrobe);
}

void WardrobeSlot::Close() {
  _container.Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::BUTTON_TAP_ID(ButtonIDs::ACCESSORIES),
                                                               1);
  // Emptied before Destroy, so a nested call finds nothing to destroy.
  if (const auto wardrobe = std::exchange(_dogAccessoryController, nullptr)) wardrobe->Destroy();
}
