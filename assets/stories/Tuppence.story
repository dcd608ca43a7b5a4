# Mrs Tuppence. Kept: TuppenceCar (1 the keeper’s arm, 2 the tea tray), TuppenceMud (1 never seen, 2 the puddle is kept wet).

scene TuppenceC0P0
  call Open("Story_Gate", "Day")
  call Dog("DOG003", "(0,-2)", "SitFrontIdle")
  [ShowTitleScreen "Mrs Tuppence" Arrival "The Position" Tuppence_Snapshot]
  A taxi drew up at noon, and the driver got out and put something on the path. He took off his cap to it, and drove away.
  call CloseOn(0, 2)
  It weighed four kilos and had a pink ribbon. I said, “Hello, sweetheart, and who are you?”
  [SetAnimation DOG003 ItemDecline]
  It was a bad start. The candidate does not ask the questions.
  [SetAnimation DOG003 SitFrontCurious]
  She looked at my shoes, and I heard myself explain that they were only for the garden.
  She looked at my hands. I said that I had no formal training, but had always been thought warm.
  call Wide(1)
  call Walk("DOG003", "Right", "(1.3,-2)", 1.2, "SitFrontIdle")
  call Enter("NEIGHBOUR", "calm", "Left")
  NEIGHBOUR: That is Mrs Tuppence. There was never a Mr Tuppence, it is like cooks.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: I am here as your reference. I have said that you are clean.
  [SetAnimation DOG003 SitFrontCurious]
  call Emote("DOG003", "Question")
  There remained the usual question of what I felt that I could bring to the role.
  choose
    Mention the sunny windowsill.
      I said that there was a sill which got the sun from ten until two, and a view of people’s mistakes.
      [SetAnimation DOG003 SitFrontHappy]
      The ribbon moved a quarter of an inch.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
      NEIGHBOUR: She has had a bishop’s sister after her, you know, who had only a conservatory.
    Admit to having no silk cushion.
      I said that I had better be frank: there was no silk in the house. I had a jumper that I could fold.
      [SetAnimation DOG003 SitFrontUnhappy]
      She looked behind her, at the place where the cushion had always been, and had to sit down again on nothing.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_worried]
      NEIGHBOUR: The nephew had it valued with her on it. Then he asked the man to lift her off.
  [SetAnimation DOG003 SitFrontIdle]
  She withdrew to consider, by shutting her eyes. There were, I gathered, other people to see.
  call Light("Grey", 2)
  [SetAnimation DOG003 SitFrontCurious]
  We all looked up the lane, where there weren’t.
  [SetAnimation DOG003 GreetPre]
  call Light("Day", 2)
  I was given a paw, to hold rather than to shake.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: A month’s trial. She will want a crate to retire to, and you have Sunday afternoons.
  call FactsAtSight("DOG003")
  [HideDialogue]
  [UnlockDogBreed DOG003]
  call End("DOG003", "SC01_SCS01")

