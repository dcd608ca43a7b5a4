# Pepper. Kept: PepperChair (1 chalked, 2 scented), PepperWord (1 told the way, 2 hummed to).

scene PepperC0P0
  call Open("Story_Hall", "Lamp")
  call Dog("DOG014", "OffScreenLeft", "StandSideIdle")
  call Prop("phone", "Telephone", "(0,-2)", 1)
  set $rain = PlaySound("event:/Story/Rain")
  [ShowTitleScreen Pepper Arrival "Hold the Line" Pepper_Snapshot]
  do PlayOneShotSound("event:/Story/Telephone")
  “It’s the driver, with your Labrador,” said the telephone, at midnight. “Nothing to worry about, I’ve stalled in the ford.”
  “It’s only five inches deep, I’ll just step out and… no, it’s all right, girl. No, I’m <i>all right</i>.”
  do PlayOneShotSound("event:/Story/Splash")
  [Shake]
  There was a noise like a wardrobe being launched.
  “I’m being rescued,” he said. “She’s got my sleeve, and we seem to be going on up the road.”
  call Emote("(0,0)", "Question")
  It is a mile and a half, with two bends and a cattle grid. He had dropped the torch, and could not see his own feet.
  choose
    Give him directions.
      call Emote("(0,0)", "Idea")
      I told him to bear left at the chapel, and look out for the ditch.
      “We’ve done the chapel,” he said. “She took me round the ditch, I heard it go by.”
      [ScaleSprite phone 1.1 0.3]
      “She says could you be quiet a minute, she’s listening to a hedge.”
    Put some toast on for them.
      call Show("toast", "Teapot", "(1.4,-2.05)", 0.7)
      It was all that I could think of. I made tea as well, and opened the door to let out the smoke.
      “Hello, she’s stopped,” he said. “She’s got her nose up.”
      call Hide("toast")
      “We’re leaving the road. We’re going through somebody’s leeks, dead straight.”
  call Cut("Story_Gate", "Night")
  [RemoveSprite phone]
  call Weather("Rain")
  call Prop("lantern", "Lantern", "(1.8,-2)", 0.6)
  [SetSpriteMaterial lantern yarnsprites Unlit]
  I went down to the gate with a lantern. Something was coming up the middle of the lane, low and steady, like a tug.
  call Walk("DOG014", "Right", "(-0.2,-2)", 3, "StandSideIdle")
  It was a black dog with a white face, and she had a sleeve in her mouth. The driver was in it, still telling me where they were.
  [SetAnimation DOG014 SitFrontIdle]
  call CloseOn(0.3, 2)
  I held up the light, and she looked politely a little to the left of it. Her eyes were the colour of skimmed milk.
  “Light and dark, that’s about all she gets,” he said. “So it made no odds to her, about the torch.”
  call Cut("Story_Hall", "Lamp")
  [RemoveSprite weather]
  [RemoveSprite lantern]
  [SetPosition DOG014 (0.3,-2)]
  [SetAnimation DOG014 StandFrontHappy]
  call Prop("puddle", "MudPuddle", "(0.3,-2)", 0.5)
  [meanwhile ScaleSprite puddle 1 2]
  Pepper landed him on the mat. She has a double coat, and had brought the ford.
  [SetAnimation DOG014 Custom_3]
  do PlayOneShotSound("event:/Story/Splash")
  call Weather("Drops")
  It went on falling from the ceiling for some time after she had finished.
  [RemoveSprite weather]
  do StopSound($rain)
  call Prop("crate", "CrateOpen", "(0.3,-1.98)", 0.9)
  [SetAnimation DOG014 SitFrontIdle]
  The garage brought her crate at two, and she backed into it, facing the door.
  [SetAnimation DOG014 SitFrontCurious]
  The driver would like to go home, but he has to cross the ford, and we are waiting until she is asleep.
  call FactsAtSight("DOG014")
  call End("DOG014", "SC01_SCS01")

