/*
 * Moves the batsman's feet until the bat nears the ball's line, then waits frame by frame for the
 * moment to hit. StepFor picks the side from where Passing puts the ball at the bat's depth;
 * OffLine gives the angle that decides whether to step and when to stop. The running starts
 * afterwards, stroke or no stroke.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Timing;
using Touch = Zorvanta.Game.BallPlay.BattingInput.SwipeController.Touch;

namespace Zorvanta.Game.Match.ComputerBatting;

// Getting into line, and timing the shot.
public sealed partial class AIBatsman
{
    IEnumerator<Wait> PlayShot(PlayProperty shot, float angle, Vector3 pitch, Vector3 target, bool steps)
    {
        if (steps && StepFor(shot, pitch, target) is { } direction)
        {
            batsman.Footwork.Move(Touch.Begin);
            batsman.Footwork.Move(direction);
            // Measured anew each frame: once the angle grows, he has stepped past the line.
            for (float off = OffLine(shot, pitch, target), before = off; off <= before; off = OffLine(shot, pitch, target))
            {
                before = off;
                // The stroke is played only in the loop below, so footwork must end by now.
                if (batsman.Strokes.GetActionTime(shot.hitTrigger.GrabPoint) is ActionTime.Perfect or ActionTime.Late)
                    break;
                yield return Wait.Frame;
            }
            batsman.Footwork.Move(Touch.End);
        }
        while (true)
        {
            var timing = batsman.Strokes.GetActionTime(shot.hitTrigger.GrabPoint);
            if (timing == ActionTime.Perfect)
                batsman.Strokes.PlayShot(shot.playType, angle);
            // Leaving on Perfect keeps the stroke to one; on TooLate he has played none.
            if (timing is ActionTime.Perfect or ActionTime.TooLate)
                break;
            yield return Wait.Frame;
        }
        Run(MakeRuns());
    }

    /// <summary>The way to step when the ball comes past the place where the shot wants it.</summary>
    Touch? StepFor(PlayProperty shot, Vector3 pitch, Vector3 target)
    {
        if (OffLine(shot, pitch, target) <= skill.MinPlayableAngle)
            return null;
        return Passing(shot, pitch, target).X > shot.hitTrigger.GrabPoint.Position.X ? Touch.Right : Touch.Left;
    }

    /// <summary>How many degrees the hitting place lies off the ball's line, as seen from where it pitches.</summary>
    static float OffLine(PlayProperty shot, Vector3 pitch, Vector3 target)
    {
        var bat = shot.hitTrigger.GrabPoint.Position;
        var line = Vector3.Normalize(target - pitch);
        var toBat = bat - pitch;
        // Within one unit of the pitch the direction means little, so no step. Rounding can push
        // the dot product past 1, where Acos gives NaN.
        return toBat.LengthSquared() < 1 ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(line, Vector3.Normalize(toBat)), -1, 1)) * 180 / MathF.PI;
    }

    static Vector3 Passing(PlayProperty shot, Vector3 pitch, Vector3 target)
    {
        // With the pitch at Z 10, the bat at 2 and the target at 0, part is 0.8.
        float part = (shot.hitTrigger.GrabPoint.Position.Z - pitch.Z) / (target.Z - pitch.Z);
        return Vector3.Lerp(pitch, target, part);
    }
}
