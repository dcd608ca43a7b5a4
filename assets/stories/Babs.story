# Babs. Kept: BabsChapter (1 the keeper made one up, 2 a bookmark keeps its place), BabsVoices (1 with the voices, 2 read straight).

scene BabsC0P0
  call Open("Story_Gate", "Day")
  call Prop("van", "Van", "(0,-1.9)", 0.95)
  call Show("blankets", "Blankets", "(0.6,-2.1)", 0.8)
  [ShowTitleScreen Babs Arrival "Resolutions" Babs_Snapshot]
  Before setting out for the shelter I wrote some things on the back of my hand.
  <b>One:</b> I shall not get out of the van.
  call Cut("Story_Shelter", "Day")
  [RemoveSprite van]
  call Person("WALKER", "happy", "Left")
  WALKER: Oh good, you’ve got out! Blankets go right down the end, past all the dogs, can’t stop.
  call Exit("WALKER", "Left")
  [MoveSprite blankets (-1.6,-1.7) 1.2]
  <b>Two:</b> I shall look only at the floor.
  call Prop("paper", "Newspaper", "(-0.3,-2.1)", 1)
  call Dog("DOG005", "(0.8,-2)", "LieFrontIdle")
  [meanwhile Zoom 4.2 (0,-0.4) 2]
  That is where they keep the basset.
  She was lying on the local paper with her glasses on, about a third of the way down Planning Applications.
  [SetAnimation DOG005 SitFrontCurious]
  <b>Three:</b> I shall not read the card. It said “Babs, 12, from Pargeter’s the newsagent; owner gone abroad; here 14 months.”
  [SetAnimation DOG005 LieFrontIdle]
  The others had all come to the front. Babs had tried that, I think, and found that it made her lose her place.
  <b>Four:</b> I shall not start a conversation.
  choose
    Remark on the weather.
      I only said that it was turning out nice.
      [SetAnimation DOG005 ItemDecline]
      She moved an elbow, and showed me the forecast. Then she looked at the date, and so did I.
      [SetAnimation DOG005 SitFrontUnhappy]
      It was a paper from last March.
    Ask if she has finished with the sport.
      I only asked whether she had finished with the back page.
      [SetAnimation DOG005 GreetPre]
      [MoveSprite paper (-0.8,-2.15) 0.6]
      She pushed it under the bars. It was worn as soft as a duster, and the match had been played last March.
      [SetAnimation DOG005 SitFrontUnhappy]
      Nobody had thought to change it, as it was still quite clean.
  call Wide(1)
  [SetAnimation DOG005 SitFrontIdle]
  I said, just in passing, that a good deal had happened since then. I mentioned the business with the vicar’s shed.
  [SetAnimation DOG005 SitFrontSurprised]
  call Emote("DOG005", "Exclamation")
  One ear came up off the floor. It took some time, like a curtain.
  <b>Five:</b> on no account shall I say, “I’ll tell you the rest in the van.”
  call Cut("Story_Gate", "Dusk")
  [RemoveSprite paper]
  [RemoveSprite blankets]
  call Prop("van", "Van", "(-0.2,-1.7)", 0.95)
  [SetPosition DOG005 (1.1,-2.1)]
  [SetAnimation DOG005 SitFrontHappy]
  She came home in a crate from the library sale, and I had to go twice round the village to finish about the shed.
  [SetAnimation DOG005 Custom_7]
  <b>Six</b> was “Buy milk”. I forgot the milk.
  call FactsAtSight("DOG005")
  call End("DOG005", "SC01_SCS01")

