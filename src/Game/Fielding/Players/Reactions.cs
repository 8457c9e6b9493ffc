using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;
using State = Zorvanta.Game.Fielding.Fielder.State;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>How a fielder reacts to what happens: he appeals, celebrates, or shows regret.</summary>
sealed class Reactions(Fielder man, FielderController side, Actor actor, FielderLegs legs, FielderHands hands)
{
    const string MainAppeal = "appeal_1";
    static readonly string[] appeals = ["appeal_2", "appeal_3"];
    static readonly string[] joys = ["joy_fist", "joy_leap"];
    static readonly string[] arrivals = ["joy_run_in", "joy_run_in_2", "joy_run_in_3"];
    static readonly string[] congratulations = ["clap_high", "jump_about", "clap"];
    static readonly string[] regrets = ["sad_hands_on_head", "sad_tear_hair"];
    static readonly string[] shrugs = ["sad_hands_on_hips", "sad_kick"];

    static readonly string[] closeCalls = ["sad_hands_on_head", "sledge", "sad_kick"];

    // Fielders react up to this much later than each other.
    const float SlowestReaction = 0.25f;

    // The seconds in which a feeling shows at once, and after a ball that he has long seen go.
    const float QuickFeelingSeconds = 0.2f;
    const float SlowFeelingSeconds = 0.4f;

    // A fielder dives after a ball that will cross the boundary within the first time, but not within the second. It must be no farther
    // from him, and no higher, than this.
    const float DiveBeforeSeconds = 0.55f;
    const float TooLateSeconds = 0.4f;
    const float FarthestDive = 60;
    const float HighestBall = 6;

    // A fielder can't dive if he runs along the boundary. This is the least cosine between his way and the shortest way to it.
    const float LeastCosineToRope = 0.75f;

    // How far a dive carries him.
    const float DiveDistance = 26;

    const string JustSafe = "keeper_safe";
    const string LeftJustSafe = "left_keeper_safe";

    static readonly (string Right, string Left) dives = ("dive_beaten_right", "dive_beaten_left");

    Ball Ball => side.Ball;
    GameClock Time => man.Host.Time;

    /// <summary>Bowler and keeper are in the picture and raise both arms. The others appeal in different ways.</summary>
    public void Appeal(Vector3 appealTarget) =>
        React(Show(man.IsBowler || man.GuardedEnd != null ? MainAppeal : LooksRandom.AnyOf(appeals), appealTarget));

    public void ReactionWicket() => React(Show(hands.HasBall ? "joy_catch" : LooksRandom.AnyOf(joys), side.StrikerPlace));

    public void Congratulate(Fielder hero, Vector3 beside) => React(RunTo(hero, beside));

    /// <summary>The ball has reached the boundary. Whoever has dropped it holds his head. Bowler and chaser take it more calmly.</summary>
    public void ReactionBoundary()
    {
        if (HasDived)
            return;
        if (hands.HasSpilt)
            React(Show(LooksRandom.AnyOf(regrets), Ball.Position, pullsUp: true));
        else if (man.IsBowler)
            React(Show(LooksRandom.AnyOf(shrugs), Ball.Position, pullsUp: true));
        else if (man == side.Duties.Pursuer)
            React(Show("sad_hands_on_hips", Ball.Position, pullsUp: true));
    }

    bool HasDived => actor.Motion.Current == dives.Right || actor.Motion.Current == dives.Left;

    /// <summary>
    /// The boundary is about to take the ball from him, and he may dive after it. Returns true if he has stopped chasing it.
    /// </summary>
    public bool LoseBall() => HasDived || TryToDive();

    /// <summary>Dives after the ball if it is just out of his reach. Returns whether he does.</summary>
    bool TryToDive()
    {
        var crossing = side.Forecast.After(DiveBeforeSeconds);
        if (
            !Boundary.IsOut(crossing)
            || Boundary.IsOut(side.Forecast.After(TooLateSeconds))
            || MathF.Max(Ball.Height, crossing.Y) > HighestBall
        )
            return false;
        if (man.GuardedEnd != null || man.Speed < FielderLegs.Canter)
            return false;
        var toBall = (crossing - man.Position) with { Y = 0 };
        float far = toBall.Length();
        if (
            far > FarthestDive
            || Vector3.Dot(toBall, Boundary.OutwardsFrom(crossing)) < LeastCosineToRope * far
            || Boundary.IsOut(man.Position, DiveDistance)
        )
            return false;
        React(ThrowHimself(toBall));
        return true;
    }

