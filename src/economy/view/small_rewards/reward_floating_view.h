/*
 * Declares the floating view and the factory that copies it from a template under a fixed parent.
 * Initialise must run before OnStart, since the animation uses the sound and the audio interface
 * set there. Whoever made the view may move it with SetParent and then SetPosition, in that order,
 * as room is measured among the parent's children.
 */
#pragma once
#include <string>
#include <string_view>

#include "economy/view/interfaces/i_reward_floating_view.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

struct IAudioInterface;

// Pops up somewhere near the middle of what it lies in. It finds its reward in its container.
class RewardFloatingView : public Component, public virtual IRewardFloatingView {
 public:
  // The local place drawn in Initialise stays, now counted from the new parent.
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetPosition(Vector3 position) override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override { Start(Animate()); }

 private:
  Vector2 DrawPlace() const;
  float RoomAt(Vector2 place) const;
  void ShowBuiltInIcon(const RewardItemBaseParams& reward);
  void LoadIcon(const RewardItemBaseParams& reward);
  void LoadSkinIcon(const std::string& skinCode);
  void LoadSprite(const std::string& bundle, const std::string& name, Color tint = {});
  void ShowIcon(SpriteRef sprite, Color tint = {}) const;
  Task Animate();

  Handle<Image> _rewardIcon;
  Handle<Label> _rewardText;

  Maybe<IAudioInterface> _audioInterface;
  // Points at string literals, so nobody has to keep the text; empty means no sound.
  std::string_view _audioEventID;
  DESCRIBE(_rewardIcon, _rewardText)
};

class InGameRewardFloatingViewFactory : public IRewardFloatingViewFactory {
 public:
  InGameRewardFloatingViewFactory(Template view, Object& parent) : _view(std::move(view)), _parent(&parent) {}
  Handle<IRewardFloatingView> Create(std::shared_ptr<RewardItemBaseParams> rewardParams) override;

 private:
  Template _view;
  Handle<Object> _parent;
};
