# Leo. Kept: LeoPaw (1 the keeper took the other paw, 2 his harness was held), LeoRadio (1 left on for him, 2 a letter was sent).

scene LeoC0P0
  call Open("Story_Kitchen", "Day")
  call Prop("crate", "Crate", "(0.9,-2)", 0.95)
  call Show("note", "Letter", "(0.9,-0.9)", 0.8)
  [ShowTitleScreen Leo Arrival "Keep Cold" Leo_Snapshot]
  There were labels all over the crate, and I am a person who does what labels say.
  KEEP COLD. I took it for a cheese, and wheeled it into the larder with the milk.
  [MoveSprite note (0.9,-0.7) 0.2]
  DO NOT STORE NEAR RADIATORS. THIS END FIRST, ALWAYS.
  call Light("Night", 2)
  call Emote("(0.9,0.6)", "Dots")
  At midnight I came down for cocoa, and the cheese sighed.
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.5,-2)", 1.6, "Custom_Sniff")
  It was a long sigh, with paragraphs. One label had got folded under, and said CONTENTS MAY HAVE VIEWS.
  choose
    Open it at once.
      [RemoveSprite note]
      [RemoveSprite crate]
      call Prop("crate", "CrateOpen", "(0.9,-1.98)", 0.95)
      call Dog("DOG002", "(0.9,-2)", "SitFrontIdle")
      call Light("Lamp", 0.3)
      [SetAnimation DOG001 SitFrontSurprised]
      I put on the light and went at the lid with a fish slice, apologising.
      Inside sat a great deal of grey dog. He looked at the bulb until I understood that it was giving off heat.
      call Light("Night", 0.3)
      I put it out again.
    Knock first.
      do PlayOneShotSound("event:/Story/Knock")
      [SetAnimation DOG001 SitFrontCurious]
      I knocked, and asked if there was anything that I could get anybody.
      [RemoveSprite note]
      [RemoveSprite crate]
      call Prop("crate", "CrateOpen", "(0.9,-1.98)", 0.95)
      call Dog("DOG002", "(0.9,-2)", "LieFrontIdle")
      The side came down by itself. He had been leaning on it since the station.
      [SetAnimation DOG002 SitFrontCurious]
      A great deal of grey dog looked past me at the milk, which had been given the better shelf.
  call Show("harness", "Letter", "(-0.3,-2.05)", 0.6)
  [SetAnimation DOG001 SitFrontIdle]
  [SetAnimation DOG002 SitFrontIdle]
  He was lying on a harness, and on a letter from a man who has had to move somewhere with a lift.
  “Leo was my lead dog for nine winters. He will tell you what is wrong with things, and it saves time to number them.”
  [SetAnimation DOG002 Custom_4]
  do PlayOneShotSound("event:/Story/Howl")
  [SetAnimation DOG001 SitFrontSurprised]
  Complaint No. 1 concerned being taken for a cheese.
  [SetAnimation DOG002 SitFrontUnhappy]
  [meanwhile Zoom 4.6 (0,-0.3) 3]
  No. 2 was the journey. He had been <i>carried</i>, the whole way, facing backwards, while somebody else did the pulling.
  [SetAnimation DOG002 LieFrontSleep]
  I waited with the pencil, but he had put his chin on the cold slate and shut his eyes.
  call Emote("DOG002", "Sleep")
  Against the larder I have put “Adequate”. He has never gone so far since.
  call FactsAtSight("DOG002")
  [HideDialogue]
  [UnlockDogCoat DOG002]
  call End("DOG002", "SC01_SCS01")

scene LeoC1P1
  call Open("Story_Bakery", "Dawn")
  call Prop("crate", "CrateOpen", "(1.3,-1.98)", 0.85)
  call Dog("DOG002", "(1.3,-2)", "LieFrontIdle")
  call Person("TOBIN", "cross", "Left")
  [ShowTitleScreen Leo "Chapter 1" "Buns at Dawn" Leo_Snapshot]
  Leo had sent back a Crumb’s biscuit, with one corner tried. Word got to Tobin, who came round and threw down an oven glove.
  TOBIN: Six o’clock, at my place! If I can’t get him out of that crate in three shots, I shall take down my sign!
  [SetAnimation DOG002 SitFrontIdle]
  I wheeled him there, as his second. The ground was measured, and came to four feet.
  call Show("dish", "Biscuit", "(-0.1,-2.05)", 0.7)
  [SetNPCPose TOBIN TOBIN_happy]
  Tobin fired first, with an oat finger. Leo watched it go by.
  call Hide("dish")
  call Show("dish", "Croissant", "(-0.1,-2.05)", 0.7)
  [SetAnimation DOG002 ItemDecline]
  The second was a plain bun, as light as a cloud. Complaint No. 8 is that it tasted of one.
  call Hide("dish")
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: That bun has a medal. One shot left, and I have had that sign for forty years!
  choose
    Ask if honour is satisfied.
      [SetAnimation DOG002 SitFrontCurious]
      It is a second’s duty. I proposed that both parties should lick a spoon and go home.
      [SetNPCPose TOBIN TOBIN_cross]
      TOBIN: Never! I would sooner buy a cake in a <i>box</i>!
      [SetAnimation DOG002 ItemPre]
      Leo was not attending. He had his nose out towards Tobin’s breakfast, which was a kipper.
    Slip Tobin a hint.
      [SetAnimation DOG002 LieFrontIdle]
      I mentioned, to the ceiling, that my principal was raised on herring, thrown from a distance, in a gale.
      [SetNPCPose TOBIN TOBIN_surprised]
      TOBIN: That is most improper, and I didn’t hear it. How big a gale?
      [SetAnimation DOG002 SitFrontCurious]
      Leo gave me a look. He has had dogs taken out of the team for less.
  [SetNPCPose TOBIN TOBIN_surprised]
  TOBIN: Wait. He doesn’t want it <i>better</i>, he wants it to taste <i>of</i> something!
  call Exit("TOBIN", "Left")
  do PlayOneShotSound("event:/Story/Crash")
  call Enter("TOBIN", "happy", "Left")
  call Show("dish", "Cake", "(-0.3,-2.05)", 0.5)
  [SetAnimation DOG002 SitFrontSurprised]
  The third shot was a pupcake. You could have found it in a blizzard.
  [meanwhile MoveSprite crate (6,-1.98) 1.6]
  call Walk("DOG002", "Left", "(0.8,-2)", 1.6, "Custom_Sniff")
  call Hide("dish")
  [SetAnimation DOG002 ItemEat]
  Leo was hit. He staggered four feet, and fell on it.
  [SetAnimation DOG002 SitFrontIdle]
  call Emote("DOG002", "Sparkle")
  His last words, before the next one, were No. 9: small portions.
  [SetNPCPose TOBIN TOBIN_surprised]
  TOBIN: All those years of “very nice, Mr Crumb”, and at last an enemy!
  [SetNPCPose TOBIN TOBIN_happy]
  TOBIN: Take this, buy the recipe and put a flavour in it. You’re next, and I want you properly armed!
  call GiveOnce("LeoC1P1", "SC", "SC", 350)
  [WaitForRewards]
  call StartOnce("FLAVOURS")
  call End("DOG002", "SC01_SCS02")

