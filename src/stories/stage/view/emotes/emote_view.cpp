/*
 * Builds an emote, loads its skeleton and plays, flips and scales it. Loading takes two
 * asynchronous steps, first the table row and then the figure that the row names. A failure in
 * either raises EmoteLoaded with false; true comes only once the figure is set and its skin is on.
 * PlayEmote works on that skeleton, so it belongs after a successful load.
 */
#include "stories/stage/view/emotes/emote_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/motion/tween.h"

namespace {

constexpr float PlayedScale = 100;

}  // namespace

EmoteView& EmoteView::Factory::Create(std::string emoteID, Vector2 position) const {
  EmoteView& emote = *(*this)();
  // Assigned from right to left: the object's name takes the string, and _emoteID a copy of that
  // name.
  emote._emoteID = emote.Owner().Name = std::move(emoteID);
  emote.SetPosition(position);
  return emote;
}

void EmoteView::LoadEmote() {
  GetContainer().Get<DatabaseManager>().EmoteMetadata.GetItemAsync("Heart",
                                                                   {*this, [this](auto row) { LoadSkeleton(row); }});
}

void EmoteView::LoadSkeleton(Maybe<const EmoteMetadata> emoteMetadata) {
  if (!emoteMetadata) {
    EmoteLoaded(false);
    return Log::Error("Emote metadata doesn't exist: Heart");
  }
  Figure::Load(GetContainer().Get<AssetBundleManager>(), "yarnsprites",
               emoteMetadata->SpineSkeletonID + "_SkeletonData",
               {*this, [this](auto figure) { TakeSkeleton(figure); }});
}

void EmoteView::TakeSkeleton(std::shared_ptr<const Figure> figure) {
  if (!figure) {
    EmoteLoaded(false);
    return Log::Error("Emote skeletonAnimation doesn't exist: Heart");
  }
  _skeletonAnimation->SetFigure(std::move(figure));
  _skeletonAnimation->GetSkeleton()->Wear(std::array{std::string("01")});
  EmoteLoaded(true);
}

Task EmoteView::PlayEmote(std::string animationID, bool loop, bool flip) {
  // The emote may be destroyed while this waits, so the handle is asked after a wait before a
  // member is touched.
  const Handle<EmoteView> self = this;
  Skeleton& skeleton = *_skeletonAnimation->GetSkeleton();
  if (!skeleton.Data().FindAnimation(animationID))
    co_return Log::Warning(Format("Animation does not exist: {0}", {animationID}));
  _isLooping = loop;
  const Until roundIsOver = skeleton.Play(animationID, loop ? Repeat::Loop : Repeat::Once).End();

  co_await NextFrame();
  if (!self) co_return;
  // Only an emote still at scale 0 is set to 100; one that was scaled before it played keeps its
  // size.
  if (GetScale().x == 0) Owner().SetLocalScale(PlayedScale);
  if (flip) Flip();
  // The handle is asked first, so the end of the round isn't looked up for an emote that is gone.
  co_await Until([self, roundIsOver] { return !self || roundIsOver.condition(); });
}

void EmoteView::Flip() {
  Object& figure = _skeletonAnimation->Owner();
  const Vector3 scale = figure.LocalScale();
  Log::Plain(Format("#Emote# Emote x scale: {0}", {scale.x}));
  // Only x changes its sign, so a second flip undoes the first: 1, -1, 1.
  figure.SetLocalScale({-scale.x, scale.y, scale.z});
  Log::Plain(Format("#Emote# Emote Flipped to: {0}", {-scale.x}));
}

Task EmoteView::Scale(float scaleSize, float time) {
  if (time <= 0) co_return Owner().SetLocalScale(scaleSize);
  co_await Tween::Scale(Owner(), scaleSize, time);
}
