/*
 * Decides once, on creation, from the saved tutorial progress whether its object is active.
 */
#include "shop/view/banners/donation_stream_banner.h"

#include "app/state/game_server_data.h"
#include "engine/scene/objects/object.h"

void DonationStreamBanner::OnCreate() {
  Owner().SetActive(GetContainer().Get<GameServerData>().TutorialData.IsCompleted("TUTORIAL_LEVELUP_PART2"));
}
