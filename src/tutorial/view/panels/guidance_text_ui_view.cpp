/*
 * Shows one line of help in a panel that can be tucked away. SetGuidance compares the new id with
 * the shown one and picks the clip for arriving, leaving or swapping. ToggleMinimised slides
 * _backing between its two places, while OnLateUpdate shifts _slot sideways every frame.
 */
#include "tutorial/view/panels/guidance_text_ui_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/rows/guidance_data.h"
#include "engine/scene/drawing/canvas.h"
#include "ui/hud/window_dog.h"
#include "ui/layout/glide.h"

void GuidanceTextUIView::OnCreate() {
  GuidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
  _minimiseButton->OnButtonTap.Add<&GuidanceTextUIView::ToggleMinimised>(*this);
}

void GuidanceTextUIView::SetGuidance(Maybe<const GuidanceData> guidance) {
  const std::string before = std::exchange(_guidanceID, guidance ? guidance->ID : "");
  // The same id again changes nothing, so repeated calls don't restart a clip.
  if (_guidanceID == before) return;
  GuidanceText->SetKeyAndUpdate(_guidanceID.empty() ? "" : _guidanceID + "_DESC");
  if (_guidanceID.empty()) return _anim->Play("MoveOut");
  _anim->Owner().SetActive(true);
  if (!before.empty()) return _anim->Play("MoveOutIn");
  _anim->Play("MoveIn");
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/TutorialPanel");
}

void GuidanceTextUIView::ToggleMinimised(IButtonView&) {
  _minimised = !_minimised;
  _slide.Stop();
  _slide = Tween::Slide(*_backing, _minimised ? _posMin : _posMax, 0.5f, Ease::Linear);
  _minimiseButton->Owner().SetLocalRotation(_minimised ? 90 : -90);
}

// On a narrow screen it stands aside for a dog that looks over a window's edge.
void GuidanceTextUIView::OnLateUpdate() {
  const float scale = Canvas::Of(Owner())->Scale();
  const Vector2 now = _slot->AnchoredPosition();
  Rect middle = _slot->WorldBounds();
  // Takes off the panel's own shift, so that the way clear is measured from x 0 and doesn't feed
  // on the last result. At scale 2 and x 30 the bounds move back by 60.
  middle.x -= now.x * scale;
  const float aside = WindowDog::WayClear(middle, middle.Center().x) / scale;
  _slot->SetAnchoredPosition(Glide(now, {aside, now.y}));
}