scene TuppenceC1P1
  call Open("Story_Parlour", "Day")
  call Prop("crate", "Crate", "(1.4,-1.98)", 0.7)
  [ShowTitleScreen "Mrs Tuppence" "Chapter 1" "Court Circular" Tuppence_Snapshot]
  <i>The Sitting Room, Tuesday.</i> Mrs Tuppence remained in her crate this morning, the door having been opened wrongly.
  do PlayOneShotSound("event:/Story/Knock")
  It was opened again at ten, by the Keeper, after knocking. It was opened at five past, from the other side, with the head slightly bent.
  [RemoveSprite crate]
  call Prop("crate", "CrateOpen", "(1.4,-1.98)", 0.7)
  call Dog("DOG003", "(1.4,-2)", "SitFrontIdle")
  At half past the Keeper said, “Would you care to come out?”, and it was found that this had been the trouble.
  [SetAnimation DOG003 SitFrontCurious]
  It is understood that she has been picked up a good deal in her life, and never once consulted.
  call Walk("DOG003", "Left", "(0.6,-2)", 1.6, "StandSideIdle")
  Mrs Tuppence afterwards undertook a walk.
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.5,-2)", 1.4, "SitFrontHappy")
  At the fourth step she received Mack, who had the honour of being looked past.
  call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
  [SetAnimation DOG003 Custom_Sniff]
  At the seventh she inspected a crumb, and asked how long it had been with us.
  call Walk("DOG003", "Left", "(-0.6,-2)", 2, "StandFrontIdle")
  call Emote("DOG003", "Sparkle")
  The eleventh step was completed shortly before noon, amid scenes of enthusiasm.
  [SetAnimation DOG003 SitFrontIdle]
  She then sat down at the edge of the rug, facing the traffic, and waited for the car.
  There is no car. The kitchen was nine feet off, and lunch was getting cold.
  choose
    Offer her an arm.
      do SetVariable("TuppenceCar", 1)
      [SetAnimation DOG003 SitFrontCurious]
      The Keeper drew up alongside, and asked whether she was going anywhere near the kitchen.
      call Cut("Story_Kitchen", "Day")
      [RemoveSprite crate]
      call Prop("bowl", "BowlFull", "(-1.1,-2)", 0.7)
      [SetPosition DOG003 (0.4,-2)]
      [SetAnimation DOG003 SitFrontHappy]
      She travelled in the crook of the left elbow, with one paw out of the window.
      [SetAnimation DOG003 Custom_7]
      The suspension was remarked upon, but she was seen to lean.
    Bring round the tea tray.
      do SetVariable("TuppenceCar", 2)
      call Prop("tray", "Tray", "(-5,-2.1)", 0.8)
      [MoveSprite tray (-0.6,-2.1) 1.2]
      The tea tray was brought round, with a folded jumper, and the Keeper asked if it would do.
      [SetPosition DOG003 (-0.6,-1.9)]
      [SetAnimation DOG003 SitFrontHappy]
      She got in by herself, from the kerb side.
      [meanwhile MoveSprite tray (0.4,-2.1) 2]
      [Move DOG003 (0.4,-1.9) 2]
      The route was lined by a sock.
  [SetAnimation DOG003 Custom_5]
  Mrs Tuppence has no engagements for Wednesday, or for the rest of the month.
  call End("DOG003", "SC01_SCS02")

scene TuppenceC1P2
  call Open("Story_Parlour", "Day")
  call Dog("DOG003", "(1.3,-2)", "SitFrontIdle")
  call Person("NEIGHBOUR", "cross", "Left")
  [ShowTitleScreen "Mrs Tuppence" "Chapter 2" "Offers" Tuppence_Snapshot]
  NEIGHBOUR: She has been sitting on the floor ever since she came, and people are talking. It is time that she was settled.
  A lady who has lost a silk cushion does not rush into anything. But she let it be known that she would be at home on Friday.
  call Exit("NEIGHBOUR", "Left")
  call Prop("seat", "Basket", "(0,-2.05)", 0.8)
  [SetPosition DOG003 (0,-1.5)]
  [SetAnimation DOG003 SitFrontUnhappy]
  The first offer was from a basket, of good family. It creaked when it got up to speak.
  [MoveSprite seat (-5,-2.05) 0.5]
  [RemoveSprite seat]
  call Prop("seat", "Sofa", "(0,-2)", 1)
  [SetPosition DOG003 (0,-1.1)]
  [SetAnimation DOG003 SitFrontIdle]
  The sofa has a large property, and has been sat on by everybody.
  [SetAnimation DOG003 SitFrontSurprised]
  [OrderSprite seat 2]
  [Move DOG003 (0,-1.5) 1.5]
  She was giving it a hearing when she began to go down the back, quite slowly, without any change of expression.
  choose
    Ask if she wishes to be rescued.
      [SetAnimation DOG003 ItemDecline]
      I addressed the ribbon, which was all that was left. It thought that it might, if I was passing.
      [Move DOG003 (0,-1.1) 0.4]
      [OrderSprite seat 0]
      [SetAnimation DOG003 Custom_3]
      She came up with a pencil and forty pence.
      [SetAnimation DOG003 SitFrontIdle]
      So it had not even been a large property.
    Offer a hand, as for a dance.
      [SetAnimation DOG003 GreetPre]
      I held out two fingers, and looked the other way.
      [Move DOG003 (0,-1.1) 1.2]
      [OrderSprite seat 0]
      She rose out of the upholstery as though it had been a figure of the quadrille.
      [SetAnimation DOG003 SitFrontIdle]
      The sofa is no longer received.
  call Cut("Story_Parlour", "Day")
  [RemoveSprite seat]
  call Prop("seat", "Cushion", "(1.3,-2.1)", 0.9)
  [SetPosition DOG003 (1.3,-1.7)]
  [SetAnimation DOG003 SitFrontCurious]
  call Person("KNITTER", "worried", "Left")
  KNITTER: I’m so sorry, I’ve made one. It’s the same size as the old one, and the same silk, I wrote to the mill.
  [SetAnimation DOG003 LieFrontIdle]
  It was the match of the season, and nobody could find a word against it. She lay down, and waited to feel something.
  call Emote("DOG003", "Dots")
  [SetNPCPose KNITTER KNITTER_calm]
  KNITTER: It doesn’t go up and down, does it? I think the old one must have been on somebody’s knee.
  call Exit("KNITTER", "Left")
  [SetAnimation DOG003 SitFrontUnhappy]
  Eleven years, and she had thought that it was the silk.
  [SetAvatar DOG001 Mack_Icon 2]
  She would have to marry for warmth. That let in a different class of person.
  choose
    Declare yourself.
      [RemoveSprite seat]
      [SetPosition DOG003 (0.6,-2)]
      [SetAnimation DOG003 SitFrontCurious]
      I went down on one knee, and then, as it is a lap that is wanted, on the other.
      [SetAnimation DOG003 ItemDecline]
      But I get up for the door, and the kettle, and other dogs. She could not be happy with anyone who travels.
      [SetAnimation DOG003 SitFrontIdle]
      She hopes that she may always think of me as staff.
    Put in a word for Mack.
      [RemoveSprite seat]
      [SetPosition DOG003 (1.3,-2)]
      call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
      call Walk("DOG001", "Right", "(-1,-2)", 1.4, "LieFrontHappy")
      [SetAnimation DOG003 SitFrontCurious]
      Mack has a house, and his own hair, and was thrilled to be thought of.
      [SetAnimation DOG001 StandFrontExcited]
      [SetAnimation DOG003 SitFrontSurprised]
      That was the difficulty. It was like trying to sit on applause.
      call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
      [SetAnimation DOG003 SitFrontIdle]
      He took his refusal so happily that it had to be explained again.
  if GetLoyalty("DOG009") > 0
    call TuppenceC1P2_Bruno
  else
    call TuppenceC1P2_Magda
  call Light("Night", 3)
  [SetAnimation DOG003 LieFrontSleep]
  It is so often somebody whom the family had not considered.
  I brought a sandwich and a rug, and put out the lamp.
  [meanwhile Zoom 4.6 (0,-0.3) 4]
  call Emote("DOG003", "Sleep")
  She was going up and down, about half an inch, with her ribbon over one eye.
  There is to be no announcement. One of the parties cannot reach a pen.
  call FactsOfCharacter("DOG003")
  call End("DOG003", "SC01_SCS03")

