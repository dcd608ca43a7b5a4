# Dumpling. Kept: DumplingRun (1 cheered on, 2 paced), DumplingNote (1 the keeper hummed with him, 2 he was left to sleep).

scene DumplingC0P0
  call Open("Story_Hall", "Day")
  call Person("CARPENTER", "calm", "Left")
  call Prop("crate", "Crate", "(5.5,-1.98)", 0.7)
  [ShowTitleScreen Dumpling Arrival "A Noise in the Pipes" Dumpling_Snapshot]
  <b>Nature of fault:</b> a sort of drone, with a flap at the end. <b>When noticed:</b> the cups have been walking along the shelf.
  do PlayOneShotSound("event:/Story/Snore")
  [Shake]
  [SetNPCPose CARPENTER CARPENTER_worried]
  CARPENTER: Air in the system. Big pipe.
  <b>Work done:</b> bled the radiators. Turned off the water, the gas and the fridge.
  do PlayOneShotSound("event:/Story/Snore")
  call Emote("(1.5,-0.5)", "Music")
  [SetNPCPose CARPENTER CARPENTER_cross]
  CARPENTER: Still running. Shouldn’t be possible.
  She put a screwdriver to the wall and the handle to her ear, and followed it along to the cupboard under the stairs.
  [MoveSprite crate (1.3,-1.98) 1.2]
  In it was a crate. I had signed for it at nine, and put it away, under the impression that it was the dehumidifier.
  [SetNPCPose CARPENTER CARPENTER_calm]
  CARPENTER: There’s your trouble.
  choose
    Have Magda take the front off.
      call DumplingC0P0_Open
      She undid four screws, and stood back, with a bucket ready.
      [SetNPCPose CARPENTER CARPENTER_surprised]
      CARPENTER: That’s not a standard part.
      It was fawn, and about the shape of a loaf, and its tongue had been left out.
    Give it a gentle thump.
      do PlayOneShotSound("event:/Story/Knock")
      [MoveSprite crate (1.3,-1.9) 0.1]
      [MoveSprite crate (1.3,-1.98) 0.1]
      I gave it the tap that works on the television. It missed a beat, smacked its lips, and went on.
      call DumplingC0P0_Open
      [SetNPCPose CARPENTER CARPENTER_surprised]
      CARPENTER: Boilers don’t do that.
      Inside was a sort of fawn loaf. It had slept through two trains, a van and me.
  call Show("cup", "Trophy", "(0,-2.05)", 0.55)
  [PlayEmote snore DOG0010 Sleep true]
  He had a bowl with him, engraved “Dumpling, County Champion, Snoring”. He had been in the car park at the time.
  [meanwhile ScaleEmote snore 1.6 1.5]
  do PlayOneShotSound("event:/Story/Snore")
  I asked if anything could be done.
  [SetNPCPose CARPENTER CARPENTER_happy]
  CARPENTER: No. It’s meant to do that.
  [StopEmote snore]
  [SetAnimation DOG0010 LieFrontHappy]
  [Wait 0.8]
  [SetAnimation DOG0010 LieFrontSleep]
  <b>Customer’s remarks:</b> we switched everything back on, and I have never slept so well.
  call FactsAtSight("DOG0010")
  [HideDialogue]
  [UnlockDogSex DOG0010]
  call End("DOG0010", "SC01_SCS01")

scene DumplingC0P0_Open
  [RemoveSprite crate]
  call Prop("crate", "CrateOpen", "(1.3,-1.98)", 0.7)
  call Dog("DOG0010", "(1.3,-2)", "LieFrontSleep")

