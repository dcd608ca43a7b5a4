/*
 * Finds the skin that a bundle sells, then the dog that wears it, and puts that dog, already
 * dressed, into the popup. Each lookup hands its result to the next step through a callback, so
 * the texts may appear before the dog does. A bundle without a usable ID, an unknown skin or a
 * missing dog ends the chain there.
 */
#include "shop/view/popups/popup_confirm_dog_skin_buy_view.h"

#include <algorithm>

#include "content/tables/database_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view.h"
#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "engine/core/log/log.h"

void PopupConfirmDogSkinBuyView::ShowBundle(const RewardBundle& bundle) {
  const auto first = std::ranges::find_if(bundle.Payload, &CheckID);
  if (first == bundle.Payload.end()) return;
  auto& skins = GetContainer().Get<DatabaseManager>().SkinDefinitions;
  skins.GetItemAsync(first->ItemID, {*this, [this](auto skin) { ShowSkin(skin); }});
}

void PopupConfirmDogSkinBuyView::ShowSkin(Maybe<const SkinDefinition> skin) {
  if (!skin) return Log::Warning("Incorrect item data, this item is not a dog skin but has been passed to this view");
  const auto show = [this, skin](Maybe<const DogDescription> description) {
    description ? ShowDog(*description, skin->SkinID()) : Log::Warning("No dog to wear " + skin->ID);
  };
  GetContainer().Get<DatabaseManager>().DogDescriptions.GetItemAsync(skin->DogID, {*this, show});
  ShowTexts(skin->GetNameID(), skin->Description);
}

void PopupConfirmDogSkinBuyView::ShowDog(const DogDescription& description, const std::string& skinID) {
  // The member keeps the model alive after this call, since the dog's view is made from it.
  _dogModel = std::make_shared<DogModel>(description);
  const Handle<IDogView> dog = GetContainer().Get<IDogViewFactory>().CreateDogViewCanvas(*_dogModel);
  dog->SetParent(*_spineAnchor);
  dog->SetAnimation(DogAnimations::StandSideHappy, true, false);
  dog->ChangeSkin(skinID, false);
}
