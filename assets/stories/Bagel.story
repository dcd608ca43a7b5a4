# Bagel. Kept: BagelPocket (1 always stocked, 2 a promise), BagelRounds (1 a door, 2 company), BagelHalf (1 eaten, 2 kept).

scene BagelC0P0
  call Open("Story_Hall", "Day")
  call Prop("crate", "Crate", "(1.3,-2)", 0.8)
  call Person("POSTMAN", "calm", "Left")
  [ShowTitleScreen Bagel Arrival "Contents: One Beagle" Bagel_Snapshot]
  POSTMAN: From the warden, one beagle, this way up. I may say that it is the best behaved dog I have ever carried.
  [RemoveSprite crate]
  call Prop("crate", "CrateOpen", "(1.3,-2)", 0.8)
  do PlayOneShotSound("event:/SFX/UI/BoxOpen")
  call Emote("(1.3,-0.6)", "Question")
  I opened the crate. There was a blanket in it, still warm.
  [SetNPCPose POSTMAN POSTMAN_happy]
  POSTMAN: That would account for it. Sign here, please.
  I said that I couldn’t sign for a beagle when there wasn’t one.
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: There was at the gate. I only put it down to ring the bell, and to eat my, and to eat…
  [SetNPCPose POSTMAN POSTMAN_surprised]
  POSTMAN: I had a sandwich.
  do PlayOneShotSound("event:/Story/Crash")
  From the kitchen came the sound of a lid, going round and round and settling.
  choose
    Go and look.
      call Cut("Story_Kitchen", "Day")
      call BagelC0P0_Fridge
      The fridge stood open, humming to itself. I had never seen the back of it before.
      [SetAnimation DOG001 ItemDecline]
      Mack was looking at the ceiling, like a man whose cousin has come to a wedding.
      [SetAnimation DOG001 SitFrontIdle]
      Gone were a ham, six eggs and the butter. The lettuce had been moved to one side, with care.
    Give him a minute to finish.
      [SetNPCPose POSTMAN POSTMAN_cross]
      I said that he had had a long journey, and we stood and listened to it wearing off.
      do PlayOneShotSound("event:/DogSFX/Generic/Eat")
      POSTMAN: That is a ham. That is the paper off a ham.
      call Cut("Story_Kitchen", "Day")
      call BagelC0P0_Fridge
      By the time we went in there was nobody there but Mack, and a lettuce.
  I tried the larder, the log basket and the oven. Then I went back to tell Percy that we had a loss to report.
  call Cut("Story_Hall", "Day")
  [RemoveSprite fridge]
  [SetPosition DOG001 OffScreenRight]
  call Prop("crate", "CrateOpen", "(1.3,-1.98)", 0.8)
  call Dog("DOG006", "(1.3,-2)", "SitFrontUnhappy")
  call Person("POSTMAN", "surprised", "Left")
  In the crate sat a beagle, a little out of breath, who had clearly been there all along.
  [meanwhile MoveNPC POSTMAN (-2.6,-0.1) 1]
  call CloseOn(1.1, 1)
  He had not eaten, he gave us to understand, since a distant childhood. There was butter on his eyebrow.
  call Wide(0.6)
  [meanwhile MoveNPC POSTMAN (-1.35,-0.1) 0.6]
  [SetAnimation DOG006 Custom_7]
  [SetNPCPose POSTMAN POSTMAN_cross]
  POSTMAN: The docket says eleven kilos. This is thirteen, and there will be excess to pay.
  [SetAnimation DOG006 SitFrontHappy]
  The docket also said “Bagel”. I signed for him, and he ate the carbon.
  call FactsAtSight("DOG006")
  call End("DOG006", "SC01_SCS01")

scene BagelC0P0_Fridge
  [RemoveNPC POSTMAN]
  [RemoveSprite crate]
  call Prop("fridge", "Fridge", "(-0.9,-1.9)", 0.9)
  call Dog("DOG001", "(1.5,-2)", "SitFrontSurprised")