scene DumplingC1P1
  call Open("Story_Meadow", "Day")
  call Prop("crate", "CrateOpen", "(1.5,-1.98)", 0.7)
  call Dog("DOG0010", "(1.5,-2)", "LieFrontSleep")
  call Person("CHILD", "calm", "Left")
  [ShowTitleScreen Dumpling "Chapter 1" "The Run" Dumpling_Snapshot]
  Dr Osei had ordered a short run daily. Dumpling had not yet woken up since he came, so we took the crate to the meadow and hoped.
  [SetNPCPose CHILD CHILD_surprised]
  CHILD: Look at his feet. He’s <i>doing</i> it, he’s just not doing it on anything.
  call Emote("DOG0010", "Sleep")
  It was true. Somewhere in there he was a lean, tireless dog, and gaining on a stag.
  [SetNPCPose CHILD CHILD_happy]
  CHILD: It’s the same as a clockwork mouse. You only have to put him on the floor.
  call Exit("CHILD", "Left")
  [SetAnimation DOG0010 StandSideWalk]
  [FlipDog DOG0010 Left]
  [Move DOG0010 (1.1,-1.4) 0.6]
  call Hide("crate")
  I lifted him out, still going, pointed him at a thistle, and lowered him until he caught.
  [Move DOG0010 (1,-2) 0.5]
  [Move DOG0010 (0.5,-2) 1.2]
  [SetAnimation DOG0010 StandFrontSurprised]
  call Emote("DOG0010", "Question")
  He woke at the third yard. There was no stag, it was uphill, and somebody had given him these legs.
  choose
    Cheer him on from the finish.
      do SetVariable("DumplingRun", 1)
      [SetAnimation DOG0010 StandFrontCurious]
      I ran round and knelt by the thistle, with my arms out, and called him a racehorse.
      call Walk("DOG0010", "Left", "(-0.6,-2)", 0.8, "StandFrontExcited")
      So it had not been a dream. All four feet left the ground, not at once, but in the same minute.
      [SetAnimation DOG0010 SitFrontHappy]
      He hit me at about the speed of a drawer closing.
    Run alongside him.
      do SetVariable("DumplingRun", 2)
      [SetAnimation DOG0010 StandSideWalk]
      [Move DOG0010 (0,-2) 1.5]
      I fell in beside him. It is hard to run at that pace without toppling sideways.
      [Move DOG0010 (-0.6,-2) 1.5]
      He looked up, and saw something tall and out of breath, trying to get away. So <i>there</i> was the stag.
      [SetAnimation DOG0010 SitFrontHappy]
      He brought me down at the thistle, by the sock.
  call Walk("DOG0010", "Right", "(0.9,-2)", 1.2, "StandFrontIdle")
  call Enter("CHILD", "calm", "Left")
  CHILD: Seven yards, and he was there for four of them. Does he want to do a warm-down?
  [SetAnimation DOG0010 LieSideSleep]
  do PlayOneShotSound("event:/Story/Snore")
  He turned round once and a half, and went over like a pudding out of a basin. It was lovely to see a thing done properly.
  call Light("Dusk", 4)
  [SetNPCPose CHILD CHILD_worried]
  CHILD: That’s five hours. And his feet have stopped, so he isn’t even doing the other one.
  call Emote("DOG0010", "Sleep")
  I don’t suppose that he needed to. He had caught it.
  call End("DOG0010", "SC01_SCS02")

