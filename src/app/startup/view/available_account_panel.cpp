/*
 * Fills one entry of the account list and turns a tap on its button into OnAccountSelected.
 */
#include "app/startup/view/available_account_panel.h"

#include "engine/core/data/text.h"
#include "engine/scene/objects/object.h"
#include "ui/buttons/button_view.h"

void AvailableAccountPanel::OnCreate() {
  // The id is read at the tap, not here, so SetDetails may come later or be called again.
  Owner().Get<ButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnAccountSelected(_id); });
}

void AvailableAccountPanel::SetDetails(uint32_t id, std::string_view playerName, std::string_view level,
                                       std::string_view started, std::string_view updated) {
  _id = id;
  PlayerNameText->SetText(playerName);
  LevelText->SetText(level);
  IDText->SetText(ToText(id));
  StartedText->SetText(started);
  UpdatedText->SetText(updated);
}