scene LeoC1P2
  call Open("Story_Surgery", "Day")
  call Dog("DOG002", "(1.2,-2)", "SitFrontIdle")
  call Person("VET", "calm", "Left")
  [ShowTitleScreen Leo "Chapter 2" "The Left Hand" Leo_Snapshot]
  I was sent out to move the van, so this is as Dr Osei told it to me. She did the whole thing with her right hand.
  VET: I said good morning, and he put his paw in my left, and that was the last I saw of it.
  [SetAnimation DOG002 GreetPre]
  VET: It isn’t a trick. A trick lets go.
  call Prop("bag", "VetBag", "(-0.1,-2)", 0.6)
  [SetAnimation DOG002 SitFrontIdle]
  [SetNPCPose VET VET_happy]
  VET: Ears, good. Teeth, all present, and shown to me like a passport.
  [SetAnimation DOG002 Custom_4]
  [SetNPCPose VET VET_cross]
  VET: Heart, I couldn’t tell you. He talked all through it.
  VET: I did get a word in between two breaths, and it sounded like a good one.
  I had come back by then, and could explain that those were Nos. 14 to 17, and all about the stethoscope’s being warm.
  [SetAnimation DOG002 SitFrontCurious]
  [SetNPCPose VET VET_surprised]
  VET: I warm it on purpose. Everybody else likes it.
  choose
    Put the stethoscope in the fridge.
      [SetAnimation DOG002 SitFrontIdle]
      We gave it five minutes, next to the vaccines.
      [SetAnimation DOG002 SitFrontHappy]
      When it touched him he shut his eyes, and there was a silence. It was the first that I had heard him make.
      [SetNPCPose VET VET_happy]
      VET: There it is. Like a man walking home across a field.
    Take down the complaints.
      [SetAnimation DOG002 Custom_4]
      I got out the book, and asked him to go a little slower.
      [SetAnimation DOG002 SitFrontCurious]
      He stopped to see that I had spelt it properly, and she got in underneath.
      [SetNPCPose VET VET_happy]
      VET: Eight beats, all good. Ask him to check the punctuation.
  [RemoveSprite bag]
  call Prop("scales", "Scales", "(1.2,-2.05)", 0.9)
  [SetPosition DOG002 (1.2,-1.7)]
  [SetAnimation DOG002 GreetPre]
  [SetNPCPose VET VET_cross]
  VET: The scales said six kilos. They said that about the Mayor.
  [SetAnimation DOG002 SitFrontIdle]
  call Light("Grey", 3)
  [SetNPCPose VET VET_calm]
  VET: Then I got to the knees, and he stopped talking.
  do StopMusic()
  [meanwhile Zoom 4.6 (0,-0.3) 4]
  VET: He looked at the poster about worms. He read it right down to the name of the printer.
  [SetNPCPose VET VET_worried]
  VET: They are worn out, both of them. He will walk for years, but he has pulled his last load.
  [SetAnimation DOG002 SitFrontUnhappy]
  She said it to him, and not to me. I have always liked that about her.
  VET: And the grip tightened. I have had less from people having a baby.
  choose
    Take his other paw.
      do SetVariable("LeoPaw", 1)
      [SetAnimation DOG002 Custom_6]
      I took the other one. That left him sitting up between us with nothing to stand on.
      [SetNPCPose VET VET_surprised]
      VET: We look as if we were trying to get in touch with somebody’s aunt.
      [SetAnimation DOG002 SitFrontIdle]
      He bore it, since I was clearly upset. He gave my thumb a small, bracing squeeze.
      [RemoveSprite scales]
      [SetPosition DOG002 (1.2,-2)]
    Hold his harness, from behind.
      do SetVariable("LeoPaw", 2)
      call Wide(0.5)
      [RemoveSprite scales]
      [SetPosition DOG002 (1.1,-2)]
      [FlipDog DOG002 Left]
      [SetAnimation DOG002 StandSideIdle]
      I went and stood behind him, and took hold of the strap, and leaned back very slightly.
      [SetAnimation DOG002 StandSideHappy]
      His ears came up. There was a weight at the back, and it was relying on him.
      [SetNPCPose VET VET_calm]
      VET: That much is allowed. That is about a bag of shopping.
  do PlayMusic("event:/Music/DogStory")
  call Wide(1.5)
  call Light("Day", 2)
  [SetPosition DOG002 (1.2,-2)]
  [SetAnimation DOG002 SitFrontIdle]
  [SetNPCPose VET VET_calm]
  VET: Now the rest. One tablet a day, short walks, and nothing hurts that we can’t get at.
  [SetAnimation DOG002 GreetPre]
  I said that he could let go now. I said I hadn’t known that he was frightened of vets.
  [SetAnimation DOG002 ItemDecline]
  call Emote("DOG002", "Grumble")
  Complaint No. 18 was about that remark.
  [SetNPCPose VET VET_worried]
  VET: He isn’t. I had a bad morning, with an old spaniel, and I hadn’t told anybody.
  [SetAnimation DOG002 GreetPre]
  VET: He came through that door, had one look at me, and took hold.
  I looked at Leo, whose back legs were shaking so that the jars rang.
  [SetNPCPose VET VET_happy]
  VET: So he does it for me. That is what I have put in the notes.
  [SetAnimation DOG002 SitFrontHappy]
  The next patient was a rabbit. She saw it with one hand.
  call FactsOfCharacter("DOG002")
  call End("DOG002", "SC01_SCS03")

