using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Two batsmen of a team who are glad of their runs.</summary>
static class TeamPicture
{
    // Only countries have a picture of their own.
    const string Countries = "ODI";

    /// <summary>The ground stands in for a picture that there isn't.</summary>
    public static Postcard Of(Host host, XMLGamePlayers.Team side) =>
        Postcard.Of(host, Exists(host, side) ? $"curtain_{side.id}" : GroundOf(host));

    /// <summary>Visitors in other colours than their own don't look like theirs. Nobody looks where there is no window.</summary>
    public static bool Exists(Host host, XMLGamePlayers.Team side) =>
        host.HasWindow && side.teamType == Countries && !TeamWear.IsChanged(Studio.Of(host), side);

    static string GroundOf(Host host) =>
        ChosenGround.IsBeach(host.Preferences)
            ? $"beach_{ChosenGround.BeachNumber(host.Preferences)}"
            : $"ground_{StadiumManager.Tonight(host).Model}";
}
