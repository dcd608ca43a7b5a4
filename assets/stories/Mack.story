# Mack. Kept: MackSlipper (1 the hearth, 2 the door), MackCall (1 his name, 2 the kettle), MackWord (1 said, 2 put away).

scene MackC0P0
  call Open("Story_Gate", "Day")
  call Dog("DOG001", "(0,-2)", "SitFrontIdle")
  [ShowTitleScreen Mack Arrival "The Tour" Mack_Snapshot]
  The solicitor’s letter promised four rooms, a garden and “some contents”.
  call Bark("DOG001", "SitFrontHappy")
  The contents were sitting at the gate.
  call Walk("DOG001", "Right", "(1,-2)", 0.6, "StandSideIdle")
  He looked at me, and then past me, up the lane, in case there was anybody else.
  [meanwhile Move DOG001 (1.3,-2) 0.2]
  [SetAnimation DOG001 SitFrontIdle]
  call Enter("CHILD", "calm", "Left")
  CHILD: That’s Mack. Mr Pell told him to stay, and that was two years ago.
  [SetNPCPose CHILD CHILD_worried]
  CHILD: I do his breakfast. Nobody knows, so don’t say.
  I said that I was starting a home for old dogs.
  [SetNPCPose CHILD CHILD_happy]
  [SetAnimation DOG001 StandFrontExcited]
  CHILD: Then you’ve started. He’ll want to show you round.
  call Cut("Story_Kitchen", "Day")
  [RemoveNPC CHILD]
  [SetPosition DOG001 (0.6,-2)]
  [SetAnimation DOG001 SitFrontHappy]
  call Prop("bowl", "Bowl", "(-1.2,-2)", 0.8)
  We began with the kitchen.
  [SetAnimation DOG001 Custom_6]
  Mack drew my attention to the cupboard, and to how easily it opens for a person with thumbs.
  call Walk("DOG001", "Right", "OffScreenRight", 1.6, "StandSideIdle")
  call Walk("DOG001", "Left", "(0.6,-2)", 1.6, "SitFrontHappy")
  Next came the passage, which leads to the kitchen.
  choose
    Ask to see upstairs.
      call Cut("Story_Hall", "Day")
      [RemoveSprite bowl]
      [SetPosition DOG001 (-0.3,-2)]
      [FlipDog DOG001 Right]
      [SetAnimation DOG001 StandSideIdle]
      He took me to the foot of the stairs and consulted his hips.
      [SetAnimation DOG001 ItemDecline]
      Upstairs, he maintains, has been very much overrated.
      [SetAnimation DOG001 SitFrontHappy]
      But there is a fine view from the bottom step, and we went to see it from closer up.
    Let him lead.
      call Cut("Story_Garden", "Day")
      [RemoveSprite bowl]
      [SetAnimation DOG001 StandSideWalk]
      [meanwhile Move DOG001 (-0.4,-2) 1.5]
      He led me round the garden at the pace of a bishop.
      [SetAnimation DOG001 Custom_Sniff]
      I was shown a hole, a smell, and the place where there was once a sausage.
      [SetAnimation DOG001 StandFrontSurprised]
      Then he came upon a door, and could not have been more surprised at where it went.
  call Cut("Story_Kitchen", "Dusk")
  call Prop("bowl", "BowlFull", "(-1.2,-2)", 0.8)
  [SetPosition DOG001 (0.6,-2)]
  [SetAnimation DOG001 StandFrontHappy]
  That made three times. The fourth was in case I had any questions.
  [SetAnimation DOG001 StandFrontCurious]
  call CloseOn(-0.1, 2)
  I had one. I asked whether he would mind if I stayed.
  [SetAnimation DOG001 SitFrontIdle]
  call Emote("DOG001", "Heart")
  It is a word he knows. He sat down, very straight, to show me how it is done.
  call FactsAtSight("DOG001")
  call End("DOG001", "SC01_SCS01")

# A new game counts this one as told, so nothing may rest on it.
scene MackC1P1
  call Open("Story_Gate", "Day")
  call Prop("crate", "CrateOpen", "(1.2,-1.95)", 0.85)
  call Dog("DOG001", "(1.2,-2)", "LieFrontSleep")
  call Person("POSTMAN", "worried", "Left")
  [ShowTitleScreen Mack Arrival "Ten Past Nine" Mack_Snapshot]
  I had left my packing crate by the gate, with the straw in, and Mack had got into it to see what it was for.
  call Emote("DOG001", "Sleep")
  At a quarter past nine the postman was still in the lane, holding a letter and coughing.
  POSTMAN: Percy Quill, second delivery. There has been an irregularity.
  [SetNPCPose POSTMAN POSTMAN_cross]
  POSTMAN: I arrive, the animal barks, I drop the item and leave. I do not know how it is done otherwise.
  I pointed out that he could simply hand it to me.
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: With him lying there like that? He is all right, is he?
  choose
    Have him ring his bicycle bell.
      call Emote("(-0.3,1)", "Music")
      He rang it with his thumb over it, so that it only clicked.
      [SetNPCPose POSTMAN POSTMAN_calm]
      POSTMAN: I should not like to startle him. I will go back to the corner and come again, with more gravel.
      [SetAnimation DOG001 LieFrontIdle]
      It was the gravel that did it.
    Whisper “Post” in Mack’s ear.
      [SetAnimation DOG001 LieFrontIdle]
      I lifted the ear, said the word, and put the ear back over it.
      call Emote("DOG001", "Dots")
      It took a moment to get down to the works.
      [SetNPCPose POSTMAN POSTMAN_surprised]
      POSTMAN: Here it comes. Stand well back, he is very good.
  call Walk("DOG001", "Left", "(0.9,-2)", 0.3, "StandFrontSurprised")
  call Bark("DOG001", "StandFrontExcited")
  [SetNPCPose POSTMAN POSTMAN_surprised]
  call Show("letter", "Letter", "(-0.3,-2.05)", 0.6)
  Mack left the crate six minutes late and barking already. Percy dropped the item.
  do PlayOneShotSound("event:/Story/Knock")
  [SetAnimation DOG001 SitFrontUnhappy]
  There was a short break while Mack apologised to the gate, which he had hit with his back end.
  call Bark("DOG001", "SitFrontHappy")
  Then he took it from the top, in case Percy had lost the thread.
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: Terrifying. Thank you, that is all in order.
  call Exit("POSTMAN", "Left")
  call Hide("letter")
  call Walk("DOG001", "Left", "(-0.6,-2)", 1.2, "StandSideIdle")
  Mack went on looking up the lane after the bicycle had gone. That part has nothing to do with the post.
  call End("DOG001", "SC01_SCS02")

