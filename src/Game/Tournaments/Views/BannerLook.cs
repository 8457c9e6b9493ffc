/*
 * Paints a wide banner in two parts: a coloured ramp with the emblem and two lines of words on the
 * left, and a prize panel of fixed width on the right. The panel's left edge is worked out first,
 * and the ramp, the words and the prize are placed from it. The panel is drawn over the ramp, so
 * the calls must keep their order.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A band with the tournament's emblem, two lines of words, its cup and the prize.</summary>
readonly record struct BannerLook(Competition Competition, string Headline, string Terms, int Prize, CoinBalances PrizeBalances) : ILook
{
    public const float Height = 200;

    const float PrizeWidth = 560;
    const float WordsLeft = 256;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float prizeLeft = width - PrizeWidth;
        // The words lie between the emblem and the prize panel. At a width of 1700, prizeLeft is
        // 1140 and room is 884 less the margin.
        float room = prizeLeft - WordsLeft - Space.Margin;
        canvas.Box(0, 0, width, height, Brush.Ramp(0, 0, Competition.Main, prizeLeft, 0, Competition.Main.Darker(0.5f)));
        canvas.NamedEmblem(Competition, 128, height / 2, height * 0.92f);

        // Two long team names get a smaller font instead of narrower letters.
        var face = Face.Title.Measure(Headline) > room * 1.25f ? Face.Head : Face.Title;
        // A headline up to a quarter wider than room keeps the larger face and relies on maxWidth
        // to fit.
        canvas.Write(Headline, WordsLeft, height * 0.39f, face, Tone.Chalk, maxWidth: room);
        canvas.Write(Terms, WordsLeft, height * 0.72f, Face.Row, Tone.Chalk.Fade(0.85f), maxWidth: room);

        canvas.Slab(prizeLeft, 0, PrizeWidth, height, Tone.Night.Mix(Competition.Main, 0.14f), rightLeans: false);
        canvas.Stripe(prizeLeft - 16, 0, 16, height, Competition.Accent);
        canvas.Box(prizeLeft, 0, PrizeWidth, height, Brush.Glow(prizeLeft + 150, height / 2, height / 2, Competition.Accent.Fade(0.3f)));
        canvas.Trophy(Competition.Trophy, prizeLeft + 150, height / 2, height * 0.86f);
        string label = PrizeBalances == CoinBalances.Beach ? "BEACH COINS TO WIN" : "THE WINNER TAKES";
        canvas.Write(label, prizeLeft + 256, height * 0.33f, Face.Label, Tone.Muted);
        canvas.CoinAmount(Prize, prizeLeft + 256, height * 0.6f, Face.Title);
    }
}
