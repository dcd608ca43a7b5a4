# Alma. Kept: AlmaLamb (1 named, 2 still the Item), AlmaStorm (1 the lantern, 2 the two words).

scene AlmaC0P0
  call Open("Story_Gate", "Day")
  call Prop("van", "Van", "(-1.3,-1.9)", 0.95)
  [OrderSprite van -3]
  call Dog("DOG004", "(1.7,-1.7)", "LieFrontIdle")
  [SetDogScale DOG004 (0.85,0.85) 0.01]
  [OrderDog DOG004 -4]
  [ShowTitleScreen Alma Arrival "After You" Alma_Snapshot]
  Dear Miss Pringle, please excuse Wren for being an hour late. It was a dog, and I have been asked to put exactly how.
  call Emote("DOG004", "Dots")
  The van from High Fell stopped across our lane at nine. In the back was what I took for a snowdrift, with a flower in it.
  call Enter("CHILD", "calm", "Left")
  CHILD: Put that I could have got past. Put that I stayed to help, and it was Nature Study.
  By half past there were also the milk, a tractor, two ramblers and your school bus, which is why you had nobody else either.
  [SetNPCPose CHILD CHILD_worried]
  CHILD: She isn’t stuck, and she isn’t sad. She’s just not getting out.
  choose
    Try her with a piece of cheese.
      call Show("cheese", "Cheese", "(0.6,-2.05)", 0.7)
      I laid it on the tailboard, a little out of reach.
      call Hide("cheese")
      [SetAnimation DOG004 ItemPre]
      It had not been out of reach. No part of her appeared to have moved.
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: She didn’t even look at it. She’s looking at the bus, one window at a time.
    Sit on the tailboard with her.
      [SetAnimation DOG004 LieFrontHappy]
      It was warm there, and smelt of wool. I began to wonder what was supposed to be so pressing about fractions.
      call Emote("DOG004", "Heart")
      A chin the weight of a ham came down on my shoulder, and I could feel it moving very slightly.
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: Don’t <i>you</i> go off. She’s doing the bus, one window at a time.
  [SetAnimation DOG004 SitFrontCurious]
  [SetNPCPose CHILD CHILD_happy]
  CHILD: She’s taking the register! She can’t go in until everybody else has, it’s the same as Miss Pringle on a trip.
  call Exit("CHILD", "Left")
  So we all went into my garden: the milk, the ramblers and Class Three. The tractor was allowed to put its front wheels in.
  [OrderDog DOG004 1]
  [meanwhile SetDogScale DOG004 (1,1) 4]
  call Walk("DOG004", "Left", "(0.2,-2)", 4, "StandSideIdle")
  At ten Alma got down, in instalments. She looked up the lane and down the lane, and there was nobody left in it.
  [SetAnimation DOG004 LieFrontHappy]
  call CloseOn(0, 2)
  Then she let out one long, slow sigh, and the hedge moved. I expect that you know the feeling.
  call Cut("Story_Hall", "Day")
  [RemoveSprite van]
  [SetPosition DOG004 (1,-2)]
  [SetAnimation DOG004 SitFrontIdle]
  call Prop("crate", "Crate", "(-1.2,-2)", 0.8)
  The children carried her crate indoors, and I have sent them all on to you. She makes it twenty-three.
  call Emote("(-1,0.2)", "Question")
  [SetAnimation DOG004 ItemDecline]
  P.S. if you are one short, do ring, as the crate has just coughed.
  call FactsAtSight("DOG004")
  call End("DOG004", "SC01_SCS01")

