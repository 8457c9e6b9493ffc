namespace Zorvanta.Game.BallPlay;

/// <summary>Gathers what a ball does to the confidence of the batsman and the bowler.</summary>
public interface IConfidenceMeter
{
    void SetBatsman(IPlayer player);
    void SetBowler(IPlayer player);

    void BatsmanSecuredRuns(int runs);
    void BallReachedBoundary();
    void BallReachedSixer();
    void BallMissed();
    void BatsmanHurted();
    void Wicket();
    void WideOrNoBall();

    /// <summary>The ball is over: settles its points.</summary>
    void Reset();

    void OverComplete();
    void InningsReset();

    /// <summary>Stands in where nobody keeps count.</summary>
    sealed class Silent : IConfidenceMeter
    {
        public void SetBatsman(IPlayer player) { }
        public void SetBowler(IPlayer player) { }
        public void BatsmanSecuredRuns(int runs) { }
        public void BallReachedBoundary() { }
        public void BallReachedSixer() { }
        public void BallMissed() { }
        public void BatsmanHurted() { }
        public void Wicket() { }
        public void WideOrNoBall() { }
        public void Reset() { }
        public void OverComplete() { }
        public void InningsReset() { }
    }
}
