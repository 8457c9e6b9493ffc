/*
 * Starts matches from broken saves, unknown formats and unplayable teams, and checks that each
 * ends in a playable match or on the home screen. For a broken save, a match is played for four
 * balls, its saved state is damaged and written back, and a restarted ground must then begin at
 * ball zero. Playing that match out to a faultless scorecard shows that nothing of the damage has
 * leaked into it.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Whatever is wrong with the set-up or the saved match, the player gets a match or a way home.</summary>
public sealed class DamagedMatchTests
{
    /// <summary>
    /// Each entry spoils one thing in an otherwise sound save, so that a failure names its cause.
    /// The key is also the name of the test case, so a new entry is tested without further changes.
    /// The unknown player replaces the first character of the list: "1;2;" would become "999;2;".
    /// </summary>
    static readonly Dictionary<string, Action<MatchStateSaver.MatchState.Format>> damages = new()
    {
        ["an unknown player"] = saved => saved.player_team_playerids = "999" + saved.player_team_playerids[1..],
        ["a short eleven"] = saved => saved.opponent_team_playerids = "21;22;",
        ["a doubled card"] = saved => saved.battingTeam.batsmanScoreList.Add(saved.battingTeam.batsmanScoreList[0]),
        ["no bowlers"] = saved => saved.bowlingTeam.bowlerInfoList.Clear(),
        ["an unknown striker"] = saved => saved.strikerId = 999,
        ["one batsman at both ends"] = saved => saved.strikerId = saved.nonStrikerId,
        ["an unknown bowler"] = saved => saved.bowlerId = -4,
        ["a third innings"] = saved => saved.innings = 3,
        ["no overs"] = saved => saved.total_overs = 0,
        ["endless overs"] = saved => saved.overs = int.MaxValue,
        ["negative runs"] = saved => saved.runs_taken = -7,
        ["no run rate"] = saved => saved.potentialRunRate = float.NaN,
        ["a revision beyond the innings"] = saved => (saved.rainDLSNewTarget, saved.rainDLSNewTotOvers) = (5, 1e9f),
    };

    public static TheoryData<string> Damages => [.. damages.Keys];

    [Theory, MemberData(nameof(Damages))]
    public void A_saved_match_that_makes_no_sense_gives_way_to_a_new_one(string damage)
    {
        var ground = new MatchGround();
        // Four balls must be complete before the damage, or the zero expected below couldn't tell
        // a new match from a resumed one.
        ground.PlayUntil(() => ground.Score.BallsComplete == 4);
        var saver = new MatchStateSaver();
        var file = saver.LoadMatchState();
        // The format is changed in place inside the loaded file, so saving that file writes the
        // damage too.
        damages[damage](saver.GetFormat(file)!);
        saver.SaveMatchState(file);

        using var again = ground.Restarted();
        again.PlayUntil(() => again.Play.IsBowlerReady);
        Assert.Equal(0, again.Score.BallsComplete);
        again.PlayOut();
        Assert.Empty(ScorecardCheck.FaultsOf(again.Score.GetScore()));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(99)]
    public void An_unknown_format_is_played_and_forgotten_as_a_quick_match(int format)
    {
        using var ground = new MatchGround(format: format);
        ground.PlayOut();
        Assert.Contains("QUICK MATCH", ground.Result.Header);
        // Restarting must leave no saved format behind, or the unknown one would come back with
        // the next match.
        ground.Result.Restart();
        Assert.Empty(new MatchStateSaver().LoadMatchState()!.formats!);
    }

    [Theory]
    [InlineData(GameData.QUICK_MATCH, "XYZ")]
    [InlineData(GameData.QUICK_MATCH, "AUS")]
    [InlineData(GameData.MY_CAREER_MATCH, "XYZ")]
    public void Teams_that_cannot_play_lead_home(int format, string playerTeam)
    {
        using var ground = new MatchGround(format: format, choose: chosen => chosen.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, playerTeam));
        var scenes = ground.Host.Scenes;
        // An empty scene takes the place of the home screen, so that the way there can be followed
        // without building it.
        scenes.Register(new(SceneNames.LoadingHome, static _ => { }));
        ground.PlayUntil(() => scenes.Find<MessageBox>() != null);
        scenes.Find<MessageBox>()!.GoBack();
        // The scene is checked only after another frame, which gives the change time to happen.
        ground.Frame();
        Assert.Equal(SceneNames.LoadingHome, scenes.Current);
    }
}