scene DumplingC1P2
  call Open("Story_Square", "Dusk")
  call Prop("flags", "Bunting", "(0,2.6)", 1)
  call Person("MAYOR", "worried", "Left")
  call Dog("DOG0010", "(1.4,-2)", "LieFrontIdle")
  [ShowTitleScreen Dumpling "Chapter 2" "From the Top" Dumpling_Snapshot]
  MAYOR: Choir, I have grave news. The tuning fork has been used to toast a crumpet, and is now a G.
  It was the last rehearsal before the concert. I stand at the back, and had brought Dumpling because he was on my coat.
  [SetNPCPose MAYOR MAYOR_calm]
  MAYOR: We shall each think of a note, and meet in the middle. From the top!
  call Emote("(-0.2,1.6)", "Grumble")
  [SetAnimation DOG0010 SitFrontUnhappy]
  A man came out of the pub to ask if anybody was trapped.
  choose
    Sing louder.
      call Emote("(0.2,1.6)", "Music")
      I gave a lead. Several people followed it, and we were never seen again.
      [SetAnimation DOG0010 SitFrontSurprised]
      Dumpling looked up to see who had stood on me.
      [SetNPCPose MAYOR MAYOR_worried]
      MAYOR: That was very brave, at the back. Let us not be brave.
    Only move your lips.
      [SetAnimation DOG0010 SitFrontCurious]
      I opened and shut my mouth, with expression.
      [SetNPCPose MAYOR MAYOR_happy]
      MAYOR: Now, <i>that</i> is what I want! Why can’t you all do it like that?
      call Emote("DOG0010", "Dots")
      For two bars they all did, and it was the best that we have ever sounded.
  [SetNPCPose MAYOR MAYOR_cross]
  MAYOR: Somebody is flat, and I believe that it is everybody. Again!
  [SetAnimation DOG0010 Custom_5]
  We went again, and some rooks left.
  do StopMusic()
  [SetAnimation DOG0010 LieFrontSleep]
  call Emote("DOG0010", "Music")
  In the silence afterwards, something went on. It was low and level, and you could feel it in your shins.
  call Exit("MAYOR", "Left")
  call Enter("KNITTER", "surprised", "Left")
  KNITTER: Sorry, but that’s a B flat. That’s the best B flat I’ve ever heard, there isn’t a crumb on it.
  [SetNPCPose KNITTER KNITTER_happy]
  KNITTER: Could we possibly stand round him?
  [meanwhile Zoom 4.6 (0,-0.3) 3]
  call Emote("DOG0010", "Music")
  do PlayMusic("event:/Music/DogStory")
  The basses got on first, and then the rest of us, one at a time, like people boarding a raft.
  It was a chord. Some of us had been coming for twenty years and had not known that they were supposed to fit.
  [SetAnimation DOG0010 SitFrontSurprised]
  call Wide(0.4)
  do StopMusic()
  It was so beautiful that it woke him up, and we all fell off.
  [SetAnimation DOG0010 SitFrontUnhappy]
  Thirty people were looking at him. He has never been asked for anything before, and he tried to think what he had been doing.
  [SetAnimation DOG0010 Custom_4]
  He produced a sort of quack.
  choose
    Hum it with him, quietly.
      do SetVariable("DumplingNote", 1)
      [SetAnimation DOG0010 SitFrontCurious]
      I got down by his ear, and hummed the nearest that I could find.
      [SetAnimation DOG0010 SitFrontHappy]
      It was so wrong that he put me right without thinking.
      [SetAnimation DOG0010 Custom_4]
      call Emote("DOG0010", "Music")
      do PlayMusic("event:/Music/DogStory")
      So he can do it awake, provided that somebody needs the help.
    Ask everybody to look away.
      do SetVariable("DumplingNote", 2)
      [SetAnimation DOG0010 SitFrontCurious]
      I asked the choir to face the chemist’s and talk among themselves. I put my coat back under him.
      [SetAnimation DOG0010 Custom_5]
      Ezra told him, in a low voice, how one turns a heel.
      [SetAnimation DOG0010 LieFrontSleep]
      call Emote("DOG0010", "Music")
      do PlayMusic("event:/Music/DogStory")
      He was back on the note before the instep.
  call Cut("Story_Square", "Night")
  [RemoveNPC KNITTER]
  call Person("MAYOR", "happy", "Left")
  [SetAnimation DOG0010 LieFrontSleep]
  On the night, the Mayor rose to say a few words first. Nobody has ever heard the last of them, as something always happens.
  call Emote("DOG0010", "Music")
  But Dumpling had started early, and the choir came in softly so as not to waste him.
  [SetNPCPose MAYOR MAYOR_calm]
  MAYOR: …and so from drainage to the future, which is, in a sense, a kind of drain.
  call Emote("(0,1.6)", "Music")
  With that underneath, it sounded like the sea. Nobody coughed, and nothing fell down.
  [SetNPCPose MAYOR MAYOR_surprised]
  MAYOR: …and I therefore, oh. This is the last page.
  [SetNPCPose MAYOR MAYOR_worried]
  MAYOR: It only says, “I am so fond of you all.” I had forgotten that that was where it was going.
  [SetAnimation DOG0010 LieFrontHappy]
  There was a long hush, with a flap at the end.
  [SetNPCPose MAYOR MAYOR_happy]
  MAYOR: Is he free on Thursdays?
  call FactsOfCharacter("DOG0010")
  call End("DOG0010", "SC01_SCS03")