scene BabsC1P1
  call Open("Story_Parlour", "Lamp")
  call Prop("crate", "CrateOpen", "(1.1,-1.98)", 0.9)
  call Dog("DOG005", "(1.1,-2)", "LieFrontIdle")
  call Prop("books", "Books", "(-1.3,-2)", 0.9)
  [ShowTitleScreen Babs "Chapter 1" "Our Reviewer" Babs_Snapshot]
  Nobody had taken the library sale out of the crate first, and Babs does not leave a thing half read.
  She reads by lying on it. As each is finished it is pushed out at the front, with her notice.
  call Show("one", "BookOpen", "(0.4,-2.1)", 0.6)
  [MoveSprite one (-0.4,-2.1) 0.5]
  [SetAnimation DOG005 Custom_1]
  <i>A History of the Turnip:</i> “Firm, and a good height for the chin.”
  call Hide("one")
  call Show("two", "BookOpen", "(0.4,-2.1)", 0.6)
  [MoveSprite two (-0.4,-2.1) 0.5]
  [SetAnimation DOG005 ItemDecline]
  <i>Train Your Dog in Ten Days:</i> “A remarkable work of the imagination.”
  call Hide("two")
  [SetAnimation DOG005 LieFrontSleep]
  call Emote("DOG005", "Sleep")
  <i>Collected Sermons:</i> “I could not get up from it.”
  call Light("Dawn", 2)
  [SetAnimation DOG005 LieFrontIdle]
  [ScaleSprite books 1.2 0.6]
  By Thursday there was only one left, and it had no library stamp. She had brought it with her.
  call Show("own", "BookOpen", "(-0.1,-2.1)", 0.75)
  [SetAnimation DOG005 SitFrontUnhappy]
  call CloseOn(0.2, 3)
  <i>The House at Tern Point</i>, with “J. Pargeter” inside the cover and a paper-round ticket at page 20.
  Chapter one ends with a woman locking up a shop and going down to a boat. Page 20 is followed by page 41.
  [SetAnimation DOG005 Custom_2]
  Babs hiccupped, and a small piece of the letter g came out.
  [SetAnimation DOG005 SitFrontIdle]
  She had not cared for the way it was going. But she would not come out, either, with the thing left like that.
  choose
    Make up a chapter two.
      do SetVariable("BabsChapter", 1)
      [SetAnimation DOG005 SitFrontCurious]
      I said that as I remembered it, the woman gets a very comfortable cabin, and thinks all the time about someone at home.
      [SetAnimation DOG005 LieFrontHappy]
      I put in a pork pie, and a scandal about the purser.
      [SetAnimation DOG005 Custom_7]
      She found it derivative, and had me do the purser again.
    Keep her place with the ticket.
      do SetVariable("BabsChapter", 2)
      [SetAnimation DOG005 LieFrontIdle]
      I put the ticket back at page 20, and said that plenty of people stop there for a bit.
      [MoveSprite own (-1.3,-0.7) 0.8]
      [OrderSprite own 0]
      [SetAnimation DOG005 SitFrontCurious]
      It went on the low shelf, where she could keep an eye on it and it could not go any further.
      [SetAnimation DOG005 SitFrontHappy]
      That is called a serial, and she was brought up on them.
  call Wide(1)
  call Walk("DOG005", "Left", "(0.3,-2)", 2, "StandSideIdle")
  do PlayOneShotSound("event:/Story/Knock")
  Then the letterbox went, with today’s paper in it, and there was suddenly a great length of dog in the room.
  call Walk("DOG005", "Left", "(-2.9,-2)", 2, "StandSideIdle")
  The front was at the mat while the back was still in Literature.
  call End("DOG005", "SC01_SCS02")

