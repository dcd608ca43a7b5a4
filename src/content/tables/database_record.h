#pragma once
#include <concepts>
#include <string>
#include <string_view>

#include "engine/core/data/described.h"

// What most rows of the data tables have in common: the key by which everything refers to them.
// Keys are compared exactly, letter case included.
struct DatabaseRecord {
  DatabaseRecord() = default;
  explicit DatabaseRecord(std::string id) : ID(std::move(id)) {}

  std::string ID;
  DESCRIBE(ID)
};

template <class T>
concept DatabaseRow = requires(const T& row) {
  { row.ID } -> std::convertible_to<std::string_view>;
};
