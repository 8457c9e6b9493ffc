using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Flies after the ball towards the striker. While it is high one sees him from the belt up, and the ball beside his face. The picture opens
/// as it falls, and at the hit the eye lies in the grass before him.
/// </summary>
sealed class BehindBall(BattingController batting, Ball ball)
{
    // All this is told of a right-hander. Above his bails there is nothing but him.
    const float Belt = 6.6f;
    const float Portrait = 15.5f;

    // The ball comes down between these heights.
    const float High = 13;
    const float Down = 5;

    // Where one sees the ball: how high beside him at first and later, and how far aside, as a share of half the picture's height.
    const float BesideFace = 18.7f;
    const float BesideChest = 15;
    const float Aside = 0.85f;
    const float ManAside = 2.2f;

    // The eye is lower than the ball by so much, between these heights, and so far behind it, as a share of the way to him.
    const float Under = 3.5f;
    const float Lowest = 2;
    const float Highest = 18;
    const float Nearest = 0.55f;
    const float Farthest = 0.7f;

    // From here on it leaves the ball, and comes to its place before him.
    const float LetsGo = 52;
    const float AtBat = 92;

    readonly int landingsBefore = ball.GroundPitchCount;
    Framing? seen;

    public float SecondsToBat => (Creases.Popping - ball.Position.Z) / MathF.Max(ball.Velocity.Z, 1);

    /// <summary>Nobody else is seen beside a face.</summary>
    public bool IsPortrait => Fallen < 1;

    public Framing Framing
    {
        get
        {
            var stand = StrokeView.Before(batting.GetStriker());
            if (ball.Thrower == PlayerType.Bowler && ball.Position.Z < Creases.Popping)
                seen = Follow().Towards(stand, Ease.Cross(Ease.Part(ball.Position.Z, LetsGo, AtBat - LetsGo)));
            return seen ?? stand;
        }
    }

    float Fallen => ball.GroundPitchCount > landingsBefore ? 1 : 1 - Ease.Cross(Ease.Part(ball.Position.Y, Down, High - Down));

    Framing Follow()
    {
        var (at, man) = (ForRightHander(ball.Position), ForRightHander(StrokeView.PlaceOf(batting.GetStriker())));
        float foot = float.Lerp(Belt, StrokeView.Foot, Fallen);
        float height = float.Lerp(Portrait, StrokeView.Height, Fallen);
        var middle = man + new Vector3(ManAside, foot + height / 2, 0);

        float up = Math.Clamp(at.Y - Under, Lowest, Highest);
        float part = Math.Clamp((at.Y - up) / (float.Lerp(BesideFace, BesideChest, Fallen) - up), Nearest, Farthest);
        float across = middle.X + Aside * height / 2;
        var eye = new Vector3(Before(at.X, across), up, Before(at.Z, man.Z));
        return new Framing(ForRightHander(eye), ForRightHander(middle), height).OpenedUpTo(ball.Position);

        // From there the ball is seen before a point that lies at him.
        float Before(float near, float far) => (near - part * far) / (1 - part);
    }

    Vector3 ForRightHander(Vector3 point) => batting.GetStriker().IsLeftHand ? point with { X = -point.X } : point;
}
