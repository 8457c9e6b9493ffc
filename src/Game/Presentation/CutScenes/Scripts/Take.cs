using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One way to play and film a scene.</summary>
public sealed class Take
{
    // Somebody who is no farther from the camera than this fills the picture's height.
    const float LargeWithin = 60;

    public Place Stage { get; set; } = Place.Origin;

    /// <summary>If somebody has two roles, he plays the later one.</summary>
    public List<SceneRole> Roles { get; init; } = [];

    /// <summary>In order of time. The picture cuts from each to the next.</summary>
    public List<CameraShot> Shots { get; init; } = [];

    /// <summary>The motions of the people who are large in the first shot.</summary>
    public IEnumerable<string> Gestures => Roles.Where(IsLarge).SelectMany(static role => role.Beats[0].Motions);

    /// <summary>The shot that is seen at a time.</summary>
    public CameraShot ShotAt(float time)
    {
        int number = Shots.Count - 1;
        while (number > 0 && time < Shots[number].Move.Begin)
            number--;
        return Shots[number];
    }

    public Take Copy() =>
        new()
        {
            Stage = Stage,
            Roles = [.. Roles],
            Shots = [.. Shots],
        };

    public Take For(Func<string, bool> isLeftHanded)
    {
        return new()
        {
            Stage = Stage,
            Roles = Roles.ConvertAll(role => role.For(isLeftHanded)),
            Shots = Shots.ConvertAll(shot => IsLeft(shot.Across) ? shot with { Move = shot.Move.Mirrored() } : shot),
        };

        bool IsLeft(string? who) => who != null && isLeftHanded(who);
    }

    bool IsLarge(SceneRole role)
    {
        if (role.IsFixed || role.Start is not { } start || Shots.Count == 0)
            return false;
        var shot = Shots[0];
        return shot.GoesAlong
            ? shot.Subject == role.Who
            : Vector3.Distance(start.Position, shot.Move.At(shot.Move.Begin).Eye) < LargeWithin;
    }
}
