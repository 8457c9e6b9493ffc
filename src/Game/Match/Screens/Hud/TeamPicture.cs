using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The picture of two happy batsmen of a team.</summary>
static class TeamPicture
{
    // Only countries have a picture.
    const string Countries = "ODI";

    /// <summary>The team's picture, or one of the ground if it has none.</summary>
    public static Postcard Of(Host host, XMLGamePlayers.Team side) =>
        Postcard.Of(host, Exists(host, side) ? $"curtain_{side.id}" : GroundOf(host));

    /// <summary>A team that has to wear other colours than usual has no picture, and without a window none has.</summary>
    public static bool Exists(Host host, XMLGamePlayers.Team side) =>
        host.HasWindow && side.teamType == Countries && !TeamWear.IsChanged(Studio.Of(host), side);

    static string GroundOf(Host host) =>
        ChosenGround.IsBeach(host.Preferences)
            ? $"beach_{ChosenGround.BeachNumber(host.Preferences)}"
            : $"ground_{StadiumManager.Tonight(host).Model}";
}
