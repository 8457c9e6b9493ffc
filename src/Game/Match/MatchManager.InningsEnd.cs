using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation;

namespace Zorvanta.Game.Match;

// An innings is over: the break and the chase follow, or the result.
public sealed partial class MatchManager
{
    // Tells the players' exit that there is no result to show.
    const string NoResult = "NOTOVER";

    public void GameOver(MatchResult matchResult)
    {
        scoreController.InningsComplete();
        fielding.InningsComplete();
        batting.InningsComplete();
        fielding.AssignFaceToPlayers(gamePlayers, playerTeam);
        gameStatus = GameStatus.GameEnded;
        pauseMenu.ResetAutoPlay();
        if (IsChallenge)
            ChallengeOver(matchResult);
        else if (innings == Innings.First)
            FirstInningsOver(matchResult);
        else
            SecondInningsOver(matchResult);
    }

    public void FirstInningsOver(MatchResult matchResult)
    {
        EnableGameUI(false);
        HideAllGroundCharacters();
        batting.SetBatsmanNotReady();
        if (IsMultiplayerMode())
        {
            PublishScore();
            duel.RPC_ShowResult();
            return;
        }
        commentary.Queue(Comment.InningsEnd, Comment.LongRecessBegin);
        ShowScoreBoard(batting.BattingTeam.id, () =>
        {
            ShowAllGroundCharacters();
            playersExit.StartPlayersExitScene(PlayersExitCutScene.ExitType.Neutral, NoResult, () =>
                PauseGameForRecess(5, "Innings Break", StartChase)
            );
        });
    }

    /// <summary>Shows how the match stands for some seconds. On the beach, in a career and in a duel nobody waits.</summary>
    public void PauseGameForRecess(float duration, string breakStr, SessionScreen.CALLBACK callback)
    {
        if (!IsCareerMatch && !IsMultiplayerMode())
            MiscManager.ShowRandomAd();
        if (isBeachMode || IsMultiplayerMode() || (IsCareerMatch && innings == Innings.First))
        {
            callback();
            return;
        }
        var (first, second) = (batting.BattingTeam, bowling.BowlingTeam);
        sessionScreen.Reset();
        sessionScreen.SetInningsInfo($"INNINGS SUMMARY - {first.name} VS {second.name}");
        sessionScreen.SetSessionInfo(breakStr);
        if (innings == Innings.Second)
            BuildSessionScreenSummary(second.id, 1, sessionScreen);
        BuildSessionScreenSummary(first.id, innings == Innings.First ? 1 : 2, sessionScreen);
        EnableGameUI(false);
        sessionScreen.Show(duration, callback);
    }

    /// <summary>Adds one innings to the recess screen: the score, the two best batsmen and the two best bowlers.</summary>
    public bool BuildSessionScreenSummary(string teamId, int innings, SessionScreen screen)
    {
        var card = scoreController.GetScore();
        if (!card.GetTeams().TryGetValue(teamId, out var team))
            return false;
        var batsmen = card.GetTopScorers(teamId);
        var bowlers = BestBowlers(card.GetOpponentTeamOf(teamId).id);
        screen.BuildSummaryPanel(
            new(
                $"{team.team.country} - {Utility.NumberToName(innings)} Innings",
                team.team.flag,
                GetTeamRunInfo(teamId),
                [.. batsmen.Take(2).Select(batsman => (batsman.name, $"{batsman.runs}{(batsman.isOut ? "" : "*")}({batsman.balls})"))],
                [.. bowlers.Select(bowler => (bowler.name, $"{bowler.runs} - {bowler.wickets}"))]
            )
        );
        return true;
    }

    /// <summary>A side's innings in words: "123/4 in 15.2 Overs".</summary>
    public string GetTeamRunInfo(string teamId)
    {
        var team = scoreController.GetTeam(teamId);
        var (overs, balls) = Math.DivRem(team.totalBallsFaced, Score.BALLS_PER_OVER);
        if (overs >= totalOvers)
            balls = 0;
        return $"{team.totalRunsSecured}/{team.totalWicketsLost}{(team.declared ? " DEC" : "")} in {overs}.{balls} Overs";
    }

    public string GetTeamRunsAndWicketsInfo(string teamId)
    {
        var team = scoreController.GetTeam(teamId);
        return $"{team.totalRunsSecured}/{team.totalWicketsLost}";
    }

    public string GetBattingTeamScoreText() => GetTeamRunInfo(batting.BattingTeam.id);

    public string GetBowlingTeamScoreText() => GetTeamRunInfo(bowling.BowlingTeam.id);

    public BatsmanScore GetStrikerPlayerScoreInfo() => scoreController.GetBatsmanScore(scoreController.StrikerId);

    /// <summary>-1 when there is nobody.</summary>
    public int GetTopWicketTakerId(string teamId) => IdOrNone(scoreController.GetTopWicketTakers(teamId));

    public int GetTopEconomicalBowlerId(string teamId) => IdOrNone(scoreController.GetTopEconomicalBowlers(teamId));

    static int IdOrNone(List<Score.BowlersInfo> bowlers) => bowlers is [{ id: > 0 } first, ..] ? first.id : -1;

    void StartChase()
    {
        gameStatus = GameStatus.GameNotStarted;
        (ballType, FreeHit) = (BallType.GoodBall, false);
        umpire.Enable(true);
        commentary.Queue(Comment.SecondInningsBegin);
        var side = IsPlayerTeamBatting() ? Team.Bowling : Team.Batting;
        if (!IsCareerMatch)
            PlayerChooseTeam(side, Innings.Second, hotUpdate: false);
        else if (side == Team.Batting)
            CareerSkipTillPlayerBatting(Innings.Second);
        else
            CareerSkipOpponentBatting(3, Innings.Second, showScoreBoard: true);
    }

    // The two with the most wickets; whoever has none gives way to the next in the order of economy who has bowled an over.
    List<Score.BowlersInfo> BestBowlers(string teamId)
    {
        var byWickets = scoreController.GetTopWicketTakers(teamId);
        var byEconomy = scoreController.GetTopEconomicalBowlers(teamId);
        var first = byWickets[0].wickets > 0 ? byWickets[0] : byEconomy[0];
        var second = byWickets[1].wickets > 0 ? byWickets[1] : byEconomy.Find(bowler => bowler.name != first.name && bowler.overs > 0);
        return second == null ? [first] : [first, second];
    }
}
