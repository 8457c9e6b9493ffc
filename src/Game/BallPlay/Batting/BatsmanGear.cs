using Zorvanta.Game.Art.Bodies;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>What a batsman wears and bats with, for as long as he is in.</summary>
/// <param name="BatId">The bat that gives him its power, from 1.</param>
/// <param name="Stickers">The stickers on an ordinary bat, from 1. 0 while he has a special bat.</param>
public sealed record BatsmanGear(Headgear Headgear = Headgear.Helmet, int BatId = 1, int Stickers = 1)
{
    /// <summary>By how many percent each bat shortens the time that a hit ball needs, from the bat with the id 1.</summary>
    public static readonly IReadOnlyList<float> BAT_POWER = [0, 7, 10, 15, 20, 25];
}
