using System.Numerics;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw and the man who waits for it, whom who only watches sees grow in a long lens: the camera flies in low behind the ball.
/// </summary>
sealed class ThrowView(MatchCamera camera)
{
    // How far behind the ball it flies, or more for a high one, and how far above the grass.
    const float Behind = 38;
    const float Farthest = 260;
    const float Eye = 7;

    // How much fits into the picture's height where he stands, with the ball so far away and when he has it, and most for a high ball.
    const float Far = 150;
    const float FromFar = 16.5f;
    const float FromNear = 15.5f;
    const float Tallest = 20;

    // He is seen down to his knees.
    const float Knees = 3.2f;

    // Shares of that height: up to the ball, and how far beside his hands it flies until it is near.
    const float UpToBall = 0.92f;
    const float Aside = 0.42f;
    const float Near = 45;

    // A ball that is as high as the picture would want it infinitely far from the eye.
    const float HighestPart = 0.9f;

    // From nearer than this the line from him to the ball means little.
    const float Least = 12;

    // About the seconds in which it follows the ball.
    const float Haste = 0.16f;

    readonly Glide glide = new();
    Vector3 way;

    /// <param name="man">Who waits for it.</param>
    /// <param name="ball">Where it is.</param>
    /// <param name="from">Where it was thrown.</param>
    public void Begin(Vector3 man, Vector3 ball, Vector3 from)
    {
        way = Vector3.Normalize((from - man) with { Y = 0 });
        glide.Begin(Of(man, ball));
    }

    public void Follow(Vector3 man, Vector3 ball, float seconds)
    {
        var now = glide.Towards(Of(man, ball), Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
    }

    Framing Of(Vector3 man, Vector3 ball)
    {
        float left = MathF.Max(Vector3.Dot(ball - man, way), 0);
        float height = float.Lerp(FromNear, FromFar, Ease.Part(left, 0, Far));
        // A high one needs a taller picture, unless he would be lost in that.
        float needed = (HeightAtBest(ball, left) - Knees) / UpToBall;
        if (needed < Tallest)
            height = MathF.Max(height, needed);
        float high = MathF.Min(MathF.Max(ball.Y - Eye, 0) / (Knees + UpToBall * height - Eye), HighestPart);
        float behind = Math.Clamp(high * left / (1 - high), Behind, Farthest);
        var aside = Aside * height * Ease.Part(left, 0, Near) * Vector3.Cross(Vector3.UnitY, way);
        var line = (ball - man - aside) with { Y = 0 } + way * MathF.Max(Least - left, 0);
        var eye = (ball + behind * Vector3.Normalize(line)) with { Y = Eye };
        return new(eye, man + (Knees + height / 2) * Vector3.UnitY + aside / 2, height);
    }

    // How high it seems to be where he stands, from as far behind it as the camera can be.
    static float HeightAtBest(Vector3 ball, float left) => Eye + (ball.Y - Eye) * (Farthest + left) / Farthest;
}