scene BagelC1P1
  call Open("Story_Parlour", "Day")
  call Prop("crate", "CrateOpen", "(1.3,-1.98)", 0.8)
  call Dog("DOG006", "(1.3,-2)", "SitFrontUnhappy")
  [ShowTitleScreen Bagel "Chapter 1" "The Carrot" Bagel_Snapshot]
  Bagel had gone back into the crate with a ham inside him, and now he could not get out. He showed me: it was the sides.
  [SetAnimation DOG006 ItemPre]
  Meals would have to be brought. He was being very brave about it.
  call Enter("FILMER", "happy", "Left")
  FILMER: I do the village films. “Trapped Dog, Day Two”, take one, and could he look a bit more wedged?
  [SetAnimation DOG006 SitFrontUnhappy]
  He could.
  choose
    Pull, gently.
      [Move DOG006 (1.1,-2) 0.4]
      I took him under the arms. He breathed in, and the crate came too.
      [Move DOG006 (1.3,-2) 0.3]
      When I stopped he breathed out, and there was room for a cat on either side.
      [SetNPCPose FILMER FILMER_cross]
      FILMER: Is it me, or is he only stuck when you’re pulling?
    Butter the sides.
      call Emote("DOG006", "Treat")
      It works with rings. I did the left side, and went round to do the right.
      [SetAnimation DOG006 ItemEatA]
      When I came back, the left side needed doing.
      [SetNPCPose FILMER FILMER_surprised]
      FILMER: That’s half a pound. I think he’s getting stucker.
  call Show("carrot", "Carrot", "(0.3,-2.05)", 0.7)
  [SetAnimation DOG006 SitFrontSurprised]
  I rang the vet, who said carrots until he fits. He had never been so insulted, and he ate it.
  [MoveSprite carrot (1.3,-1.25) 0.4]
  [SetAnimation DOG006 ItemEatC]
  [meanwhile MoveNPC FILMER (-4.5,-0.1) 1]
  call CloseOn(0.9, 2)
  He began at the thin end and took four minutes, without once taking his eyes off the lens.
  call Hide("carrot")
  call Wide(1)
  [MoveNPC FILMER (-1.35,-0.1) 1]
  [SetNPCPose FILMER FILMER_happy]
  [SetAnimation DOG006 SitFrontIdle]
  FILMER: Nine thousand views by teatime! One man says that it has saved his marriage.
  [SetAnimation DOG006 SitFrontCurious]
  Kit held up the phone, across the room, so that he could see. There was a dog in it, with a carrot.
  call Emote("DOG006", "Exclamation")
  [SetNPCPose FILMER FILMER_worried]
  FILMER: Hang on, battery. Nobody do anything.
  [FlipNPC FILMER]
  [meanwhile MoveSprite crate (6,-1.98) 0.5]
  call Walk("DOG006", "Left", "(0.9,-2)", 0.3, "Custom_Sniff")
  Bagel went to have a word with that dog. He did not touch the sides.
  [FlipNPC FILMER]
  [SetNPCPose FILMER FILMER_surprised]
  [SetPosition DOG006 (0.8,-2)]
  [SetAnimation DOG006 SitFrontHappy]
  FILMER: I missed the rescue! Right, no more recordings, that dog is going out <i>live</i>.
  call StartOnce("OPEN_LIVESTREAM")
  call End("DOG006", "SC01_SCS02")

