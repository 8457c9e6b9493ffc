/*
 * Draws a wedge on the map for each direction that NaturalDirections gives for a ball's length and
 * line. ShowNext takes the ball from the marker while it is open, and ShowLast takes it from the
 * planner once a ball bowled by hand is known. Both end in Show, which keeps the last result and
 * asks again only when the ball differs.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Rules.ComputerBatting;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Shows on the map where batsmen naturally hit the player's ball, so that he can place his fielders there.</summary>
sealed class HitFan(Host host)
{
    readonly PitchIndicator? marker = host.Scenes.Find<PitchIndicator>();
    readonly BowlingController? bowling = host.Scenes.Find<BowlingController>();

    (BallLength, float) shownBall;
    float[] ways = [];

    NaturalDirections Ways => field ??= new(host);

    /// <summary>For the ball that he is about to bowl.</summary>
    public void ShowNext(Ui ui, Box map)
    {
        if (marker is not { IsOpen: true } || bowling == null)
            return;
        var (length, target, _) = bowling.Planner.Foresee(marker.Position, marker.CurrentDirection);
        Show(ui, map, length, target.X);
    }

    /// <summary>For the ball that he has just bowled.</summary>
    public void ShowLast(Ui ui, Box map)
    {
        if (bowling is { IsPlayedByHand: true, Planner: var plan })
            Show(ui, map, plan.BallLength, plan.Target.X);
    }

    void Show(Ui ui, Box map, BallLength length, float line)
    {
        if (shownBall != (length, line))
        {
            // An unknown length clears the directions, so that the wedges of the ball before don't
            // stay on the map.
            shownBall = (length, line);
            ways = length == BallLength.UnKnown ? [] : Ways.Of(length, line);
        }
        foreach (float way in ways)
            ui.Show(new FanLook(way), map);
    }

    readonly record struct FanLook(float Way) : ILook
    {
        const float WidthDegrees = 48;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float rim = 7;
            using var light = Brush.Fill(Tone.Coin.Fade(0.62f));
            // Skia counts angles clockwise from the right, so 90 is taken off to make 0 point up:
            // a way of 0 sweeps from -114 to -66 degrees.
            canvas.DrawArc(new(rim, rim, width - rim, height - rim), Way - 90 - WidthDegrees / 2, WidthDegrees, useCenter: true, light);
        }
    }
}
