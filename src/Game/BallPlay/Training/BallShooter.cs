using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>Sends the ball from one place over one pitch point to wherever it is aimed.</summary>
sealed class BallShooter(Ball ball)
{
    // Seconds for each of the two legs.
    const float Speed = 0.5f;

    static readonly Vector3 ballPosition = new(-6, 20, -84);
    static readonly Vector3 pitch = new(-2, 0, 20);

    Vector3 target;

    public void SetTarget(Vector3 point) => target = point;

    public void FakeShoot()
    {
        ball.Stop();
        ball.RemoveAllDestinations();
        ball.SetPosition(ballPosition);
        ball.AddDestination(pitch, Speed);
        ball.AddDestination(target, Speed);
        ball.FakeThrow(PlayerType.Bowler);
    }

    /// <summary>Lays the way of the last ball into a line.</summary>
    public void DrawPath(Trail line, Vector3 gravity)
    {
        const int points = 24;
        line.Points.Clear();
        foreach (
            var leg in (ReadOnlySpan<Launch>)[Launch.To(ballPosition, pitch, Speed, gravity), Launch.To(pitch, target, Speed, gravity)]
        )
            for (int i = 0; i <= points; i++)
                line.Points.Add(leg.At(Speed * i / points, gravity));
    }
}
