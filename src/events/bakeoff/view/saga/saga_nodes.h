#pragma once
#include <algorithm>
#include <vector>

#include "engine/scene/files/references.h"

// A path through objects of a scene: stations, each with the points that lead on from it.
//
//   <SagaNodes><_majorNodes MinorNodes="Gate, Bend"/><_majorNodes MinorNodes="Pond"/></SagaNodes>
// Nothing in the game uses it yet.
class SagaNodes : public Component {
 public:
  struct MajorNode {
    std::vector<Handle<Object>> MinorNodes;  // at least one

    Object& LastNode() const { return *MinorNodes.at(MinorNodes.size() - 1); }
    DESCRIBE(MinorNodes)
  };

  int32_t Count() const { return static_cast<int32_t>(_majorNodes.size()); }
  int32_t Clamped(int32_t index) const { return std::max(0, std::min(index, Count() - 1)); }
  const MajorNode& GetMajorNode(int32_t index) const { return _majorNodes.at(index); }
  const MajorNode& GetMajorNodeClamped(int32_t index) const { return GetMajorNode(Clamped(index)); }

 private:
  std::vector<MajorNode> _majorNodes;
  DESCRIBE(_majorNodes)
};
