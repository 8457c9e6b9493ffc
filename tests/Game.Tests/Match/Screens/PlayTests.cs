/*
 * Plays scripted matches on a ScreenGround and judges them as a player would, by the words on the
 * display and by what a press leads to. A test builds its own ground, plays on with PlayToBall or
 * PlayUntil to the moment it needs, and then presses controls by name or by label. What it reads
 * is compared with the score, the game clock or the coin balance. PlayUntil confirms the screens
 * in its way and stops as soon as its condition holds, so a screen that is waited for is still
 * open when the test begins to press.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Pause;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Match.Selection;
using Zorvanta.Game.Match.Store;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Match.Screens;

/// <summary>What a player reads and presses from the first ball to the last.</summary>
public class PlayTests
{
    [Fact]
    public void A_chase_can_be_followed_from_the_strip_alone()
    {
        var ground = new ScreenGround(overs: 5);
        ground.PlayToBall(2, isChase: true);
        // The hold keeps the score from moving on while Wait still runs frames, so the words read
        // below belong to the score that is read here.
        ground.Host.Time.Hold(ground);
        ground.Wait();
        var score = ground.Score;

        Assert.True(ground.Reads($"{score.RunsTaken}-{score.Wickets}"));
        Assert.True(ground.Reads($"{score.TotalOversComplete}.{score.BallsCompletePerOver}"));
        // Assert.Single fails on none as well as on two, so exactly one line on show may end in a
        // star.
        Assert.Single(ground.Words, line => line.EndsWith('*'));
        string needed = $"NEEDED {score.RunsNeeded} RUNS IN {score.BallsRemaining} BALLS",
            rate = $"CUR. RR {score.CurrentRunRate.ToString(CultureInfo.InvariantCulture)}";
        // Either of the two lines will do. If neither is there, the failure lists all the words
        // that were on show.
        Assert.True(ground.Reads(needed) || ground.Reads(rate), string.Join('\n', ground.Words));
    }

    [Fact]
    public void The_pause_shows_a_card_comes_back_and_lets_the_ball_fly_on()
    {
        var ground = new ScreenGround();
        ground.PlayToBall(2);
        ground.Wait(0.1f);
        ground.Host.Ui.Hands.Press(Key.Escape);
        ground.Wait();
        Assert.True(ground.Reads("PAUSED"));

        // The four presses below run about 1.3 seconds of frames each, some 5.2 in all, and the
        // game clock must not have moved by the smallest fraction.
        double stopped = ground.Host.Time.Now;
        ground.Press("SCORECARD");
        Assert.True(ground.Reads("TOTAL"));
        ground.Press("CONTINUE");
        ground.Press("BOWLING");
        Assert.True(ground.Reads("BOWLING STYLE"));
        ground.Press("OK");
        Assert.Equal(stopped, ground.Host.Time.Now);

        ground.Press("RESUME");
        Assert.True(ground.Host.Time.Now > stopped);
        Assert.Equal(GameData.DEFAULT_TIME_SCALE, ground.Host.Time.Scale);
    }

    [Fact]
    public void The_card_of_the_side_that_batted_first_is_one_press_away()
    {
        var ground = new ScreenGround(overs: 2, playerBats: false);
        ground.PlayToBall(1, isChase: true);
        ground.PlayUntil(() => ground.Find<ScoreBoard>().IsShown);
        ground.Wait();
        Assert.True(ground.Reads("2nd Innings"));

        // The other side batted first because playerBats is false. The digit in the pattern picks
        // the line that carries a number after the name, not the bare name.
        ground.Press(ground.Words.First(line => Regex.IsMatch(line, @"^MYSURU FORESTERS \d")));
        Assert.True(ground.Reads("1st Innings"));
        ground.Press("CONTINUE");
        Assert.False(ground.Find<ScoreBoard>().IsShown);
    }

    [Fact]
    public void The_player_opens_with_the_pair_he_presses()
    {
        var ground = new ScreenGround();
        ground.PlayUntil(() => ground.Find<BatsmanSelector>().IsShown);
        var items = ground.Find<BatsmanSelector>().Items;

        // Items 0 and 1 are chosen beforehand. Pressing 0 gives up one place, so the choice can't
        // be confirmed until 4 fills it, and 4 then takes strike while 1 stays at the other end.
        ground.Press("batsmen 0");
        Assert.False(ground.Find<BatsmanSelector>().CanConfirm);
        ground.Press("batsmen 4");
        ground.Press("OK");

        Assert.Equal(items[4].Profile.id, ground.Score.StrikerId);
        Assert.Equal(items[1].Profile.id, ground.Score.NonStrikerId);
    }

    [Fact]
    public void The_player_gives_the_over_to_the_bowler_he_presses()
    {
        var ground = new ScreenGround(playerBats: false);
        ground.PlayUntil(() => ground.Find<BowlerSelector>().IsShown);
        var items = ground.Find<BowlerSelector>().Items;
        // Takes a bowler who is not chosen yet, because a press on the one already toggled would
        // prove nothing.
        int wanted = items[0].IsToggled ? 1 : 0;

        ground.Press($"bowlers {wanted}");
        ground.Press("OK");

        Assert.Equal(items[wanted].Profile.id, ground.Score.BowlerId);
    }

    [Fact]
    public void A_hat_costs_coins_that_the_player_must_have()
    {
        var ground = new ScreenGround();
        ground.PlayUntil(() => ground.Find<GameSceneStoreManager>().IsKitsShown);
        PreferenceUtility.AddCoins(400);
        ground.Press("HAT");
        Assert.True(ground.Reads("NOT ENOUGH COINS"));
        ground.Press("OK");

        // 400 was too little, and 400 + 200 leaves 100 after the purchase, so the hat costs 500.
        PreferenceUtility.AddCoins(200);
        ground.Press("HAT");
        ground.Press("YES");
        Assert.Equal(100, PreferenceUtility.GetCurrentCoins());
        Assert.False(ground.Host.Time.IsHeld);
    }

    [Fact]
    public void Overs_are_played_ahead_for_coins()
    {
        var ground = new ScreenGround();
        ground.PlayToBall(1);
        PreferenceUtility.AddCoins(700);
        ground.Match.OnPause();
        ground.Press("AUTO SCORE");
        ground.Press("FIVE OVERS");
        ground.Press("500 COINS");

        Assert.Equal(200, PreferenceUtility.GetCurrentCoins());
        Assert.True(ground.Match.IsAutoScoreQueued);
        Assert.True(ground.Reads("AUTOSCORE IS QUEUED!"));
        Assert.False(ground.Find<AutoScoreMenu>().IsActive());
    }

    [Fact]
    public void The_result_tells_what_was_earned_and_credits_it_on_the_way_out()
    {
        var ground = new ScreenGround(overs: 1);
        ground.PlayUntil(() => ground.Find<StatsMenu>().IsShown);
        var result = ground.Find<StatsMenu>();
        // Three seconds give the offer to double the coins time to come up. It need not come,
        // hence the condition below.
        ground.Wait(3);
        if (ground.Reads("double your coins"))
            ground.Press("NO THANKS");

        Assert.True(ground.Reads($"+{result.CoinsEarned:N0}"));
        Assert.True(ground.Reads($"+{result.XpsEarned:N0}"));
        Assert.True(ground.Reads(result.Info));
        ground.Press("CONTINUE");
        // The balance started at zero, so it must now equal the earnings exactly, neither doubled
        // nor credited twice.
        Assert.Equal(result.CoinsEarned, PreferenceUtility.GetCurrentCoins());
    }
}
