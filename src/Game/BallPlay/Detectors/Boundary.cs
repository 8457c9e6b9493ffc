using Zorvanta.Game.Match;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

/// <summary>The rope: tells when the ball touches it or flies over it.</summary>
public sealed class Boundary : Component
{
    /// <summary>From the middle of the pitch to the rope, along x and along z.</summary>
    public const float HalfWidth = 580, HalfLength = 648;

    readonly OutsideVolume outside = new(HalfWidth, HalfLength);

    protected override void OnCreate()
    {
        var ball = Host.Scenes.Find<Ball>()!;
        var match = Host.Scenes.Find<MatchManager>();
        outside.Entered += _ => match?.BallReachedBoundary(ball);
        Host.Physics.Add(outside);
    }

    protected override void OnDestroy() => Host.Physics.Remove(outside);
}
