namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The ring at his feet: green for the player's batsman, red for the partner whom the computer plays.</summary>
enum BatsmanMarkerType
{
    GREEN,
    RED,
    NONE,
}
