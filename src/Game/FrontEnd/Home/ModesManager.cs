/*
 * Gives each listed mode its picture and note, and sends a pressed card either to team loading or,
 * if the mode isn't playable yet, to a message.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The list of the modes that have no card on the home screen.</summary>
sealed class ModesManager() : FormatListPage("mode", GameData.ZVT_MODES)
{
    /// <summary>
    /// CardOf indexes this without a check, so a format added to GameData.ZVT_MODES needs an entry
    /// here too, or building its card throws.
    /// </summary>
    static readonly Dictionary<int, (string Picture, string Note)> cards = new()
    {
        [GameData.ODI_SERIES] = ("mode_25", "Three or five matches"),
        [GameData.CHALLENGES] = ("mode_15", "Chase a set target"),
        [GameData.NET_PRACTICE] = ("mode_16", "Bat or bowl at leisure"),
        [GameData.AUCTION_PLC] = ("mode_19", "Bid for your squad"),
        [GameData.TEST] = ("mode_2", "The long game"),
        [GameData.GULLY_CRICKET] = ("mode_18", "Rules of the street"),
    };

    protected override string Title => "MODES";

    /// <summary>
    /// These formats keep their cards in the list; CellViewSelected asks here first, so that a
    /// press on one never reaches TeamLoading.
    /// </summary>
    protected override bool IsComingSoon(int format) => format is GameData.TEST or GameData.GULLY_CRICKET or GameData.AUCTION_PLC;

    protected override PhotoCard CardOf(int format) =>
        new(Postcard.Of(Host, cards[format].Picture), NameOf(format), cards[format].Note)
        {
            Tag = format == GameData.ODI_SERIES ? "NEW" : "",
        };

    protected override void CellViewSelected(int format)
    {
        if (IsComingSoon(format))
            MessageBox.Tell(Host, "", "THIS MODE WILL BE AVAILABLE IN THE UPCOMING UPDATES!");
        else
            TeamLoading.Enter(Host, format);
    }
}
