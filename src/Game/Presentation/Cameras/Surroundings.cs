using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What a camera has to mind around the man whom it shows: nobody shall hide him, or be cut by the edge of the picture.</summary>
sealed class Surroundings
{
    /// <summary>Who passes so much nearer before him is left out, and draws no focus.</summary>
    public const float Passing = 8;

    // Nobody goes on as he does for longer.
    const float Foreseen = 0.7f;

    readonly Host host;
    readonly Actor[] people;
    readonly Vector3[] places;
    readonly Vector3[] speeds;
    readonly Vector3[] others;

    public Surroundings(Host host)
    {
        this.host = host;
        Actor[] fielders =
        [
            .. host.Scenes.Find<FielderController>()?.Team.Fielders.Select(static man => man.Object.Require<Actor>()) ?? [],
        ];
        Actor[] batsmen = [.. host.Scenes.Find<BattingController>()?.Lineup.Both.Select(static man => man.Object.Require<Actor>()) ?? []];
        var umpire = host.Scenes.Find<Umpire>();
        Actor?[] umpires = [umpire?.Object.Require<Actor>(), umpire?.LegUmpire];
        people = [.. fielders, .. batsmen, .. umpires.OfType<Actor>()];
        places = [.. people.Select(PlaceOf)];
        speeds = new Vector3[people.Length];
        others = new Vector3[people.Length];
    }

    /// <summary>Towards the strongest light: it shall fall on the side that is seen.</summary>
    public Vector3 Light => host.View.Light.Key;

    /// <summary>Who stands there, or nearest to it.</summary>
    public int At(Vector3 place)
    {
        int nearest = 0;
        for (int i = 1; i < places.Length; i++)
            if (Vector3.DistanceSquared(places[i], place) < Vector3.DistanceSquared(places[nearest], place))
                nearest = i;
        return nearest;
    }

    /// <summary>Which of them he is. Where two cross, their places don't tell.</summary>
    public int Of(Actor man) => Array.IndexOf(people, man);

    /// <summary>Who is seen there.</summary>
    public Figure? FigureAt(Vector3 place) => people.Length > 0 ? FigureOf(At(place)) : null;

    /// <summary>How one of them is seen.</summary>
    public Figure? FigureOf(int who) => people[who].Figure;

    /// <summary>Where somebody will be in so many seconds.</summary>
    public Vector3 PlaceOf(int who, float ahead) => places[who] + speeds[who] * MathF.Min(ahead, Foreseen);

    /// <summary>Where his chest points.</summary>
    public Vector3 FacingOf(int who) => people[who].Facing(Bone.Chest);

    public void Follow(float seconds)
    {
        for (int i = 0; i < people.Length && seconds > 0; i++)
        {
            var place = PlaceOf(people[i]);
            speeds[i] = (place - places[i]) / seconds;
            places[i] = place;
        }
    }

    /// <summary>Where the others will be in so many seconds. The next call overwrites it.</summary>
    /// <param name="man">Where he is of whom a picture is wanted.</param>
    public ReadOnlySpan<Vector3> Others(Vector3 man, float ahead)
    {
        int himself = At(man);
        int count = 0;
        for (int i = 0; i < places.Length; i++)
            if (i != himself)
                others[count++] = PlaceOf(i, ahead);
        return others.AsSpan(0, count);
    }

    static Vector3 PlaceOf(Actor man) => man.Joint(Bone.Pelvis) with { Y = 0 };
}
