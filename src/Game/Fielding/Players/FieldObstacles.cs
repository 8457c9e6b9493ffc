using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Everybody and everything on the field that a runner has to go round.</summary>
sealed class FieldObstacles
{
    // How far beside an obstacle he passes, and from how far away he minds it.
    const float Room = 6;
    const float Sight = 34;

    readonly List<SceneObject> obstacles = [];

    public void Add(IEnumerable<SceneObject> things) => obstacles.AddRange(things);

    /// <summary>The point that a runner heads for on his way to a place: the place itself, or a point beside the first obstacle.</summary>
    public Vector3 Around(SceneObject runner, Vector3 place)
    {
        float left = Vector3.Distance(runner.Position, place);
        var ahead = (place - runner.Position) / left;
        if (First(runner.Position, ahead, MathF.Min(left - 2, Sight)) is not var (obstacle, aside))
            return place;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        return obstacle.Position - right * MathF.CopySign(Room + 1, aside);
    }

    /// <summary>True when nobody is in his way over this distance.</summary>
    public bool IsClear(SceneObject runner, float ahead) => First(runner.Position, runner.Place.Forward, ahead + Room) == null;

    (SceneObject Obstacle, float Aside)? First(Vector3 from, Vector3 ahead, float nearest)
    {
        (SceneObject, float)? first = null;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        float near = nearest + 2 * Room;
        foreach (var obstacle in obstacles)
        {
            var way = obstacle.Position - from;
            if (MathF.Abs(way.X) > near || MathF.Abs(way.Z) > near)
                continue; // Most are far away, and everybody who runs asks in every frame.
            float along = Vector3.Dot(way, ahead);
            float aside = Vector3.Dot(way, right);
            if (along > 0 && along < nearest && MathF.Abs(aside) < Room)
            {
                nearest = along;
                first = (obstacle, aside);
            }
        }
        return first;
    }
}
