/*
 * Plays one randomly chosen ball on a ScriptedPlay and tells it beforehand what that ball has to
 * be worth. Play delivers the ball, draws one of the routines below and passes on the waits of
 * that routine, so the caller drives the whole ball by stepping a single enumerator. The routines
 * share the no-ball flag, which Play draws before it picks one, and each hands its expectation to
 * ScriptedPlay through Expect. An expectation must be set before the call that finishes the ball.
 * A RandomBall serves for one ball, as its free-hit flag is read when it is made.
 */
using Zorvanta.Platform.Timing;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Worth = Zorvanta.Game.Tests.Match.ScriptedPlay.Worth;

namespace Zorvanta.Game.Tests.Match;

/// <summary>One ball of any kind, with what the laws make of it.</summary>
sealed class RandomBall(ScriptedPlay play, Random random)
{
    /// <summary>
    /// Read at construction, so that a change of the match's flag while the ball is in play cannot
    /// alter what this ball expects.
    /// </summary>
    readonly bool isFreeHit = play.Match.FreeHit;
    bool isNoBall;

    /// <summary>
    /// Bowled, PlayedOn and InTheAir ask this before they expect a wicket; RunOut and Stumped do
    /// not.
    /// </summary>
    bool CanBeOut => !isFreeHit && !isNoBall;

