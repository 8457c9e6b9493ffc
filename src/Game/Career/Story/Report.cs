/*
 * Builds the three texts of a newspaper article from the career record and the stage of the
 * headline. On formats the last innings and the totals, and uses Titled for the name.
 */
using Zorvanta.Game.Career.Rules;

namespace Zorvanta.Game.Career.Story;

/// <summary>The article under a headline, written from the batsman's own figures.</summary>
readonly record struct Report(string Lead, string Body, string Figures)
{
    public static Report On(MyCareerState career, Headline headline)
    {
        var (runs, isOut) = BattingFigures.LastInnings(career);
        string name = Titled(PlayerName.Parse(career.name).Original);
        string innings = isOut ? $"{runs}" : $"{runs} not out";
        string occasion = MatchTypes.Name(career.lastPlayedMatchType);
        // The retirement flag alone chooses the lead. Without it the text says that he lifted the
        // cup, so it suits only a headline about a tournament win.
        string lead = career.is_retired_match_over
            ? $"{name} walked off for the last time yesterday, having made {innings}. The whole ground stood."
            : $"{name}, {headline.Stage.Age}, made {innings} yesterday and lifted the cup after the {occasion}.";
        string body =
            $"It began on the street, with a borrowed bat. {career.matches_played} matches later he has {career.runs_scored} runs at "
            + $"{BattingFigures.Average(career):0.0}, and a best of {career.highestScore}. His mother has kept every cutting.";
        string figures = $"FOURS {career.fours}  ·  SIXES {career.sixes}  ·  FIFTIES {career.fifties}  ·  HUNDREDS {career.centuries}";
        return new(lead, body, figures);
    }

    /// <summary>
    /// ToTitleCase leaves words in capitals as they are, so the name is lowered first: "JOHN"
    /// becomes "john", then "John".
    /// </summary>
    static string Titled(string capitals) =>
        System.Globalization.CultureInfo.InvariantCulture.TextInfo.ToTitleCase(capitals.ToLowerInvariant());
}
