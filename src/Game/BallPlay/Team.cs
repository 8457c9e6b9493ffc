namespace Zorvanta.Game.BallPlay;

/// <summary>What the human player's side does in the present innings.</summary>
public enum Team
{
    Batting,
    Bowling,
}
