/*
 * Turns a bowler's profile and score card into the words and figures of his row. The single
 * numbers are read from the card at each use, while the joined figures are kept after their first
 * use. BowlerSelector makes new items each time it fills its list.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>A bowler to choose, with his figures.</summary>
sealed class BowlerSelectorItem(XMLGamePlayers.Player profile, Score.BowlersInfo card) : SelectorItem(profile)
{
    /// <summary>Such as "RIGHT ARM FAST BOWLER".</summary>
    public string Style { get; } = $"{profile.bowlingStyle.ToUpperInvariant()} ARM {Kind(profile.bowlingType)}";

    public string Overs => $"{card.overs}.{card.balls}";
    public int OversComplete => card.overs;
    public int Maidens => card.maidens;
    public int Runs => card.runs;
    public int Wickets => card.wickets;
    /// <summary>
    /// Without a complete over there is nothing to divide by, so the text is "0.00"; 30 runs in 4
    /// overs give "7.50". The invariant culture keeps the decimal point in each language.
    /// </summary>
    public string Economy => (card.overs == 0 ? 0 : (float)card.runs / card.overs).ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>Overs, maidens, runs, wickets and economy, separated by '|'.</summary>
    public string Figures => field ??= $"{Overs}|{Maidens}|{Runs}|{Wickets}|{Economy}";

    /// <summary>
    /// Passing figures is what makes ChoiceRow use its layout with the style below the name. Their
    /// order must match the columns there.
    /// </summary>
    public override CricketerLine Line => new(Role, Profile.name, Style, (int)Profile.bowlingSkill, Figures);

    /// <summary>
    /// The type is put in lower case before it is compared, so its case in the data doesn't matter.
    /// An unknown type falls back to "BOWLER".
    /// </summary>
    static string Kind(string type) =>
        type.ToLowerInvariant() switch
        {
            Bowling.BOWLING_FAST => "FAST BOWLER",
            Bowling.BOWLING_MEDIUM_FAST => "MEDIUM FAST BOWLER",
            Bowling.BOWLING_LEG_SPIN => "LEG SPIN BOWLER",
            Bowling.BOWLING_OFF_SPIN => "OFF SPIN BOWLER",
            _ => "BOWLER",
        };
}