scene BabsC1P2
  call Open("Story_Parlour", "Day")
  call Dog("DOG005", "(1.3,-2)", "LieFrontSleep")
  [ShowTitleScreen Babs "Chapter 2" "The Affair of the Spectacles" Babs_Snapshot]
  I may as well say at the start that I did it. She was asleep, they were filthy, and I had a cloth in my hand.
  call Emote("DOG005", "Sparkle")
  I washed them in hot water and put them back on her nose. It was the perfect crime.
  [SetAnimation DOG005 SitFrontSurprised]
  Babs woke at three, and saw the whole room, with edges. Her glasses had never done that, so they had been stolen.
  call Enter("NEIGHBOUR", "cross", "Left")
  [SetAnimation DOG005 SitFrontIdle]
  By four she had everybody in the sitting room.
  NEIGHBOUR: I was not asked. I was leaned on until I came.
  call Walk("DOG005", "Left", "(0.8,-2)", 0.6, "Custom_Sniff")
  She began with the hem.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
  NEIGHBOUR: Very well, they are <i>bought</i>, the begonias! Why is she looking at me so distinctly?
  call Walk("DOG005", "Right", "(1.3,-2)", 0.6, "SitFrontIdle")
  call Exit("NEIGHBOUR", "Left")
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.3,-2)", 1.4, "SitFrontUnhappy")
  Mack confessed before he was asked. He did not know what to, but he was so sorry.
  choose
    Give Mack an alibi.
      [SetAnimation DOG001 SitFrontHappy]
      I said that he had been with me the whole time, at the sink.
      [SetAnimation DOG005 SitFrontCurious]
      call Emote("DOG005", "Question")
      Babs wondered what I had been doing at the sink, at that hour, with nothing to wash up.
      [SetAnimation DOG005 GreetPre]
      I was asked not to leave the village.
    Point to her nose.
      [SetAnimation DOG005 SitFrontSurprised]
      I said, “Babs, they’re <i>on</i>,” and pointed.
      [SetAnimation DOG005 ItemDecline]
      She looked where I was pointing, and there was nothing there but a very clear finger.
      [SetAnimation DOG001 SitFrontSurprised]
      She has read two hundred of these. There is always a friend who says something stupid.
  call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
  [AddSpine cat cat CAT (-5,-2) 1]
  [SetSpineSkin cat 01]
  [OrderSpine cat 2]
  [FlipSpine cat]
  [AnimateSpine cat Walk true]
  [MoveSpine cat (-1.3,-2) 1.8]
  [meanwhile AnimateSpine cat Idle true]
  call Bark("DOG005", "StandFrontUnhappy")
  Then the cat was accused, with the full voice, the one that makes the piano hum.
  [AnimateSpine cat Present false]
  [RemoveSpine cat]
  call Show("parcel", "Parcel", "(-1,-2.05)", 0.55)
  [SetAnimation DOG005 SitFrontSurprised]
  The cat put down a small parcel and left. It had only come to say that it was sorry for her trouble.
  call Hide("parcel")
  call Light("Dusk", 3)
  do StopMusic()
  [SetAnimation DOG005 LieFrontIdle]
  That was the last suspect. She lay down with her back to the evening paper, and it stopped being funny.
  There had been a thumbprint on the left lens. It was a big flat one, in newsprint, from being straightened every morning.
  call Emote("DOG005", "Dots")
  She had been reading round it for fourteen months, and I had thought that it was dirt.
  [SetAnimation DOG005 SitFrontCurious]
  After a time her nose moved. Somewhere, very faint and very near, there was a peppermint.
  do PlayMusic("event:/Music/DogStory")
  [FlipDog DOG005 Left]
  [SetAnimation DOG005 Custom_Sniff]
  [Move DOG005 (-0.8,-2) 2]
  [FlipDog DOG005 Right]
  [Move DOG005 (0.2,-2) 1.4]
  She followed it under the table and twice round the lamp. Wherever she went, it was just in front of her.
  [SetAnimation DOG005 SitFrontSurprised]
  call CloseOn(0.2, 2)
  call Emote("DOG005", "Exclamation")
  She sat down, and her eyes came slowly together. It was in the hinge, where the cloth had not got: Pargeter’s, the whole shop.
  choose
    Own up.
      [SetAnimation DOG005 SitFrontIdle]
      I fetched the cloth, and laid it before her, and said that I had acted alone.
      [SetAnimation DOG005 ItemDecline]
      It is always the one you least suspect, and she had not thought me capable of anything.
      [SetAnimation DOG005 GreetPre]
      I have been bound over never to touch the hinge.
    Put a thumb on the other lens.
      [SetAnimation DOG005 SitFrontCurious]
      I rubbed my thumb on the racing results, and set her glasses straight with it.
      call Emote("DOG005", "Dots")
      It is not the same thumb, and she did not pretend that it was.
      [SetAnimation DOG005 SitFrontHappy]
      But it gives her something to read round.
  [HideDialogue]
  [UnlockDogDescription DOG005 now]
  call Wide(1)
  call Show("paper", "Newspaper", "(-1.3,-2.05)", 0.9)
  [SetAnimation DOG005 LieFrontIdle]
  She can manage the small print now. She had got as far as Property when she put her paw on something and looked at me.
  “High Fell, sixty acres, flock sold separately. Enquiries about the old dog to the shepherd, who is not good on the telephone.”
  [SetAnimation DOG005 SitFrontCurious]
  I said that it was none of our business. She has never understood that expression.
  call FactsOfCharacter("DOG005")
  call End("DOG005", "SC01_SCS03")