scene MackC1P2
  call Open("Story_Parlour", "Day")
  call Prop("mine", "BoxOpen", "(-1.5,-1.9)", 0.75)
  call Dog("DOG001", "(0.5,-2)", "Custom_Sniff")
  [ShowTitleScreen Mack "Chapter 1" "The Last Box" Mack_Snapshot]
  Box one, plates. Box two, books, and the rest of one of the plates.
  [SetAnimation DOG001 Custom_2]
  Box three, pepper. Mack checked them all in personally.
  [meanwhile MoveSprite mine (-5,-1.9) 0.8]
  call Prop("box", "Box", "(5,-1.9)", 1)
  [MoveSprite box (0.7,-1.9) 0.8]
  call Walk("DOG001", "Left", "(-0.1,-2)", 0.3, "SitFrontIdle")
  I had brought twelve boxes. He was sitting in front of the thirteenth.
  call Walk("DOG001", "Left", "(-0.6,-2)", 0.4, "SitFrontIdle")
  I went round to the left. So did he.
  call Walk("DOG001", "Right", "(1.6,-2)", 0.9, "ItemDecline")
  I went round to the right, and he happened to be there too, thinking about something else.
  call Walk("DOG001", "Left", "(-1.1,-2)", 1.5, "SitFrontUnhappy")
  call CloseOn(-0.2, 2)
  It wasn’t my writing on the lid. It said “Pell, oddments, no use to anyone”.
  So I sat down on the floor and did nothing, which I am told I do well.
  [FlipDog DOG001 Right]
  [SetAnimation DOG001 Custom_Sniff]
  [Wait 1]
  [RemoveSprite box]
  call Prop("box", "BoxOpen", "(0.7,-1.9)", 0.95)
  After a while he put his nose under the flap himself.
  call Show("slipper", "Slipper", "(0.3,-2.05)", 0.75)
  [SetAnimation DOG001 LieFrontIdle]
  One slipper, size eleven, left foot. Wren says that the right one went in the ambulance.
  call Wide(1.5)
  We were moving through to the big room before bed, and everything had to go somewhere.
  choose
    Put it by the fire.
      do SetVariable("MackSlipper", 1)
      call Cut("Story_Fireside", "Lamp")
      [RemoveSprite box]
      [SetAnimation DOG001 StandSideIdle]
      I set it on the hearth, where a slipper would be if somebody were only in the bath.
      [SetAnimation DOG001 Custom_Sniff]
      [MoveSprite slipper (0.6,-2.05) 0.6]
      Mack moved it two inches to the right.
      [SetAnimation DOG001 SitFrontHappy]
      Then he looked at me kindly. I wasn’t to know.
    Put it by the front door.
      do SetVariable("MackSlipper", 2)
      call Cut("Story_Hall", "Lamp")
      [RemoveSprite box]
      [SetAnimation DOG001 StandSideIdle]
      I set it on the mat, toe inwards, ready to be stepped into.
      call Walk("DOG001", "Left", "OffScreenLeft", 1.4, "StandSideIdle")
      call Walk("DOG001", "Right", "(-1.2,-2)", 1.4, "Custom_Sniff")
      Mack went out and came in again, as a tired man might, to try it.
      [SetAnimation DOG001 SitFrontHappy]
      It was just where he would have looked.
  [SetAnimation DOG001 LieFrontHappy]
  We have not discussed it since. I did cross four words off the lid.
  call FactsOfCharacter("DOG001")
  call End("DOG001", "SC01_SCS03")

scene MackC1P3
  call Open("Story_Gate", "Grey")
  call Dog("DOG001", "(0.3,-2)", "SitFrontIdle")
  call Weather("Rain")
  set $rain = PlaySound("event:/Story/Rain")
  [ShowTitleScreen Mack "Chapter 2" "Rain" Mack_Snapshot]
  Here is the weather for the gate. Eight o’clock, rain.
  [SetAnimation DOG001 SitFrontUnhappy]
  Nine o’clock, rain, with a dog in it.
  He has not missed a morning at that gate, and he did not see that wet came into it.
  choose
    Take the umbrella down to him.
      call Prop("umbrella", "Umbrella", "(0.2,-0.4)", 1.5)
      [SetAnimation DOG001 SitFrontCurious]
      Ten o’clock, dry in places. The place was Mack.
      It is not a large umbrella, and he watched the rest of the rain go down my neck.
      [SetAnimation DOG001 StandFrontUnhappy]
      At the second sneeze he decided that I had better be taken in.
      call Hide("umbrella")
    Warm a towel and hold the door open.
      call Light("Lamp", 2)
      [SetAnimation DOG001 SitFrontCurious]
      Ten o’clock, a warm front, spreading from the hall.
      [SetAnimation DOG001 StandSideIdle]
      I held the towel where the wind could get at it. It had been on the oven rail, next to the toast.
      call Walk("DOG001", "Right", "OffScreenRight", 2, "StandSideIdle")
      He came in, he maintains, only to see that it wasn’t scorching.
  call Cut("Story_Parlour", "Grey")
  [RemoveSprite weather]
  [SetPosition DOG001 (0,-2)]
  [SetAnimation DOG001 Custom_3]
  Eleven o’clock, scattered showers in the sitting room.
  [SetAnimation DOG001 LieFrontIdle]
  Noon to three, steam.
  do PlayOneShotSound("event:/Story/Knock")
  [SetAnimation DOG001 SitFrontSurprised]
  call Emote("DOG001", "Exclamation")
  At four the wind rattled the gate. I said I would go and check, and that I shouldn’t be long.
  [SetAnimation DOG001 StandFrontUnhappy]
  call CloseOn(0, 2)
  He has had that said to him before.
  if GetVariable("MackSlipper") == 2
    He looked at the door, and at the slipper on the mat, and at my boots.
  else
    He looked at the door, and at the slipper on the hearth, and at my boots.
  call Wide(2)
  [SetAnimation DOG001 LieSideIdle]
  Then he lay down across both of my feet and became extremely heavy.
  call Light("Dusk", 4)
  [SetAnimation DOG001 LieSideSleep]
  Whoever it was would have to let themselves in.
  do StopSound($rain)
  The outlook is settled, with some feeling returning to the toes by morning.
  call End("DOG001", "SC01_SCS04")

