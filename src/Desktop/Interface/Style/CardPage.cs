/*
 * Shows a row of slanted picture cards that enter by their index. Each entry holds a title, a note
 * and a function that paints the picture for whatever size the card has. Most pictures go through
 * Stand, which paints a backdrop and sets one prop on it, while Beach paints a scene of its own.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Picture cards: in the team's colour at rest, and lit when they have the focus.</summary>
static class CardPage
{
    static readonly TeamColors colors = new(new(0xFF1546D6), new(0xFFFF9A1F));

    static readonly (string Title, string Note, CardPicture Picture)[] cards =
    [
        ("QUICK\nMATCH", "2 to 50 overs", static (c, w, h) =>
            Stand(c, w, h, static (c, x, y) => c.Helmet(x, y, 230, colors.First, colors.Second))
        ),
        ("TOURNAMENTS", "Semi-final next", static (c, w, h) => Stand(c, w, h, static (c, x, y) => c.Trophy(GameData.CUP_WC, x, y, 210))),
        ("CHALLENGES", "3 of 12 done", static (c, w, h) => Stand(c, w, h, static (c, x, y) => c.Target(x, y, 78, Tone.Danger))),
        ("LIVE\nEVENTS", "2 open now", static (c, w, h) => Stand(c, w, h, static (c, x, y) => c.Floodlight(x, y, 170, Tone.Muted))),
        ("NETS", "Practise", static (c, w, h) => Stand(c, w, h, static (c, x, y) => c.Stumps(x, y + 100, 180, Tone.Coin))),
        ("BEACH", "Free play", Beach),
    ];

    public static void Show(Ui ui)
    {
        const float height = 400;
        // The sideways shift of a slanted edge over the card's whole height.
        const float lean = height * Space.Lean;
        float x = Space.Margin;
        float age = ui.Since("cards");
        ui.Ground(colors.First);
        ui.Header("CARDS", "Any picture belongs to the team");
        for (int i = 0; i < cards.Length; i++)
        {
            var (title, note, picture) = cards[i];
            // The first card is the wide one. The lean is added here and taken off again in the
            // step to the next card, so neighbouring slanted edges overlap by the lean less the
            // tight gap.
            float width = (i == 0 ? 380 : 230) + lean;
            var (away, seen) = Ease.Enter(age, i, 160);
            ui.Card(title, note, picture, colors, x, 360 + away, width, height, seen: seen);
            x += width - lean + Space.Tight;
        }
    }

    static void Stand(SKCanvas canvas, float width, float height, Action<SKCanvas, float, float> prop)
    {
        // The backdrop comes first, because the prop is painted over it.
        canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Raised, height * 0.6f, Tone.Muted));
        canvas.Lift(10, 0.7f);
        // On a card 400 high, the prop stands 20 right of the middle and 144 down.
        prop(canvas, width / 2 + height * 0.05f, height * 0.36f);
        canvas.Restore();
    }

    static void Beach(SKCanvas canvas, float width, float height)
    {
        // At a height of 400 the horizon lies at 204, and the beach drawing is placed 50 above it,
        // at 154.
        float horizon = height * 0.36f + 60;
        canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Xp.Darker(0.5f), height * 0.5f, Tone.Coin));
        canvas.Box(0, horizon, width, height, Tone.Xp.Darker(0.6f));
        canvas.Beach(width / 2 + height * 0.05f, horizon - 50, 230);
    }
}
