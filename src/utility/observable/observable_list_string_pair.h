#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "utility/observable/observable_list.h"
#include "utility/observable/observable_string_pair.h"

// Texts by key, each of which can be listened to on its own. Of two with one key the first counts.
//
//   _wallpaper = zone.Wallpapers.GetKeyValue(spot.ID, true);
//   _wallpaper->OnValueUpdated.Add<&WallpaperView::ShowWallpaper>(*this);
class ObservableListStringPair : public ObservableList<std::shared_ptr<ObservableStringPair>> {
 public:
  // Null when there is none. One that is made for it has an empty text.
  std::shared_ptr<ObservableStringPair> GetKeyValue(std::string_view key, bool createIfMissing);
  std::optional<std::string> GetValue(std::string_view key) const;
  void SetValue(std::string_view key, std::optional<std::string> value);

 private:
  std::shared_ptr<ObservableStringPair> Find(std::string_view key) const;
};
