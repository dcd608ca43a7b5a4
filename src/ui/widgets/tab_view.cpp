/*
 * Keeps a list of tabs, shows one of them as selected and connects their clicks. The tabs are
 * found among the children in Initialise; if there are none, OnCreate makes them from the strip's
 * texts or pictures, and a window can also add its own through SetDynamicReady and
 * CreateTabButton. An index means a place in that list, so clicks are registered after the tabs
 * are there.
 */
#include "ui/widgets/tab_view.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/layout_element.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/button.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

void TabView::Initialise(Container&) {
  // The part "TabOn" is what marks a child as a tab; others, such as a decoration, are left alone
  // and take no index.
  for (Object* child : Owner().Children())
    if (child->Find("TabOn")) _tabs.emplace_back(child);
  if (_backgroud) Owner().GetOrAdd<Image>().SetPicture(_backgroud);
  // Tabs that are found overrule the count from the scene file, so that HasTabFinishInit holds for
  // them at once.
  if (!_tabs.empty()) _tabCount = static_cast<int32_t>(_tabs.size());
}

void TabView::OnCreate() {
  if (_tabs.empty() && !(_strings.empty() && _sprites.empty())) GenerateTabs();
}

Handle<Object> TabView::GetTab(int32_t index) const {
  // A negative index or one past the end gives an empty handle, which the callers here treat as no
  // tab.
  return index >= 0 && index < std::ssize(_tabs) ? _tabs[index] : nullptr;
}

// --- selecting

void TabView::RegisterTabClickEvent(int32_t index, Callback<> onClick) {
  const Handle<Object> tab = GetTab(index);
  if (!tab) return Log::Error(Format("Tried to register with non-existent tab with index {0}", {index}));
  // Keeps the index and not the tab: a click selects whatever stands at that index by then.
  const auto select = [=, this] {
    onClick();
    SelectedViewOf(index);
  };
  // The strip's setting decides which component is looked up, so the tab's template has to carry
  // the matching one.
  if (_tabBase == TabBase::ButtonView)
    tab->Get<ButtonView>()->OnButtonTap.Add(*this, [select](IButtonView&) { select(); });
  else
    tab->Get<Button>()->Clicked.Add(*this, select);
}

void TabView::SelectedViewOf(int32_t index) {
  const Handle<Object> selected = GetTab(index);
  for (const Handle<Object>& tab : _tabs)
    if (tab) ShowState(*tab, tab == selected);
}

void TabView::ShowState(const Object& tab, bool isSelected) const {
  tab.Find("TabOn")->SetActive(isSelected);
  tab.Find("TabOff")->SetActive(!isSelected);
  // Set from the resting place and not from the present one, so selecting twice doesn't add up:
  // with a rest of 4 and a jump of 8 the face goes to 12, and back to 4.
  tab.Find("Face")->GetRect()->SetAnchoredPosition(_originalPos + Vector2{0, isSelected ? _jump : 0});
  SignOf(tab)->Tint = isSelected ? _onColor : _offColor;
}

// The strip's type picks the part, so all tabs of a strip need the same kind of sign.
Handle<Graphic> TabView::SignOf(const Object& tab) const {
  const Handle<Object> sign = tab.Find(_tabType == TabType::Text ? "Face/TabText" : "Face/TabImage");
  return sign ? sign->Get<Graphic>() : nullptr;
}

void TabView::SimulateButtonView() {
  SelectedViewOf(_testIndex);
  // Goes round: with three tabs it selects 0, 1, 2 and then 0 again.
  _testIndex = _testIndex + 1 < std::ssize(_tabs) ? _testIndex + 1 : 0;
}

// --- making tabs

void TabView::SetDynamicReady() {
  // The list is emptied before the first tab is destroyed. _tabCount stays, as GenerateTabs still
  // needs it.
  for (const Handle<Object>& tab : std::exchange(_tabs, {}))
    if (tab) tab->Destroy();
  _testIndex = 0;
}

void TabView::CreateTabButton(SpriteRef icon, std::string_view text) { ShowSign(AddTab(), icon, text); }

void TabView::GenerateTabs() {
  // Without this a second call would add its tabs behind the old ones.
  SetDynamicReady();
  for (int32_t i = 0; i < _tabCount; ++i) AddTab();
  UpdateImageOrText();
}

Object& TabView::AddTab() {
  Object& tab = _tabTemplate.Copy(Owner());
  // Named before it joins the list, so the first is "Tab0" and the name matches the index.
  tab.Name = Format("Tab{0}", {std::ssize(_tabs)});
  if (_tabOnSprite) tab.Find("TabOn")->Get<Image>()->SetPicture(_tabOnSprite);
  if (_tabOffSprite) tab.Find("TabOff")->Get<Image>()->SetPicture(_tabOffSprite);
  // A new tab starts unselected, also the first; selecting one is left to the window.
  ShowState(tab, false);
  _tabs.emplace_back(&tab);
  return tab;
}

void TabView::UpdateImageOrText() {
  // The list that fits the strip's type decides which tabs get a sign: with three tabs and two
  // texts the third keeps what its template has. The other list may be shorter, so it is checked
  // on its own.
  for (std::size_t i = 0; i < _tabs.size(); ++i)
    if (_tabs[i] && i < (_tabType == TabType::Text ? _strings.size() : _sprites.size()))
      ShowSign(*_tabs[i], i < _sprites.size() ? _sprites[i] : SpriteRef(), i < _strings.size() ? _strings[i] : "");
}

void TabView::ShowSign(const Object& tab, const SpriteRef& icon, std::string_view text) const {
  // The text is a key for LocalisedText. The argument that doesn't fit the strip's type is
  // ignored.
  if (_tabType == TabType::Text)
    SignOf(tab)->Owner().Get<LocalisedText>()->SetKeyAndUpdate(text);
  else
    SignOf(tab)->Owner().Get<Image>()->SetPicture(icon);
}

bool TabView::IsImagesORTextThere() const {
  // Counts the tabs that have a sign part, not whether anything has been put into it.
  return std::ranges::count_if(_tabs, [this](const Handle<Object>& tab) { return tab && SignOf(*tab); }) >= _tabCount;
}

void TabView::UpdateTabSize(float width, float height) {
  for (const Handle<Object>& tab : _tabs) {
    if (!tab) continue;
    LayoutElement& room = tab->GetOrAdd<LayoutElement>();
    // The layout gets the same size as least and preferred, so that its next pass agrees with the
    // size set directly below.
    room.Least = room.Preferred = {width, height};
    tab->GetRect()->SetSize({width, height});
    Layout::Mark(*tab);
  }
}

void TabView::RectTransformStrech(RectTransform& element, StretchType type) {
  const bool isWide = type == StretchType::Horizontal || type == StretchType::Full;
  const bool isTall = type == StretchType::Vertical || type == StretchType::Full;
  // A stretched axis gets anchors from 0 to 1 and no size of its own, the other keeps its size
  // around the middle. Horizontal with a size of 80 by 40 gives anchors (0, 0.5) and (1, 0.5) and
  // a size delta of (0, 40).
  const Vector2 middle{0.5f, 0.5f}, reach{isWide ? 0.5f : 0, isTall ? 0.5f : 0}, size = element.SizeDelta();
  element.SetAnchors(middle - reach, middle + reach);
  element.SetAnchoredPosition({});
  element.SetSizeDelta({isWide ? 0 : size.x, isTall ? 0 : size.y});
}