scene BagelC1P2
  call Open("Story_Hall", "Day")
  call Dog("DOG006", "(1.4,-2)", "SitFrontIdle")
  [ShowTitleScreen Bagel "Chapter 2" "Anything to Declare" Bagel_Snapshot]
  Travellers arriving in the hall are asked to have their pockets ready.
  [SetAnimation DOG006 SitFrontCurious]
  Nobody appointed him. He sat down on the cold tiles one morning, and it has been a border ever since.
  call Enter("CHILD", "calm", "Left")
  CHILD: Nothing to declare.
  call BagelSearches
  The officer sat, and looked at her coat, and was prepared to go on doing so until she had grown out of it.
  [SetNPCPose CHILD CHILD_cross]
  CHILD: It’s one crisp! It’s from <i>Tuesday</i>, and it’s been through the wash.
  [SetAnimation DOG006 ItemEat]
  It was destroyed on the premises.
  call Exit("CHILD", "Left")
  call Enter("VET", "calm", "Left")
  VET: I am a medical professional, and I have come to tell him that he is fat.
  call BagelSearches
  [SetNPCPose VET VET_worried]
  VET: Those are for frightened patients.
  [SetAnimation DOG006 SitFrontUnhappy]
  call Emote("DOG006", "Sweat")
  The officer became a frightened patient.
  choose
    Back up the doctor.
      [SetAnimation DOG006 SitFrontCurious]
      I said that he had never been frightened of anything but a closed shop.
      [SetAnimation DOG006 LieFrontIdle]
      The officer lay down and allowed one leg to tremble. It was the one nearest to her bag.
      [SetNPCPose VET VET_cross]
      VET: That is not even how it presents. Oh, look at it, though.
    Vouch for the officer.
      call Emote("DOG006", "Sweat")
      I said that he had been under a good deal of strain, what with the crisp.
      [SetNPCPose VET VET_cross]
      VET: I have been lied to by experts, and most of them were spaniels.
      [SetAnimation DOG006 GreetPre]
      The officer offered her his pulse.
  [SetNPCPose VET VET_cross]
  [SetAnimation DOG006 ItemEatA]
  VET: One. And get him off those tiles, they are no good for his elbows.
  call Exit("VET", "Left")
  call Enter("TOBIN", "calm", "Left")
  TOBIN: Ha! I have had a bath, I have changed my apron, and I have been nowhere near an oven since Sunday.
  [SetNPCPose TOBIN TOBIN_cross]
  TOBIN: Search away, my friend. You have met your master!
  call BagelSearches
  The officer went all round him twice. Then he sat down and looked at the hat.
  [SetNPCPose TOBIN TOBIN_surprised]
  call Show("croissant", "Croissant", "(-1.35,1.5)", 0.8)
  [MoveSprite croissant (0.3,-2.05) 0.6]
  TOBIN: It was only there to keep warm.
  [SetAnimation DOG006 SitFrontSurprised]
  call Emote("DOG006", "Hearts")
  I have seen Bagel eat a candle. I had never before seen him stop and smell something first.
  call Hide("croissant")
  [SetAnimation DOG006 ItemEatC]
  [SetNPCPose TOBIN TOBIN_calm]
  TOBIN: All butter. Somebody has brought that dog up properly, you know, at some time.
  [HideDialogue]
  [UnlockDogFav DOG006 food_fav]
  call Exit("TOBIN", "Left")
  call Light("Lamp", 2)
  call Walk("DOG006", "Left", "(0,-2)", 0.8, "SitFrontIdle")
  That left me. I live here, and I had assumed there was some sort of separate queue.
  call CloseOn(0, 3)
  He sat by my left pocket through supper, the washing-up and most of a programme about canals.
  [SetAnimation DOG006 GreetPre]
  He wasn’t cross. He only wanted me to have the chance to say it myself.
  call Show("biscuit", "Biscuit", "(-1.3,-2.05)", 0.85)
  At ten I owned up to one biscuit, which I carry in case of dogs.
  [SetAnimation DOG006 SitFrontCurious]
  He didn’t take it. He looked it over, and then he looked at the pocket again, to see what there would be afterwards.
  choose
    Promise always to carry one.
      do SetVariable("BagelPocket", 1)
      I fetched another from the tin and let him watch it go in.
      call Walk("DOG006", "Left", "(0.3,-2)", 0.2, "Custom_Sniff")
      He checked it through the cloth, and checked again in case it had been a dream.
      call Hide("biscuit")
      [SetAnimation DOG006 ItemEat]
      Only then did he eat the first. I have not had a clean left pocket since.
    Show him where the tin lives.
      do SetVariable("BagelPocket", 2)
      call Hide("biscuit")
      call Cut("Story_Kitchen", "Lamp")
      [SetAnimation DOG006 SitFrontSurprised]
      I lifted him up to the top shelf and took off the lid. There were forty or so, all just lying there.
      [SetAnimation DOG006 SitFrontIdle]
      I explained that they would still be there tomorrow, and that this is how a shelf works.
      [SetAnimation DOG006 ItemEat]
      He thought it a beautiful religion, but he ate the one from the pocket to be safe.
  call Cut("Story_Hall", "Night")
  call Prop("cushion", "Cushion", "(0,-2.1)", 1.1)
  [SetPosition DOG006 (0,-1.7)]
  [SetAnimation DOG006 LieFrontIdle]
  The doctor was right about the tiles, so the service has been issued with a cushion.
  [SetAnimation DOG006 LieFrontSleep]
  The border is now closed from ten until six, although the nose keeps a small night staff.
  call GiveOnce("BagelC1P2", "Furniture", "Bed_Cushion2x2", 1)
  if GetLoyalty("DOG001") == 4
    call StartOnce("TUTORIAL_ADD_FURNITURE_BED")
  call FactsOfCharacter("DOG006")
  call End("DOG006", "SC01_SCS03")

scene BagelSearches
  call Walk("DOG006", "Left", "(0.9,-2)", 0.4, "Custom_Sniff")
  [Wait 1]
  [SetAnimation DOG006 SitFrontIdle]
  [Move DOG006 (1.4,-2) 0.2]

