/*
 * Turns a page's HTML into a flat list of blocks. Parse cuts the text to a bounded number of tags,
 * has gumbo build a tree and lets a Reader walk it depth first. A setting is handed down the walk
 * by value and tells a text its kind, boldness and messages, while the Reader remembers across
 * nodes whether the last block still takes text. The tree is freed when Parse returns; by then the
 * page holds copies of what it needs.
 */
#include "engine/outside/phone/local/web_page.h"

#include <gumbo.h>

#include <algorithm>
#include <memory>
#include <span>

#include "engine/outside/web_address.h"

namespace {

using Kind = WebPage::Block::Kind;

constexpr std::size_t MostBlocks = 500, MostPictures = 32, MostBlockBytes = 8000;
constexpr int MostDepth = 200;
constexpr std::size_t MostTags = 5000;  // the parser's time and stack grow with their nesting

// Gumbo keeps its lists as untyped pointers, so T must be what the list really holds: nodes for
// children, attributes for attributes.
template <class T>
std::span<T* const> Items(const GumboVector& vector) {
  return {reinterpret_cast<T* const*>(vector.data), vector.length};
}

std::string Attribute(const GumboElement& element, const char* name) {
  const GumboAttribute* const found = gumbo_get_attribute(&element.attributes, name);
  return found ? found->value : "";
}

WebPage::Messages MessagesOf(const GumboElement& element) {
  WebPage::Messages messages;
  for (const GumboAttribute* attribute : Items<GumboAttribute>(element.attributes))
    if (std::string_view(attribute->name).starts_with("data-message")) messages.emplace_back(attribute->value);
  return messages;
}

// Ends the text just before the 5001st "<". Closing tags count as well, so it is a bound on the
// nesting and not a count of elements. The result points into the given text.
std::string_view FirstTags(std::string_view html) {
  std::size_t tags = 0;
  return {html.begin(), std::ranges::find_if(html, [&](char c) { return c == '<' && ++tags > MostTags; })};
}

class Reader {
 public:
  // What the elements around a text make of it.
  struct Setting {
    Kind What = Kind::Paragraph;
    bool IsBold = false;
    WebPage::Messages Posts = {};
    int Depth = 0;
  };

  Reader(WebPage& page, const std::string& address) : _page(page), _address(address) {}

  // The setting is a copy, so what an element changes in it reaches its descendants but not its
  // siblings. A node adds at most one block of its own, so the check up front keeps the list
  // within its limit.
  void Read(const GumboNode& node, Setting setting) {
    if (++setting.Depth > MostDepth || _page.Blocks.size() >= MostBlocks) return;
    if (node.type == GUMBO_NODE_TEXT || node.type == GUMBO_NODE_WHITESPACE) AddText(node.v.text.text, setting);
    if (node.type == GUMBO_NODE_ELEMENT) ReadElement(node.v.element, std::move(setting));
  }

 private:
  void ReadElement(const GumboElement& element, Setting setting) {
    switch (element.tag) {
      case GUMBO_TAG_HEAD:
      case GUMBO_TAG_SCRIPT:
      case GUMBO_TAG_STYLE:
        return;
      case GUMBO_TAG_IMG:
        return AddPicture(Attribute(element, "src"), setting);
      case GUMBO_TAG_INPUT:
        if (Attribute(element, "type") == "hidden") return;
        return AddWhole({.What = Kind::Field, .Spans = {{Attribute(element, "placeholder")}}});
      case GUMBO_TAG_B:
      case GUMBO_TAG_STRONG:
        setting.IsBold = true;
        [[fallthrough]];
      case GUMBO_TAG_I:
      case GUMBO_TAG_EM:
      case GUMBO_TAG_U:
      case GUMBO_TAG_SMALL:
      case GUMBO_TAG_SPAN:
      case GUMBO_TAG_CODE:
        // Returns without closing the block, so that "one <b>two</b>" stays a single paragraph
        // with two spans.
        return ReadChildren(element, setting);
      case GUMBO_TAG_BODY:
        _page.Posts = MessagesOf(element);
        break;
      case GUMBO_TAG_H1:
        setting.What = Kind::Heading;
        break;
      case GUMBO_TAG_H2:
      case GUMBO_TAG_H3:
      case GUMBO_TAG_H4:
      case GUMBO_TAG_H5:
      case GUMBO_TAG_H6:
        setting.What = Kind::Subheading;
        break;
      case GUMBO_TAG_LI:
        setting.What = Kind::ListItem;
        break;
      case GUMBO_TAG_A:
      case GUMBO_TAG_BUTTON:
        setting.What = element.tag == GUMBO_TAG_A ? Kind::Link : Kind::Button;
        setting.Posts = MessagesOf(element);
        break;
      default:
        break;
    }
    // Closed on both sides: text before the element, inside it and after it must not run together
    // in one block.
    _isOpen = false;
    ReadChildren(element, setting);
    _isOpen = false;
  }

