using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// Who faces the next ball. Each batsman's end follows from the runs (<see cref="BallPlay.Batting.BatsmanEnds"/>), and both change ends after
/// an over. After a wicket, the new batsman comes in at the end to which the other one was running. If the striker was bowled or leg before
/// wicket, nobody has run.
/// </summary>
sealed class StrikeRotation(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>The batsman at the striker's end when the ball is over will face the next one, and is saved as the striker.</summary>
    public void SettleStrike()
    {
        if (InPlay.Dismissed == null)
            Batting.GiveUpRun();
        int next = Batting.GetNextStriker().Id;
        if (next != Scorer.NonStrikerId)
            return;
        Scorer.SetNonStriker(Scorer.StrikerId);
        Scorer.SetStriker(next);
    }

    /// <summary>After an over, the next bowler bowls from the other end, and so the batsman who stands there faces him.</summary>
    public void ChangeEnds() => Batting.OverComplete();
}