scene BagelC1P3
  call Open("Story_Garden", "Dawn")
  call Prop("hole", "Hole", "(1.3,-2)", 0.8)
  call Person("CHILD", "surprised", "Left")
  [ShowTitleScreen Bagel "Chapter 3" "The Rounds" Bagel_Snapshot]
  CHILD: He’s escaped! There’s a tunnel, and his bed is only a cushion with a jumper in it!
  I had rung the warden, the vet and the bus company, and was just describing his ears to the police.
  call Dog("DOG006", "OffScreenRight", "StandSideIdle")
  call Walk("DOG006", "Left", "(1.3,-2)", 1.8, "SitFrontCurious")
  He came and listened, and wondered if breakfast would be long.
  [SetNPCPose CHILD CHILD_cross]
  CHILD: This tunnel’s got <i>moss</i> on it. He’s been doing it for ages.
  [SetAnimation DOG006 Custom_7]
  Asked where he had been, he maintained that he had been behind me the whole time.
  Next morning we followed him. What comes next is from Wren’s notebook.
  call Cut("Story_Square", "Dawn")
  [RemoveSprite hole]
  [SetNPCPose CHILD CHILD_calm]
  [SetPosition DOG006 OffScreenRight]
  [AddSpine cat cat CAT (5,-2) 0.75]
  [FadeIn]
  call Walk("DOG006", "Left", "(1.3,-2)", 1.6, "Custom_6")
  CHILD: 6.05, Dunn’s the baker’s, back door. Suspect is called Toffee here, and gets a crust.
  call Walk("DOG006", "Right", "OffScreenRight", 1.4, "StandSideIdle")
  [AnimateSpine cat Walk true]
  [MoveSpine cat (1.4,-2) 1.6]
  [meanwhile AnimateSpine cat Idle true]
  CHILD: 6.12, we are seen by a cat. Cat has a parcel, and doesn’t want any questions either.
  CHILD: 6.13, my assistant asks if I could go a bit slower.
  [FlipSpine cat]
  [meanwhile AnimateSpine cat Run true]
  [MoveSpine cat (5,-2) 0.7]
  [RemoveSpine cat]
  call Cut("Story_Bakery", "Day")
  [SetPosition DOG006 (1.4,-2)]
  [SetAnimation DOG006 SitFrontUnhappy]
  CHILD: 6.20, the French one. Suspect is called Gaston, and has a limp.
  [SetAnimation DOG006 StandFrontExcited]
  CHILD: 6.31, the supermarket, no limp. Suspect is Employee of the Month.
  [SetAnimation DOG006 ItemEat]
  [SetNPCPose CHILD CHILD_surprised]
  CHILD: 6.40, Mr Crumb’s! He’s <i>retired</i>, and he got up specially.
  choose
    Ask Tobin what he calls him.
      [SetAnimation DOG006 SitFrontHappy]
      I put my head in at the hatch. Tobin said that he had never seen that dog before, and hid a small plate.
      [SetNPCPose CHILD CHILD_calm]
      CHILD: The plate’s got “Mr President” on it.
      [SetAnimation DOG006 Custom_7]
      The President was not taking questions.
    Stay behind the pillar box.
      [SetAnimation DOG006 ItemEatB]
      We kept down, and listened to a man asking a beagle for his honest opinion of a scone.
      [SetNPCPose CHILD CHILD_cross]
      CHILD: 6.44, my assistant’s stomach has nearly given us away.
      [SetAnimation DOG006 ItemPre]
      The suspect felt that he could not say, on the strength of one.
  The warden’s file says “lost, five times”. I have never seen anybody less lost in my life.
  That made four, and I thought we should be going home. But he turned down Mill Lane, and he stopped trotting.
  call Cut("Story_Square", "Grey")
  do StopMusic()
  [RemoveNPC CHILD]
  call Prop("shutter", "Shutter", "(0.6,-1.8)", 1.1)
  [OrderSprite shutter -3]
  [SetPosition DOG006 OffScreenLeft]
  [FadeIn]
  call Walk("DOG006", "Right", "(0.4,-2)", 3.2, "StandSideIdle")
  You can still read “Hobb, Family Baker” if you know that it is there.
  call CloseOn(0.5, 4)
  [SetAnimation DOG006 SitFrontIdle]
  He didn’t do the limp, or the eyes. He sat on one side of the step, leaving room for people to get by.
  At seven the church clock struck, and he watched the bottom of the shutter.
  do PlayOneShotSound("event:/Story/VillageBell")
  [HideDialogue]
  [SetAnimation DOG006 SitFrontCurious]
  [Wait 2.5]
  call Wide(2)
  call Walk("DOG006", "Right", "(1.4,-2)", 0.9, "SitFrontIdle")
  call Enter("CHILD", "worried", "Left")
  CHILD: Gran says they had a puppy in a flour bin. Then one Tuesday they just didn’t open.
  CHILD: I’m not putting this one in the book.
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG006 SitFrontSurprised]
  He saw us then. It is hard to hide behind a lamp post with somebody who is taking notes.
  choose
    Have a proper door put in the fence.
      do SetVariable("BagelRounds", 1)
      call Cut("Story_Garden", "Day")
      call BagelC1P3_Home("CARPENTER")
      A dog of ten should not have to go to work on his stomach. Magda came the same day.
      CARPENTER: Swings both ways. Wider coming home.
      [SetAnimation DOG006 Custom_7]
      He still uses the tunnel on Sundays, to keep his hand in.
      call Exit("CARPENTER", "Left")
    Go with him from now on.
      do SetVariable("BagelRounds", 2)
      call Cut("Story_Bakery", "Dawn")
      call BagelC1P3_Home("TOBIN")
      I set the alarm for ten to six. I have been told to hang back at the French one, as I spoil the limp.
      [SetNPCPose TOBIN TOBIN_happy]
      TOBIN: Two of you! Well, you can have a crust as well, but I want to see you sit.
      [SetAnimation DOG006 SitFrontIdle]
      At Hobb’s I take the other side of the step.
      call Exit("TOBIN", "Left")
  call Enter("CHILD", "calm", "Left")
  CHILD: There’s one more thing. At the station there was a man asking the way here, and he wanted to know how cold your larder is.
  [SetAnimation DOG006 SitFrontCurious]
  call Emote("DOG006", "Treat")
  CHILD: He had grey fur all over his trousers. I’ll send you the full report.
  [SetAnimation DOG006 StandFrontExcited]
  Bagel had heard nothing after “larder”, and it was, after all, nearly time for breakfast.
  call SendOnce("MackC1P1Email1")
  call StartOnce("MESSAGES")
  call End("DOG006", "SC01_SCS04")

