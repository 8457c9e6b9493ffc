using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>Shows what to do: the hand moves, and the control is framed.</summary>
static class CueWidget
{
    // The seconds of one round of a gesture, and how far the finger moves.
    const float RoundSeconds = 1.3f;
    const float Reach = 110;
    const int TrailDots = 9;

    // In degrees, clockwise from the top of the screen. They lead to the sides, because a swipe straight up would block the ball.
    static readonly float[] swipeAngles = [245, 110, 225, 130];

    // A bowler sees the hand over free grass at the right: so far from the middle of the window, and at this share of its height.
    const float BowlersHandX = 770;
    const float BowlersHandHeight = 0.6f;

    /// <param name="board">The words of the hint. A batsman sees his gestures below them, where there is only grass.</param>
    public static void Act(this Ui ui, HintCue cue, Box board, float seconds)
    {
        var middle = cue.Gesture switch
        {
            Gesture.Slide or Gesture.Swipe => new(board.MidX, board.Bottom + 1.5f * Reach),
            _ => new Vector2(ui.Window.MidX + BowlersHandX, ui.Window.Top + ui.Window.Height * BowlersHandHeight),
        };
        if (cue.Target?.Invoke(ui) is { } target)
        {
            ui.Show(new FrameLook(), target.Inset(-Space.Near, -12), 0.85f + 0.15f * MathF.Sin(seconds * MathF.Tau / RoundSeconds));
            middle = new(target.Right - Space.Wide, target.MidY);
        }
        if (ui.LastUsed != InputDevice.Pointer)
            return;
        if (cue.Gesture == Gesture.Tap)
            Tap(ui, middle, seconds / RoundSeconds % 1);
        else
            Drag(ui, cue.Gesture, middle, seconds / RoundSeconds);
    }

    static void Tap(Ui ui, Vector2 spot, float part)
    {
        float ripple = Ease.Part(part, 0.35f, 0.5f);
        if (ripple > 0)
        {
            ui.Show(new DotLook(), Around(spot, 44), 1 - ripple);
            ui.Show(new RingLook(), Around(spot, 104), MathF.Sin(ripple * MathF.PI));
        }
        float lifted = 1 - Ease.Rush(Ease.Part(part, 0, 0.35f)) + Ease.Cross(Ease.Part(part, 0.55f, 0.45f));
        Hand(ui, spot + new Vector2(14, 26) * lifted, 1);
    }

    static void Drag(Ui ui, Gesture gesture, Vector2 middle, float rounds)
    {
        float seen = gesture == Gesture.Swipe ? Ease.Part(rounds % 1, 0, 0.12f) - Ease.Part(rounds % 1, 0.8f, 0.2f) : 1;
        for (int dot = TrailDots - 1; dot >= 0; dot--)
        {
            // Each dot shows where the finger was a moment ago. That of a swipe began a fifth into the round.
            float earlier =
                gesture == Gesture.Swipe ? float.Lerp(rounds, MathF.Floor(rounds) + 0.2f, dot / (float)TrailDots) : rounds - dot * 0.04f;
            ui.Show(new DotLook(), Around(middle + OffsetOf(gesture, earlier), 44 - dot * 3), seen * (1 - dot / (float)TrailDots));
        }
        Hand(ui, middle + OffsetOf(gesture, rounds), seen);
    }

    /// <summary>Where the finger is at a time that is counted in rounds, measured from the middle of the gesture.</summary>
    static Vector2 OffsetOf(Gesture gesture, float rounds)
    {
        var (sin, cos) = MathF.SinCos(
            gesture == Gesture.Swipe ? float.DegreesToRadians(swipeAngles[(int)rounds % swipeAngles.Length]) : rounds * MathF.PI
        );
        return gesture switch
        {
            Gesture.Slide => new(sin * Reach, 0),
            Gesture.Circle => new Vector2(sin, -cos * 0.6f) * (Reach * 0.7f),
            _ => new Vector2(sin, -cos) * (Reach * (1.5f * Ease.Cross(Ease.Part(rounds % 1, 0.2f, 0.35f)) - 1)),
        };
    }

    static void Hand(Ui ui, Vector2 tip, float seen) =>
        ui.Show(new HandLook(), tip.X - HandLook.Tip.X, tip.Y - HandLook.Tip.Y, HandLook.Width, HandLook.Height, seen);

    static Box Around(Vector2 spot, float size) => new Box(spot.X, spot.Y, 0, 0).Centered(size, size);

    readonly record struct DotLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, Tone.Coin, width / 2);
    }

    readonly record struct RingLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var pen = Brush.Stroke(Tone.Coin, 6);
            canvas.DrawCircle(width / 2, height / 2, width / 2 - 4, pen);
        }
    }

    readonly record struct FrameLook : ILook
    {
        public static float Bleed => Space.Tight;

        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, Brush.Stroke(Tone.Coin, 6));
    }
}
