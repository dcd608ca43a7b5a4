#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"
#include "services/view/phone/phone_part_view.h"

// A permission, a sign-in or the share sheet: a title, a text, perhaps a picture, and two answers.
class PhoneQuestionView : public PhonePartView {
 public:
  PhoneQuestionView() : PhonePartView(&PhoneScreen::OnQuestionChanged) {}

 private:
  void Connect(Container& container) override;
  bool Show() override;
  void LoadPicture(const SharedBytes& file);

  Handle<Label> _title, _text;
  Handle<Image> _picture;
  Handle<Button> _yes, _no;
  int32_t _questions = 0;  // a picture belongs to the one that asked for it
  DESCRIBE(_title, _text, _picture, _yes, _no)
};
