# Places, light and comings and goings. The title is not here: its words are translated only where they are written.

# call Open("Story_Gate", "Dawn"), then set the first picture, then [ShowTitleScreen ...].
scene Open($place, $hour)
  [SetBackground zones {$place}]
  call Light($hour, 0)
  do PlayMusic("event:/Music/DogStory")

# Leaves the stage covered, so that it can be set. The next line lifts the cover.
scene Cut($place, $hour)
  [HideDialogue]
  [Fade 000000 1 0.5]
  [SetBackground zones {$place}]
  call Light($hour, 0)
  [Zoom 5 (0,0) 0]

# An hour of these, or a colour. The story goes on while the light changes.
scene Light($hour, $seconds)
  set $lightColour = $hour
  if $hour == "Day"
    set $lightColour = "FFFFFF"
  else if $hour == "Dawn"
    set $lightColour = "FFE4DA"
  else if $hour == "Dusk"
    set $lightColour = "FFE0C2"
  else if $hour == "Lamp"
    set $lightColour = "FAE8CE"
  else if $hour == "Night"
    set $lightColour = "9AA5D8"
  else if $hour == "Grey"
    set $lightColour = "C9D2DE"
  [meanwhile FadeLight {$lightColour} {$seconds}]

# Rain, Fog, Snow, Stars or Drops (indoors) over the whole stage, until [RemoveSprite weather].
scene Weather($veil)
  [AddSprite weather yarnsprites Prop_{$veil} (0,0) 1 1]
  [OrderSprite weather 20]

# x from -1.1 to 1.1, or a tablet sees the background's edge. Paws stay above the box.
scene CloseOn($x, $seconds)
  [meanwhile Zoom 3.5 ({$x},-0.6) {$seconds}]

scene Wide($seconds)
  [meanwhile Zoom 5 (0,0) {$seconds}]

# Dogs

scene Dog($dog, $point, $animation)
  [AddDog {$dog}]
  [SetPosition {$dog} {$point}]
  [SetAnimation {$dog} {$animation}]

# An old dog covers about two units a second.
scene Walk($dog, $facing, $point, $seconds, $then)
  [FlipDog {$dog} {$facing}]
  [SetAnimation {$dog} StandSideWalk]
  [Move {$dog} {$point} {$seconds}]
  [SetAnimation {$dog} {$then}]

# In the dog's own voice.
scene Bark($dog, $then)
  [SetAnimation {$dog} Greet]
  [Wait 1]
  [SetAnimation {$dog} {$then}]

# Heart, Hearts, Question, Exclamation, Sweat, Grumble, Sleep, Idea, Music, Sparkle, Dots or Treat; at a dog or a point.
scene Emote($where, $emote)
  [meanwhile PlayEmote emote {$where} {$emote} false]

# Props, behind the dogs: call Prop("slipper", "Slipper", "(1,-2)", 1).
scene Prop($name, $prop, $point, $scale)
  [AddSprite {$name} yarnsprites Prop_{$prop} {$point} {$scale} 1]

# The same, fading in before the dogs: for what is put down while we watch.
scene Show($name, $prop, $point, $scale)
  [AddSprite {$name} yarnsprites Prop_{$prop} {$point} {$scale} 0]
  [OrderSprite {$name} 3]
  [FadeSprite {$name} 1 0.3]

scene Hide($name)
  [FadeSprite {$name} 0 0.3]
  [RemoveSprite {$name}]

# People go by their speaker's name and stand "Left" or "Right": call Enter("CHILD", "happy", "Left").

scene Person($who, $mood, $side)
  call Side($side)
  [AddNPC {$who} {$who}_{$mood} ({$sideSign * 1.35},-0.1) 0.85]

scene Enter($who, $mood, $side)
  call Side($side)
  [AddNPC {$who} {$who}_{$mood} ({$sideSign * 5.5},-0.1) 0.85]
  [MoveNPC {$who} ({$sideSign * 1.35},-0.1) 0.7]

scene Exit($who, $side)
  call Side($side)
  [MoveNPC {$who} ({$sideSign * 5.5},-0.1) 0.6]
  [RemoveNPC {$who}]

scene Side($side)
  set $sideSign = 1
  if $side == "Left"
    set $sideSign = -1