  void ReadChildren(const GumboElement& element, const Setting& setting) {
    for (const GumboNode* child : Items<GumboNode>(element.children)) Read(*child, setting);
  }

  // White space counts as one blank, and as none at the ends of a block.
  void AddText(std::string_view text, const Setting& setting) {
    for (const char c : text) {
      if (c == ' ' || c == '\n' || c == '\t' || c == '\r') {
        _owesBlank = true;
        continue;
      }
      if (!std::exchange(_isOpen, true)) BeginBlock(setting);
      // In UTF-8 the bytes 10xxxxxx continue a letter. The limit is checked only where a letter
      // begins, so a cut never splits one; a block may go over by the rest of its last letter.
      const bool beginsLetter = (c & 0xC0) != 0x80;
      if (beginsLetter && _blockBytes >= MostBlockBytes) return;
      auto& spans = _page.Blocks.back().Spans;
      // The blank goes to the old span before a new one begins: "a <b>b</b>" gives "a " and a bold
      // "b".
      if (std::exchange(_owesBlank, false)) spans.back().Text += ' ';
      if (spans.back().IsBold != setting.IsBold) spans.push_back({"", setting.IsBold});
      spans.back().Text += c;
      ++_blockBytes;
    }
  }

  // Forgets a blank owed from before, which keeps blocks from beginning with one.
  void BeginBlock(const Setting& setting) {
    _page.Blocks.push_back({.What = setting.What, .Spans = {{"", setting.IsBold}}, .Posts = setting.Posts});
    _owesBlank = false;
    _blockBytes = 0;
  }

  void AddPicture(const std::string& source, const Setting& setting) {
    const auto address = WebAddress::Resolve(_address, source);
    if (source.empty() || !address || !WebAddress::IsSameSite(*address, _address)) return;
    // Only pictures that passed the checks above count towards the limit.
    if (++_pictures <= MostPictures) AddWhole({.What = Kind::Picture, .Address = *address, .Posts = setting.Posts});
  }

  // A field or a picture takes no text, so whatever text follows begins a block of its own.
  void AddWhole(WebPage::Block block) {
    _page.Blocks.push_back(std::move(block));
    _isOpen = false;
  }

  WebPage& _page;
  const std::string& _address;
  bool _isOpen = false;  // the last block takes more text
  bool _owesBlank = false;
  std::size_t _pictures = 0, _blockBytes = 0;
};

}  // namespace

WebPage WebPage::Parse(std::string_view html, const std::string& address) {
  GumboOptions options = kGumboDefaultOptions;
  options.max_errors = 0;
  html = FirstTags(html);
  // Gumbo must free the tree with the options it was built with, so they are declared first and
  // outlive it.
  const auto release = [&](GumboOutput* output) { gumbo_destroy_output(&options, output); };
  const std::unique_ptr<GumboOutput, decltype(release)> parsed(
      gumbo_parse_with_options(&options, html.data(), html.size()), release);
  WebPage page;
  Reader(page, address).Read(*parsed->root, {});
  return page;
}
