# Waffles. Kept: WafflesMove (1 toes, 2 the plank), WafflesSofa (1 the run-up, 2 the gap narrowed).

scene WafflesC0P0
  call Open("Story_Gate", "Dawn")
  call Dog("DOG013", "OffScreenLeft", "StandSideIdle")
  call Person("POSTMAN", "calm", "Right")
  [ShowTitleScreen Waffles Arrival "Laps" Waffles_Snapshot]
  POSTMAN: I am to advise you of one dog, in transit from the old school. The crate is coming by road, at four miles an hour, on a trolley.
  I asked whether the dog was not in it.
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: Intermittently.
  call Walk("DOG013", "Right", "(-1.2,-2)", 0.7, "StandFrontExcited")
  <b>Lap one.</b> Something the colour of toast came in at the gate, with a whistle round its neck.
  call Bark("DOG013", "StandFrontHappy")
  I had prepared a few words of welcome, and got as far as “Hello, you must”.
  call Walk("DOG013", "Left", "OffScreenLeft", 0.6, "StandSideIdle")
  [SetNPCPose POSTMAN POSTMAN_surprised]
  POSTMAN: That does not count as a delivery. She has gone back to encourage the trolley.
  call Emote("(-2.2,-0.6)", "Music")
  We could follow her down the hill by ear. She does not blow the whistle; it is just that it hangs where she puffs.
  call Walk("DOG013", "Right", "(-1.2,-2)", 1, "StandFrontExcited")
  <b>Lap two.</b> She arrived again, a little outside her best, and ran on the spot while I found my place.
  choose
    Hold out some water as she passes.
      call Show("bowlFull", "Bowl", "(-0.1,-2.05)", 0.6)
      [SetAnimation DOG013 ItemEat]
      She took it like a marathon runner, some in the mouth and the rest over the head.
      [SetAnimation DOG013 Custom_3]
      call Hide("bowlFull")
      [SetNPCPose POSTMAN POSTMAN_cross]
      POSTMAN: That was a recorded item that she has just dried herself on.
      call Walk("DOG013", "Left", "OffScreenLeft", 0.7, "StandSideIdle")
      “Be Waffles,” I called after her.
    Run the next one with her.
      call Walk("DOG013", "Left", "OffScreenLeft", 0.7, "StandSideIdle")
      call Exit("POSTMAN", "Right")
      I kept up as far as the pillar box. From there she went round me in circles, so that I should not feel left behind.
      [SetPosition DOG013 OffScreenRight]
      call Walk("DOG013", "Left", "OffScreenLeft", 1.2, "StandSideIdle")
      She has a way of looking at one’s knees, more in hope than in anger.
      call Enter("POSTMAN", "worried", "Right")
      POSTMAN: You have gone a colour that I would have to report in a parcel.
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: She took games with Mr Dunphy for nine years. He has gone to his sister, who has cats, and the school is to be flats.
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: Nobody told her. She has been opening up the field every morning by herself.
  call Exit("POSTMAN", "Right")
  call Prop("crate", "Crate", "(-7,-2)", 0.8)
  [meanwhile MoveSprite crate (-1.3,-2) 3.5]
  [SetPosition DOG013 (-4,-2)]
  call Walk("DOG013", "Right", "(1.1,-2)", 3.5, "StandFrontHappy")
  <b>Lap three</b> was run at the head of the procession, backwards for the most part, calling the stroke.
  [SetAnimation DOG013 SitFrontUnhappy]
  call Emote("DOG013", "Sweat")
  She is ten. When she thought that we were all looking at the crate, her back legs sat down without her.
  [SetAnimation DOG013 StandFrontExcited]
  She had them up again at once, and gave them a talking-to.
  call Cut("Story_Hall", "Day")
  [MoveSprite crate (0,-2) 0]
  [SetPosition DOG013 OffScreenRight]
  call Emote("(0,0.3)", "Music")
  She has gone into the crate now, to warm down. It has crossed the hall twice.
  call FactsAtSight("DOG013")
  call End("DOG013", "SC01_SCS01")

