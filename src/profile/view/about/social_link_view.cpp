/*
 * Writes the link's reward on its badge and reports taps by type. A button left at None logs its
 * path and gets no tap handler.
 */
#include "profile/view/about/social_link_view.h"

#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"

void SocialLinkView::OnCreate() {
  if (ButtonType == NewsSocialButtonTypes::None)
    return Log::Warning(
        "Uh oh! A social/game button in the news view hasn't been setup properly, so clicking on it won't work: " +
        Owner().Path());
  _incentiveAmount->SetText("+" + ShownNumber(SocialLinkData::RewardOf(ButtonType)));
  Owner().Get<ButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnTapped(ButtonType); });
}
