using System.Numerics;

namespace Zorvanta.Game.Presentation;

/// <summary>Close to the stumps, for appeals and broken wickets.</summary>
public sealed class StumpsHitCamera : MatchCamera
{
    public static readonly Vector3 DefaultPosition = new(0, 45, -400);

    protected override void OnCreate() => Position = DefaultPosition;
}
