using System.Numerics;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>One side of the bowler's stumps: his run-up there, and the button that sends him to this side.</summary>
sealed class BowlingSideController : Component
{
    // The front foot lands this far behind the popping crease, and the hand lets go this far beside the middle stump.
    const float FootBehind = 1.2f;
    const float HandAside = 5;

    // The line of a straight ball begins nearer to the stumps than the hand: off the pitch, the ball straightens a little.
    const float LineAside = 2;
    const float LineZ = -86;

    const string SideMeaning = "The bowler's side of the stumps. From the other side, the ball comes at another angle";

    static readonly Shortcut changeSide = new(Key.Tab, PadButton.LeftShoulder);

    public BowlingSide Side { get; set; }

    public Vector3 BallReleasePoint => new(Side == BowlingSide.Left ? -LineAside : LineAside, 0, LineZ);

    BowlingController Controller => field ??= Require<BowlingController>();
    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    public static Box BoxIn(Ui ui) => ScoreCorners.AboveLeftThumb(ui, 376, Space.Control);

    public void Enable(bool enable) => Object.IsOn = enable;

    /// <summary>Where a run-up begins, so that the hand lets go at the right place and the front foot lands behind the crease.</summary>
    public Place RunUp(Clip clip)
    {
        var foot = clip.Event("foot")!.Place;
        var hand = clip.Event("release")!.Place;
        return new(
            (Side == BowlingSide.Left ? -HandAside : HandAside) - hand.X,
            0,
            -Creases.Popping - FootBehind - foot.Z,
            clip.BodyAt(0).Yaw
        );
    }

    protected override void OnShow(Ui ui)
    {
        if (!Controller.IsChoosingPitch || !PlayScreen.IsGameUIShown)
            return;
        string text = Side == Bowling.OverTheWicket(Controller.GetBowlingType()) ? "OVER THE WICKET" : "ROUND THE WICKET";
        if (ui.Button(text, BoxIn(ui), Weight.Quiet, name: "bowling side", shortcut: changeSide, meaning: SideMeaning))
            Controller.BowlingSideChanged(Side);
    }
}
