using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One way to play and film a scene.</summary>
public sealed class Take
{
    // Whoever is nearer to the camera fills the picture's height.
    const float Near = 60;

    /// <summary>The side that must have the better of it; null if it fits at any time.</summary>
    public Team? Winner { get; init; }

    /// <summary>The origin for the places of its roles and cameras.</summary>
    public Place Stage { get; set; } = Place.Origin;

    /// <summary>A wicket is in its picture: if the ball has broken one, it is that.</summary>
    public bool HasWicket { get; set; }

    /// <summary>Where on the stage the ball lies in the grass; null if it has no part in this.</summary>
    public Vector3? Ball { get; set; }

    /// <summary>A man who has two roles plays the later one.</summary>
    public List<SceneRole> Roles { get; init; } = [];

    /// <summary>In order of time; the picture cuts from each to the next.</summary>
    public List<CameraShot> Shots { get; init; } = [];

    /// <summary>What those do whom its first picture shows large.</summary>
    public IEnumerable<string> Gestures => Roles.Where(IsLarge).SelectMany(static role => role.Beats[0].Motions);

    public Take Copy(Team? winner) =>
        new()
        {
            Winner = winner,
            Stage = Stage,
            HasWicket = HasWicket,
            Ball = Ball,
            Roles = [.. Roles],
            Shots = [.. Shots],
        };

    /// <summary>The take at that end of the pitch, above 0 the striker's. Whoever is at his place on the real ground stays there.</summary>
    public Take AtEnd(float end) =>
        Stage.Position.Z * end >= 0
            ? this
            : new()
            {
                Stage = new Place(0, 0, 0, 180).Carry(Stage),
                Ball = Ball,
                Roles = Roles,
                Shots = Shots,
            };

    /// <summary>The take on the other side of the ground, and with the other hand. Whoever is at his place on the real ground stays there.</summary>
    public Take Mirrored() =>
        new()
        {
            Stage = Stage.Mirrored,
            Ball = Ball * Place.Mirror,
            Roles = Roles.ConvertAll(static role => role.IsFixed ? role : role.Mirrored()),
            Shots = Shots.ConvertAll(static shot => shot with { Move = shot.Move.Mirrored() }),
        };

    /// <summary>The take as it is when some are left-handed.</summary>
    public Take For(Func<string, bool> isLeftHanded)
    {
        return new()
        {
            Stage = Stage,
            Ball = Ball,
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
        return shot.GoesAlong ? shot.Subject == role.Who : Vector3.Distance(start.Position, shot.Move.At(shot.Move.Begin).Eye) < Near;
    }
}