scene AlmaC1P1
  call Open("Story_Kitchen", "Dawn")
  call Prop("crateOpen", "CrateOpen", "(0.9,-1.95)", 1)
  call Dog("DOG004", "(0.9,-2)", "LieFrontIdle")
  [ShowTitleScreen Alma "Chapter 1" "Found" Alma_Snapshot]
  Alma would not get up from her crate, and I was afraid that it was her hips, until her armpit said “Meh”.
  [SetAnimation DOG004 SitFrontCurious]
  call Show("lamb", "Lamb", "(0.4,-2.05)", 0.7)
  [MoveSprite lamb (-1.5,-2.05) 1.2]
  It was about a fortnight old, and had not been on the delivery note.
  [SetAnimation DOG004 ItemDecline]
  Alma had never seen it before, and could not think how it came to be so clean behind the ears.
  [SetAnimation DOG004 SitFrontIdle]
  I wrote a card for the post office window. <i>FOUND, one lamb, white, in good order; please collect at once.</i>
  call Enter("VET", "calm", "Left")
  [meanwhile MoveSprite lamb (-0.4,-2.05) 0.6]
  VET: It’s an orphan, and it wants a bottle every four hours, nights included. There’s nothing else wrong with it.
  [SetNPCPose VET VET_surprised]
  VET: Somebody has packed it a bottle. With the teat already boiled.
  call Exit("VET", "Left")
  [MoveSprite lamb (-1.4,-2.05) 0.8]
  call Light("Night", 1)
  [SetAnimation DOG004 SitFrontCurious]
  After the two o’clock feed I made a fair copy. <i>FOUND, one lamb; owner must describe it, and say which ear it likes held.</i>
  call Light("Day", 2)
  [SetAnimation DOG004 SitFrontIdle]
  Alma was making her own inquiries. She had looked under the table, and meant to try the other side of it next week.
  Meanwhile it had to be called something.
  choose
    Give it a name.
      do SetVariable("AlmaLamb", 1)
      call Emote("(-1.4,-0.9)", "Idea")
      I tried “Parsley”, and then thought about that, and tried “Margaret”.
      [SetAnimation DOG004 SitFrontHappy]
      [meanwhile MoveSprite lamb (-1,-2.05) 0.5]
      Margaret came when called, or at any rate fell over in my direction.
      [SetAnimation DOG004 Custom_7]
      Alma has never gone in for names. She let it pass, as one does with people from the town.
    Better not. It may be claimed.
      do SetVariable("AlmaLamb", 2)
      [FlipSprite lamb]
      It is a mistake to get attached, so I referred to it as the Item.
      [SetAnimation DOG004 SitFrontCurious]
      [meanwhile MoveSprite lamb (-1,-2.05) 0.5]
      By noon I had knelt on the floor twice, saying, “Who’s a hungry Item?”
      [SetAnimation DOG004 SitFrontHappy]
      Alma watched me test the milk on my wrist, and did not say a word.
  call Cut("Story_Kitchen", "Lamp")
  [RemoveSprite crateOpen]
  [RemoveSprite lamb]
  [FlipDog DOG004 Right]
  [SetPosition DOG004 (-0.4,-2)]
  [SetAnimation DOG004 LieSideIdle]
  call Show("lambAsleep", "LambAsleep", "(1.5,-2.05)", 0.65)
  At teatime it went to sleep by the cooker, so Alma was able to leave the crate.
  [SetAnimation DOG004 LieSideHappy]
  The card now reads, <i>Animal seen, some time ago, possibly a cardigan. No callers.</i>
  [SetAnimation DOG004 LieSideIdle]
  call CloseOn(0.3, 2)
  Last thing at night she went along us with her eyes, the lamb and Mack and on to me, and I stood up straighter when it was my turn.
  [SetAnimation DOG004 LieSideSleep]
  Then came the sigh. It blew the card under the dresser, where I have not been able to reach it.
  call End("DOG004", "SC01_SCS02")

