#pragma once
#include <string_view>

#include "engine/scene/drawing/image.h"
#include "engine/scene/files/i_authored.h"

struct ThemePicture;
struct UIConfigurationData;

// Gives its element the look of its kind when the scene file is built. What the file says after it holds:
//
//   <Image/><UIConfiguredButton ButtonType="Green"/>
class UIConfiguredItemBase : public Component, public IAuthored {
 public:
  bool DisableUpdates = false;  // the file leaves the element as it is

  void Skin();  // nothing in a program without a theme
  void OnAuthored() override;

 protected:
  virtual void OnSkinUI(const UIConfigurationData& theme) = 0;
  static Maybe<const UIConfigurationData> UIData();

  Image& Show(const ThemePicture& picture, ImageKind kind) const;  // on the element's own image

  // The image of a child that covers an element and takes no touches; made when it is missing.
  static Image& Layer(Object& element, std::string_view name, const ThemePicture& picture, ImageKind kind);
  Image& Outline(const ThemePicture& picture) const;  // with corners like the element's own

  DESCRIBE(DisableUpdates)
};
