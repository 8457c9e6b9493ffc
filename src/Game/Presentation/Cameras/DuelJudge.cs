using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How good a view of a batsman and his opponent is in the next moments, and which is the best.</summary>
sealed class DuelJudge(ChasedPlay play, Rivals rivals, ScreensAround screens, RecentWays recent)
{
    // How much each moment counts.
    static readonly float[] shares = [0.8f, 0.6f, 0.6f];

    // Nearer beside each other, one hides the other.
    const float Merged = 8;

    // A runner who is seen whole takes more room, and from the side one sees how he strides.
    const float RoomOfRunner = 5.5f;

    // The camera looks down so steeply at most.
    const float Steep = 0.015f;

    // Who or what passes nearer before them is left out.
    const float Beside = 8;

    // Seconds from the ball in somebody's hand until it is thrown: nobody wants to see who only looks on.
    const float Aiming = 0.7f;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 42;
    const float ToBack = 66;

    // And from which on nothing of it is left.
    const float NoFace = 105;

    // From so many degrees beside his way one sees how a runner strides.
    const float Stride = 42;

    // What each fault costs.
    const float ForBack = 16;
    const float ForFarBack = 14;
    const float ForSmall = 3;
    const float ForFielderNear = 4;
    const float ForLookingOut = 1;
    const float ForTurnedBacks = 2;
    const float ForNoStride = 7;
    const float ForNoFarStride = 5;
    const float ForHiddenBat = 3;
    const float ForMap = 0.15f;
    const float ForWide = 1.2f;
    const float ForNarrow = 1.5f;
    const float ForOtherEnd = 1;
    const float ForSteep = 200;
    const float ForNoBall = 3;
    const float ForCutBall = 1;
    const float ForWrongOrder = 10;
    const float ForCutHead = 10;
    const float ForSameness = 3.5f;
    const float ForNothingAtStake = 20;

    // To which side the camera steps out of their line, and how far, as a share of what they need.
    static readonly float[] sides =
    [
        .. (float[])[0.5f, 0.7f, 0.85f, 1, 1.15f, 1.3f, 1.5f, 1.7f, 2],
        .. (float[])[-0.5f, -0.7f, -0.85f, -1, -1.15f, -1.3f, -1.5f, -1.7f, -2],
    ];

    // Where they come near each other, a camera beside their line would fly round them: it looks the same way all the time.
    static readonly Vector3[] ways = [.. Enumerable.Range(0, 60).Select(static step => Turn.Ahead(step * 6))];

    /// <summary>Whoever has the ball throws it soon, and another picture follows.</summary>
    public bool IsThrownSoon => rivals.End == null && play.Held is > 0 and < Aiming;

    /// <summary>The near one has turned his back to us, or one of them is behind the other.</summary>
    public bool IsSpent(DuelAngle seen)
    {
        var now = FrameIn(0, seen);
        return MathF.Abs(now.Beside) < Merged || MathF.Abs(Turn.Between(rivals.BothIn(0, seen).Near.Facing, now.Way)) > NoFace;
    }

    public (DuelAngle Angle, float Fault) Best()
    {
        (DuelAngle Angle, float Fault) best = (default, float.MaxValue);
        for (int man = 0; man < rivals.Batsmen.Length; man++)
        for (int opponent = 0; opponent < rivals.Opponents.Length; opponent++)
            foreach (bool isFielderNear in (ReadOnlySpan<bool>)[false, true])
            {
                if (isFielderNear && rivals.Picture == ChasePicture.Face)
                    continue; // it is the hitter's
                var fixedWays = rivals.Meet(man, opponent) ? ways : null;
                for (int i = 0; i < (fixedWays ?? (Array)sides).Length; i++)
                {
                    var tried = new DuelAngle(man, opponent, isFielderNear, fixedWays == null ? sides[i] : 0, fixedWays?[i]);
                    float fault = Fault(tried);
                    if (fault < best.Fault)
                        fault += ForSameness * recent.Sameness(FrameIn(0, tried).Way);
                    if (fault < best.Fault)
                        best = (tried, fault);
                }
            }
        return best;
    }

    /// <summary>What speaks against it, in all moments together.</summary>
    public float Fault(DuelAngle tried)
    {
        float fault = play.IsThrown && rivals.End != null && tried.Way == null ? ForOtherEnd : 0;
        for (int i = 0; i < shares.Length; i++)
            fault += shares[i] * Fault(tried, i);
        return fault;
    }

