# A story that is broken off is told again from its start. What is in here happens only the first time.
# Call these after the last choice.

# One gift to a story: call GiveOnce("BagelC1P2", "Furniture", "Bed_Cushion2x2", 1).
scene GiveOnce($story, $kind, $reward, $count)
  if GetVariable("Gave_" + $story) == 0
    [HideDialogue]
    do SetVariable("Gave_" + $story, 1)
    [GiveReward {$kind} {$reward} {$count}]

scene StartOnce($tutorial)
  if GetVariable("Started_" + $tutorial) == 0
    do SetVariable("Started_" + $tutorial, 1)
    do StartTutorial($tutorial)

scene SendOnce($letter)
  if GetVariable("Sent_" + $letter) == 0
    do SetVariable("Sent_" + $letter, 1)
    do AddQuest($letter)

# The dog book's six facts, without a panel: four with the arrival, and the other two by the end of C1P2.
# Guarded, because these functions would hide again what the player has uncovered.
scene FactsAtSight($dog)
  if GetVariable("Seen_" + $dog) == 0
    do SetVariable("Seen_" + $dog, 1)
    do UnlockDogBreed($dog)
    do UnlockDogSex($dog)
    do UnlockDogCoat($dog)
    do UnlockDogAdoption($dog)

scene FactsOfCharacter($dog)
  if GetVariable("Known_" + $dog) == 0
    do SetVariable("Known_" + $dog, 1)
    do UnlockDogPersonality($dog)
    do UnlockDogDescription($dog)

# A costume is put on the saved dog. NoteClothes goes before the title, and takes off one that a broken telling left on.
scene NoteClothes($dog, $costume)
  if GetVariable("Dressing_" + $dog) == 1 and IsCurrentSkin($dog, $costume)
    [SetDogSkinDefault {$dog}]
  do SetVariable("Dressing_" + $dog, 1)
  set $own = GetCurrentSkin($dog)

scene OwnClothes($dog)
  [SetDogSkinDefault {$dog}]
  [ReplaceDogSkin {$dog} $own]
  do SetVariable("Dressing_" + $dog, 0)

# The last picture stands for a moment, then comes the story's post: call End("DOG001", "SC01_SCS03").
scene End($dog, $post)
  [HideDialogue]
  [Wait 0.6]
  [UnlockStoryElement {$dog} {$post}]
  [CloseDialogue]
