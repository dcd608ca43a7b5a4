/*
 * Declares a card component together with the factory that makes and fills it. Callers get their
 * cards from Factory, which copies the template under a given parent, and then steer them with
 * Play and SetAnimationSpeed. Setup comes in two forms, one for a ready sprite and one for an ID
 * whose picture an ItemSlot draws, and the factory chooses between them.
 */
#pragma once
#include <optional>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "ui/elements/localised_text.h"

class AssetBundleManager;
class DatabaseManager;
class IDisplayableData;
struct Recipe;
struct RewardItemBaseParams;

// One reward as a card: its picture, its name, how many came and how many the player had. Until it is told what it
// shows, and for kinds that have no picture, it is a wrapped gift.
//
//   _cardFactory->Create(*reward, Owner()).Play("OneByOneAnimation");
class RewardCardView : public Component {
 public:
  // Filled by position as {gained, owned}, so swapping the two fields would silently swap the
  // numbers on the cards.
  struct Counts {
    int32_t Gained = 0, Owned = 0;
  };

  class Factory {
   public:
    Factory(Container& container, Template card);

    RewardCardView& Create(const RewardItemBaseParams& reward, Object& parent) const;
    RewardCardView& Create(const IDisplayableData& data, std::optional<Counts> counts, Object& parent) const;

   private:
    void FillWithCurrency(RewardCardView& card, std::string_view icon, std::string nameKey, Counts counts) const;
    static void FillWithRecipe(RewardCardView& card, const Recipe& recipe);

    // Both managers are held by reference and must outlive the factory.
    AssetBundleManager& _assetBundleManager;
    DatabaseManager& _databaseManager;
    Template _card;
  };

  void Setup(SpriteRef sprite, std::string_view nameKey, std::optional<Counts> counts = {});
  // With isBlueprint the blueprint icon is lit as well, which is how a recipe's card differs from
  // that of its outcome.
  void Setup(const std::string& itemID, RewardTypes type, std::string_view nameKey, std::optional<Counts> counts = {},
             bool isBlueprint = false);

  void Play(std::string_view animation);
  void SetAnimationSpeed(float speed);

 private:
  void ShowTexts(std::string_view nameKey, std::optional<Counts> counts, bool isBlueprint);

  // _itemFrame is switched off once an ItemSlot goes into _itemNode.
  Handle<Object> _itemNode, _itemFrame, _quantityImage, _inventoryDisplayRoot, _blueprintIcon;
  Handle<Image> _itemImage;
  Handle<LocalisedText> _textLocaliser;
  Handle<Label> _quantityText, _inInventoryText;
  Handle<ClipPlayer> _animationComponent;
  DESCRIBE(_itemNode, _itemFrame, _quantityImage, _inventoryDisplayRoot, _blueprintIcon, _itemImage, _textLocaliser,
           _quantityText, _inInventoryText, _animationComponent)
};
