using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A wicket to which the ball comes, with the man who takes it and the batsman there. The camera looks along the pitch, which is a wide
/// strip in the picture, and a little down on it.
/// </summary>
sealed class WicketView(ChasedPlay play, Surroundings around)
{
    const float Aspect = 16 / 9f;
    const float Away = 115;
    const float Eye = 14;

    // Degrees from the line between the wickets. From the side, three stumps would look like one.
    static readonly float[] asides = [12, 22, 32, 42, 52, -12, -22, -32, -42, -52];

    // A batsman who is still farther away has no place in it yet.
    const float Arriving = 60;

    // How far behind his wicket he comes to a halt, and from how far before his crease one sees him run in.
    const float Beyond = 22;
    const float Coming = 40;

    // Shares of the picture, from its middle: the score lies at its foot, and the map in its upper right corner.
    const float Foot = 0.36f;
    const float Top = 0.4f;
    const float Left = 0.42f;
    const float Right = 0.36f;

    // How high a man is, how much room he needs beside him, and the least that fits into the picture's height.
    const float Tall = 19;
    const float Reach = 8;
    const float Least = 30;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 50;
    const float ToBack = 70;

    // Two who stand less far apart melt into one shape, and stumps before a man are a fence.
    const float Merging = 17;
    const float Fence = 6;

    // What each fault costs.
    const float ForTakersBack = 2;
    const float ForBatsmansBack = 1.7f;
    const float ForMerging = 12;
    const float ForFence = 1.5f;
    const float ForSmall = 7;

    // From the wicket to the camera.
    Vector3 way;

    public StumpLocation End { get; private set; }

    public Vector3 Wicket => ChasedPlay.WicketAt(End);

    public (Figure? One, Figure? Other) Leads => (around.FigureAt(TakersPlace), around.FigureAt(around.PlaceOf(Batsman, 0)));

    Fielder? Taker => play.Side!.Pursuit.Holder ?? play.Side.Duties.GuardOf(End);

    Vector3 TakersPlace => Taker?.Position ?? Wicket;

    int Batsman => around.At(play.Batting!.Running.GetBatsman(End).Object.Position);

    Vector3? BatsmansPlace => around.PlaceOf(Batsman, 0) is var place && Vector3.Distance(place, Wicket) < Arriving ? place : null;

    /// <summary>How far away the nearer of both is.</summary>
    public float DistanceFrom(Vector3 eye) =>
        MathF.Min(Vector3.Distance(eye, TakersPlace), Vector3.Distance(eye, BatsmansPlace ?? TakersPlace));

    /// <summary>Chooses from where it is best seen.</summary>
    public void Choose(StumpLocation end)
    {
        End = end;
        float least = float.MaxValue;
        foreach (float along in (ReadOnlySpan<float>)[0, 180])
        foreach (float aside in asides)
        {
            var tried = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(along + aside));
            float fault = Fault(tried);
            if (fault < least)
                (way, least) = (tried, fault);
        }
    }

    public Framing Picture => From(way, TakersPlace, BatsmansPlace);

    Framing From(Vector3 way, Vector3 taker, Vector3? batsman)
    {
        var eye = Wicket + way * Away + Vector3.UnitY * Eye;
        var right = Vector3.Cross(Vector3.UnitY, -way);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        Include(Wicket, 2);
        Include(taker, Reach);
        if (batsman is { } other)
            Include(other, Reach);
        var size = high - low;
        float height = MathF.Max(MathF.Max(size.Y / (Foot + Top), size.X / ((Left + Right) * Aspect)), Least);
        float middle = (low.X + high.X) / 2 + (Left - Right) / 2 * Aspect * height;
        return new(eye, eye - way * Away + right * middle + Vector3.UnitY * (low.Y + Foot * height), height);

        // As the eye sees it, measured at the wicket.
        void Include(Vector3 place, float room)
        {
            var there = place - eye;
            float farther = Vector3.Dot(there, -way) / Away;
            float across = Vector3.Dot(there, right) / farther;
            low = Vector2.Min(low, new(across - room, -eye.Y / farther));
            high = Vector2.Max(high, new(across + room, (Tall - eye.Y) / farther));
        }
    }

    float Fault(Vector3 way)
    {
        // He goes to his post meanwhile.
        var taker = play.Ball.IsHolded ? TakersPlace : play.Side!.Wickets.PostAt(End, play.Ball.OriginPosition);
        var facing = play.Ball.IsHolded && Taker != null ? Taker.Forward : play.Ball.OriginPosition - Wicket;
        var batsman = around.PlaceOf(Batsman, 0);
        var look = around.FacingOf(Batsman);
        if (play.Batting!.Running.IsRunMade)
        {
            // Soon he comes to a halt behind his crease, and looks back. Who still runs in shows his face to the other side first.
            look = RunLane.Behind(End, batsman) < -Coming ? way : -Wicket;
            batsman.Z = Wicket.Z + MathF.CopySign(Beyond, Wicket.Z);
        }
        return ForSmall * (From(way, taker, batsman).Height / Least - 1)
            + ForTakersBack * TurnedAway(facing, way)
            + ForBatsmansBack * TurnedAway(look, way)
            + ForFence * (Near(taker, Wicket, Fence) + Near(batsman, Wicket, Fence))
            + ForMerging * Near(batsman, taker, Merging);

        // From 0, so far apart in the picture, to 1, one before the other.
        float Near(Vector3 one, Vector3 other, float apart) =>
            MathF.Max(1 - MathF.Abs(Vector3.Dot(one - other, Vector3.Cross(Vector3.UnitY, way))) / apart, 0);
    }

    // From 0, one sees his face, to 1, his back.
    static float TurnedAway(Vector3 facing, Vector3 toCamera) =>
        Math.Clamp((MathF.Abs(Turn.Between(facing, toCamera)) - Turned) / ToBack, 0, 1);
}
