/*
 * Hands this scorecard to an AutoScore, which fills in innings that nobody plays. The two wicket
 * variants report back through a callback, while the challenge variants first set the limits
 * through SetUpChallenge and then have the given innings filled in.
 */
using Zorvanta.Game.Match.AutoPlay;

namespace Zorvanta.Game.Match.Scorecard;

// Innings that are filled in instead of played.
public sealed partial class Score
{
    public delegate void AUTOSCORE_COMPLETE_CALLBACK();

    public void GenerateAutoScoreForWickets(AutoScore autoScore, int mode, AUTOSCORE_COMPLETE_CALLBACK autoScoreCompleteCallback)
    {
        // The callback runs on the same call, after the fill has returned; if the fill throws, it
        // isn't reached.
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
    public void GeneratePlayerTeamScoreForChallenge(AutoScore autoScore, GivenInnings given)
    {
        // Limits, target and player ids are in place before the fill, which receives this same
        // scorecard. The ids are set directly, so the cards' isStriker and isBowling flags aren't
        // touched here.
        SetUpChallenge(given);
        TargetRuns = given.TargetRuns;
        (StrikerId, NonStrikerId) = (given.Striker.Id, given.NonStriker.Id);
        BowlerId = given.BowlerId;
        autoScore.FillGivenTeamScore(this, given);
    }

    /// <summary>Fills the opponents' first innings.</summary>
    public void GenerateOpponentTeamScoreForChallenge(AutoScore autoScore, GivenInnings given)
    {
        // Nobody is at the crease or bowling here, and TargetRuns keeps its value.
        SetUpChallenge(given);
        (StrikerId, NonStrikerId, BowlerId) = (0, 0, 0);
        autoScore.FillGivenTargetScore(this, given);
    }

    void SetUpChallenge(GivenInnings given)
    {
        PotentialRunRate = given.PotentialRunRate;
        MaxBowlerOvers = given.MaxBowlerOvers;
        TotalOvers = given.TotalOvers;
    }
}
