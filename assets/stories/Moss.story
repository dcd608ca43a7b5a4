# Moss. Kept: MossRow (1 the keeper lay in the row, 2 a bucket was left out), MossCount (1 the window, 2 the keeper counted).

scene MossC0P0
  call Open("Story_Hall", "Dawn")
  call Prop("boots", "Boots", "(-1.2,-2)", 0.8)
  call Prop("boots2", "Boots", "(0.2,-2)", 0.65)
  call Prop("slipper", "Slipper", "(1.5,-2)", 0.6)
  [ShowTitleScreen Moss Arrival "Traces" Moss_Snapshot]
  When I came down at six, the boots were in order of size.
  I have never had boots in order of size. I stood and looked at them, with the back of my neck prickling.
  call Cut("Story_Garden", "Dawn")
  [RemoveSprite boots]
  [RemoveSprite boots2]
  [RemoveSprite slipper]
  call Prop("a", "Ball", "(1.2,-2)", 0.7)
  call Prop("b", "Ball", "(1.7,-2)", 0.7)
  call Prop("c", "Ball", "(1.45,-1.75)", 0.7)
  call Dog("DOG001", "(-1.2,-2)", "SitFrontSurprised")
  Every ball that we have ever lost had been brought in off the hill, and was standing in a corner of the lawn, facing the same way.
  [SetAnimation DOG001 SitFrontCurious]
  call Emote("DOG001", "Question")
  Mack had been moved about a yard to the left. He said that he had not felt a thing, and that it was better here.
  [SetPosition DOG001 OffScreenLeft]
  call Cut("Story_Gate", "Dawn")
  [RemoveSprite a]
  [RemoveSprite b]
  [RemoveSprite c]
  call Prop("bucket", "Bucket", "(-1.2,-2)", 0.9)
  A line of prints went once round the house in the dew, close to the wall. At the front there was a bucket that was not ours.
  Under it was a note from the farm sale. “Lot 60, one bucket; the dog goes with it, we could not get them apart.”
  call Dog("DOG007", "OffScreenRight", "LieFrontIdle")
  [Move DOG007 (2.9,-2) 1]
  I could not see any dog. Then a piece of the hedge, with one torn ear, lowered itself slightly.
  choose
    Thank the hedge for the boots.
      I said, not to anybody, that whoever had done the boots had made a very nice job of them.
      [Move DOG007 (2.3,-2) 1]
      About four more inches of speckled dog came into view.
      [SetAnimation DOG007 LieFrontHappy]
      I added that I had been meaning to get round to the balls all week. The hedge knew that.
    Go in, and leave the gate open.
      call Wide(0)
      call Light("Day", 3)
      I remembered something on the stove, and went in, leaving the gate wide open behind me.
      [SetAnimation DOG007 StandFrontCurious]
      [Move DOG007 (2.3,-2) 0.6]
      From the window I could see him looking at it. An <i>open gate</i>.
      call Emote("DOG007", "Sweat")
      He stood it for nearly a minute.
  call Walk("DOG007", "Left", "(0.6,-2)", 1.4, "StandSideIdle")
  He came in low and sideways, taking up as little of the path as he could.
  [FlipDog DOG007 Right]
  [SetAnimation DOG007 Custom_Sniff]
  do PlayOneShotSound("event:/Story/Knock")
  Then he put his nose to the gate, and walked it shut, and leaned until it clicked.
  [SetAnimation DOG007 SitFrontIdle]
  call CloseOn(0.2, 2)
  call Emote("DOG007", "Dots")
  His collar says Moss, and I had a crate ready, with room for the bucket. But I let him take his time.
  [SetAnimation DOG007 SitFrontSurprised]
  He had only just noticed which side of the gate he was on.
  call FactsAtSight("DOG007")
  call End("DOG007", "SC01_SCS01")

