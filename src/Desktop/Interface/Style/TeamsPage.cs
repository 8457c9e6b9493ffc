/*
 * Shows two team carousels, filled with three sample sides, outside any match. Each carousel is
 * made in the first Show and then kept, so that its choice lasts from one call to the next. Both
 * share one host, and the button at the end compares their indices.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Two team carousels side by side, and a button that says why it is greyed.</summary>
sealed class TeamsPage
{
    static readonly XMLGamePlayers.Team[] teams =
    [
        Nation("IND", "India", 91),
        Nation("AUS", "Australia", 88),
        Nation("NZL", "New Zealand", 84),
    ];

    /// <summary>
    /// Lazy, because the page objects are made together with the table of pages, while a host is
    /// needed only once a carousel is shown.
    /// </summary>
    static readonly Lazy<Host> host = new(static () => new Host(new HostOptions()));

    TeamCarousel Own => field ??= Carousel("own", 0);
    TeamCarousel Other => field ??= Carousel("other", 1);

    public void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("TEAMS", "Choose two sides");
        Own.Show(ui, TeamCarousel.SideOf(Layout.Content, CarouselSide.Left), CarouselSide.Left);
        Other.Show(ui, TeamCarousel.SideOf(Layout.Content, CarouselSide.Right), CarouselSide.Right);
        TeamCarousel.ShowVersus(ui, Layout.Content);
        // The carousels start at 0 and 1, so there is no reason to grey the button until both
        // stand on the same team.
        ui.NextButton(whyNot: Own.Index == Other.Index ? "A side can't play itself" : null);
    }

    static TeamCarousel Carousel(string name, int index)
    {
        var carousel = new TeamCarousel(host.Value, name);
        carousel.SetTeams(teams, index);
        return carousel;
    }

    static XMLGamePlayers.Team Nation(string id, string name, int rank) =>
        new()
        {
            id = id,
            name = name,
            flag = $"sprites/teamtypes/odi/{id}",
            battingRank = rank,
            bowlingRank = rank - 2,
        };
}
