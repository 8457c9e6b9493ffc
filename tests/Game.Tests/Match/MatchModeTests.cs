/*
 * Plays career matches, challenges, chases stopped by rain and duels on a MatchGround, each with
 * its own format or extra components. Besides the scorecard, the tests check what a match leaves
 * behind: career figures, an unlocked challenge, a revised target or the score sent to an
 * opponent. Tests of a restart open a second ground on the folder of the first and dispose only of
 * the later one, because disposing deletes the folder. BeginChallenge takes a challenge past its
 * opening screen.
 */
using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Challenges;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Rain;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Match.Screens.Rain;
using Zorvanta.Game.Multiplayer.Contest;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Whole matches of the modes that don't begin at the first ball, or don't end at the last.</summary>
public sealed class MatchModeTests
{
    [Fact]
    public void A_career_match_is_played_while_the_career_batsman_is_in_and_simulated_otherwise()
    {
        for (int seed = 0; seed < 12; seed++)
        {
            // The seeds alternate who bats first and go through the batting positions 1, 3 and 5:
            // seed 4 gives 4 % 3 * 2 + 1 = 3.
            using var ground = new MatchGround(
                10,
                seed,
                playerBats: seed % 2 == 0,
                format: GameData.MY_CAREER_MATCH,
                add: field => field.Add<Connection>(),
                choose: chosen => chosen.Set(GameData.S_MYCAREER_BATTINGPOS, seed % 3 * 2 + 1)
            );
            // What comes before the first scripted ball is simulated, and the career batsman must
            // not have been lost in it.
            ground.PlayUntil(() => ground.Play.BallsBowled > 0);
            Assert.False(ground.Score.IsBatsmanOut(ground.Match.GetCareerBatsmanId()));
            ground.PlayOut();
            Assert.Empty(ScorecardCheck.FaultsOf(ground.Score.GetScore()));
            Assert.Empty(ground.Play.Faults);

            ground.Result.RootToModePage();
            var career = new CareerStateSaver().Load()!;
            var card = ground.Score.GetTeam("IND").batsmenScore[ground.Match.GetCareerBatsmanId()];
            // The career began in a new folder, so after one match its totals have to equal this
            // one innings.
            Assert.Equal(
                (1, card.runs, card.balls, card.runs),
                (career.matches_played, career.runs_scored, career.balls_faced, career.last5InningsInfo.last5InningsScore[0])
            );
        }
    }

    [Theory]
    [InlineData(40, "SUCCESS")]
    [InlineData(4, "FAILED")]
    public void A_challenge_ends_when_the_runs_are_made_or_the_balls_are_up(int balls, string message)
    {
        // The challenge asks for 25 runs. Forty balls leave room for them, but four balls hit for
        // six make only 24.
        using var ground = BeginChallenge(faced: 70, balls);
        var end = ground.Host.Scenes.Find<EndChallengeScreen>()!;
        ground.PlayUntil(() => end.Message.Length > 0);
        Assert.Equal(message, end.Message);
        // Success moves the unlocked challenge from 1 to 2. A failure leaves the preference alone,
        // so the default of 1 is read.
        Assert.Equal(message == "SUCCESS" ? "2" : "1", ground.Host.Preferences.Get(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID, "1"));
    }

    [Fact]
    public void A_challenge_that_begins_with_an_over_is_bowled_by_its_bowler_to_its_striker()
    {
        // 72 balls are twelve complete overs, so the challenge starts a new one, whereas 70 would
        // be in the middle of an over.
        using var ground = BeginChallenge(faced: 72, balls: 12);
        ground.PlayUntil(() => ground.Play.IsBowlerReady);
        Assert.Equal((29, 1), (ground.Score.BowlerId, ground.Score.StrikerId));
        Assert.Empty(ScorecardCheck.FaultsOf(ground.Score.GetScore()));
    }

    [Fact]
    public void A_career_opponent_chases_to_the_end_and_keeps_its_target_when_the_match_is_resumed_on_the_way()
    {
        for (int seed = 0; seed < 10; seed++)
        {
            // Not disposed of, because the second ground goes on in the same folder and deletes it
            // at the end.
            var first = new MatchGround(5, seed, format: GameData.MY_CAREER_MATCH);
            first.PlayUntil(() => first.Score.Innings == 2);
            // Taken before saving, to be compared with the target of the resumed match.
            int target = first.Score.TargetRuns;
            first.Simulator.FillUntil(playerId: 23);
            first.Match.Engine.Saving.SaveMatch();

            using var again = first.Restarted();
            again.PlayOut();
            // No ball was bowled by the script after the restart, so the rest of the chase was
            // simulated.
            Assert.Equal((target, 0), (again.Score.TargetRuns, again.Play.BallsBowled));
            Assert.Empty(ScorecardCheck.FaultsOf(again.Score.GetScore()));
        }
    }

    [Fact]
    public void Rain_whose_start_cannot_be_read_is_over()
    {
        var first = new MatchGround(20);
        first.PlayUntil(() => first.Score is { Innings: 2, BallsComplete: 2 });
        var saver = new MatchStateSaver();
        var file = saver.LoadMatchState();
        var saved = saver.GetFormat(file)!;
        // The saved match is changed on its way to the second ground: the rain has stopped play,
        // but the start of the wait is no date. The restarted match must still reach the screen
        // with the revised target.
        saved.rainProbability = Weather.Stopped;
        saved.rainWaitTime = "yesterday";
        saver.SaveMatchState(file);

        using var again = first.Restarted();
        var revision = again.Host.Scenes.Find<RainDLS>()!;
        again.PlayUntil(() => revision.IsOpen);
        Assert.Equal("IND", revision.Team2.Name);
    }

