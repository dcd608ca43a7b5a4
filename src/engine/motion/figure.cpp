/*
 * Loads a skeleton's file, parses it, then asks for each picture it names and hands the figure
 * over when the last answer is in. An absent file, or one that fails to parse, gives null.
 */
#include "engine/motion/figure.h"

#include "engine/core/run/frame.h"

namespace {

void LoadPictures(AssetSource& assets, const std::string& bundle, const std::shared_ptr<Figure>& figure,
                  const Callback<std::shared_ptr<const Figure>>& then) {
  const std::vector<std::string>& names = figure->data->pictures;
  figure->pictures.resize(names.size());
  // Without pictures no callback would come to hand the figure over.
  if (names.empty()) return then(figure);
  // The callbacks share this count; they may come in any order, as each fills its own place.
  const auto missing = std::make_shared<std::size_t>(names.size());
  for (std::size_t i = 0; i < names.size(); ++i)
    assets.LoadSprite(bundle, names[i], [=](std::shared_ptr<const Sprite> picture) {
      figure->pictures[i] = std::move(picture);
      if (--*missing == 0) then(figure);
    });
}

}  // namespace

void Figure::Load(AssetSource& assets, std::string_view bundle, std::string_view name,
                  Callback<std::shared_ptr<const Figure>> then) {
  assets.LoadFile(bundle, name, [&assets, bundle = std::string(bundle), then](const SharedBytes& file) {
    const auto figure = std::make_shared<Figure>();
    if (!file || !Frame::Guard([&] { figure->data = SkeletonData::Parse(file); })) return then(nullptr);
    LoadPictures(assets, bundle, figure, then);
  });
}
