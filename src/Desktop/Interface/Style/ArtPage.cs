/*
 * Lays out icons, props and trophies in fixed grids below the header, with the wordmark at the top
 * right. Show walks through the three static arrays, works out each place from the index, and
 * hands the Ui a small look that paints one item within its cell. The order in an array is the
 * order on the page, and the distances between the blocks limit how many rows each can have.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>All pictograms, the poster drawings for cards and rewards, and the name of the game.</summary>
static class ArtPage
{
    /// <summary>
    /// These 34 icons fill two rows of 17. A third row would begin at 384 and run into the props at
    /// 388.
    /// </summary>
    static readonly Icon[] icons =
    [
        Icon.Next,
        Icon.Back,
        Icon.Up,
        Icon.Down,
        Icon.Plus,
        Icon.Minus,
        Icon.Check,
        Icon.Close,
        Icon.Pause,
        Icon.Play,
        Icon.Home,
        Icon.Again,
        Icon.Gear,
        Icon.Person,
        Icon.Lock,
        Icon.Star,
        Icon.Info,
        Icon.Signal,
        Icon.Energy,
        Icon.Coin,
        Icon.Token,
        Icon.Store,
        Icon.Film,
        Icon.Gift,
        Icon.Calendar,
        Icon.Bat,
        Icon.Ball,
        Icon.AllRounder,
        Icon.Glove,
        Icon.Stumps,
        Icon.Trophy,
        Icon.Captain,
        Icon.Loft,
        Icon.Run,
    ];

    static readonly TeamColors colors = new(new(0xFF1546D6), new(0xFFFF9A1F));

    /// <summary>
    /// Each drawing is centred on or measured from the origin and scaled by size, so PropCell can
    /// put it anywhere by moving the canvas. The array keeps the delegates, so two cells made from
    /// the same entry compare equal.
    /// </summary>
    static readonly Action<SKCanvas, float>[] props =
    [
        static (c, size) => c.Ball(0, 0, size * 0.4f, Tone.Ball, 15),
        static (c, size) => c.Bat(0, 0, size * 1.1f, 35, colors.Second, colors.First),
        static (c, size) => c.Stumps(0, size / 2, size * 0.9f, Tone.Coin),
        static (c, size) => c.Stumps(0, size / 2, size * 0.7f, Tone.Coin, true),
        static (c, size) => c.Helmet(0, 0, size, colors.First, colors.Second),
        static (c, size) => c.Floodlight(0, 0, size * 0.9f, Tone.Muted),
        static (c, size) => c.Target(0, 0, size * 0.45f, Tone.Danger),
        static (c, size) => c.Net(-size / 2, -size / 2, size, size, Tone.Chalk),
        static (c, size) => c.Beach(0, 0, size * 0.9f),
        static (c, size) => c.Coin(0, 0, size * 0.4f),
        static (c, size) => c.CoinHeap(0, 0, size, 6),
        static (c, size) => c.Token(0, 0, size * 0.8f),
        static (c, size) => c.EnergyBolt(0, 0, size * 0.9f),
    ];

    /// <summary>
    /// These stand in a single row that doesn't wrap, so a longer list runs on to the right.
    /// </summary>
    static readonly string[] trophies =
    [
        GameData.CUP_PLC,
        GameData.CUP_PPL,
        GameData.CUP_BSL,
        GameData.CUP_APL,
        GameData.CUP_COF,
        GameData.CUP_WC,
        GameData.CUP_WCT20,
        GameData.CUP_ASIA,
        GameData.CUP_CHAMPIONS_LEAGUE,
        GameData.CUP_STREET,
        GameData.CUP_SCHOOL,
        GameData.CUP_CLUB,
        GameData.CUP_U19WC,
        GameData.CUP_NATIONAL,
        GameData.CUP_KNOCKOUT,
    ];

    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("ICONS AND PROPS");
        // The width is taken off the right edge, 1856, so the wordmark ends there whatever its
        // width is.
        ui.Show(new Wordmark(), 1856 - Wordmark.WidthFor(72), 48, Wordmark.WidthFor(72), 72);
        // Whole-number division picks the row: icon 20 stands in column 3 of row 1, at margin +
        // 315 and 152 + 116 = 268.
        for (int i = 0; i < icons.Length; i++)
            ui.Show(new IconCell(icons[i]), Space.Margin + i % 17 * 105, 152 + i / 17 * 116, 104, 112);
        // Seven to a row: prop 9 stands in column 2 of row 1, at margin + 512 and 576. Two rows
        // end at 760, just above the trophies at 772.
        for (int i = 0; i < props.Length; i++)
            ui.Show(new PropCell(props[i]), Space.Margin + i % 7 * 256, 388 + i / 7 * 188, 250, 184);
        for (int i = 0; i < trophies.Length; i++)
            ui.Show(new TrophyCell(trophies[i]), Space.Margin + i * 119, 772, 118, 170);
    }

    readonly record struct IconCell(Icon Icon) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Icon.Paint(canvas, width / 2, 32, 52, Tone.Chalk);
            canvas.Write(Icon.ToString(), width / 2, 84, Face.Label, Tone.Muted, Align.Center, width - 4);
        }
    }

    readonly record struct PropCell(Action<SKCanvas, float> Draw) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The props draw around zero, so zero has to be the middle of the cell first.
            canvas.Translate(width / 2, height / 2);
            canvas.Lift(8);
            Draw(canvas, height * 0.85f);
            canvas.Restore();
        }
    }

    readonly record struct TrophyCell(string Name) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Trophy(Name, width / 2, 62, 112);
            // The ending is dropped to shorten the label; a name without it is written whole.
            canvas.Write(Name.Replace("_cup", ""), width / 2, height - 24, Face.Label, Tone.Muted, Align.Center, width - 8);
        }
    }
}
