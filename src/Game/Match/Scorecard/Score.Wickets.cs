using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

// Who is out, and whose wicket it is.
public sealed partial class Score
{
    /// <summary>Puts a batsman out and returns his card. The last of the fielders involved took the catch or broke the wicket.</summary>
    public BatsmanScore BatsmanOut(int batsmanId, IReadOnlyList<int> fieldersInvolved, WicketType wicketType)
    {
        int bowlerId = wicketType == WicketType.RunOut ? 0 : BowlerId; // A run-out isn't the bowler's wicket.
        return BatsmanOut(batsmanId, HowOut.InWords(this, fieldersInvolved, wicketType), bowlerId);
    }

    /// <param name="howOut">The dismissal as the card words it.</param>
    /// <param name="bowlerId">The bowler whose wicket it is, or 0.</param>
    public BatsmanScore BatsmanOut(int batsmanId, string howOut, int bowlerId)
    {
        var card = batting.batsmenScore[batsmanId];
        card.isOut = true;
        card.isPlaying = false;
        card.wicketBy = howOut;
        Wickets++;
        batting.totalWicketsLost = bowling.totalWicketsTaken = Wickets;
        if (bowling.bowlersInfo.TryGetValue(bowlerId, out var bowler))
            bowler.wickets++;
        return card;
    }

    /// <summary>The card as it will be once this wicket is on it. This one stays as it is.</summary>
    internal Score After(FallenWicket wicket)
    {
        var next = Copy();
        if (wicket.VoidRuns > 0)
            next.AddRuns(StrikerId, -wicket.VoidRuns, wicket.VoidAs);
        next.BatsmanOut(wicket.BatsmanId, wicket.Fielders, wicket.How);
        next.BallWicket();
        return next;
    }
}
