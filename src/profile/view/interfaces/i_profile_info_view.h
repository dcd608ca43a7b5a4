#pragma once
#include <cstdint>
#include <string_view>

#include "profile/view/interfaces/i_avatar_display_view.h"
#include "ui/buttons/i_button_view.h"

struct IProfileInfoView : virtual IView {
  Event<> OnTitleRequested, OnFirstNameRequested, OnSurnameRequested, OnMottoRequested;
  Event<> OnNameAcceptRequested, OnMottoAcceptRequested, OnAvatarGenerationRequested;

  virtual void UpdatePostNumber(int32_t number) = 0;  // and the followers that go with it

  // What has been accepted; these close their generator.
  virtual void SetName(std::string_view name) = 0;
  virtual void SetMotto(std::string_view motto) = 0;

  // What has been rolled.
  virtual void UpdateTitle(std::string_view title) = 0;
  virtual void UpdateFirstName(std::string_view firstName) = 0;
  virtual void UpdateSurname(std::string_view surname) = 0;
  virtual void UpdateMotto(std::string_view motto) = 0;

  // Closed while the profile has no name, or no motto, a generator rolls one and asks for it to be accepted.
  virtual void NameGenerationDisplay(bool state) = 0;
  virtual void MottoGenerationDisplay(bool state) = 0;

  virtual Handle<IAvatarDisplayView> GetAvatarDisplayView() = 0;  // shows the saved avatar

  virtual Handle<IButtonView> GetRandomTitleButton() const = 0;
  virtual Handle<IButtonView> GetRandomLastNameButton() const = 0;
  virtual Handle<IButtonView> GetRandomFirstNameButton() const = 0;
  virtual Handle<IButtonView> GetRandomMottoButton() const = 0;
  virtual Handle<IButtonView> GetSaveNameButton() const = 0;
  virtual Handle<IButtonView> GetSaveMottoButton() const = 0;
  virtual Handle<IButtonView> GetAvatarButton() const = 0;
};