scene TuppenceC1P2_Bruno
  [SetPosition DOG003 (1.7,-2)]
  call Dog("DOG009", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG009", "Right", "(-0.4,-2)", 2, "LieSideIdle")
  [OrderDog DOG003 2]
  At noon Bruno came in, with no intentions, only to lie down somewhere where he couldn’t break anything.
  call Walk("DOG003", "Left", "(1.5,-2)", 0.4, "SitFrontCurious")
  She looked him over, like a property.
  [Move DOG003 (-1.2,-1.15) 1.4]
  [SetAnimation DOG003 SitFrontIdle]
  call Emote("DOG009", "Sweat")
  Then she went up by the elbow, turned round twice, and sat.
  Nobody had ever trusted him with anything so small. He looked at me without moving his head.
  call Light("Dusk", 3)
  [SetAnimation DOG003 Custom_5]
  At two he had an itch, and saw it through. At four he let a whole biscuit go by.
  [SetAnimation DOG009 LieSideSleep]
  I asked if he would like me to lift her off. He pretended to be asleep, so that I shouldn’t.

scene TuppenceC1P2_Magda
  [SetPosition DOG003 (1.4,-2)]
  call Enter("CARPENTER", "calm", "Left")
  At noon Magda came about the skirting board, and sat down on the floor to look at it.
  CARPENTER: Ten minutes. Then I’m at Dunn’s.
  [Move DOG003 (-0.9,-1.9) 2]
  [SetAnimation DOG003 SitFrontIdle]
  [SetNPCPose CARPENTER CARPENTER_surprised]
  CARPENTER: There’s a dog on me.
  call Light("Dusk", 3)
  [SetAnimation DOG003 Custom_5]
  [SetNPCPose CARPENTER CARPENTER_worried]
  CARPENTER: Can’t reach my hammer. Ring Dunn’s.
  I asked if she would like me to lift her off.
  [SetNPCPose CARPENTER CARPENTER_cross]
  CARPENTER: She’s only just got settled.

scene TuppenceC1P3
  call Open("Story_Garden", "Dawn")
  call Prop("mud", "MudPuddle", "(0.3,-2.1)", 1)
  call Person("POSTMAN", "calm", "Left")
  [ShowTitleScreen "Mrs Tuppence" "Chapter 3" "Nothing to Report" Tuppence_Snapshot]
  I have been asked for a statement about Thursday morning. I am glad to give one, as I saw nothing.
  POSTMAN: I was on the early round, and I also saw nothing. It went past me at about ten to six.
  call Exit("POSTMAN", "Left")
  call Dog("DOG003", "OffScreenRight", "StandSideIdle")
  call Walk("DOG003", "Left", "(1.5,-2)", 2, "StandFrontCurious")
  It had rained in the night. I did not see anybody come out of the back door, on foot, and look both ways.
  [SetAnimation DOG003 Custom_3]
  The person whom I did not see was small and cream-coloured, and I should know her again anywhere.
  call Walk("DOG003", "Left", "(1.1,-2)", 0.8, "Custom_Sniff")
  There is a place under the roses where the gutter drips. One paw may have been put in it, by way of an inquiry.
  [HideDialogue]
  call Emote("DOG003", "Dots")
  [Wait 1.5]
  [SetPosition DOG003 (0.3,-2)]
  do PlayOneShotSound("event:/Story/Splash")
  [SetAnimation DOG003 StandFrontExcited]
  I cannot help you with the splash.
  [SetAnimation DOG003 Custom_Dig]
  I am not aware of any digging, or that it was done with the whole face.
  [SetAnimation DOG003 LieSideHappy]
  call Emote("DOG003", "Hearts")
  If anybody went along on her side, pushing with her back legs, like a person swimming in gravy, I was looking at the gutter.
  do PlayOneShotSound("event:/Story/Splash")
  [Wait 0.4]
  [SetAnimation DOG003 StandFrontExcited]
  call Emote("DOG003", "Music")
  There was a noise, too. It was a sort of low, coarse chuckle, such as you might hear outside a public house.
  A blackbird left the district.
  [SetAnimation DOG003 Custom_Dig]
  If there had been any such behaviour, I would put it at thirteen years’ worth.
  [SetAnimation DOG003 StandFrontSurprised]
  do StopMusic()
  call CloseOn(0.3, 0.4)
  I did not then drop my mug.
  do PlayOneShotSound("event:/Story/Crash")
  call Emote("DOG003", "Exclamation")
  Two eyes opened in the mud. They were the only part that I could have sworn to.
  [SetAnimation DOG003 StandFrontUnhappy]
  Her Miss Fanshawe had her brushed twice a day. I think that she believed it was what she was for.
  choose
    Study the clouds until it is over.
      do SetVariable("TuppenceMud", 1)
      [Zoom 3.5 (0,1.4) 1.5]
      do PlayMusic("event:/Music/DogStory")
      I looked up. There was one like a loaf, and one like a slightly different loaf.
      do PlayOneShotSound("event:/Story/Splash")
      I said aloud that a person could look at clouds like these for another ten minutes.
      do PlayOneShotSound("event:/Story/Splash")
      [SetAnimation DOG003 LieSideHappy]
      call Wide(2)
      There was a pause, and then they were fully used.
    Absent-mindedly turn on the hose.
      do SetVariable("TuppenceMud", 2)
      do PlayMusic("event:/Music/DogStory")
      call Wide(1)
      [SetAnimation DOG003 StandFrontCurious]
      I remarked to the sky that this corner seemed dry, and that I really must water it, every day, at about this time.
      [ScaleSprite mud 1.3 1.2]
      do PlayOneShotSound("event:/Story/Splash")
      I then left the hose running, through carelessness.
      [SetAnimation DOG003 StandFrontExcited]
      Something went under it several times, sideways, biting the water.
  call Cut("Story_Kitchen", "Day")
  [RemoveSprite mud]
  call Prop("bath", "Bath", "(0,-2)", 0.9)
  [SetPosition DOG003 (0,-1.5)]
  call Show("rim", "BathFront", "(0,-2)", 0.9)
  [SetAnimation DOG003 SitFrontUnhappy]
  At seven I happened to run a bath, and a lady happened to be passing. It took five waters.
  [SetAnimation DOG003 Custom_3]
  call Emote("DOG003", "Sparkle")
  There was not a spot on the ribbon. Whoever it was had held it clear throughout, as one does with a drink.
  choose
    Brush her as Miss Fanshawe did.
      [SetAnimation DOG003 SitFrontIdle]
      I gave her the hundred strokes, and the parting.
      call Emote("DOG003", "Sparkle")
      By the sixtieth there was nobody there who had ever heard of a gutter.
      [SetAnimation DOG003 Custom_7]
      I may have missed a small place behind one ear. She turned her head so that I should.
    Let her dry by herself.
      [SetAnimation DOG003 Custom_3]
      I mislaid the brush, by putting it in a drawer.
      [SetAnimation DOG003 SitFrontSurprised]
      She dried in all directions, like a dandelion, and caught sight of it in the kettle.
      [SetAnimation DOG003 SitFrontHappy]
      She did not know the person, but thought that she looked fun.
  call Cut("Story_Garden", "Day")
  [RemoveSprite bath]
  [RemoveSprite rim]
  [SetPosition DOG003 (1.4,-2)]
  [SetAnimation DOG003 SitFrontIdle]
  call Person("NEIGHBOUR", "cross", "Left")
  call Prop("roses", "Roses", "(0.1,-1.9)", 0.8)
  NEIGHBOUR: Something has been at the foot of my Madame Isaac Pereire. It has been dug, puddled and rolled.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
  NEIGHBOUR: She has put out fourteen buds. I should like to know who your man is.
  [SetAnimation DOG003 Custom_1]
  Mrs Tuppence was afraid that she did not go into that part of the garden.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: No. Well, I would ask at the allotments, but they have turned out their chairman, and it is anarchy.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: He is still going round inspecting the beans. He is eight inches high and has nowhere to live.
  call Exit("NEIGHBOUR", "Left")
  [SetAnimation DOG003 Custom_7]
  That is my statement. I do not know how there came to be a worm in the bath.
  call End("DOG003", "SC01_SCS04")

scene TuppenceC1P4
  call Open("Story_Hall", "Day")
  call Dog("DOG003", "(0.8,-2)", "SitFrontIdle")
  call Show("biscuit", "Biscuit", "(-0.4,-2.05)", 0.7)
  [ShowTitleScreen "Mrs Tuppence" "Chapter 4" "Show Day" Tuppence_Snapshot]
  On the morning of the rose show, nothing came out of next door. No trestle, no buckets, no language.
  [SetAnimation DOG003 SitFrontCurious]
  Mrs Tuppence had been listening for it since seven. She had not touched her biscuit.
  if GetVariable("TuppenceCar") == 1
    At five to ten she stood up, and I offered my arm as usual.
  else
    At five to ten she stood up, and I brought the tray round as usual.
  [SetAnimation DOG003 ItemDecline]
  She would not be needing the car.
  call Walk("DOG003", "Left", "(0.1,-2)", 0.8, "Custom_Sniff")
  [MoveSprite biscuit (-0.65,-1.15) 0.4]
  [SetAnimation DOG003 StandSideIdle]
  call CloseOn(0, 2)
  She looked at the biscuit for some time, working out which end was the handle. Then she picked it up.
  She has never carried anything. It stuck out on both sides like a moustache.
  call Cut("Story_Gate", "Day")
  [SetPosition DOG003 (1.6,-2)]
  [MoveSprite biscuit (0.85,-1.15) 0]
  [FadeIn]
  call TuppenceC1P4_Steps(0.8)
  The order of procession was as follows: the biscuit, Mrs Tuppence, a gap, myself.
  call TuppenceC1P4_Steps(0.2)
  At the eleventh step she stopped, from habit. The twelfth is much like the others, it turns out, only further.
  do StopMusic()
  call Emote("DOG003", "Sweat")
  At forty her back legs had begun to tremble, and there was the whole of next door’s path to come.
  choose
    Ask whether she would like a lift.
      I asked. I made it clear that it was only a question.
      call Emote("DOG003", "Dots")
      She gave it real thought, which she has not often had the chance to.
      call TuppenceC1P4_Steps(-0.8)
      Then she said no, for the first time with a reason, and seemed to get another twenty steps out of it.
    Stop and do up a shoelace.
      I found that my lace was undone, and that it was a difficult one.
      She was good enough to wait for me, breathing round the biscuit.
      call TuppenceC1P4_Steps(-0.8)
      It came undone twice more before the glasshouse.
  if GetVariable("TuppenceMud") == 1
    We passed the puddle. Neither of us had ever seen it before.
  else
    We passed the puddle, freshly watered. She did not so much as turn her head, and I know what it cost her.
  call Cut("Story_Glasshouse", "Day")
  call Person("NEIGHBOUR", "worried", "Left")
  call Prop("roses", "Roses", "(0,-1.9)", 0.85)
  [SetPosition DOG003 (1.4,-2)]
  [MoveSprite biscuit (0.65,-1.15) 0]
  NEIGHBOUR: I am not entering. There is no point, I should only win.
  [MoveSprite biscuit (0.6,-2.1) 0.4]
  [SetAnimation DOG003 SitFrontIdle]
  Mrs Tuppence put down the biscuit, and sat.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
  NEIGHBOUR: It is ten o’clock.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_worried]
  NEIGHBOUR: Edith Fanshawe came at ten, every show day, to be unpleasant about my entry. She brought that animal, and her own biscuit.
  NEIGHBOUR: She said that one never knew what one would be given here.
  [SetAnimation DOG003 SitFrontCurious]
  [meanwhile Zoom 4.6 (0,-0.3) 4]
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: That ribbon is off the rosette for 1991. It was mine by rights, and she tied it on the dog so that I should have to see it.
  [SetAnimation DOG003 Custom_Sniff]
  Mrs Tuppence was not attending. She had gone up to the rose, the best that has ever been grown in this county.
  [SetAnimation DOG003 SitFrontIdle]
  She looked at it from the top to the bottom, and then a little to one side of it.
  [HideDialogue]
  [Wait 1.2]
  [SetAnimation DOG003 Custom_2]
  [Wait 1.2]
  [SetAnimation DOG003 ItemDecline]
  And she sniffed.
  call Wide(0.4)
  do PlayMusic("event:/Music/DogStory")
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: <i>Blowsy?</i>
  NEIGHBOUR: How dare you. How <i>dare</i> you, it has never been in better form, where is my hat?
  [meanwhile MoveSprite roses (-5.5,-1.9) 0.6]
  call Exit("NEIGHBOUR", "Left")
  call Hide("biscuit")
  [SetAnimation DOG003 ItemEat]
  Mrs Tuppence ate her biscuit. One never knows what one will be given there.
  call Cut("Story_Square", "Dusk")
  [RemoveSprite roses]
  call Prop("flags", "Bunting", "(0,2.6)", 1)
  call Prop("winner", "Roses", "(0.1,-1.9)", 0.8)
  [SetPosition DOG003 (1.4,-2)]
  [SetAnimation DOG003 SitFrontIdle]
  call Person("NEIGHBOUR", "happy", "Left")
  It took first prize, and a pink rosette. Mrs Thistlewood got out her secateurs and cut a length off the tail.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: The old one is a disgrace. I do not know whether she would care to have this, I am merely asking.
  choose
    Tie on the new ribbon.
      call Show("ribbon", "Ribbon", "(0.6,-1.2)", 0.6)
      [SetAnimation DOG003 SitFrontCurious]
      Mrs Tuppence lowered her head, and I changed them over.
      [MoveSprite ribbon (-1,-0.6) 1]
      call Hide("ribbon")
      [SetAnimation DOG003 SitFrontHappy]
      A hand was held out for the old one, without a word, and it went into a handbag.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_happy]
      NEIGHBOUR: 1991. I knew that I should get it in the end.
    Tie it on beside the old one.
      call Show("ribbon", "Ribbon", "(0.6,-1.2)", 0.6)
      [SetAnimation DOG003 SitFrontCurious]
      There was just room for both, if they did not mind touching.
      [MoveSprite ribbon (1.4,-0.3) 0.8]
      call Hide("ribbon")
      [SetAnimation DOG003 SitFrontHappy]
      They are not quite the same pink, and they clash dreadfully.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_happy]
      NEIGHBOUR: Yes. That is very like.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: Next year at ten, then. She need not think that I shall be expecting her.
  call Exit("NEIGHBOUR", "Left")
  call CloseOn(1, 3)
  [SetAnimation DOG003 SitFrontCurious]
  It was a long way home. I asked if she would like to walk.
  [SetAnimation DOG003 Custom_6]
  She had never heard of such a thing.
  call End("DOG003", "SC01_SCS05")

# She walks left, and the biscuit goes before her.
scene TuppenceC1P4_Steps($x)
  [meanwhile MoveSprite biscuit ({$x - 0.75},-1.15) 1.6]
  [SetAnimation DOG003 StandSideWalk]
  [Move DOG003 ({$x},-2) 1.6]
  [SetAnimation DOG003 StandSideIdle]
