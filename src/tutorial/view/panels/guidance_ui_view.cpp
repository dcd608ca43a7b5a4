/*
 * Fills a page with one copied view for each item and loads their pictures by callback. Each
 * callback either shows its view or destroys it, and then UpdateEmptyState chooses between the
 * pictures and the line of help.
 */
#include "tutorial/view/panels/guidance_ui_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/guidance_data.h"
#include "tutorial/view/panels/guidance_item_view.h"

void GuidanceUIView::ShowGuidance(const GuidanceData& guidance) {
  TitleText->SetKeyAndUpdate(guidance.ID + "_TITLE");
  _emptyText->SetKeyAndUpdate(guidance.ID + "_DESC");
  for (const GuidanceItem& item : guidance.Items) AddItem(item);
  UpdateEmptyState();
}

// Each takes its place at once, since the pictures come in any order.
void GuidanceUIView::AddItem(const GuidanceItem& item) {
  const Handle<GuidanceItemView> view = _item.Copy(*InnerPanel).Get<GuidanceItemView>();
  // Stays a child of InnerPanel while hidden, so the page doesn't count as empty while pictures
  // are still to come.
  view->Owner().SetActive(false);
  // The caption is copied, since the callback may run after the item is gone.
  const auto show = [=, this, caption = item.ID](Asset<Sprite> picture) {
    if (picture) {
      view->ShowGuidanceItem(picture, caption);
      view->Owner().SetActive(true);
    } else {
      view->Owner().Destroy();
    }
    UpdateEmptyState();
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>("Guidance", item.ID, {*this, show}, true);
}

void GuidanceUIView::UpdateEmptyState() const {
  const bool isEmpty = InnerPanel->Children().empty();
  _empty->SetActive(isEmpty);
  InnerPanel->SetActive(!isEmpty);
}
