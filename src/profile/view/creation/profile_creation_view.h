/*
 * Declares a popup with two reroll buttons and the labels for the outcome. It keeps no name or
 * motto of its own beyond what the labels show.
 */
#pragma once
#include "engine/scene/drawing/label.h"
#include "profile/view/interfaces/i_profile_creation_view.h"
#include "ui/popups/popup_base_view.h"

// Where a new player rolls a name and a motto.
class ProfileCreationView : public PopupBaseView, public virtual IProfileCreationView {
 public:
  // Has to be called after each change to the profile, as nothing here watches for one.
  void UpdateUI() override;
  void Initialise(Container& container) override;

 private:
  Handle<ButtonView> _randomiseNameButton, _randomiseMottoButton;
  Handle<Label> _nameDisplay, _mottoDisplay, _namePlate;
  DESCRIBE_MORE(PopupBaseView, _randomiseNameButton, _randomiseMottoButton, _nameDisplay, _mottoDisplay, _namePlate)
};
