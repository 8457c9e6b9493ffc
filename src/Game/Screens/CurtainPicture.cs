using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using static Zorvanta.Game.Screens.Curtain;

namespace Zorvanta.Game.Screens;

/// <summary>
/// What the curtain looks like: a poster over the match, or beside a scene a card with a word. Both come and go with a clean cut: men who
/// shine through each other look like a fault wherever one stops the film.
/// </summary>
static class CurtainPicture
{
    // The logo stands across the foot of its picture, as on a film's poster: the heroes rise above it.
    const float LogoHeight = 156;
    const float LogoFoot = 84;

    // The card lies in the lower left corner, where nobody's face or hand is: a word, and under it whose it is.
    const float CardWidth = 720;
    const float WordHeight = 172;
    const float LineHeight = 80;
    const float Foot = 60;

    /// <summary>After these the next poster comes, if the curtain is still closed.</summary>
    public const float PosterSeconds = 1.5f;

    // So much larger than the window a poster is, and glides by.
    const float Overlap = 0.13f;

    /// <param name="backdrop">What the logo stands on.</param>
    /// <param name="age">Seconds for which this poster has been seen.</param>
    public static void Show(Ui ui, Postcard backdrop, EventType sprite, CurtainCaption? caption, bool hasScene, float age = 0)
    {
        var (cloth, edge) = ColorsOf(sprite, caption?.Team);
        if (!hasScene)
            ui.Show(new NightLook(backdrop), Gliding(ui.Window, age));
        if (sprite == EventType.None)
        {
            // Beside a scene, a word for a replay that nothing has led to would promise what isn't seen yet.
            if (!hasScene)
                ui.Show(new Wordmark(), LogoIn(ui.Window));
            return;
        }
        var card = CardBesideHero(ui.Window, sprite);
        var word = card.AtTop(MathF.Min(WordHeight, card.Height));
        ui.Show(new ClothLook(cloth, edge), word);
        ui.Show(new WordLook(WordOf(sprite), Tone.TextOn(cloth), SignOf(sprite, caption)), word);
        if (caption is { } whose)
            ui.Show(whose, card.AtBottom(LineHeight).Moved(-LineHeight * Space.Lean));
    }

    /// <summary>Where the logo stands on a poster.</summary>
    public static Box LogoIn(Box window) =>
        window.Centered(Wordmark.WidthFor(LogoHeight), LogoHeight) with
        {
            Top = window.Bottom - LogoFoot - LogoHeight,
        };

    /// <summary>What hides the picture of a scene. Its sides lean.</summary>
    public static Box CardBesideHero(Box window, EventType sprite)
    {
        float height = sprite == EventType.Review ? WordHeight : WordHeight + LineHeight;
        return new(Space.Margin, window.Bottom - Foot - height, CardWidth, height);
    }

    static Box Gliding(Box window, float age)
    {
        var (width, height) = (window.Width * (1 + Overlap), window.Height * (1 + Overlap));
        return new(window.Left - window.Width * Overlap * age / PosterSeconds, window.Bottom - height, width, height);
    }

    static string WordOf(EventType sprite) =>
        sprite switch
        {
            EventType.Sixer => "SIX",
            EventType.Four => "FOUR",
            EventType.Wicket => "WICKET",
            _ => "REVIEW",
        };

    static Sign SignOf(EventType sprite, CurtainCaption? caption) =>
        sprite switch
        {
            EventType.Four => Sign.Ball,
            EventType.Sixer => Sign.BallInAir,
            EventType.Wicket when caption is { IsWicketBroken: true } => Sign.BrokenStumps,
            _ => Sign.None,
        };

    static (SKColor Cloth, SKColor Edge) ColorsOf(EventType sprite, TeamBadge? team) =>
        (sprite, team) switch
        {
            (EventType.Wicket, _) => (Tone.Danger, Tone.Chalk),
            (_, { } side) => (side.Dusk, side.Dusk == side.Second ? side.First : side.Second),
            _ => (Tone.Raised, Tone.Ball),
        };

    enum Sign
    {
        None,
        Ball,
        BallInAir,
        BrokenStumps,
    }

    /// <summary>What a word stands on, with a hem of the team's other colour.</summary>
    readonly record struct ClothLook(SKColor Cloth, SKColor Edge) : ILook
    {
        // Of its height.
        const float Hem = 0.14f;

        public static float Bleed => 60;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(18, 0.6f);
            canvas.Slab(0, 0, width, height, Brush.Down(0, Cloth, height, Cloth.Darker(0.4f)));
            canvas.Restore();
            canvas.Stripe(0, 0, Hem * height, height, Edge);
        }
    }

    /// <summary>A picture of the game, its foot dark behind the logo.</summary>
    readonly record struct NightLook(Postcard Picture) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Picture.Paint(canvas, width, height);
            canvas.Box(0, 0, width, height, Brush.Down(height * 0.62f, Tone.Night.Fade(0), height, Tone.Night.Fade(0.8f)));
        }
    }

    /// <summary>The word, and behind it what has come of the ball.</summary>
    readonly record struct WordLook(string Word, SKColor Color, Sign Sign) : ILook
    {
        const float Radius = 48;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (canvas.Reads(Word, width, height))
                return;
            var letters = Face.Curtain with { Size = height * 0.92f };
            float signWidth = Sign == Sign.None ? 0 : 2 * Radius + Space.Gap;
            var (left, depth) = (height * 0.42f, height * 0.04f);
            float room = width - left - signWidth - height * Space.Lean - Space.Near;
            canvas.Write(Word, left + depth, height / 2 + depth, letters, Tone.Night.Fade(0.5f), maxWidth: room);
            float end = canvas.Write(Word, left, height / 2, letters, Color, maxWidth: room);
            float x = width - height * Space.Lean - Radius;
            if (Sign == Sign.BrokenStumps)
                canvas.Stumps(x - Space.Tight, height - Space.Near, height * 0.6f, Tone.Coin, broken: true);
            else if (Sign != Sign.None)
                PaintFlight(canvas, end + Space.Wide, x, height);
        }

        // The ball and its tail of stitches: a four runs along the ground, a six climbs.
        void PaintFlight(SKCanvas canvas, float from, float x, float height)
        {
            const float step = 30;
            float climb = Sign == Sign.BallInAir ? 0.22f : 0;
            float y = height / 2 - climb * height / 2;
            int stitch = 0;
            for (float left = x - Radius - step; left > from; left -= step)
            {
                float tall = Radius * (1.5f - stitch * 0.14f);
                canvas.Stripe(left - tall * Space.Lean / 2, y - tall / 2 + (x - left) * climb, 14, tall, Color.Fade(0.7f - stitch * 0.08f));
                stitch++;
            }
            canvas.Ball(x, y, Radius, Tone.Ball, 20);
        }
    }
}
