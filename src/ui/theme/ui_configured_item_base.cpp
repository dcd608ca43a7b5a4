/*
 * Carries the skinning that the themed elements share. OnAuthored calls Skin, which finds the
 * theme and hands it to the derived OnSkinUI; that in turn draws with Show, Layer and Outline.
 */
#include "ui/theme/ui_configured_item_base.h"

#include "engine/scene/layout/layout_element.h"
#include "engine/scene/objects/scene.h"
#include "ui/theme/ui_configuration_data.h"
#include "utility/scene/rect_transform_extensions.h"

Maybe<const UIConfigurationData> UIConfiguredItemBase::UIData() {
  return Scenes::App().Find<const UIConfigurationData>();
}

void UIConfiguredItemBase::Skin() {
  if (const auto theme = UIData()) OnSkinUI(*theme);
}

void UIConfiguredItemBase::OnAuthored() {
  // The flag only stops this automatic skinning; a direct call of Skin still works.
  if (!DisableUpdates) Skin();
}

Image& UIConfiguredItemBase::Show(const ThemePicture& picture, ImageKind kind) const {
  Image& image = Owner().GetOrAdd<Image>();
  image.Picture = picture.Get();
  image.Kind = kind;
  return image;
}

Image& UIConfiguredItemBase::Layer(Object& element, std::string_view name, const ThemePicture& picture,
                                   ImageKind kind) {
  // Asked before the panel is built, since afterwards the child is always found. An existing layer
  // keeps its place among its siblings.
  const bool isNew = !element.Find(name);
  RectTransform& rect = RectTransformExtensions::FindOrBuildPanel(element, name);
  Object& layer = rect.Owner();
  if (isNew) layer.SetSiblingIndex(0);  // below what the element holds
  rect.Stretch();
  // Keeps a layout on the element from placing the layer as one of its items.
  layer.GetOrAdd<LayoutElement>().IsIgnored = true;
  Image& image = layer.GetOrAdd<Image>();
  image.Picture = picture.Get();
  image.Kind = kind;
  image.IsTouchable = false;
  return image;
}

Image& UIConfiguredItemBase::Outline(const ThemePicture& picture) const {
  Image& outline = Layer(Owner(), "Outline", picture, ImageKind::Sliced);
  // The element must already have an Image, so call Show first.
  outline.BorderScale = Owner().Get<Image>()->BorderScale;
  return outline;
}
