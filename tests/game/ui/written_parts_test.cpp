// Small components that have no code to call: a scene file sets them up.
#include "content/bundles/asset_bundle_manager.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/widgets/button.h"
#include "events/bakeoff/view/saga/saga_node_follower.h"
#include "events/bakeoff/view/saga/saga_node_reward_view.h"
#include "events/bakeoff/view/saga/saga_node_view.h"
#include "quests/model/unlock_manager.h"
#include "tests/authored.h"
#include "tests/game/game_fixture.h"
#include "ui/animated/scale_in_out_view.h"
#include "ui/hud/button_manager.h"

namespace {

// The fixture is an asset source itself: it hands the scene loader a template that each test
// writes as a string.
class WrittenPartsTest : public GameTest, public AssetSource {
 protected:
  WrittenPartsTest() { Play("enter"); }
  ~WrittenPartsTest() override {
    // The parts go, and a frame passes, while the fixture's files still exist. The handle is empty
    // if a test has built nothing.
    if (_canvas) _canvas->Destroy();
    Play("frames 1");
  }

  // Wraps the parts in a canvas, which is why their paths begin with "Canvas/". The text must be
  // stored before the template is asked for, and the frames afterwards let the components start
  // and the layout settle. Only the latest canvas is remembered and cleaned up, so a test should
  // build once.
  void Build(const std::string& parts) {
    _file = "<object><object name='Canvas'><Canvas/>" + parts + "</object></object>";
    _canvas = Template(_files, "parts").Copy(Object::Create("Parts", Scenes::Current())).Find("Canvas");
    Play("frames 6");
  }
  // The name must exist, as the result is dereferenced unchecked.
  Object& Part(const std::string& name) const { return *_canvas->FindDeep(name); }

 private:
  SharedBytes GetFile(std::string_view, std::string_view name) override {
    // Only the made-up template comes from memory. Any other name is read from the authored files,
    // so the parts may use shared templates such as itemIcon. The text is copied, so the bytes
    // handed out don't depend on the member.
    return name == "templates/parts.xml" ? SharedBytes(std::make_shared<const std::string>(_file)) : ReadAuthored(name);
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  // Neither of the two loading calls ever runs its callback, so parts mustn't wait for something
  // loaded through this source.
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}

