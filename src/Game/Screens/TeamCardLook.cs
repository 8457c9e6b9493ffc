using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>The card behind a <see cref="TeamCarousel"/>: the team's colours, name and ranks.</summary>
readonly record struct TeamCardLook(TeamBadge Team, string Name, int Average, int Batting, int Bowling, CarouselSide Side) : ILook
{
    /// <summary>The middle of the flag or crest, as a share of the height.</summary>
    public const float SignAt = 0.39f;

    /// <summary>The middle of a card with one leaning edge lies a little away from that edge.</summary>
    public static float MiddleShift(CarouselSide side, float height) =>
        side switch
        {
            CarouselSide.Left => -height * Space.Lean / 4,
            CarouselSide.Right => height * Space.Lean / 4,
            _ => 0,
        };

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float middle = width / 2 + MiddleShift(Side, height);
        PaintCloth(canvas, width, height, middle);
        canvas.Write(Name.ToUpperInvariant(), middle, height * 0.70f, Face.Title, Tone.Chalk, Align.Center, width - 300);

        float y = height * 0.82f;
        canvas.Write("AVERAGE RANK", middle - 64, y, Face.Row, Tone.Chalk.Fade(0.85f), Align.Right);
        canvas.Write($"{Average}", middle - 16, y, Face.Head, Tone.Chalk, Align.Center);
        canvas.Stitches(middle + 32, y - 12, 200, 24, 10, MathF.Round(Average / 10f), Tone.Chalk, Tone.Night.Fade(0.45f));
        canvas.Write($"BATTING {Batting}   ·   BOWLING {Bowling}", middle, height * 0.91f, Face.Row, Tone.Chalk.Fade(0.7f), Align.Center);
    }

    void PaintCloth(SKCanvas canvas, float width, float height, float middle)
    {
        bool isRight = Side == CarouselSide.Right;
        using var outline = Brush.SlabPath(0, 0, width, height, isRight, Side == CarouselSide.Left);
        canvas.Save();
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(0, 0, width, height, Brush.Down(0, Team.First.Lighter(0.05f), height, Team.First.Darker(0.62f)));

        // The short name, huge and cut by the edge, gives every team its own pattern.
        canvas.Save();
        canvas.Translate(middle, height * 0.4f);
        canvas.Scale(1.2f);
        canvas.Write(Team.Id, 0, 0, Face.Curtain, Team.First.Lighter(0.5f).Fade(0.13f), Align.Center);
        canvas.Restore();

        canvas.Box(0, 0, width, height * 0.8f, Brush.Glow(middle, height * SignAt, height * 0.4f, SKColors.White.Fade(0.22f)));
        canvas.Box(0, height / 2, width, height / 2, Brush.Down(height * 0.52f, Tone.Night.Fade(0), height * 0.78f, Tone.Night.Fade(0.5f)));
        canvas.Stripe(isRight ? 0 : width - height * Space.Lean - 22, 0, 22, height, Team.Second);
        canvas.Restore();
    }
}