scene MossC1P1
  call Open("Story_Parlour", "Lamp")
  call Prop("crate", "CrateOpen", "(1.4,-1.95)", 0.8)
  call Dog("DOG007", "(1.4,-2)", "LieFrontIdle")
  call Person("VET", "calm", "Left")
  [ShowTitleScreen Moss "Chapter 1" "Night Shift" Moss_Snapshot]
  Moss had lain at the back of his crate since Monday, like a folded coat. In the end I got Dr Osei out, after evening surgery.
  [SetNPCPose VET VET_surprised]
  VET: Not moved at all, you say. Then why has he got the feet of a postman?
  [SetAnimation DOG007 ItemDecline]
  [SetNPCPose VET VET_calm]
  VET: There’s nothing wrong with this dog except that he works nights. Has anything been odd in the mornings?
  Only that we had all been waking up in a row, a foot apart. I had put it down to the floor.
  [SetNPCPose VET VET_cross]
  VET: Nonsense, nobody can be herded in their sleep. I shall sit here for five minutes and tell you why.
  call Cut("Story_Parlour", "Night")
  [RemoveNPC VET]
  do StopMusic()
  call Dog("DOG001", "(-1.2,-1.6)", "LieFrontSleep")
  When I opened one eye it was past midnight, and she was on the hearthrug, on the far side of Mack, with her bag.
  call Walk("DOG007", "Left", "(0.7,-2)", 1.6, "LieFrontIdle")
  He doesn’t touch anybody. He lies down a little way off, and looks at the place where they ought to be.
  [Move DOG001 (-1.5,-2) 2.5]
  call Emote("DOG001", "Sleep")
  After a while they sigh, and turn over, and are there.
  [SetAnimation DOG007 SitFrontCurious]
  That left one, a big awkward one in an armchair. He looked at the end of the row, and then at me.
  choose
    Roll over, and lie in the row.
      do SetVariable("MossRow", 1)
      [SetAnimation DOG007 LieFrontIdle]
      I held out for a minute or so. It is like being leaned on by a draught.
      [SetAnimation DOG007 SitFrontHappy]
      Then I was on the rug, with the stiff hip towards the fire. I had not told anybody about that hip.
      [SetAnimation DOG007 SitFrontIdle]
      I have slept there ever since, on and off, and the bed is very nice for coats.
    Whisper that he has missed a bucket.
      do SetVariable("MossRow", 2)
      [SetAnimation DOG007 SitFrontSurprised]
      call Show("bucket", "Bucket", "(1.9,-2.1)", 0.7)
      I whispered that I was not stock, but that his bucket was out by the door, and had a wild look.
      call Walk("DOG007", "Right", "(0.9,-2)", 0.4, "Custom_Sniff")
      [MoveSprite bucket (-0.2,-2.1) 1.5]
      [FlipDog DOG007 Left]
      He went round it in a wide curve, and it came quietly.
      call Hide("bucket")
      [SetAnimation DOG007 SitFrontHappy]
      I leave it somewhere different every night now, so that he keeps his hand in.
  do PlayMusic("event:/Music/DogStory")
  call Light("Dawn", 3)
  call Hide("crate")
  call Walk("DOG007", "Right", "(1.4,-2)", 0.8, "LieFrontIdle")
  At five he shut the crate, from the outside, there being no more point in it. He lay down by the wall, four yards from anybody.
  call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
  call Enter("VET", "happy", "Left")
  [SetAnimation DOG007 LieFrontSleep]
  VET: As I was saying, it can’t be done. What does he charge?
  call End("DOG007", "SC01_SCS02")

