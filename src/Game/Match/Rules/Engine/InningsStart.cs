using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Prepares both sides, the scorecard and the screens for an innings.</summary>
sealed class InningsStart(MatchEngine engine) : EnginePart(engine)
{
    /// <param name="hotUpdate">Whether a given or simulated score follows. Then nobody has to get ready on the field yet.</param>
    public void PlayerChooseTeam(Team team, Innings innings, bool hotUpdate)
    {
        Engine.Resume.SeatSavedElevens();
        ChooseSides(team, innings);
        int targetRuns = Progress.IsChase ? Scorer.RunsTaken + 1 : 0; // The card still holds the first innings.
        Scorer.InningsReset(Setup.TotalOvers, Setup.TotalWickets, targetRuns, PotentialRunRate(targetRuns), innings, resetScore: true);
        Scorer.SetMaxBowlerOvers(Bowling.MaxBowlerOvers);
        ReadyInnings();
        if (hotUpdate)
            return;
        Fielding.AssignFaceToPlayers(Squads, team); // Begun here, so that they are dressed while the openers are chosen.
        Engine.View.EnableGameScene(true);
        Curtain.Open();
    }

    public void ChooseSides(Team team, Innings innings)
    {
        Progress.PlayerTeam = team;
        Progress.Innings = innings;
        Participants.Tutorial.Inititalize(team);
        Batting.ChooseTeam(team);
        Bowling.ChooseTeam(team);
        Batting.FetchPlayers(Squads);
        Bowling.FetchPlayers(Squads);
    }

    public void ReadyInnings()
    {
        Scorer.SetBattingTeam(Batting.BattingTeam);
        Scorer.SetBowlingTeam(Bowling.BowlingTeam);
        Batting.StartInnings();
        Confidence.InningsReset();
        BallOutcomes.BeginInnings();
        Engine.View.EnableGameUI(false);
        PlayerAutoPlay(false);
        Participants.Dugout.SetCostumes(Batting.BattingTeam);
    }

    public void ReadyChase()
    {
        Progress.Status = GameStatus.GameNotStarted;
        Progress.FreeHit = false;
        Umpires.Enable(true);
        Commentary.Queue(Comment.SecondInningsBegin);
    }

    public bool IsAutoPlay { get; private set; }

    /// <summary>Hands the player's side to the computer, or back to him.</summary>
    public void PlayerAutoPlay(bool isAutoPlay)
    {
        IsAutoPlay = isAutoPlay;
        var his = isAutoPlay ? ControlType.Auto : ControlType.Manual;
        Batting.SetControlType(Progress.PlayerBats ? his : ControlType.Auto);
        Bowling.SetControlType(Progress.PlayerBats ? ControlType.Auto : his);
    }

    float PotentialRunRate(int targetRuns)
    {
        var simulator = Participants.Simulator;
        if (Progress.IsChase)
            return simulator.GetPotentialRunRate(targetRuns, Setup.TotalOvers);
        float usual = simulator.GetDefaultRunRate(Setup.MatchOvers, Engine.Difficulty);
        return simulator.GetPotentialRunRate(Batting.BattingTeam.battingRank, Bowling.BowlingTeam.bowlingRank, usual);
    }
}
