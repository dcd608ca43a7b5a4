#pragma once
#include <vector>

#include "engine/scene/drawing/image.h"

// A dot for each page of a carousel. The one of the current page is another, and they fade as the pages glide.
class DotDisplay : public Component {
 public:
  float DotSpacing = 0, ActiveScalingAdd = 0, InactiveAlpha = 1;

  int32_t Count() const { return static_cast<int32_t>(_innactiveDots.size()); }
  void SetCount(int32_t count);
  int32_t WholeIndex() const;
  void SetIndex(float index);

  void UpdatePositions();
  void UpdateAlphas();
  void UpdateScales();

  float LoopValue(float value) const;  // a difference of pages, the shorter way round
  float LoopValuePositive(float value) const;

 private:
  Image& DotAt(int32_t page) const { return page == WholeIndex() ? *_activeDot : *_innactiveDots[page]; }
  float DistanceTo(int32_t page) const;  // one page at most

  Template InactiveDot, ActiveDot;
  Handle<Object> DotParent;
  std::vector<Handle<Image>> _innactiveDots;
  Handle<Image> _activeDot;
  float _index = 0;
  DESCRIBE(InactiveDot, ActiveDot, DotParent, DotSpacing, ActiveScalingAdd, InactiveAlpha)
};
