#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/scene/drawing/image.h"
#include "profile/model/face.h"
#include "ui/items/latest_request.h"

// Nine pictures on top of each other: its children named after the part types, and "HairBack". A face changes as a
// whole when all its pictures have come, and only to the one that was asked for last; until the first, nothing is
// drawn.
class FaceView : public Component {
 public:
  void Initialise(Container& container) override;

 protected:
  void Show(std::function<Face(const FaceTables&)> choose);

 private:
  struct Look {
    SpriteRef Picture;
    Color Tint;
  };

  void Request(const Face& face);
  void Request(const std::string& layer, const std::string& picture, Color tint);
  void ShowIfWhole();

  std::map<std::string, Handle<Image>> _layers;
  std::map<std::string, Look> _coming;  // by layer
  int32_t _missing = 0;
  LatestRequest _request;
};
