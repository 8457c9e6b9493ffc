using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match;

// Who bats and who bowls next.
public sealed partial class MatchManager
{
    /// <summary>The opening pair is chosen: everybody takes the field, and a bowler is chosen.</summary>
    public void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, ControlType controlType)
    {
        scoreController.SetBatsmen(striker, nonStriker);
        SetStriker(striker.id);
        SetNonStriker(nonStriker.id);
        fielding.AssignFaceToPlayers(gamePlayers, playerTeam);
        playersEntry.StartFieldersEntryScene(() =>
            playersEntry.StartBatsmenEntryScene(striker, nonStriker, batting.BattingTeam.flag, bowling.SelectBowler)
        );
    }

    /// <summary>A bowler has the next over.</summary>
    /// <param name="hotUpdate">He was bowling already when the match was resumed or overs were simulated: whoever asked leads on.</param>
    public void BowlerSelected(XMLGamePlayers.Player bowlerProfile, BowlingType bowlingType, ControlType controlType, bool hotUpdate)
    {
        scoreController.SetBowler(bowlerProfile.id);
        fielding.AssignPlayers(gamePlayers, bowlerProfile, playerTeam);
        fielding.OverComplete(bowlingType, matchOvers, scoreController.TotalOversComplete);
        isFreshHotUpdate = hotUpdate;
        if (hotUpdate)
            RestoreAttackBalls();
        else
            bowlerIntro.StartBowlerIntroScene(bowling.BowlingTeam.flag, bowling.GetBowler(), Ready);
    }

    /// <summary>A new batsman comes in for the one who is out.</summary>
    public void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player oldBatsman, ControlType controlType)
    {
        scoreController.SetBatsmen(newBatsman, oldBatsman);
        commentary.Play(Comment.NextBatsmanEntry);
        batting.SetStrikerAndNonStriker();
        SaveMatch();
        bool careerBatsmanIsOut = IsCareerMatch && controlType == ControlType.Manual && scoreController.IsBatsmanOut(CAREER_BATSMAN_ID);
        if (careerBatsmanIsOut && scoreController.Wickets < Score.MAX_WICKETS)
        {
            CareerSkipRemainingMatch(3, showCurtain: false);
            return;
        }
        batsmanEnter.StartBatsmenEnterScene(batting.BattingTeam.flag, newBatsman, () =>
        {
            if (!IsOver)
            {
                Ready();
                return;
            }
            EnableGameUI(false);
            confidence.OverComplete();
            NextOver();
        });
    }

    /// <summary>The next of the opponents who can come in, or 0.</summary>
    public int GetNextAIBatsmanId()
    {
        var opponents = gamePlayers.GetMyOpponentTeam();
        var cards = scoreController.GetTeam(opponents.id).batsmenScore;
        return opponents.players.Find(player => cards[player.id] is { isOut: false, isPlaying: false }).id;
    }

    /// <summary>Shows a team's card; calls back when the player has closed it.</summary>
    public void ShowScoreBoard(string teamId, Action callback)
    {
        scoreBoard.Reset();
        scoreBoard.Initialize(scoreController.GetTeam(teamId), InningsOf(teamId));
        scoreBoard.Show(true, () => callback());
    }

    /// <summary>In which innings a team bats: 1 or 2.</summary>
    public int InningsOf(string teamId) => teamId == batting.BattingTeam.id ? scoreController.Innings : 3 - scoreController.Innings;

    /// <summary>Shows a team's bowlers without a choice.</summary>
    public void ShowBowlerViewer(string teamId, Action callback)
    {
        bowlerSelector.Reset();
        bowlerSelector.InitializeBowlerSelectionScreen(
            scoreController.GetTeam(teamId),
            scoreController.BowlerId,
            bowling.MaxBowlerOvers,
            enableSelection: false,
            _ => callback(),
            displayOnly: true
        );
        bowlerSelector.Show(true);
    }
}