scene LeoC1P3
  call Open("Story_Parlour", "Lamp")
  call Dog("DOG002", "(0,-2)", "StandFrontUnhappy")
  [ShowTitleScreen Leo "Chapter 3" "Farthest North" Leo_Snapshot]
  <b>Day 1:</b> the heating has come on. It is resolved to find the coldest place in the house, or perish near a radiator.
  [GiveToy DOG002 TOY_CHEW_T1]
  [SetAnimation DOG002 ItemToy]
  The party consists of Leo, leading, and myself. We are roped.
  He had the rope out of the toy basket, and has hold of the front end. I am told that mine is not important.
  [RemoveToy DOG002]
  call Walk("DOG002", "Right", "(0.6,-2)", 0.6, "Custom_Sniff")
  <b>Day 2:</b> crossed the rug. Terrible country, all wool.
  Sighted the sofa, and gave it a wide berth.
  call Walk("DOG002", "Right", "(1.3,-2)", 0.5, "StandFrontIdle")
  call Dog("DOG001", "OffScreenLeft", "StandSideIdle")
  call Walk("DOG001", "Right", "(-1.4,-2)", 1.5, "SitFrontHappy")
  Met a local, who offered to guide us, and took us to the kitchen.
  call Cut("Story_Kitchen", "Day")
  [SetPosition DOG001 OffScreenLeft]
  call Prop("fridge", "Fridge", "(-1,-1.9)", 0.9)
  [SetPosition DOG002 (1.3,-2)]
  [FlipDog DOG002 Left]
  [SetAnimation DOG002 StandFrontExcited]
  <b>Day 3:</b> sighted it! A white cliff, with a light that comes on.
  [RemoveSprite fridge]
  call Prop("fridge", "FridgeShut", "(-1,-1.9)", 0.9)
  [SetAnimation DOG002 SitFrontUnhappy]
  It began to beep, and had to be shut. Complaint No. 31.
  [SetAnimation DOG002 Custom_Sniff]
  The larder has been lost to a new boiler pipe. We do not speak of the larder.
  <b>Day 5:</b> stores are down to one biscuit, and what is in the cupboards.
  choose
    Press on to the attic.
      call Cut("Story_Attic", "Dusk")
      [RemoveSprite fridge]
      [SetPosition DOG002 (0,-2)]
      [SetAnimation DOG002 StandFrontUnhappy]
      call Emote("DOG002", "Sweat")
      I carried the leader up the stairs. He faced forwards, so it counts as leading.
      It appears that heat rises. Nobody had told either of us.
      [SetAnimation DOG002 LieSideSleep]
      He lay down among the Christmas things and indicated that I should go on without him.
    Make camp in the bath.
      call Cut("Story_Kitchen", "Night")
      [RemoveSprite fridge]
      call Prop("bath", "Bath", "(0,-2)", 1.1)
      call Show("rim", "BathFront", "(0,-2)", 1.1)
      [SetPosition DOG002 (0,-1.6)]
      [SetAnimation DOG002 SitFrontIdle]
      We pitched in the tin bath, which was promising until he had been in it for a minute.
      [SetAnimation DOG002 SitFrontUnhappy]
      call Emote("DOG002", "Sweat")
      That is the tragedy of his life. Wherever he goes, there is a large warm dog there.
      [SetAnimation DOG002 Custom_5]
      I read aloud from the back of the soap, to keep up morale.
      call Hide("rim")
      [RemoveSprite bath]
  call Cut("Story_Hall", "Dawn")
  call Prop("tile", "Tile", "(0,-2.15)", 1)
  [SetPosition DOG002 OffScreenLeft]
  [FadeIn]
  call Walk("DOG002", "Right", "(-1.1,-2)", 2.4, "StandSideIdle")
  <b>Day 9:</b> turned for home. The leader’s knees are bad, and he has dropped back to lead from there.
  call Walk("DOG002", "Right", "(0,-2)", 1.4, "StandFrontSurprised")
  call Emote("DOG002", "Exclamation")
  In the hall he stopped, with one foot up. He put it down, and picked it up, and put it down.
  [SetAnimation DOG002 Custom_Sniff]
  call CloseOn(0, 2)
  Third from the mat, second from the wall. There must be a well under it, or a ghost.
  [SetAnimation DOG002 LieSideHappy]
  He let himself down on it by sections.
  [HideDialogue]
  [Fade 000000 1 0.4]
  call Wide(0)
  [SetPosition DOG002 (1.2,-2)]
  [FlipDog DOG002 Left]
  [MoveSprite tile (1.1,-2.15) 0]
  [FadeIn]
  call Enter("CHILD", "calm", "Left")
  CHILD: That’s twelve degrees, and all the others are eighteen. You have to name it, or it doesn’t count.
  choose
    Name it after Leo.
      [SetAnimation DOG002 SitFrontIdle]
      I named it Leo’s Tile, and claimed it for him with a cocktail flag.
      [SetAnimation DOG002 ItemDecline]
      He felt that “Land” would have been usual.
      [SetNPCPose CHILD CHILD_happy]
      CHILD: I’ll put Leoland, and then “tile” in brackets.
    Name it after the man with the lift.
      [SetAnimation DOG002 SitFrontCurious]
      I said the name on the letter, and Leo’s head came round to the door.
      [SetAnimation DOG002 LieFrontIdle]
      Then he put it down again, rather carefully, on the middle of the tile.
      [SetNPCPose CHILD CHILD_worried]
      CHILD: I’ll send him a map. People like to know if they’re a place.
  [GiveToy DOG002 TOY_CHEW_T1]
  [SetAnimation DOG002 ItemToy]
  He kept the rope, and chews it there in the evenings. It is the only toy he has any time for, since it has a front.
  [HideDialogue]
  [UnlockDogFav DOG002 toy_fav]
  [RemoveToy DOG002]
  call Show("blankets", "Blankets", "(-0.3,-2.05)", 0.7)
  [SetAnimation DOG002 ItemDecline]
  <b>Day 10:</b> the leader has thrown out his blankets, all six.
  [SetNPCPose CHILD CHILD_calm]
  CHILD: The shelter in town wants blankets. You’d only have to hand them in at the desk, you wouldn’t have to <i>look</i> at anybody.
  [SetAnimation DOG002 LieSideSleep]
  I have said that I will go on Saturday. I shall leave the engine running.
  call End("DOG002", "SC01_SCS04")

