#pragma once
#include <cstdint>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

// The points that a pack brings while the bonus event runs.
class ZurudePointView : public Component {
 public:
  void SetActive(bool isActive) { Owner().SetActive(isActive); }
  void SetPoints(int32_t points) { _txtPoint->SetText(ToText(points)); }

 private:
  Handle<Image> _iconPoint;
  Handle<Label> _txtPoint;
  DESCRIBE(_iconPoint, _txtPoint)
};
