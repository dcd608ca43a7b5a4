#include "services/view/phone/phone_banner_view.h"

#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"

namespace {
constexpr float SlideSeconds = 0.25f, Margin = 8;
}

void PhoneBannerView::Connect(Container&) { _card->Clicked.Add<&PhoneScreen::DismissBanner>(Screen()); }

bool PhoneBannerView::Show() {
  const auto banner = Screen().GetBanner();
  if (!banner) return false;
  _sender->SetText(banner->Sender);
  _title->SetText(banner->Title);
  _text->SetText(banner->Text);
  _age = 0;
  _card->Owner().GetRect()->SetAnchoredPosition({0, Owner().GetRect()->Size().y});
  return true;
}

void PhoneBannerView::OnUpdate() {
  _age += Clock::UnscaledDelta();
  const float toNearerEnd = std::min(_age, static_cast<float>(PhoneScreen::BannerSeconds) - _age);
  const float away = 1 - std::clamp(toNearerEnd / SlideSeconds, 0.f, 1.f);
  RectTransform& card = *_card->Owner().GetRect();
  card.SetAnchoredPosition({0, away * away * (card.Size().y + Margin) - Margin});
}
