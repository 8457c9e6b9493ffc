/*
 * Lays out the score display anew at each Draw, from the panels and the current snapshot.
 * DrawStrip cuts one box from both ends until the over is left in between, and DrawOver fills that
 * with balls. DrawChase puts the task or the chase above it. Nothing is painted here directly:
 * looks are handed to the Ui with their boxes.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Hud;

/// <summary>
/// The score in the lower corners of the picture: the batting side at the left, the over and its bowler at the right. Each part is a look
/// of its own, so that a run repaints only the score.
/// </summary>
sealed class ScoreStrip() : Screen(ScreenLayer.Overlay)
{
    const float TeamWidth = 166;
    const float ScoreWidth = 244;
    const float BattersWidth = 316;
    const float OverWidth = 268;
    const float BowlerWidth = 270;
    const float BadgeWidth = 96;
    const float WidestBall = 38;
    const float TaskWidth = 640;
    const float FreeHitWidth = 340;

    /// <summary>
    /// These four are found at first use and kept from then on.
    /// </summary>
    ScorePanel Panel => field ??= Require<ScorePanel>();
    BallInformationPanel ThisOver => field ??= Require<BallInformationPanel>();
    ShownScore Shown => field ??= Require<ShownScore>();
    ScoreController Scorer => field ??= Require<ScoreController>();

    protected override void Draw(Ui ui)
    {
        // The share by which the strip is open. It stays above 0 while the strip closes, so
        // drawing goes on until it has slid away.
        float seen = ui.Opened("score strip", Panel.IsShown);
        if (seen == 0 || Panel.Flag.Length == 0)
            return;
        var strip = ScoreCorners.Strip(ui);
        // At 0 the strip would stand its whole height, and the margin below it, further down, just
        // under the window's edge; at 1 it is in place.
        using (ui.Shift(0, (1 - Ease.Settle(seen)) * (ui.Window.Bottom - strip.Top), seen))
        {
            DrawStrip(ui, strip, Shown.Now);
            DrawChase(ui, Shown.Now);
        }
        float freeHit = ui.Opened("free hit", Panel.IsShown && Shown.IsFreeHit);
        // The banner comes down from 120 above its place. It stands outside the shift, so it does
        // not move with the strip.
        ui.Show(new FreeHitLook(), HudLayout.Banner(ui, FreeHitWidth).Moved(0, (Ease.Settle(freeHit) - 1) * 120), freeHit);
    }

    void DrawStrip(Ui ui, Box strip, in ScoreSnapshot score)
    {
        // Negative, because the sides of the slabs lean: neighbouring boxes must overlap for their
        // slanted edges to meet.
        float overlap = -strip.Height * Space.Lean;
        var batting = TeamBadge.Of(Host, Panel.Flag);
        var bowling = TeamBadge.Of(Host, Scorer.GetScore().GetBowlingTeam().flag).Beside(batting);
        // Both surfaces are measured before the first cut, since each cut takes its part off the
        // strip. Three parts meet at two seams, hence twice the overlap.
        ui.Surface("score strip", strip.AtLeft(TeamWidth + ScoreWidth + BattersWidth + 2 * overlap));
        ui.Surface("this over", strip.AtRight(OverWidth + BowlerWidth + BadgeWidth + 2 * overlap));
        ui.Show(new StripLooks.BattingTeam(batting), strip.CutLeft(TeamWidth, overlap));
        ui.Show(new StripLooks.Total(score.RunsWickets, score.Played, score.Length), strip.CutLeft(ScoreWidth, overlap));
        ui.Show(new StripLooks.Batters(score.First, score.Second), strip.CutLeft(BattersWidth, overlap));
        // From the right the badge goes first, then the bowler; what remains ends where the over
        // has to end.
        ui.Show(new StripLooks.BowlingTeam(bowling), strip.CutRight(BadgeWidth, overlap));
        var (bowler, striker) = (ThisOver.BowlerInfo.Bowler, ThisOver.BowlerInfo.Striker);
        ui.Show(new StripLooks.Bowler(bowler, striker, score.Bowler), strip.CutRight(BowlerWidth, overlap));
        DrawOver(ui, strip.AtRight(OverWidth), score.ThisBall);
    }

    void DrawOver(Ui ui, Box box, BallRecord? thisBall)
    {
        var balls = ThisOver.GeBallInfoItems();
        // A long over shrinks its balls to fit: with eight, even the full 268 would leave only
        // 33.5 for each, below the 38 allowed.
        float step = MathF.Min((box.Width - 2 * Space.Near) / balls.Count, WidestBall);
        var row = box.Centered(step * balls.Count, step);
        ui.Show(new StripLooks.Over(), box);
        for (int i = 0; i < balls.Count; i++)
        {
            var ball = new StripLooks.Ball(balls[i].Ball, IsLive: balls[i].IsNext);
            // While the ball is live, its cell counts the runs being run, with anything below 0
            // shown as 0. Only afterwards may the snapshot's word replace the record.
            if (i == ThisOver.CurrentBallIndex && Shown.IsBallLive)
                ball = new(new BallRecord(Math.Max(Shown.RunsRun, 0)), IsLive: true);
            else if (i == ThisOver.CurrentBallIndex && thisBall != null)
                ball = new(thisBall);
            ui.Show(ball, row.Column(i, balls.Count, gap: 0).Inset(2));
        }
    }

    /// <summary>The runs that the chase needs stay in sight; beside them the target and the run rates take turns.</summary>
    void DrawChase(Ui ui, in ScoreSnapshot score)
    {
        // A message takes the whole place of the chase, so the two are never drawn together.
        if (Panel.Message.Length > 0)
        {
            ui.Show(new TaskLook(Panel.Message), ScoreCorners.Above(ui, HudLayout.TaskHeight).AtLeft(TaskWidth));
            return;
        }
        if (score.Needed == "")
            return;
        var line = ScoreCorners.Above(ui, ScoreCorners.LineHeight);
        // The line is passed by reference: each call cuts its words off the left, and the next one
        // starts where they end.
        DrawLine(ui, ref line, new(score.Needed, IsTask: true));
        if (Panel.ShowsRunsNeeded || score.CurrentRunRate == "")
            DrawLine(ui, ref line, new(Panel.Target));
        else
        {
            DrawLine(ui, ref line, new(score.CurrentRunRate));
            DrawLine(ui, ref line, new(score.TargetRunRate));
        }
    }

    static void DrawLine(Ui ui, ref Box line, NumberLine words) =>
        ui.Show(words, line.CutLeft(NumberLine.WidthOf(words.Text), Space.Tight / 2 - line.Height * Space.Lean));
}
