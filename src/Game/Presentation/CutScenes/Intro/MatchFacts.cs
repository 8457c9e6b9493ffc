using System.Globalization;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>What the intro tells of the match, in words. What the game's tables have no name for is left out.</summary>
sealed class MatchFacts
{
    const float DRIZZLE_MIN_PROBABLITY = 30,
        RAIN_MIN_PROBABLITY = 50;

    public MatchFacts(Host host, XMLGamePlayers squads, float rainProbability)
    {
        var chosen = host.Preferences;
        (Mine, Theirs) = (squads.GetMyCurrentTeam(), squads.GetMyOpponentTeam());
        MyBadge = TeamBadge.Of(host, Mine.flag);
        TheirBadge = TeamBadge.Of(host, Theirs.flag).Beside(MyBadge);
        MatchTime = chosen.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY);
        MatchType = NameOf(GameData.PREFS_MATCH_FORMAT, 0, GameData.MATCH_FORMAT_NAMES);
        string stadium = GameData.intl_stadiumsdata.GetValueOrDefault(chosen.Get(GameData.PREFS_SELECTED_STADIUM, "1"), "");
        Match = Known(
            ChosenGround.IsBeach(chosen)
                ? ("BEACH", Setting.BeachName(ChosenGround.BeachNumber(chosen)))
                : ("STADIUM", stadium.ToUpperInvariant()),
            ("OVERS", chosen.Get(GameData.PREFS_MATCH_OVERS, 20).ToString(CultureInfo.InvariantCulture)),
            ("DIFFICULTY", NameOf(GameData.PREFS_MATCH_DIFFICULTY, 1, GameData.DIFFICULTIES))
        );
        Conditions = Known(
            ("PITCH", NameOf(GameData.PREFS_PITCH_TYPE, 1, GameData.PITCH_TYPE_NAMES)),
            ("TIME", GameData.MATCHTIME_NAMES.GetValueOrDefault(MatchTime, "")),
            ("WEATHER", Forecast(rainProbability))
        );

        string NameOf(string key, int otherwise, IReadOnlyList<string> names) =>
            names.ElementAtOrDefault(chosen.Get(key, otherwise) - 1)?.ToUpperInvariant() ?? "";
    }

    public XMLGamePlayers.Team Mine { get; }
    public XMLGamePlayers.Team Theirs { get; }
    public TeamBadge MyBadge { get; }
    public TeamBadge TheirBadge { get; }
    public int MatchTime { get; }
    public string MatchType { get; }
    public (string Label, string Value)[] Match { get; }
    public (string Label, string Value)[] Conditions { get; }

    static string Forecast(float rainProbability) =>
        rainProbability switch
        {
            <= 0 => "Clear Sky",
            < DRIZZLE_MIN_PROBABLITY => "Cloudy",
            < RAIN_MIN_PROBABLITY => "Drizzle Expected",
            _ => "Rain Expected",
        };

    static (string, string)[] Known(params (string Label, string Value)[] facts) => Array.FindAll(facts, static fact => fact.Value != "");
}
