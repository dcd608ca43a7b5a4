#pragma once
#include "engine/core/run/callback.h"
#include "engine/scene/files/references.h"

struct SkinDefinition;

// The picture of an outfit that the player has won. One that is missing is logged, and there is no answer.
void LoadSkinSprite(Container& container, const SkinDefinition& skin, Callback<SpriteRef> show);
