# The puzzle table's stories, two for each picture (events/JigsawA.json, JigsawB.json). The second remembers the
# first one's choice in $EVENT_Way, for as long as the run lasts.

scene Jigsaw_Table($hour)
  call Open("Story_Parlour", $hour)
  call Prop("jigsaw", "Jigsaw", "(0.7,-2.2)", 1)
  [OrderSprite jigsaw 3]

story JigsawPicnic1
  call Jigsaw_Table("Day")
  call Dog("DOG006", "(1.4,-1.8)", "SitFrontIdle")
  call Person("CHILD", "worried", "Left")
  [FadeIn]
  CHILD: A jigsaw has four corners. I have checked. We have three.
  We looked in the box, under the box and inside the lid. Bagel watched, keeping unusually still.
  [SetNPCPose CHILD CHILD_cross]
  CHILD: Bagel. Stand up, please.
  [SetAnimation DOG006 SitFrontUnhappy]
  call Emote("DOG006", "Sweat")
  He had never before owned anything that people wanted, and he meant to find out what it would fetch.
  choose
    Offer a biscuit.
      set $EVENT_Way = "paid"
      call Show("biscuit", "Biscuit", "(0.6,-2.3)", 0.7)
      [SetAnimation DOG006 SitFrontHappy]
      call Hide("biscuit")
      He took it sitting down. It cost two more to raise him an inch.
    Sit him out.
      set $EVENT_Way = "waited"
      We did the sky. We did the grass. At five the fridge door opened, and there was a beagle-shaped draught.
  call Walk("DOG006", "Right", "OffScreenRight", 1.4, "StandSideIdle")
  call Show("piece", "JigsawPiece", "(1.6,-1.9)", 1)
  [SetNPCPose CHILD CHILD_happy]
  CHILD: Corner four. Condition: warm.
  [CloseDialogue]

story JigsawPicnic2
  call Jigsaw_Table("Lamp")
  call Dog("DOG001", "(1.4,-1.8)", "SitFrontCurious")
  call Person("CHILD", "calm", "Left")
  [FadeIn]
  CHILD: One piece to go, and it isn’t in the box. I have a suspect.
  if $EVENT_Way == "paid"
    We had paid for a corner, after all, and word gets about. But Bagel was lifted, and had nothing under him.
  else
    But Bagel had not forgotten being sat out, and had retired from the trade.
  [SetAnimation DOG001 ItemDecline]
  Mack looked at the ceiling. Then, because he is no good at it, he looked at the slipper.
  call Show("slipper", "Slipper", "(2,-2.4)", 0.8)
  call Show("piece", "JigsawPiece", "(1.3,-2.4)", 0.8)
  [SetNPCPose CHILD CHILD_surprised]
  CHILD: It’s in the toe. It isn’t even chewed. Why would he keep it?
  [SetAnimation DOG001 SitFrontUnhappy]
  Every evening since we began, people had come and sat on his floor. He had worked out what would happen when it was finished.
  [SetNPCPose CHILD CHILD_happy]
  CHILD: Mack. There are eleven more jigsaws in our loft. One of them is all baked beans.
  [SetAnimation DOG001 SitFrontHappy]
  call Emote("DOG001", "Heart")
  He thought it over, and pushed the slipper across.
  [CloseDialogue]

story JigsawNap1
  call Jigsaw_Table("Day")
  call Dog("DOG001", "(1.4,-1.8)", "SitFrontCurious")
  call Person("KNITTER", "worried", "Left")
  [FadeIn]
  KNITTER: I’m so sorry, I only came about a sock. But that piece is upside down.
  Three hours later he had sorted the rest into saucers: fur, other fur, and sofa.
  [SetNPCPose KNITTER KNITTER_happy]
  KNITTER: And this is an ear. Oh, it’s your ear, Mack! Who’s a good likeness?
  [SetAnimation DOG001 StandFrontExcited]
  do PlayOneShotSound("event:/Story/Crash")
  [Shake]
  [SetNPCPose KNITTER KNITTER_surprised]
  Mack has one tail, and it reached all three saucers.
  choose
    Put the jigsaw up high.
      set $EVENT_Way = "high"
      [SetAnimation DOG001 SitFrontUnhappy]
      We moved it to the sideboard, and worked standing, like people in a laboratory.
    Agree not to praise him.
      set $EVENT_Way = "quiet"
      [SetAnimation DOG001 SitFrontCurious]
      It was settled that within a yard of the jigsaw he would be called “adequate”.
  [SetNPCPose KNITTER KNITTER_calm]
  KNITTER: I’ll just find the ear again, and then I really must go.
  He stayed to supper.
  [CloseDialogue]

story JigsawNap2
  call Jigsaw_Table("Lamp")
  call Dog("DOG001", "(1.4,-1.8)", "SitFrontIdle")
  call Person("KNITTER", "calm", "Left")
  [FadeIn]
  KNITTER: Nearly there. I do apologise, I seem to have been here since Tuesday.
  if $EVENT_Way == "high"
    The jigsaw had come down from the sideboard on the second day. Nobody could stand being looked up at like that.
  else
    Mack had been adequate all week, and had begun to wag at that as well.
  KNITTER: Only there’s a hole in the sleeping dog, and no piece to go in it. So I’ve taken a liberty.
  call Show("piece", "JigsawPiece", "(0.5,-2.2)", 0.9)
  It was knitted. It had two knobs, two sockets and a very small ribbed edge, and it fitted.
  [SetAnimation DOG001 LieFrontSleep]
  call Emote("DOG001", "Sleep")
  Mack inspected the dog in the picture, saw what was wanted, and did the same.
  [SetNPCPose KNITTER KNITTER_happy]
  KNITTER: Oh, look. Now we have two.
  The real piece turned up next morning, in Ezra’s turn-up. We have kept the woollen one.
  [CloseDialogue]