scene AlmaC1P2
  call Open("Story_Woods", "Day")
  call Dog("DOG004", "(1.3,-2)", "SitFrontIdle")
  [ShowTitleScreen Alma "Chapter 2" "Two Words" Alma_Snapshot]
  Our walk round the wood is a quarter of a mile. On Tuesday we took sandwiches, and on Wednesday a torch.
  call Enter("WALKER", "happy", "Left")
  WALKER: Can’t stop! Is that as fast as she goes, or has she been left there?
  I asked whether anything could be done.
  [SetNPCPose WALKER WALKER_calm]
  WALKER: I’ve had a bloodhound doing nine miles an hour. Hold these leads, I’ve got four minutes.
  [SetAnimation DOG004 SitFrontCurious]
  <b>Step one: get the dog’s attention.</b> We had it, all of it, like standing under a large tree.
  [SetNPCPose WALKER WALKER_happy]
  WALKER: Alma! Hurry up!
  call Emote("DOG004", "Question")
  She had not met the expression. She turned it over to see if there was anything underneath.
  [SetNPCPose WALKER WALKER_calm]
  <b>Step two: show the dog what is meant.</b>
  call Exit("WALKER", "Right")
  call Enter("WALKER", "happy", "Right")
  call Exit("WALKER", "Left")
  call Enter("WALKER", "worried", "Left")
  WALKER: Like that! You see, I was there, and now I’m here, and it’s <i>sooner</i>!
  [SetAnimation DOG004 SitFrontSurprised]
  Alma looked at where Samira had been, and at where she was now. It was the same place.
  [SetAnimation DOG004 LieFrontHappy]
  call Emote("DOG004", "Music")
  A tremor began somewhere near the tail. It took some time to reach the front, and when it did she had to lie down.
  [SetNPCPose WALKER WALKER_cross]
  WALKER: Is she laughing? <b>Step three</b>, give her a reason.
  choose
    Roll a cheese down the path.
      call Show("cheese", "Cheese", "(-0.3,-2.05)", 0.7)
      [MoveSprite cheese (6,-2.05) 1.2]
      [RemoveSprite cheese]
      [SetAnimation DOG004 SitFrontCurious]
      It was a small round one, and went off through the bluebells at a good clip.
      [SetNPCPose WALKER WALKER_happy]
      WALKER: Hurry up, it’s getting away!
      [SetAnimation DOG004 LieFrontIdle]
      call Show("cheese", "Cheese", "(6,-2.05)", 0.7)
      [MoveSprite cheese (0.1,-2.05) 2.5]
      The path goes uphill at the end. Alma had noticed this on Tuesday, and opened her mouth.
      call Hide("cheese")
      [SetAnimation DOG004 ItemPre]
    Run ahead and call her.
      [SetAnimation DOG004 SitFrontCurious]
      call Emote("DOG004", "Dots")
      I ran to the far oak, slapping my knees and crying out like a gull.
      [SetNPCPose WALKER WALKER_happy]
      WALKER: Hurry up, your person’s leaving!
      [SetAnimation DOG004 Custom_1]
      The path is a circle. I came up behind her six minutes later, and she was kind enough to let me lean on her.
  [SetNPCPose WALKER WALKER_worried]
  WALKER: Hurry up. Hurry <i>up</i>, hurry up, hurry… it doesn’t even sound like words now.
  [SetAnimation DOG004 LieFrontHappy]
  It got better every time. Alma had tears in her eyes.
  [SetNPCPose WALKER WALKER_calm]
  WALKER: I’ll just get my breath. Is she always as warm as this?
  [MoveNPC WALKER (-1.1,-0.8) 2]
  [SetAnimation DOG004 LieFrontIdle]
  <b>Step four</b> is not in the book. Samira sat down on the moss, against the dog, only for a second.
  One by one, at the ends of eleven leads, I felt the others sit down too.
  choose
    Get out the sandwiches.
      call Show("parcel", "Parcel", "(0,-2.05)", 0.6)
      [SetNPCPose WALKER WALKER_surprised]
      WALKER: Is that egg? I haven’t had one sitting down since I was at school.
      [SetAnimation DOG004 ItemPre]
      She chewed it. She said that she had had no idea there was cress in them.
      call Hide("parcel")
      [SetAnimation DOG004 LieFrontHappy]
      Alma had the crusts, and made them last until the shadows had moved.
    Keep perfectly quiet.
      do StopMusic()
      call Emote("(-0.2,2.5)", "Music")
      [SetNPCPose WALKER WALKER_surprised]
      WALKER: What’s that noise? That sort of tweeting?
      [SetAnimation DOG004 SitFrontCurious]
      I told her that it was birds, and that they were here most days.
      [SetAnimation DOG004 LieFrontHappy]
      do PlayMusic("event:/Music/DogStory")
      [SetNPCPose WALKER WALKER_happy]
      WALKER: They hold the note much longer when you aren’t going past.
  call Light("Dusk", 4)
  [SetNPCPose WALKER WALKER_calm]
  WALKER: Did you hear that the vicar’s sister has run off with the man who came about the organ? To Harrogate, and they’re very happy.
  I had never had the end of one before. I hardly knew where to put it.
  [SetAnimation DOG004 StandFrontIdle]
  call Emote("(-1.1,1)", "Exclamation")
  Then the church struck six, and Alma got up and gave the pair of us a shove in the back with her nose.
  [SetNPCPose WALKER WALKER_surprised]
  WALKER: Did she just tell me to…
  [SetAnimation DOG004 Custom_7]
  She has no idea what it is for, but she knows that it always gets a laugh.
  call FactsOfCharacter("DOG004")
  call End("DOG004", "SC01_SCS03")