scene PepperC1P1
  call Open("Story_Parlour", "Day")
  call Prop("crateOpen", "CrateOpen", "(-1,-1.95)", 1)
  call Dog("DOG014", "(-1,-2)", "SitFrontIdle")
  [ShowTitleScreen Pepper "Chapter 1" "Soundings" Pepper_Snapshot]
  Pepper has been sitting at the mouth of her crate for two days, with her nose going. I thought that she was afraid, but she is surveying.
  [SetAnimation DOG014 SitFrontCurious]
  [FadeLight 20243C 2]
  I shut my eyes and sat down by her, to see what she had so far.
  call Prop("slipper", "Slipper", "(1.9,-2)", 0.6)
  [SetSpriteMaterial slipper yarnsprites Unlit]
  [OrderSprite slipper 2]
  Due east, five paces: old slipper, with Mack on it. That is a fixed light, and one can steer by it.
  call Prop("teapot", "Teapot", "(1.6,0.6)", 0.6)
  [SetSpriteMaterial teapot yarnsprites Unlit]
  Beyond, and higher up, the kitchen, coming and going with the door.
  call Prop("roses", "Roses", "(-1.6,1.6)", 0.6)
  [SetSpriteMaterial roses yarnsprites Unlit]
  To the north, a thin cold line of next door’s roses, which means window.
  call Prop("boots", "Boots", "(0.7,-1.2)", 0.6)
  [SetSpriteMaterial boots yarnsprites Unlit]
  Close inshore, toast, soap and worry. That one moves about, and is marked as a hazard.
  [RemoveSprite slipper]
  [RemoveSprite teapot]
  [RemoveSprite roses]
  [RemoveSprite boots]
  call Light("Day", 1)
  [SetAnimation DOG014 StandFrontHappy]
  [meanwhile MoveSprite crateOpen (-7,-1.95) 2]
  call Prop("chair", "Chair", "(6,-2)", 0.9)
  [meanwhile MoveSprite chair (1.9,-2) 1.6]
  call Walk("DOG014", "Right", "(-0.3,-2)", 1.6, "StandSideIdle")
  On the third morning she launched, and crossed the room as if she had built it.
  do PlayOneShotSound("event:/Story/Knock")
  [Move DOG014 (-0.6,-2) 0.2]
  [SetAnimation DOG014 StandFrontUnhappy]
  do StopMusic()
  I had moved the chair. I had only moved it a foot, to hoover.
  [SetAnimation DOG014 LieFrontIdle]
  call Emote("DOG014", "Sweat")
  She has gone into a lake in February, but she lay on that carpet and shook. If the chair could be there, anything could be anywhere.
  choose
    Put it back, and chalk round its feet.
      do SetVariable("PepperChair", 1)
      do PlayMusic("event:/Music/DogStory")
      [MoveSprite chair (1.5,-2) 0.6]
      [SetAnimation DOG014 SitFrontCurious]
      I put it back in its own dents, and drew round them. Then I did the table, the lamp and the coal scuttle.
      [SetAnimation DOG014 Custom_Sniff]
      She went and checked it, and went away, and came back suddenly and checked it again.
      [SetAnimation DOG014 StandFrontHappy]
      The room looks like the scene of a crime against furniture, and nothing in it will ever move again.
    Dab lavender on its legs.
      do SetVariable("PepperChair", 2)
      do PlayMusic("event:/Music/DogStory")
      [SetAnimation DOG014 SitFrontCurious]
      If it had to move, it could at least carry a light. I gave the chair lavender, and the footstool cloves.
      [SetAnimation DOG014 Custom_2]
      She took a bearing on it, and sneezed, and took another.
      [MoveSprite chair (1.5,-2) 0.6]
      [SetAnimation DOG014 StandFrontHappy]
      I shifted it a yard, as a test, and she went round it with an inch to spare and a look.
  call Show("ballOld", "BallOld", "(-2,-2.05)", 0.9)
  [MoveSprite ballOld (6,-2) 1]
  [RemoveSprite ballOld]
  call Walk("DOG014", "Right", "(6,-2)", 2, "StandSideIdle")
  To make it up to her I rolled a ball down the passage, a bald grey one, the oldest that we had.
  [Wait 1]
  call Walk("DOG014", "Left", "(-0.2,-2)", 2.8, "SitFrontHappy")
  [AddSprite better yarnsprites Prop_Ball (-1.7,-2.05) 1.2 1]
  call Emote("(-1.7,-1.6)", "Sparkle")
  She was gone for twenty minutes. The ball that she put in my hand was brand new.
  [SetAnimation DOG014 Custom_7]
  I have asked all round the village, and nobody has lost it.
  call End("DOG014", "SC01_SCS02")

