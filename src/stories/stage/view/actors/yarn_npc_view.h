#pragma once
#include <functional>

#include "engine/scene/drawing/sprite_view.h"
#include "stories/stage/view/actors/yarn_actor_view.h"

// A person on the stage: a body with a face on top. Only the body turns round, since faces fit both ways.
class YarnNPCView : public YarnActorView, public virtual IYarnNPCView {
 public:
  using Factory = std::function<Handle<YarnNPCView>()>;

  void SetPose(const YarnNPC& yarnNPC, Callback<> onLoadedCallback) override;  // calls back after its removal, too
  void OrderNPC(int32_t order) override;
  Task ScaleNPC(float scale, float time) override;
  void FlipNPC() override;
  void ToggleVisible(bool visible);

 private:
  void ShowPose(const YarnNPC& pose, SpriteRef body, SpriteRef face);

  Handle<SpriteView> _bodyRenderer, _faceRenderer;
  bool _flipped = false;
  DESCRIBE(_bodyRenderer, _faceRenderer)
};
