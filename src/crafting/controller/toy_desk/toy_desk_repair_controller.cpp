/*
 * Answers a repair request with one of two dialogs. If materials are missing it says so and stops;
 * otherwise it looks up the toy that the recipe yields and reports that it is already fixed.
 */
#include "crafting/controller/toy_desk/toy_desk_repair_controller.h"

#include "content/rows/items/recipe.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/controller/toy_desk/toy_desk_controller.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/log/log.h"
#include "ui/i_popup_controller.h"

void ToyDeskRepairController::RegisterView(IToyDeskRepairView& repairView) {
  _repairView = &repairView;
  repairView.OnRepairRequested.Add<&ToyDeskRepairController::HandleOnRepairRequested>(*this);
}

void ToyDeskRepairController::CleanupViews() {
  // The controller may be destroyed before RegisterView has given it a view.
  if (_repairView) _repairView->DestroySelf();
}

void ToyDeskRepairController::HandleOnRepairRequested(const Recipe& recipe) {
  if (!_toyDeskController.HasMaterials(recipe))
    return _container.Get<IPopupController>().ShowDialog(
        {.Title = "TOY_REPAIR_NEED_MATERIALS_TITLE", .Message = "TOY_REPAIR_NEED_MATERIALS_DESC"});
  // The ID is copied because the answer may come after the recipe reference has ended.
  const auto answer = [this, recipeID = recipe.ID](Maybe<const DogItem> toy) {
    if (!toy) return Log::Plain("Toy was null / not found: " + recipeID);
    ShowAlreadyFixed(*toy);
  };
  _container.Get<DogItemManager>().GetItemAsync(recipe.Outcome, {*this, answer});
  // Raised whether or not the toy is found, but not when materials are missing.
  OnRepairRequested();
}

void ToyDeskRepairController::ShowAlreadyFixed(const DogItem& toy) const {
  auto& texts = _container.Get<ILocalisationManager>();
  // The toy's name is itself a text key, so it is translated before it goes into the finished
  // message.
  _container.Get<IPopupController>().ShowDialog(
      {.Title = "TOY_ALREADY_FIXED_TITLE",
       .Message = Format(texts.GetString("TOY_ALREADY_FIXED_DESC"), {texts.GetString(toy.ItemName)}),
       .SkipMessageLocalisation = true});
}