scene PepperC1P2
  call Open("Story_Woods", "Day")
  call Dog("DOG014", "OffScreenLeft", "StandSideIdle")
  [ShowTitleScreen Pepper "Chapter 2" "There and Back" Pepper_Snapshot]
  call Walk("DOG014", "Right", "(0,-2)", 2.4, "StandSideIdle")
  Dr Osei says that a blind dog needs a guide, so I have read a leaflet. I take Pepper through the wood, with her shoulder against my knee.
  [SetAnimation DOG014 StandSideHappy]
  She keeps it there the whole way, with a slight, steady pressure. It is touching to be so relied on.
  The leaflet says that the guide should give the dog something to follow.
  choose
    Tell her what’s coming.
      do SetVariable("PepperWord", 1)
      [SetAnimation DOG014 StandSideWalk]
      “Root,” I said. “Puddle, another root, sort of a dip.”
      [SetAnimation DOG014 StandFrontCurious]
      She listened politely, as one does to a passenger reading out the road signs.
      [SetAnimation DOG014 StandSideHappy]
      “Rather nice fern,” I said, having run out of dangers, and her tail went. So I have kept those in.
    Hum, so that she knows where I am.
      do SetVariable("PepperWord", 2)
      [SetAnimation DOG014 StandSideWalk]
      call Emote("(-1.6,1)", "Music")
      I only know the one tune all through, and it is a hymn about those in peril on the sea.
      [SetAnimation DOG014 Custom_4]
      She turned out to know it too.
      [SetAnimation DOG014 StandSideHappy]
      We take it at about two miles an hour, with a rest before the high bit.
  call Light("Dusk", 2)
  [SetAnimation DOG014 StandSideIdle]
  I guided her so well that we went further than usual, and I was thinking about the leaflet when I noticed that I could not see it.
  [FadeLight 14172B 3]
  do StopMusic()
  It gets dark in that wood like a lid going on. I said, “Now, don’t be frightened,” and walked into a tree.
  call Emote("DOG014", "Question")
  There was a pause. Then the shoulder came back against my knee, with a slight, steady pressure.
  [FlipDog DOG014 Left]
  [SetAnimation DOG014 StandSideWalk]
  do PlayMusic("event:/Music/DogStory")
  It was exactly the same pressure. It had simply not occurred to me before that it was on the side where the ditch is.
  call Prop("mudPuddle", "MudPuddle", "(-6,-2)", 0.6)
  [SetSpriteMaterial mudPuddle yarnsprites Unlit]
  [MoveSprite mudPuddle (-1.6,-2) 1.5]
  Push: and I heard the bog go by on the left, smacking its lips.
  [MoveSprite mudPuddle (7,-2) 1.2]
  [RemoveSprite mudPuddle]
  [SetAnimation DOG014 StandSideIdle]
  Stop: she stood across my shins until I had thought of ducking, and a branch combed my hair.
  [SetAnimation DOG014 StandSideWalk]
  I went back over our other walks. I had often remarked on how dry that path was, and how free from branches.
  call Prop("nest", "Nest", "(-1.5,1.8)", 0.7)
  [SetSpriteMaterial nest yarnsprites Unlit]
  After a while I began to get some of it myself. There was a rustle overhead, with somebody turning over in it.
  [RemoveSprite nest]
  call Prop("wall", "Wall", "(1,-1.9)", 0.6)
  [SetSpriteMaterial wall yarnsprites Unlit]
  [FadeSprite wall 0.5 1]
  There was a warmth down one side of my face, which was a wall, giving back the afternoon.
  call Hide("wall")
  [SetAnimation DOG014 StandSideIdle]
  Then she stopped, where two ways met, and did not push at all. I was being examined.
  choose
    Go towards the sound of water.
      do PlayOneShotSound("event:/Story/Splash")
      call Emote("DOG014", "Heart")
      I said that I thought the stream was that way, and that we could follow it down.
      [SetAnimation DOG014 StandFrontHappy]
      It was the horse trough. But it is a real place, and she was pleased with me for finding one.
      [SetAnimation DOG014 StandSideWalk]
      do PlayOneShotSound("event:/Story/Splash")
      She got into it for a moment, since we were there, and then took us the right way.
    Go towards the smell of bread.
      call Prop("croissant", "Croissant", "(-1.6,0.8)", 0.8)
      [SetSpriteMaterial croissant yarnsprites Unlit]
      It was very faint, about one thread of it, and I lost it if I tried too hard.
      [SetAnimation DOG014 StandFrontHappy]
      call Emote("DOG014", "Heart")
      I turned until it was in both nostrils. A tail hit me twice on the back of the legs.
      call Hide("croissant")
      [SetAnimation DOG014 StandSideWalk]
      It was Tobin’s second batch, and we went up it like a rope.
  call Cut("Story_Gate", "Night")
  [SetPosition DOG014 (1.3,-2)]
  [SetAnimation DOG014 SitFrontIdle]
  call Person("NEIGHBOUR", "cross", "Left")
  call Prop("lantern", "Lantern", "(0,-2)", 0.55)
  [SetSpriteMaterial lantern yarnsprites Unlit]
  NEIGHBOUR: I was not waiting. I frequently stand in the lane with a lamp.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: You used to wander all over the road, you know, like a wasp. You have been going much straighter since you had her.
  [SetAnimation DOG014 SitFrontHappy]
  I said that I had been guiding the dog.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_happy]
  NEIGHBOUR: Yes. She is bringing you on very nicely.
  call Exit("NEIGHBOUR", "Left")
  call Hide("lantern")
  call Walk("DOG014", "Left", "(0.3,-2)", 0.8, "StandSideIdle")
  At the door, where the light was, Pepper stopped and waited for me to tell her about the step.
  [SetAnimation DOG014 StandSideHappy]
  call Emote("DOG014", "Heart")
  She knows all about the step. But she feels that it is good for me to have something of my own.
  call FactsOfCharacter("DOG014")
  call End("DOG014", "SC01_SCS03")

