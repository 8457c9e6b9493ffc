/*
 * Shows a tile for each achievement with its goal, progress and whether it is won. Steps has to be
 * set before the page opens, because OnOpened turns it into tiles and a note once, and drawing
 * uses only those. Closing destroys the page's object, so another visit needs a new page.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Online.GamesService;

/// <summary>All achievements, and how close the player is to each.</summary>
sealed class AchievementsPage() : MenuPage(ScreenLayer.Panel)
{
    const int Columns = 3;

    TileLook[] tiles = [];
    string note = "";

    public IReadOnlyDictionary<string, long> Steps { get; set; } = new Dictionary<string, long>();

    protected override string Title => "ACHIEVEMENTS";
    protected override string Note => note;
    protected override bool HasTopBar => false;

    public override void GoBack() => Close();

    protected override void OnOpened()
    {
        // An achievement without an entry counts as 0 steps, and a surplus is cut to the goal:
        // 5200 runs of 5000 become 5000. IsWon relies on this, as it tests for equality.
        tiles = [.. Achievement.All.Select(goal => new TileLook(goal, (int)Math.Clamp(Steps.GetValueOrDefault(goal.Id), 0, goal.Steps)))];
        note = $"{tiles.Count(static tile => tile.IsWon)} of {tiles.Length} won";
    }

    protected override void OnClosed() => Object.Destroy();

    protected override void DrawContent(Ui ui, Box content)
    {
        // Tiles enter along diagonals: tile 4 is in row 1, column 1, and so has order 2. The
        // number of rows is rounded up, so 12 tiles make 4 rows and 13 would make 5.
        for (int i = 0; i < tiles.Length; i++)
            using (Enter(order: i / Columns + i % Columns))
                ui.Show(tiles[i], content.Cell(i, Columns, (tiles.Length + Columns - 1) / Columns));
    }

    readonly record struct TileLook(Achievement Achievement, int Steps) : ILook
    {
        public bool IsWon => Steps == Achievement.Steps;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float left = 192;
            float room = width - left - Space.Margin;
            canvas.Slab(0, 0, width, height, IsWon ? Tone.Raised : Tone.Panel.Fade(0.94f), leftLeans: false);
            var medal = IsWon ? Tone.Coin : Tone.Raised;
            canvas.Slab(0, 0, 168, height, Brush.Down(0, medal, height, medal.Darker(0.3f)), leftLeans: false);
            Achievement.Icon.Paint(canvas, 74, height / 2, 80, IsWon ? Tone.Night : Tone.Off);
            canvas.Write(Achievement.Title, left, height * 0.25f, Face.Action, Tone.Chalk, maxWidth: room);
            canvas.Write(Achievement.Goal, left - 8, height * 0.49f, Face.Body, Tone.Muted, maxWidth: room);
            float y = height * 0.76f;
            // Progress in tenths, for a bar of ten stitches: 25 of 50 sixes fill 5. The float
            // factor keeps fractions, so 250 of 5000 runs fill half a stitch.
            float filled = 10f * Steps / Achievement.Steps;
            canvas.Stitches(left - 18, y - 9, room - 110, 18, 10, filled, IsWon ? Tone.Coin : Tone.Xp, Tone.Line.Fade(0.5f));
            string count = IsWon ? "WON" : $"{Steps}/{Achievement.Steps}";
            canvas.Write(count, width - 44, y, Face.Label, IsWon ? Tone.Coin : Tone.Muted, Align.Right, 130);
        }
    }
}
