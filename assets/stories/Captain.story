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
  choose
    Issue cocoa.
      call Show("cup", "Cup", "(-1.4,-2.05)", 0.6)
      <b>0510</b> Brought up cocoa for self, and warm gravy for the bridge.
      [SetAnimation DOG012 ItemEatA]
      <b>0511</b> Taken standing, between signals.
      call Hide("cup")
      call Bark("DOG012", "StandSideIdle")
      <b>0512</b> One bark, with gravy. Visibility on my glasses now nil.
    Take soundings.
      call Show("lead", "Slipper", "(-1.4,-2.05)", 0.6)
      <b>0510</b> Swung a slipper on the dressing-gown cord, and found lawn at three feet.
      [SetAnimation DOG012 SitFrontCurious]
      <b>0515</b> Lawn at three feet. Captain does not like it, it is too regular.
      call Hide("lead")
      call Bark("DOG012", "StandSideIdle")
      <b>0520</b> Flower bed! Went astern just in time.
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
  call Person("TOBIN", "happy", "Left")
  [ShowTitleScreen Captain "Chapter 3" "Iron Rations" Captain_Snapshot]
  TOBIN: Sit down, everybody, I am doing lunch! It is a stew, and it will be ready when it is ready!
  [SetAnimation DOG012 SitFrontSurprised]
  Captain had never heard that said of anything. Lunch is at one.
  if GetVariable("CaptainRank") == 1
    As mate, I should never have let a civilian into the galley.
  else
    As cook, I had given up my galley to a civilian, and could not meet his eye.
  do PlayOneShotSound("event:/Story/VillageBell")
  call Show("bowl", "Bowl", "(0.1,-2.05)", 0.6)
  [SetAnimation DOG012 SitFrontCurious]
  One o’clock struck. He searched the bowl from end to end, and there was not a sail.
  [SetNPCPose TOBIN TOBIN_calm]
  TOBIN: It only wants another hour or two. You can’t hurry a turnip!
  call Bark("DOG012", "StandFrontIdle")
  At two minutes past he mustered all hands, and told us frankly how we stood.
  choose
    Keep up the crew’s spirits.
      call Emote("(-0.2,0.8)", "Music")
      I started a shanty, but we were too weak for the chorus.
      [SetNPCPose TOBIN TOBIN_worried]
      TOBIN: You had toast at twelve! I <i>saw</i> you!
      [SetAnimation DOG012 SitFrontUnhappy]
      Captain asked me not to blame the man. It takes some of them that way, seeing toast.
    Go aloft and look for food.
      [SetAnimation DOG012 SitFrontCurious]
      I climbed on a chair, and reported a tin of pilchards, fine on the top shelf.
      [SetNPCPose TOBIN TOBIN_cross]
      TOBIN: Nobody is to touch anything! You will spoil your appetites!
      [SetAnimation DOG012 SitFrontUnhappy]
      We watched it go by. It had not seen us.
  call Hide("bowl")
  do StopMusic()
  call Light("Grey", 2)
  [SetAnimation DOG012 SitFrontIdle]
  At four minutes past, Mack was beginning to look like a chop, and Captain took the decision that he had hoped never to take.
  I should explain that he puts by a little of each breakfast in his beard, against shipwreck.
  It had been through two gales, and the time when they were held up by swans, and had never been touched.
  do PlayMusic("event:/Music/DogStory")
  call Light("Day", 1)
  [SetAnimation DOG012 Custom_3]
  [Shake]
  He broke out the stores.
  call Show("stores", "BiscuitHalf", "(0.1,-2.05)", 0.8)
  [SetAnimation DOG012 SitFrontIdle]
  [SetNPCPose TOBIN TOBIN_surprised]
  There was porridge, some; egg, a corner; a rind; and something from before the new pier.
  [SetAnimation DOG012 GreetPre]
  He made four heaps with his nose, and went back and moved a crumb. Then he sat down behind the smallest.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: Why are there four? Who is the fourth one… oh, no.
  choose
    Eat your share, as an example.
      call Hide("stores")
      [SetAnimation DOG012 SitFrontCurious]
      It was grey, and had been to sea. I have had worse at weddings.
      [SetNPCPose TOBIN TOBIN_cross]
      TOBIN: Well, I am not going to be outdone by an amateur!
      [SetAnimation DOG012 SitFrontHappy]
      He shut his eyes and took it like a pill.
    Give yours up to the Captain.
      [MoveSprite stores (0.6,-2.05) 0.8]
      I said that I had been ashore more recently, and pushed mine across.
      [SetAnimation DOG012 ItemDecline]
      [MoveSprite stores (0.1,-2.05) 0.8]
      He pushed it back, and added his rind. He has never lost a hand yet.
      call Hide("stores")
      [SetNPCPose TOBIN TOBIN_cross]
      TOBIN: Oh, give it here, I can’t bear it! I shall eat both, and I shall eat them faster!
  [SetAnimation DOG012 ItemEat]
  [SetNPCPose TOBIN TOBIN_calm]
  There was a silence, with chewing in it.
  [SetNPCPose TOBIN TOBIN_surprised]
  TOBIN: There is a <i>depth</i> to that. Is it smoked?
  [SetAnimation DOG012 SitFrontIdle]
  TOBIN: How long does he hang it? I must have the recipe, I will pay!
  [SetAnimation DOG012 Custom_7]
  Captain gave it freely. You take one breakfast, and thirteen years.
  call Exit("TOBIN", "Left")
  call Light("Dusk", 2)
  call Show("bowl", "BowlFull", "(0.1,-2.05)", 0.6)
  [SetAnimation DOG012 SitFrontHappy]
  We were picked up at ten to four, by the stew, with no loss of life.
  [SetAnimation DOG012 ItemEatB]
  I noticed that he went into it rather deeper than he needed to. One has to start again somewhere.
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
  It was cold for the time of year, and the wind had teeth in it. Everybody had gone down inside their collars.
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