scene BagelC1P3_Home($who)
  [RemoveSprite shutter]
  [RemoveNPC CHILD]
  [SetAnimation DOG006 SitFrontHappy]
  call Person($who, "calm", "Left")

scene BagelC2P1
  call Open("Story_Kitchen", "BDB6D9")
  do StopMusic()
  call Dog("DOG006", "(1.3,-2)", "LieFrontIdle")
  call Prop("books", "Books", "(-2.1,-2)", 0.7)
  [ShowTitleScreen Bagel "Chapter 4" "Half" Bagel_Snapshot]
  Midnight, and the accounts.
  do PlayOneShotSound("event:/SFX/UI/WoofBookTextEntry")
  Everybody had been fed. I had been about to be, at about six.
  Biscuits, forty. Biscuits, sixty.
  do PlayOneShotSound("event:/DogSFX/Generic/Idle")
  [SetAnimation DOG006 SitFrontSurprised]
  A stomach spoke.
  [SetAnimation DOG006 SitFrontCurious]
  call Emote("DOG006", "Question")
  Bagel checked. It wasn’t his.
  call Walk("DOG006", "Left", "(0,-2)", 1, "Custom_Sniff")
  He tried my hands. Ink.
  if GetVariable("BagelPocket") == 1
    He tried the left pocket. I had promised, and for the first time I had forgotten.
  else
    He looked up at the tin. The lid was off, and it was not baking day until tomorrow.
  [SetAnimation DOG006 SitFrontUnhappy]
  He tried my breath. Nothing since toast.
  call Emote("DOG006", "Exclamation")
  [SetAnimation DOG006 StandFrontSurprised]
  He had not known that it could happen to people.
  choose
    Tell him that it’s nothing.
      [SetAnimation DOG006 SitFrontCurious]
      “It’s nothing,” I said.
      call Emote("DOG006", "Sweat")
      He knew that. It was what was the matter.
      [SetAnimation DOG006 StandFrontIdle]
      He stood up.
    Go on adding.
      [SetAnimation DOG006 GreetPre]
      Biscuits, ninety.
      call Emote("DOG006", "Dots")
      A paw, on the ninety.
      [SetAnimation DOG006 StandFrontIdle]
      Then no paw.
  [HideDialogue]
  call Walk("DOG006", "Right", "OffScreenRight", 2, "StandSideIdle")
  do PlayOneShotSound("event:/DogSFX/Generic/Scratch")
  A floorboard.
  do PlayOneShotSound("event:/SFX/UI/BoxOpen")
  Something heavy, being moved off something else.
  call Show("biscuit", "Biscuit", "(3.9,-1)", 0.8)
  [meanwhile MoveSprite biscuit (0.2,-1) 3]
  call Walk("DOG006", "Left", "(1.3,-2)", 3, "StandSideIdle")
  It was one from his first day. It was the one for if everything shut.
  [MoveSprite biscuit (-0.2,-2.05) 0.5]
  [SetAnimation DOG006 SitFrontIdle]
  call CloseOn(0.5, 3)
  He looked at me.
  [SetAnimation DOG006 ItemHover]
  He looked at it.
  A thread of something reached the floor.
  [HideDialogue]
  call Walk("DOG006", "Right", "(1.6,-2)", 0.5, "StandSideIdle")
  call Emote("DOG006", "Sweat")
  [Wait 1.2]
  call Walk("DOG006", "Left", "(1,-2)", 0.4, "Custom_Sniff")
  [RemoveSprite biscuit]
  call Show("half", "BiscuitHalf", "(-0.2,-2.05)", 0.85)
  [SetAnimation DOG006 ItemEat]
  Well, he is not made of stone.
  [SetAnimation DOG006 Custom_Sniff]
  [MoveSprite half (-0.9,-2.05) 1.5]
  The rest came across the floor, an inch at a time.
  [FlipDog DOG006 Right]
  [SetAnimation DOG006 StandSideIdle]
  [Move DOG006 (0.8,-2) 0.2]
  do PlayMusic("event:/Music/DogStory")
  He faced the wall, so as not to have to see.
  choose
    Eat it.
      do SetVariable("BagelHalf", 1)
      [MoveSprite half (-0.9,-0.6) 0.8]
      call Hide("half")
      Oats, liver, floorboard.
      [SetAnimation DOG006 SitFrontCurious]
      He turned round to see it go down. His throat went when mine did.
      [SetAnimation DOG006 SitFrontHappy]
      I said that I was full.
    Pretend to, and keep it.
      do SetVariable("BagelHalf", 2)
      [MoveSprite half (-1.5,-1.2) 0.5]
      call Hide("half")
      I made the noises, and slid it into the left pocket.
      [SetAnimation DOG006 SitFrontCurious]
      He knew, of course. He knows what was in there in March.
      [SetAnimation DOG006 SitFrontHappy]
      But he understands about keeping one for if everything shuts.
  call Wide(2)
  [SetAnimation DOG006 ItemPre]
  There were five crumbs on the floor.
  [SetAnimation DOG006 ItemDecline]
  He left me those as well.
  call Cut("Story_Kitchen", "Dawn")
  [RemoveSprite books]
  call Prop("frame", "Frame", "(-1.2,-2)", 0.9)
  [SetPosition DOG006 (1,-2)]
  [SetAnimation DOG006 SitFrontIdle]
  They are under glass now. Visitors take them for seeds.
  [SetAnimation DOG006 SitFrontCurious]
  The accounts came out wrong, by the way. I had put him under Outgoings.
  call Bark("DOG006", "SitFrontHappy")
  And at six each evening somebody comes and barks at me until I have had my supper.
  call End("DOG006", "SC01_SCS05")

