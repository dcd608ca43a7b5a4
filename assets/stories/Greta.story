# Greta. Kept: GretaBell (1 company at the hedge, 2 the crate's door off), GretaPrize (1 the trophy, 2 the stopwatch buried).

scene GretaC0P0
  call Open("Story_Gate", "Day")
  call Dog("DOG011", "OffScreenRight", "StandSideIdle")
  call Person("CARPENTER", "calm", "Left")
  [ShowTitleScreen Greta Arrival "Precautions" Greta_Snapshot]
  CARPENTER: Fence is six foot now. Wall’s padded.
  We had read that a greyhound can be doing forty miles an hour in six strides, and the garden is five.
  call Exit("CARPENTER", "Left")
  call Enter("WALKER", "worried", "Left")
  WALKER: Nineteen wins, she’ll come out like a cork! I’ve got Tobin at the back door with a duvet, and the vicar at long stop.
  call Prop("van", "Van", "(8,-1.9)", 0.9)
  [OrderSprite van -3]
  [MoveSprite van (3,-1.9) 1.5]
  do StopMusic()
  The van drew up. We all bent our knees.
  [meanwhile MoveNPC WALKER (-1.8,-0.1) 1]
  [SetPosition DOG011 (3.5,-2)]
  call Walk("DOG011", "Left", "(1,-2)", 2.5, "StandSideIdle")
  [meanwhile MoveSprite van (9,-1.9) 2]
  Greta got down like somebody unfolding a deckchair.
  [SetAnimation DOG011 Custom_Sniff]
  [SetNPCPose WALKER WALKER_surprised]
  WALKER: She’s seen the lawn! She’s lining up, here it comes, nobody blink!
  call Emote("DOG011", "Question")
  She had seen grass before, in the middle of the track, but it had always been going past.
  [RemoveSprite van]
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG011 LieSideIdle]
  [SetPosition DOG011 (0.9,-2)]
  She tried it with one elbow. Then she let down the rest.
  [SetNPCPose WALKER WALKER_worried]
  WALKER: It’s a crouch, they do that. Is it a crouch?
  choose
    Tell everybody to hold their places.
      call Exit("WALKER", "Left")
      call Light("Dusk", 3)
      [SetAnimation DOG011 LieSideSleep]
      We held them for fifty minutes. A ladybird went up one side of her and down the other.
      call Emote("DOG011", "Sleep")
      The vicar’s knees were the first to go.
      [SetAnimation DOG011 LieSideIdle]
      Tobin, having the duvet, was not found until teatime.
    Go and lie down next to her.
      call Exit("WALKER", "Left")
      call CloseOn(0.6, 2)
      I went on all fours, so as not to set her off, and put my cheek where hers was.
      [SetAnimation DOG011 LieSideHappy]
      It was just ordinary grass. It stayed exactly where it was, every blade, and she could not get over it.
      call Light("Dusk", 3)
      call Wide(2)
      After a bit I couldn’t either.
  [SetAnimation DOG011 LieSideIdle]
  It seemed a pity about the fence, so I asked her whether she would like to run at all.
  [SetAnimation DOG011 SitFrontSurprised]
  [SetPosition DOG011 (1.2,-2)]
  She had been loaded, weighed and let go, but this was something new. It had a gap at the end, for her to put something in.
  [SetAnimation DOG011 ItemDecline]
  [Wait 1]
  She thought that, on the whole, no. Then she waited to be made to, and nothing went on happening.
  call Cut("Story_Parlour", "Lamp")
  [SetPosition DOG011 OffScreenRight]
  call Prop("crate", "Crate", "(1.2,-2)", 0.9)
  call Person("CARPENTER", "calm", "Left")
  We carried her indoors in her crate, fast asleep, with a piece of the lawn still in her mouth.
  [SetNPCPose CARPENTER CARPENTER_happy]
  CARPENTER: Good fence, that. Never got near it.
  call FactsAtSight("DOG011")
  call End("DOG011", "SC01_SCS01")

