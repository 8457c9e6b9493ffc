using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Timing;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.Tournaments;

/// <summary>Tournaments whose matches are bowled ball by ball, at the end of the road that a player takes to them.</summary>
public sealed class TournamentMatchTests
{
    // The buttons that the player presses between his fixtures and the first ball, for a stadium and for the beach.
    static readonly string[] onwards = ["PALM COVE", "HEADS", "BAT", "NEXT", "PLAY"];

    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(GameData.PPL, "TWWWWWW", "CHAMPIONS")]
    [InlineData(GameData.ASIA_CUP, "WWWWWWL", "RUNNERS-UP")]
    [InlineData(GameData.WORLD_CUP_50, "WWWWWLWWWT", "RUNNERS-UP")]
    [InlineData(GameData.ODI_SERIES, "WTL", "ALL SQUARE")]
    public void Every_match_leads_back_to_its_tournament_however_often_the_game_is_killed(int format, string results, string headline)
    {
        using var player = new Visitor(TournamentKinds.Of(format)!, playsMatches: true);
        PreferenceUtility.UnlockAllStadiums();
        player.Begin();
        string team = player.Manager.Tournament.MyTeamName;
        foreach (char result in results)
        {
            GoToMatch(player);
            Play(player, team, result, until: play => play.IsBowlerReady && play.Score.GetScore() is { Innings: 2, Wickets: 1 });
            player.ComeBackAnotherDay();
            GoToMatch(player);
            Play(player, team, result, until: play => play.IsBowlerReady);
            Assert.Equal(2, player.Host.Scenes.Find<ScriptedPlay>()!.Score.GetScore().Innings);

            // The result is on the screen, and nobody has left it yet.
            Play(player, team, result);
            player.ComeBackAnotherDay();
            GoToMatch(player);
            Play(player, team, result);
            Assert.Equal("WLT".IndexOf(result), (int)player.Host.Scenes.Find<StatsMenu>()!.CurMatchResult);
            player.Wait();
            player.Press("CONTINUE");
            Assert.Equal(player.Kind.Competition.FixturesScene, player.Scene);
        }
        Assert.Contains(headline, player.Words);
    }

    static void GoToMatch(Visitor player)
    {
        player.Press("play");
        for (int step = 0; player.Scene != SceneNames.Match; step++)
        {
            Assert.True(step < 20, $"There is no way on from {player.Scene}: {string.Join(' ', player.Words)}");
            if (player.Host.Ui.UsableControls.Select(control => control.Name.ToString()).Intersect(onwards).FirstOrDefault() is { } next)
                player.Press(next);
            else
                player.Wait();
        }
    }

    static void Play(Visitor player, string team, char result, Func<ScriptedPlay, bool>? until = null)
    {
        var play = player.Host.Scenes.Find<ScriptedPlay>()!;
        play.NextBall = () => BallFor(play, team, result);
        var end = player.Host.Scenes.Find<StatsMenu>()!;
        for (int moment = 0; !end.IsOpen && until?.Invoke(play) != true; moment++)
        {
            player.Wait(0.1f);
            Assert.True(moment < 6000, $"The match stands still: {string.Join(' ', player.Words)}");
        }
    }

    // Everybody is bowled, but for the second man of the side that is to win: he hits a four first.
    static IEnumerator<Wait> BallFor(ScriptedPlay play, string team, char result)
    {
        var score = play.Score.GetScore();
        yield return Wait.Seconds(0.1f);
        play.Deliver();
        if (result != 'T' && score is { Wickets: 1, RunsTaken: 0 } && score.GetBattingTeam().id == team == (result == 'W'))
        {
            play.Hit(Shot.Four_Level_1);
            play.Boundary();
            play.Return();
        }
        else
            play.BreakWicket();
    }
}
