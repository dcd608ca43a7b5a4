#include "crafting/model/workshop_recipe_manager.h"

#include "app/state/game_server_data.h"

WorkshopRecipeManager::WorkshopRecipeManager(Container& container)
    : RecipeManager(container, [&saved = container.Get<GameServerData>().RecipeData] {
        return Station{"Workshop", saved.WorkshopStartTime, saved.WorkshopQueueInvItems, saved.CompletedWorkshopItems};
      }()) {}
