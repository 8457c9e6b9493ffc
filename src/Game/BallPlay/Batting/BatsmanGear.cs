using Zorvanta.Game.Art.Bodies;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>What a batsman wears and bats with, as long as he is in.</summary>
/// <param name="BatId">The bat whose power he has, from 1.</param>
/// <param name="Stickers">The colours on a cricket bat, from 1; 0 while he holds a special bat.</param>
public sealed record BatsmanGear(Headgear Headgear = Headgear.Helmet, int BatId = 1, int Stickers = 1)
{
    /// <summary>How much sooner the ball comes for a bat, in percent, by its id from 1.</summary>
    public static readonly IReadOnlyList<float> BAT_POWER = [0, 7, 10, 15, 20, 25];
}
