/*
 * Opens the windows that offer a purchase, a shorter timer or a list of options, straight from a
 * command's words. The commands only ask for the window and return no result. What is done there
 * arrives through callbacks, which write to the log, so a script has to read the log to learn the
 * end.
 */
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "economy/model/inventory_item.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "tools/drive/script.h"
#include "ui/i_popup_controller.h"
#include "ui/options/i_select_option_list_view.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

// Makes the callback for one outcome: Note("closed") logs "Purchase closed". The text is captured
// by value, as the callback can run after the command has returned.
Callback<> Note(std::string what) {
  return [what] { Log::Plain("Purchase " + what); };
}

void OfferMissing(const Words& words) {
  // The ID is copied into the closure, because the words may be gone when the row arrives.
  Get<DatabaseManager>().Recipes.GetItemAsync(words[0], [id = words[0]](Maybe<const Recipe> recipe) {
    auto& popups = Get<IPopupController>();
    // No recipe has this ID, so the word is taken for an item and offered by itself.
    if (!recipe) return popups.ShowBuyItem(ParentSystem::Kitchen, id, Note("delivered"), Note("closed"));
    popups.ShowMissingItems(ParseEnum<ParentSystem>(recipe->RecipeType).value_or(ParentSystem::None), *recipe,
                            Note("delivered"), Note("closed"));
  });
}

void Confirm(const Words& words) {
  const auto type = ParseEnum<CurrencyType>(words[0], EnumReading::IgnoreCase);
  if (!type) throw ArgumentError("A price is Free, SC, HC or Ad", words[0]);
  // The command takes type, price, title and message in this order, while the popup wants title
  // and message first.
  Get<IPopupController>().ShowConfirmAsk(words[2], words[3], *type, words.Int(1), Note("delivered"), Note("failed"),
                                         Note("closed"));
}

void OfferSpeedup(const Words& words) {
  // The end is counted from the game's clock: 90 gives a timer that runs out 90 seconds from now.
  const DateTime end = Get<TimeManager>().GetTime() + TimeSpan::FromSeconds(words.Number(1));
  const auto shortened = [](DateTime) { Log::Plain("Purchase shortened"); };
  auto& popups = Get<IPopupController>();
  // A word found in DogItems is offered as an item, any other as a piece of furniture.
  if (Get<DatabaseManager>().DogItems.GetItemSynchronous(words[0]))
    popups.ShowSpeedupConfirm(InventoryItem(words[0], 1), end, shortened, Note("delivered"));
  else
    popups.ShowSpeedupConfirm(RewardBundleItem(words[0], 1, RewardTypes::Furniture), end, shortened, Note("delivered"));
}

void ListOptions(const Words& words) {
  std::vector<SelectOption> options;
  // The size before each addition becomes the option's key: A,B,C gives 0 for A, 1 for B and 2 for
  // C.
  for (const std::string& text : Split(words[1], ",")) options.emplace_back(ToText(std::ssize(options)), text);
  const auto show = [title = words[0], options](Handle<ISelectOptionListView> view) {
    view->OnCloseRequested = [view] { Get<ISceneLoader>().UnloadUIAsync(UIScene::SelectOptionListView, view); };
    // A pick logs the key and not the text, so B of A,B,C logs "Picked 1".
    view->RenderList(title, options, [](const SelectOption& option) { Log::Plain("Picked " + option.first); });
  };
  Get<ISceneLoader>().LoadUIAsync<ISelectOptionListView>(UIScene::SelectOptionListView, "SelectOptionListView", show,
                                                         true);
}

void AddPurchaseLines(Script& script) {
  script.Add("missing", "RECIPE|ITEM", "offers what a recipe lacks, or one item; the log says how it ends",
             OfferMissing);
  script.Add("confirm", "Free|SC|HC|Ad PRICE TITLE MESSAGE", "asks before a purchase, with these keys", Confirm);
  script.Add("speedup", "ITEM|FURNITURE SECONDS", "offers to hurry a timer", OfferSpeedup);
  script.Add("options", "TITLE A,B,C", "the developers' list to pick from", ListOptions);
}
const Script::Lines purchaseLines(AddPurchaseLines);

}  // namespace
