/*
 * Plays challenges through the screens with a Challenger and checks what they cost, pay and
 * unlock. Most tests press PLAY, let the player bat until the result or an early exit, and then
 * compare the energy and coins in the preferences with the words on the screen. A few go below the
 * screens: they write a challenge file themselves, or turn records into XML and back. Each test
 * has its own game, which starts with 5 bars of energy unless the test sets another number.
 */
using System.Xml;
using Zorvanta.Game.Career.Challenges;
using Zorvanta.Game.Career.Challenges.Chapters;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Tests.Career.Challenges;

public class ChallengeTests
{
    [Fact]
    public void A_win_costs_one_bar_pays_once_and_opens_the_next()
    {
        using var player = new Challenger();
        var list = player.Find<ChallengesManager>();
        player.Press("challenges 1");
        Assert.Equal((SceneNames.Challenges, 5), (player.Host.Scenes.Current, player.Energy));
        list.CellViewSelected(1);
        // The second selection must not charge again: energy goes from 5 to 4, not to 3.
        list.CellViewSelected(1);
        player.WaitForIntro();
        Assert.Equal(4, player.Energy);
        Assert.Contains("CHALLENGE NO.1", player.Host.Ui.Words);

        Assert.True(player.Play());
        var end = player.Find<EndChallengeScreen>();
        // The coins are looked up only after both buttons, because the win is not settled when the
        // result opens: a restart from there leaves the balance at 0, as another test shows.
        end.OnOK();
        end.OnHome();
        player.Wait();
        Assert.Equal((60, 6), (PreferenceUtility.GetCurrentCoins(), player.Host.Preferences.Get(GameData.S_PREFS_TOTAL_XPS, 0)));
        ChallengeState[] states = [ChallengeState.Completed, ChallengeState.Open, ChallengeState.Locked];
        Assert.Equal(states, player.Find<ChallengesManager>().Rows.Take(3).Select(row => row.State));
    }

    [Fact]
    public void A_challenge_that_was_left_goes_on_where_it_stood_for_the_same_bar()
    {
        // Without a timing he leaves each ball, so the challenge cannot be won before he goes, and
        // the last attempt surely fails.
        using var player = new Challenger { Timing = null };
        player.Press("PLAY");
        // Play returns false here because he left through the pause after two balls. The result
        // never opened, so its message is still empty.
        Assert.False(player.Play(ballsBeforeLeaving: 2));
        Assert.Equal("", player.Find<EndChallengeScreen>().Message);
        player.Open(SceneNames.Challenges);
        Assert.Contains(player.Host.Ui.Words, line => line.Contains("costs nothing", StringComparison.Ordinal));
        player.Press("PLAY");
        player.WaitForIntro();
        Assert.Equal(4, player.Energy);
        var task = player.Find<ChallengeLoader>().GetCurrentChallenge()!;
        // The record keeps the number of balls it was written with, so the two already played are
        // taken off here: of 12 balls, the intro must offer 10.
        int ballsLeft = task.challenge_remaining_balls - 2;
        Assert.Contains(player.Host.Ui.Words, line => line.Contains($"IN {ballsLeft} BALLS", StringComparison.Ordinal));
        var card = player.Find<ScoreController>();
        Assert.Contains($"On strike, {card.GetBatsmanScore(card.StrikerId).runs} not out", player.Host.Ui.Words);
        Assert.False(player.Play());
        player.Press("RESTART");
        // The first PLAY took the bar from 5 to 4 and the resumed one took nothing. Only the
        // restart, which gives up the old attempt, takes the next.
        Assert.Equal(3, player.Energy);
    }

    [Fact]
    public void The_task_counts_a_ball_as_soon_as_something_has_come_of_it()
    {
        using var player = new Challenger(open: 25);
        player.Press("PLAY");
        List<string> missing = [];
        player.Play(() =>
        {
            var task = player.Find<ChallengeLoader>().GetCurrentChallenge()!;
            var card = player.Find<ScoreController>();
            // BallsComplete already counts the ball on its way, so 1 comes off. With 12 balls to
            // go and a counter of 1, last is 12, and the panel must say IN 11 BALLS once that
            // first ball has an outcome.
            int last = card.BallsComplete - 1 + task.challenge_remaining_balls;
            // The panel is read 0.1 seconds after the outcome, which gives it time to change. An
            // empty panel is let through, and wrong texts are collected so that a failure shows
            // them together.
            player.Find<MatchManager>().Engine.BallOutcomes.Recorded += _ => player.Host.Calls.After(this, 0.1f, () =>
                {
                    string shown = player.Find<ScorePanel>().Message;
                    if (shown != "" && !shown.Contains($"IN {last - card.BallsComplete} BALLS", StringComparison.Ordinal))
                        missing.Add(shown);
                });
        });
        Assert.Empty(missing);
    }

