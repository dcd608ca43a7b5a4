/*
 * Builds the path of hearts and puts the dog's figure on it. SetElements has to come before
 * OnStart, which does nothing without a dog. SetUpStoryViews then spawns the hearts, fills them by
 * the dog's level, asks for the gifts and starts one of two tasks: one sets the figure down, the
 * other lets it walk from the heart before. Both tasks wait a frame for the layout before they
 * scroll.
 */
#include "dogs/view/book/friendship/woof_book_detail_panel_friendship.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"
#include "engine/motion/tween.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/scroll_area.h"
#include "ui/ongoing_show.h"

namespace {

constexpr float WalkStart = 1.5f, WalkTime = 3, WaddleDegrees = 20, WaddlesPerSecond = 5;

}  // namespace

void WoofBookDetailPanelFriendship::SetElements(DogModel& dog) {
  _dogModel = &dog;
  auto& bundles = GetContainer().Get<AssetBundleManager>();
  const DogDescription& row = *dog.Description;
  LoadPicture(bundles, row.ID, row.WoofbookIcon, _faceIcon);
  LoadPicture(bundles, row.ID, row.WoofbookIcon, _faceIconEnd);
  LoadPicture(bundles, row.ID, row.WoofbookDog, _dogIcon);
}

void WoofBookDetailPanelFriendship::OnStart() {
  if (!_dogModel) return;
  _dogName->SetKeyAndUpdate("DOGS_JOURNEY", {GetContainer().Get<ILocalisationManager>().GetString(_dogModel->ID)});
  _allYarns = _dogModel->GetAllStoryYarns();
  if (std::ranges::any_of(_allYarns, [](const DogYarn* yarn) { return yarn->UnlockLevel > 0; })) SetUpStoryViews();
}

// --- hearts and gifts

void WoofBookDetailPanelFriendship::SetUpStoryViews() {
  // The first yarn has no heart, so the heart at index i belongs to yarn i + 1, and five yarns
  // make four hearts.
  const int32_t level = _dogModel->Level, hearts = static_cast<int32_t>(_allYarns.size()) - 1;
  SpawnViews(hearts);
  if (!_storyViews.empty()) _storyViews.back()->SetLast();
  // Level 3 is the heart at index 2. At level 0, or beyond the last heart, there is none, and the
  // figure is not placed.
  if (level >= 1 && level <= std::ssize(_storyViews)) _currentHeart = _storyViews[level - 1];
  FillHearts();
  // PlaceRewards indexes _storyViews, so the hearts have to be spawned before this callback can
  // run.
  GetContainer().Get<DatabaseManager>().RewardBundles.EnsureAssetLoaded({*this, [this] { PlaceRewards(); }});
  // Reads ShowWoofBook before it is cleared below, so the walk is shown once for each time the
  // flag is set.
  if (_currentHeart) Start(_dogModel->ShowWoofBook && level > 1 ? AnimateDogMove() : EnsureDogPosition());
  _endBanner->SetActive(true);
  _dogModel->ShowWoofBook = false;
}

// The grid fills its rows from the left, so every second one gets its hearts backwards, after what it lacks.
void WoofBookDetailPanelFriendship::SpawnViews(int32_t totalCount) {
  if (COLUMN_COUNT <= 0) return;
  const auto& factory = GetContainer().Get<WoofBookFriendshipStoryView::Factory>();
  _storyViews.resize(totalCount);
  for (int32_t first = 0; first < totalCount; first += COLUMN_COUNT) {
    const bool isBackwards = first / COLUMN_COUNT % 2 == 1;
    for (int32_t column = 0; column < COLUMN_COUNT; ++column) {
      // With three columns and five hearts the second row asks for indices 5, 4 and 3: a filler,
      // then the fifth heart, then the fourth.
      const int32_t index = first + (isBackwards ? COLUMN_COUNT - 1 - column : column);
      if (index < totalCount)
        _storyViews[index] = &factory.Create(*_scrollContent, index + 1);
      else if (isBackwards)
        Object::Create("Filler", *_scrollContent).Add<RectTransform>();
    }
  }
}

void WoofBookDetailPanelFriendship::FillHearts() {
  const int32_t level = _dogModel->Level, standing = CalculateDogIntendedPosition();
  for (int32_t i = 0; i < std::ssize(_storyViews); ++i) {
    WoofBookFriendshipStoryView& heart = *_storyViews[i];
    // Comes before SetSkinReward, which leaves a heart alone once it is full. At level 3, indices
    // 0 to 2 are full and index 3 shows the progress.
    if (i < level) heart.FillHeart();
    if (i == level) heart.SetHeartFill(_dogModel->HeartFill());
    if (i < standing) heart.FillPath();
    heart.SetSkinReward(_allYarns[i + 1]->HasSkinUnlock);
  }
}