scene BagelC4P3
  call Open("Story_Surgery", "Day")
  call Prop("scales", "Scales", "(1.4,-2)", 0.9)
  call Dog("DOG006", "(1.4,-1.75)", "SitFrontHappy")
  call Person("VET", "cross", "Left")
  [ShowTitleScreen Bagel "Chapter 5" "In No Particular Order" Bagel_Snapshot]
  VET: Fourteen kilos, and he has a foot on the wall. From now on you will reward him with things that are not food.
  [SetAnimation DOG006 SitFrontCurious]
  call Emote("DOG006", "Question")
  Bagel asked to have this repeated.
  [SetNPCPose VET VET_calm]
  VET: Find ten that he likes, and write them down. There must be ten, he has been alive for years.
  call Cut("Story_Parlour", "Day")
  [RemoveNPC VET]
  [RemoveSprite scales]
  [SetPosition DOG006 (1.4,-2)]
  [SetAnimation DOG006 SitFrontIdle]
  call Person("CHILD", "calm", "Left")
  CHILD: I’ll hold things up and count the wags. We’re going from the bottom, like on the radio.
  [SetAnimation DOG006 SitFrontHappy]
  <b>Ten:</b> the noise of the fridge.
  <b>Nine:</b> the noise of somebody thinking about going to the fridge.
  [SetNPCPose CHILD CHILD_cross]
  CHILD: Those are food, really. So are eight and seven.
  [SetAnimation DOG006 StandFrontExcited]
  Eight was toddlers, and seven was picnics that other people are having.
  [SetNPCPose CHILD CHILD_calm]
  [GiveToy DOG006 TOY_SQ_T1]
  [SetAnimation DOG006 ItemPlay]
  <b>Six:</b> anything that squeaks. He keeps hoping that it is the wrapper.
  [RemoveToy DOG006]
  [SetAnimation DOG006 SitFrontIdle]
  We were stuck on five until the middle of the afternoon.
  choose
    Try the place behind his ears.
      [SetAnimation DOG006 PettingMinigameSuccess]
      I tried it. A back leg started up, and his eyes went in different directions.
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: I dropped my sandwich just then, and I picked it up again, and he <i>missed</i> it.
      [SetAnimation DOG006 PettingMinigamePostSuccess]
      <b>Five:</b> that. He has asked that it go no further.
    Try a song.
      call Emote("(-0.5,1)", "Music")
      [SetNPCPose CHILD CHILD_happy]
      We gave him “Ten Fat Sausages”, as being within his range.
      [SetAnimation DOG006 Custom_4]
      He came in at the first one to go bang, and mourned each of the others by name.
      [SetAnimation DOG006 SitFrontHappy]
      <b>Five:</b> opera.
  call Dog("DOG001", "OffScreenRight", "StandSideIdle")
  call Exit("CHILD", "Left")
  call Walk("DOG006", "Left", "(-1.1,-2)", 1.2, "SitFrontIdle")
  call Walk("DOG001", "Left", "(1.2,-2)", 1.8, "LieFrontSleep")
  [SetAnimation DOG006 LieFrontHappy]
  <b>Four:</b> Mack, who once pushed a supper across a floor. Bagel has never so much as looked at his bowl since.
  [SetAnimation DOG006 LieFrontIdle]
  He has looked <i>near</i> it.
  if GetVariable("BagelRounds") == 2
    <b>Three:</b> the other side of the step at Hobb’s, when there is somebody on it.
  else
    <b>Three:</b> his door in the fence. Wren counted more wags for coming in than for going out.
  call Walk("DOG001", "Right", "OffScreenRight", 1.8, "StandSideIdle")
  call Enter("WALKER", "surprised", "Right")
  [SetAnimation DOG006 SitFrontSurprised]
  WALKER: Can’t stop, they’ve seen a pigeon! Did you hear that Tarn Farm has sold the cattle?
  [SetNPCPose WALKER WALKER_worried]
  WALKER: The old dog’s still in the yard. He’s got all the buckets in one corner and he won’t let them… Rupert, <i>no</i>!
  call Exit("WALKER", "Right")
  I wrote “Tarn Farm” on my hand, and we went on.
  call Enter("CHILD", "calm", "Right")
  call Show("list", "List", "(0.1,-2.05)", 0.7)
  [SetAnimation DOG006 ItemHover]
  CHILD: Two is this list. I did it on the paper that the bacon came in.
  choose
    Read it out to him.
      [SetAnimation DOG006 SitFrontHappy]
      I read it slowly. He had never heard so many good things one after another, and he came closer to hear better.
      [MoveSprite list (-0.9,-1.6) 0.3]
      call Hide("list")
      [SetAnimation DOG006 ItemEatA]
      I was left holding the corner with the date.
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: Well, it <i>was</i> on the list.
    Have him sign it.
      [SetAnimation DOG006 GreetPre]
      We inked a paw. He read the document through with his nose, as one should before signing anything.
      [MoveSprite list (-0.9,-1.6) 0.3]
      call Hide("list")
      [SetAnimation DOG006 ItemEatB]
      He agreed with every word, and has kept a copy.
      [SetNPCPose CHILD CHILD_surprised]
      CHILD: He’s eaten it! It had all the others <i>on</i> it!
  [SetNPCPose CHILD CHILD_worried]
  I said that it was a pity, as I had not got to number one. I supposed it was my left pocket.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: I thought so too, so I did a test. I hung your coat on the door with a biscuit in it, and you were over there without one.
  call Walk("DOG006", "Right", "(-0.9,-2)", 0.3, "LieFrontHappy")
  I asked which he had gone and sat by.
  [SetNPCPose CHILD CHILD_happy]
  CHILD: The coat. But he kept looking at you.
  call Emote("DOG006", "Heart")
  I have had that put on his medical record.
  call End("DOG006", "SC01_SCS06")

