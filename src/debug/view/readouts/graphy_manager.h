#pragma once
#include <array>

#include "debug/view/interfaces/i_graphy_manager.h"
#include "engine/scene/drawing/label.h"

// The frame-rate overlay: frames a second, the longest frame, and a bar for each of the last two seconds' frames.
class GraphyManager : public Component, public virtual IGraphyManager {
 public:
  void MoveToBottomRight() override;
  void DestroySelf() override { Owner().Destroy(); }

  void OnStart() override;
  void OnUpdate() override;
  void OnDraw(Painter& painter) override;

 private:
  void ShowFigures();

  Handle<RectTransform> _module;
  Handle<Label> _rate, _longest;
  Handle<Graphic> _graph;

  std::array<float, 120> _frames{};  // seconds; a ring
  std::size_t _count = 0;
  double _lastFrame = 0, _lastShown = 0;
  DESCRIBE(_module, _rate, _longest, _graph)
};