    /// <summary>Dives with his chest towards where the ball crosses the boundary, and towards the side from which it comes.</summary>
    IEnumerator<Wait> ThrowHimself(Vector3 toBall)
    {
        var there = man.Position + toBall;
        legs.Plant();
        actor.Act(IsOnRight(toBall) ? dives.Right : dives.Left, 0.1f);
        while (legs.TurnTo(there, FielderLegs.QuickTurn) > 0)
            yield return Wait.Frame;
    }

    bool IsOnRight(Vector3 way) => Vector3.Dot(Ball.Position - man.Position, Vector3.Cross(Vector3.UnitY, way)) > 0;

    /// <summary>The ball that he has bowled is on the pads. It was close, but there is nobody to ask.</summary>
    public void RueThePads() => React(Show(LooksRandom.AnyOf(closeCalls), side.StrikerPlace));

    public void ReactionDrop()
    {
        if (man.CurrentState != State.WaitToStumpHit)
            return;
        actor.Act("sad_hands_on_head", 0.15f);
        man.Start(hands.Recover(1.2f));
    }

    public void UmpireDecision(bool isOut)
    {
        if (isOut)
            ReactionWicket();
        else
            React(Show(man.IsKeeper ? "sad_hold_helmet" : "sad_hands_on_head", man.Position + man.Forward));
    }

    public void RueTheRun() => man.Start(RueLater());

    public bool IsRueing => actor.Motion.Current is JustSafe or LeftJustSafe;

    void React(IEnumerator<Wait> reaction)
    {
        man.StopEverything();
        hands.Abandon();
        man.CurrentState = State.Idle;
        man.Start(reaction);
    }

    IEnumerator<Wait> Show(string feeling, Vector3 towards, bool pullsUp = false)
    {
        float heldUp = hands.HasBall ? 0 : MathF.Max(man.SecondsHeldUp, LooksRandom.Random(0f, SlowestReaction));
        double from = Time.Now + MathF.Max(hands.Gathering, heldUp);
        while (true)
        {
            bool isStanding = legs.PullUp(pullsUp ? "field_let_go" : null);
            bool isSlowEnough = isStanding || (!pullsUp && man.Speed <= FielderLegs.Jog);
            if (isSlowEnough && Time.Now >= from)
                break;
            yield return Wait.Frame;
        }
        legs.Plant();
        actor.Act(feeling, pullsUp ? SlowFeelingSeconds : QuickFeelingSeconds);
        while (legs.TurnTo(towards, FielderLegs.QuickTurn / 2) > 0)
            yield return Wait.Frame;
    }

    IEnumerator<Wait> RunTo(Fielder hero, Vector3 beside)
    {
        double from = Time.Now + MathF.Max(hands.Gathering, LooksRandom.Random(0f, SlowestReaction));
        while (Time.Now < from)
        {
            yield return Wait.Frame;
            legs.PullUp();
        }
        string? run = LooksRandom.Chance(50) ? LooksRandom.AnyOf(arrivals) : null;
        while (!legs.Go(hero.Position + beside, FielderLegs.Sprint, run))
            yield return Wait.Frame;
        actor.Act(LooksRandom.AnyOf(congratulations), 0.25f);
        while (true)
        {
            legs.TurnTo(hero.Position, FielderLegs.QuickTurn / 3);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> RueLater()
    {
        yield return Wait.Seconds(hands.Gathering + 0.2f);
        if (side.Wickets.AreHome(Wickets.MAX_BATSMAN_CREASE_REACH_TIME) && !side.Wickets.AreHome(1.6f))
            actor.Act(man.StumpsAreOnHisLeft ? LeftJustSafe : JustSafe, 0.3f);
    }
}
