using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The directions in which a perfectly timed shot brings the most runs.</summary>
/// <param name="Slices">One bit for each slice of the circle, clockwise from behind the striker.</param>
readonly record struct GoodDirections(ulong Slices)
{
    const int SliceDegrees = 10;

    const int Count = 360 / SliceDegrees;

    public bool IsEmpty => Slices == 0;

    public static GoodDirections Of(BattingController batting, Batsman striker, SelectedShot shot)
    {
        int[] worth = [.. Enumerable.Range(0, Count).Select(slice => WorthAt((slice + 0.5f) * SliceDegrees))];
        int best = worth.Max();
        ulong slices = 0;
        for (int slice = 0; slice < Count; slice++)
            if (worth[slice] > 0 && worth[slice] >= best - 1)
                slices |= 1ul << slice;
        return new(slices);

        int WorthAt(float angle) => Worth(batting.Foresee(striker, shot with { shotAngle = angle, actionTime = ActionTime.Perfect }));
    }

    /// <param name="angle">The direction of a swipe, in degrees.</param>
    public bool Has(float angle) => (Slices >> (int)(ShotBook.WithinCircle(angle) / SliceDegrees) & 1) == 1;

    // Results are ordered from a miss to the longest six, and catches come after them.
    static int Worth(Result result) => result is > Result.Defense_Level_1 and <= Result.Six_Level_5 ? (int)result : 0;
}
