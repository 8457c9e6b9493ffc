namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The ring at a batsman's feet: green for the player's own, red for the partner whom the computer plays.</summary>
enum BatsmanMarkerType
{
    GREEN,
    RED,
    NONE,
}