scene MackC1P4
  call Open("Story_Kitchen", "Day")
  call Dog("DOG001", "(1.5,-2)", "SitFrontIdle")
  call Person("TOBIN", "cross", "Left")
  call Show("bowl", "Bowl", "(0.2,-2.05)", 0.7)
  [ShowTitleScreen Mack "Chapter 3" "The Gravy Inquiry" Mack_Snapshot]
  TOBIN: This inquiry is now open! I shall be chairing it, as I made the gravy.
  The facts were not in dispute. Every night I leave Mack a little supper, and he saves it for the morning.
  call Emote("(0.2,-1.8)", "Question")
  For three mornings the bowl had been empty, polished, and six feet nearer the back door.
  [SetNPCPose TOBIN TOBIN_calm]
  TOBIN: Call the first witness.
  [SetAnimation DOG001 GreetPre]
  The first witness was already there, and offered a paw.
  TOBIN: Where were you between ten at night and six in the morning?
  [SetAnimation DOG001 Custom_5]
  Asleep. The witness demonstrated.
  [SetNPCPose TOBIN TOBIN_cross]
  TOBIN: And you saw nothing? In your own kitchen?
  [SetAnimation DOG001 ItemDecline]
  Nothing. The witness was not sure that he had ever seen a bowl.
  [SetNPCPose TOBIN TOBIN_surprised]
  call Emote("DOG001", "Sweat")
  TOBIN: Then what is that on the witness’s ears?
  [SetAnimation DOG001 SitFrontUnhappy]
  It was on the ears and on the top of the nose. There was none at all on the inside of the dog.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: He hasn’t eaten it. I know how he looks after my gravy, I brought it round every day for two years.
  TOBIN: I was all he had, you know. Strike that from the record!
  [SetNPCPose TOBIN TOBIN_calm]
  The inquiry adjourned to gather evidence.
  choose
    Sit up and watch.
      call MackC1P4_Watch
    Flour the floor and go to bed.
      call MackC1P4_Flour
  call Cut("Story_Kitchen", "Day")
  [SetPosition DOG001 (1.5,-2)]
  [SetAnimation DOG001 SitFrontUnhappy]
  [MoveSprite bowl (0.2,-2.05) 0]
  call Person("TOBIN", "surprised", "Left")
  TOBIN: So he isn’t being robbed. He is catering!
  Somebody had been standing outside a door at night, and Mack has views on that.
  [SetNPCPose TOBIN TOBIN_calm]
  TOBIN: There is an old stray that the warden has been after since Easter. Works the bakeries, very professional.
  TOBIN: They have nowhere to send him if they do catch him. It remains to pass sentence on the accomplice.
  choose
    Sentence him to a second supper.
      [RemoveSprite bowl]
      call Show("bowl", "BowlFull", "(0.2,-2.05)", 0.7)
      [SetAnimation DOG001 ItemEat]
      He took it like a gentleman and did not appeal.
      [SetNPCPose TOBIN TOBIN_happy]
      TOBIN: Look at that, the ears are going straight back in. A hardened case!
      [SetAnimation DOG001 SitFrontHappy]
      He left a third of it, though, on the side towards the door.
    Sentence him to have his ears washed.
      call Show("bucket", "Bucket", "(0.2,-2.05)", 0.9)
      [SetAnimation DOG001 PettingMinigameSuccess]
      I used the warm flannel and took my time. He leaned into the punishment.
      [SetNPCPose TOBIN TOBIN_happy]
      TOBIN: That will teach him! Do behind the left one again, he hasn’t learnt yet.
      [SetAnimation DOG001 Custom_3]
      The court was then rinsed.
      call Hide("bucket")
      [SetAnimation DOG001 SitFrontHappy]
  I rang the warden and said that we had room.
  [SetNPCPose TOBIN TOBIN_worried]
  TOBIN: Room, yes, but have you seen what he eats? You will need a donation box, and you must start answering your post.
  call Exit("TOBIN", "Left")
  call Light("Dusk", 2)
  [MoveSprite bowl (2.1,-2.05) 0.4]
  [OrderSprite bowl 0]
  call Prop("second", "Bowl", "(-1.1,-2)", 0.7)
  call Walk("DOG001", "Left", "(0.6,-2)", 0.5, "Custom_Sniff")
  That evening I put down a second bowl. Mack went over it twice, and moved it out of the draught.
  call StartOnce("COLLECT_DONATIONS")
  call StartOnce("TUTORIAL_READ_REQUEST")
  call End("DOG001", "SC01_SCS05")

scene MackC1P4_Watch
  call Cut("Story_Kitchen", "Night")
  [RemoveNPC TOBIN]
  [SetPosition DOG001 (1,-2)]
  [MoveSprite bowl (-1,-2.05) 0]
  [SetAnimation DOG001 LieSideSleep]
  I sat in the larder with the door ajar, among the onions.
  [SetAnimation DOG001 SitFrontCurious]
  At ten past two something outside gave one small, well-judged sigh.
  [FlipDog DOG001 Left]
  [SetAnimation DOG001 Custom_Sniff]
  [meanwhile MoveSprite bowl (-2.1,-2.05) 3]
  [meanwhile Move DOG001 (-0.4,-2) 3]
  Mack got up, one leg at a time, and pushed his supper across the floor with his face.
  [MoveSprite bowl (-5,-2.05) 0.3]
  do PlayOneShotSound("event:/DogSFX/Generic/Eat")
  [SetAnimation DOG001 SitFrontHappy]
  The cat flap opened. I saw four inches of nose, and heard a noise like a bath emptying.

scene MackC1P4_Flour
  [SetNPCPose TOBIN TOBIN_happy]
  TOBIN: Not that flour! Use mine, it takes a sharper print.
  call Cut("Story_Kitchen", "Dawn")
  [RemoveNPC TOBIN]
  [MoveSprite bowl (-1.8,-2.05) 0]
  [SetPosition DOG001 (0.9,-2)]
  [SetAnimation DOG001 LieSideSleep]
  By morning the floor could be read like a newspaper.
  call Emote("(-1.8,-1.8)", "Exclamation")
  A long groove ran to the cat flap, with Mack’s feet behind it and the mark of a dragged ear on either side.
  call CloseOn(0.8, 2)
  [SetAnimation DOG001 Custom_2]
  Outside, somebody smaller had sat down and wagged. Inside, somebody white to the elbows had seen nothing.

