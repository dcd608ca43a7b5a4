/*
 * Declares the card that shows, types out and shares a single post, and is reused as the reader
 * steps from one to the next. ShowPost replaces the stored text, the dog's name and both sharing
 * flags, and later steps work from these instead of the story. Stepping, writing and closing are
 * only requested through events; the owner answers by calling the methods here.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "profile/view/interfaces/i_large_posts_view.h"
#include "profile/view/share/native_share_view.h"
#include "ui/elements/localised_text.h"
#include "ui/items/latest_request.h"

// One post on a large card, where it is written and shared.
class LargePostsView : public Component, public virtual ILargePostsView {
 public:
  void SetShareCallback(Callback<> onShared, Callback<> onFailed) override;
  void ShowPost(const StoryElement& story) override;
  void AniShowPost(Vector3 from) override;
  void ShowNext(bool show) override { _nextPostButton->SetVisible(show); }
  void ShowPrevious(bool show) override { _previousPostButton->SetVisible(show); }
  // Only sets the result line to the success text. Whether the button shows is left to
  // UpdateShareButton.
  void HideShareButton() override { _shareResultTest->SetKeyAndUpdate("SHARE_SUCCESS"); }
  void DisplayFailedToShare(std::string_view info) override;
  void AniClosePost(Callback<> callback) override;
  void DestroySelf() override;

  void Initialise(Container& container) override;

 private:
  void RequestPicture(const StoryElement& story);
  void ShowPicture(const SpriteRef& picture);
  std::string ShareText() const;
  void UpdateShareButton() const;
  std::string Byline() const;
  void HandleWriteTap(IButtonView&);
  Task TypePost();
  void HandleCloseTap(IButtonView&);
  TweenRun FlyCard(Vector2 to, float scale);

  // Kept from ShowPost, since typing and sharing happen after the story passed in may be gone.
  // Either can be empty when its key has no text.
  std::string _post, _crtDogName;
  // The share button shows only while both are true. The second becomes true even when the load
  // brought no picture.
  bool _isWritten = false, _hasShareContent = false;
  // Set by AniShowPost and used again by AniClosePost as the end of the flight back.
  Vector2 _fromPos;  // in the card's parent
  Handle<NativeShareView> _nativeShareView;
  LatestRequest _pictureRequest;
  TaskRun _typing;
  // Held so that FlyCard can stop a flight before it starts the next.
  TweenRun _moving, _scaling;

  Handle<ClipPlayer> _animation;  // of all but the card
  Handle<Object> _postsBackground, _shareNode;
  Handle<Image> _image;
  Handle<Label> _postText, _dateText;
  Handle<ButtonView> _nextPostButton, _previousPostButton, _writePostButton, _closeButton;
  Handle<LocalisedText> _shareResultTest;
  std::string _sharePostHeader, _shareLink;  // a key, and an address
  std::vector<std::string> _shareTopics;
  DESCRIBE(_animation, _postsBackground, _shareNode, _image, _postText, _dateText, _nextPostButton, _previousPostButton,
           _writePostButton, _closeButton, _shareResultTest, _sharePostHeader, _shareLink, _shareTopics)
};
