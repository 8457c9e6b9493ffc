using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>One wicket. It notices the ball, and tells fielders where to stand and where to throw.</summary>
sealed class Stump : Component, IStump
{
    // How far beside the middle stump a fielder stands.
    const float FielderBeside = 7;

    // With the bails.
    static readonly Vector3 size = new(2.29f, 7.4f, 0.4f);
    static readonly Vector3 aim = new(0, 4.5f, 0);

    // Where a bad throw goes, from the foot of the middle stump.
    static readonly Vector3[] randomTargets =
    [
        new(22, 3, 0),
        new(-22, 3, 0),
        new(16, 2, 18),
        new(-16, 2, 18),
        new(28, 4, -12),
        new(-28, 4, -12),
    ];

    readonly BoxVolume volume = new(default, size);

    /// <summary>The ball has hit the stumps. This is raised at most once until <see cref="Reset"/>.</summary>
    public event Action<Stump, Ball>? Broken;

    public StumpLocation Location { get; set; }

    public Vector3 Position => Object.Position;
    public Vector3 StumpLeftHitPosition => Position - new Vector3(FielderBeside, 0, 0);
    public Vector3 StumpRightHitPosition => Position + new Vector3(FielderBeside, 0, 0);
    public Vector3 BallHitTargetPosition => Position + aim;

    WicketPieces Pieces => field ??= Object.Require<WicketPieces>();
    StumpGlow Glow => field ??= Object.Require<StumpGlow>();

    public Vector3 RandomTarget() => Position + Utility.AnyOf(randomTargets);

    public void Enable(bool enable) => Object.IsOn = enable;

    public void EnableCollider(bool enable) => volume.IsOn = enable;

    public void PlayStumpHitType(StumpHitType kind)
    {
        Pieces.Break(kind);
        Glow.Glow(true);
    }

    public void Reset()
    {
        EnableCollider(true);
        Rebuild();
    }

    public void Rebuild()
    {
        Pieces.Stand();
        Glow.Glow(false);
    }

    protected override void OnCreate()
    {
        var ball = Require<Ball>();
        volume.Centre = Position + new Vector3(0, size.Y / 2, 0);
        volume.Entered += point => Touched(ball, point);
        Host.Physics.Add(volume);
    }

    protected override void OnDestroy() => Host.Physics.Remove(volume);

    void Touched(Ball ball, Vector3 point)
    {
        if (ball.IsStopped && ball.Velocity == default)
        {
            volume.Overlook(); // A hand that only carries the ball past breaks nothing. It may still sweep the ball into the stumps.
            return;
        }
        EnableCollider(false);
        Pieces.Touched(point, ball.Velocity);
        Broken?.Invoke(this, ball);
        ball.BallHitObstacle();
        ball.Damp(0.5f);
    }
}
