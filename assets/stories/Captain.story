# Captain. Kept: CaptainRank (1 the keeper is mate, 2 cook), CaptainFog (1 the keeper barked a watch, 2 showed a light).

scene CaptainC0P0
  call Open("Story_Jetty", "Day")
  call Prop("ferry", "Ferry", "(1.5,-1.45)", 0.75)
  [OrderSprite ferry -5]
  call Dog("DOG012", "(1.4,-0.7)", "SitFrontIdle")
  [OrderDog DOG012 -4]
  call Prop("rail", "FerryFront", "(1.5,-1.45)", 0.75)
  [OrderSprite rail -3]
  call Person("MAYOR", "happy", "Left")
  [ShowTitleScreen Captain Arrival "Piped Ashore" Captain_Snapshot]
  MAYOR: Thirteen years, and never once late! As we gather to bring this gallant animal ashore, I am reminded of drainage.
  do PlayOneShotSound("event:/Story/FogHorn")
  [SetNPCPose MAYOR MAYOR_surprised]
  The ferry said that it was due out again in six minutes.
  call Exit("MAYOR", "Left")
  [SetAnimation DOG012 SitFrontCurious]
  The skipper had said his goodbyes below, and was now very busy with a rope that was already tied.
  I patted my knees and called, “Come on, then, Captain! There’s a good boy!”
  [SetAnimation DOG012 ItemDecline]
  He looked along the jetty to see who was being addressed.
  call Enter("CARPENTER", "calm", "Left")
  CARPENTER: Won’t land for that. Wants piping.
  [SetNPCPose CARPENTER CARPENTER_worried]
  CARPENTER: Two notes. Low, then high.
  choose
    Whistle it yourself.
      call Emote("(-0.2,0.8)", "Music")
      I stood to attention and did what I could. It came out as low, high and some spit.
      [SetAnimation DOG012 SitFrontUnhappy]
      He closed his eyes. But he has had to work with the materials before.
      [SetNPCPose CARPENTER CARPENTER_calm]
      CARPENTER: He’ll take it. Wartime standard.
    Borrow the kettle from the kiosk.
      call Show("pot", "Teapot", "(-0.3,-2.05)", 0.6)
      call Emote("(-0.3,-0.9)", "Music")
      The kiosk put the kettle on, and we all stood bareheaded until it boiled.
      [SetAnimation DOG012 SitFrontHappy]
      It is, I now learn, exactly how it has always been done.
      call Hide("pot")
      [SetNPCPose CARPENTER CARPENTER_happy]
      CARPENTER: Milk, no sugar. Seeing it’s on.
  call Exit("CARPENTER", "Left")
  [OrderDog DOG012 4]
  call Walk("DOG012", "Left", "(-0.9,-2)", 1.8, "StandSideIdle")
  He came down the plank with his beard out in front, and stood on the land, which he thought was handling badly.
  do PlayOneShotSound("event:/Story/FogHorn")
  do StopMusic()
  [meanwhile MoveSprite ferry (7,-1.45) 5]
  [meanwhile MoveSprite rail (7,-1.45) 5]
  Behind him somebody else cast off. He did not turn round, but his lips moved.
  call Cut("Story_Hall", "Dusk")
  [RemoveSprite ferry]
  [RemoveSprite rail]
  do PlayMusic("event:/Music/DogStory")
  [SetPosition DOG012 (-0.2,-1.3)]
  [SetDogScale DOG012 (0.85,0.85) 0]
  [SetAnimation DOG012 SitFrontIdle]
  At our front door he halted on the mat, and had a look at how she sat in the water.
  call Bark("DOG012", "SitFrontIdle")
  It was one bark, with a question in it. I said, “Granted.”
  [SetDogScale DOG012 (1,1) 0.3]
  call Walk("DOG012", "Right", "(0.6,-2)", 0.8, "Custom_Sniff")
  He stepped over a sill that we haven’t got, and went below to see about his crate.
  call FactsAtSight("DOG012")
  call End("DOG012", "SC01_SCS01")

