/*
 * Lets the owner drive the profile card through IProfileInfoView without knowing its widgets.
 * Finished texts go in through SetName and SetMotto, drafts through the Update methods, and the
 * player's wishes come out as events or through the buttons handed out here. The implementation
 * reads the stored profile itself when a generator closes.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "profile/view/interfaces/i_profile_info_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/stub_factory.h"

// Used here only as a returned reference, so the declaration is enough.
class PlayerProfileData;

// The player's card: face, name, motto, posts and followers. Name and motto each give way to a generator.
class ProfileInfoView : public Component, public virtual IProfileInfoView {
 public:
  using Factory = StubFactory<ProfileInfoView>;

  void UpdatePostNumber(int32_t number) override;
  void SetName(std::string_view name) override;
  void SetMotto(std::string_view motto) override;
  // This and the next three fill the drafts inside the generators; the text on the card changes
  // only with SetName or SetMotto.
  void UpdateTitle(std::string_view title) override { _playerTitle->SetText(title); }
  void UpdateFirstName(std::string_view firstName) override { _playerFirstName->SetText(firstName); }
  void UpdateSurname(std::string_view surname) override { _playerSurname->SetText(surname); }
  void UpdateMotto(std::string_view motto) override { _mottoTemp->SetText(motto); }
  void NameGenerationDisplay(bool state) override;
  void MottoGenerationDisplay(bool state) override;
  Handle<IAvatarDisplayView> GetAvatarDisplayView() override;

  Handle<IButtonView> GetRandomTitleButton() const override { return _generateTitleButton; }
  Handle<IButtonView> GetRandomLastNameButton() const override { return _generateSurnameButton; }
  Handle<IButtonView> GetRandomFirstNameButton() const override { return _generateFirstNameButton; }
  Handle<IButtonView> GetRandomMottoButton() const override { return _generateMottoButton; }
  Handle<IButtonView> GetSaveNameButton() const override { return _nameAcceptButton; }
  Handle<IButtonView> GetSaveMottoButton() const override { return _mottoAcceptButton; }
  Handle<IButtonView> GetAvatarButton() const override { return _avatarButton; }

  void DestroySelf() override { Owner().Destroy(); }
  void Initialise(Container& container) override;

 private:
  // Plays the sound, raises the request and tints the background of the part that was rolled. The
  // closing of a generator uses it as well as the buttons.
  void Roll(Event<>& request, Image& background) const;
  const PlayerProfileData& Profile() const;

  // Empty until GetAvatarDisplayView is first called. Unlike the handles below it isn't listed in
  // DESCRIBE, as it is made in code.
  Handle<IAvatarDisplayView> _displayView;

  Handle<LocalisedText> _playerName, _motto;  // they ask for one until there is one
  // _mottoTemp holds the motto being tried out, while _motto above shows the accepted one.
  Handle<Label> _playerTitle, _playerFirstName, _playerSurname, _mottoTemp, _postNumber, _followers;
  Handle<Object> _nameGenerator, _mottoGenerator, _avatarDisplay;
  Handle<Image> _titleBG, _firstNameBG, _surnameBG, _mottoBG, _profilePic;
  Handle<ButtonView> _newNameButton, _generateTitleButton, _generateFirstNameButton, _generateSurnameButton,
      _nameAcceptButton, _nameCancel;
  Handle<ButtonView> _newMottoButton, _generateMottoButton, _mottoAcceptButton, _mottoCancel, _avatarButton;
  DESCRIBE(_playerName, _motto, _playerTitle, _playerFirstName, _playerSurname, _mottoTemp, _postNumber, _followers,
           _nameGenerator, _mottoGenerator, _avatarDisplay, _titleBG, _firstNameBG, _surnameBG, _mottoBG, _profilePic,
           _newNameButton, _generateTitleButton, _generateFirstNameButton, _generateSurnameButton, _nameAcceptButton,
           _nameCancel, _newMottoButton, _generateMottoButton, _mottoAcceptButton, _mottoCancel, _avatarButton)
};
