/*
 * Lists the shop's packs on offer and buys one of them. Both commands turn an ID into a
 * ShopPackInstance through ShopManager; the list takes its IDs from the shop data, the purchase
 * from its first word. A purchase tells its end through a callback that writes to the log, so the
 * command itself returns no result.
 */
#include "app/state/game_server_data.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/scene/objects/scene.h"
#include "shop/model/i_shop_pack_purchase_controller.h"
#include "shop/model/shop_manager.h"
#include "tools/drive/script.h"

namespace {

Container& Sanctuary() { return Scenes::Current().GetContainer(); }

std::string TellPacks(const Words&) {
  std::vector<std::string> lines;
  for (const auto& [id, left] : Sanctuary().Get<GameServerData>().ShopData.BundleList) {
    const ShopPackInstance pack = Sanctuary().Get<ShopManager>().GetInstanceForID(id);
    std::string& line = lines.emplace_back(id);
    // Only a pack with a definition and a Count of 0 or more gets the number left.
    if (pack.Definition && pack.Definition->Count >= 0) line += Format(", {0} left", {left});
    if (const auto end = pack.EndTime()) line += ", until " + end->ToString("u");
  }
  return Join(lines, "\n");
}

void Buy(const Words& words) {
  const ShopPackInstance pack = Sanctuary().Get<ShopManager>().GetInstanceForID(words[0]);
  // An unknown ID stops here, before the purchase controller gets an instance without a
  // definition.
  if (!pack.Definition) throw ArgumentError("There is no such pack", words[0]);
  const auto tell = [](bool isBought, const std::string& reason) {
    Log::Plain(isBought ? "Bought" : "Not bought " + reason);
  };
  Sanctuary().Get<IShopPackPurchaseController>().BuyPack(pack, tell, true);
}

void AddPackLines(Script& script) {
  script.Add("packs", "", "the shop's packs that are on offer; `command startbundle PACK` starts another", TellPacks);
  script.Add("buy", "PACK", "as by a tap on its price; the log says how it ends", Buy);
}

const Script::Lines packLines(AddPackLines);

}  // namespace
