/*
 * Paints a reward as a slab with an icon, a signed amount, a name and a use. ShowEarnings builds
 * two of them, coins and XP, from the age of the page, so a caller has to draw it again in each
 * frame for the numbers to run.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>One reward of the match.</summary>
/// <param name="Use">What the player can do with it.</param>
readonly record struct RewardLook(Icon Icon, int Amount, string Name, string Use, SKColor Color) : ILook
{
    const float CountDelay = 0.5f;

    string Sign { get; init; } = "+";

    /// <summary>Shows coins and experience side by side. The numbers count up when the page has opened.</summary>
    public static void ShowEarnings(Ui ui, Box row, float age, int coins, string coinsName, int xp, string xpSign = "+")
    {
        // One share drives both numbers, so they reach their full amounts together. The casts
        // below cut off fractions: at a share of 0.5, 25 coins show as 12.
        float counted = Ease.Settle(Ease.Part(age, CountDelay, TransitionTimes.Count));
        ui.Show(
            new RewardLook(Icon.Coin, (int)(coins * counted), coinsName, "For leagues and kit", Tone.Coin),
            row.Column(0, 2, -Space.Tight)
        );
        // Only the XP take the caller's sign; the coins keep the default plus.
        ui.Show(
            new RewardLook(Icon.Star, (int)(xp * counted), "XP", "New levels open cups", Tone.Xp) { Sign = xpSign },
            row.Column(1, 2, -Space.Tight)
        );
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel);
        canvas.Slab(0, 0, 100, height, Color);
        Icon.Paint(canvas, 50, height / 2, 52, Tone.Night);
        canvas.Write($"{Sign}{Amount}", 124, height * 0.28f, Face.Head, Tone.Chalk, maxWidth: width - 160);
        canvas.Write(Name, 120, height * 0.59f, Face.Label, Tone.Chalk, maxWidth: width - 150);
        canvas.Write(Use, 116, height * 0.82f, Face.Label, Tone.Muted, maxWidth: width - 150);
    }
}
