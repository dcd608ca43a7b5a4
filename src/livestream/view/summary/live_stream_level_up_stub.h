#pragma once
#include <string_view>

#include "content/rows/quests/milestone_to_unlocks.h"
#include "engine/core/run/event.h"
#include "engine/scene/drawing/image.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/hold_source.h"
#include "ui/widgets/stub_factory.h"

// One kind of unlock on the level-up panel. Held or tapped, it asks for the popup that lists them.
class LiveStreamLevelUpStub : public HoldSource {
 public:
  using Factory = StubFactory<LiveStreamLevelUpStub>;

  Event<> OnPopupRequested;

  // A kind that has no popup, or an id of no known kind, leaves it as its template has it.
  void Populate(UnlockDisplayTypes kind);
  void Populate(std::string_view unlockID);
  void PopUpRequested() { OnPopupRequested(); }
  void ShowInfo() override { PopUpRequested(); }

 private:
  void Show(std::string_view textKey, const SpriteRef& icon);
  void OnRelease(Touch& touch) override;

  Handle<Image> _unlockIcon;
  Handle<LocalisedText> _unlockText;
  Handle<Object> _hint;  // that there is more to see
  SpriteRef _coinCapUnlockSprite, _shopUnlockSprite, _recipeUnlockSprite, _itemUnlockSprite, _blueprintUnlockSprite;
  DESCRIBE_MORE(HoldSource, _unlockIcon, _unlockText, _hint, _coinCapUnlockSprite, _shopUnlockSprite,
                _recipeUnlockSprite, _itemUnlockSprite, _blueprintUnlockSprite)
  CALLABLE(&LiveStreamLevelUpStub::PopUpRequested)
};
