/*
 * Registers component types with ComponentTypes: first the camera, canvas and pieces of the world,
 * then what draws or alters drawing, then layout, then controls. Nothing registers itself here, so
 * AddSceneComponents has to run before these types are looked up there.
 */
#include "scene_components.h"

#include "alpha_group.h"
#include "camera.h"
#include "canvas.h"
#include "clip.h"
#include "component_types.h"
#include "drop_down.h"
#include "grid_group.h"
#include "image.h"
#include "iris.h"
#include "label.h"
#include "line_group.h"
#include "own_order.h"
#include "progress_bar.h"
#include "scroll_area.h"
#include "shape_mask.h"
#include "shine_sweep.h"
#include "slider.h"
#include "sprite_view.h"
#include "sway.h"
#include "text_field.h"
#include "toggle.h"
#include "touch_box.h"

void AddSceneComponents() {
  ComponentTypes::Add<Camera, Canvas, SpriteView, TouchBox>();
  ComponentTypes::Add<Image, Label, Clip, AlphaGroup, OwnOrder, ShapeMask, ShineSweep, Iris, Sway>();
  ComponentTypes::Add<HorizontalGroup, VerticalGroup, GridGroup, LayoutElement, ContentSize>();
  ComponentTypes::Add<Button, Toggle, ToggleGroup, Slider, ProgressBar, DropDown, TextField, ScrollArea>();
}
