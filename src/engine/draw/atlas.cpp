#include "engine/draw/atlas.h"

#include <map>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/main_thread.h"

struct Atlas::State {
  struct Page {
    std::shared_ptr<Texture> texture;
    std::vector<std::function<void()>> waiting;
  };
  struct Entry {
    AtlasSprite description;
    Page* page;
    std::shared_ptr<const Sprite> sprite;
  };

  ReadPage readPage;
  std::map<std::string, Page> pages;
  std::map<std::string, Entry, std::less<>> entries;

  // None when the page is missing or broken.
  std::shared_ptr<const Sprite> SpriteOf(Entry& entry) {
    if (!entry.sprite && entry.page->texture) entry.sprite = Make(entry.description, entry.page->texture);
    return entry.sprite;
  }

  static std::shared_ptr<const Sprite> Make(const AtlasSprite& from, std::shared_ptr<Texture> page) {
    const auto units = [&](int32_t pixels) { return static_cast<float>(pixels) / from.Scale; };
    const auto border = [&](std::size_t side) {
      return side < from.Border.size() ? from.Border[side] / from.Scale : 0;
    };
    Sprite sprite;
    sprite.Name = from.Name;
    sprite.Page = std::move(page);
    sprite.Size = {units(from.FullWidth), units(from.FullHeight)};
    sprite.Pivot = {from.PivotX, from.PivotY};
    sprite.Border = {border(0), border(1), border(2), border(3)};
    sprite.Drawn = {units(from.OffsetX), units(from.FullHeight - from.OffsetY - from.Height), units(from.Width),
                    units(from.Height)};
    sprite.Area = {static_cast<float>(from.X), static_cast<float>(from.Y), static_cast<float>(from.Width),
                   static_cast<float>(from.Height)};
    sprite.Scale = from.Scale;
    return std::make_shared<const Sprite>(std::move(sprite));
  }
};

Atlas::Atlas(std::string_view text, ReadPage readPage) : _state(std::make_shared<State>()) {
  AtlasDescription description;
  ReadJson(text, description);
  _state->readPage = std::move(readPage);
  for (const std::string& page : description.Pages) _state->pages[page];
  for (const AtlasSprite& sprite : description.Sprites) {
    const auto page = _state->pages.find(sprite.Page);
    if (page == _state->pages.end() || sprite.Scale <= 0)
      throw InvalidDataError("A bad sprite in an atlas: \"" + sprite.Name + "\"");
    _state->entries[sprite.Name] = {sprite, &page->second, nullptr};
  }
}

Atlas::~Atlas() = default;

bool Atlas::Has(std::string_view name) const { return _state->entries.contains(name); }

bool Atlas::IsReady(std::string_view name) const {
  const auto found = _state->entries.find(name);
  return found != _state->entries.end() && found->second.page->texture;
}

std::vector<std::string> Atlas::Names() const {
  std::vector<std::string> names;
  for (const auto& [name, entry] : _state->entries) names.push_back(name);
  return names;
}

std::shared_ptr<const Sprite> Atlas::Get(std::string_view name) {
  const auto found = _state->entries.find(name);
  if (found == _state->entries.end()) return nullptr;
  State::Entry& entry = found->second;
  if (!entry.page->texture) {
    try {
      entry.page->texture = std::make_shared<Texture>(Picture::Decode(_state->readPage(entry.description.Page)));
      Log::Warning("The picture " + found->first + " has held up a frame: nobody has loaded it before");
    } catch (const std::exception& reason) {
      Log::Warning("The picture " + entry.description.Page + " can't be shown: " + reason.what());
    }
  }
  return _state->SpriteOf(entry);
}

void Atlas::Load(std::string_view name, Callback<std::shared_ptr<const Sprite>> then) {
  const auto found = _state->entries.find(name);
  if (found == _state->entries.end()) return MainThread::Post([then] { then(nullptr); });
  State::Entry& entry = found->second;
  State::Page& page = *entry.page;
  const auto answer = [state = _state, &entry, then] { then(state->SpriteOf(entry)); };
  if (page.texture) return MainThread::Post([answer, kept = page.texture] { answer(); });  // FreeUnused may come before
  page.waiting.push_back(answer);
  if (page.waiting.size() > 1) return;
  Texture::Load(entry.description.Page, _state->readPage, [state = _state, &page](std::shared_ptr<Texture> texture) {
    if (!page.texture) page.texture = std::move(texture);
    for (const auto& waiting : std::exchange(page.waiting, {})) Frame::Guard(waiting);
  });
}

void Atlas::FreeUnused() {
  for (auto& [name, entry] : _state->entries)
    if (entry.sprite.use_count() == 1) entry.sprite = nullptr;
  for (auto& [name, page] : _state->pages)
    if (page.texture.use_count() == 1) page.texture = nullptr;
}
