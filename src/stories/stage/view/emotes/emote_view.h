/*
 * Carries out the commands for one emote, nearly all on the object that owns it; a flip turns the
 * object of the skeleton view instead. Initialise finds that view, so it must run before anything
 * is loaded or played.
 */
#pragma once
#include <functional>

#include "engine/motion/skeleton_view.h"
#include "stories/stage/view/interfaces/i_emote_views.h"

struct EmoteMetadata;

// One emote. All are animations of one skeleton, that of the row "Heart".
class EmoteView : public Component, public virtual IEmoteView {
 public:
  // The function inside yields a bare emote, and Create gives it its ID and place. An empty
  // function throws when Create calls it.
  struct Factory : std::function<Handle<EmoteView>()> {
    using function::function;
    EmoteView& Create(std::string emoteID, Vector2 position) const;
  };

  void LoadEmote() override;
  Task PlayEmote(std::string animationID, bool loop, bool flip) override;
  bool IsLooping() const override { return _isLooping; }
  void Flip() override;
  Task Scale(float scaleSize, float time) override;

  const std::string& GetEmoteID() const override { return _emoteID; }
  Vector2 GetScale() const override { return Owner().LocalScale(); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetPosition(Vector2 position) override { Owner().SetPosition(position); }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container&) override { _skeletonAnimation = Owner().GetInChildren<SkeletonView>(); }

 private:
  void LoadSkeleton(Maybe<const EmoteMetadata> emoteMetadata);
  void TakeSkeleton(std::shared_ptr<const Figure> figure);

  Handle<SkeletonView> _skeletonAnimation;
  std::string _emoteID;
  // Set by PlayEmote once the animation is found, so an unknown animation leaves the earlier
  // value.
  bool _isLooping = false;
};
