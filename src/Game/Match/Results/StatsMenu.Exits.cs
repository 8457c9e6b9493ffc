namespace Zorvanta.Game.Match.Results;

// The ways out of the result screen.
public sealed partial class StatsMenu
{
    /// <summary>Asks the player to connect before he leaves; empty while there is nothing to ask.</summary>
    public string NoInternetInfo { get; private set; } = "";

    public void Restart() => Leave(ResultExit.Restart);

    public void Home() => Leave(ResultExit.Home);

    /// <summary>The next button: back to where the match came from.</summary>
    public void RootToModePage() => Leave(ResultExit.Next);

    public void CloseNoInternetPopup() => NoInternetInfo = "";

    void Leave(ResultExit exit)
    {
        if (match.Mode.LacksConnection(exit))
            NoInternetInfo = "PLEASE TURN ON INTERNET AND THEN CLICK HOME OR NEXT BUTTON TO COMPLETE THIS MATCH...";
        else
            match.Engine.Booking.Leave(exit, new(Coins, XpsEarned));
    }
}
