#pragma once
#include <functional>

#include "crafting/view/interfaces/i_recipe_stub.h"

// Makes the kitchen's card of a bun.
using CinnamonBunRecipeStubFactory = std::function<ICinnamonBunRecipeStub&(Object& parent)>;
