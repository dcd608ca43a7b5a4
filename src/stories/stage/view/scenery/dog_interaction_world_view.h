/*
 * Brings actors of three kinds onto the stage and keeps the one light colour that is faded and
 * drawn with. It stores no actor: whoever asks for one gets it through the callback and has to
 * remember it.
 */
#pragma once
#include "stories/stage/view/actors/yarn_npc_view.h"
#include "stories/stage/view/actors/yarn_spine_view.h"
#include "stories/stage/view/actors/yarn_sprite_view.h"
#include "stories/stage/view/interfaces/i_scenery_views.h"

// The stage of the story scene. Its light falls on each thing by that thing's own share, and never on a canvas.
class DogInteractionWorldView : public Component, public virtual IDogInteractionWorldView {
 public:
  void AddSprite(const std::string& id, const std::string& spriteBundleID, const std::string& spriteName,
                 Vector2 spritePosition, float spriteScale, float spriteAlpha,
                 Callback<IYarnSpriteView&> onCompleteAction) override;
  void AddSpine(const std::string& id, const std::string& spineBundleID, const std::string& spineName,
                Vector2 spinePosition, float spineScale, Callback<IYarnSpineView&> onCompleteAction) override;
  void AddNPC(const std::string& id, const YarnNPC& yarnNPC, Vector2 position, float scale,
              Callback<IYarnNPCView&> onCompleteAction) override;

  // Starts from the light at the moment of the call. Fades that overlap write the same colour, so
  // let one end before the next begins.
  Task FadeLight(Color fadeColour, float fadeTime) override;
  Color Light() const { return _globalLight; }

  void DestroySelf() override { Owner().Destroy(); }
  void OnDraw(Painter& painter) override;

 private:
  // The body lies in the .cpp, so only code there can use it. An Actor needs a Factory, an ID and
  // Place.
  template <class Actor>
  Actor& MakeActor(const std::string& id, Vector2 position, float scale) const;

  Color _globalLight;
  DESCRIBE(_globalLight)
};