scene GretaC1P1
  call Open("Story_Garden", "Dawn")
  call Prop("crateOpen", "CrateOpen", "(-1.1,-1.95)", 1)
  call Dog("DOG011", "(-1.1,-2)", "SitFrontIdle")
  [ShowTitleScreen Greta "Chapter 1" "Four Seconds" Greta_Snapshot]
  I had put her crate out in the sun, and had just lifted the door. It slides upwards; I had thought nothing of that.
  do PlayOneShotSound("event:/Story/VillageBell")
  do StopMusic()
  [SetAnimation DOG011 StandFrontSurprised]
  call CloseOn(-0.9, 0.4)
  Then the church struck the half hour. What follows took four seconds.
  call Light("Grey", 1)
  [FlipDog DOG011 Right]
  [SetAnimation DOG011 StandSideIdle]
  [SetPosition DOG011 (-0.6,-2)]
  <b>Nought.</b> Her face is still asleep, but her legs have heard, and they have not been told that she has retired.
  call Wide(3)
  [SetAnimation DOG011 StandSideWalk]
  [meanwhile Move DOG011 (0.6,-1.8) 2.5]
  <b>One.</b> My cup of tea has left my hand, and is standing in the air beside me.
  call Show("cup", "Cup", "(-2,0.6)", 0.6)
  She is nine years old and is doing thirty miles an hour. It is the most beautiful thing that I have ever seen, and she is not in it.
  call Cut("Story_Meadow", "Grey")
  [RemoveSprite crateOpen]
  [RemoveSprite cup]
  [SetPosition DOG011 (-1,-1.6)]
  [SetDogScale DOG011 (0.7,0.7) 0.01]
  [meanwhile Move DOG011 (0.2,-1.3) 3]
  <b>Two.</b> She leans into a bend that is not there, to keep off a rail that was sold for scrap last month.
  [meanwhile SetDogScale DOG011 (0.45,0.45) 3]
  <b>Three.</b> She looks for the hare, and for the five others, and the man with the towel.
  [SetPosition DOG011 (1.2,-1.3)]
  [SetAnimation DOG011 StandFrontSurprised]
  [SetDogScale DOG011 (0.45,0.45) 0.01]
  call Light("Day", 0.5)
  do PlayOneShotSound("event:/Story/Crash")
  <b>Four.</b> The far hedge, and behind me the tea arrives on the path.
  [SetAnimation DOG011 ItemDecline]
  call Emote("DOG011", "Sweat")
  The bell was still humming. She looked round, and saw some sheep looking at her, and pretended that she had come about a dandelion.
  choose
    Walk over and admire the dandelion.
      do SetVariable("GretaBell", 1)
      [meanwhile Move DOG011 (0.6,-2) 2.5]
      [SetDogScale DOG011 (1,1) 2.5]
      [SetAnimation DOG011 SitFrontUnhappy]
      It took me six minutes. She was trembling all over, and waiting to be put back in the van.
      [SetAnimation DOG011 Custom_Sniff]
      [FlipDog DOG011 Left]
      [SetPosition DOG011 (0.3,-2)]
      I said that it was a very fine one, and that I quite saw why she had wanted to get there before the rush.
      [SetAnimation DOG011 SitFrontHappy]
      do PlayMusic("event:/Music/DogStory")
      We stayed for the next bell, with my arm over her. Her legs went, a bit, but she stopped behind.
    Take the door off the crate for good.
      do SetVariable("GretaBell", 2)
      call Cut("Story_Garden", "Day")
      call Prop("crateOpen", "CrateOpen", "(-1.1,-1.95)", 1)
      [SetDogScale DOG011 (1,1) 0.01]
      [SetPosition DOG011 OffScreenRight]
      It was four screws. I laid the door on two bricks, where she could see it, and stood a geranium on it.
      do PlayMusic("event:/Music/DogStory")
      call Walk("DOG011", "Left", "(1,-2)", 3, "Custom_Sniff")
      She came back at a walk, by way of every bush, and smelt the geranium for some time.
      [SetPosition DOG011 (1.4,-2)]
      [SetAnimation DOG011 SitFrontHappy]
      When the next bell rang her legs got ready. But nothing went up, and they did not like to go without it.
      call Hide("crateOpen")
  call Cut("Story_Parlour", "Dawn")
  [FlipDog DOG011 Left]
  [SetPosition DOG011 (0,-2)]
  [SetAnimation DOG011 LieSideIdle]
  Next morning I thought that I had better ask, in case she had enjoyed it. “Would you like to run today, Greta?”
  [SetAnimation DOG011 Custom_1]
  She gave it her full consideration.
  [SetAnimation DOG011 LieSideSleep]
  So that is now how we begin the day, and afterwards we all go back to bed.
  call End("DOG011", "SC01_SCS02")

