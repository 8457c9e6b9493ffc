using SkiaSharp;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Selection;

/// <summary>Where everything stands on the two screens that choose players.</summary>
static class SelectionPage
{
    public const float Width = 1200,
        RowHeight = 66,
        Top = Space.Content + 36,
        Height = 11 * RowHeight - 6;

    const float CardLeft = 1264;

    public static SKRect Rows => new(Space.Margin, Space.Content, Space.Margin + Width, Top);

    public static void ShowPlayer(Ui ui, PlayerCard card)
    {
        var (away, seen) = Ease.Enter(ui.Since(card.Name), 0, 90);
        ui.Show(card, CardLeft + away, Space.Content, Ui.Width - Space.Margin - CardLeft, Top + Height - Space.Content, seen);
    }

    /// <summary>The button that confirms the choice; in a duel the time left stands beside it.</summary>
    public static bool Confirmed(Ui ui, Countdown countdown, bool enabled = true)
    {
        countdown.Show(ui);
        return ui.NextButton("OK", Icon.Check, enabled);
    }
}
