/*
 * Shows the cups and medals of a career in a wooden cabinet. OpenAwardsGallery copies names and
 * counts out of the career into AwardsItem values and then opens the panel, so a later change to
 * the career shows only after it is called again. DrawContent paints the cabinet first, then the
 * medal's niche at the right and the cups in a grid beside it. An AwardsItem paints its own niche,
 * and its count decides whether that is lit.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Keepsakes;

/// <summary>
/// The trophy cabinet: a lit niche for each cup that he has won, a dark one for each that he hasn't, and one for his medals.
/// </summary>
sealed class MyCareerAwardsManager() : MenuPage(ScreenLayer.Panel)
{
    /// <summary>
    /// Six columns on two shelves give twelve niches, one for each entry in Cup.All; a further cup
    /// needs a larger grid.
    /// </summary>
    const int Columns = 6;
    const int Shelves = 2;
    const float Wood = 14;

    static readonly SKColor walnut = new(74, 44, 30);

    AwardsItem[] awards = [];
    /// <summary>
    /// Kept apart from awards, so that the medals don't count in the note about cups won.
    /// </summary>
    AwardsItem momAward;
    string title = "";
    string note = "";

    protected override string Title => title;
    protected override string Note => note;
    protected override bool HasTopBar => false;

    public void OpenAwardsGallery(MyCareerState career)
    {
        title = $"{PlayerName.Parse(career.name).Display}'S AWARDS";
        // Keeps the order of Cup.All, which is also the order of the niches from DrawContent. The
        // cup's key picks its count out of the career's record.
        awards = Array.ConvertAll(Cup.All, cup => new AwardsItem(
            cup.Name,
            cup.Trophy,
            CupsWon.GetAwardCount(cup.Key, career.tournament_cups_won)
        ));
        momAward = new("MAN OF THE MATCH", Trophy: null, career.momawards_won);
        // Counts the cups won at least once, not the wins: one cup won three times still gives "1
        // of 12 cups".
        note = $"{awards.Count(static award => award.IsWon)} of {awards.Length} cups";
        Open();
    }

    public override void GoBack() => Close();

    protected override void DrawContent(Ui ui, Box content)
    {
        using var entry = Enter();
        ui.Show(new CabinetLook(), content);
        var inside = content.Inset(Wood + Space.Tight);
        // The medal's 300 come off first, so the grid divides only the width that remains.
        ui.Show(momAward, inside.CutRight(300, Wood));
        for (int i = 0; i < awards.Length; i++)
            ui.Show(awards[i], inside.Cell(i, Columns, Shelves, Wood));
    }

    readonly record struct CabinetLook : ILook
    {
        public static float Bleed => 48;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(20, 0.7f);
            canvas.Box(0, 0, width, height, Brush.Down(0, walnut.Lighter(0.1f), height, walnut.Mix(Tone.Night, 0.3f)), corner: 6);
            canvas.Restore();
            canvas.Box(7, 7, width - 14, height - 14, Brush.Stroke(Tone.Coin.Fade(0.35f), 2));
        }
    }

    /// <param name="Trophy">Null for the medal.</param>
    readonly record struct AwardsItem(string Name, string? Trophy, int Count) : ILook
    {
        const float Shelf = 64;

        public bool IsWon => Count > 0;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float floor = height - Shelf;
            // Keeps the niche's painting inside its own box; the medal's ribbon, for one, starts
            // 20 above the top.
            canvas.ClipRect(SKRect.Create(width, height));
            canvas.Box(0, 0, width, floor, Brush.Down(0, Tone.Night, floor, IsWon ? Tone.Line : Tone.Panel));
            if (IsWon)
            {
                canvas.Box(0, 0, width, floor, Brush.Glow(width / 2, floor * 0.2f, floor * 0.85f, Tone.Coin.Lighter(0.5f).Fade(0.5f)));
                canvas.Box(width / 2 - 36, 0, 72, 5, Tone.Coin.Lighter(0.8f));
            }
            canvas.Box(
                0,
                floor - 22,
                width,
                22,
                Brush.Down(floor - 22, walnut.Mix(Tone.Night, 0.5f), floor, walnut.Lighter(IsWon ? 0.25f : 0))
            );
            // The prize stands 8 above the board's lower edge, so its foot overlaps the 22 high
            // board instead of floating over it.
            PaintPrize(canvas, width, floor - 8);
            PaintPlaque(canvas, width, floor);

            // One cup needs no number; medals are always counted.
            if (Count > (Trophy == null ? 0 : 1))
            {
                using var bubble = Brush.Fill(Tone.Chalk);
                canvas.DrawCircle(width - 42, 42, 32, bubble);
                canvas.Write($"{Count}", width - 42, 42, Face.Figure, Tone.Night, Align.Center, 52);
            }
        }

        void PaintPrize(SKCanvas canvas, float width, float floor)
        {
            // SrcIn keeps the shape of what is drawn but replaces its colours with one, so a prize
            // not yet won appears as a flat silhouette. The filter works on the whole layer, cup
            // or medal alike.
            using var shadow = SKColorFilter.CreateBlendMode(Tone.Raised, SKBlendMode.SrcIn);
            using var paint = new SKPaint { ColorFilter = IsWon ? null : shadow };
            canvas.SaveLayer(paint);
            if (Trophy == null)
                PaintMedal(canvas, width / 2, floor * 0.58f);
            else
                canvas.Trophy(Trophy, width / 2, floor * 0.57f, floor * 0.86f);
            canvas.Restore();
        }

        void PaintPlaque(SKCanvas canvas, float width, float top)
        {
            var brass = IsWon ? Tone.Coin : walnut.Lighter(0.12f);
            canvas.Box(0, top, width, Shelf, walnut.Mix(Tone.Night, 0.25f));
            canvas.Box(14, top + 13, width - 28, 40, Brush.Down(top, brass.Lighter(0.25f), top + Shelf, brass.Darker(0.2f)), corner: 3);
            // The brass plate runs from 13 to 53 below the top, so 33 is its middle.
            canvas.Write(Name, width / 2, top + 33, Face.Label, IsWon ? Tone.Night : Tone.Chalk.Fade(0.7f), Align.Center, width - 44);
        }

        static void PaintMedal(SKCanvas canvas, float x, float y)
        {
            const float radius = 104;
            using var left = Brush.Stroke(Tone.Ball.Darker(0.3f), 52);
            using var right = Brush.Stroke(Tone.Ball, 52);
            // The ribbons end 20 inside the disc, and the circles painted after them hide those
            // ends.
            canvas.DrawLine(x - 96, -20, x - 6, y - radius + 20, left);
            canvas.DrawLine(x + 96, -20, x + 6, y - radius + 20, right);
            using var rim = Brush.Ramp(x - radius, y - radius, Tone.Coin.Lighter(0.6f), x + radius, y + radius, Tone.Coin.Darker(0.4f));
            // Runs from dark to light, against the rim's light to dark, so that the face looks
            // sunk into the rim.
            using var face = Brush.Ramp(x - radius, y - radius, Tone.Coin.Darker(0.3f), x + radius, y + radius, Tone.Coin.Lighter(0.2f));
            canvas.DrawCircle(x, y, radius, rim);
            canvas.DrawCircle(x, y, radius - 14, face);
            // A dark star, slightly lower and to the right, leaves an edge under the light one and
            // makes it look raised.
            Icon.Star.Paint(canvas, x + 3, y + 2, 128, Tone.Coin.Darker(0.45f));
            Icon.Star.Paint(canvas, x, y - 2, 128, Tone.Coin.Lighter(0.55f));
        }
    }
}
