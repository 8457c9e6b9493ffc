using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nobody keeps count.</summary>
sealed class NoConfidence : Component, IConfidenceMeter
{
    public void SetBatsman(IPlayer player) { }

    public void SetBowler(IPlayer player) { }

    public void BatsmanSecuredRuns(int runs) { }

    public void BallReachedBoundary() { }

    public void BallReachedSixer() { }

    public void BatsmanDefended() { }

    public void BallMissed() { }

    public void BatsmanHurted() { }

    public void Wicket() { }

    public void WideOrNoBall() { }

    public void IncrementBatsmanConfidence(IBatsman batsman) { }

    public float GetCurrentConfidence() => 0;

    public float GetStrikerConfidence() => 0;

    public float CalculateBallReachTime(float reachTime) => reachTime;

    public void Reset() { }

    public void OverComplete() { }

    public void InningsReset() { }
}