scene AlmaC1P3
  call Open("Story_Fireside", "Lamp")
  call Dog("DOG004", "(0.2,-2)", "SitFrontIdle")
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  set $rain = PlaySound("event:/Story/Rain")
  [ShowTitleScreen Alma "Chapter 3" "One Out" Alma_Snapshot]
  do PlayOneShotSound("event:/Story/Thunder")
  call Walk("DOG001", "Right", "(-1.5,-2)", 1, "SitFrontUnhappy")
  [SetPosition DOG004 (0.9,-2)]
  The storm came over the hill at bedtime, and everybody found that they had something to say to Alma.
  [SetAnimation DOG004 LieSideIdle]
  [FlipDog DOG004 Right]
  [SetPosition DOG004 (0.1,-2)]
  [OrderDog DOG001 2]
  [SetPosition DOG001 (-1.2,-2)]
  [SetAnimation DOG001 LieFrontIdle]
  call Show("lambAsleep", "LambAsleep", "(0.2,-2.05)", 0.6)
  She lay down so as to offer the most coast.
  if GetVariable("AlmaLamb") == 1
    Margaret had the lee side. Mack had the stern, and wished it known that he was only there to reassure her.
  else
    The Item had the lee side. Mack had the stern, and wished it known that he was only there to reassure her.
  do PlayOneShotSound("event:/Story/Knock")
  Then the meadow gate began to bang. I slipped out by the back, without disturbing anyone, to tie it up.
  do StopMusic()
  call CloseOn(-0.1, 2)
  What follows I have worked out from the hearthrug.
  At ten she counted, and drew the breath for her sigh, and kept it.
  [SetAnimation DOG004 SitFrontCurious]
  [SetPosition DOG004 (0.7,-2)]
  She counted again from the other end.
  call Wide(1)
  [SetAnimation DOG004 StandFrontUnhappy]
  [SetAnimation DOG001 SitFrontSurprised]
  She stood up, and dogs slid off her like snow off a roof, and she looked underneath.
  call Cut("Story_Meadow", "Night")
  [RemoveSprite lambAsleep]
  [SetPosition DOG001 OffScreenLeft]
  [SetPosition DOG004 (-6,-2)]
  [SetAnimation DOG004 StandSideIdle]
  call Weather("Rain")
  call Prop("lantern", "Lantern", "(1.7,-2)", 0.6)
  [SetSpriteMaterial lantern yarnsprites Unlit]
  do PlayOneShotSound("event:/Story/Thunder")
  I, meanwhile, had tied up the gate extremely well, and was on the wrong side of it.
  [ScaleSprite lantern 0.45 1]
  call Prop("mudPuddle", "MudPuddle", "(1,-2)", 0.7)
  I set off along the wall to find the gap, and stepped into the place where the meadow keeps its water. It took me to the knee and held on.
  [MoveSprite lantern (1.2,-1.8) 0.6]
  It is two hundred yards from there to the house. I could not have told you which two hundred.
  choose
    Hold the lantern up high.
      do SetVariable("AlmaStorm", 1)
      [MoveSprite lantern (1.7,0.6) 1.2]
      [ScaleSprite lantern 0.7 1]
      I held it over my head, and the rain went down my sleeve and came out at the ankle.
      [meanwhile FadeSprite lantern 0.6 2]
      I changed arms. I thought of what the paper would put, and how they would get my age wrong.
      [ScaleSprite lantern 0.4 1]
      The flame had shrunk to a lentil when a piece of the dark turned white.
    Call her.
      do SetVariable("AlmaStorm", 2)
      call Emote("(1,0.5)", "Exclamation")
      I shouted her name, and the wind took it off to the next parish.
      [MoveSprite lantern (1.9,-1.6) 0.6]
      Then, because I was cold, and it was all that I could think of, I said “Hurry up”. I did not even say it loudly.
      do PlayOneShotSound("event:/Story/Thunder")
      I remember thinking that at least she would have a good laugh.
  do PlayOneShotSound("event:/Story/Crash")
  call Walk("DOG004", "Right", "(-0.5,-2)", 0.45, "StandSideIdle")
  I have since measured the marks that she left in the lawn. They are nine feet apart.
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG004 StandFrontUnhappy]
  [SetPosition DOG004 (-0.3,-2)]
  She is ten, which is old for that much dog, and her hips are a matter of record. She stood over me with her sides going like a bellows.
  [FlipDog DOG004 Left]
  [SetAnimation DOG004 StandSideIdle]
  [SetPosition DOG004 (0.2,-2)]
  [meanwhile MoveSprite lantern (2,-1.4) 1]
  Then she turned round and backed up, until there was a tail where my hand was.
  [meanwhile MoveSprite lantern (-6,-1.4) 5]
  call Walk("DOG004", "Left", "(-7,-2)", 4.5, "StandSideIdle")
  At the gap in the wall she stopped, and made me go first.
  call Cut("Story_Fireside", "Lamp")
  [RemoveSprite weather]
  [RemoveSprite lantern]
  [RemoveSprite mudPuddle]
  [FlipDog DOG004 Right]
  [SetPosition DOG004 (0.1,-2)]
  [SetAnimation DOG004 LieSideIdle]
  [SetPosition DOG001 (-1.2,-2)]
  [SetAnimation DOG001 LieFrontIdle]
  call Show("lambAsleep", "LambAsleep", "(0.2,-2.05)", 0.6)
  There was a place left, between a foreleg and the lamb. It had the look of having been allotted.
  choose
    Dry her first.
      call Show("blankets", "Blankets", "(1.6,-2.05)", 0.6)
      [SetAnimation DOG004 LieSideHappy]
      It took every towel that we own, and the tablecloth.
      call Hide("blankets")
      I did the hips last, slowly, with the warm one, and neither of us mentioned them.
      [SetAnimation DOG004 LieSideIdle]
      call Emote("DOG004", "Heart")
      Then a paw came over and put me where I belonged.
    Get in, wet as I am.
      [SetAnimation DOG001 SitFrontSurprised]
      I got in. Mack said something about my feet.
      [SetAnimation DOG001 LieFrontIdle]
      [SetAnimation DOG004 LieSideHappy]
      She washed the side of my head, against the grain, as she would for anything else that had been found in a ditch.
      call Emote("DOG004", "Heart")
      We both began to steam.
  call CloseOn(-0.1, 2)
  [SetAnimation DOG001 LieFrontSleep]
  She counted. Then she let go the breath that she had been holding since ten o’clock, and the fire lay flat.
  do PlayOneShotSound("event:/Story/Knock")
  [SetAnimation DOG004 LieSideIdle]
  call Emote("DOG004", "Question")
  Towards morning there was a soft bump at the front door, about as high as the handle, and a sort of apologetic silence.
  call Wide(1)
  do StopSound($rain)
  There was nobody there when I looked. Alma has gone back to sleep, but I think that she has pencilled something in.
  call End("DOG004", "SC01_SCS04")