scene CaptainC1P1
  call Open("Story_Parlour", "Day")
  call Prop("sofa", "Sofa", "(0,-1.5)", 0.95)
  call Prop("crate", "CrateOpen", "(-1.4,-2.08)", 0.7)
  call Dog("DOG012", "(-1.4,-2.1)", "SitFrontIdle")
  [ShowTitleScreen Captain "Chapter 1" "Standing Orders" Captain_Snapshot]
  For two days he lay off the sofa in a small crate, waiting for the tide.
  [MoveSprite crate (-0.9,-2.08) 0.4]
  [Move DOG012 (-0.9,-2.1) 0.2]
  He got it along by sitting down sharply. On the third morning the hoover went by, and he came in on the wash.
  call Walk("DOG012", "Right", "(0.4,-0.7)", 1.2, "SitFrontIdle")
  [meanwhile MoveSprite crate (-5,-2.08) 4]
  call Bark("DOG012", "SitFrontIdle")
  She was taken without loss of life. The following are now in force.
  [SetAnimation DOG012 SitFrontCurious]
  <b>1)</b> The end with the blanket is the front.
  <b>2)</b> The carpet is to be regarded as wet.
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.5,-2)", 1.4, "SitFrontHappy")
  call Bark("DOG012", "StandFrontSurprised")
  <b>3)</b> Any dog found sitting on it is in the water, and will be rescued whether he likes it or not.
  call Show("ring", "Lifebuoy", "(0.2,-0.6)", 0.7)
  [MoveSprite ring (-1.5,-1.9) 0.5]
  [SetAnimation DOG001 SitFrontSurprised]
  Mack has been saved four times since breakfast, and is getting a taste for it.
  call Hide("ring")
  call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
  [SetAnimation DOG012 SitFrontIdle]
  <b>4)</b> Nobody is to get on or off while the sofa is moving. The Captain will say when it is moving.
  It moves for six minutes, and stops for four. I have missed the ends of a lot of programmes.
  [SetAnimation DOG012 SitFrontCurious]
  <b>5)</b> There are no passengers. He looked me over, to see what I could possibly be.
  choose
    Sign on as mate.
      do SetVariable("CaptainRank", 1)
      [SetAnimation DOG012 SitFrontHappy]
      I said, “Aye aye,” and was given the middle cushion and charge of the remote control.
      call Bark("DOG012", "SitFrontIdle")
      My duties are to repeat what he has just said, louder, to nobody.
      [SetAnimation DOG012 Custom_7]
      I am told that I might have my own armchair in ten years.
    Sign on as cook.
      do SetVariable("CaptainRank", 2)
      call Show("tack", "Biscuit", "(-1,-0.7)", 0.55)
      [FlipDog DOG012 Left]
      [SetAnimation DOG012 Custom_Sniff]
      I said that I could do toast in any weather, and waded out to the kitchen for a sample.
      call Hide("tack")
      [SetAnimation DOG012 ItemEat]
      He tapped it on the arm first, for weevils.
      [SetAnimation DOG012 Custom_7]
      Cooks are allowed to walk on the water, as they are thought to be past saving.
  call Light("Night", 3)
  [SetAnimation DOG012 LieFrontIdle]
  <b>6)</b> A watch will be kept at all times. Mine is the dog watch, and consists of watching the dog.
  [SetAnimation DOG012 LieFrontSleep]
  call Emote("DOG012", "Sleep")
  <b>7)</b> The Captain does not sleep. If he should seem to, he may be covered with the front.
  call End("DOG012", "SC01_SCS02")