scene LeoC2P1
  call Open("Story_Parlour", "Day")
  call Prop("radio", "Radio", "(-1.3,-2)", 0.9)
  call Dog("DOG002", "(1,-2)", "LieFrontIdle")
  [ShowTitleScreen Leo "Chapter 4" "The Outlook" Leo_Snapshot]
  The motion before the house, at five to one, was that it would be warm and settled in all areas.
  call Emote("(-1.3,-0.4)", "Music")
  It was proposed by a man on the radio, with a voice like a nice bath.
  [SetAnimation DOG002 SitFrontIdle]
  Leo rose to oppose.
  [SetAnimation DOG002 Custom_4]
  do PlayOneShotSound("event:/Story/Howl")
  He began with a general survey of warmth, and where it has got us.
  [SetAnimation DOG002 SitFrontCurious]
  call Emote("(-1.3,-0.4)", "Music")
  The proposer, ignoring this, said that it would be a lovely day for the beach.
  call Bark("DOG002", "StandFrontUnhappy")
  Point of order.
  The proposer said that there would be highs of twenty-six, and that we should all make the most of it.
  [SetAnimation DOG002 Custom_4]
  do PlayOneShotSound("event:/Story/Howl")
  call CloseOn(0.6, 2)
  I have heard the reply described as the finest ever given in our sitting room. It lasted through the shipping and into the cricket.
  call Wide(1)
  [RemoveSprite radio]
  call Prop("radio", "Radio", "(-0.1,-2)", 0.55)
  [SetPosition DOG002 (1.4,-2)]
  [SetAnimation DOG002 SitFrontIdle]
  call Enter("NEIGHBOUR", "cross", "Left")
  NEIGHBOUR: I have a sponge in the oven, and it has gone down.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: He is perfectly right, of course. That man promised me a dry Whitsun in 1998.
  choose
    Speak for the sunshine.
      I said, for balance, that some people like to get their washing dry.
      [SetAnimation DOG002 SitFrontSurprised]
      Leo looked at me as one looks at a colleague who has been got at.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
      NEIGHBOUR: Washing! I have roses with their tongues hanging out.
    Second the dog.
      [SetAnimation DOG002 Custom_4]
      I put my head back and joined in. I have not much range, but I was sincere.
      [SetAnimation DOG002 SitFrontCurious]
      Leo stopped, to let me finish, and then did my part again properly.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
      NEIGHBOUR: I shall say that it was the drains.
  call Light("Grey", 3)
  [SetAnimation DOG002 SitFrontIdle]
  call Emote("(-0.1,-0.8)", "Dots")
  There was a rustling from the radio. The proposer said that he had just been handed something.
  do PlayOneShotSound("event:/Story/Thunder")
  [SetAnimation DOG002 StandFrontSurprised]
  He said that a cold front had turned round over the sea, for no reason that he could give, and was heading for us in particular.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
  NEIGHBOUR: Ask him if he can do Thursdays.
  call Cut("Story_Garden", "Grey")
  [RemoveNPC NEIGHBOUR]
  [RemoveSprite radio]
  call Weather("Rain")
  [SetPosition DOG002 (0,-2)]
  [SetAnimation DOG002 StandFrontHappy]
  Leo went and stood in it, with his eyes half shut. He was not smug, but only because he had expected nothing else.
  [SetAnimation DOG002 Custom_3]
  I ought to say that he howls at the forecast every day, and mostly nothing happens. He puts that down to the post.
  call Cut("Story_Kitchen", "Lamp")
  [RemoveSprite weather]
  [SetPosition DOG002 (1.4,-2)]
  [SetAnimation DOG002 SitFrontIdle]
  call Person("TOBIN", "happy", "Left")
  call Show("pie", "Croissant", "(0,-2.05)", 0.7)
  TOBIN: My picnic is rained off! Thirty salmon turnovers, stone cold, and I hear that I have you to thank!
  [SetAnimation DOG002 Custom_Sniff]
  [Wait 1]
  call Hide("pie")
  [SetAnimation DOG002 ItemEatB]
  call Emote("DOG002", "Hearts")
  Pastry, it turns out, is what he had been trying to describe all along. It only has to have been left out in a storm.
  [HideDialogue]
  [UnlockDogFav DOG002 food_fav]
  call Cut("Story_Parlour", "Night")
  [RemoveNPC TOBIN]
  call Prop("radio", "Radio", "(-1.3,-2)", 0.9)
  [SetPosition DOG002 (1,-2)]
  [SetAnimation DOG002 SitFrontCurious]
  That night a woman read the forecast. She said that her colleague was having a few days off.
  [SetAnimation DOG002 SitFrontUnhappy]
  Leo went round behind the radio, and came back. He had not meant to <i>hurt</i> the man.
  choose
    Leave the radio on for him.
      do SetVariable("LeoRadio", 1)
      [SetAnimation DOG002 LieFrontIdle]
      I left it on low, and he sat up with it, through the farming and the prayer.
      call Light("Dawn", 3)
      [SetAnimation DOG002 SitFrontSurprised]
      call Emote("(-1.3,-0.4)", "Music")
      On Monday the voice was back, saying that it would be mild.
      [SetAnimation DOG002 Custom_4]
      Leo called him a fool, very softly, with his tail going.
    Write to the man.
      do SetVariable("LeoRadio", 2)
      call Show("letter", "Letter", "(-0.1,-2.05)", 0.7)
      [SetAnimation DOG002 Custom_Sniff]
      We sent a card to say that there were no hard feelings, and a tuft of fur got into the envelope.
      call Light("Day", 2)
      [SetAnimation DOG002 SitFrontSurprised]
      call Emote("(-1.3,-0.4)", "Music")
      On Monday he was back. He said that it would be mild, “with apologies to a listener”.
      [SetAnimation DOG002 Custom_4]
      The listener did not accept them, and has never been happier.
  call End("DOG002", "SC01_SCS05")

