/*
 * Draws wedges on a map of the field for the delivery that is being planned. Show takes the
 * marker's position and direction, asks the planner for the length and target they lead to, and
 * turns these into directions through NaturalWays. Each direction becomes one FanLook.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.ComputerBatting;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Hud;

/// <summary>Shows on the map where the ball that the player is about to bowl likes to be hit: he wants his men there.</summary>
sealed class HitFan(Host host)
{
    /// <summary>
    /// Both are looked up once, when this object is made: if either is absent then, Show draws
    /// nothing.
    /// </summary>
    readonly PitchIndicator? marker = host.Scenes.Find<PitchIndicator>();
    readonly BowlingController? bowling = host.Scenes.Find<BowlingController>();

    NaturalWays Ways => field ??= new(host);

    public void Show(Ui ui, Box map, float seen)
    {
        if (marker is not { IsOpen: true } || bowling == null)
            return;
        var (length, target, _) = bowling.Planner.Foresee(marker.Position, marker.CurrentDirection);
        if (length != BallLength.UnKnown)
            foreach (float way in Ways.Of(length, target.X))
                ui.Show(new FanLook(way), map, seen);
    }

    readonly record struct FanLook(float Way) : ILook
    {
        // Degrees.
        const float Wide = 48;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float rim = 7;
            using var light = Brush.Fill(Tone.Coin.Fade(0.45f));
            // Skia counts angles clockwise from the right, so 90 is taken off to make 0 point up.
            // A way of 0 runs from -114 to -66.
            canvas.DrawArc(new(rim, rim, width - rim, height - rim), Way - 90 - Wide / 2, Wide, useCenter: true, light);
        }
    }
}
