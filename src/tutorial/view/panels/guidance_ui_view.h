#pragma once
#include "tutorial/view/interfaces/i_guidance_ui_view.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/basic_window_view.h"

struct GuidanceItem;

// A page of help. An item's picture has the item's id in the bundle "Guidance", and without it the item isn't shown;
// a page with no picture at all shows its line of help.
class GuidanceUIView : public BasicWindowView, public virtual IGuidanceUIView {
 public:
  void ShowGuidance(const GuidanceData& guidance) override;

 private:
  void AddItem(const GuidanceItem& item);
  void UpdateEmptyState() const;

  Handle<LocalisedText> TitleText, _emptyText;
  Handle<Object> InnerPanel, _empty;
  Template _item;
  DESCRIBE_MORE(BasicWindowView, TitleText, InnerPanel, _item, _empty, _emptyText)
};