scene WafflesC1P1
  call Open("Story_Garden", "Dawn")
  call Prop("crateOpen", "CrateOpen", "(1.2,-1.95)", 0.75)
  call Dog("DOG013", "OffScreenRight", "StandSideIdle")
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  [ShowTitleScreen Waffles "Chapter 1" "And Rest" Waffles_Snapshot]
  At six I went to coax Waffles out of her crate, and found it on the lawn, empty. It was apparatus now, with a plank up the back.
  [FlipDog DOG013 Left]
  [SetPosition DOG013 (1.2,0.3)]
  [SetAnimation DOG013 StandFrontExcited]
  call Walk("DOG001", "Right", "(-1.4,-2)", 2, "Custom_1")
  Good morning, everybody, find a space! I am translating, but it was all there in the ears.
  call Bark("DOG013", "StandFrontHappy")
  We have a new face today, in the dressing gown. Any injuries, dressing gown, or is that just how you stand?
  [SetAnimation DOG013 SitFrontIdle]
  [SetAnimation DOG001 SitFrontIdle]
  And <b>sit</b>. Lovely.
  [SetAnimation DOG013 StandFrontIdle]
  [Wait 0.3]
  [SetAnimation DOG013 SitFrontIdle]
  And <b>sit</b>. Mack, you cannot do the second one without getting up from the first.
  [SetAnimation DOG013 StandFrontIdle]
  [Wait 0.3]
  [SetAnimation DOG013 SitFrontIdle]
  [QueueAnimation DOG013 SitFrontHappy]
  [SetAnimation DOG001 Custom_5]
  And <b>sit</b>, and feel it in the haunch, and hold it, hold it…
  call Show("biscuit", "Biscuit", "(-0.1,-2.05)", 0.8)
  [SetAnimation DOG001 SitFrontSurprised]
  [SetAnimation DOG013 ItemPre]
  And <b>biscuit</b>.
  call Hide("biscuit")
  [SetAnimation DOG001 ItemEat]
  Much better, Mack! You see, everybody, he was saving himself.
  [SetAnimation DOG013 SitFrontCurious]
  [SetAnimation DOG001 SitFrontHappy]
  Now something for our beginner. Whichever you can manage, dressing gown, it is not a competition, I have already won.
  choose
    Touch my toes.
      do SetVariable("WafflesMove", 1)
      [Move DOG013 (0.6,-2) 0.3]
      [SetAnimation DOG013 StandFrontCurious]
      Down we go. Those are your knees, but it’s a start, and they will know the way.
      [SetAnimation DOG013 Custom_6]
      Let me just take hold of the cord, and hang from it. There!
      [SetAnimation DOG013 StandFrontExcited]
      call Emote("DOG013", "Sparkle")
      That noise is perfectly normal. Say hello to them while you’re there, it may be some time before you meet again.
    Do the plank.
      do SetVariable("WafflesMove", 2)
      [Move DOG013 (0.6,-2) 0.3]
      [SetAnimation DOG013 StandFrontCurious]
      Flat as a board, and up on the elbows. No, that is lying down; I can see why you would confuse them.
      [Move DOG013 (0.3,-1.6) 0.3]
      [SetAnimation DOG013 StandFrontHappy]
      I shall just stand on you, to find out where it sags.
      [Move DOG013 (0.6,-2) 0.3]
      [SetAnimation DOG013 StandFrontExcited]
      call Emote("DOG013", "Sparkle")
      Everywhere! So we can only improve.
  [FlipDog DOG013 Left]
  [SetAnimation DOG013 StandSideIdle]
  [Move DOG013 (0.95,-2) 0.3]
  call Light("Day", 5)
  [SetAnimation DOG001 LieFrontSleep]
  And to finish, we all face the hill and bark, until the sun comes up.
  call Bark("DOG013", "StandSideIdle")
  [Move DOG013 (0.6,-2) 0.4]
  call Bark("DOG013", "StandFrontHappy")
  It came up. She watched it clear the trees, with a critical eye, and let out a breath that made the whistle peep.
  [SetAnimation DOG013 SitFrontUnhappy]
  call CloseOn(-0.1, 2)
  I do not think that she has ever dared to find out what would happen otherwise.
  [SetAnimation DOG013 SitFrontHappy]
  call Show("whistle", "Whistle", "(-0.6,-2.05)", 0.6)
  Same time tomorrow, and bring a towel.
  call End("DOG013", "SC01_SCS02")

