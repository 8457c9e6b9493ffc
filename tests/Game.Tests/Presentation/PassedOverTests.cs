/*
 * Follows one catch and the run-up after it, and checks when the view is passed over. The stroke,
 * the catch and the release must be shown to everybody, while the waiting between them is passed
 * over only for somebody who just watches. The checks come in the order of play and depend on it.
 */
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Tests.Fielding;

namespace Zorvanta.Game.Tests.Presentation;

public class PassedOverTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_only_watches_misses_no_release_stroke_or_catch_but_the_waiting_between_them(bool onlyWatches)
    {
        using var ground = new FieldingGround(seed: 4);
        var bowler = ground.Host.Scenes.Require<Bowler>();
        ground.Host.Scenes.Require<CutSceneRunner>().IsWatched = onlyWatches;
        ground.AwaitBall();
        // The man farthest from the middle gets the ball, in a flight of four seconds, which
        // leaves waiting enough to pass over.
        ground.HitAt(ground.Men.MaxBy(static man => man.Position.Length())!, away: 0, seconds: 4);
        Advance(0.03f);
        Assert.False(IsPassedOver());
        Advance(1.5f);
        Assert.Equal(onlyWatches, IsPassedOver());
        Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.BallCaught, 5));
        Assert.False(IsPassedOver());

        Assert.True(ground.PlayUntil(() => bowler.SecondsToRelease is > 1 and < 2, 120));
        Assert.Equal(onlyWatches, IsPassedOver());
        Assert.True(ground.PlayUntil(() => bowler.SecondsToRelease is > 0 and < 0.06f, 5));
        Assert.False(IsPassedOver());

        bool IsPassedOver() => ground.Host.View.IsPassedOver;
        // The condition is never met, so the play goes on for the full time.
        void Advance(float seconds) => ground.PlayUntil(static () => false, seconds);
    }
}