scene PepperC1P3
  call Open("Story_Kitchen", "Day")
  call Dog("DOG014", "(1.3,-2)", "SitFrontIdle")
  call Person("CHILD", "calm", "Left")
  call Prop("cushion", "Cushion", "(-0.1,-2)", 0.5)
  [ShowTitleScreen Pepper "Chapter 3" "For Gallantry" Pepper_Snapshot]
  CHILD: This is an investiture, so stand up. I’ve made the medals out of jam lids, and I’ll read out what they’re for.
  [SetAnimation DOG014 SitFrontHappy]
  CHILD: On Saturday, Pepper was off duty in the hall, when she heard splashing.
  call Cut("Story_Kitchen", "Grey")
  [RemoveNPC CHILD]
  [RemoveSprite cushion]
  [SetPosition DOG014 (-6,-2)]
  [SetAnimation DOG014 StandSideIdle]
  call Prop("bath", "Bath", "(0.6,-2)", 1)
  call Prop("bathFront", "BathFront", "(0.6,-2)", 1)
  [OrderSprite bathFront 3]
  do PlayOneShotSound("event:/Story/Splash")
  if GetLoyalty("DOG009") > 0
    call Dog("DOG009", "(0.6,-1.7)", "SitFrontHappy")
    It was Bruno, in the tin bath. The water came nearly up to his ankles, and he had a duck.
  else
    call Prop("boots", "Boots", "(0.6,-0.9)", 0.8)
    It was Wren’s boots, which I was rinsing in the tin bath. They had gone under twice.
  CHILD: Without thinking of her own safety, or asking anyone, she went in.
  [OrderDog DOG014 2]
  call Walk("DOG014", "Right", "(-1.2,-2)", 0.6, "StandSideIdle")
  [Move DOG014 (0,-1) 0.25]
  do PlayOneShotSound("event:/Story/Splash")
  [Move DOG014 (0.2,-1.7) 0.2]
  call Weather("Drops")
  [Shake]
  [RemoveSprite weather]
  There had been twenty gallons in the bath. Afterwards it was more of a general condition.
  if GetLoyalty("DOG009") > 0
    [SetAnimation DOG009 SitFrontSurprised]
    [FlipDog DOG014 Left]
    [meanwhile Move DOG009 (-4.5,-2) 3.5]
    [SetAnimation DOG014 StandSideWalk]
    [Move DOG014 (-7,-2) 3.5]
    CHILD: She got the casualty by the scruff and towed him to the mat. He’s a lot of casualty, so he helped by walking.
    call Walk("DOG009", "Right", "(0.6,-1.7)", 2.5, "SitFrontHappy")
    He thanked her, and waited until she had gone, and got back in. She has now saved him four times.
  else
    [FlipDog DOG014 Left]
    [meanwhile MoveSprite boots (-6,-1) 3]
    [SetAnimation DOG014 StandSideWalk]
    [Move DOG014 (-7,-2) 3]
    [RemoveSprite boots]
    CHILD: She brought out both casualties, and went back in case there was anyone in them.
    do PlayOneShotSound("event:/Story/Splash")
    She then lay on the left one until it brought up a pint of water and a sock.
  call Cut("Story_Kitchen", "Day")
  [RemoveSprite bath]
  [RemoveSprite bathFront]
  if GetLoyalty("DOG009") > 0
    [SetPosition DOG009 (-8,-2)]
  [SetPosition DOG014 (1.3,-2)]
  [SetAnimation DOG014 SitFrontHappy]
  call Person("CHILD", "happy", "Left")
  call Show("medal", "Medal", "(1.3,-1.65)", 0.7)
  CHILD: That’s the first medal. The second is for the sponge.
  call Emote("DOG014", "Sparkle")
  The sponge had been in a bad way, and has not really been the same since.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: The third is for you.
  [SetAnimation DOG014 SitFrontCurious]
  I had been kneeling by the bath with wet arms, and had made the mistake of saying “Help”.
  CHILD: The survivor has to say a few words.
  choose
    Say that I owe her my life.
      [SetAnimation DOG014 SitFrontIdle]
      I said that everything had gone dark, which was true, as she was standing on my head.
      [SetAnimation DOG014 GreetPre]
      I said that I should never forget being dragged to safety, past the vegetable rack.
      [SetNPCPose CHILD CHILD_happy]
      CHILD: That’s good. She doesn’t like a fuss, but she likes it to be accurate.
    Mention the man who was only swimming.
      [SetAnimation DOG014 ItemDecline]
      I read out his letter, which came with her papers. He had been doing the backstroke, and was very angry for about a year.
      [SetAnimation DOG014 SitFrontCurious]
      He goes on to say that he married the woman who lent him a towel.
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: So it counts. I’ll need another lid.
  [SetAnimation DOG014 SitFrontHappy]
  [SetNPCPose CHILD CHILD_calm]
  Wren got out her list, to enter the medals as evidence. It is the list of the times that she has asked for a dog.
  [SetNPCPose CHILD CHILD_surprised]
  do StopMusic()
  CHILD: That’s wrong. It says the last one was the Friday before last.
  [SetAnimation DOG014 SitFrontCurious]
  [SetNPCPose CHILD CHILD_worried]
  CHILD: I do it every day, at breakfast. But Saturday was the bath, and then I had the lids to do, and I had to be here early.
  CHILD: I’ve forgotten to ask for a <i>week</i>. They’ll think I’ve stopped wanting one.
  call Hide("medal")
  [SetAnimation DOG014 StandFrontUnhappy]
  [Move DOG014 (0.9,-2) 0.8]
  There was a small wet sound, no more than a sniff. Pepper can hear one of those across a lake.
  [SetAnimation DOG014 PettingMinigameSuccess]
  [Move DOG014 (0.5,-2) 0.6]
  do PlayMusic("event:/Music/DogStory")
  She went in. She found the wheel, and then the knee, and took a firm hold of the sleeve.
  choose
    Offer to sign for the missing days.
      call Show("list", "List", "(1.9,-2.05)", 0.7)
      I wrote “Unable to ask, owing to dogs” seven times, and initialled it.
      [SetNPCPose CHILD CHILD_calm]
      CHILD: That’s a proper reason. That’s like a note from the doctor.
      call Hide("list")
      [SetAnimation DOG014 SitFrontHappy]
      [SetNPCPose CHILD CHILD_happy]
      CHILD: You’d better do next week as well. I’m going to be very busy.
    Let Pepper handle it.
      [Move DOG014 (0.9,-2) 1]
      [MoveNPC CHILD (-0.9,-0.1) 1]
      She towed her a yard and a half, chair and all, to where the sun was on the floor.
      [SetNPCPose CHILD CHILD_cross]
      CHILD: I wasn’t drowning. I was only thinking.
      [SetAnimation DOG014 SitFrontHappy]
      [SetNPCPose CHILD CHILD_happy]
      CHILD: You can keep hold, though. In case I think again.
  [SetNPCPose CHILD CHILD_calm]
  [SetPosition DOG014 (1.2,-2)]
  [SetAnimation DOG014 SitFrontHappy]
  There were no lids left, so that one has gone unrecognised.
  do PlayOneShotSound("event:/Story/Splash")
  [SetAnimation DOG014 StandFrontSurprised]
  call Emote("DOG014", "Exclamation")
  Then somebody next door turned on a hose, and the ceremony was adjourned.
  call Walk("DOG014", "Right", "(6,-2)", 1, "StandSideIdle")
  call End("DOG014", "SC01_SCS04")

