/*
 * Turns progress, either over the whole path or within one station, into a station index and a
 * share of the way on from it, from which Place works out the position.
 */
#pragma once
#include "events/bakeoff/view/saga/saga_nodes.h"
#include "utility/curves/catmull_rom_spline.h"

// Puts its object on a path of SagaNodes, in a smooth line from station to station.
// Nothing in the game uses it yet.
class SagaNodeFollower : public Component {
 public:
  float TotalProgress() const { return _totalProgress; }
  int32_t MajorNode() const { return _majorNode; }
  float NodeProgress() const { return _nodeProgress; }

  // With 4 stations, 0.5625 gives 2.25: station 2, a quarter of the way on. At 1 the index equals
  // the count, and Place clamps it to the last station.
  void SetTotalProgress(float progress) {
    _totalProgress = std::clamp(progress, 0.f, 1.f);
    const float stations = _totalProgress * static_cast<float>(_sagaNodes->Count());
    _majorNode = ToInt(stations);
    _nodeProgress = stations - static_cast<float>(_majorNode);
    Place();
  }
  void SetProgress(int32_t node, float nodeProgress) {
    _majorNode = _sagaNodes->Clamped(node);
    _nodeProgress = std::clamp(nodeProgress, 0.f, 1.f);
    Place();
  }

 private:
  void Place() {
    std::vector<Handle<Object>> path = _sagaNodes->GetMajorNodeClamped(_majorNode).MinorNodes;
    // The next station's first point closes the gap between the two; the path is a copy, so the
    // station keeps its own list.
    path.push_back(_sagaNodes->GetMajorNodeClamped(_majorNode + 1).MinorNodes.at(0));
    const float along = _nodeProgress * static_cast<float>(path.size() - 1);
    const int32_t segment = ToInt(along);
    Owner().SetPosition(CatmullRomSpline::CalculateCatmullRomPoint(along - static_cast<float>(segment), segment, path));
  }

  Handle<SagaNodes> _sagaNodes;
  int32_t _majorNode = 0;
  float _nodeProgress = 0, _totalProgress = 0;
  DESCRIBE(_sagaNodes, _majorNode, _nodeProgress, _totalProgress)
};
