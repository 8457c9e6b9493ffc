using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One way to play and film a scene.</summary>
public sealed class Take
{
    /// <summary>The origin for the places of its roles and cameras.</summary>
    public Place Stage { get; set; } = Place.Origin;

    /// <summary>A man who has two roles plays the later one.</summary>
    public List<SceneRole> Roles { get; init; } = [];

    /// <summary>In order of time; the picture cuts from each to the next.</summary>
    public List<CameraShot> Shots { get; init; } = [];

    public Take Copy() =>
        new()
        {
            Stage = Stage,
            Roles = [.. Roles],
            Shots = [.. Shots],
        };
}
