# Otto. Kept: OttoOffice (1 secretary, 2 treasurer), OttoHole (1 a right of way, 2 planted), OttoSeat (1 the floor, 2 a cushion).

scene OttoC0P0
  call Open("Story_Hall", "Day")
  call Dog("DOG008", "OffScreenRight", "StandSideIdle")
  call Person("MAYOR", "happy", "Left")
  [ShowTitleScreen Otto Arrival "Through an Interpreter" Otto_Snapshot]
  MAYOR: The Chairman is not asking for a home, you understand. He has agreed to look at one, and I am here to interpret.
  call Walk("DOG008", "Left", "(1,-2)", 1.6, "Custom_Sniff")
  The Chairman went along the skirting board, and went on going along it until the rest of him had come in.
  [SetAnimation DOG008 Custom_2]
  [SetNPCPose MAYOR MAYOR_calm]
  MAYOR: He says that he is moved to find here, as in so many of our older homes, a living link with the dust of former times.
  call Cut("Story_Kitchen", "Day")
  [SetPosition DOG008 (1.3,-2)]
  call Bark("DOG008", "StandFrontUnhappy")
  Under the cooker he found a pea. He spoke for six minutes, turning from time to time to point at me.
  [SetNPCPose MAYOR MAYOR_worried]
  MAYOR: He says, “Pea.”
  [SetAnimation DOG008 SitFrontIdle]
  I felt that I should say something for the house.
  choose
    Point out the lovely view.
      [SetAnimation DOG008 SitFrontSurprised]
      [Move DOG008 (1.3,-0.6) 0.6]
      I picked him up to show him the window. He went rigid, like a draught excluder, and shut his eyes until it was over.
      [Move DOG008 (1.3,-2) 0.5]
      [SetAnimation DOG008 Custom_3]
      [SetNPCPose MAYOR MAYOR_surprised]
      MAYOR: I don’t think I can put that into English. The Chairman is never lifted.
      [SetAnimation DOG008 ItemDecline]
      MAYOR: He deals with things up to eight inches. Anything above that is hearsay.
    Get down and see for yourself.
      [SetAnimation DOG008 SitFrontSurprised]
      I lay on the lino with my cheek beside his. It is another house down there, and I would not have bought it.
      [SetAnimation DOG008 SitFrontCurious]
      I mentioned that there was a nice window, higher up.
      [SetNPCPose MAYOR MAYOR_calm]
      MAYOR: He says that anything above eight inches is hearsay. But nobody has ever come down to the site before.
  call Cut("Story_Parlour", "Day")
  call Prop("sofa", "Sofa", "(0.9,-1.7)", 0.75)
  [OrderSprite sofa -3]
  [SetPosition DOG008 (1.3,-2)]
  [SetAnimation DOG008 SitFrontIdle]
  [SetNPCPose MAYOR MAYOR_calm]
  do StopMusic()
  In front of the sofa he stopped, and looked up, and made one very small noise.
  I waited for the English.
  [SetNPCPose MAYOR MAYOR_worried]
  [SetAnimation DOG008 ItemDecline]
  MAYOR: That was not for the record.
  do PlayMusic("event:/Music/DogStory")
  [SetNPCPose MAYOR MAYOR_happy]
  MAYOR: Now you must ask if there is any other business, or he can’t stop.
  call Bark("DOG008", "SitFrontHappy")
  There was. He would need an office, and one was being unloaded in the hall, with air holes.
  MAYOR: And he says that you may stay! He puts it more strongly, but it is a young language, and has no word for “please”.
  call FactsAtSight("DOG008")
  call End("DOG008", "SC01_SCS01")

