#pragma once
#include <cstdint>

#include "content/texts/shown_number.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

// The points that a pack brings while the bonus event runs.
class ZurudePointView : public Component {
 public:
  void SetActive(bool isActive) { Owner().SetActive(isActive); }
  void SetPoints(int32_t points) { _txtPoint->SetText(ShownNumber(points)); }

 private:
  Handle<Image> _iconPoint;
  Handle<Label> _txtPoint;
  DESCRIBE(_iconPoint, _txtPoint)
};
