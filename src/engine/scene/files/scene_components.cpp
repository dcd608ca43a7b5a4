/*
 * Lists the engine's component classes for the registry that scene files are read with, so that an
 * element or a parameter's target can name them.
 */
#include "engine/scene/files/scene_components.h"

#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/clip.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/iris.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/drawing/shape_mask.h"
#include "engine/scene/drawing/shine_sweep.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/drawing/sway.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/layout/grid_group.h"
#include "engine/scene/layout/line_group.h"
#include "engine/scene/objects/own_order.h"
#include "engine/scene/objects/shown_with_layer.h"
#include "engine/scene/objects/sorting_group.h"
#include "engine/scene/touch/touch_box.h"
#include "engine/scene/widgets/drop_down.h"
#include "engine/scene/widgets/progress_bar.h"
#include "engine/scene/widgets/scroll_area.h"
#include "engine/scene/widgets/slider.h"
#include "engine/scene/widgets/text_field.h"
#include "engine/scene/widgets/toggle.h"

// Has to run before a scene file that names these classes is built, since the builder fails on a
// component it can't find. The registry is keyed by class name, so the order of the calls doesn't
// matter, and calling it twice puts the same records in again.
void AddSceneComponents() {
  ComponentTypes::Add<Camera, Canvas, SpriteView, SortingGroup, ShownWithLayer, TouchBox>();
  ComponentTypes::Add<Image, Label, Clip, AlphaGroup, OwnOrder, ShapeMask, ShineSweep, Iris, Sway>();
  ComponentTypes::Add<HorizontalGroup, VerticalGroup, GridGroup, LayoutElement, ContentSize>();
  ComponentTypes::Add<Button, Toggle, ToggleGroup, Slider, ProgressBar, DropDown, TextField, ScrollArea>();
}
