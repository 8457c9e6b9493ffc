using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>A no-ball earns a free hit, which lasts until a good ball has been bowled.</summary>
sealed class FreeHits(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>
    /// Whether the striker can't be bowled, caught or leg before wicket off this ball, because it is a no-ball or a free hit. He can still
    /// be run out.
    /// </summary>
    public bool SparesStriker => Progress.FreeHit;

    public bool IsNextBallFree => Progress.FreeHit && InPlay.Type != BallType.GoodBall;

    public void ReadyNextBall() => Progress.FreeHit = IsNextBallFree;

    public void BallDelivered(bool isNoBall) => Progress.FreeHit |= isNoBall;
}
