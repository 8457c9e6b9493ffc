using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using static Zorvanta.Game.Screens.Curtain;

namespace Zorvanta.Game.Screens;

/// <summary>
/// What the curtain looks like: a poster that is faded in over the match and out again, or beside a scene a band with a word. Both are whole
/// in every frame: a picture that is only on its way looks like a fault wherever one stops the film.
/// </summary>
static class CurtainPicture
{
    const float EdgeWidth = 50;

    const float Overlap = 24;

    // The logo stands in the sky of its picture, on the left: the hero has the right.
    const float LogoHeight = 130;
    const float LogoRise = 410;
    const float SmallLogoHeight = 132;

    // Beside a scene it is a band in the lower corner, which leaves its hero this part of the width. The ground shimmers through it.
    const float HerosPart = 0.58f;
    const float BandHeight = 520;
    const float LogoBandHeight = 264;
    const float Thickness = 0.9f;

    // Seconds in which the poster is faded in, and out again: hardly more than a cut, for men who shine through each other look like a fault.
    const float CrossFade = 0.07f;

    static readonly Box word = new(20, 575, 1004, 360);
    static readonly Box line = new(70, 946, 864, 88);
    static readonly Box stumps = new(564, 280, 420, 280);
    static readonly Box flight = new(-216, 395, 1080, 400);

    /// <param name="backdrop">What the logo stands on.</param>
    /// <param name="age">Seconds since it began to close.</param>
    /// <param name="gone">How far it has opened again, from 0 to 1.</param>
    public static void Show(Ui ui, Postcard backdrop, EventType sprite, CurtainCaption? caption, bool hasScene, float age, float gone)
    {
        var (cloth, edge) = ColorsOf(sprite, caption?.Team);
        // A band comes and goes with the picture of its scene.
        if (hasScene && gone > 0)
            return;
        using var fading = ui.Fade(
            hasScene ? 1 : Ease.Part(age, 0, CrossFade) * (1 - Ease.Part(gone * TransitionTimes.CurtainOut, 0, CrossFade))
        );
        if (hasScene)
            ShowBand(ui, BandBesideHero(ui.Window, sprite), cloth, edge);
        else
            ui.Fill(new NightLook(backdrop, cloth));

        if (sprite == EventType.None)
        {
            float height = hasScene ? SmallLogoHeight : LogoHeight;
            var logo = Layout.Canvas.Centered(Wordmark.WidthFor(height), height);
            logo = hasScene
                ? logo with
                {
                    Left = line.Left,
                    Top = ui.Window.Bottom - (LogoBandHeight + height) / 2,
                }
                : logo with
                {
                    Left = line.Left,
                    Top = logo.Top - LogoRise,
                };
            ui.Show(new Wordmark(), logo);
            return;
        }
        if (sprite == EventType.Wicket)
            ui.Show(new StumpsLook(), stumps);
        else if (sprite != EventType.Review)
            ui.Show(new FlightLook(Climbs: sprite == EventType.Sixer), flight);
        ui.Show(new WordLook(WordOf(sprite), Tone.TextOn(cloth), ShadowOf(sprite, cloth, edge)), word);
        if (caption is { } whose)
            ui.Show(whose, line);
    }

    /// <summary>What hides the picture of a scene. Its right side leans.</summary>
    public static Box BandBesideHero(Box window, EventType sprite)
    {
        // It reaches beyond the window's corner: its left edge leans as well, and is soft.
        var sheet = window.Inset(-window.Height * Space.Lean - Overlap, 0);
        return sheet.AtLeft(sheet.Width - window.Width * HerosPart).AtBottom(sprite == EventType.None ? LogoBandHeight : BandHeight);
    }

    static void ShowBand(Ui ui, Box band, SKColor cloth, SKColor edge)
    {
        ui.Show(new ClothLook(cloth.Fade(Thickness), cloth.Darker(0.7f).Fade(Thickness)), band);
        ui.Show(new EdgeLook(edge), band.AtRight(band.Height * Space.Lean + EdgeWidth).Moved(EdgeWidth));
    }