scene MackC2P1
  call Open("Story_Hall", "Day")
  call Dog("DOG001", "(-1.4,-2)", "StandFrontExcited")
  call NoteClothes("DOG001", "Neck03")
  [ShowTitleScreen Mack "Chapter 4" "The Glove" Mack_Snapshot]
  do PlayOneShotSound("event:/Story/Knock")
  Other people had turned up. Mrs Thistlewood was the first to <i>call</i>.
  call Enter("NEIGHBOUR", "cross", "Right")
  NEIGHBOUR: I can’t stop. I have only come to say that your hedge is looking at my roses.
  call Bark("DOG001", "SitFrontHappy")
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: And that dog is not dressed for callers. I happen to have this with me, it was going to the jumble.
  [SetDogSkin DOG001 Neck03]
  call Emote("DOG001", "Sparkle")
  It had the shop’s ticket on it. Mack sat a good inch taller.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: There is a boxful, and I shall want it out of my way. Good afternoon.
  call Exit("NEIGHBOUR", "Right")
  call Show("glove", "Glove", "(0.6,-2.05)", 0.6)
  [SetAnimation DOG001 SitFrontSurprised]
  call Emote("DOG001", "Exclamation")
  She had left a glove.
  call MackCarries("Right", -1.4, 5, 2)
  call Cut("Story_Gate", "Day")
  call Person("NEIGHBOUR", "surprised", "Right")
  [SetPosition DOG001 (-5,-2)]
  [FadeIn]
  call MackCarries("Right", -5, -1.2, 1.5)
  He caught her up at the gate.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_happy]
  NEIGHBOUR: Well, that is very correct. Thank you, you may let go.
  call Emote("DOG001", "Dots")
  I watched him think it through. Once she had the glove, she would have everything she needed to leave.
  call MackCarries("Left", -1.2, -5, 1.5)
  [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
  [FlipNPC NEIGHBOUR]
  And the door had not had its turn.
  call Cut("Story_Hall", "Day")
  [SetPosition DOG001 (-1.4,-2)]
  [SetAnimation DOG001 SitFrontHappy]
  [MoveSprite glove (-0.2,-2.05) 0]
  [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
  NEIGHBOUR: This is not a second visit. It is the same one.
  By half past three she had not stopped five times.
  choose
    Offer her tea.
      call Show("cup", "Cup", "(0.7,-1.5)", 0.6)
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: Half a cup, standing up.
      [SetAnimation DOG001 LieFrontHappy]
      She had three, on the stairs, with her bare hand hanging down where an ear happened to be.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_happy]
      NEIGHBOUR: He is in my way. No, leave him.
      call Hide("cup")
    Offer to walk her home.
      call Cut("Story_Glasshouse", "Day")
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      [SetAnimation DOG001 StandFrontCurious]
      It is twenty yards. Mack went in front with the glove, like a man with a flag.
      NEIGHBOUR: You may as well see the roses, since you have forced your way in.
      [SetAnimation DOG001 LieFrontHappy]
      [SetNPCPose NEIGHBOUR NEIGHBOUR_worried]
      He went straight to a folded rug under the bench and lay down in the dent. It fitted.
  NEIGHBOUR: He had a chop from me every evening for two years, you know. Somebody had to, and nobody else lifted a finger.
  I said that I wouldn’t tell a soul. I am getting good at it.
  call Light("Dusk", 4)
  [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
  NEIGHBOUR: I was at a funeral on Monday. Edith Fanshawe, who came second to me for forty years, and first when she cheated.
  [SetNPCPose NEIGHBOUR NEIGHBOUR_worried]
  [SetAnimation DOG001 SitFrontCurious]
  NEIGHBOUR: The nephew has taken the furniture. There was somebody on it, whom he has not taken.
  NEIGHBOUR: I could not possibly have her. She has Edith’s expression.
  choose
    Say that there is room here.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_cross]
      NEIGHBOUR: I was not asking. I was making conversation.
      call Show("letter", "Letter", "(0.7,-1.5)", 0.55)
      She took an envelope out of her bag. It was stamped already, and said that there was room here.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: You will be inspected. Do something about the skirting boards.
      call Hide("letter")
    Say nothing, and wait.
      call Walk("DOG001", "Right", "(-1.1,-2)", 0.3, "GreetPre")
      Mack is better at this than I am. He put his chin on her shoe and left it there.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_surprised]
      NEIGHBOUR: Oh, very well, if you are both going to go on and on about it.
      [SetNPCPose NEIGHBOUR NEIGHBOUR_calm]
      NEIGHBOUR: She may come to you. I shall be able to see her from my landing, not that I shall look.
  call OwnClothes("DOG001")
  [SetAnimation DOG001 SitFrontIdle]
  call Hide("glove")
  At six he gave up the glove, and the scarf went into the box for best.
  call Cut("Story_Hall", "Lamp")
  [RemoveNPC NEIGHBOUR]
  [SetPosition DOG001 (-1.2,-2)]
  [FlipDog DOG001 Right]
  [SetAnimation DOG001 Custom_Sniff]
  call Prop("glove", "Glove", "(0.6,-2.05)", 0.6)
  [FlipSprite glove]
  At bedtime we found the other one. It had been pushed well down behind the umbrellas, where it could not have fallen.
  call StartOnce("ACCESSORY")
  call End("DOG001", "SC01_SCS06")

scene MackCarries($facing, $from, $to, $seconds)
  call Side($facing)
  [MoveSprite glove ({$from + $sideSign * 1.2},-0.85) 0]
  [meanwhile MoveSprite glove ({$to + $sideSign * 1.2},-0.85) {$seconds}]
  call Walk("DOG001", $facing, "(" + $to + ",-2)", $seconds, "StandSideIdle")

