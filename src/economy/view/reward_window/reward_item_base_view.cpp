/*
 * Carries what the entries of the reward window share. Setup works out the times, looks up the
 * faders and calls the derived class's Show, which fills the entry through the helpers below.
 * Animate later uses those times and faders, so Setup has to come first.
 */
#include "economy/view/reward_window/reward_item_base_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/constants_manager.h"
#include "content/texts/shown_number.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/faders.h"

void RewardItemBaseView::Setup(const RewardItemBaseParams& reward) {
  // The speed multiplies the times, so a larger one is slower: 2 gives a wait of 0.4 s here and
  // 0.8 s below.
  _prefadeWaitTime = 0.2f * RewardSpeed();
  _textFadeInTime = _preSubtitleWaitTime = 0.4f * RewardSpeed();
  if (const auto texts = Part("RewardTextParent")) _rewardTextFader = texts->Get<TextFader>();
  if (const auto subtitle = Part("RewardSubtitleText")) _subtitleFader = subtitle->Get<TextFader>();
  Show(reward);
  for (const Handle<TextFader>& fader : {_rewardTextFader, _subtitleFader})
    if (fader) FadeIn(*fader);
  Log::Plain("Got Item Reward " + reward.ToString());
}

Task RewardItemBaseView::Animate() {
  if (!_animationLog.empty()) Log::Plain(_animationLog);
  // Without the first fader the subtitle is left out too, and the task ends after one frame.
  if (!_rewardTextFader) {
    co_await NextFrame();
    co_return;
  }
  co_await Seconds(_prefadeWaitTime);
  // Not awaited: the fade runs during the next wait, which is equally long, so the subtitle's turn
  // comes about when this one ends.
  FadeIn(*_rewardTextFader);
  co_await Seconds(_preSubtitleWaitTime);
  if (_subtitleFader) co_await FadeIn(*_subtitleFader);
}

TweenRun RewardItemBaseView::FadeIn(TextFader& fader) const {
  return Tween::To(fader, &TextFader::Alpha, &TextFader::SetAlpha, 1.f, _textFadeInTime, Ease::OutCubic);
}

Handle<Object> RewardItemBaseView::Part(std::string_view name) const {
  // A path is needed where parts share a name, as in "RewardDogBG/RewardIcon" and
  // "RewardSkinBG/RewardIcon".
  return name.find('/') == name.npos ? Owner().FindDeep(name) : Owner().Find(name);
}

void RewardItemBaseView::ShowText(std::string_view part, std::string_view key) const {
  const Handle<Object> label = Part(part);
  // An empty key clears the template's text instead of being looked up.
  if (label && key.empty()) return label->Get<LocalisedText>()->SetTextExplicit("");
  if (label) label->Get<LocalisedText>()->SetKeyAndUpdate(key);
}

void RewardItemBaseView::ShowAmount(int32_t amount) const {
  if (const auto label = Part("RewardAmountText")) label->Get<Label>()->SetText("+" + ShownNumber(amount));
}

// One that can't be had leaves the template's.
void RewardItemBaseView::LoadIcon(std::string_view part, std::string_view bundle, std::string_view name) const {
  const Handle<Object> icon = Part(part);
  if (!icon) return;
  // Holds its own copy of the handle and not the entry, so it uses no member when the sprite
  // arrives.
  const auto show = [icon](const auto& sprite) {
    if (sprite) icon->Get<Image>()->SetPicture(sprite);
  };
  Owner().GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundle, name, {*icon, show});
}

void RewardItemBaseView::PlaySound(std::string_view event) const {
  Owner().GetContainer().Get<IAudioInterface>().PlayOneShot(event);
}

float RewardItemBaseView::RewardSpeed() const { return Owner().GetContainer().Get<ConstantsManager>().UI.RewardSpeed; }
