using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>What a hint shows besides its words.</summary>
/// <param name="Keys">The keys, with spaces between them. Words in small letters, such as "then", are no keys.</param>
/// <param name="Target">The control to which it points; null for the open field.</param>
sealed record HintCue(Gesture Gesture, string Keys, string Pad, Func<Ui, Box>? Target = null)
{
    public static readonly HintCue Step = new(Gesture.Slide, "LEFT RIGHT", "L-STICK");
    public static readonly HintCue Loft = new(Gesture.Tap, "hold SHIFT", "hold RT", LoftBox);
    public static readonly HintCue Swipe = new(Gesture.Swipe, "LEFT UP DOWN RIGHT", "R-STICK");
    public static readonly HintCue Run = new(Gesture.Tap, "SPACE", "X", RunUI.BoxIn);
    public static readonly HintCue Field = new(Gesture.Tap, "F", "X", HudLayout.FieldButton);
    public static readonly HintCue Side = new(Gesture.Tap, "TAB", "LB", BowlingSideController.BoxIn);
    public static readonly HintCue Marker = new(Gesture.Circle, "LEFT UP DOWN RIGHT then ENTER", "L-STICK then A");
    public static readonly HintCue Speed = new(Gesture.Tap, "ENTER", "A");

    static Box LoftBox(Ui ui) => Host.Current.Scenes.Require<LoftToggle>().BoxIn(ui);

    public SignsLook SignsFor(InputDevice device) =>
        new(device == InputDevice.Pad ? Pad : Keys, IsAlternative: device == InputDevice.Pointer);
}