scene MackC2P2
  call Open("Story_Gate", "Dusk")
  call Dog("DOG001", "(1.3,-2)", "SitFrontIdle")
  [ShowTitleScreen Mack "Chapter 5" "Stay" Mack_Snapshot]
  At five every evening, Mack goes down to the gate for the hour when the bus comes in.
  Afterwards I fetch him by the collar. He comes quite willingly, so long as it is understood that he was removed.
  call Enter("POSTMAN", "worried", "Left")
  [SetAnimation DOG001 SitFrontCurious]
  POSTMAN: I am not on duty. I should like that explained to him.
  [SetAnimation DOG001 SitFrontIdle]
  There was no need. Mack only barks at the ten past nine.
  call Show("letter", "Letter", "(0,-2.05)", 0.6)
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: Mr Pell’s seed catalogue. There is a form for stopping it, and I have been meaning to obtain one.
  POSTMAN: I was here that morning, you see. I held the gate for the stretcher.
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: The dog tried to get in with him. So he put up one finger and said, “Stay, I shan’t be long.”
  [SetAnimation DOG001 SitFrontCurious]
  Mack’s ears went up, and came slowly down again.
  [SetAnimation DOG001 SitFrontIdle]
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: There is a word that lets him off. They have one, when they are properly trained, and Mr Pell never told anybody his.
  POSTMAN: We tried “all right” and “off you go”. The vicar tried “amen”.
  call Hide("letter")
  It was twenty past five. Percy was still on the far side of the gate, holding on to it.
  choose
    Ask him in.
      [SetNPCPose POSTMAN POSTMAN_surprised]
      POSTMAN: In? To the side with the dog on it?
      [MoveNPC POSTMAN (-0.95,-0.1) 2]
      He did it in stages, like getting into the sea.
      [SetNPCPose POSTMAN POSTMAN_happy]
      POSTMAN: So this is the back of the gate. I have only ever passed it at a run.
    Go out and stand with him.
      [ScaleNPC POSTMAN 0.9 0.6]
      I went round into the lane, and we leaned on the wall like two people at a zoo.
      [SetNPCPose POSTMAN POSTMAN_calm]
      POSTMAN: He is smaller than he is in the mornings.
      [SetAnimation DOG001 SitFrontHappy]
      Mack looked us both over. It was the best turnout he had ever had.
  [SetNPCPose POSTMAN POSTMAN_worried]
  POSTMAN: I used to throw him a pork pie, from across the road. Daily, for two years, and I believe it is all that kept him going.
  [SetAnimation DOG001 StandFrontCurious]
  At a quarter to six the bus stopped at the end of the lane.
  [SetAnimation DOG001 StandFrontExcited]
  A woman got off, and a boy with a trombone.
  [SetAnimation DOG001 SitFrontIdle]
  call Light("D9B0B0", 5)
  Mack gave the trombone every chance.
  [SetNPCPose POSTMAN POSTMAN_calm]
  POSTMAN: That is the last one. Good night to you, and good night, sir.
  call Exit("POSTMAN", "Left")
  I went up to put the lamp on. Then I stood at the door, with the path to walk down again and my own knees to think of.
  call CloseOn(1, 3)
  I had never actually tried just asking.
  choose
    Call his name.
      do SetVariable("MackCall", 1)
      I said, “Mack.” I didn’t put anything after it.
      [SetAnimation DOG001 SitFrontCurious]
      One ear came round, and the rest of him went on facing the lane.
      I said it again, the way I do when I have found him in the laundry.
    Tell him the kettle’s on.
      do SetVariable("MackCall", 2)
      I said, “Kettle’s on.” It wasn’t, and he doesn’t take tea.
      [SetAnimation DOG001 SitFrontSurprised]
      But he knows what comes with it. There is the sitting down, and the tin, and the hand over the arm of the chair.
      I went so far as to rattle a cup.
  [HideDialogue]
  call Wide(3)
  [FlipDog DOG001 Right]
  [SetAnimation DOG001 StandSideIdle]
  [Move DOG001 (0.9,-2) 0.2]
  [Wait 1.5]
  He stood up. He had a long look at the lane, the whole way to the corner.
  call Light("A8A4D0", 4)
  call Walk("DOG001", "Left", "(-0.8,-2)", 2.2, "StandSideHappy")
  Then he came up the path by himself, with nobody holding any part of him.
  call Walk("DOG001", "Left", "OffScreenLeft", 2.2, "StandSideIdle")
  I supposed that I must have hit on the word. I stood aside, and looked hard at the boot scraper until he had gone by.
  call End("DOG001", "SC01_SCS07")

