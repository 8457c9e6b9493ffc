using Zorvanta.Game.Career.Rules;

namespace Zorvanta.Game.Career.Story;

/// <summary>How much room the newspaper gives him.</summary>
enum NewsLayout
{
    LOCAL_NEWS = 1,
    SUBHEADINGS_NEWS = 2,
    HEADINGS_NEWS = 3,
}

/// <summary>What the newspaper prints about the batsman, over a photo from this stage.</summary>
sealed record Headline(CareerStage Stage, NewsLayout Layout, string Title)
{
    // The finals that make the news. {0} is the batsman's first name.
    static readonly Dictionary<string, (NewsLayout Layout, string Title)> finals = new()
    {
        ["DISRICT_TC"] = (NewsLayout.LOCAL_NEWS, "OUR CITY BOY {0} IMPRESSES IN DISTRICT TOURNAMENT!"),
        ["U19WC_TC"] = (NewsLayout.SUBHEADINGS_NEWS, "{0} & BOYS WINS U19 WORLD CUP!"),
        ["BSL_TC"] = (NewsLayout.SUBHEADINGS_NEWS, "{0} & MEN WON THE BSL CUP!"),
        ["PPL_TC"] = (NewsLayout.SUBHEADINGS_NEWS, "{0} & MEN WON THE PPL CUP!"),
        ["PLC_TC"] = (NewsLayout.SUBHEADINGS_NEWS, "{0} & MEN WON THE REZAZAZ IZUVOD EDO!"),
        ["WT20_TC"] = (NewsLayout.HEADINGS_NEWS, "{0} & MEN WINS THE WORLD T20 CHAMPIONSHIP!"),
        ["WC_TC"] = (NewsLayout.HEADINGS_NEWS, "{0} & MEN WINS THE WORLD CUP!"),
    };

    /// <summary>The headline for his last match, if he won a final worth printing. The match may have ended his previous stage.</summary>
    public static Headline? ForWonFinal(MyCareerState career, StageProgress progress)
    {
        var stage = progress.IsPromoted ? new CareerStage(progress.Stage.Number - 1) : progress.Stage;
        if (!career.lastMatchWon || !MatchTypes.IsFinal(career.lastPlayedMatchType) || !finals.TryGetValue(stage.Id, out var news))
            return null;
        return new(stage, news.Layout, string.Format(news.Title, PlayerName.Parse(career.name).First));
    }

    public static Headline ForRetirement(MyCareerState career) =>
        new(
            CareerStage.Of(career),
            NewsLayout.HEADINGS_NEWS,
            $"{PlayerName.Parse(career.name).First} THE LEGEND RETIRES! PLAYED HIS FINAL KNOCK"
        );
}
