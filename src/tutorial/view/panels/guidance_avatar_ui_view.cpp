/*
 * Shows a guide's lines one after another, each with its speaker's picture. SetGuidance starts
 * Enter, which waits for a free moment and then calls ShowPanel; the loaded picture goes to
 * ShowSpeaker, and AnimateIn brings in the speaker and then the text. A tap on the blocker leads
 * to ShowNextPanel, which turns to the next line or asks to be closed. _canTapToEnd ties these
 * together: it is false from ShowPanel until AnimateIn is through.
 */
#include "tutorial/view/panels/guidance_avatar_ui_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/guidance_data.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/touch/touch.h"
#include "ui/ongoing_show.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

constexpr float StepTime = 0.3f, FadeTime = 0.16f;

}  // namespace

void GuidanceAvatarUIView::OnCreate() {
  BlockerPanel->OnButtonTap.Add(*this, [this](IButtonView&) { ShowNextPanel(); });
}

void GuidanceAvatarUIView::SetGuidance(const GuidanceData& guidance) {
  // Only the address is kept, so the guidance has to outlive its use in this view.
  _guidance = &guidance;
  _panelNum = 0;
  if (guidance.Items.empty()) return OnCloseRequested();
  _entrance = Start(Enter());
}

// What the player is just being shown ends first, and so does a stroke, unless a tap calls the guide. A dialog would
// cover the guide.
Task GuidanceAvatarUIView::Enter() {
  const auto isFree = [this] {
    return GetContainer().Get<OngoingShow>().IsOver() && Touches::All().empty() &&
           !GetContainer().Get<ISceneLoader>().IsUILoaded(UIScene::PopupUI);
  };
  // ShowNextPanel sets _isCalled before it checks _canTapToEnd, so a tap that can't turn the page
  // still ends this wait.
  if (!isFree()) co_await Until([&] { return _isCalled || isFree(); });
  // The fade isn't awaited, so the first picture loads meanwhile.
  Tween::Fade(*Owner().Get<AlphaGroup>(), 1, FadeTime);
  ShowPanel();
}

bool GuidanceAvatarUIView::ShowNextPanel() {
  _isCalled = true;
  if (!_canTapToEnd) return false;
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/NextLine");
  // With two items, the first accepted tap makes this 1 and shows the second line, and the next
  // makes it 2 and closes.
  if (++_panelNum < _guidance->Items.size()) {
    ShowPanel();
    return false;
  }
  OnCloseRequested();
  return true;
}

void GuidanceAvatarUIView::ShowPanel() {
  _canTapToEnd = false;
  const GuidanceItem& item = _guidance->Items[_panelNum];
  // The callback holds its own copy of the item, as the picture may arrive later.
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      "Guidance", item.PopupImage, {*this, [this, item](Asset<Sprite> picture) { ShowSpeaker(item, picture); }});
}

void GuidanceAvatarUIView::ShowSpeaker(const GuidanceItem& item, SpriteRef picture) {
  // A speaker on the same side as the last one stays in place; only a change of side moves the
  // holders.
  if (std::exchange(_isRight, item.AlignedRight) != item.AlignedRight) TakeSide(item.AlignedRight);
  Image& image = item.AlignedRight ? *AvatarImageRight : *AvatarImage;
  // Has to be asked before the picture is moved away in the next line. Without a picture the image
  // is switched off.
  image.SetEnabled(static_cast<bool>(picture));
  image.SetPicture(std::move(picture));
  GuidanceText->SetKeyAndUpdate(item.ID);
  Start(AnimateIn());
}

// Whoever spoke from the other side leaves, and the new one begins outside the screen.
void GuidanceAvatarUIView::TakeSide(bool isRight) {
  for (Object* left : {&AvatarImage->Owner(), _leftTail.Get()}) left->SetActive(!isRight);
  for (Object* right : {&AvatarImageRight->Owner(), _rightTail.Get()}) right->SetActive(isRight);
  // The offsets are those of the left side, and the right side mirrors them.
  const float side = isRight ? -1 : 1;
  AvatarHolder->SetLocalPosition(Vector2{side * _offscreenX, AvatarHolder->LocalPosition().y});
  _textHolder->SetLocalPosition(Vector2{side * _textX, _textHolder->LocalPosition().y});
}

Task GuidanceAvatarUIView::AnimateIn() {
  // The text stays invisible while the speaker slides in. Both steps take 0.3 seconds, so a tap
  // counts after about 0.6.
  _textHolder->SetLocalScale(0);
  co_await Tween::MoveLocal(*AvatarHolder, {0, AvatarHolder->LocalPosition().y}, StepTime, Ease::OutCubic);
  co_await Tween::Scale(*_textHolder, {-1, 1}, StepTime, Ease::OutBack);
  _canTapToEnd = true;
}

// Whatever lies behind takes touches again at once. A guide who still waits doesn't come any more.
void GuidanceAvatarUIView::CloseAction(Callback<> callback) {
  // Otherwise an Enter that still waits could fade the guide in again during the closing fade.
  _entrance.Stop();
  AlphaGroup& all = *Owner().Get<AlphaGroup>();
  all.IsDeaf = true;
  Tween::Fade(all, 0, FadeTime, Ease::InCubic).Then(std::move(callback));
}