scene PepperC1P4
  call Open("Story_Mere", "Dusk")
  call Dog("DOG014", "(0.6,-2)", "SitFrontIdle")
  [ShowTitleScreen Pepper "Chapter 4" "What It Looks Like" Pepper_Snapshot]
  On fine evenings we go down to the mere, and I tell Pepper what it looks like.
  [SetAnimation DOG014 SitFrontCurious]
  She had it all once, so it is only a matter of reminding her.
  I said that the sun was going down behind the boathouse, and was about as orange as the smell of a warm brick.
  [SetAnimation DOG014 SitFrontHappy]
  She is strict about comparisons. They have to be in something that she can check.
  I said that the water was as flat as the kitchen floor at night, and that the hills were the colour of a cow a long way off.
  call Show("ball", "Ball", "(-1,-2.05)", 1)
  [SetAnimation DOG014 GreetPre]
  She put the ball on my foot. It is the fifth since she came, each better than the last, and I am a little afraid of it.
  [meanwhile ScaleSprite ball 0.2 1]
  [MoveSprite ball (-0.6,0.6) 0.5]
  [MoveSprite ball (-0.4,-0.7) 0.5]
  [RemoveSprite ball]
  do PlayOneShotSound("event:/Story/Splash")
  [FlipDog DOG014 Left]
  [SetAnimation DOG014 StandSideWalk]
  [meanwhile SetDogScale DOG014 (0.35,0.35) 3]
  [Move DOG014 (-0.6,-1) 3]
  [SetAnimation DOG014 LieSideIdle]
  I threw it where I always do. She goes by the splash, and comes back by the reeds, which tick.
  call Light("Night", 5)
  do StopMusic()
  [meanwhile Move DOG014 (-1.3,-0.9) 3]
  But the wind had dropped, for the first time that summer, and the reeds had nothing to say.
  [FlipDog DOG014 Right]
  [Move DOG014 (-0.5,-0.9) 2]
  [FlipDog DOG014 Left]
  I saw her get the ball, and turn, and turn again.
  call Emote("DOG014", "Question")
  Water smells the same in all directions. She swam a careful circle, and then a smaller one.
  if GetVariable("PepperChair") == 1
    Nobody can chalk round a shore.
  else
    I have never so wanted a bottle of lavender.
  choose
    Wade in.
      do PlayOneShotSound("event:/Story/Splash")
      [meanwhile Zoom 3.6 (-0.4,-0.4) 3]
      It came over my boots, and my knees, and then a place where I stopped keeping track.
      do PlayOneShotSound("event:/Story/Splash")
      I made all the noise that I could. She heard somebody in difficulties, and came about at once.
      [FlipDog DOG014 Right]
      But she was very low in the water, and when she got to me she did not take my sleeve.
    Take the boathouse punt.
      do PlayOneShotSound("event:/Story/Knock")
      [meanwhile Zoom 3.6 (-0.4,-0.4) 3]
      There was no pole, so I used the notice that says not to.
      do PlayOneShotSound("event:/Story/Splash")
      I went out in a series of curves, and got off, not altogether on purpose, about a yard from her.
      [FlipDog DOG014 Right]
      It was only up to my chest. She was very low in the water, and she did not take my sleeve.
  call Emote("DOG014", "Dots")
  if GetVariable("PepperWord") == 1
    “Me,” I said. “Then nine yards of water, some mud, and rather a nice fern.”
  else
    I hummed the one about those in peril. It had never had so much point.
  [SetAnimation DOG014 LieSideHappy]
  do PlayMusic("event:/Music/DogStory")
  I took her collar. She has brought in three people, a swimmer, a van driver and a sponge, and had to think how it went from this end.
  call Wide(3)
  [meanwhile SetDogScale DOG014 (1,1) 3]
  [Move DOG014 (0.4,-2) 3]
  [SetAnimation DOG014 LieSideIdle]
  Then she put her chin on my arm, and let her legs hang, and was fetched.
  [SetAnimation DOG014 Custom_3]
  do PlayOneShotSound("event:/Story/Splash")
  [SetPosition DOG014 (0.6,-2)]
  We did not refer to it. She shook, and I stood where I could be of most use to the spray.
  [SetAnimation DOG014 SitFrontIdle]
  call Weather("Stars")
  [SetSpriteMaterial weather yarnsprites Unlit]
  [OrderSprite weather -3]
  [MoveSprite weather (0,1.2) 0]
  [FadeSprite weather 0 0]
  [meanwhile FadeSprite weather 1 5]
  Neither of us felt like the walk just yet. We sat on the boards, in one coat, and the stars began to come out.
  [SetAnimation DOG014 SitFrontCurious]
  She nudged me. I had stopped in the middle of the description.
  choose
    Tell her their names.
      call Emote("(-1.6,3.4)", "Sparkle")
      I gave her the Plough, and the North Star, which stays where it is put. She thought well of that one.
      call Emote("(1.6,2.6)", "Sparkle")
      I said that there was a Great Dog, too, who would be up later, and has the brightest of the lot for a nose.
      [SetAnimation DOG014 SitFrontHappy]
      She supposed that somebody had to keep an eye on all that water.
    Tell her what they’re like.
      call Emote("(-1.6,3.4)", "Sparkle")
      I said that they were like the first drops of rain on a dry path, before they join up.
      call Emote("(1.6,2.6)", "Sparkle")
      Or like crumbs, a very long way under a very large table.
      [SetAnimation DOG014 SitFrontHappy]
      She checked that, and passed it.
  [FlipDog DOG014 Right]
  [SetAnimation DOG014 StandSideIdle]
  [SetPosition DOG014 (-0.2,-2)]
  “The best ones are over the boathouse,” I said, “a bit to your right, and up.”
  [SetAnimation DOG014 StandSideHappy]
  call Emote("DOG014", "Heart")
  She lifted her white face, and got it exactly. We looked for a good while.
  [SetPosition DOG014 (0.8,-2)]
  [SetAnimation DOG014 SitFrontIdle]
  call Show("ballOld", "BallOld", "(-0.8,-2.05)", 1)
  call CloseOn(0.2, 3)
  When we got up to go she put the ball in my hand. She had had it the whole time.
  [SetAnimation DOG014 SitFrontCurious]
  It was bald and grey. It was our own, the one from the first day, and I have no idea where she has been keeping it.
  [SetAnimation DOG014 SitFrontHappy]
  I said that it was the best yet.
  call End("DOG014", "SC01_SCS05")
