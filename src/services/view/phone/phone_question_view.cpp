/*
 * Shows the phone's current question and passes the answer back, with yes locked until a picture
 * to share has loaded.
 */
#include "services/view/phone/phone_question_view.h"

void PhoneQuestionView::Connect(Container&) {
  _yes->Clicked.Add(*this, [this] { Screen().Answer(true); });
  _no->Clicked.Add(*this, [this] { Screen().Answer(false); });
}

bool PhoneQuestionView::Show() {
  // Counted up also when the question goes, so that a picture still loading for it is dropped in
  // LoadPicture.
  ++_questions;
  Owner().SetActive(false);  // the next one is new, also to RefusesTappingOn
  _picture->SetPicture({});
  const auto question = Screen().GetQuestion();
  if (!question) return false;
  _title->SetText(question->Title);
  _text->SetText(question->Text);
  _text->Owner().SetActive(!question->Text.empty());
  _yes->Owner().GetInChildren<Label>()->SetText(question->Yes);
  _no->Owner().GetInChildren<Label>()->SetText(question->No);
  _picture->Owner().Parent()->SetActive(static_cast<bool>(question->Picture));
  _yes->SetUsable(!question->Picture);
  if (question->Picture) LoadPicture(question->Picture);
  return true;
}

// Nobody says yes to a picture that they haven't seen.
void PhoneQuestionView::LoadPicture(const SharedBytes& file) {
  const auto show = [this, question = _questions](std::shared_ptr<Texture> texture) {
    // Tested before the failure below, or an old picture that can't be loaded would refuse the new
    // question.
    if (question != _questions) return;
    if (!texture) return Screen().Answer(false);
    _picture->SetPicture(Sprite::Of(std::move(texture)));
    _yes->SetUsable(true);
  };
  Texture::Load("to be shared", [file](const std::string&) { return file; }, {*this, show});
}
