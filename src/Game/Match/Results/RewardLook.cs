/*
 * Paints one reward as a coloured field with an icon, beside it the signed amount and the name.
 * ShowEarnings places two of them in a row, coins in the first column and experience in the
 * second, and passes a growing share of the amounts as the page ages. Paint itself knows nothing
 * of the counting.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Results;

/// <summary>The rewards of the match.</summary>
readonly record struct RewardLook(Icon Icon, int Amount, string Name, SKColor Color) : ILook
{
    const float CountDelay = 0.5f;

    /// <summary>
    /// Private, so only code inside this type can set it; ShowEarnings does so for the experience.
    /// </summary>
    string Sign { get; init; } = "+";

    /// <summary>Coins and experience side by side. They count up when the page has opened.</summary>
    public static void ShowEarnings(Ui ui, Box row, float age, int coins, string coinsName, int xp, string xpSign = "+")
    {
        // The share stays at its start until age 0.5 and then runs up to 1. The casts below cut
        // off fractions: 75 coins at a share of 0.5 show as 37.
        float counted = Ease.Settle(Ease.Part(age, CountDelay, TransitionTimes.Count));
        ui.Show(new RewardLook(Icon.Coin, (int)(coins * counted), coinsName, Tone.Coin), row.Column(0, 2, -Space.Tight));
        ui.Show(new RewardLook(Icon.Star, (int)(xp * counted), "XP", Tone.Xp) { Sign = xpSign }, row.Column(1, 2, -Space.Tight));
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel);
        // Lies over the left 100 of the panel, and the icon is centred in it at 50.
        canvas.Slab(0, 0, 100, height, Color);
        Icon.Paint(canvas, 50, height / 2, 52, Tone.Night);
        canvas.Write($"{Sign}{Amount}", 122, height * 0.38f, Face.Head, Tone.Chalk, maxWidth: width - 160);
        canvas.Write(Name, 118, height * 0.76f, Face.Label, Tone.Muted, maxWidth: width - 150);
    }
}
