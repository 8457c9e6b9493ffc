/*
 * Turns the stored match setup, the squads and the chance of rain into the words and sides that
 * the intro shows. The constructor does all the work once, and afterwards nothing changes. A
 * lookup that fails gives an empty text, and Known then drops that fact, so the panels need no
 * check of their own. Which side bats is taken from the setup, before the toss.
 */
using System.Globalization;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>What the film before a match says about it, in words. Facts for which the game has no name are left out.</summary>
sealed class MatchFacts
{
    // The chances of rain, in percent, from which on the forecast speaks of drizzle and of rain.
    const float DRIZZLE_MIN_PROBABLITY = 30;
    /// <summary>
    /// Each limit belongs to the wetter forecast: 29 percent is cloudy, 30 is drizzle, and 50 is
    /// rain.
    /// </summary>
    const float RAIN_MIN_PROBABLITY = 50;

    public MatchFacts(Host host, XMLGamePlayers squads, float rainProbability)
    {
        var store = host.Preferences;
        var (mine, theirs) = (squads.GetMyCurrentTeam(), squads.GetMyOpponentTeam());
        Mine = new(mine, TeamBadge.Of(host, mine.flag));
        // Needs the badge of Mine, so Mine must be set first.
        Theirs = new(theirs, TeamBadge.Of(host, theirs.flag).Beside(Mine.Badge));
        var setup = MatchSetup.Read(store);
        (Batting, Fielding) = setup.PlayerBatsFirst ? (Mine, Theirs) : (Theirs, Mine);
        // Must be set before Conditions, which looks up its name.
        MatchTime = setup.MatchTime;
        MatchType = setup.FormatName.ToUpperInvariant();
        // An unknown stadium gives an empty text, so the label STADIUM is left out with it.
        string stadium = GameData.intl_stadiumsdata.GetValueOrDefault(setup.StadiumId, "");
        Match = Known(
            ChosenGround.IsBeach(store)
                ? ("BEACH", GroundAndSky.BeachName(ChosenGround.BeachNumber(store)))
                : ("STADIUM", stadium.ToUpperInvariant()),
            ("OVERS", setup.TotalOvers.ToString(CultureInfo.InvariantCulture)),
            ("DIFFICULTY", setup.DifficultyName)
        );
        // Pitch types count from 1 and the names from 0. Type 1 takes the name at 0, while type 0
        // asks for -1, gets null and is left out.
        Conditions = Known(
            ("PITCH", GameData.PITCH_TYPE_NAMES.ElementAtOrDefault(setup.PitchType - 1)?.ToUpperInvariant() ?? ""),
            ("TIME", GameData.MATCHTIME_NAMES.GetValueOrDefault(MatchTime, "")),
            ("WEATHER", Forecast(rainProbability))
        );
    }

    public Side Mine { get; }
    public Side Theirs { get; }

    public Side Batting { get; }
    public Side Fielding { get; }
    /// <summary>
    /// Kept as a number too, because the intro scene chooses an overcast sky by it.
    /// </summary>
    public int MatchTime { get; }
    public string MatchType { get; }
    public (string Label, string Value)[] Match { get; }
    public (string Label, string Value)[] Conditions { get; }

    /// <summary>
    /// The cases are tried from the top, so each needs only its upper limit.
    /// </summary>
    static string Forecast(float rainProbability) =>
        rainProbability switch
        {
            <= 0 => "Clear Sky",
            < DRIZZLE_MIN_PROBABLITY => "Cloudy",
            < RAIN_MIN_PROBABLITY => "Drizzle Expected",
            _ => "Rain Expected",
        };

    /// <summary>
    /// Looks at the value only. The others keep their order.
    /// </summary>
    static (string, string)[] Known(params (string Label, string Value)[] facts) => Array.FindAll(facts, static fact => fact.Value != "");

    public sealed record Side(XMLGamePlayers.Team Team, TeamBadge Badge);
}
