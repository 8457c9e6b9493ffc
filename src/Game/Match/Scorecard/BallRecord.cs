namespace Zorvanta.Game.Match.Scorecard;

/// <summary>One ball of an over, as the scorecard keeps it.</summary>
/// <param name="Runs">All runs of the ball, extras included.</param>
/// <param name="Kind">
/// How the latest of these runs were credited. The extra of a no-ball is entered before a four or a six, but after runs that were run. So a
/// no-ball that is hit for four reads "5", and one with a single "Nb".
/// </param>
public readonly record struct BallRecord(int Runs, RunType Kind = RunType.Secured, bool IsWicket = false)
{
    public const string NoBall = "Nb";
    const string Wide = "Wd";
    const string Wicket = "W";

    static readonly string[] numbers = [.. Enumerable.Range(0, 20).Select(static runs => $"{runs}")];

    /// <summary>The ball in a word, for the screens, the saved match and a duel: its runs, "W", "Wd" or "Nb".</summary>
    public string Word =>
        this switch
        {
            { IsWicket: true } => Wicket,
            { Kind: RunType.Wide } => Wide,
            { Kind: RunType.NoBall } => NoBall,
            _ => Runs < numbers.Length ? numbers[Runs] : $"{Runs}",
        };

    /// <summary>Reads the balls of a saved match or of a duel's opponent. Unknown words are left out.</summary>
    public static IEnumerable<BallRecord> Read(IEnumerable<string> words)
    {
        foreach (string word in words)
            if (Read(word) is { } ball)
                yield return ball;
    }

    // The word doesn't tell of runs on top of an extra or a wicket, nor of a no-ball that was hit for four or six.
    static BallRecord? Read(string word) =>
        word switch
        {
            Wicket => new(0, IsWicket: true),
            Wide => new(1, RunType.Wide),
            NoBall => new(1, RunType.NoBall),
            _ => Array.IndexOf(numbers, word) is >= 0 and var runs ? new(runs) : null,
        };
}
