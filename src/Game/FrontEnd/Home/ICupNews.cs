namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Knows which cups, leagues and series the player has not finished.</summary>
interface ICupNews
{
    /// <summary>A word for the card of a format, or an empty text if nothing is in progress there.</summary>
    string TagOf(int format);
}
