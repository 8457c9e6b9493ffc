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

    /// <summary>One or more, in order of time. The picture cuts from each to the next.</summary>
    public List<CameraShot> Shots { get; init; } = [];

    /// <summary>
    /// The first motions of everybody who is large in the first shot. By them the player would know a take again, so
    /// <see cref="TakeDeck"/> avoids those that he has just seen.
    /// </summary>
    public IEnumerable<string> OpeningGestures => Roles.Where(IsLarge).SelectMany(static role => role.Beats[0].Motions);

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

    /// <summary>The take as it is played if these people are left-handed: what goes by one of them is mirrored.</summary>
    public Take For(Func<string, bool> isLeftHanded) =>
        new()
        {
            Stage = Stage,
            Roles = Roles.ConvertAll(role => role.For(isLeftHanded)),
            Shots = Shots.ConvertAll(shot =>
                shot.Across is { } other && isLeftHanded(other) ? shot with { Move = shot.Move.Mirrored() } : shot
            ),
        };

    bool IsLarge(SceneRole role)
    {
        if (role.IsFixed || role.Start is not { } start)
            return false;
        var shot = Shots[0];
        return shot.GoesAlong
            ? shot.Subject == role.Who
            : Vector3.Distance(start.Position, shot.Move.At(shot.Move.Begin).Eye) < LargeWithin;
    }
}
