/*
 * Redraws the over's boundaries as coloured lines seen from above. The base class skips the view
 * if no strike was a four or a six; otherwise SendCopies launches a copy for each, and both camera
 * phases share one path. GetLastOverRuns stands apart from the replay and only reads the same
 * strike history.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.OverDiagrams;

/// <summary>The over's fours and sixes, hit again all at once and seen from high up.</summary>
sealed class WagonWheelView() : OverDiagram("BOUNDARIES", GameData.PREFS_WAGON_WHEEL, SLOW_DOWN_TIME_SCALE)
{
    // Faster than play, because a boundary takes long.
    const float SLOW_DOWN_TIME_SCALE = 2.5f;

    static readonly KeyLook four = new("FOURS", new SKColor(70, 170, 255));
    static readonly KeyLook six = new("SIXES", Tone.Danger);

    static readonly Vector3 focusPoint = new(0, 0, -70);

    IReadOnlyList<StrikeHistory.StrikeInfo> Strikes => Require<StrikeController>().History.StrikeInfos;

    /// <summary>
    /// Read as each copy arrives. By then SendCopies has added them all, since launches are
    /// delayed, so normal speed returns with the last arrival or when the base class's time limit
    /// runs out.
    /// </summary>
    private protected override int ArrivalsAwaited => CopyCount;

    /// <summary>
    /// Counts every strike, not only boundaries: 1, 4, 0 and 6 give 11.
    /// </summary>
    public int GetLastOverRuns() => Strikes.Sum(static strike => strike.runs);

    private protected override bool HasSomethingToShow() => Strikes.Any(IsBoundary);

    private protected override void SendCopies()
    {
        // Numbered before filtering, so a boundary off the third strike keeps number 2 and
        // launches after 0.12 seconds.
        foreach (var (number, strike) in Strikes.Index().Where(static one => IsBoundary(one.Item)))
        {
            // The line ends at the farthest point the ball reached, with the end plane turned to
            // face the striker.
            var end = new Place(strike.ballMaxReachPoint, Turn.Towards(strike.strikePosition - strike.ballMaxReachPoint));
            Send(number, strike.strikePosition, new((strike.runs == 6 ? six : four).Color, 13), end, copy =>
            {
                copy.SetDestination(strike.destination.position, strike.destination.reachTime);
                copy.Reset();
                copy.Throw(PlayerType.Batsman);
            });
        }
    }

    /// <summary>
    /// Part 0 is where the second camera starts, so the picture doesn't jump when it takes over.
    /// </summary>
    private protected override void AimFirstCamera(Camera camera, Vector3 lastCopy) => AimSecondCamera(camera, 0);

    // The camera starts high above the bowler's end. Then it sinks and turns, which shows how high the sixes went.
    private protected override void AimSecondCamera(Camera camera, float part)
    {
        var away = new Vector3(0, float.Lerp(1150, 700, part), float.Lerp(-620, -820, part));
        var turn = Turn.Yaw(part * 50);
        // Position and focus turn by the same angle about the field's origin, while the focus
        // moves out from 70 to 140. The downward look flattens from about 64 to 46 degrees.
        new CameraPose(Vector3.Transform(away, turn), Vector3.Transform(focusPoint * (1 + part), turn)).Aim(camera, 55);
        camera.Near = 100;
    }

    private protected override void ShowKey(Ui ui, Box foot)
    {
        ui.Show(four, foot.CutLeft(200, 0));
        ui.Show(six, foot.CutLeft(200, 0));
    }

    static bool IsBoundary(StrikeHistory.StrikeInfo strike) => strike.runs is 4 or 6;
}
