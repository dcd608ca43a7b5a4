#pragma once
#include "engine/scene/drawing/image.h"

class AssetBundleManager;
struct MaterialGachaBoxData;

// A box of materials in large, for its popup and the shop.
//
//   _bigDisplayFactory.CreateDisplay(box, *_picture);
class MaterialGachaBigDisplay : public Component {
 public:
  class Factory {
   public:
    explicit Factory(Container& container);
    // Answers with none when the template is missing or the parent has gone.
    void CreateDisplay(const MaterialGachaBoxData& data, Object& parent,
                       Callback<Handle<MaterialGachaBigDisplay>> callback = {}) const;

   private:
    AssetBundleManager& _assetBundleManager;
  };

  void SetBox(const MaterialGachaBoxData& data);

 private:
  Handle<Image> _mainImage;
  bool _overrideSprite = false;  // with the box's own picture
  DESCRIBE(_mainImage, _overrideSprite)
};
