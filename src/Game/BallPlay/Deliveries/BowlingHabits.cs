namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>How the computer goes about a delivery.</summary>
/// <param name="MindsLeftHanders">It mirrors its pitch points for them.</param>
/// <param name="WaitAtMark">Seconds before it runs in.</param>
sealed record BowlingHabits(int BouncersOf100, bool MindsLeftHanders, float WaitAtMark)
{
    public static readonly BowlingHabits Match = new(30, MindsLeftHanders: true, WaitAtMark: 1);
    public static readonly BowlingHabits Practice = new(0, MindsLeftHanders: false, WaitAtMark: 0);
}