scene MackC3P5
  call Open("Story_Fireside", "Night")
  do StopMusic()
  call Dog("DOG001", "(0,-2)", "LieSideSleep")
  [ShowTitleScreen Mack "Chapter 6" "The Lodger" Mack_Snapshot]
  do PlayOneShotSound("event:/DogSFX/Generic/Walking_Floor")
  It began on a Tuesday, at midnight, with footsteps.
  [SetAnimation DOG001 LieFrontIdle]
  They were slow, and elderly, and directly overhead. There is nothing overhead but Mr Pell’s things.
  [SetAnimation DOG001 SitFrontCurious]
  On Wednesday a trunk was opened and gone through. On Thursday somebody washed their hands.
  [SetAnimation DOG001 StandFrontExcited]
  I don’t believe in ghosts, but I could see that Mack was prepared to.
  call Cut("Story_Hall", "Night")
  [SetPosition DOG001 (1.3,-2)]
  [SetAnimation DOG001 StandFrontCurious]
  call Person("CARPENTER", "calm", "Left")
  On Friday I sent for Magda, who has a torch.
  CARPENTER: Not pipes. Pipes don’t cough.
  call Show("slipper", "Slipper", "(0.1,-2.05)", 0.6)
  [SetAnimation DOG001 SitFrontHappy]
  [SetNPCPose CARPENTER CARPENTER_worried]
  Mack had gone off somewhere. He came back with the slipper.
  CARPENTER: Ah. He’ll want to come up.
  choose
    Carry him.
      [SetAnimation DOG001 SitFrontSurprised]
      [Move DOG001 (1.3,-1.4) 0.8]
      I took the front and Magda took the rest.
      [SetNPCPose CARPENTER CARPENTER_cross]
      CARPENTER: Heavy. My sandwiches, two years of them.
      CARPENTER: Only meal he got. Don’t spread it about.
    Let him take his own time.
      [SetPosition DOG001 (0.7,-2)]
      [FlipDog DOG001 Right]
      [SetAnimation DOG001 StandSideWalk]
      [meanwhile Move DOG001 (1,-1.7) 3]
      It took him a quarter of an hour. Magda went behind with one hand out, looking at the banisters.
      [SetNPCPose CARPENTER CARPENTER_calm]
      [SetAnimation DOG001 StandSideIdle]
      CARPENTER: Good legs. Built on my sandwiches.
      CARPENTER: Two years, nobody else fed him. Don’t spread it about.
  call Cut("Story_Attic", "6670A8")
  [RemoveNPC CARPENTER]
  [SetPosition DOG001 (-1.2,-2)]
  [FlipDog DOG001 Right]
  [SetAnimation DOG001 StandSideHappy]
  [MoveSprite slipper (-0.1,-2.05) 0]
  # What Mack sees.
  call Prop("shape", "Shepherd", "(1.6,-1.9)", 0.7)
  [SetSpriteMaterial shape yarnsprites Silhouette]
  At the far end, against the window, stood somebody stooped and grey, sorting through the ties.
  call Emote("DOG001", "Hearts")
  Mack’s tail went round so hard that I could feel the draught.
  [RemoveSprite shape]
  call Prop("raccoon", "Raccoon", "(1.3,-2)", 0.9)
  do PlayOneShotSound("event:/SFX/UI/DeskLampOn")
  call Light("Lamp", 0.2)
  [SetAnimation DOG001 StandSideIdle]
  Magda found the switch.
  CARPENTER: Raccoon.
  [SetAnimation DOG001 SitFrontUnhappy]
  The tail took some time to stop. I have never wanted so much to be able to do something about a raccoon.
  [HideDialogue]
  [Wait 1]
  [MoveSprite raccoon (0.9,-2) 0.8]
  It came forward and picked up the slipper. It turned it over, and brushed a cobweb off the toe.
  [MoveSprite slipper (-0.6,-2.05) 0.8]
  [SetAnimation DOG001 SitFrontCurious]
  Then it gave it back, with both hands.
  do PlayMusic("event:/Music/DogStory")
  call Bark("DOG001", "SitFrontHappy")
  Well, it wasn’t him. But it was somebody, and it had come a long way, and Mack has never been one to waste a welcome.
  CARPENTER: From that petting zoo that shut. Fifteen if he’s a day.
  [SetAnimation DOG001 Custom_6]
  Mack asked whether it might stay. I pointed out that this is a home for old dogs, and he asked me to look at it in a poor light.
  choose
    Ask for references.
      [FlipSprite raccoon]
      It showed me the trunk. The ties had been rolled, and put in order of width.
      call Show("cup", "Cup", "(2,-2.05)", 0.5)
      It showed me a cup that I lost in my first week, washed.
      [SetAnimation DOG001 Custom_7]
      I have had worse references from people with degrees.
      call Hide("cup")
    Set out the house rules.
      [SetAnimation DOG001 SitFrontIdle]
      I said no bins, no visitors after ten, and no walking about like the dead.
      [ScaleSprite raccoon 0.8 0.3]
      [ScaleSprite raccoon 0.9 0.3]
      It listened with its hands folded, and bowed slightly at the bins.
      call Show("socks", "Knitting", "(2,-2.05)", 0.5)
      It has since taken to wearing two of Mr Pell’s socks, on the stairs.
      call Hide("socks")
  call Cut("Story_Hall", "Dawn")
  [RemoveSprite raccoon]
  [RemoveSprite slipper]
  [SetPosition DOG001 (1.4,-2)]
  [SetAnimation DOG001 LieFrontIdle]
  call Person("CARPENTER", "calm", "Left")
  By the time we had got everybody down again it was light. I asked Magda what I owed her.
  CARPENTER: I’ll send a bill. Busy week, they’re refitting the ferry.
  [SetNPCPose CARPENTER CARPENTER_worried]
  CARPENTER: Skipper’s retiring to a flat. Ship’s dog hasn’t been told.
  [SetNPCPose CARPENTER CARPENTER_happy]
  CARPENTER: You take raccoons now. Just saying.
  call Exit("CARPENTER", "Left")
  call Light("Night", 2)
  do PlayOneShotSound("event:/DogSFX/Generic/Walking_Floor")
  call Walk("DOG001", "Left", "(0.2,-2)", 0.8, "LieSideSleep")
  There are still footsteps at midnight. Mack thumps his tail once, without waking, and upstairs somebody knocks back.
  call End("DOG001", "SC01_SCS08")