scene WafflesC1P2
  call Open("Story_Garden", "Day")
  call Dog("DOG013", "(1.3,-2)", "StandFrontExcited")
  call Person("CHILD", "calm", "Left")
  call Show("paintPot", "PaintPot", "(-0.1,-2.05)", 0.5)
  [ShowTitleScreen Waffles "Chapter 2" "A Sitting" Waffles_Snapshot]
  Wren needed a picture of Waffles for the evidence. Kit had tried, and had thirty photographs of the place where she had been.
  CHILD: I’m going to paint her instead. She only has to sit for ten minutes.
  [SetAnimation DOG013 SitFrontIdle]
  [Wait 0.4]
  [SetAnimation DOG013 StandFrontIdle]
  [Wait 0.3]
  [SetAnimation DOG013 SitFrontIdle]
  [Wait 0.3]
  [SetAnimation DOG013 StandFrontIdle]
  [Wait 0.3]
  [SetAnimation DOG013 SitFrontHappy]
  Waffles sat forty times.
  [SetNPCPose CHILD CHILD_cross]
  CHILD: <i>One</i> sit. One long one.
  call Emote("DOG013", "Question")
  She could not see what muscle that would be for.
  call Walk("DOG013", "Right", "OffScreenRight", 0.6, "StandSideIdle")
  call Walk("DOG013", "Left", "(1.3,-2)", 0.6, "StandFrontHappy")
  [SetNPCPose CHILD CHILD_calm]
  CHILD: I’ll do the ears first, when they come past.
  call Walk("DOG013", "Right", "OffScreenRight", 0.5, "StandSideIdle")
  call Walk("DOG013", "Left", "(1.3,-2)", 0.5, "StandFrontExcited")
  By noon the portrait had five ears, and a number of legs that Wren described as an estimate.
  [SetNPCPose CHILD CHILD_worried]
  CHILD: Can you do something? I’m running out of orange.
  choose
    Hold a biscuit over her head.
      call Show("biscuit", "Biscuit", "(1.3,1.2)", 0.7)
      [SetAnimation DOG013 Custom_6]
      This fixed the nose, at least, as a nail fixes a weathercock.
      [Move DOG013 (1.3,-1.2) 0.2]
      call Hide("biscuit")
      [Move DOG013 (1.3,-2) 0.2]
      [SetAnimation DOG013 ItemEat]
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: I didn’t know she could go up. I haven’t left any room at the top.
      [SetAnimation DOG013 StandFrontExcited]
      She asked for two more sets of ten.
    Tell her that it’s an exercise.
      [SetAnimation DOG013 SitFrontCurious]
      I said that it was called the Statue, and was thought too hard for most dogs.
      [SetAnimation DOG013 SitFrontIdle]
      call Emote("DOG013", "Sweat")
      She went at it with everything that she had. She kept so still that the jam jar buzzed across the path.
      [SetAnimation DOG013 StandFrontExcited]
      [SetNPCPose CHILD CHILD_cross]
      CHILD: That was four seconds, and she was blurred the whole time.
  [SetAnimation DOG013 SitFrontCurious]
  [SetNPCPose CHILD CHILD_surprised]
  CHILD: Wait, there’s a bit missing. On her nose, there’s a pink spot where the black’s not been done.
  It is the size of a fingertip. I had always supposed that she was born in a hurry.
  [MoveSprite paintPot (0.1,-1.2) 0.6]
  [SetNPCPose CHILD CHILD_happy]
  CHILD: I’ve got black. I could do it on the actual dog, and then the picture would be right.
  [SetAnimation DOG013 ItemDecline]
  [MoveSprite paintPot (-0.1,-2.05) 0.6]
  Waffles has never refused an activity before. She put her nose under her arm until the lid was back on.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: All right. I only meant just there.
  [MoveNPC CHILD (-0.7,-0.1) 0.6]
  call Hide("paintPot")
  do StopMusic()
  [SetAnimation DOG013 SitFrontIdle]
  And she put her finger on it.
  [HideDialogue]
  [Wait 2]
  Waffles stopped.
  call Emote("DOG013", "Dots")
  The tail ran down. The whistle swung twice and hung straight, and we heard a pigeon walking on the roof.
  [SetNPCPose CHILD CHILD_worried]
  CHILD: Have I broken her?
  call Show("stopwatch", "Stopwatch", "(0.3,-2.05)", 0.6)
  do PlayMusic("event:/Music/DogStory")
  I rang Mr Dunphy that evening. He said that he had lost his stopwatch in her first term, and had used her nose ever since.
  [MoveNPC CHILD (-1.35,-0.1) 0.6]
  One press at the end of the lesson, and “Well done, that girl”. Nine years of it had worn the colour off.
  call Hide("stopwatch")
  [SetAnimation DOG013 SitFrontUnhappy]
  It had not crossed his mind to tell anybody. She had been in the same lesson since July.
  But we did not know that yet. We only had a dog who was looking at us as if there were something that came next.
  choose
    Tell her that she’s done well.
      [SetAnimation DOG013 SitFrontSurprised]
      I did not have the words quite right, but she made allowances.
      [SetAnimation DOG013 LieFrontHappy]
      call Emote("DOG013", "Heart")
      She slid down by stages, until her back legs stuck out behind like a frog’s.
      [SetNPCPose CHILD CHILD_happy]
      CHILD: Don’t move, that’s perfect. That’s the first time I’ve seen what shape she is.
    Let Wren say something.
      [SetNPCPose CHILD CHILD_calm]
      CHILD: That’s the end. You can get changed now.
      [SetAnimation DOG013 Custom_1]
      Waffles gave a yawn that must have been waiting since last summer.
      [SetAnimation DOG013 LieFrontHappy]
      [SetNPCPose CHILD CHILD_happy]
      CHILD: She’s only got two ears. I’m going to have to make the others into tulips.
  call Light("Dusk", 4)
  [SetAnimation DOG013 LieFrontSleep]
  call Show("portrait", "Portrait", "(-0.1,-2.05)", 0.9)
  The sitting lasted three hours. For the spot, Wren left a bit of the paper bare.
  [SetAnimation DOG013 StandFrontExcited]
  call Emote("DOG013", "Exclamation")
  Then she touched it again, to see, and we all had to do star jumps.
  call FactsOfCharacter("DOG013")
  call End("DOG013", "SC01_SCS03")

