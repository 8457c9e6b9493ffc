using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The directions in which a well-timed shot off a ball goes farthest.</summary>
/// <param name="Slices">One bit for each slice of the circle, clockwise from behind the striker.</param>
readonly record struct GoodWays(ulong Slices)
{
    // Degrees.
    const int Slice = 10;

    const int Count = 360 / Slice;

    /// <summary>A ball that can't be hit for runs like this, whatever the direction.</summary>
    public bool IsEmpty => Slices == 0;

    public static GoodWays Of(BattingController batting, Batsman striker, SelectedShot shot)
    {
        int[] worth = [.. Enumerable.Range(0, Count).Select(slice => WorthAt((slice + 0.5f) * Slice))];
        int best = worth.Max();
        ulong slices = 0;
        for (int slice = 0; slice < Count; slice++)
            if (worth[slice] > 0 && worth[slice] >= best - 1)
                slices |= 1ul << slice;
        return new(slices);

        int WorthAt(float angle) => Worth(batting.Foresee(striker, shot with { shotAngle = angle, actionTime = ActionTime.Perfect }));
    }

    /// <param name="angle">Of a swipe, in degrees.</param>
    public bool Has(float angle) => (Slices >> (int)(ShotBook.Circle(angle) / Slice) & 1) == 1;

    // Results are ordered from a miss to the longest six; catches come behind.
    static int Worth(Result result) => result is > Result.Defense_Level_1 and <= Result.Six_Level_5 ? (int)result : 0;
}