scene MackC4P1
  call Open("Story_Fireside", "Lamp")
  call Dog("DOG001", "(-0.9,-2)", "LieFrontSleep")
  set $fire = PlaySound("event:/Story/Fire")
  [ShowTitleScreen Mack "Chapter 7" "Marmalade" Mack_Snapshot]
  The lodger pays his rent in things that he finds. So far I have had a thimble, a ration book and the key to something.
  call Show("photo", "Photograph", "(1.1,-2.05)", 1)
  On Sunday it was a photograph.
  call CloseOn(0, 2.5)
  I had imagined Mr Pell tall, for some reason. He is a small man with large ears, holding up one finger.
  At the other end of the finger is a ginger blur, with a wave on top.
  do StopSound($fire)
  [HideDialogue]
  [Fade F3E2C0 1 1.2]
  [SetBackground zones Story_Gate]
  call Light("E8C890", 0)
  [Zoom 5 (0,0) 0]
  [FadeSprite photo 0 0]
  [SetDogScale DOG001 (0.55,0.55) 0]
  [SetPosition DOG001 (0,-2)]
  [SetAnimation DOG001 StandFrontExcited]
  The gate has all its paint. The hedge comes up to nobody’s knee.
  [SetAnimation DOG001 SitFrontHappy]
  The blur has been asked to sit still for the first time in its life, and is giving it everything.
  call Walk("DOG001", "Right", "(1.6,-2)", 0.5, "Custom_Sniff")
  call Walk("DOG001", "Left", "(0,-2)", 0.5, "SitFrontHappy")
  Somebody out of the picture is laughing, and has tilted the camera.
  You can tell that there have been several attempts. There is a bit of toast in the other hand.
  [HideDialogue]
  [Fade F3E2C0 1 1.2]
  [SetBackground zones Story_Fireside]
  call Light("Lamp", 0)
  [SetDogScale DOG001 (1,1) 0]
  [SetPosition DOG001 (-0.9,-2)]
  [SetAnimation DOG001 LieFrontIdle]
  [FadeSprite photo 1 0]
  set $fire = PlaySound("event:/Story/Fire")
  When I looked up, the blur was awake, and grey round the eyes, and wondering what I had got.
  choose
    Hold it where he can see.
      [MoveSprite photo (0.8,-1.5) 1]
      [SetAnimation DOG001 SitFrontCurious]
      Dr Osei says that dogs can’t make much of pictures, and that at his age he can’t make much of the sofa.
      [SetAnimation DOG001 SitFrontIdle]
      He looked at it for as long as it takes a log to burn through and settle.
      Then he looked at me, for about the same.
    Let him smell it.
      [MoveSprite photo (1.2,-2.05) 1]
      [FlipDog DOG001 Right]
      [SetAnimation DOG001 Custom_Sniff]
      It had spent years under his cardigans. He went along each edge, and stopped at the corner where a thumb goes.
      [SetAnimation DOG001 SitFrontIdle]
      He stayed on that corner a long time, hardly breathing out.
      Then he looked up at me, and checked my thumb as well.
  [meanwhile FadeSprite photo 0 0.6]
  I was looking for somewhere to stand it when I turned it over.
  There was pencil on the back, in the capitals of a man who labels seed trays.
  call Emote("DOG001", "Question")
  <i>Mack, five months, born the ninth of June. Stayed four whole seconds!</i>
  call CloseOn(0, 4)
  <i>Will not budge now until he hears “marmalade”. My own fault, we did it at breakfast.</i>
  [HideDialogue]
  [Wait 1.2]
  I read that twice.
  [SetAnimation DOG001 SitFrontCurious]
  if GetVariable("MackCall") == 2
    I thought about the evening when he came up the path. I had said, “Kettle’s on.”
  else
    I thought about the evening when he came up the path. I had only said his name.
  It isn’t even close.
  [SetAnimation DOG001 SitFrontIdle]
  So nobody had let him off. He had been told to stay, by the person he thought most of, and he had got up anyway.
  And here I was with the word in my hand.
  choose
    Say it.
      do SetVariable("MackWord", 1)
      I got down on the rug and said it, quite quietly, as you might across a table.
      [HideDialogue]
      [SetAnimation DOG001 SitFrontSurprised]
      [Wait 1.5]
      [SetAnimation DOG001 Custom_3]
      [Wait 1.6]
      He shook himself, from the nose backwards, like a dog coming out of a very long river.
      [SetAnimation DOG001 StandFrontExcited]
      call Emote("DOG001", "Treat")
      Then he looked round for the toast. It was two years overdue, so I made two slices.
    Leave it as Mr Pell’s.
      do SetVariable("MackWord", 2)
      It is one man’s voice that he wants it in, and I should only have been doing an impression.
      [MoveSprite photo (0.9,-2.05) 0]
      [FadeSprite photo 1 1]
      I turned the photograph face out again, and the word went back to the wall.
      [SetAnimation DOG001 SitFrontHappy]
      I did make some toast. He seemed to feel that this was the right general area.
  call Wide(3)
  [MoveSprite photo (0.9,-2.05) 0]
  [FadeSprite photo 1 0.5]
  [SetAnimation DOG001 LieFrontIdle]
  call Show("slipper", "Slipper", "(2,-2.05)", 0.6)
  if GetVariable("MackSlipper") == 2
    Mr Pell stands on the hearth now, at dog height. Mack has brought the slipper in from the mat to be near him.
  else
    Mr Pell stands on the hearth now, at dog height, two inches from his slipper.
  [SetAnimation DOG001 LieFrontSleep]
  call Light("C9A98E", 3)
  Before bed I went to the calendar and put a ring round the ninth of June.
  do StopSound($fire)
  call End("DOG001", "SC01_SCS09")

