/*
 * Ties the two batsman objects to the players of the batting team. `ChooseTeam` must come before
 * `FetchPlayers`, which picks the squad by `team`. Selection then returns through
 * `BatsmenSelected` or `NewBatsmanSelected`, which set the profiles first and tell the plan and
 * the match afterwards.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Batting;

// Who bats.
public sealed partial class BattingController
{
    IScorecard? score;
    Team team;

    public XMLGamePlayers.Team BattingTeam { get; private set; }

    public Batsman GetStriker() => striker;

    public Batsman GetNonStriker() => nonStriker;

    IBatsman IBattingController.GetStriker() => striker;

    IBatsman IBattingController.GetNonStriker() => nonStriker;

    /// <summary>
    /// When the batsmen must be restored, the end where batsman1 started decides, otherwise the end
    /// he goes to next. If that isn't the striker's, batsman2 is the answer.
    /// </summary>
    public IBatsman GetNextStriker() =>
        (mustRestore ? batsman1.StartDestination : batsman1.NextDestination) == Batsman.Destination.StrikerPoint ? batsman1 : batsman2;

    public IReadOnlyList<XMLGamePlayers.Player> GetBatsmenList() => BattingTeam.players;

    /// <summary>
    /// Counts from 1. `FindIndex` gives -1 for a stranger, who is placed last: with 11 players he
    /// gets 11, the same as the last man.
    /// </summary>
    public int GetBattingOrder(int batsmanId)
    {
        int place = BattingTeam.players.FindIndex(player => player.id == batsmanId);
        return place < 0 ? BattingTeam.players.Count : place + 1;
    }

    /// <summary>
    /// With no scorecard, the ball counts as the first.
    /// </summary>
    public bool IsFirstBall() => score?.BallsComplete is null or 0;

    public void ChooseTeam(Team team)
    {
        this.team = team;
        plan.ChooseTeam(team);
    }

    /// <summary>
    /// `team` is the player's side: when he bowls, the opponents bat.
    /// </summary>
    public void FetchPlayers(XMLGamePlayers players) =>
        BattingTeam = team == Team.Bowling ? players.GetMyOpponentTeam() : players.GetMyCurrentTeam();

    public void StartInnings()
    {
        batsman1.StandAt(Batsman.Destination.StrikerPoint);
        batsman2.StandAt(Batsman.Destination.NonStrikerPoint);
        plan.StartInnings();
    }

    public void SelectBatsman(bool enableSelection, bool enableManualSelection) =>
        Require<IPlayerSelection>()
            .SelectBatsmen(BattingTeam.id, enableSelection, enableManualSelection, BatsmenSelected, NewBatsmanSelected);

    public void AssignFaceToOpeningBatsmen(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        // Profiles go by end, not by object: if batsman1 stands at the non-striker's end, he gets
        // the non-striker's profile.
        bool isFirstAway = batsman1.IsNonStriker;
        batsman1.SetProfile(isFirstAway ? nonStriker : striker);
        batsman2.SetProfile(isFirstAway ? striker : nonStriker);
    }

    public void UpdateBatsmenScore()
    {
        if (score == null)
            return;
        // The roles are set directly here, so the match isn't told of them as `SetStriker` would.
        AssignFaceToOpeningBatsmen(score.Striker, score.NonStriker);
        (striker, nonStriker) = batsman1.IsNonStriker ? (batsman2, batsman1) : (batsman1, batsman2);
        plan.BatsmenSelected(batsman1.AI, batsman2.AI);
    }

    /// <summary>He takes guard.</summary>
    internal void SetStriker(Batsman batsman)
    {
        striker = batsman;
        match?.SetStriker(batsman.Id);
    }

    internal void SetNonStriker(Batsman batsman)
    {
        nonStriker = batsman;
        match?.SetNonStriker(batsman.Id);
    }

    /// <summary>His skill has changed with his confidence: the scorecard keeps it.</summary>
    internal void UpdateProfile(XMLGamePlayers.Player profile) => score?.UpdateProfile(BattingTeam.id, profile);

    void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        AssignFaceToOpeningBatsmen(striker, nonStriker);
        plan.BatsmenSelected(batsman1.AI, batsman2.AI);
        match?.BatsmenSelected(striker, nonStriker, controlType);
        // In a career match the player keeps his own man and the computer plays the partner.
        if (match?.GetCurrentMatchFormat() != GameData.MY_CAREER_MATCH)
            return;
        SetMode(Mode.AIPartner);
        ConfigureAIPartner(match.GetCareerBatsmanId());
    }

    void NewBatsmanSelected(XMLGamePlayers.Player player)
    {
        // Tests batsman1 first and otherwise supposes batsman2, so the next check is needed: with
        // neither man out, nobody is replaced.
        var (gone, stays) = score!.IsBatsmanOut(batsman1.Id) ? (batsman1, batsman2) : (batsman2, batsman1);
        if (!score.IsBatsmanOut(gone.Id))
            return;
        gone.SetProfile(player);
        match?.NewBatsmanSelected(player, stays.GetProfile(), controlType);
        plan.NewBatsmanSelected(gone.AI, stays.AI);
    }
}
