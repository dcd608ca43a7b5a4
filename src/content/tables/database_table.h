#pragma once
#include <algorithm>
#include <cstdint>
#include <deque>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "content/tables/database_record.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/lifetime.h"
#include "engine/core/run/task.h"
#include "engine/core/values/random.h"

class AssetBundleManager;
class DLCDataManager;

// What all data tables share, whatever their rows: when the rows come, and who waits for them.
class DatabaseTableBase : public Tracked {
 public:
  // Without a downloaded-data service the rows only ever come from the bundle "Database".
  DatabaseTableBase(Maybe<AssetBundleManager> bundles, Maybe<DLCDataManager> downloads, std::string assetName)
      : _bundles(bundles), _downloads(downloads), _assetName(std::move(assetName)) {}
  DatabaseTableBase(const DatabaseTableBase&) = delete;
  virtual ~DatabaseTableBase() = default;

  const std::string& AssetName() const { return _assetName; }
  virtual int32_t Count() const = 0;                        // of the rows held now
  virtual Maybe<const Type> RowType() const { return {}; }  // none where rows are of several kinds

  // A load that fails answers too, with the rows there are. A bundle that couldn't be fetched is asked
  // for again by the next request; a table that isn't in it, or can't be read, stays empty.
  void EnsureAssetLoaded(Callback<> onLoaded = {});
  Task PreloadData();  // ends with the load

  void UpdateDatabaseFromDLC();          // takes the downloaded rows, where there are new and usable ones
  void ReadText(std::string_view text);  // as if it had been loaded: for tools and tests
  void Unload();                         // the next use loads it anew

 protected:
  // False, and nothing changes, unless the text calls itself valid and has this many rows.
  virtual bool ReadRows(std::string_view text, std::size_t leastRows) = 0;
  virtual void ClearRows() {}

 private:
  enum class State : int32_t { Unloaded, Loading, Loaded, Missing };
  State OnAssetMissing() const;
  State ReadAsset(std::string_view text);
  void EndLoading(State state);

  Maybe<AssetBundleManager> _bundles;
  Maybe<DLCDataManager> _downloads;
  std::string _assetName;
  std::string _downloadMd5;  // of the text last taken
  State _state = State::Unloaded;
  std::vector<Callback<>> _waiting;
};

// Loads several tables side by side. Answers inside the call, if they are loaded already.
void WhenLoaded(const std::vector<DatabaseTableBase*>& tables, const Callback<>& onLoaded = {});

// Who refers to one row of a table by its ID, such as a dog to its description.
template <DatabaseRow T>
class IDBPopulator {
 public:
  virtual ~IDBPopulator() = default;
  virtual std::string GetChildID() const = 0;
  virtual void SetChild(const T& row) = 0;
  virtual std::string ToString() const = 0;
};

// One table of the game's data, loaded on its first use. Every query with a callback answers inside
// the call once the table is loaded:
//
//   databaseManager.DogItems.GetItemAsync(id, {*this, [this](Maybe<const DogItem> item) { Show(item); }});
//
// Rows belong to the table and stay where they are for its whole life, also when a download has
// replaced them: whoever wants to may keep a Maybe<const DogItem>.
template <DatabaseRow T>
class DatabaseTable : public DatabaseTableBase {
 public:
  using Rows = std::vector<const T*>;  // never null

  using DatabaseTableBase::DatabaseTableBase;

  // What is held now; these load nothing.
  int32_t Count() const override { return static_cast<int32_t>(_rows.size()); }
  Maybe<const Type> RowType() const override { return &TypeOf<T>(); }
  Rows GetAllItemsSynchronous() const { return _rows; }
  Maybe<const T> GetItemSynchronous(std::string_view id) const {
    const auto found = _byID.find(id);
    return found == _byID.end() ? nullptr : found->second;
  }

  // The same after loading. Rows come in the order of the table; of two with one ID the first is found.
  void GetAllItemsAsync(Callback<const Rows&> onLoaded) {
    EnsureAssetLoaded([this, onLoaded] { onLoaded(GetAllItemsSynchronous()); });
  }
  void GetItemsWhereAsync(std::function<bool(const T&)> where, Callback<const Rows&> onLoaded) {
    EnsureAssetLoaded([this, where, onLoaded] {
      Rows found;
      std::ranges::copy_if(_rows, std::back_inserter(found), [&](const T* row) { return where(*row); });
      onLoaded(found);
    });
  }
  void GetItemAsync(std::string id, Callback<Maybe<const T>> onLoaded) {
    EnsureAssetLoaded([this, id = std::move(id), onLoaded] { onLoaded(GetItemSynchronous(id)); });
  }
  void GetItemNumberAsync(int32_t number, Callback<Maybe<const T>> onLoaded) {
    EnsureAssetLoaded(
        [this, number, onLoaded] { onLoaded(number >= 0 && number < Count() ? _rows[number] : nullptr); });
  }
  void GetRandomItemAsync(Callback<Maybe<const T>> onLoaded) {
    EnsureAssetLoaded(
        [this, onLoaded] { onLoaded(_rows.empty() ? nullptr : _rows[Random::Shared().Range(0, Count())]); });
  }
  void GetCountAsync(Callback<int32_t> onLoaded) {
    EnsureAssetLoaded([this, onLoaded] { onLoaded(Count()); });
  }

  // Hands each object its row. One without a row is passed over; a single one is reported.
  void PopulateChildren(std::vector<Handle<IDBPopulator<T>>> objects, Callback<> onComplete = {}) {
    EnsureAssetLoaded([this, objects = std::move(objects), onComplete] {
      for (const auto& object : objects)
        if (object) Populate(*object);
      onComplete();
    });
  }
  void PopulateChild(Handle<IDBPopulator<T>> object, Callback<> onComplete = {}) {
    EnsureAssetLoaded([this, object, onComplete] {
      if (object && !Populate(*object))
        Log::Warning(
            Format("Unable to populate child record {0}. Searched through {1} records", {object->ToString(), Count()}));
      onComplete();
    });
  }

 protected:
  // As it was read, whatever has been set since.
  const T* FindOriginal(std::string_view id) const {
    if (_kept.empty()) return nullptr;
    const auto found = std::ranges::find(_kept.back(), id, &T::ID);
    return found == _kept.back().end() ? nullptr : &*found;
  }
  void SetRows(Rows rows) {
    _rows = std::move(rows);
    _byID.clear();
    for (const T* row : _rows) _byID.try_emplace(row->ID, row);
  }

 private:
  struct TableText {
    bool DataValid = false;
    std::deque<T> Items;
    DESCRIBE_AS("DataValid", DataValid, "_items", Items)
  };

  bool ReadRows(std::string_view text, std::size_t leastRows) override {
    TableText table;
    ReadJson(text, table);
    if (!table.DataValid || table.Items.size() < leastRows) return false;
    Rows rows;
    for (const T& row : _kept.emplace_back(std::move(table.Items))) rows.push_back(&row);
    SetRows(std::move(rows));
    return true;
  }

  void ClearRows() override {
    _kept.emplace_back();
    SetRows({});
  }

  bool Populate(IDBPopulator<T>& object) const {
    const auto row = GetItemSynchronous(object.GetChildID());
    if (row) object.SetChild(*row);
    return static_cast<bool>(row);
  }

  Rows _rows;
  std::unordered_map<std::string_view, const T*> _byID;
  std::deque<std::deque<T>> _kept;  // every row that was ever read, since someone may hold it
};
