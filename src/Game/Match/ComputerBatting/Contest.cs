using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>
/// Bat against ball, when the computer bats. Every delivery has a hardness, from about 0 for a gift to 100 for one that can hardly be
/// played; the batsman meets it with an effort, from 0 for steady to 1 for hitting out. The two give the odds of what he makes of it.
/// </summary>
public sealed class Contest
{
    /// <summary>What he makes of a ball. From <see cref="Dot"/> on, the number is the runs that he goes for; the field may still stop them.</summary>
    public enum Outcome
    {
        Out = -2,
        Beaten = -1,
        Dot = 0,
        One = 1,
        Two = 2,
        Four = 4,
        Six = 6,
    }

    // The skill for which the page's numbers are made.
    const float UsualSkill = 75;

    const int OutColumn = 0;

    // The columns of the odds.
    static readonly Outcome[] outcomes = [Outcome.Out, Outcome.Beaten, Outcome.Dot, Outcome.One, Outcome.Two, Outcome.Four, Outcome.Six];

    readonly Dictionary<BallLength, float[]> lengths = [];
    readonly List<float[]> steady = [],
        hitting = [];
    readonly Queue<(BallLength, Delivery.Lines)> seen = [];
    readonly (float Batsman, float Bowler) perSkill;
    readonly (float Balls, float Hardness) newcomer,
        again;
    readonly float pace,
        handicap,
        pitch,
        careless;

    /// <param name="difficulty">From 1 to 3.</param>
    public Contest(Host host, int difficulty)
    {
        foreach (string[] words in Page.Lines(host, "computer"))
            switch (words[0])
            {
                case "ball":
                    lengths[Enum.Parse<BallLength>(words[1])] = Page.Numbers(words[2..]);
                    break;
                case "pace":
                    pace = Page.Number(words[1]);
                    break;
                case "skill":
                    perSkill = (Page.Number(words[1]), Page.Number(words[2]));
                    break;
                case "newcomer":
                    newcomer = (Page.Number(words[1]), Page.Number(words[2]));
                    break;
                case "again":
                    again = (Page.Number(words[1]), Page.Number(words[2]));
                    break;
                case "handicap":
                    handicap = Page.Number(words[difficulty]);
                    break;
                case "pitch":
                    pitch = Utility.Random(-1f, 1f) * Page.Number(words[1]);
                    break;
                case "careless":
                    careless = Page.Number(words[1]);
                    break;
                case "steady":
                    steady.Add(Page.Numbers(words[1..]));
                    break;
                case "hitting":
                    hitting.Add(Page.Numbers(words[1..]));
                    break;
            }
    }

    /// <summary>How hard a ball is for this batsman. He remembers it: the next of its kind will be easier.</summary>
    public float Face(Delivery ball, float bowlingSkill, float battingSkill, int ballsFaced)
    {
        var kind = (ball.TrueLength, ball.Line);
        int seenBefore = seen.Count(other => other == kind);
        seen.Enqueue(kind);
        if (seen.Count > again.Balls)
            seen.Dequeue();

        return lengths[ball.TrueLength][(int)ball.Line]
            + handicap
            + pitch
            + (ball.IsSpin ? 0 : pace * (2 * ball.Pace - 1))
            + perSkill.Bowler * (bowlingSkill - UsualSkill)
            - perSkill.Batsman * (battingSkill - UsualSkill)
            + newcomer.Hardness * MathF.Max(1 - ballsFaced / newcomer.Balls, 0)
            - again.Hardness * seenBefore;
    }

    /// <summary>The effort at which, of a hundred such balls, so many more get him out than when he bats steadily.</summary>
    public float EffortAt(float hardness, float risk) =>
        Math.Clamp(risk / (Odds(hitting, hardness, OutColumn) - Odds(steady, hardness, OutColumn)), 0, 1);

    /// <param name="isCareless">He has made his runs, and is out more easily.</param>
    public Outcome Draw(float hardness, float effort, bool isCareless)
    {
        Span<float> odds = stackalloc float[outcomes.Length];
        float all = 0;
        for (int i = 0; i < odds.Length; i++)
            odds[i] = all += Odds(hardness, effort, i) * (isCareless && outcomes[i] == Outcome.Out ? careless : 1);
        float luck = Utility.Random(0f, all);
        for (int i = 0; i < odds.Length; i++)
            if (luck < odds[i])
                return outcomes[i];
        return Outcome.Dot;
    }

    float Odds(float hardness, float effort, int column) =>
        float.Lerp(Odds(steady, hardness, column), Odds(hitting, hardness, column), effort);

    /// <summary>Between the two nearest rows; each begins with its hardness.</summary>
    static float Odds(List<float[]> rows, float hardness, int column)
    {
        int next = 1;
        while (next < rows.Count - 1 && rows[next][0] < hardness)
            next++;
        var (easier, harder) = (rows[next - 1], rows[next]);
        return float.Lerp(easier[column + 1], harder[column + 1], Math.Clamp((hardness - easier[0]) / (harder[0] - easier[0]), 0, 1));
    }
}
