/*
 * Runs the wardrobe window for one dog. Once the window has loaded, its requests are connected and
 * the dog's unlocked skins are sorted into neck, head and body lists; picking a kind makes its
 * list the current one, through which the next and previous requests step. Stepping and
 * randomising both go through HandleChangeSkinRequested, which changes the model's SkinNames, and
 * then UpdateSkin, which saves, redraws the dog in the zone and in the window, and reports the
 * interaction.
 */
#include "dogs/controller/wardrobe/dog_accessory_controller.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "dogs/model/dog_skins.h"
#include "dogs/view/interfaces/i_accessory_view.h"
#include "dogs/view/interfaces/i_dog_view.h"
#include "engine/core/values/random.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

DogAccessoryController::DogAccessoryController(Container& container, std::shared_ptr<DogModel> dogModel,
                                               Handle<IDogView> dogView)
    : _dogModel(std::move(dogModel)),
      _dogView(std::move(dogView)),
      _sceneLoader(container.Get<ISceneLoader>()),
      _gameServerData(container.Get<GameServerData>()),
      _questManager(container.Get<InteractionEventManager>()),
      _guidanceController(container.Get<GuidanceController>()) {}

// Opening

void DogAccessoryController::SetupViews() {
  _sceneLoader.LoadUIAsync<IAccessoryView>(UIScene::AccessoryUI, "AccessoryUI",
                                           {*this, [this](Handle<IAccessoryView> view) { HandleViewLoaded(view); }},
                                           true);
}

void DogAccessoryController::HandleViewLoaded(Handle<IAccessoryView> view) {
  _accessoryView = view;
  if (!view) {
    // Loading is reported before closing is requested, because the owner destroys this controller
    // on OnCloseRequested. Nothing of it may be used after that call.
    OnLoadingComplete();
    return OnCloseRequested();
  }
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnRandomiseRequested.Add<&DogAccessoryController::HandleOnRandomiseRequested>(*this);
  view->OnNextRequested.Add<&DogAccessoryController::HandleOnNextRequested>(*this);
  view->OnNeckRequested.Add<&DogAccessoryController::HandleOnNeckRequested>(*this);
  view->OnHeadRequested.Add<&DogAccessoryController::HandleOnHeadRequested>(*this);
  view->OnBodyRequested.Add<&DogAccessoryController::HandleOnBodyRequested>(*this);
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance("WINDOW_ACCESSORIES"); });
  view->SetUpDogCanvas(*_dogModel);
  SetUpSkinLists();
  _dogModel->NewSkinUnlocked = false;
  OnLoadingComplete();
}

void DogAccessoryController::SetUpSkinLists() {
  const std::array lists{&_unlockedNecks, &_unlockedHeads, &_unlockedBodies};
  // Each list starts again with its bare entry, so it has at least one skin from here on. The
  // modulo in HandleOnNextRequested and the random pick depend on that.
  for (SkinList* list : lists) list->Skins = {list->Bare};
  for (const std::string& skin : _dogModel->UnlockedSkins) {
    // The start of the name decides: "Hat_03" goes to the heads, while "Tail_01" fits no list and
    // is only logged.
    const auto list = std::ranges::find_if(lists, [&](const SkinList* kind) { return skin.starts_with(kind->Prefix); });
    if (list != lists.end())
      (*list)->Skins.push_back(skin);
    else
      Log::Warning(skin + " does not match any type (must start with Neck_, Hat_, Body_)");
  }
}

// Choosing

// What the dog wears without having been given it counts as the first entry.
void DogAccessoryController::Browse(const SkinList& typeList) {
  const auto worn = std::ranges::find(typeList.Skins, DogSkins::Worn(_dogModel->SkinNames, typeList.Prefix));
  _currentList = &typeList;
  _currentIndex = worn == typeList.Skins.end() ? 0 : static_cast<std::size_t>(worn - typeList.Skins.begin());
  ShowItemNumber();
}

void DogAccessoryController::HandleOnNextRequested(bool next) {
  const std::size_t count = _currentList->Skins.size();
  // Going back adds count - 1 because the index is unsigned and can't drop below zero. With 3
  // entries, back from 0 gives (0 + 2) % 3 = 2, and forward from 2 gives 0.
  _currentIndex = (_currentIndex + (next ? 1 : count - 1)) % count;
  HandleChangeSkinRequested(*_currentList, _currentList->Skins[_currentIndex]);
  ShowItemNumber();
}

void DogAccessoryController::HandleOnRandomiseRequested() {
  // Each kind is drawn separately, so one request can lead to three changes, each with its own
  // save and report.
  for (const SkinList* list : {&_unlockedNecks, &_unlockedHeads, &_unlockedBodies})
    HandleChangeSkinRequested(*list, list->Skins[Random::Shared().Range(0, static_cast<int32_t>(list->Skins.size()))]);
}

void DogAccessoryController::ShowItemNumber() {
  // The index counts from zero and the display from one: index 0 of 3 skins shows "1/3".
  if (_accessoryView)
    _accessoryView->ChangeItemNumber(Format("{0}/{1}", {_currentIndex + 1, _currentList->Skins.size()}));
}

// Dressing

void DogAccessoryController::HandleChangeSkinRequested(const SkinList& typeList, const std::string& skin) {
  std::vector<std::string>& worn = _dogModel->SkinNames;
  // A skin that is already worn ends here, so it is neither saved again nor reported as a change.
  if (std::ranges::find(worn, skin) != worn.end()) return;
  DogSkins::Change(worn, typeList.Prefix, skin);
  UpdateSkin();
}

void DogAccessoryController::UpdateSkin() {
  _gameServerData.SaveState(false);
  // Either view may be absent: the dog needn't be in the zone, and the window's handle is null
  // before loading and after cleanup.
  if (_dogView) _dogView->ReloadSkeleton();
  if (_accessoryView) _accessoryView->UpdateViewSkin();
  _questManager.ObserveInteraction(InteractionIDs::CHANGE_ACCESSORY_ID(_dogModel->ID), 1);
}

void DogAccessoryController::CleanupViews() {
  // The handle is cleared as it is handed over, so later calls here find no window to update.
  _sceneLoader.UnloadUIAsync(UIScene::AccessoryUI, std::exchange(_accessoryView, nullptr));
}
