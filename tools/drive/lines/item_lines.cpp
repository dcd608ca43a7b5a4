/*
 * Opens item popups, the picker and whole screens of slots straight from a script, without playing
 * up to them. Most handlers are plain functions that only start the opening; `opens` wraps them
 * and runs the frames until the pictures are there. The galleries share one grid, which
 * OpenSlotGallery gives and ItemSlot::Factory fills. `slots` stands apart because it needs the
 * script itself, answers with a count, and also closes the grid that `dyed` has opened.
 */
#include "app/controllers/i_controller.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/objects/scene.h"
#include "shop/model/shop_manager.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "tools/drive/script.h"
#include "tools/drive/slot_gallery.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/info/unlock_info_popup_model_hook.h"
#include "ui/items/picker/item_select_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "ui/slots/item_slot.h"

namespace {

constexpr double OpeningTime = 0.5;  // of a popup, with its pictures

template <class T>
T& Get() {
  return Scenes::Current().GetContainer().Get<T>();
}

// Upper and lower case are the same here. A word that doesn't fit throws with the enum's name, so
// callers get a valid value or none at all.
template <class Enum>
Enum Read(const std::string& word) {
  if (const auto value = ParseEnum<Enum>(word, EnumReading::IgnoreCase)) return *value;
  throw InvalidOperationError(word + " is none of the " + std::string(TypeName<Enum>()));
}

void ShowInfo(const Words& words) {
  // The second word is the kind and all that follow are ids: `unlock KIND A B` passes on A and B.
  if (words[0] == "unlock")
    return Get<UnlockInfoPopupModelHook>().ShowPopup(Read<UnlockDisplayTypes>(words[1]),
                                                     {words.begin() + 2, words.end()});
  // Any first word but `stack` is read as a kind of reward, with the id behind it.
  if (words[0] != "stack") return Get<InfoPopupRequestBus>().ShowInfoPopup(words[1], Read<RewardTypes>(words[0]));
  InventoryItem stack(words[1], 1);
  // The words go by their place, so a colour can be given only after a flavour.
  if (words.size() > 2) stack.SetProperty("flavor", words[2]);
  if (words.size() > 3) stack.SetProperty("color", words[3]);
  Get<InfoPopupRequestBus>().ShowInfoPopup(stack);
}

// As the shop will: nothing is paid.
void OfferBox(const Words& words) {
  // A definition made up for this one popup, with its price in gems. Nothing is added to the shop.
  ShopPackDefinition box;
  box.RewardID = words[0];
  box.PriceType = CurrencyType::HC;
  box.NonIAPCost = words.Int(1);
  // Takes the box by value, because the popup may finish loading after this function has returned.
  const auto show = [box](Handle<IPopupBundleConfirm> view) {
    view->AddShopItem(Get<ShopManager>().GetInstanceForDefinition(box));
    // No shop is there to take the popup away, so closing it has to unload it here. The handler is
    // added under the scene and goes with it.
    view->OnCloseRequested.Add(Scenes::Current(),
                               [view] { Get<ISceneLoader>().UnloadUIAsync(UIScene::PopupInfoMaterialGacha, view); });
  };
  Get<ISceneLoader>().LoadUIAsync<IPopupBundleConfirm>(UIScene::PopupInfoMaterialGacha, "PopupInfoMaterialGacha", show,
                                                       true);
}

void OpenPicker(const Words& words) {
  // The type is read while the filter is made, so a wrong word throws before a canvas has been
  // copied into the scene.
  const auto isOfType = [type = Read<DogItemTypes>(words[0])](const DogItem& item) { return item.ItemType == type; };
  // The picker gets a canvas of its own below ItemSlots, which the current scene must have.
  Object& canvas = Template(Get<SceneFiles>(), "windowCanvas").Copy(*Scenes::Current().Find("ItemSlots"));
  // A pick changes nothing in the game; it is only written to the log.
  const auto note = [](const DogItem& item) { Log::Plain("Picked " + item.ID); };
  Get<ItemSelectController::Factory>().FireAndForget(&canvas, isOfType, nullptr, words.size() > 1 ? words[1] : "", note,
                                                     dynamic_cast<ControllerBase&>(Get<IMasterGameController>()));
}

void ShowDyedTreats(const Words&) {
  Object& grid = OpenSlotGallery();
  for (const DogItem* treat : Get<DogItemManager>().GetItemsOfType(DogItemTypes::Food)) {
    // Higher levels are left out, so that each treat fills just one run of slots.
    if (treat->Level > 1) continue;
    // First the treat without a colour, to compare with, then one slot for each colour: 2 treats
    // and 3 colours make 2 * (1 + 3) = 8 slots.
    Get<ItemSlot::Factory>()(grid)->SetItemInformation(*treat);
    for (const DogItem* color : Get<DogItemManager>().GetItemsOfType(DogItemTypes::Color)) {
      InventoryItem stack(treat->ID, 1);
      stack.SetProperty("color", color->ID);
      Get<ItemSlot::Factory>()(grid)->SetItemInformation(stack, {}, true);
    }
  }
}

void AddItemLines(Script& script) {
  // Turns a function that knows only its words into a handler that also waits. The function
  // pointer is copied into the handler, which outlives this call; the script is only referred to
  // and has to live as long as its lines.
  const auto opens = [&script](void (*open)(const Words&)) {
    return [&script, open](const Words& words) {
      open(words);
      script.RunSeconds(OpeningTime);
    };
  };
  script.Add("info", "KIND ID [MORE...]",
             "opens the popup that explains a reward (Item FOOD_CAN, SC SC, RandomPool POOL_SHED/1), a `stack ID "
             "FLAVOR COLOR` or an `unlock KIND ID...`",
             opens(ShowInfo));
  script.Add("offerbox", "BOX GEMS", "opens a box's popup as the shop does", opens(OfferBox));
  script.Add("pick", "ITEMTYPE [WANTED]", "opens the item picker; the log says what was picked", opens(OpenPicker));
  script.Add("dyed", "", "covers the screen with each treat in each colour, until `slots`", opens(ShowDyedTreats));
  script.Add("slots", "[KIND]",
             "covers the screen with a slot for each row of this kind of reward; without one, ends that",
             [&script](const Words& words) {
               if (words.empty()) return CloseSlotGallery(), std::string("ok");
               // The kind is read and its rewards gathered before the grid opens, so a wrong word
               // leaves the screen uncovered.
               const std::vector<RewardBundleItem> rewards = AllRewardsOf(script, Read<RewardTypes>(words[0]));
               Object& grid = OpenSlotGallery();
               for (const RewardBundleItem& reward : rewards)
                 Get<ItemSlot::Factory>()(grid)->SetItemInformation(reward);
               script.RunSeconds(OpeningTime);
               return ToText(rewards.size()) + " slots";
             });
}
const Script::Lines itemLines(AddItemLines);

}  // namespace
