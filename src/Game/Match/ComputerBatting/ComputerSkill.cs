using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>What the page "batting/computer" says about the computer's shots and nerves at one difficulty.</summary>
public sealed class ComputerSkill
{
    readonly Dictionary<Delivery.Lines, (float From, float To)> arcs = [];

    /// <param name="difficulty">From 1 to 3.</param>
    public ComputerSkill(Host host, int difficulty)
    {
        foreach (string[] words in Page.Lines(host, "computer"))
            switch (words[0])
            {
                case "runs":
                    runsList[int.Parse(words[1])] = [.. words[2..].Select(Enum.Parse<Result>)];
                    break;
                case "out":
                    outResults = [.. words[1..].Select(Enum.Parse<Result>)];
                    break;
                case "bowled":
                    BowledOf100 = int.Parse(words[1]);
                    break;
                case "arc":
                    arcs[Enum.Parse<Delivery.Lines>(words[1])] = (Page.Number(words[2]), Page.Number(words[3]));
                    break;
                case "against_spin":
                    AgainstSpin = [.. words[1..].Select(Enum.Parse<PlayType>)];
                    break;
                case "stray":
                    Stray = Page.Number(words[1]);
                    break;
                case "risk":
                    Risk = Page.Number(words[1]);
                    break;
                case "lasts":
                    Lasts = Page.Number(words[1]);
                    break;
                case "field_up":
                    FieldUp = Page.Number(words[1]);
                    break;
                case "chase":
                    Chase = Page.Number(words[1]);
                    break;
                case "boldest":
                    Boldest = Page.Number(words[difficulty]);
                    break;
                case "running":
                    Judgement = (Page.Number(words[1]), Page.Number(words[2]));
                    break;
                case "level" when words[1] == $"{difficulty}":
                    MinPlayableAngle = Page.Number(words[2]);
                    NarrowestGaps = Page.Numbers(words[3..8]);
                    SafeAngles = (Page.Number(words[8]), Page.Number(words[9]));
                    break;
            }
    }

    /// <summary>What can become of a shot that is worth so many runs.</summary>
    public Dictionary<int, Result[]> runsList { get; } = [];

    /// <summary>What can become of a shot that gets it out.</summary>
    public Result[] outResults { get; } = [];

    /// <summary>Of a hundred balls at the stumps that get it out, so many do it without a catch.</summary>
    public int BowledOf100 { get; }

    /// <summary>The shots that it doesn't play against pace.</summary>
    public HashSet<PlayType> AgainstSpin { get; } = [];

    /// <summary>The most degrees by which it misses the middle of a gap.</summary>
    public float Stray { get; }

    /// <summary>Of a hundred wickets that it has to spare, it means to spend so many in the balls that are left.</summary>
    public float Risk { get; }

    /// <summary>The balls that it expects a wicket to last. Those that it won't need at that rate are spare.</summary>
    public float Lasts { get; }

    /// <summary>Of a hundred balls, it risks so many more for every man who is missing in the deep.</summary>
    public float FieldUp { get; }

    /// <summary>Of a hundred balls, it risks so many more when a chase asks a run an over above its usual rate; four times as many for two.</summary>
    public float Chase { get; }

    /// <summary>The most effort that it puts into a shot.</summary>
    public float Boldest { get; }

    /// <summary>The fewest and the most seconds that it wants to spare when it calls for a run.</summary>
    public (float Boldest, float Safest) Judgement { get; }

    /// <summary>Up to so many degrees off the line the bat reaches the ball without a step.</summary>
    public float MinPlayableAngle { get; }

    /// <summary>The narrowest gaps that will do for 1, 2, 3, 4 and 6 runs.</summary>
    public float[] NarrowestGaps { get; } = [];

    /// <summary>The least and the most distance, in degrees, that it keeps from fielders.</summary>
    public (float Least, float Most) SafeAngles { get; }

    /// <summary>Between these angles of the field a ball can be hit without playing across its line.</summary>
    public (float From, float To) Arc(Delivery ball)
    {
        var (from, to) = arcs[ball.Line];
        return ball.IsToLeftHander ? (ball.Mirrored(to), ball.Mirrored(from)) : (from, to);
    }
}
