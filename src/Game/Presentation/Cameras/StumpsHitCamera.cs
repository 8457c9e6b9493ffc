using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A close view of the stumps, for appeals and broken wickets.</summary>
sealed class StumpsHitCamera : MatchCamera
{
    public static readonly Vector3 DefaultPosition = new(0, 45, -400);

    public static readonly Vector3 BowledFocusPosition = new(0, 20, 0);

    protected override void OnCreate() => Position = DefaultPosition;
}
