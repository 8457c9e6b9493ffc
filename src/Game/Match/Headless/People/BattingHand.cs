using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;
using GapSide = Zorvanta.Game.Fielding.Fields.FieldingGapAngle.GapSide;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>Bats for a simulated person: swipes shortly before the ball bounces, and calls the runs that look safe.</summary>
sealed class BattingHand(Host host, Skill skill, Habits habits, Luck luck)
{
    // So close to the line behind the striker, a swipe is a block.
    const float BlockDegrees = 25;

    // A scripted hand moves two frames after it is told to.
    const float StartSeconds = 2 / 60f;

    readonly BattingController batting = host.Scenes.Require<BattingController>();
    readonly FielderController fielding = host.Scenes.Require<FielderController>();
    readonly BowlingController bowling = host.Scenes.Require<BowlingController>();
    readonly RunUI run = host.Scenes.Require<RunUI>();
    readonly Ball ball = host.Scenes.Require<Ball>();

    float swipesIn;
    float looksIn;
    float misjudges;
    bool wasInTheAir;
    bool isCalled;
    float? pressesIn;

    bool IsSpin => Bowling.IsSpin(bowling.GetBowlingType());

    public void Move(float seconds)
    {
        if (batting.IsBallComing && !wasInTheAir)
            Judge();
        wasInTheAir = batting.IsBallComing;
        if (wasInTheAir)
            Bat(seconds);
        else if (habits.FollowsButton is { } delay)
            FollowButton(seconds, delay);
        else
            Call(seconds);
    }

    /// <summary>At the release he sees when the ball will bounce, and decides when to swipe.</summary>
    void Judge()
    {
        float bounce = ball.GetAllDestinations[0].reachTime / host.Time.Scale;
        swipesIn = MathF.Max(skill.Reaction, bounce - skill.Lead + luck.Miss(skill.Scatter)) - StartSeconds;
        (looksIn, misjudges, isCalled) = (skill.Reaction, luck.Miss(skill.Running), false);
    }

    void Bat(float seconds)
    {
        bool isWaiting = swipesIn > 0;
        swipesIn -= seconds;
        if (!isWaiting || swipesIn > 0)
            return;
        bool reads = luck.Happens(skill.ReadsOf100);
        if (habits.Lofts ?? (reads && IsLoftWorthIt()))
            host.Controls.Keys.Press(Key.Shift);
        else
            host.Controls.Keys.Release(Key.Shift);
        host.Ui.Swipe((reads ? Gap() : Anywhere()) + luck.Miss(skill.Aim), seconds: luck.Between(0.8f, 1.2f) * skill.Swipe);
    }

    /// <summary>After his shot he calls a run if he thinks that both batsmen get home.</summary>
    void Call(float seconds)
    {
        looksIn -= seconds;
        if (!run.IsShown || !run.StartsRun || looksIn > 0 || host.Ui.Hands.AreBusy || habits.Runs == false)
            return;
        looksIn = 0.1f;
        if (habits.Runs == true ? isCalled : !batting.Running.IsRunThere(misjudges))
            return;
        isCalled = true;
        host.Ui.Hands.Press(Key.Space);
    }

    /// <summary>The player presses RUN some time after it has lit up, even if it has gone out by then.</summary>
    void FollowButton(float seconds, float delay)
    {
        if (!run.IsShown || !run.StartsRun)
            pressesIn = null;
        else if (pressesIn == null && run.OffersRun)
            pressesIn = delay;
        else if (pressesIn <= 0 && !host.Ui.Hands.AreBusy)
        {
            host.Ui.Hands.Press(Key.Space);
            pressesIn = null;
        }
        else
            pressesIn -= seconds;
    }

    /// <summary>A lofted yorker or good-length ball is usually caught.</summary>
    bool IsLoftWorthIt() => bowling.Planner.BallLength is BallLength.Full or BallLength.Short or BallLength.VeryShort && luck.Happens(60);

    float Anywhere() => luck.Between(BlockDegrees, 360 - BlockDegrees);

    /// <summary>The widest gap near the natural direction of a ball of this length.</summary>
    float Gap()
    {
        bool isLeftHand = batting.GetStriker().IsLeftHand;
        var field = fielding.Field.GetCurrentFieldingProfile()!;
        var gaps = field
            .GetFieldingGapAngles(isLeftHand, FieldType.All, GapSide.Left)
            .Concat(field.GetFieldingGapAngles(isLeftHand, FieldType.All, GapSide.Right))
            .Where(static gap => gap.LoneFielder == null);
        return gaps.MaxBy(gap => gap.wide - OffNaturalDirection(gap.gapAngle))?.gapAngle ?? Anywhere();
    }

    /// <summary>Full balls are driven, and short ones pulled and cut.</summary>
    float OffNaturalDirection(float angle)
    {
        float fromBehind = angle > 180 ? 360 - angle : angle;
        float natural = bowling.Planner.BallLength switch
        {
            BallLength.Yorker => 155,
            BallLength.Full => 140,
            BallLength.Good => 115,
            _ => IsSpin ? 110 : 70,
        };
        return MathF.Abs(fromBehind - natural) * 0.5f;
    }
}
