namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The picture for an answer of the toss.</summary>
enum TossPicture
{
    Heads,
    Tails,
    Bat,
    Ball,
}
