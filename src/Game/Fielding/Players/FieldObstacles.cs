using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Everybody and everything that a running fielder has to go round.</summary>
sealed class FieldObstacles
{
    // How far beside an obstacle he passes, and from how far away he pays attention to it.
    const float PassingDistance = 7;
    const float SeeingDistance = 34;

    // If two people stood nearer to each other than this, their bodies would overlap. To a wicket, one can stand nearer.
    const float ElbowRoom = 6.5f;
    const float WicketRoom = 4.5f;

    readonly List<SceneObject> obstacles = [];
    readonly List<(SceneObject Thing, float Room)> rooms = [];

    public void Add(IEnumerable<SceneObject> things)
    {
        obstacles.AddRange(things);
        rooms.AddRange(obstacles.Select(static thing => (thing, thing.Get<Actor>() != null ? ElbowRoom : WicketRoom)));
    }

    /// <summary>Where a runner heads on his way to a place: to the place itself, or to a point beside the first obstacle.</summary>
    public Vector3 Around(SceneObject runner, Vector3 place)
    {
        float distance = Vector3.Distance(runner.Position, place);
        var ahead = (place - runner.Position) / distance;
        if (First(runner.Position, ahead, MathF.Min(distance - 2, SeeingDistance)) is not var (obstacle, aside))
            return place;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        return obstacle.Position - right * MathF.CopySign(PassingDistance + 1, aside);
    }

    /// <summary>Whether there is no obstacle ahead of him for this distance.</summary>
    public bool IsClear(SceneObject runner, float ahead) => First(runner.Position, runner.Place.Forward, ahead + PassingDistance) == null;

    /// <summary>The place itself, or the nearest one beside whoever or whatever stands there.</summary>
    public Vector3 Beside(SceneObject man, Vector3 place)
    {
        foreach (var (other, room) in rooms)
        {
            var off = (place - other.Position) with { Y = 0 };
            if (MathF.Abs(off.X) > room || MathF.Abs(off.Z) > room || other == man || !other.IsAwake)
                continue;
            if (off.LengthSquared() < 0.01f)
                off = man.Place.Right;
            if (off.Length() < room)
                place = other.Position + Vector3.Normalize(off) * room;
        }
        return place;
    }

    (SceneObject Obstacle, float Aside)? First(Vector3 from, Vector3 ahead, float nearest)
    {
        (SceneObject, float)? first = null;
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        float near = nearest + 2 * PassingDistance;
        foreach (var obstacle in obstacles)
        {
            var way = obstacle.Position - from;
            if (MathF.Abs(way.X) > near || MathF.Abs(way.Z) > near)
                continue; // most are far away, and every runner asks in every frame
            float along = Vector3.Dot(way, ahead);
            float aside = Vector3.Dot(way, right);
            if (along > 0 && along < nearest && MathF.Abs(aside) < PassingDistance)
            {
                nearest = along;
                first = (obstacle, aside);
            }
        }
        return first;
    }
}
