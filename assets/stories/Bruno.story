# Bruno. Kept: BrunoCup (1 ours glued, 2 hers stays), BrunoStar (1 on the keeper, 2 on his back end).

scene BrunoC0P0
  call Open("Story_Hall", "Lamp")
  call Dog("DOG009", "OffScreenRight", "SitFrontIdle")
  call Person("KNITTER", "calm", "Left")
  [ShowTitleScreen Bruno Arrival "Who’s There?" Bruno_Snapshot]
  KNITTER: I do know one joke, but I’m afraid you have to help. I say, “Knock, knock,” and then…
  do StopMusic()
  do PlayOneShotSound("event:/Story/Knock")
  [Shake]
  [SetNPCPose KNITTER KNITTER_surprised]
  Something hit the front door twice, like a sack of coal being polite. The coats fell down.
  KNITTER: That wasn’t me. I’m so sorry, it’s never done that before.
  call Emote("(0.2,1)", "Question")
  I asked who was there. Some breathing came in under the door, and lifted the mat.
  call Show("letter", "Letter", "(0.4,-2.05)", 0.7)
  [SetNPCPose KNITTER KNITTER_worried]
  Then a label was pushed through the letterbox, very wet. It said, “Bruno.”
  KNITTER: I think you have to say it. I don’t think it’ll stop until you do.
  choose
    Say, “Bruno who?”
      call Hide("letter")
      I said it. There was a long pause, for nobody had told him that there would be a second question.
      call Emote("(0.2,1)", "Sweat")
      I heard him go back down the path a little way, so as to start again from the beginning.
      [SetNPCPose KNITTER KNITTER_surprised]
      KNITTER: Oh dear. I think he’s taking a run at it.
    Turn the label over.
      [FlipSprite letter]
      The back said, “Guard dog, returned as unsuitable.” I read it out, and added that I was sure he was a good boy.
      call Hide("letter")
      call Emote("(0.2,1)", "Heart")
      I have thought since that this was the error. There is a great deal of wag in him, and it starts at the head.
      [SetNPCPose KNITTER KNITTER_surprised]
      KNITTER: Is the door meant to bend?
  [meanwhile MoveNPC KNITTER (-5.5,-0.1) 0.4]
  do PlayOneShotSound("event:/Story/Crash")
  call Prop("doorway", "Doorway", "(-0.21,-0.99)", 1)
  [OrderSprite doorway -3]
  call Prop("door", "Door", "(1.9,-1.9)", 0.8)
  [SetPosition DOG009 (-0.2,-1.2)]
  [SetAnimation DOG009 StandFrontSurprised]
  [SetDogScale DOG009 (0.85,0.85) 0.01]
  [Shake]
  The third knock opened it, at the side where the hinges are. He does it with his forehead.
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG009 SitFrontUnhappy]
  call Emote("DOG009", "Sweat")
  He has a face like the end of the world, and it was about to cry.
  [SetAnimation DOG009 LieFrontIdle]
  He tried to make himself small. He does this by lowering his head, and believes that the rest follows.
  [SetAnimation DOG009 SitFrontCurious]
  Even then he would not come in. He had his toes along the edge of the step, as at a kerb, and was looking right, and left, and right.
  [SetAnimation DOG009 StandFrontWalk]
  [meanwhile SetDogScale DOG009 (1,1) 1.5]
  [Move DOG009 (0.2,-2) 1.5]
  [SetAnimation DOG009 StandFrontHappy]
  “All clear,” I said, and he crossed.
  call Cut("Story_Kitchen", "Lamp")
  [RemoveSprite door]
  [RemoveSprite doorway]
  [SetPosition DOG009 OffScreenRight]
  call Prop("crate", "Crate", "(1.2,-2)", 0.95)
  [MoveNPC KNITTER (-1.35,-0.1) 0]
  [SetNPCPose KNITTER KNITTER_calm]
  He had brought his own crate, and got into it at once, head first, before anything else could happen.
  [SetNPCPose KNITTER KNITTER_happy]
  KNITTER: Mine was only going to be “Lettuce”. His is much better.
  call FactsAtSight("DOG009")
  call End("DOG009", "SC01_SCS01")

