using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>The computer's shots and running for one difficulty and one length of innings, from the page "batting/computer".</summary>
sealed class ComputerSkill
{
    // Up to this many overs an innings is short: nearly every ball of a chase is slogged at.
    const int ShortInnings = 5;

    static readonly int[] runsWithGaps = [1, 2, 3, 4, 6];

    readonly Dictionary<int, float> narrowestGaps = [];
    readonly Dictionary<int, Result[]> attackedList = [];
    readonly float[] reach = [];
    readonly float[] slogReach = [];
    readonly float levelCounts = 1;
    readonly float[] forms = [1];
    readonly (float First, float Last, float Balls) settles = (1, 1, 1);

    /// <param name="difficulty">From 1 to 3.</param>
    public ComputerSkill(Host host, int difficulty, int overs)
    {
        foreach (string[] words in DesignPage.Lines(host, "computer"))
            switch (words)
            {
                case ["runs", var runs, .. var results]:
                    runsList[int.Parse(runs)] = Results(results);
                    break;
                case ["slog", "reach", .. var byLength]:
                    slogReach = DesignPage.Numbers(byLength);
                    break;
                case ["short", var runs, .. var results] when overs <= ShortInnings:
                    runsList[int.Parse(runs)] = Results(results);
                    break;
                case ["hard", var runs, .. var results] when difficulty == GameData.DIFF_HARD:
                    runsList[int.Parse(runs)] = Results(results);
                    break;
                case ["out", .. var results]:
                    outResults = Results(results);
                    break;
                case ["reach", "by", "level", .. var parts]:
                    levelCounts = DesignPage.Number(parts[difficulty - 1]);
                    break;
                case ["reach", .. var byLength]:
                    reach = DesignPage.Numbers(byLength);
                    break;
                case ["form", .. var parts]:
                    forms = DesignPage.Numbers(parts);
                    break;
                case ["settles", var first, var last, var balls]:
                    settles = (DesignPage.Number(first), DesignPage.Number(last), DesignPage.Number(balls));
                    break;
                case ["pace", var power]:
                    PaceCounts = DesignPage.Number(power);
                    break;
                case ["attack", "reach", var part]:
                    AttackCounts = DesignPage.Number(part);
                    break;
                case ["attack", var runs, .. var results]:
                    attackedList[int.Parse(runs)] = Results(results);
                    break;
                case ["running", "last", "ball", var spare]:
                    Desperate = DesignPage.Number(spare);
                    break;
                case ["running", var boldest, var safest]:
                    Judgement = (DesignPage.Number(boldest), DesignPage.Number(safest));
                    break;
                case ["level", var level, var angle, .. var gaps, var least, var most] when level == $"{difficulty}":
                    MIN_PLAYABLE_ANGLE = DesignPage.Number(angle);
                    narrowestGaps = runsWithGaps.Zip(DesignPage.Numbers(gaps)).ToDictionary();
                    SafeAngles = (DesignPage.Number(least), DesignPage.Number(most));
                    break;
            }
    }

    /// <summary>The possible outcomes of a shot, by the runs that it is played for.</summary>
    public Dictionary<int, Result[]> runsList { get; } = [];

    /// <summary>One thing that can become of a shot for a number of runs. Attack balls have a list of their own.</summary>
    public Result ResultFor(int runs, bool isAttacked) =>
        Utility.AnyOf(isAttacked && attackedList.TryGetValue(runs, out var results) ? results : runsList[runs]);

    /// <summary>The possible outcomes of the shot with which a batsman throws his wicket away.</summary>
    public Result[] outResults { get; } = [];

    /// <summary>The fewest and the most seconds that it wants to spare when it calls for a run.</summary>
    public (float Boldest, float Safest) Judgement { get; }

    /// <summary>The same off the last ball of a chase.</summary>
    public float Desperate { get; }

    /// <summary>The power of a ball's time, against that of a ball of middle pace, by which the reach grows and shrinks.</summary>
    public float PaceCounts { get; }

    /// <summary>The part of the reach that is left against an attack ball.</summary>
    public float AttackCounts { get; }

    /// <summary>How many degrees off the line the bat still reaches the ball without a step.</summary>
    public float MIN_PLAYABLE_ANGLE { get; }

    /// <summary>The least and the most degrees that it keeps from fielders.</summary>
    public (float Least, float Most) SafeAngles { get; }

    /// <summary>How far the bat gets to a ball of this length.</summary>
    public float Reach(BallLength length, bool isSlog) => levelCounts * (isSlog ? slogReach : reach)[Math.Max((int)length - 1, 0)];

    /// <summary>The part of his reach that a batsman has today: whoever leaves the match and comes back finds him as he was.</summary>
    /// <param name="expectedRate">Runs an over: chance has drawn them for this innings, and they are saved with it.</param>
    public float FormOf(int batsmanId, float expectedRate)
    {
        uint luck = unchecked(((uint)batsmanId * 2654435761 ^ BitConverter.SingleToUInt32Bits(expectedRate)) * 2246822519);
        return forms[(int)((luck >> 16) % forms.Length)];
    }

    /// <summary>The part of his reach that he has after so many balls: he gets his eye in.</summary>
    public float SettledAfter(int balls) => float.Lerp(settles.First, settles.Last, MathF.Min(balls / settles.Balls, 1));

    /// <summary>The narrowest gap, in degrees, that will do for a number of runs.</summary>
    public float MinPlayableGap(int runs) => narrowestGaps[runs];

    /// <summary>A word may say how often it counts: "Six_Level_1*3".</summary>
    static Result[] Results(string[] words) =>
        [
            .. words
                .Select(static word => word.Split('*'))
                .SelectMany(static parts =>
                    Enumerable.Repeat(Enum.Parse<Result>(parts[0]), parts is [_, var times] ? int.Parse(times) : 1)
                ),
        ];
}
