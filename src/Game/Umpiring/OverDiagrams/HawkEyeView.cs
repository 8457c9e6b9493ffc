/*
 * Replays an over's six deliveries together, each in its own colour, up to the plane of the
 * stumps. The base class runs the sequence: it asks HasSomethingToShow, calls SendCopies once, and
 * then aims the first camera in each frame until the second one takes over. The colours in balls
 * set both the number of deliveries needed and the key at the foot.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.OverDiagrams;

/// <summary>The six good balls of the over, bowled again side by side in slow motion.</summary>
sealed class HawkEyeView() : OverDiagram("THE OVER", GameData.PREFS_HAWK_EYE, SLOW_DOWN_TIME_SCALE)
{
    const float SLOW_DOWN_TIME_SCALE = 0.25f;

    readonly KeyLook[] balls =
    [
        new("1", Tone.Ball),
        new("2", Tone.Coin),
        new("3", Tone.Good),
        new("4", Tone.Xp),
        new("5", Tone.Token),
        new("6", Tone.Chalk),
    ];

    BowlingController Bowling => field ??= Require<BowlingController>();

    /// <summary>
    /// The first copy to reach the stumps ends the slow motion; a second later the other camera
    /// starts its move.
    /// </summary>
    private protected override int ArrivalsAwaited => 1;

    private protected override bool HasSomethingToShow() => Bowling.BallInfoList.Count >= balls.Length;

    /// <summary>
    /// If nothing is sent, the base class finds no flights and ends the view after a second.
    /// </summary>
    private protected override void SendCopies()
    {
        if (Bowling.BallInfoList.Count > balls.Length)
            return; // there are only six colours, so the view ends at once
        var bowling = Bowling.GetLastBowling();
        foreach (var (number, (pitch, target, ballReleasePoint)) in Bowling.BallInfoList.Values.Index())
            Send(number, ballReleasePoint, new(balls[number].Color, 0.6f), TraceLine.StumpPlane, copy =>
            {
                bowling.SetSpeedRatio(1);
                bowling.Bowl(copy, pitch, target);
            });
    }

    // The camera stays low, so that the stands are behind the balls and not the grass.
    private protected override void AimFirstCamera(Camera camera, Vector3 lastCopy)
    {
        // The camera follows at 0.8 of the ball's pace along Z: 80 behind it at Z 0, and 96 behind
        // at Z 80, where the cap stops it.
        float z = MathF.Min(lastCopy.Z, 80);
        new CameraPose(new(16, 17 - z * 0.06f, z * 0.8f - 80), new(0, 11, z + 12)).Aim(camera, 26);
    }

    private protected override void AimSecondCamera(Camera camera, float part)
    {
        // As part goes from 0 to 1, the camera swings from nearly square of the pitch to nearly in
        // line with it, closes in from 120 to 72, and sinks from height 14 to 8.
        var around = new Vector3(0, 11, float.Lerp(55, 78, part));
        var away = Vector3.Transform(
            new Vector3(0, float.Lerp(3, -3, part), float.Lerp(120, 72, part)),
            Turn.Yaw(float.Lerp(85, 12, part))
        );
        new CameraPose(around + away, around).Aim(camera, 30);
    }

    private protected override void ShowKey(Ui ui, Box foot)
    {
        foreach (var ball in balls)
            ui.Show(ball, foot.CutLeft(112, 0));
    }
}