scene BabsC1P4
  call Open("Story_Kitchen", "Lamp")
  do StopMusic()
  call Prop("bowl", "BowlFull", "(-0.9,-2)", 0.8)
  call Dog("DOG005", "(0.9,-2)", "SitFrontIdle")
  [ShowTitleScreen Babs "Chapter 3" "Before First Use" Babs_Snapshot]
  She had been eating less, and on Sunday she did not eat at all.
  [SetAnimation DOG005 Custom_Sniff]
  [Wait 0.8]
  [SetAnimation DOG005 SitFrontIdle]
  She would go to the bowl, and stand ready, and look up at me as though I had missed a cue.
  Dr Osei looked at every tooth, and found nothing but a bit of the crossword.
  choose
    Try it on the best plate.
      [SetAnimation DOG005 Custom_Sniff]
      I served it on the one with the gold rim, with a sprig of parsley.
      [SetAnimation DOG005 SitFrontCurious]
      She cleared a space with her nose, and read the maker’s name.
      [SetAnimation DOG005 SitFrontIdle]
      It was too short, and she put the dinner back over it.
    Get down and pretend to eat some.
      [SetAnimation DOG005 SitFrontSurprised]
      I knelt by the bowl and said, “Mm.” She stepped forward at once.
      [SetAnimation DOG005 SitFrontCurious]
      But that was all that I had prepared.
      [SetAnimation DOG005 ItemDecline]
      She stepped back. I have thought since how near I was.
  [SetAnimation DOG005 LieFrontIdle]
  Then I tried leaving her in perfect peace and quiet, and that was the worst of all.
  call Light("E0C8B0", 3)
  call Show("manual", "BookOpen", "(1.6,-2.1)", 0.45)
  On Monday night I gave up, and turned to the oven, which had been showing the wrong time since I came.
  I must have been muttering. “Congratulations,” I said, “on your choice of the Hotspur 400.”
  [SetAnimation DOG005 StandFrontIdle]
  call Walk("DOG005", "Left", "(0.2,-2)", 0.6, "ItemEat")
  There was a crunch.
  [SetAnimation DOG005 StandFrontCurious]
  I stopped. It stopped.
  “Before first use, remove all packaging from the cavity.”
  [SetAnimation DOG005 ItemEatA]
  do PlayMusic("event:/Music/DogStory")
  call CloseOn(0.2, 4)
  Mrs Pargeter marked up the papers at five every morning, with a bowl on the floor by the counter. She read out the good bits.
  Ten years of breakfasts, and not one in silence. At the shelter, I suppose, there had always been somebody barking.
  [SetAnimation DOG005 StandFrontCurious]
  She was waiting to hear about the cavity.
  choose
    Do the voices.
      do SetVariable("BabsVoices", 1)
      [SetAnimation DOG005 ItemEatB]
      I made the Grill a colonel, and the Drip Tray a spy with a past.
      [SetAnimation DOG005 StandFrontSurprised]
      call Emote("DOG005", "Exclamation")
      At “Never line the base with foil” she stopped with her mouth full. She had known that foil was no good from the start.
      [SetAnimation DOG005 ItemEat]
      I am told that my Thermostat can be heard in the lane.
    Read it plainly, like the news.
      do SetVariable("BabsVoices", 2)
      [SetAnimation DOG005 ItemEatB]
      I read it level and low, as you would at five in the morning with people asleep upstairs.
      [SetAnimation DOG005 StandFrontHappy]
      At the foot of the page I said, “Well, I never,” for no reason. Her tail went once round.
      [SetAnimation DOG005 ItemEat]
      So that is what Mrs Pargeter used to say.
  [RemoveSprite bowl]
  call Prop("bowl", "Bowl", "(-0.9,-2)", 0.8)
  [SetAnimation DOG005 SitFrontIdle]
  We got through Shelf Positions, and the part about not letting children sit on the door.
  The bowl ran out in the middle of Cleaning and Care. She looked at it, and at how many pages there were to go.
  call Show("rusk", "Biscuit", "(-0.3,-2.05)", 0.6)
  [SetAnimation DOG005 SitFrontCurious]
  I found a biscuit. It was a plain dry one, of the kind that is kept under a counter, next to the string.
  call Hide("rusk")
  [SetAnimation DOG005 ItemEatA]
  call Emote("DOG005", "Heart")
  She made it last the whole of Troubleshooting, a corner to each fault.
  [HideDialogue]
  [UnlockDogFav DOG005 food_fav]
  [SetAnimation DOG005 LieFrontHappy]
  “If the light does not come on, check that the door is closed.” We both thought that was very true.
  [SetAnimation DOG005 Custom_1]
  The kitchen ticked. Somebody turned over in the next room, and sighed, and I dropped my voice for the Guarantee.
  [SetAnimation DOG005 Custom_5]
  “This appliance has been built to give many years of service.”
  [SetAnimation DOG005 LieFrontSleep]
  I went on to the end, although she had gone off, and then I did it in Dutch.
  call Wide(3)
  The oven still says ten past four.
  call End("DOG005", "SC01_SCS04")

