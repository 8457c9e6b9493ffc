/*
 * Runs the shipped match scene in a Host, frame by frame, without the scripted balls of the other
 * match tests. Begin starts a host on the test's data directory, and Play advances it until the
 * time is up or the result opens. Starting a second host on the same directory is how a test goes
 * on with a match that was cut off. One test cuts a match repeatedly and adds up its card, one
 * checks the bats of the second innings' openers, and one plays from the toss back to the home
 * scene with a pad.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The match scene as it is shipped, with the computer on both sides.</summary>
public sealed class RealMatchTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so tests do not see each other's saved matches,
    /// while hosts begun within one test share theirs.
    /// </summary>
    readonly string data = Directory.CreateTempSubdirectory("real-match-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void A_match_goes_on_whenever_the_plug_is_pulled_and_its_card_adds_up()
    {
        var random = new Random(4);
        var host = Begin();
        // Each round plays 5 to 59 seconds of game time and then drops the host without leaving
        // the match, so the next one has only what was saved along the way.
        for (int cuts = 0; !Play(host, seconds: random.Next(5, 60)); cuts++)
        {
            Assert.True(cuts < 100, "The match makes no headway.");
            host = Begin();
        }
        Assert.Empty(ScorecardCheck.FaultsOf(host.Scenes.Find<ScoreController>()!.GetScore()));
    }

    [Fact]
    public void A_special_bat_is_not_handed_on_to_the_other_sides_openers()
    {
        var host = Begin();
        var match = host.Scenes.Require<MatchManager>();
        var batting = host.Scenes.Require<BattingController>();
        while (match.CurrentGameStatus != MatchManager.GameStatus.GameStarted)
            Play(host, seconds: 0.1f);

        // Handed out again and again, since a wicket would take it away too.
        while (match.CurrentGameStatus == MatchManager.GameStatus.GameStarted)
        {
            // Both batsmen get the bat, so the power checked below does not depend on who has the
            // strike.
            batting.GetStriker().SetBat(6);
            batting.GetNonStriker().SetBat(6);
            Assert.Equal(25, match.GetCurrentBatPower());
            host.Frame(0.02f);
        }
        // Play returns true at once when the result is open, so a match that ends without a second
        // innings fails here instead of looping for ever.
        while (match.CurrentGameStatus != MatchManager.GameStatus.GameStarted)
            Assert.False(Play(host, seconds: 0.1f));

        Assert.Equal((1, 1), (batting.GetStriker().GetCurrentBatId(), batting.GetNonStriker().GetCurrentBatId()));
    }

    /// <summary>The player knows only the first button and the right stick, and uses both all the time.</summary>
    [Fact]
    public void Whoever_holds_a_pad_needs_nothing_else_from_the_toss_back_home()
    {
        var host = Begin(isPlayed: true);
        var random = new Random(1);
        bool hasSeenResult = false;
        // The count is a rough limit on rounds, not a clock: a round lasts 6 to 45 frames, or 0.12
        // to 0.9 seconds, and the limit is reached after 6000 rounds.
        for (float seconds = 0; host.Scenes.Current != SceneNames.Home; seconds += 0.5f)
        {
            Assert.True(seconds < 3000, $"{host.Scenes.Current}: {string.Join(" | ", host.Ui.Words)}");
            host.Controls.HasPad = true;
            host.Controls.Pad.Press(PadButton.A);
            host.Controls.RightStick = new(random.Next(-1, 2), -1);
            Frame();
            host.Controls.Pad.Release(PadButton.A);
            host.Controls.RightStick = default;
            for (int frames = random.Next(5, 45); frames > 0; frames--)
                Frame();
        }
        Assert.True(hasSeenResult);

        void Frame()
        {
            host.Frame(0.02f);
            host.Controls.BeginFrame();
            // Remembered with |= because the result screen is gone again by the time the home
            // scene ends the loop. Frames in which no such menu is found count as false.
            hasSeenResult |= host.Scenes.Find<StatsMenu>() is { IsOpen: true };
            host.AwaitPreparation();
        }
    }

    Host Begin(bool isPlayed = false)
    {
        var host = new Host(new() { DataPath = data, Seed = 4 });
        // Every start chooses the same teams, format and overs, because a saved match between
        // other teams is not resumed.
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        host.Preferences.Set(GameData.PREFS_MATCH_OVERS, 2);
        if (!isPlayed)
            ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Begin(host, SceneNames.Match);
        host.AwaitScene(SceneNames.Match);
        return host;
    }

    /// <summary>Returns whether the match has come to its result.</summary>
    static bool Play(Host host, float seconds)
    {
        var result = host.Scenes.Find<StatsMenu>()!;
        for (float played = 0; played < seconds && !result.IsOpen; played += 0.02f)
            host.Frame(0.02f);
        return result.IsOpen;
    }
}
