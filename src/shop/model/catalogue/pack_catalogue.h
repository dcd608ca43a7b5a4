#pragma once
#include <algorithm>
#include <deque>
#include <map>
#include <memory>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/run/lifetime.h"
#include "shop/model/catalogue/pack_rule.h"

// The shop's own copy of the table ShopPack, with the rows that events have put in. It knows nothing of what is on
// offer. Rows stay where they are for as long as the catalogue lasts, also those that have been replaced.
class PackCatalogue {
 public:
  struct Pack {
    std::shared_ptr<ShopPackDefinition> Row;
    PackRule Start, End;
  };
  using Packs = std::vector<const Pack*>;  // never null

  void Load(const std::vector<const ShopPackDefinition*>& rows);
  bool IsLoaded() const { return _isLoaded; }

  Packs Live() const { return _live; }  // a copy: what a pack's start sets off may change the list
  bool HasLive(const auto& isWanted) const { return std::ranges::any_of(_live, isWanted); }
  const Packs& OfType(RewardTypes type) const;
  Maybe<const Pack> Find(std::string_view id) const;
  Maybe<const Pack> FindSuccessor(std::string_view id) const;  // the first that names it as its start

  // Both put the row at the end.
  void Override(const ShopPackDefinition& row);
  void Revert(std::string_view id);  // one that the table lacks just goes

 private:
  const Pack& Keep(const ShopPackDefinition& row);
  void Replace(std::string_view id, Maybe<const Pack> pack);
  void Index();
  void WarnOfUnknownRules(const Pack& pack) const;

  bool _isLoaded = false;
  std::deque<Pack> _kept;
  Packs _loaded, _live;
  std::unordered_map<std::string_view, const Pack*> _byID, _byStart;
  std::map<RewardTypes, Packs> _byType;
};