scene BabsC1P5
  call Open("Story_Hall", "Day")
  call Prop("phone", "Telephone", "(-1.1,-2)", 0.9)
  call Dog("DOG005", "(0.9,-2)", "LieFrontIdle")
  [ShowTitleScreen Babs "Chapter 4" "Speaking" Babs_Snapshot]
  I have an answering machine that records everything, so I can give you Wednesday in full. I was out, and have had to imagine the faces.
  do PlayOneShotSound("event:/Story/Telephone")
  [SetAnimation DOG005 SitFrontSurprised]
  call Walk("DOG005", "Left", "(0.3,-2)", 0.6, "Custom_Sniff")
  [MoveSprite phone (-1.1,-1.85) 0.1]
  [MoveSprite phone (-1.1,-2) 0.1]
  [SetAnimation DOG005 SitFrontIdle]
  <b>9.40:</b> a clatter, and then breathing.
  [SetPosition DOG005 (1.4,-2)]
  [MoveSprite phone (0,-2) 0]
  [ScaleSprite phone 0.6 0]
  call Enter("TOBIN", "happy", "Left")
  TOBIN: It’s Crumb! I only rang to say that my sponge has risen higher than yours, hello?
  [SetAnimation DOG005 SitFrontCurious]
  [SetNPCPose TOBIN TOBIN_calm]
  TOBIN: You are very quiet. Well, it has risen <i>as</i> high.
  call Emote("DOG005", "Dots")
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: It is a biscuit. I have not been myself since the new oven, and you are the only one I could tell.
  call Exit("TOBIN", "Left")
  do PlayOneShotSound("event:/Story/Telephone")
  [SetAnimation DOG005 SitFrontIdle]
  call Enter("MAYOR", "happy", "Left")
  <b>11.15:</b> a clatter.
  MAYOR: Friends, neighbours, ratepayers! I thought I might just run through Saturday’s few words.
  [SetAnimation DOG005 Custom_5]
  call Light("Lamp", 2)
  [SetNPCPose MAYOR MAYOR_calm]
  MAYOR: …which brings me to drainage. Do stop me if I am going on.
  [SetAnimation DOG005 LieFrontSleep]
  do PlayOneShotSound("event:/Story/Snore")
  [SetNPCPose MAYOR MAYOR_surprised]
  MAYOR: Yes. Yes, I have felt that myself about the middle section.
  choose
    Wind the tape on.
      [SetNPCPose MAYOR MAYOR_happy]
      I held down the button, and the Mayor went by like a wasp in a tin.
      [SetAnimation DOG005 LieFrontSleep]
      When I let go, it was drainage. I held it down again.
      [SetNPCPose MAYOR MAYOR_calm]
      MAYOR: …and nobody has ever let me get as far as the culvert. Thank you, whoever you are.
    Hear the Mayor out.
      [SetAnimation DOG005 LieFrontSleep]
      I made a pot of tea. About half way through, the breathing gets slower, and acquires a rattle.
      [SetNPCPose MAYOR MAYOR_surprised]
      MAYOR: You growl, and you are right to. The bit about my childhood shall come out.
      [SetAnimation DOG005 LieFrontIdle]
      Saturday’s speech was thought the best in years, as far as it went.
  call Exit("MAYOR", "Left")
  call Light("Day", 1)
  do PlayOneShotSound("event:/Story/Telephone")
  [SetAnimation DOG005 SitFrontCurious]
  <b>2.05:</b> a man about our windows. He is with her for fifty minutes, and is going to go back to college.
  do PlayOneShotSound("event:/Story/Telephone")
  call Enter("KNITTER", "worried", "Left")
  <b>3.30:</b> a clatter, and somebody already apologising.
  KNITTER: It’s nothing, really, I’m sorry. It’s just that I haven’t said anything out loud since Friday, and I wanted to see if it still worked.
  [SetAnimation DOG005 LieFrontIdle]
  [SetNPCPose KNITTER KNITTER_calm]
  KNITTER: Oh, it’s you, Babs. Oh, that’s much easier.
  [SetAnimation DOG005 LieFrontHappy]
  The rest of that one is private, and largely about wool.
  call Exit("KNITTER", "Left")
  call Light("Dusk", 2)
  [SetPosition DOG005 (0.9,-2)]
  [MoveSprite phone (-0.6,-2) 0.3]
  [ScaleSprite phone 0.9 0.3]
  [SetAnimation DOG005 LieSideHappy]
  call Emote("DOG005", "Sparkle")
  I came home to find her lying by the receiver with the look of someone who has had a very large lunch.
  She used to get all that across a counter. I had thought that it was the papers she missed.
  [SetAnimation DOG005 SitFrontIdle]
  But I do sometimes need to be rung up myself.
  choose
    Give her set hours.
      call Show("card", "List", "(-1.9,-2)", 0.7)
      I put a card in the post office: “Babs is at home from two until four. She cannot take messages.”
      [SetAnimation DOG005 SitFrontHappy]
      There was a queue by Monday, and people have begun saving things up.
      [SetAnimation DOG005 Custom_7]
      call Hide("card")
      She has never repeated a word. It is only the way she looks at them in the street.
    Share the receiver with her.
      call CloseOn(0.2, 2)
      [SetAnimation DOG005 SitFrontCurious]
      We take calls together now, cheek to cheek, under the one ear.
      It is warm in there, and I get about half.
      [SetAnimation DOG005 Custom_7]
      call Wide(1)
      People say, “Oh, it’s you,” and then, “Is she there?”
  [GiveToy DOG005 TOY_SQ_T1]
  [SetAnimation DOG005 ItemToy]
  For the nights, when nobody rings, I got her a toy that squeaks. She gives it a squeeze, and then listens.
  [SetAnimation DOG005 ItemPlay]
  call Emote("DOG005", "Music")
  It has only the one piece of news, but it is so excited about it.
  [HideDialogue]
  [UnlockDogFav DOG005 toy_fav]
  [RemoveToy DOG005]
  call Light("Night", 2)
  [SetAnimation DOG005 SitFrontIdle]
  do StopMusic()
  There is one more on the tape, at five in the morning. It is a long way off, and nobody speaks.
  [SetAnimation DOG005 SitFrontCurious]
  call CloseOn(0.2, 3)
  Then a woman’s voice says, “No, it’s silly,” and rings off.
  [SetAnimation DOG005 LieFrontIdle]
  Babs has had me play it until the tape has gone thin.
  call End("DOG005", "SC01_SCS05")