scene OttoC1P1
  call Open("Story_Hall", "Day")
  call Prop("crate", "Crate", "(1.3,-1.95)", 0.72)
  call Dog("DOG008", "OffScreenRight", "SitFrontIdle")
  call Person("TOBIN", "cross", "Left")
  [ShowTitleScreen Otto "Chapter 1" "By Appointment" Otto_Snapshot]
  I came down to let Otto out of his crate, and was shown to a seat.
  TOBIN: There’s a queue! I’ve been here since seven, and I only came to bring back your colander.
  do PlayOneShotSound("event:/Story/Knock")
  call Emote("(1.3,0)", "Grumble")
  From inside came the sound of somebody going through papers, with his teeth.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: He’s had Mack in there twenty minutes. Do you think it’s about the pea?
  call Dog("DOG001", "(1.2,-2)", "SitFrontUnhappy")
  call Walk("DOG001", "Left", "OffScreenLeft", 2.6, "StandSideIdle")
  Mack came out backwards, and left without meeting our eyes. He has been put in charge of the gate, which he had thought was a hobby.
  do PlayOneShotSound("event:/DogSFX/Dachshund/Bark")
  [SetNPCPose TOBIN TOBIN_happy]
  TOBIN: That’s you! Don’t mention his legs, and don’t accept the first offer.
  call Exit("TOBIN", "Left")
  [RemoveSprite crate]
  call Prop("crateOpen", "CrateOpen", "(0.9,-1.95)", 0.72)
  [SetPosition DOG008 (0.9,-2)]
  [SetAnimation DOG008 SitFrontIdle]
  call CloseOn(0.3, 2)
  I went in as far as the shoulders. He let me kneel there while he finished what he was doing.
  [SetAnimation DOG008 SitFrontCurious]
  At the allotments he had forty members, until they got a website. He has called a meeting every night since, and nobody has come.
  call Show("clipboard", "Clipboard", "(-1.1,-2.05)", 0.6)
  [SetAnimation DOG008 GreetPre]
  A meeting needs three, and two posts were vacant.
  choose
    Stand for Secretary.
      do SetVariable("OttoOffice", 1)
      [SetAnimation DOG008 Custom_Sniff]
      I was asked for a specimen of my handwriting, and he ate it.
      [SetAnimation DOG008 SitFrontHappy]
      It seems to have been clear and well spaced.
      call Emote("DOG008", "Sparkle")
      I am to take down everything that he says, and put in the words afterwards.
    Stand for Treasurer.
      do SetVariable("OttoOffice", 2)
      call Show("biscuit", "Biscuit", "(-0.2,-2.05)", 0.8)
      [SetAnimation DOG008 ItemPre]
      I was asked to declare my assets, and turned out my pocket.
      call Hide("biscuit")
      [SetAnimation DOG008 ItemEat]
      They were audited.
      [SetAnimation DOG008 SitFrontHappy]
      call Emote("DOG008", "Sparkle")
      I am to have sole charge of the tin, and he is to have sole charge of me.
  call Wide(1)
  call Hide("clipboard")
  call Show("list", "List", "(-1.5,-2.05)", 1)
  call Walk("DOG008", "Left", "(0.3,-2)", 0.8, "SitFrontIdle")
  Then he came out, pushing the rota ahead of him. Everybody has a square, with a toothmark for each duty.
  [SetAnimation DOG008 SitFrontCurious]
  Mine goes right across the week, Sundays too, and is the only one that has been licked.
  I asked if there was any other business.
  [SetAnimation DOG008 PettingMinigameSuccess]
  There was a place behind his left ear. It was not on the agenda, and we took it as read.
  call End("DOG008", "SC01_SCS02")

