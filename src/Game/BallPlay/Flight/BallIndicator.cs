using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// Marks the ball on the screen. For a learner, a ring closes around a delivery and turns
/// green when it is time to swipe.
/// </summary>
sealed class BallIndicator : Component
{
    const float RingSize = 84;

    // How far the ring is open, in canvas units for each unit that the ball still has to fly, and at most.
    const float OpeningPerUnit = 0.9f;
    const float WidestOpening = 64;

    BattingControls? batting;

    Ball Ball => field ??= Object.Require<Ball>();
    BallLook Look => field ??= Object.Require<BallLook>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();

    protected override void OnStart() => batting = Host.Scenes.Find<BattingControls>();

    protected override void OnShow(Ui ui)
    {
        var eye = Host.View.Camera;
        float? untilSwipe = batting?.UntilSwipe;
        if (!Camera.ShowsPlay || !(Ball.IsIndicated || untilSwipe != null) || ui.SpotOf(eye, Look.SeenPlace) is not { } spot)
            return;
        if (untilSwipe is { } away)
            ShowRing(ui, spot, away);
        else
            BallMark.Show(ui, eye, Look.SeenPlace, Ball.Radius);
    }

    static void ShowRing(Ui ui, Vector2 spot, float untilSwipe)
    {
        float open = MathF.Min(OpeningPerUnit * untilSwipe, WidestOpening);
        for (int quarter = 0; quarter < 4; quarter++)
        {
            var (sin, cos) = MathF.SinCos((quarter + 0.5f) * MathF.PI / 2);
            ui.Show(new Quarter(quarter, IsRipe: untilSwipe == 0), Around(spot + new Vector2(cos, sin) * open, RingSize), 1);
        }
    }

    static Box Around(Vector2 spot, float size) => new Box(spot.X, spot.Y, 0, 0).Centered(size, size);

    readonly record struct Quarter(int Place, bool IsRipe) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var ring = SKRect.Create(8, 8, width - 16, height - 16);
            using var edge = Brush.Stroke(Tone.Night, IsRipe ? 15 : 8);
            using var line = Brush.Stroke(IsRipe ? Tone.Good : Tone.Chalk, IsRipe ? 9 : 4);
            canvas.DrawArc(ring, Place * 90 + 17, 56, false, edge);
            canvas.DrawArc(ring, Place * 90 + 20, 50, false, line);
        }
    }
}
