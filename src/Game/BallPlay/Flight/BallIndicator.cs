using SkiaSharp;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>A ring on the screen that keeps the eye on a far ball. It turns green for a learner when it is time to swipe.</summary>
sealed class BallIndicator : Component
{
    const float Size = 56;
    const float RipeSize = 84;

    BattingControls? batting;

    Ball Ball => field ??= Object.Require<Ball>();

    protected override void OnStart() => batting = Host.Scenes.Find<BattingControls>();

    protected override void OnShow(Ui ui)
    {
        bool? isItTime = batting?.IsItTime;
        if (!(Ball.IsIndicated || isItTime != null) || ui.SpotOf(Host.View.Camera, Ball.Position) is not { } spot)
            return;
        bool isRipe = isItTime == true;
        float size = isRipe ? RipeSize : Size;
        ui.Show(new Ring(isRipe), spot.X - size / 2, spot.Y - size / 2, size, size, isRipe ? 1 : 0.8f);
    }

    readonly record struct Ring(bool IsRipe) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var ring = SKRect.Create(8, 8, width - 16, height - 16);
            using var line = Brush.Stroke(IsRipe ? Tone.Good : Tone.Chalk, IsRipe ? 9 : 3);
            using var edge = Brush.Stroke(Tone.Night, 15);
            for (int quarter = 0; quarter < 4; quarter++)
            {
                if (IsRipe)
                    canvas.DrawArc(ring, quarter * 90 + 17, 56, false, edge);
                canvas.DrawArc(ring, quarter * 90 + 20, 50, false, line);
            }
        }
    }
}
