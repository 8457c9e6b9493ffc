using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A band with the tournament's emblem, two lines of words, its cup and the prize.</summary>
readonly record struct BannerLook(Competition Style, string Headline, string Terms, int Prize, CoinBalances Purses) : ILook
{
    public const float Height = 200;

    const float PrizeWidth = 560;
    const float WordsLeft = 256;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float fold = width - PrizeWidth;
        float room = fold - WordsLeft - Space.Margin;
        canvas.Box(0, 0, width, height, Brush.Ramp(0, 0, Style.Main, fold, 0, Style.Main.Darker(0.5f)));
        canvas.NamedEmblem(Style, 128, height / 2, height * 0.92f);

        // Two long team names get a smaller font instead of narrower letters.
        var face = Face.Title.Measure(Headline) > room * 1.25f ? Face.Head : Face.Title;
        canvas.Write(Headline, WordsLeft, height * 0.39f, face, Tone.Chalk, maxWidth: room);
        canvas.Write(Terms, WordsLeft, height * 0.72f, Face.Row, Tone.Chalk.Fade(0.85f), maxWidth: room);

        canvas.Slab(fold, 0, PrizeWidth, height, Tone.Night.Mix(Style.Main, 0.14f), rightLeans: false);
        canvas.Stripe(fold - 16, 0, 16, height, Style.Accent);
        canvas.Box(fold, 0, PrizeWidth, height, Brush.Glow(fold + 150, height / 2, height / 2, Style.Accent.Fade(0.3f)));
        canvas.Trophy(Style.Trophy, fold + 150, height / 2, height * 0.86f);
        string label = Purses == CoinBalances.Beach ? "BEACH COINS TO WIN" : "THE WINNER TAKES";
        canvas.Write(label, fold + 256, height * 0.33f, Face.Label, Tone.Muted);
        canvas.Purse(Prize, fold + 256, height * 0.6f, Face.Title);
    }
}
