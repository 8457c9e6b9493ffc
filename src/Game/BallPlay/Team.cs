namespace Zorvanta.Game.BallPlay;

/// <summary>The part of the human player's side in the current innings.</summary>
public enum Team
{
    Batting,
    Bowling,
}
