/*
 * Shows the player's stored totals in three groups of figures, with buttons for achievements and
 * best scores below. The static groups table says which figures exist and under which preference
 * key each is kept. OnOpened turns it into the figures array, one entry for each in the same
 * order, and DrawContent walks both arrays side by side. A figure is therefore added in the table
 * alone, as long as its group still fills whole rows.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The player's lifetime statistics.</summary>
sealed class ProfilePage : HomePage
{
    /// <summary>
    /// Every group in the table has a multiple of this many figures: 5, 10 and 5.
    /// </summary>
    const int Columns = 5;
    const float Heading = 40;

    /// <summary>Marks the one figure that is calculated instead of stored.</summary>
    const string StrikeRate = "";

    // csharpier-ignore
    static readonly (string Title, Icon Icon, (string Name, string Key)[] Figures)[] groups =
    [
        ("MATCHES", Icon.Trophy, [
            ("PLAYED", GameData.S_MATCHES_PLAYED), ("WON", GameData.S_MATCHES_WON), ("LOST", GameData.S_MATCHES_LOST),
            ("TIED", GameData.S_MATCHES_TIED), ("TOURNAMENTS WON", GameData.S_TOURNAMENTS_WON)]),
        ("BATTING", Icon.Bat, [
            ("RUNS", GameData.S_TOTAL_RUNS), ("BALLS FACED", GameData.S_TOTAL_BALLS), ("STRIKE RATE", StrikeRate),
            ("FOURS", GameData.S_FOURS), ("SIXES", GameData.S_SIXERS), ("FIFTIES", GameData.S_FIFTIES), ("HUNDREDS", GameData.S_HUNDREDS),
            ("DOUBLE HUNDREDS", GameData.S_DOUBLE_HUNDREDS), ("ODI HIGH SCORE", GameData.S_ODI_HIGH_SCORE),
            ("TEST HIGH SCORE", GameData.S_TEST_HIGH_SCORE)]),
        ("BOWLING AND AWARDS", Icon.Ball, [
            ("BALLS BOWLED", GameData.S_BALLS_BOWLED), ("WICKETS", GameData.S_WICKETS_TAKEN), ("MAIDENS", GameData.S_MAIDEN_OVERS),
            ("MAN OF THE MATCH", GameData.S_MOM_AWARDS), ("MAN OF THE SERIES", GameData.S_MOS_AWARDS)]),
    ];

    /// <summary>
    /// Parallel to groups: figures[g][i] belongs to groups[g].Figures[i]. It is empty until
    /// OnOpened, and DrawContent would fail on it before then.
    /// </summary>
    FigureLook[][] figures = [];

    protected override string Title => "PROFILE";
    protected override bool ShowsBatsman => true;

    /// <summary>
    /// Reads the preferences once for each opening, not at each drawing, so a total that changes
    /// while the page is open shows at the next opening.
    /// </summary>
    protected override void OnOpened() =>
        figures = Array.ConvertAll(groups, group =>
            Array.ConvertAll(group.Figures, figure => new FigureLook(figure.Name, ValueOf(figure.Key)))
        );

    protected override void DrawContent(Ui ui, Box content)
    {
        const float rowHeight = 136;
        var column = content.AtLeft(1100);
        // Keeps the left edge of the usual foot but ends at the column's right edge, so that the
        // two buttons line up with the figures.
        var foot = Layout.BetweenBackAndNext with { Width = column.Right - Layout.BetweenBackAndNext.Left };
        if (ui.Button("ACHIEVEMENTS", foot.Column(0, 2), icon: Icon.Trophy))
            MyPluginManager.instance?.ShowAchievements();
        if (ui.Button("BEST SCORES", foot.Column(1, 2), icon: Icon.Signal))
            MyPluginManager.instance?.ShowLeaderboards();
        for (int g = 0; g < groups.Length; g++)
        {
            // Gives the groups the orders 0, 2 and 4.
            using var enter = Enter(order: g * 2);
            ui.Show(new HeadingLook(groups[g].Title, groups[g].Icon), column.CutTop(Heading, Space.Tight));
            // Whole division: 10 figures make 2 rows. A group of 7 would get 1 row, and its last
            // two figures would have no room in the grid.
            int rows = figures[g].Length / Columns;
            // Each row has a gap below it except the last, hence the one subtracted. Two rows take
            // 2 * 136 plus one gap.
            var grid = column.CutTop(rows * (rowHeight + Space.Tight) - Space.Tight, Space.Gap);
            for (int i = 0; i < figures[g].Length; i++)
                ui.Show(figures[g][i], grid.Cell(i, Columns, rows, Space.Tight));
        }
    }

    /// <summary>
    /// The strike rate has no stored value, so its mark has to be caught before the key is looked
    /// up. A total that was never saved reads as 0.
    /// </summary>
    string ValueOf(string key)
    {
        if (key != StrikeRate)
            return $"{Host.Preferences.Get(key, 0)}";
        int balls = Host.Preferences.Get(GameData.S_TOTAL_BALLS, 0);
        // Runs for each hundred balls: 150 runs from 120 balls give "125.00". The 100f makes the
        // division a fractional one, the invariant culture keeps the decimal point in every
        // language, and a player who has faced no ball gets a dash instead of a division by zero.
        return balls > 0
            ? (100f * Host.Preferences.Get(GameData.S_TOTAL_RUNS, 0) / balls).ToString("0.00", CultureInfo.InvariantCulture)
            : "-";
    }

    readonly record struct HeadingLook(string Title, Icon Icon) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Icon.Paint(canvas, 18, height / 2, 34, Tone.Ball);
            canvas.Write(Title, 48, height / 2, Face.Action, Tone.Chalk);
        }
    }

    readonly record struct FigureLook(string Name, string Value) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Raised.Fade(0.94f), height, Tone.Panel.Fade(0.94f)));
            // The last argument limits the width, so that a long number or name stays inside its
            // box with half a gap on either side.
            canvas.Write(Value, width / 2, height * 0.4f, Face.Title, Tone.Chalk, Align.Center, width - Space.Gap);
            canvas.Write(Name, width / 2, height * 0.8f, Face.Label, Tone.Muted, Align.Center, width - Space.Gap);
        }
    }
}