scene LeoC2P3
  call Open("Story_Kitchen", "Lamp")
  call Person("TOBIN", "worried", "Left")
  call Person("CHILD", "calm", "Right")
  [ShowTitleScreen Leo "Chapter 5" "Operation January" Leo_Snapshot]
  We met after dark, with the tap running. Leo was out on his tile, and he hears everything.
  CHILD: He’s twelve on Saturday. He hasn’t seen snow for three years, and he’s stopped putting it in the complaints.
  That was what had frightened us. It used to be every other one.
  [SetNPCPose TOBIN TOBIN_surprised]
  TOBIN: Snow, in June? It would take a ton of ice, a carpenter’s plane and a fool!
  [SetNPCPose TOBIN TOBIN_happy]
  TOBIN: I can start on Friday.
  call Dog("DOG002", "OffScreenRight", "StandSideIdle")
  call Exit("CHILD", "Right")
  call Walk("DOG002", "Left", "(1.3,-2)", 1.6, "SitFrontCurious")
  The door opened. We all began talking about lettuce.
  choose
    Say that nothing is going on.
      I said that nothing was going on, and that Tobin often calls at midnight to measure the freezer.
      [SetAnimation DOG002 Custom_Sniff]
      Leo smelled my sleeve, which had been to the ice works.
      [SetAnimation DOG002 ItemDecline]
      Complaint No. 88: he is never told anything.
    Send him on an errand.
      I said that I thought I had felt a warm draught in the front room, and could somebody look into it.
      [SetAnimation DOG002 StandFrontSurprised]
      call Walk("DOG002", "Right", "OffScreenRight", 1.2, "StandSideIdle")
      It was a low trick, and he was gone for two days.
      [SetNPCPose TOBIN TOBIN_worried]
      TOBIN: I feel like a man who has robbed a church.
  call Cut("Story_Bakery", "Lamp")
  [SetPosition DOG002 OffScreenRight]
  call Prop("ice", "ShavedIce", "(1.3,-2)", 0.6)
  [SetNPCPose TOBIN TOBIN_cross]
  Friday, ten o’clock.
  TOBIN: Sixty bowls! I could go on like this all night, and I should like that written down!
  call Light("Night", 1.2)
  [ScaleSprite ice 1.3 1.2]
  Midnight.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: It is research, you know, for a sorbet. Would you lift my arm down for me?
  call Cut("Story_Garden", "Dawn")
  [RemoveNPC TOBIN]
  [RemoveSprite ice]
  call Prop("snow", "Snowdog", "(-1.6,-1.8)", 0.8)
  call Prop("flags", "Bunting", "(0,2.6)", 1)
  call Weather("Snow")
  [FadeIn]
  At five we spread it on the lawn, and Magda went up the apple tree with a sieve. It made a winter about the size of a carpet.
  do StopMusic()
  call Walk("DOG002", "Left", "(1.2,-2)", 2.4, "StandSideIdle")
  He came out to complain about the noise.
  [HideDialogue]
  [SetAnimation DOG002 Custom_Sniff]
  [Wait 1.5]
  [SetAnimation DOG002 StandFrontSurprised]
  call CloseOn(0.8, 2)
  [Wait 2]
  A bit landed on his nose. He looked at it until it had gone.
  do PlayMusic("event:/Music/DogStory")
  call Wide(0.6)
  [SetAnimation DOG002 Custom_Dig]
  [Wait 1.2]
  [SetAnimation DOG002 LieSideHappy]
  Then thirty kilos of senior dog went down on its front and ploughed, making the noise of a cello.
  call Prop("tray", "Tray", "(-1,-2.1)", 0.7)
  [SetAnimation DOG002 StandFrontCurious]
  [RemoveSprite snow]
  It was Wren who had left the tea tray there, with the rope tied to it. She says that she can’t think how.
  call Enter("VET", "calm", "Left")
  [MoveSprite tray (0.1,-2.1) 0.3]
  VET: I said that he had pulled his last load. A tray is crockery.
  [SetNPCPose VET VET_happy]
  VET: Four yards, and I shall be looking at the tree.
  choose
    Load it with the cake.
      call Exit("VET", "Left")
      [MoveSprite tray (-1.5,-2.1) 0.4]
      call Walk("DOG002", "Left", "(0.4,-2)", 0.5, "StandFrontCurious")
      call Show("load", "Cake", "(-1.5,-1.95)", 0.5)
      I put the cake on it, and said that it was urgently needed at the other end of the lawn.
      [FlipDog DOG002 Right]
      [SetAnimation DOG002 StandSideIdle]
      He asked no questions. There might have been a whole town there, without cake.
      call LeoC2P3_Pull
      It got through. Not one candle was lost.
    Load it with Wren’s boots.
      call Exit("VET", "Left")
      [MoveSprite tray (-1.5,-2.1) 0.4]
      call Walk("DOG002", "Left", "(0.4,-2)", 0.5, "StandFrontCurious")
      call Show("load", "Boots", "(-1.5,-1.95)", 0.6)
      Wren was over the limit, so she sent her boots. She called “Hike!”, which she had looked up.
      [FlipDog DOG002 Right]
      [SetAnimation DOG002 StandSideIdle]
      Nobody had said that to him since the man with the lift. It went in at the ears and straight down to the feet.
      call LeoC2P3_Pull
      The boots say that it was the ride of their lives.
  if GetVariable("LeoPaw") == 1
    [SetAnimation DOG002 GreetPre]
    Afterwards he came and gave me his paw, in case it had all been too much for me.
  else
    [SetAnimation DOG002 StandSideHappy]
    Afterwards he looked round to see that I was at the back, where he had left me.
  [RemoveSprite weather]
  call Light("Day", 3)
  [RemoveSprite load]
  [RemoveSprite tray]
  call Prop("puddle", "MudPuddle", "(1.1,-2.1)", 0.9)
  [SetPosition DOG002 (1.3,-2)]
  [FlipDog DOG002 Left]
  [SetAnimation DOG002 LieFrontHappy]
  call Enter("TOBIN", "calm", "Left")
  By nine it was a puddle. He stayed in it until it was quite over, as one does with the national anthem.
  do PlayOneShotSound("event:/Story/Snore")
  [SetAnimation DOG002 SitFrontCurious]
  [SetNPCPose TOBIN TOBIN_surprised]
  TOBIN: Was that thunder? There is not a cloud!
  It came again, a long way off, very low and regular, with a sort of flap at the end. It seemed to be coming by rail.
  [SetAnimation DOG002 LieFrontSleep]
  Complaint No. 89 is that it does not snow enough. We have had it framed.
  call End("DOG002", "SC01_SCS06")

