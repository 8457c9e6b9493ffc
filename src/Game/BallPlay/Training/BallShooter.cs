using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>Sends the ball from a fixed place over a fixed pitch point to any target.</summary>
sealed class BallShooter(Ball ball)
{
    // The time for the way to the pitch point, and for the way from there.
    const float LegSeconds = 0.5f;

    static readonly Vector3 ballPosition = new(-6, 20, -84);
    static readonly Vector3 pitch = new(-2, 0, 20);

    Vector3 target;

    public void SetTarget(Vector3 point) => target = point;

    public void FakeShoot()
    {
        ball.Stop();
        ball.RemoveAllDestinations();
        ball.SetPosition(ballPosition);
        ball.AddDestination(pitch, LegSeconds);
        ball.AddDestination(target, LegSeconds);
        ball.FakeThrow(PlayerType.Bowler);
    }

    public void DrawPath(Trail line, Vector3 gravity)
    {
        const int points = 24;
        line.Points.Clear();
        foreach (
            var leg in (ReadOnlySpan<Launch>)
                [Launch.To(ballPosition, pitch, LegSeconds, gravity), Launch.To(pitch, target, LegSeconds, gravity)]
        )
            for (int i = 0; i <= points; i++)
                line.Points.Add(leg.At(LegSeconds * i / points, gravity));
    }
}
