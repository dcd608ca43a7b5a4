/*
 * Rebuilds the page from the phone's state at each change: texts, buttons, form and a new row for
 * each entry. Taps go to the phone's screen or to the page's own callbacks, and a further change
 * brings the next page here. Unlike the rows, the typed text can outlive a rebuild.
 */
#include "services/view/phone/phone_page_view.h"

#include "engine/core/data/text.h"
#include "engine/scene/widgets/progress_bar.h"

namespace {

void ShowText(Label& label, const std::string& text) {
  label.SetText(text);
  label.Owner().SetActive(!text.empty());
}

}  // namespace

void PhonePageView::Connect(Container&) {
  _back->Clicked.Add<&PhoneScreen::GoBack>(Screen());
  _close->Clicked.Add<&PhoneScreen::LeavePage>(Screen());
  _send->Clicked.Add<&PhonePageView::Send>(*this);
  _field->Changed.Add(*this, [this](const std::string& text) { _send->SetUsable(!Trim(text).empty()); });
}

bool PhonePageView::Show() {
  _rows->DestroyChildren();
  const auto& page = Screen().GetPage();
  // A loading page keeps the text too, so it is still there if the form comes back.
  if (!page || (!page->Send && !page->IsLoading)) _field->SetText("");  // it stays until it has been sent
  if (!page) return false;
  _title->SetText(page->Title);
  ShowText(*_text, page->Text);
  _back->Owner().SetActive(static_cast<bool>(page->Back));
  _loading->SetActive(page->IsLoading);
  _form->SetActive(static_cast<bool>(page->Send));
  _send->SetUsable(!Trim(_field->Text()).empty());
  for (const PhoneScreen::Row& row : page->Rows) AddRow(row);
  // A list that still glides would carry the new page away from its start.
  _list->Stop();
  _list->ScrollToStart();
  return true;
}

void PhonePageView::AddRow(const PhoneScreen::Row& row) {
  Object& shown = _row.Copy(*_rows);
  shown.Name = "Row" + ToText(_rows->Children().size());
  shown.Find("Title")->Get<Label>()->SetText(row.Title);
  ShowText(*shown.Find("Text")->Get<Label>(), row.Text);
  shown.Find("Progress")->SetActive(row.Progress.has_value());
  shown.GetInChildren<ProgressBar>()->SetValue(row.Progress.value_or(0));
  // The small addition makes up for float products just below a whole number; 0.999 still gives 99
  // %, as 99.901 is cut off.
  shown.Find("Progress/Percent")
      ->Get<Label>()
      ->SetText(row.Progress == 1.f ? Screen().Say("PHONE_UNLOCKED")
                                    : ToText(static_cast<int32_t>(row.Progress.value_or(0) * 100 + 0.001f)) + " %");
  shown.Find("Arrow")->SetActive(static_cast<bool>(row.Tapped));
  // A row without a callback can't be tapped, so the empty one added below isn't called.
  shown.Get<Button>()->SetEnabled(static_cast<bool>(row.Tapped));
  shown.Get<Button>()->Clicked.Add(*this, row.Tapped);
}

// Copies of both: the next page replaces them.
void PhonePageView::Send() {
  if (const auto& page = Screen().GetPage()) Callback(page->Send)(std::string(_field->Text()));
}
