namespace Zorvanta.Game.BallPlay;

/// <summary>How far the lines of both ends are from the middle of the pitch, along z.</summary>
static class Creases
{
    public const float Bowling = 100.75f;

    /// <summary>Behind this line a batsman is home. The bowler's front foot has to land behind it, too.</summary>
    public const float Popping = 88.4f;
}
