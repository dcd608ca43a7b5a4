/*
 * Lays out the streams of a level: one boss card, or a locked sign in its place, and a carousel of
 * the others. Populate can be called again, as both halves clear what they showed before. Clicks
 * and pack requests from the cards are passed on as events of this view.
 */
#include "livestream/view/level_select/live_stream_level_select_ui_view.h"

#include "livestream/model/live_stream_level_manager.h"
#include "livestream/view/level_select/boss_level_card_view.h"
#include "livestream/view/level_select/live_stream_boss_locked_stub.h"

void LiveStreamLevelSelectUIView::OnCreate() {
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
}

void LiveStreamLevelSelectUIView::Populate(int32_t level) {
  const LiveStreamLevelManager& levels = GetContainer().Get<LiveStreamLevelManager>();
  ShowBoss(levels.GetBossLevel(level));
  ShowGrinds(levels.GetGrindLevels(level));
}

void LiveStreamLevelSelectUIView::ShowBoss(const LiveStreamRef& boss) {
  _bossContent->DestroyChildren();
  if (boss)
    Hook(GetContainer().Get<BossLevelCardView::Factory>().Create(*_bossContent, boss));
  else
    GetContainer().Get<LiveStreamBossLockedStub::Factory>().Create(*_bossContent);
}

void LiveStreamLevelSelectUIView::ShowGrinds(const std::vector<LiveStreamRef>& grinds) {
  // The carousel lets go of its items before the pages themselves are destroyed.
  _grindCarousel->Clear();
  for (const Handle<Object>& page : std::exchange(_pages, {})) page->Destroy();

  // A level without such streams still gets one page, which joins _pages and so is removed next
  // time like the cards.
  if (grinds.empty()) AddPage(_lockedLevelStub.Copy(_grindCarousel->Owner()));
  for (const LiveStreamRef& grind : grinds) {
    LevelCardView& card = GetContainer().Get<LevelCardView::Factory>().Create(_grindCarousel->Owner(), grind);
    Hook(card);
    AddPage(card.Owner());
  }
}

void LiveStreamLevelSelectUIView::AddPage(Object& page) {
  _pages.push_back(&page);
  _grindCarousel->AddItem(*page.GetRect());
}

// Boss and ordinary cards are both wired here, so listeners can't tell them apart except by the
// stream.
void LiveStreamLevelSelectUIView::Hook(LevelCardView& card) {
  card.OnClicked.Add(*this, [this](const LiveStreamRef& stream) { OnLevelSelected(stream); });
  card.OnShowPackRequested.Add(*this, [this](const auto&... pack) { OnShowPackRequested(pack...); });
}
