#pragma once
#include <string>
#include <vector>

#include "content/rows/quests/milestone_to_unlocks.h"
#include "engine/scene/files/references.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/stub_factory.h"

// The last panel after a won boss stream: the level that the sanctuary is about to reach, and what that brings.
class LiveStreamLevelUpView : public Component {
 public:
  using Factory = StubFactory<LiveStreamLevelUpView>;

  Event<> OnCloseRequested;
  Event<UnlockDisplayTypes, const std::vector<std::string>&> OnPopupRequested;

  void LevelUpDisplayed() { LevelUpScreenDisplayed(); }

  void OnStart() override;

 private:
  void AddTile(UnlockDisplayTypes kind, std::vector<std::string> ids);

  Handle<LocalisedText> _title;
  Handle<Object> _unlockContent;
  Handle<ButtonView> _closeButton;
  Actions LevelUpScreenDisplayed;
  DESCRIBE(_title, _unlockContent, _closeButton, LevelUpScreenDisplayed)
  CALLABLE(&LiveStreamLevelUpView::LevelUpDisplayed)
};
