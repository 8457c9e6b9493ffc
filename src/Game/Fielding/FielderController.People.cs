using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Fielding;

// Who fields, and who of them talks about a review.
public sealed partial class FielderController
{
    /// <summary>The side comes with its players: whoever assigns them tells whose they are.</summary>
    public void ChooseTeam(Team team) { }

    public void AssignPlayers(XMLGamePlayers players, XMLGamePlayers.Player bowlerProfile, Team playerTeam)
    {
        AssignFaceToPlayers(players, playerTeam);
        SelectBowler(bowlerProfile, TeamOf(players, playerTeam));
    }

    /// <summary>Every player of the side takes a part. The keeper keeps wicket; a team without one has eleven players all the same.</summary>
    public void AssignFaceToPlayers(XMLGamePlayers players, Team playerTeam)
    {
        var team = TeamOf(players, playerTeam);
        if (team.players is not { Count: > 0 } eleven)
            return;
        int gloves = Math.Max(eleven.FindLastIndex(static player => player.isWicketKeeper), 0);
        keeper?.SetProfile(eleven[gloves], team);
        var others = eleven.Where((_, index) => index != gloves);
        foreach (var (fielder, player) in fielders.Where(fielder => fielder != keeper).Zip(others))
            fielder.SetProfile(player, team);
    }

    /// <summary>Changes places with the man who bowls now.</summary>
    void SelectBowler(XMLGamePlayers.Player newBowler, XMLGamePlayers.Team team)
    {
        if (bowler == null || bowler.GetProfile().id == newBowler.id)
            return;
        if (fielders.Find(fielder => fielder.GetProfile().id == newBowler.id) is not { } other)
            return;
        var (before, next) = (bowler.GetProfile(), other.GetProfile());
        other.SetProfile(before, team);
        bowler.SetProfile(next, team);
    }

    static XMLGamePlayers.Team TeamOf(XMLGamePlayers players, Team playerTeam) =>
        playerTeam == Team.Bowling ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();

    // While a decision is reviewed: the bowler, the captain and the keeper put their heads together.

    public void StartDRS()
    {
        bowler?.TakeStage("drs_fielder_01");
        Spokesman?.TakeStage("drs_fielder_02");
        keeper?.TakeStage("drs_fielder_03");
    }

    /// <summary>The captain asks for the review.</summary>
    public void AppealDRS()
    {
        var captain = fielders.Find(static fielder => fielder.GetProfile().isCaptain) ?? Spokesman;
        captain?.PlayPart("drs_fielder_appeal_01");
    }

    public void StopDRS()
    {
        bowler?.LeaveStage();
        Spokesman?.LeaveStage();
        keeper?.LeaveStage();
    }

    /// <summary>The captain, or another man when the captain bowls or keeps wicket.</summary>
    Fielder? Spokesman
    {
        get
        {
            var others = fielders.FindAll(static fielder => !fielder.IsBowler && !fielder.IsKeeper);
            return others.Find(static fielder => fielder.GetProfile().isCaptain) ?? others.FirstOrDefault();
        }
    }
}