scene GretaC1P2
  call Open("Story_Gate", "Day")
  call Dog("DOG011", "(1.3,-2)", "SitFrontIdle")
  call Person("TOBIN", "happy", "Left")
  [ShowTitleScreen Greta "Chapter 2" "The Gate Stakes" Greta_Snapshot]
  TOBIN: The three-fifteen, the Gate Stakes! Twenty yards, doorstep to gate, going good to mossy!
  I had only said that the post had come. But Greta had stood up, and looked at the gate, and then, thoughtfully, at the competition.
  [SetAnimation DOG011 SitFrontCurious]
  <b>No. 1, Greta.</b> Form 1-1-1-1-1, has never seen another runner from behind, and has often wondered.
  if GetLoyalty("DOG004") > 0
    call Exit("TOBIN", "Left")
    call Dog("DOG004", "OffScreenLeft", "StandSideIdle")
    call Walk("DOG004", "Right", "(-1.3,-2)", 3, "SitFrontIdle")
    <b>No. 2, Alma.</b> Has been on her way to the gate since Tuesday, and is unaware of having been entered.
    call Walk("DOG004", "Left", "OffScreenLeft", 2, "StandSideIdle")
    call Enter("TOBIN", "happy", "Left")
  else
    call Exit("TOBIN", "Left")
    call Enter("MAYOR", "happy", "Left")
    <b>No. 2, Mayor Lin.</b> Was leaving anyway, carries four pounds of chain, and stops if looked at.
    call Exit("MAYOR", "Left")
    call Enter("TOBIN", "happy", "Left")
  TOBIN: I have a whole Dundee cake on the greyhound. It’s like taking sweets from a baby, which I have also won at!
  [SetAnimation DOG011 SitFrontUnhappy]
  There was the question of how to start them, since we do not use a bell.
  choose
    Drop the gas bill.
      call Show("letter", "Letter", "(0,1.5)", 0.5)
      [MoveSprite letter (0,-2.05) 2]
      [SetAnimation DOG011 SitFrontCurious]
      It came down slowly, from side to side.
      [SetAnimation DOG011 Custom_Sniff]
      [FlipDog DOG011 Left]
      [SetPosition DOG011 (1,-2)]
      Greta went over to see whether it was all right.
      call Hide("letter")
      [SetNPCPose TOBIN TOBIN_surprised]
      TOBIN: They’re off! One of them is off!
    Say, “In your own time.”
      [SetAnimation DOG011 SitFrontSurprised]
      She had never been given any before.
      [SetAnimation DOG011 Custom_1]
      She used the first of it for a yawn, and put the rest by.
      [SetNPCPose TOBIN TOBIN_surprised]
      TOBIN: They’re off! At least, I think that’s what that is!
  call Exit("TOBIN", "Left")
  [FlipDog DOG011 Right]
  [SetPosition DOG011 (-0.4,-2)]
  [SetAnimation DOG011 StandSideWalk]
  [meanwhile Move DOG011 (0.2,-2) 2]
  It is not easy to lose when your stride is a quarter of the course. She took one as slowly as she could, and led by five yards.
  [SetAnimation DOG011 StandSideIdle]
  call Emote("DOG011", "Sweat")
  She saw the danger at once.
  [SetAnimation DOG011 StandSideWalk]
  [Move DOG011 (-0.6,-2) 1.5]
  [SetAnimation DOG011 StandSideIdle]
  TOBIN: She’s going backwards! She’s facing the right way and going backwards, I didn’t know they had the gear!
  [SetAnimation DOG011 Custom_Sniff]
  At halfway she threw in a smell, a long one, with a second reading.
  if GetLoyalty("DOG004") > 0
    [OrderDog DOG004 0]
    [SetDogScale DOG004 (0.8,0.8) 0.01]
    [SetPosition DOG004 (-5,-1.5)]
    call Walk("DOG004", "Right", "(0.9,-1.5)", 4, "LieSideIdle")
    Alma drew level, and passed her, and then, with the race at her mercy, lay down.
  else
    [AddNPC MAYOR MAYOR_happy (-5.5,-0.1) 0.85]
    [MoveNPC MAYOR (1.5,-0.1) 3]
    The Mayor drew level, and passed her, and then, with the race as good as won, noticed a crowd and turned to address it.
  [SetAnimation DOG011 StandFrontSurprised]
  [SetPosition DOG011 (-1.2,-2)]
  This is where class tells. A lesser dog would have been carried over the line by sheer length of nose.
  [SetAnimation DOG011 SitFrontUnhappy]
  call Emote("DOG011", "Sweat")
  Greta developed a limp. When that was not enough she developed another, on the same side.
  [FlipDog DOG011 Right]
  [SetPosition DOG011 (-0.8,-2)]
  [SetAnimation DOG011 LieSideIdle]
  call Light("Dusk", 4)
  For the last two feet she lay flat and advanced only by growing.
  if GetLoyalty("DOG004") > 0
    call Walk("DOG004", "Right", "(6,-1.5)", 3, "StandSideIdle")
    At ten past five Alma went to see what the gate was for.
  else
    call Exit("MAYOR", "Right")
    At ten past five the Mayor stepped back to make a gesture, and was through the gate.
  call Enter("TOBIN", "cross", "Right")
  [SetPosition DOG011 (-1.3,-2)]
  [SetAnimation DOG011 SitFrontCurious]
  TOBIN: Last! Beaten by a length, in one hour fifty-five!
  [SetAnimation DOG011 SitFrontUnhappy]
  do StopMusic()
  She put her head down and waited. She knew what came after losing, she had seen it happen to others: a different van.
  [SetAnimation DOG011 SitFrontSurprised]
  do PlayMusic("event:/Music/DogStory")
  call Show("bowlFull", "BowlFull", "(0,-2.05)", 0.7)
  What came was tea, at the usual time, in the usual bowl.
  call Hide("bowlFull")
  [SetAnimation DOG011 StandFrontExcited]
  call Emote("DOG011", "Hearts")
  She looked at it, and at me. Then she went round in a circle on the spot, with her ears inside out.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: I’ve never seen anybody throw a race like it. There ought to be something for that.
  choose
    Award her a cup for coming last.
      do SetVariable("GretaPrize", 1)
      call Show("trophy", "Trophy", "(0,-2.05)", 0.7)
      [SetAnimation DOG011 SitFrontCurious]
      We scratched out “Best Marrow”, and put “Last”.
      [SetAnimation DOG011 SitFrontHappy]
      [SetNPCPose TOBIN TOBIN_happy]
      TOBIN: I could have come last, you know, if I’d trained! I could have been hours behind!
      [SetAnimation DOG011 LieFrontHappy]
      She has taken it to bed, and sleeps with her nose in it.
    Award her the stopwatch.
      do SetVariable("GretaPrize", 2)
      call Show("stopwatch", "Stopwatch", "(0,-2.05)", 0.7)
      [SetAnimation DOG011 SitFrontCurious]
      She listened to it for a moment. She knew the voice.
      [FlipDog DOG011 Right]
      [SetPosition DOG011 (-0.9,-2)]
      [SetAnimation DOG011 Custom_Dig]
      [MoveSprite stopwatch (0.3,-3.2) 1.5]
      [RemoveSprite stopwatch]
      [SetNPCPose TOBIN TOBIN_surprised]
      TOBIN: That’s my egg timer! That’s Swiss!
      [SetPosition DOG011 (-1.3,-2)]
      [SetAnimation DOG011 SitFrontHappy]
      It is under the hydrangea, and she has patted the earth down.
  [SetNPCPose TOBIN TOBIN_happy]
  The Dundee cake was forfeit. There being some doubt as to whom, it was divided among the stewards.
  call FactsOfCharacter("DOG011")
  call End("DOG011", "SC01_SCS03")

