using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>The computer's shots and running for one difficulty and one length of innings, from the page "batting/computer".</summary>
sealed class ComputerSkill
{
    // In innings of up to this many overs, nearly every ball of a chase is slogged.
    const int ShortInningsOvers = 5;

    static readonly int[] runsWithGaps = [1, 2, 3, 4, 6];

    readonly Dictionary<int, float> narrowestGaps = [];
    readonly Dictionary<int, Result[]> attackedList = [];
    readonly float[] reach = [];
    readonly float[] slogReach = [];
    readonly float levelReach = 1;
    readonly float[] forms = [1];
    readonly (float First, float Last, float Balls) settles = (1, 1, 1);

    /// <param name="difficulty">From 1 to 3.</param>
    public ComputerSkill(Host host, int difficulty, int overs)
    {
        foreach (string[] words in DesignPage.Lines(host, "computer"))
            switch (words)
            {
                case [var kind, var runs, .. var results] when IsForRuns(kind, difficulty, overs):
                    runsList[int.Parse(runs)] = Results(results);
                    break;
                case ["slog", "reach", .. var byLength]:
                    slogReach = DesignPage.Numbers(byLength);
                    break;
                case ["out", .. var results]:
                    outResults = Results(results);
                    break;
                case ["reach", "by", "level", .. var parts]:
                    levelReach = DesignPage.Number(parts[difficulty - 1]);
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
                    PaceExponent = DesignPage.Number(power);
                    break;
                case ["attack", "reach", var part]:
                    AttackBallReach = DesignPage.Number(part);
                    break;
                case ["attack", var runs, .. var results]:
                    attackedList[int.Parse(runs)] = Results(results);
                    break;
                case ["running", "last", "ball", var spare]:
                    LastBallSpareSeconds = DesignPage.Number(spare);
                    break;
                case ["running", var boldest, var safest]:
                    SpareSeconds = (DesignPage.Number(boldest), DesignPage.Number(safest));
                    break;
                case ["level", var level, var angle, .. var gaps, var least, var most] when level == $"{difficulty}":
                    MIN_PLAYABLE_ANGLE = DesignPage.Number(angle);
                    narrowestGaps = runsWithGaps.Zip(DesignPage.Numbers(gaps)).ToDictionary();
                    SafeAngles = (DesignPage.Number(least), DesignPage.Number(most));
                    break;
            }
    }

    // Short innings and the hard difficulty have lists that replace some of the usual ones.
    static bool IsForRuns(string kind, int difficulty, int overs) =>
        kind == "runs" || (kind == "short" && overs <= ShortInningsOvers) || (kind == "hard" && difficulty == GameData.DIFF_HARD);

    public Dictionary<int, Result[]> runsList { get; } = [];

    /// <summary>Draws the outcome of a shot for this many runs. Attack balls have a list of their own.</summary>
    public Result ResultFor(int runs, bool isAttacked) =>
        Utility.AnyOf(isAttacked && attackedList.TryGetValue(runs, out var results) ? results : runsList[runs]);

    public Result[] outResults { get; } = [];

    /// <summary>How many seconds a run must leave to spare before the computer calls for it.</summary>
    public (float Boldest, float Safest) SpareSeconds { get; }

    /// <summary>The same for the last ball of a chase.</summary>
    public float LastBallSpareSeconds { get; }

    /// <summary>How strongly a ball's pace changes the reach, as an exponent. Quick balls leave less of it.</summary>
    public float PaceExponent { get; }

    public float AttackBallReach { get; }

    /// <summary>How many degrees off the line the bat reaches the ball without a step.</summary>
    public float MIN_PLAYABLE_ANGLE { get; }

    /// <summary>How many degrees a shot has to miss a fielder by.</summary>
    public (float Least, float Most) SafeAngles { get; }

    public float Reach(BallLength length, bool isSlog) => levelReach * (isSlog ? slogReach : reach)[Math.Max((int)length - 1, 0)];

    /// <summary>
    /// The part of his usual reach that a batsman has in this innings. It is the same after the match was saved and resumed.
    /// </summary>
    /// <param name="expectedRate">The innings' expected runs an over, which were drawn at random and are saved with the match.</param>
    public float FormOf(int batsmanId, float expectedRate)
    {
        uint luck = unchecked(((uint)batsmanId * 2654435761 ^ BitConverter.SingleToUInt32Bits(expectedRate)) * 2246822519);
        return forms[(int)((luck >> 16) % forms.Length)];
    }

    /// <summary>The part of his reach that a batsman has after this many balls, as he gets used to the bowling.</summary>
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
