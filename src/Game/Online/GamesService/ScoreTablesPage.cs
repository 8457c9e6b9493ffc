/*
 * Draws the tables of ScoreTable.All side by side, each with its leader in a tall head and the
 * followers in rows below. LocalGamesService fills Records before it opens the page. OnOpened then
 * ranks them once into boards, and DrawContent paints only that ranking, so a score raised while
 * the page is open shows at the next opening.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Online.GamesService;

/// <summary>The best scores on this machine.</summary>
sealed class ScoreTablesPage() : MenuPage(ScreenLayer.Panel)
{
    /// <summary>
    /// Best cuts the ranking to this number and Paint draws as many places: one in the head, and
    /// five rows below it.
    /// </summary>
    const int Places = 6;

    BoardLook[] boards = [];

    public Dictionary<string, Dictionary<string, long>> Records { get; set; } = [];

    protected override string Title => "BEST SCORES";
    protected override string Note => "Of all who play on this machine";
    protected override bool HasTopBar => false;

    public override void GoBack() => Close();

    /// <summary>
    /// Best counts 0 for a player without an entry in a table, so he is still ranked. Equal scores
    /// keep the order of Records, as the sort is stable.
    /// </summary>
    protected override void OnOpened() => boards = [.. ScoreTable.All.Select(table => new BoardLook(table, Best(table)))];

    protected override void OnClosed() => Object.Destroy();

    protected override void DrawContent(Ui ui, Box content)
    {
        for (int i = 0; i < boards.Length; i++)
            using (Enter(order: i))
                ui.Show(boards[i], content.Column(i, boards.Length));
    }

    (string Name, long Score)[] Best(ScoreTable table) =>
        [
            .. Records
                .Select(player => (Name: player.Key, Score: player.Value?.GetValueOrDefault(table.Id) ?? 0))
                .OrderByDescending(static row => row.Score)
                .Take(Places),
        ];

    /// <summary>
    /// Rows needs at least one entry, because the head reads Rows[0] unchecked. ShowLeaderboards
    /// raises the current player's totals before it opens the page, which gives Records that entry.
    /// </summary>
    readonly record struct BoardLook(ScoreTable Table, (string Name, long Score)[] Rows) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float head = 400;
            float middle = width / 2;
            // With a height of 900, a step is (900 - 400) / 5 = 100. The row of place 1 then
            // starts at 404 and is 96 tall, which leaves a gap of 4, and its text is centred at
            // 452.
            float step = (height - head) / (Places - 1);
            canvas.Box(0, 0, width, head, Brush.Down(0, Tone.Line, head, Tone.Raised));
            canvas.Box(0, head - 6, width, 6, Tone.Coin);
            Table.Icon.Paint(canvas, middle, 76, 80, Tone.Coin);
            canvas.Write(Table.Title, middle, 156, Face.Action, Tone.Chalk, Align.Center);
            canvas.Write($"{Rows[0].Score}", middle, 252, Face.Hero, Tone.Chalk, Align.Center, width - Space.Margin);
            canvas.Write(Rows[0].Name, middle, 344, Face.Row, Tone.Coin, Align.Center, width - Space.Margin);
            for (int place = 1; place < Places; place++)
            {
                float top = head + (place - 1) * step + 4;
                float y = top + step / 2 - 2;
                canvas.Box(0, top, width, step - 4, Tone.Panel.Fade(0.94f));
                canvas.Write($"{place + 1}", Space.Wide, y, Face.Figure, Tone.Off, Align.Center);
                // A place that nobody holds still gets its panel and number.
                if (place >= Rows.Length)
                    continue;
                canvas.Write(Rows[place].Name, Space.Margin, y, Face.Row, Tone.Chalk, maxWidth: width - 200);
                canvas.Write($"{Rows[place].Score}", width - Space.Gap, y, Face.Figure, Tone.Chalk, Align.Right, 100);
            }
        }
    }
}
