#pragma once
#include <string_view>

#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/object.h"

// For the parts that a pack's template may leave out. A part with a text is its label, or a chip with a label in it.

inline void ShowPart(const Handle<Object>& part, bool isShown) {
  if (part) part->SetActive(isShown);
}

inline void WritePart(const Handle<Object>& part, std::string_view text) {
  if (part) part->GetInChildren<Label>()->SetText(text);
}
