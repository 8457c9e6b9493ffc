using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records the ball, in flight and in whichever hand it is.</summary>
sealed class BallRecorder(Ball ball) : ObjectRecorder
{
    // Seconds of its way over which it is drawn out, and in how many steps.
    const float Exposure = 0.04f;
    const int Steps = 12;

    // Seconds of its way round a bowler's shoulder.
    const float Swing = 0.12f;

    // What is left of the pace of a ball that has knocked over a wicket.
    const float Pace = 0.3f;

    // A part of the ball's distance from the eye.
    const float Nearest = 0.75f;

    readonly RecordedKeys<BallAppearance> keys = new();
    readonly BallLook look = ball.Object.Require<BallLook>();
    readonly HitFlash flash = new(ball.Host.View);

    /// <summary>A flying ball moves with the steps of physics; a held one follows the hand once a frame.</summary>
    public bool IsFlying => !ball.IsStopped;

    /// <summary>How it meets the bat, if that is shown.</summary>
    public BladeContact? Contact { get; set; }

    /// <summary>The wicket that breaks, if that is shown: when, where the burst is, and where the ball throws it.</summary>
    public (float Moment, Vector3 Middle, Vector3 Off, float Size)? Broken { get; set; }

    /// <summary>When the ball has bowled somebody, if that is shown: what it knocks over is seen with it.</summary>
    public float? Spent { get; set; }

    /// <summary>One sees a bowler let it go, and where his arm has brought it from.</summary>
    public bool IsReleased { get; set; }

    public override void Record()
    {
        keys.Clear();
        Contact = null;
        Broken = null;
        Spent = null;
        IsReleased = false;
    }

    public override void Sample(float time) => keys.Add(time) = BallAppearance.Of(ball);

    public override void PlayBack(float time)
    {
        flash.Hide();
        bool isHit = Contact != null && MathF.Abs(time - Contact.Moment) < HitFlash.Around;
        look.Draw(SightAt(time) with { HasTrail = false }, isHit || IsReleased ? [] : WayTo(time));
        if (IsReleased)
            look.ShowRelease(
                Enumerable.Range(0, Steps + 1).Select(step => SightAt(time - Swing * (Steps - step) / Steps).Position),
                look.SeenRadius(SightAt(time))
            );
        if (isHit)
            flash.Show(Contact!, look.SeenRadius(SightAt(time)), time);
        if (Broken is { } wicket)
            flash.ShowBroken(wicket.Middle, wicket.Off, time - wicket.Moment, wicket.Size);
        if (Spent is { } spent)
            flash.ShowWay(at => SightAt(at).Position, spent, ball.Radius, time);
    }

    public override void StopPlayBack()
    {
        flash.Hide();
        look.Draw(BallAppearance.Of(ball));
    }

    /// <summary>How it is seen.</summary>
    public BallAppearance SightAt(float time) =>
        Contact != null ? RecordedAt(time) with { Position = Contact.BallAt(time) }
        : time > Spent ? RecordedAt(float.Lerp(Spent.Value, time, Pace))
        : RecordedAt(time);

    /// <summary>How it was in play.</summary>
    public BallAppearance RecordedAt(float time)
    {
        if (keys.IsEmpty)
            return BallAppearance.Of(ball);
        var (before, after, part) = keys.Find(time);
        return keys[before] with { Position = Vector3.Lerp(keys[before].Position, keys[after].Position, part) };
    }

    // What came from beside the eye would lie over the picture, and so would what a ball that has left it draws behind itself.
    IEnumerable<Vector3> WayTo(float time)
    {
        var (eye, now) = (ball.Host.View.Camera, SightAt(time));
        if (eye.Project(now.Position, 16 / 9f) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 and var away })
            yield break;
        for (int step = Steps; step >= 0; step--)
        {
            var was = SightAt(time - Exposure * step / Steps);
            if (was.Leg == now.Leg && was.HasLeftBat && eye.Project(was.Position, 1).Z > Nearest * away)
                yield return was.Position;
        }
    }
}
