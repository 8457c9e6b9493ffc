/*
 * Paints seven stages of a career as stations along a horizontal road, with the current one larger
 * and lit. Paint works out which stage stands at the left end and draws the road first, so that
 * the dots from PaintStation cover it. A station has its prize above the road, its number on it,
 * and its name and age below.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Keepsakes;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>The stages behind and before the batsman as stations on a road, each with what it is played for and his age there.</summary>
readonly record struct RoadLook(CareerStage Current) : ILook
{
    const int Stations = 7;
    const int StagesBehind = 2;
    const float RoadY = 204;

    public static float Bleed => 32;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // At stage 5 the road starts with stage 3, and the current station is the third, centred
        // at 2.5 steps. At stages 1 and 2 the limit of 1 holds the start at the first stage, so
        // the current station stands further left.
        int first = Math.Max(Current.Number - StagesBehind, 1);
        float step = width / Stations;
        float currentX = (Current.Number - first + 0.5f) * step;
        canvas.Box(currentX, RoadY - 4, width - currentX, 8, Brush.Ramp(currentX, 0, Tone.Line, width, 0, Tone.Line.Fade(0.1f)));
        // Up to stage 3 the played stretch starts at the centre of station 1, since nothing comes
        // before it; from stage 4 on it runs in from the left edge.
        if (Current.Number > 1)
            canvas.Box(first == 1 ? step / 2 : 0, RoadY - 4, first == 1 ? currentX - step / 2 : currentX, 8, Tone.Ball);
        for (int i = 0; i < Stations; i++)
            PaintStation(canvas, new(first + i), (i + 0.5f) * step, step - Space.Near);
    }

    void PaintStation(SKCanvas canvas, CareerStage stage, float x, float room)
    {
        bool isCurrent = stage == Current;
        bool isAhead = stage.Number > Current.Number;
        // The glow starts 30 above the top of the look, which the Bleed of 32 has to cover.
        if (isCurrent)
            canvas.Box(x - 150, -30, 300, 300, Brush.Glow(x, 110, 140, Tone.Ball.Fade(0.55f)));
        PaintPrize(canvas, stage, x, isCurrent ? 164 : 112, isAhead ? 0.5f : 1);

        using var dot = Brush.Fill(
            isCurrent ? Tone.Chalk
            : isAhead ? Tone.Line
            : Tone.Ball
        );
        canvas.DrawCircle(x, RoadY, isCurrent ? 28 : 20, dot);
        canvas.Write($"{stage.Number}", x, RoadY, isCurrent ? Face.Figure : Face.Label, isCurrent ? Tone.Night : Tone.Chalk, Align.Center);
        var face = isCurrent ? Face.Action : Face.Row;
        float y = RoadY + 54;
        // Each line moves y down, so the age lands below the name however often it wraps: at 326
        // after two lines.
        foreach (string line in Brush.Wrap(stage.Name, face, room + 40))
        {
            canvas.Write(line, x, y, face, isCurrent ? Tone.Chalk : Tone.Muted, Align.Center, room);
            y += 34;
        }
        canvas.Write($"AGE {stage.Age}", x, y, Face.Label, isCurrent ? Tone.Chalk : Tone.Off, Align.Center);
    }

    static void PaintPrize(SKCanvas canvas, CareerStage stage, float x, float size, float opacity)
    {
        float y = RoadY - 40 - size / 2;
        using var fade = Brush.Fill(SKColors.White.Fade(opacity));
        // The layer fades the finished prize as one picture, so its overlapping parts don't show
        // through each other.
        canvas.SaveLayer(fade);
        if (Cup.Of(stage) is { } cup)
            canvas.Trophy(cup.Trophy, x, y, size);
        else if (stage.IsSeriesStage)
            canvas.Stumps(x, y + size / 2, size * 0.9f, Tone.Coin);
        else
            canvas.Bat(x, y, size * 1.1f, 24, Tone.Ball, Tone.Xp);
        canvas.Restore();
    }
}
