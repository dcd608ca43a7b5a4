/*
 * Hands out sprites by name and decodes the page they lie on when it is first wanted: at once in
 * Get, in the background in Load. A sprite holds its page's texture, so the texture's use count
 * tells whether a page is still needed. The loaded pages of all atlases stand in one list, from
 * which MakeRoom frees those unused for longest. The state is shared with pending callbacks and so
 * can outlive the atlas.
 */
#include "engine/draw/atlas.h"

#include <algorithm>
#include <map>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/main_thread.h"

namespace {

// A page of any atlas. Who opens a window again should find its pictures still there, so those that nobody shows
// any more stay until newer ones need their room.
class Page {
 public:
  // Takes the page out of the common list, which would otherwise keep a pointer to a page that is
  // gone.
  ~Page() { Free(); }

  bool IsLoaded() const { return _texture != nullptr; }
  void SetTexture(std::shared_ptr<Texture> texture) {
    // Get may have decoded the page while a load was under way. The first texture stays, so the
    // page is listed once and its sprites share one texture. A null one leaves the page unloaded.
    if (_texture || !texture) return;
    _texture = std::move(texture);
    Loaded().push_back(this);
  }
  const std::shared_ptr<Texture>& Use() {
    static uint64_t uses = 0;
    // A running count in place of a clock: higher means used later, across all atlases.
    _lastUse = ++uses;
    return _texture;
  }

  void FreeIfUnused() {
    if (IsUnused()) Free();
  }
  static void MakeRoom() {
    constexpr int64_t MostPixels = 2 * 1024 * 1024;
    std::vector<Page*> unused;
    // A copy, because Free erases from the list of loaded pages.
    std::ranges::copy_if(Loaded(), std::back_inserter(unused), &Page::IsUnused);
    std::ranges::sort(unused, std::greater(), &Page::_lastUse);
    int64_t pixels = 0;
    // From the latest used on, pages stay while their sum fits. With three unused pages of 1024 by
    // 1024, two fill the limit exactly and the third is freed.
    for (Page* const page : unused)
      if ((pixels += int64_t(page->_texture->Width()) * page->_texture->Height()) > MostPixels) page->Free();
  }

  std::vector<std::function<void()>> Waiting;  // for the texture

 private:
  static std::vector<Page*>& Loaded() {
    static std::vector<Page*> pages;
    return pages;
  }
  // A count of 1 is the page's own hold. A page without a texture has 0 and doesn't pass.
  bool IsUnused() const { return _texture.use_count() == 1; }
  void Free() {
    if (std::exchange(_texture, nullptr)) std::erase(Loaded(), this);
  }

  std::shared_ptr<Texture> _texture;
  uint64_t _lastUse = 0;
};

}  // namespace

struct Atlas::State {
  struct Entry {
    AtlasSprite description;
    // Points into the map of pages, whose elements stay where they are when others are added.
    Page* page;
    // Weak, since a sprite held here would hold the texture as well and its page would never count
    // as unused.
    std::weak_ptr<const Sprite> sprite;
  };

  ReadPage readPage;
  std::map<std::string, Page> pages;
  std::map<std::string, Entry, std::less<>> entries;

  // None when the page is missing or broken.
  static std::shared_ptr<const Sprite> SpriteOf(Entry& entry) {
    std::shared_ptr<const Sprite> sprite = entry.sprite.lock();
    // Use is called for a sprite that still lives too, so that its page counts as recently used.
    if (const auto& texture = entry.page->Use(); !sprite && texture)
      entry.sprite = sprite = Make(entry.description, texture);
    return sprite;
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
    // The offset is turned from the top edge to the lower left corner: a full height of 100, an
    // offset of 10 and a height of 60 leave 30 below. Area stays in the page's pixels.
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
  // All pages must be there before the sprites look them up and keep their addresses.
  for (const std::string& page : description.Pages) _state->pages[page];
  for (const AtlasSprite& sprite : description.Sprites) {
    const auto page = _state->pages.find(sprite.Page);
    // Sizes are divided by the scale, so zero is refused here.
    if (page == _state->pages.end() || sprite.Scale <= 0)
      throw InvalidDataError("A bad sprite in an atlas: \"" + sprite.Name + "\"");
    _state->entries[sprite.Name] = {sprite, &page->second, {}};
  }
}

Atlas::~Atlas() = default;

bool Atlas::Has(std::string_view name) const { return _state->entries.contains(name); }

bool Atlas::IsReady(std::string_view name) const {
  const auto found = _state->entries.find(name);
  return found != _state->entries.end() && found->second.page->IsLoaded();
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
  if (!entry.page->IsLoaded()) {
    try {
      entry.page->SetTexture(std::make_shared<Texture>(Picture::Decode(_state->readPage(entry.description.Page))));
      Log::Warning("The picture " + found->first + " has held up a frame: nobody has loaded it before");
    } catch (const std::exception& reason) {
      Log::Warning("The picture " + entry.description.Page + " can't be shown: " + reason.what());
    }
  }
  return State::SpriteOf(entry);
}

void Atlas::Load(std::string_view name, Callback<std::shared_ptr<const Sprite>> then) {
  const auto found = _state->entries.find(name);
  if (found == _state->entries.end()) return MainThread::Post([then] { then(nullptr); });
  State::Entry& entry = found->second;
  Page& page = *entry.page;
  // Holding the state keeps the entry and its page valid until the answer is given.
  const auto answer = [state = _state, &entry, then] { then(State::SpriteOf(entry)); };
  if (page.IsLoaded()) return MainThread::Post([answer, kept = page.Use()] { answer(); });  // it may be freed before
  page.Waiting.push_back(answer);
  // Whoever came first has started the load; later requests for any sprite on this page just wait
  // for it.
  if (page.Waiting.size() > 1) return;
  Texture::Load(entry.description.Page, _state->readPage, [state = _state, &page](std::shared_ptr<Texture> texture) {
    page.SetTexture(std::move(texture));
    // The list is emptied first, so a callback that asks for this page again doesn't change the
    // list being walked and can start a new load after a failure.
    for (const auto& waiting : std::exchange(page.Waiting, {})) Frame::Guard(waiting);
    // After the callbacks: before them the new texture has no sprite yet and could be freed at
    // once.
    Page::MakeRoom();
  });
}

// Frees this atlas's unused pages whatever their size, without regard to the limit in MakeRoom.
void Atlas::FreeUnused() {
  for (auto& [name, page] : _state->pages) page.FreeIfUnused();
}