scene DumplingC1P3
  call Open("Story_Surgery", "Day")
  call Prop("scales", "Scales", "(1.2,-2.05)", 0.9)
  call Person("FILMER", "happy", "Left")
  [ShowTitleScreen Dumpling "Chapter 3" "The Weigh-in" Dumpling_Snapshot]
  FILMER: Fight of the century, take one! In this corner, unbeaten in nine years, the Scales!
  They are grey, and they talk. Dr Osei got them from a catalogue, and has regretted it daily.
  call Dog("DOG0010", "OffScreenLeft", "StandSideIdle")
  [OrderDog DOG0010 2]
  call Exit("FILMER", "Left")
  call Walk("DOG0010", "Right", "(-1.2,-2)", 2.4, "SitFrontHappy")
  And in that corner, from under the stairs, in a towel, the challenger.
  call Walk("DOG0010", "Right", "(-0.5,-2)", 0.6, "StandFrontIdle")
  call CloseOn(0.2, 1.5)
  They went face to face, so far as either has one.
  call Emote("(1.2,0.2)", "Grumble")
  “Hello,” said the Scales. “Let’s reach your goals!”
  [SetAnimation DOG0010 Custom_2]
  Dumpling sneezed on the display. It was felt that he had won the talking.
  call Wide(0.6)
  call Walk("DOG0010", "Right", "(1.2,-1.7)", 1.2, "SitFrontIdle")
  call Enter("VET", "calm", "Left")
  VET: I want a clean weigh. No leaning on the wall, and nobody is to say “muscle”.
  [MoveSprite scales (1.2,-2.12) 0.15]
  call Emote("(1.2,-1.6)", "Dots")
  <b>Round one.</b> The Scales thought for some time, and said, “One at a time, please.”
  [SetNPCPose VET VET_cross]
  VET: That is a foul. That is one dog, and you know it is.
  [SetAnimation DOG0010 SitFrontUnhappy]
  He had understood the tone. He looked round, to see if he could get off and leave the other one on.
  choose
    Take off his collar.
      [SetAnimation DOG0010 SitFrontCurious]
      I removed his collar, his tag and a crumb.
      [SetAnimation DOG0010 SitFrontIdle]
      <b>Round two.</b> The Scales said that he had put on two hundred grams.
      [SetNPCPose VET VET_surprised]
      VET: It must have been holding something in.
    Get on with him.
      [MoveSprite scales (1.2,-2.18) 0.2]
      [SetAnimation DOG0010 SitFrontHappy]
      I picked him up and got on too, so that we could subtract me afterwards.
      <b>Round two.</b> The Scales said, “That’s better,” and gave the weight of a medium spaniel.
      [MoveSprite scales (1.2,-2.12) 0.2]
      [SetNPCPose VET VET_surprised]
      VET: By that, you are minus four kilos. I should go and have some lunch.
  [SetAnimation DOG0010 Custom_5]
  <b>Round three.</b> The challenger was in trouble, and his eyes were closing.
  [SetAnimation DOG0010 LieFrontSleep]
  do StopMusic()
  He went down. Dr Osei had got as far as six when we realised that it was tactics.
  do PlayOneShotSound("event:/Story/Snore")
  [Shake]
  It came up through the plate, a B flat, and found something in there that had never been properly tightened.
  call Emote("(1.2,-1.6)", "Sweat")
  “Twelve kilos,” said the Scales. “Ninety, two, <i>bonjour</i>.”
  do PlayOneShotSound("event:/Story/Snore")
  [MoveSprite scales (1.3,-2.12) 0.1]
  [MoveSprite scales (1.1,-2.12) 0.1]
  [MoveSprite scales (1.2,-2.12) 0.1]
  “Well done, you have reached your goal, well done, you have reached your goat.”
  do PlayOneShotSound("event:/Story/Crash")
  [meanwhile FadeSprite scales 0.6 1]
  do PlayMusic("event:/Music/DogStory")
  A small spring came out and rolled under the fridge.
  [SetNPCPose VET VET_happy]
  VET: Nine years. Kit, tell me that you got that.
  FILMER: Got what? I was doing the battery.
  [SetAnimation DOG0010 Custom_1]
  [SetNPCPose VET VET_calm]
  VET: Now the hard part. I can tell by picking him up that he is a kilo over, and with that nose he can’t afford it.
  VET: It would get him up a step or two. Is there anywhere that he wants to go?
  [SetAnimation DOG0010 ItemDecline]
  Dumpling maintains that he wants nothing, and has it.
  [SetAnimation DOG0010 SitFrontCurious]
  [meanwhile Zoom 4.6 (0,-0.3) 2]
  But we had come in by the surgery steps, and I had seen him count them.
  choose
    Change his biscuits for carrots.
      call Wide(1)
      call Show("prize", "Carrot", "(0,-2.05)", 0.7)
      [FlipDog DOG0010 Left]
      [SetAnimation DOG0010 Custom_Sniff]
      The champion was presented with a carrot.
      call Hide("prize")
      [SetAnimation DOG0010 ItemEat]
      He took it for the belt, and ate it.
      [SetNPCPose VET VET_happy]
      VET: One of those for every biscuit. He need never be told.
    Keep the biscuits, and break them.
      call Wide(1)
      call Show("prize", "BiscuitHalf", "(0,-2.05)", 0.7)
      [SetAnimation DOG0010 SitFrontHappy]
      I broke the purse in two, and gave him the halves one after the other, some way apart.
      call Hide("prize")
      [SetAnimation DOG0010 ItemEat]
      That is twice as many biscuits, and a walk.
      [SetNPCPose VET VET_happy]
      VET: And tomorrow you lose one of the halves. He can’t count past lunch.
  call End("DOG0010", "SC01_SCS04")