scene WafflesC1P3
  call Open("Story_Parlour", "Day")
  call Prop("sofa", "Sofa", "(1.6,-1.75)", 0.7)
  [OrderSprite sofa -3]
  call Dog("DOG013", "(1.2,-2)", "SitFrontCurious")
  call Person("TOBIN", "happy", "Left")
  [ShowTitleScreen Waffles "Chapter 3" "The Wager" Waffles_Snapshot]
  TOBIN: On to that sofa, with those legs? I bet you a pound she can’t, by Sunday!
  [SetAnimation DOG013 StandFrontSurprised]
  He says that sort of thing as other people say good morning. He had not noticed that she was listening.
  Tobin has never lost a bet. He keeps the pounds in a jar, with the dates on.
  call Exit("TOBIN", "Left")
  [SetPosition DOG013 OffScreenLeft]
  call Walk("DOG013", "Right", "(-0.3,-2)", 0.9, "StandSideIdle")
  do PlayOneShotSound("event:/Story/Knock")
  [Move DOG013 (-0.9,-2) 0.3]
  [SetAnimation DOG013 SitFrontUnhappy]
  She began at once. The sofa was not hurt.
  call Emote("DOG013", "Sweat")
  By Wednesday the front half could do nine inches, but the back half had not been told.
  if GetVariable("WafflesMove") == 1
    She had got me as far as my shins by never giving up, and saw no reason why it should not work on furniture.
  else
    She had got me up to six seconds of the plank by never giving up, and saw no reason why it should not work on furniture.
  [SetPosition DOG013 (1.3,-2)]
  [SetAnimation DOG013 ItemDecline]
  I offered a lift, a ramp and a step. They are all equipment.
  call Enter("VET", "calm", "Left")
  [SetAnimation DOG013 SitFrontIdle]
  VET: It’s seventeen inches, and she has about six left in her. That’s upwards; I’ve nothing against along.
  call Exit("VET", "Left")
  call Light("Grey", 2)
  [SetAnimation DOG013 LieFrontIdle]
  call Enter("TOBIN", "happy", "Left")
  On Saturday Tobin looked in to gloat. She was lying with her face to the castors, and had taken off the whistle.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: Oh. I am going to win, aren’t I?
  TOBIN: I don’t feel well. How does one go about the other thing?
  choose
    Suggest that he calls it off.
      [SetNPCPose TOBIN TOBIN_calm]
      He got down on the carpet, and told her that he had been joking, and that it was a silly height for a sofa.
      [SetAnimation DOG013 ItemDecline]
      She turned her head away. She has been let off games before, and knows what it means.
      [SetNPCPose TOBIN TOBIN_surprised]
      TOBIN: Then I must be <i>beaten</i>. What were my exact words?
    Read him back his exact words.
      call Show("list", "List", "(0,-2.05)", 0.6)
      I had them on the back of an envelope. “On to that sofa, with those legs, by Sunday.”
      [SetNPCPose TOBIN TOBIN_calm]
      He read them twice, with his finger, like a will.
      call Hide("list")
      [SetNPCPose TOBIN TOBIN_surprised]
      TOBIN: What a careless man! Anybody might take advantage of him!
  [SetAnimation DOG013 SitFrontCurious]
  call Emote("DOG013", "Question")
  TOBIN: I never said where <i>from</i>!
  call Cut("Story_Parlour", "Day")
  [RemoveNPC TOBIN]
  call Prop("low", "Sofa", "(-1.3,-1.95)", 0.5)
  [OrderSprite low -3]
  [MoveSprite sofa (2.1,-1.75) 0]
  [SetPosition DOG013 (1,-2)]
  On Sunday he came up the lane with his own sofa on a barrow. It is a low one, since about five that morning, and there was sawdust on him.
  TOBIN: I am only leaving it here for a moment. I hope that nobody walks up that cushion, it would ruin me!
  [SetPosition DOG013 (-0.9,-1.5)]
  [FlipDog DOG013 Right]
  [SetAnimation DOG013 StandSideIdle]
  call Emote("DOG013", "Sweat")
  She walked up the cushion. From there it was fourteen inches, all of it along, and she looked at it for longer than she had meant to.
  choose
    Measure out a proper run-up.
      do SetVariable("WafflesSofa", 1)
      [SetAnimation DOG013 StandSideWalk]
      [Move DOG013 (-1.2,-1.5) 0.8]
      [SetAnimation DOG013 StandSideIdle]
      I chalked a mark on the far arm, and cleared the runway of a remote control.
      [SetAnimation DOG013 Custom_3]
      She shook out each leg in turn, which does not take long.
      [SetAnimation DOG013 StandSideIdle]
      TOBIN: She will never do it! Knees up, my darling, and look at where you’re going to land!
    Lean on the sofa, absent-mindedly.
      do SetVariable("WafflesSofa", 2)
      [MoveSprite sofa (1.8,-1.75) 1.2]
      I came over tired, and rested against the furniture.
      [MoveSprite low (-1.1,-1.95) 0.8]
      So, I found, had Tobin, at the other end. It was now nine inches.
      call Emote("DOG013", "Dots")
      Waffles looked at the marks in the carpet, and put it down to a following wind.
  [HideDialogue]
  do StopMusic()
  [Wait 0.8]
  [SetAnimation DOG013 StandSideWalk]
  [Move DOG013 (-0.7,-1.5) 0.3]
  [Move DOG013 (0,-0.5) 0.35]
  [Move DOG013 (0.3,-0.45) 1.2]
  For a moment there was nothing under her at all, and the whistle sounded a clear high C.
  [Move DOG013 (1.4,-1.05) 0.3]
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG013 StandFrontExcited]
  call Emote("DOG013", "Sparkle")
  call Hide("low")
  call Enter("TOBIN", "happy", "Left")
  TOBIN: Robbed! Oh, well <i>done</i>, did you see her, I am ruined!
  [SetAnimation DOG013 SitFrontHappy]
  He paid on the spot, out of the jar. She did a lap of honour, two cushions.
  [SetNPCPose TOBIN TOBIN_surprised]
  TOBIN: So that is losing. I think I may be the best at it that I have ever seen.
  call End("DOG013", "SC01_SCS04")

