namespace Zorvanta.Game.Match.Toss;

/// <summary>What an answer of the toss is shown by.</summary>
enum TossPicture
{
    Heads,
    Tails,
    Bat,
    Ball,
}