scene DumplingC1P4
  call Open("Story_Hall", "Night")
  do StopMusic()
  call Dog("DOG0010", "(0.6,-2)", "SitFrontIdle")
  [ShowTitleScreen Dumpling "Chapter 4" "The Ascent" Dumpling_Snapshot]
  There are three stairs between the hall and my room. Every night he sees me to the foot of them.
  [SetAnimation DOG0010 SitFrontCurious]
  He has always given out that he prefers the hall. But the carpet there has a worn place, just where you would sit to look up.
  [HideDialogue]
  [Fade 000000 1 0.5]
  [Zoom 2.6 (1.75,-0.4) 0]
  [SetDogScale DOG0010 (0.6,0.6) 0]
  [SetPosition DOG0010 (1,-1.5)]
  [FlipDog DOG0010 Right]
  [SetAnimation DOG0010 StandSideIdle]
  I had been in bed for two days with a cough, and had not been down to say good night. At ten past one I heard him set out.
  <b>Base Camp:</b> the mat. He had no oxygen, but then he never has.
  [SetAnimation DOG0010 Custom_Sniff]
  The first stair is seven inches high, and sheer. He is twelve inches high, and round.
  [SetAnimation DOG0010 Custom_6]
  He got his chin on it, and then, one at a time, the others.
  call Walk("DOG0010", "Right", "(1.8,-1)", 1.2, "LieFrontIdle")
  call Emote("DOG0010", "Sweat")
  <b>Camp One, 1.25:</b> I lay and listened to him breathing. It was like somebody sawing a wet log.
  I had got as far as the landing, in the eiderdown. I could have reached down and had him up in a second.
  [SetAnimation DOG0010 SitFrontCurious]
  He saw me think of it, and he looked at me, and I put my hands back in.
  if GetVariable("DumplingRun") == 1
    I got down on the landing and held out my arms, as I had at the thistle. I whispered that he was a racehorse.
  else
    I came down and got on all fours beside him, so that we could do it together, at our pace.
  [SetAnimation DOG0010 StandSideIdle]
  [Move DOG0010 (2,-0.7) 0.6]
  [Move DOG0010 (1.8,-1) 0.2]
  do PlayOneShotSound("event:/Story/Knock")
  [SetAnimation DOG0010 SitFrontUnhappy]
  The second has a brass rod. He fell from it twice, a distance of three inches.
  [SetAnimation DOG0010 LieFrontIdle]
  call Emote("DOG0010", "Dots")
  After the second time he lay looking back down at the hall, where his bed was, and everything that he had always said he wanted.
  choose
    Tell him that one stair is plenty.
      I said that one was a great deal, and that I could perfectly well sleep here.
      [SetAnimation DOG0010 SitFrontCurious]
      I began arranging myself on the edge, and coughed.
      [SetAnimation DOG0010 StandFrontIdle]
      He listened to that cough to the end. Then he stood up.
    Lower a corner of the eiderdown.
      call Show("rope", "Blankets", "(2.5,-0.35)", 0.35)
      [SetAnimation DOG0010 SitFrontCurious]
      I let a corner of the eiderdown hang over the edge. It was not help, it was just where it happened to fall.
      [SetAnimation DOG0010 Custom_Sniff]
      The best climbers use fixed ropes, and nobody thinks the less of them.
      call Hide("rope")
      [SetAnimation DOG0010 StandFrontIdle]
      He took it in what teeth he has.
  call Walk("DOG0010", "Right", "(2.2,-0.3)", 1.6, "LieFrontIdle")
  <b>Camp Two, 1.50.</b> Nothing grows at this height but fluff.
  [SetAnimation DOG0010 Custom_5]
  The great danger now is sleep. He knows that better than any dog living, and I saw it come for him.
  [SetAnimation DOG0010 SitFrontSurprised]
  [SetAnimation DOG0010 Custom_3]
  And he shook it off. I don’t suppose that he has ever done that before.
  [SetAnimation DOG0010 StandSideIdle]
  [meanwhile Zoom 2.8 (1.75,-0.3) 3]
  [Wait 0.6]
  call Walk("DOG0010", "Right", "(2.4,0.35)", 2.4, "StandFrontIdle")
  Of the last pitch I can only say that there was a time when all of him was on the edge, and it could have gone either way.
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG0010 SitFrontHappy]
  call Emote("DOG0010", "Sparkle")
  <b>The summit, 2.06.</b>
  if GetLoyalty("DOG012") > 0
    set $witness = "DOG012"
    call DumplingC1P4_Witness($witness, "GreetPre")
    Far below, Captain had turned out, and was standing at the salute. I believe that he had been there since the mat.
  else
    set $witness = "DOG001"
    call DumplingC1P4_Witness($witness, "SitFrontHappy")
    Far below, a tail was beating on the floor. Mack had been there since the mat, and had not said a word.
  [SetAnimation DOG0010 SitFrontCurious]
  You can see the whole hall from up there, and the top of the coats. He gave it about a second.
  choose
    Plant a flag.
      call Show("flag", "Ribbon", "(1.9,0.35)", 0.4)
      I tied my handkerchief to the banister, and asked if he had any words for the people at home.
      [SetAnimation DOG0010 Custom_2]
      He had, and I used the other end of the handkerchief.
      call Hide("flag")
      [SetAnimation DOG0010 SitFrontIdle]
      Asked why he had climbed it, he looked at me. I was there.
    Turn down the bed.
      [SetAnimation DOG0010 StandFrontIdle]
      I said nothing about it, as between mountaineers, and went and moved the hot-water bottle over.
      [SetAnimation DOG0010 SitFrontHappy]
      The bed is another two feet, but that is a lift, and has never been counted.
      [SetAnimation DOG0010 Custom_7]
      He accepted it as one accepts the train home.
  [HideDialogue]
  [Fade 000000 1 0.6]
  [Zoom 5 (0,0) 0]
  [SetPosition {$witness} OffScreenLeft]
  call DumplingC1P4_Bed
  He walked up me, and lay down on my chest, exactly on the cough.
  [SetAnimation DOG0010 LieFrontSleep]
  call Emote("DOG0010", "Music")
  call CloseOn(0, 5)
  It started up. It went through my ribs like a warm engine, and I felt things come loose that Dr Osei had not been able to reach.
  if GetVariable("DumplingNote") == 1
    I hummed along, a little under the note. He put me right without waking.
  else
    I looked the other way, so as not to put him off.
  call Light("Dawn", 5)
  [SetAnimation DOG0010 LieSideSleep]
  In the morning I was nearly well, and we both lay there and thought about it.
  [SetAnimation DOG0010 SitFrontSurprised]
  Neither of us had given any thought to how he is to get down.
  call End("DOG0010", "SC01_SCS05")

scene DumplingC1P4_Witness($dog, $animation)
  call Dog($dog, "(-1,-1.5)", "StandSideIdle")
  [SetDogScale {$dog} (0.6,0.6) 0]
  call Walk($dog, "Right", "(0.95,-1.5)", 1.2, $animation)

scene DumplingC1P4_Bed
  [SetBackground zones Story_Attic]
  call Prop("bed", "Cushion", "(0,-2.15)", 1.6)
  [SetDogScale DOG0010 (1,1) 0]
  [SetPosition DOG0010 (0,-1.5)]
  [SetAnimation DOG0010 LieFrontIdle]
