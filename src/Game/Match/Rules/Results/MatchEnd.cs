/*
 * Turns the way a chase ended into a MatchOutcome and passes that on to the ceremony, the records
 * and the result screen. OutcomeOf picks one of three builders, which take the side now batting as
 * the chasing one, so the sides and the scorer must still stand as they did at the last ball. The
 * outcome isn't kept here: the caller hands it on to HoldCeremony and ShowResult.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Match.Rules.Results;

/// <summary>Decides who has won and who was the best player, and shows the result.</summary>
sealed class MatchEnd(MatchEngine engine) : EnginePart(engine)
{
    // A lost chase counts as close if it reached this part of the target, or if one more six would have won it.
    const float CloseDefeatPart = 0.9f;
    const int SixRuns = 6;

    /// <summary>
    /// Counted in wickets lost and inclusive: a chase won with six down is easy, with seven down
    /// hard.
    /// </summary>
    const int MostWicketsOfEasyChase = 6;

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
        // After a tie Winner only names the best batsman's side, so the ceremony must not get it
        // as the winner.
        var winner = outcome.Result == PlayerResult.Tied ? default : outcome.Winner;
        CutScenes.Ceremony.StartPresentationCeremony(winner, outcome.BestPlayer, outcome.Best, Mode.IsFinal, then);
    }

    public void ShowResult(MatchOutcome outcome)
    {
        // Comes first because the screen needs the record it returns, and because
        // ResultRecorder.Leave does nothing until a match has been entered here.
        var match = Engine.ResultRecorder.SaveMatchStats(outcome);
        Screens.ShowResult(outcome, match); // When the player leaves the result, ResultRecorder pays him.
        Engine.View.EnableGameUI(false);
    }

    MatchOutcome Tie()
    {
        var (chasing, defending) = (Batting.BattingTeam, Bowling.BowlingTeam);
        // If both best batsmen have the same runs, say 54 each, the defending side is taken.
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
            Scorer.Wickets <= MostWicketsOfEasyChase ? Comment.BattingTeamEasyWon : Comment.BattingTeamHardWon
        );
    }

    MatchOutcome ChaseLost()
    {
        var (winner, loser) = (Bowling.BowlingTeam, Batting.BattingTeam);
        int target = Engine.Rain.TargetInForce;
        // With a target of 150, 135 runs are close by the first test. With a target of 40 that
        // test needs 36, but 34 are enough by the second.
        bool isClose = Scorer.RunsTaken >= target * CloseDefeatPart || Scorer.RunsTaken + SixRuns >= target;
        // The target is one run more than a tie needs, hence the 1 in the margin: 140 runs against
        // a target of 150 lose by 9.
        return new(
            Progress.PlayerBats ? PlayerResult.Loose : PlayerResult.Win,
            $"{winner.country} Won {loser.country} by {target - 1 - Scorer.RunsTaken} Run(s)",
            winner,
            BestOf(winner),
            ExitType.BowlingTeamWon,
            isClose ? Comment.BowlingTeamHardWon : Comment.BowlingTeamEasyWon
        );
    }

    /// <summary>
    /// Takes the first entry without a check, so the scorer must list at least one batsman for the
    /// team.
    /// </summary>
    BatsmanScore BestOf(XMLGamePlayers.Team team) => Scorer.GetTopScorers(team.id)[0];
}
