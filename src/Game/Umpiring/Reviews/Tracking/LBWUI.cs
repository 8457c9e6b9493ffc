using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>The panel of ball tracking: a row for each finding as it is made, and a line from the row to its mark.</summary>
static class LBWUI
{
    const float DotGap = 5;
    const float DotSize = 5;
    const float RingSize = 46;
    const float LevelPart = 72;

    public static void Show(Ui ui, LBWCamera camera, DRSController.Result onField, Finding? pitching, Finding? impact, Finding? wickets)
    {
        ui.Show(new TagLook("BALL TRACKING"), TagLook.Place(ui, 340));
        var column = Layout.Hud(ui).AtLeft(FindingLook.Width);
        ui.Show(FindingLook.OnField(onField), column.CutBottom(Space.Large, Space.Margin));
        // From the ground up, as the ball rises, so that the lines don't cross.
        ShowRow(ui, camera, "PITCHING", "not outside leg", pitching, column.CutBottom(Space.Large));
        ShowRow(ui, camera, "IMPACT", "in line", impact, column.CutBottom(Space.Large));
        ShowRow(ui, camera, "WICKETS", "hitting", wickets, column.CutBottom(Space.Large));
    }

    static void ShowRow(Ui ui, LBWCamera camera, string question, string detail, Finding? finding, Box row)
    {
        if (finding is not var (position, isInLine))
            return;
        float age = ui.Since(question);
        if (camera.ShowsLines && ui.SpotOf(camera.Eye, position) is { } mark)
            Connect(
                ui,
                new(row.Right - Space.Tight, row.MidY),
                mark,
                Ease.Settle(Ease.Part(age, TransitionTimes.Enter / 2, TransitionTimes.Count))
            );
        var (away, seen) = Ease.Enter(age, distance: 200);
        ui.Show(new FindingLook(question, detail, isInLine ? "YES" : "NO", isInLine), row.Moved(-away), seen);
    }

    /// <summary>A line that leaves its row level, then turns to the mark and ends in a ring around it.</summary>
    static void Connect(Ui ui, Vector2 begin, Vector2 mark, float drawn)
    {
        var bend = begin + new Vector2(LevelPart, 0);
        var way = mark - bend;
        float length = MathF.Min(LevelPart + way.Length() - RingSize / 2, Ui.Width);
        for (float along = 0; along < length * drawn; along += DotGap / 2)
        {
            var dot = along < LevelPart ? begin + new Vector2(along, 0) : bend + Vector2.Normalize(way) * (along - LevelPart);
            ui.Show(new RingLook(Line: DotSize / 2), dot.X - DotSize / 2, dot.Y - DotSize / 2, DotSize, DotSize);
        }
        ui.Show(new RingLook(Line: 4), mark.X - RingSize / 2, mark.Y - RingSize / 2, RingSize, RingSize, drawn);
    }

    readonly record struct RingLook(float Line) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var pen = Brush.Stroke(Tone.Coin, Line);
            canvas.DrawCircle(width / 2, height / 2, (width - Line) / 2, pen);
        }
    }
}
