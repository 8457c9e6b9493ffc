using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A take of one recorded ball: what it shows when, and from which side.</summary>
sealed class ReplayShot
{
    const int Samples = 8;

    // Seconds around the moment in which the ball should be seen.
    const float Hit = 0.05f;

    // Degrees by which the camera goes round at most.
    const float Glide = 60;

    // Seconds after the moment until the place where it was no longer has to be in the picture.
    const float LettingGo = 0.25f;

    readonly ReplayTake take;
    readonly ReplayCast cast;
    readonly SlowMotion motion;
    readonly float moment;
    readonly Vector3? ball;
    readonly float firstSide;

    /// <param name="lastSide">From where the take before it ended.</param>
    public ReplayShot(ReplayTake take, ReplayCast cast, Recording recording, float moment, float? lastSide)
    {
        this.take = take;
        this.cast = cast;
        this.moment = moment;
        motion = new(moment - take.Before, moment + take.After, moment + take.Still);
        ball = take.Before >= 0 ? recording.BallAt(moment + 0.01f) : null;
        var face = cast.FaceOf(take.Angle.Subject);
        var flight = (recording.BallAt(moment + 0.2f) - recording.BallAt(moment + 0.02f)) with { Y = 0 };
        var side = new BestSide
        {
            BallsWayOut = flight == default ? default : Vector3.Normalize(flight),
            LastSide = lastSide,
            Place = cast.FrameOf(take.Angle.Subject, moment, isClose: false).Middle,
        };
        for (int i = 0; i < Samples; i++)
        {
            float time = motion.At((i + 0.5f) / Samples);
            side.Add(face, time, MathF.Abs(time - moment) < Hit ? recording.BallAt(time) : null);
        }
        var near = cast.SideOf(take.Angle.Subject);
        firstSide = side.Find(..(Samples / 2), take.Angle.Away, take.Angle.Height, near);
        LastSide = side.Find((Samples / 2).., take.Angle.Away, take.Angle.Height, near ?? (firstSide, Glide));
    }

    /// <summary>How much of the replay's length it gets, against the others.</summary>
    public float Share => take.Share;

    /// <summary>The second of the recording that is seen.</summary>
    public float Shown { get; private set; }

    /// <summary>From where it ends, in degrees as seen from its subject.</summary>
    public float LastSide { get; }

    /// <summary>Whether that is what the take is about; then the ball must be in the picture.</summary>
    public bool IsAtMoment => MathF.Abs(Shown - moment) < 0.01f;

    /// <param name="part">How much of it is over.</param>
    public void Film(ReplayCamera camera, float part)
    {
        Shown = motion.At(part);
        var (middle, reach) = cast.FrameOf(take.Angle.Subject, Shown, take.Angle.IsClose);
        float yaw = firstSide + part * BestSide.Between(firstSide, LastSide);
        float gone = Math.Clamp((Shown - moment) / LettingGo, 0, 1);
        camera.Film(take.Angle, middle, reach, Turn.Yaw(yaw), Vector3.Lerp(ball ?? middle, middle, gone));
        cast.ClearView(take.Angle.Subject, camera.Eye.Position, camera.Eye.BlurBeyond, Shown);
    }
}