scene CaptainC1P2
  call Open("Story_Gate", "Grey")
  call Weather("Fog")
  [FadeSprite weather 0.75 0]
  do StopMusic()
  call Dog("DOG012", "(0.6,-2)", "StandSideIdle")
  [SetDialogueBox yarnsprites Box_Paper]
  [ShowTitleScreen Captain "Chapter 2" "Sound Signals" Captain_Snapshot]
  <b>0400</b> Fog. Wind none, sea lawn.
  <b>0405</b> Captain on deck, unasked. Took station at the gate.
  call Bark("DOG012", "StandSideIdle")
  <b>0406</b> One bark.
  [Wait 1]
  call Bark("DOG012", "StandSideIdle")
  <b>0408</b> One bark. It is the signal for a large vessel, stopped, that cannot get out of the way.
  <b>0420</b> Went out in dressing gown and explained that the house has been here since 1840, and has never been hit.
  [SetAnimation DOG012 SitFrontCurious]
  <b>0421</b> Captain asked me to consider why that might be.
  call Bark("DOG012", "StandSideIdle")
  <b>0440</b> Window opened next door, and remarks passed. Window shut, then opened again, and a hot-water bottle thrown.
  <b>0500</b> Beard dripping. Will not come in.
  [SetAnimation DOG012 StandFrontCurious]
  call Emote("DOG012", "Dots")
  <b>0530</b> Have noticed that he leaves a gap after each one, with his head on one side, towards the mere.
  The ferry has always had him for this. The horn is only for when he needs to swallow.
  [SetAnimation DOG012 SitFrontUnhappy]
  <b>0600</b> Voice going. The last was mostly air.
  choose
    Take a turn at the barking.
      do SetVariable("CaptainFog", 1)
      [SetAnimation DOG012 SitFrontSurprised]
      <b>0602</b> Relieved the Captain, and said “Woof” at the parish.
      [SetAnimation DOG012 ItemDecline]
      <b>0604</b> Was told to get it more from the chest.
      [SetAnimation DOG012 LieFrontIdle]
      <b>0630</b> Captain resting, with his back against my ankle. He presses when it is time.
    Fetch a lantern and stand with him.
      do SetVariable("CaptainFog", 2)
      call Show("lamp", "Lantern", "(1.9,-2.05)", 0.6)
      call Light("E6DCCB", 2)
      [SetAnimation DOG012 SitFrontCurious]
      <b>0602</b> Showed a light. It lit up about a yard of fog, very nicely.
      [SetAnimation DOG012 SitFrontIdle]
      <b>0604</b> Captain agreed that with a light we might go down to one in five minutes.
      [SetAnimation DOG012 LieFrontIdle]
      <b>0630</b> Have got him inside the dressing gown. He regards it as a wheelhouse.
  [SetAnimation DOG012 StandFrontSurprised]
  call Emote("DOG012", "Exclamation")
  <b>0650</b> Bell heard, fine on the port bow, very small. It seems to be going round and round the green.
  call Bark("DOG012", "StandFrontIdle")
  <b>0652</b> Captain found one more, from somewhere.
  [Wait 0.6]
  call Bark("DOG012", "StandFrontIdle")
  <b>0654</b> And another. Bell coming nearer.
  [SetPosition DOG012 (1.3,-2)]
  call Enter("POSTMAN", "worried", "Left")
  POSTMAN: I have been lost since ten past five. I have delivered twice to the war memorial.
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: I heard a dog, and I thought, I will go towards that. I should like it noted that I have never thought so before.
  [SetAnimation DOG012 SitFrontIdle]
  <b>0700</b> Captain saw him alongside, and brought up one paw to the eyebrow. It may have been a drip.
  [SetAnimation DOG012 GreetPre]
  [SetNPCPose POSTMAN POSTMAN_surprised]
  POSTMAN: Is that for me? I am only Second Class.
  [SetNPCPose POSTMAN POSTMAN_happy]
  POSTMAN: Thank you, sir. Carry on.
  call Exit("POSTMAN", "Left")
  [meanwhile FadeSprite weather 0.3 5]
  call Light("Dawn", 4)
  do PlayOneShotSound("event:/Story/FogHorn")
  [SetAnimation DOG012 StandFrontCurious]
  [FlipDog DOG012 Right]
  <b>0715</b> Ferry heard, leaving on time. Heard arriving, six minutes later, by itself.
  [SetAnimation DOG012 SitFrontUnhappy]
  call CloseOn(1, 3)
  <b>0722</b> Captain has no comment.
  do PlayMusic("event:/Music/DogStory")
  call Wide(1.4)
  call Walk("DOG012", "Left", "(0.2,-2)", 1.4, "StandSideIdle")
  <b>0730</b> Fog lifting. Walked round the house together, and found no damage.
  call FactsOfCharacter("DOG012")
  call End("DOG012", "SC01_SCS03")

