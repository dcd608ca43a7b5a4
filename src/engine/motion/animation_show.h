#pragma once
#include <string>
#include <vector>

#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"

class AssetSource;
struct Figure;

// For looking at a figure: plays all that it can do on the SkeletonView beside it, one after the other,
// and names each.
class AnimationShow : public Component {
 public:
  std::string Bundle, Name;
  std::vector<std::string> Skins;
  Handle<Label> Caption;

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  Task PlayAll(std::shared_ptr<const Figure> figure);
  Maybe<AssetSource> _assets;
  DESCRIBE(Bundle, Name, Skins, Caption)
};
