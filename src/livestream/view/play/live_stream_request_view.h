#pragma once
#include <string>
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/touch/touch.h"
#include "livestream/model/levels/live_stream_data_instance.h"
#include "livestream/model/play/live_stream_request_instance.h"
#include "ui/theme/color_palette.h"
#include "ui/widgets/stub_factory.h"

// A viewer's wish as a card: who asks for what, of which kind, for which dog. It is pale while it waits for its turn;
// after that a tap asks to skip it.
class LiveStreamRequestView : public Component, public IClickHandler {
 public:
  using Factory = StubFactory<LiveStreamRequestView>;

  void SetData(LiveStreamRequestRef request, const LiveStreamDataInstance& instance);
  void SetActive(bool isActive);
  void RequestUpdated(const LiveStreamRequestInstance& request);
  void OnCompleted();  // leaves in the way in which its request has ended
  void AnimationCompleteCallback() { Owner().Destroy(); }
  Vector2 GetPopoutSpawnPos() const;

  void OnUpdate() override;

 private:
  struct PropertyDisplay {
    std::string Property;
    Handle<Image> propertyImage, backing;  // a colour tints its backing
    DESCRIBE(Property, propertyImage, backing)
  };
  struct ActionSprite {
    LiveStreamActionType type = LiveStreamActionType::Any;
    SpriteRef sprite;
    DESCRIBE(type, sprite)
  };

  void ShowAction(LiveStreamActionType action);
  void ShowDog(int32_t targetDog, const LiveStreamDataInstance& instance);
  void ShowProperty(const std::string& key, const std::string& value);
  void Load(Image& image, std::string_view bundle, std::string_view sprite);
  void OnClick(Touch&) override;

  Handle<RectTransform> FillBar, FillBarParent;
  Handle<AlphaGroup> CanvasGroup;
  Handle<Image> ActionImage, DogImage, ProfileImage;
  Handle<Object> _arrow;  // from the action to the dog, where no properties stand
  Handle<Object> _anyAction, _anyDog, _guidanceTarget;
  std::vector<Handle<Image>> RecolorOnComplete;
  Color CompleteColor{0, 1, 0, 1};
  Handle<ClipPlayer> Animation;
  std::vector<PropertyDisplay> PropertyDisplays;
  std::vector<ActionSprite> ActionTypeToSprites;
  ColorPalette _colorPalette;

  LiveStreamRequestRef _request;
  bool _active = false;
  DESCRIBE(FillBar, FillBarParent, CanvasGroup, ActionImage, DogImage, ProfileImage, _arrow, _anyAction, _anyDog,
           _guidanceTarget, RecolorOnComplete, CompleteColor, Animation, PropertyDisplays, ActionTypeToSprites,
           _colorPalette)
  CALLABLE(&LiveStreamRequestView::AnimationCompleteCallback)
};