scene CaptainC1P3
  call Open("Story_Kitchen", "Day")
  call Dog("DOG012", "(1.4,-2)", "SitFrontIdle")
  call Person("CHILD", "cross", "Left")
  call Prop("papers", "Clipboard", "(-0.1,-1.9)", 0.5)
  [ShowTitleScreen Captain "Chapter 3" "The Beard" Captain_Snapshot]
  CHILD: This court martial is open. The charge is that there was an Emergency Ration, and now there isn’t.
  I should explain that Captain puts by a little of each breakfast in his beard, against shipwreck.
  [SetAnimation DOG012 SitFrontCurious]
  It is for the whole ship’s company, and in thirteen years it had never been touched.
  He had brought the charge himself. He was also the senior officer present, so he was in the chair.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: Stores at nine o’clock: porridge, some. Egg, a corner; toast, two crumbs; and one pea, from before my time.
  [SetNPCPose CHILD CHILD_cross]
  CHILD: Stores at five past one: damp.
  [SetAnimation DOG012 SitFrontSurprised]
  call Emote("DOG012", "Exclamation")
  The chair was appalled, and asked who had been guarding it.
  [SetAnimation DOG012 SitFrontUnhappy]
  The prisoner said that he had.
  call Exit("CHILD", "Left")
  call Enter("VET", "calm", "Left")
  VET: I have examined the beard. It has been sucked, by somebody with access from above.
  call Show("pea", "Ball", "(0.55,-2.1)", 0.22)
  [SetNPCPose VET VET_worried]
  VET: He has had everything, down to the salt, except for this pea. It had been moved to a place of safety behind the ear.
  [SetNPCPose VET VET_cross]
  VET: And no, I cannot say whether he is fit to plead. He has just sworn me in.
  call Exit("VET", "Left")
  call Enter("CHILD", "calm", "Left")
  [SetAnimation DOG012 SitFrontIdle]
  CHILD: The rules say it’s only for an emergency. So was there one?
  if GetVariable("CaptainRank") == 1
    As mate, I was called for the defence.
  else
    As cook, I was called for the defence, and had been dreading it.
  choose
    Confess that lunch was late.
      I said that lunch is at one, and that on the day in question it had been at four minutes past.
      [SetAnimation DOG012 SitFrontSurprised]
      [SetNPCPose CHILD CHILD_surprised]
      There was a sensation in court.
      [SetAnimation DOG012 SitFrontUnhappy]
      [meanwhile Zoom 4.6 (0,-0.3) 2]
      The prisoner described those minutes. The empty horizon; the bowl; Mack beginning to look like a chop.
      call Wide(0.6)
    Speak to his character.
      I said that he had left it alone through two gales, and the time when they were held up by swans.
      [SetAnimation DOG012 SitFrontUnhappy]
      call Emote("DOG012", "Sweat")
      The prisoner asked me not to go on. He did not want it made easy.
      [SetNPCPose CHILD CHILD_worried]
      CHILD: The chair’s crying. Or else it’s just his beard.
  [SetAnimation DOG012 Custom_5]
  The court retired to consider, and had to be woken.
  call Bark("DOG012", "SitFrontIdle")
  It found that there had been an emergency, namely lunch. It found the prisoner guilty anyway, for the good of the service.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: He says you’ve got to pick the punishment, because he’s too close to the case.
  choose
    Sentence him to the flannel.
      call Show("basin", "Bowl", "(2.1,-2.1)", 0.5)
      [SetAnimation DOG012 SitFrontUnhappy]
      He took six of the best, with warm water, and did not cry out.
      [SetAnimation DOG012 Custom_3]
      The beard turns out to be quite a different colour.
      call Hide("basin")
      [SetAnimation DOG012 SitFrontSurprised]
      He caught sight of it in the oven door, and stood to attention until it had gone by.
    Confine him to the sofa.
      [SetAnimation DOG012 SitFrontHappy]
      I gave him two hours on the sofa, with a blanket, and no remission for sleeping.
      [SetAnimation DOG012 LieFrontHappy]
      He thought it savage, but just.
      [SetNPCPose CHILD CHILD_cross]
      CHILD: That’s where he was going <i>anyway</i>.
  [SetAnimation DOG012 SitFrontIdle]
  [SetNPCPose CHILD CHILD_calm]
  CHILD: There’s just Exhibit A. Why would a starving person leave a pea?
  [SetAnimation DOG012 GreetPre]
  [MoveSprite pea (0.2,-2.2) 1]
  The prisoner put out a paw, and rolled it across the floor until it touched my shoe.
  [SetNPCPose CHILD CHILD_surprised]
  CHILD: Oh. That’s your <i>share</i>.
  [SetAnimation DOG012 SitFrontCurious]
  It was grey, and had been to sea. He was watching, and he had been through a great deal to keep it for me.
  call Hide("pea")
  [SetAnimation DOG012 SitFrontHappy]
  I have had worse at weddings.
  call End("DOG012", "SC01_SCS04")