scene BabsC2P1
  call Open("Story_Square", "Day")
  call Prop("paper", "Newspaper", "(-1.2,-2.05)", 1.2)
  call Dog("DOG005", "(0.9,-2)", "SitFrontIdle")
  [ShowTitleScreen Babs "Chapter 5" "Corrections" Babs_Snapshot]
  <b>LOCAL DOG GETS CALL FROM NEW ZEALAND.</b> It made the front page, and Babs has asked me to point out some errors.
  [SetAnimation DOG005 ItemDecline]
  She is not “about 15”, and she is not a “beagle type”.
  call Cut("Story_Hall", "Night")
  [RemoveSprite paper]
  call Prop("phone", "Telephone", "(-0.8,-2)", 0.9)
  [SetPosition DOG005 (0.9,-2)]
  [SetAnimation DOG005 LieFrontIdle]
  <b>“The call came out of the blue.”</b> She had been sleeping in the hall for three weeks, with her chin on the flex.
  call Light("Dawn", 3)
  [SetAnimation DOG005 SitFrontUnhappy]
  Every morning at five she sat up. Every morning at ten past she lay down, and made out that it had been cramp.
  call Cut("Story_Square", "Day")
  [RemoveSprite phone]
  [SetPosition DOG005 (1.3,-2)]
  [SetAnimation DOG005 SitFrontCurious]
  call Person("WALKER", "happy", "Left")
  <b>“It is not known how the number was traced.”</b> It is known to everybody.
  WALKER: Ezra’s cousin does the Mayor’s feet, and <i>she</i> had the daughter’s address off Percy, who never read it… Rupert, drop!
  call Exit("WALKER", "Left")
  call Enter("KNITTER", "worried", "Left")
  KNITTER: We all wrote, I’m afraid. We only said that it wouldn’t be silly.
  [SetAnimation DOG005 SitFrontHappy]
  Fifty-three postcards went. It is the only thing that has ever happened in this village without her hearing of it.
  call Cut("Story_Hall", "Night")
  [RemoveNPC KNITTER]
  call Prop("phone", "Telephone", "(-0.8,-2)", 0.9)
  [SetPosition DOG005 (0.9,-2)]
  [SetAnimation DOG005 LieFrontSleep]
  do StopMusic()
  do PlayOneShotSound("event:/Story/Telephone")
  <b>“The plucky pet bounded to the phone.”</b>
  [SetAnimation DOG005 SitFrontSurprised]
  do PlayOneShotSound("event:/Story/Telephone")
  She has knocked that receiver off for double glazing. Now she sat and looked at it, and let it ring.
  choose
    Answer it for her.
      call Light("Lamp", 1)
      I gave our number, and a voice said that it was sorry about the hour, and was the lady of the house in?
      [SetAnimation DOG005 SitFrontCurious]
      I said that I would see.
      call Walk("DOG005", "Left", "(0.3,-2)", 1.2, "SitFrontIdle")
      I let a decent interval go by, and then I lifted up an ear and put the receiver under it.
    Wait, and let it ring.
      do PlayOneShotSound("event:/Story/Telephone")
      [SetAnimation DOG005 SitFrontUnhappy]
      I switched off the machine, and sat on the stairs. It rang fifteen times, so it was somebody who had made up her mind.
      call Walk("DOG005", "Left", "(0.3,-2)", 1.2, "Custom_Sniff")
      On the sixteenth Babs went and lifted it off, and set it down without a clatter.
      call Light("Lamp", 1)
      [SetAnimation DOG005 SitFrontIdle]
      I had not known that she could.
  call CloseOn(-0.1, 4)
  “Is that my girl?” it said. “Well, I never.”
  [SetAnimation DOG005 StandFrontExcited]
  do PlayMusic("event:/Music/DogStory")
  call Emote("DOG005", "Hearts")
  <b>“The dog wagged its tail.”</b> It only started at the tail.
  By the end even the ears were in it, and we lost an umbrella stand.
  [SetAnimation DOG005 LieFrontHappy]
  Then she lay down, and was given the news of Dunedin. The woman opposite reads other people’s postcards.
  [SetAnimation DOG005 SitFrontCurious]
  Mrs Pargeter asked me if they had ever finished that book. She said that she had had to pack in the middle of it.
  if GetVariable("BabsChapter") == 1
    I said that we had got as far as the purser. She said, “What purser?”
    [SetAnimation DOG005 Custom_7]
    Babs and I did not look at each other.
  else
    I said that we were at page 20, and that the ticket was still in.
    [SetAnimation DOG005 SitFrontIdle]
    There was a short silence, costing about two pounds.
  [SetAnimation DOG005 LieFrontIdle]
  She had found a copy in the library there. She thought that she might just do chapter two, if nobody was busy.
  choose
    Stay and listen.
      [SetAnimation DOG005 LieFrontHappy]
      The woman is sick on the boat, and then she gets to her daughter’s. It is all right, though the bread is different.
      She keeps waking at five, and putting a crust down by her foot.
      call CloseOn(0.2, 3)
      I have since seen the book, and chapter two is about a lighthouse.
    Leave them to it.
      call Wide(3)
      call Light("Dawn", 4)
      I went and stood in the kitchen. Through the door I could hear a small voice going steadily on.
      [SetAnimation DOG005 LieFrontHappy]
      I noticed that it never stopped to turn a page.
      call Emote("DOG005", "Heart")
      It ended, “and she was being well looked after, and that was the main thing.” I don’t know which of them that was.
  call Show("bowl", "BowlFull", "(-0.2,-2.1)", 0.6)
  [SetPosition DOG005 (0.9,-2)]
  [SetAnimation DOG005 ItemEat]
  if GetVariable("BabsVoices") == 1
    I brought her breakfast to the telephone. Mrs Pargeter does not do the voices, and I was glad to see Babs glance at me for the colonel.
  else
    I brought her breakfast to the telephone. It seems that I had been getting the pauses nearly right.
  call Cut("Story_Square", "Day")
  [RemoveSprite phone]
  [RemoveSprite bowl]
  call Prop("paper", "Newspaper", "(-1.2,-2.05)", 1.2)
  [SetPosition DOG005 (0.9,-2)]
  [SetAnimation DOG005 SitFrontIdle]
  <b>“It was a once-in-a-lifetime moment.”</b> It is Tuesdays and Fridays.
  [MoveSprite paper (-1,-2.2) 0.2]
  call Walk("DOG005", "Left", "(-0.3,-1.95)", 1.2, "LieFrontSleep")
  The paper has offered to print an apology, but she would rather have six more copies, as this one is getting flat.
  call End("DOG005", "SC01_SCS06")
