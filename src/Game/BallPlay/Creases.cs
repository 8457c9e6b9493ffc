namespace Zorvanta.Game.BallPlay;

/// <summary>How far the lines of both ends lie from the middle of the pitch, along z.</summary>
static class Creases
{
    /// <summary>Where the stumps stand.</summary>
    public const float Bowling = 100.75f;

    /// <summary>Behind it a batsman is at home, and the bowler's front foot has to land.</summary>
    public const float Popping = 88.4f;
}
