# Uses every command and every function, for the tests and for a look at the stage:
#
#   load tests/data/games/mack.json / stories tests/data/stories / story MackC1P2 / tell 1 pictures/rehearsal

story MackC1P2
  call Opening()
  call People()
  call Dogs()
  call Things()
  call Night()
  call Gifts()
  call Bookkeeping()
  [FadeOut]
  [ShowOutroScreen Rehearsal One Over]
  [CloseDialogue]

scene Opening
  do PlayMusic("event:/Music/DogStory")
  [SetDefaultBackground]
  [SetBackground zones Story_Gate]
  [SetBackgroundPosition (0,0)]
  [AddDog DOG001]
  [SetPosition DOG001 OnScreenLeft]
  [FlipDog DOG001 Right]
  [ShowTitleScreen "The Rehearsal" "Part One" "Places, Please" Mack_Snapshot]
  [FadeIn]
  The village play opens on Saturday. Mack has been cast as <i>a rug</i>.

scene People
  [AddNPC vet VET_calm (4,0) 1]
  [MoveNPC vet (1.3,0) 0.5]
  VET: From the top, everyone. Mack, you lie still.
  [SetNPCPose vet VET_happy]
  VET: Perfect. A natural.
  [SetNPCPose vet VET_surprised]
  [meanwhile ScaleNPC vet 1.05 0.3]
  VET: The rug has eaten the prop biscuit.
  [SetNPCPose vet VET_worried]
  VET: That was the only one.
  [SetNPCPose vet VET_cross]
  [FlipNPC vet]
  [OrderNPC vet -3]
  [SetAvatar player none 1]
  [SetAvatar yarnsprites TOBIN 2]
  set $understudy = "Bagel"
  VET: Who is going to bake another?
  choose
    I will. [$understudy] can help.
      do SetVariable("Baker", 1.9)
    Tobin never says no.
      do SetVariable("Baker", 2)
  [RemoveNPC vet]

scene Dogs
  [AddDog DOG006]
  [SetPosition DOG006 OffScreenRight]
  [OrderDog DOG006 2]
  [SetAnimation DOG006 StandSideWalk]
  [meanwhile Move DOG006 OnScreenRight 1.5]
  The understudy arrives late, as stars do. (no pause)
  [Wait 1]
  [SetAnimation DOG006 SitFrontHappy]
  [QueueAnimation DOG006 SitFrontIdle]
  [SetDogScale DOG006 (1.1,1.1) 0.2]
  [GiveToy DOG006 TOY_BALL_T0]
  [TapToContinue]
  [RemoveToy DOG006]
  [meanwhile PlayEmote Heart DOG001 Heart true]
  [ScaleEmote Heart 120 0.2]
  [FlipEmote Heart]
  Mack is pleased to see him.
  [StopEmote Heart]
  [Zoom 3 DOG001 0.5]
  His close-up.
  [Shake]
  [Swipe 0.3 DOG006]
  [Zoom 5 (0,0) 0.3]

scene Things
  [AddSprite cake yarnsprites Prop_Cake (0,-2) 1 0]
  [FadeSprite cake 1 0.2]
  [meanwhile MoveSprite cake (0.1,-2) 0.2]
  [ScaleSprite cake 0.8 0.2]
  [FlipSprite cake]
  [OrderSprite cake 3]
  [AddSpine dream DOG002 DOG002 (0,1) 0.5]
  [SetSpineSkin dream 01]
  [meanwhile AnimateSpine dream Lie_Side/Sleep true]
  [MoveSpine dream (0.5,1) 0.2]
  [ScaleSpine dream 0.8 0.2]
  [MoveScaleSpine dream (0.6,2) 1 0.2]
  [FlipSpine dream]
  [OrderSpine dream 4]
  There is a dream sequence. Leo plays the cloud.
  [RemoveSpine dream]
  [SetSpriteMaterial cake yarnsprites Silhouette]

scene Night
  set $rain = PlaySound("event:/Story/Rain")
  do PlaySound("event:/Story/Fire")
  do PlayOneShotSound("event:/Story/Thunder")
  [Fade FFFFFF 0.8 0.1]
  [Fade FFFFFF 0 0.2]
  [FadeLight 8793CC 0.5]
  Act two. Night falls, with some help.
  do StopSound($rain)
  [RemoveSprite cake]
  [meanwhile FadeLight FFFFFF 0.5]

scene Gifts
  set $worn = GetCurrentSkin("DOG001")
  [GiveReward DogSkin DOG001|Hat01 1]
  [Transformation DOG001 Hat01]
  The costume fits.
  do Debug("hat " + IsCurrentSkin("DOG001", "Hat01") + " " + IsSkinUnlocked("DOG001", "Hat01"))
  [SetDogSkinDefault DOG001]
  [ReplaceDogSkin DOG001 $worn]
  [SetDogSkin DOG001 Neck01]
  [GiveReward Item FOOD_CAN 2]
  do GiveReward("SC", "", 30)
  [WaitForRewards]
  [HideDialogue]
  [UnlockDogBreed DOG001]
  [UnlockStoryElement DOG001 SC01_SCS02]

scene Bookkeeping
  [UnlockDogPersonality DOG001]
  [UnlockDogCoat DOG001]
  [UnlockDogSex DOG001]
  [UnlockDogDescription DOG001 all]
  [UnlockDogFav DOG001 food_fav]
  [UnlockStoryElementSilent DOG001 SC01_SCS03]
  [UnlockEventStorySilent Rehearsal storyimages]
  [UnlockEventStory Rehearsal storyimages]
  [ShowFriendship DOG006]
  [SetPortrait]
  [SetFontAsset]
  [SetFontAlignment]
  [SetFontSpacing 1]
  [SetFontSize 40]
  [SetDialogueBox yarnsprites Box_Paper]

  do AdoptDog("DOG006")
  do SetQuestYarnCompleted("DOG006", "BagelC0P0")
  do UnlockDogItem("DOG006")
  do UnlockPettingAction("DOG006")
  do UnlockDogBreed("DOG006")
  do UnlockDogPersonality("DOG006")
  do UnlockDogCoat("DOG006")
  do UnlockDogSex("DOG006")
  do UnlockDogAdoption("DOG006")
  do UnlockDogDescription("DOG006")
  do UnlockDogFav("DOG006", "toy_fav")
  do UnlockStoryElement("DOG006", "SC01_SCS01")
  do UnlockYarn("MackC1P3")
  do UnlockYarn("MackC1P4")
  do LockYarn("MackC1P3")
  do AddQuest("StoryVet")
  do ObserveQuestEvent("REHEARSED")
  do StartTutorial("CRAFTING")
  do SetCurrentZone(GetCurrentZone())
  do StopMusic()
  do PlayMusic("event:/Music/DogStory")
  do Debug("dogs " + GetLoyalty("DOG006") + " " + IsQuestYarnCompleted("DOG006", "BagelC0P0"))
  do Debug("locks " + IsYarnLocked("MackC1P3") + " " + IsBlogPostUnlocked("DOG001", "SC01_SCS03"))
  do Debug("things " + IsItemInInventory("FOOD_CAN") + " " + IncrementInventory("FOOD_CAN", 99))
  do Debug("world " + IsTimeOfDay("Dawn") + " " + IsSpriteInScene("cake") + " " + GetVariable("Baker"))
  do Debug(ChooseRandomString("bravo", "bravo"))
  if IncrementHC(2)
    Takings: {GetSC()} coins and {GetHC()} gems. {GetSanctuaryName()} {GetMotto()}