scene AlmaC1P4
  call Open("Story_Meadow", "Dawn")
  call Prop("wall", "Wall", "(0,-1.75)", 1.1)
  [OrderSprite wall -3]
  call Dog("DOG004", "(1.3,-2)", "SitFrontIdle")
  call Prop("shepherd", "Shepherd", "(-6,-2)", 0.85)
  [ShowTitleScreen Alma "Chapter 4" "Nine Words" Alma_Snapshot]
  Mr Garth of High Fell came on the first bus and left on the last. He said nine words, and I give them here in full, with notes.
  [MoveSprite shepherd (-1.3,-2) 3]
  [SetAnimation DOG004 StandFrontSurprised]
  <b>“Now then.”</b>
  [SetAnimation DOG004 StandFrontHappy]
  A greeting. Also: I have been meaning to come since April, and had my boots on twice.
  [SetAnimation DOG004 PettingMinigameSuccess]
  [meanwhile Move DOG004 (0.9,-2) 1]
  The reply was made with the whole side of the body, and moved him about a foot.
  [HideDialogue]
  [FadeOut]
  call Light("Day", 0)
  [SetPosition DOG004 (1.1,-0.6)]
  [SetAnimation DOG004 SitFrontIdle]
  [SetDogScale DOG004 (0.85,0.85) 0.01]
  [MoveSprite shepherd (-1.2,-1.9) 0]
  They took their places at the wall, facing the hill. Somebody else’s sheep were on it, being done wrong.
  call Emote("(-1.2,2.2)", "Dots")
  Nothing was said from eight until eleven. I have the notes for this, but they run to some length.
  [SetAnimation DOG004 SitFrontCurious]
  <b>“Fat.”</b>
  [SetAnimation DOG004 SitFrontHappy]
  She has been fed, and brushed right down to the skin, by somebody who did not have to. I am more obliged than I can say.
  call Emote("(-1.2,2.2)", "Dots")
  <b>“Rain.”</b>
  There was not a cloud. It was so that he could put one side of his coat over her.
  [SetAnimation DOG004 SitFrontIdle]
  I thought that I might risk a remark of my own.
  choose
    Ask how he likes the bungalow.
      [FlipSprite shepherd]
      [SetAnimation DOG004 SitFrontCurious]
      <b>“Warm.”</b>
      There is no weather in it, and nothing to get up for. I lie there at night and count the radiators.
      [FlipSprite shepherd]
      [SetAnimation DOG004 SitFrontUnhappy]
      There are five, and they are always all there.
    Pour him some tea.
      call Show("cup", "Cup", "(-0.1,-0.45)", 0.55)
      [SetAnimation DOG004 SitFrontCurious]
      <b>“Strong.”</b>
      This is the first that I have not made for myself since the sale. At the bungalow I still get down two things, a cup and a bowl.
      call Hide("cup")
      [SetAnimation DOG004 ItemPre]
      He left an inch, and held it out sideways without looking, and it was there that her tongue was.
  [SetAnimation DOG004 SitFrontIdle]
  call Show("lamb", "Lamb", "(6,-2.05)", 0.9)
  [MoveSprite lamb (0.3,-2.05) 2]
  if GetVariable("AlmaLamb") == 1
    At two Margaret came up from the house. She is the size of a footstool now, and believes that she is a dog.
  else
    At two the Item came up from the house. It is the size of a footstool now, and has never been claimed.
  [SetAnimation DOG004 ItemDecline]
  I told him how we had found a lamb in the crate, with a boiled bottle, and had never been able to account for it.
  call Emote("(-1.2,2.2)", "Sweat")
  <b>“Odd.”</b>
  [SetAnimation DOG004 SitFrontCurious]
  She had not been a night without sheep in ten years. I could not send her off with nothing to count.
  [MoveSprite lamb (6,-2.05) 1.5]
  [RemoveSprite lamb]
  call Light("Dusk", 6)
  [SetAnimation DOG004 SitFrontIdle]
  if GetVariable("AlmaStorm") == 1
    I told him about the storm, too, and the lantern, and the marks in the lawn. He had me say the nine feet again.
  else
    I told him about the storm, too, and how I had said “Hurry up”, and that she had. He had me say it again.
  call Emote("DOG004", "Heart")
  <b>“Aye.”</b>
  She did it once for me, in the snow, in her third winter. I never told anyone, as it would have embarrassed her.
  [SetAnimation DOG004 Custom_5]
  By six her head had begun to go down, and to come up again. So had his.
  [SetAnimation DOG004 SitFrontSurprised]
  They had always split the nights between them, and neither would go off while the other might.
  choose
    Offer to keep an eye on things.
      [SetAnimation DOG004 SitFrontCurious]
      I said that I was not doing anything, and could see the whole hill from where I stood.
      [FlipSprite shepherd]
      They both looked me over, from the feet up, as they might a ram with a good pedigree and a silly face.
      [FlipSprite shepherd]
      [SetAnimation DOG004 SitFrontIdle]
      Then they looked at each other. One has to start them some time.
    Go and shut the meadow gate.
      [SetAnimation DOG004 SitFrontCurious]
      do PlayOneShotSound("event:/Story/Knock")
      I walked down and shut it, and tried it, and looked along the wall both ways for gaps.
      call Emote("DOG004", "Sparkle")
      I was on the right side of it, too.
      [SetAnimation DOG004 SitFrontIdle]
      When I turned round they were both watching, and his eyebrows had gone up by the thickness of a hair.
  [meanwhile Zoom 4.2 (0,0.1) 3]
  <b>“Your watch.”</b>
  I have no note on this.
  [SetAnimation DOG004 LieFrontSleep]
  do StopMusic()
  [HideDialogue]
  [Wait 1.5]
  call Emote("(-1.2,2.2)", "Sleep")
  He sleeps upright, on his crook, with his eyes open. She went out like a tide, with her back to the sheep.
  call Light("Night", 6)
  call Wide(5)
  I did the hill, and the house, and the lane. Then I did the wall: one, two.
  I went over it again from the other end, and it came to the same.
  do PlayMusic("event:/Music/DogStory")
  Somebody sighed. I looked round, but they were both asleep.
  call End("DOG004", "SC01_SCS05")
