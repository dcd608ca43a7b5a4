/*
 * Makes the actors of a story and holds the light they are drawn in. Each Add method has MakeActor
 * name and place an actor, starts loading its pictures and passes it to the caller's callback when
 * that has ended. FadeLight changes the light frame by frame, and OnDraw hands the present value
 * to the painter.
 */
#include "stories/stage/view/scenery/dog_interaction_world_view.h"

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/painter.h"

// It shows nothing until it has loaded.
template <class Actor>
Actor& DogInteractionWorldView::MakeActor(const std::string& id, Vector2 position, float scale) const {
  // Each actor type has a Factory of its own, which the container must be able to give.
  Actor& actor = *GetContainer().Get<typename Actor::Factory>()();
  actor.ID = actor.Owner().Name = id;
  actor.Place(position, scale);
  return actor;
}

void DogInteractionWorldView::AddSprite(const std::string& id, const std::string& spriteBundleID,
                                        const std::string& spriteName, Vector2 spritePosition, float spriteScale,
                                        float spriteAlpha, Callback<IYarnSpriteView&> onCompleteAction) {
  YarnSpriteView& sprite = MakeActor<YarnSpriteView>(id, spritePosition, spriteScale);
  // The lambda keeps a copy of onCompleteAction, as loading may end after this call has returned,
  // but only a reference to the actor.
  sprite.Load(spriteBundleID, spriteName, spriteAlpha, {sprite, [=, &sprite] { onCompleteAction(sprite); }});
}

void DogInteractionWorldView::AddSpine(const std::string& id, const std::string& spineBundleID,
                                       const std::string& spineName, Vector2 spinePosition, float spineScale,
                                       Callback<IYarnSpineView&> onCompleteAction) {
  YarnSpineView& spine = MakeActor<YarnSpineView>(id, spinePosition, spineScale);
  // Hidden before loading starts, so that a callback which shows it isn't undone.
  spine.SetActive(false);
  spine.Load(spineBundleID, spineName, {spine, [=, &spine] { onCompleteAction(spine); }});
}

void DogInteractionWorldView::AddNPC(const std::string& id, const YarnNPC& yarnNPC, Vector2 position, float scale,
                                     Callback<IYarnNPCView&> onCompleteAction) {
  YarnNPCView& person = MakeActor<YarnNPCView>(id, position, scale);
  person.SetPose(yarnNPC, {person, [=, &person] { onCompleteAction(person); }});
}

Task DogInteractionWorldView::FadeLight(Color fadeColour, float fadeTime) {
  const Handle<DogInteractionWorldView> self = this;
  const Color start = _globalLight;
  for (float progress = 0; progress < 1 && self; co_await NextFrame()) {
    progress = fadeTime > 0 ? progress + Clock::Delta() / fadeTime : 1;
    // With a fadeTime of 2 and frames of half a second, progress goes 0.25, 0.5, 0.75, 1. The last
    // step takes the colour itself, so no rounding remains; a time of 0 gets there in the first
    // step.
    _globalLight = progress < 1 ? Lerp(start, fadeColour, progress) : fadeColour;
  }
}

void DogInteractionWorldView::OnDraw(Painter& painter) { painter.List.Light = _globalLight; }
