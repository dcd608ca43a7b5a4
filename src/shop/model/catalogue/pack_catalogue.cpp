/*
 * Copies the table's rows, parses their rules and indexes the live ones by ID, start and reward
 * type. Override and Revert swap a row in the live list and rebuild the indexes, while the loaded
 * list keeps the table's version to go back to.
 */
#include "shop/model/catalogue/pack_catalogue.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

namespace {

auto FindIn(const PackCatalogue::Packs& packs, std::string_view id) {
  return std::ranges::find_if(packs, [id](const PackCatalogue::Pack* pack) { return pack->Row->ID == id; });
}

}  // namespace

void PackCatalogue::Load(const std::vector<const ShopPackDefinition*>& rows) {
  _loaded.clear();
  for (const ShopPackDefinition* row : rows) _loaded.push_back(&Keep(*row));
  _live = _loaded;
  _isLoaded = true;
  Index();
  // Runs after Index, as a start may name another pack, which Find looks up there.
  for (const Pack* pack : _live) WarnOfUnknownRules(*pack);
}

const PackCatalogue::Pack& PackCatalogue::Keep(const ShopPackDefinition& row) {
  // A deque's push_back moves no element, so pointers to earlier packs stay valid.
  _kept.push_back({std::make_shared<ShopPackDefinition>(row), PackRule(row.StartTime), PackRule(row.EndTimeString)});
  return _kept.back();
}

void PackCatalogue::Index() {
  _byID.clear();
  _byStart.clear();
  _byType.clear();
  for (const Pack* pack : _live) {
    // Of packs with the same ID or start, try_emplace keeps the first. The string_view keys point
    // into the kept rows.
    _byID.try_emplace(pack->Row->ID, pack);
    _byStart.try_emplace(pack->Row->StartTime, pack);
    _byType[pack->Row->RewardType].push_back(pack);
  }
}

// Only of texts that look like a level or a date. Any other may be meant for a pack that an event starts by itself.
void PackCatalogue::WarnOfUnknownRules(const Pack& pack) const {
  const auto warn = [&](const std::string& text) {
    if (text.starts_with('L') || text.find(':') != text.npos)
      Log::Warning(Format("Shop pack {0} has a rule that means nothing: {1}", {pack.Row->ID, text}));
  };
  const PackRule& start = pack.Start;
  if (!start.Level && !start.Date && !start.StoryID && !start.DogID && start.Parts.empty() &&
      !Find(pack.Row->StartTime))
    warn(pack.Row->StartTime);
  // Only a level or parts count as an end here, so one that is a date is warned of.
  if (!pack.End.Level && pack.End.Parts.empty()) warn(pack.Row->EndTimeString);
}

const PackCatalogue::Packs& PackCatalogue::OfType(RewardTypes type) const {
  static const Packs none;
  const auto found = _byType.find(type);
  return found == _byType.end() ? none : found->second;
}

Maybe<const PackCatalogue::Pack> PackCatalogue::Find(std::string_view id) const {
  const auto found = _byID.find(id);
  return found == _byID.end() ? nullptr : found->second;
}

Maybe<const PackCatalogue::Pack> PackCatalogue::FindSuccessor(std::string_view id) const {
  const auto found = _byStart.find(id);
  // Packs with no start text are indexed under an empty key, which an empty ID must not match.
  return id.empty() || found == _byStart.end() ? nullptr : found->second;
}

void PackCatalogue::Override(const ShopPackDefinition& row) {
  const Pack& pack = Keep(row);
  Replace(row.ID, &pack);
  WarnOfUnknownRules(pack);
}

void PackCatalogue::Revert(std::string_view id) {
  const auto loaded = FindIn(_loaded, id);
  Replace(id, loaded == _loaded.end() ? nullptr : *loaded);
}

void PackCatalogue::Replace(std::string_view id, Maybe<const Pack> pack) {
  if (const auto old = FindIn(_live, id); old != _live.end()) _live.erase(old);
  // Being last, the new row yields to others that name the same start.
  if (pack) _live.push_back(pack.Get());
  Index();
}
