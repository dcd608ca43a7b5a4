#pragma once
#include <string>
#include <string_view>

#include "engine/scene/drawing/image.h"
#include "ui/elements/localised_text.h"
#include "ui/items/latest_request.h"
#include "ui/popups/popup_base_view.h"

class AssetBundleManager;
class DatabaseManager;

// What the popups that explain a reward share: a name, a picture, a few words, and a fill that replaces the one
// before. What their file says is what they show until there is a row, and for a row that doesn't say otherwise.
class PopupInfoView : public PopupBaseView {
 public:
  void Initialise(Container& container) override;

 protected:
  const Tracked& BeginFill();  // answers that are bound to it end with the next fill
  void ShowTexts(std::string_view titleKey, std::string_view descriptionKey = {});
  void LoadPicture(std::string_view bundle, std::string_view name, Callback<> ifMissing = {});

  Handle<LocalisedText> _title, _desc;
  Handle<Image> _image;

  Maybe<DatabaseManager> _databaseManager;
  Maybe<AssetBundleManager> _assetBundleManager;
  LatestRequest _fill;

 private:
  std::string _firstTitle, _firstDescription;
  SpriteRef _firstPicture;
  DESCRIBE_MORE(PopupBaseView, _title, _desc, _image)
};
