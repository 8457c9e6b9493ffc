/*
 * Draws a fixed set of flakes, each a pure function of the age passed in. Scatter gives every
 * flake a column, a head start or delay, and a speed; Show turns these and the age into a
 * position, a colour and a turn step, and FlakeLook paints the result. Nothing changes between
 * frames, so the caller's age alone drives the motion.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Fixtures;

/// <summary>Paper in the champions' colours that keeps falling over the window.</summary>
sealed class Confetti
{
    const int Count = 110;
    const float Size = 30;

    // A flake is painted once for each of so many steps of its turn.
    const int TurnSteps = 12;

    readonly (float Across, float Down, float Speed)[] flakes = Scatter();

    public void Show(Ui ui, float age, TeamBadge team, Competition competition)
    {
        ReadOnlySpan<SKColor> colors = [team.First.Lighter(0.2f), team.Second, competition.Accent, Tone.Chalk];
        var window = ui.Window;
        for (int i = 0; i < flakes.Length; i++)
        {
            var (across, down, speed) = flakes[i];
            // Down lies between -0.5 and 0.5. A negative one puts the flake partway down at age 0,
            // while 0.4 at speed 1 holds it back for 0.4 / 0.16 = 2.5 seconds.
            float fallen = age * speed * 0.16f - down;
            if (fallen < 0)
                continue;
            float x = window.Left + across * window.Width * 0.66f + MathF.Sin(age * speed * 2 + i) * Size;
            // The remainder sends a flake back to the top: 1.25 falls become 0.25. The path starts
            // one flake above the window, so none pops into view.
            float y = window.Top - Size + fallen % 1 * (window.Height + Size);
            ui.Show(new FlakeLook(colors[i % colors.Length], (int)(age * speed * 14 + i) % TurnSteps), x, y, Size, Size);
        }
    }

    static (float, float, float)[] Scatter()
    {
        // The constant seed gives the same scatter each time.
        var chance = new Random(Count);
        return [.. Enumerable.Range(0, Count).Select(_ => (chance.NextSingle(), chance.NextSingle() - 0.5f, 0.7f + chance.NextSingle()))];
    }

    readonly record struct FlakeLook(SKColor Color, int TurnStep) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float turned = (float)TurnStep / TurnSteps;
            // Never below 0.2, so a flake seen edge-on stays a thin, darker strip.
            float facing = 0.2f + 0.8f * MathF.Abs(MathF.Cos(turned * MathF.Tau));
            canvas.Translate(width / 2, height / 2);
            canvas.RotateDegrees(turned * 180);
            canvas.Box(-width * 0.36f, -height * 0.2f * facing, width * 0.72f, height * 0.4f * facing, Color.Darker(0.3f * (1 - facing)));
        }
    }
}
