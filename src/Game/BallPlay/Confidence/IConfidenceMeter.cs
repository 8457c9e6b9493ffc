using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.BallPlay.Confidence;

/// <summary>Counts what a ball does to the confidence of striker and bowler.</summary>
interface IConfidenceMeter
{
    void SetBatsman(IPlayer player) { }
    void SetBowler(IPlayer player) { }

    void BatsmanSecuredRuns(int runs) { }
    void BallReachedBoundary() { }
    void BallReachedSixer() { }
    void BatsmanDefended() { }
    void BallMissed() { }

    /// <summary>The ball has hit the striker's head or body.</summary>
    void BatsmanHurted() { }
    void Wicket() { }
    void WideOrNoBall() { }

    void IncrementBatsmanConfidence(IBatsman batsman) { }

    /// <summary>The striker's confidence at this ball.</summary>
    float GetCurrentConfidence();

    /// <summary>The striker's confidence as the screen shows it.</summary>
    float GetStrikerConfidence();

    float CalculateBallReachTime(float reachTime);

    void Reset() { }

    void OverComplete() { }
    void InningsReset() { }
}
