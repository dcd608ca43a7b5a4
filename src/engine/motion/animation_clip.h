#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/files/references.h"

class AssetSource;

// Moves the parts of an object as an author wrote it, in clips/NAME.xml:
//
//   <clip>
//     <at path="Panel" scale="0 0.6 OutBack, 0.4 1" Image.Tint="0 #FFFFFF00, 0.2 #FFFFFF"/>
//     <at path="Panel/Rays" rotation="0 0 Linear, 2 360"/>
//     <call time="0.3" do="Panel/Confetti/ParticleView.Play; ShopView.ShowReward(2)"/>
//   </clip>
//
// Each key is a time, a value and, if it isn't Soft, the ease to the next one. What moves is a place
// attribute of scene files (position, rotation, scale, size, active) or a field of a component; what has
// nothing in between, such as a picture or a text, changes at its key. Paths lead from the object that
// plays the clip. A clip is as long as its last key unless it says length="...", and may say loops="true".
class AnimationClip : public SceneTexts {
 public:
  // "Open", or "bundle:Open". Throws InvalidDataError where the clip names what isn't there.
  AnimationClip(std::string_view name, Object& root, AssetSource& assets);
  AnimationClip(const AnimationClip&) = delete;

  const std::string& Name() const { return _name; }
  float Length() const { return _length; }
  bool Loops() const { return _loops; }

  void Begin();
  void Show(float time);                // everything as it is at this time
  void Call(float from, float before);  // what is due from one time up to another

 private:
  class Reader;
  struct DueCall {
    float time;
    Actions actions;
  };

  Handle<Object> FindObject(std::string_view path) const override;
  std::shared_ptr<const Sprite> FindSprite(std::string_view name) const override;
  Template FindTemplate(std::string_view) const override { return {}; }

  std::string _name;
  Handle<Object> _root;
  AssetSource& _assets;
  float _length = 0;
  bool _loops = false;
  std::vector<std::function<void(float time)>> _tracks;
  std::vector<DueCall> _calls;
};
