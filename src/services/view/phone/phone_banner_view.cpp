/*
 * Fills the card when the phone's banner changes and parks it above the screen, from where the
 * update slides it down and up again by its age alone.
 */
#include "services/view/phone/phone_banner_view.h"

#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"

namespace {
constexpr float SlideSeconds = 0.25f, Margin = 8, Width = 1020, SmallWidth = 336;
}

void PhoneBannerView::Connect(Container&) { _card->Clicked.Add<&PhoneScreen::DismissBanner>(Screen()); }

bool PhoneBannerView::Show() {
  const auto banner = Screen().GetBanner();
  if (!banner) return false;
  _sender->SetText(banner->Sender);
  _title->SetText(banner->Title);
  _text->SetText(banner->Text);
  _text->Owner().SetActive(!banner->IsSmall());
  _age = 0;
  _seconds = static_cast<float>(banner->Seconds());
  const Vector2 screen = Owner().GetRect()->Size();
  const float width = banner->IsSmall() ? SmallWidth : Width;
  RectTransform& card = *_card->Owner().GetRect();
  card.SetSize({width, card.Size().y});
  // Counted from the middle: with a screen 1080 wide, (336 - 1080) / 2 + 8 = -364 leaves 8 free at
  // the left edge.
  card.SetAnchoredPosition({banner->IsSmall() ? (width - screen.x) / 2 + Margin : 0, screen.y});
  return true;
}

void PhoneBannerView::OnUpdate() {
  _age += Clock::UnscaledDelta();
  const float toNearerEnd = std::min(_age, _seconds - _age);
  const float away = 1 - std::clamp(toNearerEnd / SlideSeconds, 0.f, 1.f);
  RectTransform& card = *_card->Owner().GetRect();
  // Fully away gives the card's own height, just out of sight; at rest it hangs 8 below the top.
  card.SetAnchoredPosition({card.AnchoredPosition().x, away * away * (card.Size().y + Margin) - Margin});
}
