using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What a camera has to mind around the man whom it shows.</summary>
/// <param name="People">Who else is on the field: nobody shall hide him, or be cut by the edge of the picture.</param>
/// <param name="Light">Towards the strongest light: it shall fall on the side that is seen.</param>
readonly record struct Surroundings(IReadOnlyList<Vector3> People, Vector3 Light)
{
    public static Surroundings Now(Host host)
    {
        var umpire = host.Scenes.Find<Umpire>();
        Actor?[] men =
        [
            .. host.Scenes.Find<FielderController>()?.Team.Fielders.Select(static man => man.Object.Require<Actor>()) ?? [],
            .. host.Scenes.Find<BattingController>()?.Lineup is { } pair
                ? [pair.Batsman1.Object.Require<Actor>(), pair.Batsman2.Object.Require<Actor>()]
                : Array.Empty<Actor>(),
            umpire?.Object.Require<Actor>(),
            umpire?.LegUmpire,
        ];
        return new([.. men.OfType<Actor>().Select(static man => man.Joint(Bone.Pelvis) with { Y = 0 })], host.View.Light.Key);
    }
}