    [Fact]
    public void Rain_stops_a_chase_which_goes_on_to_a_revised_target_also_after_a_restart()
    {
        // Rain depends on the seed, so some matches may finish without it. The count shows at the
        // end that at least one was stopped, without which the checks on rain would never have
        // run.
        int stopped = 0;
        for (int seed = 0; seed < 12; seed++)
        {
            var ground = new MatchGround(20, seed, isBeach: false, choose: chosen =>
                chosen.Set(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY_OVERCAST)
            );
            var now = new DateTime(2026, 5, 1, 15, 0, 0);
            // The function reads the variable, so a new value for now moves the clock of the host.
            // The restarted host needs its own, set to the same variable.
            ground.Host.Time.Calendar = () => now;
            ground.Match.SetRainProbability();
            ground.PlayUntil(() => ground.Host.Scenes.Find<RainStatsMenu>()!.IsOpen);
            if (!ground.Result.IsOpen)
            {
                stopped++;
                Assert.StartsWith("WAIT FOR 10:00", Wait(ground));
                // Four of the ten minutes pass before the restart, so six are left after it. The
                // wait is measured by the calendar and survives the closing of the game.
                now = now.AddMinutes(4);
                var again = ground.Restarted();
                again.Host.Time.Calendar = () => now;
                again.PlayUntil(() => again.Host.Scenes.Find<RainStatsMenu>()!.IsOpen);
                Assert.StartsWith("WAIT FOR 06:00", Wait(again));
                now = now.AddMinutes(6);
                again.PlayUntil(() => again.Host.Scenes.Find<RainDLS>()!.IsOpen);
                // Fewer overs must make the target smaller than the one before the rain, but it
                // can't fall below one run.
                Assert.InRange(again.Match.DlsNewTarget, 1, again.Score.TargetRuns - 1);
                again.Host.Scenes.Find<RainDLS>()!.OnPerformDLS();
                again.PlayOut();
                // The revised overs limit the innings: with 12 overs, no more than 72 balls may be
                // complete.
                Assert.InRange(again.Score.BallsComplete, 0, (int)again.Match.DlsNewTotOvers * 6);
                // Only a chase that gets there is won by wickets. A tie or a defeat by runs has no
                // such word in its result.
                Assert.Equal(again.Score.RunsTaken >= again.Match.DlsNewTarget, again.Result.Info.Contains("WICKET"));
                // From here on, the restarted match is the one to check and to dispose of.
                ground = again;
            }
            Assert.Empty(ScorecardCheck.FaultsOf(ground.Score.GetScore()));
            ground.Dispose();
        }
        Assert.NotEqual(0, stopped);
    }

    [Fact]
    public void A_duel_is_one_innings_whose_score_goes_to_the_other_player_ball_by_ball()
    {
        using var ground = new MatchGround(format: GameData.MULTIPLAYER_SCORE, add: field => field.Add<Opponent>());
        var opponent = ground.Host.Scenes.Find<Opponent>()!;
        // The result sent to the opponent ends the wait, not a screen of this match.
        ground.PlayUntil(opponent.IsResultShown);
        Assert.Equal(ground.Score.GetTeam("IND").totalRunsSecured, opponent.Score);
        Assert.Equal(ground.Play.BallsBowled + 1, opponent.Updates); // the final score is sent once more
        Assert.Equal(1, ground.Score.Innings);
    }

    static string Wait(MatchGround ground)
    {
        // One frame has to pass before the text is read, so that it follows a clock that was just
        // moved.
        ground.Frame();
        return ground.Host.Scenes.Find<RainStatsMenu>()!.RemainingTime;
    }

    static MatchGround BeginChallenge(int faced, int balls)
    {
        var ground = new MatchGround(20, format: GameData.CHALLENGES);
        var intro = ground.Host.Scenes.Require<BeginChallengeScreen>();
        // The challenge has to be in the loader before the frames run that open the introduction.
        // Play goes on from there only with OnOK, and the caller disposes of the ground.
        ground.Host.Scenes.Require<ChallengeLoader>().Keep(TeamChallenge(faced, balls));
        ground.PlayUntil(() => intro.IsOpen);
        intro.OnOK();
        return ground;
    }

    static ChallengeParcer.Challenge TeamChallenge(int faced, int balls) =>
        new()
        {
            player_team_id = "IND",
            batting_team_id = "IND",
            innings = 1,
            difficulty_level = 1,
            total_overs = 20,
            max_bowler_overs = 4,
            player_team_runs_taken = 90,
            player_team_balls_faced = faced,
            player_team_wickets_lost = 1,
            player_team_striker_id = 1,
            player_team_non_striker_id = 3,
            player_team_striker_runs = 30,
            player_team_non_striker_runs = 40,
            opponent_team_bowler_id = 29,
            challenge_mode = ChallengeParcer.MODE_TEAM,
            challenge_remaining_runs = 25,
            challenge_remaining_balls = balls,
        };

    /// <summary>
    /// Stands in for the other player's side of the duel. It keeps the latest score and counts the
    /// updates, so a test can tell a missing or repeated one from a wrong score.
    /// </summary>
    sealed class Opponent : Component, IMultiplayerGameManager
    {
        bool isShown;

        public int Score { get; private set; }
        public int Updates { get; private set; }

        public bool IsResultShown() => isShown;

        public void PrepareForMultiplayerMatch() { }

        public void UpdateScoreData(int score, int wickets, int balls, int runsPerOver)
        {
            Score = score;
            Updates += 1;
        }

        public void RPC_ShowResult() => isShown = true;
    }
}
