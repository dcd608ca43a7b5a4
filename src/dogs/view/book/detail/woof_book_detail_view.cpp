/*
 * Runs the sliding panel of one dog. Both Show methods go through TurnTo, which slides the panel
 * in the first time, takes over a new dog, marks the tab and empties the scroll area; they then
 * create the page in it and pass its events on as the view's own. A null dog means the one already
 * held, which is how the tab clicks switch pages. OnUpdate keeps the badges in step with that dog.
 */
#include "dogs/view/book/detail/woof_book_detail_view.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"
#include "dogs/view/book/friendship/woof_book_detail_panel_friendship.h"
#include "dogs/view/book/profile/woof_book_detail_panel_stats.h"

namespace {

constexpr float MoveInPause = 0.2f, MoveInTime = 0.4f, MoveOutTime = 0.3f;

}  // namespace

void WoofBookDetailView::Initialise(Container&) {
  _backButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
}

void WoofBookDetailView::OnCreate() {
  // TurnTo gives this same panel a WoofBookTabs value as a number, so the enum has to agree with
  // the 0 and 1 used here.
  _tabPanel->RegisterTabClickEvent(0, {*this, [this] { ShowDogDetail(nullptr); }});
  _tabPanel->RegisterTabClickEvent(1, {*this, [this] {
                                         ShowDogFriendship(nullptr);
                                         OnFriendshipTabChosen();
                                       }});
}

// --- the tabs

void WoofBookDetailView::HandleOnTabSelected(WoofBookTabs selectedTab) {
  // This way in plays a sound and, unlike the tab click above, does not raise
  // OnFriendshipTabChosen.
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/SubmenuOpen");
  if (selectedTab == WoofBookTabs::Friendship)
    ShowDogFriendship(nullptr);
  else
    ShowDogDetail(nullptr);
}

void WoofBookDetailView::ShowDogDetail(Handle<DogModel> dog) {
  if (!TurnTo(WoofBookTabs::Profile, dog)) return;
  auto& page =
      GetContainer().Get<WoofBookDetailPanelStats::Factory>().Create(_detailScrollPanel->Content->Owner(), *_dogModel);
  page.OnWardrobeButtonPressed.Add(*this, [this] { OnWardrobeButtonPressed(); });
}

void WoofBookDetailView::ShowDogFriendship(Handle<DogModel> dog) {
  if (!TurnTo(WoofBookTabs::Friendship, dog)) return;
  auto& page = GetContainer().Get<WoofBookDetailPanelFriendship::Factory>().Create(_detailScrollPanel->Content->Owner(),
                                                                                   *_dogModel);
  page.OnCollectRewardRequested.Add(*this, [this](int32_t level) { OnCollectRewardRequested(level); });
}

bool WoofBookDetailView::TurnTo(WoofBookTabs tab, const Handle<DogModel>& dog) {
  // Nothing in this class clears the flag again, so the panel slides in once in its life.
  if (!std::exchange(_isMovedIn, true)) ParentMoveIn();
  if (dog) {
    // Has to be set before LoadHeader, which reads the dog from the field.
    _dogModel = dog;
    LoadHeader();
  }
  _detailTabsPanel->CurrentTab = tab;
  _tabPanel->SelectedViewOf(static_cast<int32_t>(tab));
  _detailScrollPanel->Content->Owner().DestroyChildren();
  _detailScrollPanel->ScrollToStart();
  // False only if no dog has been given so far; the callers rely on it before they dereference
  // _dogModel.
  return static_cast<bool>(_dogModel);
}

void WoofBookDetailView::LoadHeader() {
  const DogModel& dog = *_dogModel;
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  // A rate of 0.05 a second is shown as 3 a minute.
  const float perMinute = GetContainer().Get<DogLoyaltyManager>().CalculateLoyaltyPerSecond(dog) * 60;
  _dogName->SetText(texts.GetString(dog.ID));
  // A yarn that waits counts as a finished level: the bar is full and the amount still needed
  // below is 0, whatever the dog's XP.
  _loyaltyBar->Amount = dog.GetWaitingYarn() ? 1 : dog.HeartFill();
  _nextLevelText->SetText(
      dog.HasToldAllStories()
          ? " " + texts.GetString("ALLSTORIESTOLD")
          : Format(" {0}: <color=#F26E79ff>{1}", {texts.GetString("NEEDEDFORNEXTSTORY"),
                                                  ShownNumber(dog.GetWaitingYarn() ? 0 : dog.XPToNextLevel())}));
  _heartPerMinText->SetText(
      Format(" / {0}: <color=#F26E79ff>{1}", {texts.GetString("MINUTE"), ShownNumber(perMinute, "0.0")}));
  LoadPicture(GetContainer().Get<AssetBundleManager>(), dog.ID, dog.Description->Icon, _iconSprite);
}

void WoofBookDetailView::OnUpdate() {
  if (!_dogModel) return;
  _detailTabsPanel->SetProfileAttention(_dogModel->UnlocksPending());
  _detailTabsPanel->SetFriendshipAttention(_dogModel->RewardsPending());
}

// --- coming and going

void WoofBookDetailView::ParentMoveIn() {
  // One panel width to the right: at a width of 1080 it starts at (1080, 0) and slides to (0, 0).
  // ParentMoveOut uses the same point as its goal.
  _parentNodeOriPos = {Owner().GetRect()->Size().x, 0};
  _parentNode->Stretch();
  _parentNode->SetAnchoredPosition(_parentNodeOriPos);
  _slide = Tween::Slide(*_parentNode, {}, MoveInTime).After(MoveInPause);
}

void WoofBookDetailView::ParentMoveOut(Callback<> callback) {
  _isOut = true;
  // The way in takes 0.6 seconds with its pause, so it may still be running; stopped, it can't
  // pull the node against the way out.
  _slide.Stop();
  _slide = Tween::Slide(*_parentNode, _parentNodeOriPos, MoveOutTime).Then(std::move(callback));
  Tween::Fade(*_shade, 0, MoveOutTime);
}
