using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>Finds the man on the field whom a script means by the name of a role.</summary>
sealed class Casting
{
    const string Slot = "fielder_";

    // In the order in which the constructor finds the people.
    static readonly string[] names =
    [
        "hero",
        "partner",
        "striker",
        "non_striker",
        "batsman_1",
        "batsman_2",
        "bowler",
        "keeper",
        "captain",
        "umpire",
        "leg_umpire",
    ];

    readonly Dictionary<string, Actor> men = [];
    readonly bool bowlsWithLeft;

    /// <param name="hero">Whom the scene is about. Null means the striker.</param>
    public Casting(SceneDirector scene, FielderNumbering numbering, Component? hero)
    {
        var (batting, fielding, umpire) = (
            scene.Require<BattingController>().Lineup,
            scene.Require<FielderController>().Team,
            scene.Require<Umpire>()
        );
        hero ??= batting.Striker;
        Component?[] named =
        [
            hero,
            hero is Batsman batsman ? batting.PartnerOf(batsman) : null,
            batting.Striker,
            batting.NonStriker,
            batting.Batsman1,
            batting.Batsman2,
            fielding.Bowler,
            fielding.Keeper,
            SpokesmanOf(fielding),
            umpire,
            umpire.LegUmpire,
        ];
        foreach (var (name, man) in names.Zip(named))
            if (man != null)
                men[name] = ActorOf(man);
        foreach (var (fielder, slot) in FielderSlots.Of(fielding.Fielders, numbering))
            men[Slot + slot] = ActorOf(fielder);
        bowlsWithLeft = Bowling.IsLeftArm(scene.Require<Bowler>().GetBowling().GetBowlingType());
        Everybody = [.. men.Values.Union(fielding.Fielders.Select(ActorOf))];
    }

    public IReadOnlyList<Actor> Everybody { get; }

    public Actor? this[string role] => men.GetValueOrDefault(role);

    /// <summary>Whether he bats left-handed, or, as the bowler, bowls with his left arm.</summary>
    public bool IsLeftHanded(string role) => role == "bowler" ? bowlsWithLeft : this[role] is { IsLeftHanded: true };

    /// <summary>Whether only somebody of the match can have this role. All others are played by extras.</summary>
    public static bool IsOfTheMatch(string role) => names.Contains(role) || role.StartsWith(Slot, StringComparison.Ordinal);

    // The captain, unless he bowls: then he would have nobody to talk with.
    static Fielder? SpokesmanOf(FieldingTeam fielding) =>
        fielding.Fielders.Find(static fielder => fielder is { IsBowler: false } && fielder.GetProfile().isCaptain)
        ?? fielding.Fielders.Find(static fielder => fielder is { IsBowler: false, IsKeeper: false });

    static Actor ActorOf(Component man) => man.Object.Require<Actor>();
}
