using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using static Zorvanta.Game.Screens.Curtain;

namespace Zorvanta.Game.Screens;

/// <summary>The curtain before and after a replay or a jump: leaning sheets rush in from the left, and leave to the right.</summary>
static class CurtainCloth
{
    // A strip in the second colour of the team runs ahead of the cloth.
    const float EdgeLeadSeconds = 0.06f;
    const float EdgeWidth = 50;

    // The word follows the cloth, and the line below it follows the word.
    const float WordDelaySeconds = 0.14f;
    const float LineDelaySeconds = 0.24f;

    // While the curtain is closed, word and ball go slowly on, in units a second.
    const float WordSpeed = 14;
    const float BallSpeed = 44;

    const float WordmarkHeight = 190;

    static readonly Box word = new(100, 330, 1720, 470);
    static readonly Box line = new(420, 868, 1080, 92);
    static readonly Box stumps = new(1290, -4, 480, 372);
    static readonly Box flight = new(200, 30, 1560, 400);

    /// <summary>Where the game's name stands when the curtain has nothing to announce.</summary>
    public static Box WordmarkPlace { get; } = Layout.Canvas.Centered(Wordmark.WidthFor(WordmarkHeight), WordmarkHeight);

    /// <param name="age">Seconds since it began to close.</param>
    /// <param name="gone">How far it has opened again, from 0 to 1.</param>
    public static void Show(Ui ui, EventType announced, CurtainCaption? caption, float age, float gone)
    {
        var (cloth, edge) = ColorsOf(announced, caption?.Team);
        float lean = ui.Window.Height * Space.Lean;
        var sheet = ui.Window.Inset(-lean, 0);
        using var leaving = ui.Shift(Ease.Rush(gone) * sheet.Width);
        ui.Show(new SheetLook(edge, edge), sheet.Moved(-StillAway(age, 0) * sheet.Width));
        ui.Show(
            new SheetLook(cloth, cloth.Darker(0.55f)),
            sheet.AtLeft(sheet.Width - lean - EdgeWidth).Moved(-StillAway(age, EdgeLeadSeconds) * sheet.Width)
        );

        float away = StillAway(age, WordDelaySeconds);
        if (announced == EventType.None)
        {
            ui.Show(new Wordmark(), WordmarkPlace.Moved(-away * 500), 1 - away);
            return;
        }
        if (announced == EventType.Wicket && caption is { IsWicketBroken: true })
            ui.Show(new StumpsLook(), stumps, 1 - away);
        else if (announced is EventType.Four or EventType.Sixer)
            ui.Show(new FlightLook(Climbs: announced == EventType.Sixer), flight.Moved(age * BallSpeed - away * 300), 1 - away);
        ui.Show(
            new WordLook(WordOf(announced), Tone.TextOn(cloth), ShadowOf(announced, cloth, edge)),
            word.Moved(age * WordSpeed - away * 500),
            1 - away
        );
        if (caption is { } whose)
            ui.Show(whose, line.Moved(StillAway(age, LineDelaySeconds) * sheet.Width));
    }

    static float StillAway(float age, float delay) => 1 - Ease.Settle(Ease.Part(age, delay, TransitionTimes.CurtainIn));

    static string WordOf(EventType announced) =>
        announced switch
        {
            EventType.Sixer => "SIX",
            EventType.Four => "FOUR",
            EventType.Wicket => "WICKET",
            _ => "REVIEW",
        };

    static (SKColor Cloth, SKColor Edge) ColorsOf(EventType announced, TeamBadge? team) =>
        (announced, team) switch
        {
            (EventType.Wicket, _) => (Tone.Danger, Tone.Danger.Darker(0.7f)),
            (_, { } side) => (side.Dusk, side.Dusk == side.Second ? side.First : side.Second),
            _ => (Tone.Raised, Tone.Ball),
        };

    // A pale shadow would run into the word.
    static SKColor ShadowOf(EventType announced, SKColor cloth, SKColor edge) =>
        announced == EventType.Wicket || edge.Brightness() > 0.85f || edge == cloth ? Tone.Night : edge;

    /// <summary>Because the sheet leans, it must be wider than the window to cover every corner.</summary>
    readonly record struct SheetLook(SKColor Top, SKColor Foot) : ILook
    {
        const float StripeStep = 600;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Brush.Ramp(0, 0, Top, 0, height, Foot));
            if (Top == Foot)
                return;
            for (float x = StripeStep / 2; x < width - StripeStep; x += StripeStep)
                canvas.Stripe(x, 0, 70 + x / 15, height, Top.Lighter(0.3f).Fade(0.1f));
        }
    }

    readonly record struct WordLook(string Word, SKColor Color, SKColor Shadow) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (canvas.TryNote(Word, width, height))
                return;
            canvas.Write(Word, width / 2 - 24, height / 2 + 14, Face.Curtain, Shadow, Align.Center, width - 160);
            canvas.Write(Word, width / 2 - 40, height / 2, Face.Curtain, Color, Align.Center, width - 160);
        }
    }

    /// <summary>The ball and its tail of stitches: a four runs along the ground, a six climbs.</summary>
    readonly record struct FlightLook(bool Climbs) : ILook
    {
        const float Radius = 100;
        const int Stitches = 16;

        public static float Bleed => 60;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float x = width - Radius - 30;
            float y = Climbs ? 120 : 165;
            float climb = Climbs ? 11 : 0;
            for (int i = 0; i < Stitches; i++)
            {
                float tall = Radius * (1.5f - i * 0.085f);
                float left = x - Radius - 70 - i * 58 - tall * Space.Lean / 2;
                canvas.Stripe(left, y - tall / 2 + (i + 2) * climb, 40 - i * 1.6f, tall, Tone.Chalk.Fade(0.8f - i * 0.05f));
            }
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
            canvas.Stumps(width / 2, height, height * 0.64f, Tone.Coin, isBroken: true);
            canvas.Restore();
        }
    }
}