    [Fact]
    public void The_older_starter_plays_the_record_of_its_own_file_for_no_energy()
    {
        using var player = new Challenger(scene: SceneNames.OlderChallenge);
        var record = new ChallengeParcer().LoadChallenge()!;
        record.challenge_remaining_runs = 77;
        // The record is saved after the scene has opened, so the 77 in the intro shows that PLAY
        // takes up the file as it is then.
        record.Save(ChallengeParcer.XML_FILE);

        player.Press("PLAY");
        player.WaitForIntro();

        Assert.Equal(5, player.Energy);
        Assert.Contains(player.Host.Ui.Words, line => line.Contains("NEEDS 77 RUNS", StringComparison.Ordinal));
    }

    [Fact]
    public void A_restart_after_a_win_credits_nothing_and_says_so()
    {
        using var player = new Challenger();
        player.Press("PLAY");
        Assert.True(player.Play());
        player.Press("RESTART");
        Assert.Contains(player.Host.Ui.Words, line => line.Contains("60 coins", StringComparison.Ordinal));
        player.Press("YES");
        player.WaitForIntro();
        // Two starts took two bars, 5 to 3. YES gave up the 60 coins of the win, so the balance is
        // still 0.
        Assert.Equal((3, 0), (player.Energy, PreferenceUtility.GetCurrentCoins()));
        Assert.Contains("CHALLENGE NO.1", player.Host.Ui.Words);
    }

    [Fact]
    public void After_a_failure_a_restart_needs_energy_which_a_video_gives()
    {
        using var player = new Challenger(open: 25) { Timing = null };
        // One bar is just enough for the first PLAY. The count then runs 1, 0 after the start, 1
        // after the video and 0 after the restart, which is why the test ends at 0.
        player.Host.Preferences.Set(GameData.PREFS_TOTAL_ENERGY, 1);
        player.Press("PLAY");
        Assert.False(player.Play());

        player.Press("RESTART");
        Assert.Contains("OUT OF ENERGY", player.Host.Ui.Words);
        player.Press("WATCH VIDEO");
        // The video needs longer than the usual 0.6 seconds that follow a press; the restart works
        // only once the bar has arrived.
        player.Wait(6);
        player.Press("RESTART");
        player.WaitForIntro();
        Assert.Equal((0, 0), (player.Energy, PreferenceUtility.GetCurrentCoins()));
        Assert.Contains("CHALLENGE NO.25", player.Host.Ui.Words);
    }

    [Fact]
    public void A_challenge_that_cannot_be_read_costs_no_energy()
    {
        using var player = new Challenger();
        var damaged = ChallengeXml.DocumentOf(new());
        // A word in place of the innings spoils an otherwise complete document. Scene and energy
        // must both stay as they were, so the bar may be taken only after the file has been read.
        damaged["challenge"]!["innings"]!.InnerText = "second";
        new EncryptedDataFile("challenge").Save(damaged);

        player.Find<ChallengeLoader>().CheckEnergyAndLoadChallenge();
        player.Wait();
        Assert.Equal((SceneNames.Challenges, 5), (player.Host.Scenes.Current, player.Energy));
    }

    [Fact]
    public void A_list_keeps_its_order_and_shouts_its_modes_which_the_engine_gets_in_lower_case()
    {
        ChallengeParcer.Challenge challenge = new()
        {
            player_team_id = "ind",
            challenge_mode = "Team",
            challenge_msg = "As it is",
            potential_run_rate = 7.35f,
        };
        var document = ChallengeXml.ListOf([challenge, challenge]);
        ((XmlElement)document["challenges"]!.FirstChild!).SetAttribute("id", "9");

        var list = ChallengeXml.ReadList(document);
        var chosen = ChallengeXml.ReadOne(ChallengeXml.DocumentOf(list[9]))!;
        Assert.Equal([9, 2], list.Keys);
        Assert.Equal(("TEAM", "team"), (list[9].challenge_mode, chosen.challenge_mode));
        Assert.Equal(("IND", "As it is", 7.35f), (chosen.player_team_id, chosen.challenge_msg, chosen.potential_run_rate));
    }

    [Fact]
    public void The_last_challenge_of_a_chapter_opens_the_next_chapter()
    {
        using var player = new Challenger(scene: SceneNames.Chapters);
        var chapters = player.Find<MyCareerChaptersScrollController>();
        Assert.All(Enumerable.Range(1, 17), chapter =>
            Assert.NotEmpty(ChapterChallenges.Of(chapter, player.Find<XMLGamePlayers>()).ToList())
        );
        Assert.Equal((true, false), (chapters.IsChapterUnlocked(1), chapters.IsChapterUnlocked(2)));
        // Challenge 2 is the last of the first chapter. Winning it must move the stored chapter to
        // 2 and set the challenge back to 1, since challenges are counted anew in each chapter.
        player.Host.Preferences.Set(GameData.S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID, "2");
        player.Press("chapters 0");
        player.Press("PLAY");

        // He can fail, and the next chapter opens only on a win, so he restarts until Play reports
        // one.
        while (!player.Play())
            player.Press("RESTART");
        var store = player.Host.Preferences;
        Assert.Equal(
            ("2", "1"),
            (store.Get(GameData.S_MYCAREER_LASTUNLOCKED_CHAPTER_ID, ""), store.Get(GameData.S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID, ""))
        );
    }
}
