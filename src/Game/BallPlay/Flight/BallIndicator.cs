using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// A glow on the screen that keeps the eye on a far ball. For a learner it becomes a ring, which turns green when it is time to swipe.
/// </summary>
sealed class BallIndicator : Component
{
    const float Size = 76;
    const float RipeSize = 84;

    // Nobody has to be shown a ball that is this large, in canvas units across.
    const float LargeBall = 26;

    BattingControls? batting;

    Ball Ball => field ??= Object.Require<Ball>();

    protected override void OnStart() => batting = Host.Scenes.Find<BattingControls>();

    protected override void OnShow(Ui ui)
    {
        var eye = Host.View.Camera;
        bool? isItTime = batting?.IsItTime;
        if (!(Ball.IsIndicated || isItTime != null) || ui.SpotOf(eye, Ball.Position) is not { } spot)
            return;
        bool isRipe = isItTime == true;
        float strength = isItTime != null ? 1 : Math.Clamp(2 - 2 * BallWidth(eye) / LargeBall, 0, 1);
        float size = isRipe ? RipeSize : Size;
        ui.Show(new Mark(IsRing: isItTime != null, isRipe), spot.X - size / 2, spot.Y - size / 2, size, size, isRipe ? 1 : 0.8f * strength);
    }

    float BallWidth(Camera eye) =>
        Ball.Radius * Ui.Height / (Vector3.Distance(eye.Position, Ball.Position) * MathF.Tan(eye.FieldOfView * MathF.PI / 360));

    readonly record struct Mark(bool IsRing, bool IsRipe) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (IsRing)
                PaintRing(canvas, SKRect.Create(8, 8, width - 16, height - 16));
            else
                PaintGlow(canvas, new SKPoint(width / 2, height / 2), width / 2);
        }

        void PaintRing(SKCanvas canvas, SKRect ring)
        {
            using var line = Brush.Stroke(IsRipe ? Tone.Good : Tone.Chalk, IsRipe ? 9 : 3);
            using var edge = Brush.Stroke(Tone.Night, 15);
            for (int quarter = 0; quarter < 4; quarter++)
            {
                if (IsRipe)
                    canvas.DrawArc(ring, quarter * 90 + 17, 56, false, edge);
                canvas.DrawArc(ring, quarter * 90 + 20, 50, false, line);
            }
        }

        // A soft ring, as a lamp has in the evening air.
        static void PaintGlow(SKCanvas canvas, SKPoint middle, float radius)
        {
            SKColor Light(byte strength) => SKColors.White.WithAlpha(strength);
            using var glow = new SKPaint
            {
                Shader = SKShader.CreateRadialGradient(
                    middle,
                    radius,
                    [Light(230), Light(80), Light(60), Light(130), Light(40), Light(0)],
                    [0, 0.34f, 0.50f, 0.62f, 0.74f, 1],
                    SKShaderTileMode.Clamp
                ),
            };
            canvas.DrawCircle(middle, radius, glow);
        }
    }
}
