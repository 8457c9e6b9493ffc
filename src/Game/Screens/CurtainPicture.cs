using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using static Zorvanta.Game.Screens.Curtain;

namespace Zorvanta.Game.Screens;

/// <summary>
/// What the curtain looks like: leaning sheets rush in from the left, the word lands, and everything leaves to the right. Beside a scene it
/// is only a band, which draws back to the left.
/// </summary>
static class CurtainPicture
{
    const float EdgeWidth = 50;

    // How far the sheet reaches beyond the window's corners: its edge is soft.
    const float Overlap = 24;

    // The logo stands in the sky of its picture.
    const float LogoHeight = 200;
    const float LogoRise = 270;
    const float SmallLogoHeight = 132;

    // Beside a scene it is a band in the lower corner, which leaves its hero this part of the width. The ground shimmers through it.
    const float HerosPart = 0.58f;
    const float BandHeight = 520;
    const float LogoBandHeight = 264;
    const float Thickness = 0.9f;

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
        var sheet = SheetOver(ui.Window);
        // A band goes back to where it came from: on the right it would sweep over whoever is seen next.
        using var leaving = ui.Shift((hasScene ? -Ease.Settle(gone) : Ease.Rush(gone)) * sheet.Width);
        if (!hasScene)
            ShowWhole(ui, sheet, new(backdrop, cloth), edge, age);
        else
            ShowBesideHero(ui, BandBesideHero(ui.Window, sprite), cloth, edge, age);

        float away = StillAway(age, 0.04f) * sheet.Width;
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
                : logo.Moved(0, -LogoRise);
            ui.Show(new Wordmark(), logo.Moved(-away));
            return;
        }
        if (sprite == EventType.Wicket)
            ui.Show(new StumpsLook(), stumps.Moved(-away));
        else if (sprite != EventType.Review)
            ui.Show(new FlightLook(Climbs: sprite == EventType.Sixer), flight.Moved(-away));
        ui.Show(new WordLook(WordOf(sprite), Tone.TextOn(cloth), ShadowOf(sprite, cloth, edge)), word.Moved(-away));
        if (caption is { } whose)
            ui.Show(whose, line.Moved(StillAway(age, 0.12f) * -sheet.Width));
    }

    /// <summary>What hides the picture of a scene. Its right side leans.</summary>
    public static Box BandBesideHero(Box window, EventType sprite)
    {
        var sheet = SheetOver(window);
        return sheet.AtLeft(sheet.Width - window.Width * HerosPart).AtBottom(sprite == EventType.None ? LogoBandHeight : BandHeight);
    }

    static Box SheetOver(Box window) => window.Inset(-window.Height * Space.Lean - Overlap, 0);

    static void ShowWhole(Ui ui, Box sheet, NightLook night, SKColor edge, float age)
    {
        var front = sheet.Moved(-StillAway(age, 0) * sheet.Width);
        ui.Show(night, front);
        ShowEdge(ui, front, edge);
    }

    static void ShowBesideHero(Ui ui, Box sheet, SKColor cloth, SKColor edge, float age)
    {
        var front = sheet.Moved(-StillAway(age, 0) * sheet.Width);
        ui.Show(new ClothLook(cloth.Fade(Thickness), cloth.Darker(0.7f).Fade(Thickness)), front);
        ShowEdge(ui, front, edge);
    }

    static void ShowEdge(Ui ui, Box front, SKColor edge) =>
        ui.Show(new EdgeLook(edge), front.AtRight(front.Height * Space.Lean + EdgeWidth).Moved(EdgeWidth));

    static float StillAway(float age, float delay) => 1 - Ease.Settle(Ease.Part(age, delay, TransitionTimes.CurtainIn));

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

    /// <summary>A picture of the game that leans as the cloth does, its sky a little darker behind the logo.</summary>
    readonly record struct NightLook(Postcard Picture, SKColor Cloth) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var outline = Brush.SlabPath(0, 0, width, height);
            canvas.Save();
            canvas.ClipPath(outline, SKClipOperation.Intersect, true);
            Picture.Paint(canvas, width, height);
            canvas.Box(0, 0, width, height, Brush.Down(0, Cloth.Fade(0.5f), height * 0.6f, Cloth.Fade(0)));
            canvas.Restore();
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
