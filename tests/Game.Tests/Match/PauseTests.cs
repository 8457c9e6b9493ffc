/*
 * Pauses a running match by key, by call or by leaving the window alone, and checks what stands
 * still and what goes on. Most tests drive a Newcomer, who waits for a moment of play and presses
 * keys; the first uses a PacedMatch with a simulated batsman. Scenes and replays have to be
 * switched on after a first wait, because the start of the match switches them off.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.Headless.People;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Nets.Tutorials;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Tests.Nets;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Match;

public class PauseTests
{
    [Fact]
    public void The_arrows_of_the_pause_play_no_shot()
    {
        using var match = new PacedMatch { Player = Skill.Good };
        match.Begin();
        var batting = match.Host.Scenes.Require<BattingController>();
        // Goes on one frame at a time, so the pause falls on the first frame in which the ball is
        // coming.
        while (!batting.IsBallComing)
            match.Play(seconds: 1 / 60.0);
        match.Match.OnPause();
        match.Host.Ui.Hands.Press(Key.Down);
        // Wait lets frames go by without the simulated person, so a stroke could come from the
        // pressed arrow alone.
        match.Wait(frames: 30);
        Assert.True(match.Host.Time.IsHeld);
        Assert.False(batting.GetStriker().Strokes.HasPlayed);
    }

    [Fact]
    public void No_ball_is_played_without_whoever_turns_to_another_window()
    {
        var (player, match) = BeforeReplays();
        player.WaitUntil(() => player.Batting.IsBallComing, seconds: 300);
        // Being left alone while the ball is on its way must open the pause menu.
        player.Host.IsLeftAlone = true;
        player.Wait();
        Assert.True(match.IsPauseMenuActive());

        player.Hit(Key.Escape, thenWait: 0.1f);
        player.WaitUntil(() => player.Find<ReplayController>().IsReplayPlaying, seconds: 300);
        player.Host.IsLeftAlone = true;
        // During a replay the pause may come later, but it must come before the next ball is
        // bowled. That is why the replay is over and WasBowled is still false.
        player.WaitUntil(() => match.IsPauseMenuActive(), seconds: 60);
        Assert.False(player.Find<ReplayController>().IsReplayPlaying);
        Assert.False(match.Engine.InPlay.WasBowled);
    }

    [Fact]
    public void Overs_that_the_computer_bats_for_him_wait_for_nobody()
    {
        var (player, match) = BeforeReplays();
        player.Find<CutSceneRunner>().ShowsScenes = true;
        player.WaitUntil(() => player.Batting.IsBallComing, seconds: 300);
        // The same moment as in the test before, except that the computer bats. Nobody is needed,
        // so leaving the window must not pause.
        match.PlayerAutoPlay(true);
        player.Host.IsLeftAlone = true;
        player.Wait();
        Assert.False(match.IsPauseMenuActive());
    }

    [Fact]
    public void Escape_pauses_a_scene_between_two_balls_which_goes_on_afterwards()
    {
        var player = Newcomer.InMatch(bats: true);
        player.Find<TutorialController>().EnableTutorial(false);
        var (scenes, match) = (player.Find<CutSceneRunner>(), player.Find<MatchManager>());
        player.Wait(); // The usher starts by leaving all scenes out.
        scenes.ShowsScenes = true;
        // Waits for a scene that follows a bowled ball and can be skipped, so that Escape could be
        // mistaken for a skip.
        player.WaitUntil(() => match.Engine.InPlay.WasBowled && scenes is { Playing: not null, CanSkip: true }, seconds: 300);
        var scene = scenes.Playing;
        bool hadDisplay = match.IsGameUIShown;
        // Five seconds under the pause give a scene that secretly ran on time to end or change.
        player.Hit(Key.Escape, thenWait: 5);
        Assert.Equal((true, scene), (match.IsPauseMenuActive(), scenes.Playing));
        player.Hit(Key.Escape, thenWait: 0.1f);
        // The very same scene must still be playing, and the display must be as it was before the
        // pause. The wait is short so that the scene does not end by itself first.
        Assert.Equal((false, scene, hadDisplay), (match.IsPauseMenuActive(), scenes.Playing, match.IsGameUIShown));
    }

    [Fact]
    public void Escape_pauses_a_replay_which_goes_on_afterwards()
    {
        var (player, match) = BeforeReplays();
        var replays = player.Find<ReplayController>();
        // Replays of an appeal are passed over here; this one shows a ball without any.
        player.WaitUntil(() => replays is { IsReplayPlaying: true } && match.Engine.InPlay is { IsAppealed: false }, seconds: 300);
        player.Hit(Key.Escape, thenWait: 5);
        Assert.Equal((true, true), (match.IsPauseMenuActive(), replays.IsReplayPlaying));
        player.Hit(Key.Escape, thenWait: 0.1f);
        // The replay goes on, so closing the pause must not bring the display of the game back
        // over it.
        Assert.Equal((false, true, false), (match.IsPauseMenuActive(), replays.IsReplayPlaying, match.IsGameUIShown));
    }

    static (Newcomer Player, MatchManager Match) BeforeReplays()
    {
        var player = Newcomer.InMatch(bats: true);
        player.Find<TutorialController>().EnableTutorial(false);
        player.Wait(); // The usher starts by leaving all replays out.
        player.Find<ReplayController>().ShowsReplays = true;
        return (player, player.Find<MatchManager>());
    }
}
