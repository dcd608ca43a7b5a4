/*
 * Collects the active images or labels of an object once, at its creation, and then gives them one
 * common alpha. The two faders differ in the kind of graphic that they look for; Take keeps the
 * list and SetAlpha runs through it.
 */
#include "ui/widgets/faders.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

namespace {

template <class Kind>
std::vector<Handle<Graphic>> ShownBelow(const Object& object) {
  std::vector<Handle<Graphic>> shown;
  object.ForEachInChildren<Kind>([&](Kind& graphic) {
    // What is inactive at this moment stays out of the list for good, since OnCreate is the one
    // place that fills it.
    if (graphic.Owner().IsActive()) shown.emplace_back(&graphic);
  });
  return shown;
}

}  // namespace

void SpriteFader::OnCreate() { Take(ShownBelow<Image>(Owner()), "images"); }
void TextFader::OnCreate() { Take(ShownBelow<Label>(Owner()), "texts"); }

void Fader::Take(const std::vector<Handle<Graphic>>& graphics, std::string_view what) {
  _toFade = graphics;
  if (_toFade.empty()) Log::Warning(Format("No {0} to fade in {1}", {what, Owner().Path()}));
  // Without this the graphics keep the alpha they came with, and Alpha() says 0 until the first
  // SetAlpha.
  if (StartAlphaAtZero) SetAlpha(0);
}

void Fader::SetAlpha(float alpha) {
  _alpha = alpha;
  for (const Handle<Graphic>& graphic : _toFade) {
    // The list outlives the moment it was taken, so a handle in it may be empty by now.
    if (!graphic) continue;
    graphic->SetEnabled(true);
    graphic->SetAlpha(alpha);
  }
}
