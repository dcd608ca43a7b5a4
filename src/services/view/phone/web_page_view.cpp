/*
 * Turns the blocks of a local web page into copies of templates, one object for each block, in the
 * page's order. A change of page throws the old objects away and builds new ones. Pictures arrive
 * later by download and then resize their own block. A tap only posts the block's messages to the
 * web view.
 */
#include "services/view/phone/web_page_view.h"

#include <map>

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/draw/web_picture.h"
#include "engine/scene/widgets/button.h"

namespace {

using BlockKind = WebPage::Block::Kind;

// An invisible joiner keeps what a page says from being read as a label's tag.
std::string Markup(const std::vector<WebPage::Span>& spans) {
  std::string markup;
  for (const WebPage::Span& span : spans) {
    // Done before the bold tags are added, so that those still work as tags.
    const std::string text = Replace(span.Text, "<", "<\u2060");
    markup += span.IsBold ? "<b>" + text + "</b>" : text;
  }
  return markup;
}

}  // namespace

void WebPageView::Initialise(Container& container) {
  _web.emplace(container.Get<LocalWebViewService>());
  _web->OnPageChanged.Add<&WebPageView::ShowPage>(*this);
}

void WebPageView::ShowPage() {
  // Stopped before the children go, as a late picture would be meant for a block that is no longer
  // there.
  _pictures.Abort();
  _scroll->Content->Owner().DestroyChildren();
  std::map<BlockKind, int32_t> counts;
  for (const WebPage::Block& block : _web->GetPage().Blocks) {
    Object& shown = AddBlock(block);
    shown.Name = NameOf(block.What) + ToText(++counts[block.What]);
    if (!block.Posts.empty()) PostOnTap(shown, block);
  }
  _scroll->Stop();
  _scroll->ScrollToStart();
}

Object& WebPageView::AddBlock(const WebPage::Block& block) {
  if (block.What == BlockKind::Picture) return AddPicture(block);
  const std::map<BlockKind, const Template*> looks{
      {BlockKind::Heading, &_heading},     {BlockKind::Subheading, &_subheading},
      {BlockKind::Paragraph, &_paragraph}, {BlockKind::ListItem, &_listItem},
      {BlockKind::Link, &_link},           {BlockKind::Field, &_field},
      {BlockKind::Button, &_button}};
  // A kind without a template in the map would throw here; pictures have already been dealt with
  // above.
  Object& shown = AddText(*looks.at(block.What), block);
  if (block.What == BlockKind::Field) _lastField = shown.Get<TextField>();
  return shown;
}

Object& WebPageView::AddText(const Template& look, const WebPage::Block& block) {
  Object& shown = look.Copy(_scroll->Content->Owner());
  Label& label = *shown.GetInChildren<Label>();
  label.HasTags = true;
  label.SetText(Markup(block.Spans));
  return shown;
}

// As high as it is, or as the page's width allows.
Object& WebPageView::AddPicture(const WebPage::Block& block) {
  Object& shown = _picture.Copy(_scroll->Content->Owner());
  const auto show = [&shown](std::shared_ptr<const Sprite> picture) {
    if (!picture) return;
    // The object has to be active and laid out before its width can be read.
    shown.SetActive(true);
    Layout::Update();
    const float width = shown.GetRect()->Size().x;
    Object& frame = *shown.Find("Frame");
    // With a width of 600, a picture of 1200 by 800 becomes 600 by 400, and one of 300 by 200
    // stays as it is.
    frame.GetRect()->SetSize(picture->Size * std::min(1.f, width / picture->Size.x));
    shown.Get<LayoutElement>()->Preferred.y = frame.GetRect()->Size().y;
    Layout::Mark(shown);
    frame.Find("Picture")->Get<Image>()->SetPicture(std::move(picture));
  };
  WebPicture::Download(_pictures, block.Address, {shown, show}, WebPicture::Redirects::WithinSite);
  return shown;
}

void WebPageView::PostOnTap(Object& shown, const WebPage::Block& block) {
  // Bound while the page is being built: a button gets the nearest field before it, not the last
  // one of the page.
  const Handle<TextField> field = block.What == BlockKind::Button ? _lastField : nullptr;
  shown.GetOrAdd<Button>().Clicked.Add(*this, [this, field, messages = block.Posts] {
    // The field is read at the tap, and its text is added to each of the messages.
    for (const std::string& message : messages) _web->Post(field ? message + field->Text() : message);
  });
}