scene BagelC4P4
  call Open("Story_Garden", "Dusk")
  call Prop("hole", "Hole", "(-1.2,-2)", 0.9)
  call Dog("DOG006", "(1.3,-2)", "SitFrontHappy")
  [ShowTitleScreen Bagel "Chapter 6" "The Map" Bagel_Snapshot]
  There is a hole in the lawn with nothing in it, and it is not to be filled in. I had better explain backwards.
  call BagelC4P4_Earlier("Story_Garden", "Day")
  [SetAnimation DOG006 SitFrontIdle]
  [GiveToy DOG006 TOY_BALL_T0]
  <b>An hour earlier.</b> Bagel came to the back door with earth on his nose and presented me with a map.
  [SetAnimation DOG006 ItemToy]
  It was round, and wet, and it squeaked.
  I said that it looked very like his best ball. He gave me the look that one gives people who hold maps upside down.
  call BagelC4P4_Earlier("Story_Garden", "Day")
  [RemoveToy DOG006]
  [FadeSprite hole 0.35 0]
  [FlipDog DOG006 Left]
  [SetPosition DOG006 (0.6,-2)]
  [SetAnimation DOG006 Custom_Sniff]
  <b>Ten minutes before that.</b> The ball was safely buried, and the place patted flat, and nobody would ever find it.
  [SetAnimation DOG006 SitFrontSurprised]
  call Emote("DOG006", "Exclamation")
  Nobody would ever find it.
  [SetAnimation DOG006 SitFrontCurious]
  Somebody reliable ought to have a note of the spot. It would need to be a thing that smelled of exactly there.
  call Emote("DOG006", "Idea")
  [SetAnimation DOG006 Custom_Dig]
  [meanwhile FadeSprite hole 1 2]
  Luckily he knew where to get one.
  call BagelC4P4_Earlier("Story_Glasshouse", "Day")
  [FadeSprite hole 0 0]
  [SetPosition DOG006 (1.4,-2)]
  [GiveToy DOG006 TOY_BALL_T0]
  [SetAnimation DOG006 ItemToy]
  call Person("NEIGHBOUR", "cross", "Left")
  <b>That morning.</b> Sites were viewed.
  NEIGHBOUR: Not under the Duchess of Kent. If he must, he may go next to the yellow one, which needs a fright.
  [SetAnimation DOG006 SitFrontIdle]
  I said I couldn’t think what had got into him. He has never buried anything; he has always felt that the safest place is inside Bagel.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: It is the same as bulbs. One doesn’t put a thing in the ground unless one expects to be there in the spring.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: That was a remark about bulbs.
  call BagelC4P4_Earlier("Story_Square", "Dawn")
  [RemoveNPC NEIGHBOUR]
  [RemoveToy DOG006]
  call Prop("shutter", "Shutter", "(0.6,-1.8)", 1.1)
  [OrderSprite shutter -3]
  [SetPosition DOG006 (0.4,-2)]
  [SetAnimation DOG006 SitFrontIdle]
  if GetVariable("BagelRounds") == 2
    <b>Seven o’clock.</b> We were on the step at Hobb’s, a side each, as usual.
  else
    <b>Seven o’clock.</b> I had come out for milk, and found him on the step at Hobb’s.
  do PlayOneShotSound("event:/Story/VillageBell")
  [MoveSprite shutter (0.6,-1.7) 0.15]
  [MoveSprite shutter (0.6,-1.8) 0.15]
  [SetAnimation DOG006 StandFrontSurprised]
  The clock struck, and the shutter went up about a foot.
  call Walk("DOG006", "Right", "(1.4,-2)", 0.6, "SitFrontSurprised")
  call Enter("CARPENTER", "calm", "Left")
  Magda came out from under it, backwards.
  CARPENTER: It’s to be a bicycle shop. Found this behind the flour bin.
  call Show("ball", "Ball", "(0.2,-2.05)", 0.8)
  [SetAnimation DOG006 Custom_Sniff]
  [FlipDog DOG006 Left]
  It was small and bald, with toothmarks in it the size of rice.
  [SetNPCPose CARPENTER CARPENTER_worried]
  CARPENTER: He can look inside. If he wants.
  choose
    Go in with him.
      call Exit("CARPENTER", "Left")
      call Light("9C8E86", 1)
      call Walk("DOG006", "Left", "(1,-2)", 0.6, "StandSideIdle")
      It was a bare room with a pale square where the oven had been.
      [SetAnimation DOG006 Custom_Sniff]
      He went once round the edge, and stood for a moment in the corner where it used to be warm.
      call Light("Dawn", 1)
      call Enter("CARPENTER", "calm", "Left")
      [SetAnimation DOG006 SitFrontIdle]
      There was nothing to eat, and he had made quite sure. He came out ahead of me.
    Leave it up to him.
      [SetAnimation DOG006 LieFrontIdle]
      He lay down and put his nose under the shutter, as far as the eyebrows.
      I counted four long breaths. I think he was reading the last page.
      [SetAnimation DOG006 Custom_2]
      [SetNPCPose CARPENTER CARPENTER_calm]
      Then he sneezed, and that was the last of Hobb’s flour.
  call Hide("ball")
  [GiveToy DOG006 TOY_BALL_T0]
  [SetAnimation DOG006 ItemPlay]
  call Emote("DOG006", "Music")
  He picked up the ball, and after nine years it had one squeak left. It has turned out to have the same one a great many times.
  [HideDialogue]
  [UnlockDogFav DOG006 toy_fav]
  [SetNPCPose CARPENTER CARPENTER_happy]
  We came home past four bakeries. He couldn’t call at any of them, with his mouth full, and he didn’t put it down.
  call Cut("Story_Garden", "Dusk")
  [RemoveNPC CARPENTER]
  [RemoveSprite shutter]
  [RemoveToy DOG006]
  [FadeSprite hole 1 0]
  [SetPosition DOG006 (1.3,-2)]
  [SetAnimation DOG006 SitFrontHappy]
  call Show("ball", "Ball", "(0.1,-2.05)", 0.8)
  <b>Now.</b> So the treasure is in the lawn, where it will keep, and I have the only map.
  choose
    Follow the map.
      [meanwhile MoveSprite ball (-1.2,-1.7) 1.2]
      call Walk("DOG006", "Left", "(0.5,-2)", 1.2, "StandSideHappy")
      I took ten paces, squeaking at each, and came to a hole.
      [SetAnimation DOG006 StandFrontSurprised]
      I put the map down in it for a moment, to look round. And there was the ball!
      [SetAnimation DOG006 StandFrontExcited]
      He could hardly believe how well it had worked. We are to do it again tomorrow.
    Promise to guard it.
      [MoveSprite ball (0.1,-1) 0.6]
      I swore that it should not fall into the hands of the cat.
      [SetAnimation DOG006 GreetPre]
      We shook on it. He went and looked into the hole, and was glad to see how well hidden everything was.
      [SetAnimation DOG006 SitFrontHappy]
      He may want it tomorrow, he thinks, or the day after. There is no rush.
  call Hide("ball")
  if GetVariable("BagelHalf") == 2
    The map lives in my left pocket, with half a biscuit. It is getting to be quite an estate.
  else
    The map lives in my left pocket. I once ate half a biscuit of his, so it is all in the family.
  call Cut("Story_Kitchen", "Night")
  [RemoveSprite hole]
  [SetPosition DOG006 (0.9,-2)]
  [SetAnimation DOG006 LieFrontSleep]
  call Prop("bowl", "Bowl", "(-1,-2)", 0.8)
  if GetVariable("BagelPocket") == 1
    He went to bed without checking it. He has never done that before.
  else
    He went to bed without looking up at the tin. He has never done that before.
  call Show("bit", "BiscuitHalf", "(-1,-1.62)", 0.55)
  call CloseOn(0, 4)
  When I came to wash his bowl there was a piece of supper in it, pushed to one side, for the morning.
  [SetAnimation DOG006 LieFrontIdle]
  call Hide("bit")
  It lasted until ten past two. But I think we all felt that it was a start.
  call End("DOG006", "SC01_SCS07")

scene BagelC4P4_Earlier($place, $hour)
  [HideDialogue]
  do PlayOneShotSound("event:/SFX/UI/Randomise")
  [Fade FFF4DC 1 0.4]
  [SetBackground zones {$place}]
  call Light($hour, 0)