scene MackC5P3
  call Open("Story_Gate", "Day")
  call Prop("bunting", "Bunting", "(0,2.6)", 1.4)
  call Dog("DOG001", "(1.4,-2)", "SitFrontIdle")
  call Person("CHILD", "calm", "Left")
  [ShowTitleScreen Mack "Chapter 8" "Everybody" Mack_Snapshot]
  CHILD: I’ve done the guest list. I put down everybody he has ever barked at, and then I had to get more paper.
  It was the ninth of June, and Mack had not been told. He had gone down to the gate as usual, on the off chance.
  [SetNPCPose CHILD CHILD_happy]
  CHILD: You do the greeting, Mack, and I’ll do the ticking.
  call Exit("CHILD", "Left")
  call Enter("TOBIN", "happy", "Left")
  call Bark("DOG001", "StandFrontExcited")
  TOBIN: Liver sponge, three tiers! I was up until four, but only to see if it could be done.
  call Exit("TOBIN", "Right")
  call Enter("NEIGHBOUR", "calm", "Left")
  call Bark("DOG001", "StandFrontExcited")
  NEIGHBOUR: I can’t stop. I have brought a chair.
  call Exit("NEIGHBOUR", "Right")
  call Enter("POSTMAN", "worried", "Left")
  call Bark("DOG001", "SitFrontHappy")
  POSTMAN: Forty-one cards. They are addressed to him, so I am afraid that I must deliver them by hand.
  [SetAnimation DOG001 GreetPre]
  [SetNPCPose POSTMAN POSTMAN_happy]
  The hand was licked. Percy examined it, and found it all there.
  call Exit("POSTMAN", "Right")
  call Enter("CARPENTER", "happy", "Left")
  call Exit("CARPENTER", "Right")
  call Enter("KNITTER", "happy", "Left")
  [SetAnimation DOG001 StandFrontSurprised]
  They kept coming: Magda, Ezra, Samira and her eleven, the vicar, the boy with the trombone.
  call Exit("KNITTER", "Right")
  call Enter("WALKER", "surprised", "Left")
  call Exit("WALKER", "Right")
  call Emote("DOG001", "Hearts")
  [SetAnimation DOG001 StandFrontExcited]
  He has always believed that if you watch a lane for long enough, somebody will come up it. He had not thought of it working this well.
  call Cut("Story_Garden", "Day")
  call Prop("table", "PartyTable", "(0,-1.7)", 0.95)
  [OrderSprite table -3]
  [SetAnimation DOG001 SitFrontHappy]
  call MackC5P3_Dogs
  call Enter("MAYOR", "happy", "Left")
  MAYOR: Friends, neighbours, and those of you under the table! When I consider the word “gate”, I am struck by seven things.
  [SetAnimation DOG001 Custom_1]
  We were saved by Dr Osei, who tapped a glass at the second.
  call Exit("MAYOR", "Left")
  call Enter("VET", "calm", "Left")
  [SetAnimation DOG001 SitFrontIdle]
  VET: He is old, his hips are dreadful, and he has the heart of a dog of six. I have only one question, and I have had it for years.
  [SetNPCPose VET VET_cross]
  VET: This animal was abandoned for two winters. Will somebody tell me how he put on nine pounds?
  call Emote("DOG001", "Sweat")
  [SetAnimation DOG001 ItemDecline]
  Five people looked at me, each of them privately.
  choose
    Propose a toast to whoever it was.
      I asked everybody to drink to the one person who had kept him alive, and who would not wish to be named.
      call Exit("VET", "Left")
      call Enter("TOBIN", "surprised", "Left")
      Five people bowed, modestly.
      TOBIN: Not you, Prudence, this is about the gravy! What do you mean, <i>chops</i>?
      call Exit("TOBIN", "Left")
      call Enter("CHILD", "cross", "Left")
      CHILD: Breakfast, pork pie, sandwiches, gravy, chop. He told me he’d had <i>nothing</i>.
    Keep all five secrets.
      I said that it must be his glands.
      [SetNPCPose VET VET_happy]
      VET: It must. He has one for pork pie, one for sandwiches, and one that does chops.
      VET: I have known since the first X-ray, I only wanted to see their faces. Glands it is.
      call Exit("VET", "Left")
      call Enter("CHILD", "worried", "Left")
      CHILD: What was she whispering? Does she know about the breakfasts?
  [SetAnimation DOG001 Custom_7]
  Mack maintains that he never asked for any of it. People needed somewhere to come, and he was at the gate anyway.
  [SetNPCPose CHILD CHILD_happy]
  call Show("cake", "Cake", "(0,-2.05)", 0.7)
  CHILD: It’s the cake! He’s got to wait until we’ve sung, and then somebody says he can.
  [SetAnimation DOG001 ItemHover]
  call Emote("(-0.6,1)", "Music")
  We sang. The trombone came second.
  if GetVariable("MackWord") == 1
    I said, “Marmalade.” We use it every day now, for doors and dinners, and it is wearing nice and smooth.
  else if GetVariable("MackCall") == 2
    I said, “Kettle’s on.” It is not the right word, and it has never failed.
  else
    I said, “Mack.” It is not the right word, and it has never failed.
  [SetAnimation DOG001 ItemEatC]
  call Hide("cake")
  He had the ground floor, and the guests had the rest.
  call Light("Dusk", 5)
  [SetAnimation DOG001 Custom_5]
  Somewhere in the Mayor’s third thing, which had been resumed, his head began to go.
  [SetAnimation DOG001 LieFrontSleep]
  [SetNPCPose CHILD CHILD_worried]
  CHILD: It’s a quarter to six. That’s the bus.
  do StopMusic()
  We all heard it stop at the end of the lane. He was asleep at the top of his own table, with his back to the gate.
  CHILD: He’s never missed it. What do we do?
  choose
    Go down and meet it for him.
      call Cut("Story_Gate", "Dusk")
      [SetPosition DOG001 OffScreenRight]
      [MoveSprite table (9,-1.7) 0]
      [SetNPCPose CHILD CHILD_calm]
      Wren led the way, and the rest came after on tiptoe, with their plates.
      Nobody got off. The driver found thirty people at a gate, looking at him hopefully, and took off his cap.
      [SetNPCPose CHILD CHILD_happy]
      CHILD: I’ll put that it was covered.
    Let it go by.
      call Light("E6C2B8", 4)
      Nobody moved. Tobin held a spoon in the air, so that it shouldn’t touch anything.
      [SetAnimation DOG001 LieSideSleep]
      The doors folded shut and the engine went away over the hill. One ear followed it as far as the bridge, and lay down.
      [SetNPCPose CHILD CHILD_calm]
      CHILD: I’ve checked the list twice. Everybody who was coming is here.
  call Cut("Story_Fireside", "Lamp")
  do PlayMusic("event:/Music/DogStory")
  [RemoveNPC CHILD]
  [RemoveSprite table]
  [RemoveSprite bunting]
  [SetPosition DOG001 (-1,-2)]
  [SetAnimation DOG001 LieFrontIdle]
  call Prop("photo", "Photograph", "(1.4,-1.8)", 0.7)
  It was past eleven when I had washed the last plate and handed it up to the lodger to dry.
  I sat down, took off my shoes, and said to nobody that my feet were cold.
  call Walk("DOG001", "Left", "OffScreenLeft", 2, "StandSideIdle")
  if GetVariable("MackSlipper") == 2
    I heard him go along the passage. He still takes it back to the mat some nights, in case.
  else
    I heard him rummaging behind the log basket, where he had put it away from the guests.
  call Show("slipper", "Slipper", "(-3.8,-0.85)", 0.6)
  [meanwhile MoveSprite slipper (0.3,-0.85) 2.4]
  call Walk("DOG001", "Right", "(-0.9,-2)", 2.4, "StandSideIdle")
  [MoveSprite slipper (0.6,-2.05) 0.4]
  call CloseOn(0, 3)
  [SetAnimation DOG001 SitFrontIdle]
  [meanwhile MoveSprite slipper (0.8,-2.05) 3]
  He put it down by my left foot. When I didn’t move, he pushed it two inches nearer.
  [SetAnimation DOG001 LieFrontSleep]
  call Emote("DOG001", "Heart")
  It is three sizes too big, and I have to go about in it rather slowly. We find that this suits us both.
  call End("DOG001", "SC01_SCS10")

scene MackC5P3_Dogs
  We had put him at the head of the table. The lodger took the coats.
  if GetLoyalty("DOG006") > 0
    call Dog("DOG006", "OffScreenLeft", "StandSideIdle")
    call Walk("DOG006", "Right", "(-1.3,-2)", 1.4, "ItemPre")
    Bagel had brought him a sausage roll, and still had it, in a sense.
    call Walk("DOG006", "Left", "OffScreenLeft", 1.2, "StandSideIdle")
  if GetLoyalty("DOG003") > 0
    call Dog("DOG003", "OffScreenLeft", "StandSideIdle")
    call Walk("DOG003", "Right", "(-1.3,-2)", 1.8, "GreetPre")
    Mrs Tuppence attended, which was her present.
    call Walk("DOG003", "Left", "OffScreenLeft", 1.6, "StandSideIdle")
  if GetLoyalty("DOG012") > 0
    call Bark("DOG001", "SitFrontHappy")
    Captain had dressed the washing line overall, and would not let anybody take in the pillowcases.
