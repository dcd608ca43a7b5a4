/*
 * Turns taps on the profile card into events for its owner and shows the values the owner sends
 * back. Name and motto each switch between the finished text and a generator: a roll asks for a
 * new part, accepting asks for the result to be kept, and SetName or SetMotto shows it and closes
 * the generator. Closing one while the profile has no such text rolls and accepts on the player's
 * behalf.
 */
#include "profile/view/window/profile_info_view.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "profile/model/posts.h"
#include "profile/view/faces/avatar_display_view.h"

namespace {

constexpr Color RolledColor{0.9372549f, 0.8f, 0.4392157f, 1};
constexpr std::string_view CountFormat = "{0}: <color=#FFF4C5FF>{1}</color>";

}  // namespace

void ProfileInfoView::Initialise(Container&) {
  // The action is copied into the listener, as the lambdas passed in are gone once Initialise
  // returns.
  const auto onTap = [this](const Handle<ButtonView>& button, auto action) {
    button->OnButtonTap.Add(*this, [action](IButtonView&) { action(); });
  };
  onTap(_newNameButton, [this] { NameGenerationDisplay(true); });
  onTap(_generateTitleButton, [this] { Roll(OnTitleRequested, *_titleBG); });
  onTap(_generateFirstNameButton, [this] { Roll(OnFirstNameRequested, *_firstNameBG); });
  onTap(_generateSurnameButton, [this] { Roll(OnSurnameRequested, *_surnameBG); });
  onTap(_nameAcceptButton, [this] { OnNameAcceptRequested(); });
  onTap(_nameCancel, [this] { NameGenerationDisplay(false); });

  onTap(_newMottoButton, [this] { MottoGenerationDisplay(true); });
  onTap(_generateMottoButton, [this] { Roll(OnMottoRequested, *_mottoBG); });
  onTap(_mottoAcceptButton, [this] { OnMottoAcceptRequested(); });
  onTap(_mottoCancel, [this] { MottoGenerationDisplay(false); });

  onTap(_avatarButton, [this] { OnAvatarGenerationRequested(); });
}

void ProfileInfoView::Roll(Event<>& request, Image& background) const {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/Randomise");
  request();
  background.Tint = RolledColor;
}

// The follower count is worked out from the number of posts, so the one number renews both labels.
void ProfileInfoView::UpdatePostNumber(int32_t number) {
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  _postNumber->SetText(Format(CountFormat, {texts.GetString("POSTS"), ShownNumber(number)}));
  _followers->SetText(Format(CountFormat, {texts.GetString("FOLLOWERS"), ShownNumber(Posts::Followers(number))}));
}

void ProfileInfoView::SetName(std::string_view name) {
  _playerName->SetTextExplicit(name);
  // Closing looks into the profile, so the name must be stored there before this is called;
  // otherwise another would be rolled at once.
  NameGenerationDisplay(false);
}

void ProfileInfoView::SetMotto(std::string_view motto) {
  _motto->SetTextExplicit(motto);
  MottoGenerationDisplay(false);
}

void ProfileInfoView::NameGenerationDisplay(bool state) {
  _nameGenerator->SetActive(state);
  _playerName->Owner().SetActive(!state);
  _newNameButton->SetVisible(!state);
  // Reached on cancel too, so a player without a name can't leave the generator empty-handed: all
  // three parts are rolled, then accepted.
  if (state || !Profile().PlayerName.empty()) return;
  Roll(OnTitleRequested, *_titleBG);
  Roll(OnFirstNameRequested, *_firstNameBG);
  Roll(OnSurnameRequested, *_surnameBG);
  OnNameAcceptRequested();
}

void ProfileInfoView::MottoGenerationDisplay(bool state) {
  _mottoGenerator->SetActive(state);
  _motto->Owner().SetActive(!state);
  _newMottoButton->SetVisible(!state);
  // As with the name, but the motto is a single part, so one roll is enough.
  if (state || !Profile().PlayerMotto.empty()) return;
  Roll(OnMottoRequested, *_mottoBG);
  OnMottoAcceptRequested();
}

// The display stays, so that the old face is seen until the new one is whole.
Handle<IAvatarDisplayView> ProfileInfoView::GetAvatarDisplayView() {
  // Created at the first call and used again later; CreateAvatar runs on each call.
  if (!_displayView) _displayView = &GetContainer().Get<AvatarDisplayView::Factory>().Create(*_avatarDisplay);
  _displayView->CreateAvatar();
  _profilePic->SetAlpha(0);
  return _displayView;
}

const PlayerProfileData& ProfileInfoView::Profile() const { return GetContainer().Get<GameServerData>().ProfileData; }