scene GretaC1P3
  call Open("Story_Parlour", "Grey")
  call Dog("DOG011", "(1.3,-2)", "SitFrontUnhappy")
  call NoteClothes("DOG011", "Body01")
  call Person("KNITTER", "worried", "Left")
  [ShowTitleScreen Greta "Chapter 3" "To Fit" Greta_Snapshot]
  if GetVariable("GretaBell") == 1
    It turned cold. We still go and look at the dandelion when the bell rings, and on Monday I could hear her teeth from the gate.
  else
    It turned cold. A crate with no door is a draughty thing, and on Monday I could hear her teeth from the kitchen.
  KNITTER: I’m so sorry, I only came about your sock. But she hasn’t got anything <i>on</i>, has she, even for a dog?
  call Show("knitting", "Knitting", "(0,-2.05)", 0.6)
  [SetAnimation DOG011 SitFrontCurious]
  <b>Materials.</b> Two balls of double knitting, says the pattern, for a medium dog.
  [SetNPCPose KNITTER KNITTER_calm]
  KNITTER: Might I just run the tape over you? Do say if not.
  [SetAnimation DOG011 StandFrontUnhappy]
  do StopMusic()
  She stood at once, square, with her head out and her eyes on nothing. She has been measured before every race of her life.
  [SetNPCPose KNITTER KNITTER_worried]
  <b>Tension.</b> Check this before going any further.
  KNITTER: Oh, no, it isn’t that sort. You can’t be wrong, you see; if it doesn’t fit, it’s the jumper that’s wrong.
  [SetAnimation DOG011 StandFrontCurious]
  do PlayMusic("event:/Music/DogStory")
  call Emote("DOG011", "Question")
  She had not heard of that system.
  [SetAnimation DOG011 SitFrontIdle]
  [SetNPCPose KNITTER KNITTER_calm]
  <b>Neck.</b> Cast on forty, and work in rib until the neck is finished.
  [SetNPCPose KNITTER KNITTER_surprised]
  KNITTER: Is this still neck? Sorry, I thought that I’d come to something, but it was more neck.
  [ScaleSprite knitting 0.75 1]
  <b>Chest.</b> Increase at both ends of every row, and send out for wool.
  [SetAnimation DOG011 SitFrontHappy]
  <b>Waist.</b> Decrease until you think there has been a mistake, then decrease again.
  [SetNPCPose KNITTER KNITTER_worried]
  KNITTER: I’ve run out of the yellow. I could unpick something, if there’s anything that nobody needs?
  choose
    Offer my own scarf.
      call Show("blankets", "Blankets", "(0,-2.05)", 0.5)
      [SetAnimation DOG011 Custom_Sniff]
      [FlipDog DOG011 Left]
      [SetPosition DOG011 (1.1,-2)]
      It went in at about the shoulders. I watched eight winters go by, backwards, in a crinkly line.
      [SetNPCPose KNITTER KNITTER_calm]
      KNITTER: It’ll smell of you, I’m afraid. I can wash it out.
      call Hide("blankets")
      [SetPosition DOG011 (1.3,-2)]
      [SetAnimation DOG011 GreetPre]
      Greta put her foot on it.
    Fetch her old racing jacket.
      call Show("blankets", "Blankets", "(0,-2.05)", 0.5)
      [SetAnimation DOG011 SitFrontUnhappy]
      It came in the crate with her, red, with a 1 on it. Ezra found the end, and offered it to her.
      call Walk("DOG011", "Right", "(3,-2)", 1.4, "StandSideIdle")
      call Hide("blankets")
      call Walk("DOG011", "Left", "(1.3,-2)", 1, "SitFrontHappy")
      She took it in her front teeth and walked slowly out of the room, and the number went row by row.
      [SetNPCPose KNITTER KNITTER_happy]
      KNITTER: That’ll do nicely for the cuffs. It’s quite soft, once it isn’t anything.
  call Light("Lamp", 3)
  [ScaleSprite knitting 0.9 1]
  [SetAnimation DOG011 LieFrontIdle]
  <b>Sleeves (make four).</b> Continue straight until you reach the floor.
  [SetNPCPose KNITTER KNITTER_worried]
  KNITTER: I’m sorry, is it Wednesday? I did tell them at home that I’d be ten minutes.
  [SetAnimation DOG011 LieFrontSleep]
  <b>Sleeves, continued.</b> Continue.
  [RemoveSprite knitting]
  call Show("jumper", "Jumper", "(-0.2,-2.05)", 0.8)
  [SetNPCPose KNITTER KNITTER_happy]
  [SetPosition DOG011 (1.6,-2)]
  [SetAnimation DOG011 SitFrontCurious]
  <b>Making up.</b> Laid out on the carpet, it looked like something for an octopus who had done well in life.
  [SetNPCPose KNITTER KNITTER_calm]
  KNITTER: It doesn’t have to be worn. Would you like to, Greta?
  [SetAnimation DOG011 ItemDecline]
  She said no, to see if it worked on Ezra.
  [SetNPCPose KNITTER KNITTER_happy]
  KNITTER: Quite right. I’ll just leave it here.
  choose
    Look out of the window for a bit.
      call Exit("KNITTER", "Left")
      [FadeOut]
      [RemoveSprite jumper]
      [SetPosition DOG011 (0.3,-2)]
      [SetAnimation DOG011 SitFrontIdle]
      [SetDogSkin DOG011 Body01]
      Ezra and I discussed the guttering. Behind us there was a long, woolly struggle, and a thud.
      [SetAnimation DOG011 SitFrontHappy]
      When we turned round she was looking the other way, and it had happened to her.
      call Emote("DOG011", "Sparkle")
      She had even got the right legs in three of them.
    Hang it on the fireguard to warm.
      call Exit("KNITTER", "Left")
      [MoveSprite jumper (-1,-1.4) 0.8]
      [SetAnimation DOG011 Custom_Sniff]
      [FlipDog DOG011 Left]
      [SetPosition DOG011 (0.8,-2)]
      After a minute she went to see how it was getting on.
      [RemoveSprite jumper]
      [SetPosition DOG011 (0.3,-2)]
      [SetAnimation DOG011 SitFrontIdle]
      [Transformation DOG011 Body01]
      [SetAnimation DOG011 SitFrontHappy]
      She put her nose in at the bottom, only to look, and it is a long way to the other end with nowhere to turn round.
      call Emote("DOG011", "Sparkle")
      She came out at the top like a train.
  call CloseOn(0.3, 2)
  [SetAnimation DOG011 LieFrontHappy]
  It fitted everywhere. Some time afterwards I noticed a quiet in the room, and it was her teeth.
  [SetAnimation DOG011 LieFrontSleep]
  <b>Aftercare.</b> Dry flat, in a warm place, with the dog still in it.
  [HideDialogue]
  [FadeOut]
  call OwnClothes("DOG011")
  call Wide(0)
  [SetPosition DOG011 OffScreenRight]
  call Person("KNITTER", "worried", "Left")
  [FadeIn]
  KNITTER: I never did your sock. I’m so sorry, I think it may be in her somewhere.
  call End("DOG011", "SC01_SCS04")

