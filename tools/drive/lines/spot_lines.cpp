/*
 * Places the camera and plays the collecting shows of a zone's spots. Collect turns a word into a
 * spot's ID and asks SpotView for the kind of view that has the show. Oven and bench hand the
 * completed items of their recipe managers to the animation, while the coins are also claimed in
 * the game's data.
 */
#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "engine/core/log/errors.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"
#include "world/controller/zone/zone_controller.h"
#include "world/view/interfaces/i_camera_dragger.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"

namespace {

template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

template <class View>
View& SpotView(std::string_view id) {
  const auto spot = Get<ZoneController>().GetZoneActionSpot(id);
  if (!spot) throw InvalidOperationError("This zone has no " + std::string(id));
  // The cast is to a reference, so a view of another kind throws std::bad_cast, and callers have
  // no null to test for.
  return dynamic_cast<View&>(*spot->GetView());
}

void Collect(const std::string& spot) {
  if (spot == "oven")
    return SpotView<IZoneActionSpotMachineView>("KITCHEN_COLLECT")
        .CreateCollectAnimation(Get<KitchenRecipeManager>().GetCompletedItems(true));
  if (spot == "bench")
    return SpotView<IZoneActionSpotMachineView>("WORKSHOP_COLLECT")
        .CreateCollectAnimation(Get<WorkshopRecipeManager>().GetCompletedItems(true));
  if (spot != "coins") throw InvalidOperationError("There are oven, bench and coins");
  SpotView<IZoneActionSpotDonationCollectView>("DONATION_COLLECT").PlayCollectAnimation();
  DonationData& donations = Get<GameServerData>().DonationData;
  // Claims as much as is claimable at this moment, not an amount given by the script.
  donations.ClaimDonations(donations.GetClaimableDonations());
}

void AddSpotLines(Script& script) {
  script.Add(
      "look", "X,Y|PATH [SIZE]", "puts the camera on a place of the world, with half its height (500 is the nearest)",
      [&script](const Words& words) {
        const Handle<Object> object = Scenes::FindObject(words[0]);
        // The word is tried as an object's path first and read as X,Y only if no object is found.
        const Vector2 place = object ? Vector2(object->Position()) : Script::PlaceOf(words[0]);
        // Without SIZE the camera keeps its present size.
        Get<ICameraDragger>().SetCameraPosition(place, static_cast<float>(words.Number(1, Camera::Main()->Size)));
        // Lets one frame pass, so that the next command meets the game after the move.
        script.RunFrame();
      });
  script.Add("collect", "oven|bench|coins", "empties it with its show, and pays nothing; `load` fills it",
             [](const Words& words) { Collect(words[0]); });
}

const Script::Lines spotLines(AddSpotLines);

}  // namespace
