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

/// <summary>Swipes at the ball when it is about to bounce, into a gap if he has seen one, and calls the runs that he believes in.</summary>
sealed class BattingHand(Host host, Skill skill, Habits habits, Luck luck)
{
    // Straight back past the striker is a block: nobody means to hit there.
    const float Blocks = 25;

    // Two frames pass before a scripted hand moves.
    const float Start = 2 / 60f;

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
        if (batting.IsBallInTheAir && !wasInTheAir)
            Judge();
        wasInTheAir = batting.IsBallInTheAir;
        if (wasInTheAir)
            Bat(seconds);
        else if (habits.FollowsButton is { } delay)
            FollowButton(seconds, delay);
        else
            Call(seconds);
    }

    /// <summary>The ball has left the hand: he knows when it will bounce, and about when he wants to hit it.</summary>
    void Judge()
    {
        float bounce = ball.GetAllDestinations[0].reachTime / host.Time.Scale;
        swipesIn = MathF.Max(skill.Reaction, bounce - skill.Lead + luck.Miss(skill.Scatter)) - Start;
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

    /// <summary>He looks up at his shot, and then runs when he thinks that both get home.</summary>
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

    /// <summary>His finger sets off when RUN lights up, and comes down whatever it shows by then.</summary>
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

    /// <summary>A yorker or a good length in the air is a catch.</summary>
    bool IsLoftWorthIt() => bowling.Planner.BallLength is BallLength.Full or BallLength.Short or BallLength.VeryShort && luck.Happens(60);

    float Anywhere() => luck.Between(Blocks, 360 - Blocks);

    /// <summary>The widest gap where a ball of this length likes to go.</summary>
    float Gap()
    {
        bool isLeftHand = batting.GetStriker().IsLeftHand;
        var field = fielding.Field.GetCurrentFieldingProfile()!;
        var gaps = field
            .GetFieldingGapAngles(isLeftHand, FieldType.All, GapSide.Left)
            .Concat(field.GetFieldingGapAngles(isLeftHand, FieldType.All, GapSide.Right))
            .Where(static gap => gap.LoneFielder == null);
        return gaps.MaxBy(gap => gap.wide - OffItsWay(gap.gapAngle))?.gapAngle ?? Anywhere();
    }

    /// <summary>Full balls are driven, short ones pulled and cut.</summary>
    float OffItsWay(float angle)
    {
        float fromBehind = angle > 180 ? 360 - angle : angle;
        float likes = bowling.Planner.BallLength switch
        {
            BallLength.Yorker => 155,
            BallLength.Full => 140,
            BallLength.Good => 115,
            _ => IsSpin ? 110 : 70,
        };
        return MathF.Abs(fromBehind - likes) * 0.5f;
    }
}
