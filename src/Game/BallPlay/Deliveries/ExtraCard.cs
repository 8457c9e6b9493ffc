using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Shows why a ball was a wide or a no-ball: where it passed the stumps, or where the bowler's foot came down.</summary>
sealed class ExtraCard : Component
{
    const float Top = 168;
    const float Width = 400;
    const float Height = 236;
    const float ShownFor = 3.5f;

    bool isShown;
    bool isNoBall;
    float ballX;
    float left;
    float right;

    /// <summary>The ball has passed at x, outside the limits.</summary>
    public void ShowWide(float x, float leftLimit, float rightLimit)
    {
        isNoBall = false;
        ballX = x;
        left = leftLimit;
        right = rightLimit;
        Show();
    }

    public void ShowNoBall()
    {
        isNoBall = true;
        Show();
    }

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        float seen = ui.Opened("extra", isShown);
        float x = ui.Window.Left + Space.Margin - (1 - seen) * 80;
        float y = ui.Window.Top + Top;
        if (isNoBall)
            ui.Show(new NoBallLook(), x, y, Width, Height, seen);
        else
            ui.Show(new WideLook(ballX, left, right), x, y, Width, Height, seen);
    }

    void Show()
    {
        isShown = true;
        CancelCalls();
        After(ShownFor, Hide);
    }

    static void Frame(SKCanvas canvas, float width, float height, string title)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.92f));
        canvas.Slab((height - 56) * Space.Lean, 0, width - (height - 56) * Space.Lean, 56, Tone.Coin);
        canvas.Write(title, width / 2 + 22, 28, Face.Action, Tone.Night, Align.Center);
    }

    /// <summary>The stumps as the bowler sees them, the space that a batsman can reach, and the ball outside.</summary>
    readonly record struct WideLook(float BallX, float Left, float Right) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float unit = 10;
            const float most = 14;
            float middle = width / 2;
            float ground = height - 28;
            Frame(canvas, width, height, "WIDE");
            canvas.Box(middle + Left * unit, 76, (Right - Left) * unit, ground - 76, Tone.Good.Fade(0.22f));
            canvas.Box(middle + Left * unit - 2, 76, 4, ground - 76, Tone.Chalk);
            canvas.Box(middle + Right * unit - 2, 76, 4, ground - 76, Tone.Chalk);
            for (int i = -1; i <= 1; i++)
                canvas.Box(middle + i * unit - 2.5f, ground - 7.1f * unit, 5, 7.1f * unit, Tone.Coin);
            canvas.Box(48, ground, width - 96, 4, Tone.Muted);
            using var ball = Brush.Fill(Tone.Danger);
            canvas.DrawCircle(middle + Math.Clamp(BallX, -most, most) * unit, ground - 4 * unit, 11, ball);
        }
    }

    /// <summary>The popping crease from the side, and a front foot that has left nothing behind it.</summary>
    readonly record struct NoBallLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float ground = height - 40;
            float crease = width * 0.42f;
            Frame(canvas, width, height, "NO-BALL");
            canvas.Box(48, ground, width - 96, 8, Tone.Good.Fade(0.35f));
            canvas.Box(crease - 5, ground - 4, 10, 16, Tone.Chalk);
            using var shoe = SKPath.ParseSvgPathData("M0 0 V-34 H30 L40 -18 L84 -12 Q96 -8 96 0 Z");
            using var leather = Brush.Fill(Tone.Danger);
            canvas.Save();
            canvas.Translate(crease + 22, ground);
            canvas.DrawPath(shoe, leather);
            canvas.Box(2, -84, 26, 54, Tone.Danger.Darker(0.3f));
            canvas.Restore();
        }
    }
}