scene LeoC2P3_Pull
  [HideDialogue]
  [meanwhile MoveSprite tray (-0.9,-2.1) 2.5]
  [meanwhile MoveSprite load (-0.9,-1.95) 2.5]
  call Walk("DOG002", "Right", "(1,-2)", 2.5, "StandFrontExcited")

scene LeoC4P1
  call Open("Story_Garden", "FFF0CC")
  do StopMusic()
  call Prop("shade", "Parasol", "(0.1,-1.9)", 1)
  call Prop("fan", "Fan", "(-1.7,-2)", 0.7)
  call Dog("DOG002", "(0.7,-2)", "LieFrontIdle")
  [ShowTitleScreen Leo "Chapter 6" "Dear Sir" Leo_Snapshot]
  Thirty degrees. The bees were walking.
  [SetAnimation DOG002 SitFrontCurious]
  At two he opened one eye and looked at the book, so I got out the pencil.
  [SetAnimation DOG002 LieFrontIdle]
  “To whoever is in charge. Sir.”
  That took until twenty past.
  call Emote("DOG002", "Dots")
  “I have had occasion to write before.”
  The fan turned its head away, and he waited for it to come back. He won’t dictate to the side of a fan.
  [SetAnimation DOG002 SitFrontUnhappy]
  “The tile has gone warm.”
  I had not known that. He must have been keeping it from me.
  choose
    Lay a wet towel under him.
      call Show("cool", "Tile", "(0.7,-2.15)", 0.8)
      [OrderSprite cool 0]
      [SetAnimation DOG002 LieSideIdle]
      I wrung out a towel, and he raised each part of himself in turn while I slid it under.
      “I wish to except the towel from these remarks.”
      [SetAnimation DOG002 LieFrontIdle]
      “And the person who brought it, who cannot help the climate.”
    Put his feet in a bowl.
      call Show("cool", "Bowl", "(0.7,-2.15)", 0.7)
      [SetAnimation DOG002 SitFrontIdle]
      I brought a bowl of water, and stood his front feet in it like two bunches of leeks.
      “New paragraph.”
      [SetAnimation DOG002 Custom_5]
      But there was nothing in the new paragraph. He only wanted the room.
  [OrderSprite cool 0]
  call Light("FFE6B8", 4)
  [SetAnimation DOG002 LieFrontIdle]
  Three o’clock. An apple thought about falling.
  “When I was four we crossed a lake at night, and it was so cold that the breath tinkled.”
  call CloseOn(0.7, 6)
  “Behind me were Ash and Juno, then the two Bears, then Pilot, who was an idiot.”
  “I never saw much of them. One doesn’t, from the front.”
  [SetAnimation DOG002 LieFrontHappy]
  “But I could feel each of them in the rope. I could tell you which one was thinking about dinner.”
  [SetAnimation DOG002 LieFrontIdle]
  The fan went away, and came back.
  “I should like to know what has been done with that lake.”
  I can’t swear to every word. It was mostly breathing, and one foot going a little.
  choose
    Read it back to him.
      [SetAnimation DOG002 SitFrontCurious]
      I read it back, and at each name there was one thump of the tail.
      [SetAnimation DOG002 LieFrontHappy]
      Pilot got two.
      “Strike out idiot. No, leave it, he would not know himself.”
    Put down the pencil.
      [SetAnimation DOG002 LieSideIdle]
      I put the pencil in the grass and lay down too, a little behind him and to the left.
      I believe that is where Juno went.
      [SetAnimation DOG002 LieSideSleep]
      After a time a back foot reached out and checked that I was keeping up.
  call Wide(4)
  call Light("Dusk", 4)
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG002 SitFrontIdle]
  Towards seven something moved in the top of the tree, and it was air.
  [SetAnimation DOG002 StandFrontIdle]
  call Emote("DOG002", "Dots")
  I asked how he wished to sign off, and what number I should give it.
  [SetAnimation DOG002 SitFrontHappy]
  He had a long drink. It seems that it is not a complaint, and I have had to start a new part of the book.
  call End("DOG002", "SC01_SCS07")

