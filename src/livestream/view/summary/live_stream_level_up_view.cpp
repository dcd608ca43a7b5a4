/*
 * Builds the panel when it starts: the title, then a tile for each kind of unlock, whose request
 * for a popup is passed on with its kind and ids.
 */
#include "livestream/view/summary/live_stream_level_up_view.h"

#include "app/state/game_server_data.h"
#include "livestream/view/level_unlocks.h"
#include "livestream/view/summary/live_stream_level_up_stub.h"

void LiveStreamLevelUpView::OnStart() {
  // The stored level has not risen yet, so at level 4 the panel speaks of 5.
  const int32_t nextLevel = GetContainer().Get<GameServerData>().SanctuaryData.Level + 1;
  _title->SetKeyAndUpdate("LS_SUMMARY_LEVEL", {nextLevel});
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });

  const auto addCoinCap = [this](bool rises) {
    if (rises) AddTile(UnlockDisplayTypes::CoinCap, {});
  };
  LevelUnlocks::DoesCoinCapRise(GetContainer(), {*this, addCoinCap});
  for (auto& [kind, ids] : LevelUnlocks::Of(GetContainer(), nextLevel))
    if (kind != UnlockDisplayTypes::None) AddTile(kind, std::move(ids));
}

void LiveStreamLevelUpView::AddTile(UnlockDisplayTypes kind, std::vector<std::string> ids) {
  LiveStreamLevelUpStub& tile = GetContainer().Get<LiveStreamLevelUpStub::Factory>().Create(*_unlockContent);
  tile.Owner().Name = NameOf(kind);
  tile.Populate(kind);
  // The handler owns the ids, because the list they came from is gone after OnStart.
  tile.OnPopupRequested.Add(*this, [this, kind, ids = std::move(ids)] { OnPopupRequested(kind, ids); });
}
