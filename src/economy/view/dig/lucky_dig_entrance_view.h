#pragma once
#include <vector>

#include "economy/view/interfaces/i_lucky_dig_views.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch_box.h"
#include "ui/buttons/button_view_limited.h"

// A molehill with a flag; a hole when the day's digs are used up.
class LuckyDigEntranceView : public ButtonViewLimited, public virtual ILuckyDigEntranceView {
 public:
  void SetPosition(Vector2 position, Vector2Int intPos) override;
  void SetEntranceStatus(LuckyDigEntranceStatus status) override;
  void DestroyView() override { Owner().Destroy(); }

 private:
  void OnPointerClick() override;

  SpriteRef Flag_Video, Flag_HC;
  Handle<SpriteView> FlagRenderer;
  std::vector<Handle<SpriteView>> Renderers;  // from back to front
  Handle<Object> Display, FlagMound, Hole;
  Handle<TouchBox> Collider;
  DESCRIBE_MORE(ButtonViewLimited, Flag_Video, Flag_HC, FlagRenderer, Renderers, Display, FlagMound, Hole, Collider)
};

// Makes the entrance from its template, as a child of its own object.
class InGameLuckyDigEntranceViewFactory : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _entrance;
  DESCRIBE(_entrance)
};
