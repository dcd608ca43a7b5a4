/*
 * Runs the large card for one post, from its flight out of the list to its flight back. ShowPost
 * sets the text and asks for the picture; a tap on the write button types the text out letter by
 * letter. Sharing waits for two things that can come in either order, the post being written and
 * the picture request being answered, so both paths end in UpdateShareButton. AniShowPost must run
 * before AniClosePost, which flies back to the point stored there.
 */
#include "profile/view/posts/large_posts_view.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "profile/model/posts.h"
#include "ui/elements/notify_text_view.h"
#include "ui/popups/blocker_layer.h"

namespace {

constexpr float SmallScale = 0.38f, FlightSeconds = 0.4f;
constexpr double SecondsPerLetter = 0.05;

// A key without a text gives an empty string, which ShareText relies on to leave out the dog's
// hashtag.
std::string TextOrNothing(const ILocalisationManager& texts, std::string_view key) {
  return texts.DoesKeyExistWithFallback(key) ? texts.GetString(key) : "";
}

}  // namespace

void LargePostsView::Initialise(Container& container) {
  _nextPostButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnNextRequested(true); });
  _previousPostButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnNextRequested(false); });
  _writePostButton->OnButtonTap.Add<&LargePostsView::HandleWriteTap>(*this);
  _closeButton->OnButtonTap.Add<&LargePostsView::HandleCloseTap>(*this);
  _writePostButton->SetVisible(false);
  // Must exist before the first ShowPost, which reaches it through UpdateShareButton.
  _nativeShareView = &container.Get<NativeShareView::Factory>().Create(*_shareNode, Owner());
}

// --- showing

void LargePostsView::ShowPost(const StoryElement& story) {
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  // Typing left over from the post before would go on revealing letters and playing key sounds
  // over the new text.
  _typing.Stop();
  // Typing that was cut short leaves a limit on the visible letters; this lifts it for a text of
  // any length.
  _postText->VisibleLetters = INT32_MAX;
  _post = TextOrNothing(texts, story.ID);
  _crtDogName = TextOrNothing(texts, Posts::DogOf(story));
  _isWritten = story.IsPosted;
  _postText->SetText(_isWritten ? Byline() + _post : texts.GetString("POST_UNWRITTEN"));
  const std::string pattern = GetContainer().Get<ILocalisationManager>().GetString("SHORT_DATE_PATTERN");
  _dateText->SetText("<b>" + story.CreationTime.DateTime().ToLocalTime().ToString(pattern + " HH:mm") + "</b>");
  _writePostButton->SetVisible(!_isWritten);
  _shareResultTest->SetTextExplicit("");
  RequestPicture(story);
}

std::string LargePostsView::Byline() const {
  return "<b>" + GetContainer().Get<GameServerData>().ProfileData.PlayerName + ":</b> ";
}

void LargePostsView::RequestPicture(const StoryElement& story) {
  // The old picture goes at once and sharing is held back, so that the new text can't be shared
  // with the picture of the post before.
  _image->SetPicture({});
  _hasShareContent = false;
  UpdateShareButton();
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      Posts::BundleOf(story), story.ID,
      {_pictureRequest.Begin(), [this](Asset<Sprite> picture) { ShowPicture(picture); }});
}

// Told of no picture, the share panel would keep the one before.
void LargePostsView::ShowPicture(const SpriteRef& picture) {
  _image->SetPicture(picture);
  // A load without a picture still makes the post shareable, as text only.
  _nativeShareView->SetShareContent(ShareText(), picture ? Sharingtype::ReadImage : Sharingtype::OnlyText,
                                    SharingImgType::Story, picture);
  _hasShareContent = true;
  UpdateShareButton();
}

// --- writing

void LargePostsView::HandleWriteTap(IButtonView&) {
  // The post counts as written from the tap on, before the typing ends and without waiting for an
  // answer to the request raised below.
  _isWritten = true;
  _writePostButton->SetVisible(false);
  _typing = Start(TypePost());
  OnWritePostRequested();
  UpdateShareButton();
}

