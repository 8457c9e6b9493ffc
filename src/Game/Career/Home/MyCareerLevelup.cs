/*
 * Shows how far the career has come: the stage road, the progress bar and one box for each
 * objective. Show takes a snapshot of the visit, opens the panel and returns it, so that
 * Homecoming can wait for it to close. The drawing reads fill and marks afresh each time, and
 * AnimateLevelUp moves just these two, which is how the bar grows and the boxes get their marks.
 * Closing the panel stops the animation.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Career.Home;

/// <summary>Where the batsman stands on the road to the World Cup, and how far he is from his next stage.</summary>
sealed class MyCareerLevelup() : Screen(ScreenLayer.Panel)
{
    // After a match, the last fifth of the bar fills while he watches. Then the objectives are marked one by one.
    const float AnimatedShare = 0.2f;
    /// <summary>
    /// The fifth of the bar takes about 20 frames at this step. The limit of two seconds cuts in
    /// only when frames come slower than about ten a second.
    /// </summary>
    const float SharePerFrame = 0.01f;
    const float LongestFillSeconds = 2;
    const float SecondsPerMark = 0.5f;

    // A shorter bar just stands there.
    const float LowestAnimatedBar = 0.25f;

    StageProgress progress = null!;
    GoalLook[] goals = [];
    string title = "";
    int xps;
    /// <summary>
    /// The share of the bar that is drawn now, which lags behind progress.Overall while the
    /// animation runs.
    /// </summary>
    float fill;
    /// <summary>
    /// How many goals, from the left, already show their mark.
    /// </summary>
    int marks;

    public Screen Show(CareerVisit visit, bool showAnim)
    {
        progress = visit.Progress;
        // The first case that fits wins, so a promotion is announced before anything else.
        title =
            progress.IsPromoted ? "PROMOTED!"
            : visit.Career.matches_played == 0 ? "THE ROAD AHEAD"
            : visit.Retirement == Retirement.Over ? "A LONG ROAD"
            : "THE ROAD SO FAR";
        xps = ObjectiveCounts.Of(visit.Career).XPs;
        // A gain of 0 is not painted, so the figures from the last match appear only when coming
        // from one, and not after a promotion.
        goals =
        [
            .. Objective
                .Of(visit)
                .Select(goal => new GoalLook(goal.Icon, goal.Unit, $"{goal.Done} / {goal.Goal}", goal.Share)
                {
                    Gain = showAnim && !progress.IsPromoted ? goal.Gain : 0,
                }),
        ];
        // A tournament counts as one more goal, either won or not, so its share is 0 or 1 and
        // never between.
        if (progress.Stage.IsTournamentStage)
            goals =
            [
                .. goals,
                new(Icon.Trophy, "TOURNAMENT", progress.IsTournamentComplete ? "1 / 1" : "0 / 1", progress.IsTournamentComplete ? 1 : 0),
            ];
        // The finished state is set first. Without the animation it simply stays, with a
        // full-length bar and every goal marked.
        fill = progress.Overall;
        marks = goals.Length;
        // Starting a fifth lower, a bar of at least 0.25 begins no lower than 0.05, so the fill
        // can't go below zero.
        if (showAnim && progress.Overall >= LowestAnimatedBar)
            Run(AnimateLevelUp());
        Open();
        return this;
    }

    protected override void Draw(Ui ui)
    {
        ui.Ground(progress.IsPromoted ? Tone.Ball.Darker(0.35f) : Tone.Raised);
        ui.Header(title);
        ui.Write($"{xps} XPs", Layout.Title, Face.Head, Tone.Xp, Align.Right);
        var content = Layout.Content;
        using (Enter(from: 4 * Space.Margin))
            ui.Show(new RoadLook(progress.Stage), content.CutTop(330, Space.Gap));
        using (Enter(order: 2))
            DrawBar(ui, content.CutTop(112, Space.Gap));
        // Each box enters one step after its neighbour, and the goals left of marks are drawn as
        // marked.
        for (int i = 0; i < goals.Length; i++)
            using (Enter(order: 3 + i))
                ui.Show(goals[i] with { IsMarked = i < marks }, content.Column(i, goals.Length));
        if (ui.NextButton("CONTINUE"))
            Close();
    }

    /// <summary>
    /// Otherwise the routine could go on changing fill and marks after the panel is closed, and
    /// disturb the next Show.
    /// </summary>
    protected override void OnClosed() => StopRoutines();

    /// <summary>
    /// Both stage plates are cut off first, so the words and the bar lie between the current stage
    /// and the next.
    /// </summary>
    void DrawBar(Ui ui, Box box)
    {
        int number = progress.Stage.Number;
        ui.Show(new StageLook(number, IsReached: true), box.CutLeft(172));
        ui.Show(new StageLook(number + 1, IsReached: false), box.CutRight(172));
        var words = box.CutTop(56, Space.Tight);
        ui.Write("STAGE PROGRESS", words, Face.Row, Tone.Muted);
        ui.Write($"{MathF.Round(fill * 100)}%", words, Face.Head, Tone.Chalk, Align.Right);
        ui.Progress(fill, box, stitches: 40);
    }

    IEnumerator<Wait> AnimateLevelUp()
    {
        fill = progress.Overall - AnimatedShare;
        marks = 0;
        yield return Wait.Seconds(0.1f);
        // With an overall of 0.6 the bar climbs from 0.4 and stops just short of the end. The
        // exact value is set after the loop, which also covers a fill that ran out of time.
        for (float seconds = 0; fill + SharePerFrame < progress.Overall && seconds < LongestFillSeconds; seconds += Time.Delta)
        {
            fill += SharePerFrame;
            yield return Wait.Frame;
        }
        fill = progress.Overall;
        // Using the field as the counter shows each mark at once. With four goals the marks come
        // after 0, 0.5, 1 and 1.5 seconds; the last increment ends the loop and leaves all of them
        // marked.
        for (marks = 1; marks < goals.Length; marks++)
            yield return Wait.Seconds(SecondsPerMark);
    }

    readonly record struct StageLook(int Number, bool IsReached) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, IsReached ? Tone.Chalk : Tone.Panel.Fade(0.94f));
            canvas.Write("STAGE", width / 2 + 6, 22, Face.Label, IsReached ? Tone.Line : Tone.Muted, Align.Center);
            canvas.Write($"{Number}", width / 2 - 4, 72, Face.Title, IsReached ? Tone.Night : Tone.Chalk, Align.Center);
        }
    }

    readonly record struct GoalLook(Icon Icon, string Name, string Figures, float Share, bool IsMarked = false) : ILook
    {
        public int Gain { get; init; }

        public void Paint(SKCanvas canvas, float width, float height)
        {
            // A goal that is reached stays in the ordinary colour until its mark comes, so that
            // the animation doesn't give it away.
            bool isDone = IsMarked && Share >= 1;
            var color = isDone ? Tone.Good : Tone.Xp;
            canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.92f));
            Icon.Paint(canvas, 56, 56, 56, color);
            canvas.Write(Name, Space.Gap + 4, 122, Face.Row, Tone.Muted);
            canvas.Write(Figures, Space.Gap, 178, Face.Title, Tone.Chalk, maxWidth: width - 2 * Space.Gap);
            if (Gain > 0)
                canvas.Write($"+{Gain}", width - Space.Gap, 122, Face.Head, Tone.Coin, Align.Right);
            canvas.Box(0, height - 10, width, 10, Tone.Line);
            canvas.Box(0, height - 10, width * Share, 10, color);
            // Three states: no ring before the mark, an empty ring for an open goal, and a filled
            // one with a check for a goal that is reached.
            if (!IsMarked)
                return;
            using var ring = isDone ? Brush.Fill(Tone.Good) : Brush.Stroke(Tone.Line, 4);
            canvas.DrawCircle(width - 52, 54, 26, ring);
            if (isDone)
                Icon.Check.Paint(canvas, width - 52, 54, 32, Tone.Night);
        }
    }
}