void WoofBookDetailPanelFriendship::PlaceRewards() {
  if (!_dogModel) return;
  const auto& bundles = GetContainer().Get<DatabaseManager>().RewardBundles;
  for (const DogDescription::LevelReward& reward : _dogModel->Description->ChapterRewardBundleIDs) {
    // Levels above the number of hearts are skipped, which keeps the index below within the list.
    if (std::ranges::count(_dogModel->CollectedLevelRewards, reward.Level) || reward.Level > std::ssize(_storyViews))
      continue;
    if (reward.Level < 1) return;
    const auto bundle = bundles.GetItemSynchronous(reward.RewardBundle);
    if (!bundle) continue;
    WoofBookFriendshipStoryView& heart = *_storyViews[reward.Level - 1];
    heart.SetReward(reward.Level,
                    std::ranges::count(bundle->Payload, RewardTypes::Dog, &RewardBundleItem::RewardType) > 0);
    heart.OnRewardRequested.Add<&WoofBookDetailPanelFriendship::BubbleUpOnRewardRequested>(*this);
    if (_dogModel->IsRewardAvailableForClaim(reward.Level)) heart.AnimateReward(true);
  }
}

// --- the figure

int32_t WoofBookDetailPanelFriendship::CalculateDogIntendedPosition() const {
  // At level 4 this is index 3 once the yarn is played and 2 before that. At level 1 with the yarn
  // unplayed, the lower bound turns -1 into 0.
  return std::max(0, _dogModel->Level - (_dogModel->IsYarnForCurrentLevelPlayed() ? 1 : 2));
}

void WoofBookDetailPanelFriendship::SetDogParent(Object& position) {
  // Needs _currentHeart; SetUpStoryViews starts the two tasks that come here only when it is set.
  // With three hearts in a row, heart 4 gives row 1, which is odd, so the figure isn't mirrored.
  const bool leadsLeft = (_currentHeart->HeartNumber() - 1) / WoofBookFriendshipStoryView::HeartsInRow % 2 == 1;
  _dogHolder->SetParent(position, Object::Keep::LocalPlace);
  _dogHolder->SetLocalScale({leadsLeft ? 1.f : -1.f, 1, 1});
}

Task WoofBookDetailPanelFriendship::EnsureDogPosition() {
  const Handle<WoofBookFriendshipStoryView> heart = _storyViews[CalculateDogIntendedPosition()];
  SetDogParent(heart->DogPosition());
  co_await NextFrame();  // for the page to be laid out
  ScrollTo(*heart);
}

Task WoofBookDetailPanelFriendship::AnimateDogMove() {
  GetContainer().Get<OngoingShow>().Last(WalkStart + WalkTime);
  const int32_t standing = CalculateDogIntendedPosition();
  // When the figure stands on the first heart, start and target are the same, and no path is
  // filled.
  const Handle<WoofBookFriendshipStoryView> start = _storyViews[std::max(standing - 1, 0)],
                                            target = _storyViews[standing];
  Object& place = target->DogPosition();
  SetDogParent(place);
  co_await NextFrame();
  ScrollTo(*target);

  // All points are in the space of the target's place, the figure's parent by now. The way runs
  // from the old heart over its bends to zero, which is the place itself.
  std::vector<Vector2> way{place.ToLocal(Vector2(start->DogPosition().Position()))};
  for (const Vector2 bend : start->BendPoints()) way.push_back(place.ToLocal(bend));
  way.emplace_back();
  _dogHolder->SetLocalPosition(way.front());
  // Not awaited: the path fills at 0.75 a second, so it takes about 1.3 seconds and is normally
  // full before the figure sets off after 1.5.
  if (start != target) start->Start(start->AnimatePath());

  co_await Seconds(WalkStart);
  Tween::ShakeRotation(*_dogHolder, WaddleDegrees, WalkTime, WaddlesPerSecond, false);
  co_await Tween::MoveAlong(*_dogHolder, way, WalkTime);
  _dogHolder->SetLocalPosition(Vector2{});
  target->AnimateHeart();
}

void WoofBookDetailPanelFriendship::ScrollTo(const WoofBookFriendshipStoryView& heart) const {
  if (const auto scroll = Owner().GetInParents<ScrollArea>()) scroll->ScrollTo(heart.Owner());
}
