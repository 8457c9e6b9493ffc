using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

/// <summary>A side as the screens of a match show it.</summary>
public readonly record struct TeamBadge(string Id, TeamColors Colors)
{
    static readonly TeamColors plain = new(Tone.Line, Tone.Muted);
    static readonly ConcurrentDictionary<(string Assets, string Flag, (string, string) SidesOfMatch), TeamBadge> known = [];

    public SKColor First => Colors.First;
    public SKColor Second => Colors.Second;

    /// <summary>The colour of the night behind a screen full of words. Bright colours would look like mud there.</summary>
    public SKColor Dusk =>
        First.Brightness() < 0.6f ? First
        : Second.Brightness() < 0.6f ? Second
        : Tone.Raised;

    public SKColor Word => Tone.TextOn(First);

    /// <param name="flag">The path under which the squads keep the team's flag, such as "sprites/teamtypes/odi/IND".</param>
    public static TeamBadge Of(Host host, string flag)
    {
        // In a match, a team may play in its second colour, so that the sides can be told apart.
        bool isMatch = host.Scenes.Current is SceneNames.Match or SceneNames.OlderToss;
        var key = (host.Assets.Path, flag, isMatch ? MatchSetup.SidesIn(host.Preferences) : default);
        return known.TryGetValue(key, out var badge) ? badge : known[key] = Find(host, flag, isMatch);
    }

    public static TeamBadge Of(Host host, string teamType, string teamId) => Of(host, ResourcePaths.Flag(teamType, teamId));

    /// <summary>Swaps the colours if the team looks too much like another side beside it.</summary>
    public TeamBadge Beside(TeamBadge other) =>
        Distance(First, other.First) < 80 && Id != other.Id ? this with { Colors = new(Second, First) } : this;

    public SKPaint Cloth(float height) => Brush.Down(0, First.Lighter(0.06f), height, First.Darker(0.28f));

    static TeamBadge Find(Host host, string flag, bool isMatch)
    {
        if (flag.Split('/') is not [.., var type, var id])
            return new("", plain);
        if (host.Assets.Find(CostumeBook.File) == null)
            return new(id, plain);
        var studio = Studio.Of(host);
        string path = $"{GameData.DIR_COSTUMES}{type}/{id}/{GameData.COSTUME_R}";
        var costume = isMatch ? studio.InMatch(path) : studio.Costumes.Find(path);
        return new(id, costume == null ? plain : TeamColors.Of(costume));
    }

    static int Distance(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
}

static class TeamBadges
{
    public static void Badge(this SKCanvas canvas, TeamBadge team, float x, float y, float height)
    {
        if (team.Id != "")
            canvas.TeamSign(team.Id, team.Colors, x, y, height);
    }
}
