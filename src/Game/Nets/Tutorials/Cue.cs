using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Hud;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>What a hint shows beside its words: a hand's gesture, and the keys or the pad's signs that do the same.</summary>
/// <param name="Keys">Signs with spaces between them. Small words stand between the signs.</param>
/// <param name="Target">The control that it points at; none for the open field.</param>
sealed record Cue(Gesture Gesture, string Keys, string Pad, Func<Ui, Box>? Target = null)
{
    public static readonly Cue Step = new(Gesture.Slide, "LEFT RIGHT", "L-STICK"),
        Loft = new(Gesture.Tap, "hold SHIFT", "hold RT", LoftToggle.BoxIn),
        Swipe = new(Gesture.Swipe, "LEFT UP DOWN RIGHT", "R-STICK"),
        Run = new(Gesture.Tap, "SPACE", "X", RunUI.BoxIn),
        Field = new(Gesture.Tap, "F", "X", HudLayout.FieldButton),
        Side = new(Gesture.Tap, "TAB", "LB", BowlingSideController.BoxIn),
        Marker = new(Gesture.Circle, "LEFT UP DOWN RIGHT then ENTER", "L-STICK then A"),
        Speed = new(Gesture.Tap, "ENTER", "A");
}
