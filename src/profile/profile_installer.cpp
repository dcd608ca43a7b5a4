#include "profile/profile_installer.h"

#include "engine/scene/files/component_types.h"
#include "profile/view/faces/avatar_display_view.h"
#include "profile/view/faces/random_portrait_from_seed.h"

void AddProfileComponents() { ComponentTypes::Add<AvatarDisplayView, RandomPortraitFromSeed>(); }