scene OttoC1P2
  call Open("Story_Garden", "Day")
  call Prop("hole", "Hole", "(0.9,-2)", 0.4)
  call Dog("DOG008", "(-1.2,-2)", "SitFrontCurious")
  [SetDialogueBox yarnsprites Box_Paper]
  [ShowTitleScreen Otto "Chapter 2" "Further to Mine" Otto_Snapshot]
  <i>Dear Mrs Thistlewood, I am directed by the Chairman to say that there is a hole under your fence, the size of an egg.</i>
  call Bark("DOG008", "SitFrontIdle")
  <i>He would be glad to know what you intend to do about it.</i>
  call Enter("NEIGHBOUR", "cross", "Right")
  NEIGHBOUR: <i>Dear Occupier, it is under your fence. It is merely the other end that is under mine.</i>
  call Exit("NEIGHBOUR", "Right")
  call Emote("DOG008", "Grumble")
  call Walk("DOG008", "Right", "(-0.2,-2)", 0.6, "Custom_Dig")
  [ScaleSprite hole 0.65 1.5]
  <i>Dear Mrs Thistlewood, the Chairman has been into the matter, and finds that it is now the size of a saucepan.</i>
  [SetPosition DOG008 (-1.2,-2)]
  [SetAnimation DOG008 SitFrontUnhappy]
  <i>He is shocked at how quickly these things get worse.</i>
  call Enter("NEIGHBOUR", "calm", "Right")
  NEIGHBOUR: <i>Dear Occupier, yesterday a nose came up in my border and looked at me. I enclose a sketch.</i>
  call Show("letter", "Letter", "(0,-2.05)", 0.6)
  [SetAnimation DOG008 SitFrontCurious]
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: <i>I also enclose some cold sausage, which was in my way.</i>
  call Exit("NEIGHBOUR", "Right")
  call Hide("letter")
  [SetAnimation DOG008 ItemEat]
  The Chairman felt that we were getting nowhere by post.
  choose
    Draft something soothing.
      [SetAnimation DOG008 SitFrontCurious]
      <i>Dear Mrs Thistlewood, I am sure that there are faults on both sides of the hole.</i>
      [SetAnimation DOG008 SitFrontUnhappy]
      call Emote("DOG008", "Grumble")
      <i>The Chairman has seen the above and asks me to say that there are not.</i>
      [SetAnimation DOG008 Custom_Dig]
      [FlipDog DOG008 Right]
      [SetPosition DOG008 (-0.2,-2)]
      <i>Please excuse the earth. He is reading over my shoulder.</i>
    Take down exactly what he says.
      call Bark("DOG008", "StandFrontUnhappy")
      <i>Madam! Madam, madam, madam.</i>
      [SetAnimation DOG008 Custom_4]
      <i>Madam, and furthermore, squirrel.</i>
      [SetAnimation DOG008 Custom_Dig]
      [FlipDog DOG008 Right]
      [SetPosition DOG008 (-0.2,-2)]
      <i>Dictated by the Chairman and signed in his absence, as most of him is underground.</i>
  [ScaleSprite hole 0.9 1]
  [Move DOG008 (0.8,-4.6) 1.6]
  <i>P.S. He is bringing this round himself.</i>
  call Cut("Story_Glasshouse", "Day")
  [MoveSprite hole (-1.1,-2) 0]
  [ScaleSprite hole 0.7 0]
  [SetPosition DOG008 (-1.2,-4.6)]
  [SetAnimation DOG008 StandFrontUnhappy]
  call Person("NEIGHBOUR", "surprised", "Right")
  [FadeIn]
  [Move DOG008 (-1.2,-2) 1]
  NEIGHBOUR: <i>Dear Occupier, your Chairman has come up through the floor of my glasshouse, a distance of nineteen feet.</i>
  call Bark("DOG008", "StandFrontUnhappy")
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: <i>He has been addressing me for half an hour. I gather that the hole is now big enough for a dog to get through.</i>
  [SetAnimation DOG008 SitFrontHappy]
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: <i>I agreed that it was a scandal. He seemed not to know what to do next, and has had to sit down.</i>
  [SetAnimation DOG008 Custom_3]
  [SetNPCPose NEIGHBOUR NEIGHBOUR_worried]
  NEIGHBOUR: <i>It appears that nobody at the allotments ever answered his letters.</i>
  call Cut("Story_Garden", "Dusk")
  [RemoveNPC NEIGHBOUR]
  [MoveSprite hole (0.3,-2) 0]
  [SetPosition DOG008 (-1.3,-2)]
  [SetAnimation DOG008 SitFrontIdle]
  <i>Dear Mrs Thistlewood, I am so very sorry. I have a spade, and await your instructions.</i>
  call Enter("NEIGHBOUR", "cross", "Right")
  NEIGHBOUR: <i>Dear Occupier, you will do no such thing. That bed has been waterlogged since the Jubilee, and since Tuesday it drains.</i>
  [SetAnimation DOG008 SitFrontCurious]
  That left the question of our end.
  choose
    Declare it a right of way.
      do SetVariable("OttoHole", 1)
      call Show("lantern", "Lantern", "(0,-2.05)", 0.5)
      [SetAnimation DOG008 SitFrontHappy]
      <i>Dear Mrs Thistlewood, the Chairman has opened the tunnel to the public, provided that the public is his shape.</i>
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: <i>Dear Occupier, I am at home at four. I say so only that he may avoid it.</i>
      [SetAnimation DOG008 Custom_7]
      <i>He regrets that four is the one time that he can manage.</i>
    Ask her for a rose to plant in it.
      do SetVariable("OttoHole", 2)
      call Show("roses", "Roses", "(0,-2.05)", 0.7)
      [SetAnimation DOG008 SitFrontCurious]
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: <i>Dear Occupier, herewith a cutting that I was going to throw away. It is a Madame Isaac Pereire, and wants talking to firmly.</i>
      call Bark("DOG008", "SitFrontHappy")
      <i>Dear Mrs Thistlewood, it has been spoken to, and has joined.</i>
      [SetNPCPose NEIGHBOUR NEIGHBOUR_happy]
      NEIGHBOUR: <i>Dear Occupier, it has never done so well for me.</i>
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: <i>This correspondence is now closed.</i>
  call Exit("NEIGHBOUR", "Right")
  [SetAnimation DOG008 SitFrontUnhappy]
  call Emote("DOG008", "Dots")
  He sat by the letterbox for two days, with nothing in his tray.
  call Show("letter", "Letter", "(1.5,-2.05)", 0.8)
  [SetAnimation DOG008 SitFrontSurprised]
  <i>Dear Occupier, there is a leaf of yours on my lawn. I should like to know what you intend to do about it.</i>
  [SetAnimation DOG008 StandFrontExcited]
  call Emote("DOG008", "Hearts")
  call FactsOfCharacter("DOG008")
  call End("DOG008", "SC01_SCS03")