scene MossC1P2
  call Open("Story_Hall", "Night")
  call Weather("Rain")
  [FadeSprite weather 0 0]
  call Dog("DOG007", "(1.2,-2)", "SitFrontIdle")
  [ShowTitleScreen Moss "Chapter 2" "One Over" Moss_Snapshot]
  Here is a sum. A house contains some dogs, and the keeper puts down one bowl for each.
  call Prop("bowl", "BowlFull", "(-1.2,-2)", 0.7)
  call Prop("bowl2", "Bowl", "(-2.2,-1.7)", 0.55)
  [SetAnimation DOG007 SitFrontCurious]
  Moss stands at the door and checks the dogs against the bowls. Until Thursday he had always eaten later, behind the mangle.
  On Thursday, meaning well, I put his bowl down with the rest.
  call Walk("DOG007", "Left", "(0.2,-2)", 0.8, "Custom_Sniff")
  [SetAnimation DOG007 StandFrontSurprised]
  call Emote("DOG007", "Exclamation")
  There was a bowl over.
  call Walk("DOG007", "Right", "(1.2,-2)", 0.5, "StandFrontCurious")
  [Wait 0.4]
  call Walk("DOG007", "Left", "(0.2,-2)", 0.5, "StandFrontUnhappy")
  He is never wrong. He once noticed from a mile off that a heifer had been replaced with her sister.
  One bowl, no dog. Somebody had not come in.
  do PlayOneShotSound("event:/Story/Thunder")
  call Walk("DOG007", "Right", "OffScreenRight", 1.2, "StandSideIdle")
  I said, “Moss, wait,” but I was talking to the flap.
  call Cut("Story_Meadow", "Night")
  [RemoveSprite bowl]
  [RemoveSprite bowl2]
  [FadeSprite weather 1 0]
  set $rain = PlaySound("event:/Story/Rain")
  [SetPosition DOG007 OffScreenLeft]
  [FadeIn]
  call Walk("DOG007", "Right", "(0.6,-2)", 2, "Custom_Sniff")
  If a dog of eleven leaves at six miles an hour, and a keeper follows at three, in slippers, where do they meet?
  call Walk("DOG007", "Right", "OffScreenRight", 1.4, "StandSideIdle")
  call Walk("DOG007", "Left", "(0.2,-2)", 1.6, "StandFrontCurious")
  If it is raining at an inch an hour, how much of this goes down the keeper’s neck?
  choose
    Shout that nobody is missing.
      [SetAnimation DOG007 StandFrontSurprised]
      I shouted it twice, with the wind against me.
      [SetAnimation DOG007 StandFrontUnhappy]
      He looked back. That is what they said about the heifer.
      call Emote("DOG007", "Sweat")
      Subtract one slipper, which is still there.
    Help him look.
      [SetAnimation DOG007 StandFrontHappy]
      I took the left side of the field, and called, “Here, boy!”
      call Emote("DOG007", "Question")
      He came at once, was sorry to find that it was only me, and went back.
      [SetAnimation DOG007 StandFrontCurious]
      If this happens five times, how far has the dog been, and why is he no wiser?
  He did the ditch, the wall and the back of the barn. He had no description to go on.
  call Bark("DOG007", "StandFrontCurious")
  He only knew that it was somebody old, who had been given a place and had not turned up to it.
  [SetAnimation DOG007 Custom_Sniff]
  Then he struck a trail. It was a dog all right, wet, and worried, and going round in circles.
  [FlipDog DOG007 Right]
  [Move DOG007 (1.2,-2) 0.8]
  [FlipDog DOG007 Left]
  [Move DOG007 (-0.8,-2) 1.2]
  [FlipDog DOG007 Right]
  [Move DOG007 (0.4,-2) 0.8]
  [SetAnimation DOG007 SitFrontUnhappy]
  The faster he went, the fresher it got. The poor fool would not keep still and be found.
  call CloseOn(0.4, 3)
  do StopMusic()
  The answer is: by the top gate, at ten to nine. He would not look at me, having never lost one before.
  choose
    Show him the puddle.
      do SetVariable("MossCount", 1)
      call Prop("pool", "MudPuddle", "(-1,-2.1)", 0.6)
      [SetAnimation DOG007 SitFrontCurious]
      I shone the torch on a puddle, and said, “Who’s that, then?”
      call Wide(0.5)
      [FlipDog DOG007 Left]
      [SetAnimation DOG007 Custom_Sniff]
      There he was: a thin grey stray with a torn ear, soaked to the skin. Anybody could see that he needed taking in.
      [SetAnimation DOG007 StandFrontIdle]
      call Emote("DOG007", "Idea")
      Moss gave him the look, and started for home. He checked every puddle on the way, and the fellow was keeping up.
      [RemoveSprite pool]
    Call the register.
      do SetVariable("MossCount", 2)
      [SetAnimation DOG007 SitFrontCurious]
      I called them all over, out loud, there in the field, and he nodded at each. Then I said, “Moss.”
      [SetAnimation DOG007 SitFrontSurprised]
      He waited to be told what to do. It had never been anything but the start of an order.
      [SetAnimation DOG007 SitFrontIdle]
      call Emote("DOG007", "Idea")
      I said it again with nothing after it, and put my hand on his head, and said, “That’s the lot.”
  do StopSound($rain)
  call Cut("Story_Kitchen", "Lamp")
  [RemoveSprite weather]
  do PlayMusic("event:/Music/DogStory")
  call Prop("bowl", "BowlFull", "(-0.9,-2)", 0.8)
  [SetPosition DOG007 (1,-2)]
  [SetAnimation DOG007 Custom_3]
  We got in at half past, and he shut the door.
  All the others had finished long ago, and were pretending that they had not been at the window.
  [SetAnimation DOG007 SitFrontCurious]
  He went along the bowls. He went along the dogs, and at the end he paused, and turned round, and had a look at his own tail.
  [SetAnimation DOG007 SitFrontHappy]
  call Emote("DOG007", "Sparkle")
  It came out.
  call Walk("DOG007", "Left", "(0.1,-2)", 0.8, "ItemEat")
  The missing dog was very hungry. Moss stood over him until he had finished every bit.
  [SetAnimation DOG007 GreetPre]
  Then he came and reported to me that the fellow seemed all right, and could probably stay.
  [SetAnimation DOG007 Custom_2]
  For extra marks, work out how long it takes to dry a cattle dog with a tea towel.
  [SetAnimation DOG007 LieFrontHappy]
  Do not forget, as I did, to carry the one.
  call FactsOfCharacter("DOG007")
  [HideDialogue]
  [UnlockDogPersonality DOG007]
  call End("DOG007", "SC01_SCS03")

