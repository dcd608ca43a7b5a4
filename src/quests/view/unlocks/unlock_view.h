#pragma once
#include <functional>
#include <string_view>

#include "engine/scene/drawing/image.h"

// The sign for the kind of an unlock: something for sale, a recipe, a plan, or room for more coins.
class UnlockView : public Component {
 public:
  using Factory = std::function<Handle<UnlockView>()>;

  void Populate(std::string_view unlockID);  // one of no known kind leaves the sign as it is
  void PopulateCoinCap() { _unlockIcon->SetPicture(_coinCapUnlockSprite); }

 private:
  Handle<Image> _unlockIcon;
  SpriteRef _shopUnlockSprite, _recipeUnlockSprite, _blueprintUnlockSprite, _coinCapUnlockSprite;
  DESCRIBE(_unlockIcon, _shopUnlockSprite, _recipeUnlockSprite, _blueprintUnlockSprite, _coinCapUnlockSprite)
};
