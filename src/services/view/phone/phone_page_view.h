#pragma once
#include "engine/scene/widgets/button.h"
#include "engine/scene/widgets/scroll_area.h"
#include "engine/scene/widgets/text_field.h"
#include "services/view/phone/phone_part_view.h"

// The achievements, the app's settings or a page of the help desk: a text over a list, or over a field to write in.
class PhonePageView : public PhonePartView {
 public:
  PhonePageView() : PhonePartView(&PhoneScreen::OnPageChanged) {}

 private:
  void Connect(Container& container) override;
  bool Show() override;
  void AddRow(const PhoneScreen::Row& row);
  void Send();

  Handle<Label> _title, _text;
  Handle<Button> _back, _close, _send;
  Handle<ScrollArea> _list;
  Handle<Object> _rows, _form, _loading;
  Handle<TextField> _field;
  Template _row;
  DESCRIBE(_title, _text, _back, _close, _send, _list, _rows, _form, _loading, _field, _row)
};