scene MossC1P3
  call Open("Story_Square", "Day")
  call Dog("DOG007", "(1.4,-2)", "SitFrontIdle")
  call Person("TOBIN", "happy", "Left")
  [ShowTitleScreen Moss "Chapter 3" "The Ear" Moss_Snapshot]
  TOBIN: It was a bull! I had it from a man who saw the hole in the barn.
  We were waiting for the bus, and somebody had asked about the ear.
  call Cut("Story_Meadow", "FFB199")
  [SetAnimation DOG007 StandFrontUnhappy]
  call Bark("DOG007", "StandFrontUnhappy")
  [SetNPCPose TOBIN TOBIN_cross]
  TOBIN: Two tons, with a ring in its nose like a lifebelt! And between it and the Sunday school outing, one dog!
  call Walk("DOG007", "Left", "(0.8,-2)", 0.3, "StandFrontExcited")
  do PlayOneShotSound("event:/Story/Crash")
  [SetNPCPose TOBIN TOBIN_happy]
  TOBIN: It took the ear, and he took its self-respect. It keeps bees now!
  call Cut("Story_Woods", "Night")
  [RemoveNPC TOBIN]
  call Person("WALKER", "surprised", "Left")
  [SetPosition DOG007 (1.4,-2)]
  [SetAnimation DOG007 StandFrontCurious]
  WALKER: No, no, it was rustlers, three of them, with a lorry, and one had a knife or a flask.
  [SetAnimation DOG007 Custom_4]
  do PlayOneShotSound("event:/Story/Howl")
  [SetNPCPose WALKER WALKER_happy]
  WALKER: He had them in the sheep dip by midnight, in order of size, and the judge said… Rupert, that is somebody’s <i>hat</i>!
  call Cut("Story_Mere", "Dusk")
  [RemoveNPC WALKER]
  call Person("KNITTER", "worried", "Left")
  [SetAnimation DOG007 SitFrontUnhappy]
  KNITTER: I’m sorry, I always understood that it was a lady. A poodle, with a circus.
  call Emote("DOG007", "Heart")
  [meanwhile Zoom 4.6 (0,-0.3) 3]
  [SetNPCPose KNITTER KNITTER_calm]
  KNITTER: They were moving on in the morning, and she asked for something to remember him by. I may have made it up, I was doing a long sleeve.
  call Cut("Story_Square", "Day")
  [SetAnimation DOG007 SitFrontSurprised]
  Moss had listened to all this with his good ear, and had begun looking round for the dog that they meant.
  [SetNPCPose KNITTER KNITTER_happy]
  KNITTER: Do say which. We shan’t mind.
  choose
    Say that he doesn’t talk about it.
      [SetAnimation DOG007 SitFrontIdle]
      I said that he preferred not to speak of that night.
      [SetNPCPose KNITTER KNITTER_surprised]
      KNITTER: So it was at <i>night</i>. Oh, poor Moss.
      [SetAnimation DOG007 SitFrontUnhappy]
      By teatime it was a bull in a lorry, with a poodle driving. Moss cannot bear an inaccurate figure, and asked to see me at home.
    Ask him, in front of everybody.
      [SetAnimation DOG007 SitFrontUnhappy]
      call Emote("DOG007", "Sweat")
      I said, “Well, Moss?”, and the whole queue turned round.
      call Walk("DOG007", "Right", "OffScreenRight", 1, "StandSideIdle")
      He found that something needed rounding up behind the horse trough.
      [SetNPCPose KNITTER KNITTER_worried]
      KNITTER: That’s modesty. He’ll tell you at home, when there’s nobody looking.
  call Cut("Story_Kitchen", "Lamp")
  [RemoveNPC KNITTER]
  call Prop("bucket", "Bucket", "(-1.7,-2)", 0.9)
  call Prop("gate", "Fence", "(0.1,-2.1)", 0.4)
  [OrderSprite gate 2]
  [SetPosition DOG007 (1.6,-2)]
  [SetAnimation DOG007 SitFrontIdle]
  He did it for me that evening, with the clothes horse for a fence. It needs the whole kitchen.
  [SetAnimation DOG007 LieFrontSleep]
  First he is a young dog, asleep in the sun on the wrong side of a field. He takes his time over this.
  do PlayOneShotSound("event:/Story/Knock")
  [MoveSprite bucket (-1.7,-1.8) 0.1]
  [MoveSprite bucket (-1.7,-2) 0.1]
  [SetAnimation DOG007 StandFrontSurprised]
  Then somebody bangs the bucket, for dinner. And he is <i>late</i>.
  [SetAnimation DOG007 StandFrontCurious]
  There is a gate, fifty yards along. You see him think of the gate.
  call Walk("DOG007", "Left", "(0.3,-2)", 0.4, "StandFrontSurprised")
  call Emote("DOG007", "Exclamation")
  He goes under the wire.
  call Walk("DOG007", "Left", "(-0.9,-2)", 0.6, "ItemEat")
  And it is mince.
  [SetAnimation DOG007 SitFrontHappy]
  call CloseOn(-0.5, 2)
  That is the end. The ear does not come into it much, as he did not notice until the Wednesday.
  choose
    Ask to see it again.
      call Wide(0.6)
      call Walk("DOG007", "Right", "(1.6,-2)", 1, "LieFrontSleep")
      He was back on his mark before I had finished asking.
      [SetAnimation DOG007 StandFrontSurprised]
      It is even better when you know about the mince.
      [SetAnimation DOG007 SitFrontHappy]
      I have seen it five times now, and I still think that he might take the gate.
    Promise that it will go no further.
      call Wide(0.6)
      [SetAnimation DOG007 SitFrontCurious]
      I said that the village need never know, and that Tobin had so few pleasures.
      [SetAnimation DOG007 SitFrontIdle]
      He agreed, with relief, although he cares nothing about the bull.
      [SetAnimation DOG007 SitFrontUnhappy]
      He would just not like it to get about that he was once late.
  [HideDialogue]
  [Fade 000000 1 0.5]
  [SetDefaultBackground]
  call Light("Day", 0)
  [SetPosition DOG007 (1.4,-2)]
  [RemoveSprite gate]
  [RemoveSprite bucket]
  [SetAnimation DOG007 SitFrontIdle]
  [FadeIn]
  call Enter("WALKER", "happy", "Left")
  WALKER: Not stopping! They’re shutting the dog track, all homed but one, won nineteen races and won’t get off the floor… <i>Rupert!</i>
  call Exit("WALKER", "Left")
  [SetAnimation DOG007 SitFrontCurious]
  Moss looked at the row of beds, and went and moved them all up a foot.
  call End("DOG007", "SC01_SCS04")

