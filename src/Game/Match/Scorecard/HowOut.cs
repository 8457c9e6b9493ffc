using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A dismissal as the scorecard words it.</summary>
static class HowOut
{
    static readonly (string Start, WicketType How)[] known =
    [
        ("[C]", WicketType.Caught),
        ("[B]", WicketType.Bowled),
        ("LBW", WicketType.LBW),
        ("RUNOUT", WicketType.RunOut),
        // Simulated overs put these two in brackets as well.
        ("[LBW]", WicketType.LBW),
        ("[RUNOUT]", WicketType.RunOut),
    ];

    /// <summary>The kind of dismissal that a batsman's card names; null while he is in.</summary>
    public static WicketType? Read(string words)
    {
        foreach (var (start, how) in known)
            if (words.StartsWith(start, StringComparison.Ordinal))
                return how;
        return null;
    }

    /// <param name="fielders">In the order in which they had the ball.</param>
    public static string InWords(Score score, IReadOnlyList<int> fielders, WicketType wicketType)
    {
        string bowler = score.Bowler.name;
        return wicketType switch
        {
            WicketType.Bowled => $"[B] {bowler}",
            WicketType.Caught when fielders[^1] == score.BowlerId => $"[C]&[B] {bowler}",
            WicketType.Caught => $"[C] {Name(1)} [B] {bowler}",
            WicketType.LBW => $"LBW [B] {bowler}",
            WicketType.RunOut when fielders.Count > 1 => $"RUNOUT {Name(2)}/{Name(1)}",
            WicketType.RunOut => $"RUNOUT {Name(1)}",
            _ => "",
        };

        string Name(int fromLast) => score.GetBowlingTeamPlayer(fielders[^fromLast]).name;
    }
}
