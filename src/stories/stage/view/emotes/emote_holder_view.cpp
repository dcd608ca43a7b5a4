/*
 * Plays emotes from loading to removal, and finds running ones by ID for the commands that stop,
 * flip or scale them. PlayEmote sees one emote through its whole life; _emoteViews holds only
 * handles, which become empty when an emote is destroyed, so after a wait they must be tested
 * again. Commands for an emote that isn't there do nothing, except that a flip is tried again for
 * a while.
 */
#include "stories/stage/view/emotes/emote_holder_view.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/answer.h"
#include "engine/core/run/clock.h"

namespace {

// In seconds.
constexpr float LongestLoad = 3, LongestWaitToFlip = 1;

}  // namespace

Task EmoteHolderView::PlayEmote(std::string emoteID, Vector2 position, std::string animationID, bool loop,
                                Callback<> onLoadCompleted) {
  const Handle<IEmoteView> emote = &GetContainer().Get<EmoteView::Factory>().Create(emoteID, position);
  // Clears out the handles of emotes that are gone, so that the list doesn't grow with every emote
  // played.
  std::erase_if(_emoteViews, [](const auto& view) { return !view; });
  _emoteViews.push_back(emote);
  const Answer<bool> loaded;
  // Listens before LoadEmote is called, so that an answer given at once isn't missed.
  emote->EmoteLoaded.Add(*this, loaded);
  emote->SetParent(Owner());
  Log::Plain("Loading emote " + emoteID);
  emote->LoadEmote();

  float waited = 0;
  for (; emote && !loaded.HasArrived() && waited < LongestLoad; waited += Clock::Delta()) co_await NextFrame();
  // Called however the wait ended, be it with success, failure, time run out or the emote's
  // removal, so that a story waiting for the load goes on.
  onLoadCompleted();
  if (!emote) co_return;
  if (!loaded.HasArrived())
    Log::Warning(Format("Unable to load emote {0} after {1:0.0} seconds", {emoteID, waited}));
  else if (*loaded)
    co_await emote->PlayEmote(animationID, loop, false);

  // A looping emote stays until StopEmote or something else destroys it. One that has played to
  // its end, or never loaded, is removed below.
  if (!emote || emote->IsLooping()) co_return;
  Log::Plain("removing emote " + emoteID);
  emote->DestroySelf();
}

void EmoteHolderView::StopEmote(const std::string& emoteID) {
  const Handle<IEmoteView> emote = Find(emoteID);
  if (!emote) return;
  Log::Plain("stopping emote " + emoteID);
  emote->DestroySelf();
}

void EmoteHolderView::FlipEmote(const std::string& emoteID) {
  if (TryFlip(emoteID)) return;
  Log::Plain("Cached flipping");
  // The caller doesn't wait for this; the flip follows by itself if the emote turns up in time.
  Start(FlipWhenPlaying(emoteID));
}

Task EmoteHolderView::FlipWhenPlaying(std::string emoteID) {
  // Tries once a frame for up to a second, about sixty times at 60 frames a second, and then gives
  // up silently.
  for (float waited = 0; waited < LongestWaitToFlip; waited += Clock::Delta()) {
    co_await NextFrame();
    Log::Plain("#Emote# Cached flipping " + emoteID);
    if (TryFlip(emoteID)) break;
  }
}

bool EmoteHolderView::TryFlip(const std::string& emoteID) const {
  const Handle<IEmoteView> emote = Find(emoteID);
  // An emote whose scale is still 0 counts as not yet playing, which is what sends FlipEmote into
  // its retries.
  const bool isPlaying = emote && emote->GetScale().x > 0;
  if (isPlaying) emote->Flip();
  return isPlaying;
}

Task EmoteHolderView::ScaleEmote(std::string emoteID, float scaleSize, float time) {
  if (const Handle<IEmoteView> emote = Find(emoteID)) co_await emote->Scale(scaleSize, time);
}

Handle<IEmoteView> EmoteHolderView::Find(const std::string& emoteID) const {
  // Of several emotes with the same ID, the one started first is found. Empty handles are passed
  // over, as they stay in the list until the next PlayEmote.
  for (const Handle<IEmoteView>& emote : _emoteViews)
    if (emote && emote->GetEmoteID() == emoteID) return emote;
  return nullptr;
}