scene OttoC1P3
  call Open("Story_Parlour", "Lamp")
  call Prop("sofa", "Sofa", "(0,-1.7)", 0.95)
  [OrderSprite sofa -3]
  call Dog("DOG008", "(1.4,-2)", "SitFrontIdle")
  call Dog("DOG001", "OffScreenLeft", "SitFrontIdle")
  call Person("CHILD", "calm", "Left")
  [SetDialogueBox yarnsprites Box_Paper]
  [ShowTitleScreen Otto "Chapter 3" "Minutes" Otto_Snapshot]
  <b>Minutes</b> of a meeting held at eight, on the sitting-room floor. Otto in the chair, there being no chair.
  if GetVariable("OttoOffice") == 1
    <b>Present:</b> Miss Ashby, Mr Crumb, Mack and the Secretary. It was the best turnout since the website, and the Chairman had been brushed.
  else
    <b>Present:</b> Miss Ashby, Mr Crumb, Mack and the Treasurer. It was the best turnout since the website, and the Chairman had been brushed.
  call Bark("DOG008", "SitFrontHappy")
  <b>1.</b> The minutes of the last meeting were brought up, on the rug, and agreed to be accurate.
  if GetVariable("OttoHole") == 1
    <b>2.</b> Traffic in the tunnel was reported to be steady.
  else
    <b>2.</b> The rose was reported to have two new leaves, and was thanked.
  call Exit("CHILD", "Left")
  call Enter("TOBIN", "worried", "Left")
  <b>3.</b> Mr Crumb said that he could no longer feel anything below the waistcoat.
  [SetNPCPose TOBIN TOBIN_happy]
  TOBIN: I move that we meet on the sofa! It’s just there, it’s been there all along!
  [SetAnimation DOG008 SitFrontSurprised]
  [meanwhile PlayEmote objection DOG008 Exclamation false]
  [FlipEmote objection]
  The Chairman ruled this out of order, then frivolous, then a fire risk.
  [AddNPC CHILD CHILD_cross (-5.5,-0.1) 0.85]
  [OrderNPC CHILD -1]
  [meanwhile MoveNPC TOBIN (-5.5,-0.1) 0.8]
  [MoveNPC CHILD (-1.35,-0.1) 0.8]
  [RemoveNPC TOBIN]
  CHILD: Point of order. It’s been seconded, because Mack’s already on it.
  call Show("ballotBox", "BallotBox", "(0,-2.05)", 0.6)
  [SetAnimation DOG008 SitFrontUnhappy]
  <b>4.</b> A ballot was held.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: For: me, Tobin, Mack, Percy by post, and Mrs Thistlewood through the wall. That’s five.
  [SetAnimation DOG008 GreetPre]
  Against: the Chairman, the member for the allotments, the member for the other allotments, and the bowling club.
  [SetNPCPose CHILD CHILD_worried]
  CHILD: That’s four, and they’re all the same paw. It’s carried.
  call Bark("DOG008", "StandFrontUnhappy")
  call Emote("DOG008", "Grumble")
  <b>5.</b> The Chairman demanded a recount, and that Mack be searched.
  choose
    Count them again, slowly.
      [SetAnimation DOG008 SitFrontCurious]
      [MoveSprite ballotBox (0,-1.6) 0.4]
      The box was turned out and the papers laid in a row. The officer took as long over it as could decently be done.
      [SetNPCPose CHILD CHILD_calm]
      CHILD: Still five. And a bus ticket, but that’s a spoiled paper.
      [SetAnimation DOG008 SitFrontUnhappy]
      [MoveSprite ballotBox (0,-2.05) 0.4]
      The Chairman asked how the bus ticket had been leaning.
    Search Mack.
      call Hide("ballotBox")
      call Exit("CHILD", "Left")
      [SetPosition DOG001 (-1.2,-0.85)]
      [SetAnimation DOG001 SitFrontHappy]
      Mack was gone over from end to end, and asked if it could be done again.
      [SetAnimation DOG001 PettingMinigameSuccess]
      Found: one burr, half a crust, and no evidence of foreign influence.
      [SetAnimation DOG008 SitFrontUnhappy]
      call Walk("DOG001", "Left", "(-6,-0.85)", 1.5, "StandSideIdle")
      call Enter("CHILD", "calm", "Left")
      call Show("ballotBox", "BallotBox", "(0,-2.05)", 0.6)
      The Chairman impounded the crust.
  call Hide("ballotBox")
  call Exit("CHILD", "Left")
  [SetPosition DOG001 (-1.3,-0.85)]
  [SetAnimation DOG001 LieFrontHappy]
  <b>6.</b> The meeting moved to the sofa.
  call Walk("DOG008", "Left", "(0.6,-2)", 0.6, "StandSideIdle")
  do StopMusic()
  [Wait 0.6]
  [Move DOG008 (0.6,-1.8) 0.2]
  [Move DOG008 (0.6,-2) 0.2]
  The Chairman walked up to it, and made a small movement, which is not minuted.
  [SetPosition DOG008 (1.1,-2)]
  [SetAnimation DOG008 ItemDecline]
  He then said that he would conduct the rest from where he was, as he preferred the floor.
  [SetAnimation DOG008 SitFrontUnhappy]
  <b>7.</b> From the sofa it was not possible to see the Chairman, and business was addressed to the edge of the cushion.
  choose
    Slide down and sit on the floor.
      do SetVariable("OttoSeat", 1)
      [SetAnimation DOG008 SitFrontCurious]
      The officer reported a bad light up there, and came down to see the page.
      [SetAnimation DOG008 SitFrontIdle]
      The Chairman said that it was all one to him where people sat.
      [SetAnimation DOG008 PettingMinigameSuccess]
      He was then found to be sitting on the officer’s foot, and remained so until the close.
    Drop a cushion, by accident.
      do SetVariable("OttoSeat", 2)
      call Prop("cushion", "Cushion", "(1.1,-0.8)", 0.75)
      [MoveSprite cushion (1.1,-2) 0.4]
      [SetAnimation DOG008 SitFrontSurprised]
      A cushion fell off the sofa. The officer apologised, and said that it was too far to reach.
      [Move DOG008 (1.1,-1.65) 0.4]
      [SetAnimation DOG008 SitFrontIdle]
      The Chairman secured it, so that it should not be a hazard.
      [SetAnimation DOG008 SitFrontHappy]
      His eyebrows could now be seen from all parts of the meeting.
  do PlayMusic("event:/Music/DogStory")
  call Wide(1)
  [SetAnimation DOG001 LieFrontSleep]
  [SetAnimation DOG008 SitFrontCurious]
  <b>8. Any other business:</b> for the first time on record, the Chairman had none.
  call Emote("(-2,2)", "Music")
  Mr Crumb had some. Something short has been going round the field of the shut school at six every morning, faintly whistling.
  [SetAnimation DOG008 SitFrontIdle]
  call Emote("DOG008", "Idea")
  The Chairman asked whether it had a vote, and how tall it was.
  call End("DOG008", "SC01_SCS04")

