/*
 * Plays the same sixteen seeded matches twice, straight through and with a second Begin when 24
 * balls of the chase remain, and compares the wickets that fall after that point. Wickets sums
 * LateWickets over the seeds in parallel, and LateWickets lets PlayUntil drive one match frame by
 * frame.
 */
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Match;

public sealed class LateChaseTests
{
    const int Matches = 16;
    const int LateBalls = 24;

    // A side that has given up loses three and a half in four overs.
    const double MostOfMatch = 2.6;

    // By luck a few more fall than in the same matches without leaving.
    const double Luck = 1.5;

    [Fact]
    [Trait("Speed", "Slow")]
    public void Whoever_leaves_a_late_chase_and_comes_back_finds_no_more_wickets_than_without_leaving()
    {
        int stayed = Wickets(leaves: false);
        // At least one wicket must fall here, or the limit of 1.5 times stayed would drop to zero
        // in the next assertion.
        Assert.InRange(stayed, 1, MostOfMatch * Matches);
        Assert.InRange(Wickets(leaves: true), 1, Math.Min(MostOfMatch * Matches, Luck * stayed));

        static int Wickets(bool leaves) =>
            Enumerable.Range(1, Matches).AsParallel().WithDegreeOfParallelism(4).Sum(seed => LateWickets(seed, leaves));
    }

    static int LateWickets(int seed, bool leaves)
    {
        using var match = new PacedMatch { Seed = seed, Overs = 20 };
        match.Begin();
        match.Match.QueueAutoScore(autoScoreQueued: true, AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);
        PlayUntil(match, static card => card.Innings == 2 && card.BallsRemaining == LateBalls);
        int before = match.Match.GetScoreController().Wickets;
        if (leaves)
            match.Begin();
        PlayUntil(match, static _ => false);
        return match.Match.GetScoreController().Wickets - before;
    }

    static void PlayUntil(PacedMatch match, Predicate<Score> holds)
    {
        var fastForward = new FastForward(match.Host, match.Match.Engine);
        // The open result ends the loop too, so a condition that stays false plays the match out.
        while (!match.Result.IsOpen && !holds(match.Match.GetScoreController().GetScore()))
        {
            match.Host.Controls.BeginFrame();
            fastForward.Frame();
        }
    }
}
