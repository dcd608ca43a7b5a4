#pragma once
#include <optional>

#include "engine/outside/phone/local/local_web_view.h"
#include "engine/scene/widgets/scroll_area.h"
#include "engine/scene/widgets/text_field.h"

// The template `webView`: a web page that fills its parent and scrolls there. The web view ends with the object.
//
//   IWebView& web = _webViewTemplate.Copy(*_webViewContainer).Get<WebPageView>()->Web();
//
// The blocks in Viewport/Content are named after their kind and counted: Heading1, Link2, Field1, Button1.
class WebPageView : public Component {
 public:
  IWebView& Web() { return _web.value(); }

  void Initialise(Container& container) override;
  void OnDestroy() override { _pictures.Abort(); }

 private:
  void ShowPage();
  Object& AddBlock(const WebPage::Block& block);
  Object& AddText(const Template& look, const WebPage::Block& block);
  Object& AddPicture(const WebPage::Block& block);
  void PostOnTap(Object& shown, const WebPage::Block& block);

  Handle<ScrollArea> _scroll;
  Template _heading, _subheading, _paragraph, _listItem, _picture, _link, _field, _button;
  std::optional<LocalWebView> _web;
  HttpClient _pictures;
  Handle<TextField> _lastField;
  DESCRIBE(_scroll, _heading, _subheading, _paragraph, _listItem, _picture, _link, _field, _button)
};
