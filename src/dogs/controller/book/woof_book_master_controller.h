#pragma once
#include "dogs/controller/book/wardrobe_slot.h"
#include "ui/hud/hud_dogs.h"

class DogModel;
class GameServerData;
class WoofBookDetailController;

// The dog book: the list, a dog's pages over it, and the wardrobe. The HUD's router opens and closes it.
//
//   _router.TriggerButton(ButtonIDs::WOOF_BOOK, {WoofBookPages::Profile, WoofBookPages::Profile, dog.ID});
class WoofBookMasterController : public HudDogBook {
 public:
  explicit WoofBookMasterController(Container& container);

  void Show(const ContextualOpenParams& openParams) override;  // the list, unless they name a dog that is there
  void HideWindows() override;
  Maybe<WoofBookSelectController> GetDogSelectController() const override;

 protected:
  void CleanupController() override { HideWindows(); }

 private:
  void ShowDogList();
  void ShowDogDetail(DogModel& dog, const ContextualOpenParams& openParams);
  void HandleOnDogSelected(DogModel& dog);
  void HandleOnDetailRequested(DogModel& dog);
  void HandleOnWardrobeRequested(DogModel& dog);
  void HandleDetailCloseRequested();
  void HandleSelectCloseRequested();
  void BubbleUpOnLoadingComplete() { OnLoadingComplete(); }
  void DestroySelectController();
  void DestroyDetailController();

  Container& _container;
  GameServerData& _gameServerData;
  Handle<WoofBookSelectController> _dogSelectController;
  Handle<WoofBookDetailController> _dogDetailController;
  WardrobeSlot _wardrobe;
};
