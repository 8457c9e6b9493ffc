/*
 * Settles who bowls and from which side, and hands the result to the bowler, the pointer, the
 * marker and the match. ChooseTeam comes before FetchPlayers, which relies on it to find the
 * bowling team; SelectBowler then needs that team, the limit from SetMatchOvers and a score. The
 * selection screen answers through BowlerSelected, while UpdateBowlersInfo takes the bowler from
 * the score cards, and both end in SetBowler. BowlingSideChanged moves the same bowler without
 * choosing him again.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Selection;
using BowlingSide = Zorvanta.Game.BallPlay.BowlingSideController.BowlingSide;
using BowlingType = Zorvanta.Game.BallPlay.Bowling.BowlingType;

namespace Zorvanta.Game.BallPlay;

// Who bowls, what kind of bowler he is, and from which side.
public sealed partial class BowlingController
{
    /// <summary>The overs that one bowler may bowl.</summary>
    static readonly Dictionary<MatchManager.MatchOvers, int> bowlerOvers = new()
    {
        [MatchManager.MatchOvers.Overs_50] = 10,
        [MatchManager.MatchOvers.Overs_20] = 4,
        [MatchManager.MatchOvers.Overs_15] = 3,
        [MatchManager.MatchOvers.Overs_10] = 2,
        [MatchManager.MatchOvers.Overs_5] = 1,
        [MatchManager.MatchOvers.Overs_2] = 1,
        [MatchManager.MatchOvers.Overs_1] = 1,
    };

    /// <summary>The squads' words for a bowler's arm and his type.</summary>
    static readonly Dictionary<(string Style, string Type), BowlingType> kinds = new()
    {
        [("Right", BowlerSelector.BOWLING_FAST)] = BowlingType.RightArmFast,
        [("Right", BowlerSelector.BOWLING_MEDIUM_FAST)] = BowlingType.RightArmMediumFast,
        [("Right", BowlerSelector.BOWLING_OFF_SPIN)] = BowlingType.RightArmOffSpin,
        [("Right", BowlerSelector.BOWLING_LEG_SPIN)] = BowlingType.RightArmLegSpin,
        [("Left", BowlerSelector.BOWLING_FAST)] = BowlingType.LeftArmFast,
        [("Left", BowlerSelector.BOWLING_MEDIUM_FAST)] = BowlingType.LeftArmMediumFast,
        [("Left", BowlerSelector.BOWLING_OFF_SPIN)] = BowlingType.LeftArmOffSpin,
        [("Left", BowlerSelector.BOWLING_LEG_SPIN)] = BowlingType.LeftArmLegSpin,
    };

    MatchManager.Team team;

    public XMLGamePlayers.Team BowlingTeam { get; private set; }
    public int MaxBowlerOvers { get; private set; }

    /// <summary>The captain's player id.</summary>
    public int CaptainId { get; private set; }

    bool IsPlayerBowling => team == MatchManager.Team.Bowling;

    public void ChooseTeam(MatchManager.Team newTeam)
    {
        team = newTeam;
        // Whether a side is offered depends on the team as well as on BowlingSide, so a new team
        // has to refresh both.
        ShowOtherSide();
    }

    public void FetchPlayers(XMLGamePlayers players)
    {
        BowlingTeam = IsPlayerBowling ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();
        // If two players are marked as captain, the later one in the list counts.
        CaptainId = BowlingTeam.players.FindLast(static player => player.isCaptain).id;
    }

    /// <summary>
    /// Stores the limit and returns it: Overs_20 gives 4. An overs type without an entry in the
    /// table throws.
    /// </summary>
    public int SetMatchOvers(MatchManager.MatchOvers oversType) => MaxBowlerOvers = bowlerOvers[oversType];

    public void SelectBowler()
    {
        var screen = Host.Scenes.Find<BowlerSelector>()!;
        screen.Reset();
        // The same screen opens whoever bowls; when it isn't the player's side, enableSelection is
        // false.
        screen.InitializeBowlerSelectionScreen(
            score!.GetTeam(BowlingTeam.id),
            score.BowlerId,
            MaxBowlerOvers,
            enableSelection: IsPlayerBowling,
            BowlerSelected,
            displayOnly: false
        );
        screen.Show(true);
    }

    public void OverComplete()
    {
        ballInfos.Clear();
        SelectBowler();
    }

    public void UpdateBowlersInfo()
    {
        var cards = score!.GetBowlerInfo();
        // Looks for a player whose card exists and says that he is bowling. With none, Find gives
        // a default record with id 0, and the test below leaves the bowler as he is.
        var bowling = BowlingTeam.players.Find(player => cards.TryGetValue(player.id, out var card) && card.isBowling);
        if (bowling.id > 0)
            SetBowler(bowling, hotUpdate: true);
    }

    public void UpdateBowlerProfile(XMLGamePlayers.Player profile) => score?.UpdateProfile(BowlingTeam.id, profile);

    /// <summary>The bowler changes over, or a new one has his usual side.</summary>
    public void BowlingSideChanged(BowlingSide side)
    {
        // Must be set before ShowOtherSide, which reads it to tell which side is free.
        BowlingSide = side;
        var controller = side == BowlingSide.Left ? leftSideBowling : rightSideBowling;
        // Pointer and bowler take their places from the same controller, so that the release point
        // fits the side he bowls from.
        pointer.SetBallReleasePoint(controller.BallReleasePoint);
        bowler.UpdatePosition(controller);
        ShowOtherSide();
        match?.BowlerSideChanged(side);
    }

    void BowlerSelected(XMLGamePlayers.Player player)
    {
        Host.Scenes.Find<BowlerSelector>()!.Show(false);
        SetBowler(player, hotUpdate: false);
    }

    /// <summary>
    /// hotUpdate is false for a choice on the screen and true for a bowler taken from the cards; it
    /// is only passed on to the match.
    /// </summary>
    void SetBowler(XMLGamePlayers.Player player, bool hotUpdate)
    {
        bowler.SetProfile(player);
        // A record with other words leaves the bowler as he was.
        if (kinds.TryGetValue((player.bowlingStyle, player.bowlingType), out var kind))
            SetBowling(book[kind]);
        // The match hears of it last, when the bowler, pointer and marker already have their new
        // values.
        match?.BowlerSelected(player, GetBowlingType(), controlType, hotUpdate);
    }

    /// <summary>
    /// All three take their values from one Bowling and have to change together, or the marker
    /// would keep the directions of the previous type.
    /// </summary>
    void SetBowling(Bowling bowling)
    {
        bowler.SetBowling(bowling);
        pointer.SetTargetWideRange(bowling.TargetsWideRange);
        marker.SetManualBowlingDirections(bowling.GetDirections());
    }

    /// <summary>A player who bowls can change over to the side that is free.</summary>
    void ShowOtherSide()
    {
        // A bowler on the right enables the left controller and the other way round; when the
        // player's side doesn't bowl, both are off.
        leftSideBowling.Enable(IsPlayerBowling && BowlingSide == BowlingSide.Right);
        rightSideBowling.Enable(IsPlayerBowling && BowlingSide == BowlingSide.Left);
    }
}