scene LeoC4P3
  call Open("Story_Kitchen", "Day")
  call Dog("DOG002", "(1.3,-2)", "SitFrontIdle")
  call NoteClothes("DOG002", "Neck02")
  call Prop("brush", "Scissors", "(-0.6,-2.05)", 0.7)
  [ShowTitleScreen Leo "Chapter 7" "Two Accounts" Leo_Snapshot]
  There are two accounts of the haircut. Leo has asked that they be given equal space.
  call Walk("DOG002", "Left", "(0.7,-2)", 0.6, "GreetPre")
  <b>Mine:</b> on Tuesday he fetched the scissors out of the drawer, laid them on my foot, and stood on the foot.
  call LeoC4P3_His
  [SetAnimation DOG002 SitFrontSurprised]
  <i>His: he was passing through the kitchen on business when he was set upon.</i>
  call LeoC4P3_Mine
  [RemoveSprite brush]
  [SetPosition DOG002 (1.3,-2)]
  [SetAnimation DOG002 SitFrontIdle]
  call Enter("VET", "calm", "Left")
  I rang the surgery, as one does before touching a listed building.
  VET: You never shave a husky, the top coat keeps the sun off. Trim the feet and the trousers, and comb out the rest.
  [SetNPCPose VET VET_worried]
  VET: He hasn’t let go of an undercoat since he retired. There are three winters in there.
  [SetAnimation DOG002 SitFrontUnhappy]
  I asked why a dog who hates the heat should hang on to it.
  [SetNPCPose VET VET_calm]
  VET: In case he is sent for, I should think.
  call Cut("Story_Garden", "Day")
  [RemoveNPC VET]
  [SetPosition DOG002 (0.6,-2)]
  [SetAnimation DOG002 SitFrontIdle]
  call Prop("brush", "Scissors", "(-1.3,-2.05)", 0.7)
  <b>Mine:</b> I put the comb in behind his ear, and he had second thoughts, and then third ones.
  choose
    Offer to stop.
      [SetAnimation DOG002 SitFrontCurious]
      I laid comb and scissors on the grass, and said that he could keep every hair.
      call Walk("DOG002", "Left", "(-0.2,-2)", 0.7, "Custom_Sniff")
      [Wait 0.6]
      call Walk("DOG002", "Right", "(0.6,-2)", 0.7, "SitFrontIdle")
      He picked up the comb and put it back in my hand, handle first.
      call LeoC4P3_His
      [SetAnimation DOG002 ItemDecline]
      <i>His: he was attempting to confiscate it.</i>
    Start where he can’t see.
      [FlipDog DOG002 Right]
      [SetAnimation DOG002 StandSideIdle]
      I began at the far end, and talked about something else.
      [SetAnimation DOG002 StandSideHappy]
      By the second stroke he was leaning into it so hard that I had to dig in my heels.
      call LeoC4P3_His
      [SetAnimation DOG002 StandFrontUnhappy]
      <i>His: he was trying to escape, backwards.</i>
  call LeoC4P3_Mine
  [RemoveSprite brush]
  call Weather("Snow")
  [SetAnimation DOG002 SitFrontIdle]
  It came away in slabs. The first winter filled a bucket, and the second blew over the fence.
  [SetPosition DOG002 (1.3,-2)]
  call Enter("NEIGHBOUR", "cross", "Left")
  NEIGHBOUR: My roses are wearing cardigans. You will leave them as they are, there is a frost due in October.
  call Exit("NEIGHBOUR", "Left")
  [SetPosition DOG002 (0.6,-2)]
  [SetAnimation DOG002 LieFrontIdle]
  do StopMusic()
  call CloseOn(0.6, 3)
  The last was right down by the skin, and there was a pine needle in it. We have no pines.
  if GetVariable("LeoPaw") == 1
    [SetAnimation DOG002 GreetPre]
    He gave me his paw for that part. It was for my sake, and I was glad of it.
  else
    [FlipDog DOG002 Left]
    [SetAnimation DOG002 StandSideIdle]
    I held the back of his collar for that part, and leaned a little, so that he had something to pull.
  [HideDialogue]
  [RemoveSprite weather]
  call Wide(0.5)
  [SetAnimation DOG002 SitFrontIdle]
  [SetDogSkinDefault DOG002]
  [Transformation DOG002 Neck02]
  do PlayMusic("event:/Music/DogStory")
  [SetAnimation DOG002 StandFrontExcited]
  I tied a clean handkerchief round his neck. There had been quite a slim dog in there all the time, with a waist.
  call OwnClothes("DOG002")
  [SetAnimation DOG002 Custom_3]
  [Wait 1]
  call Walk("DOG002", "Right", "(1.3,-2)", 0.4, "StandFrontHappy")
  call Enter("CHILD", "surprised", "Left")
  He had the handkerchief off in a moment, and felt the breeze arrive at places that it had only heard about.
  CHILD: Who’s that? Has Leo got a <i>nephew</i>?
  call LeoC4P3_His
  [SetAnimation DOG002 SitFrontUnhappy]
  <i>His: he has been made to look ridiculous, and went past the pond all afternoon only to see how ridiculous.</i>
  call LeoC4P3_Mine
  call Exit("CHILD", "Left")
  call Prop("heap", "FurHeap", "(-1.3,-2)", 1.15)
  [SetAnimation DOG002 SitFrontCurious]
  That left the heap. It was the same size as he was, and had more of his expression.
  call Walk("DOG002", "Left", "(0.7,-2)", 0.8, "Custom_Sniff")
  He went and stood by it. It was everything that he would need if they rang.
  choose
    Keep a bag of it, in case.
      call Show("bag", "Parcel", "(-0.1,-2.05)", 0.5)
      [ScaleSprite heap 0.7 0.6]
      [SetAnimation DOG002 SitFrontIdle]
      I packed the best of it in a parcel, and wrote LEO, WINTER on the lid.
      It is on the shelf by the door, where he could get at it in a hurry.
      [RemoveSprite bag]
      [SetAnimation DOG002 SitFrontHappy]
      He watched me do the knot. Then he turned his back on the rest, and scratched an ear that he had not met for years.
    Leave it where the wind can have it.
      [meanwhile ScaleSprite heap 0.7 3]
      [SetAnimation DOG002 SitFrontIdle]
      We sat and watched it go, a tuft at a time, over the fence and up the hill.
      [SetAnimation DOG002 SitFrontCurious]
      It was all heading north. I didn’t point that out, but I think he had the bearing.
      [SetAnimation DOG002 SitFrontHappy]
      It made very good time, he thought, for a team with no leader.
  [SetAnimation DOG002 SitFrontSurprised]
  call Emote("DOG002", "Exclamation")
  [meanwhile FadeSprite heap 0 3]
  Then a blue tit came down and took a beakful, and told a sparrow. By dusk the lawn was bare.
  call Cut("Story_Woods", "Dawn")
  [RemoveSprite heap]
  call Prop("nest", "Nest", "(-1,-2)", 0.9)
  [SetPosition DOG002 (1,-2)]
  [SetAnimation DOG002 Custom_Sniff]
  We came on the first nest a few days later, low down in a hawthorn. Wren has found nineteen more, as far off as the mere.
  [SetAnimation DOG002 SitFrontCurious]
  call CloseOn(0.2, 3)
  Three eggs had been through a thunderstorm in it, and never known that there was any weather.
  [SetAnimation DOG002 SitFrontIdle]
  By her sums he has got about a hundred birds to where they were going.
  call LeoC4P3_His
  [SetAnimation DOG002 SitFrontHappy]
  <i>His: that is correct.</i>
  call Cut("Story_Parlour", "Day")
  [RemoveSprite nest]
  call Prop("radio", "Radio", "(-1.3,-2)", 0.9)
  [SetPosition DOG002 (1,-2)]
  [SetAnimation DOG002 LieFrontIdle]
  if GetVariable("LeoRadio") == 1
    We were home for five to one. The radio is never off now, and the man said that it would turn colder.
  else
    We were home for five to one. The man said that it would turn colder, “as a listener will be glad to hear”.
  [SetAnimation DOG002 Custom_4]
  do PlayOneShotSound("event:/Story/Howl")
  Complaint No. 140: it is a bit chilly.
  call End("DOG002", "SC01_SCS08")

scene LeoC4P3_His
  call Light("C9DCF5", 0.4)

scene LeoC4P3_Mine
  call Light("Day", 0.4)