    /// <summary>
    /// Things that are nearer to the camera are left out: they would be a fence before the men. Only a man who guards a wicket, or runs to it,
    /// has it before him.
    /// </summary>
    public float NearestThing(DuelFraming seen, DuelAngle of) => of.IsFielderNear ? seen.Away / 2 : seen.Away - Beside;

    float Fault(DuelAngle tried, int moment)
    {
        var (near, far) = rivals.BothIn(moment, tried);
        var seen = FrameIn(moment, tried);
        var way = seen.Way;
        var eye = seen.Eye;
        float beside = seen.Beside;
        // Towards each other it is positive.
        var inwards = Sight.RightOf(way) * MathF.Sign(beside);
        float look = Vector3.Dot(Vector3.Normalize(near.Facing), inwards);
        float otherLook = -Vector3.Dot(Vector3.Normalize(far.Facing), inwards);
        return ForBack * TurnedAway(near.Facing, way, Turned)
            + ForFarBack * TurnedAway(far.Facing, way, Turned)
            + ForSmall * MathF.Max(1 - seen.SizeOfFar / DuelSize.Behind, 0)
            + (tried.IsFielderNear ? ForFielderNear : 0)
            + ForLookingOut * MathF.Max(-look, 0)
            + ForTurnedBacks * MathF.Max(-look - otherLook, 0)
            + (near.IsRunning ? ForNoStride * MathF.Max(1 - MathF.Abs(Turn.Between(near.Facing, way)) / Stride, 0) : 0)
            + ForHiddenBat * BatHidden(rivals.Batsmen[tried.Batsman], tried.IsFielderNear ? far : near, way)
            + (far.IsRunning ? ForNoFarStride * MathF.Max(1 - MathF.Abs(Turn.Between(far.Facing, way)) / Stride, 0) : 0)
            + ForSteep * MathF.Max((eye.Y - DuelSize.LowestEye) / seen.Away - Steep, 0)
            + ForWide * MathF.Max(MathF.Abs(beside) - WidestFor(near), 0)
            + ForNarrow * MathF.Max(DuelSize.Narrowest - MathF.Abs(beside), 0)
            + (beside > 0 ? 0 : ForMap)
            + (seen.SizeOfFar > 1.02f ? ForWrongOrder : 0)
            + ForCutHead * MathF.Max(seen.Up(DuelAngle.OfFielder.Up, seen.SizeOfFar, eye.Y) - seen.Height, 0)
            + FaultOfBall(seen, rivals.BallIn(moment), eye.Y)
            + WicketsAround.FaultIn(seen, NearestThing(seen, tried))
            + (WicketsAround.IsAny(seen, NearestThing(seen, tried)) || seen.Shows(rivals.BallIn(moment), eye.Y) ? 0 : ForNothingAtStake)
            + screens.FaultIn(seen, eye.Y);
    }

    static float WidestFor(Rivals.Man near) => DuelSize.Widest + (near.IsRunning ? RoomOfRunner : 0);

    float FaultOfBall(DuelFraming seen, Vector3 ball, float eye) =>
        play.Ball.IsHolded || play.IsHigh || seen.Shows(ball, eye) ? 0
        : seen.Cuts(ball, eye) ? ForNoBall + ForCutBall
        : ForNoBall;

    DuelFraming FrameIn(int moment, DuelAngle seen)
    {
        var (near, far) = rivals.BothIn(moment, seen);
        return seen.Frame(near.Place, far.Place);
    }

    // From 0, a runner carries it on our side, to 1, his body is before his hand, and the bat seems to grow out of his shoulder.
    static float BatHidden(Batsman batsman, Rivals.Man man, Vector3 way) =>
        man.IsRunning
            ? MathF.Max(Vector3.Dot(Sight.RightOf(-man.Facing), way) / man.Facing.Length() * (batsman.IsLeftHand ? 1 : -1), 0)
            : 0;

    // A cheek that is turned away a little costs nearly nothing.
    static float TurnedAway(Vector3 facing, Vector3 toCamera, float from)
    {
        float part = Sight.TurnedAway(facing, toCamera, from, ToBack);
        return part * part * part;
    }
}
