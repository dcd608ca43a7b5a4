#include "ui/ui_components.h"

#include "engine/scene/component_types.h"
#include "ui/elements/localised_text.h"

void AddUiComponents() { ComponentTypes::Add<LocalisedText>(); }
