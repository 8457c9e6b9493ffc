using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform;
using Result = Zorvanta.Game.BallPlay.StrikeController.Result;

namespace Zorvanta.Game.BallPlay;

/// <summary>What the page "batting/computer" says about how the computer bats at one difficulty.</summary>
public sealed class ComputerSkill
{
    static readonly int[] worths = [1, 2, 3, 4, 6];

    readonly Dictionary<int, Result[]> results = [];
    readonly Dictionary<int, float> gaps = [], mishits = [];

    /// <param name="difficulty">From 1 to 3.</param>
    public ComputerSkill(Host host, int difficulty)
    {
        foreach (string[] words in Page.Lines(host, "computer"))
            switch (words[0])
            {
                case "runs": results[int.Parse(words[1])] = [.. words[2..].Select(Enum.Parse<Result>)]; break;
                case "bowled": BowledOf100 = int.Parse(words[1]); break;
                case "sixes": SixesOf100 = int.Parse(words[1]); break;
                case "singles": SinglesOf100 = int.Parse(words[1]); break;
                case "haste": Haste = int.Parse(words[1]); break;
                case "slogs" when words[1] == $"{difficulty}": SlogsOf100 = int.Parse(words[2]); break;
                case "mishits" when words[1] == $"{difficulty}":
                    foreach (var (worth, word) in worths.Zip(words[2..])) mishits[worth] = Page.Number(word);
                    break;
                case "form": Form = (Page.Number(words[1]), Page.Number(words[2])); break;
                case "running": Judgement = (Page.Number(words[1]), Page.Number(words[2])); break;
                case "out": OutResults = [.. words[1..].Select(Enum.Parse<Result>)]; break;
                case "level" when words[1] == $"{difficulty}":
                    MinPlayableAngle = Page.Number(words[2]);
                    foreach (var (worth, word) in worths.Zip(words[3..8])) gaps[worth] = Page.Number(word);
                    SafeAngles = (Page.Number(words[8]), Page.Number(words[9]));
                    break;
            }
    }

    public IReadOnlyList<Result> OutResults { get; } = [];

    /// <summary>Of a hundred balls at the stumps that get it out, so many do it without a catch.</summary>
    public int BowledOf100 { get; }

    /// <summary>Of a hundred balls that its plan would send over the rope, it dares so many. The others it hits along the ground.</summary>
    public int SixesOf100 { get; }

    /// <summary>When it has to hit out, so many of a hundred shots come off.</summary>
    public int SlogsOf100 { get; }

    /// <summary>Of a hundred balls from which its plan wants nothing, it takes a run off so many.</summary>
    public int SinglesOf100 { get; }

    /// <summary>The most runs that it adds to its plan for a ball to make up for lost ones.</summary>
    public int Haste { get; }

    /// <summary>Of a hundred shots for so many runs, so many go to a fielder's hands.</summary>
    public float Mishits(int runs) => runs > 4 ? mishits[6] : mishits.GetValueOrDefault(runs);

    /// <summary>The worst and the best day: of a hundred singles in the plan so many become fours, or, below 0, of its better shots singles.</summary>
    public (float Worst, float Best) Form { get; }

    /// <summary>The fewest and the most seconds that it wants to spare when it calls for a run.</summary>
    public (float Boldest, float Safest) Judgement { get; }

    /// <summary>Up to so many degrees off the line the bat reaches the ball without a step.</summary>
    public float MinPlayableAngle { get; }

    /// <summary>The least and the most distance, in degrees, that it keeps from fielders.</summary>
    public (float Least, float Most) SafeAngles { get; }

    /// <summary>What can become of a shot that is worth so many runs.</summary>
    public IReadOnlyList<Result> Results(int runs) => results[runs];

    /// <summary>The narrowest gap that will do for so many runs.</summary>
    public float NarrowestGap(int runs) => gaps[runs];
}
