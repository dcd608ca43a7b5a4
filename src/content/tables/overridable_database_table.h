#pragma once
#include <deque>

#include "content/tables/database_table.h"

// A table whose rows others can take the place of for a while, as limited-time events do.
template <DatabaseRow T>
class OverridableDatabaseTable : public DatabaseTable<T> {
 public:
  using typename DatabaseTable<T>::Rows;
  using DatabaseTable<T>::DatabaseTable;

  // Each given row replaces the first one with its ID, at the end of the table.
  void LoadOverrides(std::vector<T> overrides) {
    this->EnsureAssetLoaded([this, overrides = std::move(overrides)] {
      Rows rows = this->GetAllItemsSynchronous();
      for (const T& row : overrides) Replace(rows, row.ID, &_overrides.emplace_back(row));
      this->SetRows(std::move(rows));
    });
  }

  // Brings back what stood there before; what didn't goes.
  void UnloadOverrides(std::vector<T> overrides) {
    this->EnsureAssetLoaded([this, overrides = std::move(overrides)] {
      Rows rows = this->GetAllItemsSynchronous();
      for (const T& row : overrides) Replace(rows, row.ID, this->FindOriginal(row.ID));
      this->SetRows(std::move(rows));
    });
  }

 private:
  static void Replace(Rows& rows, std::string_view id, const T* row) {
    const auto found = std::ranges::find(rows, id, &T::ID);
    if (found != rows.end()) rows.erase(found);
    if (row) rows.push_back(row);
  }

  std::deque<T> _overrides;  // kept: someone may hold them
};
