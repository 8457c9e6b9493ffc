using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One thing that somebody does in a scene. It ends when he reaches its goal, after its time, or with its motion.</summary>
/// <param name="Motions">The clips, of which one is drawn.</param>
public sealed record Beat(string[] Motions)
{
    /// <summary>Where on the stage he begins this, after a cut. Null leaves him where he is.</summary>
    public Place? From { get; init; }

    public Vector3? Goal { get; init; }
    public float? Seconds { get; init; }
    public float Speed { get; init; } = 1;

    /// <summary>Whether the picture cuts at its end, so that the next beat begins at once.</summary>
    public bool EndsInCut { get; init; }

    /// <summary>The speed of a vehicle that carries him, in units a second.</summary>
    public float? Ride { get; init; }

    /// <summary>
    /// The second of the motion at which to begin. Without it, the first loop begins anywhere, so that no two people are in step.
    /// </summary>
    public float? Start { get; init; }

    /// <summary>At whom he looks: another role, or "camera".</summary>
    public string? Watching { get; init; }
    public Mood Mood { get; init; }
}