// The text is laid out once; typing only shows more of its letters.
Task LargePostsView::TypePost() {
  _postText->SetText(Byline() + _post);
  // Only the post is typed; the byline shows from the start. If the label counts 26 letters and 20
  // of them are the post's, typing begins with 6 visible.
  _postText->VisibleLetters = _postText->LetterCount() - static_cast<int32_t>(ToLetters(_post).size());
  double ahead = 0;  // what a frame overshoots is taken off the next wait
  while (_postText->VisibleLetters < _postText->LetterCount()) {
    ++_postText->VisibleLetters;
    GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/KeyboardType");
    // With frames of 0.02 s the first letter waits three frames (0.05, 0.03, 0.01) and leaves
    // about -0.01, so the next starts from 0.04 and waits two. After a frame longer than a
    // letter's time, the sum can stay below zero and the next letter follows in the same frame.
    for (ahead += SecondsPerLetter; ahead > 0; ahead -= Clock::Delta()) co_await NextFrame();
  }
}

// --- sharing

std::string LargePostsView::ShareText() const {
  const std::string text = NativeShareView::MakeShareText(
      GetContainer().Get<ILocalisationManager>().GetString(_sharePostHeader), _shareLink, _shareTopics);
  // The dog's name goes last, as a hashtag of its own.
  return _crtDogName.empty() ? text : text + " #" + _crtDogName;
}

// Called whenever one of the two conditions changes, so neither caller needs to know the state of
// the other.
void LargePostsView::UpdateShareButton() const { _nativeShareView->ShowShareButton(_isWritten && _hasShareContent); }

void LargePostsView::SetShareCallback(Callback<> onShared, Callback<> onFailed) {
  _nativeShareView->OnShareSucceed.Add(*this, [onShared] { onShared(); });
  _nativeShareView->OnShareFail.Add(*this, [onFailed] { onFailed(); });
}

void LargePostsView::DisplayFailedToShare(std::string_view) {
  // The failure is told twice, in a passing notice and in the card's own result line. The reason
  // handed in is not shown.
  GetContainer().Get<NotifyTextView::Factory>().Create("SHARE_FAIL", Owner()).SetTextPosition();
  _shareResultTest->SetKeyAndUpdate("SHARE_FAIL");
}

// --- coming and going

// The card hangs from its upper edge, so that the picture stays still while the text grows.
void LargePostsView::AniShowPost(Vector3 from) {
  // The position and size read next depend on the layout, which the text just set may have
  // changed.
  Layout::Update();
  const Vector2 finalPos = _postsBackground->LocalPosition();
  const float halfHeight = _postsBackground->GetRect()->Size().y / 2;
  // Places the upper edge so that the small card is centred on the given point. A card 1000 high
  // is 380 high at SmallScale, so its edge starts 500 * 0.38 = 190 above the point.
  _fromPos = _postsBackground->Parent()->ToLocal(from) + Vector2{0, halfHeight * SmallScale};
  _postsBackground->SetLocalPosition(_fromPos);
  _postsBackground->SetLocalScale(SmallScale);
  FlyCard(finalPos, 1);
}

void LargePostsView::HandleCloseTap(IButtonView&) {
  _closeButton->SetVisible(false);
  // Begun without a load, only to outdate the one under way. Its late answer would otherwise call
  // UpdateShareButton and bring back the button hidden below.
  _pictureRequest.Begin();
  _nativeShareView->ShutAndroidList();
  _nativeShareView->ShowShareButton(false);
  OnCloseRequested();
}

void LargePostsView::AniClosePost(Callback<> callback) {
  BlockerLayer::Cover(Owner());
  _animation->Play("LargePosts@Out");
  // The callback hangs on the scaling, which lasts as long as the move, so it runs when the card
  // is back in its place.
  FlyCard(_fromPos, SmallScale).Then(std::move(callback));
}

TweenRun LargePostsView::FlyCard(Vector2 to, float scale) {
  // Closing can begin while the card is still flying in; two flights at once would pull it towards
  // different ends.
  _moving.Stop();
  _scaling.Stop();
  _moving = Tween::MoveLocal(*_postsBackground, to, FlightSeconds);
  return _scaling = Tween::Scale(*_postsBackground, scale, FlightSeconds);
}

void LargePostsView::DestroySelf() {
  // The picture callback holds a bare pointer to this view, so a pending load is outdated before
  // the object goes.
  _pictureRequest.Begin();
  _nativeShareView->DestroySelf();
  Owner().Destroy();
}
