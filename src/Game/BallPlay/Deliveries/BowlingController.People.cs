/*
 * Keeps the bowling team, its overs quota and the side the bowler runs up on, and passes a newly
 * chosen bowler on to the parts that need him. ChooseTeam comes before FetchPlayers, because the
 * team decides which squad is read. SelectBowler needs that squad and the quota from
 * SetMatchOvers. Its answer ends in SetBowler, which UpdateBowlersInfo also calls for a man
 * already bowling, and from there SetBowling passes the kind of bowling on.
 */
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Deliveries;

// Who bowls, what kind of bowler he is, and from which side.
public sealed partial class BowlingController
{
    /// <summary>The overs that one bowler may bowl.</summary>
    static readonly Dictionary<MatchOvers, int> bowlerOvers = new()
    {
        [MatchOvers.Overs_50] = 10,
        [MatchOvers.Overs_20] = 4,
        [MatchOvers.Overs_15] = 3,
        [MatchOvers.Overs_10] = 2,
        [MatchOvers.Overs_5] = 1,
        [MatchOvers.Overs_2] = 1,
        [MatchOvers.Overs_1] = 1,
    };

    /// <summary>The squads' words for a bowler's arm and his type.</summary>
    static readonly Dictionary<(string Style, string Type), BowlingType> kinds = new()
    {
        [("Right", Bowling.BOWLING_FAST)] = BowlingType.RightArmFast,
        [("Right", Bowling.BOWLING_MEDIUM_FAST)] = BowlingType.RightArmMediumFast,
        [("Right", Bowling.BOWLING_OFF_SPIN)] = BowlingType.RightArmOffSpin,
        [("Right", Bowling.BOWLING_LEG_SPIN)] = BowlingType.RightArmLegSpin,
        [("Left", Bowling.BOWLING_FAST)] = BowlingType.LeftArmFast,
        [("Left", Bowling.BOWLING_MEDIUM_FAST)] = BowlingType.LeftArmMediumFast,
        [("Left", Bowling.BOWLING_OFF_SPIN)] = BowlingType.LeftArmOffSpin,
        [("Left", Bowling.BOWLING_LEG_SPIN)] = BowlingType.LeftArmLegSpin,
    };

    Team team;

    public XMLGamePlayers.Team BowlingTeam { get; private set; }
    public int MaxBowlerOvers { get; private set; }

    /// <summary>The captain's player id.</summary>
    public int CaptainId { get; private set; }

    bool IsPlayerBowling => team == Team.Bowling;

    public void ChooseTeam(Team newTeam)
    {
        // Stored first, because ShowOtherSide reads it through IsPlayerBowling.
        team = newTeam;
        ShowOtherSide();
    }

    public void FetchPlayers(XMLGamePlayers players)
    {
        BowlingTeam = IsPlayerBowling ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();
        // If several players carry the captain's mark, the last one in the list counts.
        CaptainId = BowlingTeam.players.FindLast(static player => player.isCaptain).id;
    }

    /// <summary>
    /// Twenty overs give a quota of 4, which is both kept and returned. A value without an entry in
    /// the table throws.
    /// </summary>
    public int SetMatchOvers(MatchOvers oversType) => MaxBowlerOvers = bowlerOvers[oversType];

    public void SelectBowler() =>
        Require<IPlayerSelection>()
            .SelectBowler(BowlingTeam.id, MaxBowlerOvers, IsPlayerBowling, player => SetBowler(player, hotUpdate: false));

    public void OverComplete()
    {
        // SetBallComplete adds with TryAdd, so a number left from the old over would keep the new
        // ball out.
        ballInfos.Clear();
        SelectBowler();
    }

    public void UpdateBowlersInfo()
    {
        var bowling = BowlingTeam.players.Find(player => Require<IPlayerSelection>().IsBowling(player.id));
        // An id of 0 or less means that nobody is bowling, and the present bowler stays.
        if (bowling.id > 0)
            SetBowler(bowling, hotUpdate: true);
    }

    public void UpdateBowlerProfile(XMLGamePlayers.Player profile) => score?.UpdateProfile(BowlingTeam.id, profile);

    /// <summary>The bowler changes over, or a new one has his usual side.</summary>
    public void BowlingSideChanged(BowlingSide side)
    {
        // ShowOtherSide compares with this value, so it has to change before that call.
        BowlingSide = side;
        var controller = side == BowlingSide.Left ? leftSideBowling : rightSideBowling;
        pointer.SetBallReleasePoint(controller.BallReleasePoint);
        bowler.UpdatePosition(controller);
        ShowOtherSide();
        match?.BowlerSideChanged(side);
    }

    void SetBowler(XMLGamePlayers.Player player, bool hotUpdate)
    {
        bowler.SetProfile(player);
        // A record with other words leaves the bowler as he was.
        if (kinds.TryGetValue((player.bowlingStyle, player.bowlingType), out var kind))
            SetBowling(book[kind]);
        // Comes after the kind is set, so that listeners don't hear of the new man with the old
        // type.
        match?.BowlerSelected(player, GetBowlingType(), controlType, hotUpdate);
    }

    void SetBowling(Bowling bowling)
    {
        bowler.SetBowling(bowling);
        pointer.SetTargetWideRange(bowling.TargetsWideRange);
        marker.SetManualBowlingDirections(bowling.GetDirections());
    }

    /// <summary>A player who bowls can change over to the side that is free.</summary>
    void ShowOtherSide()
    {
        // A player bowling from the right is offered only the left side. When the computer's team
        // bowls, both stay off.
        leftSideBowling.Enable(IsPlayerBowling && BowlingSide == BowlingSide.Right);
        rightSideBowling.Enable(IsPlayerBowling && BowlingSide == BowlingSide.Left);
    }
}
