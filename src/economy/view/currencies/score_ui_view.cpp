/*
 * Shows one currency's amount and moves it from an old value to a new one. An animated change ends
 * in CountUp, which redraws the number frame by frame through Show; changes that come with a
 * position first send a stream of items and a popup from that place, and the count waits for the
 * stream. One TaskRun holds the count, so a new change stops the one before it. Popups run on
 * their own and may overlap.
 */
#include "economy/view/currencies/score_ui_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/every.h"
#include "shop/model/big_currency_effect_manager.h"
#include "ui/buttons/button_view.h"
#include "utility/values/string_extensions.h"

namespace {

constexpr float CountUpTime = 1.5f, PopupTime = 2, BubbleCheckTime = 0.2f;
constexpr Color RoomLeft{0.9607843f, 0.7921569f, 0.37254903f, 1}, Capped{0.9607843f, 0.3764706f, 0.37254903f, 1};

}  // namespace

void ScoreUIView::Initialise(Container& container) {
  _audioInterface = &container.Get<IAudioInterface>();
  _group = Owner().Get<AlphaGroup>();
  Owner().Get<ButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnPurchaseCurrencyRequested(); });
  container.Get<BigCurrencyEffectManager>().OnEffectRequested.Add<&ScoreUIView::HandleBigEffect>(*this);
  // Redraws with the remembered score and cap, which also stops a count under way.
  container.Get<ILocalisationManager>().OnLanguageChanged.Add(
      *this, [this](SystemLanguage) { SetAtOnce(_currentScore, _cap); });
}

void ScoreUIView::OnUpdate() {
  if (!Every(BubbleCheckTime, _sinceBubbleCheck)) return;
  _group->IsDeaf = _dogBubbles.IsAnyUnder(*Owner().GetRect());
  _group->Alpha = _group->IsDeaf ? DogBubbles::FadedAlpha : 1;
}

void ScoreUIView::SetAtOnce(int32_t score, Cap cap) {
  _countUp.Stop();
  _currentScore = score;
  Show(score, cap);
}

void ScoreUIView::UpdateScore(std::string_view, int32_t score) {
  if (score < _currentScore) itemFlyView->Owner().SetActive(false);
  CountTo(score, {});
}

void ScoreUIView::UpdateScore(std::string_view scoreType, int32_t score, int32_t cap) {
  itemFlyView->Owner().SetActive(false);
  PlayScoreAudio(scoreType, score - _currentScore);
  CountTo(score, cap);
}

void ScoreUIView::CountTo(int32_t score, Cap cap) {
  if (score < _currentScore) _iconImage->Play("ScaleShake@Currency");
  _countUp.Stop();
  // _currentScore takes the new score at once, while the label still counts from the old one.
  // Should another change come meanwhile, it starts from this score and not from the number then
  // on show.
  _countUp = Start(CountUp(std::exchange(_currentScore, score), score, cap, false));
}

void ScoreUIView::UpdateScore(std::string_view scoreType, int32_t from, int32_t to, Vector3 position) {
  FlyInAndCount(scoreType, from, to, {}, position);
}

void ScoreUIView::UpdateScore(std::string_view scoreType, int32_t from, int32_t to, int32_t cap, Vector3 position) {
  FlyInAndCount(scoreType, from, to, cap, position);
}

void ScoreUIView::FlyInAndCount(std::string_view scoreType, int32_t from, int32_t to, Cap cap, Vector3 position) {
  _countUp.Stop();
  // Comes before the count is started, because CountUp asks the particles whether any are still
  // coming.
  ShowGain(to - from, position);
  _countUp = Start(CountUp(from, to, cap, true));
  PlayScoreAudio(scoreType, _currentScore - from);
}

void ScoreUIView::HandleBigEffect(RewardTypes type, Vector3 position, int32_t count) {
  if (type != _type) return;
  ShowGain(count, position);
  PlayScoreAudio(NameOf(type), count);
}

void ScoreUIView::ShowGain(int32_t gain, Vector3 position) {
  itemFlyView->Owner().SetActive(true);
  itemFlyView->SetPositions(position);
  itemFlyView->DefineProperties(gain);
  itemFlyView->Play();
  Start(ShowAmountPopup("+" + ShownNumber(gain), position));
}

void ScoreUIView::ShowFullDisplay(Vector3 position) {
  const std::string full = GetContainer().Get<ILocalisationManager>().GetString("PURSE_FULL");
  Start(ShowAmountPopup("<color=red>" + full + "</color>", position));
}

Task ScoreUIView::CountUp(int32_t from, int32_t to, Cap cap, bool waitsForFlyIn) {
  Show(from, cap);
  while (waitsForFlyIn && itemFlyView->Particle().IsComing()) co_await NextFrame();
  for (double elapsed = 0; elapsed < CountUpTime; elapsed += Clock::Delta()) {
    // From 100 to 400, half-way through at 0.75 seconds, this shows 250. The difference is taken
    // as a double, so that it can't overflow int32_t.
    Show(RoundToInt(from + (static_cast<double>(to) - from) * elapsed / CountUpTime), cap);
    co_await NextFrame();
  }
  // The loop ends before its share reaches 1, so the exact score is written here.
  Show(to, cap);
}

// The text is taken by value because the task outlives the caller's temporary string.
Task ScoreUIView::ShowAmountPopup(std::string text, Vector3 position) {
  const Handle<Object> popup = &_amountPopup.Copy(*Owner().Parent());
  popup->SetPosition(Vector2(position));
  popup->GetInChildren<Label>()->SetText(text);
  for (float elapsed = 0; elapsed < PopupTime; elapsed += Clock::Delta()) {
    popup->SetLocalScale(AmountScaleCurve.At(elapsed / PopupTime));
    co_await NextFrame();
  }
  popup->Destroy();
}

void ScoreUIView::Show(int32_t score, Cap cap) {
  _cap = cap;
  _scoreText->SetText(ShownNumber(score));
  if (cap && _capText) _capText->SetText("/ " + ShownNumber(*cap));
  if (!cap || !_slider) return;
  const bool isCapped = score >= *cap;
  // A score of 250 with a cap of 1000 gives 0.25 * 0.8 + 0.2 = 0.4. Reaching the cap jumps to 1,
  // and that branch also keeps a score of 0 from being divided by a cap of 0.
  _slider->SetValue(isCapped ? 1 : static_cast<float>(score) / static_cast<float>(*cap) * 0.8f + 0.2f);
  _fillImage->Tint = isCapped ? Capped : RoomLeft;
  _iconCapped->SetActive(isCapped);
}

void ScoreUIView::PlayScoreAudio(std::string_view scoreType, int32_t gain) const {
  // A gain of 0 sounds like spending, and a name other than HC or SC makes no sound.
  if (scoreType == "HC")
    _audioInterface->PlayOneShot(gain < 1 ? "event:/SFX/Rewards/SpendHC" : "event:/SFX/Rewards/ReceiveHC");
  if (scoreType == "SC")
    _audioInterface->PlayOneShot(gain < 1 ? "event:/SFX/Rewards/SpendSC" : "event:/SFX/Rewards/ReceiveSC");
}
