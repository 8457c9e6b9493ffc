using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Everybody and everything on the field that a runner has to go round.</summary>
sealed class Traffic
{
    // He passes so far beside it, and minds it from so far.
    const float Room = 6,
        Sight = 34;

    readonly List<SceneObject> obstacles = [];

    public void Add(IEnumerable<SceneObject> things) => obstacles.AddRange(things);

    /// <summary>What a runner heads for to get to a place: the place itself, or a point beside the first thing in his way.</summary>
    public Vector3 Around(SceneObject runner, Vector3 place)
    {
        var from = runner.Position;
        float nearest = Vector3.Distance(from, place);
        var ahead = (place - from) / nearest;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        nearest = MathF.Min(nearest - 2, Sight);
        foreach (var obstacle in obstacles)
        {
            var way = obstacle.Position - from;
            float along = Vector3.Dot(way, ahead),
                aside = Vector3.Dot(way, right);
            if (along <= 0 || along >= nearest || MathF.Abs(aside) >= Room)
                continue;
            (nearest, place) = (along, obstacle.Position - right * MathF.CopySign(Room + 1, aside));
        }
        return place;
    }
}
