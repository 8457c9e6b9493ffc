/*
 * Draws a flat ring at the batsman's feet while he has a marker and no replay is playing. OnShow
 * projects his position and a second point to the camera's right, and the gap between them sets
 * the ring's width, so it shrinks with distance. If either point has no spot on the screen,
 * nothing is drawn.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.Batting;

// The ring at the feet of the player's own batsman, and of his partner.
public sealed partial class Batsman
{
    // Ring sizes grow in steps, so that each is painted once.
    const float Across = 16,
        SizeStep = 16,
        Flat = 0.34f;

    BatsmanMarkerType marker = BatsmanMarkerType.NONE;

    public void SetBatsmanMarker(BatsmanMarkerType type) => marker = type;

    protected override void OnShow(Ui ui)
    {
        if (marker == BatsmanMarkerType.NONE || batting.IsReplayPlaying)
            return;
        var camera = Host.View.Camera;
        if (
            ui.SpotOf(camera, Object.Position) is not { } middle
            || ui.SpotOf(camera, Object.Position + camera.Right * Across) is not { } edge
        )
            return;
        // Rounds up to whole steps: a gap of 37 gives 3 steps, so a width of 48 and a height of 48
        // * 0.34, about 16.
        float width = MathF.Ceiling(MathF.Abs(edge.X - middle.X) / SizeStep) * SizeStep;
        ui.Show(
            new Ring(marker == BatsmanMarkerType.GREEN ? Tone.Good : Tone.Danger),
            middle.X - width / 2,
            middle.Y - width * Flat / 2,
            width,
            width * Flat,
            0.8f
        );
    }

    readonly record struct Ring(SKColor Colour) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var line = Brush.Stroke(Colour, 4);
            canvas.DrawOval(width / 2, height / 2, width / 2 - 4, height / 2 - 4, line);
        }
    }
}
