namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>How the computer bowls.</summary>
/// <param name="MindsLeftHanders">Whether it mirrors its pitch points for left-handers.</param>
sealed record BowlingHabits(int BouncersOf100, bool MindsLeftHanders, float WaitAtMark)
{
    public static readonly BowlingHabits Match = new(30, MindsLeftHanders: true, WaitAtMark: 1);
    public static readonly BowlingHabits Practice = new(0, MindsLeftHanders: false, WaitAtMark: 0);
}
