/*
 * Lays out the score strip in every frame from the snapshot that ShownScore holds. Draw stops
 * early without a shown panel or a flag; otherwise it draws the strip, then the chase above it,
 * then the free-hit sign. Boxes are made by cutting pieces off a remaining box, so the order of
 * the cuts decides where each part stands. Only the words of the chase are kept between frames.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The score in the lower corners of the picture. Each part is a look of its own, so that a run repaints only the score.</summary>
sealed class ScoreStrip() : Screen(ScreenLayer.Overlay)
{
    const float TeamWidth = 150;
    const float ScoreWidth = 268;
    const float BatsmanWidth = 260;
    const float OverWidth = 228;
    const float BowlerWidth = 412;
    const float BadgeWidth = 82;
    const float WidestBall = 34;

    // The bars of confidence, below the names.
    const float BarHeight = 4;
    const float BarMargin = 18;

    const float TaskWidth = 640;
    const float FreeHitWidth = 340;

    // Words are made only when the figures change, because the strip is drawn in every frame.
    ScoreSnapshot.Need wordedChase;
    ChaseWords words;

    ScorePanel Panel => field ??= Require<ScorePanel>();
    WicketPlate Plate => field ??= Require<WicketPlate>();
    BallInformationPanel ThisOver => field ??= Require<BallInformationPanel>();
    ShownScore Shown => field ??= Require<ShownScore>();
    ConfidenceMeterUI Confidence => field ??= Require<ConfidenceMeterUI>();
    ScoreController Scorer => field ??= Require<ScoreController>();

    protected override void Draw(Ui ui)
    {
        if (!Panel.IsShown || Panel.Flag.Length == 0)
            return;
        DrawStrip(ui, ScoreCorners.Strip(ui), Shown.Now);
        // The wicket plate and the lines above the strip are not shown together.
        if (!Plate.IsShown)
            DrawChase(ui, Shown.Now);
        float freeHit = ui.Opened("free hit", Panel.IsShown && Shown.IsFreeHit, leave: TransitionTimes.Cut);
        // The sign slides down into place: it stands 120 higher when Settle gives 0, and at its
        // resting place when Settle gives 1.
        ui.Show(new FreeHitLook(), HudLayout.Banner(ui, FreeHitWidth).Moved(0, (Ease.Settle(freeHit) - 1) * 120), freeHit);
    }

    void DrawStrip(Ui ui, Box strip, in ScoreSnapshot score)
    {
        // This is the gap handed to each cut, in proportion to the height, so that the slanted
        // edges of neighbours fit together at any height of the strip.
        float overlap = -strip.Height * Space.Lean;
        var batting = TeamBadge.Of(Host, Panel.Flag);
        var bowling = TeamBadge.Of(Host, Scorer.GetScore().GetBowlingTeam().flag).Beside(batting);
        // Both backgrounds are measured before the cuts below shrink the strip. Four parts on the
        // left have three gaps between them, so their width is 938 plus three overlaps; the three
        // on the right make 722 plus two. A new part has to be added to these sums too.
        var left = strip.AtLeft(TeamWidth + ScoreWidth + 2 * BatsmanWidth + 3 * overlap);
        var right = strip.AtRight(OverWidth + BowlerWidth + BadgeWidth + 2 * overlap);
        ui.Surface("score strip", left);
        ui.Surface("this over", right);
        ui.Show(new StripLooks.Corner(IsRight: false), left);
        ui.Show(new StripLooks.Corner(IsRight: true), right);
        // Each cut takes its piece off the strip and leaves the rest for the next one, so the
        // parts stand from left to right in the order of these calls.
        ui.Show(new StripLooks.BattingTeam(batting), strip.CutLeft(TeamWidth, overlap));
        ui.Show(
            new StripLooks.Standing(score.Runs, score.Wickets, score.Overs, score.Balls, Shown.OversOfInnings),
            strip.CutLeft(ScoreWidth, overlap)
        );
        ShowBatsman(ui, score.First, strip.CutLeft(BatsmanWidth, overlap));
        ShowBatsman(ui, score.Second, strip.CutLeft(BatsmanWidth, overlap));
        // The right side is cut from the outer edge inwards: the badge first, then the bowler. The
        // balls of the over take the right end of what remains.
        ui.Show(new StripLooks.BowlingTeam(bowling), strip.CutRight(BadgeWidth, overlap));
        var (bowler, striker) = (ThisOver.BowlerInfo.Bowler, ThisOver.BowlerInfo.Striker);
        var bowlerBox = strip.CutRight(BowlerWidth, overlap);
        ui.Show(new StripLooks.Bowler(bowler, striker, score.Bowler), bowlerBox);
        // The bar of confidence is left out while no bowler is named.
        if (bowler != "")
            Confidence.ShowBowler(ui, FootOf(bowlerBox));
        DrawOver(ui, strip.AtRight(OverWidth), score.ThisBall);
    }

    void ShowBatsman(Ui ui, in ScoreSnapshot.Batsman batsman, Box box)
    {
        ui.Show(new StripLooks.Batsman(batsman), box);
        if (batsman.IsOnStrike)
            Confidence.ShowBatsman(ui, FootOf(box));
    }

    /// <summary>
    /// The bar is 4 high and is raised by 4, so it lies between 4 and 8 above the bottom of the
    /// box, 18 in from either side.
    /// </summary>
    static Box FootOf(Box box) => box.AtBottom(BarHeight).Inset(BarMargin, 0).Moved(0, -4);

    void DrawOver(Ui ui, Box box, BallRecord? thisBall)
    {
        var balls = ThisOver.GeBallInfoItems();
        // Balls shrink to fit when an over grows long, but never get wider than 34: six at full
        // size take 204 of the 228. An empty list divides by zero, which gives infinity for a
        // float; the limit turns that into 34, and nothing is drawn.
        float step = MathF.Min((box.Width - 2 * Space.Near) / balls.Count, WidestBall);
        var row = box.Centered(step * balls.Count, step);
        for (int i = 0; i < balls.Count; i++)
        {
            var ball = new StripLooks.Ball(balls[i].Ball, IsLive: balls[i].IsNext);
            // While the ball is live, its place shows the runs run so far, with a negative count
            // shown as 0. After that, the snapshot's own record stands in for the list's entry as
            // long as there is one.
            if (i == ThisOver.CurrentBallIndex && Shown.IsBallLive)
                ball = new(new BallRecord(Math.Max(Shown.RunsRun, 0)), IsLive: true);
            else if (i == ThisOver.CurrentBallIndex && thisBall != null)
                ball = new(thisBall);
            ui.Show(ball, row.Column(i, balls.Count, gap: 0).Inset(2));
        }
    }

    /// <summary>The runs needed are always shown. Beside them, the target and the run rates take turns.</summary>
    void DrawChase(Ui ui, in ScoreSnapshot score)
    {
        // A message from the panel takes the place of all the lines of the chase.
        if (Panel.Message.Length > 0)
        {
            ui.Show(new TaskLook(Panel.Message), ScoreCorners.Above(ui, ScoreCorners.TaskHeight).AtLeft(TaskWidth));
            return;
        }
        if (score.Chase is not { } chase)
            return;
        // Records compare by value, so a change in any figure of the chase makes all four texts
        // anew.
        if (chase != wordedChase)
            (wordedChase, words) = (chase, ChaseWords.Of(chase));
        var line = ScoreCorners.Above(ui, ScoreCorners.LineHeight);
        // Drawn first to keep the leftmost place, since each line is cut from what the one before
        // it left.
        DrawLine(ui, ref line, new(words.Needed, IsTask: true));
        if (Panel.ShowsRunsNeeded)
            DrawLine(ui, ref line, new(words.Target));
        else
        {
            DrawLine(ui, ref line, new(words.CurrentRunRate));
            DrawLine(ui, ref line, new(words.TargetRunRate));
        }
    }

    /// <summary>
    /// The box is passed by reference because the cut has to shorten the caller's box; with a copy,
    /// all the lines would land on the same spot.
    /// </summary>
    static void DrawLine(Ui ui, ref Box line, NumberLine words) =>
        ui.Show(words, line.CutLeft(NumberLine.WidthOf(words.Text), Space.Tight / 2 - line.Height * Space.Lean));

    readonly record struct ChaseWords(string Needed, string Target, string CurrentRunRate, string TargetRunRate)
    {
        /// <summary>
        /// The rates are written with a decimal point whatever the language of the device, and are
        /// not rounded here: 7.25 becomes "CUR. RR 7.25".
        /// </summary>
        public static ChaseWords Of(ScoreSnapshot.Need chase) =>
            new(
                $"NEEDED {chase.Runs} RUNS IN {chase.Balls} BALLS",
                $"TARGET {chase.Target}",
                string.Create(CultureInfo.InvariantCulture, $"CUR. RR {chase.CurrentRunRate}"),
                string.Create(CultureInfo.InvariantCulture, $"REQ. RR {chase.TargetRunRate}")
            );
    }
}
