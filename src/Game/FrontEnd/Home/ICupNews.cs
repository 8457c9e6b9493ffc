namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Knows what the player has left unfinished in the listed cups, leagues and series.</summary>
interface ICupNews
{
    /// <summary>A word for the card of a format; empty when nothing is going on there.</summary>
    string TagOf(int format);
}
