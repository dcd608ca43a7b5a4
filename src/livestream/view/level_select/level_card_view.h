#pragma once
#include <string>
#include <vector>

#include "livestream/model/levels/live_stream_data_instance.h"
#include "livestream/view/level_select/live_stream_reward_thread_stub.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/buttons/button_view.h"

// A stream that can be chosen, with its prizes.
class LevelCardView : public Component, public virtual IView {
 public:
  using Factory = StubFactory<LevelCardView>;

  Event<const LiveStreamRef&> OnClicked;
  // What is in a pack of prizes, its picture, and the keys of header and body.
  Event<const std::vector<InventoryItem>&, const SpriteRef&, const std::string&, const std::string&>
      OnShowPackRequested;

  void SetElements(LiveStreamRef stream);
  Handle<GuidanceTarget> GetGuidanceTarget() const { return _guidanceTarget; }
  void ShowPack(const std::vector<InventoryItem>& items, const SpriteRef& sprite, const std::string& header,
                const std::string& body) {
    OnShowPackRequested(items, sprite, header, body);
  }

 protected:
  virtual void ShowStream();  // one whose level has been generated
  LiveStreamRewardThreadStub& AddTile(const LiveStreamRewardThread& thread);
  void AddOverrideDisplay(const LiveStreamRewardThread& thread);

  LiveStreamRef _levelBlob;

 private:
  Handle<Object> GuaranteedRewardParent;
  Handle<ButtonView> _buttonView;
  Handle<GuidanceTarget> _guidanceTarget;
  std::vector<Handle<Object>> _looks;  // the streams of a level take them in turn
  DESCRIBE(GuaranteedRewardParent, _buttonView, _guidanceTarget, _looks)
};