scene BrunoC1P1
  call Open("Story_Kitchen", "Day")
  call Dog("DOG009", "(0.6,-2)", "StandSideIdle")
  [FlipDog DOG009 Right]
  call Prop("crate", "Crate", "(1,-2)", 1.05)
  [OrderSprite crate 3]
  call Show("cup", "Cup", "(-1.9,-2.05)", 0.7)
  [ShowTitleScreen Bruno "Chapter 1" "In Your Own Words" Bruno_Snapshot]
  <i>Describe the incident in your own words.</i> At about eight the dog decided to leave his crate, and selected reverse.
  [meanwhile MoveSprite crate (0.3,-1.5) 1.5]
  [SetAnimation DOG009 StandSideWalk]
  [Move DOG009 (-0.1,-2) 1.5]
  [SetAnimation DOG009 StandSideIdle]
  <i>Was the crate stationary?</i> At first.
  call Emote("(0.4,1.6)", "Question")
  <i>Did the driver have a clear view?</i> Of the inside of the crate, yes.
  do PlayOneShotSound("event:/Story/Crash")
  [RemoveSprite cup]
  call Show("cupBroken", "CupBroken", "(-1.9,-2.05)", 0.7)
  [MoveSprite crate (6,-1) 0.6]
  [RemoveSprite crate]
  [SetPosition DOG009 (0.6,-2)]
  [SetAnimation DOG009 StandFrontSurprised]
  <i>What struck the cup?</i> His back end, of which he has heard a good deal, but which he has never met.
  [FlipDog DOG009 Left]
  [SetAnimation DOG009 StandSideIdle]
  [Wait 0.4]
  [FlipDog DOG009 Right]
  [Wait 0.4]
  [FlipDog DOG009 Left]
  [Wait 0.4]
  [SetAnimation DOG009 SitFrontUnhappy]
  <i>Has the other party been traced?</i> He turned round three times, but it had always just left.
  call Walk("DOG009", "Left", "(-0.1,-2)", 0.6, "Custom_Sniff")
  call Hide("cupBroken")
  call Walk("DOG009", "Right", "(0.6,-2)", 0.8, "SitFrontUnhappy")
  call Show("cupBroken", "CupBroken", "(-1,-2.05)", 0.5)
  <i>Was anything recovered?</i> All of it, in fourteen journeys, each piece being laid on my knee and looked at by us both.
  call Emote("DOG009", "Sweat")
  The last was the size of a grain of rice. I do not know how he found it, or how he carried it in that mouth without its getting wet.
  call Walk("DOG009", "Right", "OffScreenRight", 1.8, "StandSideIdle")
  [Wait 0.6]
  call Show("cup", "Cup", "(3.6,-0.7)", 0.6)
  [meanwhile MoveSprite cup (0,-0.7) 2.2]
  call Walk("DOG009", "Left", "(1.3,-2)", 2.2, "SitFrontHappy")
  [MoveSprite cup (0,-2.05) 0.4]
  <i>Has a replacement been obtained?</i> Yes, unfortunately.
  call Hide("cupBroken")
  call Enter("NEIGHBOUR", "cross", "Left")
  [SetAnimation DOG009 SitFrontSurprised]
  NEIGHBOUR: I was <i>drinking</i> that. He waited until I had put it down, and wiped his feet.
  choose
    Give hers back, and glue ours.
      do SetVariable("BrunoCup", 1)
      call Hide("cup")
      [SetAnimation DOG009 SitFrontUnhappy]
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: There is not a mark on it. My own sister chipped two.
      call Exit("NEIGHBOUR", "Left")
      call Show("cup", "Cup", "(-1,-2.05)", 0.7)
      [SetAnimation DOG009 SitFrontCurious]
      Ours took all evening, with Bruno holding his breath at the far end of the room.
      [SetAnimation DOG009 SitFrontHappy]
      It leaks in fourteen places, so I keep it for biscuits, and he has his out of it.
    Ask her to stay and finish it.
      do SetVariable("BrunoCup", 2)
      [SetAnimation DOG009 SitFrontIdle]
      [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
      NEIGHBOUR: It is still hot. He has brought it through a hedge, and there is none in the saucer.
      [SetAnimation DOG009 PettingMinigameSuccess]
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: He had better keep it, since he has breathed on it. I shall have to come here when I want to use it.
      call Exit("NEIGHBOUR", "Left")
      [SetAnimation DOG009 SitFrontHappy]
      She has wanted to use it most days.
  [SetAnimation DOG009 LieFrontIdle]
  call CloseOn(0.5, 2)
  <i>Could the incident have been avoided?</i> He thinks so, by being some other dog.
  [SetAnimation DOG009 LieFrontHappy]
  call Emote("DOG009", "Heart")
  <i>Do you wish to make any change to your cover?</i> No, thank you.
  call End("DOG009", "SC01_SCS02")

scene BrunoC1P2
  call Open("Story_Attic", "Dusk")
  do StopMusic()
  call Dog("DOG009", "(0.3,-2)", "LieFrontIdle")
  call Show("kittenAsleep", "KittenAsleep", "(0.3,-2.1)", 0.7)
  [SetFontSize 36]
  [ShowTitleScreen Bruno "Chapter 2" "Breathing" Bruno_Snapshot]
  Please read this quietly.
  Bruno goes up to the attic in the afternoons, because everything there is broken already. Today he woke to find that he had been moved into.
  call CloseOn(0.3, 3)
  It is from the barn. It weighs about as much as his tongue.
  call Emote("DOG009", "Sweat")
  <i>In.</i>
  He has been looking at it since two o’clock, with his eyes crossed.
  [MoveSprite kittenAsleep (0.15,-2.1) 0.8]
  <i>Out.</i> That one was too big, and its fur went the wrong way.
  [MoveSprite kittenAsleep (0.3,-2.1) 0.8]
  <i>In.</i> He has found that he can do it through the corners of his mouth, a teaspoon at a time.
  I came up at four to see why nothing had fallen over.
  call Emote("DOG009", "Dots")
  He asked me, with one eyebrow, to take it away before something happened to it.
  choose
    Show him that it’s all right.
      [MoveSprite kittenAsleep (0.3,-1.6) 0.8]
      I slid a hand under it, and lifted it an inch, to show that it was not stuck to him and could leave when it liked.
      [RemoveSprite kittenAsleep]
      call Show("kitten", "Kitten", "(0.3,-1.7)", 0.7)
      [MoveSprite kitten (0.3,-2.1) 0.4]
      It woke, swore at me, and climbed back down into the dog.
      [RemoveSprite kitten]
      call Show("kittenAsleep", "KittenAsleep", "(0.3,-2.1)", 0.7)
      call Emote("DOG009", "Question")
      It had had the whole attic to choose from. He is still working through that.
    Lie down and breathe with him.
      [meanwhile Zoom 3.1 (0.3,-0.8) 3]
      I got down on the boards, and we did it together. <i>In</i>, two, three.
      call Emote("DOG009", "Music")
      On the ninth a small engine started up, somewhere between his paws. He looked at me in horror.
      [SetAnimation DOG009 LieFrontHappy]
      I whispered that he had not broken it, and that they are meant to do that.
  [SetAnimation DOG009 LieFrontIdle]
  call CloseOn(0.3, 2)
  call Light("Lamp", 3)
  <i>Out.</i>
  At five there was a difficulty. A speck of dust came down through the light, taking its time, and went up his nose.
  call Emote("DOG009", "Exclamation")
  <i>In.</i>
  [SetFontSize 43]
  <i>In.</i>
  [SetFontSize 54]
  [meanwhile Zoom 2.8 (0.3,-0.9) 0.5]
  <i>In.</i>
  [SetFontSize 30]
  [Wait 1]
  call Emote("DOG009", "Sweat")
  I do not know where he put it. His ears went out, and a long way off, at the other end of him, a hatbox fell over.
  [SetFontSize 36]
  call Wide(2)
  [meanwhile MoveSprite kittenAsleep (1,-2.1) 2]
  [meanwhile Move DOG009 (1,-2) 2]
  [AddSpine cat cat CAT (-4,-1.2) 0.4]
  [FlipSpine cat]
  [AnimateSpine cat Walk true]
  [MoveScaleSpine cat (-1.5,-2) 0.8 2.5]
  [meanwhile AnimateSpine cat Idle true]
  At six the mother came along the rafters, with the shopping. She has seen off two foxes and the man who reads the meter.
  [ScaleSpine cat 1 0.4]
  She saw what her child was lying in, and doubled in size.
  Bruno shut his eyes. He knows what he looks like, and what people do next.
  [SetAnimation DOG009 LieFrontSleep]
  choose
    Put in a word for him.
      [MoveSpine cat (-1.3,-2) 0.6]
      I said that he had not moved for four hours, and had swallowed a sneeze.
      call Emote("(-1.3,-0.3)", "Dots")
      She heard me as one hears a character witness who is plainly a friend of the accused.
      [ScaleSpine cat 0.8 1.5]
      Then she smelt the kitten all over, and found it warmer than she had ever got it herself.
    Leave it to the two of them.
      [MoveSpine cat (-1.1,-2) 1.2]
      She walked up to that enormous face, and put her nose against it.
      call Emote("(-1.1,-0.3)", "Dots")
      He did not breathe at all. I counted nineteen.
      [ScaleSpine cat 0.8 1.5]
      Then she put down her parcel and washed one of his eyebrows, briskly, since she was there.
  [FlipSpine cat]
  [AnimateSpine cat Walk true]
  [MoveScaleSpine cat (-5,-1.2) 0.4 2]
  [RemoveSpine cat]
  [SetAnimation DOG009 LieFrontIdle]
  She went away without it. She has not had an evening off in weeks.
  call Light("Night", 5)
  call CloseOn(0.8, 4)
  do PlayMusic("event:/Music/DogStory")
  I have brought his supper up, and am posting it in at the side, a piece at a time.
  [SetAnimation DOG009 LieFrontHappy]
  He has no feeling in either front leg, and would not like anything done about it.
  [SetAnimation DOG009 LieFrontSleep]
  <i>Out.</i>
  call FactsOfCharacter("DOG009")
  call End("DOG009", "SC01_SCS03")

scene BrunoC1P3
  call Open("Story_Surgery", "Day")
  call Dog("DOG009", "(1.3,-2)", "SitFrontUnhappy")
  call Person("VET", "calm", "Left")
  [ShowTitleScreen Bruno "Chapter 3" "Places of Interest" Bruno_Snapshot]
  VET: That plaster has to come off, and it will pull. I’ll go over the rest of him first, so that he has something to look forward to.
  He came with sixteen pages of notes. Dr Osei has read them all, and offered to take me round.
  call Exit("VET", "Left")
  call Walk("DOG009", "Left", "(0,-2)", 0.8, "StandSideIdle")
  VET: We begin at the north end. Please keep together, and don’t touch the exhibits unless they ask.
  [meanwhile Zoom 3.4 (-0.8,-0.4) 1.5]
  call Emote("(-1.4,0)", "Sparkle")
  VET: The nose. Note the dent, which is early: a gatepost, at the scrapyard, while getting out of the way of a hen.
  [Swipe 1 (-0.2,-0.4)]
  VET: The left shoulder, largely rebuilt. He stepped off a loading bay to let somebody by with a ladder.
  [SetAnimation DOG009 StandSideHappy]
  The exhibit asked, and was touched.
  [Swipe 1 (0.8,-0.4)]
  [SetAnimation DOG009 StandSideIdle]
  VET: It’s a fair walk to the next one. On your right, the ribs.
  VET: And here is the tail, which is original. It has been shut in a lift, which he was holding for a lady.
  call Emote("DOG009", "Question")
  Bruno listened with interest. He has always wanted to go there.
  call Wide(1)
  call Walk("DOG009", "Right", "(1.3,-2)", 0.8, "SitFrontIdle")
  call Enter("VET", "calm", "Left")
  VET: Any questions, before the main attraction?
  choose
    Ask if he’s just clumsy.
      [SetNPCPose VET VET_cross]
      VET: It says so on every page, and it’s wrong. A clumsy dog has them all over.
      [SetAnimation DOG009 SitFrontCurious]
      [SetNPCPose VET VET_calm]
      VET: His are all on the outside edges. Every one is from backing away to leave room for someone.
      [SetAnimation DOG009 SitFrontIdle]
      [SetNPCPose VET VET_worried]
      VET: There’s nothing I can give him for that. I wouldn’t if there were.
    Ask about the burglar on page six.
      [SetNPCPose VET VET_happy]
      VET: That’s why he was returned. The man came in over the fence, and Bruno moved so that he’d have somewhere to land.
      [SetAnimation DOG009 SitFrontUnhappy]
      [SetNPCPose VET VET_calm]
      VET: Hence the hip. He then saw him across the road.
      [SetAnimation DOG009 SitFrontHappy]
      [SetNPCPose VET VET_happy]
      VET: He still gets a card at Christmas.
  [SetAnimation DOG009 SitFrontUnhappy]
  [SetNPCPose VET VET_calm]
  We had come to the forehead. It is where he knocks, and there has been a plaster on it for so long that it is in his description.
  VET: One, two…
  [SetAnimation DOG009 SitFrontSurprised]
  call Emote("DOG009", "Exclamation")
  do PlayOneShotSound("event:/Story/Crash")
  She never says three. He did not make a sound, but behind him a trolley set off on its own.
  [SetNPCPose VET VET_surprised]
  VET: Well, there’s nothing under it. It’s healed, it must have healed a year ago.
  [SetAnimation DOG009 StandFrontSurprised]
  call Emote("DOG009", "Sweat")
  He saw himself in the side of the steriliser: a huge black dog, with nothing the matter with it.
  [SetAnimation DOG009 LieFrontIdle]
  He lay down, and put his head under the chair.
  [SetNPCPose VET VET_worried]
  VET: People see the plaster and say “Oh, poor thing”, don’t they? Before they’ve had time to say anything else.
  [SetNPCPose VET VET_calm]
  VET: On a second look, I’m not happy with that forehead. It will need covering indefinitely.
  [SetAnimation DOG009 SitFrontCurious]
  call Show("plaster", "Plaster", "(-0.1,-2.05)", 0.9)
  She laid out the plain, the waterproof and the ones for children. He put his nose on the stars and kept it there.
  [SetAnimation DOG009 SitFrontHappy]
  call Emote("DOG009", "Sparkle")
  They come in packs of two.
  choose
    Wear the other one myself.
      do SetVariable("BrunoStar", 1)
      [MoveSprite plaster (-0.1,1.5) 0.6]
      call Hide("plaster")
      [SetAnimation DOG009 SitFrontSurprised]
      She put it on me in the same place, and did not say three.
      [SetAnimation DOG009 PettingMinigameSuccess]
      He examined it with great concern. He had had no idea that I was one too.
      [SetNPCPose VET VET_happy]
      VET: Keep it dry, both of you, and try opening doors.
      call Exit("VET", "Left")
    Put it on his back end.
      do SetVariable("BrunoStar", 2)
      call Exit("VET", "Left")
      call Walk("DOG009", "Left", "(0,-2)", 0.6, "StandSideIdle")
      [MoveSprite plaster (1,-0.7) 0.6]
      We stuck it on the far south, where he can just see it if he looks round quickly.
      call Emote("DOG009", "Exclamation")
      He looked round, and there was the other party, at last. It had stars on, like him.
      [SetAnimation DOG009 StandSideHappy]
      call Emote("DOG009", "Heart")
      It wagged. I think that they may be able to work together.
      call Hide("plaster")
  call Cut("Story_Mere", "Dusk")
  [SetPosition DOG009 OffScreenLeft]
  call Prop("mudPuddle", "MudPuddle", "(1.3,-2)", 0.5)
  [FadeIn]
  call Walk("DOG009", "Right", "(-0.6,-2)", 2, "Custom_Sniff")
  Going home by the mere, we came on a line of wet paw prints, as big as his own. They led out of the water and straight into a bench.
  [SetAnimation DOG009 StandFrontCurious]
  [SetPosition DOG009 (-0.9,-2)]
  Then they backed off, and went round. Bruno gazed after them like a man who has heard his own language abroad.
  call End("DOG009", "SC01_SCS04")

scene BrunoC1P4
  call Open("Story_Garden", "Day")
  call Dog("DOG009", "(1.3,-2)", "SitFrontIdle")
  call Person("CHILD", "calm", "Left")
  [ShowTitleScreen Bruno "Chapter 4" "The Biggest Thing" Bruno_Snapshot]
  Bruno had never been to the market. Wren said that he could go if he was properly rehearsed, and drew a kerb on the lawn in flour.
  CHILD: I’m the public. I come round the corner, I see you, and you do Small.
  [SetAnimation DOG009 LieFrontIdle]
  He did Small.
  [SetNPCPose CHILD CHILD_worried]
  CHILD: It’s still quite a lot. Can you do anything about the sides?
  [SetAnimation DOG009 ItemDecline]
  [SetNPCPose CHILD CHILD_calm]
  CHILD: Now I cross the road, because I’m ignorant. And what do you do?
  [SetAnimation DOG009 SitFrontHappy]
  He waited nicely. He has always thought that they were showing him how it is done, and he is grateful that so many take the trouble.
  if GetVariable("BrunoCup") == 1
    call Show("cup", "Cup", "(0,-2.05)", 0.6)
    For the china stall we used the glued cup, having nothing to lose. He passed it six times, and it only rang.
  else
    call Show("cup", "Cup", "(0,-2.05)", 0.6)
    For the china stall Mrs Thistlewood lent her cup, and watched through the fence. He passed it six times, and it only rang.
  [SetNPCPose CHILD CHILD_happy]
  CHILD: That’s a pass. Remember: head down, tail off, and nobody will know you’re there.
  call Cut("Story_Square", "Day")
  [RemoveNPC CHILD]
  [RemoveSprite cup]
  [SetPosition DOG009 OffScreenLeft]
  [FadeIn]
  call Walk("DOG009", "Right", "(0,-2)", 2.4, "StandSideIdle")
  Everybody knew that he was there. The market opened in front of us like the Red Sea, with bags.
  if GetVariable("BrunoStar") == 1
    One woman looked from his plaster to mine, and asked who had won.
  else
    He kept glancing back at the other plaster, to make sure that they were both still coming.
  call Walk("DOG009", "Right", "(1.2,-2)", 0.8, "LieFrontIdle")
  We got as far as the kerb by the egg stall, and he did Small. There was nobody within ten feet of us.
  call Prop("boy", "Boy", "(-6,-2)", 0.85)
  [MoveSprite boy (-1.3,-2) 2.2]
  Then there was somebody. He was about five, and had been crying for long enough to have got it organised.
  “Does he bite?” he said.
  choose
    Say, “Only toast.”
      [SetAnimation DOG009 SitFrontCurious]
      The boy asked whether he had the crusts cut off. I said no.
      [MoveSprite boy (-1.1,-2) 0.6]
      He nodded. It was about what he had expected, from a dog of that size.
      call Emote("DOG009", "Heart")
      He said that he didn’t bite either, now.
    Say, “Ask him.”
      [SetAnimation DOG009 SitFrontCurious]
      “Do you bite?” said the boy.
      [SetAnimation DOG009 ItemDecline]
      call Emote("DOG009", "Sweat")
      Nobody had ever put it to him directly. He looked behind him, in case it was meant for the other end.
      [MoveSprite boy (-1.1,-2) 0.6]
      [SetAnimation DOG009 GreetPre]
      Then he held out a paw, with the claws turned tactfully away.
  [SetAnimation DOG009 SitFrontIdle]
  call CloseOn(0, 2)
  He got up off the ground and sat, carefully, so that their eyes came level. They had a good look at each other’s plasters.
  The boy’s name was Idris. His mother had told him that if he ever got lost he was to go and stand by the biggest thing that he could see.
  [SetAnimation DOG009 SitFrontSurprised]
  Bruno looked about for it.
  call Emote("DOG009", "Exclamation")
  call Wide(1)
  The trouble was that she would never spot us. We had been rehearsing all week not to be seen.
  choose
    Tell him, “Big, Bruno.”
      [SetAnimation DOG009 StandFrontCurious]
      It was not a word that he had ever heard said nicely.
      [SetAnimation DOG009 StandFrontIdle]
      [SetDogScale DOG009 (1.08,1.08) 1.5]
      He put his head up. Then he let out his chest, which he has been holding in since he was two.
      [SetDogScale DOG009 (1.18,1.18) 1.5]
      [Move DOG009 (1,-2) 0.3]
      It went on for some time. I had had no idea; we have been living with about two thirds of him.
    Ask him for one bark.
      [SetAnimation DOG009 StandFrontCurious]
      He has one, which he has been keeping for an emergency, in its original wrapping.
      [SetDogScale DOG009 (1.18,1.18) 1.5]
      [Move DOG009 (1,-2) 0.3]
      He stood right up to get it out, and up, and up.
      call Bark("DOG009", "StandFrontSurprised")
      [Shake]
      Every pigeon in the county left the ground. The church clock, which had stopped, went on.
  [SetAnimation DOG009 StandFrontHappy]
  call Emote("DOG009", "Sparkle")
  The whole market turned and looked at him, and he stood there and let it.
  call Emote("(-2.2,1.8)", "Exclamation")
  Over by the fish a woman dropped her shopping, and began to run. She was the first person who had ever crossed a road <i>towards</i> him.
  [SetAnimation DOG009 PettingMinigameSuccess]
  She did not look either way. He has decided to overlook it.
  [MoveSprite boy (-6,-2) 1.6]
  [RemoveSprite boy]
  [SetDogScale DOG009 (1,1) 1]
  [SetPosition DOG009 (1.3,-2)]
  [SetAnimation DOG009 SitFrontHappy]
  He was hugged by mistake, along with Idris, and then again on purpose.
  call Enter("POSTMAN", "worried", "Left")
  When they had gone, there was Percy, coming along our side with the second post. He stopped, and looked at the other pavement.
  [SetAnimation DOG009 SitFrontUnhappy]
  Bruno moved over to give him a good view of the crossing.
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: I find that all my remaining items are for the even numbers.
  [MoveNPC POSTMAN (-0.9,-0.1) 1.5]
  [SetAnimation DOG009 SitFrontSurprised]
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: I shall therefore be proceeding on this side. If the animal is going that way, I cannot prevent it.
  [SetAnimation DOG009 StandFrontHappy]
  call Emote("DOG009", "Hearts")
  They went up the High Street together, both shaking slightly. At the kerb, I could not tell you which was waiting for which.
  call End("DOG009", "SC01_SCS05")