scene CaptainC1P4
  call Open("Story_Jetty", "Grey")
  call Dog("DOG012", "(-1.2,-2)", "SitFrontIdle")
  call Prop("ferry", "Ferry", "(7,-1.45)", 0.75)
  [ShowTitleScreen Captain "Chapter 4" "Six Minutes" Captain_Snapshot]
  I had bought two returns, one of them a half. He had never seen a ticket from that side.
  do PlayOneShotSound("event:/Story/FogHorn")
  [MoveSprite ferry (1.5,-1.45) 2.5]
  [SetAnimation DOG012 SitFrontCurious]
  She came in with new paint, and a lad at the wheel who cannot have been shaving long. She touched the jetty like a kiss.
  [SetAnimation DOG012 SitFrontUnhappy]
  He had been hoping, I think, for a small bump.
  call Cut("Story_Mere", "Grey")
  [Zoom 4.5 (0,0) 0]
  [RemoveSprite ferry]
  call Prop("ferry", "Ferry", "(0,-2)", 1)
  call Show("rail", "FerryFront", "(0,-2)", 1)
  [SetPosition DOG012 (1.3,-1)]
  [SetAnimation DOG012 SitFrontIdle]
  <b>The first minute:</b> we cast off, and the land that we had known fell away astern, with its kiosk.
  He sat at the back, among the public, next to a woman with a cake.
  call CaptainC1P4_Swell
  It was November, and there was a wind with teeth in it. Everybody had gone down inside their collars.
  [SetAnimation DOG012 SitFrontCurious]
  <b>The second minute:</b> open water. Strange birds were seen, and turned out to be the same ducks.
  call CaptainC1P4_Swell
  [SetAnimation DOG012 SitFrontUnhappy]
  He checked the ropes from where he sat, and they were right. He checked the course, and so was that.
  He went through it all again, in case there was some little thing.
  choose
    Tell him that the coil is untidy.
      [SetAnimation DOG012 SitFrontCurious]
      I said that I was no judge, but I did not think much of that coil of rope.
      [SetAnimation DOG012 ItemDecline]
      He looked, and it was a beautiful coil. He had taught the man who taught the lad.
      [SetAnimation DOG012 LieFrontIdle]
      But he put his chin on my foot, for trying.
    Say nothing, and hold his beard down.
      [SetAnimation DOG012 SitFrontIdle]
      The wind had got under his beard and was showing people the lining. I put my hand on it.
      [SetAnimation DOG012 LieFrontIdle]
      We stayed like that, as though I were keeping a page.
      It was shaking a little, but so was the whole boat.
  do StopMusic()
  call Light("A9B4C6", 2)
  call CaptainC1P4_Swell
  <b>The third minute</b> is the worst. It is as far to go back as to go on, and men have been known to start on their sandwiches.
  call Weather("Fog")
  [FadeSprite weather 0.5 0]
  [SetAnimation DOG012 SitFrontSurprised]
  A bit of mist came down. The lad leaned out of the wheelhouse, and asked the passengers to keep clear of the bow, as usual.
  [SetAnimation DOG012 SitFrontCurious]
  I asked the woman with the cake why it was usual. She said that nobody stands there, it’s the dog’s.
  [Zoom 3.5 (-1,-0.3) 2]
  They had painted the whole ship but for one patch, the size of a tea tray, worn to the wood in four places.
  There was a brass rail round it. It had been polished that morning.
  [Zoom 4.5 (0,0) 1.5]
  [SetAnimation DOG012 StandFrontIdle]
  <b>The fourth minute:</b> he looked at me, since a passenger has to ask.
  choose
    Say, “Carry on, Captain.”
      if GetVariable("CaptainRank") == 1
        I said it as a mate should, and then repeated it, louder, to nobody.
      else
        It is not a cook’s place to say it, but he overlooked that.
      call Walk("DOG012", "Left", "(0.2,-1)", 1.4, "StandSideIdle")
      He went forward through the legs, and the legs drew in to let him by.
      call Walk("DOG012", "Left", "(-0.8,-1)", 1, "StandSideIdle")
      He did not hurry. It is bad for the passengers.
    Carry him over the wet deck.
      [SetAnimation DOG012 SitFrontSurprised]
      The deck was slippery and he is fourteen, so I took him under my arm like a telescope.
      [HideDialogue]
      [Fade 000000 1 0.4]
      [SetPosition DOG012 (0.2,-1)]
      [FlipDog DOG012 Left]
      [SetAnimation DOG012 StandSideIdle]
      A yard short he gave a small cough, and I put him down.
      call Walk("DOG012", "Left", "(-0.8,-1)", 1.2, "StandSideIdle")
      He arrived on foot, and that is how it will be remembered.
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG012 StandSideHappy]
  call Emote("DOG012", "Sparkle")
  His feet went into the four places.
  call Bark("DOG012", "StandSideHappy")
  do PlayOneShotSound("event:/Story/FogHorn")
  <b>The fifth minute:</b> he spoke once to the mist, and the ferry answered.
  if GetVariable("CaptainFog") == 1
    So did I, before I could stop myself. It came from the chest.
  else
    I held up the torch on my key ring, and he glanced back to see that the light was being shown.
  [meanwhile FadeSprite weather 0 3]
  call Light("Dusk", 3)
  call CaptainC1P4_Swell
  It lifted. One by one the passengers came up out of their collars, and the woman started cutting the cake.
  I know what the thermometer said, but I saw a man take off his gloves.
  [SetAnimation DOG012 StandFrontExcited]
  <b>The sixth minute:</b> land! It had a kiosk too.
  [HideDialogue]
  [meanwhile MoveSprite ferry (0.15,-2) 0.1]
  [MoveSprite rail (0.15,-2) 0.1]
  [meanwhile MoveSprite ferry (0,-2) 0.2]
  [MoveSprite rail (0,-2) 0.2]
  [SetAnimation DOG012 StandFrontSurprised]
  There was a small bump. The lad said that he was sorry, he couldn’t think how he came to do that, and did not catch my eye.
  [SetAnimation DOG012 ItemDecline]
  Captain had a few words with him.
  call Cut("Story_Jetty", "Dusk")
  [RemoveSprite weather]
  [RemoveSprite ferry]
  [RemoveSprite rail]
  [SetPosition DOG012 (0,-2)]
  [SetAnimation DOG012 SitFrontHappy]
  They said that he could stop on for the evening, if he liked. He thanked them, and came back with me on the next one.
  call Walk("DOG012", "Left", "OffScreenLeft", 3, "StandSideIdle")
  He has his own command to think of, and it had been left with the blanket at the wrong end.
  call End("DOG012", "SC01_SCS05")

scene CaptainC1P4_Swell
  [SetBackgroundPosition (0,0.06)]
  [Wait 0.15]
  [SetBackgroundPosition (0,0.12)]
  [Wait 0.3]
  [SetBackgroundPosition (0,0.06)]
  [Wait 0.15]
  [SetBackgroundPosition (0,0)]
