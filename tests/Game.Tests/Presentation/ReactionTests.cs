/*
 * Checks when scenes are shown during play and what is seen in them. Three tests play a match with
 * IsWatched on and look at the state of the ball beside that of the cutscene camera or runner; the
 * fourth reads the scripts of the umpire's signals without playing them. The Follow functions run
 * once a frame and carry flags from one frame to the next, so the order of their lines matters.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring;

namespace Zorvanta.Game.Tests.Presentation;

public class ReactionTests
{
    [Fact]
    public void A_face_is_seen_while_the_ball_is_on_its_way_back_and_never_while_somebody_runs()
    {
        using var ground = new FieldingGround(seed: 4, overs: 2);
        var (runner, cameras) = (ground.Host.Scenes.Require<CutSceneRunner>(), ground.Host.Scenes.Require<CameraManager>());
        runner.IsWatched = true;
        int faces = 0;
        bool wasHidden = false;
        Assert.True(ground.PlayUntil(Follow, 9000), "The match doesn't end.");
        Assert.True(faces > 0);

        bool Follow()
        {
            // The cutscene camera is on although the ball that was bowled is still live; scenes
            // between two balls don't count.
            bool isFace =
                cameras.CutSceneCamera.Object.IsOn && ground.Match.Engine.InPlay is { WasBowled: true, HasEnded: false, IsDead: false };
            faces += isFace ? 1 : 0;
            bool isHidden = isFace && ground.Batting.IsRunUnderWay;
            // Two frames in a row are needed to fail: a run that starts under a face gives the
            // camera one frame to leave it.
            Assert.False(wasHidden && isHidden, "A run is hidden by a face.");
            wasHidden = isHidden;
            return ground.Match.CurrentGameStatus == MatchManager.GameStatus.GameEnded;
        }
    }

    [Theory]
    [InlineData(4)]
    [InlineData(3)]
    public void Nobody_is_glad_or_sorry_of_a_ball_while_a_wicket_may_still_be_broken(int seed)
    {
        using var ground = new FieldingGround(seed, overs: 20, isBeach: false);
        var runner = ground.Host.Scenes.Require<CutSceneRunner>();
        runner.IsWatched = true;
        (int tries, int reactions) = (0, 0);
        bool hasReacted = false;
        Assert.True(ground.PlayUntil(Follow, 9000), "The match doesn't end.");
        // Both must have occurred, or the match would have proved nothing.
        Assert.True(tries > 0 && reactions > 0);

        bool Follow()
        {
            var ball = ground.Match.Engine.InPlay;
            // The ball has been caught earlier and the stumps are hit now, in a ball that hasn't
            // ended and whose wicket wasn't broken in vain.
            bool isTried =
                ball is { IsBrokenInVain: false }
                && ball.Has(MatchManager.State.BallCaught)
                && ball.State == MatchManager.State.StumpHit
                && !ball.HasEnded;
            bool isReaction =
                ball is { WasPlayed: true, HasEnded: false } && (runner.IsOn("Reaction_Runs") || runner.IsOn("Reaction_NoRun"));
            // Here hasReacted still tells of the frames before this one, so a reaction that is
            // already over fails as well as one that is on.
            Assert.False(isTried && (isReaction || hasReacted), "A wicket is broken behind their backs.");
            // Only the first frame of a reaction counts: one that lasts for thirty frames adds
            // one.
            reactions += isReaction && !hasReacted ? 1 : 0;
            tries += isTried ? 1 : 0;
            // Once set, it stays until the ball has ended or one that hasn't been played takes its
            // place, so a reaction isn't carried over to the next ball. It must come after the
            // lines that use the old value.
            hasReacted = isReaction || (hasReacted && !ball.HasEnded && ball.WasPlayed);
            return ground.Match.CurrentGameStatus == MatchManager.GameStatus.GameEnded;
        }
    }

    [Fact]
    public void Every_picture_of_a_signal_shows_the_umpire_as_he_gives_it()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        // A new signal is covered by itself, but needs a script named after it in the book.
        foreach (var signal in Enum.GetValues<Umpire.Signal>())
        {
            var script = SceneBook.Of(ground.Host)[$"Signal_{signal}"];
            Assert.All(script.Takes, take =>
            {
                // If a take has several umpires, the last one listed is judged. He must have
                // exactly one beat with one motion, or Single throws.
                var umpire = take.Roles.Last(static role => role.Who == "umpire");
                // Or a way of giving it to somebody who sings to him or hangs on his arm.
                Assert.StartsWith(UmpireSignals.Of(signal).Motion, umpire.Beats.Single().Motions.Single());
            });
        }
    }

    [Fact]
    public void When_the_stumps_are_down_those_who_rejoice_are_seen_and_then_the_umpire()
    {
        using var ground = new FieldingGround(seed: 4, overs: 20);
        var (runner, cameras) = (ground.Host.Scenes.Require<CutSceneRunner>(), ground.Host.Scenes.Require<CameraManager>());
        Assert.True(ground.PlayUntil(() => ground.Match.Engine.InPlay.PendingWicket is { How: WicketType.Bowled }, 4000));
        // Watching begins only now, so that no scene of an earlier ball is shown while the test
        // looks for its wicket.
        runner.IsWatched = true;
        ground.PlayUntil(static () => false, 1.6f);
        Assert.True(cameras.CutSceneCamera.Object.IsOn);
        Assert.NotEmpty(runner.Troupe.OnStage);
        // This makes 3.2 s since the wicket, by which time the picture must have gone on to the
        // umpire.
        ground.PlayUntil(static () => false, 1.6f);
        Assert.Equal("umpire_out", runner.Troupe.OnStage["umpire"].Actor.Motion.Current);
    }
}
