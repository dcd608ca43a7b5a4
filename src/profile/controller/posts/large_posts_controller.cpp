/*
 * Shows one story at a time from the profile's unlocked stories and lets the player step through
 * them and post them. The constructor turns the given story into an index, and everything later
 * reads the list through that index, so the list must not be reordered while the viewer is open.
 * Closing runs in stages: the closing animation, then the unloading of the scene, then
 * OnCloseRequested.
 */
#include "profile/controller/posts/large_posts_controller.h"

#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "economy/model/i_reward_manager.h"
#include "profile/model/posts.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

LargePostsController::LargePostsController(Container& container, const StoryElement& story)
    : WindowController(container, UIScene::LargePostsUI, "LargePostsUI"),
      _questManager(container.Get<InteractionEventManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _rewardController(container.Get<IRewardManager>()),
      _localisationManager(container.Get<ILocalisationManager>()) {
  // Matched by ID, so the caller may pass a copy. The story must be in the list: otherwise the
  // index equals the list's size and at() in Story() throws.
  const auto& stories = _gameServerData.ProfileData.UnlockedStories;
  currentIndex = static_cast<int32_t>(std::ranges::find(stories, story.ID, &StoryElement::ID) - stories.begin());
}

void LargePostsController::Fill(ILargePostsView& view) {
  view.OnNextRequested.Add<&LargePostsController::Move>(*this);
  view.OnWritePostRequested.Add<&LargePostsController::WritePost>(*this);
  view.SetShareCallback({*this, [this] { _view->HideShareButton(); }},
                        {*this, [this] { _view->DisplayFailedToShare(""); }});
  ShowPost();
  // The content goes in first, then the animation starts from the position that AniShowPost stored
  // earlier.
  view.AniShowPost(_tmpPostPos);
}

int32_t LargePostsController::PostCount() const {
  return static_cast<int32_t>(_gameServerData.ProfileData.UnlockedStories.size());
}

StoryElement& LargePostsController::Story() const {
  return _gameServerData.ProfileData.UnlockedStories.at(currentIndex);
}

void LargePostsController::ShowPost() {
  // With three posts, index 0 offers only next, index 1 both, and index 2 only previous; a single
  // post offers neither.
  _view->ShowNext(currentIndex < PostCount() - 1);
  _view->ShowPrevious(currentIndex > 0);
  _view->ShowPost(Story());
}

void LargePostsController::Move(bool next) {
  // Stepping past an end stays there: with three posts, next at index 2 gives 3, which is clamped
  // back to 2. The list must not be empty, as clamp needs an upper bound of at least 0.
  currentIndex = std::clamp(currentIndex + (next ? 1 : -1), 0, PostCount() - 1);
  ShowPost();
}

void LargePostsController::WritePost() {
  // Story() refers to the entry in the profile itself, so the flag has to be set before the save,
  // and before AnnounceFollowers counts the written posts.
  Story().IsPosted = true;
  _gameServerData.SaveState(false);
  OnRefreshPost(Story());
  AnnounceFollowers();
  _questManager.ObserveInteraction(InteractionIDs::PROFILE_STORY_POST, 1);
  _questManager.ObserveInteraction(InteractionIDs::PROFILE_STORY_POST_ID(Story().ID), 1);
}

void LargePostsController::AnnounceFollowers() {
  const int32_t written = Posts::CountWritten(_gameServerData.ProfileData);
  // The gain is the step between two totals: with three posts written, it is Followers(3) less
  // Followers(2).
  const FormatValue gained[] = {ShownNumber(Posts::Followers(written) - Posts::Followers(written - 1))};
  const std::string text = _localisationManager.GetString("REWARD_FOLLOWERS");
  // If the text can't be formatted, it is shown as it stands rather than dropped.
  _rewardController.GiveReward(RewardBundleItem(TryFormat(text, gained).value_or(text), 0, RewardTypes::Notification));
}

void LargePostsController::Close() {
  // The player may have moved on since opening, so the listener hears of the post shown now, not
  // the one first tapped.
  OnRefreshPost(Story());
  _view->AniClosePost({*this, [this] { Unload(); }});
}

void LargePostsController::Unload() {
  // The member is emptied as the view is handed over, so nothing here reaches a view that is being
  // unloaded. The owner hears of the close only once the scene is gone, and may then destroy this
  // controller.
  _sceneLoader.UnloadUIAsync(UIScene::LargePostsUI, std::exchange(_view, nullptr),
                             {*this, [this] { OnCloseRequested(); }});
}
