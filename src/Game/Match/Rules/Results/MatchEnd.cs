using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>The match is over: who has won, who was the best, and what is shown of it.</summary>
sealed class MatchEnd(MatchEngine engine) : EnginePart(engine)
{
    // A failed chase was a close one when this part of the target was reached, or one more big hit would have won it.
    const float CloseDefeat = 0.9f;
    const int BigHit = 6;

    // The most wickets that an easy chase costs.
    const int EasyChase = 6;

    public MatchOutcome OutcomeOf(MatchResult why)
    {
        var outcome = why switch
        {
            MatchResult.MatchTied => Tie(),
            MatchResult.RunsComplete => ChaseWon(),
            _ => ChaseLost(),
        };
        Screens.PrepareResult(outcome.BestPlayer);
        return outcome;
    }

    public void HoldCeremony(MatchOutcome outcome, Action then)
    {
        var winner = outcome.Result == PlayerResult.Tied ? default : outcome.Winner;
        CutScenes.Ceremony.StartPresentationCeremony(winner, outcome.BestPlayer, outcome.Best, Mode.IsFinal, then);
    }

    public void ShowResult(MatchOutcome outcome)
    {
        Screens.ShowResult(outcome, Engine.ResultRecorder.SaveMatchStats(outcome));
        Engine.View.EnableGameUI(false);
    }

    MatchOutcome Tie()
    {
        var (chasing, defending) = (Batting.BattingTeam, Bowling.BowlingTeam);
        var side = BestOf(chasing).runs > BestOf(defending).runs ? chasing : defending;
        return new(PlayerResult.Tied, "Match Tied", side, BestOf(side), ExitType.Neutral, Comment.MatchTied);
    }

    MatchOutcome ChaseWon()
    {
        var (winner, loser) = (Batting.BattingTeam, Bowling.BowlingTeam);
        return new(
            Progress.PlayerBats ? PlayerResult.Win : PlayerResult.Loose,
            $"{winner.country} Won {loser.country} by {Score.MAX_WICKETS - Scorer.Wickets} Wicket(s)",
            winner,
            BestOf(winner),
            ExitType.BattingTeamWon,
            Scorer.Wickets <= EasyChase ? Comment.BattingTeamEasyWon : Comment.BattingTeamHardWon
        );
    }

    MatchOutcome ChaseLost()
    {
        var (winner, loser) = (Bowling.BowlingTeam, Batting.BattingTeam);
        int target = Engine.Rain.TargetInForce;
        bool isClose = Scorer.RunsTaken >= target * CloseDefeat || Scorer.RunsTaken + BigHit >= target;
        return new(
            Progress.PlayerBats ? PlayerResult.Loose : PlayerResult.Win,
            $"{winner.country} Won {loser.country} by {target - 1 - Scorer.RunsTaken} Run(s)",
            winner,
            BestOf(winner),
            ExitType.BowlingTeamWon,
            isClose ? Comment.BowlingTeamHardWon : Comment.BowlingTeamEasyWon
        );
    }

    BatsmanScore BestOf(XMLGamePlayers.Team team) => Scorer.GetTopScorers(team.id)[0];
}