scene OttoC1P4
  call Open("Story_Fireside", "Lamp")
  call Prop("sofa", "Sofa", "(1.5,-1.7)", 0.85)
  [OrderSprite sofa -3]
  call Dog("DOG008", "(-1.2,-2)", "LieFrontIdle")
  [ShowTitleScreen Otto "Chapter 4" "Public Works" Otto_Snapshot]
  Otto had been preferring the floor for some days.
  [SetAnimation DOG008 SitFrontUnhappy]
  He preferred it in draughts. He preferred it on film nights, from directly below, with his chin up.
  if GetVariable("OttoSeat") == 1
    I had preferred it with him as often as I could, and had begun to make a noise when I stood.
  else
    So many cushions had fallen off by accident that the rest of us were sitting on the springs.
  call Cut("Story_Surgery", "Day")
  [RemoveSprite sofa]
  [SetPosition DOG008 (1.3,-2)]
  [SetAnimation DOG008 SitFrontIdle]
  call Person("VET", "calm", "Left")
  VET: His back won’t do that jump again, not ever. It doesn’t hurt him, so long as he doesn’t try.
  [SetNPCPose VET VET_worried]
  VET: He is trying, though. There’s sofa fluff on his chest, at the same height, every time I see him.
  [SetAnimation DOG008 ItemDecline]
  She asked why I didn’t simply lift him, and then she saw his face, and apologised.
  call Cut("Story_Parlour", "Night")
  [RemoveNPC VET]
  call Prop("sofa", "Sofa", "(1.4,-1.7)", 0.85)
  [OrderSprite sofa -3]
  [SetPosition DOG008 OffScreenRight]
  call Person("CARPENTER", "calm", "Left")
  call Prop("lantern", "Lantern", "(0.2,-2)", 0.5)
  [SetSpriteMaterial lantern yarnsprites Unlit]
  Magda came at one in the morning, in her socks, with a saw wrapped in a towel.
  CARPENTER: How long is his leg?
  I showed her on my finger.
  [SetNPCPose CARPENTER CARPENTER_worried]
  CARPENTER: Three steps, then. Shallow ones.
  call Hide("lantern")
  call Prop("steps", "Steps", "(0.3,-2)", 0.7)
  call Light("Lamp", 3)
  She used screws, for quiet, and put carpet on the treads.
  [SetNPCPose CARPENTER CARPENTER_cross]
  CARPENTER: He won’t take a present.
  I knew that. They would have to be for somebody else.
  choose
    Say that they’re for the public.
      call Show("list", "List", "(1.9,-2.05)", 0.6)
      I wrote out a notice: “Sofa Access Scheme, Phase One. Not to be used until passed by a competent person.”
      [SetNPCPose CARPENTER CARPENTER_calm]
      CARPENTER: Put that it’s over budget.
      [SetNPCPose CARPENTER CARPENTER_happy]
      I put that it was also late, and that there had been no consultation.
    Say that they’re for my knees.
      call Show("list", "List", "(1.9,-2.05)", 0.6)
      I wrote out a notice: “For the use of the keeper, who is getting on. Would somebody responsible please test.”
      [SetNPCPose CARPENTER CARPENTER_surprised]
      CARPENTER: Your foot won’t fit them.
      [SetNPCPose CARPENTER CARPENTER_happy]
      I said that he had never had a high opinion of my planning.
  call Show("ribbon", "Ribbon", "(0.3,-1.4)", 0.7)
  We tied a ribbon across. The Mayor had offered to come and say a few words, and had been given the wrong day.
  [SetNPCPose CARPENTER CARPENTER_calm]
  CARPENTER: Bill is in the post.
  call Exit("CARPENTER", "Left")
  do StopMusic()
  call Light("Dawn", 5)
  The unveiling took place at ten to six. Nobody attended, and nobody was behind the door, looking through the hinge.
  [SetPosition DOG008 OffScreenLeft]
  call Walk("DOG008", "Right", "(-1.2,-2)", 2.4, "StandFrontSurprised")
  The inspector came through on his rounds, and stopped.
  [SetAnimation DOG008 Custom_Sniff]
  [SetPosition DOG008 (-0.9,-2)]
  He read the notice. He went round the back, and looked at the screws.
  [SetPosition DOG008 (-1.3,-2)]
  [SetAnimation DOG008 SitFrontCurious]
  call Emote("DOG008", "Dots")
  He looked over each shoulder, for a long time, at the empty room.
  [FlipDog DOG008 Right]
  [SetAnimation DOG008 StandSideIdle]
  [SetPosition DOG008 (-0.9,-2)]
  call Hide("ribbon")
  The ribbon was cut, and some of it swallowed.
  [HideDialogue]
  [SetAnimation DOG008 StandSideWalk]
  [Move DOG008 (-0.4,-1.6) 0.8]
  [SetAnimation DOG008 StandSideIdle]
  [Wait 0.8]
  The first step bore his weight.
  [SetAnimation DOG008 StandSideWalk]
  [Move DOG008 (0.1,-1.25) 0.8]
  [SetAnimation DOG008 StandSideIdle]
  So did the second. With a dog of that design, the back half is still on the floor at this point, and could deny everything.
  [HideDialogue]
  [SetAnimation DOG008 StandSideWalk]
  [Move DOG008 (0.6,-0.9) 0.8]
  [Move DOG008 (1.3,-0.9) 0.7]
  [SetAnimation DOG008 StandFrontSurprised]
  do PlayMusic("event:/Music/DogStory")
  [meanwhile Zoom 3.8 (0.6,-0.3) 3]
  There is a window in that room. He had had it only on hearsay.
  if GetVariable("OttoHole") == 1
    You can see the whole line of the tunnel from there, where the grass is greener, running dead straight to next door.
  else
    You can see his rose from there. It has a flower on top, which he had not been told about.
  [SetAnimation DOG008 SitFrontHappy]
  He looked at it until the sun was on the cushions.
  choose
    Come in, and notice nothing.
      call Wide(1)
      [SetAnimation DOG008 SitFrontIdle]
      I came in with the tea, sat down beside him, and asked whether he had finished with the paper.
      [SetAnimation DOG008 ItemDecline]
      He indicated that he was only there in connection with a safety matter.
      [SetAnimation DOG008 LieFrontIdle]
      It was likely to take most of the year.
    Come in, and complain about the steps.
      call Wide(1)
      [SetAnimation DOG008 SitFrontSurprised]
      I came in and asked who had put those there, and said that they were an eyesore and I had a good mind to have them taken out.
      call Bark("DOG008", "StandFrontUnhappy")
      He heard me out, and overruled me. One cannot stand in the way of progress.
      [SetAnimation DOG008 SitFrontHappy]
      I have not seen him so happy since the leaf.
  call Hide("list")
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.6,-2)", 1.6, "SitFrontHappy")
  [SetAnimation DOG008 SitFrontIdle]
  That night’s meeting was held on the sofa, and everybody could see the Chair.
  call Emote("DOG008", "Music")
  There was a vote of thanks, to nobody, for nothing in particular. It was a low, warm noise, and went on for some time.
  if GetVariable("OttoOffice") == 1
    The Secretary, whose pen had stopped working, asked if there was any other business.
  else
    The Treasurer, who had never had a bill for it, asked if there was any other business.
  [SetAnimation DOG008 LieFrontHappy]
  [meanwhile Zoom 4.4 (0,-0.2) 3]
  He walked across two cushions and climbed into my lap, which he had not previously been able to get to.
  [SetAnimation DOG008 LieFrontSleep]
  It was carried.
  call End("DOG008", "SC01_SCS05")
