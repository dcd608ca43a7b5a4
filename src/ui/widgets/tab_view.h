#pragma once
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/scene/files/references.h"

class Graphic;
class RectTransform;

// A strip of tabs whose window decides what each of them shows.
//
//   <tabView name="TabView"><textTab text="WIDGETS_TREATS" icon="treat"/><textTab text="WIDGETS_TOYS"/></tabView>
//   _tabPanel->RegisterTabClickEvent(1, {*this, [this] { ShowToys(); }});
//   _tabPanel->SelectedViewOf(0);
//
// A tab is a child with the parts "TabOn", "TabOff" and "Face", which holds its "TabText" or "TabImage". A strip
// without any makes its own, from its lists of texts or pictures.
class TabView : public Component {
 public:
  enum class TabBase : int32_t { ButtonView, Button };  // what a tab is clicked through
  enum class TabType : int32_t { Image, Text };         // what takes the colours
  enum class StretchType : int32_t { Horizontal, Vertical, Full, CenterMiddle };

  void RegisterTabClickEvent(int32_t index, Callback<> onClick);  // which runs before the tab is selected
  void SelectedViewOf(int32_t index);                             // of a tab that isn't there: none is selected
  void SetFixedReady() { SelectedViewOf(0); }
  void SimulateButtonView();  // selects one after the other
  Handle<Object> GetTab(int32_t index) const;

  // Tabs that come from code: those that are there go, and each new one is a copy of the strip's template.
  void SetDynamicReady();
  void CreateTabButton(SpriteRef icon, std::string_view text);

  void GenerateTabs();
  void UpdateImageOrText();
  void UpdateTabSize(float width, float height);
  bool HasTabFinishInit() const { return std::ssize(_tabs) >= _tabCount; }
  bool IsImagesORTextThere() const;

  static void RectTransformStrech(RectTransform& element, StretchType type);

  void Initialise(Container& container) override;
  void OnCreate() override;

 private:
  void ShowState(const Object& tab, bool isSelected) const;
  Object& AddTab();
  Handle<Graphic> SignOf(const Object& tab) const;
  void ShowSign(const Object& tab, const SpriteRef& icon, std::string_view text) const;

  TabBase _tabBase = TabBase::ButtonView;
  TabType _tabType = TabType::Image;
  float _jump = 0;  // how far the selected tab's face rises
  Vector2 _originalPos;
  Color _onColor, _offColor;

  Template _tabTemplate;
  int32_t _tabCount = 1;
  std::vector<std::string> _strings;  // keys
  std::vector<SpriteRef> _sprites;
  SpriteRef _backgroud, _tabOnSprite, _tabOffSprite;  // none: as the templates have it

  std::vector<Handle<Object>> _tabs;
  int32_t _testIndex = 0;
  DESCRIBE(_tabBase, _tabType, _jump, _originalPos, _onColor, _offColor, _tabTemplate, _tabCount, _strings, _sprites,
           _backgroud, _tabOnSprite, _tabOffSprite)
};
