#pragma once
#include <string>

#include "engine/core/run/event.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/touch/touch.h"

// A line of text that the player writes. A touch gives it the focus, and a phone its keyboard; Return, the back key
// and a touch elsewhere take it away. A long touch or Ctrl+A marks the text, to copy (Ctrl+C), to cut (Ctrl+X) or to
// write or paste (Ctrl+V) over it. What an input method hasn't confirmed yet is underlined, and counts like the rest.
//
//   _name->Submitted.Add<&RenameView::Rename>(*this);
class TextField : public Component, public IClickHandler, public IHoldHandler, public ISelectHandler {
 public:
  Event<const std::string&> Changed, Submitted;

  Handle<Label> Letters;  // on one line, aligned to the left
  Handle<Object> Hint;    // shown while there is no text
  SpriteRef Focused;      // in place of the picture on its object
  Color MarkColor;
  int32_t MostLetters = 0;  // 0: no limit

  const std::string& Text() const { return _text; }
  void SetText(const std::string& text);
  bool HasFocus() const;
  void Focus();
  void Leave();

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnDisable() override;
  void OnDraw(Painter& painter) override;

 private:
  void OnClick(Touch& touch) override;
  void OnHold(Touch& touch) override;
  void OnSelect() override;
  void OnDeselect() override;
  void OnText(std::string_view text) override;
  void OnDraft(std::string_view text, int32_t caret) override;
  void OnKey(std::string_view key) override;

  void Replace(int32_t from, int32_t to, std::u32string_view letters);
  void MarkAll();
  void MoveCaret(int32_t to);
  void ShowText();

  std::string _text;
  int32_t _caret = 0;
  int32_t _draftBegin = 0, _draftEnd = 0;  // the letters that an input method may still change
  bool _isMarked = false;
  bool _isWriting = false;  // has been told that it has the focus
  double _shownSince = 0;   // the caret, which blinks
  DESCRIBE_AS("Letters", Letters, "Hint", Hint, "Focused", Focused, "MarkColor", MarkColor, "MostLetters", MostLetters,
              "Text", _text)
  CALLABLE(&TextField::SetText, &TextField::Focus, &TextField::Leave)
};
