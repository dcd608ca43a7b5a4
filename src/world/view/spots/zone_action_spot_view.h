#pragma once
#include "engine/scene/drawing/label.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch_box.h"
#include "ui/buttons/button_view.h"
#include "ui/hud/button_ids.h"
#include "world/view/camera/screen_edge_marker.h"
#include "world/view/interfaces/i_zone_action_spot_view.h"

class AssetBundleManager;
class ButtonManager;
struct IAudioInterface;

// A spot as the player sees it: the picture that its row names, which can be tapped, and perhaps an icon that asks for
// attention while a button of the HUD is active. The SpriteView and the TouchBox are those of its own object; a
// DragEnabler beside them lets a finger slip.
class ZoneActionSpotView : public ButtonViewLimited, public virtual IZoneActionSpotView {
 public:
  Handle<SpriteView> AttentionSprite;
  Handle<ButtonView> AttentionButtonView;

  void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) override;
  void ToggleLight(const std::string& switchName) override;
  void UpdateText(const std::string& text);  // of the child "ObjectName"

  void SetVisible(bool activeState) override;
  bool GetVisibleState() const override { return Owner().IsActiveSelf(); }
  void SetEnabled(bool isEnabled) override { ButtonViewLimited::SetEnabled(isEnabled); }
  void SetSprite(SpriteRef sprite) override;
  SpriteRef GetSprite() const override { return _image ? _image->Picture : SpriteRef(); }
  void SetChildIconSprite(SpriteRef sprite) override;
  SpriteRef GetIconSprite() const override;
  void SetPosition(const Object& transform) override { Owner().SetPosition(transform.Position()); }
  Object& GetTransform() const override { return Owner(); }
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override { return _guidanceTarget; }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override { HandleButtonsChanged(); }

 protected:
  void Place(const ZoneActionSpot& spot);  // keeps the row, and takes its name and place
  void OnPointerClick() override;
  virtual void HandleButtonsChanged();
  void ShowAttention(bool isShown);

  Maybe<const ZoneActionSpot> _spot;
  Handle<AssetBundleManager> _assetBundleManager;
  Maybe<ButtonManager> _buttonManager;
  Maybe<IAudioInterface> _audioInterface;
  Handle<SpriteView> _image;
  Handle<TouchBox> _collider;

  ButtonIDs _associatedButton = ButtonIDs::None;
  Handle<ScreenEdgeMarker> _attention;  // where there is an icon
  Handle<IGuidanceTargetCore> _guidanceTarget;

 private:
  struct TappedPart {
    std::string Sprite;
    Rect Area;  // around the picture's pivot
    DESCRIBE(Sprite, Area)
  };

  void HandleSpriteLoaded(SpriteRef sprite);
  void HandleOnAttentionTapped(IButtonView& button);

  std::vector<TappedPart> _tappedParts;  // of pictures that don't take taps all over
  DESCRIBE_MORE(ButtonViewLimited, _associatedButton, _attention, AttentionSprite, AttentionButtonView, _guidanceTarget,
                _tappedParts)
};
