/*
 * Decides when an innings ends and leads the match from the first innings into the chase. The two
 * Why methods only compare the score with the limits and change nothing; acting on their answer is
 * left to the caller. FirstInningsOver starts a chain in which each step hands the next one on as
 * a callback: scoreboard, walk-off, recess, StartChase. GameOver closes the books and passes the
 * result to Mode.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.CutScenes;
using static Zorvanta.Game.Match.MatchManager;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Match.Engine;

/// <summary>When an innings is over, and the break that leads from the first to the chase.</summary>
sealed class InningsEnd(MatchEngine engine) : EnginePart(engine)
{
    public const string InningsBreak = "Innings Break";

    /// <summary>Why an innings without a target is over, or null while it goes on.</summary>
    public MatchResult? WhyBattingEnds()
    {
        // Overs are asked first, so an innings that loses its last wicket on its last ball counts
        // as TotalOversComplete.
        if (Scorer.IsTotalOversComplete)
            return MatchResult.TotalOversComplete;
        return Scorer.IsWicketsComplete ? MatchResult.WicketsComplete : null;
    }

    /// <summary>Why the chase is over, or null while it goes on.</summary>
    public MatchResult? WhyChaseEnds()
    {
        var rain = Engine.Rain;
        // This has to come first: a target reached with the last ball or beside the last wicket is
        // still a win.
        if (Scorer.RunsTaken >= rain.TargetInForce)
            return MatchResult.RunsComplete;
        bool oversAreUp = Scorer.BallsComplete >= rain.BallsInForce;
        // With balls and wickets left, only a target out of reach ends the chase, and it is
        // reported as if the overs had run out.
        if (!oversAreUp && !Scorer.IsWicketsComplete)
            return rain.IsTargetBeyondReach ? MatchResult.TotalOversComplete : null;
        // The chase has ended short here. With a target of 121, 120 runs tie and 119 lose.
        if (Scorer.RunsTaken == rain.TargetInForce - 1)
            return MatchResult.MatchTied;
        return oversAreUp ? MatchResult.TotalOversComplete : MatchResult.WicketsComplete;
    }

    public void GameOver(MatchResult matchResult)
    {
        // Scorer, fielders and batsmen close the innings, and Status becomes GameEnded, before
        // Mode hears of the result, so whatever Mode does next finds the match ended.
        Scorer.InningsComplete();
        Fielding.InningsComplete();
        Batting.InningsComplete();
        Fielding.AssignFaceToPlayers(Squads, Progress.PlayerTeam);
        Progress.Status = GameStatus.GameEnded;
        Screens.Pause.ResetAutoPlay();
        Mode.EndInnings(matchResult);
    }

    public void FirstInningsOver()
    {
        ClearField();
        Commentary.Queue(Comment.InningsEnd, Comment.LongRecessBegin);
        Engine.Summaries.ShowScoreBoard(Batting.BattingTeam.id, WalkOff);
    }

    public void ClearField()
    {
        Engine.View.EnableGameUI(false);
        Engine.View.HideAllGroundCharacters();
        Batting.SetBatsmanNotReady();
    }

    void WalkOff()
    {
        // Undoes the hiding done by ClearField, since the players are needed for the walk-off.
        Engine.View.ShowAllGroundCharacters();
        CutScenes.PlayersExit.StartPlayersExitScene(ExitType.Neutral, PlayersExitCutScene.NoResult, TakeBreak);
    }

    void TakeBreak() => Engine.Summaries.PauseGameForRecess(InningsBreak, StartChase);

    void StartChase()
    {
        Progress.Status = GameStatus.GameNotStarted;
        // A free hit still owed from the first innings must not pass to the chase.
        Progress.FreeHit = false;
        Umpires.Enable(true);
        Commentary.Queue(Comment.SecondInningsBegin);
        // PlayerBats still describes the innings just finished here: if it is true, the player
        // bowls now.
        Mode.StartInnings(Progress.PlayerBats ? Team.Bowling : Team.Batting, Innings.Second);
    }
}
