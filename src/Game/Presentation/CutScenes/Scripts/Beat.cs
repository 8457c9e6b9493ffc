using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One thing that somebody does in a scene. It ends at its goal, after its seconds, or with its motion.</summary>
/// <param name="Motions">One of them is drawn.</param>
public sealed record Beat(string[] Motions)
{
    /// <summary>Where on the stage he begins it after a cut; null for where he is.</summary>
    public Place? From { get; init; }

    /// <summary>Where on the stage a walk or a run leads.</summary>
    public Vector3? Goal { get; init; }
    public float? Seconds { get; init; }
    public float Speed { get; init; } = 1;

    /// <summary>The picture cuts as it ends: the next one begins at once.</summary>
    public bool EndsInCut { get; init; }

    /// <summary>Units a second at which a vehicle carries him.</summary>
    public float? Ride { get; init; }

    /// <summary>Seconds into the motion. Without it a man who opens with a loop begins anywhere in it, so that no two keep time.</summary>
    public float? Start { get; init; }

    /// <summary>Whom his head follows: another role, or the camera.</summary>
    public string? Watching { get; init; }
    public Mood Mood { get; init; }
}
