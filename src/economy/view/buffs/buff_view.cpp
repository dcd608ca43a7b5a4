/*
 * Shows icons for running buffs and opens a panel with a row for each. DisplayBuff adds an icon
 * and keeps the buff in _buffs, from which OpenInfo later builds the rows. Refresh empties both,
 * ready for a new round of DisplayBuff calls.
 */
#include "economy/view/buffs/buff_view.h"

namespace {

template <class View>
void BindCopies(Container& container, const Template& pattern) {
  container.BindMade<typename View::Factory>([pattern] {
    return std::make_shared<typename View::Factory>([pattern](BuffItemView::Buff buff, Object& parent) {
      const Handle<View> view = pattern.Copy(parent).Get<View>();
      view->Setup(std::move(buff));
      return view;
    });
  });
}

}  // namespace

void ViewInstaller_BuffUI::Install(Container& container) {
  BindCopies<BuffDisplayView>(container, BuffDisplayViewPrefab);
  BindCopies<BuffDescriptionView>(container, BuffDescriptionViewPrefab);
}

void BuffView::Refresh() {
  CloseInfo();
  _buffHolder->DestroyChildren();
  _buffs.clear();
}

void BuffView::DisplayBuff(std::shared_ptr<const BuffInstance> buff) {
  const auto icon = GetContainer().Get<BuffDisplayView::Factory>()(buff, *_buffHolder);
  icon->OnBuffInfoRequested.Add<&BuffView::OpenInfo>(*this);
  _buffs.push_back(std::move(buff));
}

void BuffView::OpenInfo() {
  // Removes the rows of an earlier opening, which would otherwise be listed twice.
  CloseInfo();
  _buffInfo->SetActive(true);
  _isInfoNew = true;
  for (const auto& buff : _buffs) GetContainer().Get<BuffDescriptionView::Factory>()(buff, *_buffInfoContent);
}

void BuffView::OnUpdate() {
  // The flag is cleared first, whatever the other tests say, so it shields the panel for one
  // update and no longer.
  if (!std::exchange(_isInfoNew, false) && _buffInfo->IsActiveSelf() && Touches::AnyWentDown()) CloseInfo();
}

void BuffView::CloseInfo() {
  _buffInfo->SetActive(false);
  _buffInfoContent->DestroyChildren();
}
