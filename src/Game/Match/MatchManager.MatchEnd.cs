using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation;

namespace Zorvanta.Game.Match;

// The match is over: who has won, who was the best, and what is shown of it.
public sealed partial class MatchManager
{
    // The part of the target from which on a failed chase was a close one.
    const float CloseDefeat = 0.9f;

    /// <summary>The player whose card decides the award, or the first of the list.</summary>
    public XMLGamePlayers.Player GetPlayer(int id, List<XMLGamePlayers.Player> players) =>
        players.Exists(player => player.id == id) ? players.Find(player => player.id == id) : players.FirstOrDefault();

    /// <summary>A cup waits for the winner.</summary>
    public bool IsFinal =>
        IsCareerMatch
            ? Host.Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, "ILF").EndsWith("_F", StringComparison.Ordinal)
            : IsTournamentFinal;

    public void SecondInningsOver(MatchResult matchResult)
    {
        MiscManager.StartBGM();
        var outcome = DecideOutcome(matchResult);
        commentary.Queue(outcome.Comment);
        batting.SetBatsmanNotReady();
        playersExit.StartPlayersExitScene(outcome.Exit, outcome.Text, () =>
            PauseGameForRecess(5, "Innings Break", () =>
                ceremony.StartPresentationCeremony(
                    outcome.Winner,
                    GetPlayer(outcome.Best.id, outcome.Winner.players),
                    outcome.Best,
                    IsFinal,
                    () => ShowResult(outcome)
                )
            )
        );
    }

    MatchOutcome DecideOutcome(MatchResult matchResult)
    {
        var (chasing, defending) = (batting.BattingTeam, bowling.BowlingTeam);
        var (chasersBest, defendersBest) = (scoreController.GetTopScorers(chasing.id)[0], scoreController.GetTopScorers(defending.id)[0]);
        int runs = scoreController.RunsTaken,
            wickets = scoreController.Wickets;
        if (matchResult == MatchResult.MatchTied)
        {
            bool chasersLead = chasersBest.runs > defendersBest.runs;
            return new(
                StatsMenu.Result.Tied,
                "Match Tied",
                chasersLead ? chasing : defending,
                chasersLead ? chasersBest : defendersBest,
                PlayersExitCutScene.ExitType.Neutral,
                Comment.MatchTied
            );
        }
        if (matchResult == MatchResult.RunsComplete)
        {
            return new(
                IsPlayerTeamBatting() ? StatsMenu.Result.Win : StatsMenu.Result.Loose,
                $"{chasing.country} Won {defending.country} by {Score.MAX_WICKETS - wickets} Wicket(s)",
                chasing,
                chasersBest,
                PlayersExitCutScene.ExitType.BattingTeamWon,
                wickets <= 6 ? Comment.BattingTeamEasyWon : Comment.BattingTeamHardWon
            );
        }
        return new(
            IsPlayerTeamBowling() ? StatsMenu.Result.Win : StatsMenu.Result.Loose,
            $"{defending.country} Won {chasing.country} by {TargetInForce - 1 - runs} Run(s)",
            defending,
            defendersBest,
            PlayersExitCutScene.ExitType.BowlingTeamWon,
            runs >= TargetInForce * CloseDefeat ? Comment.BowlingTeamHardWon : Comment.BowlingTeamEasyWon
        );
    }

    void ShowResult(MatchOutcome outcome)
    {
        SaveMatchStats(outcome.Result);
        statsMenu.SetInfo(outcome.Text, outcome.AwardText, playerTeamId, oppoTeamId, outcome.Winner.id);
        statsMenu.SetHeader(scoreController.TotalOvers, FormatName, DifficultyName);
        var (chasing, defending) = (batting.BattingTeam, bowling.BowlingTeam);
        statsMenu.SetTeams(
            new(chasing.country, chasing.flag, GetTeamRunsAndWicketsInfo(chasing.id)),
            new(defending.country, defending.flag, GetTeamRunsAndWicketsInfo(defending.id))
        );
        statsMenu.Show(true);
        EnableGameUI(false);
    }
}
