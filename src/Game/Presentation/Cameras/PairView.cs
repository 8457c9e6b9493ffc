using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Two men who have to do with each other, side by side through a very long lens: however far apart they are, both are large, and the ball
/// between them is in the picture. The camera goes along with both, so that each keeps his place.
/// </summary>
/// <param name="Partner">The other man, among those around.</param>
/// <param name="IsNearer">The other one is nearer to the camera.</param>
/// <param name="Gap">How far to the right of the first man the other is seen, as if they were equally far away.</param>
readonly record struct PairView(int Partner, bool IsNearer, float Gap)
{
    const float Aspect = 16 / 9f;

    // It is so many times as far from the first man as he is from the other, within limits.
    const float Compression = 7;
    const float Nearest = 400;
    const float Farthest = 3400;

    // It looks down so far that one sees who stands nearer, and that the grass below their feet lies inside the rope.
    const float Slope = 0.022f;
    const float Lowest = 3;
    const float BelowFeet = 8;

    // Shares of the picture, from its middle: the score lies at its foot, and the map in its upper right corner.
    const float Foot = 0.33f;
    const float Top = 0.43f;
    const float Left = 0.46f;
    const float Right = 0.35f;

    // Room for the ball to dart, for a man with his bat or his arms, and how much fits into the picture's height where he stands.
    const float Tall = 20;
    const float Reach = 7;
    const float Least = 35;
    const float Most = 48;
    const float MostWithHighBall = 51;

    // A ball from here on is above the picture: it needn't turn for it.
    const float High = 36;
    static readonly Vector2 besideBall = new(7, 1);

    /// <param name="ball">It comes first: he is seen with it even where there is no room for the other one.</param>
    public Framing Of(Vector3 man, Vector3 partner, Vector3 ball)
    {
        var apart = (partner - man) with { Y = 0 };
        float depth = MathF.Max(apart.Length(), Vector3.Distance(ball, man));
        float away = Math.Clamp(depth * Compression, Nearest, Farthest);
        float yaw = YawFor(apart, Gap, IsNearer, away);
        if (ball.Y < High)
            yaw = WithBall(yaw, ball - man, away);
        var ahead = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        float slope = MathF.Max(MathF.Max(Slope, SlopeFor(ball, yaw)), MathF.Max(SlopeFor(man, yaw), SlopeFor(partner, yaw)));
        var eye = man - ahead * away + Vector3.UnitY * MathF.Max(away * slope, Lowest);

        // As the eye sees them, measured where the first man stands.
        var (low, high) = (Seen(man - right * Reach), Seen(man + right * Reach + Vector3.UnitY * Tall));
        Include(Seen(ball) - besideBall, Seen(ball) + besideBall, MostWithHighBall);
        Include(
            Seen(partner - right * Reach),
            Seen(partner + right * Reach + Vector3.UnitY * Tall),
            MathF.Max(HeightFor(high - low), Most)
        );
        float height = HeightFor(high - low);
        float middle = (low.X + high.X) / 2 + (Left - Right) / 2 * Aspect * height;
        return new(eye, eye + ahead * away + right * middle + Vector3.UnitY * (low.Y + Foot * height), height);

        Vector2 Seen(Vector3 place)
        {
            var way = place - eye;
            return new Vector2(Vector3.Dot(way, right), way.Y) * (away / MathF.Max(Vector3.Dot(way, ahead), 1));
        }

        void Include(Vector2 from, Vector2 to, float most)
        {
            var (lowest, highest) = (Vector2.Min(low, from), Vector2.Max(high, to));
            if (HeightFor(highest - lowest) <= most)
                (low, high) = (lowest, highest);
        }
    }

    // Turns the look just so far that the ball is in the picture.
    float WithBall(float yaw, Vector3 ball, float away)
    {
        float room = Most * (Left + Right) * Aspect - besideBall.X - 1;
        float apart = (ball with { Y = 0 }).Length();
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Turn.YawOf(ball) - yaw));
        float across = apart * sin * away / MathF.Max(away + apart * cos, 1);
        float within = Math.Clamp(across, MathF.Max(Gap, 0) + Reach - room, MathF.Min(Gap, 0) - Reach + room);
        if (within == across)
            return yaw;
        float nearer = Turned(yaw, YawFor(ball, within, isNearer: true, away));
        float farther = Turned(yaw, YawFor(ball, within, isNearer: false, away));
        return yaw + (MathF.Abs(nearer) < MathF.Abs(farther) ? nearer : farther);
    }

    static float SlopeFor(Vector3 place, float yaw) => (BelowFeet - place.Y) / FieldBefore(place, yaw + 180);

    static float Turned(float from, float to) => MathF.IEEERemainder(to - from, 360);

    /// <summary>How much of the field there is between a man and the boards towards the camera.</summary>
    public static float FieldBefore(Vector3 man, float yaw)
    {
        const float boards = -20;
        const float least = 40;
        return MathF.Max(Boundary.DistanceFrom(Boundary.Within(man, margin: 5), yaw) - boards, least);
    }

    // The way to look at somebody so that what lies that way from him is seen so far to his right.
    static float YawFor(Vector3 way, float right, bool isNearer, float away)
    {
        float apart = MathF.Max((way with { Y = 0 }).Length(), 1);
        float sine = Math.Clamp(right * (away + (isNearer ? -apart : apart)) / (away * apart), -1, 1);
        float turn = float.RadiansToDegrees(MathF.Asin(sine));
        return Turn.YawOf(way) - (isNearer ? 180 - turn : turn);
    }

    static float HeightFor(Vector2 size) => MathF.Max(MathF.Max(size.Y / (Foot + Top), size.X / ((Left + Right) * Aspect)), Least);
}