scene MossC1P4
  call Open("Story_Fireside", "Lamp")
  call Dog("DOG001", "(-1.5,-2)", "LieFrontSleep")
  call Dog("DOG007", "(1.9,-2)", "LieFrontIdle")
  [SetDogScale DOG007 (0.75,0.75) 0]
  [SetPosition DOG007 (1.8,-1.55)]
  [ShowTitleScreen Moss "Chapter 4" "By Inches" Moss_Snapshot]
  <b>Monday:</b> twelve feet. That is from the nearest dog to Moss, and it has not varied since he came.
  I know because the boards are six inches wide, and I have had a cold and nothing to read.
  [SetAnimation DOG007 SitFrontCurious]
  From there he can see the door, the window and everybody’s ribs. It is also where the draught comes in.
  call MossC1P4_Evening("(1.65,-1.65)", "(0.8,0.8)")
  <b>Tuesday:</b> ten feet. It had rained all night, and his hip had been talking to him.
  He has brought the bucket up level, so that it looks like a general advance.
  call Prop("bucket", "Bucket", "(2.3,-1.5)", 0.5)
  call MossC1P4_Evening("(1.5,-1.75)", "(0.87,0.87)")
  <b>Wednesday:</b> seven feet. I coughed, and it went back to nine.
  call MossC1P4_Evening("(1.3,-1.85)", "(0.94,0.94)")
  [SetAnimation DOG007 SitFrontUnhappy]
  <b>Thursday:</b> four feet, and a difficulty. From here he can’t see the door.
  [SetAnimation DOG007 StandFrontIdle]
  [FlipDog DOG007 Right]
  [SetAnimation DOG007 StandSideIdle]
  [Wait 0.6]
  [FlipDog DOG007 Left]
  [SetAnimation DOG007 LieFrontIdle]
  He got up to look at it thirty-one times. It was there on every occasion.
  [meanwhile Zoom 4.6 (0,-0.3) 3]
  [SetAnimation DOG007 SitFrontCurious]
  You cannot go all the way round a thing and be in it. I think he had only just seen that.
  choose
    Sit where you can watch the door.
      [SetAnimation DOG007 SitFrontIdle]
      I turned my chair round, away from the fire, and gave the door a hard look.
      [SetAnimation DOG007 SitFrontCurious]
      He watched me do it for an hour. My style is poor, but I don’t wander off.
      [SetAnimation DOG007 LieFrontIdle]
      He got up only nine more times, and one of those was to look at me.
    Put the bucket on guard.
      [MoveSprite bucket (2.1,-2.1) 1]
      [ScaleSprite bucket 0.8 0.3]
      [SetAnimation DOG007 SitFrontIdle]
      I carried the bucket over and stood it on his old spot, facing out.
      [SetAnimation DOG007 SitFrontCurious]
      It has been with him for nine years, and has seen how everything is done.
      [SetAnimation DOG007 LieFrontIdle]
      He gave it one or two last instructions, and let it get on.
  call MossC1P4_Evening("(1.1,-2)", "(1,1)")
  <b>Friday:</b> one foot.
  call MossC1P4_Evening("(1.1,-2)", "(1,1)")
  call Emote("DOG007", "Dots")
  <b>Saturday:</b> one foot. It is much the longest.
  [HideDialogue]
  [Fade 000000 1 0.5]
  do StopMusic()
  set $fire = PlaySound("event:/Story/Fire")
  call MossC1P4_Others
  [SetPosition DOG007 (0.2,-1.55)]
  [SetDogScale DOG007 (0.85,0.85) 0]
  [OrderDog DOG007 0]
  [meanwhile FadeSprite bucket 0 0]
  [SetAnimation DOG007 StandFrontIdle]
  <b>Sunday.</b> He did the row as usual, and when he had finished there was a gap in it.
  [SetAnimation DOG007 StandFrontCurious]
  He has never left a gap. He went to close it up, and Mack, who can be moved by a glance, turned out to weigh a ton.
  if GetVariable("MossRow") == 1
    I was on the other side, in my usual place on the rug, and I was not going anywhere either.
  else
    On the other side was the bucket, which I had left out as usual. It would not be told.
  [SetAnimation DOG007 SitFrontCurious]
  He measured it. It was about the size of a cattle dog.
  choose
    Pat the place.
      [SetAnimation DOG007 StandFrontSurprised]
      I put out a hand, without looking, and patted the rug twice.
      [SetAnimation DOG007 StandFrontCurious]
      He checked behind him, to see who was wanted.
      [SetAnimation DOG007 StandFrontIdle]
      call Emote("DOG007", "Dots")
      I left the hand there, to keep it warm.
    Shut your eyes and leave it to him.
      [Fade 000000 0.85 1.5]
      I shut my eyes. I heard a log settle, and the clock.
      I heard four feet go all the way to the door, and stop, and come back.
      [Fade 000000 0 1.5]
      Then I heard nothing, very close by.
  [HideDialogue]
  [meanwhile SetDogScale DOG007 (1,1) 1.5]
  [SetAnimation DOG007 StandFrontWalk]
  [Move DOG007 (0.1,-2.05) 1.5]
  [OrderDog DOG007 2]
  [SetAnimation DOG007 LieFrontIdle]
  [meanwhile Zoom 4.6 (0,-0.3) 4]
  [Wait 1]
  He could not leave it like that. It was untidy.
  [Move DOG001 (-1.3,-2) 0.6]
  [SetAnimation DOG007 SitFrontSurprised]
  [Wait 0.6]
  [SetAnimation DOG007 LieFrontIdle]
  Mack turned over and put a foot in his ear, the bad one. It was not parallel to anything.
  if GetVariable("MossCount") == 1
    I saw him catch sight of that stray again, in the side of the coal scuttle. The fellow has filled out.
  else
    I called the register, very low. When I got to the middle of it, something thumped.
  [SetAnimation DOG007 Custom_5]
  It seems that from in there you need not count. You can feel them all going in and out.
  [SetAnimation DOG007 LieFrontSleep]
  do StopSound($fire)
  do PlayMusic("event:/Music/DogStory")
  call Emote("DOG007", "Sleep")
  <b>Monday:</b> I have mislaid the figure. We all overslept, in a heap.
  call End("DOG007", "SC01_SCS05")

scene MossC1P4_Evening($point, $size)
  [HideDialogue]
  [Fade 000000 1 0.4]
  [Zoom 5 (0,0) 0]
  [SetPosition DOG007 {$point}]
  [SetDogScale DOG007 {$size} 0]
  [SetAnimation DOG007 LieFrontIdle]

scene MossC1P4_Others
  [Zoom 5 (0,0) 0]
  [SetPosition DOG001 (-1.6,-2)]
  if GetVariable("MossRow") != 1
    call Prop("guard", "Bucket", "(1.6,-2)", 0.8)
  else
    call Prop("guard", "Blankets", "(1.7,-2)", 0.8)
