/*
 * Declares the row of one goal, which holds its node, listens to it and turns its state into
 * colours, icons and a picture.
 */
#pragma once
#include <memory>

#include "engine/motion/particle_view.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "quests/model/progress/milestone_checklist_node.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/items/latest_request.h"
#include "ui/widgets/stub_factory.h"

// The row of one goal, which follows its state.
class MilestoneChecklistView : public Component {
 public:
  using Factory = StubFactory<MilestoneChecklistView>;
  // Has to come before anything else, as the other methods use the node without testing it.
  void SetElements(std::shared_ptr<MilestoneChecklistNode> node);

  // Raised only for a goal that is completed and not yet collected.
  Event<MilestoneChecklistNode&> OnCollectRequested;

 private:
  void ShowState();
  void ShowPicture(const std::string& spriteID);
  void HandleCollectTapped(IButtonView&);

  Handle<LocalisedText> _title, _desc;
  Handle<Label> _amount;
  Handle<Image> _characterImage, _backing;
  Color _backingColor, _backingColorCompleted;
  Handle<AlphaGroup> _stub;
  // Of _reward and _rewardCollected exactly one is active after ShowState.
  Handle<Object> _tick, _reward, _rewardCollected, _collectOutline;
  Handle<ButtonView> _collectButton;
  Handle<ParticleView> _rewardCollectParticle;

  // Shared, so the node lives at least as long as the row showing it.
  std::shared_ptr<MilestoneChecklistNode> _node;
  // Each load begins a new request here, so a late answer for an earlier state does not replace
  // the current picture.
  LatestRequest _picture;
  DESCRIBE(_title, _desc, _amount, _characterImage, _backing, _backingColor, _backingColorCompleted, _stub, _tick,
           _reward, _rewardCollected, _collectOutline, _collectButton, _rewardCollectParticle)
};
