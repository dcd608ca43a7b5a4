#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/scene/objects/object.h"
#include "shop/view/interfaces/i_bundle_display_view.h"
#include "ui/widgets/stub_factory.h"

struct RewardBundleItem;

// A grid of pictures, each of which appears when it has loaded. The template `bundleDisplay` is one.
//
//   _contents->DisplayBundle(bundle);
// Nothing in the game uses it yet.
class BundleDisplayView : public Component, public virtual IBundleDisplayView {
 public:
  using Factory = StubFactory<BundleDisplayView>;

  void SetElements(int32_t columns);
  void DisplayBundle(const RewardBundle& bundle) override;
  void DisplayUnlock(UnlockDisplayTypes type) override;
  void Reset() override;

 private:
  struct Requests : Tracked {};  // pictures that are on their way end with it

  void DisplayReward(const RewardBundleItem& reward);
  void AddEntry(std::string_view bundle, std::string_view picture, std::string label = "");

  Handle<Object> _content;
  Template _entry;
  std::optional<Requests> _requests{std::in_place};
  DESCRIBE(_content, _entry)
};
