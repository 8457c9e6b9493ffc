using Zorvanta.Game.Career;
using Zorvanta.Game.Match.AutoPlay;

namespace Zorvanta.Game.Match.Scorecard;

// Innings that are filled in instead of played.
public sealed partial class Score
{
    public delegate void AUTOSCORE_COMPLETE_CALLBACK();

    public void GenerateAutoScoreForWickets(AutoScore autoScore, int mode, AUTOSCORE_COMPLETE_CALLBACK autoScoreCompleteCallback)
    {
        autoScore.Fill(this, mode);
        autoScoreCompleteCallback();
    }

    /// <summary>Stops when this batsman comes in.</summary>
    public void GenerateAutoScoreForWickets(
        AutoScore autoScore,
        int mode,
        int playerId,
        AUTOSCORE_COMPLETE_CALLBACK autoScoreCompleteCallback
    )
    {
        autoScore.Fill(this, mode, playerId);
        autoScoreCompleteCallback();
    }

    public AutoScore.PredictionResult? GenerateBatsmenScoreList(AutoScore autoScore) => autoScore.GenerateBatsmenScoreList(this);

    /// <summary>Brings the innings to where the challenge begins.</summary>
    public void GeneratePlayerTeamScoreForChallenge(AutoScore autoScore, ChallengeParcer.Challenge challenge)
    {
        SetUpChallenge(challenge);
        TargetRuns = challenge.opponent_team_runs_taken;
        (StrikerId, NonStrikerId) = (challenge.player_team_striker_id, challenge.player_team_non_striker_id);
        BowlerId = challenge.opponent_team_bowler_id;
        autoScore.FillGivenTeamScore(this, challenge);
    }

    /// <summary>Fills the opponents' first innings.</summary>
    public void GenerateOpponentTeamScoreForChallenge(AutoScore autoScore, ChallengeParcer.Challenge challenge)
    {
        SetUpChallenge(challenge);
        (StrikerId, NonStrikerId, BowlerId) = (0, 0, 0);
        autoScore.FillGivenTargetScore(this, challenge);
    }

    void SetUpChallenge(ChallengeParcer.Challenge challenge)
    {
        PotentialRunRate = challenge.potential_run_rate;
        MaxBowlerOvers = challenge.max_bowler_overs;
        TotalOvers = challenge.total_overs;
    }
}