    public IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(0.2f);
        // One ball in 25. It must be drawn before a routine starts, because Expect, CanBeOut and
        // the choice of the wide all read it.
        isNoBall = random.Next(25) == 0;
        play.Deliver(isNoBall);
        yield return Wait.Seconds(0.1f);
        // The first arm that fits wins, so a share is the gap between two limits: Stroke has 42 in
        // 100, OverTheRope 10 and PlayedOn the last 3. A no-ball cannot also be a wide, so that
        // arm falls back to Stroke.
        var steps = random.Next(100) switch
        {
            < 42 => Stroke(),
            < 52 => OverTheRope(),
            < 58 => InTheAir(),
            < 62 => RunOut(),
            < 66 => Bowled(),
            < 74 => PastTheBat(),
            < 80 => isNoBall ? Stroke() : WideBall(),
            < 82 => Stumped(),
            < 86 => OnThePads(),
            < 88 => OnTheBody(),
            < 91 => CloseToTheBat(),
            < 95 => ThrownTooFar(),
            < 97 => Held(),
            _ => PlayedOn(),
        };
        // The routines are iterators, so nothing in them runs until this first step. Those without
        // a wait do all their work in it.
        while (steps.MoveNext())
            yield return steps.Current;
    }

    /// <summary>
    /// Adds the run for a no-ball by itself, so callers give only the rest: two runs off a no-ball
    /// are bat 2 and no-balls 1.
    /// </summary>
    void Expect(int bat = 0, int byes = 0, int wides = 0, bool isOut = false) =>
        play.Expect(new Worth(bat, byes, wides, isNoBall ? 1 : 0, isOut));

    IEnumerator<Wait> Stroke()
    {
        int runs = random.Next(4);
        // The second draw is made only when no run is taken, so one Stroke in eight is a defensive
        // shot.
        play.Hit(runs == 0 && random.Next(2) == 0 ? Shot.Defense_Level_1 : Shot.Single_Level_1);
        yield return Wait.Seconds(0.5f);
        play.Run(runs);
        Expect(bat: runs);
        play.Return();
    }

    IEnumerator<Wait> OverTheRope()
    {
        bool isSix = random.Next(3) == 0;
        play.Hit(isSix ? Shot.Six_Level_2 : Shot.Four_Level_1, isSix);
        yield return Wait.Seconds(1);
        // Up to two runs are run before the ball crosses the rope, and they do not count: two run
        // and then a four are worth 4, not 6.
        play.Run(random.Next(3));
        Expect(bat: isSix ? 6 : 4);
        play.Boundary();
        play.Return(); // Somebody picks the ball up behind the rope.
    }

    IEnumerator<Wait> InTheAir()
    {
        play.Hit(Shot.Outfield_catch_1, inTheAir: true);
        yield return Wait.Seconds(1);
        int runs = random.Next(3);
        play.Run(runs);
        // A catch wipes out the runs already taken. On a free hit or a no-ball the same catch
        // costs nothing, and the runs stand.
        Expect(bat: CanBeOut ? 0 : runs, isOut: CanBeOut);
        play.Gather(play.Fielder(random.Next(2, 8), isDeep: random.Next(2) == 0));
        yield return Wait.Seconds(0.5f);
        if (CanBeOut)
            play.BreakWicket(); // Too late: he is caught.
        else
            play.Return();
    }

    IEnumerator<Wait> RunOut()
    {
        int safe = random.Next(3);
        int late = random.Next(2);
        bool isHome = random.Next(2) == 0;
        play.Hit();
        yield return Wait.Seconds(1);
        play.Run(safe);
        play.Batting.SetOff();
        play.Gather(play.Fielder(4, isDeep: true));
        play.Bounce();
        yield return Wait.Seconds(0.5f);
        play.Batting.IsHomeAtStriker = isHome;
        play.Batting.CreaseDistance = 100;
        play.BreakWicket();
        // Of the late run only a batsman who is home gets the benefit. With safe 1 and late 1,
        // that is 2 runs when he is home, and 1 run and a wicket when he is not.
        Expect(bat: safe + (isHome ? late : 0), isOut: !isHome);
        play.Run(late); // Completed after the wicket was broken.
    }

    IEnumerator<Wait> Bowled()
    {
        Expect(isOut: CanBeOut);
        play.BreakWicket();
        yield break;
    }

    IEnumerator<Wait> PlayedOn()
    {
        play.Hit();
        // Drawn at random because it must make no difference: the expectation below rests on
        // CanBeOut alone.
        play.Batting.IsHomeAtStriker = random.Next(2) == 0;
        Expect(isOut: CanBeOut);
        play.BreakWicket();
        yield break;
    }

    IEnumerator<Wait> PastTheBat()
    {
        play.Pass();
        // Out of eight balls one brings one to three byes, one goes to the rope, and six bring
        // nothing.
        int kind = random.Next(8);
        int runs = kind == 0 ? random.Next(1, 4) : 0;
        if (kind == 1)
        {
            play.Bounce();
            Expect(byes: isNoBall ? 0 : 4);
            // A no-ball that reaches the rope untouched books all its runs as no-balls, 1 + 4 = 5.
            // Byes that are run, further down, stay byes and leave the no-ball at 1.
            if (isNoBall)
                play.Expect(new Worth(NoBalls: 5));
            play.Boundary();
            yield break;
        }
        play.Run(runs);
        Expect(byes: runs);
        yield return Wait.Seconds(0.5f);
        play.Gather(play.Keeper());
    }

    IEnumerator<Wait> WideBall()
    {
        play.PassWide();
        int kind = random.Next(6);
        int runs = kind == 0 ? random.Next(1, 4) : 0;
        if (kind == 1)
        {
            play.Bounce();
            // The boundary joins the wide, 1 + 4 = 5 wides, whereas runs that are run count as
            // byes beside a single wide.
            Expect(wides: 5);
            play.Boundary();
            yield break;
        }
        play.Run(runs);
        Expect(byes: runs, wides: 1);
        yield return Wait.Seconds(0.5f);
        play.Gather(play.Keeper());
    }

    IEnumerator<Wait> Stumped()
    {
        bool isWide = !isNoBall && random.Next(3) == 0;
        if (isWide)
            play.PassWide();
        else
            play.Pass();
        play.Batting.IsHomeAtStriker = false;
        play.Batting.CreaseDistance = 50;
        Expect(wides: isWide ? 1 : 0, isOut: true);
        // The wicket is broken by the callback given to the keeper, so the expectation has to
        // stand before he gathers the ball.
        play.Gather(play.Keeper() with { AtStumps = () => play.BreakWicket() });
        yield break;
    }

    IEnumerator<Wait> OnThePads()
    {
        Expect();
        play.HitPads();
        yield break;
    }

    IEnumerator<Wait> OnTheBody()
    {
        Expect();
        play.HitBody();
        yield break;
    }

    IEnumerator<Wait> CloseToTheBat()
    {
        play.Edge(Shot.Close);
        Expect();
        yield return Wait.Seconds(0.2f);
        play.Gather(play.Keeper());
    }

    IEnumerator<Wait> ThrownTooFar()
    {
        int before = random.Next(1, 3);
        int after = random.Next(3);
        play.Hit();
        yield return Wait.Seconds(0.5f);
        play.Run(before);
        play.Gather(play.Fielder(5, isDeep: true));
        play.Bounce();
        play.OverThrow();
        play.Run(after);
        yield return Wait.Seconds(0.5f);
        // With before 2 and after 1, a throw that reaches the rope makes 2 + 4 = 6, dropping the
        // run taken after the throw; otherwise the total is 3.
        if (random.Next(3) == 0)
        {
            Expect(bat: before + 4);
            play.Boundary();
        }
        else
        {
            Expect(bat: before + after);
            play.Return();
        }
    }

    // A fielder keeps the ball, and nobody runs.
    IEnumerator<Wait> Held()
    {
        play.Hit();
        Expect();
        yield return Wait.Seconds(0.5f);
        play.Gather(play.Fielder(4));
    }
}
