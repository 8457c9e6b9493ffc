using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.BallPlay.Confidence;

/// <summary>Gathers what a ball does to the confidence of the batsman and the bowler.</summary>
interface IConfidenceMeter
{
    void SetBatsman(IPlayer player) { }
    void SetBowler(IPlayer player) { }

    void BatsmanSecuredRuns(int runs) { }
    void BallReachedBoundary() { }
    void BallReachedSixer() { }
    void BatsmanDefended() { }
    void BallMissed() { }
    void BatsmanHurted() { }
    void Wicket() { }
    void WideOrNoBall() { }

    /// <summary>The striker takes a drink.</summary>
    void IncrementBatsmanConfidence(IBatsman batsman);

    /// <summary>The striker's confidence in this ball.</summary>
    float GetCurrentConfidence();

    /// <summary>The striker's confidence that the screen shows.</summary>
    float GetStrikerConfidence();

    /// <summary>How long a shot takes to its target when it takes this long with both sides equal: confidence makes it faster.</summary>
    float CalculateBallReachTime(float reachTime);

    /// <summary>The ball is over: settles its points.</summary>
    void Reset() { }

    void OverComplete() { }
    void InningsReset() { }
}
