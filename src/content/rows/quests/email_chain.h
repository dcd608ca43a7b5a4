#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// A conversation by e-mail: its entries in order, and how far it has come. Rows of the table begin
// at their first entry; the saved game keeps those under way.
class EmailChain {
 public:
  EmailChain() = default;
  EmailChain(std::string id, std::string title) : Title(std::move(title)), ID(std::move(id)) {}

  std::string Title;  // a text key
  std::string ID;
  std::vector<std::string> EmailEntries;
  bool IsRead = false;  // since its position last moved

  int32_t LastActivatedPosition() const { return _index; }
  void SetLastActivatedPosition(int32_t position);
  std::string CurrentEntryID() const { return EmailEntries.at(static_cast<std::size_t>(_index)); }
  int32_t EntryCount() const { return static_cast<int32_t>(EmailEntries.size()); }
  void AddEmailEntry(std::string entryID) { EmailEntries.push_back(std::move(entryID)); }

  std::string ToString() const { return "EmailChain(" + ID + ")"; }

 private:
  int32_t _index = 0;
  DESCRIBE_AS("Title", Title, "ID", ID, "EmailEntries", EmailEntries, "index", _index, "IsRead", IsRead)
};
