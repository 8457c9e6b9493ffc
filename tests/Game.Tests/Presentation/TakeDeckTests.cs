using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.CutScenes.Scripts;

namespace Zorvanta.Game.Tests.Presentation;

public class TakeDeckTests
{
    [Theory]
    [InlineData("Reaction_NoRun", 6)]
    [InlineData("Reaction_Runs", 6)]
    [InlineData("Reaction_Awaited", 10)]
    public void Between_the_balls_of_an_over_no_take_is_seen_twice_and_not_in_two_overs_if_there_are_many(string scene, int balls)
    {
        using var ground = new SceneGround();
        var deck = new TakeDeck(SceneBook.Of(ground.Host)[scene].Takes);
        var drawn = Enumerable.Range(0, 60).Select(_ => deck.Draw([])).ToList();
        for (int ball = 0; ball + balls <= drawn.Count; ball++)
            Assert.Distinct(drawn.Skip(ball).Take(balls));
    }

    [Theory]
    [InlineData("Reaction_Boundary")]
    [InlineData("Reaction_Awaited")]
    public void No_take_comes_again_before_all_others_have_had_their_turn_whoever_wins_the_balls(string scene)
    {
        using var ground = new SceneGround();
        var takes = SceneBook.Of(ground.Host)[scene].Takes;
        var deck = new TakeDeck(takes);
        var always = takes.FindAll(static take => take.Winner == null);
        Team?[] winners = [null, Team.Bowling, null, null, Team.Batting];
        var drawn = Enumerable.Range(0, 100).Select(ball => deck.Draw([], winners[ball % winners.Length])).Where(always.Contains).ToList();
        foreach (var round in drawn.Chunk(always.Count).SkipLast(1))
            Assert.Distinct(round);
    }

    [Fact]
    public void What_somebody_has_just_done_large_in_another_scene_is_not_seen_again()
    {
        using var ground = new SceneGround();
        var takes = SceneBook.Of(ground.Host)["Signal_Boundary"].Takes;
        Assert.Contains(takes, static take => take.Gestures.Contains("bat_reach_up"));
        for (int trial = 0; trial < 20; trial++)
            Assert.DoesNotContain("bat_reach_up", new TakeDeck(takes).Draw(["bat_reach_up"]).Gestures);
    }

    [Theory]
    [InlineData(0, RunType.Secured, Team.Bowling)]
    [InlineData(1, RunType.Secured, null)]
    [InlineData(4, RunType.Secured, Team.Batting)]
    [InlineData(1, RunType.NoBall, Team.Batting)]
    public void Only_the_side_that_has_won_the_last_ball_rejoices(int runs, RunType kind, Team? winner)
    {
        using var ground = new SceneGround();
        var deck = new TakeDeck(SceneBook.Of(ground.Host)["Reaction_Awaited"].Takes);
        var joys = Enumerable.Range(0, 40).Select(_ => deck.Draw([], new BallRecord(runs, kind).Winner).Winner).OfType<Team>().Distinct();
        Assert.Equal(winner is { } side ? [side] : [], joys);
    }
}
