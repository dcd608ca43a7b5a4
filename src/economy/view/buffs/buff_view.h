#pragma once
#include <vector>

#include "economy/view/buffs/buff_item_views.h"
#include "economy/view/interfaces/i_buff_view.h"

// An icon for each running buff. A tap on any of them explains all, until the next finger or key goes down.
class BuffView : public Component, public virtual IBuffView {
 public:
  void Refresh() override;
  void DisplayBuff(std::shared_ptr<const BuffInstance> buff) override;

  void OnUpdate() override;

 private:
  void OpenInfo();
  void CloseInfo();

  Handle<Object> _buffHolder, _buffInfo, _buffInfoContent;
  std::vector<BuffItemView::Buff> _buffs;
  bool _isInfoNew = false;  // the tap that opened it may have gone down in this very frame
  DESCRIBE(_buffHolder, _buffInfo, _buffInfoContent)
};

class ViewInstaller_BuffUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template BuffDisplayViewPrefab, BuffDescriptionViewPrefab;
  DESCRIBE(BuffDisplayViewPrefab, BuffDescriptionViewPrefab)
};
