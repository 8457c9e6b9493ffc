/*
 * Draws the strip from fields that the other half of the class holds and from figures looked up on
 * the scorecard and the ball strip. OnStart finds the three components once, and OnShow then runs
 * through the parts from left to right, moving x along by each part's width. ShowLine and
 * ShowFreeHit follow with what floats above the strip and at the top of the window. Nothing is
 * written back to the score here.
 */
using Zorvanta.Game.Match.Hud;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Scorecard;

// The broadcast line at the foot of the picture. Each part is a look of its own, so that a run repaints only the score.
public sealed partial class ScorePanel
{
    /// <summary>
    /// The slanted ends of neighbouring parts interlock, so each part begins this far before the
    /// one on its left ends.
    /// </summary>
    const float Height = 96,
        Foot = 40,
        Overlap = Height * Space.Lean;
    const float TeamWidth = 248,
        ScoreWidth = 372,
        BattersWidth = 440,
        BallsWidth = 404;

    MatchManager? match;
    ScoreController? card;
    BallInformationPanel? thisOver;
    (string Text, float First, float Second) line = ("", 0, 0);

    protected override void OnStart()
    {
        match = Host.Scenes.Find<MatchManager>();
        card = Host.Scenes.Find<ScoreController>();
        thisOver = Host.Scenes.Find<BallInformationPanel>();
    }

    protected override void OnShow(Ui ui)
    {
        // An amount of opening, not a yes or no: at 0 nothing is drawn, and in between it both
        // moves the strip and is handed to each look.
        float seen = ui.Opened("score strip", IsShown);
        if (seen == 0 || Flag.Length == 0 || card == null || thisOver == null)
            return;
        // At a settled value of 1 the top edge is 136 above the window's bottom, which is Height
        // 96 plus Foot 40. Smaller values leave it lower.
        float y = ui.Window.Bottom - Ease.Settle(seen) * (Height + Foot),
            x = Space.Margin;
        var team = TeamBadge.Of(Host, Flag);
        var others = TeamBadge.Of(Host, card.GetScore().GetBowlingTeam().flag).Beside(team);
        ui.Surface("score strip", x, y, Space.Across, Height);

        ui.Show(new TeamEnd(team), x, y, TeamWidth, Height, seen);
        x += TeamWidth - Overlap;
        ui.Show(new ScoreLook(RunsWickets, OversBalls), x, y, ScoreWidth, Height, seen);
        x += ScoreWidth - Overlap;
        ui.Show(
            new BattersLook(Batsman1.Name, Batsman1.Runs, Batsman1.Balls, Batsman2.Name, Batsman2.Runs, Batsman2.Balls),
            x,
            y,
            BattersWidth,
            Height,
            seen
        );
        x += BattersWidth - Overlap;
        thisOver.Show(ui, x, y, BallsWidth, Height, seen);
        x += BallsWidth - Overlap;
        // Without a bowler's id there is no card to ask for, and the look below then gets zeros.
        var bowler = card.BowlerId > 0 ? card.GetBowlerInfo(card.BowlerId) : null;
        // The last part has no width of its own. It takes what is left up to Space.Margin +
        // Space.Across, so changing another part's width resizes this one.
        ui.Show(
            new BowlerLook(others, thisOver.BowlerInfo, bowler?.wickets ?? 0, bowler?.runs ?? 0, bowler?.overs ?? 0, bowler?.balls ?? 0),
            x,
            y,
            Space.Margin + Space.Across - x,
            Height,
            seen
        );

        ShowLine(ui, seen);
        ShowFreeHit(ui);
    }

    /// <summary>What the chase needs, or the task of a challenge. It leaves the pitch free.</summary>
    void ShowLine(Ui ui, float seen)
    {
        const float height = 48,
            left = Space.Margin + 12,
            task = 620;
        float y = ui.Window.Bottom - 240;
        if (Message.Length > 0)
            ui.Show(new TaskLook(Message), left, y - 44, task, height + 44, seen);
        // A message takes the place of the chase figures, and a first innings has none to show.
        if (Message.Length > 0 || !IsSecondInnings)
            return;
        var (first, second) = ShowsRunsNeeded ? (RunsNeeded, Target) : (CurrentRunRate, TargetRunRate);
        if (first != line.Text)
            line = (first, NumberLine.Measure(first), NumberLine.Measure(second));
        ui.Show(new NumberLine(first, Tone.Ball), left, y, line.First, height, seen);
        ui.Show(new NumberLine(second, Tone.Panel), left + line.First - height * Space.Lean + 4, y, line.Second, height, seen);
    }

    void ShowFreeHit(Ui ui)
    {
        const float width = 340,
            height = 72;
        // With no match found the pattern is false, so the sign stays shut.
        float open = ui.Opened("free hit", IsShown && match is { FreeHit: true });
        if (open > 0)
            ui.Show(
                new FreeHitLook(),
                (Ui.Width - width) / 2,
                ui.Window.Top + Space.Title - (1 - Ease.Settle(open)) * 120,
                width,
                height,
                open
            );
    }
}
