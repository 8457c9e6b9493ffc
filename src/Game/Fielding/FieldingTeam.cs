/*
 * Keeps the list of fielders and deals the players' profiles out among them. Fielders enter
 * through Join, which also notes the bowler and the keeper; both must be there before profiles are
 * assigned. AssignPlayers deals out the whole team and then swaps the chosen bowler into his part.
 * Celebrate works once until Ready clears its flag.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Fielding;

/// <summary>The eleven fielders: which player has which part, and how they celebrate together.</summary>
public sealed class FieldingTeam
{
    const float HuddleRadius = 11;

    bool isCelebrating;

    public List<Fielder> Fielders { get; } = [];
    public Fielder Bowler { get; private set; } = null!;
    public Fielder Keeper { get; private set; } = null!;

    /// <summary>
    /// The role must be set before this call, because it is read only here. A second bowler or
    /// keeper replaces the first.
    /// </summary>
    internal void Join(Fielder fielder)
    {
        Fielders.Add(fielder);
        if (fielder.IsBowler)
            Bowler = fielder;
        if (fielder.IsKeeper)
            Keeper = fielder;
    }

    internal void Ready() => isCelebrating = false;

    public void AssignPlayers(XMLGamePlayers players, XMLGamePlayers.Player bowlerProfile, Team playerTeam)
    {
        AssignFaceToPlayers(players, playerTeam);
        SelectBowler(bowlerProfile, TeamOf(players, playerTeam));
    }

    /// <summary>Gives every player of the side a part. In a team without a keeper, the first player keeps wicket.</summary>
    public void AssignFaceToPlayers(XMLGamePlayers players, Team playerTeam)
    {
        var team = TeamOf(players, playerTeam);
        if (team.players is not { Count: > 0 } eleven)
            return;
        // FindLastIndex gives -1 when nobody keeps wicket, which Max turns into 0. Among several
        // keepers the last one is taken.
        int keeper = Math.Max(eleven.FindLastIndex(static player => player.isWicketKeeper), 0);
        Keeper.SetProfile(eleven[keeper], team);
        var others = eleven.Where((_, index) => index != keeper);
        // Zip stops at the shorter list, so with too few players the remaining fielders keep the
        // profiles they had.
        foreach (var (fielder, player) in Fielders.Where(fielder => fielder != Keeper).Zip(others))
            fielder.SetProfile(player, team);
    }

    void SelectBowler(XMLGamePlayers.Player newBowler, XMLGamePlayers.Team team)
    {
        if (Bowler.GetProfile().id == newBowler.id)
            return;
        // A bowler whom no fielder represents changes nothing.
        if (Fielders.Find(fielder => fielder.GetProfile().id == newBowler.id) is not { } other)
            return;
        // Both profiles are read before either is set. The swap leaves every player with exactly
        // one part, even if the new bowler was the keeper.
        var (before, next) = (Bowler.GetProfile(), other.GetProfile());
        other.SetProfile(before, team);
        Bowler.SetProfile(next, team);
    }

    static XMLGamePlayers.Team TeamOf(XMLGamePlayers players, Team playerTeam) =>
        playerTeam == Team.Bowling ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();

    internal void Celebrate(Fielder hero)
    {
        if (isCelebrating)
            return;
        isCelebrating = true;
        hero.Reactions.ReactionWicket();
        // whoever is nearest chooses first, and takes the place on his own side of the hero
        var huddle = Fielders
            .Select((_, i) => Vector3.Transform(Vector3.UnitZ * (HuddleRadius + i % 3 * 3), Turn.Yaw(360f * i / Fielders.Count)))
            .ToList();
        foreach (
            var fielder in Fielders.Where(fielder => fielder != hero).OrderBy(fielder => Vector3.Distance(fielder.Position, hero.Position))
        )
        {
            // With eleven fielders the places lie about 33 degrees apart, at 11, 14 or 17 units
            // from the hero. Ten men choose among eleven, so one place stays free.
            var place = huddle.MinBy(beside => Vector3.Distance(hero.Position + beside, fielder.Position));
            huddle.Remove(place);
            fielder.Reactions.Congratulate(hero, place);
        }
    }
}