  std::string _file;
  SceneFiles _files{*this};
  Handle<Object> _canvas;
};

TEST_F(WrittenPartsTest, WhatLeadsToALockedFeatureFollowsItsButtonOrItsUnlock) {
  // Locked before the parts exist, so that they have to pick up the state on their own when they
  // start.
  Get<ButtonManager>().UnlockButton(ButtonIDs::SNAPSHOT, false);
  // The first part follows the button SNAPSHOT and switches a whole object. The second names the
  // same button but is told to check an unlock, so WORKSHOP_FUNC decides, and it only makes a
  // button unusable.
  Build(R"(<ButtonDeactivator _buttonID="SNAPSHOT" _toDisable="Canvas/Photo"/>
           <object name="Photo"/>
           <object name="Craft" size="100 100">
             <Button/>
             <ButtonDeactivator _buttonID="SNAPSHOT" _checkUnlockID="true" _unlockID="WORKSHOP_FUNC"
                                _buttonToDeactivate="Canvas/Craft"/>
           </object>)");
  const Button& craft = *Part("Craft").Get<Button>();
  EXPECT_FALSE(Part("Photo").IsActive());

  Get<ButtonManager>().UnlockButton(ButtonIDs::SNAPSHOT, true);
  EXPECT_TRUE(Part("Photo").IsActive());
  EXPECT_FALSE(craft.IsUsable()) << "the unlock decides";

  Get<UnlockManager>().UnlockMilestoneTemp("Lvl2");
  // Now the two conditions are the other way round: the milestone has opened the workshop while
  // SNAPSHOT is locked again. A part that followed the wrong one would be caught in one of the two
  // halves.
  Get<ButtonManager>().UnlockButton(ButtonIDs::SNAPSHOT, false);
  EXPECT_FALSE(Part("Photo").IsActive());
  EXPECT_TRUE(craft.IsUsable());
}

TEST_F(WrittenPartsTest, AButtonOfSeveralPicturesShadesThemAllAndOpensAWindowOfTheHud) {
  // With a fade time of 0 the shade is there as soon as it is applied. Pressed red has no green,
  // so the green channel alone tells the states apart: 0 while pressed, 1 after.
  Build(R"(<object name="Door" size="200 200">
             <Image/><InputButtonController _button="SETTINGS"/>
             <MultiImageButton OnClick="Canvas/Door/InputButtonController.TriggerButton" FadeTime="0"
                               PressedShade="FF0000" _targetGraphics="Canvas/Door, Canvas/Door/Bell"/>
             <object name="Bell" size="50 50"><Image/></object>
           </object>)");
  Play("press Canvas/Door", "frames 2");
  for (const char* name : {"Door", "Bell"}) EXPECT_EQ(Part(name).Get<Image>()->Shade.g, 0) << name;
  Play("release Canvas/Door", "frames 2");
  for (const char* name : {"Door", "Bell"}) EXPECT_EQ(Part(name).Get<Image>()->Shade.g, 1) << name;
  // Letting go over the button is the click, which goes through the controller on the same object
  // and opens the settings.
  Play("until SettingsUI");
}

TEST_F(WrittenPartsTest, AFollowerStaysBetweenItsEndsAndAnImageFetchesItsPicture) {
  Build(R"(<object name="From" size="0 0" position="-100 0"/><object name="To" size="0 0" position="300 200"/>
           <object name="Coin" size="50 50">
             <PointToPointAnimationHelper _startPoint="Canvas/From" _endPoint="Canvas/To" _xyTime="0.25 1"/>
             <Image/><SpriteAssetBundleFixer AssetBundleID="dogitems" SpriteID="Icon_Coins"/>
           </object>)");
  // Each axis has its own share of the way: x is -100 + 0.25 * 400 = 0, and y is 0 + 1 * 200 =
  // 200.
  EXPECT_LT(Distance(Part("Coin").LocalPosition(), {0, 200}), 0.1f);
  // The expected sprite comes from the game's own asset source, as the fixture's returns none.
  EXPECT_EQ(Part("Coin").Get<Image>()->Picture, SpriteRef(Get<AssetSource>().GetSprite("dogitems", "Icon_Coins")));
}

TEST_F(WrittenPartsTest, WhatPopsUpAtTheTopOfTheScreenHangsUpsideDownUntilItOpensElsewhere) {
  Build(R"(<object name="Hint" size="200 100" position="0 900" active="false">
             <ScaleInOutView bounds="Canvas/Hint" toFlipOnUpsideDown="Canvas/Hint/Tail"/><object name="Tail"/>
           </object>)");
  // The order matters: the first round opens at the top with the tail turned over, the second in
  // the middle, where the first round has moved the hint.
  for (const float side : {-1.f, 1.f}) {
    Part("Hint").Get<ScaleInOutView>()->ShowFor(0.1f);
    Play("seconds 0.55");
    EXPECT_EQ(Part("Tail").LocalScale().y, side);
    Part("Hint").SetLocalPosition(Vector2());
    // The view has already begun to close when this is checked, yet the tail keeps its side. The
    // direction is chosen on opening, not while the hint moves.
    Play("seconds 0.2");
    EXPECT_EQ(Part("Tail").LocalScale().y, side);
    // Lets the hint close completely, so that the next round is a real opening.
    Play("seconds 0.6");
  }
}

TEST_F(WrittenPartsTest, AFollowerGoesAlongItsSaga) {
  Build(R"(<object name="Gate" position="0 0"/><object name="Bend" position="100 100"/>
           <object name="Pond" position="200 0"/><object name="Barn" position="400 0"/>
           <SagaNodes><_majorNodes MinorNodes="Canvas/Gate, Canvas/Bend"/><_majorNodes MinorNodes="Canvas/Pond"/>
             <_majorNodes MinorNodes="Canvas/Barn"/></SagaNodes>
           <object name="Dog"><SagaNodeFollower _sagaNodes="Canvas"/></object>)");
  SagaNodeFollower& dog = *Part("Dog").Get<SagaNodeFollower>();
  // The three major nodes take a third of the progress each, and the first shares its third
  // between Gate and Bend, so Bend is at 1/6. Halfway to it the dog isn't at 50, 50 but on a curve
  // that Pond already bends: x = (9 * 100 - 200) / 16 = 43.75 and y = 9 * 100 / 16 = 56.25. At 0.5
  // it is halfway from Pond to Barn. Progress below 0 stays at Gate.
  for (const auto& [progress, x, y] : {std::tuple{-1.f, 0.f, 0.f},
                                       {1 / 12.f, 43.75f, 56.25f},
                                       {1 / 6.f, 100.f, 100.f},
                                       {0.5f, 300.f, 0.f},
                                       {1.f, 400.f, 0.f}}) {
    dog.SetTotalProgress(progress);
    EXPECT_LT(Length(Vector2(Part("Dog").LocalPosition()) - Vector2{x, y}), 0.1f) << progress;
  }
  // A major index far below the first still leaves the dog on the path, at Pond.
  dog.SetProgress(-3, 2);
  EXPECT_NEAR(Part("Dog").LocalPosition().x, 200, 0.1f);
}

TEST_F(WrittenPartsTest, AStationOfASagaShowsItsRewardAndPlaysItsStates) {
  // One object serves as fill image, claim button and animation at once. Only RewardReady has a
  // clip, so another state must leave the player at rest instead of failing.
  Build(R"(<object name="Station" size="300 300">
             <Image/><Button/><ButtonView/><AlphaGroup/><ClipPlayer Clips="Popup@ScaleIn"/>
             <SagaNodeView _fillImage="Canvas/Station" _claimButton="Canvas/Station" _animation="Canvas/Station"
                 _rewardRenderer="Canvas/Reward" _extraRewardRenderer="Canvas/Extra">
               <_animationStates State="RewardReady" Clip="Popup@ScaleIn"/>
             </SagaNodeView>
           </object>
           <itemIcon name="Reward" position="0 400"/><itemIcon name="Extra" position="200 400"/>
           <itemSlot name="Slot" position="0 -400"><SagaNodeRewardView _itemSlot="Canvas/Slot"/></itemSlot>)");
  SagaNodeView& station = *Part("Station").Get<SagaNodeView>();
  const RewardBundleItem tins("FOOD_CAN", 3, RewardTypes::Item);
  Object& slot = Part("Slot");
  slot.Get<SagaNodeRewardView>()->SetItemInformation(tins);
  station.SetReward(&tins);
  // Null means that there is no extra reward, and its icon stays hidden.
  station.SetExtraReward(nullptr);
  station.SetState(SagaNodeView::State::RewardHidden);
  EXPECT_FALSE(Part("Station").Get<ClipPlayer>()->IsPlaying()) << "it has no clip for that";
  station.SetState(SagaNodeView::State::RewardReady);
  EXPECT_EQ(Part("Station").Get<ClipPlayer>()->Playing(), "Popup@ScaleIn");

  int32_t claims = 0;
  station.OnRewardClaimRequested.Add(station, [&] { ++claims; });
  // The half second gives the clip time before the tap, which must reach the listener exactly
  // once.
  Play("seconds 0.5", "tap Station");
  EXPECT_EQ(claims, 1);
  EXPECT_TRUE(Part("Reward").Find("Icon")->Get<Image>()->IsShown());
  EXPECT_FALSE(Part("Extra").Find("Icon")->Get<Image>()->IsShown());
  EXPECT_EQ(slot.Children().size(), 1u);
}

}  // namespace
