using System.Numerics;
using Zorvanta.Game.Fielding.Movement;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding;

// How he takes it when something happens: he appeals, celebrates, or rues it.
public sealed partial class Fielder
{
    static readonly string[] appeals = ["appeal_1", "appeal_2", "appeal_3"],
        joys = ["joy_fist", "joy_leap"],
        congratulations = ["clap_high", "jump_about", "clap"],
        regrets = ["sad_hands_on_head", "sad_kick"],
        keepersRegrets = ["keeper_safe_1", "keeper_safe_2"];

    // No two men are equally quick to it: seconds.
    const float SlowestReaction = 0.25f;

    public void Appeal(Vector3 appealTarget) => React(Show(Utility.AnyOf(appeals), appealTarget));

    /// <summary>The wicket is his.</summary>
    public void ReactionWicket() => React(Show(HasBall ? "joy_catch" : Utility.AnyOf(joys), side.StrikerPlace));

    /// <summary>The wicket is another man's: he runs to him.</summary>
    /// <param name="beside">His place in the huddle, from its middle.</param>
    public void Congratulate(Fielder hero, Vector3 beside) => React(RunTo(hero, beside));

    /// <summary>The ball has crossed the rope. Who bowled it, chased it or let it through takes it to heart.</summary>
    public void ReactionBoundary()
    {
        if (hasSpilt || IsBowler)
            React(Show(Utility.AnyOf(regrets), Ball.Position, pullsUp: true));
        else if (this == side.Duties.Pursuer)
            React(Show("sad_hands_on_hips", Ball.Position, pullsUp: true));
    }

    /// <summary>Somebody has put down a catch off his bowling.</summary>
    public void ReactionDrop()
    {
        if (CurrentState != State.WaitToStumpHit)
            return;
        actor.Act("sad_hands_on_head", 0.15f);
        Run(Recover(1.2f));
    }

    public void UmpireDecision(bool isOut)
    {
        if (isOut)
            ReactionWicket();
        else
            React(Show("sad_hands_on_head", Position + Forward));
    }

    /// <summary>The bowler's own motions take over, or a scene's.</summary>
    public void LeavePlay()
    {
        StopRoutines();
        legs.Plant();
        (taking, CurrentState) = (null, State.Idle);
    }

    void React(IEnumerator<Wait> reaction)
    {
        StopRoutines();
        gatheredAt = Time.Now + Gathering;
        (taking, CurrentState) = (null, State.Idle);
        Run(reaction);
    }

    /// <summary>Turns to somebody and shows what he feels, once he is on his feet.</summary>
    IEnumerator<Wait> Show(string feeling, Vector3 towards, bool pullsUp = false)
    {
        double from = Time.Now + MathF.Max(Gathering, HasBall ? 0 : MathF.Max(HeldUp, Utility.Random(0, SlowestReaction)));
        while (!legs.PullUp() && (pullsUp || Pace > Legs.Jog) || Time.Now < from)
            yield return Wait.Frame;
        legs.Plant();
        actor.Act(feeling, 0.2f);
        while (legs.TurnTo(towards, Legs.QuickTurn / 2) > 0)
            yield return Wait.Frame;
    }

    IEnumerator<Wait> RunTo(Fielder hero, Vector3 beside)
    {
        for (double from = Time.Now + MathF.Max(Gathering, Utility.Random(0, SlowestReaction)); Time.Now < from; legs.PullUp())
            yield return Wait.Frame;
        string? run = Utility.Probablity(0, 2) ? "joy_run_in" : null;
        while (!legs.Go(hero.Position + beside, Legs.Sprint, run))
            yield return Wait.Frame;
        actor.Act(Utility.AnyOf(congratulations), 0.25f);
        while (true)
        {
            legs.TurnTo(hero.Position, Legs.QuickTurn / 3);
            yield return Wait.Frame;
        }
    }

    /// <summary>The keeper has the return, but the batsman is home.</summary>
    IEnumerator<Wait> RueTheRun()
    {
        yield return Wait.Seconds(Gathering + 0.2f);
        if (side.Wickets.AreHome(MAX_BATSMAN_CREASE_REACH_TIME) && !side.Wickets.AreHome(1.6f))
            actor.Act(Utility.AnyOf(keepersRegrets), 0.3f);
    }
}