scene GretaC1P4
  call Open("Story_Parlour", "Dawn")
  call Dog("DOG011", "(0,-2)", "LieSideSleep")
  [ShowTitleScreen Greta "Chapter 4" "No Reason" Greta_Snapshot]
  “Would you like to run today, Greta?”
  [SetAnimation DOG011 LieSideIdle]
  I have asked it every morning since she came. She has a number of ways of saying no, and I have come to look forward to them.
  [SetAnimation DOG011 Custom_1]
  There is the yawn.
  [SetAnimation DOG011 ItemDecline]
  There is the look at the weather, and the one where she has not heard.
  if GetVariable("GretaPrize") == 1
    call Prop("trophy", "Trophy", "(-1.7,-2)", 0.7)
    [SetAnimation DOG011 LieFrontSleep]
    There is the one that is said into the cup for coming last, and booms.
    call Hide("trophy")
  else
    [SetAnimation DOG011 Custom_7]
    There is the glance towards the hydrangea, where the stopwatch is, as if she would love to but we have no means of recording it.
  [SetAnimation DOG011 SitFrontCurious]
  do StopMusic()
  This morning she did not say anything. She looked as though she would have to get back to me.
  call Cut("Story_Meadow", "Dusk")
  [SetPosition DOG011 (1.3,-2)]
  [SetAnimation DOG011 SitFrontIdle]
  call Person("FILMER", "calm", "Left")
  call Prop("camera", "Camera", "(-0.1,-2)", 0.8)
  [OrderSprite camera -3]
  do PlayMusic("event:/Music/DogStory")
  In the evening we walked up to the meadow. Kit was there, getting some grass for a documentary.
  [SetNPCPose FILMER FILMER_happy]
  FILMER: Meadow, golden hour, take nine. Fresh battery, empty card, for once in my life I’m ready for anything.
  do PlayOneShotSound("event:/Story/VillageBell")
  [SetAnimation DOG011 SitFrontCurious]
  Down in the village the bell began for seven.
  if GetVariable("GretaBell") == 1
    I put out my arm, as usual. She looked at it kindly, and did not need it.
  else
    I looked at her legs, as usual. They were standing in some clover, thinking about nothing.
  [SetAnimation DOG011 SitFrontIdle]
  She let it ring all seven, and she let the hum die out of the air.
  [SetAnimation DOG011 StandFrontIdle]
  do StopMusic()
  She waited a good bit longer, so that there could be no confusion.
  [SetAnimation DOG011 StandFrontCurious]
  call Emote("DOG011", "Idea")
  Then she put her elbows on the ground and her tail in the air, like a puppy, and looked at me.
  choose
    Ask her.
      [SetAnimation DOG011 SitFrontCurious]
      “Would you like to…” I said.
      [SetAnimation DOG011 StandFrontExcited]
      She has always let me finish before.
      [SetAnimation DOG011 StandFrontHappy]
      I stood there with the rest of it in my mouth, and unclipped the lead.
    Say nothing, and unclip the lead.
      [SetAnimation DOG011 StandFrontIdle]
      It is a stiff catch, and my fingers were no good.
      [SetAnimation DOG011 PettingMinigameSuccess]
      She stood quite still until I had done it, and then a moment more, leaning on my leg.
      [SetAnimation DOG011 StandFrontExcited]
      It was so that I should know that it was not away from anything.
  call Walk("DOG011", "Right", "(7,-2)", 0.5, "StandSideIdle")
  [SetNPCPose FILMER FILMER_surprised]
  FILMER: Oh, this is it. This is the one, this is the one I’ve always missed, I’ve only got to take the cap off.
  [HideDialogue]
  [SetDogScale DOG011 (0.5,0.5) 0.01]
  [SetPosition DOG011 (6,-1.3)]
  call Walk("DOG011", "Left", "(-6,-1.3)", 1.3, "StandSideIdle")
  [SetNPCPose FILMER FILMER_worried]
  FILMER: It’d get a million. They’d put a clock in the corner, and work out how fast.
  call Walk("DOG011", "Right", "(6,-1.3)", 1.2, "StandSideIdle")
  choose
    Say, “It’s up to you.”
      [SetNPCPose FILMER FILMER_calm]
      FILMER: I know it is. That’s what’s so annoying.
      [HideDialogue]
      call Walk("DOG011", "Left", "(-6,-1.3)", 1.2, "StandSideIdle")
      Kit’s thumb lay on the edge of the cap for one whole lap.
      call Hide("camera")
      [SetNPCPose FILMER FILMER_happy]
      FILMER: Light’s wrong, anyway.
    Make room on the wall.
      [SetNPCPose FILMER FILMER_calm]
      I moved along, and brushed off a place.
      [HideDialogue]
      call Walk("DOG011", "Left", "(-6,-1.3)", 1.2, "StandSideIdle")
      call Hide("camera")
      Kit looked at the camera, and at the place, and hung a hat on the camera.
      [SetNPCPose FILMER FILMER_surprised]
      FILMER: Is it always this big? Without the edges?
  call Exit("FILMER", "Left")
  do PlayMusic("event:/Music/DogStory")
  [SetDogScale DOG011 (0.75,0.75) 0.01]
  [SetPosition DOG011 (-6,-1.5)]
  call Walk("DOG011", "Right", "(0.8,-1.5)", 0.7, "StandSideHappy")
  She did not keep to the left.
  call Walk("DOG011", "Right", "(7,-1.5)", 0.6, "StandSideIdle")
  [SetDogScale DOG011 (0.4,0.4) 0.01]
  [SetPosition DOG011 (6,-1.25)]
  call Walk("DOG011", "Left", "(0,-1.2)", 0.8, "StandFrontExcited")
  She stopped in the middle, for nothing, and went off another way.
  call Walk("DOG011", "Right", "(6,-1.2)", 0.7, "StandSideIdle")
  [SetDogScale DOG011 (1,1) 0.01]
  [SetPosition DOG011 (7,-2)]
  call Walk("DOG011", "Left", "(0,-2)", 0.6, "StandSideHappy")
  She was a good deal slower than she used to be, and all of her was there.
  call Walk("DOG011", "Left", "(-7,-2)", 0.6, "StandSideIdle")
  [SetDogScale DOG011 (0.6,0.6) 0.01]
  [SetPosition DOG011 (-6,-1.25)]
  call Walk("DOG011", "Right", "(0.5,-1.2)", 0.9, "StandSideHappy")
  And then she just…
  [HideDialogue]
  [meanwhile Zoom 4.2 (-0.6,-0.2) 1]
  call Walk("DOG011", "Left", "(-6,-1.2)", 0.8, "StandSideIdle")
  [SetDogScale DOG011 (0.35,0.35) 0.01]
  [SetPosition DOG011 (-5,-1.15)]
  [meanwhile Swipe 2.2 (0.6,-0.2)]
  call Walk("DOG011", "Right", "(5,-1.15)", 2.2, "StandSideIdle")
  [SetDogScale DOG011 (0.9,0.9) 0.01]
  [SetPosition DOG011 (7,-1.9)]
  [meanwhile Swipe 1 (-0.6,-0.2)]
  call Walk("DOG011", "Left", "(-7,-1.9)", 1, "StandSideIdle")
  [SetDogScale DOG011 (0.6,0.6) 0.01]
  [SetPosition DOG011 (-6,-1.25)]
  call Wide(2)
  call Walk("DOG011", "Right", "(0,-1.2)", 0.9, "StandFrontExcited")
  call Emote("DOG011", "Music")
  [TapToContinue]
  call Light("Night", 8)
  call Walk("DOG011", "Right", "(6,-1.2)", 0.8, "StandSideIdle")
  [SetDogScale DOG011 (0.35,0.35) 0.01]
  [SetPosition DOG011 (5,-1.15)]
  call Walk("DOG011", "Left", "(-5,-1.15)", 2.6, "StandSideIdle")
  [SetDogScale DOG011 (1,1) 0.01]
  [SetPosition DOG011 (-6,-2)]
  call Walk("DOG011", "Right", "(0,-2)", 3, "LieSideHappy")
  call Emote("DOG011", "Hearts")
  [Zoom 3.5 (0,-0.6) 2.5]
  [TapToContinue]
  call Cut("Story_Parlour", "Dawn")
  [FlipDog DOG011 Left]
  [SetPosition DOG011 (0,-2)]
  [SetAnimation DOG011 LieSideSleep]
  “Would you like to run today, Greta?”
  [SetAnimation DOG011 LieSideHappy]
  She had grass seed in both ears, and could hardly lift her head.
  [SetAnimation DOG011 Custom_7]
  Certainly not.
  call End("DOG011", "SC01_SCS05")
