/*
 * Checks what a saved match keeps and when it is offered, resumed or dropped. Most tests play a
 * MatchGround up to a certain moment, then either restart it on the same data or ask
 * SavedGameChecker about the save. The balls can be replaced through the ground's NextBall, which
 * lets a test stop the game at a moment that is otherwise brief. After a restart the old ground
 * still holds its last state in memory, and some tests compare the new one with it.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Tests.Match;

public sealed class SavedMatchTests
{
    readonly MatchStateSaver saver = new();

    [Fact]
    public void A_match_that_has_begun_takes_the_coin_off_the_grass()
    {
        using var ground = new MatchGround();
        KeptToss.Keep(ground.Host.Preferences, "Won");
        // Shows that the toss was really kept, since otherwise the last check would pass without
        // anything being removed.
        Assert.Equal("Won", KeptToss.Read(ground.Host.Preferences));
        ground.PlayUntil(() => ground.Score.BallsComplete > 0);
        Assert.Equal("", KeptToss.Read(ground.Host.Preferences));
    }

    [Fact]
    public void Every_format_keeps_its_own_match_and_the_prompt_discards_only_its_own()
    {
        using var ground = new MatchGround();
        ground.PlayUntil(() => ground.Play.BallsBowled > 3);
        // Saving the running match under a second format adds an entry and leaves the first one in
        // place.
        ground.Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, GameData.PPL);
        ground.Match.Engine.Saving.SaveMatch();
        var saved = saver.LoadMatchState()!;
        Assert.Equal([GameData.QUICK_MATCH, GameData.PPL], saved.formats!.Select(entry => entry.id));

        // With this version the match cannot be continued: yes is ignored, the prompt stays open
        // and neither callback runs. Only no gets out of it, and discards the entry of the chosen
        // format.
        saved.version = "v1";
        saver.SaveMatchState(saved);
        var prompt = ground.Host.Scenes.Add("prompt").Add<SavedGameChecker>();
        var answers = new List<string>();
        prompt.CheckSavedGames(() => answers.Add("yes"), () => answers.Add("no"));
        prompt.OnYes();
        Assert.Equal((true, false, 0), (prompt.IsShown, prompt.CanContinue, answers.Count));
        prompt.OnNo();
        Assert.Equal([GameData.QUICK_MATCH], saver.LoadMatchState()!.formats!.Select(entry => entry.id));
        // With the PPL entry gone there is nothing to ask about, so the prompt answers no by
        // itself, which makes the second "no" in the list.
        prompt.CheckSavedGames(() => answers.Add("yes"), () => answers.Add("no"));
        Assert.Equal(["no", "no"], answers);
    }

    [Fact]
    public void A_match_that_was_left_at_its_result_is_not_called_unfinished()
    {
        using var ground = new MatchGround(1);
        // Stops at the result without leaving it, so the match is still saved although it is over.
        ground.PlayUntil(() => ground.Result.IsOpen);
        ground.Host.Scenes.Add("prompt").Add<SavedGameChecker>().CheckSavedGames(static () => { }, static () => { });
        ground.Frame();
        Assert.Contains(ground.Host.Ui.Words, static line => line.Contains("is over, and its result waits for you."));
    }

    [Fact]
    public void A_game_that_is_closed_during_a_celebration_keeps_the_ball_the_over_and_what_was_spent()
    {
        // The added scene does not report its end, so the match stays in the celebration until the
        // test restarts it.
        var first = new MatchGround(5, add: field => field.Add<EndlessCelebration>());
        var celebration = first.Host.Scenes.Find<EndlessCelebration>()!;
        first.Play.NextBall = () => HitSix(first.Play);
        first.PlayUntil(() => celebration.HasBegun);
        // Bought while the celebration is on, so the purchase has to last without a further ball
        // being bowled.
        Transaction.Buy(250, static () => { });

        using var again = first.Restarted();
        again.PlayUntil(() => again.Play.IsBowlerReady);
        var strip = again.Host.Scenes.Find<BallInformationPanel>()!.GeBallInfoItems();
        Assert.Equal(first.Score.RunsTaken, again.Score.RunsTaken);
        // The three sixes include the one being celebrated, which must be neither lost nor bowled
        // again.
        Assert.Equal(["6", "6", "6", "", "-", "-"], strip.Select(ball => ball.GetText()));
        Assert.Equal(PreferenceUtility.GetCurrentCoins(), first.Host.Preferences.Get(GameData.S_PREFS_TOTAL_COINS, 0));

        static IEnumerator<Wait> HitSix(ScriptedPlay play)
        {
            yield return Wait.Seconds(1);
            play.Deliver();
            play.Hit(StrikeController.Result.Six_Level_5, inTheAir: true);
            play.Boundary();
        }
    }

    [Fact]
    public void Whoever_leaves_during_the_first_ball_comes_back_to_the_same_match()
    {
        var first = new MatchGround(5);
        // An empty script bowls nothing, so the bowler stays ready and the test delivers the ball
        // by hand.
        first.Play.NextBall = Enumerable.Empty<Wait>().GetEnumerator;
        first.PlayUntil(() => first.Play.IsBowlerReady);
        string match = first.Match.Engine.Saving.MatchId;
        first.Host.Scenes.Find<GameSceneStoreManager>()!.OnFreeCoinsVideoCompleted();
        // The ball is on its way but not completed when the player leaves, so the resumed match
        // has to stand at 0 balls under the same id.
        first.Play.Deliver();
        first.Match.OnPause();
        first.Host.Scenes.Find<PauseMenu>()!.SaveAndExit();

        using var again = first.Restarted();
        again.PlayUntil(() => again.Play.IsBowlerReady);
        Assert.Equal((match, 0), (again.Match.Engine.Saving.MatchId, again.Score.BallsComplete));
        Assert.True(again.Result.IsDoubleCoinsEligible);
    }

    [Fact]
    public void A_match_of_other_teams_is_neither_resumed_nor_gives_its_elevens_away()
    {
        var first = new MatchGround(5);
        // Goes past the first over, so a match resumed by mistake would show in the count of
        // completed balls.
        first.PlayUntil(() => first.Play.BallsBowled > 8);
        first.Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "AUS");
        first.Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "IND");
        first.Host.Preferences.Save();
        using var next = first.Restarted();
        next.PlayUntil(() => next.Play.BallsBowled == 1);
        Assert.Equal(
            ("AUS", 0, 11),
            (next.Score.GetScore().GetBattingTeam().id, next.Score.BallsComplete, next.Score.GetScore().GetBattingTeam().players.Count)
        );
    }

    /// <summary>Innings of a length that no screen offers are played over fifty overs, also after a resume.</summary>
    [Theory]
    [InlineData(3, 50, MatchOvers.Overs_50, 10)]
    [InlineData(30, 30, MatchOvers.Overs_50, 6)]
    [InlineData(90, 90, MatchOvers.Overs_50, 18)]
    [InlineData(15, 15, MatchOvers.Overs_15, 3)]
    public void An_innings_keeps_its_length(int chosen, int played, MatchOvers lengthClass, int quota)
    {
        var ground = new MatchGround(chosen);
        // The first round checks the new match, the second the resumed one. The restart after the
        // second only leaves a ground to dispose of.
        for (int starts = 0; starts < 2; starts++)
        {
            ground.PlayUntil(() => ground.Play.BallsBowled > 3);
            // The quota is a fifth of the overs played, 50 / 5 = 10 or 15 / 5 = 3. A choice of 30
            // or 90 keeps its length but belongs to the fifty-over class.
            Assert.Equal(
                (played, lengthClass, quota),
                (ground.Score.TotalOvers, ground.Match.CurrentMatchOvers, ground.Score.GetScore().MaxBowlerOvers)
            );
            ground = ground.Restarted();
        }
        ground.Dispose();
    }

    /// <summary>
    /// Stands in for the celebration scene: it notes that it was started and drops the callback
    /// that would let the match go on.
    /// </summary>
    sealed class EndlessCelebration : Component, IBatsmanShowOffCutScene
    {
        public bool HasBegun { get; private set; }

        public void StartBatsmanShowOffScene(BatsmanShowOffCutScene.Century century, string flag, BatsmanScore card, Action callback) =>
            HasBegun = true;
    }
}
