using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>
/// After a win, the cup in the team's colours, with confetti. After a defeat, a broken wicket in the dusk, and after a tie, one that
/// stands.
/// </summary>
/// <param name="Trophy">The name of the trophy, or an empty text if the match was about none.</param>
/// <param name="MarginX">How far the window reaches beyond the canvas.</param>
readonly record struct ResultPictureLook(TeamBadge Team, PlayerResult Result, string Trophy, float MarginX, float MarginY) : ILook
{
    /// <summary>Where the picture ends at the foot of the canvas. From there, its edge leans to the right like everything else.</summary>
    public const float Fold = 986;

    static readonly SKColor dusk = new(0x3B, 0x40, 0x66);

    bool IsWon => Result == PlayerResult.Win;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float x = Ui.Width * 0.29f;
        const float y = Ui.Height * 0.52f;
        var light = Result == PlayerResult.Loose ? dusk : Team.Dusk;
        canvas.Box(0, 0, width, height, Brush.Down(0, light.Darker(0.25f), height, light.Darker(0.88f)));
        canvas.Translate(MarginX, MarginY);
        PaintRays(canvas, x, y, light.Lighter(0.35f).Fade(IsWon ? 0.55f : 0.2f));
        canvas.Box(x - 620, y - 620, 1240, 1240, Brush.Glow(x, y, 620, (IsWon ? SKColors.White : light).Fade(IsWon ? 0.5f : 0.3f)));
        canvas.Lift(26, 0.6f);
        PaintPrize(canvas, x, y);
        canvas.Restore();
        if (IsWon)
            PaintConfetti(canvas);
        float foot = Fold - MarginY * Space.Lean;
        canvas.Slab(foot, -MarginY, width * 2, height, Tone.Night.Mix(light, 0.12f));
        canvas.Stripe(foot - 26, -MarginY, 26, height, IsWon ? Team.Second : light);
    }

    void PaintPrize(SKCanvas canvas, float x, float y)
    {
        if (Result != PlayerResult.Win)
        {
            bool isBroken = Result == PlayerResult.Loose;
            canvas.Stumps(x, y + 330, 540, new SKColor(0xD9, 0xDC, 0xEC), isBroken);
            canvas.Ball(x + 270, y + 262, 68, Tone.Ball, 30);
        }
        else if (Trophy != "")
            canvas.Trophy(Trophy, x, y, 840);
        else
        {
            canvas.Cup(x, y - 10, 800, Tone.Coin);
            canvas.Badge(Team, x, y - 190, 170);
        }
    }

    static void PaintRays(SKCanvas canvas, float x, float y, SKColor color)
    {
        const float reach = 2400;
        using var paint = Brush.Glow(x, y, 1300, color);
        for (int i = 0; i < 14; i++)
        {
            float from = i * MathF.PI / 7 + 0.1f;
            float to = from + MathF.PI / 16;
            using var builder = new SKPathBuilder();
            builder.MoveTo(x, y);
            builder.LineTo(x + MathF.Cos(from) * reach, y + MathF.Sin(from) * reach);
            builder.LineTo(x + MathF.Cos(to) * reach, y + MathF.Sin(to) * reach);
            builder.Close();
            using var ray = builder.Detach();
            canvas.DrawPath(ray, paint);
        }
    }

    void PaintConfetti(SKCanvas canvas)
    {
        SKColor[] colors = [Team.Second, Tone.Chalk, Team.First.Lighter(0.4f), Tone.Ball];
        var chance = new Random(7);
        for (int i = 0; i < 90; i++)
        {
            float size = 12 + 26 * chance.NextSingle();
            canvas.Save();
            canvas.Translate((chance.NextSingle() * 0.9f - 0.2f) * Ui.Width, chance.NextSingle() * Ui.Height);
            canvas.RotateDegrees(chance.NextSingle() * 180);
            canvas.Slab(0, 0, size, size * (0.3f + 0.5f * chance.NextSingle()), colors[i % 4]);
            canvas.Restore();
        }
    }
}
