using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// Who faces the next ball. Each batsman's end follows from the runs, see <see cref="BallPlay.Batting.BatsmanEnds"/>, and from the change of
/// ends after an over.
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

    /// <summary>After an over, the other batsman faces the new bowler. The one who made an odd number of runs off its last ball keeps the strike.</summary>
    public void ChangeEnds() => Batting.OverComplete();
}