scene WafflesC1P4
  call Open("Story_Parlour", "Night")
  call Prop("sofa", "Sofa", "(0.9,-1.75)", 0.8)
  [OrderSprite sofa -3]
  call Dog("DOG013", "(1.2,-1)", "LieFrontSleep")
  call Show("whistle", "Whistle", "(0,-1)", 0.45)
  do StopMusic()
  [ShowTitleScreen Waffles "Chapter 4" "Bulletins" Waffles_Snapshot]
  <b>Six o’clock:</b> I woke by myself, and lay wondering what the noise was. It was nobody barking.
  call CloseOn(0.7, 2)
  if GetVariable("WafflesSofa") == 1
    She was on the sofa, where she has slept since the record. The chalk mark is still on the arm.
  else
    She was on the sofa, where she has slept since the record. We have never moved it back.
  I stood in the door and looked at her side, for as long as I have ever looked at anything.
  call Emote("(0,-0.6)", "Music")
  [Wait 1]
  The whistle went <i>peep</i>.
  call Wide(1)
  do PlayMusic("event:/Music/DogStory")
  call Emote("DOG013", "Sleep")
  <b>First bulletin, 6.05:</b> The patient is asleep. She is warm at both ends, and her feet are doing the hurdles.
  call Enter("VET", "worried", "Left")
  I rang Dr Osei anyway, who came in her slippers.
  [SetNPCPose VET VET_calm]
  VET: She’s old, and she’s tired, and she’s comfortable. I’m afraid that it’s a lie-in.
  [SetNPCPose VET VET_happy]
  VET: There’s no treatment. I’ve known them go on until nine.
  call Exit("VET", "Left")
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.5,-2)", 1.6, "SitFrontCurious")
  <b>Second bulletin, 6.20:</b> No change. Mack has been out to the lawn, found a space, and come back to ask what is going on.
  [SetAnimation DOG001 SitFrontUnhappy]
  It was still quite dark. I know perfectly well what makes the sun come up, but I noticed that I kept going to the window.
  choose
    Borrow the whistle.
      [MoveSprite whistle (-0.4,0.4) 1]
      call Hide("whistle")
      set $worn = true
      I drew it out from under her chin, a link at a time, and hung it round my neck.
      [SetAnimation DOG001 SitFrontIdle]
      I did not blow it; nobody ever has. But Mack sat up.
      call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
      It weighs more than you would think.
    Leave it with her, and manage.
      call Show("blankets", "Blankets", "(1.7,-1.1)", 0.5)
      I put the blanket over her back legs, which had been wanting this for years.
      [SetAnimation DOG001 SitFrontIdle]
      Then I looked at Mack, and did what I could with my ears.
      call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
      call Hide("blankets")
      call Hide("whistle")
      He was good enough to understand.
  call Cut("Story_Garden", "Night")
  [RemoveSprite sofa]
  [SetPosition DOG013 OffScreenRight]
  [SetPosition DOG001 (1.4,-2)]
  [SetAnimation DOG001 SitFrontIdle]
  call Person("TOBIN", "worried", "Left")
  <b>Third bulletin, 6.30:</b> The class has met. Tobin saw that our lights were wrong, and has come over in his apron.
  TOBIN: But who’s going to take it? You can’t just have a morning, with nobody in charge!
  [SetAnimation DOG001 StandFrontIdle]
  [Wait 0.4]
  [SetAnimation DOG001 SitFrontIdle]
  I said, “And sit.” It came out rather high.
  [SetAnimation DOG001 StandFrontIdle]
  [Wait 0.4]
  [SetAnimation DOG001 SitFrontHappy]
  [MoveNPC TOBIN (-1.35,-0.6) 0.4]
  [MoveNPC TOBIN (-1.35,-0.1) 0.6]
  We did three, and biscuit.
  if GetVariable("WafflesMove") == 1
    Then I bent over, and there were my toes. The only one I wanted to tell was asleep.
  else
    Then I did the plank, for a full half minute. It felt wrong with nobody standing on it.
  [SetNPCPose TOBIN TOBIN_calm]
  TOBIN: That only leaves the last part. I will if you will.
  choose
    Face the hill and bark.
      call Bark("DOG001", "StandFrontHappy")
      Mack gave us the note. I have quite a carrying woof, it turns out.
      [SetNPCPose TOBIN TOBIN_happy]
      TOBIN: Wuff! WUFF, come on, you great yellow bun!
      [SetAnimation DOG001 Custom_4]
      Next door a window opened, and after a pause there came from it one short, well-bred yap.
    Face the hill and trust it.
      [SetAnimation DOG001 SitFrontCurious]
      do StopMusic()
      We stood in a row in the wet grass, and gave it the chance to do the right thing.
      [SetNPCPose TOBIN TOBIN_worried]
      TOBIN: It’s late. It’s never this late, is it, shall I just give it a small one?
      call Emote("(0,2.4)", "Music")
      do PlayMusic("event:/Music/DogStory")
      I held his sleeve. A blackbird, who must have been waiting years for an opening, went ahead.
  call Light("Dawn", 4)
  [SetNPCPose TOBIN TOBIN_surprised]
  [SetAnimation DOG001 SitFrontHappy]
  <b>Fourth bulletin, 6.52:</b> It has come up.
  call Cut("Story_Parlour", "Dawn")
  call Prop("sofa", "Sofa", "(0.9,-1.75)", 0.8)
  [OrderSprite sofa -3]
  [SetPosition DOG001 OffScreenLeft]
  [SetPosition DOG013 (1.2,-1)]
  [SetAnimation DOG013 LieFrontSleep]
  if not $worn
    call Show("whistle", "Whistle", "(0,-1)", 0.45)
  [SetNPCPose TOBIN TOBIN_calm]
  We went in and stood round the sofa, and nobody said a word. The light crept along the cushion and got to her nose.
  do PlayOneShotSound("event:/Story/VillageBell")
  [SetAnimation DOG013 SitFrontSurprised]
  call Emote("DOG013", "Exclamation")
  <b>Seven o’clock:</b> The patient is awake, and has seen the window.
  [SetAnimation DOG013 StandFrontUnhappy]
  She looked at all that day, lying about outside, with nobody having fetched it.
  call Exit("TOBIN", "Left")
  [SetAnimation DOG013 StandFrontCurious]
  call CloseOn(0.7, 2)
  Then she looked at me: the wet knees, the grass in the hair. She went over it point by point.
  [SetAnimation DOG013 GreetPre]
  She had me bend down, and reached up, and pressed me once on the nose.
  [SetAnimation DOG013 LieFrontHappy]
  call Emote("DOG013", "Heart")
  <b>Final bulletin:</b> The patient has turned over. No further statements will be issued before eight.
  [SetAnimation DOG013 LieFrontSleep]
  call End("DOG013", "SC01_SCS05")