    static string WordOf(EventType sprite) =>
        sprite switch
        {
            EventType.Sixer => "SIX",
            EventType.Four => "FOUR",
            EventType.Wicket => "WICKET",
            _ => "REVIEW",
        };

    static (SKColor Cloth, SKColor Edge) ColorsOf(EventType sprite, TeamBadge? team) =>
        (sprite, team) switch
        {
            (EventType.Wicket, _) => (Tone.Danger, Tone.Danger.Darker(0.7f)),
            (_, { } side) => (side.Dusk, side.Dusk == side.Second ? side.First : side.Second),
            _ => (Tone.Raised, Tone.Ball),
        };

    // A shadow in the team's second colour would run into the word where that is as pale.
    static SKColor ShadowOf(EventType sprite, SKColor cloth, SKColor edge) =>
        sprite == EventType.Wicket || edge.Brightness() > 0.85f || edge == cloth ? Tone.Night : edge;

    /// <summary>What a word stands on: striped, and darker at the foot.</summary>
    readonly record struct ClothLook(SKColor Top, SKColor Foot) : ILook
    {
        const float StripeStep = 600;

        public static int Stretch => 4;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Brush.Down(0, Top, height, Foot));
            for (float x = StripeStep / 2; x < width - StripeStep; x += StripeStep)
                canvas.Stripe(x, 0, 70 + x / 15, height, Top.Lighter(0.3f).Fade(0.1f));
        }
    }

    /// <summary>A picture of the game, its sky a little darker behind the logo.</summary>
    readonly record struct NightLook(Postcard Picture, SKColor Cloth) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            Picture.Paint(canvas, width, height);
            canvas.Box(0, 0, width, height, Brush.Down(0, Cloth.Fade(0.5f), height * 0.6f, Cloth.Fade(0)));
        }
    }

    /// <summary>The cloth's hem, with a line of light on it.</summary>
    readonly record struct EdgeLook(SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Brush.Down(0, Color, height, Color.Darker(0.25f)));
            canvas.Stripe(EdgeWidth + 10, 0, 6, height, Tone.Chalk.Fade(0.8f));
        }
    }

    readonly record struct WordLook(string Word, SKColor Color, SKColor Shadow) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (canvas.Reads(Word, width, height))
                return;
            float size = MathF.Min((width - 100) / Face.Curtain.Measure(Word), height / Face.Curtain.Size);
            canvas.Translate(width / 2 - 20, height / 2);
            canvas.Scale(size);
            canvas.Write(Word, 14, 14, Face.Curtain, Shadow, Align.Center);
            canvas.Write(Word, 0, 0, Face.Curtain, Color, Align.Center);
        }
    }

    /// <summary>The ball and its tail of stitches: a four runs along the ground, a six climbs.</summary>
    readonly record struct FlightLook(bool Climbs) : ILook
    {
        const float Radius = 100;

        public static float Bleed => 60;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float x = width - Radius - 30;
            float y = Climbs ? 120 : 165;
            float climb = Climbs ? 11 : 0;
            for (int i = 0; i < 16; i++)
            {
                float tall = Radius * (1.5f - i * 0.085f);
                float left = x - Radius - 70 - i * 58 - tall * Space.Lean / 2;
                canvas.Stripe(left, y - tall / 2 + (i + 2) * climb, 40 - i * 1.6f, tall, Tone.Chalk.Fade(0.8f - i * 0.05f));
            }
            canvas.ClipRect(new(x - Radius - Bleed, -Bleed, width + Bleed, height + Bleed)); // a shadow costs time for all that it may fall on
            canvas.Lift(20, 0.5f);
            canvas.Ball(x, y, Radius, Tone.Ball, 20);
            canvas.Restore();
        }
    }

    readonly record struct StumpsLook : ILook
    {
        public static float Bleed => 60;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(20, 0.5f);
            canvas.Stumps(width / 2, height, height * 0.64f, Tone.Coin, broken: true);
            canvas.Restore();
        }
    }
}
