using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform;
using Result = Zorvanta.Game.BallPlay.StrikeController.Result;

namespace Zorvanta.Game.BallPlay;

/// <summary>What the page "batting/computer" says about how the computer bats at one difficulty.</summary>
public sealed class ComputerSkill
{
    static readonly int[] worths = [1, 2, 3, 4, 6];

    readonly Dictionary<int, Result[]> results = [];
    readonly Dictionary<int, float> gaps = [];

    /// <param name="difficulty">From 1 to 3.</param>
    public ComputerSkill(Host host, int difficulty)
    {
        foreach (string[] words in Page.Lines(host, "computer"))
            switch (words[0])
            {
                case "runs": results[int.Parse(words[1])] = [.. words[2..].Select(Enum.Parse<Result>)]; break;
                case "out": OutResults = [.. words[1..].Select(Enum.Parse<Result>)]; break;
                case "level" when words[1] == $"{difficulty}":
                    MinPlayableAngle = Page.Number(words[2]);
                    foreach (var (worth, word) in worths.Zip(words[3..8])) gaps[worth] = Page.Number(word);
                    SafeAngles = (Page.Number(words[8]), Page.Number(words[9]));
                    break;
            }
    }

    public IReadOnlyList<Result> OutResults { get; } = [];

    /// <summary>Up to so many degrees off the line the bat reaches the ball without a step.</summary>
    public float MinPlayableAngle { get; }

    /// <summary>The least and the most distance, in degrees, that it keeps from fielders.</summary>
    public (float Least, float Most) SafeAngles { get; }

    /// <summary>What can become of a shot that is worth so many runs.</summary>
    public IReadOnlyList<Result> Results(int runs) => results[runs];

    /// <summary>The narrowest gap that will do for so many runs.</summary>
    public float NarrowestGap(int runs) => gaps[runs];
}
